import { App } from "../../core/App";
import { proto } from "../../net/proto";
import { ownFace } from "../../ui/players/showPlayer";
import { isGuildBoard } from "./boards";
import type { RankData } from "./RankModel";
import { RankUtil } from "./RankUtil";

/** The player's own row on a board; on a board of guilds, that of the player's guild, with its president. */
export function ownRow(type: number): RankData {
  const { Model } = RankUtil;
  const guild = isGuildBoard(type) ? App.GuildUtils.Model.myGuildInfo?.serviceData : null;
  return Object.assign(new proto.RankStruct(), {
    rank: Model.getMyRank(type),
    rankData: Model.getMyValue(type),
    simpleRoleDate: guild?.gPersidentName ?? ownFace(),
    gangStruct: guild,
  });
}
