import { box, line, put, shape } from "../draw";
import { ramps } from "../look";
import { type Design, lanterns, ridgeOf, rows } from "./Design";
import { stairs, terrace, water } from "./ground";
import { type House, house } from "./house";
import { onLeft, type Rect } from "./iso";
import {
  banner,
  blossom,
  boat,
  ginkgo,
  goodsPile,
  lion,
  pine,
  pot,
  rock,
  shadow,
  shield,
  stand,
  tree,
} from "./props";
import type { Bay } from "./walls";

const { gold, wood, cinnabar, paper, stone, night, jade, clay, rose, plum, sky, silver } = ramps;

/** The materials of a house in which nobody has lived for years. */
const neglected = {
  wall: ["#d8ccb0", "#b5a685", "#857557", "#4a3c28"],
  frame: ["#a08a76", "#74604f", "#4d3d32", "#2c211b"],
  tiles: ["#a39c8c", "#78705f", "#514a3e", "#2f2a23"],
  ridge: ["#b0a691", "#847a66", "#5a5244", "#332d25"],
} as const;

/** Tiles have fallen in, and one looks at the beams. */
const hole = (size: number) =>
  put(
    `scale(${size})`,
    shape("M-16 2L-9 -9L2 -7L9 -12L17 -3L12 6L3 5L-5 11z", "#1f1712", 'stroke="#3b3128" stroke-width="1.6"'),
    line("M-10 -6L-3 8M3 -8L8 5", "#5d4a38", 2.4),
  );

const weeds = () => {
  const blades = "M-7 0Q-9 -10 -13 -15M-3 0Q-3 -13 -5 -21M2 0Q3 -12 8 -20M6 0Q9 -8 14 -12";
  return shadow(9, 4) + line(blades, "#3f4420", 3.4) + line(blades, "#98a24e", 1.6);
};

const livedIn = [
  stand(4.2, 4.45, 8, pine()),
  stand(4.75, 0.6, 0, blossom(), 0.8),
  stand(4.78, 4.6, 0, pot(rose)),
];
const overgrown = [
  stand(1.95, 3.1, 92, hole(1.1)),
  stand(2.5, 1.9, 78, hole(0.8)),
  stand(2.9, 4.45, 62, hole(0.7)),
  stand(3.7, 0.9, 58, hole(0.6)),
  ...[
    [3.6, 1.9],
    [3.9, 3.8],
    [4.6, 1.2],
    [4.7, 3.7],
    [4.85, 2.5],
    [4.8, 0.5],
    [4.78, 4.7],
  ].map(([x = 0, y = 0], i) => stand(x, y, x < 4.5 ? 8 : 0, weeds(), 0.7 + (i % 3) * 0.2)),
  stand(4.2, 4.45, 8, tree(["#b9a47e", "#8d7a56", "#5f5038", "#382d1f"], "withered"), 0.8),
];

export const castle: Design = (level) => {
  const isLivedIn = level > 0;
  const rank = Math.max(0, level - 1);
  const style = isLivedIn
    ? { wall: paper, frame: cinnabar, tiles: [clay, night, jade, jade, gold][rank] ?? gold, ridge: gold }
    : neglected;
  const hall = (ground: Rect, z: number, storeys: House["storeys"], top: House["top"] = "ridge") =>
    house({ ground, z, ...style, storeys, top });
  const window: Bay = "window";
  const main = Array.from({ length: Math.min(3, 1 + Math.ceil(level / 2)) }, (_, i) => ({
    left: i ? rows([window], 4) : (["window", "gate", "gate", "window"] as Bay[]),
    right: rows([window], 3),
    height: i ? 42 : 60,
  }));
  return {
    size: [5, 5],
    body: [
      terrace({ x0: 0.15, y0: 0.15, x1: 4.5, y1: 4.85 }, 8),
      hall(
        { x0: 0.5, y0: 0.5, x1: 1.6, y1: 1.7 },
        8,
        [{ left: ["window", "window"], right: ["window"] }],
        "spire",
      ),
      terrace({ x0: 0.7, y0: 1, x1: 3.3, y1: 4 }, 18),
      hall({ x0: 0.95, y0: 1.2, x1: 2.75, y1: 3.8 }, 18, main),
      isLivedIn ? lanterns({ x0: 0, y0: 1.3, x1: 2.75, y1: 3.7 }, 18, 4) : "",
      hall({ x0: 0.6, y0: 4.05, x1: 3.6, y1: 4.6 }, 8, [
        { left: ["door"], right: rows([window], 4), height: 44 },
      ]),
      hall({ x0: 2.9, y0: 0.4, x1: 4.1, y1: 1.2 }, 8, [
        { left: ["door"], right: rows([window], 2), height: 44 },
      ]),
      stairs(4.5, 2.5, 8, 1.2),
      stand(4.25, 1.75, 8, lion(), 1.1),
      stand(4.25, 3.3, 8, lion(), 1.1),
      ...(isLivedIn ? livedIn : overgrown),
    ].join(""),
  };
};

/** Strips of paper across a door, and the red stamp of the office on them. */
const sealed = () => {
  const strips = "M-18 -14L18 14M18 -14L-18 14";
  return (
    line(strips, "#3b2414", 9) +
    line(strips, paper[0], 7) +
    box(-9, -9, 18, 18, 2, cinnabar[1], `stroke="${cinnabar[3]}" stroke-width="1.5"`) +
    line("M-5 -4H5M-5 1H5M0 -4V6", paper[0], 1.8)
  );
};

