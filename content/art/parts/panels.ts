// Grounds that things stand on: windows, cards, rows, ribbons.
import {
  across,
  begonia,
  blur,
  box,
  clipped,
  corners,
  disc,
  down,
  fret,
  glow,
  line,
  lit,
  mix,
  oval,
  put,
  shape,
} from "../draw";
import { colours, type Ramp, ramps } from "../look";
import { make, type PartTable } from "./Part";

const { paper, gold, wood, cinnabar, night, jade } = ramps;

const shadow = (x: number, y: number, w: number, h: number, r: number, depth = 5, alpha = 0.45) =>
  box(x, y + depth, w, h, r, colours.shade, `opacity="${alpha}" ${blur(depth * 0.7)}`);

/** A lacquer frame with a gold thread around a sheet of paper. */
function lacquerFrame(w: number, h: number, sheet: string, r = 20): string {
  const inner = 17;
  return [
    shadow(8, 6, w - 16, h - 18, r, 7),
    box(
      6,
      4,
      w - 12,
      h - 18,
      r,
      lit(wood[0], `${wood[1]}@12`, `${wood[2]}@60`, wood[3]),
      `stroke="${wood[3]}" stroke-width="3"`,
    ),
    box(9, 7, w - 18, h - 24, r - 3, "none", `stroke="${wood[0]}" stroke-width="2" opacity=".55"`),
    box(inner - 4, inner - 6, w - 2 * inner + 8, h - 2 * inner - 2, r - 8, lit(...gold)),
    box(inner - 1, inner - 3, w - 2 * inner + 2, h - 2 * inner - 8, r - 10, wood[3]),
    box(inner + 1, inner - 1, w - 2 * inner - 2, h - 2 * inner - 12, r - 11, sheet),
    box(inner + 2, inner, w - 2 * inner - 4, 9, 4, down("#5a2f1455", "#5a2f1400")),
  ].join("");
}

/** Gold shoes on the corners of a frame. */
const shoe = (size: number) =>
  shape(
    `M0 ${size}V7Q0 0 7 0H${size}Q${size - 2} 9 ${size * 0.62} 10Q${size * 0.55} ${size * 0.55} 10 ${size * 0.62}Q9 ${size - 2} 0 ${size}z`,
    lit(...gold),
    `stroke="${wood[3]}" stroke-width="2"`,
  ) + disc(11, 11, 4, cinnabar[1], `stroke="${gold[3]}" stroke-width="1.5"`);

function popup() {
  const [w, h] = [180, 180];
  const sheet = down(paper[0], paper[1]);
  const lattice = put("translate(27 24)", fret(26, `${gold[2]}`, 2.4));
  return make(
    w,
    h,
    lacquerFrame(w, h, sheet) + corners(0, 0, w, h - 10, lattice) + corners(3, 1, w - 6, h - 12, shoe(36)),
    [64, 64, 64, 72],
  );
}

function inset(fill: string, rim: string) {
  return make(
    64,
    64,
    box(1, 1, 62, 62, 12, rim) +
      box(2.5, 3, 59, 58.5, 11, fill) +
      box(3, 3, 58, 8, 8, down("#5a2f1440", "#5a2f1400")) +
      box(2, 2, 60, 60, 11, "none", 'stroke="#fff" stroke-opacity=".35" stroke-width="1"'),
    18,
  );
}

function card(sheet: readonly [string, string], rim: Ramp, w = 96, h = 96) {
  return make(
    w,
    h,
    shadow(5, 3, w - 10, h - 12, 14, 4, 0.35) +
      box(3, 2, w - 6, h - 9, 15, lit(rim[0], rim[1], rim[2])) +
      box(3, 2, w - 6, h - 9, 15, "none", `stroke="${rim[3]}" stroke-width="2"`) +
      box(7, 6, w - 14, h - 17, 11, down(...sheet), `stroke="${rim[2]}" stroke-width="1.5"`) +
      box(9, 8, w - 18, 3, 1.5, "#fff", 'opacity=".6"'),
    24,
  );
}

