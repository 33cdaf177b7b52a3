import { BaseView } from "../../core/view/BaseView";
import { drawBadges, hangBadge } from "../../ui/badge/news";
import { EsystemType } from "../../ui/open/EsystemType";
import { AchievementUtils } from "./AchievementUtils";

/** The tabs, in the order of `CAchievement.type`, which begins with 1. */
const kinds = [
  { title: "財富", sign: "income" },
  { title: "英雄", sign: "tabHeroes" },
  { title: "行商", sign: "tabChapters" },
  { title: "貴族", sign: "tabFriends" },
  { title: "夥計", sign: "population" },
];

/** The player's achievements by kind, with the rewards to claim. */
export class AchievementMainView extends BaseView.of("Achievement/AchievementMainView") {
  static override readonly FuncId = EsystemType.ACHIEVEMENT;

  override initSkin(): void {
    this.parts.list_tab.show(kinds, (tab, { title, sign }, index) => {
      tab.title = title;
      tab.icon = `ui://UILibNew/${sign}`;
      hangBadge(tab, () => AchievementUtils.Model.canClaim(index + 1));
    });
  }

  override addEvent(): void {
    this.onTaps({ list_tab: this.showKind });
    this.drawnOn("UPDATE_ACHIEVEMENT");
  }

  override initData(): void {
    this.parts.list_tab.selectedIndex = 0;
    this.parts.list.scrollToItem(0);
  }

  override askServer(): void {
    AchievementUtils.Ctrl.askForAll();
  }

  private showKind(): void {
    this.draw();
    this.parts.list.scrollToItem(0);
  }

  draw(): void {
    const { list_tab, list } = this.parts;
    const deeds = AchievementUtils.Model.ofType(list_tab.selectedIndex + 1);
    list.show(deeds, (row, deed) => row.setData(deed));
    drawBadges();
  }
}
