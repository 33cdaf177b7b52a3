// A cabinet of open shelves: things stand on its boards, their names on the boards' fronts.
import { across, blur, box, disc, down, edge, glow, line, lit, oval, put, shape } from "../draw";
import { colours, type Ramp, ramps } from "../look";
import { make, type PartTable } from "./Part";

const { gold, wood, cinnabar, jade, paper, night } = ramps;
const wine: Ramp = ["#e8a090", "#8a3a34", "#5c2226", "#341014"];

function cabinetBoard() {
  const [w, h] = [240, 50];
  return make(
    w,
    h,
    box(0, 40, w, 10, 0, down("#0d0402b0", "#0d040200")) +
      box(0, 0, w, 9, 0, down("#d99a62", "#a9683c")) +
      box(0, 0, w, 2, 0, "#ffe2b4") +
      box(0, 9, w, 32, 0, down("#6e3a22", "#4d2417")) +
      box(0, 9, w, 2.4, 0, gold[1]) +
      box(0, 38.5, w, 2.4, 0, gold[2]),
    [40, 14, 40, 14],
  );
}

/** A recess of the cabinet, lined with cloth; its lamp hangs at the upper left. */
function niche(cloth: Ramp, w = 226, h = 132) {
  const across32 = Math.ceil(w / 32);
  const weave = Array.from({ length: across32 * Math.ceil(h / 30) }, (_, i) => {
    const row = Math.floor(i / across32);
    const [x, y] = [(i % across32) * 32 + (row % 2) * 16, row * 30];
    return `M${x} ${y - 13}l12 13l-12 13l-12 -13z`;
  });
  return make(
    w,
    h,
    box(0, 0, w, h, 0, down(cloth[3], cloth[2], cloth[2])) +
      line(weave.join(""), cloth[0], 1.2, 'opacity=".13"') +
      oval(w * 0.44, 66, w * 0.49, 76, glow("#ffe6a0b0", "#ffc86058@45", "#ffb84a00")) +
      oval(w / 2, h - 3, w * 0.31, 10, "#1a0806", `opacity=".5" ${blur(5)}`) +
      box(0, 0, w, 24, 0, down("#0d0402c0", "#0d040200")) +
      box(0, 0, 14, h, 0, across("#0d0402a0", "#0d040200")) +
      box(w - 8, 0, 8, h, 0, across("#0d040200", "#0d040290")),
  );
}

/** The post between two columns of the cabinet. */
const cabinetPost = () =>
  make(
    16,
    80,
    box(1, -4, 14, 88, 0, across("#c07e4c", `${wood[1]}@35`, wood[2]), edge(1.6)) +
      box(4, -4, 2, 88, 0, "#ffd9a0", 'opacity=".55"'),
    [8, 10, 7, 10],
  );

/** A price tag that hangs on two cords and looks the same for all goods. */
function priceTag(sheet: Ramp) {
  const [w, h] = [150, 62];
  const body = (i: number) =>
    `M${8 + i} ${14 + i * 0.7}L${20 + i * 0.7} ${5 + i}H${w - 20 - i * 0.7}L${w - 8 - i} ${14 + i * 0.7}V${h - 14 - i}H${8 + i}z`;
  const cord = (x: number) =>
    line(`M${x} 12V-4`, "#2b120e", 4) +
    line(`M${x} 12V-4`, cinnabar[1], 2.4) +
    disc(x, 13, 3.6, gold[3]) +
    disc(x, 12.5, 2, "#2b120e");
  return make(
    w,
    h,
    put("translate(0 6)", shape(body(-1), colours.shade, `opacity=".45" ${blur(3)}`)) +
      put("translate(0 4)", shape(body(0), gold[3])) +
      shape(body(0), lit(gold[0], gold[1], gold[2]), `stroke="${gold[3]}" stroke-width="1.3"`) +
      shape(body(3.2), down(sheet[0], `${sheet[1]}@60`, sheet[2])) +
      cord(24) +
      cord(w - 24),
    [34, 26, 34, 24],
  );
}

export const cabinet: PartTable = {
  cabinetBoard,
  niche0: () => niche(jade),
  niche1: () => niche(wine),
  niche2: () => niche(night),
  nicheWide: () => niche(wine, 720, 142),
  nicheHigh: () => niche(night, 226, 176),
  cabinetPost,
  priceTag: () => priceTag(paper),
  priceFree: () => priceTag(jade),
};