/** A name board: gold edge, hollow corners, knots at the sides. */
function board(ramp: Ramp, w: number, h: number) {
  const wing = (x: number, flip: number) =>
    put(
      `translate(${x} ${h / 2}) scale(${flip} 1)`,
      shape(
        "M0 -17L-26 -14L-18 0L-26 14L0 17z",
        lit(ramp[1], ramp[2], ramp[3]),
        `stroke="${gold[3]}" stroke-width="2"`,
      ),
    );
  const plate = (grow: number, fill: string, more = "") =>
    shape(begonia(26 - grow, 8 - grow, w - 52 + 2 * grow, h - 20 + 2 * grow, 12), fill, more);
  return make(
    w,
    h,
    wing(30, 1) +
      wing(w - 30, -1) +
      put("translate(0 5)", plate(2, colours.shade, `opacity=".45" ${blur(3)}`)) +
      plate(3, lit(...gold), `stroke="${gold[3]}" stroke-width="1.5"`) +
      plate(-1, ramp[3]) +
      plate(-2.5, down(ramp[1], `${ramp[2]}@55`, ramp[3])) +
      plate(-7, "none", `stroke="${gold[1]}" stroke-width="1.6" opacity=".85"`) +
      box(46, 12, w - 92, 3, 1.5, ramp[0], 'opacity=".55"'),
    [62, 20, 62, 22],
  );
}

function row(sheet: readonly [string, string], rim: string, bar: string) {
  const [w, h] = [160, 96];
  return make(
    w,
    h,
    shadow(4, 3, w - 8, h - 11, 12, 3, 0.3) +
      shape(begonia(3, 3, w - 6, h - 11, 9), down(...sheet), `stroke="${rim}" stroke-width="2.5"`) +
      shape(begonia(8, 8, w - 16, h - 21, 7), "none", `stroke="${rim}" stroke-width="1.2" opacity=".55"`) +
      box(15, 5, w - 30, 2.5, 1, "#fff", 'opacity=".7"') +
      box(3, 22, 5, h - 49, 2, bar),
    [28, 24, 28, 28],
  );
}

function toast() {
  const [w, h] = [400, 76];
  const fade = (colour: string) => across(`${colour}00`, `${colour}f0@24`, `${colour}f0@76`, `${colour}00`);
  return make(
    w,
    h,
    box(0, 8, w, h - 16, 0, fade("#32120d")) +
      box(20, 8, w - 40, 2.5, 0, fade("#f8d273")) +
      box(20, h - 10.5, w - 40, 2.5, 0, fade("#f8d273")) +
      clipped(
        "middle",
        box(0, 0, w, h, 0, "#000"),
        oval(w / 2, h / 2, 150, 34, glow("#c8552e70", "#c8552e00")),
      ),
    [120, 20, 120, 20],
  );
}

function tooltip() {
  return make(
    80,
    80,
    shadow(5, 4, 70, 66, 14, 4) +
      box(3, 3, 74, 70, 15, lit(gold[1], gold[2], gold[3])) +
      box(5.5, 5.5, 69, 65, 13, down("#4a2318", "#2a120d")) +
      box(9, 9, 62, 58, 10, "none", `stroke="${gold[2]}" stroke-width="1.2" opacity=".6"`),
    22,
  );
}

