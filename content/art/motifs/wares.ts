// What the town makes and sells.
import { box, clipped, disc, down, edge, line, lit, oval, put, round, shape, solid } from "../draw";
import { colours, ramps } from "../look";
import { gleam, type Motif } from "./Motif";

const { gold, cinnabar, wood, paper, clay, stone, jade } = ramps;

const silk: Motif = (ramp) =>
  [0, 1, 2]
    .map((i) => {
      const y = 66 - i * 22 + (i === 2 ? 2 : 0);
      const x = i === 2 ? 10 : i * 4;
      const cloth = i === 1 ? gold : i === 0 ? jade : ramp;
      return (
        box(10 + x * 0.5, y, 76 - x * 0.6, 24, 11, lit(cloth[0], `${cloth[1]}@45`, cloth[2]), edge()) +
        oval(84 - x * 0.1, y + 12, 7, 11, paper[1], edge(2.5)) +
        oval(84 - x * 0.1, y + 12, 3, 5, cloth[2]) +
        line(`M${24 + x} ${y + 8}q6 -4 12 0t12 0t12 0`, cloth[0], 2)
      );
    })
    .join("") + shape("M18 38Q14 66 22 92H46Q36 66 40 40z", lit(ramp[0], ramp[1], ramp[2]), edge());

const robe: Motif = (ramp) =>
  solid("M36 12L8 34L16 54L28 48V90H72V48L84 54L92 34L64 12Q50 24 36 12z", ramp) +
  shape("M36 12Q50 24 64 12L52 46V90H46V46z", lit(...gold), edge(2)) +
  line("M28 66H72", colours.outline, 10) +
  line("M28 66H72", cinnabar[1], 6) +
  line("M34 78q4 -5 8 0M58 78q4 -5 8 0M12 40L22 46M88 40L78 46", ramp[0], 2.5);

const thread: Motif = (ramp) =>
  solid("M22 22Q50 12 78 22L70 34V68L78 80Q50 92 22 80L30 68V34z", wood) +
  solid("M28 30H72Q80 50 72 72H28Q20 50 28 30z", ramp) +
  line(
    "M27 38Q50 46 73 38M25 46Q50 54 75 46M25 54Q50 62 75 54M27 62Q50 70 73 62",
    ramp[3],
    2,
    'opacity=".55"',
  ) +
  gleam("M32 36L30 50", 3);

const vase: Motif = (ramp) => {
  const body = "M40 8H60Q62 18 57 28Q84 40 80 64Q76 84 62 92H38Q24 84 20 64Q16 40 43 28Q38 18 40 8z";
  return (
    shape(body, lit("#ffffff", "#f0f4f4@45", "#b9c8d0"), edge()) +
    clipped(
      "vase",
      shape(body, "#000"),
      box(0, 30, 100, 4, 0, ramp[2]),
      box(0, 82, 100, 4, 0, ramp[2]),
      line("M18 70Q30 40 44 58T66 50Q78 40 86 52M44 58Q48 72 60 74", ramp[2], 3.5),
      [
        [34, 52],
        [56, 62],
        [68, 46],
        [46, 44],
        [62, 75],
      ]
        .map(([x = 0, y = 0]) => disc(x, y, 5, ramp[1]))
        .join(""),
    ) +
    box(37, 5, 26, 7, 3, lit("#fff", "#cfdbe0"), edge(2.5)) +
    gleam("M29 50Q30 42 38 38")
  );
};

const bowl: Motif = (ramp) =>
  shape("M8 38H92Q90 76 62 84V90H38V84Q10 76 8 38z", lit("#ffffff", `${ramp[0]}@40`, ramp[1]), edge()) +
  oval(50, 38, 42, 12, down(ramp[3], ramp[2]), edge()) +
  line("M16 54Q26 62 34 54T54 56T72 54T86 50", ramp[2], 3.5);

const teapot: Motif = (ramp) =>
  line("M76 44Q98 40 92 58Q88 72 70 72", colours.outline, 12) +
  line("M76 44Q98 40 92 58Q88 72 70 72", ramp[1], 6.5) +
  solid("M28 52Q10 50 6 32L16 30Q20 42 34 42z", ramp) +
  solid("M20 58Q20 36 50 36Q80 36 80 58Q80 84 62 88H38Q20 84 20 58z", ramp) +
  solid("M30 38Q32 26 50 26Q68 26 70 38Q50 44 30 38z", ramp) +
  disc(50, 22, 6, lit(...gold), edge(2.5)) +
  line("M34 62q8 -10 16 0t16 0", gold[0], 3) +
  gleam("M27 56Q28 47 36 44");

