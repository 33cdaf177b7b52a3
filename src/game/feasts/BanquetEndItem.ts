import { BaseItemView } from "../../core/view/BaseItemView";
import type { proto } from "../../net/proto";

/** What a guest has done for a feast. */
export class BanquetEndItem extends BaseItemView.of("Banquet/BanquetEndItem") {
  setData({ number, name, popularity }: proto.BanquetGuest): void {
    this.parts.txt_id.text = `${number}`;
    this.parts.txt_name.text = name;
    this.parts.txt_renqi.text = `${popularity}`;
  }
}
