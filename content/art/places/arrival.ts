// Where a new hero steps out of the light: two leaves of a great gate, the morning behind them, and its rays.
import { across, blur, box, disc, down, edge, glow, line, lit, oval, put, shape } from "../draw";
import { type Ramp, ramps } from "../look";
import { motifs } from "../motifs";
import { clouds, hills } from "../scenes/layers";
import { dust, H, W } from "./common";
import { wisteria } from "./waterside";

const { gold, silver, cinnabar, wood, plum, rose } = ramps;

const horizon = 1010;
const light = { x: 375, y: 720, r: 250 };

interface Mood {
  sky: string[];
  /** Around the sun or the moon, and on it. */
  glow: string[];
  face: string[];
  rim: Ramp;
  clouds: [string, string];
  hills: [string, string];
  haze: string;
  ground: string[];
  carpet: string[];
}

const mood = {
  morning: {
    sky: ["#23143c", "#4c2550@20", "#a04a4a@38", "#f0a05a@54", "#ffe2a0@62"],
    glow: ["#fff0c0f0", "#ffcf7a90@40", "#ffb45a00"],
    face: ["#fffdf0", "#ffeeb8@50", "#ffd27a"],
    rim: gold,
    clouds: ["#ffb98a", "#ffd9a0"],
    hills: ["#b0685e", "#86484c"],
    haze: "#ffe2a0",
    ground: ["#a9683c", "#6a3420@30", "#2c130c"],
    carpet: ["#f0664c", cinnabar[2], cinnabar[3]],
  },
  moonrise: {
    sky: ["#150c34", "#35246a@22", "#7450a4@42", "#d38cc0@56", "#ffd0c4@62"],
    glow: ["#fff6e8e0", "#ffd9e070@40", "#ffc0e000"],
    face: ["#ffffff", "#fff8e6@55", "#ffe2c4"],
    rim: silver,
    clouds: ["#c9a2e0", "#f0c0d8"],
    hills: ["#8a6cb4", "#5f4a92"],
    haze: "#ffd0c4",
    ground: ["#7a5a9c", "#46306c@30", "#1a1030"],
    carpet: ["#b58ae0", plum[2], plum[3]],
  },
} satisfies Record<string, Mood>;

function way({
  sky,
  glow: shine,
  face,
  rim,
  clouds: [high, low],
  hills: [far, near],
  haze,
  ground,
  carpet,
}: Mood) {
  const { x, y, r } = light;
  const path = (half: number, fill: string) =>
    shape(
      `M${x - half * 0.42} ${horizon}H${x + half * 0.42}L${x + half * 1.6} ${H}H${x - half * 1.6}z`,
      fill,
    );
  return [
    box(0, 0, W, H, 0, down(...sky)),
    disc(x, y, 620, glow(...shine)),
    clouds(300, high, "arrival-a"),
    clouds(470, low, "arrival-b"),
    disc(x, y, r + 14, lit(rim[1], rim[2]), `opacity=".55"`),
    disc(x, y, r, lit(...face)),
    disc(x, y, r - 16, "none", 'stroke="#ffffff" stroke-width="2.5" opacity=".7"'),
    hills(horizon, 190, far, "arrival-1"),
    hills(horizon, 90, near, "arrival-2"),
    box(0, horizon - 70, W, 72, 0, down(`${haze}00`, `${haze}c0`)),
    box(0, horizon, W, H - horizon, 0, down(...ground)),
    line(
      [0, 1, 2, 3, 4, 5, 6].map((i) => `M0 ${horizon + 8 + i * i * 15}H${W}`).join(""),
      "#2c130c",
      2,
      'opacity=".35"',
    ),
    path(190, lit(gold[0], gold[1], gold[2])),
    path(178, down(...carpet)),
    oval(x, horizon + 120, 330, 110, glow("#fff3c8b0", "#ffdc9000")),
    dust("arrival", 60, 330, 630, 800, 70),
  ].join("");
}

export const arrival = (): string => way(mood.morning);

/** For those who come in the evening. */
export const moonrise = (): string =>
  way(mood.moonrise) + wisteria(640, 330, 1.5, "rise1") + wisteria(120, 300, 1.25, "rise2");

