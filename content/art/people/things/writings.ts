// What scholars carry.
import { box, disc, line, oval, put, round } from "../../draw";
import { type Ramp, ramps } from "../../look";
import { paint, rim } from "../light";
import { gleam, ink, iron, pole, sharp, slab, solid } from "./solid";

const { gold, silver, cinnabar, jade, clay, paper, sky, wood } = ramps;
const indigo: Ramp = ["#9db4d0", "#4a6690", "#2e4367", "#18253d"];
const hair: Ramp = ["#8a7a80", "#3c2a33", "#241820", "#140c12"];

export const book = (r: Ramp) =>
  solid("-44,-34! -22,-38 -2,-32! -2,34! -22,28 -44,34!", r) +
  solid("2,-32! 22,-40 44,-36! 44,32! 22,28 2,34!", r) +
  line("M-3 -31V33M3 -31V33", r[3], 2) +
  line("M-40 -37Q-20 -42 -2 -36Q20 -44 41 -40", paper[0], 4) +
  box(-37, -27, 12, 34, 1.5, paper[0], `stroke="${paper[3]}" stroke-width="1.5"`) +
  line("M-31 -20v5M-31 -11v5M-31 -2v4", ink, 3) +
  line("M-9 -30l-5 1M-9 -14l-5 1M-9 2l-5 1M-9 18l-5 1", paper[0], 2);

export const books = () =>
  (
    [
      [-2, 24, indigo],
      [3, 8, cinnabar],
      [-3, -8, jade],
    ] as const
  )
    .map(
      ([x, y, cover]) =>
        slab(x - 40, y - 8, 78, 16, paper) +
        slab(x - 42, y - 9, 82, 4, cover, 1.8) +
        slab(x - 42, y + 5, 82, 4, cover, 1.8) +
        line(`M${x - 34} ${y}H${x + 34}`, paper[2], 1.8),
    )
    .join("");

export const brushPen = () =>
  pole(46, 18, 6, clay) +
  solid("-4,18! 4,18! 5,28 0,44! -5,28", ["#8a7a80", "#3c2a33", "#241820", "#140c12"], 2.2) +
  disc(0, -48, 4, paint(cinnabar), rim(cinnabar, 1.8));

/** A long strip of accounts that runs out of its roll. */
export const scroll = () => {
  const row = (y: number, x: number) =>
    [0, 11, 22, 33].map((step, i) => `M${x + step} ${y + (i % 2) * 3}v${i % 3 ? 22 : 16}`).join("");
  const sheet = [
    sharp(-22, 4),
    [-25, 50],
    [-32, 96],
    [-24, 146],
    sharp(-34, 190),
    [-12, 186],
    sharp(14, 196),
    [23, 148],
    [14, 98],
    [22, 50],
    sharp(24, 4),
  ] as const;
  return (
    solid(sheet, ["#fffdf2", "#f7ead0", "#dcc39a", "#8d6a42"]) +
    line(row(18, -17) + row(52, -19) + row(88, -24) + row(124, -19), ink, 3, 'stroke-dasharray="5 4"') +
    line("M-17 160v14M-6 158v10", cinnabar[1], 5) +
    oval(-10, 194, 25, 7.5, paint(paper), rim(paper)) +
    oval(-34, 191, 4, 7, paper[2], rim(paper, 1.8)) +
    slab(-30, -8, 62, 15, paper) +
    slab(-40, -6, 10, 11, cinnabar, 2.4) +
    slab(32, -6, 10, 11, cinnabar, 2.4)
  );
};

/** A brush for writing on walls, as long as its bearer is tall. */
export const greatBrush = () =>
  pole(120, 372, 15, clay) +
  line("M-7 -96H7M-7 -88H7M-7 344H7", gold[1], 5) +
  solid("-15,-120! 15,-120! 12,-148! -12,-148!", cinnabar) +
  solid("-13,-146! 13,-146! 25,-180 14,-214 -6,-250! -22,-204 -24,-176", hair, 3) +
  line("M-10 -154Q-14 -190 -6 -226M4 -154Q8 -190 0 -222", hair[0], 2.6, 'opacity=".7"');

