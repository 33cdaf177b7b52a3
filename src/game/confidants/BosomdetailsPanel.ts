import { EuiUtils } from "../../core/eui/EuiUtils";
import { BaseView } from "../../core/view/BaseView";
import { CBeauty, CPupilQuality } from "../../data/tables";
import { confidantLook } from "../../ui/figures/looks";
import { PersonFigure } from "../../ui/figures/PersonFigure";
import { SerVantJobName } from "../heroes/SerVantType";
import { BosomUtils } from "./BosomUtils";

/** Who a confidant is, and what their children earn. */
export class BosomdetailsPanel extends BaseView.of("BosomFriend/Bosomdetails") {
  static override sample = () => [3001];

  override extraParams: [id: number];
  private figure: PersonFigure;

  override initSkin(): void {
    this.clickClose = true;
    this.figure = new PersonFigure(this.parts.comp_picture.parts.comp_figure, "fit");
  }

  override initData(): void {
    const [id] = this.extraParams;
    const row = CBeauty.take(id);
    if (!row) {
      this.hideImmediately();
      return;
    }
    const confidant = BosomUtils.getBosomInfo(id);
    const earnSpeed = confidant?.isAct ? confidant.pupilEarnSpeed : CPupilQuality.take(row.quality)?.ratio;
    const { txt_name, txt_beauty, txt_job, txt_pupils, txt_earn, txt_dec } = this.parts;
    this.figure.show(confidantLook(id));
    txt_name.text = row.beautyName;
    txt_beauty.text = BosomUtils.beautyTypeDes(id);
    txt_job.text = SerVantJobName[row.job] ?? "";
    txt_pupils.text = String(confidant?.pupilNum ?? 0);
    txt_earn.text = EuiUtils.percentDesc(earnSpeed ?? 0);
    txt_dec.text = row.dec;
  }
}
