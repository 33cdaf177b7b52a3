import { App } from "../../core/App";
import { BaseView } from "../../core/view/BaseView";
import { CItem } from "../../data/tables";
import { BagUtils } from "../../ui/items/BagUtils";
import type { BusinessWarBattleType } from "./BusinessConsts";
import { challengeItems, challengeWorth } from "./challenges";
import { WarTeam } from "./WarTeam";
import { challengers } from "./warHeroes";

const [LETTER = 0, SILVER_LETTER = 0, GOLDEN_LETTER = 0] = challengeItems;

/** Here the player chooses who comes along to a challenge. Better letters are only shown; they are chosen later. */
export class BusinessWarChallenge extends BaseView.of("BusinessWar/ChallengeAppoint") {
  override extraParams: [rivalId: string, type: BusinessWarBattleType];
  private team: WarTeam;

  override initSkin(): void {
    this.team = new WarTeam(this.parts, challengers);
    const { btn_gj, btn_tj } = this.parts;
    btn_gj.title = CItem.take(SILVER_LETTER)?.itemName ?? "";
    btn_tj.title = CItem.take(GOLDEN_LETTER)?.itemName ?? "";
  }

  override addEvent(): void {
    const { btn_gj, btn_tj, btn_cost } = this.parts;
    this.onTaps({
      btn_gj: () => this.preview(btn_gj.selected ? SILVER_LETTER : LETTER),
      btn_tj: () => this.preview(btn_tj.selected ? GOLDEN_LETTER : LETTER),
      btn_cost: () => BagUtils.showTips(BagUtils.createDto(btn_cost.resId), btn_cost),
      btn_clear: () => this.team.clear(),
      btn_fight: this.goOn,
    });
  }

  override initData(): void {
    this.preview(LETTER);
    this.team.begin();
  }

  private preview(itemId: number): void {
    const { btn_gj, btn_tj, btn_cost, txt_factor } = this.parts;
    btn_gj.selected = itemId === SILVER_LETTER;
    btn_tj.selected = itemId === GOLDEN_LETTER;
    btn_cost.setBagResInfo(itemId, 1);
    txt_factor.text = itemId === LETTER ? "" : `(商戰積分x${challengeWorth(itemId).factor})`;
  }

  private goOn(): void {
    const [rivalId, type] = this.extraParams;
    const heroes = this.team.muster();
    if (heroes.length)
      App.ViewMgr.openPanel("ChallengeSelectItemView", [type, challengeItems, heroes, rivalId]);
  }
}
