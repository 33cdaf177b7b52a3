import { BaseView } from "../../core/view/BaseView";
import type { proto } from "../../net/proto";
import { BanquetConst } from "./BanquetConst";
import type { BanquetJoinItem } from "./BanquetJoinItem";
import { BanquetReq } from "./BanquetReq";
import { BanquetUtils } from "./BanquetUtils";

/** The feasts that the player could go to. */
export class BanquetJoinView extends BaseView.of("Banquet/BanquetJoinView") {
  private feasts: readonly proto.Banquet[] = [];

  /** The tabs stand in the order of the lists. */
  private get listType(): number {
    return this.pages.c_tab.selectedIndex + BanquetConst.CROSS_TYPE;
  }

  override initSkin(): void {
    this.parts.list.setRenderer(this.drawRow, this);
  }

  override addEvent(): void {
    this.onPages({ c_tab: this.draw });
    this.onTaps({ btn_check: this.draw });
    this.drawnOn("UPDATE_BANQUET_LIST");
    this.onNotices({ CLOSE_BANQUET_JOINVIEW: this.hide });
  }

  override initData(): void {
    this.pages.c_tab.selectedPage = "mine";
  }

  override askServer(): void {
    BanquetReq.reqCSAllBanquet();
  }

  draw(): void {
    this.feasts = BanquetUtils.getSimpleBanquetList(this.listType, this.parts.btn_check.selected);
    this.pages.c2.selectedPage = this.feasts.length ? "list" : "nobody";
    this.parts.list.count = this.feasts.length;
  }

  private drawRow(index: number, row: BanquetJoinItem): void {
    const feast = this.feasts[index];
    if (feast) row.setData(feast, this.listType);
  }
}
