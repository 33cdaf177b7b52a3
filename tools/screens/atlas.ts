import type { Part } from "../../content/art/parts";
import { draw, type Pixels } from "../../content/art/raster";
import type { PictureData } from "../../src/platform/kit/format";
import { groupBy } from "../../src/platform/util/groupBy";
import { encodingKey, encodings } from "../encodePicture";
import { kept } from "../kept";

/** Atlas pixels per design pixel: as fine as a phone shows them. */
const resolution = 1.5;
/** The most pixels of a page. All of it takes memory (4 MB), however little of it shows. */
const pagePixels = 1024 * 1024;
const largestSide = 4096;
/** Every picture repeats its edge around itself, so that stretched ones don't mix with their neighbours. */
const edge = 2;

interface Cell {
  part: Part;
  width: number;
  height: number;
  x: number;
  y: number;
}

interface Page {
  width: number;
  height: number;
  cells: Cell[];
}

export interface Atlas {
  pages: Page[];
  pictures: Record<string, PictureData>;
}

/** Where a drawing belongs. */
export interface Place {
  /** Different ranks lie on different pages. */
  rank: number;
  /** Drawings with the same company lie on one page, if there is room. */
  company: string;
}

const across = ({ width }: Cell) => width + 2 * edge;
const down = ({ height }: Cell) => height + 2 * edge;
const pixelsOf = (cells: readonly Cell[]) => cells.reduce((sum, cell) => sum + across(cell) * down(cell), 0);

/** Puts each picture in turn as high up as it can lie, and returns how far down they reach. */
function fill(cells: readonly Cell[], width: number): number {
  /** How far down each stretch is taken, from left to right. */
  let taken = [{ from: 0, to: width, y: 0 }];
  for (const cell of cells) {
    let [x, y] = [0, Number.POSITIVE_INFINITY];
    for (const { from } of taken) {
      const to = from + across(cell);
      if (to > width) break;
      const under = taken.filter((one) => one.from < to && one.to > from);
      const top = Math.max(...under.map((one) => one.y));
      if (top < y) [x, y] = [from, top];
    }
    const to = x + across(cell);
    const before = taken.map((one) => ({ ...one, to: Math.min(one.to, x) }));
    const behind = taken.map((one) => ({ ...one, from: Math.max(one.from, to) }));
    taken = [...before, { from: x, to, y: y + down(cell) }, ...behind].filter((one) => one.from < one.to);
    Object.assign(cell, { x: x + edge, y: y + edge });
  }
  return Math.max(...taken.map(({ y }) => y));
}

/** Arranges pictures on the smallest of some pages, from narrow to wide ones. */
function arrange(cells: Cell[]): Page {
  cells.sort((a, b) => b.height - a.height || b.width - a.width);
  const widest = Math.max(...cells.map(across));
  const side = Math.sqrt(pixelsOf(cells));
  const widths = [0.5, 0.6, 0.7, 0.8, 0.9, 1, 1.1, 1.2, 1.3, 1.5, 1.7, 2].map((share) =>
    Math.max(widest, Math.ceil(side * share)),
  );
  const sizes = widths.map((width) => ({ width, height: fill(cells, width) }));
  const { width, height } = sizes.reduce((best, one) =>
    one.width * one.height < best.width * best.height ? one : best,
  );
  if (Math.max(width, height) > largestSide) {
    const parts = cells.map(({ part }) => `${part.width} x ${part.height}`);
    throw new Error(`too large for an atlas: ${parts.join(", ")}`);
  }
  fill(cells, width);
  return { width, height, cells };
}

/** Deals the pictures of one rank out to pages. */
function deal(companies: readonly Cell[][]): Cell[][] {
  let page: Cell[] = [];
  const pages = [page];
  const turnUnlessFits = (cells: Cell[]) => {
    if (!page.length || pixelsOf(page) + pixelsOf(cells) <= pagePixels) return;
    page = [];
    pages.push(page);
  };
  for (const company of companies) {
    turnUnlessFits(company);
    for (const cell of company) {
      turnUnlessFits([cell]);
      page.push(cell);
    }
  }
  return pages;
}

/** Equal drawings share a place; `placeOf` gets the names of all of them. */
export function packAtlas(
  parts: ReadonlyMap<string, Part>,
  placeOf = (_names: readonly string[]): Place => ({ rank: 0, company: "" }),
): Atlas {
  const cells = new Map<string, Cell>();
  const places = new Map<Cell, Place>();
  for (const [svg, same] of groupBy([...parts], ([, part]) => part.svg)) {
    const [, part] = same[0] as [string, Part];
    const [width, height] = [Math.ceil(part.width * resolution), Math.ceil(part.height * resolution)];
    const cell = { part, width, height, x: 0, y: 0 };
    cells.set(svg, cell);
    places.set(cell, placeOf(same.map(([name]) => name)));
  }
  const sortedBy = (key: keyof Place, some: readonly Cell[]) =>
    [...groupBy(some, (cell) => (places.get(cell) as Place)[key])]
      .sort(([a], [b]) => (a < b ? -1 : 1))
      .map(([, same]) => same);
  const pages = sortedBy("rank", [...cells.values()]).flatMap((some) =>
    deal(sortedBy("company", some)).map(arrange),
  );

  const pictures: Atlas["pictures"] = {};
  for (const [name, { svg, slice }] of parts) {
    const cell = cells.get(svg) as Cell;
    const page = pages.findIndex((one) => one.cells.includes(cell));
    pictures[name] = {
      kind: "picture",
      ...(page > 0 && { page }),
      frame: [cell.x, cell.y, cell.width, cell.height],
      resolution,
      ...(slice && { slice }),
    };
  }
  return { pages, pictures };
}

/** Copies a picture, with its outermost pixels repeated around it. */
function copy(from: Pixels, into: Pixels, cell: Cell): void {
  const source = new Uint32Array(from.data.buffer);
  const target = new Uint32Array(into.data.buffer);
  for (let y = -edge; y < cell.height + edge; y++) {
    const row = Math.min(Math.max(y, 0), from.height - 1) * from.width;
    const to = (cell.y + y) * into.width + cell.x;
    target.set(source.subarray(row, row + Math.min(from.width, cell.width)), to);
    target.fill(source[row] ?? 0, to - edge, to);
    target.fill(
      source[row + from.width - 1] ?? 0,
      to + Math.min(from.width, cell.width),
      to + cell.width + edge,
    );
  }
}

export async function drawPage({ width, height, cells }: Page): Promise<Pixels> {
  const pixels = { width, height, data: new Uint8Array(width * height * 4) };
  await Promise.all(cells.map(async (cell) => copy(await draw(cell.part.svg, resolution), pixels, cell)));
  return pixels;
}

/** The file of a page, drawn anew only when one of its pictures changed. */
export function pageFile(page: Page): Promise<Uint8Array> {
  return kept(JSON.stringify([encodingKey, page]), async () => encodings.webp(await drawPage(page)));
}