const pill: Motif = (ramp) =>
  solid("M40 14H60V32Q80 40 78 66Q76 92 50 92Q24 92 22 66Q20 40 40 32z", ramp) +
  solid("M38 4H62L60 18H40z", cinnabar) +
  line("M38 30H62", gold[1], 5) +
  box(36, 50, 28, 28, 3, paper[0], edge(2.5)) +
  line("M50 55V73M41 64H59", cinnabar[1], 5) +
  disc(84, 84, 10, round(gold[0], gold[1], gold[2]), edge(2.5)) +
  gleam("M30 60Q30 48 38 42");

const pills: Motif = (ramp) =>
  solid("M10 56H90Q88 88 50 90Q12 88 10 56z", wood) +
  [
    [32, 50, 17],
    [68, 50, 17],
    [50, 34, 19],
  ]
    .map(
      ([x = 0, y = 0, r = 0]) =>
        disc(x, y, r, round(ramp[0], ramp[1], ramp[2]), edge()) +
        oval(x - 6, y - 7, 4, 3, "#fff", 'opacity=".8"'),
    )
    .join("") +
  line("M12 60Q50 74 88 60", gold[1], 4);

const timber: Motif = (ramp) => {
  const log = (x: number, y: number) =>
    shape(
      `M${x + 14} ${y - 14}L${x + 60} ${y - 30}Q${x + 74} ${y - 20} ${x + 68} ${y - 4}L${x + 16} ${y + 14}z`,
      down(ramp[1], ramp[2], ramp[3]),
      edge(),
    ) +
    disc(x + 15, y, 15, lit(paper[1], clay[0]), edge()) +
    disc(x + 15, y, 9, "none", `stroke="${clay[2]}" stroke-width="2"`) +
    disc(x + 15, y, 4, "none", `stroke="${clay[2]}" stroke-width="2"`);
  return log(26, 48) + log(2, 76) + log(28, 78);
};

const bricks: Motif = (ramp) => {
  const brick = (x: number, y: number) =>
    shape(`M${x} ${y}L${x + 30} ${y + 10}V${y + 26}L${x} ${y + 16}z`, ramp[1], edge(2.5)) +
    shape(`M${x + 30} ${y + 10}L${x + 50} ${y}V${y + 16}L${x + 30} ${y + 26}z`, ramp[2], edge(2.5)) +
    shape(`M${x} ${y}L${x + 20} ${y - 10}L${x + 50} ${y}L${x + 30} ${y + 10}z`, ramp[0], edge(2.5));
  return brick(4, 56) + brick(44, 58) + brick(24, 30);
};

const ore: Motif = (ramp) =>
  solid("M10 78L18 44L40 22L64 28L88 50L92 78L60 90H28z", stone) +
  line("M40 22L46 50L18 44M46 50L64 28M46 50L60 90M46 50L92 78", stone[3], 2, 'opacity=".5"') +
  solid("M50 40L62 46L58 60L46 56z", ramp, 2.5) +
  solid("M24 58L36 60L34 74L22 72z", ramp, 2.5) +
  solid("M68 62L80 62L78 74L66 74z", ramp, 2.5);

const bars: Motif = (ramp) => {
  const bar = (x: number, y: number) =>
    solid(`M${x + 8} ${y}H${x + 40}L${x + 48} ${y + 24}H${x}z`, ramp) +
    shape(`M${x + 11} ${y + 3}H${x + 37}L${x + 39} ${y + 10}H${x + 8}z`, "#fff", 'opacity=".4"');
  return bar(2, 60) + bar(50, 60) + bar(26, 34);
};

const crate: Motif = (ramp) =>
  shape("M8 34L50 16L92 34L50 52z", lit(ramp[0], ramp[1]), edge()) +
  shape("M8 34L50 52V94L8 74z", lit(ramp[1], ramp[2]), edge()) +
  shape("M92 34L50 52V94L92 74z", down(ramp[2], ramp[3]), edge()) +
  line("M22 41V80M36 47V86M64 47V86M78 41V80", ramp[3], 2, 'opacity=".5"') +
  shape("M26 26L68 44L76 40L34 22z", cinnabar[1], edge(2));

