import type { NodeOptions } from "../format";

export interface LayoutRules {
  layout: NonNullable<NodeOptions["layout"]>;
  /** Columns of a line or a page; 0 takes as many as fit. */
  columns: number;
  rows: number;
  columnGap: number;
  rowGap: number;
  /** Whether gaps give way a little, so that the view's end cuts no strip off a line. */
  whole: boolean;
  viewWidth: number;
  viewHeight: number;
}

const HIDDEN = -1;
/** How many pixels a gap may grow or shrink without anybody noticing. */
const GIVE = 6;

/**
 * Where every row of a list stands, worked out without a screen. Rows come in lines (a page counts as one), so the
 * first and last row in view are found by halving, however many there are.
 */
export class RowPlaces {
  count = 0;
  x = new Float64Array(0);
  y = new Float64Array(0);
  width = new Float64Array(0);
  height = new Float64Array(0);
  /** Where a row's line begins and ends in the direction of scrolling. */
  start = new Float64Array(0);
  end = new Float64Array(0);
  contentWidth = 0;
  contentHeight = 0;
  /** What the rows of a view take up at most; less than the content's size where there are pages. */
  usedWidth = 0;
  usedHeight = 0;
  private readonly lastRules: Partial<LayoutRules> = {};

  setCount(count: number): void {
    if (count > this.x.length) {
      const room = Math.max(count, this.x.length * 2, 16);
      for (const key of ["x", "y", "width", "height", "start", "end"] as const) {
        const grown = new Float64Array(room);
        grown.set(this[key]);
        this[key] = grown;
      }
    }
    this.count = count;
  }

  setSize(index: number, width: number, height: number): void {
    this.width[index] = width;
    this.height[index] = height;
  }

  /** Hides a row, so that it takes no room. */
  hide(index: number): void {
    this.setSize(index, HIDDEN, HIDDEN);
  }

  /** Places the rows from `from` on; those before it have kept their sizes. After a change of the rules, places all. */
  arrange(rules: LayoutRules, from = 0): void {
    const first = sameRules(rules, this.lastRules) ? from : 0;
    Object.assign(this.lastRules, rules);
    if (rules.layout === "pages") this.arrangePages(rules, first);
    else this.arrangeLines(rules, first);
  }

  /** The first row whose line ends after a position. */
  firstEndingAfter(position: number): number {
    return firstAbove(this.end, this.count, position);
  }

  /** The beginning of the line that begins nearest to a position. */
  lineNearest(position: number): number {
    const { start, count } = this;
    const row = this.firstEndingAfter(position);
    if (row >= count) return position;
    const begin = start[row] as number;
    const next = firstAbove(start, count, begin);
    const nextBegin = next < count ? (start[next] as number) : begin;
    return position - begin > nextBegin - position ? nextBegin : begin;
  }

  private arrangeLines(rules: LayoutRules, from: number): void {
    const { count, width, height, start, end } = this;
    const down = scrollsDown(rules.layout);
    const across = down ? this.x : this.y;
    const along = down ? this.y : this.x;
    const acrossSizes = down ? width : height;
    const alongSizes = down ? height : width;
    const acrossGap = down ? rules.columnGap : rules.rowGap;
    const room = down ? rules.viewWidth : rules.viewHeight;
    const gap = down ? rules.rowGap : rules.columnGap;
    const view = down ? rules.viewHeight : rules.viewWidth;
    const alongGap = rules.whole && count ? gapAtEnd(gap, alongSizes[0] as number, view) : gap;
    const most = perLine(rules);

    // The row may now fit into the line before it.
    let first = Math.max(0, Math.min(from, count) - 1);
    while (first > 0 && start[first - 1] === start[first]) first--;
    let lineStart = first > 0 ? (end[first - 1] as number) + alongGap : 0;
    let widest = first > 0 ? (down ? this.contentWidth : this.contentHeight) : 0;
    let lineSize = 0;
    let offset = 0;
    let inLine = 0;

    const closeLine = (next: number) => {
      end.fill(lineStart + lineSize, first, next);
      first = next;
    };
    for (let i = first; i < count; i++) {
      const size = acrossSizes[i] as number;
      if (inLine && size !== HIDDEN && (most ? inLine >= most : offset + size > room)) {
        closeLine(i);
        lineStart += lineSize + alongGap;
        lineSize = offset = inLine = 0;
      }
      across[i] = offset;
      along[i] = start[i] = lineStart;
      if (size === HIDDEN) continue;
      widest = Math.max(widest, offset + size);
      lineSize = Math.max(lineSize, alongSizes[i] as number);
      offset += size + acrossGap;
      inLine++;
    }
    closeLine(count);
    const length = count ? lineStart + lineSize : 0;
    this.contentWidth = this.usedWidth = down ? widest : length;
    this.contentHeight = this.usedHeight = down ? length : widest;
  }

  private arrangePages(rules: LayoutRules, from: number): void {
    const { count, x, y, start, end } = this;
    const { viewWidth, viewHeight, columnGap, rowGap } = rules;
    const cellWidth = count ? (this.width[0] as number) : 0;
    const cellHeight = count ? (this.height[0] as number) : 0;
    const columns = rules.columns || fitting(viewWidth, cellWidth, columnGap);
    const rows = rules.rows || fitting(viewHeight, cellHeight, rowGap);
    const pages = Math.ceil(count / (columns * rows));
    for (let i = from; i < count; i++) {
      const page = Math.floor(i / (columns * rows));
      start[i] = page * viewWidth;
      end[i] = (page + 1) * viewWidth;
      x[i] = page * viewWidth + (i % columns) * (cellWidth + columnGap);
      y[i] = (Math.floor(i / columns) % rows) * (cellHeight + rowGap);
    }
    this.contentWidth = pages * viewWidth;
    this.usedWidth = columns * (cellWidth + columnGap) - columnGap;
    this.contentHeight = this.usedHeight = rows * (cellHeight + rowGap) - rowGap;
  }
}

export const scrollsDown = (layout: LayoutRules["layout"]) => layout === "column" || layout === "flowAcross";

function perLine({ layout, columns, rows }: LayoutRules): number {
  if (layout === "column" || layout === "row") return 1;
  return layout === "flowAcross" ? columns : rows;
}

/** The gap with which the view ends between two lines instead of cutting a strip off one, if that gap is near. */
function gapAtEnd(gap: number, size: number, view: number): number {
  const cut = (near: number) => Math.max(0, ((view + near) % (size + near)) - near);
  if (view < size || (cut(gap) > size / 4 && cut(gap) < size * 0.85)) return gap;
  for (let give = 0; give <= GIVE; give++) {
    for (const near of [gap + give, gap - give]) if (near >= 0 && !cut(near)) return near;
  }
  return gap;
}

function sameRules(rules: LayoutRules, last: Partial<LayoutRules>): boolean {
  for (const key in rules) {
    if (rules[key as keyof LayoutRules] !== last[key as keyof LayoutRules]) return false;
  }
  return true;
}

const fitting = (room: number, size: number, gap: number) =>
  Math.max(1, Math.floor((room + gap) / (size + gap || 1)));

/** In rising numbers, the index of the first one above a limit. */
function firstAbove(numbers: Float64Array, count: number, limit: number): number {
  let low = 0;
  let high = count;
  while (low < high) {
    const middle = (low + high) >> 1;
    if ((numbers[middle] as number) > limit) high = middle;
    else low = middle + 1;
  }
  return low;
}
