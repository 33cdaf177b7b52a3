import { BaseSimpleView } from "../core/view/BaseSimpleView";
import { takeAway } from "./floatOver";

/** Buttons at the end of a road that was just laid: keep it, or take it away. */
export class BuildOperationRoadView extends BaseSimpleView.of("Build/OperationRoadView") {
  override addEvent(): void {
    this.onTaps({
      btn_ok: () => this.decide("SAVE_CREATE_ROAD"),
      btn_cancel: () => this.decide("NOT_SAVE_CREATE_ROAD"),
    });
  }

  private decide(word: "SAVE_CREATE_ROAD" | "NOT_SAVE_CREATE_ROAD"): void {
    takeAway(this);
    this.sendNotification(word);
  }
}
