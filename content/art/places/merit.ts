// Deeds of a life are honoured at a gate in the town: a golden medal hangs in it; the old steward and the heir look on.
import { across, blur, box, disc, down, edge, glow, line, lit, oval, put, shape } from "../draw";
import { ramps } from "../look";
import { merit as medal } from "../motifs/daily";
import { type Calling, change, describe, type Sketch } from "../people/cast/describe";
import { type Neighbour, neighbours } from "../people/cast/neighbours";
import { players } from "../people/cast/players";
import { figure } from "../people/figure";
import { facade, hills, type Mood } from "../scenes/layers";
import { inked } from "../volume";
import { dust, W } from "./common";

const { gold, cinnabar, jade, clay } = ramps;

/** More sky, up to the eave of the longest phones. */
const SKY = 80;
/** Down to the edge of the desk, and a little below it. */
const GATE = 560;
export const height = SKY + GATE;
const ground = 496;
const mood: Mood = { sky: [], sun: "#fff6d6", far: "#e0b890", near: "#b08868", haze: "#ffeec0" };

const post = (x: number) =>
  box(
    x - 21,
    120,
    42,
    420,
    4,
    across(cinnabar[1], `${cinnabar[1]}@30`, cinnabar[2], cinnabar[3]),
    edge(2.6),
  ) +
  [150, 480].map((y) => box(x - 25, y, 50, 18, 3, lit(gold[0], gold[1], gold[3]), edge(2))).join("") +
  oval(x + 14, 536, 46, 10, "#3a1c12", `opacity=".4" ${blur(4)}`);

const lintel = () =>
  box(120, 128, 510, 44, 4, down(jade[1], jade[2], jade[3]), edge(2.6)) +
  [134, 162].map((y) => box(120, y, 510, 4, 0, gold[1])).join("") +
  Array.from({ length: 9 }, (_, i) =>
    disc(160 + i * 54, 150, 8, lit(gold[0], gold[1], gold[3]), edge(1.6)),
  ).join("");

const rays = () =>
  Array.from({ length: 20 }, (_, i) => {
    const half = i % 2 ? 12 : 22;
    const ray = shape(`M375 326l${-half} -330h${2 * half}z`, down("#fff6cf00", "#fff6cfa0"));
    return put(`rotate(${i * 18} 375 326)`, ray);
  }).join("");

const onlooker = (x: number, y: number, sketch: Sketch, calling: Calling) =>
  put(
    `translate(${x} ${y}) scale(.72)`,
    `<g filter="url(#ink-2.2)">${figure(describe(sketch, calling, 1))}</g>`,
  );

export function merit(): string {
  const { calling, ...steward } = neighbours.福伯 as Neighbour;
  const gate = [
    box(0, 0, W, GATE, 0, down("#d9884a", "#f2b46a@34", "#ffdc98@64", "#fff0c8@88")),
    hills(440, 130, "#d8a07c", "merit"),
    put("translate(70 500) scale(.9)", facade(0, 0, 190, 2, clay, mood, 0.5)),
    put("translate(686 500) scale(.9)", facade(0, 0, 190, 2, jade, mood, 0.5)),
    disc(375, 326, 300, glow("#fffbe0", "#ffe6a0a0@45", "#ffe6a000")),
    `<g opacity=".6">${rays()}</g>`,
    box(0, ground, W, GATE - ground, 0, down("#f0d09a", "#b98454")),
    post(160),
    post(590),
    lintel(),
    line("M330 170L345 214M420 170L405 214", cinnabar[2], 7),
    put("translate(235 196) scale(2.8)", inked(medal())),
    onlooker(112, 372, change(steward, { looks: "right", near: "greeting" }), calling),
    onlooker(636, 366, change(players.man, { looks: "left" }), "merchant"),
    dust("merit", 200, 140, 350, 340, 44),
  ];
  return box(0, 0, W, SKY + 1, 0, "#d9884a") + put(`translate(0 ${SKY})`, ...gate);
}
