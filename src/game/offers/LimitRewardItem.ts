import { PathConfig } from "../../core/text/PathConfig";
import { BaseItemView } from "../../core/view/BaseItemView";
import type { CActivityLimit } from "../../data/tables";
import { hangBadge, newsAt } from "../../ui/badge/news";
import { EsystemType } from "../../ui/open/EsystemType";

/** The tab of a group of targets. */
export class LimitRewardItem extends BaseItemView.of("LimitReward/LimitRewardItem") {
  setData({ group, icon, name }: Readonly<CActivityLimit>): void {
    this.title = name;
    this.icon = PathConfig.FuncIconUrl(icon);
    hangBadge(this, newsAt(EsystemType.Limit_Reward, group));
  }
}
