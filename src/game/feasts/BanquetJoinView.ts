import { BaseView } from "../../core/view/BaseView";
import { BanquetConst } from "./BanquetConst";
import { BanquetReq } from "./BanquetReq";
import { BanquetUtils } from "./BanquetUtils";

/** The feasts that the player could go to. */
export class BanquetJoinView extends BaseView.of("Banquet/BanquetJoinView") {
  /** The tabs stand in the order of the lists. */
  private get listType(): number {
    return this.pages.c_tab.selectedIndex + BanquetConst.CROSS_TYPE;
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
    const { listType } = this;
    const feasts = BanquetUtils.getSimpleBanquetList(listType, this.parts.btn_check.selected);
    this.pages.c2.selectedPage = feasts.length ? "list" : "nobody";
    this.parts.list.show(feasts, (row, feast) => row.setData(feast, listType));
  }
}
