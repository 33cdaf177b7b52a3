// The drum on the town gate at dawn, for the daily calendar: people who are up early are written down.
import { blur, box, disc, down, edge, glow, line, lit, oval, put, shape } from "../draw";
import { ramps } from "../look";
import { facade, hills, type Mood } from "../scenes/layers";
import { letter } from "../volume";
import { dust, lanternBig, W } from "./common";

const { gold, cinnabar, jade, clay, night, wood } = ramps;

/** The picture reaches down to the edge of the desk, and a little below it. */
export const height = 560;
const floor = 474;
const drum = { x: 375, y: 372, r: 96 };
const mood: Mood = { sky: [], sun: "#ffe2b0", far: "#c98f92", near: "#7d6488", haze: "#ffcfa0" };

function drumFace(): string {
  const { r } = drum;
  const studs = Array.from({ length: 24 }, (_, i) => {
    const angle = (i * Math.PI) / 12;
    return disc(
      Math.sin(angle) * (r + 9),
      Math.cos(angle) * (r + 9),
      4.4,
      lit(gold[0], gold[1], gold[3]),
      edge(1.4),
    );
  });
  return [
    disc(10, 14, r + 20, "#2a1020", `opacity=".4" ${blur(8)}`),
    disc(0, 0, r + 19, lit(cinnabar[0], `${cinnabar[1]}@30`, cinnabar[3]), edge(2.8)),
    ...studs,
    disc(0, 0, r, lit("#fffaf0", "#fbe9c6@45", "#d9b484"), edge(2.2)),
    disc(0, 0, r - 12, "none", `stroke="${cinnabar[1]}" stroke-width="3" opacity=".75"`),
    disc(-28, -34, 62, glow("#ffffffc0", "#ffffff00")),
    letter("卯", 0, 0, 104, cinnabar[2]),
  ].join("");
}

/** The frame that carries the drum: posts and a beam, with a foot each. */
const frame = () =>
  [236, 514]
    .map(
      (x) =>
        box(x - 13, 232, 26, 250, 4, lit(wood[0], wood[1], wood[3]), edge(2.6)) +
        box(x - 34, floor - 6, 68, 20, 5, lit(wood[0], wood[1], wood[3]), edge(2.6)) +
        disc(x, 236, 15, lit(gold[0], gold[1], gold[3]), edge(2)),
    )
    .join("") +
  box(212, 252, 326, 20, 6, lit(wood[0], wood[1], wood[3]), edge(2.6)) +
  line("M330 270L338 298M420 270L412 298", gold[2], 6);

const beater = (x: number, lean: number) =>
  put(
    `translate(${x} ${floor + 6}) rotate(${lean})`,
    line("M0 0V-104", "#3a1c12", 13),
    line("M0 0V-104", clay[1], 8),
    disc(0, -112, 17, lit(cinnabar[0], cinnabar[1], cinnabar[3]), edge(2.4)),
    line("M-5 -8q-9 14 -3 30M2 -8q1 16 -2 30M6 -8q8 14 5 28", cinnabar[1], 3.4),
  );

export const drumTower = () =>
  [
    box(0, 0, W, height, 0, down("#2c3a7c", "#7a5a9c@28", "#e8828a@54", "#ffc48c@72", "#fff0c4@86")),
    disc(612, 404, 230, glow("#fff6d6", "#ffd99a90@40", "#ffd99a00")),
    disc(612, 404, 38, "#fffbe8"),
    [
      [120, 206, 2.4],
      [186, 150, 1.6],
      [470, 176, 1.8],
      [560, 130, 1.3],
    ]
      .map(
        ([x = 0, y = 0, r = 1]) =>
          disc(x, y, r * 3, glow("#fff6d8a0", "#fff6d800")) + disc(x, y, r, "#fffdf2"),
      )
      .join(""),
    hills(430, 110, "#c47f94", "drum-far"),
    put("translate(96 482) scale(.86)", facade(0, 0, 200, 2, night, mood, 0.42)),
    put("translate(676 484) scale(.8)", facade(0, 0, 200, 2, jade, mood, 0.4)),
    box(0, 400, W, 90, 0, down("#ffd9a000", "#ffd9a0a0")),
    // the gate's parapet, and its floor
    Array.from({ length: 10 }, (_, i) =>
      box(i * 82 - 20, 436, 54, 50, 3, lit("#d8b08c", "#a87c66", "#7a5650"), edge(2.2)),
    ).join(""),
    box(-10, 462, W + 20, 24, 0, lit("#e0bc98", "#a87c66"), edge(2.2)),
    box(0, floor + 10, W, height - floor, 0, down("#c99a74", "#8a5f4c")),
    oval(375, floor + 14, 190, 16, "#2a1020", `opacity=".42" ${blur(6)}`),
    frame(),
    put(`translate(${drum.x} ${drum.y})`, drumFace()),
    beater(206, -24),
    beater(552, 20),
    lanternBig(64, 150, 0.9, 60),
    lanternBig(690, 150, 0.9, 60),
    shape("M620 404L300 560H520z", lit("#fff0c050", "#fff0c000"), blur(12)),
    dust("drum", 60, 200, 640, 280, 34),
  ].join("");
