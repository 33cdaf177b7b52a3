import { BasePopupCDView } from "../../core/view/BasePopupCDView";
import { ViewExclusionEnum } from "../../core/view/ViewExclusion";
import { Effect } from "../../engine/avatar/Effect";
import { AwardKind, type AwardRecord } from "../../ui/reward/AwardRecord";
import { showAwards } from "../../ui/reward/awardCells";

/** What was in a box. */
export class HuntBoxRewardPanel extends BasePopupCDView.of("WorldBoss/HuntBoxReward") {
  static override sample = (): unknown[] => [[{ type: AwardKind.item, baseId: 1020, count: 30, cId: 0 }]];
  override extraParams: [records: readonly AwardRecord[]];
  private light: Effect | null = null;

  override initSkin(): void {
    this.clickClose = true;
    this.exclusion = ViewExclusionEnum.hunt_boxReward_panel;
  }

  override initData(): void {
    const { btn_effect, list_reward } = this.parts;
    showAwards(this, list_reward, this.extraParams[0]);
    this.light = btn_effect.addChild(new Effect());
    this.light.loadEffect("BX001");
  }

  override onDispose(): void {
    const { list_reward } = this.parts;
    list_reward.removeRows();
    list_reward.pool.clear();
    this.light?.dispose();
    this.light = null;
  }
}
