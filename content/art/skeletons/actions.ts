// What every figure can do. The names of bones and slots are those of `skeleton.ts`.
import type { Action, BoneKeys, Colour, Keys } from "../../../src/platform/skeleton/format";

/** Evenly spaced values that come back to the first: a movement that can go round for ever. */
export const round = (seconds: number, ...values: number[]): Keys =>
  [...values, values[0] ?? 0].flatMap((value, i) => [(i / values.length) * seconds, value]);

/** One colour for a moment, then the picture's own again. */
const flash = (seconds: number, shade: number): Keys => [0, 1, seconds * 0.2, shade, seconds, 1];

/** Eyes close for a moment, once or more often. */
export const blink = (...moments: number[]): Record<string, Colour<Keys>> => ({
  lids: { alpha: moments.flatMap((at) => [at, 0, at + 0.05, 1, at + 0.11, 1, at + 0.19, 0]) },
});
const person = (colour: Colour<Keys>) => ({ body: colour, lead: colour, near: colour });

/** Makes an action from turns that are given for a leading arm at the right, which rises counterclockwise. */
type Plan = (turned: (...keys: number[]) => Keys) => Action;

const gait =
  (seconds: number, hop: number): Plan =>
  (turned) => {
    const sway = (reach: number) => round(seconds, reach, -reach);
    return {
      seconds,
      bones: {
        feet: { y: round(seconds, 0, hop, 0, hop), turn: sway(1.6) },
        hem: { x: sway(-hop * 0.9), scaleX: round(seconds, 1, 1.03, 1, 1.03) },
        chest: { turn: sway(-1.6) },
        head: { turn: sway(-1), y: round(seconds, 0, -2, 0, -2) },
        lead: { turn: turned(...sway(4)) },
        near: { turn: turned(...sway(6)) },
      },
    };
  };

const breath =
  (seconds: number, depth: number, ...blinks: number[]): Plan =>
  (turned) => {
    const rise: BoneKeys = {
      scaleY: round(seconds, 1, 1 + 0.011 * depth),
      scaleX: round(seconds, 1, 1 + 0.008 * depth),
    };
    return {
      seconds,
      bones: {
        chest: { ...rise, turn: round(seconds, 0.4 * depth, -0.1, -0.4 * depth, -0.1) },
        head: { turn: round(seconds, 1.1 * depth, 0, -1.3 * depth, -0.4), y: round(seconds, 0, 1.2 * depth) },
        lead: { turn: turned(...round(seconds, 0, 1.5 * depth, 0.6, 1.1 * depth)) },
        near: { turn: turned(...round(seconds, 0, 0.9 * depth)) },
        hem: { x: round(seconds, -2.5 * depth, 2.5 * depth) },
      },
      colours: blink(...blinks),
    };
  };

