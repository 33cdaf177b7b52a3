// How a drawn person bends: one picture on soft bones. Lengths are those of the drawing, whose face lies around
// (0, 0) and whose feet stand at 1055.
import type { Action, BoneKeys, Keys, SkeletonFile } from "../../../src/platform/skeleton/format";

const LEFT = -320;
const TOP = -240;
const WIDTH = 640;
const HEIGHT = 1370;
const FEET = 1055;
/** Pixels of the picture for each unit of the drawing. */
const SCALE = 0.7;

export const PICTURE_WIDTH = WIDTH * SCALE;
export const PICTURE_HEIGHT = HEIGHT * SCALE;

/** Few enough for the renderer to draw many figures at once. */
const COLUMNS = 6;
const ROWS = 13;

/** From 0 to 1 while a value goes from one end to the other. */
function soft(value: number, from: number, to: number): number {
  const share = Math.max(0, Math.min((value - from) / (to - from), 1));
  return share * share * (3 - 2 * share);
}
const between = (value: number, from: number, to: number, edge: number) =>
  soft(value, from, from + edge) * (1 - soft(value, to - edge, to));

/** Each takes its share of what those before it leave; the feet hold the rest. */
const holds: Readonly<Record<string, (x: number, y: number) => number>> = {
  head: (_, y) => 1 - soft(y, 80, 200),
  hands: (x, y) => between(x, -170, 170, 110) * between(y, 380, 800, 150),
  left: (x, y) => soft(-x, 60, 200) * between(y, 200, 860, 240),
  right: (x, y) => soft(x, 60, 200) * between(y, 200, 860, 240),
  chest: (_, y) => 1 - soft(y, 330, 700),
  hem: (_, y) => between(y, 480, 1110, 260),
  feet: () => 1,
};

function held(): Record<string, number[]> {
  const strengths: Record<string, number[]> = {};
  for (let row = 0; row <= ROWS; row++) {
    for (let column = 0; column <= COLUMNS; column++) {
      const x = LEFT + (column / COLUMNS) * WIDTH;
      const y = TOP + (row / ROWS) * HEIGHT;
      let left = 1;
      for (const [bone, hold] of Object.entries(holds)) {
        const strength = left * hold(x, y);
        left -= strength;
        strengths[bone] ??= [];
        strengths[bone].push(Math.round(strength * 1000) / 1000);
      }
    }
  }
  return strengths;
}

const at = (x: number, y: number) => [x * SCALE, (y - FEET) * SCALE] as const;

/** Evenly spaced values that come back to the first: a movement that can go round for ever. */
const round = (seconds: number, ...values: number[]): Keys =>
  [...values, values[0] ?? 0].flatMap((value, i) => [(i / values.length) * seconds, value]);

/** One colour for a moment, then the picture's own again. */
const flash = (seconds: number, shade: number): Keys => [0, 1, seconds * 0.2, shade, seconds, 1];

function gait(seconds: number, hop: number): Action {
  const sway = (reach: number) => round(seconds, -reach, reach);
  return {
    seconds,
    bones: {
      feet: { y: round(seconds, 0, -hop, 0, -hop), turn: sway(1.6) },
      hem: { x: sway(hop * 0.9), scaleX: round(seconds, 1, 1.03, 1, 1.03) },
      chest: { turn: round(seconds, 1.6, -1.6) },
      head: { turn: round(seconds, 1, -1), y: round(seconds, 0, 2, 0, 2) },
      left: { turn: sway(4) },
      right: { turn: sway(4) },
    },
  };
}

function breath(seconds: number, depth: number): Action {
  const rise: BoneKeys = {
    scaleY: round(seconds, 1, 1 + 0.013 * depth),
    scaleX: round(seconds, 1, 1 + 0.01 * depth),
  };
  return {
    seconds,
    bones: {
      chest: { ...rise, turn: round(seconds, -0.4 * depth, 0.1, 0.4 * depth, 0.1) },
      head: { turn: round(seconds, -1.3 * depth, 0, 1.5 * depth, 0.4), y: round(seconds, 0, -1.5 * depth) },
      hands: { y: round(seconds, 0, -3 * depth) },
      left: { turn: round(seconds, 0, 1.5 * depth, 0.4, 1.1 * depth) },
      right: { turn: round(seconds, 0, -1.1 * depth, -0.4, -1.5 * depth) },
      hem: { x: round(seconds, -2.5 * depth, 2.5 * depth) },
    },
  };
}

const actions: Record<string, Action> = {
  idle: breath(4, 1.5),
  idle2: breath(1.6, 2.6),
  walk: gait(0.9, 9),
  /** A greeting: the joined sleeves rise, the head bows. */
  wave: {
    seconds: 1.8,
    bones: {
      hands: { y: [0, 0, 0.45, -54, 1.1, -48, 1.8, 0], scaleX: [0, 1, 0.45, 1.06, 1.8, 1] },
      left: { turn: [0, 0, 0.45, 9, 1.1, 8, 1.8, 0] },
      right: { turn: [0, 0, 0.45, -9, 1.1, -8, 1.8, 0] },
      chest: {
        turn: [0, 0, 0.4, -1, 0.85, 3, 1.2, 3, 1.8, 0],
        scaleY: [0, 1, 0.35, 1.02, 0.85, 0.965, 1.2, 0.965, 1.8, 1],
      },
      head: {
        turn: [0, 0, 0.4, -2, 0.85, 7, 1.2, 7, 1.8, 0],
        y: [0, 0, 0.35, -3, 0.85, 8, 1.2, 8, 1.8, 0],
      },
    },
  },
  hit: {
    seconds: 0.5,
    bones: {
      feet: { x: [0, 0, 0.08, 22, 0.5, 0], turn: [0, 0, 0.08, 4, 0.3, -1.5, 0.5, 0] },
      head: { turn: [0, 0, 0.12, 9, 0.5, 0] },
      chest: { scaleY: [0, 1, 0.08, 0.94, 0.5, 1] },
    },
    colours: { body: { green: flash(0.5, 0.4), blue: flash(0.5, 0.4) } },
  },
  die: {
    seconds: 1.2,
    bones: {
      feet: { x: [0, 0, 0.1, -10, 0.2, 10, 0.3, -8, 0.4, 0], scaleY: [0, 1, 0.4, 0.97, 1.2, 0.3] },
      chest: { turn: [0, 0, 0.4, -3, 1, 9] },
      head: { turn: [0, 0, 0.4, -6, 0.9, 16] },
    },
    colours: { body: { alpha: [0, 1, 0.7, 1, 1.2, 0] } },
  },
};

export const body: SkeletonFile = {
  bones: [
    { name: "feet", at: at(0, FEET) },
    { name: "hem", parent: "feet", at: at(0, 520) },
    { name: "chest", parent: "feet", at: at(0, 560) },
    { name: "hands", parent: "chest", at: at(0, 560) },
    { name: "left", parent: "chest", at: at(-125, 190) },
    { name: "right", parent: "chest", at: at(125, 190) },
    { name: "head", parent: "chest", at: at(0, 130) },
  ],
  slots: [
    {
      name: "body",
      box: [...at(LEFT, TOP), PICTURE_WIDTH, PICTURE_HEIGHT],
      columns: COLUMNS,
      rows: ROWS,
      held: held(),
    },
  ],
  skins: { default: { body: "body" } },
  actions,
};
