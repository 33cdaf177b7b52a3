import { drawing } from "../draw";

/** A picture for a package atlas. `slice` are the borders (px) that keep their size when it's stretched. */
export interface Part {
  width: number;
  height: number;
  slice?: [left: number, top: number, right: number, bottom: number];
  svg: string;
}

export type PartTable = Record<string, () => Part>;

export function make(width: number, height: number, body: string, slice?: number | Part["slice"]): Part {
  const svg = drawing(width, height, body);
  if (slice === undefined) return { width, height, svg };
  return { width, height, svg, slice: typeof slice === "number" ? [slice, slice, slice, slice] : slice };
}
