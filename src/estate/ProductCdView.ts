import { countDown } from "../core/time/countDown";
import { BaseSimpleView } from "../core/view/BaseSimpleView";
import { CItem } from "../data/tables";
import type { ProductVo } from "../game/buildings/ProductVo";

/** A label over goods that aren't ready: what they are, and how long they take. */
export class ProductCdView extends BaseSimpleView.of("Build/ProductCdView") {
  setData({ serviceData: { baseItemId, endProduceTime } }: ProductVo): void {
    this.parts.txt_name.text = CItem.take(baseItemId)?.itemName ?? "";
    countDown(this.parts.txt_cd, endProduceTime * 1000, { over: () => this.hide() });
  }
}
