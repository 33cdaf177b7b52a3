// What can be built in the courtyard of the prison. Each piece keeps its form and changes its material with its grade.
import { blur, box, disc, down, edge, line, lit, oval, put, round, shape } from "../draw";
import { type Ramp, ramps } from "../look";
import type { Picture } from "../pictures/Picture";
import { sheet } from "../pictures/sheet";
import { lion } from "../town/props";

const { gold, cinnabar, wood, stone, silver, jade, plum } = ramps;
const thin = 'stroke="#3a1c12" stroke-width="1.3" stroke-linejoin="round"';
const materials: readonly Ramp[] = [stone, jade, cinnabar, plum, gold];
const shade = (rx: number) => oval(12, 2, rx, 11, "#243432", 'opacity=".4"');
const writing = (word: string, y: number, size: number, colour: string) =>
  `<text x="0" y="${y}" font-family="Noto Serif TC" font-weight="900" font-size="${size}" text-anchor="middle" fill="${colour}">${word}</text>`;

/** The same thing of another material. */
const madeOf = (ramp: Ramp, drawn: string) =>
  stone.reduce((text, colour, i) => text.replaceAll(colour, ramp[i] as string), drawn);

/** The stone beast that knows right from wrong, on its pillar: one on either side of the way. */
const beast = () =>
  shade(26) +
  shape("M-17 2V-52H17V2Q0 10 -17 2z", lit(stone[0], stone[1], stone[3]), thin) +
  box(-21, -58, 42, 9, 2, lit("#ffffff", stone[1], stone[2]), thin) +
  box(-21, -6, 42, 9, 2, lit("#ffffff", stone[1], stone[2]), thin) +
  line("M-9 -44V-14M0 -44V-14M9 -44V-14", stone[2], 2) +
  put(
    "translate(0 -57) scale(1.24)",
    lion(),
    shape("M-3 -38L1 -60L4 -38z", lit(gold[0], gold[1], gold[2]), thin),
  );
/** A soldier of stone with his halberd. */
const sentinel = () =>
  shade(24) +
  box(-18, -10, 36, 14, 2, lit("#ffffff", stone[1], stone[3]), thin) +
  shape("M-13 -10Q-15 -38 -9 -52H9Q15 -38 13 -10z", lit(stone[0], stone[1], stone[3]), thin) +
  disc(0, -60, 10, round(stone[0], stone[1], stone[2]), thin) +
  shape("M-12 -62Q-10 -76 0 -76Q10 -76 12 -62z", lit(stone[0], stone[1], stone[2]), thin) +
  line("M0 -76V-84", stone[3], 3) +
  line("M17 -2V-92", "#3a1c12", 5) +
  line("M17 -2V-92", stone[1], 2.6) +
  shape(
    "M17 -110L23 -92L17 -86L11 -92zM20 -92Q34 -92 33 -76Q28 -84 20 -82z",
    lit("#ffffff", stone[1], stone[2]),
    thin,
  ) +
  line("M-8 -34H8M-9 -24H9", stone[3], 1.4);
/** The drum that people beat when they were wronged. */
const drumStand = (ramp: Ramp) =>
  shade(30) +
  line("M-20 0L-14 -54M20 0L14 -54", "#3a1c12", 7) +
  line("M-20 0L-14 -54M20 0L14 -54", ramp[1], 4) +
  disc(0, -46, 26, lit(ramp[1], ramp[2], ramp[3]), thin) +
  disc(-2, -46, 20, lit("#fffbe6", "#ffe2a8", "#d9a466"), thin) +
  put("translate(-2 0)", writing("公", -37, 24, cinnabar[2]));

const stele = (ramp: Ramp) => {
  const ink = ramp === cinnabar ? gold[0] : cinnabar[2];
  return (
    shade(26) +
    box(-22, -8, 44, 12, 3, lit("#ffffff", ramp[1], ramp[3]), thin) +
    shape("M-16 -8V-62Q-16 -78 0 -80Q16 -78 16 -62V-8z", lit(ramp[0], ramp[1], ramp[3]), thin) +
    writing("戒", -47, 20, ink) +
    writing("石", -22, 20, ink)
  );
};

/** A bright mirror, which hangs high above the door. */
const mirror = (ramp: Ramp) =>
  put(
    "matrix(.8 .6 0 1 0 -50)",
    box(-46, -16, 92, 32, 3, lit(...gold), thin),
    box(-42, -12, 84, 24, 2, ramp === stone ? "#24403f" : ramp[3], thin),
    `<text x="0" y="7" font-family="Noto Serif TC" font-weight="900" font-size="21" text-anchor="middle" fill="${gold[0]}" letter-spacing="3">明鏡</text>`,
  );

