// The gate of the estate on the morning when a child comes of age: the road to the town begins at its open wings.
import {
  across,
  blur,
  box,
  clipped,
  dice,
  disc,
  down,
  edge,
  glow,
  line,
  lit,
  put,
  round,
  shape,
} from "../draw";
import { type Ramp, ramps, screen } from "../look";
import { facade, hills } from "../scenes/layers";
import { blossom } from "../town/props";
import { dust, H, plumBranch, W } from "./common";

const { gold, cinnabar, wood, jade, night, clay, stone } = ramps;
const [left, right, top, sill] = [168, 582, 150, 812];
const mood = { sky: [], sun: "#fff6d6", far: "#b7cfc8", near: "#7fa69e", haze: "#fff0d0" };

/** Far away the town, on the way to it trees that grow towards us. */
const view = () => {
  const rays = Array.from({ length: 15 }, (_, i) =>
    put(
      `rotate(${i * 24 + 7} 375 470)`,
      shape(
        `M375 470l${i % 2 ? -14 : -30} -560h${i % 2 ? 28 : 60}z`,
        "#fff8d0",
        `opacity="${i % 2 ? 0.18 : 0.28}"`,
      ),
    ),
  ).join("");
  return [
    box(100, 90, 550, 760, 0, down("#58a9cc", "#9bd3d8@28", "#f6e9bd@52", "#ffd99a@62", "#ffe9bc")),
    disc(375, 470, 330, glow("#fffdeaff", "#fff2bcb0@40", "#ffe9a800")),
    rays,
    [
      [180, 250, 150],
      [440, 210, 170],
      [500, 300, 110],
      [210, 340, 120],
    ]
      .map(([x = 0, y = 0, w = 0]) =>
        shape(
          `M${x} ${y}q${w * 0.16} -15 ${w * 0.36} -7q${w * 0.14} -14 ${w * 0.3} 0q${w * 0.2} -4 ${w * 0.34} 7z`,
          "#ffffff",
          'opacity=".85"',
        ),
      )
      .join(""),
    hills(560, 190, "#a9cfd0", "gate1"),
    hills(590, 120, "#7fb7b4", "gate2"),
    box(100, 470, 550, 150, 0, down("#fff3c800", "#fff3c8e0@60", "#fff3c800")),
    [
      [246, 0.66, 3, night],
      [330, 0.56, 2, clay],
      [424, 0.58, 2, jade],
      [508, 0.7, 3, night],
    ]
      .map(([x, s, n, r]) =>
        put(`translate(${x} 622) scale(${s})`, facade(0, 0, 150, n as number, r as Ramp, mood, 0.55)),
      )
      .join(""),
    shape("M100 616H650V860H100z", down("#b5cf83", "#7dab58")),
    shape(
      "M357 616H393C398 660 452 730 560 860H190C298 730 352 660 357 616z",
      lit("#fff7dc", "#f3ddad", "#d9b57e"),
    ),
    line("M342 652H408M322 690H430M290 740H462", "#c79f68", 2.4, 'opacity=".6"'),
    [
      [318, 640, 0.42],
      [434, 640, 0.42],
      [286, 672, 0.62],
      [468, 674, 0.62],
      [236, 724, 0.98],
      [520, 726, 0.98],
    ]
      .map(([x, y, s], i) => put(`translate(${x} ${y}) scale(${s})`, i % 2 ? blossom() : blossom()))
      .join(""),
    disc(375, 520, 300, glow("#fffbe0b0", "#fff6d050@50", "#fff6d000")),
  ].join("");
};

