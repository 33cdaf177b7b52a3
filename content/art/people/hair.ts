// Hair, and the small things that are worn in it.
import { disc, line, oval, put, round, shape } from "../draw";
import { type Ramp, ramps } from "../look";
import { add, between, brush, corner, last, open, type Point, radians, ribbon, smooth, tube } from "./curves";
import type { Head } from "./Head";
import { dark, hairPaint, paint, rim } from "./light";

const { gold } = ramps;

/** A lighter or darker line in the hair. */
const streak = (points: readonly Point[], ramp: Ramp, width: number, light = true) =>
  shape(brush(points, width, 0.1), light ? ramp[0] : ramp[3], `opacity="${light ? 0.55 : 0.5}"`);

interface Cut {
  /** How far the brow is bare. */
  bare?: number;
  /** How far the hair stands off the skull. */
  thick?: number;
  /** Where it ends before the ear. */
  temple?: number;
}

/** Hair combed back from the brow over the skull. */
export function cap(head: Head, ramp: Ramp, { bare = 0, thick = 4, temple = 10 }: Cut = {}): string {
  const { near, far } = head;
  const half = head.half(0);
  const crown = [-6, -22, -38, -52, -62, -67].map((v) => head.skull(v, far, thick));
  const nape = [-67, -62, -50, -34, -14, 4, 20, 32].map((v) => head.skull(v, near, thick));
  const line = (share: number, v: number) => head.on(share * half, v - bare, 2);
  const outline = smooth([
    corner(head.on(far * half * 0.97, -2, 2)),
    ...crown,
    ...nape.slice(0, -1),
    corner(last(nape)),
    head.see(near * half * 0.9, 24, -30),
    head.see(near * half * 1.02, 4, -24),
    head.see(near * half * 1.04, -6, -10),
    corner(head.see(near * half * 1.02, temple, -1)),
    line(near * 0.94, -12),
    line(near * 0.8, -31),
    line(near * 0.4, -42),
    line(0, -44),
    line(far * 0.45, -42),
    line(far * 0.84, -29),
  ]);
  return shape(outline, hairPaint(ramp), rim(ramp));
}

/** Lines of the comb from the hairline to a knot. */
export function combed(head: Head, ramp: Ramp, to: Point, bare = 0): string {
  const half = head.half(0) * head.near;
  return [0.86, 0.62, 0.3, -0.05, -0.4, -0.75]
    .map((share, i) => {
      const hairline = head.on(half * share, -12 - 30 * (1 - share * share) - bare, 3);
      const crown = head.see(half * share * 0.8, -56 + Math.abs(share) * 12, 6);
      return streak([hairline, crown, between(crown, to, 0.7)], ramp, i % 2 ? 2 : 3.2, i < 4);
    })
    .join("");
}

/** A knot of hair; light lies on its upper left. */
export function knot([x, y]: Point, wide: number, high: number, ramp: Ramp, turn = 0): string {
  const on = (a: number, v: number): Point => [x + wide * a, y + high * v];
  return put(
    `rotate(${turn} ${x} ${y})`,
    oval(x, y, wide, high, hairPaint(ramp), rim(ramp)),
    streak([on(-0.7, 0.1), on(-0.3, -0.55), on(0.3, -0.7)], ramp, 3.4),
    streak([on(-0.3, 0.6), on(0.4, 0.1), on(0.75, -0.3)], ramp, 2.4, false),
  );
}

/** Hair or ribbon along a line. */
export function lock(points: readonly Point[], widths: readonly number[], ramp: Ramp): string {
  const wide = widths[1] ?? 4;
  return (
    shape(tube(points, widths), hairPaint(ramp), rim(ramp, 2.4)) +
    streak(
      points.map((point) => add(point, [-wide * 0.25, 0])),
      ramp,
      Math.max(1.6, wide * 0.32),
    )
  );
}

/** A place on the face: `a` to the near side, `v` down. With `z` ahead, it may be anywhere in space. */
type Place = readonly [a: number, v: number, z?: number];
interface Strand {
  widths: readonly number[];
  places: readonly Place[];
}
export const strand = (widths: readonly number[], ...places: readonly Place[]): Strand => ({
  widths,
  places,
});

export const locks = (head: Head, ramp: Ramp, ...strands: readonly Strand[]) =>
  strands
    .map(({ widths, places }) =>
      lock(
        places.map(([a, v, z]) =>
          z === undefined ? head.over(head.near * a, v) : head.see(head.near * a, v, z),
        ),
        widths,
        ramp,
      ),
    )
    .join("");

