import { getOrMake } from "../../util/getOrMake";
import type { KitPart } from "../KitObject";

/** Rows that aren't shown, by the item they are made of. They keep what they last showed. */
export class RowPool {
  private readonly free = new Map<string, KitPart[]>();
  private readonly urls = new WeakMap<object, string>();
  private readonly sizes = new Map<string, { width: number; height: number }>();

  constructor(private readonly make: (url: string) => KitPart | null) {}

  take(url: string): KitPart {
    return this.free.get(url)?.pop() ?? this.create(url);
  }

  /** Takes back what came from here; anything else is left alone. */
  put(row: object): void {
    const url = this.urls.get(row);
    if (url !== undefined) getOrMake(this.free, url, () => []).push(row as KitPart);
  }

  urlOf(row: object): string | undefined {
    return this.urls.get(row);
  }

  /** The size that a new row has. */
  sizeOf(url: string): { readonly width: number; readonly height: number } {
    const known = this.sizes.get(url);
    if (known) return known;
    const row = this.create(url);
    this.put(row);
    return { width: row.width, height: row.height };
  }

  clear(): void {
    for (const rows of this.free.values()) for (const row of rows) row.dispose();
    this.free.clear();
  }

  private create(url: string): KitPart {
    const row = this.make(url);
    if (!row) throw new Error(`a list's row should be made of "${url}", which no loaded package has`);
    this.urls.set(row, url);
    if (!this.sizes.has(url)) this.sizes.set(url, { width: row.width, height: row.height });
    return row;
  }
}
