import { App } from "../../core/App";
import { BaseView } from "../../core/view/BaseView";
import { send } from "../../net/send";
import { MarketUtil } from "./MarketUtil";

/** Reports of challenges to the player, and a search for the projects of others. */
export class MarketReportView extends BaseView.of("Market/MarketReport") {
  override addEvent(): void {
    this.onTaps({ btn_search: this.search });
    this.onPages({ tabC: this.draw });
    this.drawnOn("SYNC_MARKET_REPORT_DATA", "SYNC_MARKET_FIND_DATA");
  }

  override initData(): void {
    this.pages.tabC.selectSilently(0);
  }

  override askServer(): void {
    send("CSReportList", {});
  }

  override onDispose(): void {
    App.RoleHeadInfo.closeRolePanel();
  }

  private search(): void {
    send("CSSearch", { roleId: this.parts.txt_search.text });
  }

  draw(): void {
    const { reportList, searchData } = MarketUtil.Model;
    const { list0, list1, txt_empty } = this.parts;
    const isSearch = this.pages.tabC.selectedPage === "search";
    list0.show(reportList, (row, report) => row.setData(report));
    list1.show(searchData?.projectList ?? [], (row, project) => row.setData(project));
    this.pages.c1.selectedPage = (isSearch ? list1 : list0).count ? "list" : "nobody";
    txt_empty.text = isSearch ? "找到的項目會列在這裡" : "還沒有人來爭你的席位";
  }
}
