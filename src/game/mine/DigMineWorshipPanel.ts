import { App } from "../../core/App";
import { BaseView } from "../../core/view/BaseView";
import type { proto } from "../../net/proto";
import { BagConsts } from "../../ui/items/BagConsts";
import { bagInitRewardData } from "../../ui/items/cells";

/** What the champion of the mine gives to a player who bows. */
export class DigMineWorshipPanel extends BaseView.of("DigMine/DigMineWorship") {
  static override sample = () => [
    [BagConsts.Gold_Coin, BagConsts.Mine_hammer].map((baseId) => ({ baseId, count: 20 })),
  ];

  override extraParams: [reward: readonly proto.RewardDataPB[]];

  override initData(): void {
    bagInitRewardData(this.parts.list_reward, this.extraParams[0]);
    App.SoundMgr.playEffect("win");
  }
}
