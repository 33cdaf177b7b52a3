import { EuiUtils } from "../core/eui/EuiUtils";
import { countDown } from "../core/time/countDown";
import { BaseSimpleView } from "../core/view/BaseSimpleView";
import { CItem } from "../data/tables";
import type { ProductVo } from "../game/buildings/ProductVo";

/** Over a field on which something grows: what it is, and when it is ripe. */
export class OperationFarmPlantView extends BaseSimpleView.of("Build/OperationFarmPlantView") {
  setData({ serviceData: { baseItemId, endProduceTime } }: ProductVo): void {
    const { load_plant, txt_name, txt_cd } = this.parts;
    load_plant.url = EuiUtils.getItemUrl(baseItemId);
    txt_name.text = CItem.take(baseItemId)?.itemName ?? "";
    countDown(txt_cd, endProduceTime * 1000);
  }
}
