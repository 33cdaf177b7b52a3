import { type Ramp, ramps } from "../look";
import type { MotifName } from "../motifs";
import { type Design, lanterns, ridgeOf, rows, storeysOf } from "./Design";
import { stairs, terrace } from "./ground";
import { house } from "./house";
import type { Rect } from "./iso";
import { banner, stand } from "./props";
import type { Bay } from "./walls";

/** Something that stands in the yard from the level `from` on. Things of higher levels stand further in front. */
export type Thing = readonly [from: number, x: number, y: number, prop: string, scale?: number];

interface Trade {
  sign: MotifName;
  goods: Ramp;
  cloth: Ramp;
  tiles: Ramp;
  wall?: Ramp;
  frame?: Ramp;
  /** Ground floor, seen from the street. */
  front: readonly Bay[];
  /** Whether the house fills the plot, leaves room for a yard, or rises to a point. */
  form?: "shop" | "yard" | "tower";
  things: readonly Thing[];
}

const plots: Record<NonNullable<Trade["form"]>, Rect> = {
  shop: { x0: 0.42, y0: 0.4, x1: 1.95, y1: 2.55 },
  yard: { x0: 0.34, y0: 0.4, x1: 1.34, y1: 2.2 },
  tower: { x0: 0.4, y0: 0.45, x1: 2.1, y1: 2.15 },
};

/** A business of the town: open front to the lower left, its sign beside it, its goods before it. */
export const trade =
  ({
    sign,
    goods,
    cloth,
    tiles,
    wall = ramps.paper,
    frame = ramps.cinnabar,
    front,
    form = "shop",
    things,
  }: Trade): Design =>
  (level) => {
    const ground = plots[form];
    const wide = front.length;
    const storeys = Array.from({ length: Math.min(storeysOf(level), form === "yard" ? 2 : 3) }, (_, i) => ({
      left: i ? rows(["window"], wide) : front,
      right: rows(["window"], form === "yard" ? 1 : 2),
      height: i ? 42 : 56,
    }));
    const paved = form !== "yard";
    const z = paved ? 6 : 0;
    const yard = things.filter(([from]) => level >= from);
    const place = ([, x, y, prop, scale]: Thing) => stand(x, y, x < 2.5 ? z : 0, prop, scale);
    const behind = yard.filter(([, x, y]) => x < ground.x1 && y < ground.y1);
    return {
      size: [3, 3],
      body: [
        paved
          ? terrace({ x0: 0.18, y0: 0.15, x1: 2.5, y1: 2.85 }, z) +
            stairs(2.5, (ground.y0 + ground.y1) / 2, z)
          : "",
        ...behind.map(place),
        house({
          ground,
          z,
          wall,
          frame,
          tiles,
          ridge: ridgeOf(level),
          storeys,
          top: form === "tower" ? "spire" : "ridge",
        }),
        level >= 2 ? lanterns(ground, z, level >= 5 ? 3 : 2) : "",
        stand(2.7, 0.3, 0, banner(sign, cloth, goods)),
        ...yard.filter((thing) => !behind.includes(thing)).map(place),
      ].join(""),
    };
  };