/** A wing of the gate, swung towards us: nearer edges are higher. */
const wing = (side: 1 | -1) => {
  const x0 = side < 0 ? left : right;
  const at = (u: number, v: number): [number, number] => [
    x0 + side * u * 196,
    top - u * 74 + v * (sill - top + u * 148),
  ];
  const q = (u: number, v: number) =>
    at(u, v)
      .map((n) => n.toFixed(1))
      .join(" ");
  const panel = (u0: number, v0: number, u1: number, v1: number, fill: string, more = "") =>
    shape(`M${q(u0, v0)}L${q(u1, v0)}L${q(u1, v1)}L${q(u0, v1)}z`, fill, more);
  const studs = Array.from({ length: 5 * 9 }, (_, i) => {
    const [u, v] = [0.12 + (i % 5) * 0.19, 0.07 + Math.floor(i / 5) * 0.107];
    const [x, y] = at(u, v);
    const s = 8 + u * 6;
    return (
      disc(x + 3, y + 4, s, "#2a0608", 'opacity=".45"') +
      disc(x, y, s, round(gold[0], gold[1], gold[2]), `stroke="${gold[3]}" stroke-width="1.6"`)
    );
  }).join("");
  const [rx, ry] = at(0.24, 0.56);
  const c =
    side < 0 ? across("#6a1216", "#b8322a@70", "#ee7a4e") : across("#d85a3c", "#a3281f@35", "#5c0f14");
  return (
    panel(0, 0, 1, 1, c, edge(3)) +
    panel(0.03, 0.02, 0.97, 0.98, "none", `stroke="${gold[2]}" stroke-width="3"`) +
    studs +
    disc(rx, ry, 27, lit(gold[0], gold[1], gold[3]), edge(2.4)) +
    disc(rx - 7, ry - 5, 4, gold[3]) +
    disc(rx + 7, ry - 5, 4, gold[3]) +
    disc(rx, ry + 22, 17, "none", `stroke="${gold[3]}" stroke-width="9"`) +
    disc(rx, ry + 22, 17, "none", `stroke="${gold[1]}" stroke-width="5"`)
  );
};

const lintel = () =>
  box(0, -290, W, top + 290, 0, down("#1a0a0c", "#3a1014")) +
  box(0, top - 42, W, 44, 0, down(wood[1], wood[2], wood[3]), edge(2)) +
  box(0, top - 6, W, 5, 0, gold[2]);

const posts = () =>
  [left - 2, right + 2]
    .map(
      (x, i) =>
        box(x - 15, top - 4, 30, sill - top + 8, 0, across("#e0663e", "#a32a20@45", "#5c0f14"), edge(2.6)) +
        box(x - 19, sill - 44, 38, 48, 3, lit("#fffaf0", stone[0], stone[2]), edge(2.4)) +
        (i ? "" : ""),
    )
    .join("");

const floor = () => {
  const seams = Array.from(
    { length: 15 },
    (_, i) => `M${375 + (i - 7) * 66} ${sill}L${375 + (i - 7) * 190} 1334`,
  ).join("");
  return (
    box(0, sill, W, 540, 0, down("#d8a878", "#9a5f48@14", "#55262c@40", "#2a0f16")) +
    line(seams, "#5a2a24", 2, 'opacity=".5"') +
    line(`M0 ${sill + 46}H750M0 ${sill + 120}H750M0 ${sill + 230}H750`, "#5a2a24", 2, 'opacity=".4"') +
    shape(
      `M${left + 16} ${sill}H${right - 16}L700 1180H50z`,
      down("#fff2c0e0", "#ffdd9a60@50", "#ffdd9a00"),
    ) +
    shape(
      `M318 ${sill - 4}H432L560 1344H190z`,
      lit("#f0654a", cinnabar[1], cinnabar[2]),
      `stroke="${gold[1]}" stroke-width="4"`,
    ) +
    box(left - 20, sill - 12, right - left + 40, 17, 3, lit("#d98a52", wood[1], wood[2]), edge(2.4))
  );
};

const petals = () => {
  const roll = dice("petals");
  return Array.from({ length: 34 }, () => {
    const [x, y, s] = [80 + roll() * 600, 170 + roll() * 720, 0.6 + roll() * 1.1];
    if (Math.abs(x - 360) < 76 && y > 200 && y < 420) return "";
    return put(
      `translate(${x} ${y}) rotate(${roll() * 360}) scale(${s})`,
      shape(
        "M0 -9C8 -6 8 5 0 9C-7 5 -8 -5 0 -9z",
        lit("#fff3f0", "#ffc4c8", "#f08f96"),
        'stroke="#b34a62" stroke-width=".8"',
      ),
    );
  }).join("");
};

/** Drawn for the usual height of a screen; a tall one shows more above. */
const ABOVE = H - screen.height;

export const threshold = () =>
  put(
    `translate(0 ${ABOVE})`,
    box(0, -290, W, 1624, 0, "#2a0c10") +
      clipped("gateway", box(left, top, right - left, sill - top, 0, "#000"), view()) +
      lintel() +
      floor() +
      wing(-1) +
      wing(1) +
      posts() +
      plumBranch(806, 170, 1.2, 8) +
      `<g style="mix-blend-mode:screen">${shape("M190 150H560L720 1100H110z", down("#fff4c870", "#fff0c000"), blur(18))}</g>` +
      petals() +
      dust("threshold", 110, 180, 530, 700, 50),
  );
