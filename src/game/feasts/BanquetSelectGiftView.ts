import { BaseView } from "../../core/view/BaseView";
import { GiftFor } from "./BanquetConst";
import { BanquetReq } from "./BanquetReq";
import { BanquetUtils } from "./BanquetUtils";

/** Here the player chooses which gift to bring, now or always. */
export class BanquetSelectGiftView extends BaseView.of("Banquet/BanquetSelectGiftView") {
  static override sample = (): unknown[] => ["", 2, GiftFor.joining];

  /** Gifts are worth something else at each kind of feast, so this is asked for each time. */
  override readonly asksAnew = true;
  override extraParams: [feastId: string, kindId: number, use: number];

  override addEvent(): void {
    this.drawnOn("UPDATE_BANQUET_POPULARITY", "UPDATE_ITEM");
    this.onNotices({ CLOSE_SELECT_GIFT: this.hide });
  }

  override askServer(): void {
    BanquetReq.reqCSBanquetPopularity(this.extraParams[1]);
  }

  /** If nothing was chosen, the switch for quick joining has to go back. */
  override onDispose(): void {
    this.sendNotification("UPDATE_BANQUET_QUERY");
  }

  draw(): void {
    const [feastId, kindId, use] = this.extraParams;
    const gifts = BanquetUtils.getFuYanCost(kindId);
    this.parts.list.show(gifts, (row, gift, index) => row.setData(gift, index, feastId, use));
  }
}