export const leafWidth = W / 2;

/** The left leaf: red lacquer with rows of studs and a ring in a lion's mouth. */
export function doorLeaf(): string {
  const w = leafWidth;
  const studs = Array.from({ length: 5 * 17 }, (_, i) => {
    const [sx, sy] = [42 + (i % 5) * 66, 60 + Math.floor(i / 5) * 94];
    return (
      disc(sx + 4, sy + 6, 17, "#2a0508", 'opacity=".5"') +
      disc(sx, sy, 16, lit(gold[0], `${gold[1]}@35`, gold[3]), edge(1.5)) +
      disc(sx - 5, sy - 5, 4, "#fffdf0", 'opacity=".85"')
    );
  }).join("");
  const knocker = put(
    `translate(${w - 62} 812)`,
    disc(5, 9, 54, "#2a0508", `opacity=".55" ${blur(5)}`),
    disc(0, 0, 50, lit(gold[0], gold[1], gold[2], gold[3]), edge(3)),
    disc(0, 0, 38, lit(gold[2], gold[1], gold[2]), edge(1.5)),
    shape("M-24 -14Q-14 -28 -4 -14zM24 -14Q14 -28 4 -14z", "#4a1c0c"),
    shape("M-9 -4Q0 -12 9 -4L6 8H-6z", lit(gold[0], gold[2]), edge(1.5)),
    shape("M-20 12Q0 26 20 12Q16 30 0 30Q-16 30 -20 12z", "#4a1c0c"),
    disc(0, 48, 32, "none", `stroke="${gold[3]}" stroke-width="13"`),
    disc(0, 48, 32, "none", `stroke="${gold[1]}" stroke-width="8"`),
    disc(-1, 47, 33, "none", `stroke="${gold[0]}" stroke-width="2"`),
  );
  return [
    box(0, 0, w, H, 0, lit("#d8452f", `${cinnabar[2]}@45`, "#6a1216")),
    [0.33, 0.66].map((at) => line(`M${w * at} 0V${H}`, "#5c1014", 3, 'opacity=".45"')).join(""),
    studs,
    box(w - 16, 0, 16, H, 0, lit(gold[0], gold[1], gold[2])),
    box(w - 18, 0, 2.5, H, 0, gold[3]),
    box(0, 0, 12, H, 0, lit(wood[1], wood[3])),
    knocker,
  ].join("");
}

/** The left half of a curtain: heavy silk in folds, plum blossoms woven into it. */
export function silkCurtain(): string {
  const w = leafWidth;
  const folds = Array.from({ length: 6 }, (_, i) => {
    const x = (i * w) / 6;
    return box(x, 0, w / 6, H, 0, across("#ffffff20", "#ffffff00@40", "#1a083060"));
  });
  const blossoms = Array.from({ length: 5 * 19 }, (_, i) => {
    const row = Math.floor(i / 5);
    return put(
      `translate(${(i % 5) * 78 + (row % 2) * 39 - 18} ${row * 88 + 12}) scale(.4)`,
      `<g opacity=".34">${motifs.plum(gold)}</g>`,
    );
  });
  return [
    box(0, 0, w, H, 0, down(plum[3], `${plum[2]}@40`, plum[3])),
    ...blossoms,
    ...folds,
    box(w - 20, 0, 20, H, 0, lit(gold[0], gold[1], gold[2])),
    box(w - 22, 0, 2.5, H, 0, gold[3]),
    ...Array.from({ length: 34 }, (_, i) => disc(w - 10, 24 + i * 48, 5, lit(rose[0], rose[1], rose[2]))),
  ].join("");
}

export const raysSize = 900;

/** White, to be tinted. */
export function rays(): string {
  const c = raysSize / 2;
  const ray = (turn: number, half: number, strength: number) =>
    put(
      `rotate(${turn} ${c} ${c})`,
      shape(`M${c} ${c}L${c - half} 0H${c + half}z`, down("#ffffff00", `#ffffff${strength}@45`, "#ffffffd0")),
    );
  return Array.from({ length: 16 }, (_, i) => ray(i * 22.5, i % 2 ? 26 : 46, i % 2 ? 50 : 80)).join("");
}
