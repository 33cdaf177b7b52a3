import { EuiUtils } from "../../core/eui/EuiUtils";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseView } from "../../core/view/BaseView";
import { CMansion } from "../../data/tables";
import { MoveHouseUtils } from "./MoveHouseUtils";

/** The floor where the player lives, and what it brings. */
export class MoveHouseDetial extends BaseView.of("MoveHouse/MoveHouseDetial") {
  override addEvent(): void {
    this.drawnOn("UPDATE_MANSION");
  }

  draw(): void {
    const { myMoveHouseVo: floor } = MoveHouseUtils.Model;
    const { loader_house, txt_mansionName, txt_add, txt_daily, loader_daily } = this.parts;
    const { id, count } = floor.getDaily_profit();
    const painting = CMansion.take(floor.cmove?.house_id ?? 0)?.painting;
    loader_house.url = painting ? PathConfig.getHeadIcon(painting) : "";
    txt_mansionName.text = floor.getMansionName();
    txt_add.text = `+${EuiUtils.percentDesc(floor.cmove?.building_add ?? 0)}`;
    txt_daily.text = id && count ? EuiUtils.overLength(count) : "";
    loader_daily.url = id && count ? EuiUtils.getItemUrl(id) : "";
  }
}
