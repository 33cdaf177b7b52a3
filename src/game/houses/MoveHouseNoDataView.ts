import { PathConfig } from "../../core/text/PathConfig";
import { BaseView } from "../../core/view/BaseView";
import { CMansion } from "../../data/tables";
import { FloorsOf } from "./MoveHouseConst";

/** Shown for a house where nobody lives yet. */
export class MoveHouseNoDataView extends BaseView.of("MoveHouse/MoveHouseNoDataView") {
  static override sample = (): unknown[] => [FloorsOf.house, CMansion.take(103)];

  override extraParams: [floorsOf: FloorsOf, house: Readonly<CMansion>];

  override initData(): void {
    const [, house] = this.extraParams;
    this.setBg(PathConfig.getBigBGUrl("G_xueweiyidai_bg", PathConfig.RES_SUFFIX_JPG));
    this.setTitleStr(house.house_name);
    this.parts.loader_top.url = PathConfig.getBigBGUrl("G_xueweiyidai_shang");
    this.parts.loader_bottom.url = PathConfig.getBigBGUrl("G_xueweiyidai_xia");
  }
}
