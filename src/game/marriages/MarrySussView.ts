import { dateText } from "../../core/text/dates";
import { BasePopupCDView } from "../../core/view/BasePopupCDView";
import { ViewExclusionEnum } from "../../core/view/ViewExclusion";
import type { proto } from "../../net/proto";
import { MarryUtils } from "./MarryUtils";
import { headOf, sidesOf } from "./MarryVo";
import { sampleChild } from "./sampleChild";

/** Celebrates a wedding, which makes two houses one family. */
export class MarrySussView extends BasePopupCDView.of("Marry/MarrySussView") {
  static override sample = () => [
    { p1: sampleChild(), p2: sampleChild({ showId: 4, sex: 2, joy: 2, pupilName: "柳明珠" }), fig: 512_000 },
  ];

  /** Weddings are shown one after the other, and rank with new confidants. */
  override exclusion = ViewExclusionEnum.bosom_get_panel;
  override extraParams: [couple: proto.pupilMarriage];

  override initSkin(): void {
    this.clickClose = true;
  }

  override initData(): void {
    const [couple] = this.extraParams;
    const [own, other] = sidesOf(couple);
    const { btn_headLeft, btn_headRight, txt_moneyspeed, txt_qinjiaName, txt_marryData, awardItem } =
      this.parts;
    btn_headLeft.setData(own && headOf(own));
    btn_headRight.setData(other && headOf(other));
    btn_headLeft.showName(true);
    btn_headRight.showName(true);
    txt_moneyspeed.text = String(couple.fig);
    txt_qinjiaName.text = `邦交:${other?.roleName ?? ""}`;
    txt_marryData.text = dateText(other?.time ?? 0);
    if (other) awardItem.setData(MarryUtils.getBook(other.joy, other.quatily));
  }
}
