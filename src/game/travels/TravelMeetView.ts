import { App } from "../../core/App";
import { CTextId } from "../../core/text/CTextId";
import { BaseView } from "../../core/view/BaseView";
import { TravelConts } from "./TravelConts";
import { TravelUtils } from "./TravelUtils";

/** All people whom players can meet on the way. */
export class TravelMeetView extends BaseView.of("Travel/TravelMeetView") {
  override initData(): void {
    this.parts.txt_tip.text = App.LangMgr.format(CTextId.cId_409003);
    this.parts.list.show(TravelUtils.getPSXFList(), (item, id) => item.setData(id, TravelConts.TYPE_1));
  }
}
