import { CtrlConst } from "../../core/module/CtrlConst";
import { featureFace } from "../../core/module/featureFace";

export class AchievementUtils extends featureFace(CtrlConst.AchievementCtrl) {
  static readonly getModel = () => AchievementUtils.Model;
}
