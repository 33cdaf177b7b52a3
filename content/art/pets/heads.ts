import { disc, line, lit, oval, put, shape } from "../draw";
import { ramps } from "../look";
import { brush, type Point, points, smooth, tube } from "../people/curves";
import { form, rim } from "../people/light";
import { FACE, openEyes } from "./eyes";
import { type Beast, fur } from "./Pet";
import { dots } from "./tails";

const { gold, rose } = ramps;

export const mirror = (line: readonly Point[]) => line.map(([x, y, corner]): Point => [-x, y, corner]);
const both = (line: string, width: number, colour: string) =>
  [points(line), mirror(points(line))].map((one) => shape(brush(one, width, 0.6), colour)).join("");

const earShapes: Record<Beast["ears"], string> = {
  round: "-38,24 -36,-16 0,-42 36,-16 38,24 0,36",
  point: "-40,30 -34,-14 6,-72! 36,-18 42,28 0,40",
  long: "-26,36 -34,-50 -6,-128 28,-60 28,34 0,44",
  leaf: "-18,26 0,-22 52,-46 86,-40! 66,4 24,34",
  flop: "-30,6 -16,-24 22,-30 50,-2 62,56 52,104 26,116 4,92 -6,44",
};
const earTurns: Partial<Record<Beast["ears"], number>> = { leaf: 6, flop: 2, long: 14 };

function ear({ ears, coat, pale }: Beast, side: 1 | -1): string {
  const outline = points(earShapes[ears]);
  const inner = outline.map(
    ([x, y, corner]): Point => [x * 0.62 + (ears === "leaf" ? 8 : 0), y * 0.62 + 4, corner],
  );
  const turned = (line: readonly Point[]) => smooth(side > 0 ? line : mirror(line));
  const hairs = [
    [points("-6,24 -8,6 -2,-12"), 10],
    [points("8,24 10,8 8,-6"), 8],
  ] as const;
  const within =
    ears === "flop"
      ? ""
      : shape(turned(inner), lit(rose[0], rose[1])) +
        (ears === "leaf" ? "" : hairs.map(([line, width]) => shape(brush(line, width), pale[0])).join(""));
  return put(
    `translate(${side > 0 ? 78 : -76} -82) rotate(${side * (earTurns[ears] ?? 26)})`,
    fur(turned(outline), 7, coat) + within,
  );
}

const antler =
  "M36 -86C44 -130 34 -150 66 -184M44 -126C64 -132 84 -142 92 -166M50 -152C40 -166 38 -180 40 -196";
const antlers = () =>
  [1, -1]
    .map((side) =>
      put(
        `scale(${side} 1)`,
        line(antler, "#3a1c12", 19),
        line(antler, gold[2], 13),
        line(antler, gold[0], 4, 'transform="translate(-2 -2)"'),
      ),
    )
    .join("");

/** Locks that stand off around the back of the head like flames. */
const mane = ({ mane: ramp, muzzle }: Beast) =>
  ramp
    ? (muzzle === "soft" ? [-20, 20, 0] : [-112, 112, -84, 84, -56, 56, -28, 28, 0])
        .map((turn) =>
          put(
            `rotate(${turn}) translate(0 -74)`,
            fur(smooth(points("-34,20 -36,-22 -14,-56 16,-84! 14,-50 34,-26 34,20")), 8, ramp),
          ),
        )
        .join("")
    : "";

const wang = ["-25,-19 0,-24 25,-19", "-20,-2 0,-6 20,-2", "-24,16 0,11 24,16", "0,-24 1,-6 0,14"]
  .map((stroke, i) => brush(points(stroke), i === 1 ? 9 : 10, i === 3 ? 0.6 : 0.3, i === 3 ? 0.5 : 0.3))
  .join("");

const skulls = {
  plain: "0,-101 47,-95 87,-66 108,-20 116,24 100,62 66,86 32,95 0,97",
  tufted: "0,-101 47,-95 87,-66 108,-22 134,6! 112,16 136,38! 110,46 122,72! 84,74 46,90 0,96",
  narrow: "0,-101 47,-96 86,-68 103,-22 104,20 84,58 62,88 36,106 0,110",
};

const whiskers = `M${FACE - 44} 52Q${FACE - 86} 46 ${FACE - 118} 54M${FACE - 44} 62Q${FACE - 84} 64 ${FACE - 112} 78M${FACE + 46} 52Q${FACE + 90} 46 ${FACE + 122} 54M${FACE + 46} 62Q${FACE + 86} 64 ${FACE + 116} 78`;

