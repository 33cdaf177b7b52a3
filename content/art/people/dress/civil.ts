// Robes of those who don't work with their hands.
import { shape } from "../../draw";
import { ramps } from "../../look";
import { tube } from "../curves";
import { cloth, crease, form, rim, woven } from "../light";
import type { Dress } from "./Dress";
import { border, collar, sash, skirt, throat, trunkTo } from "./pieces";

const { paper } = ramps;

/** A robe with crossed collar, down to the feet. */
export const robe: Dress = {
  hem: 22,
  legs: "slippers",
  draw(trunk, { robe, trim, under, belt, buckle, skin, weave }, hem) {
    const { waist } = trunk.build;
    const half = trunk.half(90);
    const body = trunkTo(trunk, waist, 1);
    return (
      skirt(trunk, robe, { from: waist - 2, to: hem, flare: 22, open: trim, weave }) +
      form(
        13,
        shape(body, cloth(robe), rim(robe, 3)) +
          woven([body], weave) +
          crease([trunk.on(half * 0.6, 60), trunk.on(half * 0.45, 96), trunk.on(10, waist - 6)], robe, 6) +
          crease([trunk.on(half * 0.85, 74), trunk.on(half * 0.7, 104)], robe, 5, 0.4),
      ) +
      throat(trunk, skin) +
      collar(trunk, trim, under, { to: waist - 6 }) +
      sash(trunk, waist, belt, { height: 17, buckle })
    );
  },
};

/** The same robe to the knee, over boots. */
export const coat: Dress = { ...robe, hem: 132, legs: "boots" };

/** A rich coat over a belly: the belt sits below it. */
export const richCoat: Dress = {
  hem: 20,
  legs: "slippers",
  draw(trunk, { robe, trim, under, belt, buckle, skin, weave }, hem) {
    const { waist } = trunk.build;
    const body = trunkTo(trunk, waist, 2, [-4, 8, 24, 66, 110, 150]);
    const lapel = (side: 1 | -1) => {
      const edge = [
        trunk.see(side * 25, -14, -6),
        trunk.on(side * 44, 10, 3),
        trunk.on(side * trunk.half(66) * 0.5, 66, 4),
        trunk.on(side * trunk.half(120) * 0.44, waist * 0.65, 5),
        trunk.on(side * trunk.half(180) * 0.42, waist - 2, 5),
      ];
      return shape(tube(edge, [8, 10, 11, 11], 8), cloth(trim), rim(trim, 2.6));
    };
    return (
      skirt(trunk, robe, { from: waist - 4, to: hem, flare: 14, open: trim, weave }) +
      form(18, shape(body, cloth(robe), rim(robe, 3)) + woven([body], weave)) +
      throat(trunk, skin, 44) +
      collar(trunk, under, paper, { to: waist - 10, width: 12, deep: 46 }) +
      lapel(1) +
      lapel(-1) +
      crease(
        [trunk.on(-20, waist - 26, 4), trunk.on(8, waist - 16, 4), trunk.on(40, waist - 24, 4)],
        robe,
        6,
        0.4,
      ) +
      sash(trunk, waist, belt, { height: 18, ends: 80, grow: 4, buckle })
    );
  },
};

/** A high waist and a light skirt. */
export const gown: Dress = {
  hem: 14,
  legs: "slippers",
  draw(trunk, { robe, trim, under, belt, buckle, skin, weave }, hem) {
    const body = trunkTo(trunk, 78, 1, [-4, 8, 20, 50]);
    return (
      skirt(trunk, under, { from: 74, to: hem, flare: 26, folds: 7 }) +
      border(trunk, hem, 26, robe, trim) +
      form(10, shape(body, cloth(robe), rim(robe, 3)) + woven([body], weave)) +
      throat(trunk, skin, 46) +
      collar(trunk, trim, paper, { to: 74, width: 10, deep: 42 }) +
      sash(trunk, 80, belt, { height: 14, ends: 150, grow: 2, buckle })
    );
  },
};
