import { clipped, disc, down, edge, glow, line, lit, put, shape } from "../../art/draw";
import { type Ramp, ramps } from "../../art/look";
import { motifs } from "../../art/motifs";
import { banner, ribbon } from "../../art/parts/outcome";
import { make } from "../../art/parts/Part";
import { serif } from "../../art/parts/places";

const { gold, silver, wood } = ramps;
const [W, H] = [640, 330];
const dusk: Ramp = ["#a9c0d0", "#53708a", "#324a62", "#182838"];
const tarnished: Ramp = [silver[0], "#c8b98a", "#8f7f58", "#5a4a34"];

const sword = [
  shape("M-4 0L0 -12L4 0V72H-4z", lit(silver[0], silver[1], silver[3]), edge(1.6)),
  shape("M-17 70H17V77H-17z", lit(gold[1], gold[2], gold[3]), edge(1.6)),
  line("M0 78V98", "#3a1c12", 8),
  line("M0 78V98", wood[1], 4.5),
].join("");

const lost = [
  [-150, 60, -20, 0.42],
  [128, 54, 24, 0.34],
  [-8, 50, 8, 0.36],
].map(([x, y, turn, size]) =>
  put(`translate(${x} ${y}) rotate(${turn}) scale(${size})`, motifs.coin(tarnished)),
);

/** A lost fight: a torn banner and a sword in the ground, under the moon. */
export const defeatPicture = make(
  W,
  H,
  put(
    `translate(${W / 2} 150)`,
    disc(0, -10, 140, glow("#8fb6d8a0", "#4a78a040@50", "#2a4a6a00")),
    disc(0, -20, 98, lit("#ffffff", "#dbe8ee@40", "#8fa9ba"), 'stroke="#5c7484" stroke-width="2"'),
    disc(26, -44, 15, "#b6c8d2", 'opacity=".6"'),
    disc(-34, 4, 20, "#b6c8d2", 'opacity=".5"'),
    clipped(
      "ground",
      `<path d="M-300 -150H300V100H-300z"/>`,
      put("translate(-66 -66) scale(.94) rotate(-15)", banner("torn", dusk, silver)),
    ),
    put("translate(74 -70) rotate(14) scale(1.36)", sword),
    shape(
      "M-250 92Q-190 58 -110 70Q-40 44 30 66Q110 48 170 74Q220 70 260 92z",
      lit("#5a7488", "#33495c", "#1c2c3c"),
      edge(2),
    ),
    ...lost,
    put("translate(0 42)", ribbon(168, dusk, silver)),
    serif("惜 敗", 0, 114, 56, down(silver[0], silver[1], "#a9bccb"), dusk[3], 10),
  ),
);
