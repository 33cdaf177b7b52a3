// Hair alone, with pins and flowers.
import { disc, line, shape } from "../../draw";
import { ramps } from "../../look";
import { add, corner, open, type Point, smooth, withCorners } from "../curves";
import {
  band,
  blossom,
  cap,
  combed,
  danglingPin,
  hanging,
  knot,
  lock,
  locks,
  parted,
  pearl,
  pin,
  plait,
  strand,
} from "../hair";
import { dark, form, paint, rim } from "../light";
import type { Headdress } from "./Headdress";

const { gold, cinnabar, clay, paper, rose, wood } = ramps;

/** A low heavy knot, held by a writing brush. */
export const brushKnot: Headdress = (head, { hair, jewel }) => {
  const { near } = head;
  const back = head.see(near * 16, -66, -44);
  const tip = smooth([
    corner(add(back, [near * 42, 12])),
    add(back, [near * 58, 20]),
    corner(add(back, [near * 70, 36])),
    add(back, [near * 52, 32]),
    corner(add(back, [near * 38, 24])),
  ]);
  return {
    behind:
      locks(
        head,
        hair,
        strand([22, 26, 20, 3], [14, -20, -44], [26, 40, -46], [28, 96, -46], [20, 150, -46]),
      ) +
      knot(back, 34, 27, hair, near * 18) +
      knot(add(back, [near * 6, -22]), 21, 17, hair, near * 24) +
      pin(add(back, [-near * 34, -34]), add(back, [near * 44, 20]), 6, clay) +
      shape(tip, hair[1], rim(hair, 2)),
    over:
      cap(head, hair, { bare: -1, thick: 5, temple: 18 }) +
      combed(head, hair, back) +
      locks(head, hair, ...parted) +
      blossom(head.see(near * 40, -44, 22), 12, paper) +
      pearl(head.see(near * 46, -28, 14), 5, jewel),
  };
};

/** High loops with gold pins, the rest falls down the back. */
export const loops: Headdress = (head, { hair, jewel }) => {
  const { near } = head;
  const top = head.see(0, -80, -18);
  const loop = (x: number, y: number, wide: number) =>
    lock(
      [
        add(top, [x * 0.1, 6]),
        add(top, [x * 0.75, y * 0.7]),
        add(top, [x, y]),
        add(top, [x * 0.55, y * 1.35]),
        add(top, [-x * 0.1, y * 0.2]),
      ],
      [5, wide, wide * 1.1, wide, 5],
      hair,
    );
  const [x, y] = head.on(0, -26, 1);
  const mark = smooth([corner([x, y - 7]), [x + 3.4, y], corner([x, y + 6]), [x - 3.4, y]]);
  return {
    behind:
      locks(
        head,
        hair,
        strand([22, 32, 28, 0.5], [4, -44, -30], [26, 30, -44], [40, 120, -50], [22, 250, -50]),
      ) +
      loop(near * 46, -40, 9) +
      loop(-near * 30, -46, 8),
    over:
      cap(head, hair, { bare: -1, thick: 5, temple: 18 }) +
      combed(head, hair, top) +
      knot(top, 25, 20, hair) +
      locks(head, hair, ...parted) +
      danglingPin(add(top, [near * 10, -6]), add(top, [near * 58, -22]), near, gold, jewel) +
      blossom(add(top, [-near * 20, 6]), 12, jewel) +
      blossom(add(top, [-near * 6, 13]), 8, paper, 20) +
      shape(mark, "#d23b42"),
  };
};

/** One full bun on the crown, a gold comb, a large peony at the side. */
export const peonyBun: Headdress = (head, { hair, jewel }) => {
  const { near } = head;
  const top = head.see(0, -82, -14);
  const flower = head.see(-near * 34, -52, 12);
  return {
    behind: locks(head, hair, strand([20, 26, 10], [10, -30, -40], [30, 30, -44], [34, 70, -46])),
    over:
      knot(add(top, [near * 10, -16]), 40, 31, hair) +
      cap(head, hair, { bare: -1, thick: 5, temple: 18 }) +
      combed(head, hair, top) +
      band(head, gold, -44, 8) +
      locks(head, hair, ...parted) +
      danglingPin(add(top, [near * 30, -10]), add(top, [near * 74, -34]), near, gold, jewel) +
      blossom(flower, 21, rose, 10) +
      blossom(flower, 12, jewel, 40) +
      pearl(flower, 4, gold),
  };
};

