import { App } from "../../core/App";
import type { proto } from "../../net/proto";

/** The card of a guild, as a list has told of it. */
export function openGuildCard(guild: proto.Gang): void {
  App.ViewMgr.openPanel("GuildInfoView", [guild.gId, { serviceData: guild }]);
}
