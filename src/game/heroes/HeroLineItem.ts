import { BaseItemView } from "../../core/view/BaseItemView";
import { stopTweens, tween } from "../../platform/time/Tween";
import type { ServantData } from "./ServantData";

const SMALL = 0.8;
const NEXT_MS = 35;
const DEAL_MS = 240;

/** Up to three heroes side by side. */
export class HeroLineItem extends BaseItemView.of("Servant/HeroLineItem") {
  override sound = "";
  private heroes: readonly ServantData[];

  set itemData(heroes: readonly ServantData[]) {
    this.heroes = heroes;
    this.parts.list.show(heroes, (cell, hero) => {
      cell.itemData = hero;
    });
  }

  /** Puts the cards up one after the other. */
  deal(rowsBefore: number): void {
    for (const [i, card] of this.parts.list.children.entries()) {
      stopTweens(card);
      card.alpha = 0;
      card.scaleX = card.scaleY = SMALL;
      tween(card)
        .wait((rowsBefore * this.heroes.length + i) * NEXT_MS)
        .to({ alpha: 1, scaleX: 1, scaleY: 1 }, DEAL_MS, "backOut");
    }
  }
}
