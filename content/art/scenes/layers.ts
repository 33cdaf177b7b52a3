// What open-air scenes are put together from, far things first. Heights are in pixels.
import { box, cloud, dice, disc, down, glow, line, lit, mix, oval, put, shape } from "../draw";
import { colours, type Ramp, ramps } from "../look";

const { cinnabar, wood, paper, stone } = ramps;

export const width = 750;

export interface Mood {
  sky: readonly string[];
  sun: string;
  far: string;
  near: string;
  haze: string;
  /** Windows are lit. */
  night?: boolean;
}

export const moods = {
  morning: {
    sky: ["#8fc3d4", "#cfe3d6@45", "#fbe9c3"],
    sun: "#fff6d6",
    far: "#9fc0bd",
    near: "#5b8f7c",
    haze: "#fdf1d4",
  },
  dusk: {
    sky: ["#5c4a78", "#c76a6a@40", "#f5b25f@75", "#ffe3a0"],
    sun: "#fff0b8",
    far: "#a5677c",
    near: "#5f3a55",
    haze: "#ffcf8a",
  },
  night: {
    sky: ["#0f1c33", "#24406a@55", "#5a7aa0"],
    sun: "#f6f2d8",
    far: "#35557f",
    near: "#182c49",
    haze: "#7d9cc0",
    night: true,
  },
  spring: {
    sky: ["#a8d4e2", "#e4efdf@50", "#fde6dd"],
    sun: "#ffffff",
    far: "#b4cfc6",
    near: "#74a688",
    haze: "#fff3ea",
  },
  autumn: {
    sky: ["#d9c9a6", "#f1dcae@50", "#fdf0cf"],
    sun: "#ffdf9a",
    far: "#cdb18a",
    near: "#a9794c",
    haze: "#fdf0cf",
  },
} as const satisfies Record<string, Mood>;

export const sky = (mood: Mood, height: number) =>
  box(0, 0, width, height, 0, down(...mood.sky)) +
  disc(560, height * 0.16, 150, glow(`${mood.sun}b0`, `${mood.sun}00`)) +
  disc(560, height * 0.16, 46, mood.sun, 'opacity=".95"');

/** A row of mountains that fade away at their feet, as in ink painting. */
export function hills(y: number, rise: number, colour: string, seed: string): string {
  const roll = dice(seed);
  let d = `M-60 ${y + 120}V${y - rise * 0.2}`;
  for (let x = -60; x < width + 80; ) {
    const step = 120 + roll() * 190;
    const top = y - rise * (0.35 + roll() * 0.65);
    const pass = y - rise * (0.08 + roll() * 0.2);
    const peak = x + step * (0.4 + roll() * 0.2);
    d += `C${x + step * 0.16} ${top + rise * 0.34} ${peak - step * 0.16} ${top} ${peak} ${top}C${peak + step * 0.1} ${top} ${peak + step * 0.14} ${top + rise * 0.22} ${peak + step * 0.24} ${top + rise * 0.26}S${x + step * 0.9} ${pass} ${x + step} ${pass}`;
    x += step;
  }
  return shape(`${d}V${y + 120}z`, down(colour, `${colour}d0@40`, `${colour}00@88`));
}

export const mist = (y: number, height: number, colour: string) =>
  box(0, y, width, height, 0, down(`${colour}00`, `${colour}d8`, `${colour}00`));

export const clouds = (y: number, colour: string, seed: string) => {
  const roll = dice(seed);
  return Array.from({ length: 4 }, (_, i) =>
    put(
      `translate(${i * 200 - 60 + roll() * 80} ${y + roll() * 130}) scale(${1.4 + roll()})`,
      `<g opacity=".5">${cloud(colour, 2, `${colour}60`)}</g>`,
    ),
  ).join("");
};

