// What farmers and artisans work with, and what they make.
import { disc, line, oval, put, round } from "../../draw";
import { ramps } from "../../look";
import { paint, rim } from "../light";
import { gleam, ink, iron, pole, slab, solid, steel } from "./solid";

const { gold, cinnabar, jade, clay, wood, paper, sky, stone, rose } = ramps;

export const hammer = () =>
  pole(112, 30, 12) +
  solid("-38,-146! 34,-146! 38,-140! 38,-106! 34,-100! -38,-100! -42,-106! -42,-140!", iron, 3.2) +
  line("M-29 -144V-102M25 -144V-102", gold[3], 9) +
  line("M-29 -143V-103M25 -143V-103", gold[1], 5) +
  line("M-24 -140H20", "#e6edf2", 4, 'opacity=".7"');

export const hoe = () =>
  pole(150, 150, 10) + solid("-8,-150! 10,-152! 14,-134! 44,-128 70,-100! 40,-106 -6,-122!", iron, 3);

export const woodBird = () =>
  solid("-8,-22! -54,-66 -96,-64! -78,-48! -88,-38! -66,-32! -70,-20! -18,-4!", clay, 2.8) +
  solid(
    "-58,8! -30,-14 6,-22 34,-28 44,-44 58,-46 66,-36! 84,-30! 64,-24! 52,-6 20,10 -20,12",
    ["#ffdca0", "#d99a52", "#9a5c28", "#553013"],
    3,
  ) +
  solid("-54,8! -94,0! -86,12! -96,20! -50,16!", clay, 2.8) +
  solid(
    "10,-14! -16,-72 -44,-104! -42,-84! -58,-82! -46,-62! -58,-54! -38,-34! -22,-4!",
    ["#ffcf9a", "#cf8748", "#8c4a28", "#532716"],
    2.8,
  ) +
  line("M2 -18Q-18 -60 -40 -94M-8 -14Q-30 -48 -50 -74", "#7a4322", 2) +
  disc(54, -36, 4.4, ink) +
  disc(52.6, -37.4, 1.5, "#fff") +
  disc(4, -8, 7, paint(gold), rim(gold, 2)) +
  line("M4 -12V-4M0 -8H8", gold[3], 1.8) +
  disc(-30, 2, 4, paint(gold), rim(gold, 1.8)) +
  line("M8 10V22M18 9V22", wood[3], 4);

export const lantern = () =>
  line("M0 0V26", wood[3], 3) +
  solid("-16,26! 16,26! 16,33! -16,33!", gold, 2.2) +
  solid(
    "-14,33! 14,33! 36,50 36,76 14,94! -14,94! -36,76 -36,50",
    ["#fff6c8", "#ffb45a", "#d8402c", "#7a1418"],
    2.8,
  ) +
  line("M-12 34Q-24 64 -12 92M12 34Q24 64 12 92M0 34V92", "#9a2a1c", 2, 'opacity=".5"') +
  solid("-16,93! 16,93! 16,100! -16,100!", gold, 2.2) +
  line("M-6 101v22M0 101v28M6 101v22", cinnabar[1], 3.4);

/** A lock as large as a hand, with its key. */
export const padlock = () =>
  line("M-30 -34Q-30 -84 0 -84Q30 -84 30 -34", iron[3], 17) +
  line("M-30 -34Q-30 -84 0 -84Q30 -84 30 -34", iron[1], 10) +
  line("M-28 -50Q-26 -78 0 -79", iron[0], 3) +
  solid("-50,-38! 0,-44 50,-38! 54,0 46,34! 0,42 -46,34! -54,0", gold, 3.2) +
  disc(0, -8, 10, ink) +
  slab(-4, -4, 8, 24, ["#3a1c12", ink, ink, ink], 1) +
  line("M-40 -26Q0 -32 40 -26M-38 24Q0 32 38 24", gold[3], 3, 'opacity=".6"') +
  gleam(6, 0.6, [-42, -20], [-44, 2], [-38, 20]);

export const vase = () =>
  solid(
    "-18,-100! 0,-104 18,-100! 12,-82 14,-66 42,-40 44,0 26,34 20,48! -20,48! -26,34 -44,0 -42,-40 -14,-66 -12,-82",
    ["#ffffff", "#e8eef4", "#b4c2d2", "#51657f"],
    3,
  ) +
  line("M-14 -74H14M-40 -34Q0 -22 40 -34M-40 12Q0 26 40 12", "#34589a", 4) +
  line("M-24 -12q8 -14 16 0t16 0t16 0M-12 6q6 -10 12 0t12 0", "#34589a", 4) +
  gleam(7, 0.8, [-26, -36], [-32, -10], [-24, 20]);

/** A kite like a swallow. */
export const kite = () =>
  line("M0 10Q-6 50 8 96", wood[2], 2.4) +
  solid(
    "0,-96! 26,-74 70,-92 118,-58! 70,-52 30,-30 16,6! 36,54! 8,30! 0,10! -8,30! -36,54! -16,6! -30,-30 -70,-52 -118,-58! -70,-92 -26,-74",
    sky,
    3,
  ) +
  solid("0,-90! 15,-70 14,-30 0,-4! -14,-30 -15,-70", paper, 2.2) +
  solid("34,-74 70,-82 98,-62! 64,-60", cinnabar, 2) +
  solid("-34,-74 -70,-82 -98,-62! -64,-60", cinnabar, 2) +
  disc(-6, -72, 4.4, ink) +
  disc(6, -72, 4.4, ink) +
  disc(0, -40, 7, paint(gold), rim(gold, 1.8));

