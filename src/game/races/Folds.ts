import type { List } from "../../platform/kit/list/List";

/** Remembers which rows of a list are folded. After a change the list draws all rows anew, at their new heights. */
export class Folds {
  private readonly folded = new Set<number>();

  constructor(private readonly list: List) {}

  has(index: number): boolean {
    return this.folded.has(index);
  }

  toggle(index: number): void {
    if (!this.folded.delete(index)) this.folded.add(index);
    const { list } = this;
    list.count = list.children.length;
  }

  clear(): void {
    this.folded.clear();
  }
}
