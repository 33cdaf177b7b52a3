import { BaseSimpleView } from "../core/view/BaseSimpleView";

/** Buttons over a building that stands: turn it round, or leave it as it is. */
export class BuildOperationFlipView extends BaseSimpleView.of("Build/OperationFlipView") {
  /** The building's own id. */
  declare data: number;

  override addEvent(): void {
    this.onTaps({
      btn_filp: () => this.sendNotification("BUILD_FLIP", this.data),
      btn_cancel: () => this.sendNotification("BUILD_REMOVE"),
    });
  }
}
