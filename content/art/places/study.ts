// The children's study: a wall with a window in the shape of an open fan, the garden in the afternoon behind it.
import { across, blur, box, clipped, disc, down, edge, glow, line, lit, oval, put, shape } from "../draw";
import { type Ramp, ramps, screen } from "../look";
import { motifs } from "../motifs";
import { facade, hills } from "../scenes/layers";
import { dust, H, W } from "./common";

const { gold, cinnabar, wood, jade, night, paper, sky, leaf, clay, rose } = ramps;
const [cx, cy, R, r, half] = [375, 712, 508, 128, 34.5];
const floorY = 752;
const pt = (radius: number, a: number) =>
  [cx + radius * Math.sin((a * Math.PI) / 180), cy - radius * Math.cos((a * Math.PI) / 180)]
    .map((v) => v.toFixed(1))
    .join(" ");
export const fan = (out = 0) =>
  `M${pt(R + out, -half - out * 0.1)}A${R + out} ${R + out} 0 0 1 ${pt(R + out, half + out * 0.1)}L${pt(r - out, half + out * 0.34)}A${r - out} ${r - out} 0 0 0 ${pt(r - out, -half - out * 0.34)}z`;

/** One cane: joints lighter below, darker above. */
const cane = (x: number, w: number, lean: number, ramp: Ramp, from: number) => {
  const joints = Array.from({ length: 7 }, (_, i) => from + i * (62 + (i % 3) * 9));
  return put(
    `rotate(${lean} ${x} 700)`,
    box(x - w / 2, 60, w, 700, 0, across(ramp[0], `${ramp[1]}@35`, ramp[2])),
    joints
      .map(
        (y) =>
          line(`M${x - w / 2 - 1} ${y}H${x + w / 2 + 1}`, ramp[3], 2.4, 'opacity=".7"') +
          line(`M${x - w / 2} ${y + 3.4}H${x + w / 2}`, "#fbffd8", 2, 'opacity=".8"'),
      )
      .join(""),
  );
};
const spray = (x: number, y: number, s: number, turn: number, ramp: Ramp, soft = 1) =>
  put(
    `translate(${x} ${y}) rotate(${turn}) scale(${s})`,
    [
      [0, 0, 1],
      [-34, 6, 0.8],
      [32, 8, 0.85],
      [-62, 20, 0.6],
      [58, 24, 0.6],
    ]
      .map(([a = 0, dy = 0, k = 1]) =>
        put(
          `translate(${a * 0.3} ${dy}) rotate(${a}) scale(${k})`,
          shape("M0 0C9 18 8 42 0 66C-8 42 -9 18 0 0z", lit(ramp[0], ramp[1], ramp[2]), `opacity="${soft}"`) +
            line("M0 6V52", ramp[3], 1.2, 'opacity=".4"'),
        ),
      )
      .join(""),
  );

/** A swallow of paper in the wind. */
const kite = (x: number, y: number, s: number) =>
  put(
    `translate(${x} ${y}) rotate(-14) scale(${s})`,
    line("M2 44C20 130 -40 190 30 330", "#8a6a4a", 1.6, 'opacity=".55"'),
    shape("M-4 30L-26 78L-2 60L20 80L6 30z", lit("#ff9d78", "#d64a34", "#9c231e"), edge(2)),
    shape(
      "M0 -34C16 -30 60 -44 84 -20C60 -14 34 2 16 14L8 34H-8L-16 14C-34 2 -60 -14 -84 -20C-60 -44 -16 -30 0 -34z",
      lit("#fff8e0", "#ffd98a", "#f2a04a"),
      edge(2),
    ),
    shape(
      "M22 -24C40 -24 58 -30 76 -20C56 -16 40 -6 26 0zM-22 -24C-40 -24 -58 -30 -76 -20C-56 -16 -40 -6 -26 0z",
      "#2f74a6",
    ),
    disc(0, -34, 11, lit("#ff9d78", "#d64a34"), edge(1.8)),
    disc(-4, -36, 2.4, "#fff"),
    disc(5, -36, 2.4, "#fff"),
    shape("M-7 -8L0 -16L7 -8L0 14z", "#d64a34"),
  );