/** The front of a house with its roof, standing at (x, y). */
export function facade(
  x: number,
  y: number,
  w: number,
  storeys: number,
  tiles: Ramp,
  mood: Mood,
  depth = 0,
): string {
  const tone = (colour: string) => mix(colour, mood.far, depth);
  const rim = `stroke="${mix(colours.outline, mood.far, depth)}" stroke-width="${2.4 - depth}" stroke-linejoin="round"`;
  const glass = mood.night ? "#ffd77a" : "#ffe6ae";
  let body = "";
  let foot = y;
  let span = w;
  for (let floorIndex = 0; floorIndex < storeys; floorIndex++) {
    const h = w * 0.3;
    const half = span * 0.4;
    const bays = Math.max(3, Math.round(span / 46));
    const bay = (half * 2) / bays;
    body += box(x - half, foot - h, half * 2, h, 0, down(tone(paper[1]), tone(paper[2])), rim);
    for (let i = 0; i < bays; i++) {
      const left = x - half + i * bay;
      body += box(
        left + bay * 0.16,
        foot - h * 0.82,
        bay * 0.68,
        h * (floorIndex ? 0.56 : 0.82),
        1,
        tone(glass),
        rim,
      );
      body += line(
        `M${left + bay * 0.5} ${foot - h * 0.82}v${h * 0.5}M${left + bay * 0.16} ${foot - h * 0.55}h${bay * 0.68}`,
        tone(wood[1]),
        1.6,
      );
      body += box(left - 2.5, foot - h, 5, h, 0, tone(cinnabar[1]), rim);
    }
    body += box(x + half - 2.5, foot - h, 5, h, 0, tone(cinnabar[1]), rim);
    const eaves = foot - h;
    const rise = floorIndex === storeys - 1 ? w * 0.26 : w * 0.13;
    const [out, top] = [span * 0.56, span * (floorIndex === storeys - 1 ? 0.28 : 0.38)];
    const slope = `M${x - out} ${eaves - 8}Q${x - top * 1.2} ${eaves - rise * 0.2} ${x - top} ${eaves - rise}H${x + top}Q${x + top * 1.2} ${eaves - rise * 0.2} ${x + out} ${eaves - 8}Q${x + out * 0.92} ${eaves + 7} ${x + out * 0.8} ${eaves + 6}H${x - out * 0.8}Q${x - out * 0.92} ${eaves + 7} ${x - out} ${eaves - 8}z`;
    body += shape(slope, lit(tone(tiles[1]), `${tone(tiles[2])}@50`, tone(tiles[3])), rim);
    const rows = Array.from({ length: Math.round(span / 11) }, (_, i, all = Math.round(span / 11)) => {
      const t = (i + 0.5) / all - 0.5;
      return `M${x + t * 2 * top} ${eaves - rise + 2}Q${x + t * 2.2 * top} ${eaves - rise * 0.25} ${x + t * 1.62 * out} ${eaves + 4}`;
    });
    body += line(rows.join(""), tone(tiles[3]), 1.6, 'opacity=".55"');
    body += box(x - top - 4, eaves - rise - 6, top * 2 + 8, 8, 3, tone(stone[1]), rim);
    foot = eaves - rise + 4;
    span *= 0.74;
  }
  return body;
}

export function houses(y: number, size: number, mood: Mood, depth: number, seed: string): string {
  const roll = dice(seed);
  const roofs = [ramps.night, ramps.clay, ramps.jade, ramps.night, ramps.wood];
  let body = "";
  for (let x = -30; x < width + 60; ) {
    const w = size * (0.8 + roll() * 0.5);
    const tiles = roofs[Math.floor(roll() * roofs.length)] ?? ramps.night;
    body += facade(x + w / 2, y + roll() * 10, w, roll() < 0.35 ? 2 : 1, tiles, mood, depth);
    x += w * 0.86;
  }
  return body;
}

export function lake(y: number, height: number, mood: Mood): string {
  const roll = dice(`lake${y}`);
  const ripples = Array.from({ length: 46 }, () => {
    const [rx, ry] = [roll() * width, y + 14 + roll() ** 1.4 * height];
    const long = 14 + ((ry - y) / height) * 60;
    return `M${rx} ${ry}h${long}`;
  });
  return (
    box(
      0,
      y,
      width,
      height,
      0,
      down(mix(mood.haze, mood.far, 0.3), mix(mood.far, "#3f86a4", 0.5), mix(mood.near, "#1f5c7c", 0.6)),
    ) +
    line(ripples.join(""), mood.haze, 2.4, 'opacity=".5"') +
    oval(560, y + height * 0.12, 120, height * 0.1, glow(`${mood.sun}80`, `${mood.sun}00`))
  );
}

/** A branch that hangs into the picture from the upper right. */
export function branch(y: number, leaves: readonly string[], seed: string, flip = false): string {
  const roll = dice(seed);
  const twigs =
    "M770 -40C690 10 640 20 560 70C520 96 480 96 430 130M640 26C620 70 600 90 560 110M560 70C520 60 470 50 440 70M690 0C680 60 700 90 680 130";
  const blossoms = Array.from({ length: 70 }, () => {
    const t = roll();
    const [x, by] = [760 - t * 340 + (roll() - 0.5) * 70, -30 + t * 160 + (roll() - 0.5) * 90];
    return (
      disc(x, by, 6 + roll() * 9, leaves[Math.floor(roll() * leaves.length)] ?? "", 'opacity=".95"') +
      (roll() < 0.5 ? disc(x - 2, by - 2, 2.4, "#fff", 'opacity=".8"') : "")
    );
  });
  return put(
    flip ? `translate(750 ${y}) scale(-1 1)` : `translate(0 ${y})`,
    line(twigs, wood[3], 13) + line(twigs, wood[1], 7) + blossoms.join(""),
  );
}

export const vignette = (height: number) =>
  box(0, 0, width, height * 0.16, 0, down("#1a0c0860", "#1a0c0800")) +
  box(0, height * 0.78, width, height * 0.22, 0, down("#1a0c0800", "#1a0c0880"));
