// The wishing pond: what can be won turns into light, falls into the water and comes back as fireworks.
import { disc, glow, line, oval, put, shape } from "../draw";
import {
  all,
  burst,
  drift,
  during,
  flash,
  glint,
  inTurn,
  light,
  type Moment,
  moved,
  pillar,
  ring,
  slowing,
  swell,
  twinkle,
} from "../figures/effects/particles";
import { short } from "../figures/short";
import { type Ramp, ramps } from "../look";
import type { Clip } from "./clips";
import { waves } from "./things";

const { gold, cinnabar, rose, sky, plum, jade } = ramps;
/** Colours of the water by night. */
const glowing: Ramp = ["#eafff8", "#8ff5e0", "#35b8b0", "#0f6f7c"];

const pulse = (low: number, high: number) => (t: number) => String(low + (high - low) * swell(t));

const ball = (size: number, [bright, main]: Ramp = gold) =>
  disc(0, 0, size, glow("#ffffff", `${bright}f0@35`, `${main}90@60`, `${main}00`));

/** A ball of light with a tail that gets thinner behind it; it flies downwards. */
const comet = (size: number, tail: number, ramp: Ramp = gold) =>
  shape(
    `M${-size * 0.5} 0Q${-size * 0.3} ${-tail * 0.5} 0 ${-tail}Q${size * 0.3} ${-tail * 0.5} ${size * 0.5} 0z`,
    ramp[0],
    'opacity=".55"',
  ) + ball(size, ramp);

/** A ball of light that flies from one height to another, faster and faster. */
const flight =
  (from: number, to: number, size: number, tail: number): Moment =>
  (t) =>
    put(`translate(0 ${short(from + (to - from) * t * t)})`, comet(size, tail * t));

/** Heights of the pond and of the moon, from a point below the middle of the moon. */
const WATER = 312;
const MOON = -130;

/** A spark, strong enough to be seen before the moon. */
const spark = ([light, main, deep]: Ramp) =>
  disc(0, 0, 9, glow(`${main}e0`, `${deep}90@50`, `${deep}00`)) +
  shape("M0 -11Q1.6 -1.6 11 0Q1.6 1.6 0 11Q-1.6 1.6 -11 0Q-1.6 -1.6 0 -11z", main) +
  disc(0, 0, 3, light);

/** A firework that rises out of the water and opens in the sky. */
const firework = (ramp: Ramp, other: Ramp): Clip => ({
  size: [240, 480],
  middle: [120, 120],
  ms: 2700,
  scale: 50,
  draw: all(
    during(0, 0.32, (t) =>
      put(`translate(0 ${short(350 * (1 - slowing(t)))}) scale(1 -1)`, comet(15, 90 * (1 - t), ramp)),
    ),
    during(0.3, 0.62, flash(110, ramp)),
    during(
      0.3,
      0.9,
      burst({ count: 14, reach: 62, size: 1.4, fall: 40 }, () => spark(other)),
    ),
    during(
      0.3,
      1,
      burst({ count: 26, reach: 114, size: 1.7, fall: 52, seed: ramp[1] }, () => spark(ramp)),
    ),
  ),
});

export const wishes: Readonly<Record<string, Clip>> = {
  /** Over the middle of the pond, at half its size. */
  wish: {
    size: [264, 200],
    middle: [132, 160],
    ms: 3000,
    scale: 50,
    draw: all(
      (t) => put("scale(1 .24)", light(120, glowing, pulse(0.35, 0.6))(t)),
      ring(118, glowing, 0.22, 3),
      (t) => ring(118, glowing, 0.22, 3)((t + 0.5) % 1),
      drift({ count: 12, reach: 96, size: 0.5 }, 250, (i) => glint(inTurn([gold, glowing], i))),
    ),
  },
  /** Bubbles in the ball of luck, from its lowest point up. */
  wish_circle: {
    size: [110, 110],
    middle: [55, 110],
    ms: 2400,
    draw: moved(
      0,
      -55,
      drift(
        { count: 9, reach: 34, size: 1 },
        100,
        () => disc(0, 0, 3.4, "#ffffff", 'opacity=".55"') + disc(-1, -1, 1.2, "#ffffff"),
      ),
    ),
  },
  wish_surface: {
    size: [110, 30],
    ms: 1200,
    draw: all(waves(96, glowing), twinkle({ count: 4, reach: 44, size: 0.4 }, 0.16, gold)),
  },

  /** A wish turns into light. */
  luckyLoot_gq_scale: {
    size: [160, 160],
    ms: 1080,
    scale: 75,
    draw: all(
      during(0, 0.4, flash(66)),
      during(0, 0.7, ring(74, gold, 1, 6)),
      (t) => put(`scale(${short((1 - 0.62 * slowing(t)) * 10) / 10})`, ball(62)),
      twinkle({ count: 8, reach: 66, size: 0.7 }),
    ),
  },
  /** The light flies 256 pixels down; the code that plays it turns and stretches it. */
  luckyLoot_compose: {
    size: [100, 340],
    middle: [50, 50],
    ms: 660,
    draw: all(
      during(0, 0.8, flight(0, 256, 24, 130)),
      during(0.76, 1, moved(0, 256, flash(30))),
      during(0.1, 0.9, (t) =>
        [0.2, 0.45, 0.7]
          .map((behind) => put(`translate(${behind * 20 - 9} ${short(256 * t * t * behind)})`, glint(gold)))
          .join(""),
      ),
    ),
  },
  /** The lights gather before the moon, fall into the pond and make it shine. */
  luckyLoot_launch: {
    size: [400, 640],
    middle: [200, 250],
    ms: 3000,
    scale: 50,
    draw: all(
      during(
        0,
        0.36,
        moved(
          0,
          MOON,
          (t) =>
            put(`scale(${short((0.5 + 0.7 * slowing(t)) * 10) / 10})`, ball(104)) + ring(118)((t * 2) % 1),
        ),
      ),
      during(0.36, 0.52, flight(MOON, WATER, 42, 230)),
      during(
        0.5,
        0.72,
        moved(0, WATER, (t) => put("scale(1 .4)", flash(170, glowing)(t))),
      ),
      during(0.5, 1, moved(0, WATER, ring(190, glowing, 0.22, 12))),
      during(0.6, 1, moved(0, WATER, ring(150, glowing, 0.22, 8))),
      during(0.52, 1, moved(0, WATER, pillar(90, 560, glowing))),
      during(
        0.5,
        0.95,
        moved(
          0,
          WATER,
          burst({ count: 18, reach: 170, size: 1.5, fall: 190, spread: 0.36 }, (i) =>
            i % 2 ? glint(glowing) : oval(0, 0, 3, 6, glowing[0]) + line("M0 -8V-14", glowing[1], 1.6),
          ),
        ),
      ),
    ),
  },
  luckyLoot_color_3: firework(sky, jade),
  luckyLoot_color_4: firework(plum, rose),
  luckyLoot_color_5: firework(gold, cinnabar),
  luckyLoot_color_6: firework(cinnabar, gold),
};
