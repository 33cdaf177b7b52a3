import { at, box, disc, down, edge, line, lit, oval, put, round, shape, solid } from "../draw";
import { colours, ramps } from "../look";
import { gleam, type Motif } from "./Motif";

const { gold, silver, cinnabar, wood, jade, paper, stone, sky, clay } = ramps;

const sword: Motif = (ramp) =>
  put(
    "rotate(45 50 50)",
    solid("M44 62V6L50 -8L56 6V62z", silver) +
      line("M50 0V60", "#fff", 2) +
      solid("M30 60Q50 54 70 60L66 70H34z", gold) +
      box(44, 70, 12, 26, 4, lit(ramp[0], ramp[1], ramp[2]), edge()) +
      line("M45 77H55M45 83H55M45 89H55", gold[1], 2.5) +
      disc(50, 100, 7, lit(...gold), edge(2.5)) +
      line("M50 106Q44 112 50 118", cinnabar[1], 5),
  );

const swords: Motif = (ramp) => sword(ramp) + put("translate(100 0) scale(-1 1)", sword(ramp));

const shield: Motif = (ramp) =>
  solid("M50 6Q70 18 90 16Q94 70 50 96Q6 70 10 16Q30 18 50 6z", gold) +
  solid("M50 17Q66 26 81 25Q82 66 50 85Q18 66 19 25Q34 26 50 17z", ramp) +
  solid("M50 30L56 44L70 45L59 54L63 68L50 60L37 68L41 54L30 45L44 44z", gold, 2.5);

/** A round shield of rattan. */
const buckler: Motif = (ramp) =>
  disc(50, 50, 44, lit(ramp[0], ramp[1], ramp[2]), edge()) +
  line("M50 8V92M8 50H92M20 20L80 80M80 20L20 80", ramp[3], 2.4, 'opacity=".5"') +
  oval(50, 50, 39, 39, "none", `stroke="${cinnabar[1]}" stroke-width="8"`) +
  disc(50, 50, 17, lit(...cinnabar), edge(2.5));

const hammer: Motif = (ramp) =>
  put(
    "rotate(40 50 50)",
    box(44, 30, 12, 68, 5, lit(...wood), edge()) +
      solid("M22 8H78Q84 20 78 36H22Q16 20 22 8z", ramp) +
      shape("M24 11H74V18H24z", "#fff", 'opacity=".5"') +
      line("M34 9V35M66 9V35", gold[1], 4),
  );

const pickaxe: Motif = (ramp) =>
  put(
    "rotate(42 50 50)",
    box(44, 14, 12, 86, 5, lit(...wood), edge()) +
      solid("M50 4Q84 6 102 38Q72 22 50 24Q28 22 -2 38Q16 6 50 4z", ramp) +
      line("M20 20Q50 6 80 20", "#fff", 3, 'opacity=".7"'),
  );

const hoe: Motif = (ramp) =>
  put(
    "rotate(35 50 50)",
    box(45, 4, 10, 94, 4, lit(...wood), edge()),
    solid("M42 4H58L60 18L24 46L12 34z", ramp),
  );

const key: Motif = (ramp) =>
  put(
    "rotate(-40 50 50)",
    solid("M58 43H98V57H92V68H84V57H78V64H70V57H58z", ramp) +
      disc(38, 50, 25, lit(ramp[0], ramp[1], ramp[2]), edge()) +
      disc(38, 50, 10, wood[3], edge(2.5)) +
      gleam("M20 44Q24 34 33 31"),
  );

const hourglass: Motif = (ramp) =>
  shape(
    "M26 16H74Q74 38 54 50Q74 62 74 84H26Q26 62 46 50Q26 38 26 16z",
    lit("#f4fcff", "#bcd9e4", "#86aebf"),
    edge(),
  ) +
  shape("M33 32H67Q62 42 50 48Q38 42 33 32zM50 54L68 82H32z", down(gold[1], gold[2])) +
  line("M50 46V60", gold[2], 3) +
  [6, 82].map((y) => box(18, y, 64, 12, 5, lit(ramp[0], ramp[1], ramp[2]), edge())).join("") +
  gleam("M34 22Q35 30 40 36", 3);

const lantern: Motif = (ramp) =>
  line("M50 2V14", colours.outline, 4) +
  oval(50, 46, 36, 30, round("#fff3c0", `${ramp[0]}@25`, `${ramp[1]}@65`, ramp[2]), edge()) +
  line("M50 16V76M34 19Q18 46 34 73M66 19Q82 46 66 73", ramp[3], 2.2, 'opacity=".55"') +
  [12, 72].map((y) => box(32, y, 36, 9, 3, lit(...gold), edge(2.5))).join("") +
  line("M42 84V96M50 84V99M58 84V96", gold[2], 4) +
  gleam("M24 40Q28 28 38 24");

const drum: Motif = (ramp) =>
  solid("M12 34Q10 74 20 80Q50 94 80 80Q90 74 88 34z", ramp) +
  oval(50, 32, 39, 17, lit("#fffaf0", paper[1], paper[2]), edge()) +
  [18, 32, 50, 68, 82].map((x) => disc(x, 57 - Math.abs(x - 50) * 0.2, 3.5, gold[1], edge(1.8))).join("") +
  line("M62 26L92 4M38 28L14 6", colours.outline, 8) +
  line("M62 26L92 4M38 28L14 6", clay[0], 4);

