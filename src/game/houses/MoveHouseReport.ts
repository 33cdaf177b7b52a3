import { BaseView } from "../../core/view/BaseView";
import { MoveHouseReq } from "./MoveHouseReq";
import { MoveHouseUtils } from "./MoveHouseUtils";
import type { ReportItem } from "./ReportItem";

/** Fights for houses that concern the player. */
export class MoveHouseReport extends BaseView.of("MoveHouse/MoveHouseReport") {
  override initSkin(): void {
    this.parts.list.setRenderer(this.drawReport, this);
  }

  override addEvent(): void {
    this.drawnOn("UPDATE_REPORTLIST");
  }

  override askServer(): void {
    MoveHouseReq.CSHousemovingReportRoundup();
  }

  draw(): void {
    const { reportList } = MoveHouseUtils.getMoveModel();
    this.pages.c_hasData.selectedPage = reportList.length ? "list" : "nobody";
    this.parts.list.count = reportList.length;
  }

  private drawReport(index: number, row: ReportItem): void {
    const report = MoveHouseUtils.getMoveModel().reportList[index];
    if (report) row.setData(report);
  }
}
