// What a guild is built of, and who does the jobs that all profit from.
import { begonia, blur, clipped, disc, down, edge, glow, lit, oval, put, shape } from "../draw";
import { type Ramp, ramps } from "../look";
import { type MotifName, motifs } from "../motifs";
import { type Calling, describe, type Sketch } from "../people/cast/describe";
import { heroes } from "../people/cast/heroes";
import { neighbours } from "../people/cast/neighbours";
import { figure, measure } from "../people/figure";
import { table } from "../places/roundRoom";
import type { Picture } from "./Picture";
import { cut, sheet } from "./sheet";

const { gold, cinnabar, jade, clay, paper, sky, silver, night, wood, leaf, plum } = ramps;

type Heap = readonly (readonly [MotifName, Ramp, x: number, y: number, scale: number])[];

const gifts: readonly (readonly [ground: Ramp, things: Heap])[] = [
  [
    clay,
    [
      ["timber", wood, 8, 26, 0.8],
      ["bricks", clay, 56, 34, 0.92],
      ["hammer", silver, 34, 8, 0.56],
    ],
  ],
  [
    jade,
    [
      ["coins", gold, 10, 42, 0.72],
      ["ingots", gold, 52, 26, 0.96],
    ],
  ],
  [
    plum,
    [
      ["pearls", sky, 6, 50, 0.62],
      ["chest", cinnabar, 30, 16, 1.06],
      ["ingot", gold, 98, 58, 0.5],
    ],
  ],
  [
    night,
    [
      ["rolled", paper, 6, 40, 0.72],
      ["blueprint", sky, 42, 18, 1.02],
      ["compass", gold, 100, 50, 0.56],
    ],
  ],
];

/** `CPartyBuild.background`: what is brought to the site. */
export function contribution(name: string): Picture | undefined {
  const [ground, things] = gifts[Number(name) - 1] ?? [];
  if (!ground || !things) return undefined;
  const frame = (inset: number) => begonia(3 + inset, 3 + inset, 150 - 2 * inset, 124 - 2 * inset, 13);
  return sheet(
    156,
    130,
    [
      shape(frame(0), lit(gold[0], gold[1], gold[3]), edge(2)),
      clipped(
        "gift",
        shape(frame(6), "#000"),
        shape(frame(6), down(ground[1], `${ground[2]}@60`, ground[3])),
        disc(78, 62, 76, glow(`${ground[0]}e0`, `${ground[0]}00`)),
        oval(80, 114, 66, 9, ground[3], `opacity=".6" ${blur(3)}`),
        ...things.map(([name, ramp, x, y, scale]) =>
          put(`translate(${x} ${y}) scale(${scale})`, motifs[name](ramp)),
        ),
      ),
      shape(frame(7), "none", `stroke="${gold[0]}" stroke-width="1.2" opacity=".7"`),
    ].join(""),
    1.6,
  );
}

type Prop = readonly [MotifName, Ramp];

interface Job {
  who: Sketch | undefined;
  calling: Calling;
  /** At the left and at the right, the larger one behind. */
  about: readonly [Prop, Prop, Prop, Prop];
}

/** Left edge, floor and scale: the first and the third lie on tables. */
const spots = [
  [35, 568, 1.2],
  [92, 712, 0.95],
  [455, 568, 1.2],
  [424, 712, 0.95],
] as const;

const jobs: readonly Job[] = [
  {
    who: neighbours.學堂先生,
    calling: "scholar",
    about: [
      ["candle", gold],
      ["lacquer", jade],
      ["chest", clay],
      ["vase", sky],
    ],
  },
  {
    who: neighbours.老農,
    calling: "farmer",
    about: [
      ["rice", gold],
      ["greens", leaf],
      ["egg", gold],
      ["pumpkin", clay],
    ],
  },
  {
    who: heroes.artisan.歐陽鐵,
    calling: "artisan",
    about: [
      ["bars", silver],
      ["cannon", clay],
      ["ore", night],
      ["crate", wood],
    ],
  },
  {
    who: neighbours.碼頭工頭,
    calling: "artisan",
    about: [
      ["timber", wood],
      ["bricks", clay],
      ["pagoda", jade],
      ["crate", clay],
    ],
  },
  {
    who: neighbours.城門守衛,
    calling: "fighter",
    about: [
      ["drum", cinnabar],
      ["bricks", clay],
      ["hourglass", gold],
      ["crate", wood],
    ],
  },
];

const [WIDTH, HEIGHT] = [620, 730];
const SOLES = 688;

/** `CPartyJob.background`: somebody at work, with all that belongs to it. */
export function job(name: string): Picture | undefined {
  const { who, calling = "scholar", about = [] } = jobs[Number(name) - 1] ?? {};
  if (!who) return undefined;
  const person = describe(who, calling, 4);
  const things = about.map(([motif, ramp], i) => {
    const [x, ground, scale] = spots[i] ?? [0, 0, 1];
    return put(
      `translate(${x} ${ground - 94 * scale}) scale(${scale})`,
      oval(56, 92, 46, 7, "#1a0a08", `opacity=".5" ${blur(3)}`),
      motifs[motif](ramp),
    );
  });
  return cut(
    WIDTH,
    HEIGHT,
    [
      table(95, 668, 140),
      table(515, 668, 140),
      things[0],
      things[2],
      oval(WIDTH / 2 + 14, SOLES, 120, 20, "#1a0a08", `opacity=".5" ${blur(6)}`),
      put(`translate(${WIDTH / 2} ${SOLES - measure(person).soles})`, figure(person)),
      things[1],
      things[3],
    ].join(""),
    1.2,
  );
}
