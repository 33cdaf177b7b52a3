// What the town eats and drinks.
import { at, box, disc, down, edge, line, lit, oval, put, round, shape, solid } from "../draw";
import { colours, type Ramp, ramps } from "../look";
import { gleam, type Motif } from "./Motif";

const { gold, cinnabar, wood, paper, leaf, clay, sky } = ramps;

const tea: Motif = (ramp) =>
  solid("M22 30H78V84Q78 90 72 90H28Q22 90 22 84z", ramp) +
  box(28, 12, 44, 18, 5, lit(...gold), edge()) +
  box(34, 42, 32, 34, 3, paper[0], edge(2.5)) +
  solid("M50 72Q36 64 42 50Q54 50 56 60Q56 68 50 72z", leaf, 2) +
  gleam("M29 38V60");

const cup: Motif = (ramp) =>
  line("M36 26Q30 18 38 12T38 2M54 26Q48 18 56 12T56 2", "#ffffff", 4, 'opacity=".75"') +
  oval(48, 82, 40, 10, lit(...wood), edge()) +
  shape("M16 38H80Q80 72 60 78H36Q16 72 16 38z", lit("#fff", `${ramp[0]}@45`, ramp[1]), edge()) +
  oval(48, 38, 32, 9, down("#6d7a2c", "#b3bd58"), edge()) +
  line("M24 54q8 6 14 0t14 0t14 0", ramp[2], 3);

const sack = (ramp: Ramp, filling: Ramp) =>
  solid("M20 36Q4 60 14 84Q18 92 50 92Q82 92 86 84Q96 60 80 36z", ramp) +
  oval(50, 36, 31, 11, filling[2], edge()) +
  shape("M22 36Q34 18 50 18Q66 18 78 36Q50 46 22 36z", round(filling[0], filling[1], filling[2]), edge()) +
  [
    [40, 30],
    [50, 25],
    [60, 31],
    [49, 36],
    [34, 37],
    [66, 37],
  ]
    .map(([x = 0, y = 0]) => oval(x, y, 3.4, 2.2, "#fff", 'opacity=".65"'))
    .join("") +
  line("M30 62Q50 70 70 62M26 74Q50 84 74 74", ramp[3], 2, 'opacity=".4"') +
  gleam("M21 56Q22 50 26 44", 3);

const rice: Motif = (ramp) => sack(clay, ramp);

const wheat: Motif = (ramp) => {
  const ear = (turn: number) =>
    put(
      `rotate(${turn} 50 86)`,
      line("M50 88V28", ramp[3], 4) +
        [14, 24, 34, 44]
          .map(
            (y) =>
              solid(`M50 ${y + 8}Q38 ${y + 4} 40 ${y - 8}Q50 ${y - 4} 50 ${y + 8}z`, ramp, 2) +
              solid(`M50 ${y + 8}Q62 ${y + 4} 60 ${y - 8}Q50 ${y - 4} 50 ${y + 8}z`, ramp, 2),
          )
          .join("") +
        solid("M50 12Q44 4 50 -4Q56 4 50 12z", ramp, 2),
    );
  return at(10, 12, 0.8, ear(-30) + ear(30) + ear(0) + line("M34 70H66", cinnabar[1], 9));
};

const herb: Motif = (ramp) =>
  solid(
    "M46 36Q34 44 34 60Q24 72 16 92Q34 84 42 72Q46 84 44 97Q56 86 56 72Q66 82 84 88Q74 70 64 60Q66 44 54 36z",
    clay,
  ) +
  line("M40 52H48M52 60H60M42 66H50", clay[3], 2) +
  [-52, -18, 18, 52]
    .map((turn) => put(`rotate(${turn} 50 38)`, solid("M50 38Q38 20 50 2Q62 20 50 38z", ramp, 2.5)))
    .join("") +
  disc(50, 32, 5, cinnabar[1], edge(2)) +
  disc(42, 36, 4.5, cinnabar[1], edge(2)) +
  disc(58, 36, 4.5, cinnabar[1], edge(2));

const fish: Motif = (ramp) =>
  put(
    "rotate(-24 50 50)",
    solid("M72 50Q88 30 96 32Q90 50 96 68Q88 70 72 50z", ramp) +
      solid("M40 28Q52 12 64 22L60 34z", ramp) +
      solid("M4 50Q22 22 50 26Q70 30 80 50Q70 70 50 74Q22 78 4 50z", ramp) +
      shape("M6 51Q24 74 50 73Q68 70 78 52Q60 60 42 58Q20 58 6 51z", "#fff", 'opacity=".55"') +
      line(
        "M30 34Q38 50 30 66M44 40q6 5 0 10M56 40q6 5 0 10M50 52q6 5 0 10M62 50q5 4 0 8",
        ramp[3],
        2.4,
        'opacity=".7"',
      ) +
      disc(18, 45, 5, "#fff", edge(2)) +
      disc(18, 45, 2.2, colours.ink),
  );

const peach: Motif = (ramp) =>
  solid("M56 24Q72 4 92 14Q84 34 60 30z", leaf) +
  shape(
    "M50 26Q26 8 12 34Q2 62 50 94Q98 62 88 34Q74 8 50 26z",
    round("#fff0e0", `${ramp[0]}@35`, `${ramp[1]}@75`, ramp[2]),
    edge(),
  ) +
  line("M50 28Q40 50 52 76", ramp[2], 3, 'opacity=".6"') +
  gleam("M20 42Q23 30 32 27");

