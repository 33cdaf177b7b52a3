import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { PathConfig } from "../../core/text/PathConfig";
import { Util } from "../../core/util/Util";
import { BaseItemView } from "../../core/view/BaseItemView";
import { CTeach } from "../../data/tables";
import { PupilConst } from "./PupilConst";
import { PupilUtils } from "./PupilUtils";

const FREE = "免費";
const OPENS = "身份[0]級開啟";
const TOO_DEAR = 0xff8a70;

/** The price of a school, by its place among those of the player's grade. */
export function priceAt(place: number): number {
  const row = CTeach.take(App.roleData.lvl);
  return [row?.lowCost, row?.middleCost, row?.highCost][place] ?? 0;
}

/** A school to choose. Its price depends on its place in the row. */
export class TeachItem extends BaseItemView.of("Pupil/btn_teacheType") {
  private affordable: number;

  override initSkin(): void {
    this.affordable = this.parts.txt_cost.color;
  }

  setData(school: number, place: number): void {
    const row = CTeach.take(App.roleData.lvl);
    const price = priceAt(place);
    const isOpen = PupilUtils.isOpenAt(row, school);
    const { comp_banner, txt_cost, txt_free } = this.parts;
    const { icon, loader_medal, txt_name } = comp_banner.parts;
    icon.url = PathConfig.getPupilTeachTypeBg(school);
    loader_medal.url = PathConfig.getPupilTeachTypeBg2(school);
    txt_name.text = PupilConst.teachNames[school - 1] ?? "";
    this.touchable = isOpen;
    comp_banner.grayed = !isOpen;
    this.pages.c_open.selectedPage = isOpen && price > 0 ? "costs" : "told";
    txt_cost.text = EuiUtils.overLength(price);
    txt_cost.color = price > App.roleData.silver ? TOO_DEAR : this.affordable;
    txt_free.text = isOpen ? FREE : Util.format(OPENS, [PupilUtils.getOpenMinLv(school)]);
  }
}
