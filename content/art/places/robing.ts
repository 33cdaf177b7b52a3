// The robing room: a painting on silk hangs from the beam, and whoever stands before it looks like their own portrait.
import {
  across,
  blur,
  box,
  clipped,
  cloud,
  disc,
  down,
  edge,
  fret,
  glow,
  line,
  lit,
  oval,
  put,
  shape,
} from "../draw";
import { type Ramp, ramps } from "../look";
import { motifs } from "../motifs";
import { officialHat } from "../motifs/folk";
import { lotusCrown } from "../motifs/offers";
import { robe } from "../motifs/wardrobe";
import { hills } from "../scenes/layers";
import { pine } from "../town/props";
import { dust, H, W } from "./common";

const { gold, cinnabar, wood, plum } = ramps;
const [cx, top, foot, half] = [375, 150, 800, 232];
const floorY = 838;

/** Brocade around silk, a rod above, a roller below. */
function painting(): string {
  const inner = { x: cx - half + 34, y: top + 96, w: 2 * half - 68, h: foot - top - 200 };
  const flowers = Array.from({ length: 9 * 15 }, (_, i) => {
    const [c, r] = [i % 9, Math.floor(i / 9)];
    return put(
      `translate(${cx - half + 4 + c * 56 + (r % 2) * 28} ${top + 18 + r * 48}) scale(.42)`,
      cloud("#9fd0e8", 4),
    );
  }).join("");
  const view = [
    box(inner.x, inner.y, inner.w, inner.h, 0, down("#fdf3d4", "#fff6da@30", "#f9e4b4@70", "#efcf92")),
    disc(cx - 78, inner.y + 104, 150, glow("#fffdf0", "#fff3c080@50", "#fff3c000")),
    disc(cx - 78, inner.y + 104, 46, lit("#ff9a70", "#e2553a")),
    put(`translate(0 ${inner.y + 300})`, `<g opacity=".6">${hills(0, 190, "#7fb2ae", "robe1")}</g>`),
    put(`translate(0 ${inner.y + 380})`, `<g opacity=".72">${hills(0, 130, "#5b9490", "robe2")}</g>`),
    box(inner.x, inner.y + 300, inner.w, 170, 0, down("#fff3d000", "#fff3d0d0@60", "#fff3d000")),
    [
      [-150, 226, 0.86],
      [60, 150, 0.7],
      [92, 262, 0.9],
    ]
      .map(([x = 0, y = 0, s = 1]) =>
        put(
          `translate(${cx + x} ${inner.y + y}) scale(${s})`,
          `<g opacity=".8">${cloud("#c79a58", 1.8, "#fffaeacc")}</g>`,
        ),
      )
      .join(""),
    put(
      `translate(${inner.x + inner.w - 42} ${inner.y + inner.h - 16}) scale(3.1)`,
      `<g opacity=".62">${pine()}</g>`,
    ),
    // a seal and a line of writing, too small to be read
    [..."步步高升"]
      .map(
        (c, i) =>
          `<text x="${inner.x + 32}" y="${inner.y + 46 + i * 30}" font-size="26" font-family="Noto Serif TC" font-weight="900" text-anchor="middle" fill="#5a3a26" opacity=".62">${c}</text>`,
      )
      .join(""),
    box(inner.x + 20, inner.y + 150, 24, 24, 3, cinnabar[1], 'opacity=".85"'),
    line(`M${inner.x + 26} ${inner.y + 168}v-12h12v12h-7v-6`, "#fff3d4", 2),
  ].join("");
  const rod = (y: number, r: number, over: number) =>
    box(
      cx - half - over,
      y - r,
      2 * (half + over),
      2 * r,
      r * 0.5,
      down("#c9864e", `${wood[1]}@40`, wood[2], wood[3]),
      edge(2.2),
    ) +
    [-1, 1]
      .map((s) =>
        box(
          cx + s * (half + over) - 15,
          y - r - 4,
          30,
          2 * r + 8,
          7,
          lit(gold[0], `${gold[1]}@40`, gold[3]),
          edge(2),
        ),
      )
      .join("");
  return (
    line(`M${cx - 130} ${top}L${cx} -40L${cx + 130} ${top}`, wood[3], 5) +
    line(`M${cx - 130} ${top}L${cx} -40L${cx + 130} ${top}`, cinnabar[1], 2.6) +
    box(cx - half + 16, top + 12, 2 * half, foot - top, 4, "#0c0504", `opacity=".55" ${blur(12)}`) +
    box(
      cx - half,
      top,
      2 * half,
      foot - top,
      0,
      lit("#5fa0c8", "#2f6d9c@36", "#1d4c78@74", "#123454"),
      edge(2.2),
    ) +
    clipped(
      "brocade",
      box(cx - half, top, 2 * half, foot - top, 0, "#000"),
      `<g opacity=".34">${flowers}</g>`,
    ) +
    [-78, 78]
      .map((x) =>
        box(cx + x - 11, top, 22, 84, 0, down("#fff3d0", "#e6c88c"), `stroke="${gold[3]}" stroke-width="1"`),
      )
      .join("") +
    box(
      inner.x - 7,
      inner.y - 7,
      inner.w + 14,
      inner.h + 14,
      0,
      lit(gold[0], gold[1], gold[2]),
      `stroke="${gold[3]}" stroke-width="1.4"`,
    ) +
    clipped("silk", box(inner.x, inner.y, inner.w, inner.h, 0, "#000"), view) +
    box(inner.x, inner.y, inner.w, inner.h, 0, "none", `stroke="${wood[2]}" stroke-width="1.6"`) +
    rod(top, 9, 14) +
    rod(foot, 15, 22)
  );
}

