// How a drawn figure bends: its pictures on soft bones. Heights are those of a grown-up's drawing, whose face lies
// around (0, 0) and whose feet stand at 1055.
import type { Mesh, SkeletonFile, Slot } from "../../../src/platform/skeleton/format";
import type { Layers } from "../people/figure";
import { actions } from "./actions";
import { type Pieces, SCALE } from "./pieces";

const FEET = 1055;

/** Children have shorter bodies: where a height of a grown-up lies in their drawing. */
const short = { lift: 292, scale: 0.725 };
const tall = { lift: 0, scale: 1 };

/** From 0 to 1 while a value goes from one end to the other. */
function soft(value: number, from: number, to: number): number {
  const share = Math.max(0, Math.min((value - from) / (to - from), 1));
  return share * share * (3 - 2 * share);
}
const between = (value: number, from: number, to: number, edge: number) =>
  soft(value, from, from + edge) * (1 - soft(value, to - edge, to));

type Hold = (x: number, y: number) => number;

const head: Hold = (_, y) => 1 - soft(y, 80, 200);
const chest: Hold = (_, y) => 1 - soft(y, 330, 700);
const hem: Hold = (_, y) => between(y, 480, 1110, 260);
const left: Hold = (x, y) => soft(-x, 60, 200) * between(y, 200, 860, 240);
const right: Hold = (x, y) => left(-x, y);
const hands: Hold = (_, y) => soft(y, 190, 430) * (1 - soft(y, 700, 980));
const feet: Hold = () => 1;

/** Each bone takes its share of what those before it leave. */
const holds: Record<keyof Layers | "inOne", Readonly<Record<string, Hold>>> = {
  inOne: { head, left, right, chest, hem, feet },
  body: { head, chest, hem, feet },
  arms: { hands, left, right, chest, hem, feet },
  lids: { head, chest, feet },
};

/** Few enough points for the renderer to draw many figures at once. */
const grids: Record<keyof Layers, readonly [columns: number, rows: number]> = {
  body: [6, 13],
  arms: [6, 9],
  lids: [1, 1],
};

const rounded = (value: number) => Math.round(value * 1000) / 1000;

/** Points evenly over a picture, row by row, and two triangles for each cell between them. */
function gridOf([columns, rows]: readonly [number, number]): Mesh {
  const points: number[] = [];
  const triangles: number[] = [];
  for (let row = 0; row <= rows; row++) {
    for (let column = 0; column <= columns; column++) {
      points.push(rounded(column / columns), rounded(row / rows));
      if (row === rows || column === columns) continue;
      const corner = row * (columns + 1) + column;
      const below = corner + columns + 1;
      triangles.push(corner, corner + 1, below, corner + 1, below + 1, below);
    }
  }
  return { points, triangles };
}

export function skeletonOf(pieces: Pieces, isChild: boolean): SkeletonFile {
  const { lift, scale } = isChild ? short : tall;
  const at = (x: number, y: number) => [rounded(x * SCALE), rounded((FEET - y) * SCALE)] as const;
  const joint = (x: number, y: number) => at(x, lift + y * scale);

  const slots = Object.entries(pieces).map(([key, { inDrawing }]): Slot => {
    const name = key as keyof Layers;
    const [x, y, width, height] = inDrawing;
    const mesh = gridOf(grids[name]);
    const held: Record<string, number[]> = {};
    for (let i = 0; i < mesh.points.length; i += 2) {
      const [shareX = 0, shareY = 0] = mesh.points.slice(i, i + 2);
      let free = 1;
      for (const [bone, hold] of Object.entries(holds[pieces.arms ? name : "inOne"])) {
        const strength = free * hold(x + shareX * width, (y + shareY * height - lift) / scale);
        free -= strength;
        held[bone] ??= [];
        held[bone].push(rounded(strength));
      }
    }
    return {
      name,
      box: [...at(x, y + height), width * SCALE, height * SCALE],
      mesh,
      held,
      // Eyes are open at rest.
      colour: name === "lids" ? { alpha: 0 } : undefined,
    };
  });

  return {
    bones: [
      { name: "feet", at: joint(0, FEET) },
      { name: "hem", parent: "feet", at: joint(0, 520) },
      { name: "chest", parent: "feet", at: joint(0, 560) },
      { name: "hands", parent: "chest", at: joint(0, 560) },
      { name: "left", parent: "chest", at: joint(-125, 190) },
      { name: "right", parent: "chest", at: joint(125, 190) },
      { name: "head", parent: "chest", at: joint(0, 130) },
    ],
    slots,
    skins: { default: Object.fromEntries(slots.map(({ name }) => [name, name])) },
    actions,
  };
}
