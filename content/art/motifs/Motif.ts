import { line } from "../draw";
import type { Ramp } from "../look";

/** A small thing drawn in a box of 100 × 100; the ramp colours what gives it its character. */
export type Motif = (ramp: Ramp) => string;

export const gleam = (d: string, width = 4) => line(d, "#ffffff", width, 'opacity=".7"');
