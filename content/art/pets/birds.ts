import { disc, line, lit, oval, put, shape } from "../draw";
import { type Ramp, ramps } from "../look";
import { brush, points, smooth } from "../people/curves";
import { form, inside, rim } from "../people/light";
import { bell } from "./beasts";
import { closedEyes, FACE, openEyes } from "./eyes";
import { type Bird, fur, type PetLayers } from "./Pet";

const { gold, cinnabar, paper } = ramps;

const trunk = smooth(points("-70,-40 0,-70 70,-40 116,40 128,130 96,206 20,236 -50,222 -104,160 -116,70"));

/** A feather that points upwards from (0, 0). */
const feather = (ramp: Ramp, long: number, wide: number, turn: number, x: number, y: number) =>
  put(
    `translate(${x} ${y}) rotate(${turn})`,
    fur(
      smooth([
        [-wide * 0.5, 6],
        [-wide, -long * 0.6],
        [-wide * 0.5, -long * 0.94],
        [0, -long, 1],
        [wide * 0.8, -long * 0.8],
        [wide * 0.9, -long * 0.4],
        [wide * 0.5, 6],
      ]),
      7,
      ramp,
    ),
    line(`M0 0Q${wide * 0.14} ${-long * 0.5} 0 ${-long * 0.86}`, ramp[3], 2.6, 'opacity=".45"'),
  );

/** Spread behind the back, the far one at the left. */
const openWing = ({ wing, coat }: Bird, side: 1 | -1) =>
  put(
    `translate(${side * 96} 44) scale(${side} 1)`,
    [96, 78, 60, 43, 27, 12].map((turn, i) => feather(wing, 206 - i * 7, 26, turn, i * 4, i * 3)).join(""),
    [84, 62, 40, 20].map((turn, i) => feather(coat, 128 - i * 5, 25, turn, i * 3, 4)).join(""),
  );

/** At rest along the side. */
const foldedWing = ({ wing, coat }: Bird) =>
  [-186, -176, -166].map((turn, i) => feather(wing, 190 - i * 20, 22, turn, 108 - i * 8, 66)).join("") +
  fur(smooth(points("62,10 104,2 140,40 150,110 128,168 92,176 70,130 56,70")), 12, coat) +
  [44, 78, 112, 142]
    .map((y) =>
      line(`M${72} ${y}Q${104} ${y + 26} ${142 - (y - 78) * 0.08} ${y + 2}`, wing[3], 3.4, 'opacity=".5"'),
    )
    .join("");

const tail = ({ wing, coat }: Bird) =>
  [128, 140, 152, 164].map((turn, i) => feather(i % 2 ? coat : wing, 150, 22, turn, 62, 172)).join("");

const bars = "-48,70 -12,78 26,70|-60,100 -14,110 40,100|-62,132 -12,142 46,130|-54,162 -10,172 40,160";

function breast({ pale, breast, mark }: Bird): string {
  const outline = smooth(points("-62,-10 0,-34 62,-8 74,80 58,160 10,206 -44,190 -80,120 -84,50"));
  const scale = (x: number, y: number) =>
    line(`M${x - 15} ${y}Q${x} ${y + 17} ${x + 15} ${y}`, pale[3], 3.2, 'opacity=".4"');
  const marks = {
    plain: "",
    bars: bars
      .split("|")
      .map((bar) => shape(brush(points(bar), 11, 0.1, 0.1), mark, 'opacity=".75"'))
      .join(""),
    scales: [60, 88, 116, 144, 170]
      .flatMap((y, row) => [-48, -16, 16, 48].map((x) => scale(x - 10 + (row % 2) * 16, y)))
      .join(""),
  }[breast];
  return form(10, shape(outline, lit(pale[0], `${pale[1]}@55`, pale[2]))) + inside(outline, marks);
}

const foot = (x: number, y: number) => {
  const d = `M${x} ${y - 44}V${y}M${x} ${y}L${x - 30} ${y + 14}M${x} ${y}L${x - 2} ${y + 19}M${x} ${y}L${x + 27} ${y + 13}`;
  return (
    line(d, "#5a2410", 19) + line(d, gold[2], 13) + line(d, gold[0], 3.6, 'transform="translate(-2 -2)"')
  );
};

const letter = () =>
  put(
    "translate(-52 214) rotate(-12)",
    form(
      5,
      shape("M-58 -17H58V17H-58z", lit(paper[0], paper[1], paper[2]), rim(paper, 3)) +
        oval(-58, 0, 8, 17, paper[2], rim(paper, 2.6)) +
        shape("M-11 -18H11V18H-11z", lit(cinnabar[0], cinnabar[1], cinnabar[2]), rim(cinnabar, 2)),
    ),
    disc(0, 0, 9, gold[1], rim(gold, 2)),
  );

