import { BaseView } from "../../core/view/BaseView";
import { MoveHouseReq } from "./MoveHouseReq";
import { MoveHouseUtils } from "./MoveHouseUtils";

/** Reports of fights for houses that concern the player. */
export class MoveHouseReport extends BaseView.of("MoveHouse/MoveHouseReport") {
  override addEvent(): void {
    this.drawnOn("UPDATE_REPORTLIST");
  }

  override askServer(): void {
    MoveHouseReq.CSHousemovingReportRoundup();
  }

  draw(): void {
    const { reportList } = MoveHouseUtils.Model;
    this.pages.c_hasData.selectedPage = reportList.length ? "list" : "nobody";
    this.parts.list.show(reportList, (row, report) => row.setData(report));
  }
}
