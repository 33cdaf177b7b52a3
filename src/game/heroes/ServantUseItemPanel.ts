import { App } from "../../core/App";
import { BaseView } from "../../core/view/BaseView";
import { settings } from "../../data/settings";
import { CItem } from "../../data/tables";
import { BagConsts } from "../../ui/items/BagConsts";
import { BagUtils } from "../../ui/items/BagUtils";

/** Books for heroes: the player chooses one, then who reads it. */
export class ServantUseItemPanel extends BaseView.of("Servant/ServantUseItem") {
  private chosen = 0;

  override addEvent(): void {
    this.onNotices({ UPDATE_ITEM: this.showItems, RETURN_SELECTID: this.onReader });
  }

  override initData(): void {
    this.showItems();
    this.parts.list.scrollToItem(0);
  }

  private showItems(): void {
    this.parts.list.show(settings.heroItems, (row, itemId) => {
      row.visible = CItem.hash.has(itemId);
      if (!row.visible) return;
      row.itemData = BagUtils.createDto(itemId);
      row.onUse = () => this.choose(itemId);
    });
  }

  private choose(itemId: number): void {
    this.chosen = itemId;
    const owned = BagUtils.getCountById(itemId);
    App.ViewMgr.openPanel("BagSelectView", [BagUtils.createDto(itemId), BagConsts.SUBTYPE_1, owned]);
  }

  private onReader(heroId: number): void {
    if (!this.chosen) return;
    const stack = BagUtils.getBagDataByBaseId(this.chosen);
    if (stack.getCount() > 0) BagUtils.userItem(stack.objId, 1, heroId);
    else App.TipsMgr.ScaleTips("数量不足");
  }
}
