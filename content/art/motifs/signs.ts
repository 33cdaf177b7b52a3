// Places, people and plain signs, for menus more than for the bag.
import { at, begonia, box, disc, down, edge, line, lit, oval, put, round, shape, solid } from "../draw";
import { colours, type Ramp, ramps } from "../look";
import { gleam, type Motif } from "./Motif";

const { gold, cinnabar, wood, paper, leaf, sky, night, skin, rose, jade, stone, clay } = ramps;

/** A roof with upswept eaves; (x, y) is the middle of the eaves. */
const roof = (x: number, y: number, width: number, height: number, ramp: Ramp) => {
  const w = width / 2;
  return (
    solid(
      `M${x - w} ${y - 6}Q${x - w * 0.55} ${y - 8} ${x - w * 0.4} ${y - height}H${x + w * 0.4}Q${x + w * 0.55} ${y - 8} ${x + w} ${y - 6}Q${x + w * 0.9} ${y + 4} ${x + w * 0.7} ${y + 3}H${x - w * 0.7}Q${x - w * 0.9} ${y + 4} ${x - w} ${y - 6}z`,
      ramp,
    ) +
    line(
      [-0.22, 0, 0.22]
        .map((t) => `M${x + t * width * 0.72} ${y - height + 4}L${x + t * width * 1.15} ${y}`)
        .join(""),
      ramp[3],
      2,
      'opacity=".55"',
    ) +
    box(x - w * 0.46, y - height - 5, w * 0.92, 7, 3, lit(...gold), edge(2))
  );
};

const house: Motif = (ramp) =>
  box(8, 86, 84, 9, 2, lit(...stone), edge(2.5)) +
  box(18, 44, 64, 43, 0, down(paper[0], paper[2]), edge()) +
  [18, 34, 59, 75].map((x) => box(x, 46, 7, 41, 1, lit(cinnabar[1], cinnabar[2]), edge(1.8))).join("") +
  box(41, 56, 18, 31, 0, down(wood[2], wood[3]), edge(2)) +
  box(37, 46, 26, 9, 1, lit(...gold), edge(2)) +
  roof(50, 44, 96, 28, ramp);

const shop: Motif = (ramp) =>
  box(8, 86, 84, 8, 2, lit(...stone), edge(2.5)) +
  box(14, 42, 72, 45, 0, down(wood[1], wood[2]), edge()) +
  box(22, 60, 56, 27, 0, down("#ffdf9a", "#e69a3f"), edge(2)) +
  box(18, 74, 64, 13, 2, lit(...clay), edge(2.5)) +
  [26, 42, 58, 74]
    .map((x) => disc(x, 72, 5, round(cinnabar[0], cinnabar[1], cinnabar[2]), edge(1.8)))
    .join("") +
  Array.from({ length: 6 }, (_, i) =>
    shape(
      `M${8 + i * 14} 36H${22 + i * 14}V50Q${15 + i * 14} 60 ${8 + i * 14} 50z`,
      i % 2 ? paper[0] : ramp[1],
      edge(2.2),
    ),
  ).join("") +
  roof(50, 36, 96, 24, ramp);

const pagoda: Motif = (ramp) =>
  box(26, 76, 48, 18, 0, down(paper[0], paper[2]), edge(2.5)) +
  box(42, 80, 16, 14, 0, wood[3]) +
  roof(50, 76, 88, 16, ramp) +
  box(32, 48, 36, 14, 0, down(paper[0], paper[2]), edge(2.5)) +
  roof(50, 48, 68, 15, ramp) +
  box(38, 22, 24, 12, 0, down(paper[0], paper[2]), edge(2.5)) +
  roof(50, 23, 50, 14, ramp) +
  disc(50, 4, 4.5, lit(...gold), edge(2));

const gate: Motif = (ramp) =>
  box(6, 84, 88, 10, 2, lit(...stone), edge(2.5)) +
  [16, 36, 56, 76]
    .map((x) => box(x, 34, 9, 52, 2, lit(cinnabar[0], cinnabar[1], cinnabar[2]), edge(2.2)))
    .join("") +
  box(12, 44, 76, 10, 2, lit(...jade), edge(2.2)) +
  box(36, 38, 28, 18, 2, lit(...gold), edge(2.5)) +
  roof(50, 36, 96, 22, ramp);

