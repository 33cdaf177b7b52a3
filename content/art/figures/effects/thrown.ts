// What callings throw at each other, and what happens where it lands.
import { dice, disc, glow, put, shape } from "../../draw";
import { ramps } from "../../look";
import { type MotifName, motifs } from "../../motifs";
import { short } from "../short";
import { all, burst, chunk, coin, during, fire, flash, light, type Moment, ring, slowing } from "./particles";
import { act, type Effects, part } from "./plan";

const { gold, silver, wood, paper, cinnabar, stone } = ramps;
const full = 2 * Math.PI;

/** A thing that turns while it flies, with light behind it. */
const flying =
  (thing: string): Moment =>
  (t) =>
    disc(0, 0, 78, glow("#fffbe0e0", "#ffc85a90@45", "#ff8a2a00")) +
    put(`rotate(${short(t * 360)}) translate(-54 -54)`, thing);

/** Spikes of uneven length. White ones need dark ones behind them to look bright. */
const spikes = (count: number, reach: number, colour: string, seed: string, wide = 0.09): Moment => {
  const roll = dice(seed);
  const beams = Array.from({ length: count }, (_, i) => {
    const angle = ((i + roll() * 0.6) / count) * full;
    // Only half as long downwards, so that what stands there stays readable.
    const far = reach * (0.45 + roll() * 0.55) * (Math.sin(angle) > 0.5 ? 0.5 : 1);
    const point = (a: number, r: number) => `${short(Math.cos(a) * r)} ${short(Math.sin(a) * r)}`;
    return `M${point(angle - wide * 4, 26)}L${point(angle, far)}L${point(angle + wide * 4, 26)}L0 0z`;
  }).join("");
  return (t) => put(`scale(${short((0.6 + 0.5 * slowing(t)) * 100) / 100})`, shape(beams, colour));
};

const impact = (pieces: (i: number, turn: number) => string): Moment =>
  all(
    during(0, 0.6, spikes(13, 150, "#1d0a1c", "ink", 0.11)),
    light(150, fire, (t) => `${short(1 - t)}`),
    during(0, 0.7, spikes(17, 178, "#d8331c", "red", 0.05)),
    during(0, 0.6, spikes(15, 150, "#ffc04a", "gold", 0.05)),
    during(0, 0.45, spikes(11, 118, "#ffffff", "white", 0.05)),
    during(0, 0.6, flash(84, fire)),
    ring(150, fire, 0.9, 9),
    burst({ count: 12, reach: 175, fall: 60, size: 1.5, spin: 2 }, pieces),
  );

const thrown =
  (name: MotifName, ramp: (typeof ramps)[keyof typeof ramps], bits = ramp) =>
  () =>
    part({
      stand: [act([200, 200], 480, -1), flying(motifs[name](ramp))],
      attack: [act([400, 400], 720, 1), impact((i, turn) => (i % 3 ? chunk(bits) : coin(turn)))],
    });

export const throwing: Effects = {
  zd005: thrown("book", paper),
  zd002: thrown("hoe", silver, wood),
  zd004: thrown("hammer", silver, stone),
  zd006: thrown("abacus", wood, gold),
  zd001: thrown("sword", silver),
  zd003: thrown("firecracker", cinnabar, gold),
};
