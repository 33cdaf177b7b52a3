// Outside the estate when the lamps are lit: a town of streets and gardens on both sides of a canal. The ground comes in
// three pictures, each house in one of its own, since it is a button.
import { blur, dice, disc, down, glow, line, oval, pick, put } from "../draw";
import { junk } from "../figures/effects/things";
import { atHour, type Hour, lightsOf } from "../hour";
import { ramps } from "../look";
import type { Picture } from "../pictures/Picture";
import { cut } from "../pictures/sheet";
import { anyHouse, feastHall, fencing, grocer, guildHall, office } from "../town/businesses";
import { bridge, canal, quay } from "../town/canal";
import type { Thing } from "../town/courts";
import { lanterns, type Structure } from "../town/Design";
import { cityGate, gateway } from "../town/gardens";
import { stairs, terrace } from "../town/ground";
import { house } from "../town/house";
import { floor, grow, halfTile, project, type Rect } from "../town/iso";
import { castle, senate, temple } from "../town/landmarks";
import { castShadow, paving, type Slabs } from "../town/paving";
import {
  banner,
  blossom,
  boat,
  ginkgo,
  goodsPile,
  lampPost,
  lion,
  pine,
  pot,
  stall,
  stand,
  tree,
  willow,
} from "../town/props";
import { ruin } from "../town/ruin";

const { gold, rose, leaf, plum, paper, cinnabar, jade, clay, sky } = ramps;
const thin = 'stroke="#3a1c12" stroke-width="1.2" stroke-linejoin="round"';

/** The sun is down; what is lit from inside keeps its colour. */
const dusk: Hour = {
  light: [0.62, 0.6, 0.9],
  shade: "#1c1a5e",
  depth: 0.34,
  glow: "#ffb49a",
  warmth: 0.2,
};
/** The last light is on the houses. */
const afterglow: Hour = {
  light: [0.92, 0.78, 0.88],
  shade: "#2a1a5e",
  depth: 0.22,
  glow: "#ffc08a",
  warmth: 0.22,
};

const SCALE = 1.1;
/** Edge of a plot with the street beside it, and the street alone, in tiles. */
const PLOT = 6;
const STREET = 1.7;
/** From one column of houses to the next, which stands half a row lower. */
export const column = PLOT * halfTile.width * SCALE;
const row = PLOT * halfTile.height * SCALE;
const TOP = 164;

export const width = 3 * column;
export const height = 1624;

/** All houses have the same frame; its foot is the middle of the plot. */
export const houseFrame = { width: 460, height: 560, x: 230, y: 390 } as const;

/** Houses of the town begin with their lawn, which has no place here. */
const LAWN = /^<path[^>]*>/;
const noLawn = floor(0, 0, 0.01, 0.01, 0, "none");

interface Site {
  column: number;
  row: number;
  design: Structure;
  scale?: number;
}

/** The harbour, whose ship lies on the canal. */
function harbour(): Structure {
  const ground = { x0: 0.7, y0: 0.6, x1: 2.7, y1: 2.9 };
  return {
    size: [4, 4],
    body: [
      noLawn,
      terrace({ x0: 0.2, y0: 0.1, x1: 3.8, y1: 3.9 }, 12),
      house({
        ground,
        z: 12,
        wall: paper,
        frame: cinnabar,
        tiles: sky,
        ridge: gold,
        eaves: 0.34,
        storeys: [
          { left: ["counter", "gate", "counter"], right: ["window", "window"], height: 62 },
          { left: ["window", "window", "window"], right: ["window", "window"], height: 44 },
        ],
      }),
      lanterns(ground, 12, 4),
      stand(3.3, 0.5, 12, banner("ship", sky, clay), 1.2),
      stand(3.3, 1.5, 12, goodsPile("crate", clay, 34)),
      stand(3.4, 3.3, 12, goodsPile("jar", clay, 34)),
      stand(2.4, 3.5, 12, goodsPile("silk", rose, 32)),
      stand(2.6, 5.05, -6, junk(0.2), 1.35),
    ].join(""),
  };
}

function market(): Structure {
  const { body } = grocer(4, "market");
  return {
    size: [4, 4],
    body: [
      noLawn,
      body.replace(LAWN, ""),
      stand(0.7, 3.4, 0, stall(jade, "tea", jade), 1.15),
      stand(3.4, 0.9, 0, stall(cinnabar, "peony", rose), 1.15),
      stand(2.2, 3.5, 0, stall(gold, "jar", clay), 1.15),
      stand(3.4, 2.5, 0, stall(plum, "silk", plum), 1.15),
    ].join(""),
  };
}

