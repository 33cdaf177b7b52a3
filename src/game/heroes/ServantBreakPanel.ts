import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { BaseView } from "../../core/view/BaseView";
import { pairsIn } from "../../data/lists";
import { bagInitCFG_1_Data } from "../../ui/items/cells";
import { ServantUtil } from "./ServantUtil";

/** What it costs a hero to break through a level cap, and what it brings. */
export class ServantBreakPanel extends BaseView.of("Servant/ServantBreak") {
  static override sample(): unknown[] {
    return [ServantUtil.ActServantList()[0]?.ID];
  }

  override extraParams: [heroId: number];

  override addEvent(): void {
    this.onTaps({ btn_break: this.onBreak });
    this.drawnOn("UPDATE_ITEM");
    this.onNotices({ Servant_Info_Update: this.onHero });
  }

  /** Closes the popup about changes of power, which would cover the price. */
  override initData(): void {
    App.ViewMgr.closePanel("ServantPowerChangedTips");
  }

  draw(): void {
    const { dgLv, breadAddIntell, LvConfig } = this.hero;
    const { txt_level, txt_nextLevel, txt_talent, txt_nextTalent, list_price } = this.parts;
    txt_level.text = `${dgLv}`;
    txt_nextLevel.text = `${LvConfig?.lvLimit ?? dgLv}`;
    txt_talent.text = `+${breadAddIntell}`;
    txt_nextTalent.text = `+${breadAddIntell + (LvConfig?.intelligence ?? 0)}`;
    bagInitCFG_1_Data(list_price, this.price, true);
  }

  private get hero() {
    return ServantUtil.getSetvantInfo(this.extraParams[0]);
  }
  private get price() {
    return pairsIn(this.hero.LvConfig?.breakCost);
  }

  private onHero(): void {
    if (!this.hero.isNeedBreak) this.hide();
  }

  private onBreak(): void {
    if (!EuiUtils.costJudgeTips(this.price, true)) return;
    ServantUtil.Ctrl.CS_BreakthroughDg(this.hero.dgId);
    this.hide();
  }
}
