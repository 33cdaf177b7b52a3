import { App } from "../../core/App";
import { CTextId } from "../../core/text/CTextId";
import { BaseView } from "../../core/view/BaseView";
import { BanquetReq } from "./BanquetReq";
import { BanquetUtils } from "./BanquetUtils";

/** The player's feasts, and with whom visits were exchanged. */
export class BanquetRecordView extends BaseView.of("Banquet/BanquetRecordView") {
  override initSkin(): void {
    this.parts.txt_desc.text = App.LangMgr.format(CTextId.cId_420006);
  }

  override addEvent(): void {
    this.asksByTab("c1");
    this.drawnOn("UPDATE_BANQUET_RECORD_LIST", "UPDATE_BANQUET_RECORD_LIST2");
  }

  override initData(): void {
    this.pages.c1.selectSilently(0);
  }

  override askServer(): void {
    if (this.pages.c1.selectedPage === "feasts") BanquetReq.reqCSBanquetRecoil();
    else BanquetReq.reqCSBanquetRoleJoinInData();
  }

  draw(): void {
    const feasts = BanquetUtils.Model.recordList;
    const visitors = BanquetUtils.getJoinList();
    this.parts.list.show(feasts, (row, feast) => row.setData(feast));
    this.parts.list2.show(visitors, (row, visitor) => row.setData(visitor));
    const shown = this.pages.c1.selectedPage === "feasts" ? feasts : visitors;
    this.pages.c2.selectedPage = shown.length ? "list" : "nobody";
  }
}
