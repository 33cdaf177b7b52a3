import { PathConfig } from "../../core/text/PathConfig";
import { BaseItemView } from "../../core/view/BaseItemView";
import { CGuest } from "../../data/tables";
import type { proto } from "../../net/proto";

export class BusinessWarWinTotalItem extends BaseItemView.of("BusinessWar/winTotalItem") {
  setData({ guestId, addMonSpeed }: proto.GuestRewardStruct): void {
    const row = CGuest.take(guestId);
    this.parts.btn_head.setItemData(row ? PathConfig.getHeadIcon(row.head) : "", `+${addMonSpeed}`);
  }
}
