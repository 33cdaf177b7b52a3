// A room by the lake at dusk, with a window like an open fan, before which a confidant stands.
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
  oval,
  put,
  round,
  shape,
} from "../draw";
import { ramps } from "../look";
import { motifs } from "../motifs";
import { hills } from "../scenes/layers";
import { pine } from "../town/props";
import { dust, H, W } from "./common";
import { silkGround } from "./silkHouse";
import { lotus, wisteria } from "./waterside";

const { gold, cinnabar, wood, plum } = ramps;
const celadon = ["#eefaf0", "#a9d6c0", "#6aa893", "#2f6a5c"] as const;

/** The fan: middle of its rings, their radii, and how far it opens to each side. */
const fan = { x: 375, y: 1020, outer: 520, inner: 236, half: 32 } as const;
const view = { left: 90, right: 660, top: 480, water: 740, foot: 860 } as const;
const floorY = 1016;
/** Where soles stand on the carpet. */
const carpetY = 1095;

/** A ring sector that is `grow` wider all around. */
function fanShape(grow: number): string {
  const turn = (fan.half * Math.PI) / 180;
  const at = (radius: number, side: number) =>
    `${(fan.x + side * radius * Math.sin(turn)).toFixed(1)} ${(fan.y - radius * Math.cos(turn)).toFixed(1)}`;
  const [outer, inner] = [fan.outer + grow, fan.inner - grow];
  return `M${at(outer, -1)}A${outer} ${outer} 0 0 1 ${at(outer, 1)}L${at(inner, 1)}A${inner} ${inner} 0 0 0 ${at(inner, -1)}z`;
}

const rim = (grow: number, paint: string, width: number, more = "") =>
  shape(fanShape(grow), "none", `stroke="${paint}" stroke-width="${width}" stroke-linejoin="round" ${more}`);

/** The first moon over the water. */
function dusk(): string {
  const { left, right, top, water, foot } = view;
  const width = right - left;
  const [moonX, moonY] = [286, 566];
  const roll = dice("dusk");
  const strokes = (count: number, x: (t: number) => number, long: (t: number) => number) =>
    Array.from({ length: count }, () => {
      const t = roll() ** 1.3;
      return `M${x(t)} ${water + 6 + t * (foot - water)}h${long(t)}`;
    }).join("");
  const cloud = (x: number, y: number, long: number) =>
    shape(
      `M${x} ${y}q${long * 0.16} -12 ${long * 0.36} -6q${long * 0.14} -11 ${long * 0.3} 0q${long * 0.2} -4 ${long * 0.34} 6z`,
      "#fff0ee",
      'opacity=".5"',
    );
  return [
    box(
      left,
      top,
      width,
      water - top + 4,
      0,
      down("#4a3f8f", "#7c5fae@26", "#c886b8@56", "#ffb9a4@82", "#ffe0b8"),
    ),
    disc(moonX, moonY, 150, glow("#fff3d8d0", "#ffdfc260@36", "#ffd0c000")),
    disc(moonX, moonY, 34, round("#ffffff", "#fff6da", "#ffe6b4")),
    cloud(147, 610, 150) + cloud(443, 568, 180) + cloud(318, 652, 130),
    clipped(
      "shore",
      box(left, top, width, water - top + 2, 0, "#000"),
      hills(water - 46, 130, "#a98fca", "far"),
      hills(water - 16, 84, "#8470b0", "near"),
      box(left, water - 96, width, 100, 0, down("#ffdcc800", "#ffdcc8b8@70", "#ffdcc830")),
    ),
    shape(
      `M${left + width * 0.5} ${water + 4}Q${left + width * 0.66} ${water - 12} ${right} ${water - 4}V${water + 6}z`,
      "#7d6aa6",
    ),
    [0.58, 0.74, 0.92]
      .map((k, i) =>
        put(
          `translate(${left + width * k} ${water + 1}) scale(${0.7 - i * 0.08})`,
          `<g opacity=".7">${pine()}</g>`,
        ),
      )
      .join(""),
    box(left, water, width, foot - water, 0, down("#ffd3b4", "#b592c4@26", "#5d5a9c@70", "#43407c")),
    line(
      strokes(
        46,
        () => left + roll() * width,
        (t) => 10 + t * 44,
      ),
      "#ffffff",
      1.8,
      'opacity=".32"',
    ),
    line(
      strokes(
        24,
        (t) => moonX - 20 - t * 26 + roll() * (30 + t * 52),
        (t) => 8 + t * 28,
      ),
      "#fffae0",
      2.8,
      'opacity=".9"',
    ),
  ].join("");
}

