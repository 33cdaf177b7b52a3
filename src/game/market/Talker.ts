import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import { stopTweens, tween } from "../../platform/time/Tween";
import type { Look } from "../../ui/figures/looks";
import { PersonFigure } from "../../ui/figures/PersonFigure";

/** One of the two people in a duel of words. */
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

  /** Lets the person enter, who looks to the left if they stand at the right. */
  come(look: Look, isLeft: boolean): void {
    this.pages.side.selectedPage = isLeft ? "left" : "right";
    this.figure.show({ ...look, isMirrored: !isLeft });
  }

  /** Changes the size, which shows how sure of themselves the talker is. */
  grow(size: number, ms: number): void {
    stopTweens(this);
    tween<Talker>(this).to({ scaleX: size, scaleY: size }, ms, "backOut");
  }

  argue(): void {
    this.figure.act("argue");
  }

  /** Shows that the talker has no answer. */
  startBack(): void {
    this.figure.act("shaken");
    this.playTransition("sweat");
  }

  /** Lets the talker tremble until the duel closes. */
  tremble(): void {
    this.figure.avatar?.play("shaken", Number.POSITIVE_INFINITY, 0, true);
    this.playTransition("sweat");
  }

  laugh(): void {
    this.figure.act("joy");
  }
}
