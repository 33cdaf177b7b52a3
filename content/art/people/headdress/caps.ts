// Caps of gauze and silk, for those who sit at desks.
import { disc, round, shape } from "../../draw";
import { type Ramp, ramps } from "../../look";
import {
  add,
  between,
  brush,
  corner,
  first,
  last,
  type Point,
  radians,
  smooth,
  withCorners,
} from "../curves";
import { band, cap, combed, hanging, pearl } from "../hair";
import { form, paint, rim } from "../light";
import type { Headdress } from "./Headdress";
import { standing } from "./standing";

const { cinnabar } = ramps;

const pleat = (points: readonly Point[], ramp: Ramp, opacity = 0.5) =>
  shape(brush(points, 4, 0.2), ramp[3], `opacity="${opacity}"`);

/** A soft cap that leans back, with two ribbons. */
export const softCap: Headdress = (head, { hair, hat, band: edge, jewel }) => {
  const { near } = head;
  const body = standing(
    head,
    [
      [-34, 53, 52, -4],
      [-60, 55, 54, -10],
      [-88, 50, 46, -20],
      [-104, 43, 38, -26],
    ],
    (ring) =>
      ring
        .filter((_, i) => i % 2 === 0)
        .map((point, i, all) => (i && i < all.length - 1 ? add(point, [0, -5]) : point)),
  );
  const tied = head.see(near * 18, -48, -60);
  return {
    behind:
      form(7, hanging(tied, near, hat, [5, 8, 9, 11], [12, 34], [8, 90], [20, 128])) +
      form(7, hanging(tied, near, hat, [5, 8, 9, 11], [18, 34], [24, 76], [36, 108])),
    over:
      cap(head, hair) +
      combed(head, hair, head.see(0, -70, -20)) +
      form(10, shape(body, paint(hat), rim(hat))) +
      pleat([head.see(-4, -40, 50), head.see(-6, -70, 42), head.see(-2, -98, 16)], hat) +
      pleat([head.see(near * 30, -42, 40), head.see(near * 36, -70, 26), head.see(near * 26, -92, 8)], hat) +
      band(head, edge, -36, 11, jewel),
  };
};

/** A square cap of lacquered gauze with a flat top, as old masters wear it. */
export const squareCap: Headdress = (head, { hair, hat, band: edge, jewel }) => {
  const { near } = head;
  const body = standing(
    head,
    [
      [-34, 52, 52, -4],
      [-64, 51, 51, -6],
      [-112, 60, 58, -8],
    ],
    (ring) => withCorners(ring.map((point) => add(point, [0, -2]))),
  );
  const top = head.ring(-116, 59, 57, -8);
  const lid = smooth([...withCorners(top), add(between(first(top), last(top), 0.5), [0, -16])]);
  return {
    behind: "",
    over:
      cap(head, hair) +
      form(10, shape(body, paint(hat), rim(hat))) +
      shape(lid, hat[1], rim(hat)) +
      pleat([head.see(near * 4, -40, 50), head.see(near * 5, -106, 50)], hat) +
      band(head, edge, -36, 10, jewel),
  };
};

/** Black gauze with two long wings: an official's. */
export const wingedCap: Headdress = (head, { hair, hat, jewel }) => {
  const back = standing(
    head,
    [
      [-44, 50, 40, -16],
      [-76, 46, 36, -20],
      [-96, 34, 28, -22],
    ],
    (ring) => ring.filter((_, i) => i % 2 === 0).map((point) => add(point, [0, -6])),
  );
  const front = standing(
    head,
    [
      [-32, 54, 53, -4],
      [-52, 54, 52, -5],
      [-66, 42, 44, -6],
    ],
    (ring) => ring.filter((_, i) => i % 2 === 0).map((point) => add(point, [0, -3])),
  );
  const wing = (side: 1 | -1) => {
    const from = head.see(side * 42, -46, -34);
    const tip = add(from, [side * 74, -6]);
    return shape(
      smooth([
        corner(add(from, [0, -3])),
        add(from, [side * 26, -9]),
        add(tip, [-side * 14, -12]),
        add(tip, [0, 0]),
        add(tip, [-side * 14, 9]),
        add(from, [side * 26, 3]),
        corner(add(from, [0, 4])),
      ]),
      paint(hat),
      rim(hat),
    );
  };
  return {
    behind: form(4, wing(1) + wing(-1)),
    over:
      cap(head, hair) +
      form(9, shape(back, paint(hat), rim(hat))) +
      form(9, shape(front, paint(hat), rim(hat))) +
      pearl(add(head.see(0, -48, 56), [0, 2]), 7, jewel),
  };
};

/** The round cap of six panels. */
export const panelCap: Headdress = (head, { hair, hat, band: edge, jewel }) => {
  const tip = head.see(0, -90, -10);
  const body = standing(
    head,
    [
      [-30, 55, 54, -3],
      [-52, 55, 53, -5],
      [-74, 44, 42, -8],
      [-90, 1, 1, -10],
    ],
    () => [tip],
  );
  const seams = [-70, -36, 0, 36, 70]
    .map((angle) => {
      const at = (v: number, radius: number) =>
        head.see(radius * Math.sin(radians(angle)), v, -4 + radius * Math.cos(radians(angle)));
      return shape(
        brush([tip, at(-72, 40), at(-50, 53), at(-32, 54)], 2.6, 0.3, 0.4),
        hat[3],
        'opacity=".55"',
      );
    })
    .join("");
  return {
    behind: "",
    over:
      cap(head, hair) +
      form(12, shape(body, paint(hat), rim(hat))) +
      seams +
      band(head, edge, -31, 14, jewel) +
      disc(tip[0], tip[1] - 4, 8, round("#fff", cinnabar[1], cinnabar[2]), rim(cinnabar, 2.4)),
  };
};
