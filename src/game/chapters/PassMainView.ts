import { App } from "../../core/App";
import { EffUtils } from "../../core/effects/EffUtils";
import { TweenUtils } from "../../core/effects/TweenUtils";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { SoundConst } from "../../core/sound/SoundConst";
import { BaseView } from "../../core/view/BaseView";
import { LayerMgr } from "../../core/view/LayerMgr";
import type { proto } from "../../net/proto";
import type { KitPart } from "../../platform/kit/KitObject";
import { callLater } from "../../platform/time/later";
import { timers } from "../../platform/time/Timers";
import { BagConsts } from "../../ui/items/BagConsts";
import { MainDownIconEnum } from "../../ui/jump/MainDownIconEnum";
import { EsystemType } from "../../ui/open/EsystemType";
import { ServantUtil } from "../heroes/ServantUtil";
import { MainUtils } from "../main/MainUtils";
import { TaskUtil } from "../tasks/TaskUtil";
import { KnowledgePurse } from "./KnowledgePurse";
import { CHEST, Met, PassConst, PassEventType } from "./PassConst";
import type { PendingEvent } from "./PassModel";
import { PassUtil } from "./PassUtil";
import { carriageStand } from "./places";
import { PassBgComp } from "./road/PassBgComp";
import { TaskStripGuest } from "./TaskStripGuest";
import { type Pace, Vehicle } from "./Vehicle";

/** Without an answer for this long, the player can trade again, and automatic trade goes on. */
const WATCHDOG_MS = 4000;
const NEXT_BLOW_MS = 700;
const CHAPTER_GOAL = 105;
const EVENTS_FULL = 406017;
const ICON_SPEED = 600;
const ON_DARK = 0xfff6dc;
/** Comes up the road for an event that the player will be asked about later. */
const SCROLL = "ui://Pass/G_LS_wenhao";

/** The road of trade. While it shows, it paces automatic trade and runs; `PassUtil.nextStep` decides each step. */
export class PassMainView extends BaseView.of("Pass/Main") {
  static override readonly FuncId = EsystemType.Pass_Open;

  private road: PassBgComp;
  private vehicle: Vehicle;
  private strip: TaskStripGuest;
  private isAuto = false;
  /** The player has sent the carriage off, so automatic trade goes on by itself. */
  private hasSetOut = false;
  private wayOn: KitPart | null = null;
  private knowledge: KnowledgePurse;

  override initSkin(): void {
    this.layer = LayerMgr.LAYER_SCENE;
    const { frame, btn_mySpine, comp_task, comp_cost, comp_widen } = this.parts;
    this.road = new PassBgComp(frame.parts.comp_stack, PassUtil.Model.cityType);
    this.vehicle = new Vehicle(btn_mySpine);
    this.strip = new TaskStripGuest(comp_task);
    this.knowledge = new KnowledgePurse(comp_widen);
    comp_cost.defaultColor = ON_DARK;
    comp_cost.isChangedRed(false);
  }

  override addEvent(): void {
    this.onTaps({
      btn_back: this.toEstate,
      btn_trade: () => this.press(() => this.startTrade(true)),
      btn_bargain: () => this.press(this.onBoss),
      btn_auto: () => this.press(this.onAuto),
      btn_map: () => this.press(() => App.TipsMgr.ScaleTips("敬請期待")),
      btn_oneKey: () => this.press(this.onRun),
      btn_working: () => this.press(() => App.ViewMgr.openPanel("PassOneKeyTracePanel")),
      btn_event: () => {
        EffUtils.removeGlow();
        App.SoundMgr.playEffect("event");
        App.ViewMgr.openPanel("PassEventPanel");
      },
      btn_traffic: () => this.press(() => App.ViewMgr.openPanel("PassTrafficPanel")),
    });
    this.onNotices({
      Pass_Info_Update: this.refresh,
      Pass_Trade_Info: this.onTradeOver,
      LINE_RESTORED: this.onTradeOver,
      Pass_Trade_Failure: this.onRefused,
      Pass_Meet_Event_Succeed: this.onMet,
      Pass_Attack_Succeed: this.onBlow,
      Pass_Attack_Failure: this.refresh,
      Pass_Inspire_Info: this.showPower,
      Pass_Hero_Attack: () => this.vehicle.attack(),
      Pass_Enemy_Move_Finish: this.onArrived,
      Pass_OneKey_Trace: this.receiveOneKeyStart,
      Pass_OneKey_Stop: this.refresh,
      Pass_Event_Update: this.onEvents,
      Pass_Traffic_Update: this.refresh,
      Servant_List: this.refresh,
      Servant_Money_Update: this.refresh,
      UPDATE_ROLE_knowledge: ([gain]) => this.knowledge.add(gain),
      Comp_Bezier_Move_Finish: ([name]) => this.knowledge.onLanded(name),
    });
    MainUtils.closeMainPendant();
    if (TaskUtil.isTypeTask(CHAPTER_GOAL)) EffUtils.setGlowFilter(this.parts.btn_trade);
  }

