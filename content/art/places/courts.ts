// The inner estate after the rain: courts of wet stone side by side, each with its house. It is three screens wide and
// made of three pictures that join.
import { box, dice, disc, down, glow, line, oval, pick, put, shape } from "../draw";
import { atHour, type Hour } from "../hour";
import { type Ramp, ramps } from "../look";
import type { MotifName } from "../motifs";
import type { Picture } from "../pictures/Picture";
import { cut } from "../pictures/sheet";
import { draper, feastHall, school } from "../town/businesses";
import { court, COURT as S, type Thing, wall, wetStone } from "../town/courts";
import { lanterns, rows, type Structure } from "../town/Design";
import { pavilion } from "../town/gardens";
import { stairs, terrace } from "../town/ground";
import { type House, house } from "../town/house";
import { floor, halfTile, onLeft, path, project, type Rect } from "../town/iso";
import { castShadow, fishPond, petals, puddle } from "../town/paving";
import {
  bamboo,
  blossom,
  ginkgo,
  goodsPile,
  lampPost,
  lion,
  pine,
  pot,
  rock,
  shield,
  stand,
  tree,
  willow,
} from "../town/props";
import type { Bay } from "../town/walls";

const { gold, cinnabar, jade, paper, rose, plum, leaf, wood, clay, sky } = ramps;
const thin = 'stroke="#3a1c12" stroke-width="1.2" stroke-linejoin="round"';

/** Clear, cool shades, light without heat. */
const afterRain: Hour = {
  light: [1.01, 1, 1],
  shade: "#20205e",
  depth: 0.16,
  glow: "#fffdf0",
  warmth: 0.05,
};

const SCALE = 0.93;
/** From the middle of one court to that of the next. */
export const width = Math.round(2 * S * halfTile.width * SCALE);
export const height = 1624;
/** Where the upper corner of the main courts lies. */
const TOP = 517;

const marble: Ramp = ["#fbfaf6", "#dcdee0", "#a4abb6", "#57514a"];

const prop = (x: number, y: number, body: string, scale = 1): Thing => ({
  depth: x + y,
  body: stand(x, y, 0, body, scale),
});

/** Places a house of the town, without the lawn that it brings along. */
const set = ({ body, size: [w, h] }: Structure, x: number, y: number): Thing => ({
  depth: x + y + (w + h) / 2,
  body: put(`translate(${project(x, y).join(" ")})`, body.replace(/^<path[^>]*>/, "")),
});

interface Hall extends Pick<House, "top"> {
  tiles: Ramp;
  frame?: Ramp;
  sign: MotifName;
  goods: Ramp;
  storeys: number;
  /** On both sides of its steps. */
  guards: string;
}

/** The great house of a court, on two terraces. */
function hall({ tiles, frame = cinnabar, sign, goods, storeys, guards, top }: Hall): Structure {
  const window: Bay = "window";
  const ground = top ? { x0: 0.9, y0: 1.3, x1: 3.7, y1: 4.7 } : { x0: 1, y0: 0.9, x1: 3.5, y1: 5.1 };
  return {
    size: [6, 6],
    body: [
      floor(0, 0, 0.01, 0.01, 0, "none"),
      terrace({ x0: 0.2, y0: 0.1, x1: 5, y1: 5.9 }, 9, marble),
      terrace({ x0: 0.5, y0: 0.4, x1: 4.3, y1: 5.6 }, 22, marble),
      house({
        ground,
        z: 22,
        wall: paper,
        frame,
        tiles,
        ridge: gold,
        eaves: 0.36,
        top,
        storeys: Array.from({ length: storeys }, (_, i) => ({
          left: i ? rows([window], 5) : ["window", "gate", "gate", "gate", "window"],
          right: rows([window], 3),
          height: i ? 48 : 72,
        })),
      }),
      lanterns(ground, 22, 6),
      onLeft(ground.x1 + 0.06, 3, 22, put("translate(0 -60)", shield(sign, frame, goods, 42))),
      stairs(4.3, 3, 22, 1.7),
      stairs(5, 3, 9, 2.1),
      stand(3.9, 0.95, 22, goodsPile("incense", jade, 38)),
      stand(3.9, 5.05, 22, goodsPile("incense", jade, 38)),
      stand(4.75, 1.4, 9, guards, 1.35),
      stand(4.75, 4.6, 9, guards, 1.35),
    ].join(""),
  };
}

/** A smaller house on one terrace, round above. */
function tower(tiles: Ramp): Structure {
  const windows: Bay[] = ["window", "window"];
  return {
    size: [3, 3],
    body: [
      floor(0, 0, 0.01, 0.01, 0, "none"),
      terrace({ x0: 0.1, y0: 0.1, x1: 2.9, y1: 2.9 }, 12, marble),
      house({
        ground: { x0: 0.55, y0: 0.55, x1: 2.4, y1: 2.4 },
        z: 12,
        wall: paper,
        frame: cinnabar,
        tiles,
        ridge: gold,
        eaves: 0.34,
        top: "spire",
        storeys: [
          { left: ["window", "moon", "window"], right: windows, height: 60 },
          { left: windows, right: windows, height: 44 },
        ],
      }),
      stairs(2.9, 1.5, 12, 1.1),
    ].join(""),
  };
}

