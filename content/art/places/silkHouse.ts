// The house of the confidants: silk on its walls, plum blossoms woven into it.
import { across, blur, box, disc, down, edge, glow, lit, put, shape } from "../draw";
import { type Ramp, ramps } from "../look";
import { motifs } from "../motifs";
import { dust, H, W } from "./common";

const { gold } = ramps;
export const silk: Ramp = ["#8f6aa8", "#5b3a74", "#3a2252", "#1d1030"];
const blossom = motifs.plum(["#c9a2ee", "#c9a2ee", "#a374d8", "#a374d8"]);
const STEP = 62;

export const silkGround = (top: number, foot: number): string =>
  box(0, top, W, foot - top, 0, down(silk[2], `${silk[1]}@34`, `${silk[2]}@76`, "#2a1840")) +
  `<g opacity=".11">${Array.from({ length: 13 * Math.ceil((foot - top) / STEP) }, (_, i) => {
    const row = Math.floor(i / 13);
    const [x, y] = [(i % 13) * STEP + (row % 2) * (STEP / 2) - 14, top + 20 + row * STEP];
    return put(`translate(${x} ${y}) scale(.3)`, blossom);
  }).join("")}</g>`;

/** Lacquered, with gold collars. */
const post = (x: number): string =>
  box(x - 7, 0, 30, H, 0, "#0d0616", 'opacity=".4"') +
  box(x - 15, 0, 30, H, 0, across("#7c2019", "#d4533c@28", "#9c251e@62", "#4a0e10"), edge(2)) +
  [250, 604, 960, 1320].map((y) => box(x - 18, y, 36, 24, 2, lit(...gold), edge(1.8))).join("");

/** A quiet wall on which portraits hang. */
export const silkWall = (): string =>
  [
    silkGround(0, H),
    disc(150, 330, 480, glow("#ffc08a62", "#ffb45a1c@55", "#ffb45a00")),
    disc(640, 900, 420, glow("#c98af040", "#c98af000")),
    post(0),
    post(W),
    `<g style="mix-blend-mode:screen">${shape("M-120 200L180 160L760 1100L420 1300z", lit("#ffe6d822", "#ffe6d800"), blur(30))}</g>`,
    dust("silkwall", 20, 240, 700, 900, 36),
    box(0, 1150, W, H - 1150, 0, down("#12061a00", "#12061ac0")),
  ].join("");
