import { down, glow, lit, oval, shape } from "../../art/draw";
import { ramps } from "../../art/look";
import { make } from "../../art/parts/Part";

const { gold } = ramps;

export default {
  /** The sheet on which the chosen offer lies. */
  offerTab: make(
    124,
    112,
    shape(
      "M6 112V22Q6 6 24 6H100Q118 6 118 22V112z",
      lit(gold[0], gold[1], gold[2]),
      `stroke="${gold[3]}" stroke-width="1.5"`,
    ) +
      shape("M10 112V23Q10 10 25 10H99Q114 10 114 23V112z", down("#fffaf0", "#f6e3b8")) +
      oval(62, 46, 54, 40, glow("#ffd98090", "#ffd98000")),
    [40, 40, 40, 20],
  ),
};
