import type { List } from "../../platform/kit/list/List";
import { BagUtils } from "../../ui/items/BagUtils";
import { openBagGetAccessView } from "../../ui/items/openers";
import type { WantedSelectItem } from "./WantedSelectItem";

/** A list of letters, one of which is chosen: the first unless the player taps another. */
export class LetterChoice {
  private itemIds: readonly number[] = [];

  constructor(private readonly list: List<WantedSelectItem>) {}

  begin(itemIds: readonly number[]): void {
    this.itemIds = itemIds;
    this.draw();
    this.list.selectedIndex = 0;
  }

  draw(): void {
    this.list.show(this.itemIds, (item, id) => item.setData(id));
  }

  get itemId(): number {
    return this.itemIds[this.list.selectedIndex] ?? 0;
  }

  /** Whether the player has the chosen letter; if not, a panel tells where to get it. */
  isAtHand(): boolean {
    const isOwned = BagUtils.getCountById(this.itemId) > 0;
    if (!isOwned) openBagGetAccessView(this.itemId);
    return isOwned;
  }
}
