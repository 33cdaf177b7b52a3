import { begonia, blur, down, fret, line, lit, put, shape } from "../../art/draw";
import { ramps } from "../../art/look";
import { make } from "../../art/parts/Part";

const { gold } = ramps;

/** The paper for the steward's advice. It has no tail, since it may stand on any side of its target. */
function advice() {
  const [w, h] = [200, 120];
  return make(
    w,
    h,
    shape(
      begonia(8, 10, w - 16, h - 18, 14),
      "#1a0a10",
      `opacity=".5" ${blur(4)} transform="translate(3 5)"`,
    ) +
      shape(
        begonia(5, 4, w - 10, h - 14, 15),
        lit(gold[0], gold[1], gold[2]),
        `stroke="${gold[3]}" stroke-width="1.8"`,
      ) +
      shape(begonia(9.5, 8.5, w - 19, h - 23, 13), down("#fffdf4", "#fdf3d8@50", "#f1dcae")) +
      shape(
        begonia(14, 13, w - 28, h - 32, 11),
        "none",
        `stroke="${gold[2]}" stroke-width="1.2" opacity=".6"`,
      ),
    [40, 36, 40, 40],
  );
}

/** The upper left corner of the hole in the mask. */
const holeCorner = () =>
  make(
    48,
    48,
    put(
      "translate(2 2)",
      line("M3 40V3H40", "#3a1c12", 9, 'opacity=".55"') +
        line("M3 40V3H40", gold[0], 5) +
        put("translate(10 10)", fret(20, "#3a1c12", 6), fret(20, gold[1], 3)),
    ),
  );

export default { advice: advice(), holeCorner: holeCorner() };