  override initData(): void {
    const model = PassUtil.Model;
    this.strip.take();
    this.road.addEvent();
    this.arrangeRoad();
    this.setAuto(model.isAutoTrace && App.SysOpenMgr.checkIsOpen(EsystemType.Auto_Trace_Pass).val);
    this.hasSetOut = false;
    this.parts.comp_sliver.setBagResInfo(BagConsts.Sliver_Coin);
    this.knowledge.open();
    this.sendNotification("PassBgRoadChanged", [model.cityType]);
    this.refresh();
    this.showEvents();
    this.receiveOneKeyStart();
    if (model.oneKeySignShow) callLater(this.showSummary, this);
  }

  override onResize(): void {
    super.onResize();
    if (!this.vehicle) return;
    this.road.fit();
    this.arrangeRoad();
  }

  override onDispose(): void {
    this.strip.giveBack();
    EffUtils.removeGlow();
    this.knowledge.close();
    this.vehicle.dispose();
    this.road.dispose();
    PassUtil.Ctrl.removeDelayNotice();
    this.sendNotification("Pass_Main_Close");
  }

  private showSummary(): void {
    App.ViewMgr.bringPanel("PassOneKeyResultPanel");
  }

  // --- what it shows ---

  private arrangeRoad(): void {
    const { x, y, scale } = carriageStand();
    const { btn_mySpine } = this.parts;
    btn_mySpine.setXY(x, y);
    btn_mySpine.scaleX = btn_mySpine.scaleY = scale;
  }

  private get isRun(): boolean {
    return PassUtil.Model.oenkeyTrace;
  }
  private get goesOnByItself(): boolean {
    return this.isAuto || this.isRun;
  }
  private get isOnItsWay(): boolean {
    return this.isRun || (this.isAuto && this.hasSetOut);
  }
  /** A trade waits for its answer, or shows what it has met. */
  private get isUnderWay(): boolean {
    return timers.isRunning(this.onSilence, this);
  }
  /** The enemy in the way has come up to the player. */
  private get isFaced(): boolean {
    return PassUtil.Model.passInfo?.enemy_animation_end === 1;
  }
  /** The button that leads on, for the guide. An enemy comes first, unless the heroes strike him by themselves. */
  getWayOn() {
    const { btn_bargain, btn_trade, btn_bossSpine } = this.parts;
    if (this.atBoss) return btn_bargain;
    const isHeldUp = PassUtil.Model.enemyPoints && this.isFaced && !this.isOnItsWay;
    return isHeldUp ? btn_bossSpine.parts.btn_touch : btn_trade;
  }

  private get atBoss(): boolean {
    return PassUtil.Model.isAtBoss;
  }

  private refresh(): void {
    const { passInfo } = PassUtil.Model;
    const row = PassUtil.chapter;
    if (!passInfo || !row) return;
    const { txt_prog, comp_barItem, comp_cost, txt_wastage } = this.parts;
    this.setTitleStr(`${row.id}.${row.chapter_name}`);
    txt_prog.text = `${row.id}-${Math.min(PassConst.SmallPass, passInfo.sectionId)}`;
    const { bar_0, post1, post2, post3, post4 } = comp_barItem.parts;
    bar_0.max = row.node * PassConst.SmallPass;
    bar_0.value = passInfo.nodeId - 1;
    bar_0.title = "";
    for (const [i, post] of [post1, post2, post3, post4].entries()) {
      post.pages.c1.selectedPage = passInfo.nodeId - 1 >= (i + 1) * row.node ? "passed" : "ahead";
    }
    comp_cost.setBagResInfo(BagConsts.Sliver_Coin, PassUtil.tradeCost, undefined, false);
    txt_wastage.text = `損耗:${Math.floor(100 * PassUtil.wastage)}%`;
    this.showPower();
    this.showButtons();
    this.showPace();
  }

