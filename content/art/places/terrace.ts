// The terrace of honour in the light of the morning: a gilded screen, before which the first three stand.
import {
  blur,
  box,
  clipped,
  cloud,
  dice,
  disc,
  down,
  edge,
  glow,
  line,
  lit,
  oval,
  put,
  round,
  shape,
} from "../draw";
import { type Ramp, ramps } from "../look";
import { facade, hills } from "../scenes/layers";
import { dust, H, W } from "./common";

const { gold, cinnabar, wood, clay, jade } = ramps;
const screen = { x: 375, y: 306, r: 186 };
const mood = { sky: [], sun: "#fff6d6", far: "#e58a58", near: "#a84a3a", haze: "#ffdca0" };

const rays = () =>
  Array.from({ length: 26 }, (_, i) => {
    const half = (i % 2 ? 1.6 : 3.2) * 12;
    return put(
      `rotate(${(i * 360) / 26 + 4} ${screen.x} ${screen.y})`,
      shape(
        `M${screen.x} ${screen.y}l${-half} -640h${2 * half}z`,
        "#fff0b8",
        `opacity="${i % 2 ? 0.09 : 0.16}"`,
      ),
    );
  }).join("");

const cloudBank = (y: number, fill: string, rim: string, seed: string, scale: number) => {
  const roll = dice(seed);
  return Array.from({ length: Math.ceil(9 / scale) + 1 }, (_, i) =>
    put(
      `translate(${i * 88 * scale - 60 + roll() * 26} ${y - roll() * 26 * scale}) scale(${(1.5 + roll() * 0.5) * scale})`,
      cloud(rim, 1.5, fill),
    ),
  ).join("");
};

const curl = (x: number, y: number, s: number) => {
  const d =
    "M0 30C-6 16 8 6 18 13C18 -1 38 -7 46 5C56 -7 76 -1 76 13C90 11 96 25 90 30M18 13C26 15 26 28 18 28C12 28 12 21 17 21M46 5C58 7 58 23 46 23C38 23 38 13 45 13M76 13C67 15 67 26 76 26";
  return put(
    `translate(${x} ${y}) scale(${s})`,
    line(d, "#a3561a", 2.4, 'transform="translate(1 1.8)" opacity=".6"'),
    line(d, "#fffbe2", 2),
  );
};

/** A round screen of beaten gold: waves below, clouds above. */
function disk(): string {
  const { x, y, r } = screen;
  const ring = (radius: number, colour: string, width: number) =>
    disc(x, y, radius, "none", `stroke="${colour}" stroke-width="${width}"`);
  const waves: string[] = [];
  for (let row = 0; row < 8; row++)
    for (let i = -5; i <= 5; i++) {
      const [wx, wy] = [x + i * 56 + (row % 2) * 28, y + 54 + row * 19];
      waves.push(
        disc(wx, wy, 29, lit("#ffe9a8", "#f3b64c", "#cf7f26"), 'stroke="#9a5216" stroke-width="1.4"') +
          disc(wx, wy, 21, "none", 'stroke="#fff3c4" stroke-width="2"') +
          disc(wx, wy, 13, "none", 'stroke="#b5681c" stroke-width="1.6"') +
          disc(wx, wy, 6, "#ffedb4"),
      );
    }
  return (
    disc(x, y, r + 130, glow("#fff0b0e0", "#ffcf7090@50", "#ffb04a00")) +
    disc(x + 8, y + 10, r + 4, "#5a1a1a", `opacity=".4" ${blur(8)}`) +
    disc(x, y, r, lit("#fff8d8", "#ffe08c@35", "#eea93c@75", "#b9691e"), edge(2.5)) +
    ring(r - 8, "#8a4a14", 2) +
    ring(r - 17, "#fff2c0", 7) +
    ring(r - 22, "#a85e1a", 1.5) +
    clipped(
      "screen",
      disc(x, y, r - 24, "#000"),
      disc(x, y, r - 24, lit("#fffbe6", "#ffe6a0@40", "#f0ad44")),
      [
        [-152, -24, 1.1],
        [-120, -100, 0.9],
        [-60, -142, 0.8],
        [66, -110, 1],
        [88, -30, 1.05],
        [-40, -40, 0.8],
      ]
        .map(([dx = 0, dy = 0, s = 1]) => curl(x + dx, y + dy, s))
        .join(""),
      waves.join(""),
      disc(x - 70, y - 80, 200, glow("#ffffffa0", "#ffffff00")),
    )
  );
}