function carpet(): string {
  const diamonds = [6, 6.9, 7.8].map((x) => {
    const [px, py] = project(x + 0.2, 3.5);
    return put(
      `translate(${px} ${py}) scale(1 .75)`,
      shape("M0 -16L16 0L0 16L-16 0z", gold[1]),
      shape("M0 -9L9 0L0 9L-9 0z", cinnabar[1]),
    );
  });
  return (
    floor(5.4, 2.6, 8.9, 4.4, 0, cinnabar[2], thin) +
    floor(5.45, 2.76, 8.85, 4.24, 0, "none", `stroke="${gold[1]}" stroke-width="2.5"`) +
    diamonds.join("")
  );
}

/** A main court and what belongs to it; places are counted from its upper corner. */
interface View {
  hall: Structure;
  /** The houses in the courts before it, to the left and to the right. */
  left: Structure;
  right: Structure;
  /** Trees at the corners of the court. */
  trees: readonly [left: string, right: string];
  flat?: string;
  things?: readonly Thing[];
}

const views: readonly View[] = [
  {
    hall: hall({
      tiles: leaf,
      frame: wood,
      sign: "bone",
      goods: clay,
      storeys: 1,
      guards: rock("stable", 0.8),
    }),
    left: pavilion(4, "lake"),
    right: draper(6, "weave"),
    trees: [willow(), tree(leaf, "stable")],
  },
  {
    hall: hall({ tiles: gold, sign: "lotus", goods: gold, storeys: 2, guards: lion() }),
    left: school(5, "school"),
    right: tower(rose),
    trees: [blossom(), pine()],
    flat: carpet(),
  },
  {
    hall: hall({ tiles: cinnabar, sign: "heart", goods: rose, storeys: 2, guards: pot(rose), top: "spire" }),
    left: feastHall(6, "guests"),
    right: pavilion(5, "view"),
    trees: [ginkgo(), blossom()],
    flat: carpet(),
  },
];

/** A lawn within a path, with flowers. */
function garden(x: number, y: number): string {
  const roll = dice("lawn");
  const tufts = Array.from({ length: 70 }, () => {
    const [px, py] = project(x + 1.5 + roll() * (S - 3), y + 1.5 + roll() * (S - 3));
    const blades = line(
      `M${px - 5} ${py - 8}L${px} ${py}L${px + 1} ${py - 11}M${px} ${py}L${px + 7} ${py - 7}`,
      leaf[2],
      1.8,
    );
    return roll() < 0.4
      ? blades + disc(px + 2, py - 10, 3, pick([paper[0], gold[1], rose[1], plum[0]], roll()))
      : blades;
  });
  return (
    court(x, y, wetStone, "garden") +
    floor(x + 1.3, y + 1.3, x + S - 1.3, y + S - 1.3, 0, down("#a9c96a", "#7fab50"), thin) +
    tufts.join("")
  );
}

const leftPlot = [S + 0.9, S - 5.2] as const;
const rightPlot = [S - 5.1, S + 0.9] as const;
const under = (x: number, y: number, w: number, h: number): Rect => ({ x0: x, y0: y, x1: x + w, y1: y + h });

const flat = ({ flat: own = "" }: View) =>
  own +
  fishPond({ x0: S - 1.6, y0: S + 1.2, x1: S - 0.6, y1: S + 4.6 }) +
  puddle(6.4, 7.9, 44, "p1") +
  puddle(8.7, 7.3, 26, "p2") +
  puddle(2.2, 7.4, 30, "p3") +
  puddle(S + 4.9, S - 4.6, 30, "p5") +
  puddle(S + 3, S + 2.6, 40, "p6") +
  petals(1.4, 8.2, 90, 60) +
  petals(S - 0.6, S + 1.2, 80, 46) +
  petals(S + 3, S + 1.6, 90, 50) +
  petals(6.6, 7.4, 130, 26) +
  castShadow(under(1.3, 1.3, 4, 4.8), 190) +
  castShadow(under(leftPlot[0] + 0.5, leftPlot[1] + 0.5, 2, 2), 120) +
  castShadow(under(rightPlot[0] + 0.5, rightPlot[1] + 0.5, 2, 2), 120);

