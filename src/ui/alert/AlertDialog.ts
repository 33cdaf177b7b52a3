import type { Screens } from "../../../build/types/screens";
import { EventMgr } from "../../core/events/EventMgr";
import { Util } from "../../core/util/Util";
import { BaseView } from "../../core/view/BaseView";
import { type Skin, skinned } from "../../core/view/skin";
import type { Button } from "../../platform/kit/Button";
import type { KitPart } from "../../platform/kit/KitObject";
import type { List } from "../../platform/kit/list/List";
import type { TextField } from "../../platform/text/TextField";
import type { BagGridItem } from "../items/BagGridItem";
import { AlertButtons, type AlertData } from "./AlertData";

/** Children that all dialogs have. */
type Common = Pick<Screens["UILibNew/AlertView"], "btn_confirm" | "btn_cancel" | "awardList">;

/** The title of requests without one of their own, as it is drawn. */
const TITLE = "提示";

/**
 * A dialog that asks the player, and passes on the answer once. While it is open, further questions only bring it to
 * the front; news, and questions that come from its own answer, wait until it has closed. Only one can wait: a further
 * one is dropped.
 */
export abstract class AlertDialog extends BaseView {
  static override of<S extends Skin>(skin: S) {
    return skinned(AlertDialog, skin);
  }

  /** The request that shows; null once it is answered. */
  override data: AlertData | null = null;
  private next: AlertData | null = null;

  /** The field for the text of this request. */
  protected abstract textField(data: AlertData): TextField;

  override initSkin(): void {
    this.isNeedGreyLayer = false;
  }

  ask(data: AlertData): void {
    this.finishClosing();
    const isNews = data.type === AlertButtons.one;
    if (this.isShowing && (!this.data || isNews)) {
      this.next ??= data;
      return;
    }
    if (!this.isShowing) {
      this.data = data;
      this.modal = data.modal;
      this.outTouchAndClose = true;
    }
    this.show();
  }

  /** A tap outside doesn't close the dialog this time. */
  mustBeAnswered(): void {
    this.outTouchAndClose = false;
    this.showClosingHint(false);
  }

  /** Some dialogs have their title in the frame, others among their children. */
  override setTitleStr(text: string): void {
    super.setTitleStr(text);
    const own = this.contentPane?.getChild<TextField & KitPart>("txt_title");
    if (own) own.text = text;
  }

  private get common(): Common {
    return this.parts as Common;
  }

  override addEvent(): void {
    EventMgr.addClick(this.common.btn_confirm, this.onConfirm, this);
    EventMgr.addClick(this.common.btn_cancel, this.onCancel, this);
  }

  override initData(): void {
    const { data } = this;
    if (!data) return;
    const { btn_confirm, btn_cancel, awardList } = this.common;
    this.setTitleStr(data.title || TITLE);
    const field = this.textField(data);
    field.text = Util.format2(data.str);
    field.valign = data.awardList.length ? "top" : "middle";
    label(btn_confirm, data.confirmStr);
    label(btn_cancel, data.cancleStr);
    const isAlone = data.type === AlertButtons.one;
    btn_cancel.visible = !isAlone;
    btn_confirm.x = isAlone ? (this.width - btn_confirm.width) / 2 : btn_confirm.designX;
    showItems(awardList, data);
  }

  override hideImmediately(): void {
    super.hideImmediately();
    const { next } = this;
    this.data = this.next = null;
    if (next) this.ask(next);
  }

  private onConfirm(): void {
    this.answer(this.data?.callConfirm);
  }

  private onCancel(): void {
    this.answer(this.data?.callCancel);
  }

  /** What is passed on with the answer, such as a chosen count. */
  protected get answered(): number | undefined {
    return undefined;
  }

  /** Passes on the answer. That may close panels, even this one, and ask the next question. */
  private answer(callback: AlertData["callConfirm"] | undefined): void {
    if (this.isClosing || !this.data) return;
    this.data = null;
    try {
      callback?.(this.answered);
    } finally {
      if (!this.data) this.hide();
    }
  }
}

function label(button: Button, text: string): void {
  if (!text) return;
  const isIcon = text.startsWith("ui://");
  button.icon = isIcon ? text : "";
  button.title = isIcon ? "" : text;
}

function showItems(list: List<BagGridItem>, { awardList }: AlertData): void {
  list.visible = awardList.length > 0;
  list.show(awardList, (cell, record) => {
    cell.isShowTips = true;
    cell.setData(record);
  });
}
