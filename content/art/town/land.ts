// The ground of the estate after the plan of the town, cut into cells.

import { TileUtils } from "../../../src/engine/map/TileUtils";
import { groundAt, outline } from "../../map/shapes";
import { estate, scenery } from "../../map/things";
import { dice, disc, drawing, glow, line, once, oval, put, shape } from "../draw";
import { ramps } from "../look";
import type { Picture } from "../pictures/Picture";
import type { Point } from "./iso";
import { lawn } from "./lawn";
import { bamboo, blossom, pine, rock, tree, willow } from "./props";
import { standing } from "./standing";
import { streets } from "./streets";
import { waterway } from "./waterway";

const cell = { width: 750, height: 1000 } as const;
const { leaf } = ramps;

const woods = once(() => shape(outline("T"), "#86ad55", 'fill-rule="evenodd"'));

/** The lake, which gets deeper away from its shore of sand. */
const water = once(() => {
  const shores = outline("~=");
  const inside = 'clip-path="url(#water)"';
  return (
    `<clipPath id="water"><path clip-rule="evenodd" d="${shores}"/></clipPath>` +
    line(shores, "#dcca90", 44) +
    line(shores, "#b99f68", 12) +
    shape(shores, "#4d98b4", 'fill-rule="evenodd"') +
    line(shores, "#64adc2", 70, inside) +
    line(shores, "#86c7cd", 34, inside)
  );
});

const ripple = () => line("M-26 0q7 -7 14 0t14 0t14 0M-4 12q6 -6 12 0t12 0", "#d4f2f2", 3);

interface Mark {
  x: number;
  y: number;
  draw: () => string;
  afloat?: boolean;
}

const flowers = ["#fff4f0", "#ffd34f", "#f58fa0", "#c79be8"];

function tuft(roll: () => number): string {
  const colour = roll() < 0.5 ? "#7da644" : "#cfe08a";
  return line("M-7 0Q-6 -6 -9 -10M-2 0Q-1 -8 -2 -13M3 0Q4 -7 8 -11", colour, 2.4, 'opacity=".75"');
}

function flower(roll: () => number): string {
  const colour = flowers[Math.floor(roll() * flowers.length)] ?? "";
  return [0, 9, -8]
    .map((x, i) => disc(x, -4 - i * 4, 2.6, colour) + disc(x, -4 - i * 4, 1, "#a8701c"))
    .join("");
}

/** Where houses and gardens stand, tile by tile. */
const plots = once(() => {
  const tiles = new Set<string>();
  for (const [model, tileX, tileY, flip] of [...estate, ...scenery]) {
    const [width, height] = flip ? standing(model).grid.toReversed() : standing(model).grid;
    for (let x = 0; x < width; x++) for (let y = 0; y < height; y++) tiles.add(`${tileX - x}|${tileY - y}`);
  }
  return tiles;
});

function isBuiltOn(x: number, y: number): boolean {
  const tile = TileUtils.pixeToTile(x, y);
  return !isMeadowAt(x, y) || plots().has(`${tile.x}|${tile.y}`);
}

/** Roads and houses are drawn over the ground: a tree that reached there would lose a part of its crown. */
const hasRoom = (x: number, y: number, size: number) =>
  ![0, 20, 40, 60, 80].some((up) => [-30, 0, 30].some((aside) => isBuiltOn(x + aside * size, y - up * size)));

/** What grows in one square of 250 px. It only depends on the square, so that neighbouring cells agree. */
function growth(column: number, row: number): Mark[] {
  const roll = dice(`${column}|${row}`);
  const marks: Mark[] = [];
  const spot = () => ({ x: (column + roll()) * 250, y: (row + roll()) * 250 });
  for (let i = 0; i < 7; i++) {
    const [place, kind] = [spot(), roll()];
    const body = kind < 0.75 ? tuft(roll) : flower(roll);
    marks.push({ ...place, draw: () => body });
  }
  for (let i = 0; i < 3; i++) {
    const place = spot();
    if (isWet(place.x, place.y)) marks.push({ ...place, afloat: true, draw: ripple });
  }
  const kinds = [tree, pine, () => tree(leaf, "forest"), blossom, bamboo, willow, () => rock("wood", 1.2)];
  for (let i = 0; i < 7; i++) {
    const place = spot();
    const kind = kinds[Math.floor(roll() ** 1.6 * kinds.length)] ?? tree;
    const size = 1.3 + roll() * 0.7;
    if (groundAt(place.x, place.y) === "T" && hasRoom(place.x, place.y, size)) {
      marks.push({ ...place, draw: () => put(`scale(${size.toFixed(2)})`, kind()) });
    }
  }
  return marks;
}