/** Two buns high at the sides, each with a ribbon. */
export const twinBuns: Headdress = (head, { hair, band: ramp, jewel }) => {
  const { near } = head;
  const bun = (side: 1 | -1) => {
    const at = head.see(side * 42, -62, -16);
    return (
      hanging(add(at, [0, 12]), side, ramp, [3, 5, 5, 3], [14, 22], [8, 48], [20, 74]) +
      knot(at, 25, 24, hair, side * 14) +
      line(`M${at[0] - 18} ${at[1] + 17}q18 9 36 0`, ramp[1], 6.5) +
      blossom(add(at, [side * 4, 20]), 8, jewel)
    );
  };
  return {
    behind: bun(near === 1 ? -1 : 1),
    over:
      cap(head, hair, { bare: 2, thick: 5, temple: 24 }) +
      combed(head, hair, head.see(near * 34, -60, -16)) +
      locks(
        head,
        hair,
        strand([6, 10, 1], [-2, -48], [-14, -38], [-14, -18]),
        strand([6, 10, 1], [2, -48], [14, -38], [16, -18]),
        strand([5, 9, 1], [16, -46], [34, -36], [42, -8]),
        strand([5, 8, 1], [-14, -46], [-32, -36], [-39, -10]),
        strand([1, 6, 0.5], [44, -28], [49, 14], [46, 52, 4]),
      ) +
      bun(near),
  };
};

/** A single thick braid, laid over the shoulder. */
export const longBraid: Headdress = (head, { hair, band: ramp, jewel }) => {
  const { near } = head;
  const from = head.see(near * 40, 34, -26);
  const steps = [
    [14, 26],
    [18, 58],
    [10, 92],
    [2, 126],
    [8, 160],
  ] as const;
  return {
    behind: knot(head.see(near * 20, -6, -56), 26, 30, hair),
    over:
      cap(head, hair, { thick: 5, temple: 26 }) +
      combed(head, hair, head.see(near * 30, -10, -56)) +
      locks(head, hair, ...parted) +
      blossom(head.see(near * 47, -26, 10), 13, jewel, 10) +
      blossom(head.see(near * 45, -6, 14), 9, paper, 30) +
      plait([from, ...steps.map(([a, y]) => add(from, [near * a, y]))], 12, hair, ramp),
  };
};

/** A knot on the crown with a plain pin of wood. */
export const topknot: Headdress = (head, { hair, band: ramp }) => {
  const { near } = head;
  const top = head.see(0, -84, -14);
  return {
    behind: "",
    over:
      cap(head, hair, { temple: 14 }) +
      combed(head, hair, top) +
      knot(top, 18, 20, hair, near * 6) +
      pin(add(top, [-34, 6]), add(top, [34, -6]), 5, wood) +
      line(`M${top[0] - 14} ${top[1] + 14}q14 7 28 0`, ramp[1], 6) +
      locks(head, hair, strand([2, 5, 0.5], [42, -28], [47, 4], [44, 30])),
  };
};

