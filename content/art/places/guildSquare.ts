// Before the houses of the guilds, at nightfall: a board with all their names, an inn where everybody is welcome, and a
// plot where somebody might build.
import { line } from "../draw";
import { ramps } from "../look";
import type { Picture } from "../pictures/Picture";
import { guildHall, jeweller, printers, riverInn } from "../town/businesses";
import type { Structure } from "../town/Design";
import { terrace } from "../town/ground";
import { path, project } from "../town/iso";
import { paving } from "../town/paving";
import {
  banner,
  blossom,
  crate,
  ginkgo,
  goodsPile,
  lampPost,
  pine,
  pot,
  stand,
  tree,
  willow,
} from "../town/props";
import { notices, seal } from "./guildYard";
import { byLamplight, cord, lawn, prop, set, standing, type View, veil } from "./nightTown";

const { gold, cinnabar, wood, rose, clay, stone } = ramps;

export const width = 750;
export const height = 1624;
const view: View = { width, height, left: 375, top: 420, scale: 1.3 };

/** Posts and beams on new stone; the roof is still to come. */
const plot: Structure = (() => {
  const [near, far, top] = [2.4, 0.6, 104];
  const corners = [
    [far, far],
    [far, near],
    [near, near],
    [near, far],
  ] as const;
  const beam = (points: readonly (readonly [number, number])[], colour: string, width: number) =>
    line(path(points), "#3a1c12", width + 3) + line(path(points), colour, width);
  const ring = (z: number) => corners.map(([x, y]) => project(x, y, z));
  const posts = corners.map(([x, y]) => {
    const post = [project(x, y, 10), project(x, y, top + 8)];
    return line(path(post, false), "#3a1c12", 11) + line(path(post, false), wood[0], 8);
  });
  return {
    size: [3, 3],
    body: [
      terrace({ x0: 0.2, y0: 0.2, x1: 2.8, y1: 2.8 }, 10, stone),
      beam(ring(14), wood[1], 6),
      ...posts,
      beam(ring(top / 2 + 14), wood[1], 5),
      beam(ring(top), wood[0], 7),
      stand(1.5, 1.5, 10, goodsPile("bricks", clay, 44)),
      stand(2.5, 1.2, 10, crate(), 1.1),
      stand(2.9, 0.4, 0, banner("hammer", cinnabar, gold), 1.15),
    ].join(""),
  };
})();

/** Where the lamp hangs, and what the cords are tied to. */
const [post, frame, eave] = [project(7.2, 7.2, 56), project(9.1, 4.9, 112), project(4.9, 8.7, 62)];

export const guildSquare = (): Picture =>
  byLamplight({
    ...view,
    drawn: [
      lawn(view, "square"),
      paving(
        { x0: -1, y0: -1, x1: 17, y1: 17 },
        { tones: ["#ecdcb8", "#e2d0a6", "#f0e1c0", "#dac79c"], joint: "#b79d72", size: 0.95 },
        "square",
      ),
      standing([
        set(0, guildHall(7, "first"), -3.4, -3.4),
        set(1, printers(5, "left"), 0.4, -5.4),
        set(1, jeweller(5, "right"), -5.4, 0.4),
        prop(-0.6, 3, ginkgo(), 1.2),
        prop(3, -0.6, pine(), 1.2),
      ]),
      veil(view),
      seal(9.2, 9.2),
      standing([
        set(6, notices, 1.6, 1.6),
        set(12, plot, 6.7, 2.5),
        set(12, riverInn(5, "welcome"), 2.6, 6.8),
        prop(7.2, 7.2, lampPost(), 1.3),
        prop(5.6, 1, blossom(), 1.1),
        prop(1, 5.6, willow(), 1.1),
        prop(10.2, 6.4, pot(rose), 1.4),
        prop(6.4, 10.2, pot(gold), 1.4),
        prop(13.4, 9, tree(), 1.4),
        prop(9, 13.4, pine(), 1.4),
        prop(14, 14, blossom(), 1.4),
      ]),
    ].join(""),
    lamps: [
      [3.4, 3.4, 250],
      [8.6, 8.6, 380],
      [5.4, 5.4, 200],
      [8.6, 4.4, 230],
      [4.4, 8.6, 230],
    ],
    over: cord(post[0] + 12, post[1], ...frame) + cord(post[0] + 18, post[1], ...eave),
  });
