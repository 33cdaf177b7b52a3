import { App } from "../../core/App";
import { CtrlConst } from "../../core/module/CtrlConst";
import type { RankCtrl } from "./RankCtrl";
import type { RankModel } from "./RankModel";

/** The boards of the whole game: `RankUtil.Model.getMyRank(RankTypeEnum.rank_pupil)`. */
export class RankUtil {
  static get Ctrl(): RankCtrl {
    return App.ControllerMgr.getCtr(CtrlConst.RankCtrl);
  }
  static get Model(): RankModel {
    return RankUtil.Ctrl.model;
  }
}
