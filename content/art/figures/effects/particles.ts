// What effects are made of. Every piece is drawn for a moment from 0 to 1 around (0, 0).
import { clipped, dice, disc, glow, line, oval, put, round, shape } from "../../draw";
import { colours, type Ramp, ramps } from "../../look";
import { short } from "../short";

export type Moment = (t: number) => string;

const { gold, stone } = ramps;
export const fire: Ramp = ["#fff3b0", "#ff9a3c", "#d8401c", "#6b1410"];
export const dust: Ramp = ["#f0e2c6", "#c9b18c", "#94794f", "#57432a"];

export const inTurn = <T>(list: readonly T[], i: number) => list[i % list.length] as T;

const full = 2 * Math.PI;

export const slowing = (t: number) => 1 - (1 - t) ** 3;
/** Grows from 0 to 1 and back. */
export const swell = (t: number) => Math.sin(Math.PI * Math.max(0, Math.min(t, 1)));
const wrap = (t: number) => t - Math.floor(t);
const faint = (alpha: number) => `opacity="${short(Math.max(0, Math.min(alpha, 1)) * 10) / 10}"`;
const at = (x: number, y: number, scale: number, turn: number, body: string, alpha = 1) =>
  scale > 0.02 && alpha > 0.03
    ? `<g transform="translate(${short(x)} ${short(y)}) rotate(${short(turn)}) scale(${short(scale * 100) / 100})" ${faint(alpha)}>${body}</g>`
    : "";

/** Several pieces at once; what is written last lies on top. */
export const all =
  (...moments: Moment[]): Moment =>
  (t) =>
    moments.map((draw) => draw(t)).join("");

/** Draws only between two times, which count as 0 and 1 for the piece. */
export const during =
  (from: number, to: number, draw: Moment): Moment =>
  (t) =>
    t < from || t >= to ? "" : draw((t - from) / (to - from));

export const moved =
  (x: number, y: number, draw: Moment, scale = 1): Moment =>
  (t) =>
    put(`translate(${x} ${y}) scale(${scale})`, draw(t));

// --- single things, some 20 wide ---

export const glint = ([light, main]: Ramp = gold) =>
  disc(0, 0, 11, glow(`${light}b0`, `${main}00`)) +
  shape("M0 -12Q1 -1 12 0Q1 1 0 12Q-1 1 -12 0Q-1 -1 0 -12z", light) +
  disc(0, 0, 2.6, "#fff");

export const coin = (turn: number) => {
  const width = Math.max(1.4, Math.abs(Math.cos(turn * full)) * 9);
  return (
    oval(0.8, 0, width, 9, gold[3]) +
    oval(0, 0, width, 9, round(gold[0], gold[1], gold[2]), `stroke="${colours.outline}" stroke-width="1.2"`) +
    (width > 4
      ? `<rect x="${short(-width * 0.3)}" y="-2.7" width="${short(width * 0.6)}" height="5.4" fill="${gold[3]}"/>`
      : "")
  );
};

export const petal = ([light, main, deep]: Ramp) =>
  shape("M0 -8Q8 -4 5 4Q2 8 0 6Q-2 8 -5 4Q-8 -4 0 -8z", round(light, main, deep));

export const leafOf = ([light, main, deep]: Ramp) =>
  shape("M0 -10Q8 -2 0 10Q-8 -2 0 -10z", round(light, main, deep)) + line("M0 -7V8", deep, 1);

export const chunk = ([light, main, deep]: Ramp) =>
  shape("M-8 -3L-2 -9L7 -5L9 4L1 8L-7 5z", main, `stroke="${colours.outline}" stroke-width="1.3"`) +
  shape("M-8 -3L-2 -9L7 -5L0 -1z", light) +
  shape("M0 -1L7 -5L9 4L1 8z", deep, 'opacity=".6"');

export const strip = ([, main]: Ramp) => `<rect x="-3" y="-7" width="6" height="14" rx="1" fill="${main}"/>`;

const puff = ([light, main]: Ramp) => disc(0, 0, 14, glow(`${light}e0`, `${main}b0@55`, `${main}00`));

// --- many of them ---

interface Swarm {
  count: number;
  /** How far the pieces fly. */
  reach: number;
  size?: number;
  /** How far the pieces have fallen at the end, in pixels. */
  fall?: number;
  /** 1 throws them all around; a smaller value makes a fountain upwards. */
  spread?: number;
  spin?: number;
  seed?: string;
}

/** Pieces that are thrown outwards from the middle; `draw` gets a piece's number and its own turn. */
export const burst =
  (
    { count, reach, size = 1, fall = 0, spread = 1, spin = 1, seed = "burst" }: Swarm,
    draw: (i: number, turn: number) => string,
  ): Moment =>
  (t) => {
    const roll = dice(seed);
    return Array.from({ length: count }, (_, i) => {
      const angle = -Math.PI / 2 + ((i + roll() * 0.7) / count - 0.5) * full * spread;
      const far = reach * (0.45 + roll() * 0.55) * slowing(t);
      const [own, turn] = [size * (0.65 + roll() * 0.6), roll()];
      return at(
        Math.cos(angle) * far,
        Math.sin(angle) * far + fall * t * t,
        own * Math.min(1, t * 6 + 0.3) * (1 - t ** 4 * 0.6),
        (turn + t * spin) * 360,
        draw(i, turn + t * spin),
        (1 - t) * 2.4,
      );
    }).join("");
  };

