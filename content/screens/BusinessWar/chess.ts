// The duel as a game of chess: its pieces, and what flies when two of them meet.
import { blur, clipped, dice, disc, edge, glow, line, lit, oval, put, shape } from "../../art/draw";
import { quality, type Ramp, ramps } from "../../art/look";
import { motifs } from "../../art/motifs";
import { make } from "../../art/parts/Part";

const { gold } = ramps;
const C = 100;

const ring = (r: number, stroke: string, width: number, more = "") =>
  disc(C, C, r, "none", `stroke="${stroke}" stroke-width="${width}" ${more}`);

/** A thick wooden disc with a groove around the head, in which the strength runs. */
const piece = make(
  200,
  216,
  oval(108, 124, 88, 86, "#05060c", `opacity=".6" ${blur(6)}`) +
    disc(C, 113, 90, lit("#8a4a28", "#5a2c18", "#2a120c"), edge(2.5)) +
    disc(C, C, 90, lit("#f3c48a", "#c98a4e@40", "#8a5028"), edge(2.5)) +
    ring(86.5, "#ffe6b8", 2, 'opacity=".7"') +
    disc(C, C, 79, "#2a0f0a"),
);

/** The rim around a head, in the colour of the hero's quality. */
const rim = (ramp: Ramp) =>
  make(200, 200, ring(64.5, ramp[3], 5) + ring(64.5, ramp[1], 2.6) + ring(65, ramp[0], 1, 'opacity=".8"'));

const strength = ([light, main, deep]: Ramp) =>
  make(200, 200, ring(72.5, deep, 11) + ring(72.5, main, 7.6) + ring(74, light, 2.4));

const ink = () => {
  const roll = dice("ink");
  const points = Array.from({ length: 34 }, (_, i) => {
    const angle = (i / 34) * Math.PI * 2;
    const far = i % 2 ? 70 : 92 + roll() * 96 * Math.abs(Math.cos(angle));
    return `${(Math.cos(angle) * far * 1.5).toFixed(1)} ${(Math.sin(angle) * far * 0.5).toFixed(1)}`;
  });
  const drops = Array.from({ length: 9 }, () => {
    const side = roll() < 0.5 ? -1 : 1;
    return oval(side * (200 + roll() * 90), (roll() - 0.5) * 84, 9 * roll() + 3, 3 + 3 * roll(), "#1d0a1c");
  });
  return shape(`M${points.join("L")}z`, "#1d0a1c") + drops.join("");
};

/** The force leaves to both sides, so that both faces stay free. */
const rays = (count: number, length: number, width: number, colour: string) => {
  const roll = dice(colour);
  return Array.from({ length: count }, (_, i) => {
    const angle = (i / count) * Math.PI * 2 + (roll() - 0.5) * 0.3;
    const far = length * (0.2 + 0.8 * Math.abs(Math.cos(angle)) ** 1.8) * (0.62 + roll() * 0.5);
    const half = width * (0.6 + roll() * 0.6);
    const at = (turn: number, r: number) =>
      `${(Math.cos(angle + turn) * r).toFixed(1)} ${(Math.sin(angle + turn) * r).toFixed(1)}`;
    return shape(`M${at(Math.PI / 2, half)}L${at(0, far)}L${at(-Math.PI / 2, half)}z`, colour);
  }).join("");
};

const [CLASH_WIDTH, CLASH_HEIGHT] = [660, 300];
const clash = (...body: string[]) =>
  make(
    CLASH_WIDTH,
    CLASH_HEIGHT,
    clipped(
      "clash",
      `<rect width="${CLASH_WIDTH}" height="${CLASH_HEIGHT}"/>`,
      put(`translate(${CLASH_WIDTH / 2} ${CLASH_HEIGHT / 2})`, ...body),
    ),
  );

const ours: Ramp = ["#e6ffd0", "#6fd08a", "#1f7a4c", "#0d3f2c"];
const theirs: Ramp = ["#ffd9c0", "#f0583c", "#9c1f1e", "#4a0a10"];

const sign = (d: string) => make(72, 72, line(d, "#3a1c12", 13) + line(d, "#fff1cf", 7.5));

export const chess = {
  piece,
  ...Object.fromEntries([1, 2, 3, 4, 5, 6].map((level) => [`G_WR_yuankuang_${level}`, rim(quality(level))])),
  strengthOurs: strength(ours),
  strengthTheirs: strength(theirs),
  strengthLost: strength(["#ffffff", "#e9dccb", "#8d8078", "#4a4440"]),
  clashInk: clash(ink()),
  clashRays: clash(
    oval(0, 0, 300, 86, glow("#ffb13af0", "#ff7a2a70@46", "#ff6a1a00")),
    rays(26, 300, 7, "#e8402a"),
    rays(22, 258, 7, "#ffb62e"),
    rays(18, 196, 8, "#fff6cf"),
  ),
  clashCore: clash(
    shape("M-316 10Q-80 -22 0 -24Q80 -22 316 -10Q80 22 0 24Q-80 22 -316 10z", "#fffbe8", blur(2)),
    oval(0, 0, 84, 40, glow("#ffffff", "#fffbe0@56", "#ffe9a000")),
    oval(0, 0, 44, 22, "#ffffff"),
  ),
  flyingCoin: make(60, 60, put("scale(.6)", motifs.coin(gold))),
  flyingAbacus: make(60, 60, put("scale(.6)", motifs.abacus(gold))),
  flyingScroll: make(60, 60, put("scale(.6)", motifs.scroll(gold))),
  quietTown: make(110, 110, put("translate(5 5)", motifs.scroll(ramps.paper))),
  fastSign: sign("M20 18L36 36L20 54M38 18L54 36L38 54"),
  skipSign: sign("M18 18L34 36L18 54M34 18L50 36L34 54M58 18V54"),
};
