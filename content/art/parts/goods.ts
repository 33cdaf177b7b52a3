// What floats over shops and fields: bubbles with what is being made, and notes to read.
import { blur, box, disc, down, glow, line, lit, oval, put, shape } from "../draw";
import { colours, ramps } from "../look";
import { make, type PartTable } from "./Part";

const { gold, jade, cinnabar, paper, wood } = ramps;

const bubble = () =>
  make(
    84,
    98,
    put(
      "translate(0 4)",
      disc(42, 42, 37, colours.shade, `opacity=".4" ${blur(3)}`) +
        shape("M30 74L42 94L54 74z", colours.shade, `opacity=".4" ${blur(3)}`),
    ) +
      shape("M28 72L42 93L56 72z", gold[2], `stroke="${gold[3]}" stroke-width="1.4"`) +
      disc(42, 42, 38, lit(gold[0], gold[1], gold[2]), `stroke="${gold[3]}" stroke-width="1.4"`) +
      disc(42, 42, 33.5, "#e8d3a2") +
      disc(42, 42, 27.5, down("#ffffff", "#fff3d6"), `stroke="${paper[3]}" stroke-width="1"`) +
      oval(36, 28, 13, 7, "#fff"),
  );

/** The ring in the bubble's groove, which fills as time passes. */
const bubbleRing = () =>
  make(
    84,
    84,
    disc(42, 42, 30.5, "none", `stroke="${jade[2]}" stroke-width="6"`) +
      disc(42, 42, 31.5, "none", `stroke="${jade[1]}" stroke-width="3"`),
  );

const countSeal = () =>
  make(
    34,
    34,
    disc(17, 18, 15, colours.shade, 'opacity=".4"') +
      disc(17, 16, 15, lit(gold[0], gold[1], gold[2]), `stroke="${gold[3]}" stroke-width="1.2"`) +
      disc(17, 16, 12, lit(cinnabar[1], cinnabar[2], cinnabar[3])),
  );

/** The ring around a half open lid: when goods are held until it is full, they are thrown away. */
const holdGround = () =>
  make(
    96,
    96,
    disc(48, 51, 44, colours.shade, `opacity=".45" ${blur(3)}`) +
      disc(48, 48, 43, "#2a110bdd", `stroke="${gold[3]}" stroke-width="2"`) +
      disc(48, 48, 36, "none", 'stroke="#6b4630" stroke-width="9"') +
      shape(
        "M36 44H60L57.5 66H38.5z",
        lit(paper[0], paper[1], paper[2]),
        `stroke="${wood[3]}" stroke-width="2"`,
      ) +
      line("M44 49L45 61M52 49L51 61", wood[1], 2.4) +
      put("rotate(-14 48 38)", box(33, 35, 30, 6, 3, paper[0]) + box(44, 30.5, 8, 5, 2, paper[0])),
  );

const holdRing = () =>
  make(
    96,
    96,
    disc(48, 48, 36, "none", `stroke="${cinnabar[1]}" stroke-width="9"`) +
      disc(48, 48, 38, "none", `stroke="${cinnabar[0]}" stroke-width="2.5"`),
  );

/** The seat of an income that gathers by itself; the groove around it fills. */
const incomeSeat = () =>
  make(
    128,
    128,
    disc(67, 71, 56, "#0d0402", `opacity=".55" ${blur(4)}`) +
      disc(64, 64, 57, lit(gold[0], gold[1], gold[3]), `stroke="${gold[3]}" stroke-width="1.6"`) +
      disc(64, 64, 52, "#2a0f0a") +
      disc(64, 64, 41, lit(gold[0], gold[2], gold[3])) +
      disc(64, 64, 38, lit("#8f3a26", "#4a1812", "#2a0d0a")) +
      disc(64, 64, 38, glow("#ffdf7a80", "#ffb04a00")),
  );

const incomeRing = () =>
  make(
    128,
    128,
    disc(64, 64, 46.5, "none", 'stroke="#ffb03a" stroke-width="9.5"') +
      disc(64, 64, 47.5, "none", 'stroke="#fff0a8" stroke-width="3"'),
  );

/** A sheet of paper over the map. */
const mapNote = () =>
  make(
    96,
    80,
    box(6, 8, 84, 68, 14, colours.shade, `opacity=".45" ${blur(3.5)}`) +
      box(4, 3, 88, 70, 15, lit(gold[0], gold[1], gold[2]), `stroke="${gold[3]}" stroke-width="1.4"`) +
      box(8, 7, 80, 62, 11, down("#fffaf0", "#f6e4bb"), `stroke="${paper[3]}" stroke-width="1"`),
    24,
  );

/** The tail of a note, which points to what the note is about. */
const mapNoteTail = () =>
  make(
    36,
    26,
    shape("M3 2L18 24L33 2z", gold[2], `stroke="${gold[3]}" stroke-width="1.4"`) +
      shape("M7 0L18 17L29 0z", "#f6e4bb"),
  );

export const goodsParts: PartTable = {
  bubble,
  bubbleRing,
  countSeal,
  holdGround,
  holdRing,
  incomeRing,
  incomeSeat,
  mapNote,
  mapNoteTail,
};
