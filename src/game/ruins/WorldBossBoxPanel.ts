import { BaseView } from "../../core/view/BaseView";
import { type RewardEntry, showComRewardDialog } from "../../ui/reward/awards";

/** The box that the giant leaves behind. Closing it shows what is in it. */
export class WorldBossBoxPanel extends BaseView.of("WorldBoss/HuntBoxEffect") {
  static override sample = () => [[{ baseId: 1020, count: 20 }]];

  override extraParams: [rewards: readonly RewardEntry[]];

  override initSkin(): void {
    this.clickClose = true;
  }

  override onDispose(): void {
    showComRewardDialog(this.extraParams[0]);
  }
}
