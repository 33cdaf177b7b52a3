import { App } from "../../core/App";
import { BasePopupCDView } from "../../core/view/BasePopupCDView";
import { ViewExclusionEnum } from "../../core/view/ViewExclusion";
import { bagInitRewardData } from "../items/cells";
import type { RewardEntry } from "./awards";

/** A few items that the player got. Its parameter is the list of a message. */
export class RewardSmallPanel extends BasePopupCDView.of("Reward/Main_Small") {
  override initSkin(): void {
    this.modal = this.clickClose = this.outTouchAndClose = this.default_show_hide_animation = true;
    this.exclusion = ViewExclusionEnum.com_AwardView;
  }

  override initData(): void {
    bagInitRewardData(this.parts.list_reward, (this.extraParams?.[0] ?? []) as RewardEntry[]);
    App.SoundMgr.playEffect("win");
  }
}
