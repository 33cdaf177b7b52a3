// The estate's slanted view. Places are in tiles, heights in pixels: x runs to the lower left, y to the lower
// right, z upwards. What faces the lower left stands in the light, what faces the lower right in the shade.
import { put, shape } from "../draw";

export const halfTile = { width: 40, height: 30 } as const;

export type Point = readonly [x: number, y: number];

const short = (value: number) => Math.round(value * 10) / 10;

export function project(x: number, y: number, z = 0): Point {
  return [short((y - x) * halfTile.width), short((x + y) * halfTile.height - z)];
}

export const path = (points: readonly Point[], close = true) =>
  `M${points.map(([x, y]) => `${x} ${y}`).join("L")}${close ? "z" : ""}`;

/** A flat piece of ground or floor. */
export const floor = (x0: number, y0: number, x1: number, y1: number, z: number, fill: string, more = "") =>
  shape(path([project(x0, y0, z), project(x0, y1, z), project(x1, y1, z), project(x1, y0, z)]), fill, more);

/** Wall drawings are made flat, `wallUnit` pixels a tile, with y upwards negative from the foot of the wall. */
export const wallUnit = 50;

/** Draws on the wall that faces the lower left: it stands at `x` and runs from `y` towards the lower right. */
export function onLeft(x: number, y: number, z: number, ...body: string[]): string {
  const [px, py] = project(x, y, z);
  return put(`matrix(.8 .6 0 1 ${px} ${py})`, ...body);
}

/** Draws on the wall that faces the lower right: it stands at `y` and runs from `x` towards the upper right. */
export function onRight(y: number, x: number, z: number, ...body: string[]): string {
  const [px, py] = project(x, y, z);
  return put(`matrix(.8 -.6 0 1 ${px} ${py})`, ...body);
}

export interface Rect {
  x0: number;
  y0: number;
  x1: number;
  y1: number;
}

export const grow = ({ x0, y0, x1, y1 }: Rect, by: number): Rect => ({
  x0: x0 - by,
  y0: y0 - by,
  x1: x1 + by,
  y1: y1 + by,
});

export interface Block extends Rect {
  z: number;
  height: number;
}

/** A box: top, lit side, shaded side. */
export function block(
  { x0, y0, x1, y1, z, height }: Block,
  top: string,
  left: string,
  right: string,
  more = "",
): string {
  const up = z + height;
  return (
    shape(
      path([project(x1, y0, z), project(x1, y1, z), project(x1, y1, up), project(x1, y0, up)]),
      left,
      more,
    ) +
    shape(
      path([project(x0, y1, z), project(x1, y1, z), project(x1, y1, up), project(x0, y1, up)]),
      right,
      more,
    ) +
    floor(x0, y0, x1, y1, up, top, more)
  );
}
