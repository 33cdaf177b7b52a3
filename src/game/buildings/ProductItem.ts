import { EuiUtils } from "../../core/eui/EuiUtils";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseItemView } from "../../core/view/BaseItemView";
import { CBuildingBasic } from "../../data/tables";
import type { proto } from "../../net/proto";

/** What one kind of business has to sell. */
export class ProductItem extends BaseItemView.of("Build/productItem") {
  show({ baseId, profitCount }: proto.BuildingProfitPB): void {
    const kind = CBuildingBasic.take(baseId);
    this.icon = PathConfig.getBuildProductIconUrl(kind?.res_icon ?? "");
    this.title = kind?.build_nanme ?? "";
    this.parts.txt_val.text = EuiUtils.overLength(profitCount);
  }
}
