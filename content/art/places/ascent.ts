// The way up: the own castle on its terrace above the clouds, a flight of stairs leads there from the lower left.
import { across, box, disc, down, edge, glow, line, lit, put, shape } from "../draw";
import { ramps } from "../look";
import { bystander } from "../people/bystander";
import { facade, hills, type Mood } from "../scenes/layers";
import { block, floor, type Point, path, project } from "../town/iso";
import { dust } from "./common";

const { jade, clay, night } = ramps;

/** Wider than the screen, since low screens show the picture smaller. Below `edgeAt` the desk covers it. */
export const width = 1080;
export const height = 840;
const edgeAt = 792;
const [left, top] = [-165, edgeAt - 742];

const mood: Mood = { sky: [], sun: "#fff6d6", far: "#a9d3d6", near: "#5b9c97", haze: "#fdf1d4" };
/** Where the castle has its lowest corner. */
const seat = { x: 404, y: 596 };
const tiles = 5.5;
const steps = { count: 11, depth: 0.36, height: 10 };
const foot = tiles + steps.count * steps.depth;
const low = -steps.count * steps.height;
const carpet = "#d64a34";

/** A cloud that is open below: it fades away instead of ending in a line. */
function bank(x: number, y: number, scale: number, fill: string): string {
  const rim = "M4 42c-6-14 8-24 18-17c0-14 20-20 28-8c10-12 30-6 30 8c14-2 20 12 14 17";
  const curls =
    "M22 25c8 2 8 13 0 13c-6 0-6-7-1-7M50 17c12 2 12 18 0 18c-8 0-8-10-1-10M80 25c-9 2-9 13 0 13c6 0 6-7 1-7";
  return put(
    `translate(${x} ${y}) scale(${scale})`,
    shape(`${rim}V62H4z`, down(fill, `${fill}@55`, `${fill}00`)),
    line(rim + curls, "#e6b878", 1.5),
  );
}

const banks = (places: readonly (readonly [x: number, y: number, scale: number])[], other = "#fffaea") =>
  places.map(([x, y, scale], i) => bank(x, y, scale, i % 2 ? "#fffaea" : other)).join("");

const rays = () =>
  Array.from({ length: 22 }, (_, i) => {
    const half = i % 2 ? 16 : 34;
    const ray = shape(`M400 330l${-half} -800h${2 * half}z`, "#fffbe0", `opacity="${i % 2 ? 0.08 : 0.14}"`);
    return put(`rotate(${(i * 360) / 22 + 5} 400 330)`, ray);
  }).join("");

/** Courses of stone on the two sides of the terrace that are seen. */
function masonry(): string {
  const courses = [-21, -42, -63].map((z) =>
    path([project(tiles, -0.5, z), project(tiles, tiles, z), project(-0.5, tiles, z)], false),
  );
  const joints = Array.from({ length: 40 }, (_, i) => {
    const z = -(i % 4) * 21;
    const at = -0.5 + Math.floor(i / 4) * 0.62 + (i % 2) * 0.31;
    return [
      path([project(tiles, at, z), project(tiles, at, z - 21)], false),
      path([project(at, tiles, z), project(at, tiles, z - 21)], false),
    ].join("");
  });
  return line([...courses, ...joints].join(""), "#9a7a62", 1.4, 'opacity=".5"');
}

function balustrade(from: number, to: number, place: (along: number, z: number) => Point, fill: string) {
  const rail = path([place(from, 18), place(to, 18)], false);
  const posts = Math.round((to - from) / 0.62);
  return [
    shape(path([place(from, 17), place(to, 17), place(to, 4), place(from, 4)]), fill, edge(1.2)),
    line(rail, "#8a6a52", 5.5),
    line(rail, "#fffaf0", 3),
    ...Array.from({ length: posts + 1 }, (_, i) => {
      const [x, y] = place(from + ((to - from) * i) / posts, 0);
      return (
        box(x - 3.4, y - 27, 6.8, 28, 1.5, across("#fffdf6", "#cfb592"), edge(1.2)) +
        disc(x, y - 29, 4.4, lit("#fffdf6", "#d9c09a"), edge(1.2))
      );
    }),
  ].join("");
}

const stairs = () =>
  Array.from({ length: steps.count }, (_, i) => {
    const x0 = tiles + i * steps.depth;
    const x1 = x0 + steps.depth;
    const z = -(i + 1) * steps.height;
    const step = { x0, y0: 1.3, x1, y1: 3.7, z: z - 12, height: 12 };
    const riser = [project(x1, 2, z), project(x1, 3, z), project(x1, 3, z - 10), project(x1, 2, z - 10)];
    return (
      block(step, "#fffaf0", down("#f2dfba", "#dcbf92"), "#9c7664", edge(1.1)) +
      floor(x0, 2, x1, 3, z, carpet) +
      shape(path(riser), "#a8281f")
    );
  }).join("");

