// A tea house on the lake by night. People behind the lit paper are only seen as shadows.
import {
  across,
  blur,
  box,
  clipped,
  dice,
  disc,
  down,
  edge,
  glow,
  line,
  lit,
  oval,
  put,
  round,
  shape,
} from "../draw";
import { atHour } from "../hour";
import { ramps } from "../look";
import { hills } from "../scenes/layers";
import { dust, H, lanternBig, W } from "./common";
import { lotus, lotusLeaf, wisteria } from "./waterside";

const { gold, wood, cinnabar } = ramps;

/** The round window. */
export const pane = { x: 375, y: 560, r: 236 } as const;
const { x: cx, y: cy, r } = pane;
const water = 888;

/** The moon is the only lamp. */
const moonlight = {
  light: [0.62, 0.62, 0.94],
  shade: "#0c1650",
  depth: 0.34,
  glow: "#b9a4f0",
  warmth: 0.2,
} as const;

function sky(): string {
  const roll = dice("stars");
  const stars = Array.from({ length: 60 }, () =>
    disc(
      roll() * W,
      roll() * 480 - 10,
      0.8 + roll() ** 3 * 2.2,
      "#fff6dc",
      `opacity="${0.4 + roll() * 0.6}"`,
    ),
  );
  return [
    box(0, 0, W, 900, 0, down("#0b1038", "#1a2260@30", "#3a3a88@62", "#7a5aa4@86", "#c88ab0")),
    stars.join(""),
    disc(96, 58, 230, glow("#fff0d090", "#ffe0c028@45", "#ffe0c000")),
    disc(96, 58, 44, round("#ffffff", "#fff6da", "#ffe6b4")),
    hills(820, 210, "#4a4690", "t1"),
    hills(862, 130, "#33346e", "t2"),
    box(0, 700, W, 180, 0, down("#c88ab000", "#d89ac070@80", "#d89ac000")),
  ].join("");
}

const post = (x: number) =>
  box(x - 17, 250, 34, 622, 0, across("#5a1a2a", "#b0403a@30", "#7a2030@65", "#34101c"), edge(2)) +
  [300, 800].map((y) => box(x - 20, y, 40, 18, 2, lit(...gold), edge(1.6))).join("");

function roof(): string {
  const tiles = Array.from({ length: 29 }, (_, i) => {
    const k = (i - 14) / 14;
    return `M${cx + k * 250} 146Q${cx + k * 300} 226 ${cx + k * 404} ${268 - Math.abs(k) ** 3 * 26}`;
  }).join("");
  const slope =
    "M96 138Q375 118 654 138Q690 212 806 232Q760 268 690 262Q375 300 60 262Q-10 268 -56 232Q60 212 96 138z";
  const ends = Array.from({ length: 31 }, (_, i) => {
    const k = (i - 15) / 15;
    const y = 273 - Math.abs(k) ** 3 * 34 + 6 * (1 - k * k);
    return disc(
      cx + k * 392,
      y,
      6.6,
      lit("#aab6f0", "#4a5698", "#1d2658"),
      'stroke="#0e1436" stroke-width="1.5"',
    );
  });
  const horn = (x: number, to: 1 | -1) =>
    put(
      `translate(${x} 128) scale(${to} 1)`,
      shape("M-8 12Q14 6 14 -20Q30 -4 22 16Q12 24 -8 22z", lit(gold[0], gold[1], gold[3]), edge(2)),
    );
  return [
    shape(slope, "#050818", `opacity=".6" ${blur(10)} transform="translate(10 26)"`),
    shape(slope, down("#6a78b8", "#3a4688@40", "#1d2658"), edge(2.6)),
    clipped(
      "roof",
      `<path d="${slope}"/>`,
      line(tiles, "#121a44", 5, 'opacity=".7"'),
      line(tiles, "#8f9fe0", 1.8, 'opacity=".55" transform="translate(-3 0)"'),
    ),
    ends.join(""),
    shape(
      "M90 140Q375 114 660 140L656 122Q375 98 94 122z",
      lit(gold[0], `${gold[1]}@40`, gold[2]),
      edge(2.2),
    ),
    horn(92, -1),
    horn(658, 1),
  ].join("");
}