/** The strands that frame the face of people who wear their hair up: parted, and a lock before the ear. */
export const parted: readonly Strand[] = [
  strand([4, 9, 1], [4, -46], [26, -36], [42, -10]),
  strand([4, 8, 1], [4, -46], [-18, -37], [-37, -12]),
  strand([1, 5.5, 0.5], [43, -28], [47, 14], [46, 58, 4]),
];

/** Hair or ribbon that hangs from a place; steps to the near side and down. */
export const hanging = (
  from: Point,
  near: 1 | -1,
  ramp: Ramp,
  widths: readonly number[],
  ...steps: (readonly [a: number, y: number])[]
) => lock([from, ...steps.map(([a, y]) => add(from, [near * a, y]))], widths, ramp);

/** Hair plaited in three, ending in a tassel with a cord. */
export function plait(points: readonly Point[], half: number, ramp: Ramp, cord: Ramp): string {
  const links = points.length * 2;
  const at = (share: number) => {
    const place = Math.min(share * (points.length - 1), points.length - 1.001);
    const i = Math.floor(place);
    return between(points[i] as Point, points[i + 1] as Point, place - i);
  };
  const link = ([x, y]: Point, wide: number) =>
    ([1, -1] as const)
      .map((side) =>
        shape(
          smooth([
            corner([x - side * wide, y - 4]),
            [x - side * wide * 0.25, y + 3],
            corner([x + side * wide * 0.4, y + 13]),
            [x + side * wide, y + 2],
            [x + side * wide * 0.4, y - 8],
          ]),
          hairPaint(ramp),
          rim(ramp, 2.2),
        ),
      )
      .join("");
  const [x, y] = last(points);
  return (
    Array.from({ length: links }, (_, i) => link(at(i / links), half * (1 - 0.035 * i))).join("") +
    lock(
      [
        [x, y + 2],
        [x + 2, y + 18],
        [x - 2, y + 32],
      ],
      [half * 0.5, half * 0.8, 1],
      ramp,
    ) +
    line(`M${x - half * 0.7} ${y + 4}h${half * 1.4}`, cord[1], half * 0.6)
  );
}

export const pearl = ([x, y]: Point, radius: number, ramp: Ramp) =>
  disc(x, y, radius, round("#ffffff", ramp[0], ramp[2]), `stroke="${ramp[3]}" stroke-width="1.6"`);

export const blossom = ([x, y]: Point, radius: number, ramp: Ramp, turn = 0) =>
  [0, 72, 144, 216, 288]
    .map((angle) => {
      const to = radians(angle + turn);
      return disc(
        x + Math.cos(to) * radius * 0.62,
        y + Math.sin(to) * radius * 0.62,
        radius * 0.5,
        round(ramp[0], ramp[1], ramp[2]),
        `stroke="${ramp[3]}" stroke-width="1.4"`,
      );
    })
    .join("") + disc(x, y, radius * 0.3, gold[1], `stroke="${gold[3]}" stroke-width="1"`);

/** A pin through a knot. */
export function pin(from: Point, to: Point, width: number, ramp: Ramp): string {
  const path = open([from, to]);
  return (
    line(path, dark(ramp), width + 3) +
    line(path, ramp[1], width) +
    line(open([add(from, [0, -width * 0.2]), add(to, [0, -width * 0.2])]), ramp[0], width * 0.35)
  );
}

/** A pin with a stone at its end, from which two pearls hang. */
export const danglingPin = (from: Point, to: Point, near: 1 | -1, metal: Ramp, jewel: Ramp) => {
  const [x, y] = add(to, [-near * 6, 5]);
  return (
    pin(from, to, 4.4, metal) +
    pearl(add(to, [near * 2, -1]), 6.4, jewel) +
    line(`M${x} ${y}v24`, metal[2], 2) +
    pearl([x, y + 22], 3.4, ramps.paper) +
    pearl([x, y + 31], 4.2, jewel)
  );
};

/** A band around the brow. */
export function band(head: Head, ramp: Ramp, v: number, width: number, jewel?: Ramp): string {
  const upper = head.brow(v - width / 2, 5);
  const lower = head.brow(v + width / 2, 5.5);
  const [x, y] = head.see(0, v, 51);
  return (
    shape(ribbon(upper, lower), paint(ramp), rim(ramp, 2.4)) +
    (jewel
      ? oval(
          x,
          y + 51 * head.cos * 0.15 - 4,
          width * 0.52 * head.cos + 1,
          width * 0.58,
          round("#fff", jewel[1], jewel[2]),
          `stroke="${gold[2]}" stroke-width="2.4"`,
        )
      : "")
  );
}
