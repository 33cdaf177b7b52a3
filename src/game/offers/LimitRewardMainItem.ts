import { PathConfig } from "../../core/text/PathConfig";
import { BaseItemView } from "../../core/view/BaseItemView";
import type { CHomePage } from "../../data/tables";
import { hangBadge } from "../../ui/badge/news";
import { isOffered, offerOf } from "./offers";

/** The tab of an offer. It takes no room while there is no such offer. */
export class LimitRewardMainItem extends BaseItemView.of("LimitReward/LimitRewardMainItem") {
  setData(row: Readonly<CHomePage>): void {
    this.title = offerOf(row.id)?.title ?? row.button_name;
    this.icon = PathConfig.getFuncIcon(row.id);
    this.visible = isOffered(row);
    hangBadge(this, row.id);
  }
}
