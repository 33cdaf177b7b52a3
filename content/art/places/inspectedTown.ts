// The town that an inspection goes round, on a windy forenoon: roads lead from five places to the square. The houses
// come in pictures of their own, since they grow.
import { box, dice, disc, down, lit, oval, pick, put, shape } from "../draw";
import { atHour, type Hour } from "../hour";
import { ramps } from "../look";
import type { Picture } from "../pictures/Picture";
import { cut } from "../pictures/sheet";
import { mill, pottery, school, smithy } from "../town/businesses";
import type { Thing } from "../town/courts";
import type { Design, Structure } from "../town/Design";
import { cityGate } from "../town/gardens";
import { field, lotusLeaf, water } from "../town/ground";
import { house } from "../town/house";
import { block, floor, type Point, path, project, type Rect } from "../town/iso";
import { pier } from "../town/landmarks";
import {
  banner,
  blossom,
  ginkgo,
  goodsPile,
  lampPost,
  lion,
  pine,
  stall,
  stand,
  tree,
  willow,
} from "../town/props";
import { H, W } from "./common";

const { gold, cinnabar, jade, rose, paper, clay, leaf, sky, night, plum } = ramps;
const thin = 'stroke="#3a1c12" stroke-width="1.2" stroke-linejoin="round"';
const wallRamp = ["#e4dccd", "#b3a898", "#7f766e", "#48413f"] as const;

export const SCALE = 1.1;
/** Where the middle of the square lies in the painting. */
const [MIDDLE_X, MIDDLE_Y] = [375, 851];

/** How far the meadows go on at both sides of the painting; only cards show them. */
const BEYOND = 460;

/** From tiles of the town to pixels of the painting. */
export function inTown(x: number, y: number): Point {
  const [px, py] = project(x, y);
  return [MIDDLE_X + px * SCALE, MIDDLE_Y + py * SCALE];
}

export const brightDay: Hour = {
  light: [1.04, 1.02, 0.94],
  shade: "#1c4a6a",
  depth: 0.1,
  glow: "#fff6c0",
  warmth: 0.16,
};

// --- the places that are inspected ---

/** The lawn with which all designs for the estate begin. */
const LAWN = /^<path[^>]*>/;

/** The harbour without its own river, since the painting has one. */
const quay: Design = (level, seed) => {
  const { size, body } = pier(level, seed);
  return { size, body: body.replace(water({ x0: 0.05, y0: 0.05, x1: 3.95, y1: 3.95 }, "pier"), "") };
};

/** A wall can't rise, but it gets towers, banners and guards of stone. */
const gate: Design = (level, seed) => {
  const { size, body: whole } = cityGate(level, seed);
  const body = whole.replace(LAWN, "");
  const tower = { x0: 1.95, y0: 2.9, x1: 3.05, y1: 4 };
  const more = [
    level >= 3 ? stand(2.7, 0.1, 0, banner("shield", cinnabar, gold), 1.1) : "",
    level >= 5
      ? block({ ...tower, z: 0, height: 92 }, wallRamp[0], wallRamp[1], wallRamp[2], thin) +
        house({
          ground: { x0: tower.x0 + 0.2, y0: tower.y0 + 0.2, x1: tower.x1 - 0.2, y1: tower.y1 - 0.2 },
          z: 92,
          wall: paper,
          frame: cinnabar,
          tiles: jade,
          ridge: gold,
          storeys: [{ left: ["window"], right: ["window"], height: 34 }],
          top: "spire",
        })
      : "",
    level >= 7 ? stand(3.1, 0.5, 0, lion(), 1.2) + stand(3.1, 2.6, 0, lion(), 1.2) : "",
  ];
  return { size, body: body + more.join("") };
};

interface Site {
  design: Design;
  /** Its middle, in tiles. */
  x: number;
  y: number;
}

/** By the number of the module. */
export const sites: Readonly<Record<number, Site>> = {
  1: { design: school, x: 0.3, y: -4.9 },
  2: { design: quay, x: -0.2, y: 6 },
  3: { design: smithy, x: -5.2, y: 0.4 },
  4: { design: mill, x: 4.9, y: -1.6 },
  5: { design: gate, x: -5.1, y: -4.9 },
};

/** All houses have the same frame; the middle of the plot lies at (x, y). */
export const houseFrame = { width: 420, height: 470, x: 210, y: 330 } as const;
const levels = [1, 3, 5, 7];
export const houseLooks = levels.map((_level, i) => i + 1);

const centred = ({ size: [w, h], body }: Structure) => {
  const [x, y] = project(w / 2, h / 2);
  return put(`scale(${SCALE}) translate(${-x} ${-y})`, body);
};

