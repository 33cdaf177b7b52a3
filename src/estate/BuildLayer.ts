import { autoDepther } from "../engine/map/depthOrder";
import type { ItemDisplay } from "../engine/map/ItemDisplay";
import { Display } from "../platform/display/Display";

/** The displays that stand on the map and are in sight, the rearmost first. */
export class BuildLayer extends Display {
  // These lists are used again by each call of `show`, so that no garbage arises.
  private readonly deep: ItemDisplay[] = [];
  private readonly above: ItemDisplay[] = [];
  private readonly order: ItemDisplay[] = [];
  private readonly wanted = new Set<Display>();

  /** Adds, removes and moves only the displays for which something has changed. */
  show(displays: readonly ItemDisplay[], onTop: ItemDisplay | null): void {
    const { deep, above, order, wanted } = this;
    deep.length = above.length = 0;
    for (const display of displays) {
      if (display === onTop || display.isDisposed) continue;
      (display.isDoDepth ? deep : above).push(display);
    }
    autoDepther(deep, order);
    for (const display of above) order.push(display);
    if (onTop) order.push(onTop);
    wanted.clear();
    for (const display of order) wanted.add(display);
    for (let i = this.children.length - 1; i >= 0; i--) {
      const child = this.children[i] as Display;
      if (!wanted.has(child)) this.removeChild(child);
    }
    for (let i = 0; i < order.length; i++) {
      const display = order[i] as ItemDisplay;
      if (this.children[i] !== display) this.addChildAt(display, i);
    }
  }
}
