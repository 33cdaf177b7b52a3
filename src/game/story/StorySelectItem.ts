import { BaseItemView } from "../../core/view/BaseItemView";
import { BagConsts } from "../../ui/items/BagConsts";

/** A way to please somebody: what it costs, and how much it pleases. */
export class StorySelectItem extends BaseItemView.of("Story/guizuSelectItem") {
  setData(gold: number, favour: number, picture: string): void {
    const { cost, txt_free, txt_val, imgLoad } = this.parts;
    cost.visible = gold > 0;
    txt_free.visible = gold <= 0;
    if (gold > 0) cost.setBagResInfo(BagConsts.Gold_Coin, gold, undefined, false);
    txt_val.text = `+${favour}`;
    imgLoad.url = `ui://UILibNew/${picture}`;
  }
}