/** Paper with the lamp behind it, in its round frame. */
const lamplitPane = () =>
  [
    disc(cx, cy, r + 34, "#0a0a28", `opacity=".5" ${blur(8)}`),
    disc(cx, cy, r + 26, lit(wood[0], `${wood[1]}@35`, wood[3]), edge(2.4)),
    disc(cx, cy, r + 24, "none", `stroke="${gold[1]}" stroke-width="2.6"`),
    clipped(
      "paper",
      disc(cx, cy, r, "#000"),
      disc(cx, cy, r, glow("#fffbe0", "#ffe6a6@40", "#ffbe6a@76", "#e8853c")),
      line(
        [-150, -75, 0, 75, 150].map((x) => `M${cx + x} ${cy - r}V${cy + r}`).join("") +
          [-120, 0, 120].map((y) => `M${cx - r} ${cy + y}H${cx + r}`).join(""),
        "#b8602c",
        3,
        'opacity=".32"',
      ),
      disc(cx, cy, r, "none", `stroke="#8a3a1a" stroke-width="18" opacity=".35" ${blur(6)}`),
    ),
    disc(cx, cy, r + 1, "none", `stroke="${gold[1]}" stroke-width="3.4"`),
    Array.from({ length: 24 }, (_, i) => {
      const a = (i * 15 * Math.PI) / 180;
      return disc(cx + Math.cos(a) * (r + 13), cy + Math.sin(a) * (r + 13), i % 3 ? 2.6 : 5, gold[1]);
    }).join(""),
  ].join("");

const deck = () =>
  [
    box(-4, 838, W + 8, 12, 3, lit("#d8704a", cinnabar[2], cinnabar[3]), edge(2)),
    Array.from(
      { length: 13 },
      (_, i) =>
        box(i * 62 - 2, 812, 12, 64, 2, lit("#e8805a", cinnabar[2], cinnabar[3]), edge(1.8)) +
        disc(i * 62 + 4, 810, 7, lit(gold[0], gold[1], gold[3]), edge(1.4)),
    ).join(""),
    box(-4, 868, W + 8, 22, 2, down("#8a5a50", "#4a2838"), edge(2)),
  ].join("");

/** The lake from the height `top` down, with the light of a window at `x` on it. */
export function nightWater(top: number, height: number, x: number = cx): string {
  const roll = dice("night water");
  const ripples = Array.from({ length: 96 }, (_, i) => {
    const t = ((i + roll()) / 96) ** 1.2;
    return `M${(roll() * W).toFixed(1)} ${(top + t * height).toFixed(1)}h${(14 + t * 60).toFixed(1)}`;
  }).join("");
  const gleams = Array.from({ length: 96 }, (_, i) => {
    const t = (i + roll()) / 96;
    const half = (150 + 60 * Math.sin(t * 9)) * (1 - t * 0.4);
    const long = (14 + t * 40) * (0.5 + roll());
    return `M${(x - half + roll() * (2 * half - long)).toFixed(1)} ${(top + 4 + t * 330).toFixed(1)}h${long.toFixed(1)}`;
  }).join("");
  return [
    box(0, top, W, height, 0, down("#6a5a9c", "#343a7c@16", "#1b2158@44", "#0b1038")),
    clipped(
      "nightWater",
      box(0, top, W, height, 0, "#000"),
      oval(x, top + 72, 250, 190, glow("#ffc878c0", "#ff9a5a50@55", "#ff9a5a00")),
    ),
    line(ripples, "#aab0f0", 2, 'opacity=".28"'),
    line(gleams, "#ffd890", 3.4, 'opacity=".6"'),
  ].join("");
}

