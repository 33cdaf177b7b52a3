import {
  across,
  begonia,
  blur,
  box,
  cloud,
  dice,
  disc,
  down,
  edge,
  glow,
  line,
  lit,
  oval,
  put,
  shape,
} from "../../art/draw";
import { ramps } from "../../art/look";
import { motifs } from "../../art/motifs";
import { make } from "../../art/parts/Part";
import { add, between, type Point, smooth } from "../../art/people/curves";

const { gold, wood, cinnabar, rose, plum, jade } = ramps;

const [W, H] = [142, 620];
const PANE = { x: 12, y: 14, w: 118, h: 468 };

/** One leaf of a folding screen: its frame and the board for a name. Behind it there is light. */
const leaf = () => {
  const { x, y, w, h } = PANE;
  return make(
    W,
    H,
    [
      box(2, 0, W - 4, H - 14, 4, lit("#b5613c", "#7a2c22@40", "#4a1714"), edge(3)),
      box(7, 6, W - 14, H - 27, 3, "none", `stroke="${gold[1]}" stroke-width="2"`),
      box(x, y, w, h, 2, down("#fff6d6", "#ffe7ae@45", "#f7b968")),
      oval(x + w / 2, y + h * 0.42, w * 0.62, h * 0.42, glow("#fffdf0f0", "#fff0c070@55", "#fff0c000")),
      box(x, y, w, h, 2, "none", `stroke="${wood[3]}" stroke-width="2.5"`),
      box(x, y, w, 10, 0, down("#3a160c70", "#3a160c00")),
      shape(
        begonia(x, y + h + 12, w, 92, 9),
        lit("#8a2a20", cinnabar[3], "#3a0c0e"),
        `stroke="${gold[2]}" stroke-width="2"`,
      ),
      [-1, 1].map((side) => box(W / 2 + side * 52 - 8, H - 16, 16, 15, 3, lit(...gold), edge(2))).join(""),
      // Light and shade, since the leaf stands at an angle to its neighbours.
      box(2, 0, 26, H - 14, 4, across("#2a0a0860", "#2a0a0800")),
      box(W - 22, 0, 20, H - 14, 4, across("#fff0c000", "#fff0c030")),
    ].join(""),
  );
};

/** A plum tree under the moon, on blue silk; it goes on from leaf to leaf where nobody stands behind them. */
const silk = () => {
  const [w, h] = [684, 464];
  const roll = dice("silk");
  const petals = [0, 72, 144, 216, 288].map((turn) =>
    put(`rotate(${turn})`, oval(0, -6, 4.6, 5.6, "#ffe9ee")),
  );
  const blossom = ([x, y]: Point) =>
    put(
      `translate(${x.toFixed(1)} ${y.toFixed(1)}) rotate(${Math.round(roll() * 70)}) scale(${(0.9 + roll() * 0.7).toFixed(2)})`,
      `<g stroke="#a8546c" stroke-width="1.2">${petals.join("")}</g>`,
      disc(0, 0, 2.6, gold[1]),
    );
  const boughs: readonly (readonly Point[])[] = [
    [
      [648, 470],
      [606, 380],
      [622, 290],
      [560, 226],
      [470, 214],
      [388, 160],
      [316, 168],
    ],
    [
      [622, 300],
      [650, 220],
      [634, 140],
      [664, 70],
    ],
    [
      [560, 226],
      [540, 160],
      [562, 96],
    ],
    [
      [470, 214],
      [430, 262],
      [366, 274],
      [318, 320],
    ],
    [
      [606, 380],
      [548, 350],
      [500, 372],
      [452, 352],
    ],
    [
      [388, 160],
      [372, 110],
      [330, 88],
    ],
  ];
  const bark = (colour: string, more: number) =>
    boughs.map((bough, i) => line(smooth(bough, false), colour, (i ? 5 : 10) + more)).join("");
  const buds = boughs.flatMap((bough, i) =>
    bough.slice(i ? 1 : 3).flatMap((to, j): Point[] => {
      const from = bough[j + (i ? 0 : 2)] ?? to;
      return [0.35, 0.7, 1].map((share) =>
        add(between(from, to, share), [roll() * 26 - 13, roll() * 26 - 13]),
      );
    }),
  );
  const crane =
    shape("M0 0Q-26 -26 -62 -22Q-40 -8 -18 8Q-4 14 10 8Q36 -16 66 -12Q42 -30 12 -8z", "#fffdf4", edge(1.6)) +
    line("M8 6Q26 12 44 4M-14 8L-46 16M-14 9L-44 22", "#2a2030", 2.4) +
    disc(46, 3, 3, cinnabar[1]);
  return make(
    w,
    h,
    box(0, 0, w, h, 0, down("#46689a", "#2c4a7a@45", "#182a4e")) +
      disc(346, 124, 130, glow("#fff3c870", "#ffe9a000")) +
      disc(346, 124, 50, lit("#fffbe6", "#f6dc9a")) +
      shape("M0 400Q90 320 180 372Q270 300 380 380Q520 330 684 396V464H0z", "#13233f") +
      line("M0 400Q90 320 180 372Q270 300 380 380Q520 330 684 396", gold[2], 2) +
      [
        [30, 268, 1.1],
        [166, 226, 0.8],
        [70, 70, 0.9],
        [300, 404, 1],
        [470, 30, 0.9],
      ]
        .map(([x = 0, y = 0, size]) => put(`translate(${x} ${y}) scale(${size})`, cloud(gold[2], 2.6)))
        .join("") +
      put("translate(196 150) scale(.74)", crane) +
      bark("#120c18", 4.5) +
      bark("#80503a", 0) +
      buds.map(blossom).join(""),
  );
};

/** The name of a category, on a strip of lacquer. */
const nameStrip = make(
  200,
  56,
  shape(begonia(4, 5, 192, 48, 10), "#0d0410", `opacity=".5" ${blur(3)}`) +
    shape(begonia(4, 2, 192, 48, 10), lit(...gold), edge(1.5)) +
    shape(begonia(7, 5, 186, 42, 9), down("#8a2a20", cinnabar[3], "#3a0c0e")) +
    line("M24 41H176", gold[1], 1.2, 'opacity=".5"'),
  [20, 28, 20, 28],
);

const sign = (drawing: string) => make(96, 96, put("scale(.889) translate(4 4)", drawing));

export default {
  leaf: leaf(),
  silk: silk(),
  nameStrip,
  signHermit: sign(motifs.mountain(jade)),
  signRare: sign(motifs.pearl(plum)),
  signCloth: sign(motifs.robe(rose)),
};
