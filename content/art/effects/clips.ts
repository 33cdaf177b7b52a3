import { put } from "../draw";
import {
  all,
  burst,
  drift,
  during,
  fire,
  flash,
  glint,
  inTurn,
  light,
  type Moment,
  moved,
  petal,
  pillar,
  rays,
  ring,
  slowing,
  smoke,
  swell,
  twinkle,
} from "../figures/effects/particles";
import { short } from "../figures/short";
import { type Ramp, ramps } from "../look";
import { motifs } from "../motifs";
import { flying, framed, heart, tapping, target, title } from "./things";
import { wishes } from "./wishes";

export interface Clip {
  size: readonly [width: number, height: number];
  ms: number;
  /** The point of the frame around which the clip is drawn; its middle by default. */
  middle?: readonly [x: number, y: number];
  /** Where the upper left corner stands; without it the clip is placed by its middle. */
  corner?: readonly [x: number, y: number];
  /** Size at which soft clips are drawn, in percent: they need no more. */
  scale?: number;
  draw: Moment;
}

const { gold, cinnabar, rose, sky, leaf, clay, plum, jade } = ramps;
const atCorner = [0, 0] as const;

const pointing: Clip = { size: [264, 240], middle: [52, 52], ms: 1200, draw: tapping };

/** Around an item cell, a little wider than it. */
const cellGlow = (ramp: Ramp): Clip => ({
  size: [148, 148],
  corner: [-16, -16],
  ms: 1200,
  draw: all(framed(112, 112, ramp), twinkle({ count: 6, reach: 62, size: 0.5 }, 1, ramp)),
});

/** Around the strip of the current task. */
const stripGlow = (ramp: Ramp, sparks: number, more: Moment = () => ""): Clip => ({
  size: [436, 124],
  corner: [-16, -18],
  ms: 1500,
  draw: all(framed(396, 84, ramp, sparks), more),
});

const won = title("恭喜獲得");
const beams = (strength: number): Moment => {
  const turning = rays(150, 12);
  return (t) => put("scale(2 .55)", `<g opacity="${short(strength * 10) / 10}">${turning(t)}</g>`);
};

const jobs: readonly [thing: string, ramp: Ramp, spin: number][] = [
  [motifs.brush(sky), sky, 0],
  [motifs.hoe(leaf), leaf, 1],
  [motifs.hammer(clay), fire, 0],
  [motifs.coin(gold), gold, 1],
  [motifs.sword(cinnabar), cinnabar, 0],
];

const fights = Object.fromEntries(
  jobs.flatMap(([thing, ramp, spin], i): [string, Clip][] => [
    [`battleFly${i + 1}`, { size: [140, 210], middle: [70, 70], ms: 480, draw: flying(thing, ramp, spin) }],
    [
      `battleAttack${i + 1}`,
      {
        size: [288, 288],
        ms: 660,
        scale: 75,
        draw: all(
          during(0, 0.55, flash(105, ramp)),
          smoke({ count: 8, reach: 74 }, ramp),
          during(0, 0.8, ring(125, ramp, 1, 14)),
          during(0.12, 1, ring(90, ramp)),
          burst({ count: 18, reach: 130, size: 1.3 }, (n) => glint(inTurn([ramp, gold], n))),
        ),
      },
    ],
  ]),
);

