// What merchants and their guests hold.
import { disc, line, lit, oval, put, round, shape } from "../../draw";
import { type Ramp, ramps } from "../../look";
import { brush } from "../curves";
import { paint, rim } from "../light";
import { gleam, ink, pole, sharp, slab, solid } from "./solid";

const { gold, cinnabar, wood, paper, clay, jade, night, rose } = ramps;
const celadon: Ramp = ["#eefaf0", "#a9d6c0", "#6aa893", "#2f6a5c"];
const ochre: Ramp = ["#ffd98a", "#e08a34", "#a9521b", "#5e2a10"];

export const abacus = () => {
  const beads = [-50, -30, -10, 10, 30, 50]
    .map(
      (x, i) =>
        line(`M${x} -26V26`, wood[3], 2.4) +
        [-19, -2 + (i % 3) * 3, 9 + (i % 2) * 2, 19]
          .map((y) =>
            oval(
              x,
              y,
              8.6,
              4.8,
              round("#fff0c8", gold[1], gold[2]),
              `stroke="${gold[3]}" stroke-width="1.6"`,
            ),
          )
          .join(""),
    )
    .join("");
  return `${beads + line("M-62 -10H62", wood[2], 5)}<path d="M-68 -37H68V37H-68zM-60 -29V29H60V-29z" fill-rule="evenodd" fill="${lit(wood[0], wood[1], wood[2])}" ${rim(wood, 2.6)}/>${[-64, 64].flatMap((x) => [-33, 33].map((y) => disc(x, y, 4, gold[1], rim(gold, 1.6)))).join("")}`;
};

export const gourd = () =>
  solid(
    "-6,-58! 6,-58! 7,-44! 21,-28 10,-9 30,14 22,44 0,52 -22,44 -30,14 -10,-9 -21,-28 -7,-44!",
    ochre,
    3,
  ) +
  shape(
    brush(
      [
        [-20, 2],
        [-22, 22],
        [-12, 38],
      ],
      7,
    ),
    "#ffe9b8",
    'opacity=".7"',
  ) +
  shape("M-7 -66H7V-56H-7z", paint(wood), rim(wood, 2.2)) +
  line("M-13 -9Q0 -3 13 -9", cinnabar[1], 7) +
  line("M10 -8Q26 6 22 24M10 -8Q32 -2 34 14", cinnabar[1], 4);

/** An ingot of gold or silver. */
export const ingot = () =>
  solid("-40,-14! -28,2 -18,4! 0,-20 18,4! 28,2 40,-14! 32,20 0,26 -32,20", gold, 3) +
  oval(0, 3, 18, 6, paint(gold), rim(gold, 1.8)) +
  shape(
    brush(
      [
        [-28, 8],
        [-14, 16],
        [4, 18],
      ],
      5,
    ),
    "#fff",
    'opacity=".6"',
  );

/** A bottle of celadon. */
export const bottle = () =>
  solid(
    "-10,-92! 10,-92! 8,-78 10,-62 34,-40 36,-8 18,14! -18,14! -36,-8 -34,-40 -10,-62 -8,-78",
    celadon,
    3,
  ) +
  line("M-22 -14Q-24 -34 -10 -44M0 -8Q-8 -28 0 -44Q8 -28 0 -8M22 -12Q26 -30 12 -44", celadon[2], 2.4) +
  oval(-16, -30, 5, 12, "#fff", 'opacity=".8"') +
  solid("-13,-97! 13,-97! 12,-89! -12,-89!", gold, 2.2);

/** A bolt of silk with its loose end. */
export const silk = (r: Ramp) =>
  solid("-54,-14! 52,-14! 52,14! -54,14!", r, 3) +
  line("M-50 -6H48M-50 4H48", r[0], 2.2, 'opacity=".7"') +
  solid("20,12! 50,12! 52,44 42,78 46,104! 28,98 14,106! 18,60", r, 2.8) +
  line("M28 18Q32 56 26 92", r[3], 2.4, 'opacity=".5"') +
  oval(-54, 0, 7, 15, paint(paper), rim(r, 2.6)) +
  oval(-54, 0, 3, 7, r[2]);

/** A captain's glass of three tubes. */
export const spyglass = () =>
  slab(-11, -46, 22, 78, wood, 3) +
  slab(-14, -100, 28, 58, night, 3) +
  slab(-18, -132, 36, 38, gold, 3) +
  slab(-13, 28, 26, 12, gold) +
  line("M-14 -84H14M-11 -28H11M-11 12H11", gold[1], 5) +
  oval(0, -132, 17, 5, "#d8f3fb", rim(gold, 2.4)) +
  gleam(5, 0.6, [-8, -92], [-8, -50], [-6, 20]);

/** A rolled carpet with fringes, over the shoulder. */
export const carpet = () =>
  solid("-24,-130! 24,-130! 24,120! -24,120!", cinnabar, 3.2) +
  [-104, -64, -24, 16, 56, 96]
    .map(
      (y) =>
        solid([sharp(0, y - 17), sharp(17, y), sharp(0, y + 17), sharp(-17, y)], gold, 2) +
        disc(0, y, 5, jade[2]),
    )
    .join("") +
  line("M-24 -122H24M-24 112H24", night[1], 6) +
  [-20, -10, 0, 10, 20].map((x) => line(`M${x} 122v14M${x} -132v-12`, paper[1], 4)).join("") +
  oval(0, -132, 23, 8, paint(cinnabar), rim(cinnabar)) +
  line("M-12 -132Q0 -138 10 -132Q2 -126 -4 -131", cinnabar[3], 2.4);

