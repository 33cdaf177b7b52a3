import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { CN } from "../../core/text/CN";
import { ColorUtil } from "../../core/text/ColorUtil";
import { CTextId } from "../../core/text/CTextId";
import { BaseItemView } from "../../core/view/BaseItemView";
import type { BagData } from "../../ui/items/BagData";
import { getCountById } from "../../ui/items/records";
import { tipByButton } from "../../ui/tips/holdTip";
import { tipOf } from "../../ui/tips/tipOf";
import { GiftFor } from "./BanquetConst";
import { BanquetReq } from "./BanquetReq";
import { BanquetUtils } from "./BanquetUtils";
import { baseOf, popularityOf } from "./popularity";

/** A gift for a feast. */
export class BanquetSelectGiftItem extends BaseItemView.of("Banquet/BanquetSelectGiftItem") {
  private gift: BagData;
  /** The gift's number, from 1 on. */
  private option = 0;
  private feastId = "";
  private use = 0;

  private get isAffordable(): boolean {
    return getCountById(this.gift.id) >= this.gift.getCount();
  }

  override addEvent(): void {
    this.onTaps({ btn_chakan: this.choose, btn_tips: this.explain });
  }

  setData(gift: BagData, index: number, feastId: string, use: number): void {
    Object.assign(this, { gift, option: index + 1, feastId, use });
    const { item, txt_name, txt_value, txt_cost, btn_chakan } = this.parts;
    const popularity = BanquetUtils.Model.banquetPopularity;
    const value = popularity && popularityOf(popularity, this.option);
    btn_chakan.title = use === GiftFor.quickJoin ? CN.BANQUET_GIFTBTNSTR2 : CN.BANQUET_GIFTBTNSTR;
    item.setData(gift);
    item.isShowNum = false;
    txt_name.text = gift._staticVo?.itemName ?? "";
    txt_value.text = value === undefined ? "" : `+${value}`;
    txt_cost.text = [getCountById(gift.id), gift.getCount()]
      .map((count) => EuiUtils.overLength(count))
      .join("/");
    txt_cost.color = this.isAffordable ? ColorUtil.C_40ad66 : ColorUtil.C_ea3f3f;
  }

  private choose(): void {
    const { gift, option, feastId, use } = this;
    if (use === GiftFor.quickJoin) BanquetReq.reqCSSaveQuickJoinInBanquet(option, 1);
    else if (this.isAffordable) BanquetReq.reqCSJoinBanquet(feastId, option);
    else {
      App.TipsMgr.ScaleTips(App.LangMgr.format(CTextId.cId_420005, [gift._staticVo?.itemName]));
      return;
    }
    this.sendNotification("CLOSE_SELECT_GIFT");
  }

  private explain(): void {
    const popularity = BanquetUtils.Model.banquetPopularity;
    if (!popularity) return;
    const tip = tipOf("Banquet/BanquetGiftTipsView");
    const { txt_base, txt_shenfen, txt_hero, txt_gz } = tip.parts;
    txt_base.text = `${baseOf(popularity, this.option) ?? ""}`;
    txt_shenfen.text = EuiUtils.percentDesc(popularity.identity_plus);
    txt_hero.text = EuiUtils.percentDesc(popularity.hero_plus);
    txt_gz.text = EuiUtils.percentDesc(popularity.noble_plus);
    tipByButton(tip, this.parts.btn_tips);
  }
}