/** A house in one of its looks, around the middle of its plot. */
export function houseIn(module: number, look: number): string | undefined {
  const [site, level] = [sites[module], levels[look - 1]];
  return site && level ? atHour(centred(site.design(level, "inspected")), brightDay) : undefined;
}

/** The picture of a house by its number: module 3 in its second look is 32. */
export function townHouse(index: number): Picture | undefined {
  const { width, height, x, y } = houseFrame;
  const body = houseIn(Math.floor(index / 10), index % 10);
  return body ? cut(width, height, put(`translate(${x} ${y})`, body), 1, 100) : undefined;
}

// --- what lies and stands between them ---

const road = (...points: Point[]) => {
  const d = path(
    points.map(([x, y]) => project(x, y)),
    false,
  );
  const stroke = (colour: string, width: number, more = "") =>
    `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${more}/>`;
  return (
    stroke("#a58a5e", 66) +
    stroke("#f2e2bc", 58) +
    stroke("#dcc598", 3, 'stroke-dasharray="16 12" opacity=".8"')
  );
};

function wall(area: Rect): string {
  const z = 84;
  const { x0, y0, x1, y1 } = area;
  const isLong = y1 - y0 > x1 - x0;
  const teeth = Array.from({ length: Math.floor((isLong ? y1 - y0 : x1 - x0) / 0.36) }, (_, i) => {
    const at = (isLong ? y0 : x0) + i * 0.36;
    const tooth = isLong
      ? { x0: x1 - 0.12, y0: at, x1, y1: at + 0.2 }
      : { x0: at, y0: y1 - 0.12, x1: at + 0.2, y1 };
    return block({ ...tooth, z, height: 9 }, wallRamp[0], wallRamp[1], wallRamp[2], thin);
  });
  return block({ ...area, z: 0, height: z }, wallRamp[0], wallRamp[1], wallRamp[2], thin) + teeth.join("");
}

/** A mosaic of pale stone, where all roads meet. */
function square(): string {
  const ring = (r: number, fill: string, more = "") => oval(0, 0, r, r * 0.75, fill, more);
  const stars = Array.from({ length: 16 }, (_, i) =>
    put(`rotate(${i * 22.5})`, shape("M0 -88L6 -94.5L0 -101L-6 -94.5z", "#fff3c4")),
  );
  return [
    ring(124, "#a58a5e"),
    ring(118, "#f6ead0", thin),
    ring(104, "#7cc0a4", `stroke="${gold[2]}" stroke-width="3"`),
    ring(84, "#fbf0d4", `stroke="${gold[2]}" stroke-width="2.4"`),
    ring(62, "none", 'stroke="#e0c48c" stroke-width="3"'),
    put("scale(1 .75)", ...stars),
  ].join("");
}

const wheat = (x: number, y: number) =>
  `<path d="M${x} ${y}v-15" stroke="#b98a1c" stroke-width="2.4"/>` +
  oval(x, y - 17, 3.6, 7, lit("#fff3a0", "#f6c23a", "#d08a1c"), 'stroke="#8a5a14" stroke-width=".8"');
const rice = (x: number, y: number) =>
  `<path d="M${x} ${y}q-3 -8 -7 -11M${x} ${y}v-14M${x} ${y}q3 -8 7 -11" fill="none" stroke="#4f9a3a" stroke-width="2.6"/>`;

/** All that lies flat, around the middle of the square. */
function ground(): string {
  const roll = dice("inspection");
  const [left, top] = [-MIDDLE_X / SCALE - BEYOND, -MIDDLE_Y / SCALE];
  const [width, height] = [W / SCALE + 2 * BEYOND, H / SCALE + 20];
  const somewhere = (): Point => [left + roll() * width, top + roll() * height];
  const grass = Array.from({ length: 560 }, () => {
    const [x, y] = somewhere();
    return `M${x - 5} ${y - 8}L${x} ${y}L${x + 1} ${y - 11}M${x} ${y}L${x + 7} ${y - 7}`;
  });
  const flowers = Array.from({ length: 280 }, () =>
    disc(...somewhere(), 2 + roll() * 2, pick(["#fff6e0", "#ffd24a", "#ff9ab0"], roll()), 'opacity=".9"'),
  );
  const lotus: readonly (readonly [x: number, y: number, flowers?: true])[] = [
    [7.4, 5.1, true],
    [7.9, 5.6],
    [7, 5.7],
    [8.6, 5.2],
    [3.4, 4.9],
    [3, 5.3, true],
    [9, 6, true],
  ];
  return [
    box(left, top, width, height, 0, down("#b5d96a", "#a0cf5a@50", "#86bb4c")),
    `<path d="${grass.join("")}" fill="none" stroke="#5f9a3a" stroke-width="2" opacity=".5"/>`,
    ...flowers,
    floor(-9, 3.9, 16, 22, 0, "#e9dcae", thin),
    water({ x0: -9, y0: 4.25, x1: 16, y1: 22 }, "river"),
    road([0, 0], [2.9, 0]),
    road([0, 0], [0, 4.6]),
    road([0, 0], [-5.4, 0]),
    road([0, 0], [0, -4.6]),
    road([-2.5, 0], [-2.5, -4.9], [-4.4, -4.9]),
    square(),
    ...lotus.map(([x, y, flower]) =>
      put(`translate(${project(x, y).join(" ")}) scale(1.5)`, lotusLeaf(0, 0, flower && rose)),
    ),
  ].join("");
}

