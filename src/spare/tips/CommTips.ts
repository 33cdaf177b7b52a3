import { BaseSimpleView } from "../../core/view/BaseSimpleView";

/** A text on a button. */
export class CommTips extends BaseSimpleView.of("Spare/commTips") {
  setData(text: string): void {
    this.parts.btn_tips.title = text;
  }
}