/** Panelled wall, lit from the upper left. */
function wall(): string {
  const panel = (x: number) =>
    box(x, 130, 112, 560, 4, lit("#8a4a34", "#6b2f28@40", "#4b1d1f"), edge(1.8)) +
    box(x + 7, 137, 98, 546, 3, "none", `stroke="${gold[3]}" stroke-width="1.6" opacity=".8"`) +
    put(`translate(${x + 18} 148)`, fret(30, gold[3], 2.4)) +
    put(`translate(${x + 94} 672) rotate(180)`, fret(30, gold[3], 2.4));
  return (
    box(0, 0, W, floorY, 0, down("#3a1718", "#5e2a26@30", "#4a1f20")) +
    [10, 628].map(panel).join("") +
    box(0, 690, W, 12, 0, lit(gold[1], gold[3])) +
    box(0, 702, W, floorY - 702, 0, down("#4a2318", "#2e130f")) +
    Array.from({ length: 8 }, (_, i) =>
      box(8 + i * 94, 716, 80, 100, 4, lit("#6b3a26", "#43201a"), edge(1.6)),
    ).join("")
  );
}

/** A robe over its stand: what could be worn next. */
const stand = (x: number, y: number, s: number, cloth: Ramp, trim: Ramp) =>
  put(
    `translate(${x} ${y}) scale(${s})`,
    oval(10, 4, 70, 12, "#0c0504", `opacity=".5" ${blur(4)}`),
    line("M0 -190V-4M-44 0H44", wood[3], 12) + line("M0 -190V-4M-44 0H44", wood[0], 7),
    put("translate(-76 -214) scale(1.52)", `<g filter="url(#form-5)">${robe(cloth, trim)}</g>`),
    line("M-84 -196H84", wood[3], 10) + line("M-84 -196H84", "#c98a52", 5.5),
    disc(-86, -196, 7, lit(gold[0], gold[1], gold[3]), edge(1.6)) +
      disc(86, -196, 7, lit(gold[0], gold[1], gold[3]), edge(1.6)),
  );

