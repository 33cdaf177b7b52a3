import type { Part } from "../../content/art/parts";
import type { PictureData } from "../../src/platform/kit/format";
import { drawPart } from "./drawPart";
import type { Pixels } from "./png";

const maxWidth = 2048;
const maxHeight = 4096;
/** Every picture repeats its edge around itself, so that stretched ones don't mix with their neighbours. */
const edge = 1;
const resolutions = [2, 1.5, 1];
/** Larger pictures (design pixels) are backgrounds: soft enough to be drawn at half the size. */
const largeArea = 300_000;

export interface Atlas {
  pixels: Pixels;
  pictures: Record<string, PictureData>;
}

interface Cell {
  name: string;
  part: Part;
  resolution: number;
  width: number;
  height: number;
  x: number;
  y: number;
}

/** Shelves of falling height. */
function arrange(cells: Cell[], width: number): number {
  let x = 0;
  let y = 0;
  let shelf = 0;
  for (const cell of cells) {
    if (x + cell.width + 2 * edge > width) {
      x = 0;
      y += shelf;
      shelf = 0;
    }
    cell.x = x + edge;
    cell.y = y + edge;
    x += cell.width + 2 * edge;
    shelf = Math.max(shelf, cell.height + 2 * edge);
  }
  return y + shelf;
}

function place(parts: Map<string, Part>): { cells: Cell[]; width: number; height: number } {
  let height = 0;
  for (const best of resolutions) {
    const cells = [...parts].map(([name, part]) => {
      const resolution = part.width * part.height > largeArea ? Math.min(best, 1) : best;
      const [w, h] = [Math.ceil(part.width * resolution), Math.ceil(part.height * resolution)];
      return { name, part, resolution, width: w, height: h, x: 0, y: 0 };
    });
    cells.sort((a, b) => b.height - a.height || b.width - a.width);
    const area = cells.reduce((sum, cell) => sum + (cell.width + 2 * edge) * (cell.height + 2 * edge), 0);
    const widest = Math.max(0, ...cells.map((cell) => cell.width + 2 * edge));
    for (let width = 4; width <= maxWidth; width *= 2) {
      if (width < widest || width * width * 2 < area) continue;
      height = arrange(cells, width);
      if (height <= Math.min(maxHeight, width * 2)) return { cells, width, height: Math.max(height, 4) };
    }
  }
  throw new Error(
    `pictures need an atlas ${maxWidth} x ${height}, the largest is ${maxWidth} x ${maxHeight}`,
  );
}

/** With its outermost pixels repeated around it. */
function copy(from: Pixels, into: Pixels, cell: Cell): void {
  const source = new Uint32Array(from.data.buffer);
  const target = new Uint32Array(into.data.buffer);
  for (let y = -edge; y < cell.height + edge; y++) {
    const row = Math.min(Math.max(y, 0), from.height - 1) * from.width;
    const to = (cell.y + y) * into.width + cell.x;
    target.set(source.subarray(row, row + Math.min(from.width, cell.width)), to);
    target.fill(source[row], to - edge, to);
    target.fill(source[row + from.width - 1], to + Math.min(from.width, cell.width), to + cell.width + edge);
  }
}

export async function packAtlas(parts: Map<string, Part>): Promise<Atlas> {
  const { cells, width, height } = place(parts);
  const pixels = { width, height, data: new Uint8Array(width * height * 4) };
  const pictures: Atlas["pictures"] = {};
  const drawings = await Promise.all(cells.map(({ part, resolution }) => drawPart(part, resolution)));
  for (const [i, cell] of cells.entries()) {
    copy(drawings[i], pixels, cell);
    pictures[cell.name] = {
      kind: "picture",
      frame: [cell.x, cell.y, cell.width, cell.height],
      ...(cell.resolution !== 1 && { resolution: cell.resolution }),
      ...(cell.part.slice && { slice: cell.part.slice }),
    };
  }
  return { pixels, pictures };
}
