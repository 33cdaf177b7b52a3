import { LayerMgr } from "../../core/view/LayerMgr";
import type { TextField } from "../../platform/text/TextField";
import { AlertDialog } from "./AlertDialog";

/** Asks how many of an item. */
export class AlertSliderView extends AlertDialog.of("UILibNew/AlertSliderView") {
  override initSkin(): void {
    super.initSkin();
    this.layer = LayerMgr.LAYER_VIEW;
  }

  override initData(): void {
    super.initData();
    const item = this.data?.awardList[0];
    if (item) this.parts.sliderComp.setData(item.getCount(), 1);
  }

  protected override textField(): TextField {
    return this.parts.txt_desc;
  }

  protected override get answered(): number {
    return this.parts.sliderComp.getVal();
  }
}
