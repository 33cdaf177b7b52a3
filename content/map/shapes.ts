// The plan as shapes in pixels of the map, from which the ground is drawn.
import { TileUtils } from "../../src/engine/map/TileUtils";
import { getOrMake } from "../../src/platform/util/getOrMake";
import { ground, origin } from "./ground";

type Corner = readonly [x: number, y: number];

/** How many tiles the picture of the map reaches beyond the plan; the ground of the plan's rim goes on there. */
const beyond = 70;
const lines = ground.length;
const columns = ground[0]?.length ?? 0;
const from = { x: origin.x - beyond, y: origin.y - beyond };
const to = { x: origin.x + lines + beyond, y: origin.y + columns + beyond };

const clamp = (value: number, count: number) => Math.max(0, Math.min(value, count - 1));

export const characterOf = (tileX: number, tileY: number) =>
  ground[clamp(tileX - origin.x, lines)]?.[clamp(tileY - origin.y, columns)] ?? "";

/** The character of the plan under a pixel. */
export function groundAt(x: number, y: number): string {
  const tile = TileUtils.pixeToTile(x, y);
  return characterOf(tile.x, tile.y);
}

/** The outlines of all ground of these characters, as corners from tile to tile, with the ground on the same side. */
function rims(characters: string): Corner[][] {
  const isInside = (x: number, y: number) =>
    x >= from.x && y >= from.y && x < to.x && y < to.y && characters.includes(characterOf(x, y));
  const nextCorners = new Map<string, Corner[]>();
  for (let x = from.x; x < to.x; x++) {
    for (let y = from.y; y < to.y; y++) {
      if (!isInside(x, y)) continue;
      const edges: [isRim: boolean, from: Corner, to: Corner][] = [
        [!isInside(x - 1, y), [x, y], [x, y + 1]],
        [!isInside(x, y + 1), [x, y + 1], [x + 1, y + 1]],
        [!isInside(x + 1, y), [x + 1, y + 1], [x + 1, y]],
        [!isInside(x, y - 1), [x + 1, y], [x, y]],
      ];
      for (const [isRim, corner, next] of edges) {
        if (isRim) getOrMake(nextCorners, `${corner}`, (): Corner[] => []).push(next);
      }
    }
  }
  const found: Corner[][] = [];
  for (const corner of nextCorners.keys()) {
    const rim: Corner[] = [];
    let next = nextCorners.get(corner)?.pop();
    while (next) {
      rim.push(next);
      next = nextCorners.get(`${next}`)?.pop();
    }
    if (rim.length) found.push(rim);
  }
  return found;
}

/** The outlines as one path with soft bends, to be filled by the even-odd rule. */
export const outline = (characters: string) => rims(characters).map(soften).join("");

/** The outlines as one path with sharp corners, for ground that people have paved. */
export const masonry = (characters: string) =>
  rims(characters)
    .map((rim) => `M${rim.map(([x, y]) => Object.values(TileUtils.tileToPixel(x, y)).join(" ")).join("L")}z`)
    .join("");

const around = [-3, -2, -1, 0, 1, 2, 3];
const eachCorner = 3;

/** Turns the steps between tiles into bends: corners move to the middle of their neighbours; only a few are kept. */
function soften(rim: readonly Corner[]): string {
  const points = rim
    .map((_, i) => {
      const near = around.map((step) => rim.at((i + step) % rim.length) as Corner);
      return TileUtils.tileToPixel(average(near.map(([x]) => x)), average(near.map(([, y]) => y)));
    })
    .filter((_, i) => i % eachCorner === 0);
  const bends = points.map((point, i) => {
    const next = points[(i + 1) % points.length] ?? point;
    return [point.x, point.y, (point.x + next.x) / 2, (point.y + next.y) / 2].map(Math.round).join(" ");
  });
  const start = bends.at(-1)?.split(" ").slice(2).join(" ");
  return `M${start}Q${bends.join("Q")}z`;
}

const average = (values: readonly number[]) => values.reduce((sum, value) => sum + value, 0) / values.length;

/** Ground of these characters as rectangles in tiles, the first corner included and the last one not. */
export function rectangles(characters: string): { x0: number; y0: number; x1: number; y1: number }[] {
  const found: { x0: number; y0: number; x1: number; y1: number }[] = [];
  const isTaken = (x: number, y: number) =>
    found.some(({ x0, y0, x1, y1 }) => x >= x0 && x < x1 && y >= y0 && y < y1);
  const isFit = (x: number, y: number) => characters.includes(characterOf(x, y)) && !isTaken(x, y);
  for (let x0 = origin.x; x0 < origin.x + lines; x0++) {
    for (let y0 = origin.y; y0 < origin.y + columns; y0++) {
      if (!isFit(x0, y0)) continue;
      let [x1, y1] = [x0 + 1, y0 + 1];
      while (isFit(x1, y0)) x1++;
      while (isFit(x0, y1)) y1++;
      found.push({ x0, y0, x1, y1 });
    }
  }
  return found;
}
