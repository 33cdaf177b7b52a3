// What is left of a gate older than the town: weathered courses of stone, a lintel that broke, and what grows on them.
import { dice, disc, glow, line, lit, pick, put, shape } from "../draw";
import { type Ramp, ramps } from "../look";
import type { Design } from "./Design";
import { floor, onLeft, onRight, type Point, path, project } from "./iso";
import { bamboo, pine, stand } from "./props";

const { jade, leaf } = ramps;
const rim = 'stroke="#3d332c" stroke-width="1.3" stroke-linejoin="round"';
const lights = ["#ece4d2", "#e2d8c3", "#f2ebdc"];
const lefts = ["#cbbfa8", "#bdb09a", "#d3c8b3"];
const rights = ["#8f8474", "#857a6c", "#998e7e"];

interface Stone {
  x0: number;
  y0: number;
  x1: number;
  y1: number;
  z: number;
  height: number;
}

/** A hewn stone whose edges have crumbled: light lies on its upper rims, cracks run down its faces. */
function stone({ x0, y0, x1, y1, z, height }: Stone, seed: string): string {
  const roll = dice(seed);
  const top = z + height;
  const nick = () => 1.5 + roll() * 4;
  const [near, left, right, far] = [
    project(x1, y1, top),
    project(x1, y0, top),
    project(x0, y1, top),
    project(x0, y0, top),
  ];
  const foot = [project(x1, y0, z), project(x1, y1, z), project(x0, y1, z)] as const;
  const between = ([ax, ay]: Point, [bx, by]: Point, t: number, down: number): Point => [
    ax + (bx - ax) * t,
    ay + (by - ay) * t + down,
  ];
  const chippedLeft = [0.3, 0.42, 0.7].map((t, i) => between(left, near, t, i === 1 ? nick() : 0));
  const chippedRight = [0.34, 0.5, 0.6].map((t, i) => between(near, right, t, i === 1 ? nick() : 0));
  const [cx, cy] = between(left, near, 0.2 + roll() * 0.6, 0);
  const [dx, dy] = between(near, right, 0.2 + roll() * 0.6, 0);
  const crack = (x: number, y: number, lean: number) =>
    `M${x} ${y}l${lean} ${height * 0.3}l${-lean * 1.6} ${height * 0.22}l${lean} ${height * 0.2}`;
  return [
    shape(path([foot[0], foot[1], near, ...chippedLeft.toReversed(), left]), pick(lefts, roll()), rim),
    shape(path([foot[1], foot[2], right, ...chippedRight.toReversed(), near]), pick(rights, roll()), rim),
    shape(path([left, ...chippedLeft, near, ...chippedRight, right, far]), pick(lights, roll()), rim),
    line(path([left, ...chippedLeft, near, ...chippedRight, right], false), "#fffaf0", 1.4, 'opacity=".75"'),
    roll() < 0.55 ? line(crack(cx, cy, 2.5), "#6d6153", 1.2) : "",
    roll() < 0.45 ? line(crack(dx, dy, -2.5), "#4d443a", 1.2) : "",
  ].join("");
}

/** Courses on each other, none quite where it was laid. */
function pillar(y: number, courses: number): string {
  const roll = dice(`pillar${y}`);
  const tall = 15;
  return Array.from({ length: courses }, (_, i) => {
    const [dx, dy] = [(roll() - 0.5) * 0.05, (roll() - 0.5) * 0.05];
    const wide = i === 0 ? 0.06 : 0;
    const [x0, x1, y0, y1] = [0.95 - wide + dx, 1.5 + wide + dx, y - wide + dy, y + 0.55 + wide + dy];
    const z = 12 + i * tall;
    // Every second course is of two stones.
    const seed = `${y}|${i}`;
    if (i % 2) return stone({ x0, y0, x1, y1, z, height: tall }, seed);
    const cut = y0 + (y1 - y0) * (0.4 + roll() * 0.2);
    return (
      stone({ x0, y0, x1, y1: cut, z, height: tall }, seed) +
      stone({ x0, y0: cut, x1, y1, z, height: tall }, `${seed}b`)
    );
  }).join("");
}

/** A cushion with the light on it; some of it hangs over the edge. */
function moss(x: number, y: number, z: number, size = 1): string {
  const body =
    "M-19 1Q-20 -6 -12 -7Q-8 -13 0 -10Q8 -14 13 -7Q21 -6 19 2Q18 9 14 5Q12 16 8 8Q5 3 2 9Q-1 21 -4 9Q-8 3 -10 8Q-14 13 -15 5Q-18 6 -19 1z";
  return stand(
    x,
    y,
    z,
    shape(body, lit("#cfe684", leaf[1], leaf[2]), `stroke="${leaf[3]}" stroke-width="1.2"`) +
      line("M-14 -2q4 -4 8 -2M-3 -6q4 -3 8 -1M8 -3q4 -2 7 0M-9 2q3 -2 5 0", "#f2fbc4", 1.7, 'opacity=".85"'),
    size,
  );
}

