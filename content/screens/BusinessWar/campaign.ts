// Pictures for the way into the war: signs, the seat of the income.
import { begonia, blur, disc, down, edge, glow, line, lit, oval, put, shape } from "../../art/draw";
import { ramps } from "../../art/look";
import { make, type Part } from "../../art/parts/Part";
import { sign } from "../../art/parts/signs";

const { gold, cinnabar, clay, paper, jade } = ramps;

const incomeGlow = make(
  200,
  200,
  disc(100, 100, 98, glow("#ffdf7a00", "#ffdf7a00@44", "#fff0b0ff@58", "#ffb04aa0@70", "#ffb04a00")),
);
/** Gold dust that rises from the seat of the income. */
const fleck = make(20, 20, disc(10, 10, 9, glow("#ffe9a0d0", "#ffe9a000")) + disc(10, 10, 3, "#fffbe6"));

/** One of several rivals: lacquer, and paper in a ring of light once he is chosen. */
const rival = (isOn: boolean): Part => {
  const [w, h] = [120, 100];
  const d = (grow: number) => begonia(12 - grow, 10 - grow, w - 24 + 2 * grow, h - 26 + 2 * grow, 12);
  const fill = isOn ? down("#fffdf2", "#fbeecb", "#f0d9a8") : down("#6a2c1e", "#431a12", "#2c110c");
  return make(
    w,
    h,
    put("translate(0 5)", shape(d(2), "#0d0402", `opacity=".5" ${blur(3)}`)) +
      (isOn ? shape(d(6), "#ffe9a0", `opacity=".85" ${blur(3)}`) : "") +
      shape(d(2.5), lit(gold[0], gold[isOn ? 1 : 2], gold[3]), `stroke="${gold[3]}" stroke-width="1.2"`) +
      shape(d(-0.8), fill) +
      shape(d(-4.5), "none", `stroke="${gold[isOn ? 2 : 3]}" stroke-width="1.1" opacity=".8"`),
    [34, 30, 34, 36],
  );
};

/** The way of our army over the map: dashes, then a point. */
const dash = make(
  30,
  18,
  line("M9 11H21", "#5a1014", 12, 'opacity=".4" transform="translate(1 2)"') +
    line("M9 9H21", "#fff0c0", 12) +
    line("M9 9H21", "#d8402c", 7.5),
);
const point = make(
  48,
  48,
  put(
    "translate(24 24) rotate(90)",
    shape("M-16 14L0 -16L16 14L0 6z", "#fff0c0", edge(2)),
    shape("M-10 9L0 -9L10 9L0 3z", "#d8402c"),
  ),
);

/** Hides a stronghold until somebody is found there. */
const mist = make(
  240,
  170,
  [
    [70, 100, 62, 34],
    [120, 84, 74, 46],
    [172, 102, 60, 34],
    [118, 116, 96, 32],
  ]
    .map(([x = 0, y = 0, rx = 0, ry = 0]) =>
      oval(x, y, rx, ry, glow("#f2fbf4f0", "#dff3eac0@50", "#cfeee000")),
    )
    .join(""),
);

/** The magnifying glass that looks for rivals. */
const lens = make(
  180,
  180,
  line("M116 116L158 158", "#3a1c12", 26) +
    line("M116 116L158 158", clay[2], 19) +
    line("M122 119L158 155", clay[0], 5) +
    disc(78, 78, 62, glow("#ffffff20", "#ffffff50@70", "#ffffff90")) +
    disc(78, 78, 62, "none", 'stroke="#3a1c12" stroke-width="17"') +
    disc(78, 78, 62, "none", `stroke="${gold[1]}" stroke-width="11"`) +
    disc(78, 78, 64, "none", `stroke="${gold[0]}" stroke-width="2.5"`) +
    line("M42 62Q50 42 72 38", "#ffffff", 7, 'opacity=".8"'),
);

/** A thin ring around a face. */
const faceRing = make(
  92,
  92,
  disc(47, 50, 40, "none", `stroke="#0a2a34" stroke-width="9" opacity=".4" ${blur(2)}`) +
    disc(46, 46, 40, "none", `stroke="${gold[3]}" stroke-width="8.5"`) +
    disc(46, 46, 40, "none", `stroke="${gold[1]}" stroke-width="5.5"`) +
    disc(46, 46, 41, "none", `stroke="${gold[0]}" stroke-width="1.6" opacity=".9"`),
);

export const campaign = {
  faceRing,
  rival: rival(false),
  rivalOn: rival(true),
  wayDash: dash,
  wayPoint: point,
  mist,
  lens,
  warDrum: sign("drum", cinnabar),
  standShadow: make(300, 60, oval(150, 30, 140, 24, glow("#170a10b0", "#170a1070@50", "#170a1000"))),
  warReport: sign("letter", paper),
  warWanted: sign("board", clay),
  warRank: sign("bars", gold),
  warTax: sign("abacus", jade),
  warShop: sign("shop", cinnabar),
  incomeGlow,
  fleck,
};
