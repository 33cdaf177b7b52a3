// A small person is drawn from points around its feet: `s` to its left, `f` ahead, `z` up. The view from a little
// above, and the eight directions, come from the projection.
import { short } from "./short";

export interface Spot {
  s: number;
  f: number;
  z: number;
}

export interface Seen {
  x: number;
  y: number;
  /** How near it is to us; larger is nearer. */
  near: number;
}

const TILT = 0.45;

export class View {
  /** In radians: 0 looks at us, a quarter turn to our right. */
  readonly angle: number;
  readonly sin: number;
  readonly cos: number;

  /** `dir` counts eighths of a turn clockwise, from 0, which looks away from us. */
  constructor(readonly dir: number) {
    this.angle = ((4 - dir) * Math.PI) / 4;
    this.sin = Math.sin(this.angle);
    this.cos = Math.cos(this.angle);
  }

  see(s: number, f: number, z: number): Seen {
    const near = f * this.cos - s * this.sin;
    return { x: short(s * this.cos + f * this.sin), y: short(near * TILT - z), near };
  }

  /** Half the width of something with an oval ground plan. */
  width(side: number, front: number): number {
    return Math.hypot(side * this.cos, front * this.sin);
  }
}

/** Pieces by their nearness; far ones are drawn first. */
export const stacked = (pieces: readonly (readonly [near: number, svg: string])[]) =>
  pieces
    .toSorted(([a], [b]) => a - b)
    .map(([, svg]) => svg)
    .join("");
