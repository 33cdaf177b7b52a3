// The booths of the market: room, people, counter and awning are pictures of their own, so that the people can move
// and the room can shrink.
import { across, blur, box, disc, down, edge, line, lit, oval, put, shape } from "../../art/draw";
import { type Ramp, ramps } from "../../art/look";
import { type MotifName, motifs } from "../../art/motifs";
import { make } from "../../art/parts/Part";
import { confidants } from "../../art/people/cast/confidants";
import { type Calling, change, describe, type Sketch } from "../../art/people/cast/describe";
import { heroes } from "../../art/people/cast/heroes";
import { trader as harbourTrader } from "../../art/people/cast/neighbours";
import { players } from "../../art/people/cast/players";
import { figure, layersOf } from "../../art/people/figure";
import { flat } from "../../art/people/light";
import { cut } from "../../art/pictures/sheet";
import { lanternBig } from "../../art/places/common";

const { gold, cinnabar, wood, paper, jade, clay, stone, plum, sky } = ramps;

/** Width of the drawing; each booth shows it at its own scale. */
const width = 700;
export const counterHeight = 370;
const WALL_HEIGHT = 250;
const AWNING_HEIGHT = 150;

const row = (count: number, each: string) => Array.from({ length: count }, () => each).join("");

function awning(cloth: Ramp): string {
  const top = (x: number) => 350 + (x - 350) * 0.9;
  const stripes = Array.from({ length: 14 }, (_, i) => {
    const [a, b] = [16 + i * 47.72, 16 + (i + 1) * 47.72];
    return shape(
      `M${top(a)} 8H${top(b)}L${b} 84Q${(a + b) / 2} 108 ${a} 84z`,
      i % 2 ? lit("#fffaf0", paper[1], paper[2]) : lit(cloth[1], `${cloth[2]}@55`, cloth[2]),
      edge(2),
    );
  });
  return (
    put("translate(8 10)", shape("M54 8H646L681 84H19z", "#1a0a08", `opacity=".4" ${blur(6)}`)) +
    stripes.join("") +
    box(46, 2, 608, 12, 4, lit(...gold), edge(2.4)) +
    [34, 666].map((x) => lanternBig(x, 74, 0.56, 10)).join("")
  );
}

/** A shelf with what is traded. */
function wall(wares: readonly (readonly [MotifName, Ramp])[]): string {
  const planks = Array.from({ length: 12 }, (_, i) => box(i * 52, 0, 2, 250, 0, "#3a1a14", 'opacity=".5"'));
  const stands = wares.map(([name, ramp], i) =>
    put(`translate(${28 + (i * 580) / wares.length} 62) scale(.46)`, motifs[name](ramp)),
  );
  return (
    box(0, 0, 624, WALL_HEIGHT, 0, lit("#8a4e2e", "#552a1c@45", "#2a1210")) +
    planks.join("") +
    stands.join("") +
    box(14, 106, 600, 8, 2, lit(clay[1], wood[1]), edge(1.8)) +
    box(0, 14, 624, 60, 0, down("#1a0a08a0", "#1a0a0800"))
  );
}

/** The counter with its posts, down to the ground; its cloth takes the words. */
function counter(cloth: Ramp, desk: string): string {
  const post = (x: number) =>
    box(x - 9, 0, 18, 352, 2, across("#d4553c", `${cinnabar[2]}@45`, cinnabar[3]), edge(2.2)) +
    box(x - 13, 332, 26, 22, 3, lit(...stone), edge(2.2));
  return (
    oval(362, 356, 334, 12, "#1a0a08", `opacity=".5" ${blur(5)}`) +
    post(34) +
    post(666) +
    shape(
      `M30 252H670V338${row(20, "q-16 13 -32 0")}z`,
      lit(cloth[1], `${cloth[2]}@50`, cloth[3]),
      edge(2.6),
    ) +
    line(`M32 334${row(20, "q15.9 13 31.8 0")}`, gold[1], 3) +
    box(32, 258, 636, 12, 0, down("#1a050a80", "#1a050a00")) +
    shape("M10 246L30 226H670L690 246z", lit("#f0b073", "#b8703f"), edge(2.6)) +
    desk +
    box(8, 244, 684, 18, 4, lit(wood[0], `${wood[1]}@40`, wood[2]), edge(2.6)) +
    box(14, 247, 672, 3, 1.5, "#ffdca8", 'opacity=".85"')
  );
}

// --- what lies on the counters ---

const scrolls = [0, 22, 44]
  .map(
    (x, i) =>
      box(530 + x, 216 - (i === 1 ? 9 : 0), 52, 12, 5, lit(...paper), edge(2)) +
      disc(530 + x, 222 - (i === 1 ? 9 : 0), 5, cinnabar[1], edge(1.6)),
  )
  .join("");