const standing = ({ hall: great, left, right, trees, things = [] }: View): Thing[] => [
  ...wall({ along: "y", at: 0, from: 0, to: S }),
  ...wall({ along: "x", at: 0, from: 0, to: S }),
  ...wall({ along: "y", at: S, from: 0, to: S, gate: 6.9 }),
  ...wall({ along: "x", at: S, from: 0, to: S, gate: 6.9 }),
  ...wall({ along: "x", at: S, from: S, to: S + 6 }),
  ...wall({ along: "y", at: S, from: S, to: S + 6 }),
  { ...set(great, 0.5, 0.5), depth: 6.4 },
  set(left, ...leftPlot),
  set(right, ...rightPlot),
  prop(0.9, 7.7, trees[0], 1.5),
  prop(7.8, 0.9, trees[1], 1.5),
  prop(8.5, 3, pot(rose), 1.4),
  prop(3, 8.6, pot(gold), 1.4),
  prop(8.6, 8.6, lampPost(), 1.2),
  prop(6.6, 1, pot(plum), 1.2),
  prop(0.9, 6.6, pot(rose), 1.2),
  prop(S + 4.8, S - 1.2, bamboo(), 1.5),
  prop(S + 0.9, S - 1, bamboo(), 1.2),
  prop(S - 1.1, S + 4.9, willow(), 1.5),
  prop(S - 0.9, S + 1, blossom(), 1.25),
  prop(S + 1.5, S + 1.5, rock("lake", 1.9)),
  prop(S + 2.5, S + 1.2, blossom(), 1.4),
  prop(S + 1.1, S + 2.7, ginkgo(), 1.2),
  prop(S + 3.4, S + 3.6, pine(), 1.4),
  prop(S + 5.6, S + 2.4, blossom(), 1.5),
  prop(S + 2.6, S + 6, willow(), 1.5),
  prop(S + 6.4, S + 6.2, ginkgo(), 1.5),
  prop(S + 7.4, S + 4.2, rock("garden", 1.4)),
  prop(S + 4.6, S + 7.6, tree(leaf, "garden"), 1.5),
  ...things,
];

/** The neighbours' houses, under a veil, so that they don't draw the eye away from the player's own. */
const behind = (): Thing[] => [
  ...wall({ along: "y", at: 0, from: -S, to: 0 }),
  ...wall({ along: "x", at: 0, from: -S, to: 0 }),
  set(tower(jade), -4.5, 1.6),
  set(tower(plum), 1.5, -4.4),
  {
    ...set(hall({ tiles: sky, sign: "scroll", goods: gold, storeys: 2, guards: pot(gold) }), -7.6, -7.6),
    depth: -8,
  },
  prop(-1.6, -6.4, blossom(), 1.5),
  prop(-6.4, -1.4, pine(), 1.5),
  prop(-1.2, 0.9, tree(leaf, "q"), 1.2),
  prop(0.9, -1, ginkgo(), 1.2),
  prop(-1, 6, willow(), 1.2),
  prop(5.6, -1.2, tree(leaf, "w"), 1.3),
];

/** One of the three pictures, from left to right. */
export function courts(index: number): Picture {
  const ground: string[] = [];
  for (let row = -3; row <= 4; row++) {
    for (let column = -3; column <= 3; column++) {
      if ((row + column) % 2) continue;
      const [i, j] = [(row - column) / 2, (row + column) / 2];
      ground.push(row === 2 ? garden(i * S, j * S) : court(i * S, j * S, wetStone, `row${row}`));
    }
  }
  const near = [index - 1, index, index + 1];
  const aside = (at: number, body: string) =>
    at === index ? body : put(`translate(${(at - index) * 2 * S * halfTile.width} 0)`, body);
  const shown = near.flatMap((at) => {
    const view = views[at] ?? views[at < 0 ? 2 : 0];
    return view ? [{ at, view }] : [];
  });
  const sorted = (things: { at: number; thing: Thing }[]) =>
    things
      .sort((a, b) => a.thing.depth - b.thing.depth)
      .map(({ at, thing }) => aside(at, thing.body))
      .join("");
  const veil = path(
    [...near, index + 2].flatMap((at) => {
      const x = (at - index) * 2 * S * halfTile.width;
      return [
        [x - S * halfTile.width, S * halfTile.height],
        [x, 0],
      ] as const;
    }),
    false,
  );
  const scene = [
    ...ground,
    ...shown.map(({ at, view }) => aside(at, flat(view))),
    sorted(near.flatMap((at) => behind().map((thing) => ({ at, thing })))),
    `<g style="mix-blend-mode:multiply">${shape(`${veil}L1600 -700L-1600 -700z`, "#a7a3dc")}</g>`,
    shape(`${veil}L1600 -700L-1600 -700z`, "#c3cfee", 'opacity=".22"'),
    sorted(shown.flatMap(({ at, view }) => standing(view).map((thing) => ({ at, thing })))),
  ].join("");
  return cut(
    width,
    height,
    put(`translate(${width / 2} ${TOP}) scale(${SCALE})`, atHour(scene, afterRain)) +
      `<g style="mix-blend-mode:soft-light">${box(0, 0, width, height, 0, down("#fff3c8d0", "#ffffff18@42", "#3a2a8aa0"))}</g>` +
      `<g style="mix-blend-mode:soft-light">${oval(width / 2, 740, 340, 300, glow("#fff6d0c0", "#fff0b850@55", "#fff0b800"))}</g>`,
  );
}
