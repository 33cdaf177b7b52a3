import { at, box, disc, down, edge, line, lit, put, shape, solid } from "../draw";
import { colours, type Ramp, ramps } from "../look";
import { gleam, type Motif } from "./Motif";

const { gold, cinnabar, wood, paper, night, stone } = ramps;

const writing = (x: number, y: number, columns: number, length: number) =>
  line(
    Array.from({ length: columns }, (_, i) => `M${x + i * 9} ${y}v${length - ((i * 7) % 12)}`).join(""),
    colours.inkSoft,
    2.6,
    'stroke-dasharray="5 4.5" opacity=".8"',
  );

const scroll: Motif = (ramp) =>
  put(
    "rotate(-18 50 50)",
    shape("M20 30H80V76H20z", lit(...paper), edge()) +
      writing(32, 38, 5, 32) +
      roller(8, ramp) +
      roller(76, ramp),
  );

const roller = (x: number, ramp: Ramp) =>
  box(x + 2, 14, 12, 76, 4, lit(...gold), edge(2.5)) +
  box(x, 22, 16, 60, 5, lit(ramp[0], ramp[1], ramp[2]), edge());

const rolled: Motif = (ramp) =>
  put(
    "rotate(-38 50 50)",
    box(4, 42, 92, 16, 6, lit(...wood), edge()) +
      box(14, 33, 72, 34, 10, lit(...paper), edge()) +
      box(40, 33, 20, 34, 0, lit(ramp[0], ramp[1], ramp[2]), edge(2.5)) +
      disc(50, 50, 6, lit(...gold), edge(2)) +
      gleam("M20 40H34"),
  );

const book: Motif = (ramp) =>
  put(
    "rotate(-8 50 50)",
    shape("M24 18L86 14L90 84L28 92z", lit(...paper), edge()) +
      line("M30 89L89 81M29 86L89 78", paper[3], 1.5) +
      solid("M16 12L78 10L82 80L20 84z", ramp) +
      line("M26 12L30 83", ramp[3], 2) +
      line("M17 24L27 23.5M18 40L28 39.5M19 56L29 55.5M19 71L29.5 70.5", "#fff6dc", 2.5) +
      box(54, 20, 16, 38, 1, "#fff6dc", `${edge(2)} transform="rotate(-2 60 40)"`) +
      line("M62 25V31M59 28H65M62 36V42M59 39H65M60 47L64 52", colours.ink, 2) +
      gleam("M36 16L48 15.5"),
  );

const books: Motif = (ramp) => at(14, 34, 0.66, book(night)) + at(2, 6, 0.78, book(ramp));

const letter: Motif = (ramp) =>
  put(
    "rotate(-7 50 50)",
    box(8, 24, 84, 58, 4, lit(...paper), edge()) +
      line("M10 28L50 58L90 28M10 80L38 52M90 80L62 52", paper[3], 3) +
      disc(50, 56, 13, lit(ramp[0], ramp[1], ramp[2]), edge()) +
      line("M46 51H54V61H46zM50 51V61", ramp[0], 2),
  );

const map: Motif = (ramp) =>
  shape("M8 22L34 14L66 24L92 14V76L66 88L34 78L8 88z", lit(...paper), edge()) +
  shape("M34 14L66 24V88L34 78z", "#b07b3c", 'opacity=".18"') +
  shape("M14 58Q24 48 34 56T60 52Q74 44 88 56V72L66 84L34 74L14 82z", "#7fb3b8", 'opacity=".55"') +
  line("M18 40Q30 30 40 42T62 38T80 30", ramp[2], 3.5, 'stroke-dasharray="6 6"') +
  line("M78 44V8", wood[2], 4) +
  solid("M80 8L98 15L80 23z", ramp, 2.5);

const painting: Motif = (ramp) =>
  line("M30 12L50 3L70 12", colours.outline, 2.5) +
  box(20, 10, 60, 80, 1, lit(ramp[0], ramp[1], ramp[2]), edge()) +
  box(28, 18, 44, 60, 0, down("#fff9ea", "#ecd7ab"), edge(2)) +
  shape("M29 66L42 42L50 56L58 36L71 66z", "#6e8d8c", 'opacity=".75"') +
  disc(62, 28, 5, cinnabar[1], 'opacity=".85"') +
  line("M32 72H68", "#6e8d8c", 2) +
  [9, 86].map((y) => box(13, y, 74, 8, 4, lit(...wood), edge(2.5))).join("");

const brush: Motif = (ramp) =>
  put(
    "rotate(38 50 50)",
    box(45, 2, 10, 58, 4, lit(ramp[0], ramp[1], ramp[2]), edge()) +
      box(43, 56, 14, 9, 2, lit(...gold), edge(2.5)) +
      shape("M43 65Q38 80 50 98Q62 80 57 65z", lit("#fff6e2", "#cbb089@40", "#2b2320@62"), edge()),
  );

