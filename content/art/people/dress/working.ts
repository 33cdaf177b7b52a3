// Clothes of those who work, and of children.
import { at, disc, line, lit, shape } from "../../draw";
import { type Ramp, ramps } from "../../look";
import { signs } from "../../motifs/signs";
import { brush, corner, open, type Point, smooth, tube } from "../curves";
import { cloth, crease, form, rim, woven } from "../light";
import type { Trunk } from "../Trunk";
import type { Dress } from "./Dress";
import { collar, sash, skinRim, skirt, strip, throat, trunkTo } from "./pieces";

const { gold, cinnabar } = ramps;

function patch(trunk: Trunk, a: number, y: number, ramp: Ramp): string {
  const edges: readonly Point[] = [
    trunk.on(a - 12, y - 10, 1),
    trunk.on(a + 11, y - 12, 1),
    trunk.on(a + 13, y + 10, 1),
    trunk.on(a - 11, y + 12, 1),
  ];
  return shape(
    smooth(edges.map(corner)),
    cloth(ramp),
    `stroke="${ramp[3]}" stroke-width="2" stroke-dasharray="4 3"`,
  );
}

/** A short jacket, tied with a cloth. */
const jacketed: Dress["draw"] = (trunk, { robe, trim, under, belt, skin, weave, patched }) => {
  const { waist } = trunk.build;
  const half = trunk.half(90);
  const body = trunkTo(trunk, waist, 2);
  return (
    skirt(trunk, robe, {
      from: waist - 4,
      to: waist + 66,
      flare: 12,
      folds: 4,
      hem: patched ? undefined : trim,
      weave,
    }) +
    form(
      13,
      shape(body, cloth(robe), rim(robe, 3)) +
        woven([body], weave) +
        crease([trunk.on(half * 0.7, 66), trunk.on(half * 0.5, 100), trunk.on(12, waist - 6)], robe, 6),
    ) +
    (patched ? patch(trunk, half * 0.5, 92, trim) : "") +
    throat(trunk, skin, 66) +
    collar(trunk, trim, under, { to: waist - 6, width: 13, deep: 62 }) +
    sash(trunk, waist, belt, { height: 15, ends: 52, grow: 5 })
  );
};

/** A jacket over trousers. */
export const jacket: Dress = { hem: 0, legs: "boots", draw: jacketed };

/** A jacket over a long skirt. */
export const jacketAndSkirt: Dress = {
  hem: 24,
  legs: "slippers",
  draw: (trunk, colours, hem) =>
    skirt(trunk, colours.under, { from: trunk.build.waist + 40, to: hem, flare: 10, folds: 4 }) +
    jacketed(trunk, colours, hem),
};

/** A sleeveless shirt and a leather apron. */
export const apron: Dress = {
  hem: 0,
  legs: "boots",
  draw(trunk, { robe, trim, under, belt, buckle, skin, weave }) {
    const { waist } = trunk.build;
    const half = trunk.half;
    const body = trunkTo(trunk, waist + 2, 1);
    const low = waist + 130;
    const side = (to: 1 | -1) => [
      corner(trunk.on(to * half(40) * 0.42, 40, 3)),
      trunk.on(to * half(90) * 0.66, 90, 4),
      corner(trunk.on(to * half(waist) * 0.92, waist, 4)),
      trunk.on(to * half(waist + 80) * 0.84, waist + 80, 8),
      corner(trunk.on(to * half(low) * 0.8, low, 10)),
    ];
    const leather = smooth([...side(-1), ...side(1).toReversed(), trunk.on(0, 46, 4)]);
    const strap = (to: 1 | -1) => {
      const over = [
        trunk.see(to * 34, -4, -10),
        trunk.on(to * 36, 16, 3),
        trunk.on(to * half(40) * 0.38, 44, 4),
      ];
      return shape(tube(over, [6, 6.5, 6], 6), cloth(trim), rim(trim, 2.4));
    };
    const stitches = open([
      trunk.on(-half(40) * 0.36, 47, 5),
      trunk.on(0, 53, 5),
      trunk.on(half(40) * 0.36, 47, 5),
    ]);
    const button = (to: 1 | -1) => {
      const [x, y] = trunk.on(to * half(40) * 0.34, 50, 6);
      return disc(x, y, 4.6, lit(...gold), rim(gold, 2));
    };
    return (
      skirt(trunk, under, { from: waist - 2, to: waist + 92, flare: 8, folds: 4 }) +
      form(
        14,
        shape(body, cloth(robe), rim(robe, 3)) +
          woven([body], weave) +
          crease(
            [trunk.on(half(70) * 0.9, 56), trunk.on(half(70) * 0.7, 84), trunk.on(half(70) * 0.4, 96)],
            robe,
            6,
          ),
      ) +
      throat(trunk, skin, 52) +
      strap(-1) +
      strap(1) +
      form(
        12,
        shape(leather, cloth(trim), rim(trim, 3)) +
          crease(
            [trunk.on(-20, waist + 6, 6), trunk.on(-26, waist + 66, 8), trunk.on(-30, low - 4, 10)],
            trim,
            6,
            0.4,
          ) +
          crease(
            [trunk.on(24, waist + 6, 6), trunk.on(34, waist + 56, 8), trunk.on(36, low - 8, 10)],
            trim,
            7,
            0.4,
          ),
      ) +
      line(stitches, trim[0], 2.2, 'stroke-dasharray="6 5" opacity=".8"') +
      sash(trunk, waist, belt, { height: 15, ends: 52, grow: 6, buckle }) +
      button(-1) +
      button(1)
    );
  },
};

