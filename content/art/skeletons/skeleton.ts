// How a drawn figure bends: the body on soft bones, each arm on its shoulder. The floor lies where the soles stand.
import type { Action, Mesh, SkeletonFile, Slot } from "../../../src/platform/skeleton/format";
import { actionsOf } from "./actions";
import type { Piece } from "./pieces";

/** Units of the skeleton for each unit of the drawing. */
export const SIZE = 1.5;

type Spot = readonly [x: number, y: number, ...rest: unknown[]];

/** Where a body bends, in its drawing. */
export interface Joints {
  soles: number;
  waist: number;
  shoulders: { lead: Spot; near: Spot };
  /** The side of the leading arm. */
  far: 1 | -1;
}

/** From 0 to 1 while a value goes from one end to the other. */
function soft(value: number, from: number, to: number): number {
  const share = Math.max(0, Math.min((value - from) / (to - from), 1));
  return share * share * (3 - 2 * share);
}

type Bone = "head" | "chest" | "hem" | "feet" | "lead" | "near";

/** How strongly bones hold a point of the body, by its height; each takes its share of what those before it leave. */
const holds = ({ waist, soles }: Joints): readonly (readonly [Bone, (y: number) => number])[] => [
  ["head", (y) => 1 - soft(y, -24, 22)],
  ["chest", (y) => 1 - soft(y, waist * 0.7, waist + 130)],
  ["hem", (y) => soft(y, waist, waist + 110) * (1 - soft(y, soles - 90, soles))],
  ["feet", () => 1],
];

/** The bones of the parts that don't bend. */
const stiff: Readonly<Record<string, Bone | undefined>> = {
  lead: "lead",
  near: "near",
  lids: "head",
  joy: "head",
  dismay: "head",
};

/** Parts that are hidden at rest: eyes are open then, and nobody laughs or is shaken. */
const hidden: readonly string[] = ["lids", "joy", "dismay"];

/** Few enough points for the renderer to draw many figures at once. */
const [columns, rows] = [4, 13];

export const rounded = (value: number) => Math.round(value * 1000) / 1000;

/** A mesh over a picture: evenly spaced points, row by row, and two triangles for each cell between them. */
function grid(): Mesh {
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

function softly(joints: Joints, top: number, height: number): Pick<Slot, "mesh" | "held"> {
  const mesh = grid();
  const held: Record<string, number[]> = {};
  for (let i = 1; i < mesh.points.length; i += 2) {
    let free = 1;
    for (const [bone, hold] of holds(joints)) {
      const strength = free * hold(top + (mesh.points[i] ?? 0) * height);
      free -= strength;
      held[bone] ??= [];
      held[bone].push(rounded(strength));
    }
  }
  return { mesh, held };
}

export function skeletonOf(pieces: readonly Piece[], joints: Joints): SkeletonFile {
  const { soles, waist, shoulders, far } = joints;
  const at = (x: number, y: number) => [rounded(x * SIZE), rounded((soles - y) * SIZE)] as const;

  const slots = pieces.map(({ name, inDrawing: [x, y, width, height] }): Slot => {
    const bone = stiff[name];
    return {
      name,
      box: [...at(x, y + height), width * SIZE, height * SIZE],
      ...(bone ? { held: { [bone]: 1 } } : softly(joints, y, height)),
      colour: hidden.includes(name) ? { alpha: 0 } : undefined,
    };
  });

  return {
    bones: [
      { name: "feet", at: at(0, soles) },
      { name: "hem", parent: "feet", at: at(0, waist + 40) },
      { name: "chest", parent: "feet", at: at(0, waist + 30) },
      { name: "lead", parent: "chest", at: at(shoulders.lead[0], shoulders.lead[1]) },
      { name: "near", parent: "chest", at: at(shoulders.near[0], shoulders.near[1]) },
      { name: "head", parent: "chest", at: at(0, -4) },
    ],
    slots,
    skins: { default: Object.fromEntries(slots.map(({ name }) => [name, name])) },
    actions: actionsOf(far),
  };
}

interface Puppet {
  /** Where the soles stand in the figure's drawing. */
  feet: number;
  /** Parents first, each where it turns. */
  bones: readonly (readonly [name: string, parent: string, x: number, y: number])[];
  /** Which bone holds a part; others are held by the one of their own name. */
  heldBy: Readonly<Record<string, string>>;
  /** Parts that show only in actions. */
  hidden: string;
  actions: Readonly<Record<string, Action>>;
  /** Units of the skeleton for each unit of the drawing, and units of the drawing for each unit of its pieces. */
  size?: number;
  drawn?: number;
}

/** A figure whose parts are stiff, each on its bone. */
export function puppet(pieces: readonly Piece[], body: Puppet): SkeletonFile {
  const { feet, bones, heldBy, hidden, actions, size = SIZE, drawn = 1 } = body;
  const at = (x: number, y: number) => [rounded(x * size), rounded((feet - y) * size)] as const;
  const slots = pieces.map(({ name, inDrawing }): Slot => {
    const [x, y, width, height] = inDrawing.map((value) => value * drawn) as [number, number, number, number];
    return {
      name,
      box: [...at(x, y + height), rounded(width * size), rounded(height * size)],
      held: { [heldBy[name] ?? name]: 1 },
      colour: name === hidden ? { alpha: 0 } : undefined,
    };
  });
  return {
    bones: bones.map(([name, parent, x, y]) => ({ name, ...(parent && { parent }), at: at(x, y) })),
    slots,
    skins: { default: Object.fromEntries(slots.map(({ name }) => [name, name])) },
    actions,
  };
}
