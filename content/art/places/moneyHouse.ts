// A money house at daybreak: the sun comes in through a window that is a coin, on drawers that hold the town's savings.
import { at, blur, box, clipped, disc, down, edge, glow, line, lit, oval, shape } from "../draw";
import { ramps } from "../look";
import * as money from "../motifs/money";
import { scales } from "../motifs/places";
import { abacus } from "../motifs/trades";
import { labelled } from "../motifs/writings";
import { facade, hills, moods } from "../scenes/layers";
import { dust, lanternBig, W } from "./common";
import { bareCounter } from "./merchantHall";

const { gold, wood, sky, jade, cinnabar, clay, paper } = ramps;

export const height = 640;
const coin = { x: 462, y: 402, r: 150, hole: 54 };
/** Height of the counter's edge within its picture. */
const edgeOfCounter = 118;

function daybreak(): string {
  const mood = { ...moods.morning, near: "#7d6a86", haze: "#ffe0b8" };
  const { x, y } = coin;
  return [
    box(x - 170, y - 170, 340, 340, 0, down("#6fa6cf", "#f3c9b4@46", "#ffe9b0@70", "#ffd08a")),
    disc(x + 30, y + 30, 160, glow("#fffbe2", "#ffe9a0d0@30", "#ffd08a00")),
    disc(x + 30, y + 30, 30, "#fffdf0"),
    hills(y + 84, 100, "#8fa3bd", "moneyHouse"),
    at(x - 108, y + 150, 0.68, facade(0, 0, 180, 2, sky, mood, 0.45)),
    at(x + 14, y + 152, 0.56, facade(0, 0, 170, 1, clay, mood, 0.5)),
    at(x + 120, y + 150, 0.72, facade(0, 0, 180, 3, jade, mood, 0.42)),
  ].join("");
}

function window(): string {
  const { x, y, r, hole } = coin;
  const bars = `M${x - r} ${y}H${x - hole}M${x + hole} ${y}H${x + r}M${x} ${y - r}V${y - hole}M${x} ${y + hole}V${y + r}`;
  const square = `M${x - hole} ${y - hole}h${2 * hole}v${2 * hole}h${-2 * hole}z`;
  return [
    disc(x + 8, y + 12, r + 26, "#061320", `opacity=".55" ${blur(10)}`),
    disc(x, y, r + 24, lit(wood[0], wood[1], wood[2]), edge(2.4)),
    disc(x, y, r + 12, lit(gold[0], gold[1], gold[3])),
    clipped("coinWindow", disc(x, y, r, "#000"), daybreak()),
    clipped(
      "coinBars",
      disc(x, y, r, "#000"),
      line(bars + square, wood[3], 17),
      line(bars + square, wood[1], 12),
      line(bars + square, gold[1], 2.4),
    ),
    disc(x, y, r, "none", `stroke="${wood[3]}" stroke-width="4"`),
  ].join("");
}

const COLUMNS = 3;

/** Drawers, each with a ring to pull and the name of its owner. */
const drawers = (x: number): string =>
  box(x - 10, 112, COLUMNS * 52 + 16, 470, 4, lit("#8a5030", "#5a2c1a", "#32150d"), edge(2.4)) +
  Array.from({ length: COLUMNS * 8 }, (_, i) => {
    const [left, top] = [x + (i % COLUMNS) * 52, 124 + Math.floor(i / COLUMNS) * 56];
    return (
      box(left, top, 47, 50, 3, lit("#b46c40", "#7c452a", "#4c2414"), edge(1.6)) +
      box(left + 10, top + 7, 27, 15, 1, paper[1], 'opacity=".9"') +
      line(`M${left + 15} ${top + 14}h17`, wood[2], 2) +
      disc(left + 23.5, top + 31, 3, gold[1], edge(1)) +
      disc(left + 23.5, top + 37, 6, "none", `stroke="${gold[1]}" stroke-width="2.2"`)
    );
  }).join("");

export function moneyHouse(): string {
  const wallpaper = Array.from({ length: 9 * 12 }, (_, i) =>
    at(
      (i % 9) * 90 - 6,
      112 + Math.floor(i / 9) * 46,
      1,
      disc(0, 0, 13, "none", 'stroke="#a9d4ee" opacity=".13"'),
    ),
  );
  return [
    box(0, 0, W, height, 0, down("#0e2438", "#1f4a6c@36", "#1a3c58@70", "#0c2032")),
    ...wallpaper,
    disc(coin.x, coin.y, 330, glow("#ffd9906c", "#ffd99000")),
    drawers(-14),
    drawers(662),
    window(),
    lanternBig(232, 92, 0.56, 150),
    lanternBig(636, 92, 0.5, 20),
    `<g style="mix-blend-mode:screen">${shape("M340 300L540 280L380 640L40 640z", lit("#ffe6a050", "#ffe6a000"), blur(18))}</g>`,
    dust("moneyHouse", 120, 150, 480, 420, 46),
    box(0, 0, W, 130, 0, down("#04101cc0", "#04101c00")),
  ].join("");
}

const standing = (drawn: string, x: number, size: number, sunk = 4) =>
  at(x - size / 2, edgeOfCounter + 12 - size + sunk, size / 100, `<g filter="url(#form-5)">${drawn}</g>`);

/** The counter, with what is being counted and written down just now. */
export const moneyCounter = (): string =>
  [
    bareCounter(),
    oval(130, edgeOfCounter + 8, 110, 9, "#3a160c", `opacity=".45" ${blur(4)}`),
    oval(620, edgeOfCounter + 8, 120, 9, "#3a160c", `opacity=".45" ${blur(4)}`),
    standing(scales(), 88, 116),
    standing(money.ingot(gold), 182, 54, 8),
    standing(abacus(), 560, 76, 6),
    standing(money.ingots(), 664, 92, 8),
    standing(labelled(cinnabar, "帳"), 236, 50, 4),
  ].join("");
