import { App } from "../../core/App";
import { CTextId } from "../../core/text/CTextId";
import { BaseItemView } from "../../core/view/BaseItemView";
import { BaseView } from "../../core/view/BaseView";
import { NetMsg } from "../../net/NetMsg";

interface City {
  readonly id: number;
  readonly name: string;
  readonly places: readonly string[];
}

/** Where the player comes from; it is chosen once. */
export class RolePosView extends BaseView.of("Role/RolePos") {
  /** The server numbers them, and hasn't told of any yet. */
  static cities: readonly City[] = [];

  override initSkin(): void {
    this.parts.list_city.setRenderer((index: number, row: RolePosItem1) => {
      row.title = RolePosView.cities[index]?.name ?? "";
    });
    this.parts.list_place.setRenderer((index: number, row: RolePosItem2) => {
      row.title = this.city?.places[index] ?? "";
    });
  }

  override addEvent(): void {
    this.onTaps({ list_city: this.showPlaces, btn_ok: this.choose });
    this.onNotices({ UPDATE_CITY_POS: () => !App.roleData.canModifyLocation && this.hide() });
  }

  override initData(): void {
    const { cities } = RolePosView;
    this.parts.txt_desc.text = App.LangMgr.format(CTextId.cId_401012);
    this.pages.state.selectedPage = cities.length ? "choice" : "none";
    this.parts.list_city.count = cities.length;
    this.parts.list_city.selectedIndex = cities.length ? 0 : -1;
    this.showPlaces();
  }

  private get city(): City | undefined {
    return RolePosView.cities[this.parts.list_city.selectedIndex];
  }

  private showPlaces(): void {
    const count = this.city?.places.length ?? 0;
    this.parts.list_place.count = count;
    this.parts.list_place.selectedIndex = count ? 0 : -1;
  }

  private choose(): void {
    const rIndex = this.parts.list_place.selectedIndex;
    if (this.city && rIndex >= 0) this.sendOnce(NetMsg.CSUpdateLocation, { id: this.city.id, rIndex });
  }
}

export class RolePosItem1 extends BaseItemView.of("Role/RolePosItem1") {}
export class RolePosItem2 extends BaseItemView.of("Role/RolePosItem2") {}
