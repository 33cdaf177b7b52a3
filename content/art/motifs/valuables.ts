import { at, box, disc, edge, line, lit, oval, put, round, shape, solid } from "../draw";
import { colours, type Ramp, ramps } from "../look";
import { gleam, type Motif } from "./Motif";

const { gold, cinnabar, jade, wood } = ramps;

const coin: Motif = (ramp) =>
  disc(50, 53, 39, ramp[3], edge()) +
  disc(50, 49, 39, lit(ramp[0], `${ramp[1]}@45`, ramp[2]), edge()) +
  disc(50, 49, 31, "none", `stroke="${ramp[3]}" stroke-width="2.5" opacity=".6"`) +
  box(38, 37, 24, 24, 3, lit(ramp[3], wood[3]), `stroke="${ramp[0]}" stroke-width="3"`) +
  line(
    "M50 22V30M45 26H55M50 68V76M45 72H55M23 49H31M27 44V54M69 49H77M73 44V54",
    ramp[3],
    3,
    'opacity=".75"',
  ) +
  gleam("M20 38Q27 22 42 17");

const coins: Motif = (ramp) =>
  at(2, 34, 0.6, coin(ramp)) + at(40, 36, 0.58, coin(ramp)) + at(18, 4, 0.66, coin(ramp));

const ingot: Motif = (ramp) =>
  solid("M7 40Q13 33 24 42Q50 60 76 42Q87 33 93 40Q97 64 78 78Q50 92 22 78Q3 64 7 40z", ramp) +
  shape("M26 45Q50 10 74 45Q50 64 26 45z", round(ramp[0], `${ramp[1]}@50`, ramp[2]), edge()) +
  shape("M14 62Q50 88 86 62Q82 74 76 77Q50 89 24 77Q17 72 14 62z", ramp[3], 'opacity=".28"') +
  gleam("M36 36Q42 25 50 24") +
  gleam("M14 48Q18 60 27 67");

const ingots: Motif = (ramp) =>
  at(0, 38, 0.58, ingot(ramp)) + at(42, 38, 0.58, ingot(ramp)) + at(17, 8, 0.66, ingot(ramp));

const pearl: Motif = (ramp) =>
  solid("M14 60Q50 74 86 60Q84 88 50 90Q16 88 14 60z", wood) +
  disc(50, 42, 31, round("#ffffff", `${ramp[0]}@35`, `${ramp[1]}@70`, ramp[2]), edge()) +
  oval(40, 30, 9, 6, "#fff", 'opacity=".95"') +
  line("M14 60Q50 74 86 60", gold[1], 4);

const pendant: Motif = (ramp) =>
  line("M50 4V20", cinnabar[1], 5) +
  line("M50 66V74M43 76V95M50 76V98M57 76V95", cinnabar[1], 5) +
  disc(50, 43, 27, lit(ramp[0], `${ramp[1]}@45`, ramp[2]), edge()) +
  disc(50, 43, 17, "none", `stroke="${ramp[2]}" stroke-width="2.5"`) +
  disc(50, 43, 9, "#fff4d8", edge(2.5)) +
  line("M30 43q4 -9 10 -9M70 43q-4 9 -10 9M50 24q9 3 9 9M50 62q-9 -3 -9 -9", ramp[3], 2.5, 'opacity=".6"') +
  disc(50, 73, 5, gold[1], edge(2)) +
  gleam("M29 33Q34 24 43 21");

const hairpin: Motif = (ramp) =>
  line("M86 90L34 36", colours.outline, 10) +
  line("M86 90L34 36", gold[1], 5) +
  [0, 72, 144, 216, 288]
    .map((turn) => put(`rotate(${turn} 32 32)`, solid("M32 32Q18 22 24 9Q32 2 40 9Q46 22 32 32z", ramp, 2.5)))
    .join("") +
  disc(32, 32, 7, lit(...gold), edge(2)) +
  line("M50 52V72M58 60V84", gold[1], 2.5) +
  disc(50, 74, 4.5, cinnabar[1], edge(2)) +
  disc(58, 86, 4.5, jade[1], edge(2));

