import { BaseItemView } from "../../core/view/BaseItemView";
import { showLevel } from "../../ui/targets/showLevel";
import type { PassLevel } from "./passLevels";
import { RecruitWealthUtil } from "./RecruitWealthUtil";

const FREE = 0;

/** A level of the season pass. */
export class EmpireOrderItem extends BaseItemView.of("RecruitWealth/EmpireItem") {
  private row: PassLevel;

  override addEvent(): void {
    this.onTaps({ item_0: () => this.claim(0), item_1: () => this.claim(1), item_2: () => this.claim(2) });
  }

  /** `height` is the level up to which the ladder is lit. */
  setData(row: PassLevel, height: number): void {
    this.row = row;
    const isReached = row.level <= height;
    showLevel(this, row.level, isReached, RecruitWealthUtil.Model.gainsOf(row, isReached));
  }

  private claim(slot: number): void {
    const { Model, Ctrl } = RecruitWealthUtil;
    const content = this.row && Model.gainsOf(this.row)[slot];
    if (content?.state !== "ready" || content.isLocked) return;
    Ctrl.CS_GetSvReward(this.row.id, slot === FREE, content.gain[0]);
  }
}
