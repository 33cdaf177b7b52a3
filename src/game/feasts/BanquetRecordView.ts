import { App } from "../../core/App";
import { CTextId } from "../../core/text/CTextId";
import { BaseView } from "../../core/view/BaseView";
import type { BanquetRecordItem } from "./BanquetRecordItem";
import type { BanquetRecordItem2 } from "./BanquetRecordItem2";
import { BanquetReq } from "./BanquetReq";
import { BanquetUtils } from "./BanquetUtils";

/** The player's feasts, and with whom visits were exchanged. */
export class BanquetRecordView extends BaseView.of("Banquet/BanquetRecordView") {
  override initSkin(): void {
    this.parts.txt_desc.text = App.LangMgr.format(CTextId.cId_420006);
    this.parts.list.setRenderer(this.drawFeast, this);
    this.parts.list2.setRenderer(this.drawVisitor, this);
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
    const feasts = BanquetUtils.getModel().recordList.length;
    const visitors = BanquetUtils.getJoinList().length;
    this.parts.list.count = feasts;
    this.parts.list2.count = visitors;
    const shown = this.pages.c1.selectedPage === "feasts" ? feasts : visitors;
    this.pages.c2.selectedPage = shown ? "list" : "nobody";
  }

  private drawFeast(index: number, row: BanquetRecordItem): void {
    const feast = BanquetUtils.getModel().recordList[index];
    if (feast) row.setData(feast);
  }

  private drawVisitor(index: number, row: BanquetRecordItem2): void {
    const visitor = BanquetUtils.getJoinList()[index];
    if (visitor) row.setData(visitor);
  }
}
