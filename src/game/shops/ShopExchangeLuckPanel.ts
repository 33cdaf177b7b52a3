import { EuiUtils } from "../../core/eui/EuiUtils";
import { BaseView } from "../../core/view/BaseView";
import { Urgency } from "../../platform/resources/LoadQueue";
import { resources } from "../../platform/resources/Resources";
import { BagConsts } from "../../ui/items/BagConsts";
import { BagUtils } from "../../ui/items/BagUtils";
import { restForOthers } from "../../ui/targets/showTarget";
import { inLuckyOrder } from "./luckyPeople";
import { ShopTypeEnum } from "./ShopConsts";
import { ShopUtil } from "./ShopUtil";

const { SHOP_Luck_Servant, SHOP_Luck_Bosom } = ShopTypeEnum;

/** The shop for the coins of the lucky draw. */
export class ShopExchangeLuckPanel extends BaseView.of("Shop/ShopExchangeLuck") {
  override addEvent(): void {
    this.onTaps({ btn_showTips: this.explainCoin });
    this.asksByTab("c1");
    this.drawnOn("Shop_Update_Info", "Servant_Activity_Update", "Bosom_Activity_Update", "UPDATE_ITEM");
  }

  override initData(): void {
    this.pages.c1.selectSilently(0);
    this.parts.btn_showTips.parts.load_item.url = EuiUtils.getItemUrl(BagConsts.servantCoint);
  }

  override onFresh(): void {
    this.parts.list.scrollPane.scrollToTop();
  }

  override askServer(): void {
    const { currentType } = this;
    ShopUtil.Ctrl.CS_ShopData(currentType);
    // Loaded ahead, so that a new person is announced at once. Until then the shop sells nothing.
    void resources.loadGroup(currentType === SHOP_Luck_Servant ? "Servant" : "BosomFriend", Urgency.passing);
  }

  private get currentType(): ShopTypeEnum {
    return this.pages.c1.selectedPage === "servant" ? SHOP_Luck_Servant : SHOP_Luck_Bosom;
  }

  draw(): void {
    const people = inLuckyOrder(ShopUtil.Model.getTypeAry(this.currentType));
    this.parts.list.show(people, (item, goods) => {
      item.itemData = goods;
    });
    // When a person is hired, another one moves up to that place.
    const ids = people.map(({ goodsId }) => goodsId);
    restForOthers(this.parts.list, ids, this.currentType);
    this.showCoins();
  }

  private showCoins(): void {
    const owned = BagUtils.getCountById(BagConsts.servantCoint);
    this.parts.btn_showTips.parts.txt_count.text = EuiUtils.overLength(owned);
  }

  private explainCoin(): void {
    BagUtils.showTips(BagUtils.createDto(BagConsts.servantCoint), this.parts.btn_showTips, "below");
  }
}
