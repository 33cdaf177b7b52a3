import { slideIn } from "../../core/eui/slideIn";
import { stretch } from "../../core/eui/stretch";
import { PathConfig } from "../../core/text/PathConfig";
import { Util } from "../../core/util/Util";
import { BaseItemView } from "../../core/view/BaseItemView";
import { BaseView } from "../../core/view/BaseView";
import { pairsIn } from "../../data/lists";
import type { CSenateAchievement } from "../../data/tables";
import { drawBadges, hangBadge } from "../../ui/badge/news";
import { showTarget } from "../../ui/targets/showTarget";
import { achievementTypeName, type SenateAchievementVo } from "./achievements";
import { SenateConts } from "./SenateConts";
import { SenateReq } from "./SenateReq";
import { SenateUtils } from "./SenateUtils";

type Row = Readonly<CSenateAchievement>;

const SLIDE = 120;
/** How far below the upper edge of a tab the thread ends. */
const KNOT = 20;
/** Height of the eave. */
const TOP = 95;
/** Height of the hall above the desk. Its eye stands above the founders, and it always reaches up to the eave. */
const HALL = 570;
const MOST_HALL = 1.45;
/** Size of a founder with the room around them, and how much they may grow. */
const FOUNDER = { width: 209, height: 440, most: 1.25 };

/** What elections bring beside the seat, by tiers. */
export class SenateAchievementView extends BaseView.of("Senate/SenateAchievementView") {
  private get tiers(): number[] {
    return [...SenateUtils.Model.achivementData.keys()];
  }
  private get tier(): SenateAchievementVo | undefined {
    return SenateUtils.getAcheivementData(this.tiers[this.parts.list_tab.selectedIndex] ?? 0);
  }

  override addEvent(): void {
    this.onTaps({ list_tab: this.showTier });
    this.drawnOn("UPDATE_SENATE_ACH");
  }

  override initData(): void {
    const { list_tab } = this.parts;
    list_tab.show(this.tiers, (tab, tier, index) => {
      tab.title = achievementTypeName[tier] ?? "";
      tab.icon = `${PathConfig.image}place/founder_${index}.png`;
      hangBadge(tab, () => SenateUtils.getCanGetAwardTabs().includes(tier));
    });
    list_tab.selectedIndex = 0;
    this.showTier();
  }

  override askServer(): void {
    SenateReq.reqCSsenateAchievementOp(SenateConts.OPERATE_ACH_1);
  }

  override onResize(): void {
    super.onResize();
    const { frame, list_tab } = this.parts;
    const { comp_scene } = frame.parts;
    const room = comp_scene.y - TOP;
    comp_scene.scaleX = comp_scene.scaleY = Math.max(1, Math.min(room / HALL, MOST_HALL));
    list_tab.setPivot(0.5, 1);
    list_tab.scaleX = list_tab.scaleY = Math.min(
      FOUNDER.most,
      room / FOUNDER.height,
      list_tab.width / (this.tiers.length * FOUNDER.width),
    );
    this.drawLine();
  }

  private showTier(): void {
    this.draw();
    this.drawLine();
    this.parts.list.scrollPane.scrollToTop();
    // Rows slide in from both sides, by turns.
    const { rowsInView } = this.parts.list;
    for (const side of [0, 1])
      slideIn(
        rowsInView.filter((_, i) => i % 2 === side),
        side ? -SLIDE : SLIDE,
      );
  }

  /** The greatest achievements come first. */
  draw(): void {
    const { tier } = this;
    const rows = [...(tier?.static_vos ?? [])].sort((a, b) => b.id - a.id);
    this.parts.list.show(rows, (item, row) => tier && item.setData(row, tier));
    drawBadges();
  }

  /** A thread of light leads from the dome to the chosen tier. */
  private drawLine(): void {
    const { line, list_tab, frame } = this.parts;
    const tab = list_tab.rowAt(list_tab.selectedIndex);
    if (!tab) return;
    const [from, to] = [frame.parts.comp_scene.parts.pointImg, tab].map((end) => end.rectToStage());
    if (!from || !to) return;
    stretch(
      line,
      { x: from.x + from.width / 2, y: from.y + from.height / 2 },
      { x: to.x + to.width / 2, y: to.y + KNOT },
    );
  }
}

export class AchievementItem extends BaseItemView.of("Senate/achievementItem") {
  private staticData: Row;

  override addEvent(): void {
    this.onTaps({ btn_get: this.claim });
  }

  setData(row: Row, vo: SenateAchievementVo): void {
    this.staticData = row;
    const value = Math.min(vo.getNum, row.condition);
    const canClick = vo.canGet(row);
    showTarget(this, {
      state: canClick ? "complete" : vo.isReceived(row) ? "end" : "doing",
      text: Util.format(row.des, [`${value}/${row.condition}`]),
      value,
      max: row.condition,
      gains: pairsIn(row.reward),
      hasWay: false,
    });
    this.getTransition("t_shake")?.playWhile(canClick);
  }

  private claim(): void {
    SenateReq.reqCSsenateAchievementOp(SenateConts.OPERATE_ACH_2, this.staticData.id);
  }
}
