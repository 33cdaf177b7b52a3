import { BaseView } from "../../core/view/BaseView";
import { BanquetReq } from "./BanquetReq";
import { BanquetUtils } from "./BanquetUtils";

/** Invitations to host a feast of one kind. */
export class BanquetOpenSelView extends BaseView.of("Banquet/BanquetOpenSelView") {
  static override sample = (): unknown[] => [6];

  override extraParams: [kindId: number];

  override addEvent(): void {
    this.drawnOn("UPDATE_BANQUET_OPENLIST");
  }

  override askServer(): void {
    BanquetReq.reqCSBanquetObjList();
  }

  draw(): void {
    const invitations = BanquetUtils.getBanquetObjList(this.extraParams[0]);
    this.pages.c2.selectedPage = invitations.length ? "list" : "nobody";
    this.parts.list.show(invitations, (row, invitation) => row.setData(invitation));
  }
}
