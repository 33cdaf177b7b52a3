import { BaseItemView } from "../../core/view/BaseItemView";
import { sumUp } from "../../data/lists";
import type { List } from "../../platform/kit/list/List";
import { bagInitCFG_1_Data } from "../../ui/items/cells";

type Gains = readonly (readonly [itemId: number, count: number])[];

/** Gains summed up below a heading; as high as they need. */
export class RewardSection extends BaseItemView.of("RecruitWealth/RewardSection") {
  override sound = "";

  setData(title: string, gains: Gains): void {
    const { list } = this.parts;
    this.title = title;
    bagInitCFG_1_Data(list, sumUp(gains));
    list.height = list.scrollPane.contentHeight;
    this.height = list.y + list.height;
  }
}

/** Fills a list of sections: `showSections(list, [["奖励激活", gains], …])`. */
export function showSections(
  list: List<RewardSection>,
  sections: readonly (readonly [title: string, gains: Gains])[],
): void {
  list.show(sections, (row, section) => row.setData(...section));
  list.scrollPane.scrollToTop();
}