const plans: Record<string, Plan> = {
  idle: breath(4, 1.5, 1.3, 3.1, 3.35),
  idle2: breath(1.6, 2.6, 0.9),
  walk: gait(0.9, 9),
  /** A greeting: the hand waves twice, the head bows. */
  wave: (turned) => ({
    seconds: 1.8,
    bones: {
      lead: { turn: turned(0, 0, 0.3, 16, 0.55, 4, 0.8, 16, 1.05, 5, 1.4, 8, 1.8, 0) },
      near: { turn: turned(0, 0, 0.5, -4, 1.3, -4, 1.8, 0) },
      chest: {
        turn: turned(0, 0, 0.4, 1, 0.95, -4, 1.25, -4, 1.8, 0),
        scaleY: [0, 1, 0.35, 1.02, 0.95, 0.975, 1.25, 0.975, 1.8, 1],
      },
      head: { turn: turned(0, 0, 0.4, 3, 0.95, -8, 1.25, -8, 1.8, 0) },
    },
    colours: { lids: { alpha: [0.8, 0, 0.9, 1, 1.3, 1, 1.4, 0] } },
  }),
  /** For a gift: a little leap, and the face laughs for a while. */
  joy: (turned) => ({
    seconds: 1.8,
    bones: {
      feet: { y: [0, 0, 0.16, 26, 0.32, 0, 0.44, 12, 0.56, 0], scaleY: [0, 1, 0.32, 0.98, 0.4, 1] },
      chest: { turn: turned(0, 0, 0.3, 2.5, 1.4, 1.5, 1.8, 0) },
      head: { turn: turned(0, 0, 0.25, -5, 0.7, 4, 1.2, -3, 1.8, 0) },
      lead: { turn: turned(0, 0, 0.2, -9, 0.5, 4, 0.8, -5, 1.8, 0) },
      hem: { x: [0, 0, 0.2, -7, 0.45, 6, 0.7, -3, 1, 0] },
    },
    colours: { joy: { alpha: [0, 0, 0.12, 1, 1.55, 1, 1.75, 0] } },
  }),
  /** Makes a point: leans towards the other one, and the hand underlines it twice. */
  argue: (turned) => ({
    seconds: 1.5,
    bones: {
      feet: { x: turned(0, 0, 0.16, 16, 1.1, 14, 1.5, 0) },
      chest: { turn: turned(0, 0, 0.16, -6, 0.5, -4.5, 0.7, -6.5, 1.1, -5, 1.5, 0) },
      head: { turn: turned(0, 0, 0.16, 4, 0.5, -1, 0.7, 4, 1.1, 1, 1.5, 0) },
      lead: { turn: turned(0, 0, 0.16, 20, 0.32, 2, 0.55, 17, 0.7, 1, 1.1, 8, 1.5, 0) },
      hem: { x: turned(0, 0, 0.2, -8, 0.6, 3, 1.5, 0) },
    },
  }),
  /** Has no answer: starts back with the hands up and trembles. */
  shaken: (turned) => ({
    seconds: 1.7,
    bones: {
      feet: { x: turned(0, 0, 0.09, -26, 0.3, -16, 1.3, -14, 1.7, 0) },
      chest: {
        turn: turned(0, 0, 0.09, 10, 0.35, 6, 0.7, 7.5, 1.3, 6, 1.7, 0),
        scaleY: [0, 1, 0.09, 0.95, 0.3, 1.01, 1.7, 1],
      },
      head: { turn: turned(0, 0, 0.12, 8, 0.4, 1, 0.6, 5, 0.8, 1, 1, 5, 1.3, 2, 1.7, 0) },
      lead: { turn: turned(0, 0, 0.14, 8, 0.4, -2, 0.6, 4, 0.8, -3, 1.3, -1, 1.7, 0) },
      near: { turn: turned(0, 0, 0.14, -16, 0.5, -11, 1.3, -12, 1.7, 0) },
      hem: { x: turned(0, 0, 0.15, 9, 0.5, -4, 1.7, 0) },
    },
    colours: { dismay: { alpha: [0, 0, 0.06, 1, 1.5, 1, 1.66, 0] } },
  }),
  /** The arm goes back over the shoulder, then everything falls into the blow. */
  attack: (turned) => ({
    seconds: 0.8,
    bones: {
      lead: { turn: turned(0, 0, 0.25, 13, 0.38, -42, 0.5, -34, 0.8, 0) },
      near: { turn: turned(0, 0, 0.25, -6, 0.38, 10, 0.8, 0) },
      chest: { turn: turned(0, 0, 0.25, 5, 0.38, -9, 0.55, -7, 0.8, 0) },
      head: { turn: turned(0, 0, 0.25, 3, 0.38, 5, 0.8, 0) },
      feet: { x: turned(0, 0, 0.25, -12, 0.38, 34, 0.55, 28, 0.8, 0) },
      hem: { x: turned(0, 0, 0.25, 8, 0.42, -14, 0.8, 0) },
    },
    events: [[0.36, "hit"]],
  }),
  hit: (turned) => ({
    seconds: 0.5,
    bones: {
      feet: { x: turned(0, 0, 0.08, -22, 0.5, 0), turn: turned(0, 0, 0.08, 4, 0.3, -1.5, 0.5, 0) },
      head: { turn: turned(0, 0, 0.12, 9, 0.5, 0) },
      chest: { scaleY: [0, 1, 0.08, 0.94, 0.5, 1] },
      lead: { turn: turned(0, 0, 0.1, 12, 0.5, 0) },
    },
    colours: {
      ...person({ green: flash(0.5, 0.4), blue: flash(0.5, 0.4) }),
      lids: { alpha: [0, 0, 0.05, 1, 0.3, 1, 0.4, 0], green: flash(0.5, 0.4), blue: flash(0.5, 0.4) },
    },
  }),
  die: (turned) => ({
    seconds: 1.2,
    bones: {
      feet: { x: [0, 0, 0.1, -10, 0.2, 10, 0.3, -8, 0.4, 0], scaleY: [0, 1, 0.4, 0.97, 1.2, 0.3] },
      chest: { turn: turned(0, 0, 0.4, 3, 1, -9) },
      head: { turn: turned(0, 0, 0.4, 6, 0.9, -16) },
      lead: { turn: turned(0, 0, 0.5, -20, 1, -40) },
    },
    colours: {
      ...person({ alpha: [0, 1, 0.7, 1, 1.2, 0] }),
      lids: { alpha: [0.3, 0, 0.4, 1, 0.7, 1, 1.2, 0] },
    },
  }),
};

/** The actions of somebody whose leading arm is at the left (-1) or the right (1). */
export function actionsOf(side: 1 | -1): Record<string, Action> {
  const turned = (...keys: number[]) => keys.map((value, i) => (i % 2 ? value * side : value));
  return Object.fromEntries(Object.entries(plans).map(([name, plan]) => [name, plan(turned)]));
}
