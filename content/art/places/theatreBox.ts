// A box in the theatre, in the evening: a gilded folding screen between curtains, before which somebody is announced.
import {
  across,
  at,
  blur,
  box,
  clipped,
  cloud,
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
import { type Ramp, ramps } from "../look";
import { dust, lanternBig, plumBranch, W } from "./common";

const { gold, wood } = ramps;

export const height = 856;
const floor = 700;

/** Four leaves that stand in a zigzag: each second one turns from the light. */
function foldingScreen(): string {
  const [x0, y0, w, h] = [101, 246, 137, 470];
  const leaf = (i: number) => {
    const a = i % 2 ? 16 : 0;
    const b = i % 2 ? 0 : 16;
    return `M${x0 + i * w} ${y0 + a}L${x0 + (i + 1) * w} ${y0 + b}V${y0 + h + b * 0.5}L${x0 + i * w} ${y0 + h + a * 0.5}z`;
  };
  const picture = [
    disc(500, 372, 64, glow("#fffdf0", "#fff3c8@72", "#ffe09a")),
    [
      [130, 560, 1.9],
      [300, 610, 2.2],
      [470, 570, 2],
      [210, 640, 2.4],
      [560, 640, 2.1],
    ]
      .map(([x = 0, y = 0, s = 1]) =>
        put(`translate(${x - 50} ${y}) scale(${s})`, cloud("#b9741f", 1.3, "#ffe6a8")),
      )
      .join(""),
    plumBranch(336, 318, 1.25, 8),
  ].join("");
  return [
    box(x0 + 26, y0 + 24, 4 * w, h, 8, "#1a0410", `opacity=".6" ${blur(14)}`),
    [0, 1, 2, 3]
      .map((i) =>
        shape(
          leaf(i),
          i % 2 ? lit("#ffe3a0", "#eeb954@50", "#cf8a34") : lit("#fff3cc", "#ffdb8c@45", "#eeb350"),
        ),
      )
      .join(""),
    clipped(
      "leaves",
      shape([0, 1, 2, 3].map(leaf).join(""), "#000"),
      picture,
      [1, 3].map((i) => shape(leaf(i), across("#7a3a1060", "#7a3a1010"))).join(""),
    ),
    [0, 1, 2, 3]
      .map(
        (i) =>
          shape(leaf(i), "none", `stroke="${wood[3]}" stroke-width="12" stroke-linejoin="round"`) +
          shape(leaf(i), "none", `stroke="#7c2a1c" stroke-width="8" stroke-linejoin="round"`) +
          shape(leaf(i), "none", `stroke="${gold[1]}" stroke-width="1.6" stroke-linejoin="round"`),
      )
      .join(""),
  ].join("");
}

/** Heavy silk, gathered by a cord. */
const curtain = (silk: Ramp, flip: number) => {
  const folds = [0, 26, 50, 72, 92]
    .map((x, i) =>
      line(
        `M${x + 14} -10V90C${x + 22 - i * 2} 260 ${x * 0.7 + 18} 380 ${x * 0.34 + 8} 480C${x * 0.5 + 12} 600 ${x * 0.9 + 14} 720 ${x + 16} 880`,
        i % 2 ? `${silk[0]}48` : "#14030a",
        i % 2 ? 5 : 7,
        i % 2 ? "" : 'opacity=".45"',
      ),
    )
    .join("");
  const d = "M-6 -10H138V84C140 260 108 380 52 482C98 560 112 700 116 900H-6z";
  return put(
    flip > 0 ? "" : `translate(${W} 0) scale(-1 1)`,
    shape(d, "#14030a", `opacity=".55" ${blur(10)} transform="translate(${flip > 0 ? 14 : -6} 8)"`),
    shape(
      d,
      flip > 0
        ? across(silk[1], `${silk[2]}@45`, `${silk[1]}@75`, silk[3])
        : across(silk[3], `${silk[2]}@45`, `${silk[1]}@75`, silk[3]),
      edge(2),
    ),
    clipped(`cur${flip}`, shape(d, "#000"), folds),
    line("M137 -10V84C139 260 107 380 51 482C97 560 111 700 115 900", gold[3], 7),
    line("M137 -10V84C139 260 107 380 51 482C97 560 111 700 115 900", gold[1], 3.6),
    line("M-8 448Q30 486 56 482", wood[3], 20),
    line("M-8 448Q30 486 56 482", gold[2], 16),
    line("M-8 444Q30 482 54 478", gold[0], 4),
    disc(56, 482, 12, round(gold[0], gold[1], gold[2]), edge(2)),
    line("M56 494v14", gold[2], 6),
    shape("M46 508h20l5 56h-30z", lit("#ffe08a", "#e0962e", "#8a4a14"), edge(1.8)),
    line("M50 514l-2 48M56 514v48M62 514l2 48", "#7a3a10", 1.6, 'opacity=".6"'),
  );
};

const wallpaper = () =>
  `<g opacity=".13">${Array.from({ length: 11 * 12 }, (_, i) => {
    const row = Math.floor(i / 11);
    return at((i % 11) * 76 + (row % 2) * 38 - 10, 120 + row * 52, 0.5, cloud("#ffb090", 2.6));
  }).join("")}</g>`;

export function theatreBox(silk: Ramp): string {
  const boards = Array.from(
    { length: 19 },
    (_, i) => `M${375 + (i - 9) * 52} ${floor}L${375 + (i - 9) * 190} ${height}`,
  ).join("");
  return [
    box(0, 0, W, height, 0, down("#3a0e24", "#6a1f34@24", "#5a1a30@44", "#2a0a18")),
    wallpaper(),
    disc(375, 440, 420, glow("#ffc97a90", "#ff9a4a30@60", "#ff9a4a00")),
    box(0, floor, W, height - floor, 0, down("#a8603a", "#7a3e26@10", "#3a170f@40", "#2a0f0a")),
    line(boards, "#3a160c", 2, 'opacity=".5"'),
    box(0, floor - 5, W, 7, 0, lit(gold[1], gold[2], gold[3])),
    foldingScreen(),
    oval(386, 826, 340, 60, "#1a0508", `opacity=".5" ${blur(8)}`),
    oval(375, 812, 334, 62, lit(gold[0], gold[1], gold[2]), edge(2)),
    oval(375, 811, 324, 57, lit("#d8503c", "#a3261f", "#6a1216"), `stroke="${gold[3]}" stroke-width="1.5"`),
    oval(375, 811, 298, 49, "none", `stroke="${gold[1]}" stroke-width="2"`),
    oval(375, 811, 200, 30, "none", `stroke="${gold[1]}" stroke-width="1.4" opacity=".7"`),
    curtain(silk, 1),
    curtain(silk, -1),
    lanternBig(168, 96, 0.6, 120),
    lanternBig(584, 96, 0.6, 120),
    `<g style="mix-blend-mode:screen">${shape("M120 100L330 100L620 820L300 820z", lit("#ffe6a838", "#ffe6a800"), blur(22))}</g>`,
    box(0, 0, W, 210, 0, down("#14030ad0", "#14030a00")),
    dust("box", 130, 240, 500, 520, 50),
  ].join("");
}
