import { BaseSimpleView } from "../../../core/view/BaseSimpleView";
import type { Component } from "../../../platform/kit/Component";
import { createObject } from "../../../platform/kit/Packages";
import type { Picture } from "../../../platform/kit/Picture";
import { stopTweens, tween } from "../../../platform/time/Tween";
import { entryButtons } from "./entryButtons";
import type { FuncBaseItem } from "./FuncBaseItem";

const FOLD_MS = 300;

/** Entries that come and go by themselves, one below the other. */
export class MainBtnEnteryView extends BaseSimpleView.of("Spare/MainBtnEnteryView") {
  private buttons: FuncBaseItem[];
  private restingY: number;

  override initSkin(): void {
    this.restingY = this.parts.comp_btn.y;
    this.buttons = Object.values(entryButtons).map((entry) => {
      const button = createObject("Spare/btn_funcItem") as FuncBaseItem;
      button.data = entry;
      return this.parts.comp_btn.addChild(button);
    });
  }

  override addEvent(): void {
    this.onTaps({ btn_rotate: this.onToggle });
    this.drawnOn("Com_show_btn_visible");
  }

  draw(): void {
    let y = 0;
    for (const button of this.buttons) {
      if (!button.visible) continue;
      button.y = y;
      y += button.height;
    }
    this.parts.comp_btn.height = y;
  }

  private onToggle(): void {
    const { c1 } = this.pages;
    const { comp_btn, btn_rotate } = this.parts;
    const isFolded = c1.selectedPage === "unfolded";
    c1.selectedPage = isFolded ? "folded" : "unfolded";
    const y = isFolded ? -comp_btn.height : this.restingY;
    tween<Picture>(btn_rotate.parts.img_rotate).to({ rotation: isFolded ? 180 : 0 }, FOLD_MS);
    stopTweens(comp_btn);
    tween<Component<object>>(comp_btn).to({ y }, FOLD_MS);
  }
}
