import { EuiUtils } from "../../core/eui/EuiUtils";
import { BaseItemView } from "../../core/view/BaseItemView";
import { root } from "../../platform/kit/Root";
import { headDetails } from "./headDetails";
import { MarryReq, type MarryWay } from "./MarryReq";
import { headOf, type MarryVo } from "./MarryVo";

/** A grown child of another house who looks for a partner. */
export class MarryItem2 extends BaseItemView.of("Marry/marryItem2") {
  private entry: MarryVo;
  private own: MarryVo;
  /** Where the proposal was found: it is answered there. */
  private way: MarryWay;

  override addEvent(): void {
    this.onTaps({ btn_marry: this.marry, btn_head: this.explain });
  }

  setData(entry: MarryVo, own: MarryVo, way: MarryWay): void {
    Object.assign(this, { entry, own, way });
    const { pupil } = entry;
    const { btn_head, txt_name, txt_parentName, txt_money } = this.parts;
    btn_head.setData(headOf(pupil));
    txt_name.text = pupil.pupilName;
    txt_parentName.text = pupil.roleName;
    txt_money.text = EuiUtils.overLength(pupil.moneySpeed);
  }

  private marry(): void {
    MarryReq.marry(this.own.index, this.entry.index, this.way, this.entry.pupil.pupilName);
  }

  private explain(): void {
    root.popups.show(headDetails(this.entry.pupil, "dowry"), this.parts.btn_head, "above");
  }
}