const greens: Motif = (ramp) =>
  solid("M50 92Q4 80 8 40Q12 18 30 22Q36 4 50 8Q64 4 70 22Q88 18 92 40Q96 80 50 92z", ramp) +
  solid("M50 94Q26 84 28 52Q38 34 50 40Q62 34 72 52Q74 84 50 94z", [
    paper[0],
    "#eef3c6",
    "#b9d07c",
    leaf[3],
  ]) +
  line(
    "M50 46V88M38 56Q42 74 49 86M62 56Q58 74 51 86M22 34Q22 50 28 58M78 34Q78 50 72 58",
    leaf[2],
    2.4,
    'opacity=".7"',
  );

const radish: Motif = (ramp) =>
  [-32, 0, 32]
    .map((turn) => put(`rotate(${turn} 50 36)`, solid("M50 38Q36 20 50 0Q64 20 50 38z", leaf, 2.5)))
    .join("") +
  solid("M50 30Q84 30 80 56Q74 80 52 98Q50 100 48 98Q26 80 20 56Q16 30 50 30z", ramp) +
  line("M28 52H40M58 64H70M38 74H46", ramp[3], 2, 'opacity=".5"') +
  gleam("M28 46Q30 38 38 36");

const pumpkin: Motif = (ramp) =>
  line("M50 28Q48 14 60 8", colours.outline, 10) +
  line("M50 28Q48 14 60 8", leaf[2], 5) +
  oval(28, 58, 22, 30, lit(ramp[0], ramp[1], ramp[2]), edge()) +
  oval(72, 58, 22, 30, lit(ramp[1], ramp[2]), edge()) +
  oval(50, 58, 22, 33, lit(ramp[0], ramp[1], ramp[2]), edge()) +
  gleam("M20 46Q22 38 28 36");

const cake: Motif = (ramp) =>
  oval(50, 74, 44, 16, lit("#fff", sky[0], sky[1]), edge()) +
  solid("M16 46Q12 72 22 74Q50 84 78 74Q88 72 84 46z", clay) +
  oval(50, 44, 35, 18, lit(gold[0], clay[0], ramp[1]), edge()) +
  oval(50, 44, 25, 12, "none", `stroke="${clay[2]}" stroke-width="2.5"`) +
  line("M50 36V52M38 44H62M42 39L58 49M58 39L42 49", cinnabar[2], 3);

const egg: Motif = (ramp) =>
  solid("M8 62Q50 80 92 62Q86 92 50 92Q14 92 8 62z", clay) +
  [
    [32, 50, -10],
    [68, 50, 10],
    [50, 42, 0],
  ]
    .map(([x = 0, y = 0, turn = 0]) =>
      put(
        `rotate(${turn} ${x} ${y})`,
        oval(x, y, 16, 22, round("#ffffff", `${ramp[0]}@50`, ramp[1]), edge()),
      ),
    )
    .join("") +
  line("M8 62Q50 82 92 62M16 74Q50 92 84 74", clay[3], 3.5);

const meat: Motif = (ramp) =>
  line("M68 34L88 14", colours.outline, 15) +
  line("M68 34L88 14", "#fff6e4", 9) +
  disc(90, 18, 6, "#fff6e4", edge(2.5)) +
  disc(83, 10, 6, "#fff6e4", edge(2.5)) +
  solid("M70 26Q92 44 70 70Q48 94 22 84Q2 70 18 46Q40 18 70 26z", ramp) +
  gleam("M24 54Q32 38 48 32");

const jar: Motif = (ramp) =>
  solid("M30 32Q8 46 12 68Q16 90 36 92H64Q84 90 88 68Q92 46 70 32z", ramp) +
  solid("M28 34Q26 14 50 10Q74 14 72 34Q50 42 28 34z", cinnabar) +
  line("M28 33Q50 42 72 33", gold[1], 4.5) +
  put("rotate(45 50 64)", box(36, 50, 28, 28, 2, cinnabar[1], edge(2.5))) +
  line("M50 54V74M42 60H58M44 67H56", gold[0], 3) +
  gleam("M21 62Q22 52 31 46");

const cotton: Motif = (ramp) =>
  line("M50 96Q46 74 50 58", colours.outline, 9) +
  line("M50 96Q46 74 50 58", clay[2], 4.5) +
  solid("M50 70Q18 74 8 50Q28 44 50 62zM50 70Q82 74 92 50Q72 44 50 62z", leaf) +
  [
    [34, 40, 19],
    [66, 40, 19],
    [50, 24, 20],
    [50, 48, 18],
  ]
    .map(([x = 0, y = 0, r = 0]) => disc(x, y, r, round("#ffffff", `${ramp[0]}@60`, ramp[2]), edge(2.5)))
    .join("") +
  gleam("M38 18Q44 11 52 11");

const cane: Motif = (ramp) =>
  [-16, 0, 16]
    .map((turn) =>
      put(
        `rotate(${turn} 50 96)`,
        box(43, 14, 14, 82, 5, lit(ramp[0], ramp[1], ramp[2]), edge(2.5)),
        line("M44 34H56M44 54H56M44 74H56", ramp[3], 3),
        solid("M50 18Q30 12 26 -4Q44 0 50 16Q56 0 74 -4Q70 12 50 18z", leaf, 2.2),
      ),
    )
    .join("") + line("M30 72H70", cinnabar[1], 9);

const bone: Motif = (ramp) =>
  put(
    "rotate(-38 50 50)",
    solid(
      "M20 42Q8 26 22 24Q34 24 34 40H66Q66 24 78 24Q92 26 80 42Q94 48 90 60Q80 72 66 60H34Q20 72 10 60Q6 48 20 42z",
      ramp,
    ),
    gleam("M38 46H62"),
  );

export const food = {
  tea,
  cup,
  rice,
  wheat,
  herb,
  fish,
  peach,
  greens,
  radish,
  pumpkin,
  cake,
  egg,
  meat,
  jar,
  cotton,
  cane,
  bone,
} satisfies Record<string, Motif>;
