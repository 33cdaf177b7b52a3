import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import { stopTweens, tween } from "../../platform/time/Tween";
import { comeUp } from "./comeUp";
import { RoadFigure } from "./RoadFigure";

const LEAVE_MS = 250;

/** What a trade meets besides enemies: a thing or somebody who comes up the road and waits there. */
export class PassRoadGuest extends BaseSimpleView.of("Pass/PassRoadGuest") {
  /** The guest stands before the player. */
  isWaiting = false;
  isComing = false;
  private person: RoadFigure;

  override initSkin(): void {
    this.person = new RoadFigure(this.parts.btn_spine);
    this.visible = false;
  }

  override onDispose(): void {
    this.clear();
  }

  /** Lets a thing, given by its picture, or a person, given by his model, come up the road. */
  come({ thing = "", model = "" }, onThere: () => void): void {
    this.clear();
    this.parts.loader_box.url = thing;
    this.person.show(model);
    this.person.takeBoat();
    this.person.travel();
    this.visible = this.isComing = true;
    comeUp(this, this.person, () => {
      this.person.show(model);
      this.isComing = false;
      this.isWaiting = true;
      onThere();
    });
  }

  /** The guest goes once he has had his answer, or is put off. */
  leave(): void {
    if (!this.isWaiting) return;
    this.isWaiting = false;
    tween<PassRoadGuest>(this).to({ alpha: 0 }, LEAVE_MS).call(this.clear, this);
  }

  clear(): void {
    stopTweens(this);
    this.person.clear();
    this.parts.loader_box.url = "";
    this.alpha = 1;
    this.visible = this.isComing = this.isWaiting = false;
  }
}
