import { BaseSimpleView } from "../core/view/BaseSimpleView";

/** Buttons over a building that waits to be built: build it, give it up, or turn it round. */
export class BuildOperationView extends BaseSimpleView.of("Build/OperationView") {
  override addEvent(): void {
    this.onTaps({
      btn_ok: () => this.sendNotification("READY_BUILD_OK"),
      btn_cancel: () => this.sendNotification("READY_BUILD_CANCEL"),
      btn_flip: () => this.sendNotification("BUILD_FLIP", -100),
    });
  }
}
