import { App } from "../../core/App";
import { BaseView } from "../../core/view/BaseView";
import { LayerMgr } from "../../core/view/LayerMgr";
import { stopTweens, tween } from "../../platform/time/Tween";
import { ribbonTop } from "../../ui/guide/topWindow";

const SHOWN_MS = 2000;
const FADE_MS = 500;
/** Just below the ribbon of a main task, which may end at the same moment. */
const TOP = 280;

/** Tells that the player is a step nearer to the next grade. */
export class RoleTaskCompleteView extends BaseView.of("Role/RoleTaskComplete") {
  override initSkin(): void {
    this.layer = LayerMgr.LAYER_TIP;
    this.isNeedGreyLayer = this.touchable = false;
  }

  override addEvent(): void {
    this.onNotices({ CHECK_GUIDE_STATUS: this.onResize });
  }

  override initData(): void {
    this.alpha = 1;
    tween<RoleTaskCompleteView>(this).wait(SHOWN_MS).to({ alpha: 0 }, FADE_MS).call(this.hide, this);
  }

  override onResize(): void {
    this.setXY((App.stage.width - this.width) / 2, ribbonTop(TOP));
  }

  override onDispose(): void {
    stopTweens(this);
  }
}
