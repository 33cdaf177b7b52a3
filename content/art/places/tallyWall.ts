// Where a turnkey keeps the tally of his deeds: on the wall of the guardroom, with chalk, by the light of a lamp.
import { blur, box, disc, down, edge, glow, line, lit, oval, put, shape } from "../draw";
import { bodyOf } from "../figures/cast";
import { ramps } from "../look";
import { figure, measure } from "../people/figure";
import { dust, W } from "./common";
import { wallOfStone } from "./prisonCell";

const { gold, wood, silver } = ramps;

export const height = 700;
/** The desk hides the lower half of the turnkey. */
const [SIZE, SOLES] = [0.86, 890];

/** Smooth plaster, dark from many sleeves. */
const board = () =>
  shape(
    "M34 372Q30 352 52 350L470 344Q492 344 490 366L494 590Q494 612 472 612L50 616Q30 616 32 596z",
    "#26302c",
    edge(3),
  ) +
  shape(
    "M46 376Q44 364 58 363L466 357Q478 357 478 370L481 584Q481 598 468 598L58 602Q46 602 46 590z",
    lit("#3e4b45", "#2c3733", "#222b28"),
  ) +
  line("M70 590Q190 576 300 592M330 376Q400 366 456 380", "#8c9a92", 5, 'opacity=".22"');

const chalk = (path: string, width = 4) =>
  line(path, "#f2f5ec", width + 3, 'opacity=".16"') +
  line(path, "#eef2e6", width, 'opacity=".78" stroke-dasharray="19 1.4 31 1"');

/** What is always on the board: whose tally it is, last year's tally, wiped by a sleeve, and the cells' mouse. */
const scribbles = () =>
  `<text x="76" y="414" font-size="38" font-weight="900" letter-spacing="9" font-family="Noto Serif TC" fill="#eef2e6" opacity=".82">牢頭功課</text>` +
  chalk("M72 428Q170 422 268 427") +
  `<g opacity=".2" ${blur(2.2)}>${[0, 1, 2, 3, 4]
    .map((i) =>
      put(`translate(${74 + i * 46} 548)`, line("M2 2H32M17 2V34M17 17H30M6 17V34M0 34H35", "#e8ede0", 4)),
    )
    .join("")}</g>` +
  put(
    "translate(392 548)",
    chalk("M-46 26Q-50 -10 -14 -14Q20 -16 44 14Q30 28 4 26H-46z") +
      chalk("M-2 -12Q-8 -36 12 -32Q26 -26 16 -8M-46 24Q-74 26 -72 4Q-70 -12 -84 -8", 3.4) +
      chalk("M44 14L60 6M44 16L62 18M-22 26V34M10 26V34", 3) +
      disc(24, 4, 3.4, "#eef2e6") +
      disc(45, 13, 4, "#eef2e6"),
  );

const keys = () =>
  [0, 1, 2, 3]
    .map((i) => {
      const x = 92 + i * 62;
      return (
        disc(x, 264, 5, lit(gold[0], gold[3]), edge(1.4)) +
        disc(x, 284, 12, "none", `stroke="#20160e" stroke-width="8"`) +
        disc(x, 284, 12, "none", `stroke="${i % 2 ? silver[1] : gold[1]}" stroke-width="4.4"`) +
        line(`M${x} 296V328M${x} 316h10M${x} 326h12`, "#20160e", 8) +
        line(`M${x} 296V328M${x} 316h10M${x} 326h12`, i % 2 ? silver[1] : gold[1], 4.4)
      );
    })
    .join("");

const rack = () => box(54, 248, 266, 20, 4, lit(wood[0], wood[1], wood[2]), edge(2.4)) + keys();

const lamp = () =>
  put(
    "translate(392 286)",
    disc(0, -20, 260, glow("#ffd08ac0", "#ff9a3a38@45", "#ff9a3a00")),
    box(-38, 12, 76, 12, 3, lit(wood[0], wood[2]), edge(2.2)),
    shape("M-24 0H24Q20 14 0 14Q-20 14 -24 0z", lit(gold[1], gold[2], gold[3]), edge(2)),
    shape("M0 -40Q17 -16 9 -3Q0 4 -9 -3Q-15 -15 0 -40z", down("#fff6c8", "#ffb347@60", "#e8622c")),
  );

const turnkey = () => {
  const { person } = bodyOf("xfm013");
  return (
    oval(640, 640, 130, 40, "#101715", 'opacity=".4"') +
    put(`translate(612 ${SOLES - measure(person).soles * SIZE}) scale(${SIZE})`, figure(person))
  );
};

export const tallyWall = () =>
  [
    box(0, 0, W, height, 0, down("#232e2b", "#4c5b52@45", "#56655a")),
    put("translate(0 -230)", wallOfStone()),
    box(0, 0, W, 260, 0, down("#141c1af0", "#141c1a00")),
    rack(),
    lamp(),
    board(),
    scribbles(),
    box(0, 660, W, 40, 0, down("#141c1a00", "#141c1ac0")),
    turnkey(),
    dust("tally", 60, 260, 420, 330, 26),
  ].join("");