const mood = { sky: [], sun: "#fff6d6", far: "#b7d8b8", near: "#7fae86", haze: "#fdf6d0" };
const view = () =>
  [
    box(60, 160, 630, 560, 0, down("#63b3c4", "#a9dccb@30", "#f2f5cf@58", "#fff0bd")),
    disc(330, 250, 260, glow("#fffbe0f0", "#fff3c070@45", "#fff3c000")),
    disc(330, 262, 26, "#fffef2"),
    [
      [300, 262, 120],
      [420, 330, 150],
      [250, 372, 110],
    ]
      .map(([x = 0, y = 0, w = 0]) =>
        shape(
          `M${x} ${y}q${w * 0.16} -13 ${w * 0.36} -6q${w * 0.14} -12 ${w * 0.3} 0q${w * 0.2} -4 ${w * 0.34} 6z`,
          "#ffffff",
          'opacity=".7"',
        ),
      )
      .join(""),
    hills(500, 140, "#9fcfc0", "study1"),
    hills(540, 100, "#74b39c", "study2"),
    box(60, 420, 630, 130, 0, down("#fff8d000", "#fff8d0d0@70", "#fff8d000")),
    put("translate(196 566) scale(.66)", facade(0, 0, 170, 2, jade, mood, 0.5)),
    put("translate(560 566) scale(.6)", facade(0, 0, 150, 1, clay, mood, 0.5)),
    shape("M60 560Q200 540 375 556T690 552V720H60z", down("#a9cf7c", "#6da357")),
    cane(590, 19, -5, ["#e8f7a8", "#9ccb5a", "#5b9440", "#2f5c2a"], 84) +
      cane(628, 15, -2, ["#d9ef98", "#86b94c", "#4d8338", "#2a5226"], 110) +
      cane(556, 12, -8, ["#e9f6b0", "#a8d066", "#6da048", "#3b6a30"], 70),
    [
      [548, 318, 1.15, 24],
      [600, 276, 1.3, -14],
      [566, 440, 1, 52],
      [520, 356, 0.8, 70],
      [622, 392, 1.1, -30],
      [588, 520, 0.9, 40],
    ]
      .map(([x = 0, y = 0, s = 1, t = 0]) => spray(x, y, s, t, leaf))
      .join(""),
    [
      [156, 318, 0.9, 20],
      [196, 392, 0.8, -34],
    ]
      .map(([x = 0, y = 0, s = 1, t = 0]) =>
        spray(x, y, s, t, ["#f1f8b8", "#bfdc7c", "#86b356", "#4f7f3a"], 0.8),
      )
      .join(""),
    disc(375, 470, 250, glow("#fffce8c0", "#fff8d060@55", "#fff8d000")),
    kite(226, 346, 0.74),
  ].join("");

const wall = () => {
  const tiles = Array.from({ length: 9 * 12 }, (_, i) => {
    const [x, y] = [(i % 9) * 92 + (Math.floor(i / 9) % 2) * 46 - 20, Math.floor(i / 9) * 84 - 220];
    return `M${x} ${y - 20}q20 0 20 20q-20 0 -20 20q0 -20 -20 -20q20 0 20 -20z`;
  }).join("");
  return (
    box(0, -290, W, floorY + 290, 0, down("#17453f", "#24655a@52", "#1c5249")) +
    line(tiles, "#8fd0b4", 1.6, 'opacity=".2"') +
    disc(60, 190, 300, glow("#ffc46a60", "#ffb45a00")) +
    disc(690, 190, 300, glow("#ffc46a48", "#ffb45a00")) +
    box(0, 676, W, 76, 0, down(wood[1], wood[2], wood[3])) +
    box(0, 673, W, 5, 0, gold[2]) +
    [0, 1, 2, 3, 4, 5, 6]
      .map((i) =>
        box(
          i * 110 - 6,
          688,
          98,
          50,
          4,
          down("#3a1a12", "#5a2d1b"),
          `stroke="${gold[3]}" stroke-width="1.6"`,
        ),
      )
      .join("")
  );
};