/** Loose hair to the shoulders, grown wild, a lock over the brow. */
export const wildHair: Headdress = (head, { hair }) => ({
  behind: locks(
    head,
    hair,
    strand([20, 30, 18, 0.5], [10, -50, -30], [50, 0, -40], [62, 56, -36], [88, 92, -30]),
    strand([18, 26, 16, 0.5], [-4, -50, -30], [-40, 10, -30], [-50, 56, -20], [-72, 88, -10]),
    strand([20, 26, 14, 0.5], [10, -40, -44], [28, 40, -48], [34, 84, -44], [42, 118, -40]),
  ),
  over:
    locks(head, hair, strand([12, 15, 0.5], [20, -56, 0], [44, -84, -10], [74, -78, -14])) +
    locks(head, hair, strand([12, 14, 0.5], [0, -60, 0], [8, -92, -6], [34, -106, -10])) +
    locks(head, hair, strand([12, 14, 0.5], [-20, -56, 0], [-36, -86, 0], [-62, -84, 4])) +
    cap(head, hair, { bare: 2, thick: 7, temple: 24 }) +
    locks(
      head,
      hair,
      strand([7, 11, 0.5], [-8, -50], [-22, -36], [-20, -8]),
      strand([7, 11, 0.5], [8, -50], [24, -38], [34, -6]),
      strand([6, 9, 0.5], [36, -36], [50, 4], [54, 42, 0]),
      strand([6, 8, 0.5], [-30, -40], [-46, -6], [-50, 30, 10]),
    ),
});

/** A shaven head with the six marks of a monk. */
export const shaven: Headdress = (head) => {
  const levels = [14, -8, -34, -52, -62, -67];
  const { near, far } = head;
  const { skin } = head.face;
  const crown = [
    ...levels.map((v) => head.skull(v, near, -1)),
    ...levels.toReversed().map((v) => head.skull(v, far, -1)),
  ];
  const brow = [head.on(far * 36, -24), head.on(0, -30), head.on(near * 38, -20), head.on(near * 44, 0)];
  const marks = [-14, 0, 14].flatMap((a) => [-52, -44].map((v): Point => head.on(a + near * 4, v, 2)));
  return {
    behind: "",
    over:
      shape(smooth([...withCorners(crown), ...brow]), skin[1]) +
      line(open(crown), dark(skin, 0.35), 2.6) +
      line(open(crown.slice(2, -3).map((point) => add(point, [5, 6]))), skin[0], 5, 'opacity=".7"') +
      marks.map(([x, y]) => disc(x, y, 2.4, skin[3], 'opacity=".7"')).join(""),
  };
};

/** Two tufts with cords on a shaven head. */
export const tufts: Headdress = (head, { hair, band: ramp }) => {
  const { near } = head;
  const one = (side: 1 | -1) => {
    const at = head.see(side * 34, -62, -14);
    return (
      knot(at, 17, 16, hair) +
      hanging(add(at, [0, -8]), side, hair, [5, 6, 0.5], [10, -16], [24, -18]) +
      line(`M${at[0] - 12} ${at[1] + 12}q12 6 24 0`, ramp[1], 5.5)
    );
  };
  return {
    behind: "",
    over:
      one(near) +
      cap(head, hair, { bare: 2, temple: 12 }) +
      one(near === 1 ? -1 : 1) +
      locks(
        head,
        hair,
        strand([5, 9, 1], [0, -50], [14, -36], [22, -20]),
        strand([5, 9, 1], [-2, -50], [-12, -36], [-10, -18]),
        strand([5, 8, 1], [16, -46], [34, -34], [40, -14]),
        strand([4, 7, 1], [-16, -46], [-30, -36], [-36, -18]),
      ),
  };
};

/** One braid that stands up from the crown of a child's head. */
export const skyBraid: Headdress = (head, { hair, band: ramp }) => {
  const { near } = head;
  const top = head.see(0, -74, -8);
  return {
    behind: "",
    over:
      hanging(top, near, hair, [8, 11, 9, 0.5], [2, -26], [16, -46], [38, -50]) +
      form(
        4,
        shape(
          smooth([
            corner(add(top, [-13, 2])),
            add(top, [0, -5]),
            corner(add(top, [13, 2])),
            add(top, [0, 10]),
          ]),
          paint(ramp),
          rim(ramp, 2),
        ),
      ) +
      cap(head, hair, { bare: 2, temple: 12 }) +
      line(`M${top[0] - 11} ${top[1]}q11 6 22 0`, cinnabar[1], 6) +
      locks(
        head,
        hair,
        strand([7, 12, 1], [0, -52], [10, -38], [10, -20]),
        strand([7, 11, 1], [-4, -52], [-14, -38], [-16, -20]),
        strand([5, 7, 1], [22, -46], [36, -32], [41, -12]),
      ),
  };
};
