// What every figure can do. The names of bones and slots are those of `skeleton.ts`.
import type { Action, BoneKeys, Colour, Keys } from "../../../src/platform/skeleton/format";

/** Evenly spaced values that come back to the first: a movement that can go round for ever. */
const round = (seconds: number, ...values: number[]): Keys =>
  [...values, values[0] ?? 0].flatMap((value, i) => [(i / values.length) * seconds, value]);

/** One colour for a moment, then the picture's own again. */
const flash = (seconds: number, shade: number): Keys => [0, 1, seconds * 0.2, shade, seconds, 1];

/** Eyes close for a moment, once or more often. */
const blink = (...moments: number[]): Record<string, Colour<Keys>> => ({
  lids: { alpha: moments.flatMap((at) => [at, 0, at + 0.05, 1, at + 0.11, 1, at + 0.19, 0]) },
});
const person = (colour: Colour<Keys>) => ({ body: colour, arms: colour });

function gait(seconds: number, hop: number): Action {
  const sway = (reach: number) => round(seconds, reach, -reach);
  return {
    seconds,
    bones: {
      feet: { y: round(seconds, 0, hop, 0, hop), turn: sway(1.6) },
      hem: { x: sway(-hop * 0.9), scaleX: round(seconds, 1, 1.03, 1, 1.03) },
      chest: { turn: sway(-1.6) },
      head: { turn: sway(-1), y: round(seconds, 0, -2, 0, -2) },
      hands: { x: sway(hop * 0.8), y: round(seconds, 0, -hop * 0.5, 0, -hop * 0.5) },
      left: { turn: sway(4) },
      right: { turn: sway(4) },
    },
  };
}

function breath(seconds: number, depth: number, ...blinks: number[]): Action {
  const rise: BoneKeys = {
    scaleY: round(seconds, 1, 1 + 0.013 * depth),
    scaleX: round(seconds, 1, 1 + 0.01 * depth),
  };
  return {
    seconds,
    bones: {
      chest: { ...rise, turn: round(seconds, 0.4 * depth, -0.1, -0.4 * depth, -0.1) },
      head: { turn: round(seconds, 1.3 * depth, 0, -1.5 * depth, -0.4), y: round(seconds, 0, 1.5 * depth) },
      hands: { y: round(seconds, 0, 4 * depth) },
      left: { turn: round(seconds, 0, -1.5 * depth, -0.4, -1.1 * depth) },
      right: { turn: round(seconds, 0, 1.1 * depth, 0.4, 1.5 * depth) },
      hem: { x: round(seconds, -2.5 * depth, 2.5 * depth) },
    },
    colours: blink(...blinks),
  };
}

export const actions: Record<string, Action> = {
  idle: breath(4, 1.5, 1.3, 3.1, 3.35),
  idle2: breath(1.6, 2.6, 0.9),
  walk: gait(0.9, 9),
  /** A greeting: the joined sleeves rise, the head bows. */
  wave: {
    seconds: 1.8,
    bones: {
      hands: { y: [0, 0, 0.45, 68, 1.1, 62, 1.8, 0], scaleX: [0, 1, 0.45, 0.88, 1.1, 0.9, 1.8, 1] },
      left: { turn: [0, 0, 0.45, -9, 1.1, -8, 1.8, 0] },
      right: { turn: [0, 0, 0.45, 9, 1.1, 8, 1.8, 0] },
      chest: {
        turn: [0, 0, 0.4, 1, 0.85, -3, 1.2, -3, 1.8, 0],
        scaleY: [0, 1, 0.35, 1.02, 0.85, 0.965, 1.2, 0.965, 1.8, 1],
      },
      head: {
        turn: [0, 0, 0.4, 2, 0.85, -7, 1.2, -7, 1.8, 0],
        y: [0, 0, 0.35, 3, 0.85, -8, 1.2, -8, 1.8, 0],
      },
    },
    colours: { lids: { alpha: [0.6, 0, 0.7, 1, 1.25, 1, 1.35, 0] } },
  },
  hit: {
    seconds: 0.5,
    bones: {
      feet: { x: [0, 0, 0.08, 22, 0.5, 0], turn: [0, 0, 0.08, -4, 0.3, 1.5, 0.5, 0] },
      head: { turn: [0, 0, 0.12, -9, 0.5, 0] },
      chest: { scaleY: [0, 1, 0.08, 0.94, 0.5, 1] },
      hands: { y: [0, 0, 0.1, 26, 0.5, 0] },
    },
    colours: {
      ...person({ green: flash(0.5, 0.4), blue: flash(0.5, 0.4) }),
      lids: { alpha: [0, 0, 0.05, 1, 0.3, 1, 0.4, 0], green: flash(0.5, 0.4), blue: flash(0.5, 0.4) },
    },
  },
  die: {
    seconds: 1.2,
    bones: {
      feet: { x: [0, 0, 0.1, -10, 0.2, 10, 0.3, -8, 0.4, 0], scaleY: [0, 1, 0.4, 0.97, 1.2, 0.3] },
      chest: { turn: [0, 0, 0.4, 3, 1, -9] },
      head: { turn: [0, 0, 0.4, 6, 0.9, -16] },
    },
    colours: {
      ...person({ alpha: [0, 1, 0.7, 1, 1.2, 0] }),
      lids: { alpha: [0.3, 0, 0.4, 1, 0.7, 1, 1.2, 0] },
    },
  },
};
