// Smooth outlines through points, tapered lines and tubes.

/** A one marks a corner in a smooth outline. */
export type Point = readonly [x: number, y: number, corner?: 1];
export type Vector = readonly [x: number, y: number];

/** Points as text: "-40,-14! 0,26"; an exclamation mark makes a corner. */
export const points = (text: string): Point[] =>
  text.split(" ").map((point) => {
    const [x = 0, y = 0] = point.replace("!", "").split(",").map(Number);
    return point.endsWith("!") ? [x, y, 1] : [x, y];
  });

export const corner = ([x, y]: Point): Point => [x, y, 1];
export const add = (point: Point, by: Vector, times = 1): Point => [
  point[0] + by[0] * times,
  point[1] + by[1] * times,
];
export const between = (from: Point, to: Point, share: number): Point => [
  from[0] + (to[0] - from[0]) * share,
  from[1] + (to[1] - from[1]) * share,
];
export const distance = (a: Point, b: Point) => Math.hypot(b[0] - a[0], b[1] - a[1]);
/** The direction from one point towards another, as a vector of length 1. */
export const towards = (from: Point, to: Point): Vector => {
  const length = distance(from, to) || 1;
  return [(to[0] - from[0]) / length, (to[1] - from[1]) / length];
};
export const across = ([x, y]: Vector): Vector => [-y, x];
export const radians = (degrees: number) => (degrees * Math.PI) / 180;

export const first = <T>(list: readonly T[]): T => list[0] as T;
export const last = <T>(list: readonly T[]): T => list[list.length - 1] as T;

type Curve = readonly [Point, Point, Point, Point];

/** How far the handles of a curve reach, as a share of the distance between its ends. */
const HANDLE = 0.36;

function curves(points: readonly Point[], closed: boolean): Curve[] {
  const count = points.length;
  const at = (i: number) =>
    points[closed ? (i + count) % count : Math.max(0, Math.min(count - 1, i))] as Point;
  const tangent = (i: number, leaving: boolean): Vector => {
    const point = at(i);
    if (!point[2]) return towards(at(i - 1), at(i + 1));
    return leaving ? towards(point, at(i + 1)) : towards(at(i - 1), point);
  };
  return Array.from({ length: closed ? count : count - 1 }, (_, i) => {
    const [from, to] = [at(i), at(i + 1)];
    const reach = distance(from, to) * HANDLE;
    return [from, add(from, tangent(i, true), reach), add(to, tangent(i + 1, false), -reach), to];
  });
}

const text = ([x, y]: Point) => `${Math.round(x * 10) / 10} ${Math.round(y * 10) / 10}`;

export function smooth(points: readonly Point[], closed = true): string {
  const steps = curves(points, closed).map(([, a, b, to]) => `C${text(a)} ${text(b)} ${text(to)}`);
  return `M${text(first(points))}${steps.join("")}${closed ? "z" : ""}`;
}
/** A smooth line that isn't closed. */
export const open = (line: readonly Point[]) => smooth(line, false);

/** The area between two lines that run the same way, with a corner at each end. */
export const ribbon = (upper: readonly Point[], lower: readonly Point[]) =>
  smooth([...withCorners(upper), ...withCorners(lower.toReversed())]);

/** The ends of a line as corners. */
export const withCorners = (points: readonly Point[]): Point[] =>
  points.map((point, i) => (i === 0 || i === points.length - 1 ? corner(point) : point));

/** Points along a curve. */
export function sample(points: readonly Point[], steps: number): Point[] {
  const found = curves(points, false).flatMap(([from, a, b, to]) =>
    Array.from({ length: steps }, (_, i): Point => {
      const t = i / steps;
      const rest = 1 - t;
      const on = (axis: 0 | 1) =>
        rest ** 3 * from[axis] +
        3 * rest * rest * t * a[axis] +
        3 * rest * t * t * b[axis] +
        t ** 3 * to[axis];
      return [on(0), on(1)];
    }),
  );
  const [x, y] = last(points);
  return [...found, [x, y]];
}

interface Station {
  at: Point;
  along: Vector;
  half: number;
}

/** Points along a line, each with its direction and half width; widths are spread evenly over the line. */
function stations(points: readonly Point[], widths: readonly number[], steps: number): Station[] {
  const line = sample(points, steps);
  const lengths = [0];
  for (let i = 1; i < line.length; i++)
    lengths.push(last(lengths) + distance(line[i - 1] as Point, line[i] as Point));
  const total = last(lengths) || 1;
  return line.map((at, i) => {
    const place = ((lengths[i] as number) / total) * (widths.length - 1);
    const before = Math.min(widths.length - 2, Math.floor(place));
    const share = place - before;
    const soft = share * share * (3 - 2 * share);
    return {
      at,
      along: towards(line[Math.max(0, i - 1)] as Point, line[Math.min(line.length - 1, i + 1)] as Point),
      half: (widths[before] as number) * (1 - soft) + (widths[before + 1] as number) * soft,
    };
  });
}

const side = ({ at, along, half }: Station, to: 1 | -1) => add(at, across(along), half * to);

/** A body along a line with straight ends, or with a round one at its end. */
export function tube(points: readonly Point[], widths: readonly number[], steps = 7, capped = false): string {
  const all = stations(points, widths, steps);
  const left = all.map((station) => side(station, 1));
  const right = all.map((station) => side(station, -1)).toReversed();
  if (!capped) return smooth([...withCorners(left), ...withCorners(right)]);
  const end = last(all);
  const start = right.length - 1;
  return smooth([
    ...left,
    add(end.at, end.along, end.half),
    ...right.map((point, i) => (i === start ? corner(point) : point)),
  ]);
}

/** An ink line that swells and runs out; `from` and `to` are the widths of its ends, as shares of its own. */
export const brush = (points: readonly Point[], width: number, from = 0.15, to = 0) =>
  tube(points, [(width / 2) * from, width / 2, width / 2, (width / 2) * to]);

/** A body along a line, round at both ends. */
export function limb(points: readonly Point[], widths: readonly number[]): string {
  const all = stations(points, widths, 7);
  const cap = ({ at, along, half }: Station, to: 1 | -1) =>
    [1, 2, 3, 4, 5].map((i): Point => {
      const angle = Math.atan2(along[1], along[0]) + (to * Math.PI) / 2 - (i * Math.PI) / 6;
      return [at[0] + Math.cos(angle) * half, at[1] + Math.sin(angle) * half];
    });
  return smooth([
    ...all.map((station) => side(station, 1)),
    ...cap(last(all), 1),
    ...all.map((station) => side(station, -1)).toReversed(),
    ...cap(first(all), -1),
  ]);
}
