import { App } from "../../core/App";
import { CtrlConst } from "../../core/module/CtrlConst";
import { rowsBy } from "../../data/rows";
import { CImperialSecret } from "../../data/tables";
import type { RecruitWealthCtrl } from "./RecruitWealthCtrl";
import type { RecruitWealthModel } from "./RecruitWealthModel";

/** What other features ask of the season pass. */
export class RecruitWealthUtil {
  static get Ctrl(): RecruitWealthCtrl {
    return App.ControllerMgr.getCtr(CtrlConst.RecruitWealthCtrl);
  }

  static get Model(): RecruitWealthModel {
    return RecruitWealthUtil.Ctrl.model;
  }

  /** The levels of a period, from 0 on. */
  static readonly getOrderCfgAry = rowsBy(CImperialSecret, ({ stage }) => stage);
}
