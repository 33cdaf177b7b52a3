// What people wear over their dress.
import { disc, line, mix, shape } from "../draw";
import { type Ramp, ramps } from "../look";
import type { Arm } from "./arm";
import { add, brush, corner, type Point, smooth, towards, tube } from "./curves";
import { pearl } from "./hair";
import { cloth, crease, form, rim } from "./light";
import { cuff } from "./sleeves";
import type { Trunk } from "./Trunk";

const { gold, cinnabar, jade } = ramps;

/** A jade ring with a tassel, on the belt. */
function pendant(trunk: Trunk): string {
  const [x, y] = trunk.on(trunk.near * trunk.half(trunk.build.waist) * 0.5, trunk.build.waist + 6, 8);
  return form(
    4,
    line(`M${x} ${y}v18`, cinnabar[2], 3.4) +
      disc(x, y + 27, 10, cloth(jade), rim(jade, 2.4)) +
      disc(x, y + 27, 3.4, jade[3]) +
      line(`M${x - 4} ${y + 40}v26M${x} ${y + 39}v31M${x + 4} ${y + 40}v26`, cinnabar[1], 3),
  );
}

function purse(trunk: Trunk): string {
  const at = trunk.on(trunk.far * trunk.half(trunk.build.waist) * 0.58, trunk.build.waist + 8, 10);
  const bag = smooth([
    corner(add(at, [-6, 0])),
    corner(add(at, [6, 0])),
    add(at, [8, 12]),
    add(at, [24, 34]),
    add(at, [16, 54]),
    add(at, [-16, 54]),
    add(at, [-24, 34]),
    add(at, [-8, 12]),
  ]);
  return form(
    6,
    shape(bag, cloth(cinnabar), rim(cinnabar, 2.8)) +
      line(`M${at[0] - 9} ${at[1] + 12}h18`, gold[1], 5) +
      pearl(add(at, [0, 36]), 8, gold),
  );
}

/** A string of large beads around the neck. */
function beads(trunk: Trunk): string {
  const { neck } = trunk.build;
  const one = (share: number) => {
    const angle = share * Math.PI;
    return trunk.on(Math.cos(angle) * neck * 2.3, 4 + Math.sin(angle) * 74, 8);
  };
  const wooden: Ramp = ["#e0a070", "#8c4a28", "#5a2a16", "#2f130a"];
  return form(
    4,
    Array.from({ length: 15 }, (_, i) => pearl(one(i / 14), 7.6, wooden)).join("") +
      pearl(add(one(0.5), [0, 15]), 9, jade),
  );
}

export const accessories = { pendant, purse, beads };
export type Accessory = keyof typeof accessories | "shawl";

/** A cape that the wind takes behind the body. */
export function cape(trunk: Trunk, ramp: Ramp): string {
  const to = trunk.near;
  const [fixed, loose] = [trunk.rim(10, trunk.far, -6), trunk.rim(10, to, -6)];
  const low = trunk.build.soles - 72;
  const spread = 118;
  const from = (at: Point, x: number, y: number) => add(at, [to * x, y * (low / 350)]);
  const outline = smooth([
    corner(fixed),
    from(fixed, -2, 90),
    from(fixed, -6, 200),
    corner(from(fixed, -10, 352)),
    from(fixed, 20, 368),
    corner(from(fixed, 46, 352)),
    from(loose, -20, 372),
    corner(from(loose, spread * 0.28, 346)),
    from(loose, spread * 0.58, 356),
    corner(from(loose, spread * 0.8, 320)),
    from(loose, spread * 1.08, 294),
    from(loose, spread * 1.2, 250),
    from(loose, spread * 0.86, 150),
    from(loose, spread * 0.4, 70),
    corner(loose),
  ]);
  return form(
    14,
    shape(outline, cloth(ramp), rim(ramp, 3)) +
      crease(
        [from(loose, 6, 40), from(loose, spread * 0.5, 150), from(loose, spread * 0.96, 272)],
        ramp,
        13,
      ) +
      crease(
        [from(loose, 2, 60), from(loose, spread * 0.28, 170), from(loose, spread * 0.5, 334)],
        ramp,
        12,
      ) +
      crease([from(loose, -4, 90), from(loose, 2, 190), from(loose, -30, 352)], ramp, 10),
  );
}

/** Plates that overlap down the arm, rimmed with gold. */
export function pauldron({ shoulder, elbow }: Arm, half: number, metal: Ramp): string {
  const along = towards(shoulder, elbow);
  const [x, y] = add(shoulder, along, -4);
  return form(
    7,
    [3, 2, 1, 0]
      .map((i) =>
        cuff(
          add(shoulder, along, 4 + i * 12),
          along,
          half * (1.42 - Math.abs(i - 1.4) * 0.1),
          17,
          i === 3 ? gold : metal,
          0.42,
        ),
      )
      .join("") + disc(x, y, 8, cloth(gold), rim(gold, 2.2)),
  );
}

/** Gauze in the colour of the belt, which falls over both elbows and which the wind plays with. */
export function shawl(arms: readonly Arm[], belt: Ramp): string {
  const [light, main, deep, ink] = belt;
  const gauze: Ramp = [
    mix(light, "#ffffff", 0.7),
    mix(main, "#ffffff", 0.62),
    mix(main, "#ffffff", 0.3),
    mix(deep, ink, 0.4),
  ];
  return arms
    .map(({ elbow, side }) => {
      const at = (x: number, y: number) => add(elbow, [side * x, y]);
      const path = [at(-14, -16), at(12, 6), at(30, 58), at(18, 112), at(38, 166), at(70, 196), at(84, 232)];
      const folds = [at(14, 20), at(25, 66), at(17, 112), at(36, 160)];
      return `<g opacity=".9">${shape(tube(path, [2, 12, 15, 11, 17, 14, 1]), cloth(gauze), rim(gauze, 2.4))}${shape(brush(folds, 4), "#fff", 'opacity=".75"')}</g>`;
    })
    .join("");
}
