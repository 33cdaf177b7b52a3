// The card of another player, and the marks and signs of what can be done with them.
import {
  across,
  begonia,
  blur,
  box,
  clipped,
  disc,
  down,
  edge,
  glow,
  line,
  lit,
  oval,
  put,
  shape,
} from "../draw";
import { type Ramp, ramps } from "../look";
import { joy, likeness } from "../motifs/folk";
import { knocker, wine } from "../motifs/places";
import { inked } from "../volume";
import { make, type Part, type PartTable } from "./Part";

const { gold, cinnabar } = ramps;

/** The card of a player: a window for the figure at the left, paper at the right, lacquer below. */
function visitingCard(): Part {
  const [w, h] = [552, 528];
  return make(
    w,
    h,
    box(18, 22, w - 30, h - 34, 18, "#080302", `opacity=".62" ${blur(12)}`) +
      shape(begonia(6, 4, w - 18, h - 22, 18), lit(gold[0], gold[1], gold[2]), edge(2)) +
      shape(begonia(11, 9, w - 28, h - 32, 17), lit("#7a2e20", "#4a1a14@40", "#2c0f0c")) +
      shape(
        begonia(222, 18, w - 244, 344, 14),
        lit(gold[1], gold[2]),
        `stroke="${gold[3]}" stroke-width="1"`,
      ) +
      shape(begonia(225, 21, w - 250, 338, 13), down("#fffdf2", "#fbeecb", "#f3dfb2")) +
      shape(begonia(24, 22, 204, 336, 14), gold[1], edge(1.6)) +
      clipped(
        "window",
        shape(begonia(28, 26, 196, 328, 13), "#000"),
        box(20, 20, 214, 344, 0, down("#3f86a8", "#8fc6cc@34", "#f8e8bc@66", "#e7b97a")),
        disc(92, 118, 90, glow("#fffbe0", "#fff0b870@50", "#fff0b800")),
        disc(92, 118, 27, "#fffdf0"),
        shape("M10 262Q50 190 92 236Q130 170 178 226Q206 200 240 236V300H10z", "#7fb0ac"),
        shape("M10 290Q60 240 110 272Q160 236 240 280V320H10z", "#5a918c"),
        box(20, 250, 214, 60, 0, down("#fff3d000", "#fff3d0c0")),
        box(20, 306, 214, 60, 0, down("#a8653c", "#6a3520")),
        oval(126, 338, 86, 15, "#2c0f0c", 'opacity=".35"'),
        oval(126, 334, 84, 15, lit("#e8604a", cinnabar[2]), `stroke="${gold[1]}" stroke-width="2"`),
      ) +
      box(24, 372, w - 54, 2, 0, gold[2], 'opacity=".7"'),
  );
}

/** The drum on which one of the first three stands; the middle of its top lies at (136, 32). */
function plinth(place: number): Part {
  const metal: Ramp = [gold, ramps.silver, ramps.clay][place - 1] ?? gold;
  const [x, y, rx, h] = place === 1 ? [136, 32, 126, 156] : [136, 32, 108, 100];
  const ry = rx * 0.19;
  const drum = (r: number, top: number, height: number, fill: string) =>
    shape(
      `M${x - r} ${top}V${top + height}A${r} ${r * 0.19} 0 0 0 ${x + r} ${top + height}V${top}z`,
      fill,
      edge(2),
    );
  return make(
    272,
    h + 68,
    oval(x + 10, y + h + 8, rx, ry, "#3a0f12", `opacity=".5" ${blur(6)}`) +
      drum(rx + 8, y + h - 18, 18, across("#fff3da", "#ecd0a2@45", "#96694a")) +
      drum(rx - 8, y + 10, h - 22, across("#fffaf0", "#f6e4c4@40", "#aa7c58")) +
      drum(rx, y, 20, across(metal[0], `${metal[1]}@40`, metal[3])) +
      oval(x, y, rx, ry, lit(metal[0], metal[1], metal[2]), edge(2)) +
      oval(x, y, rx - 9, ry - 3, lit("#e8604a", cinnabar[2], cinnabar[3])) +
      oval(x, y, rx - 20, ry - 6.5, "none", `stroke="${gold[1]}" stroke-width="1.8"`),
  );
}

const sign = (body: string, place = "translate(4 4) scale(.88)") => make(96, 96, put(place, inked(body)));

/** A small round button, which stands beside the thing that it copies, renames or reports. */
const mark = (strokes: string, width: number) =>
  make(
    52,
    52,
    disc(26, 28, 22, "#0d0402", `opacity=".4" ${blur(2)}`) +
      disc(26, 25, 22, lit(gold[0], gold[1], gold[3]), edge(1.4)) +
      disc(26, 25, 17.5, lit("#8fb7c4", "#3c6379", "#213f54")) +
      line(strokes, "#12253480", width + 2) +
      line(strokes, "#fff3cf", width - 2.6),
  );

export const honour: PartTable = {
  visitingCard,
  ...Object.fromEntries([1, 2, 3].map((place) => [`plinth${place}`, () => plinth(place)])),
  signCard: () => sign(likeness()),
  signVisit: () => sign(knocker(), "translate(14 13) scale(.68)"),
  signMarry: () => sign(joy()),
  signFeast: () => sign(wine()),
  markCopy: () => mark("M20 17H32V31M16 22H28V35H16z", 5.2),
  markName: () => mark("M17 33L20 25L31 14L36 19L25 30z", 5.2),
  markReport: () => mark("M26 14V27M26 33.500V34", 7.4),
};
