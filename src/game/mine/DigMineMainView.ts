import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { EventMgr } from "../../core/events/EventMgr";
import { BaseView } from "../../core/view/BaseView";
import { ActConst } from "../../engine/avatar/ActConst";
import { AvatarPart } from "../../engine/avatar/AvatarPart";
import { Effect } from "../../engine/avatar/Effect";
import { EGlobal } from "../../engine/avatar/EGlobal";
import type { TouchEvent } from "../../platform/touch/TouchInput";
import { hangBadge, newsAt } from "../../ui/badge/news";
import { BagConsts } from "../../ui/items/BagConsts";
import { BagUtils } from "../../ui/items/BagUtils";
import { MainDownIconEnum } from "../../ui/jump/MainDownIconEnum";
import { EsystemType } from "../../ui/open/EsystemType";
import type { ResCostComp } from "../../ui/widgets/ResCostComp";
import { BagMainPanel } from "../bag/BagMainPanel";
import { Shortage } from "../giftBags/LimitTimeGBCtrl";
import { LimitTimeGBUtil } from "../giftBags/LimitTimeGBUtil";
import { ShopTypeEnum } from "../shops/ShopConsts";
import { DigMineDjType, toolItems } from "./DigMineConst";
import { DigMineUtil } from "./DigMineUtil";
import type { Tool, ToolButton } from "./DimMineDragDj";
import { ForceGauge } from "./ForceGauge";
import { flyGain } from "./flyGain";
import { ShaftView } from "./ShaftView";
import { ToolHand } from "./ToolHand";

const { hammer, cannon, bomb, clean_screen } = DigMineDjType;

const FORCE_MISSING = 10028;
const CLEAN_MS = 500;
/** How long after a coin has landed its counter changes, and where the gain shows, from the counter's middle. */
const COUNTED_MS = 600;
const BELOW = [-45, 75] as const;
/** Places of the mine's badge. */
const [SHOP_NEWS, RANK_NEWS] = [1, 2];

/** Effects that are loaded ahead, since they have to show from their first frame on. */
const EFFECTS = [
  "KJ001",
  "KJ002",
  "KJ004",
  "KJ005",
  "KJ007",
  "KJ008",
  "KJ009",
  "KJ010",
  "KJ012",
  "KJ003",
  "ui001",
];

/** The mine: tools are thrown into a shaft that goes down for ever. */
export class DigMineMainView extends BaseView.of("DigMine/Main") {
  static override readonly FuncId = EsystemType.DigMine;

  private shaft: ShaftView;
  private force: ForceGauge;
  private hand: ToolHand;
  private readonly burst = new Effect();
  /** True from the tap for the great blow until it is seen. */
  private isCleaning = false;
  /** True while the great blow waits until the tool in the air has struck. */
  private cleansNext = false;

  override initSkin(): void {
    const { comp_grid, comp_mc, progressBar, btn_schedule, btn_shop, btn_rank, btn_clean } = this.parts;
    this.shaft = new ShaftView(comp_grid, (isOn) => btn_schedule.turnGears(isOn));
    this.force = new ForceGauge(progressBar);
    this.hand = new ToolHand(comp_mc, this.shaft, {
      isReady: () => this.isReady,
      struck: () => this.cleansNext && this.sendClean(),
    });
    btn_clean.addChild(this.burst);
    this.burst.setXY(btn_clean.width / 2, btn_clean.height / 2 + 5);
    hangBadge(btn_shop, newsAt(EsystemType.DigMine, SHOP_NEWS));
    hangBadge(btn_rank, newsAt(EsystemType.DigMine, RANK_NEWS));
  }

  private get tools(): readonly (readonly [Tool, ToolButton])[] {
    const { btn_hammer, btn_cannon, btn_bomb } = this.parts;
    return [
      [hammer, btn_hammer],
      [cannon, btn_cannon],
      [bomb, btn_bomb],
    ];
  }
  private get counters() {
    const { res_coin_0, res_coin_1, res_coin_2 } = this.parts;
    return new Map<number, ResCostComp>([
      [BagConsts.blcak_stone, res_coin_0],
      [BagConsts.Sliver_Coin, res_coin_1],
      [BagConsts.Gold_Coin, res_coin_2],
    ]);
  }

  override addEvent(): void {
    const showHelp = (isOn: boolean) => {
      this.parts.group_btnTips.visible = this.parts.btn_closeTips.visible = isOn;
    };
    showHelp(false);
    this.onTaps({
      btn_clean: this.onClean,
      progressBar: () => showHelp(true),
      btn_closeTips: () => showHelp(false),
      btn_rank: () => App.ViewMgr.openPanel("DigMineRanKPanel"),
      btn_shop: () => App.ViewMgr.openPanel("ShopExchagenView", [ShopTypeEnum.SHOP_DigMine]),
      btn_box: this.openBag,
    });
    for (const [type, button] of this.tools)
      EventMgr.addEvent(button, "touchBegin", (touch: TouchEvent) => this.onHold(type, button, touch), this);
    this.onNotices({
      DigMine_Update_Info: this.fill,
      DigMine_Attack_Update: this.onStep,
      DigMine_Attack_Failure: () => {
        this.isCleaning = false;
        this.hand.takeBack();
      },
      DigMine_GM_Power_Update: this.showForce,
      DigMine_GetItem_Update: this.onGain,
      DigMine_DropOut_Success_Update: ([fromRow, fromCol, row, col, itemId]) =>
        this.shaft.lie({ row: fromRow, col: fromCol }, { row, col }, itemId),
      DigMine_DropOut_Failure_Update: ([row, col, itemId]) => this.shaft.stay({ row, col }, itemId),
      DigMine_Start_Get_Goods: ([isOn]) => this.followBag(isOn),
      UPDATE_ITEM: this.showTools,
    });
  }