const frame = () => {
  const ring = (out: number, colour: string, width: number, more = "") =>
    shape(fan(out), "none", `stroke="${colour}" stroke-width="${width}" stroke-linejoin="round" ${more}`);
  return (
    ring(14, "#04140f", 44, `opacity=".45" ${blur(7)} transform="translate(8 10)"`) +
    ring(12, wood[3], 32) +
    ring(12, lit(wood[0], `${wood[1]}@35`, wood[2]), 26) +
    ring(12, wood[3], 10) +
    ring(12, wood[1], 5) +
    ring(25, gold[1], 2.8) +
    ring(0, gold[1], 3.2) +
    ring(-3, "#5a3418", 2, 'opacity=".6"')
  );
};

/** Long shadows of the window on the floor, boards that run towards us. */
const floor = () => {
  const seams = Array.from(
    { length: 19 },
    (_, i) => `M${cx + (i - 9) * 62} ${floorY}L${cx + (i - 9) * 230} 1334`,
  ).join("");
  return (
    box(0, floorY, W, 600, 0, down("#b5753f", "#7e4a2a@14", "#4a2a1c@34", "#1f100b")) +
    clipped(
      "boards",
      box(0, floorY, W, 600, 0, "#000"),
      shape(`M230 ${floorY}H520L720 1000H180z`, down("#fff0b8a0", "#ffe09a00")),
      oval(400, floorY + 30, 300, 90, glow("#fff2c0b0", "#ffcf8600")),
    ) +
    line(seams, "#2a150c", 2.2, 'opacity=".5"') +
    box(0, floorY, W, 9, 0, down("#1d0d08c0", "#1d0d0800"))
  );
};

const bookRow = (x: number, y: number, ramps_: readonly Ramp[], lay = false) =>
  ramps_
    .map((c, i) =>
      lay
        ? box(
            x + (i % 2) * 6 - 3,
            y - 17 * (i + 1),
            86 - (i % 3) * 8,
            16,
            3,
            lit(c[0], `${c[1]}@30`, c[2]),
            edge(2.2),
          ) + box(x + (i % 2) * 6 + 70 - (i % 3) * 8, y - 17 * (i + 1) + 3, 10, 10, 1, paper[0], edge(1.2))
        : box(
            x + i * 17,
            y - 62 + (i % 3) * 7,
            16,
            62 - (i % 3) * 7,
            2,
            across(c[0], `${c[1]}@40`, c[2]),
            edge(2),
          ) + box(x + i * 17 + 4, y - 52 + (i % 3) * 7, 8, 20, 1, paper[0]),
    )
    .join("");