  private showPower(): void {
    this.parts.txt_money.text = `英雄戰力:${EuiUtils.overLength(ServantUtil.AllServantMoney || 1)}`;
  }

  private showButtons(): void {
    const { btn_trade, btn_auto, group_auto, btn_oneKey, btn_working, btn_bargain, comp_guest } = this.parts;
    const isOver = (PassUtil.Model.passInfo?.passed ?? 0) > 0;
    const { isRun } = this;
    this.pages.c1.selectedPage = isOver ? "end" : this.atBoss ? "boss" : "road";
    btn_oneKey.visible = !isOver && !isRun;
    btn_working.visible = !isOver && isRun;
    group_auto.visible = !isOver && !isRun && !this.atBoss;
    btn_auto.selected = this.isAuto;
    btn_bargain.touchable = !isRun;
    btn_bargain.enabled = this.isFaced;
    btn_trade.visible = !isRun;
    btn_trade.enabled = !PassUtil.Model.enemyPoints && !this.isUnderWay && !comp_guest.isComing;
    this.tellWayOn();
  }

  private tellWayOn(): void {
    this.parts.btn_bossSpine.setAuto(this.isOnItsWay);
    const wayOn = this.getWayOn();
    if (wayOn !== this.wayOn) this.sendNotification("UPDATE_GUIDE_POS");
    this.wayOn = wayOn;
  }

  private showPace(): void {
    const { passInfo, enemyPoints } = PassUtil.Model;
    const isBlocked = enemyPoints > 0 && this.isFaced;
    if (isBlocked || this.parts.comp_guest.isWaiting || this.atBoss || passInfo?.passed) this.travel("idle");
    else this.travel(this.isOnItsWay ? "idle2" : "idle1");
  }

  private travel(pace: Pace): void {
    this.vehicle.play(pace);
    if (pace === "idle") this.road.stopMove();
    else if (pace === "idle1") this.road.moveMin();
    else this.road.moveMax();
  }

  private showEvents(): void {
    const { eventRedPoint, eventAry } = PassUtil.Model;
    const { btn_event } = this.parts;
    btn_event.title = eventRedPoint && eventAry.length ? `奇遇 ${eventAry.length}` : "奇遇";
    const badge = btn_event.getChild("redPoint");
    if (badge) badge.visible = eventRedPoint;
  }

  // --- taps ---

  private press(act: (this: this) => void): void {
    EffUtils.removeGlow();
    act.call(this);
  }

  private onBoss(): void {
    if (this.isFaced) App.ViewMgr.openPanel("PassBargainPanel");
  }

  private onAuto(): void {
    App.SoundMgr.playEffect(SoundConst.BTN_CLICK);
    const { btn_auto, btn_trade } = this.parts;
    if (!App.SysOpenMgr.checkIsOpen(EsystemType.Auto_Trace_Pass, true).val) btn_auto.selected = false;
    this.setAuto(btn_auto.selected);
    const isHeldUp = PassUtil.Model.enemyPoints > 0;
    // An enemy in the way is struck at once. On a free road, automatic trade waits until the player sets out.
    if (isHeldUp) this.hasSetOut = this.isAuto;
    else if (btn_trade.enabled) this.hasSetOut = false;
    this.showButtons();
    this.showPace();
    if (isHeldUp) this.goOn();
  }

  private onRun(): void {
    if (!App.SysOpenMgr.checkIsOpen(EsystemType.Pass_OneKey_Trace, true).val) return;
    App.ViewMgr.openPanel("PassOneKeyTracePanel");
  }

  private setAuto(isOn: boolean): void {
    this.hasSetOut &&= isOn;
    this.isAuto = PassUtil.Model.isAutoTrace = isOn;
    this.parts.btn_auto.selected = isOn;
  }

  private toEstate(): void {
    this.sendNotification("OPEN_MAIN_DOWN_ICON", MainDownIconEnum.STORE);
  }
  // --- trade ---

