import { BaseItemView } from "../../core/view/BaseItemView";
import { pairIn } from "../../data/lists";
import { putGridItem } from "../../ui/items/cells";
import type { SignVo } from "./SignModel";

export class SignItem extends BaseItemView.of("Achievement/signItem") {
  setData({ staticVo, state }: SignVo): void {
    const { txt_day, item } = this.parts;
    this.pages.state.selectedPage = state;
    txt_day.text = `${staticVo.id}`;
    putGridItem(item, pairIn(staticVo.reward));
  }
}
