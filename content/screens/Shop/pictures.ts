import { blur, down, lit, put, shape } from "../../art/draw";
import { ramps } from "../../art/look";
import { make } from "../../art/parts/Part";

const { gold, plum } = ramps;

/** The mark with the VIP level from which something can be bought. */
function guestMark() {
  const [w, h] = [72, 36];
  const flag = (i: number, deep: number) =>
    `M-4 ${2 + i}H${w - 5 - deep}L${w - 14 - deep * 0.8} 16L${w - 5 - deep} ${30 - i}H-4z`;
  return make(
    w,
    h,
    put("translate(2 3)", shape(flag(0, 0), "#0d0402", `opacity=".5" ${blur(2)}`)) +
      shape(flag(0, 0), lit(gold[0], gold[1], gold[2]), `stroke="${gold[3]}" stroke-width="1.2"`) +
      shape(flag(3, 5), down(plum[1], plum[2], plum[3])),
    [20, 12, 26, 12],
  );
}

export default { guestMark: guestMark() };
