// What full screens are made of besides their place: eave, desk, plates, pennants, shelves.
import {
  across,
  begonia,
  blur,
  box,
  cloud,
  disc,
  down,
  edge,
  fret,
  glow,
  line,
  lit,
  mix,
  oval,
  put,
  shape,
} from "../draw";
import { colours, quality, type Ramp, ramps } from "../look";
import { motifs } from "../motifs";
import { make, type Part, type PartTable } from "./Part";

const { paper, gold, wood, cinnabar, night, jade, plum } = ramps;

/** Letters with a rim, as part of a picture. */
export const serif = (
  text: string,
  x: number,
  y: number,
  size: number,
  fill: string,
  stroke: string,
  width: number,
  more = "",
) =>
  `<text x="${x}" y="${y}" font-size="${size}" font-weight="900" font-family="Noto Serif TC" text-anchor="middle" fill="${fill}" stroke="${stroke}" stroke-width="${width}" stroke-linejoin="round" paint-order="stroke" ${more}>${text}</text>`;

/** The painted beam at the top of every full screen; only the colour of its fields differs. */
export function eave(ramp: Ramp): Part {
  const [w, h] = [750, 122];
  const scroll = (flip: number) =>
    put(`scale(${flip} 1)`, line("M18 0q8 -11 17 -5q6 6 -2 9q-6 0 -4 -5M35 -5q8 -4 14 3", gold[1], 2));
  const field = (x: number) =>
    put(
      `translate(${x} 49)`,
      shape(begonia(-66, -20, 132, 40, 10), lit(gold[0], gold[1], gold[2])),
      shape(begonia(-63.5, -17.5, 127, 35, 9), lit("#c8432f", `${cinnabar[2]}@50`, "#5a1012")),
      scroll(1),
      scroll(-1),
      put("translate(-16 -16) scale(.32)", motifs.peony(gold)),
    );
  return make(
    w,
    h,
    box(0, 88, w, 34, 0, down("#120604a8", "#12060400")) +
      box(0, 0, w, 20, 0, down("#160906", "#34180f")) +
      Array.from(
        { length: 21 },
        (_, i) =>
          disc(i * 37.5, 11, 8, lit(wood[1], wood[2], "#1c0b08"), `stroke="#160906" stroke-width="2"`) +
          disc(i * 37.5, 11, 3.2, gold[2]),
      ).join("") +
      box(0, 20, w, 58, 0, down(mix(ramp[2], ramp[1], 0.25), `${ramp[2]}@45`, ramp[3])) +
      box(0, 20, w, 12, 0, down("#05060a90", "#05060a00")) +
      oval(375, 49, 330, 40, glow("#ffb86a50", "#ffb86a00")) +
      [84, 666].map(field).join("") +
      box(0, 18, w, 3, 0, gold[1]) +
      box(0, 77, w, 4.5, 0, lit(gold[0], gold[1], gold[2])) +
      box(0, 81.5, w, 11, 0, down(ramp[2], ramp[3])) +
      Array.from({ length: 31 }, (_, i) =>
        shape(`M${i * 25 - 10} 81.5q10 15 20 0z`, lit(gold[1], gold[2]), 'opacity=".85"'),
      ).join("") +
      box(0, 92, w, 2.5, 0, gold[3]),
  );
}

/** The lacquer table at the foot of a screen, on which its buttons and lists lie. */
function desk(): Part {
  const [w, h] = [240, 220];
  return make(
    w,
    h,
    box(0, 0, w, 26, 0, down("#12060400", "#120604b0")) +
      box(0, 24, w, 18, 0, lit(wood[0], `${wood[1]}@30`, wood[2])) +
      box(0, 22, w, 3.5, 0, gold[0]) +
      box(0, 25.5, w, 2, 0, gold[2]) +
      box(0, 41, w, 3, 0, gold[2]) +
      box(0, 44, w, h - 44, 0, down("#4a2318", "#34170f@24", "#1f0d08")) +
      box(0, 44, w, 12, 0, down("#0d0402a0", "#0d040200")),
    [60, 70, 60, 40],
  );
}