/** Slabs, some of them gone, over a foundation with three steps. */
function platform(): string {
  const slabs: string[] = [];
  const roll = dice("ruin floor");
  for (let i = 0; i < 20; i++) {
    const [x, y] = [0.5 + Math.floor(i / 5) * 0.425, 0.3 + (i % 5) * 0.48];
    const more = 'stroke="#8d8271" stroke-width="1.1"';
    if (roll() < 0.1) slabs.push(floor(x, y, x + 0.425, y + 0.48, 12, "#8aa653", more));
    else slabs.push(floor(x, y, x + 0.425, y + 0.48, 12, pick(lights, roll()), more));
  }
  const block = (x0: number, x1: number, y0: number, y1: number, height: number) =>
    [0, 1, 2, 3]
      .map((i) => {
        const step = (y1 - y0) / 4;
        return stone({ x0, x1, y0: y0 + i * step, y1: y0 + (i + 1) * step, z: 0, height }, `base${x0}${i}`);
      })
      .join("");
  return (
    block(0.5, 2.2, 0.3, 2.7, 12) + slabs.join("") + block(2.2, 2.42, 1, 2, 8) + block(2.42, 2.62, 1, 2, 4)
  );
}

/** A beast's mask that still holds its ring of jade. */
const mask = (ring: Ramp) =>
  disc(0, 0, 26, glow("#8ff5c890", "#8ff5c800")) +
  shape(
    "M-12 -8Q-15 -17 -6 -14Q0 -18 6 -14Q15 -17 12 -8Q14 3 0 7Q-14 3 -12 -8z",
    lit(lights[0] ?? "", lefts[1] ?? "", rights[0] ?? ""),
    rim,
  ) +
  disc(-5, -6, 2, "#3d332c") +
  disc(5, -6, 2, "#3d332c") +
  disc(0, 8, 8, "none", `stroke="#3d332c" stroke-width="5.4"`) +
  disc(0, 8, 8, "none", `stroke="${ring[1]}" stroke-width="3.4"`);

export const ruin: Design = () => ({
  size: [3, 3],
  body: [
    floor(
      0.1,
      0.1,
      2.9,
      2.9,
      0,
      "#9cbb5e",
      'opacity=".85" stroke="#86a64c" stroke-width="3" stroke-linejoin="round"',
    ),
    stand(0.35, 0.5, 0, bamboo(), 0.85),
    platform(),
    pillar(0.45, 6),
    pillar(1.95, 7),
    // The lintel broke: one half still lies there, the other leans against its pillar.
    stone({ x0: 0.88, x1: 1.56, y0: 1.3, y1: 2.66, z: 117, height: 17 }, "lintel"),
    stone({ x0: 1, x1: 1.46, y0: 1.5, y1: 2.55, z: 134, height: 9 }, "cap"),
    onLeft(1.56, 1.98, 117, put("translate(8 -8)", mask(jade))),
    onRight(2.5, 1.4, 40, line("M4 0l5 -14l-3 -8l6 -12", "#4d443a", 1.4)),
    put(
      `translate(${project(1.9, 0.72, 12).join(" ")}) rotate(-24)`,
      shape(
        "M-13 -58L6 -66L16 -60L15 4L-3 10L-14 2z",
        lit(lefts[0] ?? "", lefts[1] ?? "", rights[0] ?? ""),
        rim,
      ),
      shape("M-13 -58L6 -66L16 -60L-2 -52z", lights[0] ?? "", rim),
      shape("M-2 -52L16 -60L15 4L-3 10z", rights[1] ?? "", rim),
      line("M-10 -30l6 6l-4 8l5 9M6 -40l4 12l-5 8", "#5b5146", 1.2),
    ),
    moss(1.5, 0.7, 102, 0.9),
    moss(1.56, 2.5, 134, 0.8),
    moss(1.5, 1.6, 143, 0.9),
    moss(2.2, 0.5, 12, 0.7),
    stone({ x0: 2.35, x1: 2.75, y0: 0.3, y1: 0.72, z: 0, height: 13 }, "fallen"),
    stone({ x0: 2.5, x1: 2.86, y0: 2.2, y1: 2.7, z: 0, height: 15 }, "fallen too"),
    moss(2.8, 2.45, 14, 0.6),
    stand(2, 2.86, 0, pine(), 0.95),
  ].join(""),
});
