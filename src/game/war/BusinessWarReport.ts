import { App } from "../../core/App";
import { BaseView } from "../../core/view/BaseView";
import { send } from "../../net/send";
import { drawBadges, hangBadge, newsAt } from "../../ui/badge/news";
import { EsystemType } from "../../ui/open/EsystemType";
import { BusinessConsts } from "./BusinessConsts";
import { BusinessUtil } from "./BusinessUtil";

const UNREAD = 1;

/** What rivals did to the player, and who they are. */
export class BusinessWarReport extends BaseView.of("BusinessWar/Report") {
  override initSkin(): void {
    const { tab0, tab1 } = this.parts;
    hangBadge(tab0, () => BusinessUtil.Model.reportData1.some(({ read }) => read === UNREAD));
    hangBadge(tab1, newsAt(EsystemType.BusinessWar, BusinessConsts.REDMODUEL_5));
  }

  override addEvent(): void {
    this.onPages({ tabC: this.draw });
    this.drawnOn("UPDATE_BUSINESS_WAR_REPORT");
  }

  override initData(): void {
    this.pages.tabC.selectSilently(0);
  }

  override askServer(): void {
    send("CSComFightReportRoundup", {});
  }

  override onDispose(): void {
    App.RoleHeadInfo.closeRolePanel();
    send("CSReadComBattleReportRoundup", {});
  }

  draw(): void {
    const { reportData1, reportData2 } = BusinessUtil.Model;
    const { list0, list1, img_empty, txt_empty } = this.parts;
    const isDefence = this.pages.tabC.selectedIndex === 0;
    const count = (isDefence ? reportData1 : reportData2).length;
    reportData1.sort((a, b) => b.time - a.time);
    if (isDefence) list0.show(reportData1, (row, report) => row.setData(report));
    else list1.show(reportData2, (row, enemy) => row.setData(enemy));
    img_empty.visible = !count;
    txt_empty.text = count ? "" : isDefence ? "暫無防守信息" : "暫無敵人信息";
    drawBadges();
  }
}