/** The left half of what is painted on the lacquer in gold: waves that break on a rock, under clouds. */
function deskInlay(): Part {
  const [w, h] = [351, 236];
  const ink = "#d08a3e";
  const rows = [0, 1, 2].flatMap((row) =>
    Array.from({ length: 10 }, (_, i) => {
      const [x, y] = [i * 44 - 22 + (row % 2) * 22, 204 + row * 16];
      return [20, 13, 6].map((r) => `M${x - r} ${y}A${r} ${r} 0 0 1 ${x + r} ${y}`).join("");
    }),
  );
  const crest = (x: number, y: number, size: number) =>
    put(
      `translate(${x} ${y}) scale(${size})`,
      line(
        "M-44 30Q-30 -6 2 -10Q28 -10 28 10Q26 24 12 22Q2 18 8 8M-26 30Q-16 8 0 4M-8 30Q-4 20 2 18",
        ink,
        3,
      ),
      disc(36, -12, 3, ink),
      disc(20, -24, 2.4, ink),
    );
  const rock = "M351 44L334 66L322 60L306 100L292 96L276 138L262 134L244 184";
  return make(
    w,
    h,
    `<g opacity=".34">${
      line(rows.join(""), ink, 1.8) +
      line(rock, ink, 3) +
      line("M351 82L338 102L326 98L312 134L300 132L286 176M351 124L340 142L328 140L316 178", ink, 2) +
      crest(214, 156, 1) +
      crest(122, 164, 0.8) +
      crest(42, 168, 0.62)
    }</g><g opacity=".2">${put("translate(60 58) scale(1.15)", cloud(ink, 2.4)) + put("translate(190 14) scale(.8)", cloud(ink, 2.8))}</g>`,
  );
}

/** A plate for the most important numbers. */
function plaque(): Part {
  const [w, h] = [240, 84];
  const plate = (grow: number, fill: string, more = "") =>
    shape(begonia(10 - grow, 8 - grow, w - 20 + 2 * grow, h - 22 + 2 * grow, 12), fill, more);
  return make(
    w,
    h,
    put("translate(0 6)", plate(2, colours.shade, `opacity=".55" ${blur(4)}`)) +
      plate(3, lit(gold[0], gold[1], gold[2]), `stroke="${gold[3]}" stroke-width="1.5"`) +
      plate(-0.5, down("#6a2a1c", "#3d160f", "#28100b")) +
      plate(-5, "none", `stroke="${gold[2]}" stroke-width="1.3" opacity=".75"`) +
      box(30, 12, w - 60, 2, 1, "#ffcf9a", 'opacity=".4"'),
    [40, 26, 40, 30],
  );
}

const grades = ["", "R", "R", "R", "SR", "SSR", "SSSR"];

/** Hangs from the eave and tells the quality from afar. */
function pennant(level: number): Part {
  const [w, h] = [104, 190];
  const ramp = quality(level);
  const cloth = (inset: number) =>
    `M${10 + inset} ${14 + inset * 0.4}H${w - 10 - inset}V${h - 40 - inset * 0.6}L${w / 2} ${h - 10 - inset * 1.3}L${10 + inset} ${h - 40 - inset * 0.6}z`;
  const text = grades[level] ?? "";
  return make(
    w,
    h,
    put("translate(5 6)", shape(cloth(0), "#0d0402", `opacity=".5" ${blur(4)}`)) +
      shape(cloth(0), lit(gold[0], gold[1], gold[2]), `stroke="${gold[3]}" stroke-width="1.5"`) +
      shape(cloth(5), lit(ramp[1], `${ramp[2]}@45`, ramp[3])) +
      shape(cloth(9), "none", `stroke="${gold[1]}" stroke-width="1.4" opacity=".8"`) +
      put(
        `translate(${w / 2 - 33} 58) scale(.66)`,
        `<g opacity=".16">${motifs.peony([ramp[0], ramp[0], ramp[0], ramp[0]])}</g>`,
      ) +
      box(3, 6, w - 6, 12, 5, lit(gold[0], gold[1], gold[3]), edge(2)) +
      disc(6, 12, 7, lit(gold[0], gold[2]), edge(2)) +
      disc(w - 6, 12, 7, lit(gold[0], gold[2]), edge(2)) +
      serif(
        text,
        w / 2,
        122,
        text.length > 3 ? 25 : text.length > 2 ? 31 : 38,
        down("#ffffff", gold[0], gold[1]),
        ramp[3],
        7,
      ),
    [40, 80, 40, 80],
  );
}

