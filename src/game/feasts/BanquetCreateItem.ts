import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { CN } from "../../core/text/CN";
import { CTextId } from "../../core/text/CTextId";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseItemView } from "../../core/view/BaseItemView";
import { pairsIn } from "../../data/lists";
import { bagInitCFG_1_Data } from "../../ui/items/cells";
import { getCountById } from "../../ui/items/records";
import { textTip, tipByButton } from "../../ui/tips/holdTip";
import { BanquetConst, EBanquestType, HostBy } from "./BanquetConst";
import { BanquetReq } from "./BanquetReq";
import { BanquetUtils } from "./BanquetUtils";
import type { BanquetVo } from "./BanquetVo";

const { WINE, CELEBRATE, CROSSSERVIE } = EBanquestType;
const { BANQUETID_3, BANQUETID_4 } = BanquetConst;
const PLAIN_BACKGROUND = 1001;
/** Kinds of feasts that need the server's leave; for all others the items are enough. */
const byLeave: readonly number[] = [CELEBRATE, CROSSSERVIE];

/** A kind of feast to host. */
export class BanquetCreateItem extends BaseItemView.of("Banquet/BanquetCreateItem") {
  private kind: BanquetVo;

  override addEvent(): void {
    this.onTaps({ btn_chakan: this.host, btn_tips: this.explain });
  }

  setData(kind: BanquetVo): void {
    this.kind = kind;
    const { id, bagPage, background, limit, last, item } = kind.staticData;
    const { loader_bg, loader_name, txt_value, group_cost, list_cost, btn_tips, btn_chakan } = this.parts;
    const isLords = bagPage === WINE || bagPage === CELEBRATE;
    const price = pairsIn(item);
    const mayOpen = BanquetUtils.checkCanOpen(id);
    loader_bg.url = PathConfig.getBigBGUrl(background || PLAIN_BACKGROUND);
    loader_name.url = PathConfig.getBanquetName(id);
    txt_value.text = isLords ? `${limit}${CN.BANQUET_STR}` : `${last}${CN.BANQUET_STR2}`;
    group_cost.visible = price.length > 0;
    bagInitCFG_1_Data(list_cost, price);
    btn_tips.visible = id === BANQUETID_3 || id === BANQUETID_4;
    btn_chakan.enabled = byLeave.includes(bagPage)
      ? mayOpen
      : price.every(([itemId, count]) => getCountById(itemId) >= count);
    const isNews = bagPage === CELEBRATE && mayOpen && BanquetUtils.Model.isFirstOpenCreateView;
    EuiUtils.showRedPoint(btn_chakan, isNews);
  }

  private host(): void {
    const { id, bagPage } = this.kind.staticData;
    if (bagPage === CELEBRATE) App.ViewMgr.openPanel("BanquetOpenSelView", [id]);
    else BanquetReq.reqCSCreateBanquetInConsumeItem(HostBy.cost, id);
  }

  private explain(): void {
    const text = App.LangMgr.format(CTextId.cId_420001);
    tipByButton(textTip(this.kind.staticData.keyId, text), this.parts.btn_tips);
  }
}
