// A merchant's hall: he stands between its wall and the counter, with the street in the window behind him.
import {
  begonia,
  blur,
  box,
  clipped,
  disc,
  down,
  edge,
  fret,
  glow,
  line,
  lit,
  oval,
  put,
  shape,
} from "../draw";
import { type Ramp, ramps } from "../look";
import { type MotifName, motifs } from "../motifs";
import { facade, hills, moods } from "../scenes/layers";
import { dust, lanternBig, W } from "./common";

const { gold, wood, jade, cinnabar, sky, clay, paper, plum, rose, night } = ramps;

export const height = 440;
export const counterHeight = 190;
/** The counter's edge within its own picture. */
const top = 118;

const standing = (name: MotifName, ramp: Ramp, x: number, y: number, size: number) =>
  put(
    `translate(${x - size / 2} ${y - size * 0.96}) scale(${size / 100})`,
    `<g filter="url(#form-5)">${motifs[name](ramp)}</g>`,
  );

const board = (x: number, y: number, w: number) =>
  box(x, y, w, 11, 2, lit("#b8774a", wood[1], wood[2]), edge(1.8)) +
  box(x, y + 1, w, 2, 1, "#ffdcae", 'opacity=".7"') +
  box(x + 4, y + 12, w - 8, 10, 0, down("#04140f90", "#04140f00"));

/** The street in the forenoon, under the shop's own awning. */
function street(): string {
  const awning = Array.from({ length: 12 }, (_, i) =>
    shape(
      `M${158 + i * 36.2} 108h36.2v34a18.1 16 0 0 1 -36.2 0z`,
      i % 2 ? down("#fff8e6", "#f0d9ae@50", "#caa470") : down("#ff9d78", "#d64a34@50", "#9c231e"),
      edge(1.6),
    ),
  );
  const mood = { ...moods.dusk, sun: "#fff6d6", far: "#a8d0c8", near: "#5b8f7c", haze: "#fdf1d4" };
  return [
    box(160, 100, 430, 330, 0, down("#7cc3d2", "#c3e6dc@36", "#fff3cf@74", "#ffe2a6")),
    disc(238, 176, 190, glow("#fffbe2f0", "#fff0b870@45", "#fff0b800")),
    hills(330, 120, "#a9d2cc", "hall"),
    put("translate(250 388) scale(.82)", facade(0, 0, 170, 2, jade, mood, 0.42)),
    put("translate(505 390) scale(.9)", facade(0, 0, 180, 3, clay, mood, 0.38)),
    put("translate(388 392) scale(.6)", facade(0, 0, 170, 1, night, mood, 0.5)),
    box(160, 300, 430, 120, 0, down("#fff2c800", "#fff2c8d0")),
    ...awning,
    box(160, 152, 430, 20, 0, down("#5a1c1c70", "#5a1c1c00")),
  ].join("");
}

function drawers(): string {
  return Array.from({ length: 12 }, (_, i) => {
    const [x, y] = [604 + (i % 3) * 50, 262 + Math.floor(i / 3) * 36];
    return (
      box(x, y, 46, 32, 3, lit("#9a5c36", "#6b3a22", "#44200f"), edge(1.6)) +
      box(x + 11, y + 6, 24, 11, 1, paper[1], 'opacity=".85"') +
      disc(x + 23, y + 24, 3.4, gold[1], edge(1))
    );
  }).join("");
}

export function merchantHall(): string {
  const window = begonia(166, 118, 418, 300, 30);
  const paperhanging = Array.from({ length: 5 * 9 }, (_, i) =>
    put(
      `translate(${(i % 9) * 90 - 20} ${110 + Math.floor(i / 9) * 66})`,
      line("M0 0q22 -24 45 0q-22 24 -45 0", "#7fc6b2", 1.4, 'opacity=".16"'),
    ),
  );
  return [
    box(0, 0, W, height, 0, down("#0f3a36", "#1d5650@34", "#17463f@66", "#0c2b28")),
    ...paperhanging,
    disc(120, 190, 260, glow("#ffcf7a58", "#ffcf7a00")),
    shape(begonia(152, 104, 446, 328, 32), "#041512", `opacity=".55" ${blur(9)} transform="translate(8 10)"`),
    shape(begonia(154, 106, 442, 324, 32), lit(wood[0], wood[1], wood[2]), edge(2.4)),
    shape(begonia(160, 112, 430, 312, 31), gold[1]),
    clipped("hallWindow", shape(window, "#000"), street()),
    shape(window, "none", `stroke="${wood[3]}" stroke-width="3"`),
    board(0, 214, 140),
    standing("jar", clay, 34, 216, 66),
    standing("vase", sky, 98, 216, 74),
    board(0, 318, 140),
    standing("teapot", jade, 38, 320, 70),
    standing("jar", cinnabar, 104, 320, 62),
    board(610, 214, 140),
    standing("vase", cinnabar, 648, 216, 74),
    standing("lacquer", plum, 712, 216, 62),
    drawers(),
    lanternBig(78, 92, 0.62, 14),
    lanternBig(676, 92, 0.62, 14),
    `<g style="mix-blend-mode:screen">${shape("M180 130L300 118L560 430L250 430z", lit("#fff2c038", "#fff2c000"), blur(14))}</g>`,
    dust("hall", 150, 130, 420, 250, 40),
    oval(372, 330, 170, 120, glow("#1a4a4270", "#1a4a4200")),
    box(0, 90, W, 70, 0, down("#03100eb0", "#03100e00")),
  ].join("");
}

const bolt = (x: number, y: number, ramp: Ramp) =>
  put(
    `translate(${x} ${y})`,
    box(0, -22, 118, 22, 9, lit(ramp[0], `${ramp[1]}@40`, ramp[2]), edge(2)) +
      oval(112, -11, 9, 11, lit(ramp[1], ramp[2]), edge(2)) +
      oval(112, -11, 4.5, 6, paper[0], edge(1.4)) +
      box(18, -22, 12, 22, 0, ramp[0], 'opacity=".4"'),
  );

/** The counter itself; what stands on it is as high as its picture allows. */
export const bareCounter = (): string =>
  [
    box(0, top - 4, W, 8, 0, "#fff0c8"),
    box(0, top - 2, W, 26, 0, lit("#d48a54", "#a5603a@40", "#7a4226")),
    box(0, top + 24, W, 4, 0, gold[2]),
    box(0, top + 28, W, counterHeight - top - 28, 0, down("#5a2c1a", "#32150d")),
    ...Array.from({ length: 12 }, (_, i) =>
      put(`translate(${i * 66 + 4} ${top + 36})`, fret(40, wood[0], 3)),
    ),
  ].join("");

/** The counter, with what is being weighed and wrapped just now. */
export const counter = (): string =>
  [
    bareCounter(),
    oval(150, top + 6, 90, 9, "#3a160c", `opacity=".45" ${blur(4)}`),
    oval(600, top + 6, 110, 9, "#3a160c", `opacity=".45" ${blur(4)}`),
    bolt(524, top + 12, rose),
    bolt(514, top - 9, jade),
    bolt(530, top - 30, sky),
    standing("scales", gold, 690, top + 14, 118),
    standing("ingots", gold, 492, top + 18, 62),
    standing("cup", sky, 212, top + 12, 56),
  ].join("");