/** A small badge with the quality's letters. */
function grade(level: number): Part {
  const text = grades[level] ?? "";
  const [w, h] = [34 + text.length * 15, 40];
  const ramp = quality(level);
  return make(
    w,
    h,
    shape(
      `M4 4H${w - 4}L${w - 12} 20L${w - 4} 36H4z`,
      "#0d0402",
      `opacity=".45" ${blur(2)} transform="translate(2 3)"`,
    ) +
      shape(
        `M4 3H${w - 4}L${w - 12} 19L${w - 4} 35H4z`,
        lit(gold[0], gold[1], gold[2]),
        `stroke="${gold[3]}" stroke-width="1.2"`,
      ) +
      shape(`M7 6H${w - 9}L${w - 16} 19L${w - 9} 32H7z`, lit(ramp[1], ramp[2], ramp[3])) +
      serif(text, w / 2 - 4, 28.5, 23, down("#ffffff", gold[0], gold[1]), ramp[3], 4.5),
  );
}

/** The board on which a row of portraits stands. */
function shelf(): Part {
  const [w, h] = [750, 44];
  const bracket = (x: number, flip: number) =>
    put(
      `translate(${x} 16) scale(${flip} 1)`,
      shape("M0 0H46Q42 6 34 7Q26 8 24 14Q20 22 10 22H0z", lit(wood[0], wood[1], wood[2]), edge(1.8)),
      line("M6 5q10 2 14 8M8 12q6 0 7 5", gold[2], 1.8),
    );
  return make(
    w,
    h,
    box(0, 18, w, 26, 0, down("#030d12b0", "#030d1200")) +
      bracket(22, 1) +
      bracket(w - 22, -1) +
      box(-4, 0, w + 8, 18, 0, lit("#b06a3a", `${wood[1]}@30`, wood[2]), edge(1.5)) +
      box(0, 1, w, 2.5, 0, "#ffd9a0", 'opacity=".8"') +
      box(0, 13, w, 3, 0, gold[2]),
  );
}

/** A board between two groups of a list. */
function parting(): Part {
  const [w, h] = [702, 52];
  const fade = (c: string) => across(`${c}00`, `${c}ff@18`, `${c}ff@82`, `${c}00`);
  return make(
    w,
    h,
    box(0, 25, w, 2, 0, fade(gold[2])) +
      shape(begonia(w / 2 - 130, 5, 260, 42, 9), lit(...gold), edge(1.5)) +
      shape(begonia(w / 2 - 127, 8, 254, 36, 8), down("#24505c", "#12333e")) +
      [-1, 1]
        .map((s) =>
          put(`translate(${w / 2 + s * 154} 26)`, shape("M-11 0L0 -9L11 0L0 9z", lit(...gold), edge(1.5))),
        )
        .join(""),
  );
}

/** Hangs before a building and names it. */
function signBoard(): Part {
  const [w, h] = [176, 60];
  return make(
    w,
    h,
    box(12, 10, w - 20, h - 20, 8, "#060818", `opacity=".6" ${blur(4)}`) +
      shape(
        begonia(10, 4, w - 18, h - 16, 9),
        lit(gold[0], gold[1], gold[2]),
        `stroke="${gold[3]}" stroke-width="1.4"`,
      ) +
      shape(begonia(13, 7, w - 24, h - 22, 8), down("#6a2a1c", "#3a150e", "#28100b")) +
      shape(
        begonia(16, 10, w - 30, h - 28, 7),
        "none",
        `stroke="${gold[2]}" stroke-width="1.1" opacity=".6"`,
      ),
    [60, 26, 30, 28],
  );
}

