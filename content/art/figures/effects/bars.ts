// Effects on progress bars and counters.
import { box, disc, down, glow, put } from "../../draw";
import { type Ramp, ramps } from "../../look";
import { short } from "../short";
import {
  all,
  burst,
  drift,
  fire,
  flash,
  glint,
  light,
  type Moment,
  moved,
  petal,
  rays,
  ring,
  slowing,
  swell,
  twinkle,
} from "./particles";
import { type Effects, loop, once } from "./plan";

const { rose } = ramps;

const spurt = (height: number, width: number, ramp: Ramp): Moment =>
  all(
    (t) =>
      `<g opacity="${short(0.75 + 0.25 * swell(t))}">${box(-width / 2, -height, width, height, 6, down(`${ramp[0]}60`, `${ramp[1]}90`, `${ramp[0]}60`))}</g>`,
    moved(
      0,
      -height / 2,
      drift({ count: 12, reach: width * 0.36, size: 0.55 }, height, () => glint(ramp)),
    ),
  );

export const bars: Effects = {
  ui012: () =>
    once(
      [220, 220],
      900,
      burst({ count: 14, reach: 100, fall: -24, spin: 0.6 }, (i) => (i % 3 ? petal(rose) : glint(rose))),
    ),
  ui018: () =>
    loop(
      [70, 70],
      720,
      all(
        light(30),
        (t) => put(`scale(${short(0.9 + swell(t) * 0.5)})`, glint()),
        twinkle({ count: 5, reach: 26, size: 0.5 }),
      ),
    ),
  ui019: () =>
    loop(
      [380, 64, 4, 32],
      1440,
      (t) =>
        put(
          `translate(${short(20 + t * 330)} 0) scale(1.6 .8)`,
          disc(0, 0, 26, glow("#ffffffd0", "#fff0b000")),
        ) + moved(188, 0, twinkle({ count: 12, reach: 175, size: 0.65 }, 0.1))(t),
    ),
  ui023: () =>
    once(
      [424, 110, 10, 55],
      720,
      (t) =>
        put(
          `translate(${short(30 + slowing(t) * 344)} 0) skewX(-18)`,
          box(-24, -38, 48, 76, 8, `url(#h-fff6cf00-fff6cfd0-fff6cf00)`),
        ) + moved(202, 0, twinkle({ count: 12, reach: 185, size: 0.8 }, 0.14))(t),
    ),
  ui040: () => loop([70, 290, 35, 288], 1080, spurt(285, 32, fire)),
  ui041: () =>
    loop([110, 90], 1080, all(light(42, fire), twinkle({ count: 8, reach: 38, size: 0.7 }, 1, fire))),
  ui042: () =>
    loop(
      [150, 150],
      1080,
      all(rays(72, 12, fire), light(56, fire, 0.8), twinkle({ count: 8, reach: 60, size: 0.7 }, 1, fire)),
    ),
  KJ003: () => once([200, 200], 500, all(flash(85, fire), ring(95, fire))),
};
