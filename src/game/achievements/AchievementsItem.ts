import { App } from "../../core/App";
import { SoundConst } from "../../core/sound/SoundConst";
import { BaseItemView } from "../../core/view/BaseItemView";
import { numbersIn, pairsIn } from "../../data/lists";
import { showTarget } from "../../ui/targets/showTarget";
import { TaskUtil } from "../tasks/TaskUtil";
import { type AchievementVo, stateOf } from "./AchievementModel";
import { AchievementUtils } from "./AchievementUtils";

export class AchievementsItem extends BaseItemView.of("Achievement/achievementItem") {
  private deed: AchievementVo;

  override addEvent(): void {
    this.onTaps({ btn_go: this.goThere, btn_get: this.claim });
  }

  setData(deed: AchievementVo): void {
    this.deed = deed;
    const { row, record } = deed;
    showTarget(this, {
      state: stateOf(deed),
      title: row.title,
      text: TaskUtil.getTaskDesc(row.condition, numbersIn(row.param)),
      value: record.curValue,
      max: record.curMax,
      gains: pairsIn(row.reward),
      hasWay: TaskUtil.hasWay(row.condition),
    });
  }

  private goThere(): void {
    App.SoundMgr.playEffect(SoundConst.BTN_CLICK);
    TaskUtil.jump(this.deed.row.condition);
  }

  private claim(): void {
    AchievementUtils.Ctrl.claim(this.deed.row.id);
  }
}