const flag: Motif = (ramp) =>
  box(16, 4, 8, 94, 3, lit(...wood), edge(2.5)) +
  disc(20, 5, 6, lit(...gold), edge(2.5)) +
  solid("M24 14Q44 4 60 14T92 14Q84 30 92 52Q76 62 60 52T24 54z", ramp) +
  disc(54, 33, 11, lit(...gold), edge(2.5)) +
  box(50, 29, 8, 8, 1, gold[3]);

const bell: Motif = (ramp) =>
  solid("M50 12Q74 14 76 44Q76 66 88 76H12Q24 66 24 44Q26 14 50 12z", ramp) +
  box(42, 4, 16, 11, 5, lit(...gold), edge(2.5)) +
  disc(50, 84, 9, lit(...gold), edge(2.5)) +
  line("M26 56H74M20 67H80", ramp[3], 3, 'opacity=".55"') +
  gleam("M34 46Q34 28 43 22");

const scales: Motif = (ramp) =>
  box(46, 12, 8, 74, 3, lit(ramp[0], ramp[1], ramp[2]), edge(2.5)) +
  solid("M28 84H72L78 94H22z", ramp) +
  line("M12 26Q50 14 88 26", colours.outline, 10) +
  line("M12 26Q50 14 88 26", ramp[1], 5) +
  line("M14 28L4 58M14 28L28 58M86 28L72 58M86 28L96 58", colours.outline, 2.5) +
  solid("M0 56H32Q28 72 16 72Q4 72 0 56zM68 56H100Q96 72 84 72Q72 72 68 56z", gold) +
  disc(50, 14, 8, lit(...cinnabar), edge(2.5));

const gear: Motif = (ramp) =>
  Array.from({ length: 8 }, (_, i) =>
    put(`rotate(${i * 45} 50 50)`, box(41, 4, 18, 24, 4, lit(ramp[0], ramp[1], ramp[2]), edge())),
  ).join("") +
  disc(50, 50, 33, lit(ramp[0], ramp[1], ramp[2]), edge()) +
  disc(50, 50, 13, wood[3], edge());

const compass: Motif = (ramp) =>
  disc(50, 50, 44, lit(...gold), edge()) +
  disc(50, 50, 34, lit("#fffdf2", paper[1], paper[2]), edge(2.5)) +
  line("M50 20V26M50 74V80M20 50H26M74 50H80", colours.ink, 3.5) +
  put(
    "rotate(35 50 50)",
    shape("M50 20L59 50H41z", ramp[1], edge(2)),
    shape("M50 80L59 50H41z", silver[2], edge(2)),
  ) +
  disc(50, 50, 5, gold[1], edge(2));

const firecracker: Motif = (ramp) =>
  line("M50 4Q46 50 50 96", gold[2], 4) +
  [14, 30, 46, 62, 78]
    .map(
      (y, i) =>
        put(
          `rotate(${i % 2 ? 20 : 28} 34 ${y})`,
          box(16, y - 6, 28, 13, 4, lit(ramp[0], ramp[1], ramp[2]), edge(2.5)),
        ) +
        put(
          `rotate(${i % 2 ? -20 : -28} 66 ${y})`,
          box(56, y - 6, 28, 13, 4, lit(ramp[0], ramp[1], ramp[2]), edge(2.5)),
        ),
    )
    .join("");

const bars: Motif = (ramp) =>
  box(12, 10, 76, 80, 6, lit(...stone), edge()) +
  box(21, 20, 58, 60, 3, down("#1d100c", "#40281d"), edge(2.5)) +
  [28, 42, 56, 70].map((x) => box(x - 1, 18, 7, 64, 2, lit(ramp[0], ramp[1], ramp[2]), edge(2))).join("") +
  box(20, 44, 60, 8, 2, lit(ramp[0], ramp[1], ramp[2]), edge(2)) +
  solid("M42 48H58V64H42z", gold, 2.5);

const rod: Motif = (ramp) =>
  line("M10 92Q40 20 88 8", colours.outline, 8) +
  line("M10 92Q40 20 88 8", clay[1], 4) +
  line("M88 8V70Q88 84 76 78", "#fff", 2.2) +
  at(52, 60, 0.36, solid("M4 50Q22 22 50 26Q70 30 80 50L96 36V66L80 54Q70 70 50 74Q22 78 4 50z", ramp, 5));

const elixir: Motif = (ramp) =>
  solid("M40 10H60V34L82 74Q88 92 72 92H28Q12 92 18 74L40 34z", [sky[0], "#e8f6fb", "#a8cbd8", sky[3]]) +
  shape("M30 56H70L80 76Q84 89 70 89H30Q16 89 20 76z", down(ramp[0], ramp[1], ramp[2])) +
  box(36, 4, 28, 12, 4, lit(...wood), edge()) +
  disc(42, 72, 5, "#fff", 'opacity=".6"') +
  disc(56, 66, 3.5, "#fff", 'opacity=".6"') +
  disc(60, 79, 4, "#fff", 'opacity=".5"');

const charm: Motif = (ramp) =>
  line("M50 2Q40 12 50 20", cinnabar[1], 5) +
  solid("M24 22H76V74L50 92L24 74z", ramp) +
  shape("M31 29H69V70L50 83L31 70z", "none", `stroke="${gold[1]}" stroke-width="3"`) +
  disc(50, 50, 12, lit(...jade), edge(2.5)) +
  disc(50, 50, 4, paper[0]);

export const tools = {
  sword,
  swords,
  shield,
  buckler,
  hammer,
  pickaxe,
  hoe,
  key,
  hourglass,
  lantern,
  drum,
  flag,
  bell,
  scales,
  gear,
  compass,
  firecracker,
  prison: bars,
  rod,
  elixir,
  charm,
} satisfies Record<string, Motif>;
