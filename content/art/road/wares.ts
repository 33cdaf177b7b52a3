// What stands before the houses of a road, and grows between them.
import {
  block,
  box,
  colours,
  dice,
  disc,
  down,
  k,
  line,
  lit,
  oval,
  type P3,
  p,
  poly,
  put,
  type Ramp,
  r1,
  type ramps,
  rim,
  round,
  shape,
} from "./pen";

/** The colours of all materials, as the hour shows them. */
export type Inks = Readonly<Record<keyof typeof ramps, Ramp>>;

/** Clumps of leaves, dark below and behind, lit from the upper left. */
function crown(
  clumps: readonly (readonly [x: number, y: number, r: number])[],
  ramp: Ramp,
  seed: string,
  blossoms?: string,
): string {
  const roll = dice(seed);
  const tufts = clumps.flatMap(([x, y, r]) =>
    Array.from({ length: 7 }, (_, i) => {
      const a = (i / 7) * 6.283 + roll();
      return [x + Math.cos(a) * r * 0.62, y + Math.sin(a) * r * 0.5, r * (0.42 + roll() * 0.2)] as const;
    }),
  );
  const blossom = (x: number, y: number, r: number) => {
    const at = [r1(x + (roll() - 0.5) * r * 1.6), r1(y + (roll() - 0.5) * r * 1.5)] as const;
    return disc(...at, r1(1.6 + roll() * 1.8), blossoms ?? "");
  };
  return [
    ...clumps.map(([x, y, r]) => disc(x, y, r + 2, colours.outline)),
    ...tufts.map(([x, y, r]) => disc(r1(x), r1(y), r1(r + 2), colours.outline)),
    ...clumps.map(([x, y, r]) => disc(x, y, r, ramp[2])),
    ...tufts.map(([x, y, r]) => disc(r1(x), r1(y), r1(r), round(ramp[1], `${ramp[2]}@70`, ramp[3]))),
    ...tufts.map(([x, y, r]) =>
      disc(r1(x - r * 0.3), r1(y - r * 0.35), r1(r * 0.5), ramp[0], 'opacity=".5"'),
    ),
    ...(blossoms ? tufts.flatMap((tuft) => [blossom(...tuft), blossom(...tuft)]) : []),
  ].join("");
}

const crowns = {
  broad: [
    [-34, -104, 26],
    [34, -108, 27],
    [0, -134, 32],
    [-20, -150, 22],
    [24, -152, 22],
    [2, -104, 24],
  ],
  pine: [
    [-36, -70, 17],
    [36, -72, 17],
    [0, -78, 24],
    [-24, -108, 16],
    [24, -110, 16],
    [0, -116, 20],
    [-11, -144, 14],
    [11, -146, 14],
    [0, -172, 12],
  ],
} as const;

export const tree =
  (leaves: Ramp, blossoms?: string, form: keyof typeof crowns = "broad") =>
  (seed: string, bark: Ramp) =>
    shape(
      "M-9 0Q-3 -50 -10 -90L-2 -96L2 -70L14 -100L20 -95Q8 -60 9 0z",
      lit(bark[1], bark[2], bark[3]),
      rim(2.4),
    ) + crown(crowns[form], leaves, seed, blossoms);

const shade = (x: number, width: number) => oval(x, 0, width, 6, "#1c1020", 'opacity=".28"');

const jar = (ramp: Ramp, cap: Ramp) =>
  shade(8, 22) +
  shape("M-12 0Q-22 -18 -9 -32H9Q22 -18 12 0Q0 4 -12 0z", round(ramp[0], `${ramp[1]}@45`, ramp[2]), rim(2)) +
  shape("M-11 -32Q0 -44 11 -32Q0 -28 -11 -32z", cap[1], rim(1.8)) +
  shape("M0 -24L8 -16L0 -8L-8 -16z", cap[1], rim(1.2));

const sack = (ramp: Ramp, { cinnabar }: Inks) =>
  shade(8, 24) +
  shape(
    "M-17 0Q-24 -20 -10 -28L-13 -36Q0 -41 13 -36L10 -28Q24 -20 17 0Q0 5 -17 0z",
    lit(ramp[0], ramp[1], ramp[2]),
    rim(2),
  ) +
  line("M-10 -28Q0 -25 10 -28", cinnabar[2], 2.4);