const inkstone: Motif = (ramp) =>
  solid("M12 38Q12 28 24 28H78Q90 28 90 38V72Q90 82 78 82H24Q12 82 12 72z", [
    stone[2],
    "#5e6268",
    "#3a3d44",
    "#1f2126",
  ]) +
  box(20, 36, 60, 34, 10, down("#17181c", "#34373e"), edge(2)) +
  shape("M22 52Q50 60 78 52V60Q78 70 70 70H30Q22 70 22 60z", "#0a0a0d") +
  put(
    "rotate(-24 62 40)",
    box(56, 8, 14, 44, 3, lit(ramp[0], ramp[1], ramp[2]), edge()),
    box(59, 14, 8, 14, 1, gold[1]),
  ) +
  gleam("M18 38Q19 33 26 33", 3);

const seal: Motif = (ramp) =>
  solid("M34 12Q50 0 66 12Q76 24 64 36H36Q24 24 34 12z", ramp) +
  solid("M22 34H78V74H22z", ramp) +
  box(18, 74, 64, 14, 3, lit(...cinnabar), edge()) +
  line("M32 44H46V62H32zM54 44H68M54 53H68V62H54", ramp[3], 3, 'opacity=".65"') +
  gleam("M38 14Q43 9 50 9");

const fan: Motif = (ramp) =>
  solid("M50 88L4 44Q20 12 50 10Q80 12 96 44z", ramp) +
  line("M50 88L18 30M50 88L34 16M50 88V10M50 88L66 16M50 88L82 30", ramp[3], 1.8, 'opacity=".5"') +
  shape("M50 88L27 65Q36 53 50 52Q64 53 73 65z", lit(...wood), edge(2.5)) +
  line("M24 40Q36 26 52 34Q64 40 76 30", gold[0], 3.5) +
  disc(36, 30, 4, cinnabar[1]) +
  disc(62, 37, 4, cinnabar[1]) +
  disc(50, 86, 5, gold[1], edge(2));

const token: Motif = (ramp) =>
  solid("M30 8H70L80 22V76L50 94L20 76V22z", ramp) +
  shape("M34 18H66L71 26V70L50 82L29 70V26z", "none", `stroke="${ramp[3]}" stroke-width="2.5" opacity=".7"`) +
  line("M50 30V66M38 38H62M41 50H59M38 64H62", ramp[3], 5) +
  disc(50, 10, 5, wood[3], edge(2)) +
  gleam("M26 26V48");

const abacus: Motif = (ramp) =>
  box(6, 18, 88, 64, 5, lit(...wood), edge()) +
  box(13, 25, 74, 50, 2, down(paper[1], paper[2]), edge(2)) +
  line("M25 25V75M38 25V75M50 25V75M62 25V75M75 25V75", wood[2], 2.5) +
  box(13, 40, 74, 5, 0, wood[1], edge(1.5)) +
  [25, 38, 50, 62, 75]
    .flatMap((x, i) =>
      [34, 52 + (i % 2) * 5, 61 + (i % 3) * 3, 70].map((y) =>
        box(x - 6, y - 4, 12, 7.5, 3.7, lit(ramp[0], ramp[1], ramp[2]), edge(1.8)),
      ),
    )
    .join("");

const ticket: Motif = (ramp) =>
  put(
    "rotate(-12 50 50)",
    solid("M8 26H92V42Q84 50 92 58V76H8V58Q16 50 8 42z", ramp) +
      shape("M18 34H66V68H18z", "none", `stroke="${ramp[0]}" stroke-width="2.5"`) +
      line("M74 30V72", ramp[0], 2.5, 'stroke-dasharray="4 6"') +
      line("M28 44H56M28 51H56M28 58H48", ramp[0], 3),
  );

const blueprint: Motif = (ramp) =>
  put(
    "rotate(-6 50 50)",
    shape("M12 20H80Q88 20 88 28V84H20Q12 84 12 76z", lit(...night), edge()) +
      line("M26 70V46L50 28L74 46V70zM20 48L50 26L80 48M42 70V54H58V70", "#d8ecf4", 3) +
      box(8, 14, 80, 12, 6, lit(ramp[0], ramp[1], ramp[2]), edge()),
  );

export const papers = {
  scroll,
  rolled,
  book,
  books,
  letter,
  map,
  painting,
  brush,
  inkstone,
  seal,
  fan,
  token,
  abacus,
  ticket,
  blueprint,
} satisfies Record<string, Motif>;
