// Moments that only the clips of screens show.
import { disc, down, edge, glow, line, lit, put, shape, solid } from "../draw";
import { all, glint, type Moment, ring, swell } from "../figures/effects/particles";
import { short } from "../figures/short";
import { type Ramp, ramps } from "../look";
import { serif } from "../parts/places";
import { hand } from "./hand";

const { cinnabar, gold } = ramps;

/** A hand whose finger taps on (0, 0), where a ring starts at each touch. */
export const tapping: Moment = (t) => {
  const away = 16 * (1 - swell(Math.min(1, t * 1.6)));
  return (
    (t > 0.3 ? ring(44, gold, 1, 6)((t - 0.3) / 0.7) : "") +
    put(`translate(${short(away * 0.77)} ${short(away * 0.64)})`, hand)
  );
};

/** Two rings run outwards from (0, 0), and four lozenges turn around it. */
export const target: Moment = (t) => {
  const wave = (way: number, width: number) =>
    disc(
      0,
      0,
      26 + 66 * way,
      "none",
      `stroke="#fff3b8" stroke-width="${width}" opacity="${short((1 - way) ** 0.8)}"`,
    ) +
    disc(
      0,
      0,
      26 + 66 * way + width * 0.9,
      "none",
      `stroke="${gold[2]}" stroke-width="2" opacity="${short((1 - way) * 0.8)}"`,
    );
  const lozenge = shape(
    "M0 -13L6 0L0 13L-6 0z",
    lit("#ffffff", gold[0], gold[1]),
    `stroke="${gold[3]}" stroke-width="1.6"`,
  );
  return (
    disc(0, 0, 96, glow("#fff6c8a0", "#ffd77a50@38", "#ffb84a00")) +
    wave(t, 7) +
    wave((t + 0.5) % 1, 9) +
    [0, 1, 2, 3].map((i) => put(`rotate(${short((i + t) * 90)}) translate(0 -62)`, lozenge)).join("")
  );
};

/** A place on the edge of a rectangle around (0, 0), from the middle of its upper side on. */
function along(width: number, height: number, share: number): [x: number, y: number] {
  const [right, below] = [width / 2, height / 2];
  let way = (((share % 1) + 1) % 1) * 2 * (width + height);
  const sides: [number, (done: number) => [number, number]][] = [
    [right, (done) => [done, -below]],
    [height, (done) => [right, done - below]],
    [width, (done) => [right - done, below]],
    [height, (done) => [-right, below - done]],
    [right, (done) => [done - right, -below]],
  ];
  for (const [length, place] of sides) {
    if (way <= length) return place(way);
    way -= length;
  }
  return [0, -below];
}

/** A frame that glows, with sparks that chase each other around it. */
export function framed(width: number, height: number, ramp: Ramp, sparks = 2): Moment {
  const tail = Math.round((width + height) / 20);
  const frame = (stroke: number, colour: string, alpha: number) =>
    `<rect x="${-width / 2}" y="${-height / 2}" width="${width}" height="${height}" rx="12" fill="none" stroke="${colour}" stroke-width="${stroke}" opacity="${short(alpha * 10) / 10}"/>`;
  return (t) => {
    const pulse = 0.6 + 0.4 * swell(t);
    const chase = Array.from({ length: sparks }, (_, spark) =>
      Array.from({ length: tail }, (_, i) => {
        const [x, y] = along(width, height, (t + spark) / sparks - (i * 5) / (2 * (width + height)));
        const size = 1 - i / tail;
        return put(
          `translate(${short(x)} ${short(y)}) scale(${short(size * 10) / 10})`,
          i ? disc(0, 0, 5, i < 4 ? "#fff" : ramp[0], `opacity="${short(size * 9) / 10}"`) : glint(ramp),
        );
      })
        .reverse()
        .join(""),
    );
    return (
      frame(15, ramp[1], 0.16 * pulse) +
      frame(8, ramp[2], 0.4 * pulse) +
      frame(4, ramp[0], 0.85 * pulse) +
      chase.join("")
    );
  };
}

export const heart = (ramp: Ramp): string =>
  solid("M0 22Q-30 2 -27 -14Q-22 -28 -9 -25Q-2 -23 0 -15Q2 -23 9 -25Q22 -28 27 -14Q30 2 0 22z", ramp, 2.4) +
  line("M-19 -12Q-18 -19 -11 -19", "#fff", 3.4, 'opacity=".8"');

/** Water between two heights whose waves run to the right. */
export const waves =
  (width: number, ramp: Ramp): Moment =>
  (t) => {
    const wave = (lift: number, begin: number, fill: string) => {
      const length = width / 2;
      const from = -width / 2 - length * (1 - ((t + begin) % 1));
      const arcs = `q${length / 4} -9 ${length / 2} 0t${length / 2} 0`.repeat(4);
      return shape(`M${short(from)} ${lift}${arcs}v26h${-width * 2}z`, fill);
    };
    return all(
      () => wave(-6, 0.5, down(`${ramp[1]}90`, `${ramp[1]}00`)),
      () => wave(0, 0, down(`${ramp[0]}d0`, `${ramp[1]}00`)),
    )(t);
  };

const ribbonEnds = (side: number) =>
  put(
    `scale(${side} 1)`,
    shape("M196 -22L300 -30L276 6L302 42L196 44z", lit(cinnabar[1], cinnabar[2], cinnabar[3]), edge(3)),
  );

/** The title over everything that is won. */
export const title = (words: string): string =>
  ribbonEnds(1) +
  ribbonEnds(-1) +
  shape(
    "M-228 -42Q0 -66 228 -42V40Q0 16 -228 40z",
    lit(cinnabar[0], `${cinnabar[1]}@30`, cinnabar[2]),
    edge(3.4),
  ) +
  line("M-219 -33Q0 -56 219 -33M-219 29Q0 6 219 29", gold[1], 3.4) +
  serif(words, 0, 7, 50, down("#ffffff", `${gold[0]}@35`, gold[1]), cinnabar[3], 8, 'letter-spacing="18"');

/** A thing that flies upwards, with its light behind it. */
export const flying =
  (thing: string, [bright, main]: Ramp, spin: number): Moment =>
  (t) => {
    const flame = (width: number, length: number, colour: string, begin: number) => {
      const tip = Math.sin((t + begin) * 2 * Math.PI) * 7;
      return shape(
        `M${-width} 0Q${-width} ${-width} 0 ${-width}Q${width} ${-width} ${width} 0Q${width * 0.8} ${length * 0.5} ${short(tip)} ${length}Q${-width * 0.8} ${length * 0.5} ${-width} 0z`,
        down(`${colour}e0`, `${colour}a0@40`, `${colour}00`),
      );
    };
    return (
      disc(0, 0, 62, glow(`${bright}c0`, `${main}70@50`, `${main}00`)) +
      flame(40, 128, main, 0) +
      flame(27, 92, bright, 0.3) +
      flame(14, 60, "#ffffff", 0.6) +
      put(`rotate(${short(spin * t * 360)}) scale(.86) translate(-50 -50)`, thing)
    );
  };
