import { BaseItemView } from "../../core/view/BaseItemView";
import { showPlayer } from "../../ui/players/showPlayer";
import type { MarketReportData } from "./MarketReportData";

/** Reports that somebody has challenged the player for a seat. */
export class MarketReportItem extends BaseItemView.of("Market/MarketReportItem") {
  setData({ serversData, isKept, desc, timeSrc }: MarketReportData): void {
    const { simpleRole } = serversData;
    const { txt_title, txt_desc, txt_time, img_win } = this.parts;
    showPlayer(this, simpleRole ?? null);
    txt_title.text = simpleRole?.title ?? "";
    txt_desc.text = desc;
    txt_time.text = timeSrc;
    img_win.visible = isKept;
  }
}
