import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { BasePopupCDView } from "../../core/view/BasePopupCDView";
import { CBeauty } from "../../data/tables";
import { Effect } from "../../engine/avatar/Effect";
import { confidantLook } from "../../ui/figures/looks";
import { PersonFigure } from "../../ui/figures/PersonFigure";
import { BosomConst } from "./BosomConst";

const FIGURE_SCALE = 0.8;
const EFFECT_SCALE = 2;
const OWN_LOOK = 0;

/** Who has come to a talk or along on an outing, and how much closer that has brought them. */
export class BosomTalkOneResultPanel extends BasePopupCDView.of("BosomFriend/BosomTalkOneResult") {
  static override sample = () => [3001, 12];

  override extraParams: [cId: number, gain: number];
  private figure: PersonFigure;

  override initSkin(): void {
    this.clickClose = true;
    const { comp_figure, comp_effect } = this.parts;
    this.figure = new PersonFigure(comp_figure, FIGURE_SCALE);
    this.figure.onCome = () => this.figure.act("joy");
    comp_effect.scaleX = comp_effect.scaleY = EFFECT_SCALE;
    comp_effect.addChild(new Effect()).loadEffect("SG001");
  }

  override initData(): void {
    const [cId, gain] = this.extraParams;
    const { txt_name, txt_gain, txt_des, comp_figure } = this.parts;
    const row = CBeauty.take(cId);
    txt_name.text = row?.beautyName ?? "";
    txt_des.text = row?.dec ?? "";
    txt_gain.text = `+${gain}`;
    this.figure.show(confidantLook(cId, OWN_LOOK));
    App.TipsMgr.ShowIconAndDes(comp_figure, EuiUtils.getItemUrl(BosomConst.LovePointItemId), `+${gain}`);
  }
}
