import type { Rect } from "../display/geometry";

interface Span {
  from: number;
  to: number;
}

interface Shelf {
  y: number;
  height: number;
  /** From left to right; neighbours don't touch. */
  free: Span[];
}

/** The heights of shelves are multiples of this, so that texts of about one size share shelves. */
const STEP = 8;

/** Gives out parts of a rectangle, side by side on shelves, and takes them back. */
export class Shelves {
  private shelves: Shelf[] = [];
  private taken = 0;

  constructor(
    readonly width: number,
    readonly height: number,
  ) {}

  get isEmpty(): boolean {
    return !this.taken;
  }

  /** Null when there is no room. */
  take(width: number, height: number): Rect | null {
    const shelf =
      this.shelves.find((one) => fits(one, height) && findSpan(one, width)) ?? this.addShelf(height);
    const span = shelf && findSpan(shelf, width);
    if (!shelf || !span) return null;
    const rect = { x: span.from, y: shelf.y, width, height };
    span.from += width;
    if (span.from === span.to) shelf.free.splice(shelf.free.indexOf(span), 1);
    this.taken++;
    return rect;
  }

  give({ x, y, width }: Rect): void {
    this.taken--;
    if (this.isEmpty) {
      this.shelves = [];
      return;
    }
    const free = this.shelves.find((shelf) => shelf.y === y)?.free;
    if (!free) throw new Error(`expected a taken rectangle, got one at ${x}, ${y}`);
    const behind = free.findIndex((span) => span.from >= x + width);
    const at = behind < 0 ? free.length : behind;
    const before = free[at - 1];
    const after = free[at];
    const span = { from: x, to: x + width };
    const joinsBefore = before?.to === span.from;
    const joinsAfter = after?.from === span.to;
    if (joinsBefore) span.from = before.from;
    if (joinsAfter) span.to = after.to;
    free.splice(at - (joinsBefore ? 1 : 0), (joinsBefore ? 1 : 0) + (joinsAfter ? 1 : 0), span);
  }

  private addShelf(needed: number): Shelf | undefined {
    const last = this.shelves.at(-1);
    const y = last ? last.y + last.height : 0;
    const height = Math.min(Math.ceil(needed / STEP) * STEP, this.height - y);
    if (height < needed) return undefined;
    const shelf = { y, height, free: [{ from: 0, to: this.width }] };
    this.shelves.push(shelf);
    return shelf;
  }
}

/** A much higher shelf would waste its room. */
const fits = (shelf: Shelf, height: number) => shelf.height >= height && shelf.height <= height + 2 * STEP;

const findSpan = (shelf: Shelf, width: number) => shelf.free.find((span) => span.to - span.from >= width);
