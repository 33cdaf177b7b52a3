import { ground } from "../content/map/ground";
import { autoDepther, isInFront, type Standing } from "../src/engine/map/depthOrder";
import { Tile } from "../src/engine/map/Tile";
import { TileAstar } from "../src/engine/map/TileAstar";
import { TileUtils } from "../src/engine/map/TileUtils";
import { testTown } from "../tools/map/testTown";
import type { Bench } from "./measure";

const town = testTown(
  ...ground.map((line) => line.replace(/[T~-]/g, "x").replace(/[=+]/g, "#").replace(/[^x#]/g, ".")),
);
const from = { x: 6, y: 13 };
const to = { x: 65, y: 107 };
const finder = new TileAstar();

/** A plain path search to compare with: text keys, and a list that is searched for the best tile. */
const byKey = new Map(town.tiles.map((tile) => [tile.key, tile]));
interface Node {
  tile: Tile;
  cost: number;
  score: number;
  parent: Node | null;
}
function plainPath(): Node {
  let node: Node = { tile: byKey.get(`${from.x}|${from.y}`) as Tile, cost: 0, score: 0, parent: null };
  const open: Node[] = [];
  const met = new Set([node.tile.key]);
  for (let closed = 0; closed <= 1000 && !(node.tile.tileX === to.x && node.tile.tileY === to.y); closed++) {
    const { tileX, tileY } = node.tile;
    for (const key of [
      `${tileX - 1}|${tileY}`,
      `${tileX}|${tileY - 1}`,
      `${tileX}|${tileY + 1}`,
      `${tileX + 1}|${tileY}`,
    ]) {
      const tile = byKey.get(key);
      if (!tile?.isOpen || met.has(key)) continue;
      met.add(key);
      const left = Math.abs(to.x - tile.tileX) + Math.abs(to.y - tile.tileY);
      const cost = node.cost + 10;
      const crowd = tile.blockOwner === Tile.ROBOT ? 40 : 0;
      open.push({ tile, cost, score: cost + left * 10 - (tile.isSafe ? 80 : 0) + crowd, parent: node });
    }
    let best = 0;
    open.forEach(({ score }, i) => {
      if (score < (open[best]?.score ?? 0)) best = i;
    });
    const next = open.splice(best, 1)[0];
    if (!next) break;
    node = next;
  }
  return node;
}

const houses: Standing[] = Array.from({ length: 300 }, (_, i) => ({
  ...TileUtils.tileToPixel((i * 7) % 60, 60 + ((i * 13) % 80)),
  model: { sideX: 1 + (i % 4), sideY: 1 + (i % 3) },
  isDisposed: false,
}));
const sorted: Standing[] = [];

/** The same order by a plain sort, which makes new lists for each part. */
function plainOrder(items: Standing[], pivot = items[items.length >> 1]): Standing[] {
  if (!pivot) return [];
  const others = items.filter((item) => item !== pivot);
  const behind = others.filter((item) => !isInFront(pivot, item));
  const front: Standing[] = [];
  for (const item of others) {
    if (!isInFront(pivot, item)) continue;
    (behind.some((one) => !isInFront(one, item)) ? behind : front).push(item);
  }
  return [...plainOrder(behind), pivot, ...plainOrder(front)];
}

export const benches: Bench[] = [
  {
    name: "a way across the town, against text keys and a list",
    aim: 0.5,
    ours: () => finder.getPath(town, from.x, from.y, to.x, to.y),
    base: plainPath,
  },
  {
    name: "300 houses in depth order, against new lists",
    aim: 0.7,
    ours: () => autoDepther(houses, sorted),
    base: () => plainOrder(houses, houses[0]),
  },
];
