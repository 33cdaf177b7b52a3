// Walls are rows of bays between columns, drawn flat and then slanted by `onLeft` and `onRight`.
import { box, down, line, lit, shape } from "../draw";
import { colours, type Ramp, ramps } from "../look";
import { type Block, onLeft, onRight, wallUnit } from "./iso";

export type Bay = "door" | "window" | "plaster" | "open" | "counter" | "bars" | "shutters" | "gate" | "moon";

const { gold, wood, cinnabar, jade, paper, stone } = ramps;
const thin = `stroke="${colours.outline}" stroke-width="1"`;

/** Old window papers glow: somebody is at home. */
const glowing = down("#ffe9ab", "#f3b558");

const bays: Record<Bay, (w: number, h: number, frame: Ramp) => string> = {
  plaster: () => "",
  open: (w, h) => box(0, -h, w, h, 0, down("#3a1c12", "#6b3a22")),
  window: (w, h, frame) => {
    const [x, top, width, height] = [w * 0.12, -h * 0.84, w * 0.76, h * 0.5];
    const bars =
      [0.25, 0.5, 0.75].map((t) => `M${x + width * t} ${top}v${height}`).join("") +
      `M${x} ${top + height * 0.35}h${width}M${x} ${top + height * 0.7}h${width}`;
    return (
      box(x, top, width, height, 0, glowing, `stroke="${frame[3]}" stroke-width="2"`) +
      line(bars, frame[2], 1.3) +
      box(x - 1, top + height + 1, width + 2, h * 0.2, 0, lit(frame[1], frame[2]), thin)
    );
  },
  door: (w, h, frame) => {
    const [x, width, height] = [w * 0.1, w * 0.8, h * 0.84];
    const leaf = (lx: number) =>
      box(lx, -height, width / 2, height, 0, lit(frame[1], frame[2]), thin) +
      box(lx + 2, -height + 3, width / 2 - 4, height * 0.42, 0, glowing, thin) +
      line(
        `M${lx + width / 4} ${-height + 3}v${height * 0.42}M${lx + 2} ${-height * 0.76}h${width / 2 - 4}`,
        frame[3],
        1,
      );
    return (
      leaf(x) +
      leaf(x + width / 2) +
      box(x + width / 2 - 3.5, -height * 0.42, 2, 3, 1, gold[1]) +
      box(x + width / 2 + 1.5, -height * 0.42, 2, 3, 1, gold[1])
    );
  },
  gate: (w, h) =>
    box(w * 0.06, -h * 0.9, w * 0.88, h * 0.9, 0, lit(cinnabar[1], cinnabar[2]), thin) +
    line(`M${w / 2} 0V${-h * 0.9}`, colours.outline, 1.5) +
    [0.2, 0.35, 0.65, 0.8]
      .flatMap((tx) => [0.25, 0.45, 0.65].map((ty) => box(w * tx - 1.3, -h * ty, 2.6, 2.6, 1.3, gold[1])))
      .join(""),
  counter: (w, h) =>
    box(0, -h * 0.92, w, h * 0.92, 0, down("#4a2416", "#a35a2c")) +
    box(w * 0.08, -h * 0.74, w * 0.84, 2.5, 0, wood[0]) +
    [0.2, 0.42, 0.64, 0.84]
      .map((t, i) =>
        box(w * t - 3, -h * 0.74 - 7, 6, 7, 2, [jade[1], gold[1], cinnabar[1], paper[0]][i] ?? ""),
      )
      .join("") +
    box(-1, -h * 0.4, w + 2, h * 0.4, 0, lit(wood[0], wood[1]), thin) +
    box(-2, -h * 0.44, w + 4, 4, 0, wood[0], thin),
  bars: (w, h) =>
    box(w * 0.15, -h * 0.78, w * 0.7, h * 0.42, 0, "#1c100c", thin) +
    line([0.3, 0.45, 0.6, 0.75].map((t) => `M${w * t} ${-h * 0.78}v${h * 0.42}`).join(""), stone[1], 2),
  shutters(w, h, frame) {
    const [x, top, width, height] = [w * 0.15, -h * 0.78, w * 0.7, h * 0.42];
    const boards = [0.25, 0.5, 0.75].map((t) => `M${x + width * t} ${top}v${height}`).join("");
    return (
      box(x, top, width, height, 0, lit(frame[0], frame[1]), thin) +
      line(boards, frame[3], 1) +
      box(x - 2, top + height * 0.42, width + 4, 4, 0, frame[2], thin)
    );
  },
  moon: (w, h) =>
    shape(
      `M${w / 2 - h * 0.36} ${-h * 0.4}a${h * 0.36} ${h * 0.36} 0 1 1 ${h * 0.72} 0L${w / 2 + h * 0.24} 0H${w / 2 - h * 0.24}z`,
      down("#5d7f58", "#b4bf74"),
      `stroke="${stone[3]}" stroke-width="2.5"`,
    ),
};

export interface Storey extends Block {
  wall: Ramp;
  frame: Ramp;
  left: readonly Bay[];
  right: readonly Bay[];
  /** Bare walls have no columns and beams; airy storeys have nothing else. */
  manner?: "bare" | "airy";
}

function side(
  length: number,
  row: readonly Bay[],
  { height: h, wall, frame, manner }: Storey,
  shaded: boolean,
): string {
  const w = length * wallUnit;
  const step = w / row.length;
  const ground = shaded ? down(wall[2], wall[2]) : down(wall[0], wall[1]);
  const posts = Array.from({ length: row.length + 1 }, (_, i) =>
    box(i * step - 2.5, -h, 5, h, 0, lit(frame[0], frame[1], frame[2]), thin),
  );
  if (manner === "airy") {
    const rail = box(0, -13, w, 3, 1, frame[1], thin) + box(0, -5, w, 3, 1, frame[2], thin);
    return rail + posts.join("") + box(-2, -h, w + 4, 9, 0, lit(jade[1], jade[2]), thin);
  }
  return (
    box(0, -h, w, h, 0, ground, thin) +
    row
      .map((bay, i) => `<g transform="translate(${i * step + 2} 0)">${bays[bay](step - 4, h - 5, frame)}</g>`)
      .join("") +
    (manner === "bare"
      ? box(0, -5, w, 5, 0, stone[2])
      : posts.join("") +
        box(-2, -h, w + 4, 7, 0, lit(jade[1], jade[2]), thin) +
        line(`M4 ${-h + 3.5}H${w - 4}`, gold[1], 1.8, 'stroke-dasharray="5 4"')) +
    (shaded ? box(-3, -h, w + 6, h, 0, "#2a1030", 'opacity=".28"') : "") +
    box(0, -h, w, h * 0.3, 0, down("#1c0c0870", "#1c0c0800"))
  );
}

export function storey(plan: Storey): string {
  const { x0, y0, x1, y1, z } = plan;
  return (
    onRight(y1, x1, z, side(x1 - x0, plan.right, plan, true)) +
    onLeft(x1, y0, z, side(y1 - y0, plan.left, plan, false))
  );
}
