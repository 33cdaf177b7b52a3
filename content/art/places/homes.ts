// The harbour whose houses players move into, one after the other: quays in evening water, up to the sunset.
import { blur, box, dice, disc, down, edge, glow, line, lit, oval, put, shape } from "../draw";
import { atHour, type Hour } from "../hour";
import { type Ramp, ramps } from "../look";
import { serif } from "../parts/places";
import { bystander } from "../people/bystander";
import { lanterns, rows, type Structure } from "../town/Design";
import { pavilion } from "../town/gardens";
import { stairs, terrace } from "../town/ground";
import { house } from "../town/house";
import { block, floor, path, project } from "../town/iso";
import { castle } from "../town/landmarks";
import { blossom, boat, ginkgo, lampPost, lion, pine, pot, stand, tree, willow } from "../town/props";
import type { Bay } from "../town/walls";
import { dust, H, W } from "./common";
import { senateSeat } from "./senateSeat";

export const height = 3074;
/** Where the water ends. */
const HORIZON = 330;
const QUAY = 16;

const { gold, cinnabar, wood, rose, paper, jade, plum, sky } = ramps;

/** The sun stands low over the water. */
const lateSun: Hour = {
  light: [1.04, 0.94, 0.8],
  shade: "#3c2470",
  depth: 0.3,
  glow: "#ffdc90",
  warmth: 0.26,
};

type Thing = readonly [depth: number, body: string];

const building = (body: string, x: number, y: number, scale = 1): Thing => [
  x + y,
  put(`translate(${project(x, y, QUAY).join(" ")}) scale(${scale})`, body),
];
const prop = (body: string, x: number, y: number, scale = 1.1): Thing => [
  x + y + 0.2,
  stand(x, y, QUAY, body, scale),
];
const passer = (name: string, x: number, y: number): Thing => [
  x + y + 0.2,
  bystander(name, project(x, y, QUAY), 92),
];

function jetty(x: number, from: number, to: number): string {
  const planks = [0.2, 0.4, 0.6, 0.8, 1].map((t) =>
    path([project(x + t, from, 7), project(x + t, to, 7)], false),
  );
  const posts = [from, to].map((y) => {
    const [px, py] = project(x + 1.05, y, 4);
    return box(px - 3, py - 16, 6, 22, 2, lit(wood[0], wood[2]), edge(1.3));
  });
  return [
    block(
      { x0: x, y0: from, x1: x + 1.1, y1: to, z: -2, height: 9 },
      lit("#d9a06a", wood[0]),
      wood[1],
      wood[2],
      edge(1.4),
    ),
    line(planks.join(""), wood[2], 1.4),
    ...posts,
  ].join("");
}

interface Site {
  /** Where the middle of the quay lies. */
  x: number;
  y: number;
  scale: number;
  tiles: readonly [number, number];
  things: readonly Thing[];
}

/** Dressed stone with a lawn on it; pale rims make it lie in the water. */
function quay({ x, y, scale, tiles: [w, h], things }: Site): string {
  const [mx, my] = project(w / 2, h / 2, QUAY);
  const outline = path([project(0, 0), project(0, h), project(w, h), project(w, 0)]);
  const rim = (width: number, opacity: number) =>
    shape(
      outline,
      "none",
      `stroke="#e8fbff" stroke-width="${width}" stroke-linejoin="round" opacity="${opacity}"`,
    );
  const lawn = floor(
    0.5,
    0.5,
    w - 0.5,
    h - 0.5,
    QUAY,
    down("#b9d277", "#8fb653"),
    'stroke="#7fa54a" stroke-width="1.5"',
  );
  const standing = [...things].sort(([a], [b]) => a - b).map(([, body]) => body);
  return put(
    `translate(${x - mx * scale} ${y - my * scale}) scale(${scale})`,
    put("translate(14 22)", shape(outline, "#123a5a", `opacity=".5" ${blur(6)}`)),
    rim(26, 0.14),
    rim(14, 0.24),
    atHour(
      [jetty(w, h * 0.4, h * 0.6), terrace({ x0: 0, y0: 0, x1: w, y1: h }, QUAY), lawn, ...standing].join(""),
      lateSun,
    ),
  );
}

/** A house to live in: the better, the more storeys. */
function residence(tiles: Ramp, floors: number, top: "ridge" | "spire" = "ridge"): string {
  const ground = { x0: 0.9, y0: 0.9, x1: 3.1, y1: 3.9 };
  return [
    terrace({ x0: 0.3, y0: 0.3, x1: 4, y1: 4.5 }, 12),
    house({
      ...{ ground, z: 12, wall: paper, frame: cinnabar, tiles, ridge: gold, top },
      storeys: Array.from({ length: floors }, (_, i) => ({
        left: i ? rows(["window"], 4) : (["window", "gate", "gate", "window"] as Bay[]),
        right: rows(["window"], 3),
        height: i ? 44 : 60,
      })),
    }),
    lanterns(ground, 12, 4),
    stairs(4, 2.4, 12, 1.3),
    stand(3.7, 1.1, 12, lion(), 1.1),
    stand(3.7, 3.7, 12, lion(), 1.1),
  ].join("");
}