/** A mirror of polished bronze on its table. */
const mirror = (x: number, y: number) =>
  put(
    `translate(${x} ${y})`,
    oval(12, 4, 84, 13, "#0c0504", `opacity=".5" ${blur(4)}`),
    [-48, 48]
      .map((a) => shape(`M${a - 7} -84h14l4 86h-16z`, lit(wood[0], wood[1], wood[2]), edge(2)))
      .join(""),
    box(-70, -98, 140, 18, 4, lit("#d0915a", wood[1], wood[2]), edge(2.4)),
    line("M-30 -98Q-36 -130 -12 -140M30 -98Q36 -130 12 -140", wood[3], 11) +
      line("M-30 -98Q-36 -130 -12 -140M30 -98Q36 -130 12 -140", wood[0], 6),
    disc(0, -188, 56, lit(gold[0], gold[1], gold[3]), edge(2.4)),
    disc(
      0,
      -188,
      47,
      lit("#ffffff", "#f7e6b8@30", "#c99b56@70", "#8a5a2a"),
      `stroke="${gold[3]}" stroke-width="1.6"`,
    ),
    shape("M-34 -176L14 -228A47 47 0 0 0 -20 -230A47 47 0 0 0 -42 -204z", "#fff", 'opacity=".5"'),
    put("translate(34 -128) scale(.34)", motifs.lacquer(cinnabar)),
  );

/** What is worn on the head has boards of its own on the wall. */
const board = (y: number, thing: string) =>
  box(648, y + 12, 100, 14, 0, down("#0c050490", "#0c050400")) +
  put(`translate(650 ${y - 84}) scale(.88)`, `<g filter="url(#form-5)">${thing}</g>`) +
  box(640, y, 120, 12, 2, lit("#c98a52", wood[1], wood[2]), edge(1.8)) +
  box(642, y + 1.5, 116, 2, 1, "#ffdcae", 'opacity=".7"');

export function robing(): string {
  const seams = Array.from(
    { length: 17 },
    (_, i) => `M${cx + (i - 8) * 56} ${floorY}L${cx + (i - 8) * 230} ${H}`,
  ).join("");
  const carpet = (k: number, fill: string, more = "") => oval(cx, 934, 300 * k, 62 * k, fill, more);
  return put(
    "translate(0 290)",
    [
      box(0, -290, W, 300, 0, "#3a1718"),
      wall(),
      disc(60, 120, 420, glow("#ffcf8a70", "#ffcf8a00")),
      painting(),
      box(0, floorY, W, H - floorY, 0, down("#8a4f30", "#5b2f20@16", "#341a14@40", "#1a0d0a")),
      line(seams, "#1f0f0a", 2.2, 'opacity=".5"'),
      box(0, floorY, W, 9, 0, down("#1d0d08c0", "#1d0d0800")),
      board(306, lotusCrown()),
      board(604, officialHat()),
      stand(64, 934, 1.02, plum, gold),
      mirror(684, 934),
      carpet(1.04, "#0c0504", `opacity=".45" ${blur(6)} transform="translate(12 12)"`),
      carpet(1, lit(gold[0], gold[1], gold[3]), edge(2)),
      carpet(0.965, lit("#4f8fb8", "#26618f", "#143c60")),
      carpet(0.86, "none", `stroke="${gold[1]}" stroke-width="2"`),
      carpet(0.8, "none", `stroke="${gold[2]}" stroke-width="1.2" stroke-dasharray="14 7"`),
      // light through a lattice on the left
      `<g style="mix-blend-mode:screen">${[0, 1, 2].map((i) => shape(`M${-40 + i * 90} 100h58L${360 + i * 110} 960h-74z`, lit("#fff0c060", "#fff0c008"), blur(9))).join("")}</g>`,
      dust("robing", 120, 180, 520, 700, 46),
      box(0, -290, 110, H, 0, across("#0c050490", "#0c050400")),
      box(W - 110, -290, 110, H, 0, across("#0c050400", "#0c050490")),
      box(0, 1000, W, H - 1000, 0, down("#0c050400", "#0c0504e0@60", "#0c0504")),
    ].join(""),
  );
}