  private startTrade(isTapped = false): void {
    const step = PassUtil.nextStep;
    this.hasSetOut ||= isTapped;
    if (this.isRun) this.setAuto(true);
    if (this.atBoss) this.setAuto(false);
    else if (step.act === "stop") this.giveUp(step.why === "events");
    else if (step.act === "trade" && (isTapped || this.goesOnByItself)) {
      this.setOut();
      PassUtil.Ctrl.CS_Trade(this.goesOnByItself);
    } else if (step.act === "attack" && this.goesOnByItself) this.strike();
  }

  private setOut(): void {
    this.addTimer(WATCHDOG_MS, 1, this.onSilence, this);
    this.showButtons();
  }

  /** Strikes the enemy, unless he is still coming or the player's own blow is falling; then this is called again. */
  private strike(): void {
    if (this.isFaced && !this.parts.btn_bossSpine.isHit)
      PassUtil.Ctrl.CS_AttackEnemy(PassUtil.Model.passInfo?.enemy_id ?? 0, 0, true);
  }

  private onArrived(): void {
    this.showButtons();
    this.showPace();
    this.goOn();
  }

  private giveUp(isFull: boolean): void {
    this.setAuto(false);
    if (isFull) App.TipsMgr.ScaleTips(App.LangMgr.format(EVENTS_FULL));
    else this.parts.comp_cost.showTips("", false);
    PassUtil.Ctrl.stopOneKey();
    this.refresh();
  }

  private goOn(): void {
    if (this.isOnItsWay) this.startTrade();
  }

  private onSilence(): void {
    this.showButtons();
    this.goOn();
  }

  private onTradeOver(): void {
    this.removeTimer(this.onSilence, this);
    this.refresh();
    // If the next blow is already timed, it keeps its pace.
    if (!PassUtil.Model.enemyPoints || !timers.isRunning(this.goOn, this)) this.goOn();
  }

  private onRefused(): void {
    this.removeTimer(this.onSilence, this);
    this.setAuto(false);
    this.refresh();
  }

  private onBlow(): void {
    this.showButtons();
    this.showPace();
    if (!this.atBoss && this.goesOnByItself) this.addTimer(NEXT_BLOW_MS, 1, this.goOn, this);
  }

  private receiveOneKeyStart(): void {
    this.showButtons();
    this.showPace();
    if (!this.isRun) return;
    // Once the run ends, the carriage waits for the player.
    this.hasSetOut = false;
    if (this.atBoss && this.isFaced) App.ViewMgr.bringPanel("PassBargainPanel");
    else this.startTrade();
  }

  // --- what a trade meets ---

  private onMet({ eType, id, sth }: proto.SCExplore): void {
    this.removeTimer(this.goOn, this);
    this.setOut();
    this.travel("idle2");
    const event = eType === Met.event ? sth : null;
    const isSomebody = event
      ? PassUtil.eventRow(event)?.type !== PassEventType.event_pt
      : eType === Met.enemy;
    if (isSomebody && !this.goesOnByItself) this.contentPane?.playTransition("t2");
    if (eType === Met.enemy || eType === Met.boss) {
      this.parts.btn_bossSpine.setEnemyId(id || (sth?.id ?? 0), eType);
    } else if (event && !this.goesOnByItself) this.receive(event);
    else this.pickUp(!!event);
  }

  /** Loads a box, or puts the scroll of an event with those that wait. */
  private pickUp(isEvent: boolean): void {
    const { comp_guest } = this.parts;
    comp_guest.come({ thing: isEvent ? SCROLL : CHEST }, () => {
      comp_guest.clear();
      this.showButtons();
      App.SoundMgr.playEffect("train");
      if (!isEvent) return;
      TweenUtils.resGetTween("ui://Pass/G_RJ-jilu", PassUtil.getMainViewEventBtnPos(), {
        from: comp_guest.toStage(0, -comp_guest.height),
        speed: ICON_SPEED,
        scale: 1,
        onDone: () => this.showEvents(),
      });
    });
  }

  /** An event that was met by hand asks for an answer at once. */
  private receive(event: PendingEvent): void {
    const row = PassUtil.eventRow(event);
    const isThing = row?.type === PassEventType.event_pt;
    this.parts.comp_guest.come(isThing ? { thing: CHEST } : { model: row?.npc_1 }, () => {
      this.showButtons();
      this.showPace();
      PassUtil.openEventPanel(event, true);
    });
  }

  /** The guest leaves once his event was answered or put off. */
  private onEvents(): void {
    this.parts.comp_guest.leave();
    this.showEvents();
    this.showPace();
  }
}