const basket = (fruit: Ramp, { gold, clay }: Inks) =>
  shade(6, 24) +
  [-9, 0, 9, -4, 5]
    .map((x, i) => disc(x, i > 2 ? -22 : -17, 6.5, round(fruit[0], fruit[1], fruit[2]), rim(1.4)))
    .join("") +
  shape("M-20 -16Q0 -9 20 -16L15 0Q0 5 -15 0z", lit(gold[1], clay[1], clay[2]), rim(2)) +
  line("M-17 -9Q0 -2 17 -9", clay[3], 1.4);

/** What stands by the door of a shop. */
export function wares(inks: Inks): string {
  const { gold, leaf, sky, clay, paper, cinnabar } = inks;
  const at = (x: number, z: number, thing: string) => {
    const [left, top] = p([x, 0, z]);
    return put(`translate(${r1(left)} ${r1(top)}) scale(${r1(k(z) * 100) / 100})`, thing);
  };
  return (
    at(44, 0.42, basket(gold, inks)) +
    at(46, 0.3, jar(clay, cinnabar)) +
    at(50, 0.16, sack(paper, inks)) +
    at(84, 0.12, basket(leaf, inks)) +
    at(62, 0.04, jar(sky, gold))
  );
}

function boat(x: number, near: number, far: number, ramp: Ramp): string {
  const at = (along: number, across: number, y: number): P3 => [x + across, y, near + (far - near) * along];
  const [stern, stern2] = [at(0, -9, 30), at(0, 9, 30)];
  const [left, left2] = [at(0.15, -17, 22), at(0.5, -21, 18)];
  const [right, right2, right3] = [at(0.15, 17, 22), at(0.5, 21, 18), at(0.85, 14, 22)];
  const bow = at(1, 0, 34);
  const hull = [
    ...[stern, left, left2, right2, right, right3, bow],
    ...[at(0.9, 6, 0), at(0.5, 13, -6), at(0.1, 8, 0), at(0, 5, 8), at(0, -5, 8)],
  ];
  const bench = (from: number, to: number, width: number) =>
    poly([at(from, -17, 20), at(from, 17, 20), at(to, width, 24), at(to, -width, 24)], ramp[0], rim(1.4));
  return (
    poly(hull, ramp[2], rim(2)) +
    poly([stern, stern2, at(0.1, 8, 0), at(0.1, -8, 0)], lit(ramp[0], ramp[1], ramp[2]), rim(2)) +
    poly(
      [stern, left, left2, at(0.85, -14, 22), bow, right3, right2, right, stern2],
      lit(ramp[1], ramp[3]),
      rim(2.4),
    ) +
    bench(0.3, 0.36, 17) +
    bench(0.6, 0.66, 16)
  );
}

/** The quay, where the road is a river: boats at their posts. */
export const quay = ({ wood, clay }: Inks) =>
  [0.5, 0.32, 0.12].map((z) => block(30, 38, -6, 26, z, z + 0.014, wood, 1.6)).join("") +
  boat(60, 0.34, 0.5, clay) +
  boat(76, 0.08, 0.24, wood);

/** A board that hangs towards us; the right column is mirrored, so its character must be symmetric. */
export const board = (x: number, y: number, scale: number, sign: string, ramp: Ramp, inks: Inks) => {
  const { gold, wood, cinnabar } = inks;
  return put(
    `translate(${r1(x)} ${r1(y)}) scale(${r1(scale * 100) / 100})`,
    line("M-26 -4H20", colours.outline, 5) +
      line("M-26 -4H20", wood[1], 2.4) +
      line("M-12 -3V6M12 -3V6", colours.outline, 2) +
      box(-20, 5, 40, 62, 4, lit(gold[0], gold[1], gold[2]), rim(2.4)) +
      box(-15.5, 9.5, 31, 53, 2, down(ramp[1], ramp[2], ramp[3]), rim(1.2)) +
      `<text x="0" y="46" font-size="29" text-anchor="middle" fill="#fff6cf">${sign}</text>` +
      line("M-8 68V78M0 68V82M8 68V78", cinnabar[1], 2.6),
  );
};
