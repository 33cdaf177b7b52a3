import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { EventMgr } from "../../core/events/EventMgr";
import { CTextId } from "../../core/text/CTextId";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import { numbersIn, pairsIn } from "../../data/lists";
import type { CFirstGift } from "../../data/tables";
import type { TouchEvent } from "../../platform/touch/TouchInput";
import { confidantLook, heroLook } from "../../ui/figures/looks";
import { PersonFigure } from "../../ui/figures/PersonFigure";
import { bagInitCFG_1_Data } from "../../ui/items/cells";
import { BosomUtils } from "../confidants/BosomUtils";
import { ServantUtil } from "../heroes/ServantUtil";
import { FingerGuide } from "./FingerGuide";
import { LimitChargeState, type LimitChargeType } from "./LimitChargeConst";
import { LimitChargeUtil } from "./LimitChargeUtil";

const { state_can_get, state_stay_recharge, state_canNot_get, state_have_get } = LimitChargeState;

/** The kind of heroes in `CFirstGift.relation`; all others are confidants. */
const HERO = 1;

/** Gifts on three days for players who have bought enough, and the hero or confidant who comes with them. */
export abstract class DayGiftPanel extends BaseSimpleView.of("LimitRecharge/FirstChargeGiftBag") {
  protected abstract readonly kind: LimitChargeType;
  /** Whether a sign tells what the number beside it is. */
  protected readonly hasMarks: boolean = false;
  private gifts: readonly Readonly<CFirstGift>[] = [];
  private day = 0;
  private figure: PersonFigure;
  private finger: FingerGuide;

  /** The text about a hero's talent, or about a confidant's influence. */
  protected abstract describe(value: number, isHero: boolean): string;

  static override checkIsOpen(): boolean {
    return LimitChargeUtil.Model.firstIsOpen;
  }

  override initSkin(): void {
    const { btn_spine, btn_get, btn_recharge } = this.parts;
    this.figure = new PersonFigure(btn_spine, "fit");
    this.finger = new FingerGuide(this, btn_get, btn_recharge);
  }

  override addEvent(): void {
    this.onTaps({
      btn_get: this.claim,
      btn_recharge: this.whileOpen(() => App.ViewMgr.openPanel("RechargeMainView")),
      btn_spine: this.whileOpen(this.meet),
      btn_day_0: this.whileOpen(() => this.choose(0)),
      btn_day_1: this.whileOpen(() => this.choose(1)),
      btn_day_2: this.whileOpen(() => this.choose(2)),
    });
    EventMgr.addEvent(App.stage.root, "tap", this.onStageTap, this);
    this.onNotices({ Limit_Recharge_Gift_Bag_Update: this.drawState });
  }

  override initData(): void {
    this.gifts = LimitChargeUtil.getFirstBagByType(this.kind);
    this.day = firstDue(this.gifts.map((gift) => this.stateOf(gift)));
    this.parts.txt_totalValue.text = String(
      this.gifts.reduce((sum, { des_1 }) => sum + (numbersIn(des_1)[1] ?? 0), 0),
    );
    this.drawPerson();
    this.drawDay();
  }

  override onDispose(): void {
    this.finger.end();
  }

  private get dayButtons() {
    const { btn_day_0, btn_day_1, btn_day_2 } = this.parts;
    return [btn_day_0, btn_day_1, btn_day_2];
  }

  private get gift() {
    return this.gifts[this.day];
  }

  private stateOf(gift: Readonly<CFirstGift> | undefined): LimitChargeState | undefined {
    return gift && LimitChargeUtil.Model.getOnlyInfoById(gift.id)?.status;
  }

  // --- what it shows ---

