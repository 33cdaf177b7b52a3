import type { Part } from "../../content/art/parts";
import { draw, type Pixels } from "../../content/art/raster";
import type { PictureData } from "../../src/platform/kit/format";
import { encodingKey, encodings } from "../encodePicture";
import { kept } from "../kept";

/** Atlas pixels per design pixel: as fine as a phone shows them. */
const resolution = 1.5;
const pageSide = 2048;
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

/** Shelves of falling height, on as many pages as it takes. */
function arrange(cells: Cell[]): Page[] {
  cells.sort((a, b) => b.height - a.height || b.width - a.width);
  const area = cells.reduce((sum, cell) => sum + (cell.width + 2 * edge) * (cell.height + 2 * edge), 0);
  const widest = Math.max(...cells.map((cell) => cell.width + 2 * edge));
  let width = 4;
  while (width < widest || (width < pageSide && width * width < area)) width *= 2;
  const pages: Page[] = [];
  let page: Page | undefined;
  let [x, y] = [0, 0];
  for (const cell of cells) {
    const [across, down] = [cell.width + 2 * edge, cell.height + 2 * edge];
    if (Math.max(across, down) > largestSide)
      throw new Error(`a picture of ${cell.part.width} x ${cell.part.height} is too large for an atlas`);
    if (page && x + across > width) [x, y] = [0, page.height];
    if (!page || (x === 0 && y > 0 && y + down > pageSide)) {
      page = { width, height: 0, cells: [] };
      pages.push(page);
      [x, y] = [0, 0];
    }
    Object.assign(cell, { x: x + edge, y: y + edge });
    page.cells.push(cell);
    page.height = Math.max(page.height, y + down);
    x += across;
  }
  return pages;
}

/** Equal drawings share a place. Pictures of different ranks lie on different pages. */
export function packAtlas(parts: ReadonlyMap<string, Part>, rankOf = (_name: string) => 0): Atlas {
  const byDrawing = new Map<string, Cell>();
  const ranks = new Map<Cell, number>();
  for (const [name, part] of parts) {
    const [width, height] = [Math.ceil(part.width * resolution), Math.ceil(part.height * resolution)];
    const cell = byDrawing.get(part.svg) ?? { part, width, height, x: 0, y: 0 };
    byDrawing.set(part.svg, cell);
    ranks.set(cell, Math.min(rankOf(name), ranks.get(cell) ?? Number.POSITIVE_INFINITY));
  }
  const pages = [...new Set(ranks.values())]
    .sort((a, b) => a - b)
    .flatMap((rank) => arrange([...ranks.keys()].filter((cell) => ranks.get(cell) === rank)));

  const pictures: Atlas["pictures"] = {};
  for (const [name, { svg, slice }] of parts) {
    const cell = byDrawing.get(svg) as Cell;
    const page = pages.findIndex(({ cells }) => cells.includes(cell));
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

/** With its outermost pixels repeated around it. */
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
