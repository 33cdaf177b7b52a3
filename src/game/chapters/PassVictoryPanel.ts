import { App } from "../../core/App";
import { BasePopupCDView } from "../../core/view/BasePopupCDView";
import { ViewExclusionEnum } from "../../core/view/ViewExclusion";
import { Effect } from "../../engine/avatar/Effect";
import type { proto } from "../../net/proto";
import { bagInitRewardData } from "../../ui/items/cells";

const CONTENT_MS = 600;

/** Shows what the victory over a boss has brought. */
export class PassVictoryPanel extends BasePopupCDView.of("Pass/PassVictory") {
  static override sample(): unknown[] {
    return [[{ baseId: 1003, count: 300 }]];
  }

  /** Empty if the connection broke at the last blow: the player has the rewards, but the client doesn't know which. */
  override extraParams: [rewards: readonly proto.RewardDataPB[]];
  private effect: Effect | null;

  override initSkin(): void {
    this.outTouchAndClose = false;
    this.exclusion = ViewExclusionEnum.pass_victory_panel;
  }

  override addEvents(): void {
    this.onTaps({ btn_closeView: () => this.isCanClose && this.hide() });
  }

  override initData(): void {
    App.SoundMgr.playEffect("win");
    const [rewards] = this.extraParams;
    bagInitRewardData(this.parts.list_show, rewards);
    this.parts.txt_received.visible = !rewards.length;
    this.parts.group_main.visible = false;
    this.addTimer(CONTENT_MS, 1, this.showContent, this);
  }

  private showContent(): void {
    this.parts.group_main.visible = true;
    this.effect = this.parts.btn_effect.addChild(new Effect());
    this.effect.loadEffect("ui043");
  }

  override onDispose(): void {
    this.effect?.dispose();
    this.effect = null;
    App.ViewMgr.closePanel("PassBargainPanel");
  }
}