/** The clips of screens, by the names under which they ask for them. */
export const clips: Readonly<Record<string, Clip>> = {
  finger: pointing,
  guide: pointing,
  GQ_zdzy: pointing,

  /** A blow on the road, and the alarm before a boss. */
  pass_attack: {
    size: [300, 300],
    ms: 420,
    draw: all(
      during(0, 0.6, flash(110)),
      ring(120, cinnabar),
      burst({ count: 14, reach: 130, size: 1.4 }, () => glint(gold)),
    ),
  },
  pass_bossLX: {
    size: [520, 220],
    ms: 1000,
    draw: (t) => put(`scale(${short((0.8 + 0.25 * swell((t * 3) % 1)) * 100) / 100})`, title("強敵來襲")),
  },
  halo: { size: [220, 220], ms: 1200, draw: target },

  goldEff: cellGlow(gold),
  redEff: cellGlow(cinnabar),

  gongxihuodeStar: {
    size: [646, 170],
    corner: atCorner,
    ms: 900,
    draw: all(
      (t) => beams(slowing(t))(0),
      during(0, 0.5, flash(120)),
      (t) => {
        const grown = Math.min(1, t * 2.4);
        return put(`scale(${short((slowing(grown) + 0.18 * swell(grown)) * 100) / 100})`, won);
      },
      moved(
        0,
        0,
        burst({ count: 26, reach: 290, size: 1.5 }, (i) => glint(inTurn([gold, fire], i))),
      ),
    ),
  },
  gongxihuode: {
    size: [646, 170],
    corner: atCorner,
    ms: 1800,
    draw: all(beams(1), () => won, twinkle({ count: 16, reach: 290, size: 1 }, 0.24)),
  },

  buildUpLvl: {
    size: [256, 300],
    corner: atCorner,
    ms: 1380,
    scale: 75,
    draw: moved(
      0,
      62,
      all(
        during(0, 0.4, flash(90)),
        during(0, 0.9, pillar(70, 200)),
        ring(120, gold, 0.45, 10),
        during(0.15, 1, ring(96, gold, 0.45)),
        moved(
          0,
          -60,
          burst({ count: 18, reach: 118, size: 1.1 }, (i) => glint(inTurn([gold, jade], i))),
        ),
        moved(
          0,
          -90,
          drift({ count: 14, reach: 84, size: 0.9 }, 190, () => glint()),
        ),
      ),
    ),
  },
  buildBuffEff: {
    size: [128, 128],
    corner: atCorner,
    ms: 1500,
    draw: all(
      moved(
        0,
        20,
        drift({ count: 9, reach: 46, size: 0.8 }, 100, (i) => glint(inTurn([gold, leaf], i))),
      ),
      twinkle({ count: 5, reach: 50, size: 0.6 }, 0.6),
    ),
  },

  taskComplete: stripGlow(gold, 2, twinkle({ count: 14, reach: 200, size: 0.8 }, 0.22)),
  taskComplete2: stripGlow(sky, 1),
  taskComplete4: stripGlow(gold, 3),
  taskTip: {
    size: [488, 132],
    corner: atCorner,
    ms: 1200,
    draw: (t) => put(`scale(${short((1 + 0.07 * t) * 100) / 100})`, framed(410, 92, jade, 2)(t)),
  },

  bosom_dateBtn: {
    size: [200, 200],
    ms: 1500,
    scale: 75,
    draw: all(
      light(86, rose, (t) => String(0.45 + 0.35 * swell(t))),
      drift({ count: 8, reach: 70, size: 0.42, spin: 0 }, 170, () => heart(rose)),
    ),
  },
  bosom_date_gq: {
    size: [110, 110],
    ms: 720,
    draw: all(light(50, rose), (t) =>
      put(`scale(${short((0.85 + 0.2 * swell(t)) * 100) / 100})`, heart(rose)),
    ),
  },
  bosom_date_bp: {
    size: [260, 260],
    ms: 840,
    draw: all(
      during(0, 0.5, flash(86, rose)),
      ring(116, rose),
      burst({ count: 14, reach: 112, size: 0.6, fall: 26, spin: 0.2 }, (i) =>
        i % 3 ? heart(rose) : glint(rose),
      ),
    ),
  },
  appointment: {
    size: [420, 420],
    ms: 2400,
    scale: 50,
    draw: all(
      light(190, rose, (t) => String(0.25 + 0.2 * swell(t))),
      drift({ count: 16, reach: 180, size: 1.2, seed: "petals" }, -400, (i) =>
        petal(inTurn([rose, plum], i)),
      ),
      drift({ count: 8, reach: 170, size: 0.6, spin: 0 }, 380, () => heart(rose)),
    ),
  },

  ...fights,
  ...wishes,
};
