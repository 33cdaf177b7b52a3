// The stage on which merchants have words: a great fan opens between the two talkers, curtains in their colours.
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
  mix,
  oval,
  put,
  shape,
} from "../draw";
import { ramps } from "../look";
import { dust, H, lanternBig, W } from "./common";

const { gold, cinnabar, wood, clay, paper, jade } = ramps;

/** The stage stands in the middle of the tallest screen. */
const TOP = (H - 1334) / 2;

/** Measures of the fan, whose pin is in the middle of its picture. */
const [RADIUS, HANDLE, FOLDS] = [505, 176, 22];
export const fanSize = 2 * RADIUS + 14;
/** How far the fan opens to each side, in degrees. */
const SPREAD = 84;

const radians = (degrees: number) => (degrees * Math.PI) / 180;
const spot = (angle: number, r: number) =>
  `${(Math.sin(radians(angle)) * r).toFixed(1)} ${(-Math.cos(radians(angle)) * r).toFixed(1)}`;

function fold(index: number): string {
  const step = (SPREAD * 2) / FOLDS;
  const [from, to] = [index * step - SPREAD, (index + 1) * step - SPREAD];
  const light = 1 - Math.abs((from + to) / 2 + 30) / 150;
  // Every second fold turns to the light.
  const colour = mix("#a8601f", "#f6c765", light * (index % 2 ? 1 : 0.84));
  const wave = index % 2 ? 3 : -3;
  return shape(
    `M${spot(from, HANDLE)}L${spot(from, RADIUS + wave)}L${spot(to, RADIUS - wave)}L${spot(to, HANDLE)}z`,
    colour,
    `stroke="${colour}" stroke-width="1"`,
  );
}

function rib(index: number): string {
  const angle = (index * SPREAD * 2) / FOLDS - SPREAD;
  return (
    line(`M${spot(angle, 20)}L${spot(angle, HANDLE + 8)}`, "#2b120e", 9) +
    line(`M${spot(angle, 20)}L${spot(angle, HANDLE + 6)}`, index % 2 ? clay[2] : wood[1], 5.5) +
    line(`M${spot(angle - 0.5, 30)}L${spot(angle - 0.5, HANDLE)}`, clay[0], 1.4, 'opacity=".5"')
  );
}

function hills(y: number, seed: string, height: number): string {
  const roll = dice(seed);
  const backs = Array.from({ length: 12 }, (_, i) => {
    const x = i * 90 - 540;
    return `Q${x + 45} ${y - roll() * 110 * height} ${x + 90} ${y + roll() * 26}`;
  });
  return `M-540 ${y + 60}${backs.join("")}V95H-540z`;
}

/** Pieces of mountain and water under a red sun, on folded paper. */
export function fan(): string {
  const arc = (r: number, inset = 0) =>
    `M${spot(inset - SPREAD, r)}A${r} ${r} 0 0 1 ${spot(SPREAD - inset, r)}`;
  const leaf = `${arc(RADIUS)}L${spot(SPREAD, HANDLE)}A${HANDLE} ${HANDLE} 0 0 0 ${spot(-SPREAD, HANDLE)}z`;
  const birds =
    "M-125 -435q10 -10 18 0q8 -10 18 0M-75 -405q8 -8 14 0q6 -8 14 0M-149 -389q7 -7 12 0q5 -7 12 0";
  return put(
    `translate(${fanSize / 2} ${fanSize / 2})`,
    Array.from({ length: FOLDS + 1 }, (_, i) => rib(i)).join(""),
    Array.from({ length: FOLDS }, (_, i) => fold(i)).join(""),
    clipped(
      "leaf",
      `<path d="${leaf}"/>`,
      disc(95, -385, 62, "#d9522f", 'opacity=".5"'),
      shape(hills(-295, "fanA", 1), lit("#7a3f16", "#a8601f00"), 'opacity=".34"'),
      shape(hills(-215, "fanB", 0.8), lit("#5c2a10", "#8a4a1a00"), 'opacity=".42"'),
      line(birds, "#5c2a10", 3, 'opacity=".6"'),
      disc(-85, -345, 360, glow("#fff3c0a8", "#ffe08a30@60", "#ffe08a00")),
    ),
    shape(leaf, "none", `stroke="#3a1408" stroke-width="4" stroke-linejoin="round"`),
    line(arc(RADIUS - 12, 1), "#fff0b8", 2.4, 'opacity=".75"'),
    line(arc(HANDLE + 12, 1), "#7a3f16", 2.4, 'opacity=".6"'),
  );
}

export const guardSize = { width: 24, height: RADIUS + 30 };

/** The outer stick of the fan; the pin is 16 above its lower end. */
export function fanGuard(): string {
  const { width, height } = guardSize;
  const [x, pin] = [width / 2, height - 16];
  return (
    line(`M${x} ${pin}V8`, "#2b120e", 17) +
    line(`M${x} ${pin}V9`, wood[1], 12) +
    line(`M${x - 2} ${pin - 12}V12`, wood[0], 3) +
    disc(x, pin, 11.5, lit(...gold), edge(2.4))
  );
}

