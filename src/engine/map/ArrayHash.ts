import type { ItemDisplay } from "./ItemDisplay";

/** Displays in the order they were placed, also found by id: the first of an id counts. */
export class ArrayHash {
  readonly itemDisplayQueue: readonly ItemDisplay[] = [];
  private readonly byId = new Map<string, ItemDisplay>();

  put(display: ItemDisplay): void {
    if (this.itemDisplayQueue.includes(display)) return;
    (this.itemDisplayQueue as ItemDisplay[]).push(display);
    if (!this.byId.has(display.itemId)) this.byId.set(display.itemId, display);
  }

  del(display: ItemDisplay): void {
    const at = this.itemDisplayQueue.indexOf(display);
    if (at < 0) return;
    (this.itemDisplayQueue as ItemDisplay[]).splice(at, 1);
    const { itemId } = display;
    if (this.byId.get(itemId) !== display) return;
    const next = this.itemDisplayQueue.find((other) => other.itemId === itemId);
    if (next) this.byId.set(itemId, next);
    else this.byId.delete(itemId);
  }

  take(id: string): ItemDisplay | null {
    return this.byId.get(id) ?? null;
  }
}