/** The tiles above the eave, where phones show clock and battery: of a middle tone, for these are white or black. */
function roof() {
  const [w, h] = [750, 60];
  const [light, main, shade] = [mix(night[1], night[0], 0.55), mix(night[1], night[0], 0.24), night[1]];
  const rim = `stroke="${mix(night[1], night[2], 0.6)}" stroke-width="1.6"`;
  const rows = Array.from({ length: 21 }, (_, i) => i * 37.5);
  const flat = (x: number) =>
    shape(`M${x} 0H${x + 37.5}V50Q${x + 18.75} 68 ${x} 50z`, main, rim) +
    line(`M${x} 17q18.75 8 37.5 0M${x} 36q18.75 8 37.5 0`, shade, 2.4);
  const round = (x: number) =>
    box(x - 8.5, -4, 17, 54, 0, across(shade, `${light}@34`, `${main}@66`, shade), rim) +
    disc(x, 49, 9.6, lit(light, main, shade), rim) +
    disc(x, 49, 4.6, "none", rim);
  return make(w, h, [box(0, 0, w, h, 0, night[3]), ...rows.map(flat), ...rows.map(round)].join(""));
}

export const panels: PartTable = {
  popup,
  inset: () => inset(down("#ecd6a9", "#f1dfb9"), "#c79d62"),
  insetDark: () => inset(down("#2b140e", "#45241a"), "#8a5a34"),
  card: () => card(["#fffaf0", "#f3e0b6"], gold),
  cardJade: () => card(["#f2faea", "#cfe5c4"], jade),
  cardDark: () => card(["#5a2e1f", "#371910"], gold),
  row: () => row(["#fffaf0", "#f2deb2"], "#c8995a", "#d6583c"),
  rowOn: () => row(["#fff8d8", "#ffdf8c"], "#cf8a26", "#d6583c"),
  rowMine: () => row(["#f4fbe8", "#cce6bd"], "#6ba06d", "#2b7a63"),
  rowDark: () => row(["#583024", "#3a1b13"], "#a8733f", "#e2a54a"),
  title: () => board(cinnabar, 420, 84),
  titleNight: () => board(night, 420, 84),
  heading: () => heading(),
  toast,
  tooltip,
  divider: () => divider(),
  roof,
  shade: () => make(16, 16, box(0, 0, 16, 16, 0, "#150805", 'opacity=".72"'), 4),
};

/** Sub-title ground: a brush stroke of colour that thins out to both sides, with gold knots. */
function heading() {
  const [w, h] = [300, 48];
  const knot = (x: number) =>
    shape(`M${x - 8} 24l8 -8l8 8l-8 8z`, lit(...gold), `stroke="${gold[3]}" stroke-width="1.5"`);
  return make(
    w,
    h,
    box(14, 6, w - 28, 36, 4, across("#e5b76800", "#e5b768d0@25", "#e5b768d0@75", "#e5b76800")) +
      box(14, 22.8, 34, 2.4, 1, across("#a8642800", "#a86428")) +
      box(w - 48, 22.8, 34, 2.4, 1, across("#a86428", "#a8642800")) +
      knot(54) +
      knot(w - 54),
    [80, 10, 80, 10],
  );
}

function divider() {
  const [w, h] = [300, 20];
  const leaf = (flip: number) =>
    put(`translate(150 10) scale(${flip} 1)`, shape("M12 0q14 -9 28 0q-14 9 -28 0z", gold[2]));
  return make(
    w,
    h,
    box(0, 9, w, 2, 1, across("#b0845000", "#b08450@30", "#b08450@70", "#b0845000")) +
      leaf(1) +
      leaf(-1) +
      shape("M141 10l9 -8l9 8l-9 8z", lit(...gold), `stroke="${gold[3]}" stroke-width="1.5"`),
  );
}

/** Paper for letters with its red frame; what is printed on it lies under the frame. */
export const letterSheet = (w: number, h: number, print = "") =>
  box(6, 8, w - 10, h - 10, 4, "#5a3a1c", `opacity=".35" ${blur(4)}`) +
  box(2, 2, w - 4, h - 8, 3, down("#fffef6", "#fdf3da"), 'stroke="#cfa970" stroke-width="1.6"') +
  print +
  box(14, 14, w - 28, h - 32, 2, "none", `stroke="${cinnabar[1]}" stroke-width="2" opacity=".55"`);
