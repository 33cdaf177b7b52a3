import { BaseItemView } from "../../core/view/BaseItemView";
import { stopTweens, tween } from "../../platform/time/Tween";
import type { BosomData } from "./BosomData";

const SWING_MS = 1400;

/** Up to three confidants side by side. */
export class BosomLineItem extends BaseItemView.of("BosomFriend/BosomtLineItem") {
  override sound = "";

  set itemData(confidants: readonly BosomData[]) {
    this.parts.list_item.show(confidants, (card, confidant) => {
      card.itemData = confidant;
    });
  }

  /** The portraits swing on their cords until they hang still. */
  swing(degrees: number): void {
    for (const [i, card] of this.parts.list_item.children.entries()) {
      stopTweens(card);
      card.rotation = i % 2 ? -degrees : degrees;
      tween(card).to({ rotation: 0 }, SWING_MS, "elasticOut");
    }
  }
}