const candle: Motif = (ramp) =>
  oval(50, 82, 34, 11, lit(...gold), edge()) +
  solid("M36 40H64V80Q50 86 36 80z", ramp) +
  shape("M50 4Q66 22 58 34Q50 40 42 34Q34 22 50 4z", down("#fff9cf", "#ffc549", "#f0701e"), edge(2.5)) +
  line("M50 34V42", colours.ink, 3) +
  shape("M36 40H64V50Q58 60 56 48Q50 44 48 54Q42 60 42 48Q38 48 36 50z", ramp[0], 'opacity=".8"');

const incense: Motif = (ramp) =>
  line("M38 44V14M50 44V8M62 44V14", clay[2], 4) +
  line("M50 8Q42 0 50 -6", "#fff", 3) +
  [
    [38, 14],
    [50, 8],
    [62, 14],
  ]
    .map(([x = 0, y = 0]) => disc(x, y, 3, cinnabar[0]))
    .join("") +
  solid("M14 46H86L78 72H22z", ramp) +
  solid("M8 38H24V50H8zM76 38H92V50H76z", ramp) +
  solid("M26 72H38L32 92H24zM62 72H74L76 92H68z", ramp) +
  line("M26 58H42V64H34M58 58H74V64H66", ramp[3], 2.5);

const pearls: Motif = (ramp) =>
  Array.from({ length: 13 }, (_, i) => {
    const a = (i / 13) * Math.PI * 2 + 1.57;
    return disc(
      50 + Math.cos(a) * 34,
      46 + Math.sin(a) * 34,
      i === 0 ? 12 : 8,
      round("#fff", ramp[0], ramp[1], ramp[2]),
      edge(2.5),
    );
  }).join("");

const lacquer: Motif = (ramp) =>
  solid("M14 38H86V82Q50 96 14 82z", ramp) +
  oval(50, 36, 38, 17, lit(ramp[0], ramp[1], ramp[2]), edge()) +
  line("M20 56Q34 48 44 60T68 58T82 54", gold[1], 3.5) +
  oval(50, 34, 26, 10, "none", `stroke="${gold[1]}" stroke-width="2.5"`) +
  disc(50, 33, 6, lit(...gold), edge(2)) +
  shape("M14 70Q50 84 86 70V76Q50 90 14 76z", gold[2]);

const hide: Motif = (ramp) =>
  solid(
    "M38 8Q50 18 62 8L70 22L92 18L86 40L78 46Q82 62 80 72L94 88L72 86L62 80L50 96L38 80L28 86L6 88L20 72Q18 62 22 46L14 40L8 18L30 22z",
    ramp,
  ) +
  line(
    "M34 36q4 6 0 12M50 30q4 6 0 12M66 36q4 6 0 12M40 58q4 6 0 12M60 58q4 6 0 12",
    ramp[3],
    3,
    'opacity=".55"',
  );

const flute: Motif = (ramp) =>
  put(
    "rotate(-36 50 50)",
    box(-4, 42, 108, 15, 7, lit(ramp[0], ramp[1], ramp[2]), edge()),
    [24, 48, 60, 72, 84].map((x) => oval(x, 49, 3.5, 3, wood[3])).join(""),
    line("M10 43V56M36 43V56M94 43V56", gold[1], 4.5),
  ) + line("M86 22Q94 40 84 58M90 22Q100 42 92 62", cinnabar[1], 4);

const kite: Motif = (ramp) =>
  line("M50 62Q30 76 52 84T44 100", wood[1], 3) +
  solid("M50 4Q58 22 96 20Q88 50 58 46L66 70L50 60L34 70L42 46Q12 50 4 20Q42 22 50 4z", ramp) +
  line("M50 8V60M10 22Q50 44 90 22", ramp[3], 2.5, 'opacity=".6"') +
  disc(28, 30, 6, gold[1], edge(2)) +
  disc(72, 30, 6, gold[1], edge(2));

const cannon: Motif = (ramp) =>
  put(
    "rotate(-20 50 50)",
    solid("M10 34Q50 26 92 32V58Q50 64 10 56Q2 46 10 34z", ramp),
    box(84, 28, 12, 34, 4, lit(...gold), edge(2.5)),
    box(34, 28, 8, 33, 2, lit(...gold), edge(2.2)),
  ) +
  disc(44, 76, 18, lit(...clay), edge()) +
  disc(44, 76, 5, gold[1], edge(2)) +
  line("M44 60V92M28 76H60", wood[2], 3.5);

export const wares = {
  silk,
  robe,
  thread,
  vase,
  bowl,
  teapot,
  pill,
  pills,
  timber,
  bricks,
  ore,
  bars,
  crate,
  candle,
  incense,
  pearls,
  lacquer,
  hide,
  flute,
  kite,
  cannon,
} satisfies Record<string, Motif>;
