import { App } from "../../core/App";
import { BaseItemView } from "../../core/view/BaseItemView";
import { pairsIn } from "../../data/lists";
import type { CActivityLimit } from "../../data/tables";
import { JumpUtils } from "../../ui/jump/JumpUtils";
import { showTarget } from "../../ui/targets/showTarget";
import { LimitRewardUtil } from "./LimitRewardUtil";

/** A target of a group. */
export class LimitRewardItem2 extends BaseItemView.of("LimitReward/LimitRewardItem2") {
  private target: Readonly<CActivityLimit>;

  override addEvent(): void {
    this.onTaps({ btn_get: this.claim, btn_go: this.goThere });
  }

  setData(target: Readonly<CActivityLimit>): void {
    this.target = target;
    const { group, dec, parameter, reward, jump } = target;
    const { Model } = LimitRewardUtil;
    showTarget(this, {
      state: Model.stateOf(target),
      text: App.LangMgr.formatStr(dec, [parameter]),
      value: Model.alldata.get(group)?.keyFlagValue ?? 0,
      max: parameter,
      gains: pairsIn(reward),
      hasWay: jump > 0,
    });
  }

  private claim(): void {
    LimitRewardUtil.Ctrl.claim(this.target.id);
  }

  private goThere(): void {
    App.ViewMgr.closePanel("LimitRewardMainView");
    JumpUtils.jumpToView(this.target.jump);
  }
}
