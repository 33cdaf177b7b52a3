import { App } from "../../core/App";
import { CtrlConst } from "../../core/module/CtrlConst";
import { CNewspaper } from "../../data/tables";
import type { KingBulletinCtrl } from "./KingBulletinCtrl";
import type { KingBulletinModel } from "./KingBulletinModel";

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
    /** None after the last page. */
    King_Changed_Next: NextPage | undefined;
  }
}

/** The newspaper that tells who has won the races. */
export class KingBulletinUtil {
  static get Ctrl(): KingBulletinCtrl {
    return App.ControllerMgr.getCtr(CtrlConst.KingBulletinCtrl);
  }
  static get Model(): KingBulletinModel {
    return KingBulletinUtil.Ctrl.model;
  }

  /** Leaves a page behind. An opening page never follows another one. */
  static openNextPanel(pageId: number | undefined): NextPage | undefined {
    const nextId = pageId && KingBulletinUtil.Model.getNextId(pageId);
    const kind = nextId && CNewspaper.take(nextId)?.type;
    return nextId && kind && kind > PageKind.opening && kind in PageKind ? [nextId, kind] : undefined;
  }
}
