import { disc, line, lit, oval, put, shape } from "../../draw";
import { ramps } from "../../look";
import { brush } from "../curves";
import { paint, rim } from "../light";
import { iron, pole, sharp, slab, solid, steel } from "./solid";

const { gold, silver, cinnabar, clay, night, wood, paper } = ramps;

export const spear = (up: number, down: number) =>
  pole(up, down, 9, cinnabar) +
  solid(
    [
      sharp(-8, -up + 6),
      [-20, -up + 30],
      sharp(-14, -up + 50),
      sharp(-6, -up + 38),
      sharp(0, -up + 58),
      sharp(6, -up + 38),
      sharp(15, -up + 48),
      [19, -up + 28],
      sharp(8, -up + 6),
    ],
    cinnabar,
    2.6,
  ) +
  solid(
    [
      sharp(-6, -up + 4),
      sharp(-6, -up - 8),
      [-15, -up - 32],
      sharp(0, -up - 84),
      [15, -up - 32],
      sharp(6, -up - 8),
      sharp(6, -up + 4),
    ],
    silver,
    2.8,
  ) +
  line(`M0 ${-up - 6}V${-up - 70}`, "#7b8894", 2.4) +
  shape(`M-7 ${-up - 8}H7V${-up + 6}H-7z`, paint(gold), rim(gold, 2.2));

export const sabre = () =>
  solid("-6,-22! -10,-90 -8,-150 14,-206! 26,-150 22,-80 12,-22!", silver, 3) +
  line("M4 -28Q2 -110 12 -186", "#8a99a6", 3) +
  shape(
    brush(
      [
        [-3, -30],
        [-6, -100],
        [0, -170],
      ],
      5,
    ),
    "#fff",
    'opacity=".8"',
  ) +
  solid("-20,-24! 24,-24! 22,-14! -18,-14!", gold, 2.6) +
  shape("M-5 -14H9V28H-5z", lit(cinnabar[1], cinnabar[2]), rim(cinnabar, 2.6)) +
  disc(2, 34, 9, "none", `stroke="${gold[3]}" stroke-width="7"`) +
  disc(2, 34, 9, "none", `stroke="${gold[1]}" stroke-width="3.4"`) +
  solid("-2,42! -10,62 -14,92! 0,80! 8,94! 8,62 5,42!", cinnabar, 2.4);

/** A straight sword with a tassel. */
export const blade = (tassel = true) =>
  solid("-8,-20! -7,-176! 0,-200! 7,-176! 8,-20!", silver, 2.8) +
  line("M0 -24V-184", "#8594a1", 2.4) +
  line("M-4 -26V-174", "#fff", 2.6, 'opacity=".8"') +
  solid("-22,-22! 0,-28 22,-22! 16,-10! 0,-14 -16,-10!", gold, 2.6) +
  shape("M-6 -12H6V26H-6z", lit(night[1], night[2]), rim(night, 2.6)) +
  line("M-6 -4L6 2M-6 6L6 12M-6 16L6 22", gold[1], 2.4) +
  disc(0, 31, 8, paint(gold), rim(gold, 2.2)) +
  (tassel ? line("M0 38Q-14 56 -8 78M0 38Q-4 58 2 80M0 38Q8 56 12 74", cinnabar[1], 4) : "");

/** Seen over the shoulder: hilt, guard and scabbard. */
export const sword = () =>
  solid("-8,10! 8,10! 7,250! -7,250!", night, 2.8) +
  line("M-7 40H7M-7 120H7", gold[1], 6) +
  solid("-20,0! 0,-8 20,0! 14,12! 0,8 -14,12!", gold, 2.6) +
  shape("M-6 -46H6V-4H-6z", lit(clay[1], clay[2]), rim(clay, 2.6)) +
  line("M-6 -38L6 -32M-6 -28L6 -22M-6 -18L6 -12", gold[1], 2.4) +
  disc(0, -52, 9, paint(gold), rim(gold, 2.4));

