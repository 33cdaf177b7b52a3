// What happens on the estate's map.
import { ramps } from "../../look";
import {
  all,
  burst,
  during,
  dust,
  flash,
  glint,
  inTurn,
  leafOf,
  light,
  pillar,
  ring,
  shine,
  smoke,
  twinkle,
} from "./particles";
import { type Effects, loop, once } from "./plan";

const { gold, leaf } = ramps;

export const estate: Effects = {
  Dl001: () =>
    once(
      [460, 420, 230, 300],
      1800,
      all(
        smoke({ count: 16, reach: 175, size: 2.7 }, dust),
        during(
          0.25,
          1,
          all(
            ring(215, gold, 0.6, 12),
            pillar(150, 300),
            burst({ count: 22, reach: 190, size: 1.3 }, () => glint()),
          ),
        ),
      ),
    ),
  Dl003: () =>
    once(
      [200, 200],
      720,
      all(
        flash(80),
        ring(92),
        burst({ count: 12, reach: 88 }, () => glint()),
      ),
    ),
  Dl004: () => loop([130, 130], 1440, all(light(52, gold, 0.6), twinkle({ count: 6, reach: 50, size: 0.7 }))),
  Dl005: () => loop([150, 150], 1440, shine(72)),
  Td001: () =>
    once(
      [200, 180, 100, 110],
      660,
      all(
        smoke({ count: 6, reach: 50 }, dust),
        burst({ count: 14, reach: 88, fall: 50, spread: 0.6 }, (i) => leafOf(inTurn([leaf, gold], i))),
      ),
    ),
  /** A tap on the bank. */
  ldjk002: () =>
    once(
      [200, 200],
      720,
      all(
        during(0, 0.5, flash(60)),
        burst({ count: 12, reach: 84 }, () => glint()),
      ),
    ),
  idjk005: () =>
    loop(
      [170, 130, 85, 80],
      1440,
      all(light(60, gold, 0.5), twinkle({ count: 9, reach: 70, size: 0.9 }, 0.55)),
    ),
};
