import { PathConfig } from "../../core/text/PathConfig";
import { BaseItemView } from "../../core/view/BaseItemView";
import { CItem } from "../../data/tables";
import type { ProductVo } from "./ProductVo";

/** Goods in the list of all that lie on the map. */
export class ProductItem2 extends BaseItemView.of("Build/productItem2") {
  private goods: ProductVo | null;

  override initSkin(): void {
    this.goods = null;
    this.parts.proTime.title = "";
  }

  override addEvent(): void {
    this.onNotices({ UPDATE_PRODUCT_CD: this.showProgress });
  }

  setData(goods: ProductVo, showTick = false): void {
    const { loadPrdouct, txt_name, btn_sel } = this.parts;
    this.goods = goods;
    btn_sel.visible = showTick;
    btn_sel.selected = false;
    loadPrdouct.url = PathConfig.getMapPictureUrl(goods.build_model);
    txt_name.text = CItem.take(goods.serviceData.baseItemId)?.itemName ?? "";
    this.showProgress();
  }

  private showProgress(): void {
    const { proTime } = this.parts;
    const { cd = 0, totalCd = 0 } = this.goods ?? {};
    proTime.max = totalCd || 1;
    proTime.value = proTime.max - Math.min(cd, proTime.max);
  }
}
