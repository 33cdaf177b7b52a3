// A figure as its file tells it. Everything stands in the space of the whole figure at rest: the origin lies between
// the feet, x points to the right, y upwards; turns run counterclockwise.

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

/** Each from 0 to 1; what is missing counts as 1. */
export interface Colour<Value> {
  red?: Value;
  green?: Value;
  blue?: Value;
  alpha?: Value;
}

export interface Action {
  seconds: number;
  bones?: Readonly<Record<string, BoneKeys>>;
  /** By slot; they take the place of its own colour. */
  colours?: Readonly<Record<string, Colour<Keys>>>;
  /** Slots that stand before all others from a moment on, from back to front. */
  front?: readonly (readonly [seconds: number, slots: readonly string[]])[];
  /** Names that are called out on the way, in order of time. */
  events?: readonly (readonly [seconds: number, name: string])[];
}

/** A picture that bones hold. */
export interface Slot {
  name: string;
  /** The picture's lower left corner and its size. */
  box: readonly [x: number, y: number, width: number, height: number];
  /** For pictures that bend or aren't rectangles. */
  mesh?: Mesh;
  /** For each bone how strongly it holds each point; together they make 1. One number is for all points. */
  held: Readonly<Record<string, number | readonly number[]>>;
  colour?: Colour<number>;
  blend?: "add";
  /** Makes this slot a stencil, which has no picture: of the slots named here, only what lies within its mesh shows. */
  clips?: readonly string[];
}

export interface Mesh {
  /** x, y, x, y … as shares of the picture, from its upper left corner. */
  points: readonly number[];
  /** Three points each, by number. */
  triangles: readonly number[];
}

/** What a figure is made of and what it can do. */
export interface SkeletonFile {
  /** Parents first. */
  bones: readonly { name: string; parent?: string; at: readonly [x: number, y: number] }[];
  /** From back to front. */
  slots: readonly Slot[];
  /**
   * The picture of each slot, by skin; what a skin doesn't name is as in "default". A slot without a picture, or with
   * an empty name for it, doesn't show.
   */
  skins: Readonly<Record<string, Readonly<Record<string, string>>>>;
  actions: Readonly<Record<string, Action>>;
}
