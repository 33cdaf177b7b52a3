import { BaseItemView } from "../../core/view/BaseItemView";
import type { RecordLine } from "./MarketProjectDetailData";

const [ONE_LINE, TWO_LINES] = [50, 100];

/** What has happened in a project, and when. */
export class MarketRecordItem extends BaseItemView.of("Market/MarketRecordItem") {
  setData([age, event]: RecordLine): void {
    const { title } = this.parts;
    title.text = `${age}[color=#DD6B3E]${event}[/color]`;
    this.height = title.textHeight > ONE_LINE ? TWO_LINES : ONE_LINE;
  }
}
