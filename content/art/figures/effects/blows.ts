// Chests, blows and digging.

import { at, box, disc, edge, line, lit, put, shape } from "../../draw";
import { type Ramp, ramps } from "../../look";
import * as treasures from "../../motifs/treasures";
import { short } from "../short";
import {
  all,
  burst,
  chunk,
  coin,
  during,
  dust,
  fire,
  flash,
  glint,
  type Moment,
  moved,
  rays,
  ring,
  slowing,
  smoke,
  twinkle,
} from "./particles";
import { type Effects, loop, once } from "./plan";

const { gold, silver, jade, cinnabar, wood, clay, stone } = ramps;

const rubble = (ramp: Ramp, more: Moment = () => "") =>
  all(
    smoke({ count: 9, reach: 56 }, dust),
    burst({ count: 12, reach: 78, fall: 80, size: 0.95, seed: ramp[1] }, () => chunk(ramp)),
    more,
  );

export const explosion = all(
  during(0, 0.45, flash(120, fire)),
  smoke({ count: 14, reach: 100, size: 1.7 }, ["#7a6a62", "#4d4340", "#2e2827", "#181414"]),
  during(0, 0.6, smoke({ count: 12, reach: 80, size: 1.5, seed: "fire" }, fire)),
  ring(125, fire, 0.8, 10),
  burst({ count: 14, reach: 125, fall: 50, size: 0.8 }, (i) => (i % 3 ? chunk(stone) : glint(fire))),
);

const wheel =
  (teeth: number, ramp: Ramp): Moment =>
  (t) =>
    put(
      `rotate(${short((t * 360) / teeth)})`,
      Array.from({ length: teeth }, (_, i) =>
        put(`rotate(${(i * 360) / teeth})`, box(-4.5, -36, 9, 14, 2, ramp[1], edge(1.8))),
      ).join(""),
      disc(0, 0, 27, lit(ramp[0], ramp[1], ramp[2]), edge(2)),
      disc(0, 0, 17, ramp[2], edge(1.6)),
      disc(0, 0, 7, lit(gold[0], gold[1], gold[2]), edge(1.6)),
      line("M0 -17V-8M0 17V8M-17 0H-8M17 0H8", ramp[0], 3.4),
    );

const chest = (ramp: Ramp, right: boolean) =>
  once([240, 260, 120, 190], 1080, (t) => {
    const open = slowing(Math.max(0, Math.min(1, (t - 0.2) / 0.3)));
    const shake = t < 0.2 ? Math.sin(t * 90) * 4 : 0;
    const after = Math.max(0, (t - 0.35) / 0.65);
    const lid = "M-50 0V-14Q-50 -38 0 -38Q50 -38 50 -14V0z";
    const gilt = (d: string) => line(d, gold[1], 5);
    return put(
      `rotate(${short(shake)})`,
      right && after ? moved(0, -50, rays(112, 14))(after * 0.5) : "",
      put(
        `translate(0 ${short(-46 - open * 18)}) scale(1 ${short(1 - open * 1.5)})`,
        shape(lid, lit(ramp[0], ramp[1], ramp[2]), edge(3)),
        gilt("M-34 -2V-30M34 -2V-30"),
      ),
      after
        ? right
          ? moved(
              0,
              -52,
              all(
                during(0, 0.5, flash(70)),
                burst({ count: 16, reach: 100, fall: 90, spread: 0.5, spin: 2 }, (_, turn) => coin(turn)),
              ),
            )(after)
          : moved(
              0,
              -52,
              smoke({ count: 12, reach: 70, size: 1.4 }, ["#b9b2c4", "#7d7590", "#4e4763", "#2d2740"]),
            )(after)
        : "",
      shape("M-52 -46H52V0Q0 8 -52 0z", lit(ramp[0], ramp[1], ramp[2]), edge(3)),
      gilt("M-36 -44V0M36 -44V0M-50 -43H50"),
      box(-10, -50, 20, 20, 4, lit(gold[0], gold[1], gold[2]), edge(2.4)),
      disc(0, -40, 3, wood[3]),
    );
  });

const swing =
  (from: number, to: number, thing: string): Moment =>
  (t) => {
    const now =
      t < 0.35 ? from * slowing(t / 0.35) : from + (to - from) * Math.min(1, ((t - 0.35) / 0.2) ** 2);
    return put(`rotate(${short(now)}) translate(-50 -86)`, thing);
  };

export const blows: Effects = {
  ui009: () => chest(clay, true),
  ui008: () => chest(clay, false),
  ui011: () => chest(cinnabar, true),
  ui017: () => chest(cinnabar, false),
  ui007: () => chest(jade, true),
  ui006: () => chest(jade, false),

  ui028: () =>
    once(
      [200, 200],
      480,
      all(
        flash(70, fire),
        burst({ count: 16, reach: 96, size: 1.1 }, (i) => glint(i % 2 ? fire : gold)),
      ),
    ),
  KJ005: () =>
    once(
      [180, 180],
      480,
      all(
        during(0, 0.6, flash(50)),
        smoke({ count: 7, reach: 48 }, dust),
        burst({ count: 9, reach: 76, size: 0.9 }, () => glint()),
      ),
    ),
  KJ001: () =>
    once(
      [290, 290],
      480,
      all(
        (t) => at(-60 + Math.sin(t * 40) * 3, -60, 1.2 + t * 0.1, treasures.powderKeg()),
        moved(
          46,
          -46,
          burst({ count: 14, reach: 60, fall: 30, size: 0.8 }, () => glint(fire)),
        ),
      ),
    ),
  KJ002: () =>
    once(
      [260, 240],
      900,
      all(
        (t) => at(-70 - (t > 0.4 ? 16 * (1 - t) : 0), -60, 1.2, treasures.cannon()),
        during(0.4, 1, moved(56, -34, all(flash(56, fire), smoke({ count: 9, reach: 62 }, fire)))),
      ),
    ),
  KJ004: () => once([290, 290], 900, explosion),
  KJ010: () =>
    once(
      [240, 240],
      660,
      all(
        swing(-50, 40, treasures.minersHammer()),
        during(
          0.55,
          1,
          moved(
            50,
            10,
            all(
              flash(44),
              burst({ count: 8, reach: 60, size: 0.8 }, () => glint()),
            ),
          ),
        ),
      ),
    ),
  KJ007: () => once([220, 240, 110, 105], 600, rubble([clay[1], clay[2], clay[3], wood[3]])),
  KJ008: () => once([220, 240, 110, 105], 600, rubble(silver, twinkle({ count: 8, reach: 66 }, 1, silver))),
  KJ009: () => once([220, 240, 110, 105], 600, rubble(clay)),
  KJ012: () => once([220, 240, 110, 105], 600, rubble(fire, during(0, 0.5, flash(72, fire)))),
  KJ011: () => loop([88, 88], 720, wheel(12, gold)),
};