/** The bell, whose sound reaches every cell. */
const bell = (ramp: Ramp) =>
  shade(40) +
  line("M-34 2V-92M34 2V-92", "#3a1c12", 10) +
  line("M-34 2V-92M34 2V-92", wood[1], 6.5) +
  box(-44, -100, 88, 11, 3, lit(wood[0], wood[1], wood[2]), thin) +
  line("M0 -90V-78", gold[2], 5) +
  shape(
    "M-11 -78H11Q20 -66 20 -40L25 -20H-25L-20 -40Q-20 -66 -11 -78z",
    lit(ramp[0], ramp[1], ramp[3]),
    thin,
  ) +
  line("M-20 -42H20M-18 -62H18", ramp[3], 1.8) +
  disc(0, -31, 5, round(gold[0], gold[1], gold[3]), thin);

/** By `CPrisonBuild.type`, with how large each stands in the yard. */
const pieces: Record<number, readonly [draw: (ramp: Ramp) => string, scale: number]> = {
  1: [(ramp) => madeOf(ramp, beast()), 1.45],
  2: [mirror, 1.34],
  3: [(ramp) => drumStand(ramp === stone ? cinnabar : ramp), 1.34],
  4: [stele, 1.27],
  5: [(ramp) => madeOf(ramp, sentinel()), 1.34],
  6: [bell, 1.3],
};

/** "prison_1_3" is the third grade of the first kind; its foot stands at (80, 226). */
export function yardPiece(model: string): Picture | undefined {
  const [, kind, grade] = /^prison_(\d)_(\d)$/.exec(model) ?? [];
  const piece = pieces[Number(kind)];
  const ramp = materials[Number(grade) - 1];
  if (!piece || !ramp) return undefined;
  const [draw, scale] = piece;
  return sheet(180, 260, put(`translate(80 226) scale(${scale})`, draw(ramp)), 1.5);
}

const cageWood = (x: number) =>
  line(`M${x} -104V-4`, "#2b120e", 10) +
  line(`M${x} -104V-4`, wood[1], 6.5) +
  line(`M${x - 1.6} -102V-6`, wood[0], 1.8);
const wheel = (cx: number) =>
  disc(cx, 26, 30, lit(wood[0], wood[1], wood[3]), edge(2.6)) +
  disc(cx, 26, 22, "#3a2018") +
  Array.from({ length: 8 }, (_, i) =>
    put(`rotate(${i * 45} ${cx} 26)`, line(`M${cx} 26V6`, wood[0], 4)),
  ).join("") +
  disc(cx, 26, 7, lit(...gold), edge(1.6));

/** The cart on which captives come; they stand between its two halves. */
const cage = { width: 270, height: 196, at: "translate(90 130)" };
export const cageBack = () =>
  sheet(
    cage.width,
    cage.height,
    put(
      cage.at,
      oval(30, 50, 110, 14, "#1f302e", `opacity=".5" ${blur(5)}`),
      line("M66 10L150 40", "#2b120e", 11),
      line("M66 10L150 40", wood[1], 7),
      box(-64, -104, 132, 104, 2, down("#2a1a16", "#4a3024")),
    ),
    1.5,
  );
export const cageFront = () =>
  sheet(
    cage.width,
    cage.height,
    put(
      cage.at,
      box(-64, -104, 132, 104, 2, "#1a0e0c", 'opacity=".35"'),
      [-58, -38, -18, 2, 22, 42, 60].map(cageWood).join(""),
      box(-72, -118, 148, 18, 3, lit(wood[0], wood[1], wood[2]), edge(2.6)),
      box(-74, -6, 152, 18, 3, lit(wood[0], wood[1], wood[2]), edge(2.6)),
      [-66, 70].map((x) => disc(x, -109, 4, gold[1], edge(1.2)) + disc(x, 3, 4, gold[1], edge(1.2))).join(""),
      put(
        "translate(52 -66)",
        box(-11, -6, 24, 20, 3, lit(...gold), edge(2)),
        line("M-5 -6v-7a6 6 0 0 1 12 0v7", "#3a1c12", 6),
        line("M-5 -6v-7a6 6 0 0 1 12 0v7", silver[1], 3),
        disc(1, 3, 3, "#3a1c12"),
      ),
      wheel(-42),
      wheel(44),
    ),
    1.5,
  );
