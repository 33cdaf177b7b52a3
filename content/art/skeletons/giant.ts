// How the stone giant moves. Its parts are told in the space of its drawing, where the feet stand at y 330.
import type { Action, SkeletonFile, Slot } from "../../../src/platform/skeleton/format";
import { round } from "./actions";
import type { Piece } from "./pieces";
import { rounded, SIZE } from "./skeleton";

/** Of a drawing that a person fits as well, for each of the giant's own. */
export const GIANT = 1 / SIZE;
const FEET = 330;

const bones: Readonly<Record<string, string>> = { shoulders: "chest", startled: "head" };

/** Everything sinks a little before it leaps, and shakes where it lands. */
const LANDS = 0.7;

/** Wide eyes for a while. */
const startled = (from: number, to: number) => ({
  head: { alpha: [from, 1, from + 0.02, 0, to, 0, to + 0.03, 1] },
  startled: { alpha: [from, 0, from + 0.02, 1, to, 1, to + 0.03, 0] },
});

const actions: Record<string, Action> = {
  idle: {
    seconds: 2.4,
    bones: {
      trunk: { scaleY: round(2.4, 1, 1.008) },
      chest: { y: round(2.4, 0, 6) },
      head: { y: [0, 0.2, 0.2, 0, 1.4, 5, 2.4, 0.2], turn: round(2.4, 0, 1.4, 0.4, -1) },
      raised: { turn: round(2.4, 0, -1.6), y: round(2.4, 0, 3) },
      planted: { scaleY: round(2.4, 1, 1.008) },
    },
  },
  /** It leaps and comes down on both feet. */
  idle2: {
    seconds: 1.5,
    bones: {
      feet: {
        y: [0, 0, 0.3, 0, 0.5, 70, LANDS, 0, 0.78, 10, 0.86, 0],
        x: [LANDS, 0, 0.76, -5, 0.82, 5, 0.88, -3, 0.94, 0],
        scaleY: [0, 1, 0.28, 0.94, 0.5, 1.03, LANDS, 0.93, 0.9, 1.01, 1.1, 1],
      },
      chest: { y: [0, 0, 0.28, -14, 0.5, 10, 0.74, -16, 1, 4, 1.3, 0] },
      head: {
        turn: [0, 0, 0.28, 5, 0.5, -6, 0.76, 7, 1.1, 0],
        y: [0, 0, 0.3, -8, 0.5, 8, 0.76, -14, 1.1, 0],
      },
      raised: { turn: [0, 0, 0.3, -10, 0.5, 12, 0.74, -16, 1.1, 3, 1.5, 0] },
      planted: { turn: [0, 0, 0.3, 0, 0.5, 9, LANDS, -2, 1, 0], y: [0, 0, 0.3, 0, 0.5, 12, LANDS, 0] },
    },
  },
  /** Thrown back, and not ready for it. */
  hit: {
    seconds: 0.66,
    bones: {
      feet: { y: [0, 0, 0.08, 14, 0.3, 0], turn: [0, 0, 0.08, -2, 0.34, 0.6, 0.66, 0] },
      chest: { x: [0, 0, 0.08, 8, 0.4, -2, 0.66, 0], y: [0, 0, 0.1, 8, 0.4, 0] },
      head: { turn: [0, 0, 0.1, -9, 0.3, 3, 0.66, 0], y: [0, 0, 0.1, 16, 0.34, -3, 0.66, 0] },
      raised: { turn: [0, 0, 0.12, -13, 0.4, 4, 0.66, 0] },
      planted: { turn: [0, 0, 0.12, 4, 0.4, 0] },
    },
    colours: startled(0, 0.6),
  },
  /** What was a giant is a heap of stones again. */
  die: {
    seconds: 1.5,
    bones: {
      feet: { x: [0, 0, 0.1, -8, 0.2, 8, 0.3, -6, 0.4, 0], scaleY: [0, 1, 0.4, 0.98, 1, 0.62] },
      head: { y: [0, 0, 0.4, 10, 0.95, -300, 1.05, -280, 1.15, -300], turn: [0, 0, 0.4, 6, 1, -64] },
      raised: { turn: [0, 0, 0.3, 6, 0.9, -96], y: [0.3, 0, 1, -190] },
      planted: { turn: [0, 0, 0.5, 0, 1, 38], x: [0.5, 0, 1, -40] },
      chest: { y: [0, 0, 0.4, 0, 1, -120] },
    },
    colours: {
      ...Object.fromEntries(
        ["raised", "trunk", "planted", "shoulders"].map((slot) => [slot, { alpha: [0, 1, 1.15, 1, 1.5, 0] }]),
      ),
      head: { alpha: [0, 0] },
      startled: { alpha: [0, 1, 1.15, 1, 1.5, 0] },
    },
  },
};

export function giantSkeleton(pieces: readonly Piece[]): SkeletonFile {
  /** The drawing was made smaller by as much as the figure is larger. */
  const at = (x: number, y: number) => [x, FEET - y] as const;
  const slots = pieces.map(({ name, inDrawing }): Slot => {
    const [x, y, width, height] = inDrawing.map((value) => value / GIANT) as [number, number, number, number];
    const [left, bottom] = at(x, y + height);
    return {
      name,
      box: [rounded(left), rounded(bottom), rounded(width), rounded(height)],
      held: { [bones[name] ?? name]: 1 },
      colour: name === "startled" ? { alpha: 0 } : undefined,
    };
  });
  return {
    bones: [
      { name: "feet", at: at(0, FEET) },
      { name: "trunk", parent: "feet", at: at(0, FEET) },
      { name: "chest", parent: "feet", at: at(0, 60) },
      { name: "raised", parent: "chest", at: at(200, -180) },
      { name: "planted", parent: "feet", at: at(-250, 300) },
      { name: "head", parent: "chest", at: at(0, -120) },
    ],
    slots,
    skins: { default: Object.fromEntries(slots.map(({ name }) => [name, name])) },
    actions,
  };
}
