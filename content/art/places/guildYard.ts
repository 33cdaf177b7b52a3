// The yard of a guild at nightfall: around the seal in its middle stands a house for each of its affairs.
import { box, disc, line, oval, put, shape } from "../draw";
import { ramps } from "../look";
import { motifs } from "../motifs";
import type { Picture } from "../pictures/Picture";
import { apothecary, brewery, draper, escort, grocer, jeweller, riverInn, smithy } from "../town/businesses";
import type { Thing } from "../town/courts";
import { wall } from "../town/courts";
import { lanterns, rows, type Structure } from "../town/Design";
import { stairs, terrace, water } from "../town/ground";
import { house } from "../town/house";
import { floor, grow, onLeft, project, type Rect } from "../town/iso";
import { pier } from "../town/landmarks";
import { paving } from "../town/paving";
import {
  blossom,
  ginkgo,
  goodsPile,
  lampPost,
  lion,
  pine,
  pot,
  shield,
  stand,
  tree,
  willow,
} from "../town/props";

import { byLamplight, cord, lawn, prop, set, standing, type View, veil } from "./nightTown";

const { gold, cinnabar, wood, jade, stone, night, paper, rose } = ramps;
const thin = 'stroke="#3a1c12" stroke-width="1.2" stroke-linejoin="round"';

export const width = 1400;
export const height = 1624;
const view: View = { width, height, left: 700, top: 512, scale: 1.16 };
/** Edge of the yard in tiles. */
const SIZE = 12.4;
const yard: Rect = { x0: 0, y0: 0, x1: SIZE, y1: SIZE };

const hall: Structure = (() => {
  const ground = { x0: 1, y0: 0.9, x1: 3.7, y1: 5.1 };
  const guards = [1.5, 4.5].map((y) => stand(5, y, 10, lion(), 1.35));
  const censers = [1, 5].map((y) => stand(4.1, y, 24, goodsPile("incense", jade, 40)));
  return {
    size: [6, 6],
    body: [
      terrace({ x0: 0.2, y0: 0.2, x1: 5.2, y1: 5.8 }, 10),
      terrace({ x0: 0.5, y0: 0.5, x1: 4.5, y1: 5.5 }, 24),
      house({
        ground,
        z: 24,
        wall: paper,
        frame: cinnabar,
        tiles: jade,
        ridge: gold,
        eaves: 0.34,
        storeys: [
          { left: ["window", "gate", "gate", "gate", "window"], right: rows(["window"], 3), height: 72 },
          { left: rows(["window"], 5), right: rows(["window"], 3), height: 48 },
        ],
      }),
      lanterns(ground, 24, 6),
      onLeft(3.74, 3, 24, put("translate(0 -58)", shield("abacus", cinnabar, gold, 40))),
      stairs(4.5, 3, 24, 1.6),
      stairs(5.2, 3, 10, 2),
      ...censers,
      ...guards,
    ].join(""),
  };
})();

const sheetsOfNews = [
  [12, -68, 24, 34],
  [41, -70, 22, 28],
  [68, -66, 22, 36],
] as const;

/** A board on posts under a little roof, with papers pinned to it. */
export const notices: Structure = {
  size: [3, 3],
  body: [
    terrace({ x0: 0.4, y0: 0.3, x1: 2.5, y1: 2.7 }, 6),
    onLeft(
      1.4,
      0.5,
      6,
      ...[-4, 96].map((x) => box(x, -92, 9, 92, 1, cinnabar[2], thin)),
      box(2, -78, 98, 58, 2, "#6b3a22", thin),
      box(7, -73, 88, 48, 1, "#d9b27a", thin),
      ...sheetsOfNews.map(
        ([x, y, w, h]) =>
          box(x, y, w, h, 1, "#fff6dc", thin) +
          line(
            `M${x + 4} ${y + 8}h${w - 8}M${x + 4} ${y + 14}h${w - 8}M${x + 4} ${y + 20}h10`,
            "#8a5a34",
            1.6,
          ),
      ),
      disc(28, -40, 4, "#d64a34"),
      disc(82, -36, 4, "#d64a34"),
    ),
    house({
      ground: { x0: 1.2, y0: 0.4, x1: 1.6, y1: 2.7 },
      z: 92,
      wall: wood,
      frame: wood,
      tiles: night,
      ridge: gold,
      eaves: 0.2,
      manner: "bare",
      storeys: [{ left: ["plaster"], right: ["plaster"], height: 8 }],
    }),
    stand(2.2, 0.5, 6, pot(rose), 1.1),
    stand(2.25, 2.5, 6, pot(gold), 1.1),
  ].join(""),
};

/** The seal of all merchants: an abacus on a red disc. */
export function seal(tileX: number, tileY: number): string {
  const [x, y] = project(tileX, tileY);
  const ring = (r: number, fill: string, more = "") => oval(x, y, r, r * 0.75, fill, more);
  const points = Array.from({ length: 12 }, (_, i) =>
    put(`rotate(${i * 30})`, shape("M0 -77L7 -87L0 -97L-7 -87z", gold[1])),
  );
  return [
    ring(122, stone[1], thin),
    ring(114, stone[0], thin),
    ring(102, "#d4563e", `stroke="${gold[1]}" stroke-width="3"`),
    ring(72, "#a83228", `stroke="${gold[1]}" stroke-width="2"`),
    put(
      `translate(${x} ${y}) scale(1 .75)`,
      ...points,
      put("translate(-53 -53) scale(1.06)", motifs.abacus(gold)),
    ),
  ].join("");
}

