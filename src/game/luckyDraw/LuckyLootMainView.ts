import { App } from "../../core/App";
import { MovieClipBase } from "../../core/clips/MovieClipBase";
import { PoolMgr } from "../../core/collections/PoolMgr";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { CtrlConst } from "../../core/module/CtrlConst";
import { BaseView } from "../../core/view/BaseView";
import type { CLuckyLoot } from "../../data/tables";
import { root } from "../../platform/kit/Root";
import { drawBadges, hangBadge, newsAt } from "../../ui/badge/news";
import { RedPointUtil } from "../../ui/badge/RedPointUtil";
import { BagConsts } from "../../ui/items/BagConsts";
import { BagUtils } from "../../ui/items/BagUtils";
import { EsystemType } from "../../ui/open/EsystemType";
import { DrawShow } from "./DrawShow";
import { LuckyConst } from "./LuckyConst";
import type { Winner } from "./LuckyLootCtrl";
import { WinnerTicker } from "./WinnerTicker";
import type { WishItem } from "./WishItem";
import { prizes, withNews } from "./wishes";

const { LuckLoot } = EsystemType;
const { Lottery_Tickets, Gold_Coin, servantCoint } = BagConsts;
const [ONE, TEN] = [1, 10] as const;
type Draws = typeof ONE | typeof TEN;
const cost = { [ONE]: 1, [TEN]: LuckyConst.tenLotteryCost };

/** The place in the feature's badge that tells that the player can afford somebody in the shop. */
const SHOP = 2;
/** For how many days newcomers get a badge for a single draw. */
const NEW_DAYS = 3;
/** When each wish begins to bob. */
const delays = [0, 100, 120, 170, 200, 0, 220, 240, 0, 280, 320, 0];
const POND_SCALE = 2;
/** What desk and eave take of the screen's height, and the room between them for which the pond was drawn. */
const [AROUND, ROOM] = [387, 947];
const [DESK, YARD] = [292, 1042];

const tickets = () => BagUtils.getCountById(Lottery_Tickets);

/** The wishing pond: the player pays with tickets, and wins one of the prizes that float before the moon. */
export class LuckyLootMainView extends BaseView.of("LuckyLoot/Main") {
  static override readonly FuncId = LuckLoot;

  private wishes: readonly WishItem[];
  private prizes: readonly Readonly<CLuckyLoot>[] | undefined;
  private ticker: WinnerTicker;
  private drawShow: DrawShow;
  private glow: MovieClipBase;
  /** The number of draws whose show runs, until they are sent; else 0. */
  private effectFinishFlag: Draws | 0 = 0;

  private get ctrl() {
    return App.ControllerMgr.getCtr(CtrlConst.LuckyLootCtrl);
  }

  override initSkin(): void {
    const { comp_pond, btn_one, btn_ten, btn_shop } = this.parts;
    const { btn_mc } = comp_pond.parts;
    this.wishes = delays.map((_, i) => comp_pond.getChild<WishItem>(`item_${i}`) as WishItem);
    btn_mc.scaleX = btn_mc.scaleY = POND_SCALE;
    hangBadge(btn_one, () => tickets() >= cost[ONE] && App.roleData.createDay <= NEW_DAYS);
    hangBadge(btn_ten, () => tickets() >= cost[TEN]);
    hangBadge(btn_shop, newsAt(LuckLoot, SHOP));
  }

  override addEvent(): void {
    this.onTaps({
      btn_one: () => this.draw(ONE),
      btn_ten: () => this.draw(TEN),
      btn_sel: this.toggleShow,
      btn_shop: this.openShop,
      bar_lucky: () => this.explainLuck(true),
      btn_closeTips: () => this.explainLuck(false),
    });
    this.onNotices({
      LuckyLoot_Info_Update: this.onInfo,
      LuckyLoot_Result_Update: this.onResult,
      UPDATE_ITEM: this.onItems,
    });
  }

