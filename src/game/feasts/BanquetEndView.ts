import { BasePopupCDView } from "../../core/view/BasePopupCDView";
import type { proto } from "../../net/proto";
import { createDto } from "../../ui/items/records";
import { EBanquestType } from "./BanquetConst";
import { BanquetReq } from "./BanquetReq";
import { BanquetUtils } from "./BanquetUtils";

/** What a feast of the player has brought. */
export class BanquetEndView extends BasePopupCDView.of("Banquet/BanquetEndView") {
  static override sample = (): unknown[] => [EBanquestType.WINE];

  override extraParams: [page: EBanquestType];
  private feast: proto.BanquetMessage | null = null;

  override initSkin(): void {
    this.clickClose = true;
  }

  override initData(): void {
    this.feast = BanquetUtils.getEndBanquetInfo(this.extraParams[0]);
    if (!this.feast) {
      this.hideImmediately();
      return;
    }
    const { reward_array, popularity, end_banquet_Guest_array } = this.feast;
    const { item, txt_renqi, list } = this.parts;
    const [reward] = reward_array;
    item.visible = !!reward;
    if (reward) item.setData(createDto(reward.baseId, 0, reward.count));
    txt_renqi.text = `+${popularity}`;
    list.show(end_banquet_Guest_array, (row, guest) => row.setData(guest));
  }

  /** The player has seen the result, unless there was none. */
  override onDispose(): void {
    if (!this.feast) return;
    this.feast = null;
    BanquetReq.reqCSClearUpCalcBanquetRecord();
    BanquetUtils.Model.forgetEnded(this.extraParams[0]);
  }
}