/** The houses, in the order of the table. */
export const residences: readonly Structure[] = [
  { size: [4, 5], body: residence(sky, 2) },
  { size: [4, 5], body: residence(plum, 3) },
  castle(7, "bay"),
  { size: [4, 5], body: residence(cinnabar, 3, "spire") },
  { size: [4, 5], body: residence(jade, 3, "spire") },
  castle(9, "isle"),
];
const home = (index: number) => residences[index]?.body ?? "";

/** The quays, from far to near. */
export const sites: readonly Site[] = [
  {
    ...{ x: 418, y: 700, scale: 1.12, tiles: [6.8, 6.6] },
    things: [
      building(terrace({ x0: 0.1, y0: 0.1, x1: 5.6, y1: 5.9 }, 14), 0.2, 0.2),
      building(put("translate(0 -14)", home(5)), 0.4, 0.5, 1.06),
      prop(pine(), 6.3, 0.7, 1.3),
      prop(ginkgo(), 0.7, 6.2, 1.2),
      prop(blossom(), 6.3, 2),
      prop(lampPost(), 6.4, 6.2),
      passer("神祕商人", 6.35, 4.4),
    ],
  },
  {
    ...{ x: 452, y: 1214, scale: 1.14, tiles: [6, 6] },
    things: [
      building(home(4), 0.1, 0.1, 1.06),
      building(pavilion(4, "moon").body, 0.3, 4.2, 0.8),
      prop(willow(), 5.4, 0.7, 1.2),
      prop(blossom(), 5.3, 2),
      prop(pot(plum), 5.4, 5.3),
      passer("說書先生", 5.5, 3.9),
    ],
  },
  {
    ...{ x: 190, y: 1712, scale: 1.18, tiles: [6, 6] },
    things: [
      building(home(3), 0.1, 0.1, 1.04),
      prop(pine(), 5.3, 0.8, 1.2),
      prop(blossom(), 5.4, 2.1),
      prop(pine(), 3.2, 5.4, 1.1),
      prop(ginkgo(), 1.2, 5.4),
      prop(lampPost(), 5.5, 5.5),
      passer("巡撫大人", 5.5, 4),
    ],
  },
  {
    ...{ x: 598, y: 2150, scale: 1.06, tiles: [7, 6.6] },
    things: [
      building(home(2), 0.1, 0),
      prop(blossom(), 6.4, 0.7),
      prop(lampPost(), 6.6, 6),
      passer("錢掌櫃", 6.6, 2.6),
      passer("福伯", 6.5, 4.6),
    ],
  },
  {
    ...{ x: 132, y: 2360, scale: 1.2, tiles: [6, 6] },
    things: [
      building(home(1), 0.1, 0, 1.04),
      building(pavilion(4, "tide").body, 0.2, 4.1, 0.8),
      prop(ginkgo(), 5.3, 0.7),
      prop(pot(rose), 5.5, 1.6),
      prop(willow(), 3.2, 5.5),
      prop(pot(gold), 5.4, 5.2),
      passer("學堂先生", 5.5, 3.3),
    ],
  },
  {
    ...{ x: 592, y: 2776, scale: 1.2, tiles: [6, 5.4] },
    things: [
      building(home(0), 0.1, 0.1),
      prop(willow(), 5.3, 0.6, 1.2),
      prop(tree(), 0.8, 4.9),
      passer("碼頭工頭", 5.6, 1.5),
    ],
  },
];

/** Where the sun lies on the water: an S between the quays. */
function glitter(reach: number, count: number): string {
  const roll = dice("sun");
  return Array.from({ length: count }, () => {
    const t = roll();
    const middle = 350 + Math.sin(t * 11 + 0.4) * 150;
    const x = middle + (roll() - 0.5) * (120 + 90 * roll());
    const colour = roll() > 0.4 ? "#fff6cf" : "#ffd487";
    return oval(
      Math.round(x),
      Math.round(HORIZON + 10 + t * reach),
      8 + roll() * 34,
      1.2 + roll() * 2.2,
      colour,
      `opacity="${(0.35 + roll() * 0.6).toFixed(2)}"`,
    );
  }).join("");
}

function waves(reach: number, count: number): string {
  const roll = dice("bay");
  const strokes = Array.from({ length: count }, () => {
    const [x, y, l] = [roll() * W, HORIZON + 20 + roll() * reach, 8 + roll() * 26];
    return `M${x.toFixed(0)} ${y.toFixed(0)}q${(l / 4).toFixed(1)} -4 ${(l / 2).toFixed(1)} 0t${(l / 2).toFixed(1)} 0`;
  });
  return line(strokes.join(""), "#dff8f8", 2.2, 'opacity=".4"');
}

