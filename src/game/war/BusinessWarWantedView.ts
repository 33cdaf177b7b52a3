import { App } from "../../core/App";
import { BaseView } from "../../core/view/BaseView";
import { settings } from "../../data/settings";
import { send } from "../../net/send";
import { hangBadge, newsAt } from "../../ui/badge/news";
import { EsystemType } from "../../ui/open/EsystemType";
import { BusinessConsts } from "./BusinessConsts";
import { BusinessUtil } from "./BusinessUtil";
import { inOrder, showStock } from "./wanted";

const [FIGHTS_TOLD, WANTED_TOLD] = [416006, 416009];

/** What the town talks about: who has attacked whom, and who is wanted. */
export class BusinessWarWantedView extends BaseView.of("BusinessWar/Wanted") {
  private get isWanted(): boolean {
    return this.pages.c1.selectedPage === "wanted";
  }

  override initSkin(): void {
    hangBadge(this.parts.tab1, newsAt(EsystemType.BusinessWar, BusinessConsts.REDMODUEL_3));
  }

  override addEvent(): void {
    this.asksByTab("c1");
    this.onTaps({
      btn_publish: () => App.ViewMgr.openPanel("BusinessWarWantedRank"),
      closeButton: this.hide,
    });
    this.drawnOn("UPDATE_BUSINESS_WAR_GONGGAO", "UPDATE_BUSINESS_WAR_WANTED");
  }

  override initData(): void {
    this.pages.c1.selectSilently(0);
  }

  override askServer(): void {
    if (this.isWanted) send("CSGetWantedList", {});
    else send("CSGetChallengeList", {});
  }

  override onDispose(): void {
    App.RoleHeadInfo.closeRolePanel();
  }

  draw(): void {
    const { gonggao, wantedData } = BusinessUtil.Model;
    const { txt_title, txt_des, list_notice, list_wanted } = this.parts;
    txt_title.text = this.isWanted ? "通緝" : "戰事公告";
    txt_des.text = this.isWanted
      ? App.LangMgr.format(WANTED_TOLD)
      : App.LangMgr.format(FIGHTS_TOLD, [settings.mostCaptives]);
    const fights = (gonggao?.simpleRoleDataList ?? []).toSorted((a, b) => b.time - a.time);
    if (this.isWanted) list_wanted.show(inOrder(wantedData), (row, notice) => row.setData(notice));
    else list_notice.show(fights, (row, fight) => row.setData(fight));
    this.pages.c2.selectedPage = (this.isWanted ? wantedData : fights).length ? "filled" : "empty";
    showStock(this.parts);
  }
}
