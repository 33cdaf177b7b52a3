import { dateTimeText } from "../../core/text/dates";
import { HtmlUtil } from "../../core/text/HtmlUtil";
import { ActivityUtils } from "../../ui/activity/ActivityUtils";
import { NewsPage } from "./NewsPage";

const RED = "#ea3f3f";

/** A page with news of the town, or with the end of a race. */
export class KingBulletinInfoPanel extends NewsPage.of("KingBulletin/KingInfo") {
  override initData(): void {
    super.initData();
    const { activity = 0 } = this.row;
    const race = ActivityUtils.getActData(activity);
    this.pages.about.selectedPage = activity ? "race" : "town";
    this.parts.txt_time.text = race ? `截至${HtmlUtil.createColor2(dateTimeText(race.closeTime), RED)}` : "";
  }
}
