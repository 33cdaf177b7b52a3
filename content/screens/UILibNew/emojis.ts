import { disc, edge, line, lit, put, shape } from "../../art/draw";
import { type Ramp, ramps } from "../../art/look";
import { type MotifName, motifs } from "../../art/motifs";
import { make, type Part } from "../../art/parts/Part";
import { confidants } from "../../art/people/cast/confidants";
import { type Calling, change, describe, type Sketch } from "../../art/people/cast/describe";
import { heroes } from "../../art/people/cast/heroes";
import { neighbours } from "../../art/people/cast/neighbours";
import { headAlone } from "../../art/people/figure";
import { letter } from "../../art/volume";

const { gold, cinnabar, jade } = ramps;

interface Mood {
  who: string;
  face: Sketch["face"];
  /** Drawn beside the brow, around (0, 0) in a box of 100. */
  mark?: string;
  /** Drawn on the face. */
  over?: string;
  /** The hair is so long that it would make the face small. */
  long?: boolean;
  /** Size compared to the usual one, and how much lower the head is: hats need room. */
  size?: number;
  low?: number;
}

const word = (text: string, colour: string, size = 56) =>
  letter(
    text,
    0,
    0,
    size,
    colour,
    'stroke="#3a1c12" stroke-width="7" stroke-linejoin="round" paint-order="stroke"',
  );
const drop = (x: number, y: number, size: number, turn = 0) =>
  put(
    `translate(${x} ${y}) rotate(${turn}) scale(${size})`,
    shape("M0 -18Q16 6 14 18Q0 32 -14 18Q-16 6 0 -18z", lit("#fff", "#8fd4f2@45", "#3f8dc0"), edge(4)),
  );
const thing = (name: MotifName, ramp: Ramp, size = 0.6) =>
  put(`translate(${-50 * size} ${-50 * size}) scale(${size})`, motifs[name](ramp));
const coin = (x: number, y: number) =>
  disc(x, y, 15, lit(...gold), edge(3.4)) +
  `<rect x="${x - 5}" y="${y - 5}" width="10" height="10" fill="#7a4310"/>`;
const anger = shape(
  "M-6 -24Q-4 -6 -24 -4V-12Q-14 -12 -14 -24zM6 -24Q4 -6 24 -4V-12Q14 -12 14 -24zM-6 24Q-4 6 -24 4V12Q-14 12 -14 24zM6 24Q4 6 24 4V12Q14 12 14 24z",
  "#e2382c",
  edge(4),
);
const silence =
  line("M-22 0H-10M-4 0H4M10 0H22", "#3a1c12", 13) + line("M-22 0H-21M-1 0H1M21 0H22", "#fff", 7);

const laugh = { eyes: "laugh", mouth: "laugh", browLift: 6, browTilt: 0, blush: 1 } as const;

/** People of the town in strong moods, each with one small thing. */
const moods: readonly Mood[] = [
  { who: "小六子", face: { ...laugh, tilt: 10 } },
  { who: "金滿堂", size: 0.93, face: { ...laugh, eyes: "calm", tilt: 0 }, over: coin(-21, 4) + coin(21, 4) },
  {
    who: "葉知秋",
    size: 0.8,
    low: 9,
    face: { eyes: "laugh", mouth: "lipsmile", blush: 1 },
    mark: thing("heart", cinnabar),
    long: true,
  },
  {
    who: "歐陽鐵",
    size: 0.84,
    low: -7,
    face: { eyes: "sharp", browTilt: 5, mouth: "firm", tilt: -6 },
    mark: anger,
  },
  {
    who: "錢掌櫃",
    size: 0.95,
    face: { eyes: "wide", mouth: "sing", browTilt: -3, browLift: 9 },
    mark: drop(0, 0, 1.1, 14),
  },
  {
    who: "田守義",
    size: 0.72,
    low: 2,
    face: { eyes: "down", mouth: "calm", tilt: 14 },
    mark: word("Z", "#bfe3f5"),
  },
  {
    who: "燕飛白",
    long: true,
    size: 0.9,
    low: 2,
    face: { eyes: "narrow", mouth: "smirk", browTilt: 2, tilt: -10 },
    mark: thing("teapot", jade),
  },
  {
    who: "陸文清",
    size: 0.74,
    low: 13,
    face: { eyes: "wide", mouth: "calm", browLift: 8, tilt: 12 },
    mark: word("?", "#ffe08a"),
  },
  {
    who: "魯巧兒",
    size: 0.86,
    face: { eyes: "wide", eyeSize: 1.2, mouth: "sing", browLift: 9 },
    mark: word("!", "#ff9a78"),
  },
  {
    who: "小六子",
    face: { eyes: "down", mouth: "sing", browTilt: -4, browLift: 4, tilt: -6 },
    over: drop(-16, 32, 0.62, 4) + drop(24, 32, 0.62, -4),
  },
  {
    who: "霍驚鴻",
    size: 0.95,
    face: { eyes: "narrow", mouth: "lipsmile", browTilt: 1 },
    mark: thing("medal", gold),
    long: true,
  },
  { who: "福伯", size: 0.78, low: -3, face: laugh, mark: word("福", "#ffe08a", 48) },
  { who: "桑小滿", face: { eyes: "laugh", mouth: "sing", tilt: -12, blush: 1 }, mark: word("♪", "#c4edcf") },
  {
    who: "花朝",
    size: 0.72,
    low: 13,
    face: { ...laugh, eyes: "wide" },
    mark: thing("peony", ramps.rose),
    long: true,
  },
  {
    who: "杜三娘",
    size: 0.84,
    low: -6,
    face: { eyes: "down", mouth: "lips", browTilt: 2, tilt: 8 },
    mark: silence,
    long: true,
  },
  { who: "賽木林", long: true, size: 0.8, low: 4, face: laugh, mark: thing("ingot", gold) },
];

function sketchOf(name: string): { sketch: Sketch; calling: Calling } {
  for (const [calling, known] of Object.entries(heroes)) {
    const sketch = known[name];
    if (sketch) return { sketch, calling: calling as Calling };
  }
  const sketch = neighbours[name] ?? confidants[name];
  if (!sketch) throw new Error(`nobody is called ${name}`);
  return { sketch, calling: neighbours[name]?.calling ?? "merchant" };
}

function emoji({ who, face, mark = "", over = "", long, size = 1, low = 0 }: Mood): Part {
  const { sketch, calling } = sketchOf(who);
  const head = headAlone(describe(change(sketch, { face }), calling, 3), long) + over;
  const scale = 0.56 * size;
  const drawn =
    put(`translate(50 ${58 + low}) scale(${scale})`, head) + put("translate(86 20) scale(.52)", mark);
  // A cream line around the dark one, so that emojis stand out on every ground.
  return make(104, 104, `<g filter="url(#ink-2.6-fffdf4)"><g filter="url(#ink-1.8)">${drawn}</g></g>`);
}

/** By `CEmojis.picture`. */
export const emojis = Object.fromEntries(
  moods.map((mood, i) => [`emoji_1_${String(i + 1).padStart(2, "0")}`, emoji(mood)]),
);
