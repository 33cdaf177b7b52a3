import { blur, box, line, lit, oval, put, shape } from "../../art/draw";
import { type Ramp, ramps } from "../../art/look";
import { labelled } from "../../art/motifs/writings";
import { make } from "../../art/parts/Part";
import { letterSheet } from "../../art/parts/panels";
import { twig } from "../../art/places/common";
import { ball, bar, body, inked, letter } from "../../art/volume";

const { cinnabar, paper, gold } = ramps;
const sheet: Ramp = ["#ffffff", "#fdf3da", "#e6cd9c", "#a37a44"];

/** Letters within the family travel upright, the name on a red strip. */
const closed =
  body("M20 4H80V96H20z", sheet) +
  bar(38, 14, 24, 74, cinnabar, 2, 0.5) +
  line("M50 24V62", "#ffe6bc", 5, 'stroke-dasharray="9 6"') +
  ball(50, 76, 10, gold);
const opened =
  bar(28, 2, 46, 60, paper, 2, 0.5) +
  line("M38 12V40M48 12V44M58 12V36", paper[3], 3.6, 'opacity=".8"') +
  body("M18 38H82V96H18z", [sheet[1], "#f3e2bd", "#d2b27c", sheet[3]]) +
  bar(39, 46, 22, 44, [cinnabar[0], "#c8705c", "#9c4a40", cinnabar[3]], 2, 0.5);

const mail = (drawn: string) =>
  make(
    96,
    96,
    oval(50, 90, 34, 6, "#5a3a1c", `opacity=".35" ${blur(2.5)}`) +
      put("translate(8 2) rotate(8 50 50) scale(.86)", inked(drawn)),
  );

/** Paper for letters: red lines under the words, plum in flower at its foot. */
function letterPaper() {
  const [w, h, step] = [610, 540, 48];
  const rules = Array.from({ length: 8 }, (_, i) => `M34 ${116 + i * step}H${w - 34}`).join("");
  const plum = put(`translate(50 ${h - 34}) rotate(24) scale(1.4)`, twig(0, 0));
  return make(
    w,
    h,
    letterSheet(w, h, `<g opacity=".3">${plum}</g>`) + line(rules, cinnabar[1], 1.4, 'opacity=".34"'),
  );
}

export default {
  letters: make(
    96,
    96,
    put("translate(-12 4) rotate(-14 48 48) scale(.84)", inked(opened)) +
      put("translate(20 6) rotate(10 48 48) scale(.84)", inked(closed)),
  ),
  /** The book that tells who has married into which house. */
  register: make(96, 96, put("scale(.92) translate(2 2)", inked(labelled(cinnabar, "世交")))),
  mailNew: mail(closed),
  mailRead: mail(opened),
  letterPaper: letterPaper(),
  /** The seal of a house under its letters. */
  houseSeal: make(
    76,
    76,
    shape(
      "M6 8Q36 3 70 7Q74 38 69 70Q38 74 7 70Q3 38 6 8z",
      lit("#e85a44", cinnabar[1], cinnabar[2]),
      'opacity=".92"',
    ) +
      box(11, 12, 54, 53, 2, "none", 'stroke="#ffe9cf" stroke-width="2.6"') +
      letter("親", 38, 38, 42, "#ffe9cf"),
  ),
};