const on = (x: number, y: number, prop: string, scale = 1): Thing => ({
  depth: x + y,
  body: stand(x, y, 0, prop, scale),
});

const neighbour = (): Thing => {
  const { size, body } = pottery(2, "neighbour");
  const at = project(-8.4 - size[0] / 2, 0.6 - size[1] / 2).join(" ");
  return { depth: -7.8, body: put(`translate(${at})`, body) };
};

const things = (): Thing[] => [
  { depth: -20, body: wall({ x0: -5.7, y0: -16, x1: -4.4, y1: -6.3 }) },
  { depth: -9.5, body: wall({ x0: -16, y0: -3.2, x1: -5.1, y1: -1.9 }) },
  { depth: -9.3, body: wall({ x0: -5.7, y0: -3.5, x1: -4.4, y1: -1.9 }) },
  neighbour(),
  { depth: 3.6, body: field({ x0: 2.5, y0: 0.62, x1: 4.6, y1: 2.5 }, gold, wheat) },
  { depth: 6.4, body: field({ x0: 4.9, y0: 0.62, x1: 7, y1: 2.5 }, leaf, rice) },
  on(-3.9, -1.2, stall(cinnabar, "peony", rose)),
  on(5.6, 3.1, stall(sky, "teapot", clay)),
  on(-1.8, -1.6, lampPost(), 1.2),
  on(1.75, 1.8, lampPost(), 1.2),
  on(-3.4, 2.6, blossom(), 1.2),
  on(-1.2, 3.3, willow(), 1.1),
  on(2.2, 3.4, willow(), 1.1),
  on(-0.9, -7.4, pine(), 1.2),
  on(2.7, -6.2, blossom(), 1.1),
  on(-3.6, -7, ginkgo(), 1.1),
  on(-7.4, 3, tree(), 1.2),
  on(9.4, 1.3, willow(), 1.2),
  on(1.9, -2.5, blossom(), 0.9),
  on(-3.6, 1.1, goodsPile("crate", clay), 0.9),
  on(7.6, -2.4, tree(), 1.1),
  on(4.6, -5.6, tree(plum), 1),
];

function painted(): string {
  const standing = things()
    .toSorted((a, b) => a.depth - b.depth)
    .map(({ body }) => body);
  const town = atHour([ground(), ...standing].join(""), brightDay);
  return (
    put(`translate(${MIDDLE_X} ${MIDDLE_Y}) scale(${SCALE})`, town) +
    `<g style="mix-blend-mode:soft-light">${box(-BEYOND, 0, W + 2 * BEYOND, H, 0, lit("#fffbd0c0", "#ffffff10@46", "#123a7a90"))}</g>` +
    box(-BEYOND, 0, W + 2 * BEYOND, 395, 0, down("#cfeefc", "#e8f8ff@30", "#d8f2ffc0@62", "#d8f2ff00"))
  );
}

export const inspectedTown = (): Picture => cut(W, H, painted());

/** The neighbourhood of a place, for the card that tells of a visit. */
export function visitCard(module: number): Picture | undefined {
  const site = sites[module];
  if (!site) return undefined;
  const [w, h] = [620, 220];
  const [x, y] = inTown(site.x, site.y);
  return cut(
    w,
    h,
    put(
      `translate(${w * 0.7} ${h * 0.84}) scale(.82)`,
      put(`translate(${-x} ${-y})`, painted()),
      houseIn(module, 3) ?? "",
    ) +
      `<g style="mix-blend-mode:soft-light">${box(0, 0, w, h, 0, down(`${night[3]}00`, `${night[3]}80`))}</g>`,
  );
}
