// Effects of windows, titles and flights.

import { at, disc, glow, line, lit, oval, put, shape } from "../../draw";
import { type Ramp, ramps } from "../../look";
import { motifs } from "../../motifs";
import { short } from "../short";
import {
  all,
  burst,
  coin,
  drift,
  during,
  fire,
  flash,
  glint,
  inTurn,
  leafOf,
  light,
  type Moment,
  moved,
  petal,
  pillar,
  ring,
  shine,
  slowing,
  strip,
  swell,
  twinkle,
} from "./particles";
import { act, type Effects, loop, once, part } from "./plan";
import { crane } from "./things";

const { paper, gold, jade, cinnabar, wood, rose, plum, sky, clay, stone } = ramps;

const colourful = [cinnabar, gold, jade, sky, rose, plum];

/** Where a heart has opened, petals go on drifting. */
const opened = (seed: string) =>
  loop(
    [260, 260],
    1800,
    all(
      light(112, rose, 0.7),
      drift({ count: 12, reach: 104, size: 0.75, spin: 1.2, seed }, -180, (i) =>
        petal(inTurn([rose, paper], i)),
      ),
      twinkle({ count: 6, reach: 100, size: 0.7 }, 0.5),
    ),
  );

const levelUp = all(
  during(0, 0.5, flash(90)),
  moved(0, 60, during(0, 0.85, pillar(52, 170))),
  moved(0, 55, ring(105, gold, 0.42)),
  during(0.12, 1, moved(0, 55, ring(80, gold, 0.42))),
  burst({ count: 16, reach: 112, size: 0.95, seed: "level" }, (i) => glint(inTurn([gold, fire, paper], i))),
  drift({ count: 9, reach: 60, size: 0.7 }, 170, () => glint()),
);

const fireworks = all(
  ...[
    [-95, 10, 0, gold],
    [90, -15, 0.15, cinnabar],
    [0, -45, 0.3, sky],
  ].map(([x, y, begin, ramp]) =>
    during(
      begin as number,
      (begin as number) + 0.7,
      moved(
        x as number,
        y as number,
        all(
          during(0, 0.4, flash(50, ramp as Ramp)),
          burst({ count: 18, reach: 92, fall: 34, size: 0.7, seed: `sky${x}` }, () => glint(ramp as Ramp)),
        ),
      ),
    ),
  ),
);

const confetti = burst({ count: 34, reach: 165, fall: 120, spread: 0.7, size: 0.95, spin: 2 }, (i) =>
  strip(inTurn(colourful, i)),
);

const halo: Moment = (t) => {
  const spark = (turn: number, size: number) => {
    const a = (t + turn) * 2 * Math.PI;
    return put(
      `translate(${short(Math.cos(a) * 46)} ${short(Math.sin(a) * 46)}) scale(${short(size)})`,
      glint(),
    );
  };
  const tail = [0, 0.5].flatMap((from) =>
    [0, 1, 2, 3, 4, 5].map((i) => spark(from - i * 0.022, 1 - i * 0.14)),
  );
  return (
    disc(0, 0, 56, glow("#fff6cf00", "#f8d27300@58", "#fff0b0a0@80", "#f8d27300")) +
    disc(0, 0, 46, "none", `stroke="#fff3c0" stroke-width="2.4" opacity="${short(0.55 + 0.3 * swell(t))}"`) +
    tail.reverse().join("")
  );
};

const banner =
  (ramp: Ramp, rider: (t: number) => string): Moment =>
  (t) => {
    const sweep = -300 + t * 600;
    return (
      shape(
        "M-320 0Q-250 -46 -160 -42H160Q250 -46 320 0Q250 46 160 42H-160Q-250 46 -320 0z",
        lit(`${ramp[2]}f0`, `${ramp[1]}f0`, `${ramp[3]}f0`),
      ) +
      line(
        "M-262 -33Q-200 -37 -160 -37H160Q200 -37 262 -33M-262 33Q-200 37 -160 37H160Q200 37 262 33",
        gold[1],
        3,
      ) +
      put(`translate(${short(sweep)} 0)`, disc(0, 0, 40, glow("#ffffff70", "#ffffff00"))) +
      put("translate(-235 4)", rider(t)) +
      twinkle({ count: 8, reach: 290, size: 0.6 }, 0.12)(t)
    );
  };

