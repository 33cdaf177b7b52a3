/** How a body stands in one frame. Distances in pixels, angles in degrees. */
export interface Pose {
  /** Each foot: how far ahead, and how high. The left one first. */
  feet: readonly [Foot, Foot];
  /** Each hand: how far ahead, and how high above its place at the side. */
  hands: readonly [Foot, Foot];
  rise: number;
  lean: number;
  /** Both hands are busy; otherwise the right one holds up what it carries. */
  busy?: boolean;
  /** How far what the hand holds is swung, in degrees: back, then ahead. */
  swing?: number;
  /** How far the person has fallen over, in degrees. */
  fall?: number;
}

type Foot = readonly [ahead: number, up: number];

const wave = (turn: number) => Math.sin(turn * 2 * Math.PI);
const still: Foot = [0, 0];

const stride =
  (step: number, lift: number, swing: number, lean: number) =>
  (t: number): Pose => {
    const foot = (turn: number): Foot => [step * wave(turn), lift * Math.max(0, wave(turn + 0.25))];
    const hand = (turn: number): Foot => [swing * wave(turn), Math.abs(wave(turn)) * swing * 0.25];
    return {
      feet: [foot(t), foot(t + 0.5)],
      hands: [hand(t + 0.5), hand(t)],
      rise: Math.abs(wave(t + 0.25)) * lift * 0.4,
      lean,
    };
  };

interface ActPlan {
  frames: number;
  /** Milliseconds a frame. */
  speed: number;
  /** -1 goes on for ever. */
  replay: number;
  /** The pose at a moment of the act, from 0 to 1. */
  pose(t: number): Pose;
}

/** The pose of a blow: the right hand goes back first, then it strikes. */
const blow = (t: number): Pose => {
  const back = Math.max(0, Math.min(t / 0.4, 1) - Math.max(0, (t - 0.4) / 0.15));
  const strike = t > 0.4 ? Math.max(0, 1 - Math.max(0, t - 0.7) * 3) : 0;
  return {
    feet: [
      [strike * 4, 0],
      [-strike * 3, 0],
    ],
    hands: [
      [strike * -3, 2],
      [-5 * back + 14 * strike, 14 * back + 9 * strike],
    ],
    busy: true,
    swing: 84 * strike - 34 * back,
    rise: 0,
    lean: -2 * back + 4 * strike,
  };
};

export const acts: Record<string, ActPlan> = {
  stand: {
    frames: 4,
    speed: 200,
    replay: -1,
    pose: (t) => ({
      feet: [still, still],
      hands: [
        [0, 0.5 + wave(t) / 2],
        [0, 0.5 + wave(t) / 2],
      ],
      rise: 0.5 + wave(t) / 2,
      lean: 0,
    }),
  },
  walk: { frames: 8, speed: 70, replay: -1, pose: stride(5, 3, 4.5, 0.6) },
  run: { frames: 8, speed: 53, replay: -1, pose: stride(7.5, 5, 7, 2.6) },
  attack: { frames: 8, speed: 80, replay: 1, pose: blow },
  hit: {
    frames: 3,
    speed: 90,
    replay: 1,
    pose: (t) => ({
      feet: [still, still],
      hands: [
        [4, 6],
        [4, 6],
      ],
      rise: 0,
      lean: -4 * (1 - t),
    }),
  },
  death: {
    frames: 5,
    speed: 110,
    replay: 1,
    pose: (t) => ({
      feet: [still, still],
      hands: [
        [2, 4 * t],
        [2, 4 * t],
      ],
      rise: 0,
      lean: 0,
      fall: 84 * t ** 1.6 * 1.4,
    }),
  },
};
