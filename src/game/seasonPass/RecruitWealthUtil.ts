import { CtrlConst } from "../../core/module/CtrlConst";
import { featureFace } from "../../core/module/featureFace";
import { rowsBy } from "../../data/rows";
import { CImperialSecret } from "../../data/tables";

/** What other features ask of the season pass. */
export class RecruitWealthUtil extends featureFace(CtrlConst.RecruitWealthCtrl) {
  /** The levels of a period, from 0 on. */
  static readonly getOrderCfgAry = rowsBy(CImperialSecret, ({ stage }) => stage);
}
