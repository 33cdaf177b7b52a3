import { clockText } from "../../core/text/durations";
import { countDown } from "../../core/time/countDown";
import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import type { CActivityLimit } from "../../data/tables";
import type { ItemClick } from "../../platform/kit/list/List";
import { heroLook } from "../../ui/figures/looks";
import { PersonFigure } from "../../ui/figures/PersonFigure";
import { LimitRewardUtil } from "./LimitRewardUtil";

type Target = Readonly<CActivityLimit>;

/** The hero who calls out what there is to win. */
const CRIER = 2034;

/** Targets for some days, by groups. */
export class LimitRewardView extends BaseSimpleView.of("LimitReward/LimitReward") {
  /** The first target of each group. */
  private groups: readonly Target[];
  /** When the round that shows has begun. */
  private openTime: number | undefined;
  /** The position of the group that the player wants to see. */
  private wanted = 0;

  setIndex(group: number): void {
    this.wanted = group;
  }

  override initSkin(): void {
    new PersonFigure(this.parts.comp_crier, 0.72).show(heroLook(CRIER));
  }

  override addEvent(): void {
    this.onTaps({ list_group: this.onGroup });
    this.onNotices({
      UPDATE_LIMIT_AWARD_ALL_STATUS: this.showGroups,
      UPDATE_LIMIT_AWARD_LIST_DETAILS: this.showTargets,
      UPDATE_ACT_LIST: this.onRound,
    });
  }

  override initData(): void {
    this.showTime();
    this.showGroups();
    this.parts.list.scrollToItem(0);
  }

  override onDispose(): void {
    this.wanted = 0;
  }

  /** Asks for all groups when another round has begun, which starts with empty bars. */
  private onRound(): void {
    if (LimitRewardUtil.activity?.openTime !== this.openTime) LimitRewardUtil.Ctrl.askForAll();
    this.showTime();
  }

  private showTime(): void {
    const { openTime, closeTime = 0 } = LimitRewardUtil.activity ?? {};
    this.openTime = openTime;
    if (closeTime) {
      countDown(this.parts.txt_time, closeTime, {
        format: (seconds) => `進行中:${clockText(seconds)}`,
        over: () => this.leave(),
      });
    }
  }

  private leave(): void {
    this.hide();
    this.sendNotification("UPDATE_LIMIT_ICON_LIST");
  }

  private showGroups(): void {
    const { list_group } = this.parts;
    this.groups = LimitRewardUtil.Model.groups;
    list_group.show(this.groups, (tab, group) => tab.setData(group));
    list_group.selectedIndex = this.groups[this.wanted] ? this.wanted : 0;
    this.showTargets();
  }

  private onGroup({ index }: ItemClick): void {
    this.wanted = index;
    this.showTargets();
    this.parts.list.scrollToItem(0);
  }

  private showTargets(): void {
    const { list, list_group } = this.parts;
    const group = this.groups[list_group.selectedIndex];
    const targets = group ? LimitRewardUtil.Model.targetsIn(group.group) : [];
    list.show(targets, (row, target) => row.setData(target));
  }
}