  private drawPerson(): void {
    const { txt_name, txt_des, group_des, img_servant, img_bosom, loader_quality } = this.parts;
    const [kind, id = 0] = numbersIn(this.gift?.relation);
    const isHero = kind === HERO;
    const hero = isHero ? ServantUtil.getSetvantInfo(id) : null;
    const confidant = isHero ? null : BosomUtils.getBosomInfo(id);
    this.figure.show(isHero ? heroLook(id) : confidantLook(id));
    txt_name.text = hero?.Config?.guestName ?? confidant?.Config?.beautyName ?? "";
    txt_des.text = this.describe(hero?.talent ?? confidant?.EffectValue ?? 0, isHero);
    group_des.visible = !!txt_des.text;
    img_servant.visible = this.hasMarks && isHero;
    img_bosom.visible = this.hasMarks && !isHero;
    loader_quality.url = PathConfig.getTypeQuatilyBg(
      hero?.Config?.quality ?? confidant?.Config?.quality ?? 0,
    );
  }

  private drawDay(): void {
    const { loader_icon, loader_one, txt_curValue, list_reward } = this.parts;
    const [itemId = 0, worth = 0] = numbersIn(this.gift?.des_1);
    for (const [day, button] of this.dayButtons.entries()) button.selected = day === this.day;
    loader_icon.url = loader_one.url = EuiUtils.getItemUrl(itemId);
    txt_curValue.text = String(worth);
    bagInitCFG_1_Data(list_reward, pairsIn(this.gift?.reward));
    this.drawState();
  }

  private drawState(): void {
    for (const [day, button] of this.dayButtons.entries())
      EuiUtils.showRedPoint(button, this.stateOf(this.gifts[day]) === state_can_get);
    const state = this.stateOf(this.gift);
    const record = LimitChargeUtil.Model.getOneTypeInfo(this.kind);
    if (!state || !record || !this.gift) return;
    this.pages.c2.selectedPage =
      state === state_have_get ? "had" : state === state_canNot_get ? "later" : "open";
    EuiUtils.showRedPoint(this.parts.btn_get, state === state_can_get);
    const [target = 0] = numbersIn(this.gift.param);
    const progress = `[color=#40ad66]${Math.min(record.keyFlagValue, target)}/${target}[/color]`;
    this.parts.txt_condition.text = App.LangMgr.formatStr(this.gift.des, [progress]);
  }

  // --- what can be done ---

  /** Makes an action do nothing once the offer is over; `onStageTap` tells the player so at any tap. */
  private whileOpen(act: () => void): () => void {
    return () => {
      if (LimitChargeUtil.Model.firstIsOpen) act.call(this);
    };
  }

  private onStageTap(): void {
    if (!this.isSeen) return;
    if (LimitChargeUtil.Model.firstIsOpen) this.finger.end();
    else App.TipsMgr.ScaleTips("活動已結束");
  }

  private choose(day: number): void {
    if (day === this.day) return;
    this.day = day;
    this.drawDay();
  }

  private claim(tap: TouchEvent): void {
    if (!LimitChargeUtil.Model.firstIsOpen) return;
    // Otherwise `onStageTap` would remove the finger at once.
    tap.stop();
    const state = this.stateOf(this.gift);
    if (state === state_can_get) LimitChargeUtil.Ctrl.CS_getLimRechargeOneTarget(this.gift?.id ?? 0);
    else if (state === state_canNot_get) App.TipsMgr.ScaleTips(App.LangMgr.format(CTextId.cId_10016));
    else if (state === state_stay_recharge && !this.finger.isRunning) {
      App.TipsMgr.ScaleTips("請前往充值");
      this.getTransition("t0")?.play();
      this.finger.start();
    }
  }

  private meet(): void {
    const [kind, id = 0] = numbersIn(this.gift?.relation);
    if (kind === HERO) ServantUtil.jumpToHeroPanel(id);
    else BosomUtils.jumpToBosomPanel(id);
  }
}

/** The day to begin with: what can be claimed, else what is still to come. */
export function firstDue(states: readonly (LimitChargeState | undefined)[]): number {
  const ready = states.indexOf(state_can_get);
  const waiting = states.findIndex((state) => state === state_stay_recharge || state === state_canNot_get);
  return Math.max(0, ready >= 0 ? ready : waiting);
}