export const wineJar = () =>
  solid("-20,-48! 0,-54 20,-48! 22,-40 50,-14 48,26 28,54! -28,54! -48,26 -50,-14 -22,-40", ochre, 3.2) +
  solid("-26,-50! -20,-72 0,-78 20,-72 26,-50! 0,-42", cinnabar, 2.8) +
  line("M-24 -50Q0 -40 24 -50", gold[1], 6) +
  solid("0,-24! 27,4! 0,32! -27,4!", paper, 2.2) +
  line("M-10 -4H10M0 -10V16M-10 6L10 6M-8 16H8", ink, 4) +
  gleam(8, 0.5, [-36, -10], [-40, 12], [-30, 34]);

/** A peddler's drum: two beads on strings beat it. */
export const rattleDrum = () =>
  pole(48, 52, 7, clay) +
  line("M-30 -76Q-56 -84 -62 -62M30 -76Q54 -92 64 -74", cinnabar[1], 4) +
  disc(-63, -56, 8, paint(gold), rim(gold, 2)) +
  disc(66, -68, 8, paint(gold), rim(gold, 2)) +
  disc(0, -76, 36, paint(cinnabar), rim(cinnabar, 3.2)) +
  disc(0, -76, 27, round("#fffdf0", paper[0], paper[2]), rim(paper, 2.2)) +
  put(
    "translate(0 -76)",
    [0, 72, 144, 216, 288].map((turn) => put(`rotate(${turn})`, oval(0, -9, 4.6, 7.4, rose[1]))).join(""),
    disc(0, 0, 4, gold[1]),
  );

/** A peddler's rack, full of small wares, on the back. */
export const rack = () =>
  line("M-46 -170V150M46 -170V150", wood[3], 11) +
  line("M-46 -170V150M46 -170V150", clay[1], 6) +
  [-150, -84, -18].map((y) => slab(-58, y + 44, 116, 12, clay)).join("") +
  (
    [
      [-30, -122, cinnabar],
      [4, -126, jade],
      [34, -120, gold],
      [-34, -56, night],
      [0, -60, rose],
      [34, -54, celadon],
    ] as const
  )
    .map(([x, y, ramp]) => disc(x, y, 15, round(ramp[0], ramp[1], ramp[2]), rim(ramp, 2.4)))
    .join("") +
  [-36, 0, 38]
    .map((x, i) =>
      put(
        `translate(${x} ${-188 - (i % 2) * 22})`,
        line("M0 0V50", wood[2], 4),
        [0, 90, 180, 270]
          .map((turn) =>
            put(
              `rotate(${turn + i * 20})`,
              solid("0,0! 4,-20 21,-19! 12,-7", turn % 180 ? gold : cinnabar, 1.8),
            ),
          )
          .join(""),
      ),
    )
    .join("");

/** Pearls and stones, heaped on a shell. */
export const pearls = () =>
  solid("-56,-6! -40,22 0,32 40,22 56,-6! 0,6", rose, 3) +
  line("M0 28V6M-20 24L-12 4M20 24L12 4M-38 14L-26 0M38 14L26 0", rose[3], 2.4, 'opacity=".6"') +
  (
    [
      [-32, -10, 11],
      [32, -10, 11],
      [-12, -14, 14],
      [14, -14, 13],
      [0, -36, 17],
    ] as const
  )
    .map(
      ([x, y, r]) =>
        disc(x, y, r, round("#ffffff", "#fff3f6", "#cfb4cc"), `stroke="#8a6a86" stroke-width="2.2"`) +
        disc(x - r * 0.3, y - r * 0.35, r * 0.24, "#fff"),
    )
    .join("");

/** An ingot so large that it takes two arms. */
export const greatIngot = () =>
  solid(
    "-84,-34! -54,-8 -34,-4! -26,-40 0,-54 26,-40 34,-4! 54,-8 84,-34! 72,30 36,50 -36,50 -72,30",
    gold,
    3.4,
  ) +
  oval(0, -4, 36, 10, paint(gold), rim(gold, 2.2)) +
  gleam(10, 0.7, [-62, 2], [-44, 28], [-10, 38]);

/** A turnkey's ring. */
export const keys = () =>
  disc(0, 24, 24, "none", `stroke="${ink}" stroke-width="10"`) +
  disc(0, 24, 24, "none", `stroke="${gold[1]}" stroke-width="5"`) +
  [-28, 0, 26]
    .map((turn) =>
      put(
        `rotate(${turn} 0 24) translate(0 46)`,
        line("M0 0V44M0 30H12M0 42H14", ink, 12),
        line("M0 0V44M0 30H12M0 42H14", gold[1], 6.4),
      ),
    )
    .join("");

/** A merchant's measure. */
export const rule = () =>
  pole(78, 44, 13, gold) + line("M-5 -70h8M-5 -58h5M-5 -46h8M-5 -34h5M-5 -22h8M-5 12h8M-5 24h5", gold[3], 2);

export const parasol = (ramp: Ramp = rose) =>
  pole(176, 60, 6, clay) +
  put(
    "translate(0 -48)",
    solid(
      "-112,-116! -70,-168 0,-192 70,-168 112,-116! 84,-122 56,-110! 28,-118 0,-106! -28,-118 -56,-110! -84,-122",
      ramp,
      3.2,
    ),
    line("M0 -190Q-40 -160 -56 -112M0 -190V-108M0 -190Q40 -160 56 -112", ramp[3], 2.6, 'opacity=".5"'),
    ...[-62, -20, 26, 66].map((x, i) => disc(x, -146 + (i % 2) * 14, 7, ramp[0], 'opacity=".85"')),
    disc(0, -194, 6, paint(gold), rim(gold, 2)),
  );
