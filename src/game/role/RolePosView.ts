import { App } from "../../core/App";
import { CTextId } from "../../core/text/CTextId";
import { BaseItemView } from "../../core/view/BaseItemView";
import { BaseView } from "../../core/view/BaseView";
import { textsIn } from "../../data/lists";
import { rowsOf } from "../../data/rows";
import { CLocation } from "../../data/tables";
import { sendOnce } from "../../net/send";

/** Where the player comes from; it is chosen once. */
export class RolePosView extends BaseView.of("Role/RolePos") {
  private regions: readonly CLocation[];

  override addEvent(): void {
    this.onTaps({ list_city: this.showPlaces, btn_ok: this.choose });
    this.onNotices({ UPDATE_CITY_POS: () => !App.roleData.canModifyLocation && this.hide() });
  }

  override initData(): void {
    const { txt_desc, list_city } = this.parts;
    txt_desc.text = App.LangMgr.format(CTextId.cId_401012);
    this.pages.state.selectedPage = App.roleData.canModifyLocation ? "choice" : "settled";
    this.regions = rowsOf(CLocation);
    list_city.show(this.regions, (row, { province }) => {
      row.title = province;
    });
    list_city.selectedIndex = 0;
    this.showPlaces();
  }

  private get region(): CLocation | undefined {
    return this.regions[this.parts.list_city.selectedIndex];
  }

  private showPlaces(): void {
    const { list_place } = this.parts;
    list_place.show(textsIn(this.region?.city), (row, city) => {
      row.title = city;
    });
    list_place.selectedIndex = 0;
  }

  private choose(): void {
    const rIndex = this.parts.list_place.selectedIndex;
    if (this.region) sendOnce("CSUpdateLocation", { id: this.region.id, rIndex });
  }
}

export class RolePosItem1 extends BaseItemView.of("Role/RolePosItem1") {}
export class RolePosItem2 extends BaseItemView.of("Role/RolePosItem2") {}
