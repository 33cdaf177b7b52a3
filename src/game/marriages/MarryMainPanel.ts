import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { EventMgr } from "../../core/events/EventMgr";
import { BaseView } from "../../core/view/BaseView";
import { LayerMgr } from "../../core/view/LayerMgr";
import { root } from "../../platform/kit/Root";
import { hangBadge, newsAt } from "../../ui/badge/news";
import { RedPointUtil } from "../../ui/badge/RedPointUtil";
import { EsystemType } from "../../ui/open/EsystemType";
import { tipOf } from "../../ui/tips/tipOf";
import { MarryReq } from "./MarryReq";
import { type EpupilMarryStatus, MarryUtils } from "./MarryUtils";

/** Places of the feature's badge. */
const [PROPOSALS, ELSEWHERE] = [1, 2];

/** The hall of weddings: who waits, who is married, and who prefers to stay alone. */
export class MarryMainPanel extends BaseView.of("Marry/MarryMainPanel") {
  static override readonly FuncId = EsystemType.MARRY_SYS;
  override get hidesBar(): boolean {
    return true;
  }

  override initSkin(): void {
    this.keepsChat = true;
    this.layer = LayerMgr.LAYER_VIEW;
    const { combox, btn_myservice, btn_crossservice } = this.parts;
    combox.side = "above";
    combox.selectedIndex = 0;
    hangBadge(btn_crossservice, newsAt(EsystemType.MARRY_SYS, ELSEWHERE));
    const badges = RedPointUtil.Model;
    hangBadge(
      btn_myservice,
      () => MarryUtils.Model.firstCheck && badges.getRPModuleFlag(EsystemType.MARRY_SYS, PROPOSALS),
    );
  }

  override addEvent(): void {
    this.onTaps({
      btn_detail: this.showTotals,
      btn_myservice: () => App.ViewMgr.openPanel("MarryLocaListView"),
      btn_crossservice: () => App.TipsMgr.ScaleTips("暫未開放"),
      btn_rank: () => App.ViewMgr.openPanel("MarryRankView"),
    });
    this.onPages({ c_tab: this.turnTo });
    EventMgr.addEvent(this.parts.combox, "change", this.turnTo, this);
    this.drawnOn("UPDATEMARRYLIST");
    this.onNotices({ RedPoint_Update: this.onBadges });
  }

  override initData(): void {
    this.pages.c_tab.selectSilently(0);
    this.parts.list.scrollToItem(0);
  }

  override askServer(): void {
    MarryReq.CSPuilUnmarriage();
  }

  private get status(): EpupilMarryStatus {
    return this.pages.c_tab.selectedIndex;
  }

  private turnTo(): void {
    this.draw();
    this.parts.list.scrollToItem(0);
  }

  draw(): void {
    const { status } = this;
    const rows = MarryUtils.getPupilList(status, Number(this.parts.combox.value));
    this.parts.list.show(rows, (item, row) => item.setData(row, status));
    this.parts.txt_num.text = String(rows.length);
    this.pages.c_noData.selectedPage = rows.length ? "list" : "nobody";
  }

  private onBadges(systems: readonly number[]): void {
    if (systems.includes(EsystemType.MARRY_SYS)) MarryUtils.Model.firstCheck = true;
  }

  private showTotals(): void {
    const totals = tipOf("Marry/MarryDetial");
    totals.parts.txt_allNum.text = String(MarryUtils.getPupilNum());
    totals.parts.txt_allMoney.text = EuiUtils.overLength(MarryUtils.getPupilMoney());
    root.popups.show(totals, this.parts.btn_detail, "below");
  }
}