/** A steep island in the haze, as they stand before that coast. */
function mountain(x: number, wide: number, tall: number, colour: string): string {
  const at = (across: number, up: number) => `${x + wide * across} ${HORIZON + 4 - tall * up}`;
  return shape(
    `M${at(-1, 0)}Q${at(-0.7, 0.16)} ${at(-0.56, 0.4)}Q${at(-0.46, 0.62)} ${at(-0.3, 0.56)}Q${at(-0.2, 1)} ${at(0, 1)}Q${at(0.16, 0.98)} ${at(0.22, 0.66)}Q${at(0.36, 0.74)} ${at(0.5, 0.44)}Q${at(0.66, 0.12)} ${at(1, 0)}z`,
    down(colour, `${colour}@40`, "#ffe3b4"),
  );
}

const sunset = () =>
  [
    box(0, 0, W, HORIZON + 4, 0, down("#6a5a94", "#c9809a@34", "#ffb37c@68", "#ffe3a4")),
    disc(330, HORIZON - 60, 300, glow("#fff3c4e0", "#ffd07a70@42", "#ffc06a00")),
    disc(330, HORIZON - 60, 76, glow("#fffdf0", "#fff3c4@80", "#ffe39a")),
    mountain(96, 230, 150, "#a87a9c"),
    mountain(640, 260, 190, "#9a6f98"),
    mountain(500, 170, 84, "#c08a9c"),
    mountain(206, 150, 60, "#cf9a9e"),
  ].join("");

const gull = (x: number, y: number, scale: number) =>
  put(
    `translate(${x} ${y}) scale(${scale})`,
    put("translate(10 46)", line("M-20 0Q-8 -6 0 0Q8 -6 20 0", "#123a5a", 4, 'opacity=".22"')),
    shape(
      "M0 4Q-10 -12 -30 -10Q-14 -4 -5 8Q0 12 5 8Q14 -4 30 -10Q10 -12 0 4z",
      lit("#ffffff", "#dfe9ea"),
      edge(1.6),
    ),
  );

const fisher = (x: number, y: number, scale: number) =>
  put(
    `translate(${x} ${y}) scale(${scale})`,
    line("M-50 14q12 6 28 4M30 18q20 2 36 -6", "#f2ffff", 3, 'opacity=".7"'),
    atHour(boat(), lateSun),
  );

export const homes = (): string =>
  [
    sunset(),
    box(
      0,
      HORIZON,
      W,
      height - HORIZON,
      0,
      down("#ffd79a", "#e0b08c@4", "#8fb9b0@14", "#3f9bb0@40", "#2b86ab@74", "#1f6f9c"),
    ),
    box(0, HORIZON - 34, W, 76, 0, down("#ffe9b800", "#ffe9b8d0@46", "#ffe0a800")),
    waves(height - HORIZON, 300),
    glitter(height - HORIZON - 60, 460),
    ...sites.map(quay),
    fisher(110, 1010, 1.5),
    fisher(660, 1590, 1.4),
    fisher(96, 2740, 1.6),
    fisher(250, 2960, 1.5),
    gull(330, 2040, 1),
    gull(392, 2008, 0.8),
    gull(290, 1984, 0.7),
    gull(250, 2660, 0.9),
    gull(150, 560, 0.8),
    gull(96, 600, 0.6),
    gull(640, 1000, 0.9),
    `<g style="mix-blend-mode:soft-light">${box(0, 0, W, height, 0, lit("#ffe6b078", "#ffc98a18@42", "#2a1a6ab0"))}</g>`,
    dust("houses", 60, 400, 640, 2600, 90),
  ].join("");

/** The same evening from a window high above the water: floors of a house lie before it. */
export const outlook = (): string =>
  [
    put("scale(1 2)", sunset()),
    box(0, 2 * HORIZON, W, H, 0, down("#ffd79a", "#a9b4a8@6", "#4f9fb0@24", "#1f6f9c@60", "#12405f")),
    put(`translate(0 ${HORIZON})`, waves(900, 110), glitter(900, 190)),
    box(0, 0, W, H, 0, lit("#ffe6b030", "#1a103a70")),
  ].join("");

/** The empty seat that shows for a house in which nobody has lived yet. */
export const vacantSeat = (): string => atHour(senateSeat(), lateSun);

export const vacancy = { width: 560, height: 150 } as const;

/** The board over the empty seat. */
export const vacancyBoard = (): string =>
  [
    line("M90 0V34M470 0V34", gold[2], 5),
    box(14, 36, 532, 108, 16, "#0d0402", `opacity=".5" ${blur(5)}`),
    box(12, 30, 536, 108, 16, lit(gold[0], gold[1], gold[2]), edge(2.6)),
    box(22, 40, 516, 88, 10, down("#6a2a1c", "#3a150e", "#28100b")),
    serif(
      "虛位以待",
      280,
      106,
      64,
      down("#ffffff", gold[0], gold[1], gold[2]),
      "#2b120e",
      5,
      'letter-spacing="26"',
    ),
  ].join("");

/** The mist before the empty seat's steps. */
export const vacancyMist = (): string =>
  [0, 1, 2, 3, 4, 5, 6]
    .map((i) => oval(i * 125, 150 + (i % 2) * 24, 150, 74, glow("#fff3d8b0", "#ffe3b460@55", "#ffe3b400")))
    .join("");
