import { App } from "../../core/App";
import type { KitPart } from "../../platform/kit/KitObject";
import type { TouchEvent } from "../../platform/touch/TouchInput";
import { RedPointUtil } from "../../ui/badge/RedPointUtil";
import { BagUtils } from "../../ui/items/BagUtils";
import { EsystemType } from "../../ui/open/EsystemType";
import { GuildUtils } from "../guild/GuildUtils";
import { NicheItem } from "./NicheItem";
import { ShopTypeEnum } from "./ShopConsts";

/** Goods of an exchange shop, of which the player chooses how many. */
export class ShopExchangeItem extends NicheItem.of("Shop/ShopExchangeItem") {
  protected override readonly guestWord = "Vip";

  protected override get buyArea(): KitPart {
    return this;
  }

  protected override draw(): void {
    super.draw();
    const { type, groupLv } = this.shopCfg;
    if (type !== ShopTypeEnum.SHOP_GUILD || GuildUtils.getMyGuildLvl() >= groupLv) return;
    this.pages.c1.selectedPage = "locked";
    this.parts.txt_des.text = `${groupLv}級公會解鎖`;
  }

  protected override buy(): void {
    if (this.pages.c1.selectedPage === "locked") {
      App.TipsMgr.ScaleTips(this.parts.txt_des.text);
      return;
    }
    if (!this.judgeVip() || !this.judgeIsEnough(true)) return;
    const [itemId, count] = this.thing;
    const record = BagUtils.createDto(itemId, 0, count);
    App.ViewMgr.openPanel("BagBuyView", [record, this.goods]);
  }

  protected override onFree(event: TouchEvent): void {
    super.onFree(event);
    if (this.shopCfg.type === ShopTypeEnum.SHOP_GUILDWAR)
      RedPointUtil.handleReqPointUpdate(EsystemType.BusinessWar);
  }
}
