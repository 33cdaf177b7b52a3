// Stones with ground corners, moss on their upper edges and cracks: what ruins, mines and stone giants are made of.
import { dice, disc, glow, line, lit, mix, put, shape } from "./draw";
import type { Ramp } from "./look";
import { brush, type Point } from "./people/curves";
import { form, inside } from "./people/light";

export const stoneLine = "#2c1a1e";
export const sandstone: Ramp = ["#fbe6bd", "#d6b37f", "#a07a5a", "#5c3f3a"];
export const slate: Ramp = ["#cfd3c4", "#9a9f93", "#6a6c6c", "#3a3a44"];
const mossy: Ramp = ["#dff08a", "#94c24a", "#4f8a3a", "#245234"];

/** The line around things that lie among the stones. */
export const stoneEdge = (width = 3) =>
  `stroke="${stoneLine}" stroke-width="${width}" stroke-linejoin="round" stroke-linecap="round"`;

const short = (point: Point) => `${point[0].toFixed(1)} ${point[1].toFixed(1)}`;

/** A polygon whose corners are ground off. */
export function ground(points: readonly Point[], radius = 16): string {
  const toward = (from: Point, to: Point): Point => {
    const length = Math.hypot(to[0] - from[0], to[1] - from[1]) || 1;
    const share = Math.min(radius, length * 0.45) / length;
    return [from[0] + (to[0] - from[0]) * share, from[1] + (to[1] - from[1]) * share];
  };
  const corners = points.map((point, i) => {
    const before = points.at(i - 1) as Point;
    const after = points[(i + 1) % points.length] as Point;
    return `${i ? "L" : "M"}${short(toward(point, before))}Q${short(point)} ${short(toward(point, after))}`;
  });
  return `${corners.join("")}z`;
}

interface Cut {
  /** How deep light and shade reach in from its rims. */
  size?: number;
  /** Radius of its ground corners. */
  radius?: number;
}

/** A stone with a light facet towards the lamp, a dark one away from it, and chips. */
export function boulder(points: readonly Point[], ramp: Ramp, { size = 14, radius = 16 }: Cut = {}): string {
  const outline = ground(points, radius);
  const middle = (axis: 0 | 1) => points.reduce((sum, point) => sum + point[axis], 0) / points.length;
  const [cx, cy] = [middle(0), middle(1)];
  const far = Math.max(...points.map(([x, y]) => Math.hypot(x - cx, y - cy)));
  const facet = (dx: number, dy: number, scale: number) =>
    ground(
      points.map(([x, y]): Point => [cx + (x - cx) * scale + dx * far, cy + (y - cy) * scale + dy * far]),
      radius,
    );
  const roll = dice(`${Math.round(cx)} ${Math.round(cy)} ${points.length}`);
  const chips = Array.from({ length: Math.round(far / 13) }, () => {
    const [angle, reach, s] = [roll() * 6.3, far * (0.25 + roll() * 0.6), 2 + roll() * far * 0.045];
    const [x, y] = [cx + Math.cos(angle) * reach, cy + Math.sin(angle) * reach];
    const chip: Point[] = [
      [x - s, y],
      [x + s * 0.4, y - s],
      [x + s * 1.3, y + s * 0.3],
      [x, y + s],
    ];
    return shape(
      `M${chip.map(short).join("L")}z`,
      roll() > 0.5 ? ramp[2] : ramp[0],
      `opacity="${(0.35 + roll() * 0.3).toFixed(2)}"`,
    );
  });
  return form(
    size,
    shape(
      outline,
      lit(mix(ramp[0], ramp[1], 0.45), `${ramp[1]}@42`, mix(ramp[1], ramp[2], 0.85)),
      stoneEdge(4),
    ) +
      inside(
        outline,
        shape(facet(0.34, 0.4, 1), ramp[2], 'opacity=".42"'),
        shape(facet(-0.36, -0.42, 0.86), ramp[0], 'opacity=".42"'),
        ...chips,
      ),
    46,
    42,
  );
}

/** Moss that hangs over the upper edge of a stone, from one point to another. */
export function moss(from: Point, to: Point, deep: number, ramp: Ramp = mossy): string {
  const roll = dice(`moss ${from} ${to}`);
  const length = Math.hypot(to[0] - from[0], to[1] - from[1]);
  const turn = (Math.atan2(to[1] - from[1], to[0] - from[0]) * 180) / Math.PI;
  const count = Math.max(3, Math.round(length / (deep * 0.62)));
  const step = length / count;
  let d = `M-6 2Q-8 ${-deep * 0.34} ${step * 0.5} ${-deep * 0.36}`;
  for (let i = 1; i < count; i++)
    d += `Q${step * (i + 0.05)} ${-deep * (0.32 + roll() * 0.3)} ${step * (i + 0.5)} ${-deep * 0.34}`;
  d += `Q${length + 10} ${-deep * 0.3} ${length + 5} 4`;
  for (let i = count - 1; i >= 0; i--) {
    const drop = deep * (0.35 + roll() * 0.75);
    d += `C${step * (i + 0.96)} ${drop * 1.25} ${step * (i + 0.1)} ${drop * 1.3} ${i ? step * i : -6} ${i ? deep * 0.16 : 2}`;
  }
  const tufts = Array.from({ length: count * 2 }, () => {
    const [x, y] = [roll() * length, (roll() - 0.4) * deep * 0.5];
    return line(`M${x.toFixed(1)} ${y.toFixed(1)}q3 -5 7 -2`, ramp[0], 2.2, 'opacity=".8"');
  });
  return put(
    `translate(${from[0]} ${from[1]}) rotate(${turn.toFixed(1)})`,
    form(5, shape(`${d}z`, lit(ramp[0], `${ramp[1]}@40`, ramp[2]), stoneEdge(2.6)) + tufts.join(""), 40, 40),
  );
}

/** A dark crack, or one with embers inside. */
export const crack = (points: readonly Point[], width: number, ember?: string) =>
  ember
    ? shape(brush(points, width + 5, 0.2), "#7a2a18") +
      shape(brush(points, width, 0.3), ember) +
      shape(brush(points, width * 0.4, 0.4), "#fffbe0")
    : shape(brush(points, width, 0.2), "#4a3034", 'opacity=".75"');

export const shine = (x: number, y: number, radius: number, colour: string, strength = "c0") =>
  disc(x, y, radius, glow(`${colour}${strength}`, `${colour}50@45`, `${colour}00`));

/** A lucky cloud, cut into a stone: a dark groove with a lit lower lip. */
export function carving(x: number, y: number, scale: number, turn = 0): string {
  const d =
    "M-34 14C-46 0 -30 -16 -16 -8C-14 -26 14 -28 18 -8C34 -16 46 2 34 14M-16 -8C-6 -6 -6 10 -16 10C-22 10 -22 2 -17 2M18 -8C8 -6 8 10 18 10C25 10 25 2 19 2";
  return put(
    `translate(${x} ${y}) rotate(${turn}) scale(${scale})`,
    line(d, "#fff0cc", 5, 'transform="translate(1.6 2.2)" opacity=".7"') + line(d, "#6d4a40", 5),
  );
}
