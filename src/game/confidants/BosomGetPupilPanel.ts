import { App } from "../../core/App";
import { PathConfig } from "../../core/text/PathConfig";
import { BasePopupCDView } from "../../core/view/BasePopupCDView";
import { textsIn } from "../../data/lists";
import { CBeauty, CPupilQuality, CPupilShow } from "../../data/tables";
import { Effect } from "../../engine/avatar/Effect";
import type { proto } from "../../net/proto";
import { pupilLook } from "../../ui/figures/looks";
import { PersonFigure } from "../../ui/figures/PersonFigure";

const EFFECT_SCALE = 2;

/** Shows the child, or the twins, that an outing has brought. */
export class BosomGetPupilPanel extends BasePopupCDView.of("BosomFriend/BosomGetPupil") {
  static override sample = () => [[{ quality: 3, cId: 3001, showId: 1, sex: 1 }]];

  override extraParams: [children: readonly proto.Pupil[]];
  private figure: PersonFigure;

  override initSkin(): void {
    const { comp_pupil, comp_effect } = this.parts;
    this.figure = new PersonFigure(comp_pupil);
    this.figure.onCome = () => this.figure.act("joy");
    comp_effect.scaleX = comp_effect.scaleY = EFFECT_SCALE;
    comp_effect.addChild(new Effect()).loadEffect("SG001");
  }

  override addEvents(): void {
    this.onTaps({ btn_ok: this.hide, btn_go: this.toChildren });
  }

  override initData(): void {
    const [children] = this.extraParams;
    const [first, second] = children;
    if (!first) {
      this.hideImmediately();
      return;
    }
    const { loader_quality, txt_quality, txt_parent } = this.parts;
    this.pages.c1.selectedPage = second ? "twins" : "one";
    loader_quality.url = PathConfig.getPupilType(first.quality);
    txt_quality.text = CPupilQuality.take(first.quality)?.quaDec ?? "";
    txt_parent.text = `挚亲:${CBeauty.take(first.cId)?.beautyName ?? ""}`;
    this.figure.show(pupilLook(first.showId, 0, first.sex, second?.sex));
    // Only the last child's voice is heard.
    for (const { showId } of children)
      App.SoundMgr.playDialogue(textsIn(CPupilShow.take(showId)?.getVoive)[0]);
  }

  override onDispose(): void {
    App.SoundMgr.stopDialogue();
  }

  /** The outing's result closes, too, since the player has read it. */
  private toChildren(): void {
    App.ViewMgr.closePanel("BosomTalkOneResultPanel");
    App.ViewMgr.openPanel("PupilMainView");
    this.hide();
  }
}
