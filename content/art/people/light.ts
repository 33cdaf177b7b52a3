// How people are painted: one light from the upper left, in the space of the whole figure.
import { dice, lit, mix, shape } from "../draw";
import type { Ramp } from "../look";
import { brush, type Point } from "./curves";

const ink = "#3a1c12";
const hex = (colour: string) => colour.replace("#", "");

/** The line around a material: its darkest step, drawn towards ink. */
export const dark = (ramp: Ramp, share = 0.4) => mix(ramp[3], ink, share);
export const rim = (ramp: Ramp, width = 2.6) =>
  `stroke="${dark(ramp)}" stroke-width="${width}" stroke-linejoin="round"`;

/** Cloth takes its light by its place in the figure, so that neighbouring parts of one cloth agree. */
export const cloth = (ramp: Ramp) =>
  `url(#w-${hex(mix(ramp[0], ramp[1], 0.5))}-${hex(ramp[1])}-${hex(mix(ramp[1], ramp[2], 0.9))})`;
/** A thing is lit by its own outline, not by its place in the figure. */
export const paint = (ramp: Ramp) => lit(ramp[0], `${ramp[1]}@35`, ramp[2]);
export const hairPaint = (ramp: Ramp) => lit(mix(ramp[0], ramp[1], 0.55), `${ramp[1]}@40`, ramp[2]);

/** Shade and gleam along the rims of a part; its size tells how deep they reach. */
export const form = (size: number, body: string, shade = 40, gleam = 30) =>
  `<g filter="url(#form-${size}-${shade}-6b2440-${gleam})">${body}</g>`;

export const crease = (points: readonly Point[], ramp: Ramp, width = 5, opacity = 0.5) =>
  shape(brush(points, width, 0.1), mix(ramp[2], ramp[3], 0.6), `opacity="${opacity}"`);

/** What is woven into a cloth. */
export type Weave = readonly [
  kind: "lozenge" | "wave" | "cloud" | "leaf" | "blossom" | "dots" | "hemp",
  colour: string,
  strength: number,
];
export const woven = (outlines: readonly string[], weave?: Weave) =>
  weave
    ? `<g opacity="${weave[2]}">${outlines.map((d) => shape(d, `url(#weave-${weave[0]}-${hex(weave[1])})`)).join("")}</g>`
    : "";

/** Several outlines of one material without lines between them: all lines first, then all fillings. */
export const merged = (outlines: readonly string[], fill: string, line: string, width: number) =>
  outlines
    .map((d) => shape(d, line, `stroke="${line}" stroke-width="${width * 2}" stroke-linejoin="round"`))
    .join("") + outlines.map((d) => shape(d, fill)).join("");

/** The body in one colour, as a shade or a stencil. Its own light is left out, since nobody would see it. */
export const flat = (body: string, colour: string) =>
  `<g filter="url(#flat-${hex(colour)})">${body.replace(/ filter="url\(#form-[^"]*\)"/g, "")}</g>`;

/** A name for a mask or clip that only depends on its content, since files are kept by what they hold. */
export const idOf = (content: string) => `i${Math.floor(dice(content)() * 2 ** 40).toString(36)}`;

export function inside(outline: string, ...body: string[]): string {
  const id = idOf(outline);
  return `<clipPath id="${id}"><path d="${outline}"/></clipPath><g clip-path="url(#${id})">${body.join("")}</g>`;
}
