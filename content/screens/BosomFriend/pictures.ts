import { begonia, blur, box, disc, down, edge, line, lit, put, shape } from "../../art/draw";
import { type Material, ramps } from "../../art/look";
import { type MotifName, motifs } from "../../art/motifs";
import { make } from "../../art/parts/Part";

const { gold, cinnabar, wood, jade, rose, plum } = ramps;

const sign = (name: MotifName, material: Material, size = 96) =>
  make(size, size, put(`scale(${size / 108}) translate(4 4)`, motifs[name](ramps[material])));

/** The cords from a gold hook on the rail to the corners of a portrait. */
const cords = make(
  160,
  40,
  line("M80 8L12 40M80 8L148 40", "#1d0a12", 5.5) +
    line("M80 8L12 40M80 8L148 40", cinnabar[1], 3) +
    disc(80, 9, 8, lit(gold[0], gold[1], gold[3]), `stroke="${gold[3]}" stroke-width="1.6"`) +
    disc(80, 9, 3, wood[3]),
);

const tassel = make(
  20,
  34,
  line("M10 0v10", cinnabar[1], 4) +
    disc(10, 11, 4, gold[1]) +
    shape(
      "M6 13h8l4 19H2z",
      lit(cinnabar[0], cinnabar[1], cinnabar[2]),
      `stroke="${cinnabar[3]}" stroke-width="1"`,
    ) +
    line("M7 18L5 30M10 18v12M13 18l2 12", cinnabar[3], 1, 'opacity=".6"'),
);

/** The strip below a portrait. */
const friendPlate = make(
  212,
  46,
  shape(begonia(4, 6, 204, 40, 9), "#0d0410", `opacity=".55" ${blur(3)}`) +
    shape(
      begonia(4, 2, 204, 40, 9),
      lit(gold[0], gold[1], gold[2]),
      `stroke="${gold[3]}" stroke-width="1.4"`,
    ) +
    shape(begonia(6.5, 4.5, 199, 35, 8), down("#5f2f6e", "#38184a", "#28103a")),
);

/** Marks a confidant who works in the weaving room. */
const weaving = make(
  92,
  34,
  box(2, 3, 88, 28, 14, "#0d0410", `opacity=".5" ${blur(2)}`) +
    box(2, 2, 88, 28, 14, lit(gold[0], gold[1], gold[3])) +
    box(4, 4, 84, 24, 12, lit(jade[1], jade[2], jade[3])) +
    put("translate(4 2) scale(.3)", motifs.thread(rose)),
  [36, 14, 16, 14],
);

/** A board between two groups, in the colour of the house. */
const partingPlum = make(
  702,
  52,
  box(0, 25, 702, 2, 0, `url(#h-d9962f00-d9962fff.18-d9962fff.82-d9962f00)`) +
    shape(begonia(221, 5, 260, 42, 9), lit(...gold), edge(1.5)) +
    shape(begonia(224, 8, 254, 36, 8), down("#7a4a96", "#3f1f5c")) +
    [-1, 1]
      .map((side) =>
        put(`translate(${351 + side * 154} 26)`, shape("M-11 0L0 -9L11 0L0 9z", lit(...gold), edge(1.5))),
      )
      .join(""),
);

/** A piece of the wall, for portraits in a list. */
const silkPanel = make(
  160,
  160,
  box(2, 2, 156, 156, 14, lit(gold[1], gold[2], gold[3])) +
    box(5, 5, 150, 150, 12, down("#5b3a74", "#3a2252", "#2a1840")) +
    box(9, 9, 142, 142, 9, "none", `stroke="${gold[1]}" stroke-width="1.2" opacity=".45"`),
  30,
);

/** For an empty frame: a pale shape of a person, and a blossom. */
const vacant = make(
  220,
  290,
  disc(110, 150, 62, lit(plum[0], plum[1], plum[2]), 'opacity=".3"') +
    shape("M22 280Q26 232 84 214Q110 238 136 214Q194 232 198 280z", lit(plum[0], plum[2]), 'opacity=".3"') +
    put("translate(74 116) scale(.68)", `<g opacity=".85">${motifs.plum(rose)}</g>`),
);

const petal = make(
  28,
  28,
  shape(
    "M14 3C24 6 25 18 14 25C3 18 4 6 14 3z",
    lit(rose[0], rose[1], rose[2]),
    `stroke="${rose[3]}" stroke-width="1.2"`,
  ) + line("M14 7v12", rose[2], 1, 'opacity=".7"'),
);

export default {
  cords,
  tassel,
  friendPlate,
  weaving,
  partingPlum,
  silkPanel,
  vacant,
  doorRank: sign("crown", "gold"),
  doorSkill: sign("book", "sky"),
  doorMeet: sign("letter", "cinnabar"),
  doorOuting: sign("ship", "clay"),
  petal,
  spirit: sign("candle", "cinnabar", 64),
};
