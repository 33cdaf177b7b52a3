// Faces that roar, and faces that weren't ready for the blow. Each lies around (0, 0), some 240 wide.
import { stoneEdge, stoneLine } from "../boulders";
import { disc, line, lit, oval, put, shape } from "../draw";
import { ramps } from "../look";
import { points, smooth } from "../people/curves";
import { form, inside } from "../people/light";
import { cream, flesh, hairs, painted, type Wild } from "./Wild";

export type Mood = "calm" | "startled";
type Face = (wild: Wild, mood: Mood) => string;

const { gold } = ramps;

/** `side` is -1 for the left one. */
function eye(x: number, y: number, side: 1 | -1, mood: Mood, brow: string, iris = "#3a1a12"): string {
  const body =
    mood === "calm"
      ? shape("M-24 -8Q4 -12 24 -2Q22 18 2 20Q-20 18 -24 -8z", "#fffdf0", stoneEdge(3.4)) +
        disc(5, 6, 9.5, iris) +
        disc(2, 2, 3.4, "#fff") +
        shape("M-34 0Q-6 -24 30 -30L32 -14Q2 -14 -28 14z", brow, stoneEdge(2))
      : disc(0, 0, 25, "#fffdf0", stoneEdge(3.4)) +
        disc(0, 2, 7, iris) +
        disc(-2, -1, 2.4, "#fff") +
        shape("M-26 -36Q0 -58 28 -44L26 -32Q0 -44 -22 -26z", brow, stoneEdge(2));
  return put(`translate(${x} ${y}) scale(${side} 1)`, body);
}
const eyes = (apart: number, y: number, mood: Mood, brow: string, iris?: string) =>
  eye(-apart, y, -1, mood, brow, iris) + eye(apart, y, 1, mood, brow, iris);

const fang = (x: number, y: number, height = 27) =>
  shape(`M${x - 9} ${y}Q${x} ${y + 6} ${x + 9} ${y}L${x} ${y + height}z`, painted(cream), stoneEdge(2.6));

/** Wide open, with its tongue. */
function jaws(
  outline: string,
  tongue: string,
  teeth: readonly (readonly [number, number, number?])[],
): string {
  const shapeOf = smooth(points(outline));
  return (
    form(6, shape(shapeOf, lit("#7a1f24", "#4a0f18"), stoneEdge(4))) +
    inside(shapeOf, shape(smooth(points(tongue)), lit("#ff9aa0", "#e0555f"), stoneEdge(2.6))) +
    teeth.map(([x, y, height]) => fang(x, y, height)).join("")
  );
}

const roar = jaws(
  "-52,40! -20,34 6,40 32,34 56,38! 54,74 30,100 4,106 -26,100 -48,74",
  "-26,78 4,66 34,78 36,116 -26,116",
  [
    [-38, 36],
    [44, 35],
  ],
);
const smallRoar = put("translate(0 34) scale(.62)", roar);

const nose = (y: number, scale = 1) =>
  put(
    `translate(0 ${y}) scale(${scale})`,
    form(
      5,
      shape(
        "M-24 -4Q2 -18 28 -4Q28 14 2 22Q-22 14 -24 -4z",
        lit("#7a5a64", "#33202a@45", "#1a0f16"),
        stoneEdge(),
      ),
    ),
    oval(-8, 0, 7, 4, "#fff", 'opacity=".7"'),
  );

/** Hair in tufts stands out at the cheeks. */
const round: Face = ({ coat, pale }, mood) =>
  flesh(
    "-118,6! -112,-52 -62,-96 8,-104 74,-90 112,-44 118,12! 140,26! 114,36! 128,58! 98,60 62,92 0,104 -62,92 -96,62! -128,58! -110,34! -138,22!",
    coat,
    18,
  ) +
  flesh("-64,22 -34,-8 4,-14 42,-10 70,20 70,58 40,82 4,88 -34,84 -66,60", pale, 10, 3) +
  roar +
  nose(4) +
  line("M3 24V34", stoneLine, 4) +
  eyes(50, -16, mood, coat[3]) +
  hairs(
    [
      [-98, 10, 30],
      [-86, 36, 40],
      [102, 14, -30],
      [90, 42, -40],
    ],
    coat[3],
  );

/** Down to the tip of the nose, with a pale mask. */
const long: Face = ({ coat, pale }, mood) =>
  flesh(
    "-108,-30! -94,-74 -50,-98 0,-104 50,-98 94,-74 108,-30! 144,12! 112,22! 128,50! 92,56 60,86 30,114 0,122 -30,114 -60,86 -92,56 -128,50! -112,22! -144,12!",
    coat,
    18,
  ) +
  flesh(
    "-116,44! -74,18 -40,22 -16,-2 0,-44 16,-2 40,22 74,18 116,44! 90,56 60,84 30,110 0,117 -30,110 -60,84 -90,56",
    pale,
    10,
    3,
  ) +
  smallRoar +
  nose(34, 0.86) +
  eyes(50, -22, mood, coat[3], "#5a2a0a");

