import { App } from "../../core/App";
import type { proto } from "../../net/proto";

/** Opens the card of a guild, with the record that a list has sent. */
export function openGuildCard(guild: proto.Gang): void {
  App.ViewMgr.openPanel("GuildInfoView", [guild.gId, { serviceData: guild }]);
}
