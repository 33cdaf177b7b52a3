import { BaseView } from "../../core/view/BaseView";
import { BanquetReq } from "./BanquetReq";
import type { BanquetSelItem } from "./BanquetSelItem";
import { BanquetUtils, type Invitation } from "./BanquetUtils";

/** Invitations to host a feast of one kind. */
export class BanquetOpenSelView extends BaseView.of("Banquet/BanquetOpenSelView") {
  static override sample = (): unknown[] => [6];

  override extraParams: [kindId: number];
  private invitations: readonly Invitation[] = [];

  override initSkin(): void {
    this.parts.list.setRenderer(this.drawRow, this);
  }

  override addEvent(): void {
    this.drawnOn("UPDATE_BANQUET_OPENLIST");
  }

  override askServer(): void {
    BanquetReq.reqCSBanquetObjList();
  }

  draw(): void {
    this.invitations = BanquetUtils.getBanquetObjList(this.extraParams[0]);
    this.pages.c2.selectedPage = this.invitations.length ? "list" : "nobody";
    this.parts.list.count = this.invitations.length;
  }

  private drawRow(index: number, row: BanquetSelItem): void {
    const invitation = this.invitations[index];
    if (invitation) row.setData(invitation);
  }
}