/** Plants and ripples keep a step away from the shore. */
const near = [-50, 0, 50];
const isWaterAt = (x: number, y: number) => "~=".includes(groundAt(x, y));
const isMeadowAt = (x: number, y: number) => !"~=#:-+".includes(groundAt(x, y));
const isWet = (x: number, y: number) =>
  near.every((step) => isWaterAt(x + step, y) && isWaterAt(x, y + step));
const isDry = (x: number, y: number) =>
  near.every((step) => isMeadowAt(x + step, y) && isMeadowAt(x, y + step));

/** Whether the ground has one of these characters in a cell, or just beside it. */
function has(kinds: string, left: number, top: number): boolean {
  for (let x = left - 50; x <= left + cell.width + 50; x += 50) {
    for (let y = top - 50; y <= top + cell.height + 50; y += 50)
      if (kinds.includes(groundAt(x, y))) return true;
  }
  return false;
}

/** The tiles that a cell shows. */
function tilesIn(left: number, top: number): Point[] {
  const tiles: Point[] = [];
  for (let row = Math.floor(top / 30) - 2; row <= (top + cell.height) / 30; row++) {
    for (let column = Math.floor(left / 40) - 1; column <= (left + cell.width) / 40 + 1; column++) {
      if ((row + column) % 2 === 0) tiles.push([(row - column) / 2, (row + column) / 2]);
    }
  }
  return tiles;
}

/** How far a mark may reach from its foot: crowns upwards, shadows aside and below. */
const reach = { up: 170, aside: 75, down: 40 } as const;

export function landCell(column: number, row: number): Picture {
  const [left, top] = [column * cell.width, row * cell.height];
  const patches: string[] = [];
  const marks: Mark[] = [];
  for (let x = Math.floor(left / 250) - 1; x <= (left + cell.width) / 250 + 0.5; x++) {
    for (let y = Math.floor(top / 250) - 1; y <= (top + cell.height) / 250 + 1; y++) {
      const roll = dice(`patch${x}|${y}`);
      const warm = roll() < 0.5 ? "#cbdc86" : "#8db254";
      patches.push(
        oval(
          (x + roll()) * 250,
          (y + roll()) * 250,
          130 + roll() * 160,
          70 + roll() * 90,
          glow(`${warm}a0`, `${warm}00`),
        ),
      );
      marks.push(...growth(x, y));
    }
  }
  const seen = marks.filter(
    ({ x, y, afloat }) =>
      (afloat || isDry(x, y)) &&
      x > left - reach.aside &&
      x < left + cell.width + reach.aside &&
      y > top - reach.down &&
      y < top + cell.height + reach.up,
  );
  const tiles = tilesIn(left, top);
  const body =
    `<rect x="${left}" y="${top}" width="${cell.width}" height="${cell.height}" fill="#a9c769"/>` +
    patches.join("") +
    woods() +
    (has("~=", left, top) ? water() : "") +
    streets(tiles) +
    lawn(tiles.filter(([x, y]) => !plots().has(`${x}|${y}`))) +
    // Only near the canal, since the renderer breaks off at a soft edge that lies far outside.
    (has("-+", left, top) ? waterway() : "") +
    seen
      .sort((a, b) => a.y - b.y)
      .map(({ x, y, draw }) => put(`translate(${Math.round(x)} ${Math.round(y)})`, draw()))
      .join("");
  return {
    ...cell,
    svg: drawing(cell.width, cell.height, body, `${left} ${top} ${cell.width} ${cell.height}`),
  };
}
