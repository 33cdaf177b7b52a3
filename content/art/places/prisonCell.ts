// Where captives think it over: one barred window, dry straw, and the days scratched into the wall.
import { blur, box, clipped, dice, disc, down, edge, glow, line, lit, oval, put, shape } from "../draw";
import { type Ramp, ramps } from "../look";
import { dust, W } from "./common";

const { gold, clay, wood } = ramps;
const stone: Ramp = ["#9aa796", "#6c7a6c", "#3f4c46", "#1f2926"];

export const height = 1100;
const floor = 930;
const window = { x: 552, y: 560, w: 132, h: 148 };

/** Blocks, from the floor up. */
export const wallOfStone = () => {
  const roll = dice("cell wall");
  const [w, h] = [125, 62];
  return Array.from({ length: 16 * 8 }, (_, i) => {
    const [row, column] = [Math.floor(i / 8), i % 8];
    const [x, y] = [column * w - (row % 2) * 62 - 20, floor - (row + 1) * h];
    const tone = roll();
    return (
      box(
        x + 2,
        y + 2,
        w - 4,
        h - 4,
        7,
        tone > 0.72 ? stone[0] : tone < 0.3 ? stone[2] : stone[1],
        'opacity=".5"',
      ) +
      line(`M${x + 10} ${y + 6}H${x + w - 14}`, "#dfe6cf", 2, `opacity="${(0.1 + tone * 0.2).toFixed(2)}"`)
    );
  }).join("");
};

const barredWindow = () => {
  const { x, y, w, h } = window;
  const bars = [0.2, 0.5, 0.8].map((at) =>
    box(x + w * at - 6, y - 4, 12, h + 8, 4, lit(stone[1], stone[3]), edge(2)),
  );
  return [
    disc(x + w / 2, y + h / 2, 230, glow("#ffe6a09c", "#ffd27a30@55", "#ffd27a00")),
    box(x - 18, y - 18, w + 36, h + 36, 12, lit(stone[0], stone[2]), edge(3)),
    clipped(
      "cellWindow",
      box(x, y, w, h, 6, "#000"),
      box(x, y, w, h, 0, down("#8fc7d4", "#f9dfa0@60", "#ffc873")),
      disc(x + 92, y + 96, 22, "#fff6d2"),
      shape(`M${x} ${y + h}V${y + 116}l30 -18l26 14l34 -26l42 30V${y + h}z`, "#6f8f86"),
      line(`M${x + 24} ${y + 40}q8 -9 14 0q7 -9 14 0`, "#3a1c12", 3),
    ),
    ...bars,
    box(x - 24, y + h + 10, w + 48, 16, 4, lit(stone[0], stone[2]), edge(2.4)),
  ].join("");
};

/** Each day a stroke; five make a character. */
const days = () => {
  const five = "M0 0H30M15 0V34M15 17H28M4 14V34M-4 34H34";
  const marks = Array.from({ length: 7 }, (_, i) =>
    put(
      `translate(${64 + (i % 4) * 50} ${600 + Math.floor(i / 4) * 54}) rotate(${(i % 3) - 1})`,
      line(five, "#e9edda", 4),
    ),
  );
  return `<g opacity=".62">${marks.join("")}${line("M214 654H244M229 654V688", "#e9edda", 4)}</g>`;
};

const chain = () => {
  const links = Array.from({ length: 7 }, (_, i) =>
    oval(
      92 + i * 2,
      770 + i * 19,
      i % 2 ? 4 : 8,
      12,
      "none",
      `stroke="${i % 2 ? stone[3] : "#20282a"}" stroke-width="5"`,
    ),
  );
  return (
    disc(92, 754, 15, "none", `stroke="#20282a" stroke-width="8"`) +
    disc(90, 752, 15, "none", 'stroke="#8d9a96" stroke-width="2.4"') +
    links.join("")
  );
};