/** A corner mark on what has just been gained. */
function fresh(): Part {
  const [w, h] = [54, 50];
  return make(
    w,
    h,
    shape("M6 4H48V44L27 36L6 44z", "#0d0402", `opacity=".4" ${blur(2)} transform="translate(2 3)"`) +
      shape(
        "M6 3H48V43L27 35L6 43z",
        lit(gold[0], gold[1], gold[2]),
        `stroke="${gold[3]}" stroke-width="1.2"`,
      ) +
      shape("M9 6H45V38.500L27 31.500L9 38.500z", lit(jade[1], jade[2], jade[3])) +
      serif("新", 27, 28, 22, "#ffffff", jade[3], 3),
  );
}

/** A seal with the hero's level. */
function levelSeal(): Part {
  return make(
    66,
    66,
    disc(34, 37, 27, "#0d0402", `opacity=".5" ${blur(2.5)}`) +
      disc(33, 33, 28, lit(gold[0], gold[1], gold[3]), `stroke="${gold[3]}" stroke-width="1.4"`) +
      disc(33, 33, 23.5, lit("#6a2a1c", "#2a0f0a")) +
      disc(33, 33, 20.5, "none", `stroke="${gold[2]}" stroke-width="1.2" opacity=".7"`),
  );
}

/** A name plate on a plinth, in the metal of the place. */
function plate(metal: Ramp): Part {
  const [w, h] = [200, 78];
  return make(
    w,
    h,
    box(8, 10, w - 16, h - 16, 8, "#2a0c08", `opacity=".5" ${blur(3)}`) +
      shape(
        begonia(5, 4, w - 10, h - 14, 10),
        lit(metal[0], metal[1], metal[2]),
        `stroke="${metal[3]}" stroke-width="1.5"`,
      ) +
      shape(begonia(9, 8, w - 18, h - 22, 9), down("#7a2a1e", "#4a160f", "#32100b")) +
      shape(
        begonia(12, 11, w - 24, h - 28, 8),
        "none",
        `stroke="${metal[1]}" stroke-width="1.1" opacity=".6"`,
      ),
    [40, 24, 40, 28],
  );
}

/** Behind what is chosen: a warm light with a gold ring. */
function chosen(): Part {
  return make(
    120,
    120,
    disc(60, 60, 60, glow("#ffe9a0", "#ffc04ab0@62", "#ffb03a00")) +
      disc(60, 60, 51, "none", `stroke="#fff2b8" stroke-width="4"`),
  );
}

/** A small dark pill for a count on a picture. */
function chip(): Part {
  return make(
    64,
    30,
    box(1, 1, 62, 28, 14, lit(gold[1], gold[2], gold[3])) + box(3, 3, 58, 24, 12, down("#2a0f0a", "#4a2016")),
    [16, 13, 16, 13],
  );
}

/** A tag of wood to choose a kind by; its sign stands on it. */
function choice(on: boolean): Part {
  const [w, h] = [104, 60];
  return make(
    w,
    h,
    box(7, 9, w - 14, h - 15, 12, "#04090c", `opacity=".5" ${blur(2.5)}`) +
      shape(
        begonia(4, 3, w - 8, h - 12, 10),
        on ? lit(gold[0], gold[1], gold[2]) : lit(gold[2], "#8a5a2a", gold[3]),
        `stroke="${on ? gold[3] : wood[3]}" stroke-width="1.4"`,
      ) +
      shape(
        begonia(7, 6, w - 14, h - 18, 9),
        on ? down("#fffdf2", "#fbeecb", paper[1]) : down("#5a3020", "#3a1a12"),
      ) +
      (on
        ? ""
        : shape(
            begonia(10, 9, w - 20, h - 24, 8),
            "none",
            `stroke="${gold[3]}" stroke-width="1" opacity=".7"`,
          )),
    [34, 24, 34, 28],
  );
}

