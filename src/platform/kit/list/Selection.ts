import type { NodeOptions } from "../format";

/** Which items of a list are selected, whether they have a row or not. */
export class Selection {
  private readonly indexes = new Set<number>();

  constructor(private _mode: NonNullable<NodeOptions["selection"]> = "single") {}

  get mode(): NonNullable<NodeOptions["selection"]> {
    return this._mode;
  }
  set mode(value: NonNullable<NodeOptions["selection"]>) {
    this._mode = value;
    if (value !== "multiple") this.set(this.first);
  }

  /** The first selected item, or -1. */
  get first(): number {
    return this.indexes.size ? Math.min(...this.indexes) : -1;
  }

  /** In list order. */
  get all(): number[] {
    return [...this.indexes].sort((a, b) => a - b);
  }

  has(index: number): boolean {
    return this.indexes.has(index);
  }

  /** Selects this item alone; -1 selects none. */
  set(index: number): void {
    this.indexes.clear();
    this.add(index);
  }

  add(index: number): void {
    if (this._mode === "none" || index < 0) return;
    if (this._mode === "single") this.indexes.clear();
    this.indexes.add(index);
  }

  remove(index: number): void {
    this.indexes.delete(index);
  }

  tap(index: number): void {
    if (this._mode === "multiple" && this.has(index)) this.remove(index);
    else this.add(index);
  }

  clear(): void {
    this.indexes.clear();
  }

  /** Drops the items from `count` on, which don't exist any more. */
  cutTo(count: number): void {
    for (const index of this.indexes) if (index >= count) this.indexes.delete(index);
  }
}