/** Rings of the sky around a small earth. */
export const armillary = () =>
  line("M0 36V58", gold[3], 12) +
  line("M0 36V58", gold[1], 7) +
  solid("-24,58! 0,50 24,58! 18,68! -18,68!", gold) +
  [
    [0, 50, 50],
    [24, 50, 18],
    [-38, 50, 20],
    [84, 50, 14],
  ]
    .map(([turn, wide, high]) =>
      put(
        `translate(0 -14) rotate(${turn})`,
        oval(0, 0, wide as number, high as number, "none", `stroke="${gold[3]}" stroke-width="8"`),
        oval(0, 0, wide as number, high as number, "none", `stroke="${gold[1]}" stroke-width="4.4"`),
      ),
    )
    .join("") +
  disc(0, -14, 13, round("#fff", sky[1], sky[2]), rim(sky, 2.4));

/** A board for the game of stones, some already set. */
export const goBoard = () =>
  solid("-56,-50! 50,-56! 56,48! -50,54!", ["#ffe9b4", "#e3b866", "#b07f35", "#5f3d14"], 3.2) +
  line(
    "M-48 -30L47 -36M-47 -8L49 -14M-46 14L50 8M-46 35L50 29M-34 -46L-28 48M-12 -47L-6 47M10 -48L16 46M32 -50L38 44",
    "#7a4e14",
    2,
  ) +
  (
    [
      [-31, -9, 1],
      [-10, -31, 0],
      [-8, 13, 1],
      [14, -12, 0],
      [14, 10, 1],
      [35, -13, 0],
      [-30, 13, 0],
    ] as const
  )
    .map(([x, y, black]) =>
      disc(
        x,
        y,
        8.4,
        round("#fff", black ? "#4a4250" : "#f4efe6", black ? "#1c1722" : "#b9aea4"),
        rim(iron, 1.6),
      ),
    )
    .join("");

export const featherFan = () =>
  [-62, -42, -21, 0, 21, 42, 62]
    .map((turn) =>
      put(
        `rotate(${turn})`,
        solid("-3,-14! -13,-56 -10,-92 0,-108! 10,-92 13,-56 3,-14!", silver, 2.6),
        line("M0 -18V-98", silver[2], 2.2),
        solid("-7,-88 0,-108! 7,-88 0,-84", ["#9aa4b8", "#5c6478", "#3a4054", "#1d2130"], 1.8),
      ),
    )
    .join("") +
  solid("-16,-18! 0,-30 16,-18! 9,0 5,30! -5,30! -9,0", wood) +
  disc(0, -12, 6, paint(jade), rim(jade, 2)) +
  line("M0 32Q-8 48 -2 66M0 32Q6 48 4 68", cinnabar[1], 4);

/** A teacher's rule. */
export const ferule = () =>
  solid("-9,-120! 9,-120! 8,34! -8,34!", clay, 3) +
  line("M0 -104V-80M0 -66V-42", paper[0], 4, 'stroke-dasharray="6 5"') +
  gleam(4, 0.5, [-5, -112], [-5, -60], [-5, 16]) +
  line("M0 34Q-10 50 -4 70M0 34Q6 52 4 72", jade[2], 4);

/** A flute, held across the body, towards the mouth. */
export const flute = () =>
  solid("-118,-6! 112,-6! 112,6! -118,6!", ["#f4f0b8", "#bccb62", "#7d9238", "#3c4b18"], 2.8) +
  line("M-84 -6V6M84 -6V6", cinnabar[1], 5) +
  [-52, -30, -12, 6, 24, 42].map((x) => oval(x, -1, 4, 2.8, ink)).join("") +
  line("M108 6Q120 30 112 58M108 6Q126 30 122 56", cinnabar[1], 4) +
  disc(114, 20, 6, paint(jade), rim(jade, 2));

/** A doctor's chest of small drawers. */
export const medicineChest = () =>
  line("M-34 -40Q-30 -74 0 -74Q30 -74 34 -40", wood[3], 10) +
  line("M-34 -40Q-30 -74 0 -74Q30 -74 34 -40", gold[1], 5) +
  slab(-50, -42, 100, 88, wood, 3.2) +
  [-36, -10, 16]
    .flatMap((y) =>
      [-44, -13, 18].map(
        (x) => slab(x, y, 26, 22, clay, 2) + disc(x + 13, y + 11, 3.4, gold[1], rim(gold, 1.4)),
      ),
    )
    .join("") +
  gleam(4, 0.5, [-46, -38], [0, -39], [44, -38]);

/** An official's tablet of ivory. */
export const tablet = () =>
  solid("-13,30! -16,-92! 0,-101 16,-92! 13,30!", paper, 3) + gleam(4, 0.8, [-8, -82], [-7, -30], [-5, 20]);
