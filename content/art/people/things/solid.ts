// How things are drawn: upright, around the place where the hand grips them.
import { line, lit, shape } from "../../draw";
import { type Ramp, ramps } from "../../look";
import { brush, type Point, points, smooth } from "../curves";
import { paint, rim } from "../light";

/** A corner of an outline. */
export const sharp = (x: number, y: number): Point => [x, y, 1];

/** A body with one outline. */
export const solid = (outline: string | readonly Point[], ramp: Ramp, width = 2.8) =>
  shape(smooth(typeof outline === "string" ? points(outline) : outline), paint(ramp), rim(ramp, width));

export const slab = (x: number, y: number, width: number, height: number, ramp: Ramp, edge = 2.6) =>
  solid([sharp(x, y), sharp(x + width, y), sharp(x + width, y + height), sharp(x, y + height)], ramp, edge);

export const gleam = (width: number, opacity: number, ...points: readonly Point[]) =>
  shape(brush(points, width), "#fff", `opacity="${opacity}"`);

/** A shaft that reaches `up` above the hand and `down` below it. */
export const pole = (up: number, down: number, width: number, ramp: Ramp = ramps.wood) =>
  shape(
    `M${-width / 2} ${-up}H${width / 2}V${down}H${-width / 2}z`,
    lit(ramp[0], ramp[1], ramp[2]),
    rim(ramp, 2.6),
  ) + line(`M${-width * 0.18} ${-up + 4}V${down - 4}`, ramp[0], width * 0.2, 'opacity=".6"');

export const iron: Ramp = ["#cfd6dc", "#7f8b96", "#4c5661", "#242b33"];
export const steel: Ramp = ["#ffffff", "#cfd9df", "#8f9daa", "#46525e"];
export const ink = "#3a1c12";