/** The bank, which is closed before its first day. */
export const bank: Design = (level) => {
  const ground = { x0: 0.7, y0: 0.65, x1: 2.9, y1: 3.35 };
  const isOpen = level > 0;
  const guarded: Bay = isOpen ? "bars" : "shutters";
  const storeys = Array.from({ length: level >= 3 ? 2 : 1 }, (_, i) => ({
    left: (i ? ["window", "window", "window"] : [guarded, "gate", guarded]) as Bay[],
    right: [guarded, guarded],
    height: i ? 44 : 62,
  }));
  return {
    size: [4, 4],
    body: [
      terrace({ x0: 0.2, y0: 0.2, x1: 3.5, y1: 3.8 }, 10),
      house({ ground, z: 10, wall: stone, frame: wood, tiles: gold, ridge: cinnabar, storeys }),
      onLeft(2.92, 2, 10, `<g transform="translate(0 -47)">${shield("coin", cinnabar, gold, 34)}</g>`),
      isOpen ? lanterns(ground, 10, 2) : onLeft(2.92, 2, 10, put("translate(0 -16)", sealed())),
      isOpen ? stand(3.2, 1, 10, goodsPile("ingots", gold, 32)) : "",
      isOpen ? stand(3.2, 3.1, 10, goodsPile("chest", clay, 32)) : "",
      stairs(3.5, 2, 10, 1),
      stand(3.8, 1.2, 0, lion(), 1.1),
      stand(3.8, 2.85, 0, lion(), 1.1),
      level >= 2 ? stand(3.4, 3.6, 10, ginkgo(), 0.7) : "",
    ].join(""),
  };
};

export const prison: Design = () => ({
  size: [4, 4],
  body: [
    terrace({ x0: 0.2, y0: 0.2, x1: 3.6, y1: 3.8 }, 8),
    house({
      ground: { x0: 0.6, y0: 0.6, x1: 3, y1: 3.3 },
      z: 8,
      wall: stone,
      frame: wood,
      tiles: [stone[2], "#6e6a68", "#47454a", "#29282e"],
      ridge: stone,
      manner: "bare",
      storeys: [{ left: ["bars", "gate", "bars"], right: ["bars", "bars", "bars"], height: 66 }],
    }),
    house({
      ground: { x0: 2.7, y0: 2.95, x1: 3.35, y1: 3.6 },
      z: 8,
      wall: stone,
      frame: wood,
      tiles: [stone[2], "#6e6a68", "#47454a", "#29282e"],
      ridge: stone,
      manner: "bare",
      top: "spire",
      eaves: 0.16,
      storeys: [{ left: ["bars"], right: ["bars"], height: 100 }],
    }),
    stand(3.75, 0.5, 0, banner("prison", night, silver)),
    stand(3.75, 1.2, 0, rock("prison", 0.6)),
  ].join(""),
});

export const temple: Design = (level) => {
  const storeys = Array.from({ length: level >= 4 ? 4 : 3 }, (_, i) => ({
    left: (i ? ["window", "window"] : ["window", "moon"]) as Bay[],
    right: ["window", "window"] as Bay[],
    height: i ? 30 : 54,
  }));
  return {
    size: [3, 3],
    body: [
      terrace({ x0: 0.15, y0: 0.15, x1: 2.75, y1: 2.85 }, 9),
      stand(0.5, 2.6, 9, pine(), 0.8),
      house({
        ground: { x0: 0.45, y0: 0.5, x1: 2.4, y1: 2.45 },
        z: 9,
        wall: paper,
        frame: cinnabar,
        tiles: plum,
        ridge: gold,
        top: "spire",
        storeys,
      }),
      stand(2.6, 1.5, 9, goodsPile("incense", jade, 28)),
    ].join(""),
  };
};

export const pier: Design = (level) => ({
  size: [4, 4],
  body: [
    water({ x0: 0.05, y0: 0.05, x1: 3.95, y1: 3.95 }, "pier"),
    terrace({ x0: 0.3, y0: 0.2, x1: 2, y1: 3.2 }, 12, clay),
    house({
      ground: { x0: 0.5, y0: 0.5, x1: 1.5, y1: 2.1 },
      z: 12,
      wall: paper,
      frame: wood,
      tiles: sky,
      ridge: ridgeOf(level),
      storeys: [{ left: ["open", "door"], right: ["window"], height: 50 }],
    }),
    stand(1.75, 2.6, 12, goodsPile("crate", clay, 30)),
    stand(1.3, 2.85, 12, goodsPile("jar", clay, 26)),
    stand(1.85, 0.6, 12, banner("ship", sky, clay)),
    stand(3, 1.7, 0, boat(), 1.2),
    level >= 4 ? stand(3.1, 3.2, 0, boat(), 0.8) : "",
  ].join(""),
});

/** The council's hall: a wide house under a round one. */
export const senate: Design = () => {
  const lower = { x0: 0.55, y0: 0.65, x1: 3.2, y1: 3.3 };
  const wide = rows(["window", "gate", "gate", "window"], 4);
  return {
    size: [4, 4],
    body: [
      terrace({ x0: 0.12, y0: 0.12, x1: 3.7, y1: 3.88 }, 8),
      terrace({ x0: 0.35, y0: 0.35, x1: 3.4, y1: 3.65 }, 18),
      house({
        ground: lower,
        z: 18,
        wall: paper,
        frame: cinnabar,
        tiles: plum,
        ridge: gold,
        top: "spire",
        storeys: [
          { left: wide, right: rows(["window"], 3), height: 62 },
          { left: rows(["window"], 4), right: rows(["window"], 3), height: 44 },
        ],
      }),
      lanterns(lower, 18, 4),
      stairs(3.7, 2, 8, 1.2),
      stand(3.55, 0.7, 8, goodsPile("incense", jade, 40)),
      stand(3.55, 3.3, 8, goodsPile("incense", jade, 40)),
    ].join(""),
  };
};