const contract = put(
  "translate(150 238)",
  shape("M-50 0L-38 -16H40L54 0z", lit("#fffef4", paper[1]), edge(2)),
  line("M-30 -10H6M-34 -5H10", "#8a5a34", 2),
  box(22, -34, 20, 26, 3, lit(jade[0], jade[1], jade[2]), edge(2)),
  box(22, -12, 20, 6, 1, cinnabar[1], edge(1.6)),
);
const coins = [
  [-24, -4],
  [-8, -9],
  [8, -4],
  [24, -9],
  [0, -14],
]
  .map(([x = 0, y = 0]) => oval(352 + x, 238 + y, 13, 5, lit(...gold), edge(1.8)))
  .join("");
const cups = [132, 282, 442, 588]
  .map((x) =>
    put(
      `translate(${x} 230)`,
      shape("M-9 -14H9Q8 0 0 0Q-8 0 -9 -14z", lit("#fff", "#cfe0e4", "#8fa6ae"), edge(2)),
      line("M-3 -20q-4 -6 0 -11", "#fff", 3, 'opacity=".5"'),
    ),
  )
  .join("");

// --- who trades ---

const traders: readonly (readonly [Sketch, Calling])[] = [
  // Traders who want a seat, and argue about it.
  [change(confidants.賀蘭歌 as Sketch, { looks: "right" }), "farmer"],
  [
    change(harbourTrader, {
      ...{ robe: "cinnabar", under: "night", belt: "plum", looks: "left", lead: "halting", near: "breast" },
      face: { eyes: "wide", mouth: "sing", browLift: 9, browTilt: -3, tilt: 6 },
    }),
    "merchant",
  ],
  [change(players.man, { lead: "featherFan", near: "breast" }), "merchant"],
  [change(confidants.林婉清 as Sketch, { looks: "left" }), "scholar"],
  // Traders who write contracts.
  [
    change(heroes.scholar.陸文清 as Sketch, {
      ...{ robe: "plum", trim: "night", looks: "right", lead: "brush", near: "breast" },
      face: { mouth: "smile" },
    }),
    "scholar",
  ],
  [heroes.merchant.金滿堂 as Sketch, "merchant"],
  [change(heroes.artisan.公輸玉 as Sketch, { robe: "leaf", looks: "left", lead: "woodBird" }), "artisan"],
];

export const traderSize = { width: 320, height: 250 } as const;
/** The pit of the neck. */
const NECK = [160, 138] as const;

/** A trader without legs, since he stands behind a counter, and his shadow on the wall. */
function trader([sketch, calling]: readonly [Sketch, Calling], scale: number): string {
  const body = figure(describe(sketch, calling, 3));
  return put(
    `translate(${NECK.join(" ")}) scale(${scale})`,
    put("translate(10 8)", `<g opacity=".34">${flat(body, "#2a0f0a")}</g>`),
    body,
  );
}
const lids = ([sketch, calling]: readonly [Sketch, Calling], scale: number) =>
  put(`translate(${NECK.join(" ")}) scale(${scale})`, layersOf(describe(sketch, calling, 3)).lids);

const at = (scale: number, w: number, h: number, body: string) =>
  make(Math.round(w * scale), Math.round(h * scale), put(`scale(${scale})`, body));

/** Scales of the far booth and of the near one. */
export const far = 0.96;
export const near = 1.06;

export const booths = {
  awningRed: at(far, width, AWNING_HEIGHT, awning(cinnabar)),
  awningGreen: at(near, width, AWNING_HEIGHT, awning(jade)),
  counterRed: at(far, width, counterHeight, counter(cinnabar, cups)),
  counterGreen: at(near, width, counterHeight, counter(jade, contract + scrolls + coins)),
  wallRed: at(
    far,
    624,
    WALL_HEIGHT,
    wall([
      ["book", jade],
      ["scroll", paper],
      ["abacus", gold],
      ["book", sky],
      ["scroll", gold],
      ["book", plum],
      ["scroll", paper],
    ]),
  ),
  wallGreen: at(
    near,
    624,
    WALL_HEIGHT,
    wall([
      ["scroll", paper],
      ["book", sky],
      ["abacus", gold],
      ["lantern", cinnabar],
      ["chest", clay],
      ["scroll", paper],
      ["book", cinnabar],
      ["scroll", gold],
    ]),
  ),
  ...Object.fromEntries(
    traders.flatMap((one, i) => {
      const scale = 0.76 * (i < 4 ? far : near);
      const { width: w, height: h } = traderSize;
      return [
        [`trader${i}`, cut(w, h, trader(one, scale))],
        [`traderLids${i}`, cut(w, h, lids(one, scale))],
      ];
    }),
  ),
};
