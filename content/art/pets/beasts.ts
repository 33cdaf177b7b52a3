// Pets with four feet: three of them stand on the ground, the fourth plays with a ball.
import { blur, disc, line, lit, oval, put, shape } from "../draw";
import { type Ramp, ramps } from "../look";
import { brush, limb, type Point, points, smooth, tube } from "../people/curves";
import { form, inside, rim } from "../people/light";
import { closedEyes } from "./eyes";
import { beastHead } from "./heads";
import { type Beast, fur, type PetLayers } from "./Pet";
import { dots, fins, scaled, tailOf } from "./tails";

const { gold, cinnabar } = ramps;

const trunk = smooth(
  points("-86,-44 -20,-80 60,-60 112,6 150,96 168,180 150,244 80,262 -20,260 -70,232 -98,140 -112,40"),
);

/** Ink strokes that run out inwards. */
const stripes = ({ marks, mark }: Beast, ...strokes: [line: string, width: number][]) =>
  marks === "stripes"
    ? strokes.map(([line, width]) => shape(brush(points(line), width, 0.6), mark)).join("")
    : "";
const spots = ({ marks }: Beast, places: string) => (marks === "spots" ? dots(places) : "");

function foot(
  { coat, pale, tail, marks, hoofed }: Beast,
  x: number,
  y: number,
  size: number,
  side = 1,
): string {
  const paw =
    fur(
      smooth(points("-40,2 -38,-20 -14,-34 18,-32 38,-18 42,4 34,18 0,21 -32,18")),
      8,
      tail === "nine" || marks === "spots" ? pale : coat,
    ) + line("M-15 17Q-18 6 -14 -1M9 18Q7 6 10 -1", coat[3], 3.4);
  const horn: Ramp = ["#9a8478", "#5f4a44", "#3a2a2a", "#1e1416"];
  const hoof =
    fur(smooth(points("-27,-16! 26,-16! 38,16! 26,22 -28,22 -38,16!")), 6, horn) +
    line("M0 20Q-2 6 0 -6", horn[3], 3.4);
  return put(`translate(${x} ${y}) scale(${size * side} ${size})`, hoofed ? hoof : paw);
}

/** Scales, for the pets that have them. */
const scales = ({ marks, coat }: Beast, outline: string) => (marks === "scales" ? scaled(outline, coat) : "");

const spine = ({ marks, mane }: Beast) =>
  marks === "scales" && mane
    ? fins(mane, [
        [84, -34, 40, 0.9],
        [122, 24, 54, 1],
        [150, 92, 66, 1],
        [166, 160, 82, 0.9],
      ])
    : "";

const thigh = smooth(points("52,150 96,118 146,132 170,190 154,246 96,258 50,240 36,196"));

const body = (pet: Beast) =>
  spine(pet) +
  form(
    20,
    shape(trunk, lit(pet.coat[0], `${pet.coat[1]}@45`, pet.coat[2]), rim(pet.coat, 3)) +
      scales(pet, trunk) +
      stripes(
        pet,
        ["112,2 84,10 62,30 56,52", 15],
        ["132,46 100,48 76,66 70,86", 16],
        ["150,92 116,86 92,94", 15],
      ) +
      spots(pet, "92,12 112,52 78,60 124,98 92,102"),
  ) +
  inside(trunk, headShade()) +
  fur(thigh, 14, pet.coat) +
  scales(pet, thigh) +
  stripes(
    pet,
    ["164,164 134,158 114,168", 14],
    ["171,198 136,190 112,200", 15],
    ["162,232 132,222 110,228", 13],
  ) +
  spots(pet, "108,146 138,164 104,178 142,204") +
  foot(pet, 66, 250, 1.02);

const standingLeg = (pet: Beast) =>
  fur(smooth(points("-28,60 34,54 44,130 36,200 38,250 0,262 -36,250 -34,190 -44,120")), 12, pet.coat) +
  stripes(pet, ["43,112 18,106 4,114", 12], ["42,146 16,140 0,148", 12], ["38,180 14,174 2,180", 11]) +
  foot(pet, -2, 252, 1.06);

const raisedLeg = (pet: Beast) =>
  fur(limb(points("-76,62 -122,112 -166,130"), [42, 35, 29]), 11, pet.coat) +
  stripes(pet, ["-122,68 -110,84 -96,92", 12], ["-144,92 -132,106 -118,112", 11]) +
  put("rotate(-24 -184 132)", foot(pet, -184, 138, 1, -1));

const bib = smooth(points("-92,-14 -40,-30 20,-30 66,-12 60,34 20,62 -10,66 -44,60 -84,34"));

