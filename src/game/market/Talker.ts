import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import { stopTweens, tween } from "../../platform/time/Tween";
import type { Look } from "../../ui/figures/looks";
import { PersonFigure } from "../../ui/figures/PersonFigure";

/** One of two who have words. */
export class Talker extends BaseSimpleView.of("Market/talker") {
  private figure: PersonFigure;

  override initSkin(): void {
    this.figure = new PersonFigure(this.parts.comp_figure, "fit");
    this.figure.onCome = () => this.playTransition(`enter${this.pages.side.selectedPage}`);
  }

  override onDispose(): void {
    stopTweens(this);
    this.figure.show(null);
  }

  /** Whoever stands at the right looks to the left. */
  come(look: Look, isLeft: boolean): void {
    this.pages.side.selectedPage = isLeft ? "left" : "right";
    this.figure.show({ ...look, isMirrored: !isLeft });
  }

  /** Self-confidence shows in the size. */
  grow(size: number, ms: number): void {
    stopTweens(this);
    tween<Talker>(this).to({ scaleX: size, scaleY: size }, ms, "backOut");
  }

  argue(): void {
    this.figure.act("argue");
  }

  /** Has no answer. */
  startBack(): void {
    this.figure.act("shaken");
    this.playTransition("sweat");
  }

  /** Until the duel closes. */
  tremble(): void {
    this.figure.avatar?.play("shaken", Number.POSITIVE_INFINITY, 0, true);
    this.playTransition("sweat");
  }

  laugh(): void {
    this.figure.act("joy");
  }
}
