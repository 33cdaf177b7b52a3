import { App } from "../../core/App";
import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import { inColour } from "./visits";

const [ONE, MOST] = ["1%", "10%"];
const [LIKES, MISCHIEF, MIDNIGHT] = [10011, 10012, 10013];

/** What visitors can do for the income, and against it. */
export class VisitTipsView extends BaseSimpleView.of("Build/VisitTipsView") {
  override initData(): void {
    const { txt_1, txt_2, txt_3 } = this.parts;
    const { LangMgr } = App;
    const amounts = (isGain: boolean) => [ONE, MOST].map((text) => inColour(text, isGain));
    txt_1.text = LangMgr.format(LIKES, amounts(true));
    txt_2.text = LangMgr.format(MISCHIEF, amounts(false));
    txt_3.text = LangMgr.format(MIDNIGHT);
  }
}
