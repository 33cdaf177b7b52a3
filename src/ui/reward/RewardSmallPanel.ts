import { App } from "../../core/App";
import { BasePopupCDView } from "../../core/view/BasePopupCDView";
import { ViewExclusionEnum } from "../../core/view/ViewExclusion";
import { bagInitRewardData } from "../items/cells";
import { growWithRows } from "./awardCells";
import type { RewardEntry } from "./awards";

/** A few items that the player got. Its parameter is the list of a message. */
export class RewardSmallPanel extends BasePopupCDView.of("Reward/Main_Small") {
  static override sample(): unknown[] {
    return [[2001, 2002].map((baseId) => ({ baseId, count: 5 }))];
  }

  override extraParams: [entries: readonly RewardEntry[]];

  override initSkin(): void {
    this.clickClose = true;
    this.exclusion = ViewExclusionEnum.com_AwardView;
  }

  override initData(): void {
    const { list_reward } = this.parts;
    const [entries] = this.extraParams;
    growWithRows(this, list_reward, entries.length);
    bagInitRewardData(list_reward, entries);
    App.SoundMgr.playEffect("win");
  }
}