const leaves = [
  [80, 1216, 1.5],
  [214, 1262, 1.2],
  [676, 1206, 1.6],
  [560, 1258, 1.3],
  [378, 1290, 1.5],
  [120, 1420, 1.7],
  [600, 1400, 1.8],
  [360, 1500, 2],
] as const;

export const teaHouse = () =>
  [
    sky(),
    // The wall takes light from its window.
    shape("M66 262H684V872H66z", down("#2c2f6c", "#3b356f@55", "#2a2450"), edge(2.4)),
    disc(cx, cy, 420, glow("#ffc07a66@52", "#ffb06a30@74", "#ffb06a00")),
    post(84),
    post(666),
    lamplitPane(),
    roof(),
    lanternBig(34, 262, 0.96, 20),
    lanternBig(716, 262, 0.96, 20),
    deck(),
    nightWater(water, H - water),
    leaves.map(([x, y, scale]) => lotusLeaf(x, y, scale)).join(""),
    lotus(112, 1188, 1.5),
    lotus(640, 1172, 1.7),
    lotus(716, 1214, 1.1),
    atHour(
      line("M770 -60C700 -20 650 -24 566 12M690 -26C680 -6 672 0 650 10", "#3a1c12", 12) +
        line("M770 -63C700 -23 650 -27 566 9", "#8a5a3a", 4) +
        wisteria(690, 0, 1.15, "tw2") +
        wisteria(596, 14, 0.72, "tw1"),
      moonlight,
    ),
    dust("tea", 20, 200, 710, 1000, 54),
    box(0, 1180, W, 444, 0, down("#0b103800", "#0b1038b0")),
  ].join("");

const cup = (x: number, turn: number) =>
  put(`translate(${x} 690) rotate(${turn})`, shape("M-15 -14H15Q14 8 5 12H-5Q-14 8 -15 -14z", "#4a1a1a"));

/** What stands before the guests: a table with tea, and the blind that hides who has come. Cut to the pane. */
export function teaTable(): string {
  const slats = Array.from({ length: 26 }, (_, i) =>
    box(
      384,
      316 + i * 8.6,
      250,
      7,
      2,
      lit("#e0a868", "#a8683a", "#6a3a22"),
      'stroke="#3a1a12" stroke-width="1"',
    ),
  ).join("");
  const pot =
    "M-30 0Q-42 -16 -34 -34Q-20 -50 0 -50Q20 -50 34 -34Q42 -16 30 0z M-34 -30Q-56 -34 -60 -52L-52 -54Q-44 -40 -30 -42z M34 -36Q58 -40 54 -20Q50 -8 36 -10L36 -16Q46 -16 46 -24Q46 -30 34 -28z M-12 -50Q0 -66 12 -50z";
  return put(
    `translate(${r - cx} ${r - cy})`,
    clipped(
      "pane",
      disc(cx, cy, r, "#000"),
      `<g ${blur(0.8)}>${
        cup(300, 0) +
        cup(452, 0) +
        box(150, 702, 460, 18, 3, "#4a1a1a") +
        shape("M216 720h18l-8 90h-14zM522 720h18l4 90h-14z", "#4a1a1a") +
        put("translate(376 704)", shape(pot, "#4a1a1a"))
      }</g>`,
      line(
        "M376 632C362 612 392 600 378 576C368 556 392 546 384 522",
        "#fffdf0",
        9,
        `opacity=".5" ${blur(4)}`,
      ),
      put("translate(7 9)", box(384, 300, 250, 240, 0, "#8f4a20", `opacity=".3" ${blur(5)}`)),
      slats,
      line("M424 300V538M508 300V538M588 300V538", "#c8432f", 4),
      box(380, 534, 258, 12, 4, lit("#c98a52", wood[1], wood[3]), edge(1.6)),
    ),
  );
}
