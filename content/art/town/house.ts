// Puts storeys and roofs on top of each other.
import type { Ramp } from "../look";
import { grow, type Rect } from "./iso";
import { finial, roof } from "./roof";
import { type Bay, type Storey, storey } from "./walls";

export interface House {
  ground: Rect;
  z: number;
  wall: Ramp;
  frame: Ramp;
  tiles: Ramp;
  ridge: Ramp;
  /** Bays of each storey, from the ground up. */
  storeys: readonly { left: readonly Bay[]; right: readonly Bay[]; height?: number }[];
  top?: "ridge" | "spire";
  manner?: Storey["manner"];
  eaves?: number;
}

/** Where a roof over this field ends: a ridge along the longer side, or a point. */
function crest({ x0, y0, x1, y1 }: Rect, kind: "ridge" | "spire"): Rect {
  const [x, y] = [(x0 + x1) / 2, (y0 + y1) / 2];
  if (kind === "spire") return { x0: x, y0: y, x1: x, y1: y };
  const alongX = x1 - x0 > y1 - y0;
  const inset = Math.min(x1 - x0, y1 - y0) * 0.3;
  return alongX
    ? { x0: x0 + inset, y0: y, x1: x1 - inset, y1: y }
    : { x0: x, y0: y0 + inset, x1: x, y1: y1 - inset };
}

export function house(plan: House): string {
  const { wall, frame, tiles, ridge, manner, eaves = 0.26, top = "ridge" } = plan;
  let { ground, z } = plan;
  let drawn = "";
  plan.storeys.forEach(({ left, right, height = 56 }, index) => {
    drawn += storey({ ...ground, z, height, wall, frame, left, right, manner } satisfies Storey);
    const roofed = grow(ground, eaves);
    z += height - 4;
    if (index === plan.storeys.length - 1) {
      const half = Math.min(roofed.x1 - roofed.x0, roofed.y1 - roofed.y0) / 2;
      const rise = half * 60 + 4;
      const summit = crest(roofed, top);
      drawn += roof({ eaves: roofed, top: summit, z, rise, tiles, ridge });
      if (top === "spire") drawn += finial(summit.x0, summit.y0, z + rise, ridge);
      return;
    }
    const next = grow(ground, -0.22);
    const rise = 26;
    drawn += roof({ eaves: roofed, top: next, z, rise, tiles, ridge });
    ground = next;
    z += rise;
  });
  return drawn;
}
