import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import type { Component } from "../../platform/kit/Component";
import type { Picture } from "../../platform/kit/Picture";
import { stopTweens, tween } from "../../platform/time/Tween";
import { entryButtons } from "./entryButtons";
import { FuncBaseItem } from "./FuncBaseItem";

const FOLD_MS = 300;

/** Entries that come and go by themselves, one below the other. */
export class MainBtnEnteryView extends BaseSimpleView.of("Spare/MainBtnEnteryView") {
  private buttons: FuncBaseItem[];
  private restingY: number;

  override initSkin(): void {
    this.restingY = this.parts.comp_btn.y;
    this.buttons = Object.values(entryButtons).map((entry) => {
      const button = FuncBaseItem.make();
      button.data = entry;
      return this.parts.comp_btn.addChild(button);
    });
  }

  override addEvent(): void {
    this.onTaps({ btn_rotate: this.onToggle });
    this.drawnOn("Com_show_btn_visible");
  }

  draw(): void {
    const { comp_btn } = this.parts;
    let y = 0;
    for (const button of this.buttons) {
      if (!button.visible) continue;
      button.y = y;
      y += button.height;
    }
    comp_btn.height = y;
    stopTweens(comp_btn);
    comp_btn.y = this.stackY;
  }

  private onToggle(): void {
    const { c1 } = this.pages;
    const { comp_btn, btn_rotate } = this.parts;
    c1.selectedIndex = 1 - c1.selectedIndex;
    tween<Picture>(btn_rotate.parts.img_rotate).to({ rotation: 180 * c1.selectedIndex }, FOLD_MS);
    stopTweens(comp_btn);
    tween<Component<object>>(comp_btn).to({ y: this.stackY }, FOLD_MS);
  }

  private get stackY(): number {
    return this.pages.c1.selectedPage === "folded" ? -this.parts.comp_btn.height : this.restingY;
  }
}