const ring: Motif = (ramp) =>
  oval(50, 58, 40, 32, "none", `stroke="${colours.outline}" stroke-width="21"`) +
  oval(50, 58, 40, 32, "none", `stroke="${ramp[1]}" stroke-width="15"`) +
  line("M12 62Q18 86 50 89Q82 86 88 62", ramp[2], 8, 'opacity=".7"') +
  line("M14 48Q22 28 50 26Q66 27 76 36", ramp[0], 5) +
  box(76, 44, 19, 26, 5, lit(...gold), edge(2.5)) +
  disc(85.5, 57, 4, cinnabar[1], edge(1.8));

/** The small crown worn over a man's knot of hair, with its pin. */
const crown: Motif = (ramp) =>
  line("M2 66H98", colours.outline, 11) +
  line("M2 66H98", wood[0], 5.5) +
  disc(97, 66, 6, lit(...jade), edge(2.5)) +
  solid("M20 88L10 42Q30 48 35 22Q50 0 65 22Q70 48 90 42L80 88Q50 98 20 88z", ramp) +
  line("M26 78Q50 88 74 78M30 52Q36 58 42 40M70 52Q64 58 58 40", ramp[3], 3, 'opacity=".55"') +
  disc(50, 54, 11, lit(...cinnabar), edge(2.5)) +
  gleam("M20 52L26 76");

const mirror: Motif = (ramp) =>
  solid("M44 66H56L58 94Q50 99 42 94z", ramp) +
  disc(50, 40, 34, lit(ramp[0], ramp[1], ramp[2]), edge()) +
  disc(50, 40, 25, lit("#f2fbff", "#a9cddd", "#6d9db5"), edge(2)) +
  shape("M34 48L54 22L61 27L41 54z", "#fff", 'opacity=".6"');

const pouch: Motif = (ramp) =>
  solid("M36 30Q10 48 14 72Q18 92 50 92Q82 92 86 72Q90 48 64 30z", ramp) +
  solid("M30 12Q40 18 50 12Q60 18 70 12L63 31H37z", ramp) +
  line("M35 31H65", colours.outline, 9) +
  line("M35 31H65", gold[1], 5) +
  line("M64 33Q76 40 70 52", gold[1], 4) +
  disc(50, 63, 15, lit(...gold), edge(2.5)) +
  box(45, 58, 10, 10, 1, gold[3]) +
  gleam("M24 58Q26 48 34 42");

const chest: Motif = (ramp) =>
  box(10, 42, 80, 46, 5, lit(ramp[1], ramp[2], ramp[3]), edge()) +
  solid("M10 46V32Q12 14 30 13H70Q88 14 90 32V46z", ramp) +
  [22, 68].map((x) => box(x, 13, 10, 75, 2, lit(...gold), edge(2))).join("") +
  box(8, 42, 84, 9, 3, lit(...gold), edge(2)) +
  box(40, 38, 20, 24, 5, lit(...gold), edge(2.5)) +
  disc(50, 48, 3.5, wood[3]) +
  box(48.5, 48, 3, 9, 1, wood[3]) +
  gleam("M17 28Q19 20 28 19");

const gift: Motif = (ramp) =>
  box(14, 42, 72, 48, 5, lit(ramp[1], ramp[2]), edge()) +
  box(8, 28, 84, 20, 5, lit(ramp[0], ramp[1], ramp[2]), edge()) +
  box(42, 28, 16, 62, 0, lit(...gold), edge(2.5)) +
  solid("M50 28Q24 30 22 16Q24 4 36 9Q47 14 50 28z", gold) +
  solid("M50 28Q76 30 78 16Q76 4 64 9Q53 14 50 28z", gold) +
  gleam("M14 34H34");

const gem = (ramp: Ramp) =>
  solid("M26 18H74L94 42L50 90L6 42z", ramp) +
  line("M6 42H94M26 18L36 42L50 90L64 42L74 18M36 42L50 18L64 42", "#ffffff", 2, 'opacity=".55"') +
  shape("M28 21H46L35 39H13z", "#fff", 'opacity=".55"');

export const valuables = {
  coin,
  coins,
  ingot,
  ingots,
  pearl,
  pendant,
  hairpin,
  ring,
  crown,
  mirror,
  pouch,
  chest,
  gift,
  gem,
} satisfies Record<string, Motif>;