/** The lower end of a screen without the bottom bar: of the same wood and height, so the edge never jumps. */
function foot(): Part {
  const [w, h] = [750, 138];
  const lattice = Array.from({ length: 10 }, (_, i) =>
    put(`translate(${i * 78 + 12} 52)`, fret(48, wood[1], 4)),
  ).join("");
  return make(
    w,
    h,
    box(0, 0, w, 20, 0, down("#0d040200", "#0d0402b0")) +
      box(0, 18, w, h - 18, 0, down(wood[1], `${wood[2]}@24`, wood[3])) +
      `<g opacity=".42">${lattice}</g>` +
      box(0, 18, w, 3.5, 0, gold[1]) +
      box(0, 21.5, w, 2, 0, gold[3]) +
      box(0, 25, w, 3, 0, cinnabar[2]),
  );
}

/** A thin rim around a head in a row. */
function headRim(): Part {
  return make(
    80,
    80,
    box(3, 3, 74, 72, 13, "none", `stroke="${wood[3]}" stroke-width="6"`) +
      box(3, 3, 74, 72, 13, "none", `stroke="${gold[2]}" stroke-width="3.500"`) +
      box(3, 3, 74, 72, 13, "none", `stroke="${gold[0]}" stroke-width="1" opacity=".7"`),
    24,
  );
}

/** One, two, three, in gold, silver and bronze. */
function place(n: number): Part {
  const metal = [gold, ramps.silver, ramps.clay][n - 1] ?? gold;
  return make(
    62,
    62,
    disc(32, 35, 25, "#0d0402", `opacity=".5" ${blur(2.5)}`) +
      Array.from({ length: 12 }, (_, i) =>
        put(
          `rotate(${i * 30} 31 31)`,
          oval(31, 6.5, 6, 5, lit(metal[0], metal[1], metal[2]), `stroke="${metal[3]}" stroke-width="1.2"`),
        ),
      ).join("") +
      disc(31, 31, 24, lit(metal[0], metal[1], metal[2]), `stroke="${metal[3]}" stroke-width="1.400"`) +
      disc(
        31,
        31,
        18.5,
        lit("#d8503c", cinnabar[2], cinnabar[3]),
        `stroke="${metal[3]}" stroke-width="1.2"`,
      ) +
      serif("壹貳參"[n - 1] ?? "", 31, 40, 25, down("#ffffff", gold[0], gold[1]), cinnabar[3], 3),
  );
}

/** The seat of a round button that lies on a scene, with room for its name. */
function sceneSeat(): Part {
  const [w, h] = [108, 122];
  return make(
    w,
    h,
    disc(54, 49, 44, "#05080c", `opacity=".5" ${blur(4)}`) +
      disc(54, 46, 44, lit(gold[0], gold[1], gold[3]), `stroke="${gold[3]}" stroke-width="1.6"`) +
      disc(54, 46, 39, lit(mix(night[1], night[0], 0.2), night[2], night[3])) +
      oval(54, 70, 34, 14, glow("#f8d27360", "#f8d27300")) +
      disc(54, 46, 36.5, "none", `stroke="${gold[1]}" stroke-width="1" opacity=".5"`) +
      box(2, 85, 104, 32, 15, lit(gold[1], gold[2], gold[3])) +
      box(4, 87, 100, 28, 13, down("#5a2619", "#2a0f0a")),
  );
}

/** The board under the last row of a list, which stays while the others scroll below it. */
function ledge(): Part {
  const [w, h] = [240, 130];
  return make(
    w,
    h,
    box(0, 0, w, 18, 0, down("#0d040200", "#0d0402d0")) +
      box(0, 17, w, h - 17, 0, down("#3a1a12", "#2a110b")) +
      box(0, 16, w, 2.5, 0, gold[2]),
    [60, 30, 60, 30],
  );
}

