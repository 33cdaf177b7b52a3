import { CtrlConst } from "../../core/module/CtrlConst";
import { featureFace } from "../../core/module/featureFace";
import { CNewspaper } from "../../data/tables";

/** `CNewspaper.type` */
export enum PageKind {
  opening = 1,
  information,
  players,
  gift,
}

export type NextPage = readonly [pageId: number, kind: PageKind];

declare module "../../core/notice/AppConst" {
  interface NoticeBodies {
    /** The next page; none after the last one. */
    King_Changed_Next: NextPage | undefined;
  }
}

/** The newspaper that tells who has won the races. */
export class KingBulletinUtil extends featureFace(CtrlConst.KingBulletinCtrl) {
  /** Drops a page and returns the next one. An opening page never follows another one. */
  static openNextPanel(pageId: number | undefined): NextPage | undefined {
    const nextId = pageId && KingBulletinUtil.Model.getNextId(pageId);
    const kind = nextId && CNewspaper.take(nextId)?.type;
    return nextId && kind && kind > PageKind.opening && kind in PageKind ? [nextId, kind] : undefined;
  }
}
