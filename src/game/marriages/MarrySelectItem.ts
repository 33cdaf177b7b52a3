import { BaseItemView } from "../../core/view/BaseItemView";
import { MarryReq, MarryWay } from "./MarryReq";
import { headOf, type MarryVo } from "./MarryVo";

/** One of the player's children who could accept a proposal. */
export class MarrySelectItem extends BaseItemView.of("Marry/pupilSelectItem") {
  private suitor: MarryVo;
  private own: MarryVo;

  override addEvent(): void {
    this.onTaps({ btn_select: this.marry });
  }

  setData(suitor: MarryVo, own: MarryVo): void {
    Object.assign(this, { suitor, own });
    this.parts.btn_head.setData(headOf(own.pupil));
    this.parts.txt_name.text = own.pupil.pupilName;
    this.parts.txt_money.text = String(own.pupil.moneySpeed);
  }

  private marry(): void {
    MarryReq.marry(this.own.index, this.suitor.index, MarryWay.family, this.suitor.pupil.pupilName);
  }
}
