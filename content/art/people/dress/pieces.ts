// What dresses are made of: trunk, neck, collar, sash and skirt.
import { line, lit, oval, shape } from "../../draw";
import { type Ramp, ramps } from "../../look";
import { add, between, brush, corner, open, type Point, ribbon, smooth, tube, withCorners } from "../curves";
import { pearl } from "../hair";
import { cloth, crease, dark, form, inside, rim, type Weave, woven } from "../light";
import type { Trunk } from "../Trunk";

const { gold } = ramps;

export interface DressColours {
  robe: Ramp;
  trim: Ramp;
  under: Ramp;
  belt: Ramp;
  /** The material of the buckle; without one the belt is knotted. */
  buckle?: Ramp;
  skin: Ramp;
  weave?: Weave;
  patched?: boolean;
}

export const skinRim = (skin: Ramp, width = 2.6) =>
  `stroke="${dark(skin, 0.35)}" stroke-width="${width}" stroke-linejoin="round"`;

/** The trunk from the shoulders down to a level, as one outline. */
export function trunkTo(trunk: Trunk, level: number, grow = 0, levels = [-4, 8, 22, 56, 96]): string {
  const between = levels.filter((y) => y < level - 8);
  const { neck } = trunk.build;
  return smooth([
    corner(trunk.see(neck * 0.9, -12, -6)),
    ...between.map((y) => trunk.rim(y, 1, grow)),
    corner(trunk.rim(level, 1, grow)),
    ...trunk.around(level, grow).slice(1, -1).toReversed(),
    corner(trunk.rim(level, -1, grow)),
    ...between.toReversed().map((y) => trunk.rim(y, -1, grow)),
    corner(trunk.see(-neck * 0.9, -12, -6)),
  ]);
}

/** Neck and throat, as far as the collar leaves them bare. */
export function throat(trunk: Trunk, skin: Ramp, deep = 58): string {
  const { neck } = trunk.build;
  const bare = smooth([
    corner(trunk.see(-neck, -34, 2)),
    trunk.see(-neck * 1.02, -14, 0),
    corner(trunk.on(-neck * 1.9, 4)),
    corner(trunk.on(-2, deep)),
    corner(trunk.on(neck * 1.9, 4)),
    trunk.see(neck * 1.02, -14, 0),
    corner(trunk.see(neck, -34, 2)),
  ]);
  const underChin = smooth([
    trunk.see(-neck, -34, 2),
    corner(trunk.see(-neck, -10, 6)),
    trunk.see(0, 2, 14),
    corner(trunk.see(neck * 1.4, -2, 8)),
    trunk.see(neck, -34, 2),
  ]);
  const collarBone = (side: 1 | -1) =>
    shape(
      brush([trunk.on(side * neck * 1.1, 8), trunk.on(side * neck * 0.3, 13)], 2.4),
      skin[3],
      'opacity=".6"',
    );
  return (
    shape(bare, skin[1], skinRim(skin)) +
    shape(underChin, "#8a3a4a", 'opacity=".34"') +
    collarBone(-1) +
    collarBone(1)
  );
}

/** A strip of cloth with a gleam along it. */
export const strip = (points: readonly Point[], width: number, ramp: Ramp) => {
  const gleam = points.map((point) => add(point, [-width * 0.22, 0]));
  return (
    shape(tube(points, [width * 0.46, width * 0.5, width * 0.5], 8), cloth(ramp), rim(ramp, 2.4)) +
    shape(brush(gleam, 2, 0.6, 0.4), ramp[0], 'opacity=".55"')
  );
};

interface Collar {
  /** Where it meets the belt. */
  to?: number;
  width?: number;
  /** Where both sides cross. */
  deep?: number;
}

/** The wearer's left side lies over the right one, whichever way the body turns. */
export function collar(
  trunk: Trunk,
  trim: Ramp,
  under: Ramp,
  { to = 122, width = 15, deep = 54 }: Collar = {},
): string {
  const { neck } = trunk.build;
  const lower = [
    trunk.see(-neck, -16, -8),
    trunk.on(-neck * 1.75, 6, 2),
    trunk.on(-neck * 1.05, 28, 2),
    trunk.on(-1, deep + 4, 2),
  ];
  const upper = [
    trunk.see(neck, -16, -8),
    trunk.on(neck * 1.75, 6, 2),
    trunk.on(neck * 0.95, 28, 2),
    trunk.on(-neck * 0.2, deep + 4, 2),
  ];
  const shirt = (points: readonly Point[], side: 1 | -1) =>
    strip(
      points.map((point, i) => add(point, [side * width * (i === 3 ? 0.2 : 0.62), i ? -3 : 0])),
      width * 0.5,
      under,
    );
  return (
    shirt(lower, 1) +
    shirt(upper, -1) +
    strip(lower, width, trim) +
    strip([...upper, trunk.on(-trunk.half(to) * 0.62, to, 2)], width, trim)
  );
}