/** A great axe with a crescent blade. */
export const axe = () =>
  pole(128, 70, 12) +
  solid("6,-120! 26,-126 52,-156! 74,-118 72,-82 48,-50! 26,-78 6,-82!", steel, 3.2) +
  line("M58 -146Q78 -104 54 -58", "#fff", 5, 'opacity=".85"') +
  solid("-8,-116! -26,-110 -38,-120! -36,-84! -24,-92 -8,-88!", iron, 2.8) +
  slab(-11, -126, 22, 48, iron) +
  line("M-6 40L6 46M-6 50L6 56", cinnabar[1], 4);

/** A monk's staff with rings that ring. */
export const ringedStaff = () =>
  pole(150, 372, 10, wood) +
  disc(0, -178, 30, "none", `stroke="${gold[3]}" stroke-width="12"`) +
  disc(0, -178, 30, "none", `stroke="${gold[1]}" stroke-width="7"`) +
  [-24, 24]
    .flatMap((x) =>
      [-160, -186].map(
        (y) =>
          disc(x * 1.2, y, 9, "none", `stroke="${gold[3]}" stroke-width="6"`) +
          disc(x * 1.2, y, 9, "none", `stroke="${gold[0]}" stroke-width="2.6"`),
      ),
    )
    .join("") +
  solid("-8,-206! -10,-218 0,-238! 10,-218 8,-206!", gold) +
  slab(-9, -152, 18, 18, gold);

/** A bow with its string, and an arrow ready. */
export const bow = () =>
  line("M26 -138L-12 0L26 138", paper[0], 2.4) +
  line("M26 -138Q34 -150 40 -146M26 138Q34 150 40 146", wood[3], 9) +
  line("M26 -138Q30 -96 10 -58Q-4 -26 0 0Q-4 26 10 58Q30 96 26 138", wood[3], 14) +
  line("M26 -138Q30 -96 10 -58Q-4 -26 0 0Q-4 26 10 58Q30 96 26 138", clay[1], 8.4) +
  line("M25 -130Q28 -96 8 -58", clay[0], 2.6) +
  line("M-2 -20V20", cinnabar[1], 13) +
  line("M20 -96l10 3M20 96l10 -3", gold[1], 6);

/** A halberd: a spear's head and a crescent beside it. */
export const halberd = () =>
  pole(150, 372, 11, night) +
  solid("-6,-150! -7,-166! -14,-190 0,-236! 14,-190 7,-166! 6,-150!", steel) +
  solid("8,-172! 28,-176 50,-206! 62,-166 50,-126! 28,-156 8,-158!", steel, 3) +
  line("M54 -196Q66 -166 54 -136", "#fff", 4, 'opacity=".85"') +
  solid("-9,-148! -22,-124 -14,-100! -5,-112! 0,-92! 6,-112! 15,-102! 20,-124 9,-148!", cinnabar) +
  slab(-9, -156, 18, 12, gold, 2.2);

/** A short blade with a ring, held point down. */
export const dagger = () =>
  solid("-8,16! -11,60 0,112! 11,60 8,16!", steel) +
  line("M0 20V98", "#7b8894", 2.4) +
  slab(-18, 10, 36, 8, gold, 2.2) +
  slab(-6, -22, 12, 32, night) +
  line("M-6 -14L6 -8M-6 -4L6 2", silver[1], 2.2) +
  disc(0, -30, 8, "none", `stroke="${gold[3]}" stroke-width="7"`) +
  disc(0, -30, 8, "none", `stroke="${gold[1]}" stroke-width="3.6"`);

/** Arrows over the shoulder. */
export const quiver = () =>
  [-14, -4, 6, 15]
    .map((x, i) =>
      put(
        `translate(${x} ${-20 - (i % 2) * 12}) rotate(${x * 0.6})`,
        line("M0 30V-14", wood[2], 4),
        solid("0,-30! -9,-22! -8,2! 0,-6! 8,2! 9,-22!", i % 2 ? cinnabar : paper, 2),
      ),
    )
    .join("") +
  solid("-22,4! 22,4! 20,90 14,170! -14,170! -20,90", clay, 3) +
  line("M-21 20H21M-17 140H17", gold[1], 6) +
  oval(0, 4, 22, 6, clay[3], rim(clay, 2));
