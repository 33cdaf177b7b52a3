import {
  across,
  begonia,
  blur,
  box,
  clipped,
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
import { twig } from "../../art/places/common";

const { gold, wood, cinnabar, rose, plum, jade } = ramps;

const [W, H] = [142, 620];
const PANE = { x: 12, y: 14, w: 118, h: 468 };

/** One leaf of a folding screen; light behind it, or a painted branch where nobody stands. */
function leaf(isLit: boolean) {
  const { x, y, w, h } = PANE;
  const paper = isLit
    ? box(x, y, w, h, 2, down("#fff6d6", "#ffe7ae@45", "#f7b968")) +
      oval(x + w / 2, y + h * 0.42, w * 0.62, h * 0.42, glow("#fffdf0f0", "#fff0c070@55", "#fff0c000"))
    : box(x, y, w, h, 2, down("#7d6250", "#5d4436@60", "#46302a")) +
      clipped(
        "pane",
        box(x, y, w, h, 2, "#000"),
        `<g opacity=".8">${put("translate(48 484) scale(2)", twig(0, 0))}</g>`,
      );
  return make(
    W,
    H,
    [
      box(2, 0, W - 4, H - 14, 4, lit("#b5613c", "#7a2c22@40", "#4a1714"), edge(3)),
      box(7, 6, W - 14, H - 27, 3, "none", `stroke="${gold[1]}" stroke-width="2"`),
      paper,
      box(x, y, w, h, 2, "none", `stroke="${wood[3]}" stroke-width="2.5"`),
      box(x, y, w, 10, 0, down("#3a160c70", "#3a160c00")),
      shape(
        begonia(x, y + h + 12, w, 92, 9),
        lit("#8a2a20", cinnabar[3], "#3a0c0e"),
        `stroke="${gold[2]}" stroke-width="2"`,
      ),
      [-1, 1].map((side) => box(W / 2 + side * 52 - 8, H - 16, 16, 15, 3, lit(...gold), edge(2))).join(""),
      // It stands at an angle to its neighbours.
      box(2, 0, 26, H - 14, 4, across("#2a0a0860", "#2a0a0800")),
      box(W - 22, 0, 20, H - 14, 4, across("#fff0c000", "#fff0c030")),
    ].join(""),
  );
}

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
  leaf: leaf(true),
  leafDark: leaf(false),
  nameStrip,
  signHermit: sign(motifs.mountain(jade)),
  signRare: sign(motifs.pearl(plum)),
  signCloth: sign(motifs.robe(rose)),
};
