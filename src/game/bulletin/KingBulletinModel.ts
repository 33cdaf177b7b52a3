import { Log } from "../../core/Log";
import { BaseModel } from "../../core/module/BaseModel";
import { rowsOf } from "../../data/rows";
import { CActivity, CNewspaper } from "../../data/tables";
import type { proto } from "../../net/proto";

/** The last edition, and which of its pages are still to be read. */
export class KingBulletinModel extends BaseModel {
  /** Who leads which race. */
  kingAry: readonly proto.Newspaper[] = [];
  /** Of `CNewspaper`, in their order. */
  idAry: number[] = [];
  /** Whether the gift for reading it is taken. */
  isHaveGet = false;
  /** It was called out, and the player hasn't seen it yet. */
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

  /** Leaves a page behind, and those before it; none after the last one. */
  getNextId(pageId: number): number | undefined {
    this.idAry = this.idAry.slice(this.idAry.indexOf(pageId) + 1);
    return this.startId;
  }

  /** The players that a page is about, the leader first. */
  getRankDataAry(pageId: number): readonly proto.SimpleRoleData[] {
    const type = CActivity.take(CNewspaper.take(pageId)?.activity ?? 0)?.type;
    return this.kingAry.find(({ limitRankType }) => limitRankType === type)?.simpleRole ?? [];
  }

  /** Whether there is anybody to report; the first two races tell. */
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