/** The shade of the head on what is below it. */
const headShade = () => oval(-6, -34, 122, 48, "#5a3f78", `opacity=".42" ${blur(7)}`);

/** Plates from the neck downwards. */
function plates({ pale }: Beast): string {
  const outline = smooth(points("-78,-20 52,-20 56,34 40,96 -8,138 -54,96 -82,34"));
  const joints = [8, 36, 62, 86, 108].map((y) =>
    line(`M-90 ${y - 8}Q-12 ${y + 16} 70 ${y - 8}`, pale[3], 3.4),
  );
  return fur(outline, 9, pale) + inside(outline, ...joints, headShade());
}

function chest(pet: Beast): string {
  if (pet.marks === "scales") return plates(pet);
  const { coat, pale } = pet;
  const lock = (x: number, y: number, wide: number, long: number, turn: number) => {
    const outline: Point[] = [
      [-wide, 0, 1],
      [-wide * 0.8, long * 0.45],
      [-wide * 0.1, long, 1],
      [wide * 0.72, long * 0.4],
      [wide, 0, 1],
    ];
    const edge = `stroke="${coat[3]}" stroke-width="2" stroke-opacity=".55" stroke-linejoin="round"`;
    return put(
      `translate(${x} ${y}) rotate(${turn})`,
      shape(smooth(outline), lit(pale[0], `${pale[1]}@60`, pale[2]), edge),
    );
  };
  return (
    lock(-66, 28, 22, 58, 20) +
    lock(44, 30, 22, 56, -20) +
    lock(-44, 44, 24, 66, 10) +
    lock(24, 46, 24, 62, -10) +
    lock(-10, 52, 28, 76, 0) +
    shape(bib, pale[0]) +
    inside(bib, headShade())
  );
}

export const bell = (x: number, y: number, r: number) =>
  form(
    6,
    disc(x, y, r, lit("#ffffff", `${gold[0]}@30`, gold[2]), `stroke="${gold[3]}" stroke-width="1.6"`) +
      line(`M${x - r * 0.88} ${y + 2}Q${x} ${y + 8} ${x + r * 0.88} ${y + 1}`, gold[3], 4) +
      line(`M${x} ${y + 6}V${y + r * 0.8}`, gold[3], 5) +
      disc(x, y + 8, 5, gold[3]),
  );

/** The collar goes round the neck, so the trunk cuts its ends. */
const collar = (silk: Ramp = cinnabar) =>
  inside(
    trunk,
    form(
      6,
      shape(
        tube(points("-124,-30 -64,24 0,36 66,22 122,-30"), [12, 13, 13, 13, 11]),
        lit(silk[0], silk[1], silk[2]),
        rim(silk, 2.8),
      ) + line("M-112 -26Q-70 16 0 27Q70 16 112 -28", silk === gold ? cinnabar[1] : gold[1], 3),
    ),
  ) + bell(-20, 62, 25);

/** Where the ball lies. */
export const TOY = [-196, 212] as const;

/** A ball wound of ribbons. */
function ball(): string {
  const blossom = (petals: string) =>
    [0, 72, 144, 216, 288].map((turn) => put(`rotate(${turn})`, oval(0, -8, 6, 7.5, petals))).join("") +
    disc(0, 0, 4, cinnabar[2]);
  const ribbons = [14, 74, 134].map((turn) =>
    put(`rotate(${turn})`, line("M-58 -10Q0 -34 58 -10M-58 10Q0 34 58 10", gold[1], 4.5)),
  );
  const blossoms = points("0,0 -38,-12 30,-28 12,38 -26,34 42,14 -6,-42").map(([x, y], i) =>
    put(`translate(${x} ${y}) scale(${i ? 0.72 : 1})`, blossom(i % 2 ? "#fff3cf" : gold[1])),
  );
  return put(
    `translate(${TOY.join(" ")}) scale(.97)`,
    form(
      9,
      disc(0, 0, 60, lit("#ff9d78", cinnabar[1], cinnabar[2]), rim(cinnabar, 3)) +
        ribbons.join("") +
        blossoms.join(""),
    ),
  );
}

const onNeck = (head: string) => put("translate(-18 -122) rotate(-5) scale(1.06)", head);

export const beastLayers = (pet: Beast): PetLayers => ({
  tail: tailOf(pet),
  body: body(pet) + standingLeg(pet),
  toy: ball(),
  limb: raisedLeg(pet),
  breast: chest(pet) + collar(pet.collar),
  head: onNeck(beastHead(pet)),
  lids: onNeck(closedEyes(pet)),
});
