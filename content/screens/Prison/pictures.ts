import { blur, box, disc, edge, line, lit, oval, put, shape } from "../../art/draw";
import { ramps } from "../../art/look";
import { motifs } from "../../art/motifs";
import { make } from "../../art/parts/Part";
import { inkSeal } from "../../art/parts/places";
import { sign } from "../../art/parts/signs";
import { building } from "./building";
import { persuasion } from "./persuasion";

const { gold, jade, clay, sky, silver, wood, stone } = ramps;

/** A guard's speech bubble; its tail points at him. */
const speech = make(
  160,
  84,
  shape(
    "M20 8H140Q152 8 152 20V46Q152 58 140 58H92L78 78L74 58H20Q8 58 8 46V20Q8 8 20 8z",
    "#14201e",
    `opacity=".45" transform="translate(2 4)" ${blur(3)}`,
  ) +
    shape(
      "M20 6H140Q152 6 152 18V44Q152 56 140 56H92L78 76L74 56H20Q8 56 8 44V18Q8 6 20 6z",
      lit("#ffffff", "#fff3d4", "#f3dcae"),
      `stroke="${gold[3]}" stroke-width="2.6" stroke-linejoin="round"`,
    ),
  [24, 20, 60, 36],
);

/** The five strokes of the character with which people keep a tally. */
const strokes = [
  "M16 18Q48 14 80 17",
  "M49 18Q47 50 48 82",
  "M50 47Q64 44 76 46",
  "M25 44Q23 62 24 82",
  "M10 83Q48 79 88 82",
];

/** A tally of up to five strokes, in chalk. */
const tally = (count: number) => {
  const drawn = strokes.slice(0, count).join("");
  return make(
    96,
    96,
    line(drawn, "#f2f5ec", 8, 'opacity=".28"') + line(drawn, "#f6f8f0", 5, 'stroke-dasharray="13 1.2 22 .8"'),
  );
};

/** A sack of gold dust, ready to be carried away. */
const goldSack = make(
  84,
  84,
  oval(46, 74, 34, 9, "#23301a", 'opacity=".3"') + put("translate(2 -2) scale(.8)", motifs.rice(gold)),
);

/** The post on the bank that bears the board with the yield. */
const boardPost = make(
  72,
  130,
  oval(42, 116, 28, 9, "#3a2018", 'opacity=".4"') +
    box(29, 0, 14, 112, 2, lit(wood[1], wood[2], wood[3]), edge(2.4)) +
    shape("M14 120L20 100H52L58 120Q36 128 14 120z", lit(stone[0], stone[1], stone[2]), edge(2.4)),
);

export default {
  boardPost,
  goldSack,
  ...Object.fromEntries(strokes.map((_, i) => [`tally_${i + 1}`, tally(i + 1)])),
  ...persuasion,
  ...building,
  stampFree: inkSeal("已贖", jade[2]),
  stampLost: inkSeal("失效", "#7a6a5c"),
  jailWorkers: sign("pickaxe", silver),
  jailLog: sign("book", sky),
  jailRansom: sign("key", gold),
  jailBuild: sign("hammer", clay),
  jailFame: sign("medal", gold),
  boardCells: make(
    64,
    64,
    disc(32, 34, 29, "#0d0402", 'opacity=".5"') +
      disc(32, 32, 30, lit(...gold), `stroke="${gold[3]}" stroke-width="1.2"`) +
      disc(32, 32, 26.5, lit(jade[1], jade[2], jade[3])) +
      put("translate(12 11) scale(.4)", motifs.prison(silver)),
  ),
  speech,
};