/** A triumphal gate on its terrace. */
function plaza(): Structure {
  const guards = [0.9, 3.1].map((y) => stand(3.3, y, 14, lion(), 1.3));
  return {
    size: [4, 4],
    body: [
      noLawn,
      terrace({ x0: 0.1, y0: 0.1, x1: 3.9, y1: 3.9 }, 7),
      terrace({ x0: 0.5, y0: 0.5, x1: 3.5, y1: 3.5 }, 14),
      stand(0.9, 0.9, 14, ginkgo(), 1.1),
      put(`translate(${project(1, -0.3, 14).join(" ")}) scale(1.45)`, gateway(5, "plaza").body),
      stairs(3.9, 2, 7, 1.6),
      ...guards,
    ].join(""),
  };
}

/** By the number of the button. */
export const sites: Readonly<Record<number, Site>> = {
  0: { column: 1, row: 1, design: castle(6, "manor"), scale: 0.92 },
  1: { column: 3, row: 1, design: temple(2, "ranks"), scale: 1.3 },
  8: { column: 7, row: 1, design: senate(5, "senate"), scale: 1.1 },
  12: { column: 5, row: 1, design: ruin(5, "ruin"), scale: 1.5 },
  5: { column: 6, row: 2, design: guildHall(5, "guild"), scale: 1.4 },
  4: { column: 4, row: 2, design: harbour() },
  2: { column: 2, row: 2, design: feastHall(5, "feast"), scale: 1.4 },
  6: { column: 8, row: 2, design: fencing(6, "war"), scale: 1.35 },
  3: { column: 7, row: 3, design: market() },
  7: { column: 3, row: 3, design: cityGate(5, "travel"), scale: 1.15 },
  10: { column: 5, row: 3, design: plaza() },
  9: { column: 1, row: 3, design: office(6, "inspection"), scale: 1.18 },
};

/** Where the middle of a site lies in the whole scene. */
export const placeOf = ({ column: x, row: y }: Site) => ({ x: x * column, y: TOP + (y + 1) * row });

const drawn = ({ design, scale = 1 }: Site) => {
  const [w, h] = design.size;
  const [x, y] = project(w / 2, h / 2);
  return put(`scale(${scale * SCALE}) translate(${-x} ${-y})`, design.body.replace(LAWN, ""));
};

export function suburbHouse(index: number): Picture | undefined {
  const site = sites[index];
  const { width: w, height: h, x, y } = houseFrame;
  return site && cut(w, h, put(`translate(${x} ${y})`, byLamps(drawn(site), afterglow)), 1, 100);
}

/** A drawing at an hour, with the light that its windows and lanterns shed. */
function byLamps(body: string, hour: Hour): string {
  const lights = lightsOf(body);
  const shed = (radius: number, share: number) => `<g opacity="${share}" ${blur(radius)}>${lights}</g>`;
  return `${atHour(body, hour)}<g style="mix-blend-mode:screen">${shed(14, 0.5)}${shed(4, 0.6)}</g>`;
}

const sandstone: Slabs = {
  tones: ["#ecdcb8", "#e4d2a8", "#f1e4c4", "#dccaa0"],
  joint: "#b79d72",
  size: 0.85,
};
const plotStone: Slabs = { tones: ["#d9c8a6", "#cfbd98", "#e2d3b4", "#c6b48e"], joint: "#a08a62", size: 0.6 };

const plotAt = (x: number, y: number): Rect => {
  const [i, j] = [(y - x) / 2, (y + x) / 2];
  const half = STREET / 2;
  return { x0: i * PLOT + half, y0: j * PLOT + half, x1: (i + 1) * PLOT - half, y1: (j + 1) * PLOT - half };
};

function lawn({ x0, y0, x1, y1 }: Rect, seed: string): string {
  const roll = dice(seed);
  const tufts = Array.from({ length: 26 }, () => {
    const [x, y] = project(x0 + 0.3 + roll() * (x1 - x0 - 0.6), y0 + 0.3 + roll() * (y1 - y0 - 0.6));
    const blades = line(
      `M${x - 5} ${y - 8}L${x} ${y}L${x + 1} ${y - 11}M${x} ${y}L${x + 7} ${y - 7}`,
      leaf[2],
      1.8,
    );
    return roll() < 0.4
      ? blades + disc(x + 2, y - 10, 3, pick([paper[0], gold[1], rose[1]], roll()))
      : blades;
  });
  return floor(x0, y0, x1, y1, 0, down("#a9c96a", "#7fab50"), thin) + tufts.join("");
}

const isSite = (x: number, y: number) =>
  Object.values(sites).some((site) => site.column === x && site.row === y);

const prop = (x: number, y: number, body: string, scale = 1.1): Thing => ({
  depth: x + y,
  body: stand(x, y, 0, body, scale),
});

/** What grows where nobody has built. */
function grove(plot: Rect, seed: string): Thing[] {
  const roll = dice(seed);
  const kinds = [tree(leaf, seed), blossom(), pine(), willow(), ginkgo()];
  return [
    [0.7, 1.5],
    [2, 0.8],
    [1.2, 3.3],
    [3.5, 1.5],
    [3.2, 3],
  ].map(([x = 0, y = 0]) => prop(plot.x0 + x, plot.y0 + y, pick(kinds, roll()), 1.15 + roll() * 0.35));
}