/** The shadow a card throws on the wall, away from the light. */
function cardShadow(): Part {
  return make(120, 120, box(16, 18, 88, 88, 12, "#020a0e", `opacity=".62" ${blur(7)}`), 48);
}

/** The post between two niches of the cabinet. */
function post(): Part {
  const [w, h] = [30, 80];
  return make(
    w,
    h,
    box(12, 0, 18, h, 0, across("#020a0e90", "#020a0e00")) +
      box(4, -4, 11, h + 8, 0, across("#b06a3a", `${wood[1]}@35`, wood[2]), edge(1.4)) +
      box(6, 0, 1.5, h, 0, "#ffd9a0", 'opacity=".6"'),
    [14, 10, 14, 10],
  );
}

/** A stamp that is pressed over a thing to tell its state, such as "售罄". */
export function inkSeal(words: string, ink: string): Part {
  return make(
    120,
    84,
    put(
      "rotate(-12 60 42)",
      shape(begonia(9, 15, 102, 54, 9), "#fff6e0e8", `stroke="${ink}" stroke-width="4"`) +
        shape(begonia(15, 21, 90, 42, 7), "none", `stroke="${ink}" stroke-width="1.6"`) +
        serif(words, 60, 54, 35, ink, ink, 0.5),
    ),
  );
}

/** The notch that leads from the chosen thing to the paper that tells about it. */
const notch = () =>
  make(
    36,
    20,
    shape("M2 19L18 3L34 19z", "#fffaf0", 'stroke="#c8995a" stroke-width="2.500" stroke-linejoin="round"') +
      box(4, 17, 28, 3, 0, "#fffaf0"),
  );

/** Light that falls through a gap. */
const shine = () =>
  make(150, 325, oval(75, 162, 75, 162, glow("#ffffff", "#fffbe8e0@30", "#ffe9a870@62", "#ffe9a800")));

/** The shade under somebody who stands. */
const footShade = () =>
  make(160, 25, oval(80, 12.5, 80, 12.5, glow("#1a0804b0", "#1a080470@50", "#1a080400")));

export const placeParts: PartTable = {
  shine,
  footShade,
  notch,
  had: () => inkSeal("已領", jade[2]),
  soldOut: () => inkSeal("售罄", cinnabar[2]),
  chased: () => inkSeal("已追", cinnabar[2]),
  post,
  ledge,
  cardShadow,
  sceneSeat,
  place1: () => place(1),
  place2: () => place(2),
  place3: () => place(3),
  foot,
  headRim,
  choice: () => choice(false),
  choiceOn: () => choice(true),
  chosen,
  chip,
  fresh,
  levelSeal,
  plate1: () => plate(gold),
  plate2: () => plate(ramps.silver),
  plate3: () => plate(ramps.clay),
  shelf,
  signBoard,
  parting,
  ...Object.fromEntries([1, 2, 3, 4, 5, 6].map((n) => [`grade${n}`, () => grade(n)])),
  eaveNight: () => eave(night),
  eaveJade: () => eave(jade),
  eavePlum: () => eave(plum),
  eaveDusk: () => eave(["#9a8fd0", "#4a4690", "#262a66", "#12163e"]),
  eaveRose: () => eave(["#f0a0a0", "#8f3a58", "#5a1c3e", "#300c24"]),
  eaveClay: () => eave(["#f4bf8f", "#9a5a34", "#6b3620", "#3a1a10"]),
  eaveLeaf: () => eave(["#e1efa0", "#6f9a44", "#3f6b32", "#1c3a20"]),
  eaveIron: () => eave(["#7fb0b4", "#2b5a64", "#163842", "#0a1d25"]),
  eaveAsh: () => eave(["#b9c2b0", "#6c7a6c", "#3f4c46", "#1f2926"]),
  eaveSky: () => eave(["#d3ecf7", "#4a90b8", "#28608a", "#143a58"]),
  desk,
  deskInlay,
  plaque,
  ...Object.fromEntries([1, 2, 3, 4, 5, 6].map((n) => [`pennant${n}`, () => pennant(n)])),
};