/** A mason's lion, still without its mane on one side. */
export const stoneLion = () =>
  slab(-48, 22, 96, 20, stone, 3) +
  solid("-34,24! -40,-10 -26,-34 4,-36 34,-20 38,24!", stone, 3) +
  solid("-44,-40 -34,-74 -4,-86 22,-72 28,-44 10,-18 -26,-18", stone, 3) +
  [
    [-36, -60],
    [-26, -78],
    [-6, -86],
    [14, -78],
    [26, -60],
    [24, -40],
  ]
    .map(([x = 0, y = 0]) => disc(x, y, 11, round(stone[0], stone[1], stone[2]), rim(stone, 2.2)))
    .join("") +
  disc(-20, -52, 4.4, ink) +
  disc(2, -52, 4.4, ink) +
  solid("-18,-40 -8,-45 2,-40 -8,-34", stone, 2) +
  line("M-20 -28Q-8 -20 4 -28", stone[3], 3) +
  line("M-22 22V2M-4 22V2M16 22V0", stone[3], 3.4);

/** A hand spindle full of thread. */
export const spindle = () =>
  pole(96, 62, 6, clay) +
  solid("-6,-66! -24,-36 -24,-14 -6,6! 6,6! 24,-14 24,-36 6,-66!", rose, 2.8) +
  line("M-20 -40L20 -26M-22 -28L20 -14M-18 -50L16 -40M-16 -10L10 -2", rose[3], 2.2, 'opacity=".6"') +
  oval(0, 14, 19, 6, paint(wood), rim(wood, 2.4)) +
  line("M6 -62Q60 -60 64 6Q66 60 44 96", rose[1], 3);

/** A rocket taller than a child, its fuse alight. */
export const rocket = () =>
  line("M16 -60V150", wood[3], 8) +
  line("M16 -60V150", clay[1], 4) +
  solid("-24,-108! -20,-134 0,-172! 20,-134 24,-108!", gold, 3) +
  slab(-24, -110, 48, 124, cinnabar, 3.2) +
  line("M-24 -92H24M-24 -4H24", gold[1], 7) +
  disc(0, -48, 15, paint(gold), rim(gold, 2.2)) +
  line("M-7 -48H7M0 -56V-40", cinnabar[2], 4) +
  gleam(6, 0.5, [-17, -100], [-18, -50], [-16, 4]) +
  line("M0 14Q-8 30 2 44", ink, 4) +
  solid("2,38! 10,46! 22,48! 10,54! 12,68! 2,58! -10,66! -6,54! -16,46! -4,46!", gold, 1.8);

/** A sack that bends a lesser man. */
export const sack = () =>
  solid(
    "-18,-44! -52,-30 -64,12 -44,52 0,60 48,50 64,12 50,-32 18,-44!",
    ["#fbeccb", "#dcc08c", "#a98a5c", "#5d4425"],
    3.2,
  ) +
  solid("-16,-46! -28,-70! 0,-62 26,-72! 16,-46!", ["#fbeccb", "#dcc08c", "#a98a5c", "#5d4425"]) +
  line("M-18 -46Q0 -38 18 -46", cinnabar[1], 7) +
  line("M-30 -24Q-44 10 -28 42M24 -26Q42 6 30 40", "#8a6a3c", 3.4, 'opacity=".6"') +
  solid("-18,-6! 16,-10! 20,24! -14,28!", cinnabar, 2.2) +
  line("M-9 0L12 -3M-8 9L13 6M-7 19L15 16M2 -2V17", paper[0], 3);

/** A long rod over the shoulder, a fish on its line. */
export const fishingRod = () =>
  line("M0 120L-4 -60Q-8 -150 -52 -196", wood[3], 9) +
  line("M0 120L-4 -60Q-8 -150 -52 -196", "#c9b45c", 5) +
  line("M-3 -40h5M-5 -90h5M0 20h5M1 70h5", "#7d6a26", 3) +
  line("M-52 -196Q-62 -150 -60 -96", paper[0], 2.2) +
  put(
    "translate(-60 -66) rotate(80)",
    solid("-34,0! -14,-16 14,-13 30,-2! 48,-16! 44,2! 50,16! 30,4! 12,14 -14,14", steel),
    disc(-20, -3, 3.4, ink),
    line("M-8 -10Q-2 0 -8 10M4 -6q5 6 0 12M14 -5q5 5 0 10", "#6d7f8e", 2.2),
  );

export const magnifier = () =>
  solid("-7,-22! 7,-22! 9,10 6,40! -6,40! -9,10", wood) +
  disc(0, -56, 36, "#e9fbff", 'opacity=".6"') +
  disc(0, -56, 35, "none", `stroke="${gold[3]}" stroke-width="12"`) +
  disc(0, -56, 35, "none", `stroke="${gold[1]}" stroke-width="7"`) +
  gleam(7, 0.95, [-20, -52], [-14, -72], [4, -78]) +
  line("M0 40Q-6 54 0 68", jade[2], 4) +
  disc(0, 72, 5, paint(jade), rim(jade, 1.8));
