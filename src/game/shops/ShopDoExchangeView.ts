import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { CTextId } from "../../core/text/CTextId";
import { BaseItemView } from "../../core/view/BaseItemView";
import { BaseView } from "../../core/view/BaseView";
import type { ItemClick } from "../../platform/kit/list/List";
import { BagUtils } from "../../ui/items/BagUtils";
import { GuildUtils } from "../guild/GuildUtils";
import { coinIds, productCoins, ShopTypeEnum, shopTypeNames } from "./ShopConsts";

type Shop = (typeof shopTypeNames)[number];

/** All exchange shops at a glance. `ShopExchagenView` turns to the one that the player chooses. */
export class ShopDoExchangeView extends BaseView.of("Shop/ShopDoExchange") {
  static override sample = (): unknown[] => [ShopTypeEnum.SHOP_HOTEL];

  override extraParams: [current: ShopTypeEnum];

  override addEvent(): void {
    this.onTaps({ list: this.choose });
  }

  override initData(): void {
    this.parts.list.show(shopTypeNames, (row, shop) => row.setData(shop));
    this.showCurrent();
  }

  private showCurrent(): void {
    this.parts.list.selectedIndex = shopTypeNames.findIndex(({ type }) => type === this.extraParams[0]);
  }

  private choose({ index }: ItemClick): void {
    const shop = shopTypeNames[index];
    if (!shop || !mayEnter(shop)) {
      this.showCurrent();
      return;
    }
    this.sendNotification("SHOP_EXCHANGE", shop.type);
    this.hide();
  }
}

/** Whether the player may enter a shop; if not, a tip says why. */
function mayEnter({ type, system }: Shop): boolean {
  if (system && !App.SysOpenMgr.checkIsOpen(system, true).val) return false;
  const needsGuild = type === ShopTypeEnum.SHOP_GUILD && GuildUtils.getMyGuildLvl() < 0;
  if (needsGuild) App.TipsMgr.ScaleTips(App.LangMgr.format(CTextId.cId_405026));
  return !needsGuild;
}

export class ShopTypeItem extends BaseItemView.of("Shop/shopTypeItem") {
  setData({ type, name }: Shop): void {
    const coin = coinIds[type] ?? productCoins[0] ?? 0;
    this.title = name;
    this.icon = EuiUtils.getItemUrl(coin);
    // Ships bring home many things, of which none stands for all.
    this.parts.txt_count.text = coinIds[type] ? EuiUtils.overLength(BagUtils.getCountById(coin)) : "";
  }
}
