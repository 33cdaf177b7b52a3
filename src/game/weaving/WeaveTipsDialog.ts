import { BaseView } from "../../core/view/BaseView";
import { yesOrNo } from "./yesOrNo";

export class WeaveTipsDialog extends BaseView.of("WeaveRoom/WeaveTips") {
  static override sample = () => ["確定讓對方離開織房嗎？", () => {}];

  override extraParams: [question: string, onYes: () => void];

  override addEvent(): void {
    const [, onYes] = this.extraParams;
    this.onTaps(yesOrNo(this, onYes));
  }

  override initData(): void {
    this.parts.txt_desc.text = this.extraParams[0];
  }
}
