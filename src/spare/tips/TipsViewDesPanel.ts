import { BaseItemView } from "../../core/view/BaseItemView";
import { BaseView } from "../../core/view/BaseView";
import { fitRows } from "../../core/view/fitRows";

/** A word, and what it means. */
type Entry = readonly [title: string, text: string];

export class TipsViewDesItem extends BaseItemView.of("Spare/TipsViewDesItem") {
  setItemStr(title: string, text: string): void {
    const { txt_des } = this.parts;
    this.title = title;
    txt_des.text = text;
    this.height = Math.max(this.designHeight, txt_des.y + txt_des.height);
  }
}

/** Explains several words at once. */
export class TipsViewDesPanel extends BaseView.of("Spare/TipsViewDes") {
  static override sample(): unknown[] {
    return [
      "品質",
      [
        ["卓越", "比尋常之物難得，升級時多用兩成材料。"],
        ["傳說", "一府之內不過數件。它在格子裡發出金光，離得很遠也看得見。"],
        ["絕世", "[color=#c0392b]紅光[/color]所至，人人側目。"],
      ],
    ];
  }

  override extraParams: [title: string, entries: readonly Entry[]];

  override initData(): void {
    const { txt_title, list_show } = this.parts;
    const [title, entries] = this.extraParams;
    txt_title.text = title;
    list_show.show(entries, (row, entry) => row.setItemStr(...entry));
    list_show.scrollPane.scrollToTop();
    fitRows(this, list_show);
  }
}
