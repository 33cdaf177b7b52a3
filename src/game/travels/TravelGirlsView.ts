import { BaseView } from "../../core/view/BaseView";
import { CTravel } from "../../data/tables";
import { TravelConts } from "./TravelConts";
import { TravelUtils } from "./TravelUtils";

/** The people whom players can meet at a place. */
export class TravelGirlsView extends BaseView.of("Travel/TravelGirlsView") {
  static override sample = () => [CTravel.take(5)];

  override extraParams: [spot: Readonly<CTravel>];

  override initData(): void {
    const [spot] = this.extraParams;
    const people = TravelUtils.getZhijiList(spot);
    this.setTitleStr(spot.spot_name);
    this.parts.list.show(people, (item, id) => item.setData(id, TravelConts.TYPE_2));
    this.pages.state.selectedPage = people.length ? "list" : "nobody";
  }
}