/** What lies about where children learn: a low shelf, a drum, a wooden horse. */
const things = () => {
  const shelf = (x: number, w: number) =>
    oval(x + w / 2 + 16, 866, w * 0.6, 16, "#0b0504", `opacity=".5" ${blur(5)}`) +
    box(x, 758, w, 106, 4, lit(wood[1], wood[2], wood[3]), edge(2.8)) +
    box(x + 10, 776, w - 20, 84, 3, "#2a120c") +
    box(x - 8, 748, w + 16, 15, 4, lit("#d09058", wood[1], wood[2]), edge(2.6));
  return (
    shelf(-14, 132) +
    bookRow(2, 858, [cinnabar, sky, gold, jade, rose, night]) +
    bookRow(10, 749, [sky, cinnabar, paper, jade], true) +
    put("translate(24 598) scale(.86)", motifs.vase(sky)) +
    [
      [-24, 46, cinnabar],
      [20, 50, jade],
      [-4, 60, gold],
    ]
      .map(([t, l, c]) =>
        put(
          `translate(67 616) rotate(${t})`,
          box(-6, -(l as number), 12, (l as number) + 6, 2, lit("#fffaf0", "#f0dcb4", "#b98f5e"), edge(1.8)) +
            box(-7, -(l as number) * 0.6, 14, 9, 1, (c as Ramp)[1], edge(1.2)),
        ),
      )
      .join("") +
    // a horse on rockers
    oval(690, 858, 92, 15, "#0b0504", `opacity=".5" ${blur(5)}`) +
    put(
      "translate(676 846) scale(1.06)",
      line("M-74 -6Q0 26 76 -10", wood[3], 13) + line("M-74 -6Q0 26 76 -10", clay[1], 7.5),
      line("M-36 -38L-46 4M-18 -38L-22 9M26 -38L28 8M42 -40L52 2", wood[3], 13) +
        line("M-36 -38L-46 4M-18 -38L-22 9M26 -38L28 8M42 -40L52 2", clay[1], 8),
      shape(
        "M-58 -92C-70 -118 -58 -140 -40 -146L-34 -160L-26 -146C-12 -138 -8 -118 -2 -100C20 -96 44 -98 54 -84C62 -70 58 -44 44 -34H-34C-46 -46 -42 -66 -40 -86L-60 -78C-72 -76 -76 -88 -68 -94z",
        lit(clay[0], `${clay[1]}@40`, clay[2]),
        edge(3),
      ),
      shape(
        "M-24 -152C-4 -150 8 -126 6 -98L-6 -104C-8 -126 -16 -140 -30 -146z",
        lit(cinnabar[0], cinnabar[1], cinnabar[2]),
        edge(2.2),
      ),
      shape("M-4 -102C14 -94 28 -96 36 -98L34 -62H-2z", lit(jade[0], jade[1], jade[2]), edge(2.4)) +
        line("M-1 -68H33", gold[1], 4),
      shape(
        "M54 -86C76 -84 84 -60 74 -36C72 -54 64 -64 56 -66z",
        lit(cinnabar[0], cinnabar[1], cinnabar[2]),
        edge(2.2),
      ),
      disc(-46, -120, 4, "#2a120c"),
      line("M-62 -96L-34 -100L-30 -140", gold[1], 4),
    )
  );
};

/** A round mat: the middle of the stage. */
const mat = (x: number, y: number) =>
  oval(x + 14, y + 12, 196, 34, "#0b0504", `opacity=".5" ${blur(8)}`) +
  oval(x, y + 8, 188, 34, clay[3]) +
  oval(x, y, 188, 34, lit("#ffe3a0", "#e8b45c", "#b0742c"), edge(2)) +
  [160, 130, 98]
    .map((q, i) =>
      oval(
        x,
        y,
        q,
        q * 0.18,
        "none",
        `stroke="${i % 2 ? cinnabar[1] : clay[2]}" stroke-width="${i % 2 ? 6 : 2}" opacity=".8"`,
      ),
    )
    .join("");

/** Drawn for the usual height of a screen; a tall one shows more above. */
const ABOVE = H - screen.height;

export const study = () =>
  put(
    `translate(0 ${ABOVE})`,
    wall() +
      clipped("fan", shape(fan(2), "#000"), view()) +
      frame() +
      floor() +
      things() +
      mat(375, 836) +
      `<g style="mix-blend-mode:screen">${shape("M190 260L420 200L700 850H300z", lit("#fff4c850", "#fff0c000"), blur(16))}</g>` +
      dust("study", 130, 230, 500, 560, 44) +
      box(0, -290, 110, 1700, 0, across("#04140fa0", "#04140f00")) +
      box(W - 110, -290, 110, 1700, 0, across("#04140f00", "#04140fa0")),
  );