/** Pieces that float upwards (or down, for a negative height) again and again. */
export const drift =
  (
    { count, reach, size = 1, seed = "drift", spin = 0.4 }: Swarm,
    height: number,
    draw: (i: number, turn: number) => string,
  ): Moment =>
  (t) => {
    const roll = dice(seed);
    return Array.from({ length: count }, (_, i) => {
      const [x, own, begin] = [(roll() * 2 - 1) * reach, size * (0.5 + roll() * 0.7), roll()];
      const way = wrap(t + begin);
      return at(
        x + Math.sin((way + begin) * full) * 6,
        height * (0.5 - way),
        own * (0.4 + swell(way) * 0.6),
        way * spin * 360,
        draw(i, way),
        swell(way) * 1.6,
      );
    }).join("");
  };

/** Glints that come and go in their places. */
export const twinkle =
  ({ count, reach, size = 1, seed = "twinkle" }: Swarm, flat = 1, ramp: Ramp = gold): Moment =>
  (t) => {
    const roll = dice(seed);
    return Array.from({ length: count }, () => {
      const [angle, far, begin] = [roll() * full, reach * Math.sqrt(0.15 + roll() * 0.85), roll()];
      const now = wrap(t + begin);
      return at(
        Math.cos(angle) * far,
        Math.sin(angle) * far * flat,
        size * swell(now * 1.6),
        now * 60,
        glint(ramp),
      );
    }).join("");
  };

// --- light ---

export const light =
  (radius: number, [bright, main]: Ramp = gold, strength: Moment | number = 1): Moment =>
  (t) => {
    const alpha = typeof strength === "number" ? strength : Number(strength(t));
    return `<g ${faint(alpha)}>${disc(0, 0, radius, glow(`${bright}f0`, `${main}80@45`, `${main}00`))}</g>`;
  };

export const flash =
  (radius: number, ramp: Ramp = gold): Moment =>
  (t) =>
    at(
      0,
      0,
      0.4 + slowing(t) * 0.8,
      0,
      disc(0, 0, radius, glow("#ffffff", `${ramp[0]}d0@35`, `${ramp[1]}00`)),
      (1 - t) * 1.5,
    );

/** Turning beams that fade outwards. */
export const rays =
  (radius: number, count: number, [bright, main]: Ramp = gold): Moment =>
  (t) => {
    const beams = Array.from({ length: count }, (_, i) => {
      const [middle, half] = [((i + t) / count) * full, (0.22 / count) * full];
      const end = (angle: number) => `${short(Math.cos(angle) * radius)} ${short(Math.sin(angle) * radius)}`;
      return `M0 0L${end(middle - half)}L${end(middle + half)}z`;
    }).join("");
    return (
      clipped(
        `beams${radius}_${count}_${Math.round(t * 1000)}`,
        shape(beams, "#000"),
        disc(0, 0, radius, glow("#ffffff", `${bright}c0@30`, `${main}70@65`, `${main}00`)),
      ) + disc(0, 0, radius * 0.6, glow(`${bright}c0`, `${main}50@50`, `${main}00`))
    );
  };

export const ring =
  (radius: number, [bright, main]: Ramp = gold, flat = 1, width = 7): Moment =>
  (t) => {
    const far = radius * slowing(t);
    const own = width * (1 - t) + 0.6;
    const circle = (w: number, colour: string, alpha: number) =>
      oval(
        0,
        0,
        far,
        far * flat,
        "none",
        `stroke="${colour}" stroke-width="${short(w)}" ${faint(alpha * (1 - t) * 1.6)}`,
      );
    return circle(own * 2.4, main, 0.4) + circle(own, bright, 1);
  };

/** A pillar of light that rises from the ground and thins out. */
export const pillar =
  (width: number, height: number, [bright, main]: Ramp = gold): Moment =>
  (t) => {
    const h = height * slowing(Math.min(1, t * 1.8));
    const beam = (w: number, colour: string) =>
      oval(0, -h * 0.45, w * (1 - t * 0.6), h * 0.6, glow(`${colour}ff`, `${colour}a0@40`, `${colour}00`));
    return `<g ${faint((1 - t) * 1.5)}>${beam(width, main)}${beam(width * 0.5, bright)}</g>`;
  };

export const smoke = ({ count, reach, size = 1, seed = "smoke" }: Swarm, ramp: Ramp = stone): Moment =>
  burst({ count, reach, size: size * 1.4, fall: -reach * 0.5, spin: 0, seed }, () => puff(ramp));

/** Light behind something precious. */
export const shine = (radius: number, ramp: Ramp = gold): Moment =>
  all(rays(radius, 14, ramp), twinkle({ count: 9, reach: radius * 0.75, size: 0.8 }, 1, ramp));
