import type { TransitionData } from "../../../src/platform/kit/format";

/** The child springs up to its size; give it a pivot in its middle. */
export const popIn = (target: string, duration = 260): TransitionData => ({
  steps: [
    { at: 0, target, what: "scale", from: [0.5, 0.5], to: [1, 1], duration, ease: "backOut" },
    { at: 0, target, what: "alpha", from: 0, to: 1, duration: duration / 2 },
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
