import { BaseView } from "../../core/view/BaseView";
import { Effect } from "../../engine/avatar/Effect";
import { confidantLook, ownLook } from "../../ui/figures/looks";
import { PersonFigure } from "../../ui/figures/PersonFigure";
import { BosomUtils } from "./BosomUtils";
import { Outing } from "./outings";

const GO_MS = 3000;
const EFFECT_SCALE = 2.4;

/** The way to an outing with a confidant; at its end, the server is asked for the outing itself. */
export class BosomPlayStartPanel extends BaseView.of("BosomFriend/BosomPlayStart") {
  static override sample = () => [3001, Outing.lake];

  override extraParams: [cId: number, outing: Outing];
  private own: PersonFigure;
  private friend: PersonFigure;

  override initSkin(): void {
    const { comp_party, comp_effect } = this.parts;
    this.own = new PersonFigure(comp_party.parts.comp_own, "fit");
    this.friend = new PersonFigure(comp_party.parts.comp_friend, "fit");
    this.friend.onCome = () => this.friend.act("wave");
    comp_effect.scaleX = comp_effect.scaleY = EFFECT_SCALE;
    comp_effect.addChild(new Effect()).loadEffect("ljl001");
  }

  override initData(): void {
    const [cId, outing] = this.extraParams;
    const isAfloat = outing === Outing.lake;
    const { comp_party } = this.parts;
    this.pages.where.selectedPage = isAfloat ? "lake" : "hill";
    comp_party.parts.img_boat.visible = isAfloat;
    comp_party.rotation = 0;
    if (isAfloat) this.contentPane?.getTransition("sway")?.play();
    this.own.show(ownLook());
    this.friend.show(confidantLook(cId, BosomUtils.getBosomInfo(cId)?.fId));
    this.addTimer(GO_MS, 1, this.go, this);
  }

  private go(): void {
    BosomUtils.Ctrl.CS_Play(...this.extraParams);
    this.hide();
  }
}
