import { App } from "../../core/App";
import { NewsPage } from "./NewsPage";

/** The first page, with the number of days since the server opened. */
export class KingBulletinFirstPanel extends NewsPage.of("KingBulletin/KingFirst") {
  override initData(): void {
    super.initData();
    this.parts.txt_day.text = `${App.TimerMgr.ServerOpenDays}`;
  }
}
