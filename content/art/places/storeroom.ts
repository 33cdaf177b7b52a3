// Where the player keeps what they own: drawers up to the ceiling, a round window, and the packed bundle before it.
import { blur, box, clipped, disc, down, edge, glow, line, lit, oval, put, shape } from "../draw";
import { type Ramp, ramps } from "../look";
import { type MotifName, motifs } from "../motifs";
import { facade, hills, moods } from "../scenes/layers";
import { dust, lanternBig, W } from "./common";

const { gold, wood, jade, cinnabar, sky, clay, paper, plum, rose, night } = ramps;

/** Height of the picture: tall screens show the wall up to the ceiling. */
export const height = 540;
const counter = 472;
const window = { x: 375, y: 350, r: 122 };

function drawers(x: number, y: number, columns: number, rows: number): string {
  const [w, h] = [46, 40];
  return Array.from({ length: columns * rows }, (_, i) => {
    const [left, top] = [x + (i % columns) * w, y + Math.floor(i / columns) * h];
    return (
      box(left, top, w - 3, h - 3, 3, lit("#a4643c", "#73402a@45", "#4a2415"), edge(1.5)) +
      box(left + 10, top + 6, w - 23, 13, 1, paper[1], 'opacity=".82"') +
      disc(left + w / 2 - 1.5, top + 27, 3.6, lit(gold[0], gold[2]), edge(1))
    );
  }).join("");
}

const standing = (name: MotifName, ramp: Ramp, x: number, y: number, size: number) =>
  put(
    `translate(${x - size / 2} ${y - size * 0.95}) scale(${size / 100})`,
    `<g filter="url(#form-5)">${motifs[name](ramp)}</g>`,
  );

const board = (x: number, y: number, w: number) =>
  box(x, y, w, 10, 2, lit("#c98552", wood[1], wood[2]), edge(1.6)) +
  box(x, y + 1, w, 2, 1, "#ffdcae", 'opacity=".7"') +
  box(x + 3, y + 11, w - 6, 10, 0, down("#1a080490", "#1a080400"));

/** Cloth around all one needs, tied twice. */
function bundle(): string {
  const [light, main, deep, dark] = night;
  const rim = `stroke="${dark}" stroke-width="3" stroke-linejoin="round"`;
  const cloth =
    "M-112 -8C-124 -62 -84 -116 -34 -128Q0 -136 36 -128C88 -114 126 -62 112 -8Q104 4 0 5Q-104 4 -112 -8z";
  const spots = Array.from({ length: 40 }, (_, i) => {
    const [column, row] = [i % 8, Math.floor(i / 8)];
    return disc(-122 + column * 34 + (row % 2) * 17, -116 + row * 28, 5.4, paper[0], 'opacity=".88"');
  }).join("");
  const ear = (to: 1 | -1) =>
    shape(
      `M${to * 4} -136C${to * 22} -176 ${to * 66} -190 ${to * 84} -168C${to * 86} -146 ${to * 44} -130 ${to * 4} -128z`,
      lit(light, `${main}@40`, deep),
      rim,
    ) + line(`M${to * 16} -138Q${to * 42} -164 ${to * 68} -164`, dark, 2.2, 'opacity=".6"');
  return [
    oval(14, 2, 124, 13, "#1a0804", `opacity=".5" ${blur(5)}`),
    `<g filter="url(#form-13)">${
      shape(cloth, lit(light, `${main}@34`, deep), rim) +
      clipped("bundle", shape(cloth, "#000"), spots) +
      ear(1) +
      ear(-1)
    }</g>`,
    line("M-22 -122Q-58 -92 -72 -44M20 -122Q50 -96 66 -40M-4 -118Q-10 -86 -4 -58", dark, 3, 'opacity=".5"'),
    `<g filter="url(#form-5)">${shape("M-24 -138Q0 -152 24 -138Q30 -122 20 -114Q0 -106 -20 -114Q-30 -122 -24 -138z", lit(light, main, deep), rim)}</g>`,
  ].join("");
}

export function storeroom(): string {
  const { x, y, r } = window;
  const view = [
    box(x - r, y - r, 2 * r, 2 * r, 0, down("#6d5a94", "#d97f78@38", "#f9b968@66", "#ffe5a4")),
    disc(x + 56, y - 8, 120, glow("#fff3c4f0", "#ffce7a70@45", "#ffc06000")),
    disc(x + 56, y - 8, 25, "#fffbe2"),
    hills(y + 58, 96, "#a5677c", "store-a"),
    put(`translate(${x - 74} ${y + 118}) scale(.66)`, facade(0, 0, 170, 2, jade, moods.dusk, 0.4)),
    put(`translate(${x + 92} ${y + 120}) scale(.62)`, facade(0, 0, 170, 1, clay, moods.dusk, 0.34)),
    box(x - r, y + 40, 2 * r, r, 0, down("#ffd39000", "#ffd390b0")),
  ].join("");
  return [
    box(0, 0, W, height, 0, down("#3a1a10", "#6a3622@40", "#4a2214")),
    disc(x, y, 340, glow("#ffc26a80", "#ffb04a30@50", "#ffb04a00")),
    drawers(-8, 76, 4, 5),
    drawers(572, 76, 4, 5),
    board(0, 362, 178),
    board(572, 362, 178),
    standing("vase", sky, 36, 364, 78),
    standing("lacquer", plum, 88, 364, 62),
    standing("jar", cinnabar, 142, 364, 66),
    standing("teapot", jade, 606, 364, 68),
    standing("books", rose, 664, 364, 64),
    standing("vase", cinnabar, 720, 364, 78),
    // the window
    disc(x + 6, y + 9, r + 16, "#1a0804", `opacity=".5" ${blur(8)}`),
    disc(x, y, r + 15, lit("#a8623a", wood[1], wood[3]), edge(2.4)),
    disc(x, y, r + 4, lit(gold[0], gold[1], gold[2]), `stroke="${gold[3]}" stroke-width="1.6"`),
    clipped("storeWindow", disc(x, y, r, "#000"), view),
    disc(x, y, r, "none", `stroke="${wood[3]}" stroke-width="3"`),
    Array.from({ length: 16 }, (_, i) =>
      put(`rotate(${i * 22.5} ${x} ${y})`, disc(x, y - r - 9.5, 2.8, gold[1])),
    ).join(""),
    `<g style="mix-blend-mode:screen">${shape(`M${x - 90} ${y - 60}L${x + 110} ${y - 40}L${x + 250} ${height}L${x - 210} ${height}z`, lit("#ffd98a40", "#ffd98a00"), blur(16))}</g>`,
    lanternBig(214, 150, 0.52, 46),
    lanternBig(536, 150, 0.52, 46),
    // the counter
    box(0, counter, W, height - counter, 0, down("#5a2c1a", "#32150d")),
    box(0, counter - 2, W, 24, 0, lit("#d8915a", "#a5603a@40", "#7a4226")),
    box(0, counter - 4, W, 4, 0, "#ffe6b4"),
    standing("chest", clay, 84, counter + 14, 122),
    standing("rolled", paper, 186, counter + 14, 70),
    put("translate(375 484) scale(.88)", bundle()),
    standing("jar", clay, 548, counter + 14, 92),
    standing("ingots", gold, 632, counter + 16, 80),
    standing("lantern", cinnabar, 706, counter + 12, 78),
    dust("storeroom", 190, 190, 380, 270, 34),
  ].join("");
}
