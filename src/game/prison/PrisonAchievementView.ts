import { BaseItemView } from "../../core/view/BaseItemView";
import { BaseView } from "../../core/view/BaseView";
import { numbersIn, pairsIn } from "../../data/lists";
import { rowsOf } from "../../data/rows";
import { CPrisonAchievement } from "../../data/tables";
import { inTargetOrder, showTarget, type TargetState } from "../../ui/targets/showTarget";
import { TaskUtil } from "../tasks/TaskUtil";
import { AchievementStatus, type PrisonAchievementVo } from "./PrisonModel";
import { PrisonReq } from "./PrisonReq";
import { PrisonUtils } from "./PrisonUtils";

const states: Readonly<Record<AchievementStatus, TargetState>> = {
  [AchievementStatus.claimable]: "complete",
  [AchievementStatus.going]: "doing",
  [AchievementStatus.claimed]: "end",
};
/** How many earlier stages of an achievement gave way to this one. */
function stagesBefore(id: number): number {
  const row = rowsOf(CPrisonAchievement).find(({ nextId }) => nextId === id);
  return row ? 1 + stagesBefore(row.id) : 0;
}

const TALLIES = ["loader_tally0", "loader_tally1", "loader_tally2", "loader_tally3"] as const;
const STROKES = 5;
const stateOf = ({ status }: PrisonAchievementVo): TargetState => states[status];

/** The player's achievements as a gaoler, with their rewards. */
export class PrisonAchievementView extends BaseView.of("Prison/PrisonAchievementView") {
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
    const known = PrisonUtils.Model.achivementData.filter(({ cAchievement }) => cAchievement);
    const deeds = inTargetOrder(known, stateOf, ({ cAchievement }) => cAchievement?.id ?? 0);
    this.parts.list.show(deeds, (row, deed) => row.setData(deed));
    const done = known.map(
      ({ cAchievement, status }) =>
        stagesBefore(cAchievement?.id ?? 0) + (status === AchievementStatus.going ? 0 : 1),
    );
    this.chalk(done.reduce((sum, stages) => sum + stages, 0));
  }

  /** Draws a chalk stroke for each stage that was reached, five to a character. */
  private chalk(deeds: number): void {
    const { comp_scene } = this.parts.frame.parts;
    TALLIES.forEach((name, i) => {
      const strokes = Math.min(deeds - i * STROKES, STROKES);
      comp_scene.parts[name].url = strokes > 0 ? `ui://Prison/tally_${strokes}` : "";
    });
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
    PrisonReq.reqCSreceiveSuccess(cAchievement.id);
  }
}
