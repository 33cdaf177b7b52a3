import { BaseItemView } from "../../core/view/BaseItemView";
import { stopTweens, tween } from "../../platform/time/Tween";
import type { BosomData } from "./BosomData";
import type { BosomItem } from "./BosomItem";

const SWING_MS = 1400;

/** Up to three confidants side by side. */
export class BosomLineItem extends BaseItemView.of("BosomFriend/BosomtLineItem") {
  override sound = "";
  private confidants: readonly BosomData[] = [];

  override initSkin(): void {
    this.parts.list_item.setRenderer(this.drawCard, this);
  }

  set itemData(confidants: readonly BosomData[]) {
    this.confidants = confidants;
    this.parts.list_item.count = confidants.length;
  }

  /** The portraits swing on their cords until they hang still. */
  swing(degrees: number): void {
    for (const [i, card] of this.parts.list_item.children.entries()) {
      stopTweens(card);
      card.rotation = i % 2 ? -degrees : degrees;
      tween(card).to({ rotation: 0 }, SWING_MS, "elasticOut");
    }
  }

  private drawCard(index: number, card: BosomItem): void {
    const confidant = this.confidants[index];
    if (confidant) card.itemData = confidant;
  }
}
