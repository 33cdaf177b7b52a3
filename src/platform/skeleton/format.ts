/** Values over time: [seconds, value, seconds, value …]. Between two of them a value eases from one to the next. */
export type Keys = readonly number[];

/** What an action does to a bone; `x` and `y` in pixels, `turn` in degrees. */
export interface BoneKeys {
  x?: Keys;
  y?: Keys;
  turn?: Keys;
  scaleX?: Keys;
  scaleY?: Keys;
}

/** Each from 0 to 1. */
export interface ColourKeys {
  red?: Keys;
  green?: Keys;
  blue?: Keys;
  alpha?: Keys;
}

export interface Action {
  seconds: number;
  bones?: Readonly<Record<string, BoneKeys>>;
  /** By slot. */
  colours?: Readonly<Record<string, ColourKeys>>;
  /** Names that are called out on the way, in order of time. */
  events?: readonly (readonly [seconds: number, name: string])[];
}

/**
 * A picture that bends: a grid of points over it, each held by bones. Everything stands in the space of the whole
 * figure at rest, whose origin is between the feet; y points down.
 */
export interface Slot {
  name: string;
  box: readonly [x: number, y: number, width: number, height: number];
  columns: number;
  rows: number;
  /** For each bone how strongly it holds each point, row by row; together they make 1. One number is for all points. */
  held: Readonly<Record<string, number | readonly number[]>>;
  blend?: "add";
}

/** A figure: what it is made of and what it can do. */
export interface SkeletonFile {
  /** Parents first. */
  bones: readonly { name: string; parent?: string; at: readonly [x: number, y: number] }[];
  /** From back to front. */
  slots: readonly Slot[];
  /** The picture of each slot, by skin. A slot without one doesn't show. */
  skins: Readonly<Record<string, Readonly<Record<string, string>>>>;
  actions: Readonly<Record<string, Action>>;
}
