// How hands are held: with a thing, or resting. All is given for the left half of the picture; the other mirrors it.
import type { Build, Spot } from "./builds";
import type { HandKind } from "./hand";
import { ovalAt } from "./sections";

export interface Hold {
  /** Where the wrist is: out, down and ahead. */
  at(build: Build): Spot;
  /** Where the elbow goes. */
  bend?: Spot;
  hand: HandKind;
  /** Degrees: where the fingers point. */
  point: number;
  thumb: 1 | -1;
  /** From the wrist to where a thing is gripped. */
  palm?: number;
  /** The arm is behind the trunk. */
  behind?: boolean;
}

/** A place in arm's lengths from the shoulder. */
const reach =
  (out: number, down: number, ahead: number) =>
  ({ shoulder, upperArm, forearm }: Build): Spot => {
    const arm = upperArm + forearm;
    return [shoulder[0] + out * arm, shoulder[1] + down * arm, shoulder[2] + ahead * arm];
  };

/** A place on the trunk: aside in its half widths, down in shares of the way to the belt, and off the surface. */
const touch =
  (aside: number, down: number, off: number) =>
  (build: Build): Spot => {
    const y = build.waist * down;
    const [half, front, back] = ovalAt(build.rings, y);
    const middle = (front + back) / 2;
    const surface = middle + (front - middle) * Math.sqrt(Math.max(0, 1 - Math.min(1, aside) ** 2));
    return [aside * half + Math.max(0, aside - 0.9) * 60, y, surface + off];
  };

export const holds = {
  // With a thing.
  /** Beside the head. */
  raised: { at: reach(0.3, -0.08, 0.28), bend: [0.6, 1, 0], hand: "fist", point: -98, thumb: 1, palm: 15 },
  /** Swung over the shoulder. */
  brandished: {
    at: reach(0.12, -0.3, 0.28),
    bend: [0.9, 1, 0],
    hand: "fist",
    point: -76,
    thumb: 1,
    palm: 20,
  },
  /** Standing on the ground beside its bearer. */
  planted: { at: reach(0.28, 0.06, 0.37), hand: "fist", point: -60, thumb: 1, palm: 15 },
  /** Across the breast and over the shoulder. */
  shouldered: { at: reach(-0.13, 0.18, 0.4), hand: "fist", point: -40, thumb: 1, palm: 16 },
  /** On the palm, or held out. */
  shown: { at: reach(0.3, 0, 0.4), hand: "open", point: -100, thumb: 1, palm: 38 },
  offered: { at: reach(0.32, 0.02, 0.38), hand: "cup", point: -94, thumb: 1, palm: 32 },
  perched: { at: reach(0.3, -0.06, 0.35), hand: "fist", point: 190, thumb: -1, palm: 14 },
  /** Hanging from a raised hand. */
  hung: { at: reach(0.25, 0.02, 0.4), hand: "fist", point: -158, thumb: 1, palm: 15 },
  carried: { at: reach(0.15, 0.48, 0.24), hand: "fist", point: 82, thumb: 1, palm: 14 },
  pinched: { at: reach(0.02, -0.04, 0.42), hand: "pinch", point: -86, thumb: 1, palm: 40 },
  cradled: { at: reach(-0.2, 0.48, 0.44), hand: "cup", point: -20, thumb: 1, palm: 14 },
  lowered: { at: reach(0.15, 0.5, 0.29), hand: "fist", point: -124, thumb: 1, palm: 18 },
  drawn: {
    at: reach(0.21, 0.44, 0.07),
    bend: [0.8, 0.5, -0.6],
    hand: "fist",
    point: 120,
    thumb: -1,
    palm: 8,
  },
  played: { at: reach(0.06, -0.2, 0.4), bend: [1, 0.6, 0], hand: "rest", point: -40, thumb: 1, palm: 24 },
  onShoulder: { at: reach(0.1, -0.3, 0.14), bend: [1, 0.7, 0], hand: "open", point: -96, thumb: 1, palm: 20 },
  /** Long things before the breast, in both arms. */
  embraced: { at: touch(0.75, 0.42, 34), hand: "rest", point: -18, thumb: -1 },
  embracing: { at: touch(0.1, 0.84, 38), hand: "rest", point: -26, thumb: 1 },
  /** Round things before the breast, from below. */
  borne: { at: touch(0.72, 0.86, 34), hand: "cup", point: 4, thumb: 1 },
  bearing: { at: touch(0.5, 0.98, 40), hand: "cup", point: -4, thumb: 1 },

  // At rest.
  hip: { at: touch(1.12, 0.98, 22), bend: [1, 0.1, -0.5], hand: "fist", point: 14, thumb: -1 },
  belt: { at: touch(0.82, 0.92, 16), hand: "rest", point: 10, thumb: 1 },
  belly: { at: touch(0.2, 0.72, 8), hand: "rest", point: 4, thumb: 1 },
  breast: { at: touch(0.1, 0.42, 22), hand: "rest", point: -24, thumb: 1 },
  back: { at: touch(0.3, 0.9, -90), bend: [1, 0.2, -0.8], hand: "fist", point: 20, thumb: 1, behind: true },
  down: { at: reach(0.14, 0.92, 0.12), hand: "rest", point: 96, thumb: 1 },
  open: { at: reach(0.36, 0.3, 0.3), hand: "open", point: -150, thumb: 1 },
  greeting: { at: reach(0.46, 0.12, 0.18), hand: "open", point: 210, thumb: -1 },
  halting: { at: reach(0.4, 0.06, 0.36), bend: [0.4, 1, -0.2], hand: "open", point: -128, thumb: 1 },
  stroking: { at: reach(-0.24, 0.02, 0.42), hand: "pinch", point: -50, thumb: 1 },
} as const satisfies Record<string, Hold>;

export type HoldName = keyof typeof holds;

/** The other hand's hold, and where the thing lies before the breast, as a share of the way from neck to belt. */
export const twoHanded: Partial<Record<HoldName, { other: HoldName; height: number }>> = {
  embraced: { other: "embracing", height: 0.5 },
  borne: { other: "bearing", height: 0.56 },
};
