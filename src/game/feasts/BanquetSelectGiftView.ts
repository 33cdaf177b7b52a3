import { BaseView } from "../../core/view/BaseView";
import { GiftFor } from "./BanquetConst";
import { BanquetReq } from "./BanquetReq";
import { BanquetUtils } from "./BanquetUtils";

/** Which gift the player brings, now or always. */
export class BanquetSelectGiftView extends BaseView.of("Banquet/BanquetSelectGiftView") {
  static override sample = (): unknown[] => ["", 2, GiftFor.joining];

  /** What the gifts of another kind of feast are worth is forgotten. */
  override readonly asksAnew = true;
  override extraParams: [feastId: string, kindId: number, use: number];

  override addEvent(): void {
    this.drawnOn("UPDATE_BANQUET_POPULARITY", "UPDATE_ITEM");
    this.onNotices({ CLOSE_SELECT_GIFT: this.hide });
  }

  override askServer(): void {
    BanquetReq.reqCSBanquetPopularity(this.extraParams[1]);
  }

  /** Perhaps nothing was chosen. */
  override onDispose(): void {
    this.sendNotification("UPDATE_BANQUET_QUERY");
  }

  draw(): void {
    const [feastId, kindId, use] = this.extraParams;
    const gifts = BanquetUtils.getFuYanCost(kindId);
    this.parts.list.show(gifts, (row, gift, index) => row.setData(gift, index, feastId, use));
  }
}
