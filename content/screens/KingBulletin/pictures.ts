// The newspaper: a sheet between two rods of bamboo, printed in two inks.
import { across, blur, box, clipped, cloud, disc, down, edge, line, lit, put, shape } from "../../art/draw";
import { type Ramp, ramps } from "../../art/look";
import { gift } from "../../art/motifs/offers";
import { make } from "../../art/parts/Part";
import { inked } from "../../art/volume";

const { gold, jade, wood, cinnabar } = ramps;
const INK = "#b23a2c";

const inInk = (width: number) => `stroke="${INK}" stroke-width="${width}"`;

function rod(width: number, y: number): string {
  const knobs = [18, width - 18].map(
    (x) =>
      box(x - 17, y - 20, 34, 40, 9, lit(gold[0], `${gold[1]}@40`, gold[3]), edge(2.2)) +
      disc(x, y, 8, lit(jade[0], jade[1], jade[2]), edge(1.4)),
  );
  return (
    box(8, y - 15, width - 16, 30, 10, down("#e0a468", `${wood[0]}@36`, wood[1], wood[2]), edge(2.4)) +
    line(`M40 ${y - 7}H${width - 40}`, "#ffe2b4", 3, 'opacity=".6"') +
    knobs.join("")
  );
}

/** Waves along the lower edge of the print. */
const printedWaves = (width: number, y: number) =>
  Array.from({ length: Math.ceil((width - 130) / 41) + 1 }, (_, i) =>
    [25, 17, 9].map((r) => disc(64 + i * 41, y + 26, r, "none", inInk(2))).join(""),
  ).join("");

function paper(width: number, height: number) {
  const [right, foot] = [width - 40, height - 34];
  return make(
    width,
    height,
    box(46, 36, width - 80, height - 56, 4, "#080302", `opacity=".6" ${blur(14)}`) +
      shape(`M40 28H${right}V${foot}H40z`, lit("#fffaea", "#f9ebc6@40", "#ecd39c"), edge(2)) +
      box(40, 28, 34, height - 62, 0, across("#b5803c50", "#b5803c00")) +
      box(right - 34, 28, 34, height - 62, 0, across("#b5803c00", "#b5803c50")) +
      box(40, 40, width - 80, 34, 0, down("#8a5a2a60", "#8a5a2a00")) +
      box(58, 56, width - 116, height - 116, 0, "none", inInk(5)) +
      box(67, 65, width - 134, height - 134, 0, "none", inInk(1.8)) +
      clipped(
        "printed",
        box(69, 67, width - 138, height - 138, 0, "#000"),
        `<g opacity=".34">${printedWaves(width, height - 98)}</g>`,
      ) +
      rod(width, 26) +
      rod(width, height - 30),
  );
}

/** A cloud in red outline that is open below. */
function openCloud(): string {
  const top = "M4 42c-6-14 8-24 18-17c0-14 20-20 28-8c10-12 30-6 30 8c14-2 20 12 14 17";
  const curls =
    "M22 25c8 2 8 13 0 13c-6 0-6-7-1-7M50 17c12 2 12 18 0 18c-8 0-8-10-1-10M80 25c-9 2-9 13 0 13c6 0 6-7 1-7";
  return shape(`${top}V90H4z`, "#fff3d4") + line(top + curls, INK, 2);
}

const clouds = [
  [-30, 320, 1.9],
  [420, 326, 1.8],
  [96, 376, 1.7],
  [330, 378, 1.9],
  [-50, 392, 1.8],
  [470, 398, 1.6],
  [210, 402, 1.6],
] as const;

/** The sun, before which the player in the news stands. */
function sun() {
  const [w, h] = [552, 452];
  const rays = Array.from({ length: 40 }, (_, i) =>
    put(`rotate(${i * 9} 276 236)`, shape("M276 236l-9 -420h18z", "#d8503c", 'opacity=".2"')),
  );
  return make(
    w,
    h,
    clipped(
      "news",
      box(2, 2, w - 4, h - 4, 0, "#000"),
      box(0, 0, w, h, 0, down("#fbe9bd", "#f6d99a")),
      ...rays,
      disc(276, 226, 176, INK),
      disc(276, 226, 166, lit("#fffdf0", "#fff0c0@50", "#ffd98a")),
      disc(276, 226, 157, "none", inInk(2)),
      ...clouds.map(([x, y, size]) => put(`translate(${x} ${y}) scale(${size})`, openCloud())),
    ) + box(2, 2, w - 4, h - 4, 0, "none", inInk(3)),
  );
}

/** A strip of silk for the name of a player in the news. */
const ribbon = (ramp: Ramp) =>
  make(
    120,
    62,
    put("translate(1 4)", shape("M8 8H112L102 30L112 52H8L18 30z", "#0d0402", `opacity=".35" ${blur(2.5)}`)) +
      shape("M6 5H114L103 29L114 53H6L17 29z", lit(gold[0], gold[1], gold[2]), edge(1.2)) +
      shape("M13 9H107L97.5 29L107 49H13L22.5 29z", down(ramp[1], ramp[2], ramp[3])),
    [30, 20, 30, 20],
  );

const box4 = (body: string) => make(220, 220, put("translate(10 8) scale(2)", inked(body)));
const opened = (ramp: Ramp): Ramp => [ramp[0], "#d8b49a", "#a67f66", ramp[3]];

export default {
  gazette: paper(690, 1010),
  notice: paper(690, 760),
  newsSun: sun(),
  newsFirst: ribbon(cinnabar),
  newsOther: ribbon(wood),
  newsCloud: make(84, 44, put("translate(2 6) scale(.76)", cloud(INK, 2.8))),
  newsGift: box4(gift()),
  newsGiftTaken: box4(gift(opened(cinnabar), opened(gold))),
};
