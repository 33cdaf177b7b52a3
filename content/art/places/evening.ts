// On seven evenings, lamps rise over the town; the tower of days stands before them and belongs to the screen.
import { box, dice, disc, down, glow, line, oval, put, shape } from "../draw";
import { atHour, type Hour } from "../hour";
import { ramps } from "../look";
import { confidants } from "../people/cast/confidants";
import { type Calling, change, describe, type Sketch } from "../people/cast/describe";
import { type Neighbour, neighbours } from "../people/cast/neighbours";
import { figure } from "../people/figure";
import { facade, hills, type Mood } from "../scenes/layers";
import { dust, H, W } from "./common";

const { jade, clay, night } = ramps;
const mood: Mood = { sky: [], sun: "#ffe9ab", far: "#3a4488", near: "#23285c", haze: "#8a7ac0", night: true };
const lampLight: Hour = {
  light: [1.06, 0.94, 0.84],
  shade: "#5a2452",
  depth: 0.2,
  glow: "#ffcf8a",
  warmth: 0.3,
};

/** Paper over a flame: bright below, its top in the dark. */
const skyLamp = (x: number, y: number, scale: number) =>
  put(
    `translate(${x} ${y}) scale(${scale})`,
    disc(0, 6, 74, glow("#ffc870a0", "#ff9a4a40@45", "#ff9a4a00")),
    shape(
      "M-24 34Q-36 -10 -26 -34Q0 -50 26 -34Q36 -10 24 34Q0 42 -24 34z",
      down("#d8622c", "#ff9a44@34", "#ffd27a@70", "#fff6cf"),
      'stroke="#8a3a1c" stroke-width="1.8"',
    ),
    line("M-10 -42Q-16 0 -9 37M10 -42Q16 0 9 37", "#b04a20", 1.4, 'opacity=".55"'),
    oval(0, 36, 20, 4.5, "#fffbe6"),
  );

/** A spectator; the list hides the lower half. */
const watcher = (x: number, y: number, scale: number, sketch: Sketch, calling: Calling) =>
  put(
    `translate(${x} ${y}) scale(${scale})`,
    atHour(`<g filter="url(#ink-2.6)">${figure(describe(sketch, calling, 1))}</g>`, lampLight),
  );

export function evening(): string {
  const roll = dice("stars");
  const stars = Array.from({ length: 70 }, () =>
    disc(roll() * W, 100 + roll() * 420, 0.8 + roll() * 1.8, "#fff6d8", `opacity="${0.35 + roll() * 0.6}"`),
  );
  const far = Array.from({ length: 26 }, () =>
    skyLamp(230 + roll() * 520, 150 + roll() * 360, 0.1 + roll() * 0.14),
  );
  const { calling, ...boy } = neighbours.小六子 as Neighbour;
  return [
    box(
      0,
      0,
      W,
      H,
      0,
      down("#0e1440", "#27286c@10", "#56428e@20", "#a8608e@28", "#f09a78@34", "#3a2450@40", "#17102e@60"),
    ),
    ...stars,
    hills(600, 130, "#5a4488", "evening"),
    ...far,
    put("translate(330 640) scale(.8)", facade(0, 0, 190, 3, night, mood, 0.3)),
    put("translate(478 642) scale(.7)", facade(0, 0, 170, 1, clay, mood, 0.34)),
    put("translate(660 642) scale(.9)", facade(0, 0, 190, 2, jade, mood, 0.3)),
    box(0, 540, W, 110, 0, down("#ffb07000", "#ffb07090")),
    skyLamp(284, 470, 0.6),
    skyLamp(716, 438, 0.5),
    skyLamp(430, 176, 0.42),
    skyLamp(236, 250, 0.36),
    skyLamp(560, 470, 0.34),
    watcher(612, 552, 0.54, change(confidants.蘇雲袖 as Sketch, { lead: "open", near: "belt" }), "artisan"),
    watcher(676, 556, 0.5, change(boy, { looks: "left" }), calling),
    box(0, 636, W, H, 0, down("#4a2c50", "#1c1230@14")),
    dust("evening", 200, 120, 540, 440, 50),
    box(0, 90, W, 60, 0, down("#060824b0", "#06082400")),
  ].join("");
}
