import { drawing, line } from "../draw";
import type { Picture } from "../pictures/Picture";
import { floor, halfTile, path, project, type Rect } from "./iso";

/** Neighbours on the map: tiles at y−1, x+1, x−1, y+1. */
const sides = { y0: 1, x1: 2, x0: 4, y1: 8 } as const;

/** A dead end is named after the side away from its neighbour. */
const ends: Record<string, number> = { 1: 8, 8: 1, 2: 4, 4: 2 };

/** Which corners are paved as well, by road name. N is up, E left, W right and S down on the screen. */
const paved: Record<string, string> = {
  "3_1": "E",
  "5_1": "N",
  "10_1": "S",
  "12_1": "W",
  "7_1": "N",
  "7_2": "E",
  "7_3": "NE",
  "11_1": "E",
  "11_2": "S",
  "11_3": "ES",
  "13_1": "N",
  "13_2": "W",
  "13_3": "NW",
  "14_1": "W",
  "14_2": "S",
  "14_3": "WS",
  "15_1": "N",
  "15_2": "E",
  "15_3": "S",
  "15_4": "W",
  "15_5": "NE",
  "15_6": "ES",
  "15_7": "WS",
  "15_8": "NW",
  "15_9": "NES",
  "15_10": "EWS",
  "15_11": "NWS",
  "15_12": "NEW",
  "15_13": "NS",
  "15_14": "EW",
  "16": "NEWS",
};

/** The names of all roads: by their open sides, and from `paved` where there are several looks. */
export const roadNames: readonly string[] = [...Array(16).keys()].map(String).concat(Object.keys(paved));

const corners: Record<string, readonly [side: keyof typeof sides, other: keyof typeof sides]> = {
  N: ["x0", "y0"],
  E: ["x1", "y0"],
  W: ["x0", "y1"],
  S: ["x1", "y1"],
};

const margin = 0.14;
const [stone, joint, curb, dark] = ["#e4d2ab", "#c4a878", "#b99768", "#8a6b45"];

/** One tile of road: open towards its neighbours, edged with curb stones elsewhere. */
export function road(name: string): Picture {
  const [base = "0"] = name.split("_");
  const mask = base === "16" ? 15 : (ends[base] ?? Number(base));
  const open = (side: keyof typeof sides) => (mask & sides[side]) !== 0;
  const field: Rect = {
    x0: open("x0") ? 0 : margin,
    y0: open("y0") ? 0 : margin,
    x1: open("x1") ? 1 : 1 - margin,
    y1: open("y1") ? 1 : 1 - margin,
  };
  const { x0, y0, x1, y1 } = field;
  const edges = {
    x0: path([project(x0, y0), project(x0, y1)], false),
    x1: path([project(x1, y0), project(x1, y1)], false),
    y0: path([project(x0, y0), project(x1, y0)], false),
    y1: path([project(x0, y1), project(x1, y1)], false),
  };
  const closed = (Object.keys(sides) as (keyof typeof sides)[])
    .filter((side) => !open(side))
    .map((side) => edges[side]);
  const notches = Object.entries(corners)
    .filter(([corner, [side, other]]) => open(side) && open(other) && !paved[name]?.includes(corner))
    .map(([, [side, other]]) => {
      const [x, y] = [side === "x0" ? 0 : 1 - margin, other === "y0" ? 0 : 1 - margin];
      return floor(x, y, x + margin, y + margin, 0, curb, `stroke="${dark}" stroke-width="1"`);
    });
  const joints = [
    path([project(0.5, y0), project(0.5, y1)], false),
    path([project(x0, 0.28), project(0.5, 0.28)], false),
    path([project(x0, 0.78), project(0.5, 0.78)], false),
    path([project(0.5, 0.5), project(x1, 0.5)], false),
  ];
  const body =
    floor(x0, y0, x1, y1, 0, stone, `stroke="${stone}" stroke-width="1"`) +
    floor(0.52, Math.max(y0, 0.02), Math.min(x1, 0.98), 0.48, 0, "#eddcb8") +
    floor(Math.max(x0, 0.02), 0.3, 0.48, 0.76, 0, "#dac596") +
    line(joints.join(""), joint, 1.4) +
    line(closed.join(""), dark, 5) +
    line(closed.join(""), "#d8bd8c", 2.6, 'transform="translate(0 -1)"') +
    notches.join("");
  const { width, height } = halfTile;
  return {
    width: 2 * width,
    height: 2 * height,
    svg: drawing(2 * width, 2 * height, body, `${-width} 0 ${2 * width} ${2 * height}`),
  };
}
