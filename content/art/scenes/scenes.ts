// Kinds of scenes; each fills any height.
import { at, box, dice, down, edge, line, lit, mix, oval, put, shape } from "../draw";
import { type Ramp, ramps } from "../look";
import { pine, stall, tree } from "../town/props";
import { branch, clouds, facade, hills, type Mood, mist, sky, vignette, width } from "./layers";
import { hall, hallFloor, lanternString } from "./rooms";

const { cinnabar, wood, jade, night, clay, leaf } = ramps;

export type Scene = (height: number) => string;

export const autumnLeaves = ["#e8743a", "#f2a13c", "#c9512a", "#ffcf6a"];

export const greens = ["#7fae4a", "#a6cc66", "#56852f"];

export const stand = (x: number, y: number, scale: number, ...body: string[]) =>
  put(`translate(${x} ${y}) scale(${scale})`, ...body);

/** A street of shops seen along its length. */
export const street =
  (mood: Mood, leaves: readonly string[], seed: string): Scene =>
  (h) => {
    const ground = h * 0.56;
    const paving = Array.from(
      { length: 15 },
      (_, i) => `M${375 + (i - 7) * 26} ${ground}L${375 + (i - 7) * 170} ${h}`,
    ).join("");
    const courses = [0.03, 0.08, 0.15, 0.25, 0.39, 0.58, 0.83]
      .map((t) => `M0 ${ground + (h - ground) * t}H${width}`)
      .join("");
    return [
      sky(mood, h * 0.6),
      hills(ground - 20, h * 0.2, mood.far, seed),
      mist(ground - 150, 170, mood.haze),
      stand(375, ground + 6, 1, facade(0, 0, 210, 3, ramps.jade, mood, 0.3)),
      stand(215, ground + 16, 1, facade(0, 0, 210, 2, night, mood, 0.15)),
      stand(545, ground + 18, 1, facade(0, 0, 220, 2, clay, mood, 0.15)),
      box(0, ground + 12, width, h - ground, 0, down("#cdb083", "#e2c897", "#c09a64")),
      line(paving + courses, "#8f6d42", 2.4, 'opacity=".45"'),
      stand(40, ground + 120, 1, facade(0, 0, 400, 2, night, mood)),
      stand(725, ground + 130, 1, facade(0, 0, 420, 2, ramps.wood, mood)),
      stand(150, ground + 190, 2.2, stall(cinnabar, "pumpkin", clay)),
      stand(640, ground + 210, 2.4, stall(jade, "greens", leaf)),
      lanternString(h * 0.2, 5),
      branch(0, leaves, seed, true),
      vignette(h),
    ].join("");
  };

export const mountainRoad =
  (mood: Mood, leaves: readonly string[], seed: string): Scene =>
  (h) => {
    const y = h * 0.55;
    const path = `M330 ${y}C420 ${y + h * 0.06} 520 ${y + h * 0.1} 380 ${y + h * 0.18}C200 ${y + h * 0.27} 140 ${y + h * 0.33} 120 ${h}H700C640 ${y + h * 0.34} 520 ${y + h * 0.28} 560 ${y + h * 0.19}C600 ${y + h * 0.1} 460 ${y + h * 0.06} 356 ${y}z`;
    const roll = dice(seed);
    const trees = Array.from({ length: 14 }, () => {
      const t = roll();
      const left = roll() < 0.5;
      const ty = y + 20 + t * (h - y) * 0.95;
      return {
        ty,
        svg: stand(
          left ? 140 - t * 130 + roll() * 60 : 600 + t * 110 + roll() * 60,
          ty,
          0.9 + t * 2.1,
          roll() < 0.5 ? pine() : tree([leaves[0] ?? "", leaves[1] ?? "", leaves[2] ?? "", "#4a3a20"], seed),
        ),
      };
    });
    return [
      sky(mood, h * 0.58),
      clouds(h * 0.1, "#ffffff", seed),
      hills(y - 60, h * 0.27, mix(mood.far, mood.haze, 0.3), `${seed}a`),
      hills(y, h * 0.15, mood.far, `${seed}b`),
      mist(y - 110, 130, mood.haze),
      box(
        0,
        y,
        width,
        h - y,
        0,
        down(mix(mood.near, mood.haze, 0.45), mood.near, mix(mood.near, "#28401f", 0.5)),
      ),
      shape(path, down("#ead3a0", "#d3ae72", "#b98a52"), `stroke="#8f6a3c" stroke-width="4"`),
      trees
        .sort((a, b) => a.ty - b.ty)
        .map(({ svg }) => svg)
        .join(""),
      vignette(h),
    ].join("");
  };

/** What stands in a hall, given the height where its floor begins. */
type Furniture = (floor: number) => string;

export const room =
  (wall: Ramp, carpet: Ramp, ...things: Furniture[]): Scene =>
  (h) =>
    hall(h, wall, carpet) +
    things.map((thing) => thing(h * hallFloor)).join("") +
    lanternString(90, 4) +
    vignette(h);

/** A side table of the hall with something on it. */
export const table =
  (x: number, thing: string): Furniture =>
  (floor) =>
    put(
      `translate(${x} ${floor})`,
      oval(60, 174, 96, 18, "#1c0c08", 'opacity=".35"') +
        [-4, 112].map((leg) => box(leg, 64, 13, 108, 3, lit(wood[1], wood[2]), edge(3))).join("") +
        box(-20, 44, 164, 24, 5, lit(wood[0], wood[1]), edge(3)) +
        at(2, -72, 1.2, thing),
    );
