import { SingtonCls } from "../../core/SingtonCls";
import type { BagData } from "../items/BagData";
import { AlerShowAgainType, AlertButtons, type AlertData } from "./AlertData";
import { AlertNewView } from "./AlertNewView";
import { AlertSliderView } from "./AlertSliderView";
import { AlertView } from "./AlertView";

declare module "../../core/App" {
  interface Managers {
    AlertMgr: AlertMgr;
  }
}

type Callback = (() => void) | null;
/** The parameters of all dialogs that show items. The slider passes on the confirmed count. */
type ItemDialog = [
  text: string,
  title: string,
  onConfirm: ((count?: number) => void) | null,
  onCancel: Callback,
  items: readonly BagData[],
  modal?: boolean,
  confirmText?: string,
  cancelText?: string,
];

const CONFIRM = "確  定";
const CANCEL = "取  消";

/**
 * Asks the player before something happens. Texts may hold markup: names of players go through `escapeMarkup` first.
 *
 *     App.AlertMgr.show("確定要退出公會嗎？", "提示", () => GuildReq.exit());
 */
export class AlertMgr extends SingtonCls {
  private alertView: AlertView | undefined;
  private alertNewView: AlertNewView | undefined;
  private alertSliderView: AlertSliderView | undefined;

  /** Lets the player confirm or cancel, and tells what it costs if an item is given. */
  show(
    text: string,
    title = "",
    onConfirm: Callback = null,
    onCancel: Callback = null,
    modal = true,
    confirmText = CONFIRM,
    cancelText = CANCEL,
    showAgain = AlerShowAgainType.not_show,
    costItemId = -1,
    costCount = -1,
  ): AlertView {
    const data = this.setData(text, title, onConfirm, onCancel, confirmText, cancelText);
    const cost = costItemId === -1 ? undefined : { itemId: costItemId, count: costCount };
    return this.usual({ ...data, modal, showAgainType: showAgain, cost });
  }

  /** Shows a text that the player can only confirm. */
  show2(text: string, title = "", onConfirm: Callback = null, modal = true, confirmText = CONFIRM): void {
    const data = this.setData(text, title, onConfirm, null, confirmText, "", AlertButtons.one);
    this.usual({ ...data, modal });
  }

  showAwardMode(...request: ItemDialog): void {
    this.usual(this.withItems(request));
  }

  showNew(...request: ItemDialog): void {
    this.itemDialog.ask(this.withItems(request));
  }

  /** Like `showNew`, for a longer text. */
  showNew2(...request: ItemDialog): void {
    this.itemDialog.ask({ ...this.withItems(request), isLongText: true });
  }

  showSlider(...request: ItemDialog): void {
    this.alertSliderView ??= AlertSliderView.make();
    this.alertSliderView.ask(this.withItems(request));
  }

  setData(
    str: string,
    title: string,
    callConfirm: AlertData["callConfirm"],
    callCancel: Callback,
    confirmStr = "",
    cancleStr = "",
    type = AlertButtons.two,
    awardList: readonly BagData[] = [],
    showAgainType = AlerShowAgainType.not_show,
  ): AlertData {
    return {
      str,
      title,
      callConfirm,
      callCancel,
      confirmStr,
      cancleStr,
      type,
      awardList,
      showAgainType,
      modal: true,
    };
  }

  private withItems([text, title, yes, no, items, modal = true, ...labels]: ItemDialog): AlertData {
    const [confirmText = CONFIRM, cancelText = CANCEL] = labels;
    return { ...this.setData(text, title, yes, no, confirmText, cancelText), awardList: items, modal };
  }

  private usual(data: AlertData): AlertView {
    this.alertView ??= AlertView.make();
    this.alertView.ask(data);
    return this.alertView;
  }

  private get itemDialog(): AlertNewView {
    this.alertNewView ??= AlertNewView.make();
    return this.alertNewView;
  }
}
