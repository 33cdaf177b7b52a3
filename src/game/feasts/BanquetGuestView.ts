import { BaseView } from "../../core/view/BaseView";
import { proto } from "../../net/proto";
import type { BanquetGuestItem } from "./BanquetGuestItem";

/** Who was at a feast. */
export class BanquetGuestView extends BaseView.of("Banquet/BanquetGuestView") {
  static override sample = (): unknown[] => [new proto.BanquetMessage()];

  override extraParams: [feast: proto.BanquetMessage];

  override initSkin(): void {
    this.parts.list.setRenderer(this.drawGuest, this);
  }

  override initData(): void {
    const { length } = this.extraParams[0].role_array;
    this.pages.c2.selectedPage = length ? "list" : "nobody";
    this.parts.list.count = length;
    this.parts.list.scrollToItem(0);
  }

  private drawGuest(index: number, row: BanquetGuestItem): void {
    const [{ role_array, end_banquet_Guest_array }] = this.extraParams;
    const guest = role_array[index];
    if (!guest) return;
    const line = end_banquet_Guest_array.find(({ roleId }) => roleId === guest.roleId);
    row.setData(index, guest, line);
  }
}
