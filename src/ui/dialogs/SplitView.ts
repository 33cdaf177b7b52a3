import { EventMgr } from "../../core/events/EventMgr";
import { BaseView } from "../../core/view/BaseView";
import { LayerMgr } from "../../core/view/LayerMgr";
import type { Button } from "../../platform/kit/Button";
import type { ScreenText } from "../../platform/kit/ScreenText";

/** Asks how many items to take off a stack. The code that opens it sets the callbacks and `maxNum`. */
export class SplitView extends BaseView.of("UILib/SplitView") {
  maxNum = 0;
  okFun: ((count: number) => void) | null;
  cancelFun: (() => void) | null;

  override initSkin(): void {
    this.layer = LayerMgr.LAYER_TIP;
    this.outTouchAndClose = false;
    this.okFun = this.cancelFun = null;
  }

  override addEvent(): void {
    const { inputTxt } = this.parts;
    EventMgr.addEvent(inputTxt, "input", this.onTyping, this);
    EventMgr.addEvent(inputTxt, "focusOut", this.onTyped, this);
    EventMgr.addClick(this.frame?.getChild<Button>("btn_confirm"), this.onConfirm, this);
    EventMgr.addClick(this.frame?.getChild<Button>("btn_cancel"), this.onCancel, this);
  }

  override initData(): void {
    const content = this.frame?.getChild<ScreenText>("content");
    if (content) content.text = "請輸入要拆分的數量(1-999)";
    this.parts.inputTxt.text = "1";
  }

  private onTyping(): void {
    const { inputTxt } = this.parts;
    if (Number(inputTxt.text) >= this.maxNum) inputTxt.text = String(this.maxNum);
  }

  private onTyped(): void {
    const { inputTxt } = this.parts;
    if (Number(inputTxt.text) <= 1) inputTxt.text = "1";
    this.onTyping();
  }

  private onConfirm(): void {
    const count = Number.parseInt(this.parts.inputTxt.text, 10);
    const { okFun } = this;
    if (!Number.isNaN(count)) {
      this.okFun = null;
      okFun?.(count);
    }
    this.hide();
  }

  private onCancel(): void {
    const { cancelFun } = this;
    this.cancelFun = null;
    cancelFun?.();
    this.hide();
  }
}