interface Sash {
  height: number;
  /** How far its ends hang. */
  ends?: number;
  grow?: number;
  buckle?: Ramp;
}

/** A sash around the waist, knotted or with a buckle. */
export function sash(
  trunk: Trunk,
  y: number,
  ramp: Ramp,
  { height, ends = 90, grow = 3, buckle }: Sash,
): string {
  const middle = trunk.on(0, y, 6);
  const end = (x: number, length: number) => {
    const [tipX, tipY] = add(middle, [x - 7, length - 7]);
    return (
      shape(
        tube([middle, add(middle, [x * 0.5, length * 0.45]), add(middle, [x, length])], [4.5, 7, 8]),
        cloth(ramp),
        rim(ramp, 2.4),
      ) + line(`M${tipX} ${tipY}l14 2`, gold[1], 2.4)
    );
  };
  const knot = smooth(
    [
      [-9, -6],
      [0, -8],
      [9, -5],
      [10, 6],
      [0, 9],
      [-9, 6],
    ].map(([x = 0, y = 0]) => add(middle, [x, y])),
  );
  const along = (share: number) => open(trunk.around(y + height * share, grow).slice(1, -1));
  return (
    (ends ? form(5, end(9, ends) + end(-7, ends * 0.82)) : "") +
    form(
      6,
      shape(
        ribbon(trunk.around(y - height / 2, grow), trunk.around(y + height / 2, grow)),
        cloth(ramp),
        rim(ramp, 2.8),
      ),
    ) +
    line(along(-0.22), ramp[0], 2, 'opacity=".6"') +
    line(along(0.2), ramp[3], 2, 'opacity=".4"') +
    (buckle
      ? oval(...(middle.slice(0, 2) as [number, number]), 10, height * 0.46, lit(...gold), rim(gold, 2.2)) +
        pearl(middle, height * 0.26, buckle)
      : form(4, shape(knot, cloth(ramp), rim(ramp, 2.4))))
  );
}

interface Skirt {
  from: number;
  to: number;
  /** How much wider it is at the hem. */
  flare: number;
  folds?: number;
  /** What shows where it opens at the front. */
  open?: Ramp;
  /** A strip of another cloth along the hem. */
  hem?: Ramp;
  weave?: Weave;
}

/** From the belt downwards. */
export function skirt(
  trunk: Trunk,
  ramp: Ramp,
  { from, to, flare, folds = 5, open: front, hem, weave }: Skirt,
): string {
  const steps = [0, 0.3, 0.65, 1];
  const side = (which: 1 | -1) =>
    steps.map((share) => trunk.rim(from + (to - from) * share, which, share ? flare * share : 1));
  const [left, right] = [side(-1), side(1)];
  const waves = to > 240 ? -5 : 0;
  const edge = trunk.around(to, flare, 12).map((point, i) => add(point, [0, i % 2 ? waves : 0]));
  const outline = smooth([...withCorners(left), ...edge.slice(1, -1), ...withCorners(right).toReversed()]);
  const hemline = trunk.around(to, flare, folds + 1);
  const creases = trunk
    .around(from, 0, folds + 1)
    .slice(1, -1)
    .map((top, i) => {
      const bottom = hemline[i + 1] as Point;
      const bowed = add(between(top, bottom, 0.45), [i % 2 ? 4 : -4, 0]);
      return crease([add(top, [0, 2]), bowed, bottom], ramp, i % 2 ? 7 : 5, i % 2 ? 0.42 : 0.32);
    });
  const halfway = from + (to - from) * 0.5;
  const opening = smooth([
    corner(trunk.on(-14, from + 2)),
    trunk.on(-16, halfway, flare * 0.5),
    corner(trunk.on(-22, to, flare)),
    corner(trunk.on(16, to, flare)),
    trunk.on(8, halfway, flare * 0.5),
    corner(trunk.on(6, from + 2)),
  ]);
  return form(
    16,
    shape(outline, cloth(ramp), rim(ramp, 3)) +
      woven([outline], weave) +
      inside(outline, ...creases) +
      (front ? shape(opening, cloth(front), rim(front, 2.4)) : "") +
      (hem
        ? shape(
            ribbon(trunk.around(to - 12, flare * 0.9 - 1), trunk.around(to - 1, flare - 1)),
            cloth(hem),
            rim(hem, 2),
          )
        : ""),
  );
}

/** An embroidered strip along a long hem. */
export function border(trunk: Trunk, to: number, flare: number, ramp: Ramp, stitch: Ramp): string {
  const edge = trunk.around(to, flare, 12).map((point, i) => add(point, [0, i % 2 ? -5 : 0]));
  const outline = ribbon(trunk.around(to - 34, flare * 0.92 - 2, 12), edge);
  return (
    form(6, shape(outline, cloth(ramp), rim(ramp, 2.4)) + woven([outline], ["wave", stitch[0], 0.6])) +
    line(open(trunk.around(to - 40, flare * 0.9 - 3, 12).slice(1, -1)), ramp[1], 3)
  );
}
