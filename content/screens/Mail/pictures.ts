import {
  across,
  begonia,
  blur,
  box,
  disc,
  down,
  edge,
  line,
  lit,
  oval,
  put,
  round,
  shape,
} from "../../art/draw";
import { type Ramp, ramps } from "../../art/look";
import { make } from "../../art/parts/Part";
import { letterSheet } from "../../art/parts/panels";
import { ball, bar, body, inked, letter } from "../../art/volume";
import { pigeon } from "./pigeon";

const { gold, cinnabar, paper } = ramps;
const sheet: Ramp = ["#ffffff", "#fdf3da", "#e6cd9c", "#a37a44"];
const PALE = "#fff1c4";

const closed =
  body("M6 26H98V88H6z", sheet, 0.9) +
  line("M8 86L42 56M96 86L62 56", sheet[3], 2.2, 'opacity=".5"') +
  body("M6 26H98L56 62Q52 65 48 62z", sheet, 0.6);
const opened =
  body("M6 44L52 12L98 44V90H6z", [sheet[1], sheet[2], "#c9a468", sheet[3]], 0.7) +
  bar(18, 20, 68, 56, paper, 2, 0.6) +
  line("M28 32H74M28 43H76M28 54H60", paper[3], 3.4, 'opacity=".8"') +
  body("M6 46L52 74L98 46V90H6z", sheet, 0.8) +
  line("M8 88L40 68M96 88L64 68", sheet[3], 2.2, 'opacity=".5"');
const parcel =
  body("M10 40H92V94H10z", cinnabar) +
  body("M6 24H96V44H6z", cinnabar, 0.7) +
  bar(42, 24, 18, 70, gold, 1, 0.4) +
  body("M50 24Q20 22 22 4Q42 -2 51 22Q60 -2 80 4Q82 22 52 24z", gold, 0.6);

const seal = (x: number, y: number, r: number) => ball(x, y, r, cinnabar) + letter("信", x, y, r * 1.2, PALE);

/** A letter; its drawing tells whether it was read and its gift taken. */
const envelope = (...drawn: string[]) =>
  make(104, 104, oval(56, 92, 44, 7, "#5a3a1c", `opacity=".35" ${blur(2.5)}`) + drawn.join(""));

const wax =
  "M46 6Q62 2 70 14Q86 20 84 36Q92 50 80 62Q78 80 60 80Q46 92 34 80Q16 80 14 62Q2 50 12 36Q10 18 26 14Q34 2 46 6z";

export default {
  pigeon,
  letterGift: envelope(inked(closed, seal(40, 56, 14)), put("translate(50 44) scale(.54)", inked(parcel))),
  letterSealed: envelope(inked(closed, seal(52, 58, 15))),
  letterOpen: envelope(inked(opened)),
  /** The row of a letter that is done with, in worn paper. */
  rowRead: make(
    160,
    96,
    shape(begonia(3, 3, 154, 85, 9), down("#efdfbc", "#e6d0a2"), 'stroke="#c8a873" stroke-width="2"'),
    [28, 24, 28, 28],
  ),
  /** Sunken wood in paper. */
  shelf: make(
    120,
    120,
    shape(begonia(2, 2, 116, 116, 12), down("#6a3a22", "#8a5232"), 'stroke="#5a2f1a" stroke-width="2.5"') +
      box(8, 5, 104, 16, 6, down("#2a120cb0", "#2a120c00")),
    34,
  ),
  letterPaper: make(160, 160, letterSheet(160, 160), 30),
  /** The band on which the gifts of a letter lie. */
  silk: make(
    160,
    140,
    box(0, 8, 160, 126, 0, "#3a120c", `opacity=".4" ${blur(4)}`) +
      box(-4, 4, 168, 124, 0, down("#e0543e", cinnabar[2], "#7a1a1c")) +
      [4, 124].map((y, i) => box(-4, y, 168, 4, 0, gold[i + 1] as string)).join("") +
      [12, 118].map((y) => box(-4, y, 168, 1.6, 0, gold[1], 'opacity=".6"')).join("") +
      box(0, 4, 24, 124, 0, across("#3a0c1060", "#3a0c1000")) +
      box(136, 4, 24, 124, 0, across("#3a0c1000", "#3a0c1060")),
    [30, 20, 30, 20],
  ),
  waxSeal: make(
    92,
    92,
    shape(wax, "#3a0c10", `opacity=".4" ${blur(3)} transform="translate(3 5)"`) +
      shape(wax, lit("#ff8a6c", cinnabar[1], cinnabar[2]), edge(2.2)) +
      disc(47, 44, 27, round("#d8432f", "#b82c28", "#8c1c20"), 'stroke="#7a1418" stroke-width="2"') +
      letter("信", 47, 44, 36, "#ffd9a8"),
  ),
};
