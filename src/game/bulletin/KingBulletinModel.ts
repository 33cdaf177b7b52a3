import { Log } from "../../core/Log";
import { BaseModel } from "../../core/module/BaseModel";
import { rowsOf } from "../../data/rows";
import { CActivity, CNewspaper } from "../../data/tables";
import type { proto } from "../../net/proto";

/** The last edition, and which of its pages are still to be read. */
export class KingBulletinModel extends BaseModel {
  /** The leaders of each race. */
  kingAry: readonly proto.Newspaper[] = [];
  /** The ids of the pages in `CNewspaper`, in their order. */
  idAry: number[] = [];
  /** Whether the gift for reading the edition is taken. */
  isHaveGet = false;
  /** The server has announced the edition, and the player hasn't seen it yet. */
  isNews = false;

  setEdition(entries: readonly proto.Newspaper[], isHaveGet: boolean): void {
    this.kingAry = entries;
    this.isHaveGet = isHaveGet;
    const [first] = entries;
    this.idAry = rowsOf(CNewspaper)
      .filter(({ group, time }) => group === first?.group && time === first.time)
      .filter((page) => this.isReported(page))
      .map(({ id }) => id);
  }

  get startId(): number | undefined {
    return this.idAry[0];
  }

  /** Drops a page and those before it, and returns the next one; none after the last. */
  getNextId(pageId: number): number | undefined {
    this.idAry = this.idAry.slice(this.idAry.indexOf(pageId) + 1);
    return this.startId;
  }

  /** The players that a page is about, the leader first. */
  getRankDataAry(pageId: number): readonly proto.SimpleRoleData[] {
    const type = CActivity.take(CNewspaper.take(pageId)?.activity ?? 0)?.type;
    return this.kingAry.find(({ limitRankType }) => limitRankType === type)?.simpleRole ?? [];
  }

  /** Whether there are players to report: both of the first two races must have some. */
  get isHavePlayerInRank(): boolean {
    return this.kingAry.length > 0 && this.kingAry.slice(0, 2).every(({ simpleRole }) => simpleRole.length);
  }

  /** Pages about a race need its result. */
  private isReported({ activity }: CNewspaper): boolean {
    if (!activity) return true;
    const row = CActivity.take(activity);
    if (!row) Log.error("====配置表数据问题====");
    return !!row && this.kingAry.some(({ limitRankType }) => limitRankType === row.type);
  }
}
