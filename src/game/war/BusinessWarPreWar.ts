import { App } from "../../core/App";
import { costJudgeJump } from "../../core/eui/costs";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { BaseView } from "../../core/view/BaseView";
import { CInspire } from "../../data/tables";
import type { proto } from "../../net/proto";
import { send, sendOnce } from "../../net/send";
import { BagConsts } from "../../ui/items/BagConsts";
import { EsystemType } from "../../ui/open/EsystemType";
import { BusinessUtil } from "./BusinessUtil";
import { BusinessWarData } from "./BusinessWarData";

const [MUSIC, MARCH] = ["bgm-lueduo", "zhengzhan1"];
const [STEP_TEXT, SUM_TEXT] = [416003, 416004];
const INSPIRATION = 3;
const TEN = 10;
const SEARCHED = 0;
const READY_MS = 2500;
const [FIRST_CARD_MS, NEXT_CARD_MS] = [2000, 200];
/** Below this height the cards of the rivals lie in one row, as those of few rivals always do. */
const LOW_SCREEN = 1200;
const CARDS = 150;
const IN_A_ROW = 3;

/** The choice among rivals, and what makes the player's heroes stronger before the fight. */
export class BusinessWarPreWar extends BaseView.of("BusinessWar/PreWar") {
  private isCanClick = false;
  /** The number of inspirations that the shown price buys. */
  private pricedCount = 1;
  private lastResult: proto.SCComFight | null = null;

  private get match(): proto.SCComMatch | null {
    return BusinessWarData.serverData;
  }
  private get desk() {
    return this.parts.comp_desk.parts;
  }
  private get map() {
    return this.parts.frame.parts.comp_scene.parts.comp_map;
  }
  private get count(): number {
    return this.desk.btn_jl10.selected ? TEN : 1;
  }

  override addEvent(): void {
    const { list_player, btn_jl10, btn_inspire, btn_fight, btn_back } = this.desk;
    list_player.on("itemClick", ({ index }) => this.map.pointTo(index), this);
    btn_jl10.on("tap", this.onTen, this);
    btn_inspire.on("tap", this.inspire, this);
    btn_fight.on("tap", this.fight, this);
    btn_back.on("tap", this.hide, this);
    this.onNotices({
      SYNC_BUSSINESS_WAR_INSPIRE: this.showStrength,
      SYNC_BUSSINESS_WAR_INSPIRE2: this.onPrice,
      // The server may have decided the fight, but its answer was lost with the connection.
      LINE_RESTORED: () => BusinessUtil.Model.isStartBattle && this.order(),
    });
  }

  override initData(): void {
    App.SoundMgr.playBg(MUSIC, this.clsName);
    App.SoundMgr.playEffect(MARCH);
    this.parts.res_btn_0.setBagResInfo(BagConsts.Gold_Coin);
    this.parts.res_btn_1.setBagResInfo(BagConsts.Sliver_Coin);
    this.isCanClick = false;
    this.pricedCount = 1;
    this.addTimer(READY_MS, 1, this.beReady, this);
    this.showStrength();
    this.showRivals();
  }

  override askServer(): void {
    this.askPrice(false);
  }

  override onDispose(): void {
    const { Model } = BusinessUtil;
    // Only a fight that was ordered and hasn't come is called off here.
    if (!Model.isStartBattle || Model.battleResultData !== this.lastResult) return;
    Model.isStartBattle = false;
    this.sendNotification("Business_BattleView_Clsoe");
  }

  override onResize(): void {
    super.onResize();
    this.fitDesk();
  }

  private fitDesk(): void {
    const { comp_desk } = this.parts;
    // The panel is lower than the screen where it hangs below a notch.
    const height = this.contentPane?.height ?? 0;
    const isLow = height < LOW_SCREEN || (this.match?.comMatch.length ?? 0) <= IN_A_ROW;
    comp_desk.height = comp_desk.designHeight - (isLow ? CARDS : 0);
    comp_desk.y = height - comp_desk.height;
    this.desk.list_player.apply(
      isLow
        ? { layout: "row", scroll: "horizontal", align: "center" }
        : { layout: "flowAcross", scroll: "none" },
    );
    this.map.fit(comp_desk.y);
  }

  private showRivals(): void {
    const { comMatch = [], seach } = this.match ?? {};
    const isSearched = seach === SEARCHED;
    this.fitDesk();
    const { list_player } = this.desk;
    list_player.show(comMatch, (card, rival) => card.show(rival));
    list_player.selectedIndex = comMatch.length > 1 ? 1 : 0;
    list_player.scrollToItem(0);
    this.map.show(
      comMatch.flatMap(({ simRole }) => simRole ?? []),
      isSearched,
    );
    if (!isSearched) {
      this.map.pointTo(list_player.selectedIndex);
      return;
    }
    for (const [i, card] of list_player.children.entries()) {
      card.alpha = 0;
      card.getTransition("t1")?.play({ delay: FIRST_CARD_MS + i * NEXT_CARD_MS });
    }
  }

  private beReady(): void {
    this.isCanClick = true;
    this.map.pointTo(this.desk.list_player.selectedIndex);
  }

  // --- inspiration ---

  private showStrength(): void {
    const { addition = 0, myGuestMonSpeed = 0 } = this.match ?? {};
    const { txt_power, txt_effect, txt_addition, txt_count } = this.desk;
    const step = CInspire.take(INSPIRATION)?.inspire_effect ?? 1;
    txt_power.text = `${myGuestMonSpeed}`;
    txt_effect.text = App.LangMgr.format(STEP_TEXT, [EuiUtils.percentDesc(step)]);
    txt_addition.text = App.LangMgr.format(SUM_TEXT, [Math.floor(addition / 100)]);
    txt_count.text = `x${addition / step}`;
    this.showPrice();
  }

  private showPrice(): void {
    const price = Math.floor(this.match?.perCost ?? 0);
    this.parts.comp_desk.pages.c1.selectedPage = price > 0 ? "open" : "full";
    if (price > 0) this.desk.btn_inspire.parts.cost.setBagResInfo(BagConsts.Sliver_Coin, price);
  }

  private onTen(): void {
    this.askPrice(true);
  }

  private askPrice(showTip: boolean): void {
    if (!App.SysOpenMgr.checkIsOpen(EsystemType.BUSINESSWAR_GUWU, showTip).val) {
      this.desk.btn_jl10.selected = false;
      return;
    }
    // The last answer has to be the one for the last choice.
    send("CSNextInspireCost", { count: this.count });
  }

  private onPrice({ totalCost, count }: proto.SCNextInspireCost & { count: number }): void {
    this.pricedCount = count;
    if (this.match) this.match.perCost = totalCost;
    this.showPrice();
  }

  private inspire(): void {
    const price = this.match?.perCost ?? 0;
    if (this.pricedCount !== this.count) this.askPrice(true);
    else if (price > 0 && costJudgeJump([[BagConsts.Sliver_Coin, price]], true))
      sendOnce("CSBattleInspire", { count: this.count });
  }

  private fight(): void {
    if (!this.isCanClick) return;
    const { Model } = BusinessUtil;
    this.lastResult = Model.battleResultData;
    Model.isStartBattle = true;
    this.order();
  }

  private order(): void {
    BusinessUtil.Ctrl.CS_ComFight(this.desk.list_player.selectedIndex);
  }
}
