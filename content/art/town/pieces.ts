// Small pictures the estate lays on the ground, by texture name.
import { blur, box, disc, down, drawing, glow, line, oval, put, round, shape } from "../draw";
import { ramps } from "../look";
import type { Picture } from "../pictures/Picture";
import { emptyPlot } from "./produce";
import { scaffold } from "./scaffold";

const { stone } = ramps;

const diamond = "M80 2L158 60L80 118L2 60z";
/** The ground under a building, with room for the shadow that it throws to the lower right. */
const footing = (body: string): Picture => ({ width: 200, height: 156, svg: drawing(200, 156, body) });
const tile = "M40 1L79 30L40 59L1 30z";
const overlay = (fill: string, rim: string) =>
  footing(shape(diamond, fill, `stroke="${rim}" stroke-width="4" stroke-linejoin="round"`));
const smallTile = (fill: string, rim: string): Picture => ({
  width: 80,
  height: 60,
  svg: drawing(80, 60, shape(tile, fill, `stroke="${rim}" stroke-width="2" stroke-linejoin="round"`)),
});

const arrow = (turn: number): Picture => {
  const body = put(
    `translate(30 30) rotate(${turn})`,
    shape(
      "M0 -24L20 0H9V20H-9V0H-20z",
      down("#fffbe0", "#ffd65c", "#e08a1c"),
      'stroke="#6b2f0a" stroke-width="3" stroke-linejoin="round"',
    ),
  );
  return { width: 60, height: 60, svg: drawing(60, 60, body) };
};

export const pieces: Record<string, () => Picture> = {
  BG_003: () =>
    footing(
      shape("M80 6L152 60L80 114L8 60z", "#c9b878", `opacity=".55" ${blur(4)}`) +
        shape("M10 62L80 12L106 22L178 72L106 128L80 114z", "#23301a", `opacity=".3" ${blur(3)}`),
    ),
  /** A shade over the town, with a bright spot in the middle. */
  shade: () => ({
    width: 256,
    height: 256,
    svg: drawing(256, 256, box(0, 0, 256, 256, 0, glow("#9a86cc00@4", "#9a86cc90@9", "#9a86cc@30"))),
  }),
  LD_DK_xuanzhong: () => overlay("#fff2a866", "#ffd84a"),
  LD_DK_hongse: () => overlay("#ff5a4680", "#d62a1e"),
  LD_DK_lvse: () => overlay("#8ff07a80", "#2fa83a"),
  buff_in: () => smallTile("#ffe27a90", "#f2a83a"),
  buff_out: () => smallTile("#9fe08a80", "#4fae4a"),
  /** A grid of 14 fields each way, which fades at its edges. */
  placeGrid: () => {
    const [w, h] = [560, 420];
    const lines = Array.from({ length: 15 }, (_, i) => {
      const [dx, dy] = [(i * w) / 28, (i * h) / 28];
      return `M${w / 2 - dx} ${dy}L${w - dx} ${h / 2 + dy}M${w / 2 + dx} ${dy}L${dx} ${h / 2 + dy}`;
    });
    return {
      width: w,
      height: h,
      svg: drawing(w, h, line(lines.join(""), glow("#fffbe0c0", "#fffbe070@55", "#fffbe000"), 1)),
    };
  },
  fog: () => ({
    width: 80,
    height: 60,
    svg: drawing(
      80,
      60,
      oval(40, 30, 40, 30, glow("#fbf6ea", "#f4ecdcf0@45", "#f4ecdc00")) +
        oval(32, 24, 22, 14, glow("#ffffffc0", "#ffffff00")),
    ),
  }),
  scaffold,
  shadow: () => ({
    width: 64,
    height: 36,
    svg: drawing(64, 36, oval(32, 18, 32, 18, glow("#1c140c90", "#1c140c00"))),
  }),
  upArrow: () => arrow(-53),
  rightArrow: () => arrow(53),
  downArrow: () => arrow(127),
  leftArrow: () => arrow(-127),
  sc10000: () => emptyPlot(false),
  sc10001: () => emptyPlot(true),
  redPoint: () => ({
    width: 30,
    height: 30,
    svg: drawing(
      30,
      30,
      disc(15, 15, 13, round("#ff9d7a", "#e4311f", "#a5121a"), `stroke="${stone[0]}" stroke-width="3"`),
    ),
  }),
};