/** A silk lamp on its stand, a plum blossom painted on it. */
const lamp = (x: number, y: number, high: number) => {
  const [top, foot] = [y - high - 46, y - high + 62];
  return [
    disc(x, y - high + 20, 230, glow("#ffb85a78", "#ff9a3a26@50", "#ff9a3a00")),
    oval(x + 16, y + 4, 46, 10, "#0b0410", `opacity=".5" ${blur(4)}`),
    box(x - 4, foot - 2, 8, high - 64, 2, lit(wood[0], wood[2]), edge(1.8)),
    shape(
      `M${x - 34} ${y}Q${x - 8} ${y - 8} ${x - 6} ${y - 30}H${x + 6}Q${x + 8} ${y - 8} ${x + 34} ${y}z`,
      lit(wood[0], wood[1], wood[3]),
      edge(2),
    ),
    shape(
      `M${x - 30} ${top}H${x + 30}L${x + 42} ${foot}H${x - 42}z`,
      lit("#fffbe0", "#ffcf7c@40", "#f08a3c"),
      edge(2),
    ),
    line(
      `M${x - 11} ${top}L${x - 15} ${foot}M${x + 11} ${top}L${x + 15} ${foot}`,
      "#b5521c",
      1.6,
      'opacity=".6"',
    ),
    put(`translate(${x - 17} ${y - high - 14}) scale(.34)`, `<g opacity=".5">${motifs.plum(cinnabar)}</g>`),
    box(x - 35, top - 7, 70, 9, 3, lit(...gold), edge(1.6)),
    box(x - 46, foot - 2, 92, 9, 3, lit(...gold), edge(1.6)),
  ].join("");
};

const teaTable = [
  oval(690, 1140, 84, 14, "#0b0410", `opacity=".5" ${blur(4)}`),
  ...[634, 722].map((x) =>
    shape(`M${x} 1054q-9 40 -3 84h14q-4 -44 4 -84z`, lit(wood[0], wood[1], wood[2]), edge(2.2)),
  ),
  box(612, 1040, 150, 16, 4, lit("#c98a52", wood[1], wood[2]), edge(2.4)),
  put("translate(630 958) scale(.86)", motifs.teapot(celadon)),
  put("translate(706 996) scale(.46)", motifs.cup(celadon)),
].join("");

const carpet = [
  oval(389, carpetY + 13, 268, 46, "#0b0410", `opacity=".5" ${blur(8)}`),
  oval(375, carpetY + 1, 254, 47, lit(gold[0], gold[1], gold[2]), `stroke="${gold[3]}" stroke-width="1.8"`),
  oval(375, carpetY, 246, 44, lit("#b58ae0", plum[2], plum[3])),
  oval(375, carpetY, 214, 36, "none", `stroke="${gold[1]}" stroke-width="2"`),
  oval(
    375,
    carpetY,
    204,
    34,
    "none",
    `stroke="#e6c9f2" stroke-width="1.2" stroke-dasharray="14 8" opacity=".7"`,
  ),
].join("");

export function fanRoom(): string {
  const boards = Array.from(
    { length: 19 },
    (_, i) => `M${375 + (i - 9) * 62} ${floorY}L${375 + (i - 9) * 250} ${H}`,
  ).join("");
  return [
    silkGround(0, floorY),
    box(0, 0, W, 380, 0, down("#140820", "#14082000")),
    disc(74, 760, 300, glow("#ffb45a70", "#ff9a4a20@55", "#ff9a4a00")),
    disc(680, 850, 240, glow("#ffb45a48", "#ffb45a00")),
    rim(16, "#120720", 44, `opacity=".5" ${blur(7)}`),
    clipped(
      "fan",
      shape(fanShape(0), "#000"),
      dusk(),
      wisteria(556, 522, 0.95, "w1"),
      wisteria(420, 496, 0.7, "w2"),
      lotus(292, 764, 0.62),
      lotus(446, 768, 0.76),
      oval(375, 670, 190, 210, glow("#fff6e890", "#ffe9d848@55", "#ffe9d800")),
    ),
    rim(0, "#3a1a14", 9),
    rim(13, wood[3], 32),
    rim(13, lit(wood[0], `${wood[1]}@35`, wood[2]), 26),
    rim(25, gold[1], 2.6),
    rim(2, gold[1], 3),
    rim(13, "#2a120e", 7, 'opacity=".55"'),
    // Wainscot and floor, with the light of window and lamp.
    box(0, floorY - 84, W, 84, 0, down(wood[1], wood[2], wood[3])),
    box(0, floorY - 87, W, 5, 0, gold[2]),
    ...Array.from({ length: 7 }, (_, i) =>
      box(
        i * 110 - 6,
        floorY - 70,
        98,
        56,
        4,
        down("#3a1a22", "#552a2c"),
        `stroke="${gold[3]}" stroke-width="1.6"`,
      ),
    ),
    box(0, floorY, W, H - floorY, 0, down("#8a4f44", "#5b302f@14", "#341a22@40", "#1a0d14")),
    clipped(
      "floor",
      box(0, floorY, W, 400, 0, "#000"),
      oval(405, floorY + 34, 330, 110, glow("#ffe0c0d0", "#ffb89a60@50", "#ffb89a00")),
    ),
    line(boards, "#1f0d12", 2.2, 'opacity=".5"'),
    box(0, floorY, W, 9, 0, down("#1d0812c0", "#1d081200")),
    carpet,
    lamp(74, 1132, 214),
    teaTable,
    `<g style="mix-blend-mode:screen">${shape("M150 540L400 490L760 1190H330z", lit("#ffe0d048", "#ffe0d000"), blur(14))}</g>`,
    dust("fanroom", 110, 470, 540, 620, 44),
    box(0, 0, 110, H, 0, across("#12061a90", "#12061a00")),
    box(640, 0, 110, H, 0, across("#12061a00", "#12061a90")),
  ].join("");
}