/** Whether a neighbour's house stands on a plot. These houses stand behind those that can be entered. */
const isTaken = (x: number, y: number) => y < 1 && x % 4 < 2;

/** A house of the town that can't be entered. */
function neighbour({ x0, y0, x1, y1 }: Rect, seed: string): Thing {
  const { body } = anyHouse(dice(seed)())(5, seed);
  return {
    depth: (x0 + x1 + y0 + y1) / 2,
    body: put(`translate(${project(x0 + 0.2, y0 + 0.2).join(" ")}) scale(1.25)`, body.replace(LAWN, "")),
  };
}

/** The canal takes the place of the street behind the fourth line of plots. */
const CANAL = 4;
const water: Rect = { x0: -40, x1: 20, y0: CANAL * PLOT - 1.05, y1: CANAL * PLOT + 1.05 };

/** Columns and rows of the plots that reach into a picture. */
function plotsAround(from: number) {
  const found: { x: number; y: number; plot: Rect; seed: string }[] = [];
  for (let y = -2; y <= 7; y++) {
    for (let x = from - 1; x <= from + 4; x++) {
      if ((x + y) % 2 === 0) found.push({ x, y, plot: plotAt(x, y), seed: `plot${x}|${y}` });
    }
  }
  return found;
}
type Plots = ReturnType<typeof plotsAround>;

function ground(plots: Plots): string {
  const streets = plots.map(({ plot, seed }) => paving(grow(plot, STREET / 2), sandstone, `${seed}street`));
  const fields = plots.map(({ x, y, plot, seed }) =>
    isSite(x, y)
      ? floor(plot.x0, plot.y0, plot.x1, plot.y1, 0, "#a98f66", thin) +
        paving(grow(plot, -0.1), plotStone, seed) +
        castShadow(grow(plot, -0.7), 150)
      : lawn(plot, seed),
  );
  // The sky's last red lies on the water.
  const shine = floor(
    water.x0,
    water.y0 + 1.2,
    water.x1,
    water.y1 - 0.2,
    -12,
    "#ffc4a0",
    `opacity=".34" ${blur(7)}`,
  );
  return [...streets, ...fields, canal(water, "suburb"), shine].join("");
}

/** Street lamps at the corners of the plots. */
const lamps = (plots: Plots) =>
  plots
    .filter(({ x, y }) => (x + y) / 2 !== CANAL - 1 && !isTaken(x, y + 2))
    .map(({ plot }) => [plot.x1 + 0.3, plot.y1 + 0.3] as const);

function things(plots: Plots): Thing[] {
  const bridges = [-2, 0, 2].map((i): Thing => {
    const x = i * PLOT;
    const span = { x0: x - 0.7, x1: x + 0.7, y0: water.y0 - 0.5, y1: water.y1 + 0.5 };
    return { depth: x + CANAL * PLOT, body: bridge(span) };
  });
  const boats = [-15.5, -9, -3.4, 3.2].map(
    (x): Thing => ({
      depth: x + CANAL * PLOT - 1,
      body: stand(x, CANAL * PLOT + 0.1, -8, boat(), 1.1),
    }),
  );
  return [
    ...bridges,
    ...boats,
    ...lamps(plots).map(([x, y]) => prop(x, y, lampPost(), 1.25)),
    ...plots.flatMap(({ x, y, plot, seed }) => {
      if (isSite(x, y)) return [];
      return isTaken(x, y) ? [neighbour(plot, seed)] : grove(plot, seed);
    }),
    ...plots
      .filter(({ x, y }) => (x + y) / 2 !== CANAL)
      .map(({ plot, seed }) =>
        prop(plot.x1 + 0.15, plot.y0 + 0.2, pot(pick([rose, gold, plum], dice(seed)())), 1.1),
      ),
  ];
}

const lamplight = ([x, y]: readonly [number, number]) => {
  const [px, py] = project(x, y);
  return (
    oval(px + 14, py, 92, 56, glow("#ffcf7ab0", "#ffb05a40@50", "#ffa04a00")) +
    disc(px + 15, py - 42, 26, glow("#fff0b0e0", "#ffc06a50@45", "#ffa04a00"))
  );
};

/** One of the pictures of the ground, from left to right. */
export function suburb(index: number): Picture {
  const from = index * 3;
  const plots = plotsAround(from);
  const standing = things(plots)
    .sort((a, b) => a.depth - b.depth)
    .map(({ body }) => body);
  const quays = [water.y0 - 0.34, water.y1].map((y) => quay(water.x0, water.x1, y));
  return cut(
    width,
    height,
    put(
      `translate(${-from * column} ${TOP}) scale(${SCALE})`,
      atHour([ground(plots), ...quays].join(""), dusk),
      byLamps(standing.join(""), dusk),
      `<g style="mix-blend-mode:screen">${lamps(plots).map(lamplight).join("")}</g>`,
    ),
  );
}