  override initData(): void {
    const { comp_pond, comp_record, comp_gold, btn_sel } = this.parts;
    this.effectFinishFlag = 0;
    this.explainLuck(false);
    this.prizes ??= prizes();
    for (const [i, wish] of this.wishes.entries()) wish.setPrize(this.prizes[i], delays[i] ?? 0);
    this.drawShow = new DrawShow(comp_pond.parts.comp_effects, this.wishes);
    this.ticker = new WinnerTicker(comp_record);
    this.glow = PoolMgr.create(MovieClipBase, "LuckyLootMainView");
    comp_pond.parts.btn_mc.addChild(this.glow);
    this.glow.playMcByName("wish");
    comp_gold.setBagResInfo(Gold_Coin);
    btn_sel.selected = LuckyConst.IsJumpEffect;
    this.onItems();
    App.SoundMgr.playBg("bgm-xuyuanchi", this.clsName);
  }

  override askServer(): void {
    this.ctrl.CS_realTimeRecordingOrLuckyValue();
  }

  override onResize(): void {
    super.onResize();
    const { comp_pond, frame } = this.parts;
    const { comp_scene } = frame.parts;
    const { height } = App.stage;
    comp_pond.scaleX = comp_pond.scaleY = Math.max(0.65, Math.min((height - AROUND) / ROOM, 1.08));
    comp_scene.scaleX = comp_scene.scaleY = Math.max(1, (height - DESK) / YARD);
  }

  /** A draw whose show still runs is never sent. */
  override onDispose(): void {
    this.effectFinishFlag = 0;
    this.drawShow.dispose();
    this.ticker.dispose();
    PoolMgr.recover(this.glow);
  }

  // --- what the server tells ---

  private onInfo([luck, winners]: readonly [number, readonly Winner[]]): void {
    // The buttons may still be hidden for a draw whose answer was lost, or came while this screen was closed.
    this.parts.group_btn.visible = !this.effectFinishFlag;
    this.showLuck(luck);
    this.ticker.winners = winners;
    this.ticker.step();
  }

  private onResult(result: readonly [number, readonly Winner[]] | null): void {
    const { group_btn, btn_one, btn_ten } = this.parts;
    group_btn.visible = true;
    if (!result) return;
    // The prizes may show later: until they cover the buttons, a hasty second tap doesn't draw again.
    for (const button of [btn_one, btn_ten]) root.deafen(button);
    const [luck, news] = result;
    this.showLuck(luck);
    this.ticker.winners = withNews(this.ticker.winners, news);
  }

  private showLuck(luck: number): void {
    const { bar_lucky, btn_one, btn_ten } = this.parts;
    bar_lucky.show(luck);
    btn_one.parts.cost.setBagResInfo(Lottery_Tickets, cost[ONE]);
    btn_ten.parts.cost.setBagResInfo(Lottery_Tickets, cost[TEN]);
  }

  private onItems(): void {
    this.parts.item_get.setData(BagUtils.getBagDataByBaseId(servantCoint));
    drawBadges();
  }

  // --- drawing ---

  private draw(draws: Draws): void {
    const isKnown = this.parts.btn_one.parts.cost.needCount !== undefined;
    if (this.effectFinishFlag || !isKnown || root.isHasty) return;
    if (!EuiUtils.costJudgeJump([[Lottery_Tickets, cost[draws]]], true)) return;
    this.effectFinishFlag = draws;
    if (LuckyConst.IsJumpEffect) {
      this.send();
      return;
    }
    this.parts.group_btn.visible = false;
    App.SoundMgr.playEffect("xuyuanchi");
    this.drawShow.play(draws, () => this.finish());
  }

  private finish(): void {
    this.drawShow.end();
    this.send();
  }

  private send(): void {
    const draws = this.effectFinishFlag;
    this.effectFinishFlag = 0;
    if (!draws) return;
    this.ctrl.CS_doLottery(draws === ONE ? 1 : 2);
    if (draws === TEN) RedPointUtil.handleReqPointUpdate(LuckLoot);
  }

  /** Switches the show off or on. Switching it off while it runs brings the prize at once. */
  private toggleShow(): void {
    if (!LuckyConst.IsJumpEffect) this.finish();
    LuckyConst.IsJumpEffect = !LuckyConst.IsJumpEffect;
    this.parts.btn_sel.selected = LuckyConst.IsJumpEffect;
  }

  // --- what lies around the pond ---

  private openShop(): void {
    RedPointUtil.removeReqPoint(LuckLoot, SHOP);
    App.ViewMgr.openPanel("ShopExchangeLuckPanel");
  }

  private explainLuck(isShown: boolean): void {
    this.parts.group_tips.visible = this.parts.btn_closeTips.visible = isShown;
  }
}
