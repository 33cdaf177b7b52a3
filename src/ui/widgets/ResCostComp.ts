import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { EventMgr } from "../../core/events/EventMgr";
import { Log } from "../../core/Log";
import type { NotificationName } from "../../core/notice/AppConst";
import { ColorUtil } from "../../core/text/ColorUtil";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseItemView } from "../../core/view/BaseItemView";
import { CItem } from "../../data/tables";
import type { Loader } from "../../platform/kit/Loader";
import { textWidth } from "../../platform/text/metrics";
import type { TouchEvent } from "../../platform/touch/TouchInput";
import { BagConsts } from "../items/BagConsts";
import { BagUtils } from "../items/BagUtils";
import { isCurrency } from "../items/records";

const ENOUGH = 0x43c143;
const SHORT = 0xcb4545;
/** The room between icon and text on a button without a plate. */
const GAP = 6;

/** Some currencies have a notification of their own. The others share one, and so do all items. */
const currencyNotices: Partial<Record<number, NotificationName>> = {
  [BagConsts.Sliver_Coin]: "UPDATE_ROLE_SILVER",
  [BagConsts.Gold_Coin]: "UPDATE_ROLE_GOLD",
  [BagConsts.Know_Coin]: "UPDATE_ROLE_knowledge",
};

const noticeOf = (item: Readonly<CItem>): NotificationName =>
  isCurrency(item) ? (currencyNotices[item.id] ?? "UPDATE_ROLE_All") : "UPDATE_ITEM";

/**
 * An item with how much of it the player has, needs, or both; the numbers follow every change.
 *
 *     btn_cost.setBagResInfo(BagConsts.Sliver_Coin, 500); // "1200/500", the 1200 in green
 *     if (!btn_cost.isEnough) btn_cost.showTips();
 */
export class ResCostComp extends BaseItemView.of("UILibNew/btnResCost") {
  resId = 0;
  needCount: number | undefined;
  hasCount = 0;
  isShowHas = true;
  /** Love points belong to one confidant, so the screen that shows the cost tells how many there are. */
  otherValue = 0;
  isAutoUpdate = true;
  /** Whether the player's amount is written with every digit, for places where it stands nowhere else. */
  isInFull = false;
  defaultColor: number;
  /** The button was off the stage, and much may have changed since. */
  private isStale = false;
  private _isChangedRed = true;
  private _isChangedGreen = false;

  override initSkin(): void {
    this.defaultColor = this.color;
  }

  override addEvent(): void {
    const { Config } = this;
    if (!Config) return;
    EventMgr.addClick(this, this.onTap, this);
    EventMgr.addClick(this.getChild("btn_add"), this.onAdd, this);
    this.removeAllNotice();
    this.addNotification(noticeOf(Config), this.updateCount);
    if (this.resId === BagConsts.Sliver_Coin) this.addTimer(1000, -1, this.noticeIncome, this);
  }

  /** Silver grows every second, but its notification comes only now and then. */
  private noticeIncome(): void {
    const { resId, needCount, isEnough } = this;
    if (resId !== BagConsts.Sliver_Coin || needCount === undefined || isEnough) return;
    if (BagUtils.getCountById(resId) >= needCount) this.updateCount();
  }

  /** The screen may have filled the button anew already; then nothing is left to do. */
  override initData(): void {
    if (this.isStale) this.updateCount();
  }

  override removeEvent(): void {
    this.removeAllNotice();
    this.isStale = this.resId > 0;
  }

  // --- an item with its counts ---

  get Config(): Readonly<CItem> | null {
    return CItem.take(this.resId);
  }

  /** Without `owned` the bag is asked. */
  setBagResInfo(itemId: number, need?: number, owned?: number, showOwned = true): void {
    const row = CItem.take(itemId);
    if (!row) return;
    const isOther = itemId !== this.resId;
    this.resId = itemId;
    this.needCount = need;
    this.isShowHas = showOwned;
    if (isOther && this.onStage) this.addEvent();
    this.icon = PathConfig.getItemIconUrl(row.Icon);
    this.hasCount = itemId === BagConsts.favor ? this.otherValue : (owned ?? BagUtils.getCountById(itemId));
    this.color = showOwned ? this.defaultColor : this.needColor;
    this.setCountTxt(showOwned ? this.ownedText : EuiUtils.overLength(need));
  }