/** Flat, with a wide mouth. */
const scaly: Face = ({ coat, pale }, mood) =>
  flesh(
    "-64,-88 0,-98 64,-88 102,-48 108,-4 134,30 124,74 64,104 0,112 -64,104 -124,74 -134,30 -108,-4 -102,-48",
    coat,
    18,
  ) +
  flesh("-126,62! -60,84 0,90 60,84 126,62! 70,104 0,112 -70,104", pale, 8, 3) +
  jaws(
    "-100,40! -50,56 0,52 50,56 100,40! 84,78 40,94 0,98 -40,94 -84,78",
    "-14,62 0,56 14,62 18,120 -18,120",
    [
      [-74, 46, 30],
      [74, 46, 30],
      [-34, 54, 18],
      [34, 54, 18],
    ],
  ) +
  line("M-20 22q5 -8 11 0M9 22q5 -8 11 0", stoneLine, 5) +
  line("M-22 -74q11 12 22 0q11 12 22 0M-11 -58q11 12 22 0", coat[3], 4, 'opacity=".55"') +
  eyes(62, -20, mood, coat[3], "#1f4a2a");

/** A hooked beak that is never shut. */
const beaked: Face = ({ coat, pale }, mood) =>
  flesh(
    "-98,-34 -60,-88 0,-102 60,-88 98,-34 104,20 126,52! 92,54! 104,86! 60,80 0,100 -60,80 -104,86! -92,54! -126,52! -104,20",
    coat,
    18,
  ) +
  flesh("-88,0 -60,-36 -20,-30 0,-10 20,-30 60,-36 88,0 70,52 0,74 -70,52", pale, 10, 3) +
  shape("M-34 34Q0 52 34 34Q30 92 0 98Q-30 92 -34 34z", lit("#7a1f24", "#4a0f18"), stoneEdge()) +
  shape("M-14 60Q0 52 14 60Q12 88 0 90Q-12 88 -14 60z", "#e0606a") +
  form(
    8,
    shape(
      "M-40 10Q-24 -20 0 -22Q26 -20 40 10Q46 34 20 44Q12 52 8 82Q-4 78 -10 48Q-44 38 -40 10z",
      lit(gold[0], `${gold[1]}@40`, gold[2]),
      stoneEdge(4),
    ),
  ) +
  line("M-16 4l6 6M16 4l-6 6", gold[3], 5) +
  eyes(56, -14, mood, coat[3], "#7a3a0a");

/** A shield with pincers before the mouth. */
const shelled: Face = ({ coat, pale }, mood) => {
  const pincer = (side: 1 | -1) =>
    put(
      `scale(${side} 1)`,
      form(
        7,
        shape("M34 74Q96 78 78 132Q66 148 40 134Q62 120 52 104Q40 96 24 96z", painted(pale), stoneEdge(4)),
      ),
    );
  return (
    flesh("-104,-20 -84,-78 0,-102 84,-78 104,-20 98,44 52,86 0,94 -52,86 -98,44", coat, 20) +
    line("M-86 -46Q0 -12 86 -46M-100 16Q-60 34 -30 30M100 16Q60 34 30 30", coat[3], 5, 'opacity=".55"') +
    jaws("-44,44! 0,52 44,44! 36,76 0,86 -36,76", "-14,70 0,62 14,70 16,96 -16,96", [
      [-24, 47, 18],
      [0, 50, 18],
      [24, 47, 18],
    ]) +
    pincer(1) +
    pincer(-1) +
    eyes(46, 2, mood, coat[3], "#7a1a1a") +
    [-22, 22]
      .map((x) => disc(x, -58, 9, lit("#ffd0a0", "#c8342a"), stoneEdge(2.6)) + disc(x - 2, -61, 2.6, "#fff"))
      .join("")
  );
};

/** A flower that bites. */
const bud: Face = ({ coat, pale }, mood) =>
  flesh("-98,-10 -80,-70 0,-96 80,-70 98,-10 86,56 40,94 0,100 -40,94 -86,56", pale, 18) +
  oval(-62, 34, 18, 11, coat[1], 'opacity=".5"') +
  oval(62, 34, 18, 11, coat[1], 'opacity=".5"') +
  put("translate(-2 -6) scale(1.05)", roar) +
  eyes(46, -22, mood, coat[3], "#4a1a5a");

export const heads = { round, long, scaly, beaked, shelled, bud } satisfies Record<string, Face>;

/** What the coat shows on the forehead, too. */
export const headMarks = {
  spots: (colour: string) =>
    [
      [-58, -62, 10],
      [-22, -80, 11],
      [22, -80, 11],
      [58, -62, 10],
      [0, -56, 9],
    ]
      .map(([x = 0, y = 0, r = 0]) =>
        oval(x, y, r, r * 0.8, "none", `stroke="${colour}" stroke-width="6" opacity=".75"`),
      )
      .join(""),
  stripes: (colour: string) =>
    line("M-26 -92Q-18 -76 -20 -58M4 -96V-60M34 -92Q26 -76 28 -58", colour, 10, 'opacity=".6"'),
};