/** The streets around the yard, and the river that the wharf stands in. */
const surroundings = () =>
  paving(
    grow(yard, 2.3),
    { tones: ["#d9c8a6", "#cfbd98", "#e2d3b4"], joint: "#a08a62", size: 0.9 },
    "street",
  ) + water({ x0: SIZE + 2.9, x1: SIZE + 12, y0: -14, y1: 26 }, "river");

const pavement = () =>
  floor(-0.3, -0.3, SIZE + 0.3, SIZE + 0.3, 0, "#a98f66", thin) +
  paving(
    yard,
    { tones: ["#ecdcb8", "#e2d0a6", "#f0e1c0", "#dac79c"], joint: "#b79d72", size: SIZE / 13 },
    "guild",
  ) +
  seal(8.5, 8.5);

/** The wharf without its own basin, since it stands in the river. */
const wharf: Structure = { size: [4, 4], body: pier(4, "wharf").body.replace(/^(<path[^>]*>){3}/, "") };

/** The town beyond the wall. It is drawn under a veil, so that it doesn't draw the eye away from the guild. */
const behind = (): Thing[] => [
  set(0.2, draper(4, "neighbour"), 2.6, -5),
  set(0.2, brewery(3, "neighbour"), -5, 2.4),
  set(0.1, jeweller(3, "neighbour"), -1.6, -6.4),
  set(0.1, apothecary(3, "neighbour"), -6.6, -1.4),
  set(2, grocer(3, "neighbour"), 7.4, -6),
  set(2, jeweller(3, "far neighbour"), -6, 7.4),
  prop(8.6, -1.6, willow(), 1.3),
  prop(6.4, -1.8, tree(), 1.1),
  prop(1.6, -1.8, pine(), 1.4),
  prop(-1.8, 1.6, tree(), 1.2),
  prop(-2, 6.6, willow(), 1.3),
  prop(-1.8, 9, pine(), 1.3),
  prop(11, -2.4, tree(), 1.3),
  prop(-2.4, 12, tree(), 1.3),
];

const inside = (): Thing[] => [
  ...wall({ along: "x", at: -0.1, from: 0, to: SIZE }),
  ...wall({ along: "y", at: -0.1, from: 0, to: SIZE }),
  ...wall({ along: "x", at: SIZE + 0.1, from: 0, to: SIZE }),
  ...wall({ along: "y", at: SIZE + 0.1, from: 0, to: SIZE }),
  set(6, hall, 0.3, 0.3),
  set(10, riverInn(4, "members"), 6.7, 0.7),
  set(10, grocer(6, "shop"), 0.7, 6.7),
  set(15, notices, 9.3, 3.9),
  set(15.2, smithy(6, "work"), 4, 9.3),
  prop(6.5, 0.6, ginkgo()),
  prop(0.6, 6.4, blossom()),
  prop(10.3, 0.7, pine(), 1.2),
  prop(11.5, 1.3, blossom()),
  prop(0.8, 10.4, pine(), 1.2),
  prop(1.4, 11.6, ginkgo()),
  prop(11.8, 7.6, pot(rose), 1.4),
  prop(7.6, 11.8, pot(gold), 1.4),
  prop(11.7, 10.8, tree()),
  prop(10.8, 11.8, pine()),
  prop(6.7, 6.5, lampPost(), 1.3),
  // Outside: the wharf to the left, the carters to the right.
  set(27, wharf, 13.4, 1.2),
  set(27, escort(7, "carts"), 1.2, 13.4),
  prop(14.2, 15.4, blossom(), 1.5),
  prop(11, 15.2, tree(), 1.4),
  prop(9, 15.6, pine(), 1.5),
  prop(14, 9, willow(), 1.3),
  prop(14.1, 11.6, lampPost(), 1.2),
  prop(9.6, 14.1, lampPost(), 1.2),
];

/** Where lamps reach: x, y in tiles, and how far. */
const lamps = [
  [4.9, 4.6, 330],
  [9, 9, 330],
  [8.9, 3, 200],
  [3, 8.9, 210],
  [12, 6.4, 200],
  [6.4, 12, 210],
  [7, 6.9, 170],
  [15.4, 4, 190],
  [4, 16, 210],
  [14.1, 11.6, 130],
  [9.6, 14.1, 130],
] as const;

const [postX, postY] = project(6.7, 6.5, 56);

export const guildYard = (): Picture =>
  byLamplight({
    ...view,
    drawn: [
      lawn(view, "guild lawn"),
      surroundings(),
      standing(behind()),
      veil(view),
      pavement(),
      standing(inside()),
    ].join(""),
    lamps,
    over: cord(postX + 14, postY, postX - 230, postY + 40) + cord(postX + 18, postY, postX + 250, postY + 40),
  });
