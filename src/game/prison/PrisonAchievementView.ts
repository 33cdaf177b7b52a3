import { App } from "../../core/App";
import { SoundConst } from "../../core/sound/SoundConst";
import { BaseItemView } from "../../core/view/BaseItemView";
import { BaseView } from "../../core/view/BaseView";
import { numbersIn, pairsIn } from "../../data/lists";
import { inTargetOrder, restAfterClaim, showTarget, type TargetState } from "../../ui/targets/showTarget";
import { TaskUtil } from "../tasks/TaskUtil";
import { AchievementStatus, type PrisonAchievementVo } from "./PrisonModel";
import { PrisonReq } from "./PrisonReq";
import { PrisonUtils } from "./PrisonUtils";

const states: Readonly<Record<AchievementStatus, TargetState>> = {
  [AchievementStatus.claimable]: "complete",
  [AchievementStatus.going]: "doing",
  [AchievementStatus.claimed]: "end",
};
const stateOf = ({ status }: PrisonAchievementVo): TargetState => states[status];

/** What a gaoler has done, and what it brings. */
export class PrisonAchievementView extends BaseView.of("Prison/PrisonAchievementView") {
  private deeds: readonly PrisonAchievementVo[] = [];

  override initSkin(): void {
    this.parts.list.setRenderer((index: number, row: PrisonAchivementItem) => {
      const deed = this.deeds[index];
      if (deed) row.setData(deed);
    });
  }

  override addEvent(): void {
    this.drawnOn("UPDATE_PRISON_ACHIEVEMENT");
  }

  override initData(): void {
    this.parts.list.scrollToItem(0);
  }

  override askServer(): void {
    PrisonReq.reqCSgetSuccessInfo();
  }

  draw(): void {
    const known = PrisonUtils.getModel().achivementData.filter(({ cAchievement }) => cAchievement);
    this.deeds = inTargetOrder(known, stateOf, ({ cAchievement }) => cAchievement?.id ?? 0);
    this.parts.list.count = this.deeds.length;
  }
}

export class PrisonAchivementItem extends BaseItemView.of("Prison/achievementItem") {
  private deed: PrisonAchievementVo;

  override addEvent(): void {
    this.onTaps({ btn_get: this.claim });
  }

  setData(deed: PrisonAchievementVo): void {
    this.deed = deed;
    const { cAchievement: row, curVal } = deed;
    if (!row) return;
    const param = numbersIn(row.param);
    const [max = 0] = param;
    showTarget(this, {
      state: stateOf(deed),
      title: row.title,
      text: TaskUtil.getTaskDesc(row.condition, param),
      value: Math.min(curVal, max),
      max,
      gains: pairsIn(row.reward),
      hasWay: false,
    });
  }

  private claim(): void {
    const { cAchievement } = this.deed;
    if (!cAchievement) return;
    App.SoundMgr.playEffect(SoundConst.BTN_CLICK);
    PrisonReq.reqCSreceiveSuccess(cAchievement.id);
    restAfterClaim(this);
  }
}
