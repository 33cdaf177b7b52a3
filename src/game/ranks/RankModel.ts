import { App } from "../../core/App";
import type { proto } from "../../net/proto";
import { EsystemType } from "../../ui/open/EsystemType";
import { isGuildBoard } from "./boards";

export type RankData = proto.RankStruct;

/** All boards by their type, as the server told them last. */
export class RankModel {
  readonly rank_dict = new Map<number, readonly RankData[]>();
  /** The player's own value on each board. */
  readonly myRankData = new Map<number, number>();
  /** By board: whether the player may still pay respect there. */
  readonly redpointDict = new Map<number, boolean>();
  /** Whether the player was shown how their places have changed; that happens once after each start of the game. */
  isOpenChangedView = false;

  getRankAry(type: number): readonly RankData[] {
    return this.rank_dict.get(type) ?? [];
  }
  getFirstPlay(type: number): RankData | null {
    return this.getRankAry(type)[0] ?? null;
  }
  getMyValue(type: number): number | undefined {
    return this.myRankData.get(type);
  }

  /** The player's place, counted from 1; -1 if not on the board. On a board of guilds, that of the player's guild. */
  getMyRank(type: number): number {
    const { id } = App.roleData;
    const guildId = isGuildBoard(type) && App.GuildUtils.Model.myGuildId;
    const at = this.getRankAry(type).findIndex(
      ({ simpleRoleDate: one }) => one?.roleId === id || (!!guildId && one?.gangId === guildId),
    );
    return at < 0 ? -1 : at + 1;
  }

  wordshipRedPoint(type: number): boolean {
    return this.redpointDict.get(type) ?? false;
  }
  totalRedPoint(): boolean {
    return App.SysOpenMgr.checkIsOpen(EsystemType.Rank).val && [...this.redpointDict.values()].includes(true);
  }

  setBoard({ type, rankList, myRankDate }: proto.SCGetRankMessage): void {
    this.rank_dict.set(type, rankList);
    this.myRankData.set(type, myRankDate);
  }

  /** Replaces each of these boards by its first place alone. */
  setFirstPlaces(rows: readonly RankData[]): void {
    for (const row of rows) this.rank_dict.set(row.type, [row]);
  }

  /** The first flag is that of board 1. */
  setBadges(flags: readonly number[]): void {
    for (const [i, flag] of flags.entries()) this.redpointDict.set(i + 1, flag === 1);
  }
  clearBadges(types: readonly number[]): void {
    for (const type of types) this.redpointDict.set(type, false);
  }
}
