// Armour, and the coats of riders.
import { disc, line, lit, mix, shape } from "../../draw";
import { type Ramp, ramps } from "../../look";
import { add, between, brush, corner, open, type Point, smooth, tube } from "../curves";
import { cloth, crease, form, inside, rim, woven } from "../light";
import type { Trunk } from "../Trunk";
import type { Dress } from "./Dress";
import { collar, sash, skirt, throat, trunkTo } from "./pieces";

const { gold, silver, paper } = ramps;

const lighter = (ramp: Ramp, share: number): Ramp => [
  mix(ramp[0], "#ffffff", share),
  mix(ramp[1], "#ffffff", share),
  mix(ramp[2], "#ffffff", share * 0.6),
  ramp[3],
];

/** Rows of scales around the trunk, each over the one below. */
const scales = (trunk: Trunk, metal: Ramp) =>
  [98, 82, 66, 50, 34]
    .map((y, row) => {
      const level = trunk.around(y, 6, 10);
      const shade = row % 2 ? lighter(metal, 0.12) : metal;
      return level
        .slice(0, -1)
        .map((from, i) => {
          const to = level[i + 1] as Point;
          const scale = smooth([
            corner(from),
            corner(to),
            add(to, [0, 13]),
            add(between(from, to, 0.5), [0, 18]),
            add(from, [0, 13]),
          ]);
          return shape(scale, cloth(shade), `stroke="${metal[3]}" stroke-width="1.8"`);
        })
        .join("");
    })
    .join("");

/** A plate that hangs over the thigh. */
function tasset(trunk: Trunk, a: number, half: number, metal: Ramp): string {
  const { waist } = trunk.build;
  const spot = (x: number, y: number) => trunk.on(a + x, waist + y, 8);
  const plate = smooth([
    corner(spot(-half, 8)),
    corner(spot(half, 8)),
    spot(half * 1.15, 56),
    spot(0, 82),
    spot(-half * 1.15, 56),
  ]);
  return form(
    8,
    shape(plate, cloth(metal), rim(metal, 2.8)) +
      [24, 40, 56]
        .map((y) => line(open([spot(-half, y), spot(0, y + 5), spot(half, y)]), metal[3], 2.2))
        .join("") +
      line(open([spot(-half * 1.1, 52), spot(0, 76), spot(half * 1.1, 52)]), gold[1], 3.4),
  );
}

/** Plates on cloth, a mirror on the breast. */
export const armour: Dress = {
  hem: 108,
  legs: "boots",
  draw(trunk, { robe, trim, belt, buckle, skin }, hem) {
    const { waist } = trunk.build;
    const body = trunkTo(trunk, waist, 5, [-2, 8, 20, 50, 84]);
    const [x, y] = trunk.on(2, 54, 9);
    const half = trunk.half(waist + 30);
    return (
      skirt(trunk, robe, { from: waist - 2, to: hem, flare: 24 }) +
      form(12, shape(body, cloth(trim), rim(trim, 3)) + inside(body, scales(trunk, trim))) +
      throat(trunk, skin, 34) +
      collar(trunk, robe, paper, { to: 62, width: 11, deep: 30 }) +
      form(
        6,
        disc(x, y, 19, lit(...gold), rim(gold, 2.8)) +
          disc(x, y, 12.5, lit("#ffffff", silver[1], silver[2]), `stroke="${gold[3]}" stroke-width="2"`),
      ) +
      tasset(trunk, -half * 0.74, half * 0.5, trim) +
      tasset(trunk, half * 0.64, half * 0.48, trim) +
      sash(trunk, waist, belt, { height: 15, grow: 6, buckle })
    );
  },
};

/** Fur along an edge. */
function furEdge(points: readonly Point[], half: number, ramp: Ramp): string {
  const hairs = points.slice(0, -1).flatMap((from, i) =>
    [0.1, 0.35, 0.6, 0.85].map((share) => {
      const at = between(from, points[i + 1] as Point, share);
      return shape(
        brush([add(at, [-half * 0.7, -2]), add(at, [0, 2]), add(at, [half * 0.5, 7])], 3.2, 0),
        share === 0.35 ? ramp[0] : ramp[3],
        'opacity=".55"',
      );
    }),
  );
  return shape(tube(points, [half, half, half * 0.95], 9), cloth(ramp), rim(ramp, 2.8)) + hairs.join("");
}

/** A rider's coat edged with fur. */
export const furCoat: Dress = {
  hem: 124,
  legs: "boots",
  draw(trunk, { robe, under, belt, buckle, skin, weave }, hem) {
    const { waist } = trunk.build;
    const half = trunk.half(100);
    const body = trunkTo(trunk, waist, 3);
    const front = [
      trunk.on(-half * 0.34, waist - 2, 4),
      trunk.on(-half * 0.4, waist + (hem - waist) * 0.45, 16),
      trunk.on(-half * 0.5, hem + 2, 24),
    ];
    return (
      skirt(trunk, robe, { from: waist - 4, to: hem, flare: 26, folds: 4, weave }) +
      furEdge(front, 10, under) +
      form(
        13,
        shape(body, cloth(robe), rim(robe, 3)) +
          woven([body], weave) +
          crease([trunk.on(half * 0.8, 60), trunk.on(half * 0.6, 96), trunk.on(12, waist - 8)], robe, 6),
      ) +
      throat(trunk, skin, 36) +
      furEdge(
        [trunk.see(-20, -14, -8), trunk.on(-31, 6, 4), trunk.on(-12, 36, 4), trunk.on(2, 52, 4)],
        9,
        under,
      ) +
      furEdge(
        [
          trunk.see(20, -14, -8),
          trunk.on(31, 6, 4),
          trunk.on(10, 38, 4),
          trunk.on(-16, 66, 4),
          trunk.on(-half * 0.62, waist - 8, 4),
        ],
        10,
        under,
      ) +
      sash(trunk, waist, belt, { height: 20, ends: 0, grow: 5, buckle })
    );
  },
};
