import { CtrlConst } from "../../core/module/CtrlConst";
import { featureFace } from "../../core/module/featureFace";

export class SignUtils extends featureFace(CtrlConst.SignCtrl) {
  static readonly getModel = () => SignUtils.Model;
}
