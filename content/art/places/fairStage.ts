// A terrace over the fair, on which somebody greets players who have bought something; behind them the great lamp.
import { box, disc, down, edge, glow, line, lit, oval, put, shape } from "../draw";
import { atHour, type Hour } from "../hour";
import { ramps } from "../look";
import { facade, hills, moods } from "../scenes/layers";
import { dust, W } from "./common";
import { lanterns, paperLamp, visitors } from "./fair";

const { gold, cinnabar, wood, night, jade, clay } = ramps;

export const height = 1160;
/** Where the boards of the terrace begin. */
const BACK = height - 132;
const mood = { ...moods.dusk, sun: "#ffe9ab", far: "#a8506a", night: true };

const terrace = [
  box(0, BACK, W, height - BACK, 0, down("#8a4a2c", "#5a2a1c@50", "#2e130e")),
  ...[-260, -90, 90, 260].map((x) =>
    line(`M${W / 2 + x} ${BACK}L${W / 2 + 1.7 * x} ${height}`, "#2e130e", 2, 'opacity=".55"'),
  ),
  oval(W / 2, BACK + 74, 252, 52, lit(cinnabar[1], cinnabar[2], cinnabar[3]), edge(2)),
  oval(W / 2, BACK + 74, 232, 45, "none", `stroke="${gold[1]}" stroke-width="3"`),
  disc(W / 2, BACK + 60, 210, glow("#ffd98a50", "#ffd98a00")),
].join("");

/** A rail at either side leaves the way to the terrace open. */
const rail = (x: number, turn: 1 | -1) =>
  put(
    `translate(${x} ${BACK}) scale(${turn} 1)`,
    box(-10, -62, 190, 12, 3, lit(cinnabar[0], cinnabar[1], cinnabar[2]), edge(2)),
    box(-10, -30, 190, 8, 2, lit(cinnabar[0], cinnabar[1], cinnabar[2]), edge(1.6)),
    ...[20, 70, 120].map((at) => box(at, -50, 7, 56, 1, lit(wood[1], wood[2], wood[3]), edge(1.4))),
    box(168, -78, 20, 90, 3, lit(cinnabar[0], cinnabar[1], cinnabar[2]), edge(2)),
    shape("M164 -78L178 -94L192 -78z", lit(gold[0], gold[1], gold[3]), edge(1.8)),
  );

/** The great lamp shines by itself, whatever the hour. */
export const fairStage = (hour?: Hour): string => {
  const at = (...drawn: string[]) => (hour ? atHour(drawn.join(""), hour) : drawn.join(""));
  return [
    at(
      box(0, 0, W, height, 0, down("#2c1440", "#5a2756@34", "#b0485a@58", "#ef8a58@78", "#ffd08a@90")),
      hills(BACK + 4, 130, "#b4506a", "fairStage"),
      put(`translate(70 ${BACK + 6}) scale(1.16)`, facade(0, 0, 190, 3, night, mood, 0.34)),
      put(`translate(690 ${BACK + 6}) scale(1.16)`, facade(0, 0, 190, 2, jade, mood, 0.34)),
      put(`translate(236 ${BACK + 8}) scale(.84)`, facade(0, 0, 170, 1, clay, mood, 0.42)),
      box(0, BACK - 160, W, 160, 0, down("#ffb07000", "#ffb070a0")),
    ),
    put(`translate(${W / 2 - 1.42 * 470} ${height - 452 - 1.42 * 292}) scale(1.42)`, paperLamp()),
    put(`translate(0 ${height - 860})`, lanterns(0, 7, 60)),
    put(`translate(0 ${height - 1130})`, lanterns(30, 6, 40)),
    at(
      visitors(BACK - 46, "below the terrace", ["#5a2440", "#6e2c3a", "#43244c"], 1),
      dust("fairStage", 40, 160, 680, 840, 110),
      terrace,
      rail(0, 1),
      rail(W, -1),
    ),
  ].join("");
};
