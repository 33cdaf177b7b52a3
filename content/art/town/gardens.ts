// Open places: fields, water, plants, gates.
import { dice, line } from "../draw";
import { type Ramp, ramps } from "../look";
import type { Design } from "./Design";
import { field, lawn, lotusLeaf, terrace, water } from "./ground";
import { house } from "./house";
import { block, onLeft, project } from "./iso";
import { goodsPile, lion, rock, stand } from "./props";
import { post, target, weapons } from "./yard";

const { gold, cinnabar, paper, night, jade, clay, leaf, rose } = ramps;

export const pavilion: Design = (level) => {
  const ground = { x0: 0.4, y0: 0.4, x1: 1.6, y1: 1.6 };
  return {
    size: [2, 2],
    body: [
      terrace({ x0: 0.1, y0: 0.1, x1: 1.9, y1: 1.9 }, 8),
      onLeft(0.4, 0.4, 8, `<path d="M0 0V-50M60 0V-50" stroke="${cinnabar[2]}" stroke-width="5"/>`),
      stand(0.95, 0.95, 8, goodsPile("teapot", clay, 24)),
      house({
        ground,
        z: 8,
        wall: jade,
        frame: cinnabar,
        tiles: level % 2 ? jade : night,
        ridge: gold,
        top: "spire",
        manner: "airy",
        storeys: [{ left: ["open"], right: ["open"], height: 66 }],
      }),
    ].join(""),
  };
};

export const pond: Design = () => {
  const leaves = [
    [0.6, 0.7],
    [0.9, 1.4],
    [1.4, 0.8],
    [1.5, 1.5],
  ] as const;
  return {
    size: [2, 2],
    body:
      water({ x0: 0.1, y0: 0.1, x1: 1.9, y1: 1.9 }, "pond") +
      leaves.map(([x, y], i) => lotusLeaf(...project(x, y), i % 2 ? rose : undefined)).join("") +
      stand(0.3, 0.35, 0, rock("pond", 0.8)),
  };
};

/** One tile with something on it. */
export const garden =
  (...things: [x: number, y: number, prop: string, scale?: number][]): Design =>
  () => ({
    size: [1, 1],
    body: things.map(([x, y, prop, scale]) => stand(x, y, 0, prop, scale)).join(""),
  });

export const gateway: Design = () => {
  const post = (y: number, height: number) =>
    onLeft(
      0.5,
      y,
      0,
      `<rect x="-4" y="${-height}" width="8" height="${height}" rx="1" fill="url(#h-ff9d78-d64a34-9c231e)" stroke="#3a1c12" stroke-width="1.2"/><rect x="-6" y="-9" width="12" height="9" fill="#c9c0ae" stroke="#3a1c12" stroke-width="1.2"/>`,
    );
  const beam = (y0: number, y1: number, z: number) =>
    house({
      ground: { x0: 0.4, y0, x1: 0.6, y1 },
      z,
      wall: jade,
      frame: gold,
      tiles: night,
      ridge: gold,
      eaves: 0.16,
      storeys: [{ left: ["plaster"], right: ["plaster"], height: 36 }],
    });
  return {
    size: [1, 3],
    body:
      [0.3, 1, 2, 2.7].map((y, i) => post(y, i % 3 ? 78 : 58)).join("") +
      beam(0.2, 1, 40) +
      beam(0.95, 2.05, 62) +
      beam(2, 2.8, 40),
  };
};

export const plot: Design = (level, seed) => {
  const roll = dice(seed);
  return {
    size: [2, 2],
    body: field({ x0: 0.08, y0: 0.08, x1: 1.92, y1: 1.92 }, clay, (x, y) =>
      level && roll() < 0.8 ? line(`M${x} ${y}v-4m0 1l-3 -3m3 3l3 -3`, leaf[1], 1.8) : "",
    ),
  };
};

/** A stretch of town wall with a gate tower. */
export const cityGate: Design = () => {
  const wall: Ramp = ["#d8cfc0", "#a79d90", "#766d66", "#48413f"];
  const bricks = Array.from({ length: 7 }, (_, i) => `M0 ${-10 - i * 11}H150`).join("");
  const arch = `<path d="M52 0V-34a23 23 0 0 1 46 0V0z" fill="#2b1a14" stroke="${wall[3]}" stroke-width="4"/><path d="M58 0V-33a17 17 0 0 1 34 0V0z" fill="#7d2a1c"/><path d="M75 0V-50" stroke="#2b1a14" stroke-width="2"/>`;
  const teeth = Array.from({ length: 8 }, (_, i) =>
    onLeft(
      2.2,
      0.1 + i * 0.36,
      84,
      `<rect x="0" y="-9" width="11" height="9" fill="${wall[1]}" stroke="${wall[3]}" stroke-width="1"/>`,
    ),
  ).join("");
  return {
    size: [3, 3],
    body: [
      lawn(3, 3),
      block(
        { x0: 0.9, y0: 0.05, x1: 2.2, y1: 2.95, z: 0, height: 84 },
        wall[0],
        wall[1],
        wall[2],
        `stroke="${wall[3]}" stroke-width="1.2"`,
      ),
      onLeft(2.2, 0.05, 0, `<path d="${bricks}" stroke="${wall[2]}" stroke-width="1.2" opacity=".6"/>`, arch),
      house({
        ground: { x0: 1.05, y0: 0.6, x1: 1.95, y1: 2.4 },
        z: 84,
        wall: paper,
        frame: cinnabar,
        tiles: night,
        ridge: gold,
        storeys: [{ left: ["window", "window", "window"], right: ["window"], height: 46 }],
      }),
      teeth,
      stand(2.6, 0.7, 0, lion()),
      stand(2.6, 2.4, 0, lion()),
    ].join(""),
  };
};

export const trainingGround: Design = () => ({
  size: [3, 3],
  body: [
    terrace({ x0: 0.06, y0: 0.06, x1: 2.94, y1: 2.94 }, 4, ["#ead9b4", "#cfb484", "#a2845a", "#6b5236"]),
    house({
      ground: { x0: 0.25, y0: 0.6, x1: 0.95, y1: 2.4 },
      z: 4,
      wall: paper,
      frame: cinnabar,
      tiles: night,
      ridge: gold,
      manner: "airy",
      storeys: [{ left: ["open", "open"], right: ["open"], height: 60 }],
    }),
    stand(1.3, 0.4, 4, goodsPile("drum", cinnabar, 44)),
    stand(1.4, 2.65, 4, weapons()),
    stand(1.8, 1.1, 4, post(), 1.3),
    stand(1.9, 1.9, 4, post(), 1.3),
    stand(2.5, 0.5, 4, target(), 1.2),
    stand(2.55, 1.5, 4, target(), 1.2),
    stand(2.7, 2.7, 4, goodsPile("flag", cinnabar, 44)),
  ].join(""),
});