/** A long banner on a pole at the edge of the terrace. */
const banner = (x: number, top: number, foot: number, cloth: Ramp, flip: number) =>
  put(
    `translate(${x} 0) scale(${flip} 1)`,
    box(-5, top - 26, 10, foot - top + 26, 3, lit(wood[0], wood[1], wood[3]), edge(2)),
    disc(0, top - 30, 9, lit(gold[0], gold[1], gold[3]), edge(2)),
    line(`M0 ${top}H84`, wood[3], 9),
    line(`M0 ${top}H84`, gold[2], 4.5),
    shape(
      `M10 ${top + 4}H78V${top + 250}L44 ${top + 222}L10 ${top + 250}z`,
      lit(cloth[1], `${cloth[2]}@50`, cloth[3]),
      edge(2),
    ),
    shape(
      `M16 ${top + 10}H72V${top + 238}L44 ${top + 214}L16 ${top + 238}z`,
      "none",
      `stroke="${gold[1]}" stroke-width="2"`,
    ),
    [0, 1, 2].map((i) => put(`translate(20 ${top + 46 + i * 52}) scale(.48)`, cloud(gold[1], 3))).join(""),
  );

export function terrace(): string {
  const floorY = 646;
  const slabs = Array.from(
    { length: 17 },
    (_, i) => `M${375 + (i - 8) * 60} ${floorY}L${375 + (i - 8) * 240} ${H}`,
  ).join("");
  const rail = (y: number) =>
    box(0, y - 46, W, 10, 2, lit("#fffaf0", "#ecd2a8"), edge(1.8)) +
    box(0, y - 36, W, 36, 0, down("#f0d6ae", "#cfa67c"), edge(1.8)) +
    Array.from({ length: 10 }, (_, i) => {
      const x = i * 84 - 3;
      return (
        box(x + 14, y - 29, 56, 21, 5, down("#c99a72", "#e4c198"), 'stroke="#8a5c3c" stroke-width="1.2"') +
        box(x - 8, y - 62, 16, 62, 2, lit("#fffdf6", "#f0dcb8", "#b98f66"), edge(1.8)) +
        oval(x, y - 65, 9, 11, round("#fffdf6", "#f0dcb8", "#b98f66"), edge(1.8))
      );
    }).join("");
  return [
    box(0, 0, W, 700, 0, down("#5a1c38", "#a83a40@22", "#e5733f@46", "#ffb862@66", "#ffe2a2@90", "#fff0cc")),
    clipped("sky", box(0, 0, W, 700, 0, "#000"), rays()),
    disc(70, 130, 330, glow("#ffe6a890", "#ffc87000")),
    hills(560, 180, "#d9784e", "honour1"),
    hills(600, 120, "#b9553f", "honour2"),
    box(0, 470, W, 150, 0, down("#ffe0a000", "#ffe0a0b0@70", "#ffe0a000")),
    put("translate(214 624) scale(.86)", facade(0, 0, 170, 2, jade, mood, 0.46)),
    put("translate(540 624) scale(.86)", facade(0, 0, 170, 2, jade, mood, 0.46)),
    put("translate(60 626) scale(1.1)", facade(0, 0, 190, 3, clay, mood, 0.36)),
    put("translate(690 626) scale(1.1)", facade(0, 0, 190, 3, clay, mood, 0.36)),
    disk(),
    cloudBank(606, "#fff0d2", "#e89a5a", "bank1", 0.9),
    rail(floorY + 6),
    banner(-2, 236, floorY, cinnabar, 1),
    banner(W + 2, 236, floorY, cinnabar, -1),
    box(0, floorY, W, H - floorY, 0, down("#efcba0", "#b97a54@8", "#5a211f@30", "#3a1215")),
    line(slabs, "#7a4632", 2, 'opacity=".4"'),
    shape(`M290 ${floorY}H460L560 ${floorY + 260}H190z`, down("#c8432f", cinnabar[2]), edge(2)),
    `<g style="mix-blend-mode:soft-light">${box(0, 0, W, H, 0, lit("#fff0c0a0", "#ffd09010@30", "#5a103080@50", "#5a103080"))}</g>`,
    dust("honour", 40, 120, 670, 500, 46),
    box(0, 0, W, 190, 0, down("#2a0a1ca0", "#2a0a1c00")),
  ].join("");
}
