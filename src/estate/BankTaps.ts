import { App } from "../core/App";
import { TweenUtils } from "../core/effects/TweenUtils";
import { NotificationMgr } from "../core/notice/NotificationMgr";
import { numbersIn } from "../data/lists";
import { ActConst } from "../engine/avatar/ActConst";
import { AptConst } from "../engine/avatar/AptConst";
import type { BuildData } from "../game/buildings/BuildData";
import { BuildReq } from "../game/buildings/BuildReq";
import type { Grade } from "../game/buildings/catalogue";
import { EBuildCondition } from "../game/buildings/EBuildCondition";
import type { Point } from "../platform/display/geometry";
import type { KitPart } from "../platform/kit/KitObject";
import { timers } from "../platform/time/Timers";
import { BagConsts } from "../ui/items/BagConsts";
import type { Build } from "./Build";
import type { MainScene } from "./MainScene";
import { OperationBankView } from "./OperationBankView";

const SEND_MS = 3000;
const INCOME_MS = 1000;
/** Types of tasks that count taps: while the player has one, the server is told of each tap at once. */
const TAP_TASKS = [101, 1001];
const EFFECT = "ldjk002";
/** How many glows may shine at once, and how long until a tap starts a new one. */
const GLOWS = 3;
const GLOW_MS = 230;
const FLIGHT_SPEED = 1200;
/** How far the bar lies below the top of the bank's picture. */
const BAR_Y = 270;
/** How far below the top of the picture gains begin to rise: from the roof, clear of the name. */
const ROOF_Y = 110;

/** Each tap on the bank pays. The player sees it at once; the server hears of a few taps together. */
export class BankTaps {
  private count = 0;
  private glow = 0;
  private glowsSince = 0;
  private bar: OperationBankView | null = null;

  constructor(private readonly scene: MainScene) {
    NotificationMgr.listen({ UPDATE_PAUSE: this.onPause }, this);
    timers.start(INCOME_MS, -1, this.showIncome, this);
  }

  /** `from` is where the finger is; without it, the silver flies from the bank. */
  tap(data: BuildData, from?: Point): void {
    const { scene } = this;
    const bank = scene.bankBuild;
    const grade = data.getCurrentLvInfo();
    if (!bank || !grade) return;
    App.SoundMgr.playEffect("task");
    if (!data.getBuildLv()) {
      if (mayOpen(grade)) BuildReq.reqCSActiveBuilding(data.objId);
      return;
    }
    this.countTap();
    bank.play(ActConst.Attack, true);
    this.shine(bank);
    this.showBar(bank);
    this.showGain(bank, grade.click_get);
    const to = App.MainUtils.getSilverPostion();
    const flight = { from: from ?? bank.toStage(), speed: FLIGHT_SPEED };
    TweenUtils.itemTween(BagConsts.Sliver_Coin, { x: to.x + 15, y: to.y + 20 }, flight);
  }

  /** Shows the bar of an open bank when the town appears. A bank that opens later gets it with the first tap. */
  onTown(): void {
    const bank = this.scene.bankBuild;
    if (!this.bar && bank?.data?.getBuildLv()) this.showBar(bank);
  }

  private shine(bank: Build): void {
    const { now } = App.stage;
    if (now - this.glowsSince > GLOW_MS) {
      this.glowsSince = now;
      this.glow = (this.glow + 1) % GLOWS;
    }
    bank.loadEffect(EFFECT, AptConst.layer_body_top, { key: `kd${this.glow}` });
  }

  private showBar({ x, y, model }: Build): void {
    this.bar ??= OperationBankView.make();
    this.bar.show(this.scene.uiLayer);
    this.bar.setXY(x - this.bar.width / 2, y + model.offY + BAR_Y);
  }

  /** The buttons to which the guide points; none until the bar has shown. */
  get kuojianBtn(): KitPart | undefined {
    return this.bar?.parts.btn_upLvl;
  }
  get miningBtn(): KitPart | undefined {
    return this.bar?.parts.btn_mining;
  }

  // --- telling the server ---

  countTap(): void {
    if (!this.count++) timers.start(SEND_MS, 1, this.send, this);
    if (TAP_TASKS.some((type) => App.TaskUtil.isTypeTask(type))) this.send();
  }

  send(): void {
    timers.stop(this.send, this);
    if (this.count && BuildReq.CSClickBank(this.count)) this.count = 0;
    // Without a connection the taps are kept, and sent later.
    if (this.count) timers.start(SEND_MS, 1, this.send, this);
  }

  /** Taps are sent before the game pauses, since the player may never come back. */
  private onPause(): void {
    if (App.isPause) this.send();
  }

  /** At higher levels the bank earns silver by itself; the player sees it rise from the roof. */
  private showIncome(): void {
    const { scene } = this;
    const bank = scene.bankBuild;
    const silver = bank?.data?.getAutoMoney();
    if (bank?.onStage && scene.isSeen && silver) this.showGain(bank, silver);
  }

  private showGain(bank: Build, silver: number): void {
    this.scene.showGain(bank, BagConsts.Sliver_Coin, silver, ROOF_Y);
  }
}

/** Whether the main task that opens the bank is done; if not, a tip names it. */
function mayOpen({ up_conditions, parameter }: Grade): boolean {
  const params = numbersIn(parameter);
  if (up_conditions !== EBuildCondition.CONDITION_3 || !params[0]) return false;
  if (App.TaskUtil.checkMainTask(params[0])) return true;
  App.TipsMgr.ScaleTips(App.TaskUtil.getTaskDesc(up_conditions, params));
  return false;
}