  override onResize(): void {
    super.onResize();
    this.shaft?.descent.fit();
    this.force?.draw();
  }

  override initData(): void {
    for (const id of EFFECTS) void AvatarPart.prepare(`${EGlobal.eid}_${id}`, [ActConst.Stand]);
    Object.assign(this, { isCleaning: false, cleansNext: false });
    this.parts.btn_clean.parts.img_0.visible = true;
    this.force.enter();
    for (const [itemId, counter] of this.counters) counter.setBagResInfo(itemId);
    this.followBag(true);
    for (const [type, button] of this.tools) button.icon = EuiUtils.getItemUrl(toolItems[type] ?? 0);
    this.showTools();
  }

  /** Also runs after the connection was lost: the whole shaft tells what became of a blow whose answer is lost. */
  override askServer(): void {
    DigMineUtil.Ctrl.CS_MiningData();
  }

  override onDispose(): void {
    this.hand.stop();
    this.force.leave();
    this.shaft.dispose();
  }

  // --- what it shows ---

  private fill(): void {
    this.hand.rest();
    this.isCleaning = this.cleansNext = false;
    // What was asked for before may never be answered, so the counters don't wait for it.
    this.followBag(true);
    this.shaft.fill();
    this.showForce();
    this.parts.btn_schedule.setInitData(DigMineUtil.Model.CurLayer);
  }

  private showForce(): void {
    const { txt_per, btn_clean } = this.parts;
    const share = this.force.show(DigMineUtil.Model.powerClean);
    txt_per.text = `${Math.floor(100 * share)}%`;
    btn_clean.getTransition("t_ready")?.playWhile(share >= 1);
  }

  private showTools(): void {
    for (const [type, button] of this.tools) {
      const count = BagUtils.getCountById(toolItems[type] ?? 0);
      button.title = EuiUtils.overLength(count);
      button.pages.stock.selectedPage = count ? "some" : "none";
    }
  }

  /** Lets the counters tell at once what the bag holds, or keeps their numbers until the gains have flown there. */
  private followBag(isOn: boolean): void {
    for (const counter of this.counters.values()) {
      counter.setAutoUpdateFlag(isOn);
      counter.updateCount();
    }
  }

  private onStep(): void {
    const { step, CurLayer } = DigMineUtil.Model;
    this.showForce();
    if (step) this.shaft.play(step);
    if (step?.type === clean_screen) this.isCleaning = false;
    this.hand.rest();
    this.parts.btn_schedule.updateValue(CurLayer);
  }

  private onGain([row, col, itemId, count]: readonly [
    row: number,
    col: number,
    itemId: number,
    count: number,
  ]): void {
    const from = this.shaft.release({ row, col });
    const counter = this.counters.get(itemId);
    const { btn_box } = this.parts;
    const goal = counter?.loader ?? btn_box;
    App.SoundMgr.playEffect("wkjl");
    if (!counter) App.TipsMgr.ribbonItem(itemId, count, "x");
    flyGain(itemId, from, goal.toStage(goal.width / 2, goal.height / 2), btn_box.width, () => {
      if (!this.isShowing) return;
      if (counter) App.TipsMgr.ResGetTips(counter, itemId, count, false, "+", false, ...BELOW);
      this.addTimer(counter ? COUNTED_MS : 0, 1, this.countAgain, this);
    });
  }

  private countAgain(): void {
    this.followBag(true);
  }

  private openBag(): void {
    BagMainPanel.tagFrom = "DigMineDjType";
    this.sendNotification("OPEN_MAIN_DOWN_ICON", MainDownIconEnum.BAG);
  }

  // --- a throw ---

  /** True if nothing is struck, falls or moves, so that rows are where the player sees them. */
  private get isReady(): boolean {
    const isBusy =
      this.hand.hasThrown || this.isCleaning || this.shaft.descent.isDue || DigMineUtil.Ctrl.isStriking;
    return !isBusy && DigMineUtil.Model.mineGridAry.length > 0;
  }

  private onHold(type: Tool, button: ToolButton, touch: TouchEvent): void {
    if (this.hand.isHolding || !this.isReady) return;
    if (EuiUtils.costJudgeJump([[toolItems[type] ?? 0, 1]], true)) this.hand.take(type, button, touch);
    else LimitTimeGBUtil.Ctrl.CS_CheckLimitPage(Shortage.mineTools);
  }

  // --- the great blow ---

  private onClean(): void {
    if (this.isCleaning) return;
    if (DigMineUtil.Model.powerClean < this.force.most) {
      App.TipsMgr.ScaleTips(App.LangMgr.format(FORCE_MISSING));
      return;
    }
    this.isCleaning = true;
    this.burst.loadEffect("KJ003");
    this.parts.btn_clean.parts.img_0.visible = false;
    this.addTimer(CLEAN_MS, 1, this.clean, this);
  }

  private clean(): void {
    this.parts.btn_clean.parts.img_0.visible = true;
    this.force.blazeUp();
    if (this.hand.hasThrown) this.cleansNext = true;
    else this.sendClean();
  }

  private sendClean(): void {
    this.cleansNext = false;
    DigMineUtil.Ctrl.CSAttackTitle(0, 0, clean_screen);
  }
}