/** A child's bib under an open jacket. */
export const bib: Dress = {
  hem: 0,
  legs: "boots",
  draw(trunk, { robe, trim, under, belt, skin }) {
    const body = trunkTo(trunk, 104, 3, [-4, 4, 18, 46, 76]);
    const chest = smooth([
      corner(trunk.on(-14, 12, 2)),
      corner(trunk.on(14, 12, 2)),
      trunk.on(33, 56, 3),
      trunk.on(20, 104, 3),
      corner(trunk.on(0, 118, 3)),
      trunk.on(-20, 104, 3),
      trunk.on(-33, 56, 3),
    ]);
    const [x, y] = trunk.on(0, 66, 4);
    const front = (side: 1 | -1) => {
      const edge = [
        trunk.see(side * 13, -12, -4),
        trunk.on(side * 20, 16, 5),
        trunk.on(side * 33, 60, 6),
        trunk.on(side * 34, 122, 6),
      ];
      const panel = smooth([
        ...edge.map((point, i) => (i === 0 || i === 3 ? corner(point) : point)),
        corner(trunk.rim(124, side, 10)),
        trunk.rim(80, side, 7),
        trunk.rim(40, side, 5),
        trunk.rim(10, side, 2),
      ]);
      return form(7, shape(panel, cloth(robe), rim(robe, 3))) + strip(edge, 8, trim);
    };
    return (
      skirt(trunk, under, { from: 100, to: 176, flare: 10, folds: 3 }) +
      form(10, shape(body, skin[1], skinRim(skin))) +
      throat(trunk, skin, 16) +
      form(8, shape(chest, cloth(belt), rim(belt, 2.8))) +
      line(open([trunk.on(-12, 17, 3), trunk.on(0, 18, 3), trunk.on(12, 17, 3)]), gold[1], 3) +
      at(x - 17, y - 18, 0.34, signs.plum(gold)) +
      front(-1) +
      front(1)
    );
  },
};

/** A vest on a bare chest. */
export const vest: Dress = {
  hem: 0,
  legs: "boots",
  draw(trunk, { robe, under, belt, skin }) {
    const { waist } = trunk.build;
    const half = trunk.half;
    const body = trunkTo(trunk, waist + 2, 1);
    const panel = (side: 1 | -1) =>
      form(
        10,
        shape(
          smooth([
            corner(trunk.see(side * 24, -12, -8)),
            trunk.on(side * 42, 12, 4),
            trunk.on(side * half(60) * 0.5, 60, 5),
            corner(trunk.on(side * half(waist) * 0.44, waist + 4, 5)),
            corner(trunk.rim(waist + 4, side, 5)),
            trunk.rim(90, side, 5),
            trunk.rim(40, side, 4),
            trunk.rim(10, side, 2),
          ]),
          cloth(robe),
          rim(robe, 3),
        ),
      );
    const muscle = (width: number, opacity: number, ...spots: (readonly [a: number, y: number])[]) =>
      shape(
        brush(
          spots.map(([a, y]) => trunk.on(a, y)),
          width,
        ),
        skin[3],
        `opacity="${opacity}"`,
      );
    return (
      skirt(trunk, under, { from: waist - 2, to: waist + 64, flare: 8, folds: 4 }) +
      form(13, shape(body, skin[1], skinRim(skin, 3))) +
      throat(trunk, skin, 30) +
      muscle(4, 0.5, [-40, 70], [-18, 84], [0, 76]) +
      muscle(4, 0.5, [4, 76], [24, 84], [46, 70]) +
      muscle(3, 0.45, [2, 88], [2, 124]) +
      shape(
        brush([trunk.on(-30, 40, 1), trunk.on(6, 66, 1), trunk.on(30, 100, 1)], 4.4, 0.3, 0.2),
        cinnabar[0],
      ) +
      panel(-1) +
      panel(1) +
      sash(trunk, waist + 4, belt, { height: 22, ends: 70, grow: 6 })
    );
  },
};
