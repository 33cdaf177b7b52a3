import { App } from "../../core/App";
import { BaseView } from "../../core/view/BaseView";
import { confidantLook } from "../../ui/figures/looks";
import { PersonFigure } from "../../ui/figures/PersonFigure";
import { BosomUtils } from "./BosomUtils";
import { Outing, outingCost } from "./outings";

const FULL = "培養中的後裔已達上限";

/** The outings, by the number in the names of their buttons. */
const ways = [
  { outing: Outing.hill, misses: "出行將無法獲得後裔是否繼續", tip: "后裔未滿時，远足必定能招收后裔" },
  {
    outing: Outing.lake,
    misses: "遊湖將無法獲得[color=#2b8d44]雙生後裔[/color]是否繼續",
    tip: "后裔未滿時，舞会必定能招收兩名后裔",
  },
] as const;
type WayNumber = 0 | 1;

const TIP_GAP = 2;

/** Where to go with a confidant, and what that costs. */
export class BosomPlayPanel extends BaseView.of("BosomFriend/BosomPlay") {
  static override sample = () => [BosomUtils.getActBosomAry()[0]?.ID ?? 3001];

  override extraParams: [cId: number];
  private friends: PersonFigure[];

  override initSkin(): void {
    const { comp_way0, comp_way1 } = this.parts;
    this.friends = [comp_way0, comp_way1].map(({ parts }) => new PersonFigure(parts.comp_friend, "fit"));
  }

  override addEvent(): void {
    this.onTaps({
      btn_play0: () => this.choose(0),
      btn_play1: () => this.choose(1),
      btn_tip0: () => this.explain(0),
      btn_tip1: () => this.explain(1),
      comp_catcher: () => this.showTip(false),
    });
    this.drawnOn("Bosom_Update_Info", "Bosom_List_Update");
  }

  override initData(): void {
    const [cId] = this.extraParams;
    for (const friend of this.friends) friend.show(confidantLook(cId, BosomUtils.getBosomInfo(cId)?.fId));
    this.showTip(false);
  }

  draw(): void {
    const made = BosomUtils.getBosomInfo(this.extraParams[0])?.playOnGoldCount ?? 0;
    for (const [i, { outing }] of ways.entries())
      this.buttonOf(i as WayNumber).parts.cost.setBagResInfo(...outingCost(outing, made));
  }

  private buttonOf(number: WayNumber) {
    return this.parts[`btn_play${number}`];
  }

  private choose(number: WayNumber): void {
    const { misses } = ways[number];
    const go = () => this.setOut(number);
    if (App.PupilUtils.checkIsFullSolt()) App.AlertMgr.show(`${FULL}\n${misses}`, "", go, null, true, "繼續");
    else go();
  }

  private setOut(number: WayNumber): void {
    const { cost } = this.buttonOf(number).parts;
    if (!cost.isEnough) {
      cost.showTips();
      return;
    }
    App.ViewMgr.openPanel("BosomPlayStartPanel", [this.extraParams[0], ways[number].outing]);
    this.hide();
  }

  // --- what they bring ---

  private explain(number: WayNumber): void {
    const { group_tip, txt_tip } = this.parts;
    const button = this.parts[`btn_tip${number}`];
    txt_tip.text = ways[number].tip;
    group_tip.y = button.y + button.height + TIP_GAP;
    this.showTip(true);
  }

  /** While the tip shows, a touch outside closes only the tip. */
  private showTip(isVisible: boolean): void {
    this.parts.group_tip.visible = this.parts.comp_catcher.visible = isVisible;
    this.outTouchAndClose = !isVisible;
  }
}