  setOtherValue(count: number): void {
    this.otherValue = count;
  }

  /** False while no need is set. */
  get isEnough(): boolean {
    return this.needCount !== undefined && this.needCount <= this.hasCount;
  }

  getNeedCount(): number | undefined {
    return this.needCount;
  }

  /**
   * Whether numbers get red when the player has too little, and a need that stands alone gets green when it is enough.
   */
  isChangedRed(flag: boolean): void {
    this._isChangedRed = flag;
  }
  isChangedGreen(flag: boolean): void {
    this._isChangedGreen = flag;
  }

  setAutoUpdateFlag(flag: boolean): void {
    this.isAutoUpdate = flag;
  }

  updateCount(): void {
    if (this.isAutoUpdate) this.handleUpdateCount();
  }

  handleUpdateCount(): void {
    this.setBagResInfo(this.resId, this.needCount, undefined, this.isShowHas);
  }

  private get ownedText(): string {
    const owned = this.isInFull ? `${this.hasCount}` : EuiUtils.overLength(this.hasCount);
    if (this.needCount === undefined) return owned;
    const need = EuiUtils.overLength(this.needCount);
    if (!this.isEnough && !this._isChangedRed) return `${owned}/${need}`;
    return `${EuiUtils.setColorToTxt(owned, this.isEnough ? ENOUGH : SHORT)}/${need}`;
  }

  private get needColor(): number {
    if (this.hasCount < (this.needCount ?? 0))
      return this._isChangedRed ? ColorUtil.C_ce3b3b : this.defaultColor;
    return this._isChangedGreen ? ENOUGH : this.defaultColor;
  }

  // --- any icon, any text ---

  get loader(): Loader | null {
    return this.iconLoader;
  }

  setLoaderId(itemId: number): void {
    this.setLoaderUrl(EuiUtils.getItemUrl(itemId));
  }

  setLoaderUrl(url: string): void {
    this.icon = url;
  }

  setCount(count: number, suffix = ""): void {
    this.setCountTxt(EuiUtils.overLength(count) + suffix);
  }

  setCount2(count: number, prefix = ""): void {
    this.setCountTxt(prefix + EuiUtils.overLength(count));
  }

  setTextGreenColor(): void {
    this.color = ENOUGH;
  }

  /** The button widens with its text. Inside another button its width is fixed, and the text gets smaller instead. */
  setCountTxt(text: string): void {
    this.title = text;
    this.isStale = false;
    const { titleField } = this;
    if (!titleField || !this.getController("c1")) return;
    const { font, fontSize: size, bold, italic } = titleField;
    const around = this.width - titleField.width;
    const length = textWidth(text, { font, size, bold, italic });
    this.width = Math.max(this.leastWidth, around + length);
    this.centre(length);
  }

  /** Without a plate nothing holds icon and text apart: they stand in the middle together. */
  private centre(length: number): void {
    const { iconLoader: icon, titleField } = this;
    if (!icon || !titleField || this.pages.c1.selectedPage !== "plain") return;
    icon.x = (this.width - icon.width - GAP - length) / 2;
    titleField.x = icon.x + icon.width + GAP;
  }

  protected get leastWidth(): number {
    return this.designWidth;
  }

  isShowBg(flag: boolean): void {
    this.pages.c1.selectedPage = flag ? "plate" : "plain";
    this.setCountTxt(this.title);
  }

  isShowAddBtn(flag: boolean): void {
    const button = this.getChild("btn_add");
    if (button) button.visible = flag;
  }

  // --- too little ---

  /** Tells what is missing, and leads to more of it: for silver always, for other items with `jump`. */
  showTips(text = "", show = true, jump = false): void {
    const message = text || `${this.Config?.itemName ?? ""}不足`;
    if (show) App.TipsMgr.ScaleTips(message);
    if (this.resId === BagConsts.Sliver_Coin) BagUtils.openAddGoldView();
    else if (jump) EuiUtils.costJudgeJump([[this.resId, this.needCount ?? 0]], jump);
  }

  private onTap(event: TouchEvent): void {
    event.stop();
    Log.log("==資源==id===", this.resId);
  }

  private onAdd(event: TouchEvent): void {
    event.stop();
    EuiUtils.leadToMore(this.resId);
  }
}
