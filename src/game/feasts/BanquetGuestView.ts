import { BaseView } from "../../core/view/BaseView";
import { proto } from "../../net/proto";

/** The guests of a feast. */
export class BanquetGuestView extends BaseView.of("Banquet/BanquetGuestView") {
  static override sample = (): unknown[] => [new proto.BanquetMessage()];

  override extraParams: [feast: proto.BanquetMessage];

  override initData(): void {
    const [{ role_array, end_banquet_Guest_array }] = this.extraParams;
    this.pages.c2.selectedPage = role_array.length ? "list" : "nobody";
    this.parts.list.show(role_array, (row, guest, index) => {
      const line = end_banquet_Guest_array.find(({ roleId }) => roleId === guest.roleId);
      row.setData(index, guest, line);
    });
    this.parts.list.scrollToItem(0);
  }
}
