// Plates of the main screen: they lie over the map, so they are dark and edged with gold.
import { begonia, blur, box, corners, disc, down, fret, glow, line, lit, oval, put, shape } from "../draw";
import { colours, ramps } from "../look";
import { make, type PartTable } from "./Part";

const { gold, wood, cinnabar } = ramps;

/** Holder of a currency: icon to the left, number, plus sign to the right. */
function purse() {
  const [w, h] = [170, 46];
  return make(
    w,
    h,
    box(3, 6, w - 6, h - 9, 19, colours.shade, `opacity=".4" ${blur(2)}`) +
      box(2, 3, w - 4, h - 8, 19, lit(gold[1], gold[2], gold[3])) +
      box(4.5, 5.5, w - 9, h - 13, 16.5, down("#1f0d09", "#4b2a1d")) +
      box(20, 7.5, w - 40, 3, 1.5, "#000", 'opacity=".35"'),
    [24, 20, 24, 20],
  );
}

function bottomBar() {
  const [w, h] = [750, 138];
  const top = `M0 34H250Q290 34 306 18Q320 4 375 4Q430 4 444 18Q460 34 500 34H${w}`;
  const lattice = Array.from({ length: 10 }, (_, i) =>
    put(`translate(${i * 78 + 12} 62)`, fret(48, wood[1], 4)),
  ).join("");
  return make(
    w,
    h,
    put("translate(0 -5)", line(top, colours.shade, 12, `opacity=".5" ${blur(4)}`)) +
      shape(`${top}V${h}H0z`, down(wood[1], `${wood[2]}@30`, wood[3])) +
      put("translate(0 0)", `<g opacity=".5">${lattice}</g>`) +
      oval(375, 60, 130, 70, glow("#d8603a70", "#d8603a00")) +
      line(top, gold[3], 8) +
      line(top, gold[1], 4.5) +
      put("translate(0 8)", line(top, cinnabar[2], 4)),
  );
}

function tabSeat(on: boolean) {
  const size = 116;
  const c = size / 2;
  return make(
    size,
    size,
    on
      ? oval(c, c, 56, 56, glow("#ffe9a0f0", "#f8a84a90@50", "#f8a84a00")) +
          disc(c, c, 42, "none", `stroke="${gold[0]}" stroke-width="2" opacity=".8"`)
      : box(0, 0, 1, 1, 0, "#000", 'opacity="0"'),
  );
}

function caption() {
  return make(
    100,
    30,
    box(0, 3, 100, 24, 12, "#2a120d", 'opacity=".82"') +
      box(1, 4, 98, 22, 11, "none", `stroke="${gold[2]}" stroke-width="1.5" opacity=".8"`),
    [16, 12, 16, 12],
  );
}

/** The bubble of somebody on its left, or on its right. */
function speech(isRight = false) {
  const bubble = shape(
    "M14 4H76Q86 4 86 14V62Q86 72 76 72H34L20 86L22 72H14Q4 72 4 62V14Q4 4 14 4z",
    down("#fffdf4", "#f6e4bd"),
    `stroke="${ramps.paper[3]}" stroke-width="2.5" stroke-linejoin="round"`,
  );
  return isRight
    ? make(90, 90, put("translate(90 0) scale(-1 1)", bubble), [18, 18, 42, 32])
    : make(90, 90, bubble, [42, 18, 18, 32]);
}

function banner() {
  const [w, h] = [640, 150];
  const tail = (flip: number) =>
    put(
      `translate(${w / 2} 0) scale(${flip} 1)`,
      shape(
        "M190 54H306L280 88L306 122H190z",
        down(cinnabar[2], cinnabar[3]),
        `stroke="${gold[3]}" stroke-width="3" stroke-linejoin="round"`,
      ),
    );
  return make(
    w,
    h,
    oval(w / 2, 76, 310, 74, glow("#ffdf8ac0", "#ffb84600")) +
      tail(1) +
      tail(-1) +
      shape(begonia(86, 26, w - 172, 86, 18), lit(...gold), `stroke="${gold[3]}" stroke-width="2"`) +
      shape(begonia(92, 32, w - 184, 74, 15), down(cinnabar[1], cinnabar[2], cinnabar[3])) +
      shape(begonia(99, 39, w - 198, 60, 13), "none", `stroke="${gold[1]}" stroke-width="1.6"`) +
      corners(112, 46, w - 224, 46, fret(18, gold[2], 2)),
    [200, 60, 200, 60],
  );
}

export const hud: PartTable = {
  purse,
  bottomBar,
  bottomSeatOn: () => tabSeat(true),
  caption,
  speech: () => speech(),
  speechRight: () => speech(true),
  banner,
};
