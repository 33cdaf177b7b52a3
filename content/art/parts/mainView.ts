// Parts that lie over the map all the time: lacquer above, a rail of signs, the sheet with the task.
import { across, begonia, blur, box, disc, down, fret, glow, line, lit, oval, put, shape } from "../draw";
import { type Ramp, ramps } from "../look";
import { make, type PartTable } from "./Part";

const { gold, wood, cinnabar, paper, sky, jade, clay, plum } = ramps;

/** The top bar of lacquer with gold thread; its scallops hang over the town. */
function lintel() {
  const [w, h] = [750, 150];
  const lattice = Array.from({ length: 10 }, (_, i) =>
    put(`translate(${i * 78 + 12} 42)`, fret(42, wood[0], 3.4)),
  );
  const scallops = Array.from({ length: 31 }, (_, i) =>
    shape(`M${i * 25 - 10} 104q10 13 20 0z`, lit(gold[1], gold[2]), 'opacity=".8"'),
  );
  return make(
    w,
    h,
    box(0, 96, w, 40, 0, down("#12060498", "#12060400")) +
      box(0, 0, w, 96, 0, down("#22100b", "#4c2317@58", "#35160e")) +
      `<g opacity=".22">${lattice.join("")}</g>` +
      box(0, 94, w, 3.5, 0, lit(gold[0], gold[1], gold[2])) +
      box(0, 97.5, w, 2, 0, gold[3]) +
      box(0, 99.5, w, 5, 0, down(cinnabar[2], cinnabar[3])) +
      scallops.join("") +
      disc(74, 70, 70, glow("#12060490@70", "#12060400")),
  );
}

/** A plaque for the income, the most important number. */
const incomePlate = () =>
  make(
    230,
    54,
    shape(begonia(4, 3, 222, 44, 9), lit(...gold), `stroke="${gold[3]}" stroke-width="1.2"`) +
      shape(begonia(7, 6, 216, 38, 8), down("#7d2a1d", "#4f1812", "#3a100c")) +
      oval(60, 25, 70, 22, glow("#ffb86a66", "#ffb86a00")) +
      shape(begonia(10, 9, 210, 32, 7), "none", `stroke="${gold[2]}" stroke-width="1" opacity=".6"`),
    [34, 18, 34, 20],
  );

const vipPlate = () =>
  make(
    70,
    30,
    shape("M4 2H66L70 15L66 28H4L0 15z", lit(gold[0], gold[1], gold[2])) +
      shape("M6 4H64L67 15L64 26H6L3 15z", lit("#c8432f", "#7a1c1a")),
    [12, 10, 12, 10],
  );

/** A sheet between two rollers; when the task is done, the paper turns gold and glows. */
function taskSheet(isDone: boolean) {
  const [w, h] = [300, 92];
  const knob = (x: number, y: number) =>
    box(x + 1.5, y, 12, 7, 3, gold[1], `stroke="${gold[3]}" stroke-width="1.2"`);
  const roller = (x: number) =>
    box(x, 4, 15, h - 12, 6, lit(cinnabar[0], cinnabar[1], cinnabar[3]), `stroke="${wood[3]}"`) +
    knob(x, 0) +
    knob(x, h - 13);
  const [sheet, rim] = isDone ? ["#ffe7a8", gold[2]] : ["#f3dfb2", paper[3]];
  return make(
    w,
    h,
    (isDone ? box(4, 2, w - 8, h - 6, 14, "#ffd65c", `opacity=".85" ${blur(5)}`) : "") +
      box(10, 16, w - 20, h - 20, 4, "#1c0c08", `opacity=".45" ${blur(3)}`) +
      box(10, 9, w - 20, h - 23, 2, down("#fffbea", sheet), `stroke="${paper[3]}" stroke-width="1.6"`) +
      box(28, 14, w - 56, h - 33, 2, "none", `stroke="${rim}" stroke-width="1.2" opacity=".6"`) +
      roller(3) +
      roller(w - 18),
    [30, 26, 30, 30],
  );
}

/** The rail in which the signs of a column hang. */
const rail = () =>
  make(
    100,
    120,
    box(5, 7, 92, 110, 16, "#0d0402", `opacity=".35" ${blur(3)}`) +
      box(3, 3, 92, 110, 16, "#2a120d", 'opacity=".58"') +
      box(4, 4, 90, 108, 15, "none", `stroke="${gold[2]}" stroke-width="1.6" opacity=".75"`),
    24,
  );

const strip = () =>
  make(
    120,
    44,
    box(0, 0, 120, 44, 0, "#1f0d09", 'opacity=".82"') +
      box(0, 0, 120, 1.8, 0, gold[2], 'opacity=".8"') +
      box(0, 42, 120, 2, 0, "#0d0402"),
    [20, 10, 20, 10],
  );

/** The ribbon for announcements, whose ends fade into the picture behind. */
const ribbon = () =>
  make(
    346,
    44,
    box(0, 0, 346, 44, 0, across("#1f0d0900", "#1f0d09fa@10", "#1f0d09fa@90", "#1f0d0900")) +
      [0, 42].map((y) => box(0, y, 346, 1.8, 0, across(`${gold[2]}00`, gold[2], `${gold[2]}00`))).join(""),
    [36, 10, 36, 10],
  );

const foldTab = () =>
  make(
    56,
    34,
    shape(
      "M6 2H50Q54 2 53 8L48 24Q46 30 40 30H16Q10 30 8 24L3 8Q2 2 6 2z",
      down("#5a2a1b", "#2e120c"),
      `stroke="${gold[2]}" stroke-width="1.8"`,
    ),
  );

const foldArrow = () => make(26, 18, line("M4 13L13 5L22 13", gold[1], 4));

const channel = (ramp: Ramp) => () =>
  make(
    64,
    32,
    box(1, 1, 62, 29, 8, lit(ramp[0], ramp[1], ramp[2])) +
      box(2.6, 2.6, 58.8, 25.8, 7, lit(ramp[1], ramp[2], ramp[3])),
    [12, 10, 12, 10],
  );

export const mainView: PartTable = {
  lintel,
  incomePlate,
  vipPlate,
  taskSheet: () => taskSheet(false),
  taskSheetDone: () => taskSheet(true),
  rail,
  strip,
  ribbon,
  foldTab,
  foldArrow,
  channelWorld: channel(sky),
  channelGuild: channel(jade),
  channelMarket: channel(clay),
  channelCross: channel(plum),
  channelSystem: channel(cinnabar),
};
