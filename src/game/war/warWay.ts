import { headingOf, type Point } from "../../platform/display/geometry";

/** A place on the way, and the direction in which the way goes on, in degrees. */
export interface Step extends Point {
  readonly rotation: number;
}

/** Distance from one dash of the way to the next. */
const STEP = 27;
/** Where boats can pass between the isles. */
const channels = [244, 490] as const;
/** The army comes from about here. */
const HOME_X = 500;
/** Where a castle has its gate, from the middle of its isle. */
const GATE = { x: 4, y: 52 };
const SAMPLES = 16;

/** A line through one point after the other, without corners. */
function curve(points: readonly Point[]): Point[] {
  const at = (i: number) => points[Math.max(0, Math.min(points.length - 1, i))] as Point;
  return points.slice(1).flatMap((_, i) =>
    Array.from({ length: SAMPLES }, (__, n) => {
      const t = (n + 1) / SAMPLES;
      const blend = (axis: "x" | "y") => {
        const [a, b, c, d] = [at(i - 1)[axis], at(i)[axis], at(i + 1)[axis], at(i + 2)[axis]];
        return b + 0.5 * t * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a)));
      };
      return { x: blend("x"), y: blend("y") };
    }),
  );
}

/**
 * The way of an army over the map, from its lower edge to one of the isles: around those of the lower row, and between
 * them to the upper one.
 */
export function wayTo(isles: readonly Point[], target: number, bottom: number): Step[] {
  const isle = isles[target] as Point;
  const gate = { x: isle.x + GATE.x, y: isle.y + GATE.y };
  const rowY = Math.max(...isles.map(({ y }) => y));
  const isUpper = isle.y < rowY - 100;
  const channel = channels[isle.x < channels[0] ? 0 : 1];
  const below = { x: channel + (gate.x - channel) * 0.2, y: rowY + 96 };
  const start = { x: (HOME_X + below.x) / 2, y: bottom };
  const between = [
    { x: channel, y: rowY },
    { x: channel, y: (rowY + isle.y) / 2 + 20 },
  ];
  const line = curve([start, below, ...(isUpper ? between : []), gate]);
  const steps: Step[] = [];
  let [last, rest]: [Point, number] = [start, STEP / 2];
  for (const point of line) {
    const length = Math.hypot(point.x - last.x, point.y - last.y);
    const rotation = headingOf(point.x - last.x, point.y - last.y);
    rest -= length;
    if (rest <= 0) {
      steps.push({ ...point, rotation });
      rest += STEP;
    }
    last = point;
  }
  return steps;
}