/** A small nose over a mouth like a cat's. */
const shortMuzzle = ({ coat, pale, mark, nose, tufts, marks }: Beast) =>
  oval(3, 58, 56, 36, coat[3], 'opacity=".16"') +
  shape(
    smooth(points("0,30 34,34 52,54 36,76 8,78 0,74 -8,78 -36,76 -50,54 -32,34")),
    lit(pale[0], pale[0], pale[2]),
  ) +
  shape(
    smooth(points("-20,28! 0,22 21,28! 13,42 0,49 -12,42")),
    nose ? lit("#8a6a60", nose) : lit("#ffb9b4", "#e8707e", "#a83a52"),
    `stroke="${mark}" stroke-width="3" stroke-linejoin="round"`,
  ) +
  oval(-6, 30, 7, 3.4, "#fff", 'opacity=".75"') +
  line("M0 49V60M0 60Q-12 76 -31 66M0 60Q13 76 33 66", mark, 4.4) +
  (marks === "stripes"
    ? shape(
        "M-20 70l5 13l7 -10zM21 70l-4 13l-8 -10z",
        "#fff",
        `stroke="${mark}" stroke-width="2.2" stroke-linejoin="round"`,
      )
    : "") +
  (tufts
    ? points("-30,54 -38,62 -27,64 31,54 40,62 29,64")
        .map(([x, y]) => disc(x, y, 2.4, mark, 'opacity=".55"'))
        .join("")
    : "");

/** Large and soft, with nostrils. */
const longMuzzle = ({ pale, mark }: Beast) =>
  form(
    10,
    shape(
      smooth(points("0,26 40,32 64,60 58,96 26,116 0,118 -26,116 -58,96 -62,60 -38,32")),
      lit(pale[0], `${pale[1]}@50`, pale[2]),
      rim(pale, 2.4),
    ),
  ) +
  oval(-20, 58, 6.5, 9, mark, 'transform="rotate(18 -20 58)"') +
  oval(21, 58, 6.5, 9, mark, 'transform="rotate(-18 21 58)"') +
  line("M-34 88Q-14 102 0 92Q16 102 36 86", mark, 4.6) +
  oval(-22, 40, 15, 6, "#fff", 'opacity=".55"');

const fangs = (line: string, rim: string) =>
  shape(line, "#fff", `stroke="${rim}" stroke-width="2.2" stroke-linejoin="round"`);

/** Broad and long, with raised nostrils, a beard and barbels. */
function dragonMuzzle({ coat, pale, mark, mane: hair = coat }: Beast): string {
  const [beard, barbel] = [
    points("-20,96 -16,136 8,162! 22,132 26,96"),
    points("50,64 96,82 128,50 158,46 172,72"),
  ];
  const barbels = [barbel, mirror(barbel)].map((line) =>
    form(4, shape(tube(line, [9, 8, 7, 5, 1]), lit(hair[0], hair[1], hair[2]), rim(hair, 2.4))),
  );
  const nostrils = [-27, 27].map(
    (x) =>
      fur(smooth(points(`${x - 20},50 ${x - 12},32 ${x + 10},32 ${x + 20},50 ${x},62`)), 5, coat) +
      oval(x, 49, 7, 5, mark),
  );
  return put(
    "translate(0 -6) scale(1.14)",
    fur(smooth(beard), 7, hair),
    ...barbels,
    fur(smooth(points("-44,78 44,78 36,106 0,116 -36,106")), 6, pale),
    fur(
      smooth(points("0,4 26,12 48,36 74,58 70,84 38,80 0,88 -38,80 -70,84 -74,58 -48,36 -26,12")),
      12,
      coat,
    ),
    fangs("M-50 82l7 17l10 -18zM50 82l-7 17l-10 -18z", mark),
    line("M-70 82Q-40 76 0 88Q40 76 70 82", mark, 4.4),
    ...nostrils,
  );
}

const muzzles = { soft: longMuzzle, dragon: dragonMuzzle };

/** Around (0, 0), with its eyes open. */
export function beastHead(pet: Beast): string {
  const { coat, pale, mark, marks, tufts, muzzle, ears } = pet;
  const half = points(skulls[tufts ? "tufted" : muzzle ? "narrow" : "plain"]);
  const skull = smooth([...half, ...mirror(half.slice(1, -1)).toReversed()]);
  const browY = tufts ? -28 : -38;
  const stripes =
    marks === "stripes"
      ? both("116,-12 92,-8 76,2", 13, mark) +
        both("122,20 96,22 80,30", 13, mark) +
        both("114,54 92,52 76,58", 12, mark) +
        both("64,-82 50,-66 46,-50", 11, mark)
      : "";
  return (
    mane(pet) +
    (pet.horns ? antlers() : "") +
    (ears === "flop" ? "" : ear(pet, -1) + ear(pet, 1)) +
    form(
      16,
      shape(skull, lit(coat[0], `${coat[1]}@50`, coat[2]), rim(coat, 3)) +
        stripes +
        (marks === "spots" ? dots("-40,-66 -12,-74 16,-66") : ""),
    ) +
    (ears === "flop" ? ear(pet, -1) + ear(pet, 1) : "") +
    (pet.king ? put(`translate(${FACE} -58)`, shape(wang, mark)) : "") +
    oval(FACE - 46, browY, 15, 7, pale[0], `transform="rotate(-10 ${FACE - 46} ${browY})"`) +
    oval(FACE + 50, browY, 15, 7, pale[0]) +
    openEyes(pet, tufts) +
    put(`translate(${FACE} 0)`, (muzzle ? muzzles[muzzle] : shortMuzzle)(pet)) +
    (tufts ? line(whiskers, "#ffffff", 2.6, 'opacity=".95"') : "") +
    oval(FACE - 72, 44, 15, 9, "#ff9aa0", 'opacity=".5"') +
    oval(FACE + 78, 44, 16, 9, "#ff9aa0", 'opacity=".5"')
  );
}