const ship: Motif = (ramp) =>
  line("M50 6V66", wood[2], 5) +
  solid("M52 10Q88 20 82 56Q68 60 52 58z", paper) +
  line("M52 22L82 30M52 34L85 42M52 46L84 52", clay[2], 2.4) +
  solid("M46 18Q18 28 18 54Q32 60 46 56z", paper) +
  line("M46 30L23 38M46 42L19 48", clay[2], 2.4) +
  solid("M4 60Q50 70 96 56Q90 88 72 90H28Q10 88 4 60z", ramp) +
  line("M10 70Q50 80 90 68", gold[1], 3.5) +
  line("M2 94q8 -7 16 0t16 0t16 0t16 0t16 0t16 0", sky[1], 5);

const cart: Motif = (ramp) =>
  solid("M14 22Q50 6 80 22V60H14z", ramp) +
  line("M26 20V58M40 16V58M54 15V58M68 18V58", ramp[3], 2, 'opacity=".5"') +
  line("M76 58L98 44", colours.outline, 9) +
  line("M76 58L98 44", clay[1], 4.5) +
  disc(42, 70, 23, "none", `stroke="${colours.outline}" stroke-width="11"`) +
  disc(42, 70, 23, "none", `stroke="${clay[1]}" stroke-width="5.5"`) +
  line("M42 48V92M20 70H64M26 54L58 86M58 54L26 86", wood[2], 4) +
  disc(42, 70, 6, gold[1], edge(2));

const bust = (ramp: Ramp, hat: Ramp) =>
  solid("M8 96Q10 66 36 62H64Q90 66 92 96z", ramp) +
  shape("M38 62L50 80L62 62L56 58H44z", paper[0], edge(2.5)) +
  oval(50, 42, 20, 23, round(skin[0], skin[1], skin[2]), edge()) +
  solid("M26 36Q28 10 50 10Q72 10 74 36Q50 24 26 36z", hat) +
  box(42, 2, 16, 12, 5, lit(...gold), edge(2.5));

const person: Motif = (ramp) => bust(ramp, wood);

const people: Motif = (ramp) =>
  at(-4, 14, 0.62, bust(night, wood)) +
  at(42, 14, 0.62, bust(jade, wood)) +
  at(12, 16, 0.78, bust(ramp, wood));

const lady: Motif = (ramp) =>
  solid("M24 60Q14 20 50 16Q86 20 76 60z", [wood[1], wood[2], wood[3], wood[3]]) +
  solid("M10 98Q14 72 38 66H62Q86 72 90 98z", ramp) +
  shape("M38 66L50 84L62 66L56 60H44z", paper[0], edge(2.5)) +
  oval(50, 46, 18, 21, round(skin[0], skin[1], skin[2]), edge()) +
  shape("M30 46Q30 24 50 26Q70 24 70 46Q64 34 50 34Q36 34 30 46z", wood[3]) +
  disc(50, 13, 11, wood[3], edge()) +
  at(64, 12, 0.24, flower(5)(rose)) +
  line("M32 20L68 12", gold[1], 4);

const child: Motif = (ramp) =>
  solid("M18 98Q20 74 40 70H60Q80 74 82 98z", ramp) +
  disc(26, 22, 12, wood[3], edge()) +
  disc(74, 22, 12, wood[3], edge()) +
  line("M18 31L30 33M82 31L70 33", cinnabar[1], 6) +
  disc(50, 48, 28, round(skin[0], skin[1], skin[2]), edge()) +
  shape("M23 44Q26 20 50 20Q74 20 77 44Q62 30 50 34Q38 30 23 44z", wood[3]) +
  disc(40, 50, 3, colours.ink) +
  disc(60, 50, 3, colours.ink) +
  line("M44 60Q50 65 56 60", cinnabar[2], 3) +
  oval(33, 58, 5, 3, rose[1], 'opacity=".7"') +
  oval(67, 58, 5, 3, rose[1], 'opacity=".7"');

const heart: Motif = (ramp) =>
  solid("M50 92Q4 62 8 32Q14 8 36 12Q46 15 50 28Q54 15 64 12Q86 8 92 32Q96 62 50 92z", ramp) +
  gleam("M19 36Q21 22 33 21", 6);

function flower(petals: number): Motif {
  return (ramp) =>
    Array.from({ length: petals }, (_, i) =>
      put(`rotate(${(i * 360) / petals} 50 50)`, solid("M50 50Q24 30 38 10Q50 0 62 10Q76 30 50 50z", ramp)),
    ).join("") +
    disc(50, 50, 11, lit(...gold), edge(2.5)) +
    disc(46, 47, 2, gold[3]) +
    disc(53, 46, 2, gold[3]) +
    disc(50, 54, 2, gold[3]);
}

const lotus: Motif = (ramp) =>
  oval(50, 82, 44, 11, lit(...leaf), edge()) +
  [-62, 62, -34, 34, 0]
    .map((turn) => put(`rotate(${turn} 50 80)`, solid("M50 82Q28 56 50 18Q72 56 50 82z", ramp)))
    .join("") +
  line("M50 30V50", "#fff", 3, 'opacity=".6"');