const letters = (t: number) => {
  const land = slowing(Math.min(1, t * 2.2));
  const stroke = (d: string, ramp: Ramp) =>
    line(d, wood[3], 22) +
    line(d, gold[1], 15) +
    line(d, ramp[1], 9) +
    line(d, ramp[0], 2.5, 'transform="translate(-2 -2)"');
  const far = (1 - land) * 150;
  return (
    put(`translate(${short(-34 - far)} 0)`, stroke("M-20 -30L0 30L20 -30", sky)) +
    put(
      `translate(${short(34 + far)} 0)`,
      stroke("M18 -24Q-2 -38 -14 -22Q-22 -6 2 0Q24 8 14 24Q0 38 -18 24", cinnabar),
    )
  );
};

export const screens: Effects = {
  ui001: () =>
    loop(
      [120, 220, 60, 70],
      540,
      (t) =>
        disc(0, 0, 34, glow("#fffbe6f0", "#f8d27390@45", "#f8d27300")) +
        oval(0, 62, 12, 76, glow("#fff6cfe0", "#f8c25a90@45", "#f8d27300")) +
        moved(
          0,
          70,
          drift({ count: 12, reach: 16, size: 0.6 }, -130, () => glint()),
        )(t),
    ),
  ui002: () => once([260, 260], 900, levelUp),
  ui048: () =>
    once(
      [320, 300, 160, 230],
      900,
      all(
        ring(145, gold, 0.6, 9),
        during(0.2, 1, ring(120, gold, 0.6, 7)),
        pillar(80, 210),
        drift({ count: 14, reach: 110, size: 0.8 }, 220, () => glint()),
      ),
    ),
  ui051: () =>
    once(
      [300, 220],
      1020,
      all(
        during(0, 0.4, flash(90)),
        levelUp,
        burst({ count: 12, reach: 100, fall: 70, spread: 0.6, spin: 2, seed: "silver" }, (_, turn) =>
          coin(turn),
        ),
      ),
    ),
  UIT001: () => loop([124, 124], 1440, halo),

  ui013: () => loop([360, 200], 1440, (t) => put("scale(1 .55)", shine(170, rose)(t))),
  ui014: () =>
    loop(
      [660, 110],
      1440,
      banner(jade, (t) => put("scale(.7)", crane(t))),
    ),
  ui015: () => loop([360, 200], 1440, (t) => put("scale(1 .55)", shine(170)(t))),
  ui016: () =>
    loop(
      [660, 110],
      1440,
      banner(cinnabar, (t) => at(-34, -36 + Math.sin(t * 25) * 1.5, 0.7, motifs.cart(clay))),
    ),
  ui026: () => loop([340, 340], 1200, shine(168)),
  ui032: () => once([380, 380], 1200, confetti),
  ui029: () => loop([400, 400], 1200, shine(198)),
  ui030: () =>
    loop(
      [460, 300],
      1440,
      all(
        twinkle({ count: 16, reach: 215 }, 0.6),
        drift({ count: 10, reach: 200 }, 260, () => glint()),
      ),
    ),
  ui031: () => once([420, 420], 1200, all(during(0, 0.4, flash(170)), ring(200), confetti)),
  ui043: () => once([420, 320], 1500, all(fireworks, confetti)),
  ui044: () =>
    loop(
      [360, 280],
      1800,
      all(
        light(130, ["#c9d2dc", "#8b97a6", "#5d6876", "#333c48"], 0.7),
        drift({ count: 14, reach: 165, spin: 1.2 }, -260, (i) => leafOf(inTurn([clay, gold, stone], i))),
      ),
    ),
  SG001: () =>
    loop(
      [300, 300],
      1500,
      all(
        shine(145, rose),
        drift({ count: 16, reach: 130, size: 0.8, spin: 1.4 }, -280, () => petal(rose)),
      ),
    ),
  ...Object.fromEntries(["ljl001", "ljl002", "ljl003"].map((name) => [name, () => opened(name)])),
  BX001: () => loop([380, 380], 1200, shine(188)),
  vs001: () =>
    part({
      walk: [
        act([420, 200], 720, 1),
        (t) =>
          letters(t) +
          during(
            0.4,
            1,
            all(
              during(0, 0.6, flash(90, fire)),
              burst({ count: 14, reach: 90, size: 0.7 }, () => glint(fire)),
            ),
          )(t),
      ],
      stand: [
        act([420, 200], 1440, -1),
        (t) => light(90, fire, 0.6)(t) + letters(1) + twinkle({ count: 7, reach: 75, size: 0.8 }, 0.5)(t),
      ],
    }),
};
