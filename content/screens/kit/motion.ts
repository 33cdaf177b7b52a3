import type { TransitionData, TransitionStep } from "../../../src/platform/kit/format";

/** The child springs up to its size; give it a pivot in its middle. */
export const popIn = (target: string, duration = 260): TransitionData => ({
  steps: [
    { at: 0, target, what: "scale", from: [0.5, 0.5], to: [1, 1], duration, ease: "backOut" },
    { at: 0, target, what: "alpha", from: 0, to: 1, duration: duration / 2 },
  ],
});

/** The child drops into its place, like somebody into a chair. */
export const dropIn = (target: string): TransitionData => ({
  steps: [
    {
      at: 0,
      target,
      what: "place",
      from: [0, -30],
      to: [0, 0],
      relative: true,
      duration: 260,
      ease: "bounceOut",
    },
    { at: 0, target, what: "alpha", from: 0, to: 1, duration: 120 },
  ],
});

/** The component unfolds from its pivot, for what opens beside a button. */
export const unfold = (duration = 160): TransitionData => ({
  steps: [
    { at: 0, what: "scale", from: [1, 0.7], to: [1, 1], duration, ease: "backOut" },
    { at: 0, what: "alpha", from: 0, to: 1, duration: duration / 2 },
  ],
});

/** The child breathes without end. */
export const breathe = (target: string, scale = 1.06, duration = 700): TransitionData => ({
  autoPlay: true,
  times: -1,
  steps: [
    { at: 0, target, what: "scale", from: [1, 1], to: [scale, scale], duration, ease: "sineInOut" },
    { at: duration, target, what: "scale", to: [1, 1], duration, ease: "sineInOut" },
  ],
});

/** The child hops and rattles once in a while; it stands on its pivot. */
export const hop = (target: string): TransitionData => ({
  times: -1,
  steps: [
    {
      at: 0,
      target,
      what: "place",
      from: [0, 0],
      to: [0, -8],
      relative: true,
      duration: 130,
      ease: "quadOut",
    },
    { at: 130, target, what: "place", to: [0, 0], relative: true, duration: 130, ease: "quadIn" },
    ...[-2, 2, -2, 0].map((to, i) => ({
      at: i * 70,
      target,
      what: "rotation" as const,
      to,
      duration: 70,
    })),
    { at: 1600, target, what: "rotation", to: 0 },
  ],
});

/** The child swings there and back again on its pivot, without end. */
export const sway = (target: string, degrees: number, duration: number): TransitionData => ({
  autoPlay: true,
  times: -1,
  steps: [
    { at: 0, target, what: "rotation", from: -degrees, to: degrees, duration, ease: "sineInOut" },
    { at: duration, target, what: "rotation", to: -degrees, duration, ease: "sineInOut" },
  ],
});

/** The child turns upside down, rests and turns back, without end. */
export const turnOver = (target: string): TransitionData => ({
  autoPlay: true,
  times: -1,
  steps: [
    { at: 400, target, what: "rotation", from: 0, to: 180, duration: 500, ease: "backInOut" },
    { at: 1300, target, what: "rotation", to: 360, duration: 500, ease: "backInOut" },
    { at: 2200, target, what: "rotation", to: 0 },
  ],
});

/** The component comes up, stays and goes: for messages that need no answer. */
export const riseAndFade = ({ rise = 40, stay = 900 } = {}): TransitionData => ({
  steps: [
    { at: 0, what: "alpha", from: 0, to: 1, duration: 180 },
    { at: 0, what: "place", from: [0, rise], to: [0, 0], relative: true, duration: 240, ease: "backOut" },
    { at: 240 + stay, what: "alpha", to: 0, duration: 260 },
    { at: 240 + stay, what: "place", to: [0, -rise], relative: true, duration: 260, ease: "quadIn" },
  ],
});

/** Introduces somebody new: the scroll "comp_name" unrolls, then "loader_quality" is stamped above it. */
export const unrollName = (at: number): TransitionStep[] => [
  { at: 0, target: "comp_name", what: "alpha", to: 0 },
  { at, target: "comp_name", what: "alpha", to: 1, duration: 120 },
  { at, target: "comp_name", what: "scale", from: [0.3, 1], to: [1, 1], duration: 320, ease: "backOut" },
  { at: 0, target: "loader_quality", what: "alpha", to: 0 },
  { at: at + 220, target: "loader_quality", what: "alpha", to: 1, duration: 100 },
  {
    at: at + 220,
    target: "loader_quality",
    what: "scale",
    from: [5, 5],
    to: [1.8, 1.8],
    duration: 240,
    ease: "quadIn",
  },
];
