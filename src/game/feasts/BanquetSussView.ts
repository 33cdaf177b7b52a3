import { App } from "../../core/App";
import { CN } from "../../core/text/CN";
import { CTextId } from "../../core/text/CTextId";
import { BaseView } from "../../core/view/BaseView";
import { bagInitRewardData } from "../../ui/items/cells";
import { BanquetConst } from "./BanquetConst";
import { BanquetUtils } from "./BanquetUtils";

const { CREATE_OK, JOIN_OK } = BanquetConst;

/** A feast has begun, or the player has taken a seat at one. */
export class BanquetSussView extends BaseView.of("Banquet/BanquetSussView") {
  static override sample = (): unknown[] => [CREATE_OK];

  override extraParams: [confirmed: typeof CREATE_OK | typeof JOIN_OK];

  override initSkin(): void {
    this.clickClose = true;
  }

  override initData(): void {
    const { txt_title, txt_create, txt_addRenqi, list_award } = this.parts;
    const isJoined = this.extraParams[0] === JOIN_OK;
    this.pages.c1.selectedPage = isJoined ? "joined" : "hosted";
    txt_title.text = isJoined ? CN.BANQUET_JOINOK : CN.BANQUET_CREATEOK;
    txt_create.text = App.LangMgr.format(CTextId.cId_420004);
    const { popularity = 0, reward_array = [] } = BanquetUtils.Model.joinBanquet ?? {};
    txt_addRenqi.text = `+${popularity}`;
    bagInitRewardData(list_award, reward_array);
  }
}