const straw = () => {
  const roll = dice("straw");
  const stalks = Array.from({ length: 190 }, () => {
    const [x, y] = [20 + roll() * 710, floor + 34 + roll() * 96];
    const [dx, dy] = [(roll() - 0.5) * 96, (roll() - 0.5) * 20];
    return line(
      `M${x.toFixed(0)} ${y.toFixed(0)}q${(dx / 2).toFixed(0)} ${(dy - 5).toFixed(0)} ${dx.toFixed(0)} ${dy.toFixed(0)}`,
      ["#f6dc93", "#d9b25e", "#a57c38"][Math.floor(roll() * 3)] ?? "#d9b25e",
      3.4,
    );
  });
  return oval(375, floor + 92, 380, 56, "#6d552c", `opacity=".6" ${blur(8)}`) + stalks.join("");
};

const bed = () =>
  [
    oval(640, 976, 120, 14, "#101715", `opacity=".6" ${blur(6)}`),
    box(556, 918, 16, 56, 2, lit(wood[1], wood[3]), edge(2)),
    box(700, 918, 16, 56, 2, lit(wood[1], wood[3]), edge(2)),
    box(528, 894, 240, 28, 4, lit(wood[0], wood[1], wood[2]), edge(2.6)),
    shape(
      "M536 896Q552 866 610 872Q690 858 760 876V896z",
      lit("#a9bcc4", "#6d8793@50", "#3d5561"),
      edge(2.4),
    ),
    line("M566 884Q620 874 680 884M700 872Q716 882 712 892", "#dfe9ea", 2.4, 'opacity=".6"'),
  ].join("");

/** A mouse that lives here of its own free will. */
const mouse = () =>
  put(
    "translate(196 1000)",
    oval(6, 15, 30, 5, "#101715", 'opacity=".5"'),
    line("M30 8Q52 14 58 -4", "#c99a8a", 4),
    shape("M-26 10Q-20 -12 4 -14Q32 -14 34 12Q4 18 -26 10z", lit("#c9c0ae", "#8f877a", "#57514a"), edge(2.2)),
    disc(-6, -12, 7, lit("#f2c9bc", "#b08478"), edge(2)),
    disc(-15, 1, 2.4, "#1c0c08"),
    disc(-27, 8, 3, "#d98a86"),
  );

const bowl = () =>
  put(
    "translate(120 980)",
    oval(0, 24, 44, 8, "#101715", `opacity=".5" ${blur(3)}`),
    shape("M-38 0Q-34 26 -14 28H14Q34 26 38 0z", lit(clay[0], clay[1], clay[3]), edge(2.4)),
    oval(0, 0, 38, 10, lit("#fff9e6", "#e8d6b0"), edge(2.2)),
    line("M-10 -4L34 -34M-2 -2L42 -28", wood[1], 4),
  );

const lamp = () =>
  put(
    "translate(316 640)",
    disc(0, -20, 190, glow("#ffc46a90", "#ff9a3a2c@50", "#ff9a3a00")),
    box(-34, 12, 68, 12, 3, lit(wood[0], wood[2]), edge(2.2)),
    shape("M-22 0H22Q18 13 0 13Q-18 13 -22 0z", lit(gold[1], gold[2], gold[3]), edge(2)),
    shape("M0 -34Q15 -14 8 -3Q0 4 -8 -3Q-13 -14 0 -34z", down("#fff6c8", "#ffb347@60", "#e8622c")),
  );

export const prisonCell = () => {
  const { x, y, w, h } = window;
  return [
    box(0, 0, W, height, 0, down("#232e2b", "#4c5b52@45", "#56655a")),
    wallOfStone(),
    box(0, 0, W, 520, 0, down("#141c1af0", "#141c1a00")),
    days(),
    barredWindow(),
    lamp(),
    chain(),
    box(0, floor, W, height - floor, 0, down("#59614f", "#39423a")),
    box(0, floor - 6, W, 12, 0, stone[3], 'opacity=".55"'),
    straw(),
    bed(),
    `<g style="mix-blend-mode:screen">${shape(`M${x} ${y}H${x + w}L470 1080H130L${x} ${y + h}z`, lit("#ffe3a000", "#ffe3a070@35", "#ffd98a30"), blur(14))}</g>`,
    oval(320, 1030, 210, 46, glow("#ffe9b4a0", "#ffdf9a00")),
    bowl(),
    mouse(),
    dust("cell", 180, 620, 420, 400, 34),
  ].join("");
};
