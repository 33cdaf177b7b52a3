// The hall of a guild in the evening, under its shining seal.
import { across, blur, box, disc, down, edge, glow, line, lit, put, shape } from "../draw";
import { ramps } from "../look";
import { motifs } from "../motifs";
import { dust, lanternBig, W } from "./common";

const { gold, cinnabar, wood, stone, night } = ramps;

export const height = 760;
const floor = 660;
const seal = { x: 375, y: 470, r: 128 };

const screenOf = (x: number) => {
  const bars = Array.from({ length: 5 }, (_, i) => `M${x + 12 + i * 21} 330V600`).join("");
  const rungs = [368, 410, 520, 562].map((y) => `M${x + 4} ${y}h104`).join("");
  return (
    box(x, 318, 112, 290, 3, lit(wood[0], wood[1], wood[2]), edge(2.4)) +
    box(x + 7, 326, 98, 274, 2, down("#ffe2a0", "#f0a860@60", "#b8603a")) +
    line(bars + rungs, "#5a2616", 4) +
    box(x + 7, 436, 98, 58, 2, down("#fff0c0", "#f7c880"), 'stroke="#5a2616" stroke-width="4"')
  );
};

const disk = () => {
  const { x, y, r } = seal;
  return [
    disc(x, y, r * 2.4, glow("#ffd98ac0", "#ff9a4a40@48", "#ff9a4a00")),
    disc(x + 8, y + 12, r + 12, "#1a0808", `opacity=".5" ${blur(9)}`),
    disc(x, y, r, lit(gold[0], gold[1], gold[3]), edge(2.8)),
    disc(x, y, r - 13, lit("#e8573c", "#b0281f@50", "#6d1013"), `stroke="${gold[3]}" stroke-width="2"`),
    disc(x, y, r - 24, "none", `stroke="${gold[1]}" stroke-width="2.4"`),
    put(`translate(${x - 74} ${y - 74}) scale(1.48)`, motifs.abacus(gold)),
  ].join("");
};

export function assemblyHall(): string {
  const tiles = [0, 20, 48, 86].map((d) => `M0 ${floor + d}H${W}`).join("");
  const runs = Array.from({ length: 15 }, (_, i) => {
    const x = i - 7;
    return `M${375 + x * 56} ${floor}L${375 + x * 88} ${height}`;
  }).join("");
  const pillar = (x: number, w: number) =>
    box(x - w / 2, 0, w, floor + 8, 0, across("#e0634a", `${cinnabar[2]}@46`, cinnabar[3]), edge(2.6)) +
    box(x - w / 2 - 4, 262, w + 8, 26, 2, lit(gold[0], gold[1], gold[3]), edge(2)) +
    box(x - w / 2 - 8, floor - 16, w + 16, 30, 4, lit(stone[0], stone[1], stone[3]), edge(2.4));
  return [
    box(0, 0, W, floor, 0, down("#0f1440", "#2a2c66@40", "#57355c")),
    [18, 132, 506, 620].map(screenOf).join(""),
    box(0, 232, W, 44, 0, lit(night[1], night[2], night[3]), edge(2.4)),
    line(`M0 238H${W}M0 270H${W}`, gold[1], 3),
    disk(),
    box(0, floor, W, height - floor, 0, down("#9c5a44", "#4c2030")),
    line(tiles + runs, "#2c1020", 2.4, 'opacity=".5"'),
    shape("M300 660H450L520 760H230z", down("#d8503a", "#8f1b1c"), `stroke="${gold[1]}" stroke-width="3"`),
    pillar(126, 36),
    pillar(624, 36),
    lanternBig(62, 276, 0.9, 30),
    lanternBig(688, 276, 0.9, 30),
    dust("assembly", 170, 300, 410, 360, 34),
  ].join("");
}
