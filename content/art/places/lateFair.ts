// The fair late in the evening, with a larger lamp. What is sold floats before it.
import { box, disc, down, glow, put, shape } from "../draw";
import { dust, W } from "./common";
import { lanterns, paperLamp, town, visitors } from "./fair";

export const height = 760;

const lamp = { x: 512, y: 318, r: 184 };
const sky = ["#0e1238", "#262a6c@22", "#54428c@41", "#9a5c94@56", "#e8a07c@68", "#2a1228@80"];

function rays(): string {
  const all = Array.from({ length: 18 }, (_, i) => {
    const half = i % 2 ? 9 : 17;
    return put(`rotate(${i * 20 + 5})`, shape(`M0 0L${-half} -330H${half}z`, down("#fff6cf00", "#fff6cf60")));
  });
  return put(
    `translate(${lamp.x} ${lamp.y})`,
    ...all,
    disc(0, 0, 150, glow("#fffdf0", "#fff3c0a0@50", "#fff3c000")),
  );
}

export const lateFair = (): string =>
  [
    town(height, sky, "#5a4488", 482),
    paperLamp(lamp),
    lanterns(118, 8, 44),
    visitors(474, "far", ["#5a3a70", "#70406a", "#3f3a70"], 0.8),
    visitors(502, "near", ["#3c2450", "#4c2a4a", "#2c2850"], 1.1),
    dust("fair", 40, 130, 680, 300, 60),
    box(0, 90, W, 70, 0, down("#2a0a24b8", "#2a0a2400")),
    rays(),
  ].join("");
