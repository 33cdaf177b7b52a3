import type { Display } from "../../display/Display";
import type { LayoutRules, RowPlaces } from "./RowPlaces";
import { scrollsDown } from "./RowPlaces";
import type { RowPool } from "./RowPool";
import type { ScrollPane } from "./ScrollPane";

/** What `VirtualRows` needs from its list. */
export interface RowHost {
  readonly children: readonly Display[];
  readonly pool: RowPool;
  readonly places: RowPlaces;
  readonly rules: LayoutRules;
  readonly scrollPane: ScrollPane;
  /** The address of the item that all rows are made of, or null when they differ. */
  readonly onlyUrl: string | null;
  urlFor(index: number): string;
  insertRow(url: string, at: number): Display;
  recycleRow(row: Display): void;
  renderRow(index: number, row: Display): void;
  showPlaces(first: number): void;
}

/** Keeps rows only for the items in view. The list's children are these rows, in order, from item `first` on. */
export class VirtualRows {
  first = 0;
  private readonly urls: string[] = [];
  private lastUrl: string | null = null;

  constructor(private readonly host: RowHost) {}

  /** Draws all rows in view again: any item may have changed. Sizes that rows took on when drawn stay known. */
  refill(count: number): void {
    const { host, urls } = this;
    const { places, pool, children } = host;
    const { onlyUrl } = host;
    const known = onlyUrl !== null && onlyUrl === this.lastUrl ? Math.min(places.count, count) : 0;
    this.lastUrl = onlyUrl;
    places.setCount(count);
    urls.length = Math.min(urls.length, count);
    for (let i = known; i < count; i++) {
      const url = host.urlFor(i);
      if (urls[i] === url) continue;
      urls[i] = url;
      const size = pool.sizeOf(url);
      places.setSize(i, size.width, size.height);
    }
    this.arrange(known);
    this.dropUnseen();
    for (let i = 0; i < children.length; i++) {
      const index = this.first + i;
      const url = urls[index] as string;
      let row = children[i] as Display;
      if (pool.urlOf(row) !== url) {
        host.recycleRow(row);
        row = host.insertRow(url, i);
      }
      this.draw(index, row);
    }
    this.update();
  }

  /** Runs when the list's size or the rules of its layout have changed. */
  arrange(from = 0): void {
    this.host.places.arrange(this.host.rules, from);
    this.host.showPlaces(this.first);
  }

  /** Runs when the view has moved. Costs next to nothing while the same rows stay in it. */
  update(): void {
    this.dropUnseen();
    const { host } = this;
    const { children, places } = host;
    if (!children.length) this.first = places.firstEndingAfter(this.viewStart);
    while (this.first > 0 && (places.end[this.first - 1] as number) > this.viewStart) {
      const index = --this.first;
      const grown = this.draw(index, host.insertRow(this.urls[index] as string, 0));
      if (grown) host.scrollPane.shift(this.down ? 0 : grown, this.down ? grown : 0);
    }
    for (let next = this.first + children.length; this.starts(next); next++) {
      this.draw(next, host.insertRow(this.urls[next] as string, children.length));
    }
  }

  clear(): void {
    this.first = 0;
    this.urls.length = 0;
    this.lastUrl = null;
  }

  private get down(): boolean {
    return scrollsDown(this.host.rules.layout);
  }
  private get viewStart(): number {
    return this.down ? this.host.scrollPane.y : this.host.scrollPane.x;
  }
  private get viewEnd(): number {
    const { scrollPane } = this.host;
    return this.down ? scrollPane.y + scrollPane.viewHeight : scrollPane.x + scrollPane.viewWidth;
  }

  private starts(index: number): boolean {
    const { places } = this.host;
    return index < places.count && (places.start[index] as number) < this.viewEnd;
  }

  private dropUnseen(): void {
    const { host } = this;
    const { children, places } = host;
    while (
      children[0] &&
      (this.first >= places.count || (places.end[this.first] as number) <= this.viewStart)
    ) {
      host.recycleRow(children[0]);
      this.first++;
    }
    for (
      let last = children.at(-1);
      last && !this.starts(this.first + children.length - 1);
      last = children.at(-1)
    ) {
      host.recycleRow(last);
    }
  }

  /** Draws a row. Returns how much longer the content became because the row turned out to have another size. */
  private draw(index: number, row: Display): number {
    const { host } = this;
    const { places } = host;
    host.renderRow(index, row);
    const { width, height } = row;
    const length = this.down ? places.contentHeight : places.contentWidth;
    if (width !== places.width[index] || height !== places.height[index]) {
      places.setSize(index, width, height);
      places.arrange(host.rules, index);
      host.showPlaces(this.first);
    } else {
      row.setXY(places.x[index] as number, places.y[index] as number);
    }
    return (this.down ? places.contentHeight : places.contentWidth) - length;
  }
}