const throat = (ramp: Ramp) =>
  form(
    9,
    shape(
      smooth(
        points(
          "-94,-20 0,-50 94,-20 106,34 74,70! 60,52 34,84! 14,62 -12,90! -32,62 -58,80! -70,52 -98,62! -106,26",
        ),
      ),
      lit(ramp[0], `${ramp[1]}@40`, ramp[2]),
      rim(ramp, 2.4),
    ),
  );

const scarf = (silk: Ramp) =>
  form(
    6,
    shape(
      smooth(points("-90,-34 -50,4 0,16 56,4 92,-36 98,-8 60,34 0,46 -56,34 -96,-6")),
      lit(silk[0], silk[1], silk[2]),
      rim(silk, 2.8),
    ) + line("M-90 -14Q-48 24 0 33Q52 24 92 -14", silk === gold ? cinnabar[1] : gold[1], 3),
  );

const beaks: Record<Bird["beak"], () => string> = {
  small: () =>
    shape(smooth(points("-24,30! 0,22 24,30! 14,50 0,64! -14,50")), lit(...gold), rim(gold, 3)) +
    line("M-16 42Q0 50 16 42", gold[3], 3) +
    oval(0, 27, 20, 9, "#fffaf0", rim(gold, 2)),
  hooked: () =>
    shape(smooth(points("-32,26! 0,10 32,26! 28,50 12,66 2,90! -12,68 -28,50")), lit(...gold), rim(gold, 3)) +
    line("M-27 46Q-8 58 -2 54M27 46Q12 58 4 54", gold[3], 3.4) +
    oval(-12, 30, 4, 3, gold[3]) +
    oval(13, 30, 4, 3, gold[3]) +
    oval(-8, 20, 13, 5, "#fff", 'opacity=".6"'),
};

export function birdHead(pet: Bird): string {
  const { coat, pale, mark, crest, beak, stern } = pet;
  const skull = smooth(
    points("0,-104 60,-90 104,-42 112,16 86,72 40,96 0,100 -40,96 -86,72 -112,16 -104,-42 -60,-90"),
  );
  return (
    (crest ? [-34, 34, -14, 14].map((turn) => feather(crest, 86, 17, turn, turn * 0.9, -84)).join("") : "") +
    form(16, shape(skull, lit(coat[0], `${coat[1]}@50`, coat[2]), rim(coat, 3))) +
    inside(
      skull,
      form(
        8,
        shape(
          smooth(points(`-106,20 -76,44 -40,32 ${FACE},46 28,32 66,46 108,20 100,110 0,130 -100,110`)),
          pale[0],
        ),
      ),
      stern
        ? shape(brush(points("-74,28 -88,56 -78,84"), 26, 0.5), mark) +
            shape(brush(points("64,30 80,58 72,86"), 28, 0.5), mark)
        : "",
    ) +
    openEyes(pet, stern) +
    (stern
      ? shape(brush(points("-96,-40 -66,-34 -34,-16"), 17, 0.3, 0.4), mark) +
        shape(brush(points("78,-42 46,-34 12,-14"), 18, 0.3, 0.4), mark)
      : "") +
    put(`translate(${FACE} 0)`, beaks[beak]()) +
    oval(FACE - 74, 46, 14, 9, "#ff9aa0", 'opacity=".55"') +
    oval(FACE + 80, 46, 15, 9, "#ff9aa0", 'opacity=".55"')
  );
}

const onNeck = (drawn: string) => put("translate(-12 -122) rotate(-4) scale(1.1)", drawn);

export const birdLayers = (pet: Bird): PetLayers => ({
  tail: tail(pet) + (pet.soaring ? openWing(pet, -1) : ""),
  body:
    foot(-40, 250) +
    foot(44, 250) +
    form(18, shape(trunk, lit(pet.coat[0], `${pet.coat[1]}@45`, pet.coat[2]), rim(pet.coat, 3))) +
    breast(pet),
  toy: pet.letter ? letter() : "",
  limb: pet.soaring ? openWing(pet, 1) : foldedWing(pet),
  breast:
    (pet.throat ? throat(pet.throat) : "") +
    scarf(pet.collar ?? cinnabar) +
    (pet.letter ? "" : bell(-8, 52, 23)),
  head: onNeck(birdHead(pet)),
  lids: onNeck(closedEyes(pet)),
});
