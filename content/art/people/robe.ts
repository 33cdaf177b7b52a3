// The body below the face: a robe with crossed collar, wide sleeves folded before the belt, skirt and shoes.
// It comes in three pieces, so that a portrait draws only what it shows.
import { at, clipped, cloud, disc, down, edge, line, lit, oval, put, round, shape } from "../draw";
import { type Ramp, ramps } from "../look";
import { signs } from "../motifs/signs";
import type { Person } from "./Person";

const { gold, paper, wood, jade } = ramps;

const mirrored = (body: string) => body + put("scale(-1 1)", body);
const cloth = (d: string, ramp: Ramp, width = 3) =>
  shape(d, lit(ramp[0], `${ramp[1]}@35`, ramp[2]), edge(width));
const folds = (d: string, ramp: Ramp, width = 3) => line(d, ramp[3], width, 'opacity=".38"');
const lapel = (d: string, ramp: Ramp, width: number) =>
  line(d, wood[3], width + 5) +
  line(d, ramp[1], width) +
  line(d, ramp[0], 2.5, 'opacity=".6" transform="translate(-4 -2)"');

type Place = readonly [x: number, y: number, size: number];

function pattern({ pattern: kind, trim, robe }: Person, places: readonly Place[]): string {
  const draw = ([x, y, size]: Place) => {
    if (kind === "flowers")
      return at(x - size / 2, y - size / 2, size / 100, signs.plum([trim[0], trim[1], trim[1], robe[3]]));
    if (kind === "clouds") return at(x - size * 0.7, y - size * 0.3, size / 70, cloud(trim[1], 3.2));
    return (
      disc(x, y, size * 0.72, robe[2], `stroke="${gold[1]}" stroke-width="4"`) +
      at(x - size * 0.45, y - size * 0.45, size * 0.009, signs.peony(gold))
    );
  };
  return kind === "plain" ? "" : places.map(draw).join("");
}

/** From the belt to the floor at about 1230. */
export const skirt = (person: Person) => {
  const { robe, trim } = person;
  return (
    oval(20, 1232, 230, 34, "#2a150d", 'opacity=".25"') +
    mirrored(
      shape(
        "M26 1196Q96 1186 110 1222Q104 1250 40 1244Q20 1238 26 1196z",
        lit("#5b4a55", "#2e2430", "#17121a"),
        edge(),
      ),
    ) +
    cloth("M-108 400C-132 640 -176 960 -196 1206Q0 1256 196 1206C176 960 132 640 108 400z", robe) +
    shape(
      "M-44 430C-52 700 -70 960 -78 1226Q0 1240 78 1226C70 960 52 700 44 430z",
      lit(trim[0], `${trim[1]}@40`, trim[2]),
      edge(2.5),
    ) +
    folds(
      "M-84 500C-100 760 -130 1000 -140 1210M84 500C100 760 130 1000 140 1210M-20 560C-24 800 -32 1040 -34 1228M20 560C24 800 32 1040 34 1228",
      robe,
      4,
    ) +
    shape("M-190 1142Q0 1194 190 1142L196 1206Q0 1256 -196 1206z", trim[2], 'opacity=".75"') +
    pattern(person, [
      [-118, 1040, 46],
      [118, 1040, 46],
      [-112, 880, 34],
      [112, 880, 34],
    ])
  );
};

const trunk =
  "M-54 132C-96 152 -124 158 -142 190C-146 300 -126 380 -114 452H114C126 380 146 300 142 190C124 158 96 152 54 132L6 262z";

/** Neck, breast, collar and belt. */
export const breast = ({ skin, robe, trim, jewel }: Person) =>
  shape(
    "M-27 70V124Q-44 146 -60 152L0 250L60 152Q44 146 27 124V70z",
    round(skin[0], skin[1], skin[2]),
    edge(2.4),
  ) +
  shape("M-27 88Q0 118 27 88V112Q0 128 -27 112z", skin[3], 'opacity=".35"') +
  cloth(trunk, robe) +
  clipped(
    "trunk",
    shape(trunk, "#000"),
    lapel("M-50 124Q-42 206 10 262", paper, 12),
    lapel("M-62 130Q-50 216 2 274", trim, 26),
    lapel("M46 122Q32 236 -84 400", paper, 12),
    lapel("M58 126Q44 250 -92 432", trim, 28),
  ) +
  shape("M-120 400Q0 424 120 400L122 448Q0 472 -122 448z", lit(jewel[1], jewel[2], jewel[3]), edge()) +
  line("M-119 408Q0 432 119 408M-121 440Q0 464 121 440", gold[1], 3.5);

/** A long gauze scarf over the arms. */
const scarf = (ramp: Ramp) =>
  mirrored(
    shape(
      "M92 150C170 170 214 260 232 380C252 520 216 600 236 760C250 880 222 960 238 1080C210 1000 196 900 206 770C212 640 204 540 208 420C196 300 160 210 84 178z",
      lit(`${ramp[0]}d0`, `${ramp[1]}c0@50`, `${ramp[1]}c0`),
      `stroke="${ramp[3]}" stroke-width="2"`,
    ),
  );

/** Narrow at the shoulder, then wide and hanging to a point. */
const sleeve =
  "M128 168C176 206 206 300 214 400C232 520 216 620 186 726C150 716 78 690 36 640Q14 620 4 586V452C56 452 92 420 100 330z";

/** Joined sleeves and what hangs from them. */
export const arms = (person: Person) => {
  const { sex, age, robe, trim, jewel, pattern: kind } = person;
  return (
    mirrored(
      cloth(sleeve, robe) +
        folds(
          "M146 220C184 300 190 460 192 690M118 340C128 440 158 520 160 690M84 446C100 520 112 600 108 670",
          robe,
          4,
        ) +
        shape(
          "M4 452Q20 452 32 447V636Q14 620 4 586zM32 636Q80 690 186 726L190 704Q92 672 32 606z",
          down(trim[1], trim[2]),
          edge(2.6),
        ) +
        shape("M4 470Q10 470 13 468V608Q6 600 4 586z", paper[0]),
    ) +
    pattern(person, [
      [-162, 400, 40],
      [162, 400, 40],
      [-152, 560, 38],
      [152, 560, 38],
    ]) +
    line("M0 590V690", jewel[2], 5) +
    disc(0, 704, 18, lit(...jade), edge(2.4)) +
    disc(0, 704, 6, paper[0]) +
    line("M-6 722V790M0 724V800M6 722V790", jewel[1], 4.5) +
    (sex === "woman" && kind !== "plain" ? scarf(jewel) : "") +
    (age === "old" ? line("M-210 500V1230", wood[3], 14) + line("M-210 500V1230", wood[0], 8) : "")
  );
};
