// How the stone giant moves, and beasts as large as it. Their feet stand at y 330 of their drawings.
import type { Action, SkeletonFile } from "../../../src/platform/skeleton/format";
import { round } from "./actions";
import type { Piece } from "./pieces";
import { puppet, SIZE } from "./skeleton";

/** Units of a person's drawing for each unit of the giant's. */
export const GIANT = 1 / SIZE;
const FEET = 330;
const large = { feet: FEET, size: 1, drawn: SIZE, hidden: "startled" };

/** When the giant lands after a leap, in seconds: everything shakes then. */
const LANDS = 0.7;

/** Wide eyes for a while. */
const startled = (from: number, to: number) => ({
  head: { alpha: [from, 1, from + 0.02, 0, to, 0, to + 0.03, 1] },
  startled: { alpha: [from, 0, from + 0.02, 1, to, 1, to + 0.03, 0] },
});

const giantActions: Record<string, Action> = {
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
  /** The giant leaps and comes down on both feet. */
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

const breath = (rise: number) => ({ scaleY: round(3, 1, 1 + rise), scaleX: round(3, 1, 1 + rise / 2) });

const wildActions: Record<string, Action> = {
  /** The giant waves with its paw, and rocks what it holds. */
  idle: {
    seconds: 3,
    bones: {
      trunk: breath(0.014),
      tail: { turn: round(3, 3, -4, 2, -3) },
      head: { turn: round(3, 1.6, 0, -2, -0.4), y: round(3, 0, 4) },
      raised: { turn: round(3, 0, -5, 2, -3) },
      held: { turn: round(3, 0, 2) },
    },
  },
  hit: {
    seconds: 0.6,
    bones: {
      feet: { x: [0, 0, 0.08, 18, 0.4, 0], turn: [0, 0, 0.08, -4, 0.3, 1.4, 0.6, 0] },
      trunk: { scaleY: [0, 1, 0.08, 0.95, 0.26, 1.02, 0.5, 1] },
      tail: { turn: [0, 0, 0.14, 12, 0.4, -5, 0.6, 0] },
      head: { turn: [0, 0, 0.1, -10, 0.34, 4, 0.6, 0] },
      raised: { turn: [0, 0, 0.12, 20, 0.4, -5, 0.6, 0] },
      held: { turn: [0, 0, 0.12, -9, 0.4, 2, 0.6, 0] },
    },
    colours: startled(0, 0.55),
  },
  /** The giant has had enough, turns on its heel and hops away. */
  die: {
    seconds: 1.3,
    bones: {
      feet: {
        y: [0, 0, 0.14, 46, 0.3, 0, 0.46, 34, 0.62, 0, 0.8, 30, 0.96, 0, 1.14, 24, 1.3, 0],
        x: [0, 0, 0.3, 0, 1.3, 330],
        scaleX: [0, 1, 0.3, 1, 0.4, -1, 1.3, -0.72],
        scaleY: [0, 1, 0.3, 1, 1.3, 0.72],
      },
      raised: { turn: round(1.3, 0, -24, 10, -24, 10, -24) },
      head: { turn: round(1.3, 0, 6, -6, 6, -6) },
    },
    colours: {
      ...Object.fromEntries(
        ["tail", "raised", "trunk", "held"].map((slot) => [slot, { alpha: [0, 1, 0.95, 1, 1.3, 0] }]),
      ),
      head: { alpha: [0, 0] },
      startled: { alpha: [0, 1, 0.95, 1, 1.3, 0] },
    },
  },
};

export const giantSkeleton = (pieces: readonly Piece[]): SkeletonFile =>
  puppet(pieces, {
    ...large,
    bones: [
      ["feet", "", 0, FEET],
      ["trunk", "feet", 0, FEET],
      ["chest", "feet", 0, 60],
      ["raised", "chest", 200, -180],
      ["planted", "feet", -250, 300],
      ["head", "chest", 0, -120],
    ],
    heldBy: { shoulders: "chest", startled: "head" },
    actions: giantActions,
  });

export const wildSkeleton = (pieces: readonly Piece[]): SkeletonFile =>
  puppet(pieces, {
    ...large,
    bones: [
      ["feet", "", 0, FEET],
      ["trunk", "feet", 0, FEET],
      ["tail", "trunk", 130, 230],
      ["raised", "trunk", -130, -50],
      ["held", "trunk", 180, -60],
      ["head", "trunk", 0, -110],
    ],
    heldBy: { startled: "head" },
    actions: wildActions,
  });
