import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { CTextId } from "../../core/text/CTextId";
import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import type { CItemMix } from "../../data/tables";
import { root } from "../../platform/kit/Root";
import { BagUtils } from "../../ui/items/BagUtils";
import { sourcesOf } from "../../ui/items/sources";
import { drawItem } from "./drawItem";

/** The bag's crafting tab: what can be made, and of what. */
export class BagCompView extends BaseSimpleView.of("Bag/BagCompView") {
  private recipe: CItemMix | null = null;
  /** How many pieces there is material for; at least 1. */
  private most = 0;

  override addEvent(): void {
    this.onTaps({ compList: this.showRecipe, btn_use: this.onCraft });
    this.drawnOn("UPDATE_ITEM");
  }

  override initData(): void {
    this.parts.compList.selectedIndex = 0;
    this.recipe = null;
  }

  /** Draws all recipes anew; the chosen one stays chosen. */
  draw(): void {
    this.parts.compList.show(BagUtils.getCompList(), (row, record) => {
      const cell = drawItem(row, record);
      cell.isShowNum = false;
      cell.setRedPoint(BagUtils.getCanComp(record));
    });
    this.showRecipe();
  }

  private showRecipe(): void {
    const target = BagUtils.getCompList()[this.parts.compList.selectedIndex];
    const before = this.recipe;
    this.recipe = target ? BagUtils.getCompId(target.id) : null;
    if (!target || !this.recipe) return;
    const { item, itemCailiao: material } = this.parts;
    item.isShowName = true;
    item.setData(target);
    item.isShowNum = false;

    const { chip, amount } = this.recipe;
    const owned = BagUtils.getCountById(chip);
    material.isShowName = true;
    material.setData(BagUtils.createDto(chip));
    material.setNumStr(`${EuiUtils.overLength(owned)}/${EuiUtils.overLength(amount)}`, owned >= amount);

    const most = Math.max(1, Math.floor(owned / amount));
    // Other changes in the bag don't reset the number that the player has chosen.
    if (this.recipe === before && most === this.most) return;
    this.most = most;
    this.parts.sliderComp.setData(most, most);
  }

  private onCraft(): void {
    if (!this.recipe) return;
    const { target, chip, amount } = this.recipe;
    const material = BagUtils.createDto(chip);
    if (BagUtils.getCountById(chip) >= amount) {
      BagUtils.CSItemMix(target, this.parts.sliderComp.getVal());
      root.deafen(this.parts.btn_use);
    } else if (sourcesOf(material).length) {
      App.ViewMgr.openPanel("BagGetAccess", [material, amount]);
    } else {
      App.TipsMgr.ScaleTips(App.LangMgr.format(CTextId.cId_402005));
    }
  }
}
