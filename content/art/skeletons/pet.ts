// How a pet moves: it breathes, looks about, wags its tail and rolls its ball.
import type { Action, SkeletonFile } from "../../../src/platform/skeleton/format";
import type { petJoints } from "../pets";
import { FEET } from "../pets/Pet";
import { blink, round } from "./actions";
import type { Piece } from "./pieces";
import { puppet } from "./skeleton";

/** The bones that hold the slots; paw and tail turn with the trunk. */
const bones: Readonly<Record<string, string>> = { body: "trunk", breast: "trunk", lids: "head" };

const actions: Record<string, Action> = {
  idle: {
    seconds: 4.8,
    bones: {
      tail: { turn: round(4.8, 5, -5, 5, -5) },
      trunk: { scaleY: round(4.8, 1, 1.014, 1, 1.014), scaleX: round(4.8, 1, 1.006, 1, 1.006) },
      head: { turn: round(4.8, 1.6, 0, -1.8, -0.4), y: round(4.8, 0, 3, 0, 3) },
      limb: { turn: round(4.8, 0, 3.5, 0, 1.5) },
      toy: { x: round(4.8, 0, -12, 0, -5), turn: round(4.8, 0, 12, 0, 5) },
    },
    colours: blink(0.8, 4.1, 4.4),
  },
  /** For a new level: it leaps, and throws its ball. */
  joy: {
    seconds: 1.4,
    bones: {
      feet: { y: [0, 0, 0.12, -4, 0.32, 34, 0.52, 0, 0.66, 14, 0.8, 0] },
      trunk: { scaleY: [0, 1, 0.12, 0.94, 0.32, 1.05, 0.52, 0.95, 0.66, 1.02, 0.8, 1] },
      tail: { turn: [0, 0, 0.2, 14, 0.4, -12, 0.6, 12, 0.8, -9, 1, 7, 1.4, 0] },
      head: { turn: [0, 0, 0.3, -6, 0.6, 5, 0.9, -3, 1.4, 0] },
      limb: { turn: [0, 0, 0.16, 8, 0.34, -26, 0.8, -16, 1.2, 0] },
      toy: { y: [0, 0, 0.2, 0, 0.55, 210, 0.9, 0, 1, 26, 1.12, 0], turn: [0, 0, 0.2, 0, 1.12, 360] },
    },
    colours: { lids: { alpha: [0.24, 0, 0.32, 1, 0.9, 1, 1, 0] } },
  },
};

export const petSkeleton = (
  pieces: readonly Piece[],
  { tail, limb, neck, toy }: ReturnType<typeof petJoints>,
): SkeletonFile =>
  puppet(pieces, {
    feet: FEET,
    bones: [
      ["feet", "", 0, FEET],
      ["trunk", "feet", 0, FEET],
      ["tail", "trunk", ...tail],
      ["limb", "trunk", ...limb],
      ["head", "trunk", ...neck],
      ["toy", "", ...toy],
    ],
    heldBy: bones,
    hidden: "lids",
    actions,
  });
