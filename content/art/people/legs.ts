// Below the hem: toes of slippers, or trousers in boots.
import { line, shape } from "../draw";
import { type Ramp, ramps } from "../look";
import type { Spot } from "./builds";
import { add, between, corner, limb, open, type Point, smooth, towards } from "./curves";
import { cloth, crease, dark, form, merged, rim } from "./light";
import { cuff } from "./sleeves";
import type { Trunk } from "./Trunk";

const { gold } = ramps;

function shoe(ankle: Point, to: 1 | -1, size: number, ramp: Ramp): string {
  const spot = (x: number, y: number): Point => [ankle[0] + x * size * to, ankle[1] + y * size];
  const upper = smooth([
    corner(spot(-15, -14)),
    corner(spot(13, -14)),
    spot(24, -2),
    spot(42, 4),
    spot(47, 13),
    corner(spot(44, 19)),
    corner(spot(-17, 19)),
    spot(-19, 4),
  ]);
  return (
    shape(upper, cloth(ramp), rim(ramp, 3)) +
    line(open([spot(-17, 17), spot(14, 18), spot(45, 17)]), "#f3e6cf", 4.4) +
    line(open([spot(-17, 20), spot(14, 21), spot(45, 20)]), ramp[3], 2.4)
  );
}

/** The sole lies this far below the ankle. */
const ANKLE = 20;

/** Toes under a long hem. */
export function slippers(trunk: Trunk, ramp: Ramp): string {
  const { leg, soles } = trunk.build;
  const size = leg / 26;
  const toes = (a: number, z: number) => shoe(trunk.see(a, soles - ANKLE, z), trunk.far, size, ramp);
  return form(6, toes(-leg * 1.1, 14) + toes(leg * 1.1, 22));
}

interface Boots {
  trousers: Ramp;
  boots: Ramp;
  /** How far apart the feet are: 1 at ease, 2 ready to fight. */
  stride?: number;
  tie?: Ramp;
}

export function booted(trunk: Trunk, { trousers, boots, stride = 1, tie = gold }: Boots): string {
  const { leg: half, soles, waist } = trunk.build;
  const hips = waist + 46;
  const leg = (side: 1 | -1) => {
    const ahead = side === trunk.far ? 1 : -1;
    const knees = hips + (soles - ANKLE - hips) * 0.52;
    const knee: Spot = [side * half * (1.2 + 0.5 * stride), knees, 30 + 10 * (stride - 1)];
    const foot: Spot = [side * half * (0.8 + 1.05 * stride), soles - ANKLE, 12 + ahead * 8 * stride];
    const [hip, bend, ankle] = [
      trunk.see(side * half * 0.9, hips, 0),
      trunk.see(...knee),
      trunk.see(...foot),
    ];
    const along = towards(bend, ankle);
    const shaft = limb(
      [between(bend, ankle, 0.3), between(bend, ankle, 0.6), add(ankle, [0, -6])],
      [half * 0.72, half * 0.66, half * 0.5],
    );
    const thigh = [
      limb([hip, between(hip, bend, 0.5), bend], [half, half * 1.02, half * 0.92]),
      limb([bend, between(bend, ankle, 0.3)], [half * 0.92, half * 0.84]),
    ];
    return (
      form(9, merged([shaft], cloth(boots), dark(boots), 3) + shoe(ankle, trunk.far, half / 30, boots)) +
      form(
        12,
        merged(thigh, cloth(trousers), dark(trousers), 3) +
          crease(
            [add(bend, [-half * 0.6, -10]), add(bend, [0, 4]), add(bend, [half * 0.5, -4])],
            trousers,
            6,
          ) +
          crease([add(hip, [4, 20]), between(hip, bend, 0.6), add(bend, [-6, -14])], trousers, 7, 0.4),
      ) +
      form(4, cuff(between(bend, ankle, 0.42), along, half * 0.82, 10, tie))
    );
  };
  return leg(trunk.far) + leg(trunk.far === 1 ? -1 : 1);
}