/** A low table with what both want: the contract, still without a seal. */
export const table = (x: number, y: number) =>
  put(
    `translate(${x} ${y})`,
    oval(16, 92, 118, 20, "#1a0508", `opacity=".5" ${blur(7)}`),
    shape("M-86 20L-96 92H-80L-70 20zM86 20L96 92H80L70 20z", lit(wood[0], wood[2]), edge(2.4)),
    shape("M-78 26H78Q70 44 44 42Q20 38 0 46Q-20 38 -44 42Q-70 44 -78 26z", lit(wood[1], wood[2]), edge(2.2)),
    shape("M-112 -2L-92 -22H92L112 -2z", lit("#d98a52", wood[1]), edge(2.4)),
    box(-114, -3, 228, 26, 5, lit(wood[0], `${wood[1]}@30`, wood[2]), edge(2.4)),
    box(-108, 1, 216, 3, 1.5, "#ffd9a0", 'opacity=".7"'),
    oval(2, -24, 62, 26, glow("#fff0b0", "#ffd87a00")),
    shape("M-48 -10L-36 -24H44L50 -10z", lit(...paper), edge(2)),
    line("M-30 -19H8M-34 -14H14", "#8a5a34", 2),
    box(24, -22, 11, 9, 1.5, cinnabar[1]),
    cup(-78),
    cup(76),
  );

const cup = (x: number) =>
  shape(
    `M${x - 12} -22H${x + 12}Q${x + 11} -6 ${x} -6Q${x - 11} -6 ${x - 12} -22z`,
    lit("#fff", "#dfe9ea", "#9fb4bb"),
    edge(2),
  ) +
  oval(x, -22, 12, 3.6, jade[2], edge(1.6)) +
  line(`M${x - 3} -30q-5 -8 0 -14q5 -7 0 -14`, "#fff", 2.4, 'opacity=".4"');

const boards = Array.from({ length: 13 }, (_, i) => {
  const x = (i - 6) * 62;
  return `M${375 + x * 0.9} 930L${375 + x * 3.4} 1500`;
}).join("");

/** The stage with carpet and table; the fan stands behind them, with its pin at (375, 905) of the stage. */
export const talkStage = () =>
  put(
    `translate(0 ${TOP})`,
    box(0, -TOP, W, H, 0, across("#16304a", "#4a2436@48", "#5a1418")),
    box(0, -TOP, W, 560, 0, down("#12060cd0", "#12060c00")),
    disc(330, 560, 560, glow("#ffcf7ab0", "#f08a3a40@55", "#f08a3a00")),
    box(0, 925, W, H - 925, 0, down("#a8623a", "#6d3822@28", "#2b110d@75")),
    line(boards, "#2b110d", 2.6, 'opacity=".5"'),
    box(0, 922, W, 5, 0, gold[2]),
    box(0, 914, W, 9, 0, down("#2b0e0a00", "#2b0e0aa0")),
    oval(375, 1120, 420, 122, "#3a0d12", 'opacity=".55"'),
    oval(
      375,
      1112,
      414,
      118,
      lit("#e0603f", "#a8261f@50", "#5c1014"),
      `stroke="${gold[2]}" stroke-width="5"`,
    ),
    oval(375, 1112, 384, 104, "none", `stroke="${gold[1]}" stroke-width="2" opacity=".7"`),
    oval(300, 1090, 300, 86, glow("#ffe2a080", "#ffe2a000")),
    table(375, 1010),
    lanternBig(296, -TOP, 0.8, 188),
    lanternBig(454, -TOP, 0.8, 188),
    dust("duel", 40, 330, 670, 640, 34),
  );

export const curtainSize = { width: 272, height: 824 };

const folds = [36, 78, 122, 170].map(
  (x, i) =>
    `M${x + 34} -148L${x + 30} -6Q${x + 4} 90 ${x * 0.62} 190Q${x * 0.4 - 4} 330 ${x * 0.46 + 6} ${520 - i * 12}`,
);

/** The left curtain, gathered at its side of the stage; the right one mirrors it. */
function curtain(cloth: string, shade: string, tassel: string): string {
  return put(
    "translate(0 150)",
    shape(
      "M-10 -150H262Q262 -70 236 -10Q214 70 150 130Q96 182 84 300Q76 420 104 560Q60 640 -10 660z",
      cloth,
      edge(2.5),
    ),
    line(folds.join(""), shade, 6, 'opacity=".35"'),
    line("M258 -150Q258 -70 232 -4Q210 74 148 134Q94 186 82 300Q74 420 102 556", gold[2], 7),
    line("M256 -150Q256 -70 230 -4Q208 72 146 132Q92 184 80 300Q72 420 100 556", gold[0], 2),
    disc(92, 566, 15, lit(...gold), edge(2.4)),
    line("M86 582v46M92 582v54M98 582v46", tassel, 4),
  );
}

export const blueCurtain = () => curtain(lit("#5f8fb4", "#2d5478@35", "#122a44"), "#0d2238", "#7fa6b8");
export const redCurtain = () =>
  put(
    `translate(${curtainSize.width} 0) scale(-1 1)`,
    curtain(lit("#e4604a", "#a3281f@40", "#4a0d12"), "#3a0a0e", cinnabar[0]),
  );