/** The wall beside the stairs. */
function cheek(y: number): string {
  const [near, far] = [y, y + 0.26];
  const upper = [project(tiles, near, 12), project(foot, near, low + 12)] as const;
  const lower = [project(foot, far, low + 12), project(tiles, far, 12)] as const;
  const ground = [project(foot, near, low - 12), project(foot, far, low - 12)] as const;
  return (
    shape(path([lower[1], lower[0], ground[1], project(tiles, far, -14)]), "#a07c6c", edge(1.4)) +
    shape(path([upper[1], lower[0], ground[1], ground[0]]), "#e8cfa4", edge(1.4)) +
    shape(path([...upper, ...lower]), "#fffaf0", edge(1.6))
  );
}

const terrace = () =>
  put(
    `translate(${seat.x} ${seat.y - project(5, 5)[1]})`,
    block(
      { x0: -0.5, y0: -0.5, x1: tiles, y1: tiles, z: -84, height: 84 },
      "#fff6e2",
      down("#f6e4c0", "#d9b98c"),
      down("#a8806e", "#7d5a55"),
      edge(1.8),
    ),
    masonry(),
    balustrade(-0.5, 1.1, (y, z) => project(5.4, y, z), "#f3e2bf"),
    balustrade(3.9, 5.4, (y, z) => project(5.4, y, z), "#f3e2bf"),
    balustrade(-0.5, 5.4, (x, z) => project(x, 5.4, z), "#b6917c"),
    stairs(),
    cheek(1.04),
    cheek(3.7),
    floor(foot, -3, foot + 9, 9, low - 12, "#f3dcb2", edge(1.6)),
    floor(foot, 2, foot + 9, 3, low - 12, carpet),
  );

const town = () =>
  (
    [
      [-70, 0.7, jade],
      [60, 0.7, night],
      [170, 0.56, clay],
      [640, 0.66, jade],
      [720, 0.8, night],
      [850, 0.7, clay],
    ] as const
  )
    .map(([x, scale, ramp]) =>
      put(`translate(${x} 664) scale(${scale})`, facade(0, 0, 150, 2, ramp, mood, 0.45)),
    )
    .join("");

export function ascent(): string {
  const sky = (y: number, h: number, fill: string) => box(left, y, width, h, 0, fill);
  return put(
    `translate(${-left} ${top})`,
    sky(-top, 800 + top, down("#1f6f9e", "#57a9c4@24", "#a8dcd8@50", "#fff0c4@76", "#ffd9a0")),
    disc(400, 330, 420, glow("#fffdeaff", "#fff2bcb0@36", "#ffe9a800")),
    rays(),
    banks(
      [
        [-240, 380, 3.2],
        [-40, 330, 3.1],
        [470, 300, 3.3],
        [700, 350, 3],
        [140, 400, 2.9],
        [330, 380, 3.4],
        [560, 430, 2.6],
        [-120, 450, 3],
      ],
      "#fff3d4",
    ),
    put(`translate(${left} 60) scale(1.44 1)`, hills(560, 120, "#7fb9b8", "ascent")),
    town(),
    sky(600, 150, down("#fff3d000", "#fff3d0f0@60", "#fff3d0")),
    sky(740, 100, down("#fff3d0", "#ffe0b0")),
    terrace(),
    banks([
      [-240, 610, 2.4],
      [-128, 640, 2.3],
      [600, 560, 2.1],
      [430, 604, 2],
      [760, 600, 2.4],
      [548, 640, 2.5],
      [290, 668, 2.2],
      [-150, 560, 2.1],
      [430, 700, 2.6],
      [640, 720, 2.4],
      [230, 756, 2.6],
    ]),
    dust("ascent", 60, 130, 640, 560, 50),
  );
}

export const crowdSize = { left: 200, top: 400, width: 200, height: 170 };

/** People who have come to congratulate. They stand before the gate, and are drawn over the castle. */
export function crowd(): string {
  const [, corner] = project(5, 5);
  return put(
    `translate(${seat.x - crowdSize.left} ${seat.y - corner - crowdSize.top})`,
    // The carpet runs on to the steps of the castle.
    floor(4.86, 2, 5.52, 3, 0.5, carpet),
    bystander("福伯", project(4.25, 2.1, 8), 60),
    bystander("錢掌櫃", project(4.2, 2.95, 8), 56),
    bystander("小六子", project(4.9, 1.5, 2), 44),
  );
}