const peony: Motif = (ramp) =>
  solid("M10 70Q20 50 44 62Q34 86 10 70zM90 70Q80 50 56 62Q66 86 90 70z", leaf) +
  at(0, -6, 1, flower(8)(ramp)) +
  at(21, 13, 0.58, flower(6)(ramp));

/** An honour plate on a silk knot. */
const medal: Motif = (ramp) =>
  line("M50 2Q34 14 50 24Q66 14 50 2", cinnabar[3], 8) +
  line("M50 2Q34 14 50 24Q66 14 50 2", cinnabar[1], 4.5) +
  line("M42 84V97M50 86V99M58 84V97", cinnabar[1], 4.5) +
  solid("M50 18L64 26L80 26L82 42L90 54L82 66L80 82H62L50 90L38 82H20L18 66L10 54L18 42L20 26L36 26z", ramp) +
  disc(50, 54, 23, lit(...cinnabar), edge(2.5)) +
  at(33, 37, 0.34, flower(5)(gold));

const trophy: Motif = (ramp) =>
  line("M24 22Q4 20 10 40Q16 54 32 52M76 22Q96 20 90 40Q84 54 68 52", colours.outline, 11) +
  line("M24 22Q4 20 10 40Q16 54 32 52M76 22Q96 20 90 40Q84 54 68 52", ramp[1], 5.5) +
  solid("M22 10H78Q80 56 56 64V76H44V64Q20 56 22 10z", ramp) +
  solid("M30 76H70L76 92H24z", wood) +
  gleam("M32 20Q33 40 40 50");

const speech: Motif = (ramp) =>
  solid("M16 12H84Q94 12 94 24V60Q94 72 84 72H50L28 92L32 72H16Q6 72 6 60V24Q6 12 16 12z", ramp) +
  [30, 50, 70].map((x) => disc(x, 42, 6, "#fff", edge(2))).join("");

const calendar: Motif = (ramp) =>
  box(12, 16, 76, 76, 7, lit(...paper), edge()) +
  shape("M12 38V23Q12 16 19 16H81Q88 16 88 23V38z", lit(ramp[0], ramp[1], ramp[2]), edge()) +
  line("M32 8V24M68 8V24", colours.outline, 9) +
  line("M32 8V24M68 8V24", gold[1], 4.5) +
  line("M32 64L45 77L70 50", ramp[1], 9);

const growth: Motif = (ramp) =>
  solid("M10 66H28V92H10z", ramp) +
  solid("M36 50H54V92H36z", ramp) +
  solid("M62 36H80V92H62z", ramp) +
  line("M8 48L36 26L52 34L82 8", colours.outline, 11) +
  line("M8 48L36 26L52 34L82 8", gold[1], 5.5) +
  solid("M70 2L96 0L90 26z", gold);

const fire: Motif = (ramp) =>
  shape(
    "M50 2Q56 26 74 38Q94 58 80 80Q68 96 50 96Q28 96 18 78Q8 54 28 40Q30 52 38 54Q34 24 50 2z",
    down(gold[1], ramp[1], ramp[2]),
    edge(),
  ) + shape("M52 48Q68 62 64 78Q60 90 50 90Q38 90 36 76Q36 64 44 62Q50 58 52 48z", down("#fffbd2", gold[1]));

const board: Motif = (ramp) =>
  box(18, 30, 9, 66, 2, lit(...wood), edge(2.5)) +
  box(73, 30, 9, 66, 2, lit(...wood), edge(2.5)) +
  shape(begonia(8, 14, 84, 50, 9), lit(...gold), edge()) +
  shape(begonia(14, 20, 72, 38, 7), lit(ramp[1], ramp[2], ramp[3]), edge(2)) +
  line("M28 32H72M28 45H60", gold[0], 5);

const mountain: Motif = (ramp) =>
  disc(74, 22, 13, lit("#fff3c0", cinnabar[0]), edge(2.5)) +
  solid("M2 88L34 22L52 54L64 38L98 88z", ramp) +
  shape("M34 22L22 47L31 43L36 52L42 46L46 43z", "#fff", edge(2)) +
  line("M10 92Q50 82 92 92", sky[1], 5);

export const signs = {
  house,
  shop,
  pagoda,
  gate,
  ship,
  cart,
  person,
  people,
  lady,
  child,
  heart,
  plum: flower(5),
  lotus,
  peony,
  medal,
  trophy,
  speech,
  calendar,
  growth,
  fire,
  board,
  mountain,
} satisfies Record<string, Motif>;
