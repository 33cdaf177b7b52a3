// Courts of a great house: squares of stone behind white walls, joined by moon gates.
import { line, lit, put, shape } from "../draw";
import { ramps } from "../look";
import { block, floor, grow, path, project, type Rect } from "./iso";
import { paving, type Slabs } from "./paving";

const { gold, stone, night, paper } = ramps;
const thin = 'stroke="#3a1c12" stroke-width="1.2" stroke-linejoin="round"';

/** Something that stands: what has the greater depth hides the other. */
export interface Thing {
  depth: number;
  body: string;
}

/** Edge of a court in tiles. */
export const COURT = 9.6;
const THICK = 0.15;
const GATE = 1.25;

export const wetStone: Slabs = {
  tones: ["#aebac6", "#9dabba", "#bcc6ce", "#909fb0"],
  joint: "#74839a",
  size: 0.66,
};
const warmStone: Slabs = {
  tones: ["#d6c6aa", "#c8b698", "#e0d2b8", "#bba98c"],
  joint: "#8b8478",
  size: 0.66,
};

/** A rim of long slabs around a field of small ones; with the same seed they lie the same way. */
export function court(x: number, y: number, field: Slabs, seed: string): string {
  const whole = { x0: x, y0: y, x1: x + COURT, y1: y + COURT };
  const inner = grow(whole, -1.1);
  return (
    paving(whole, { ...warmStone, size: 1.1 }, `${seed}rim`) +
    floor(inner.x0, inner.y0, inner.x1, inner.y1, 0, "#6f7c8c", thin) +
    paving(grow(inner, -0.1), field, seed)
  );
}

/** A wall runs along one side of the map, from tile to tile. */
interface Wall {
  along: "x" | "y";
  /** The wall's place on the other axis. */
  at: number;
  from: number;
  to: number;
  /** Where a moon gate leads through it. */
  gate?: number;
}

/** A wall in pieces, so that each piece hides only what stands behind it. */
function run({ along, at, from, to }: Wall): Thing[] {
  const count = Math.max(1, Math.ceil((to - from) / 2.4));
  const length = (to - from) / count;
  return Array.from({ length: count }, (_, i) => {
    const [a, b] = [from + i * length, from + (i + 1) * length];
    const [low, high] = [at - THICK, at + THICK];
    const foot: Rect =
      along === "x" ? { x0: a, x1: b, y0: low, y1: high } : { x0: low, x1: high, y0: a, y1: b };
    const ridge =
      along === "x" ? [project(a, at, 50), project(b, at, 50)] : [project(at, a, 50), project(at, b, 50)];
    return {
      depth: at + (a + b) / 2,
      body:
        block({ ...foot, z: 0, height: 36 }, paper[0], "#fbf6ea", "#cfcbd6", thin) +
        block({ ...foot, z: 0, height: 8 }, stone[1], "#b9b6b4", "#8f8f9c", thin) +
        block({ ...grow(foot, 0.13), z: 36, height: 6 }, night[1], night[1], night[2], thin) +
        block({ ...grow(foot, 0.02), z: 42, height: 7 }, "#5b8298", night[1], night[2], thin) +
        line(path(ridge, false), gold[1], 3),
    };
  });
}

/** A full circle over a threshold: through it one sees into the next court. */
function moonGate(along: "x" | "y", x: number, y: number): string {
  const half = 52;
  const hole = "M0 -5A34 34 0 1 0 -.1 -5z";
  const tiles = [-40, -28, -16, -4, 8, 20, 32, 44].map((at) => `M${at} -105l${at * 0.12} 20`).join("");
  return put(
    `matrix(.8 ${along === "x" ? -0.6 : 0.6} 0 1 ${project(x, y).join(" ")})`,
    shape(
      `M${-half} 0V-86H${half}V0z${hole}`,
      lit("#ffffff", "#f4eee2", along === "x" ? "#c4c0ce" : "#dcd6d0"),
      `${thin} fill-rule="evenodd"`,
    ),
    line(hole, "#3a1c12", 8),
    line(hole, gold[1], 5),
    shape(
      `M${-half - 9} -84Q${6 - half} -96 ${10 - half} -106H${half - 10}Q${half - 6} -96 ${half + 9} -84z`,
      lit(night[0], night[1], night[2]),
      thin,
    ),
    line(`M${8 - half} -107H${half - 8}`, "#3a1c12", 7),
    line(`M${8 - half} -107H${half - 8}`, gold[1], 4),
    line(tiles, night[3], 1.8, 'opacity=".7"'),
  );
}

/** A white wall under dark tiles. */
export function wall(plan: Wall): Thing[] {
  const { along, at, gate } = plan;
  if (gate === undefined) return run(plan);
  const [x, y] = along === "x" ? [gate, at] : [at, gate];
  return [
    ...run({ ...plan, to: gate - GATE }),
    ...run({ ...plan, from: gate + GATE }),
    { depth: x + y + 0.1, body: moonGate(along, x, y) },
  ];
}
