import { App } from "../core/App";
import { BaseSimpleView } from "../core/view/BaseSimpleView";
import { send } from "../net/send";
import type { Display } from "../platform/display/Display";
import { MainDownIconEnum } from "../ui/jump/MainDownIconEnum";

/** Buttons over the castle: raise the player's rank, or go in. */
export class BuildOperationView2 extends BaseSimpleView.of("Build/OperationView2") {
  override addEvent(): void {
    this.onTaps({ btn_goto: this.onRank, btn_ent: this.onEnter });
  }

  /** The bar stays on the stage and is only hidden, so it asks the server once for each visit to the town. */
  override show(parent: Display): void {
    super.show(parent);
    this.visible = true;
  }

  override hide(): void {
    this.visible = false;
  }

  override askServer(): void {
    send("CSgetCastleInfo", {});
  }

  private onRank(): void {
    this.hide();
    App.ViewMgr.openPanel("RoleUpLvlView");
  }

  private onEnter(): void {
    this.hide();
    this.sendNotification("OPEN_MAIN_DOWN_ICON", MainDownIconEnum.FU_NEI);
  }
}
