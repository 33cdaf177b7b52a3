import { EuiUtils } from "../core/eui/EuiUtils";
import { countDown } from "../core/time/countDown";
import { BaseSimpleView } from "../core/view/BaseSimpleView";
import { CItem } from "../data/tables";
import type { ProductVo } from "../game/buildings/ProductVo";

/** A label over a field with a crop: what grows there, and when it is ripe. */
export class OperationFarmPlantView extends BaseSimpleView.of("Build/OperationFarmPlantView") {
  setData({ serviceData: { baseItemId, endProduceTime } }: ProductVo): void {
    const { load_plant, txt_name, txt_cd } = this.parts;
    load_plant.url = EuiUtils.getItemUrl(baseItemId);
    txt_name.text = CItem.take(baseItemId)?.itemName ?? "";
    countDown(txt_cd, endProduceTime * 1000);
  }
}
