// Rooms of the house by the lake, each with a round window behind the person who stands there.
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
import { type Ramp, ramps } from "../look";
import { motifs } from "../motifs";
import { hills } from "../scenes/layers";
import { dust, H, lanternBig, W } from "./common";
import { nightWater } from "./teaHouse";
import { lotus, lotusLeaf, waterLamp, wisteria } from "./waterside";

const { gold, wood, plum, rose, cinnabar, jade, leaf } = ramps;

const [cx, cy, r] = [375, 560, 250];
const floorY = 930;
/** Where soles stand on the carpet. */
const carpetY = 1046;

interface Room {
  wall: readonly [string, string, string];
  /** Colour of the pattern on the silk. */
  thread: string;
  carpet: Ramp;
  view: string;
  things: string;
}

const ring = (radius: number, colour: string, width: number, more = "") =>
  disc(cx, cy, radius, "none", `stroke="${colour}" stroke-width="${width}" ${more}`);

function roundRoom({ wall: [high, middle, low], thread, carpet, view, things }: Room): string {
  const pattern = Array.from({ length: 13 * 17 }, (_, i) =>
    put(
      `translate(${(i % 13) * 62 + (Math.floor(i / 13) % 2) * 31 - 14} ${Math.floor(i / 13) * 58}) scale(.3)`,
      motifs.plum([thread, thread, thread, thread]),
    ),
  );
  const boards = Array.from(
    { length: 19 },
    (_, i) => `M${cx + (i - 9) * 62} ${floorY}L${cx + (i - 9) * 250} ${H}`,
  );
  const studs = Array.from({ length: 24 }, (_, i) => {
    const a = (i * 15 * Math.PI) / 180;
    return disc(cx + Math.cos(a) * (r + 15), cy + Math.sin(a) * (r + 15), i % 3 ? 2.6 : 5, gold[1]);
  });
  return [
    box(0, 0, W, floorY, 0, down(low, `${high}@30`, `${middle}@70`, low)),
    `<g opacity=".12">${pattern.join("")}</g>`,
    disc(60, 420, 320, glow("#ffb45a60", "#ff9a4a1c@55", "#ff9a4a00")),
    disc(690, 420, 320, glow("#ffb45a50", "#ff9a4a1c@55", "#ff9a4a00")),
    ring(r + 18, "#120720", 46, `opacity=".45" ${blur(7)}`),
    clipped("roundView", disc(cx, cy, r + 2, "#000"), view),
    ring(r + 15, wood[3], 34),
    ring(r + 15, lit(wood[0], `${wood[1]}@35`, wood[2]), 28),
    ring(r + 28, gold[1], 2.6),
    ring(r + 2, gold[1], 3),
    studs.join(""),
    box(0, floorY - 66, W, 66, 0, down(wood[1], wood[2], wood[3])) + box(0, floorY - 69, W, 5, 0, gold[2]),
    box(0, floorY, W, H - floorY, 0, down("#8a4f44", "#5b302f@14", "#341a22@40", "#1a0d14")),
    clipped(
      "roundLight",
      box(0, floorY, W, 400, 0, "#000"),
      oval(cx + 30, floorY + 40, 340, 120, glow("#ffe0c0d0", "#ffb89a60@50", "#ffb89a00")),
    ),
    line(boards.join(""), "#1f0d12", 2.2, 'opacity=".5"'),
    box(0, floorY, W, 9, 0, down("#1d0812c0", "#1d081200")),
    oval(cx + 14, carpetY + 12, 282, 56, "#0b0410", `opacity=".5" ${blur(8)}`),
    oval(cx, carpetY, 268, 56, lit(gold[0], gold[1], gold[2]), `stroke="${gold[3]}" stroke-width="1.8"`),
    oval(cx, carpetY - 1, 259, 52, lit(carpet[1], carpet[2], carpet[3])),
    oval(cx, carpetY - 1, 226, 43, "none", `stroke="${gold[1]}" stroke-width="2"`),
    oval(
      cx,
      carpetY - 1,
      214,
      40,
      "none",
      `stroke="${carpet[0]}" stroke-width="1.2" stroke-dasharray="14 8"`,
    ),
    things,
    lanternBig(70, 130, 0.9, 60),
    lanternBig(680, 130, 0.9, 60),
    dust("round room", 110, 240, 540, 760, 50),
    box(0, 0, 110, H, 0, across("#12061a90", "#12061a00")),
    box(W - 110, 0, 110, H, 0, across("#12061a00", "#12061a90")),
    box(0, 1150, W, H - 1150, 0, down("#12061a00", "#12061ae0@60", "#12061a")),
  ].join("");
}

export const table = (x: number, y: number, w: number) =>
  oval(x + 12, y + 4, w * 0.6, 14, "#0b0410", `opacity=".5" ${blur(4)}`) +
  [-1, 1]
    .map((to) =>
      shape(
        `M${x + to * w * 0.38} ${y - 92}q${to * 12} 44 ${to * 3} 92h${-to * 10}q${to * 5} -46 ${-to * 6} -92z`,
        lit(wood[0], wood[1], wood[2]),
        edge(2.2),
      ),
    )
    .join("") +
  box(x - w / 2, y - 104, w, 16, 4, lit("#c98a52", wood[1], wood[2]), edge(2.4));

function moonlitLake(): string {
  const roll = dice("round stars");
  return [
    box(100, 290, 550, 400, 0, down("#141a56", "#3a3a88@40", "#8a62a8@78", "#e0a0b8")),
    Array.from({ length: 46 }, () =>
      disc(120 + roll() * 510, 310 + roll() * 220, 0.8 + roll() ** 3 * 2.2, "#fff6dc"),
    ).join(""),
    disc(262, 424, 190, glow("#fff0d0a0", "#ffe0c030@45", "#ffe0c000")),
    disc(262, 424, 42, round("#ffffff", "#fff6da", "#ffe6b4")),
    hills(650, 150, "#5a529a", "rr1"),
    hills(672, 90, "#40407c", "rr2"),
    nightWater(672, 200, 262),
    waterLamp(190, 730, 0.7),
    waterLamp(330, 760, 0.9),
    waterLamp(520, 722, 0.66),
    lotusLeaf(560, 776, 1),
    lotus(560, 762, 1),
    wisteria(540, 296, 1.05, "rr-w1"),
    wisteria(420, 290, 0.8, "rr-w2"),
  ].join("");
}

/** Inside the tea house, where the guest is seen at last. */
export const teaRoom = () =>
  roundRoom({
    wall: ["#5b3a74", "#4a2f66", "#2a1840"],
    thread: "#c9a2ee",
    carpet: plum,
    view: moonlitLake(),
    things:
      table(668, 1016, 150) +
      put("translate(606 826) scale(.88)", motifs.teapot(jade)) +
      put("translate(690 866) scale(.46)", motifs.cup(jade)) +
      table(84, 1016, 132) +
      put("translate(30 812) scale(1.04)", motifs.incense(gold)),
  });

/** Morning over the garden, with a crane on its way. */
const morning = () =>
  [
    box(100, 290, 550, 560, 0, down("#6cb9c9", "#b5e0cf@34", "#fff0c0@64", "#ffd9a0")),
    disc(450, 440, 220, glow("#fffbe0", "#fff0b880@40", "#fff0b800")),
    disc(450, 440, 40, "#fffef2"),
    hills(690, 170, "#a6cfc0", "nur1"),
    hills(712, 100, "#7db89c", "nur2"),
    shape("M100 720Q240 690 375 712T660 704V860H100z", lit(leaf[0], leaf[1], leaf[2])),
    put(
      "translate(250 420) scale(1.5)",
      shape("M-26 -8Q-12 -12 0 0Q14 -14 30 -10Q14 -6 4 6L-2 5Q-10 -4 -26 -8z", "#ffffff", edge(1)),
      shape("M-2 8q8 3 9 12q-9 6 -16 0q0 -8 7 -12z", lit(rose[0], rose[1], cinnabar[1]), edge(1)),
    ),
    oval(375, 640, 190, 220, glow("#fffbe890", "#fff4d848@55", "#fff4d800")),
  ].join("");

/** A cradle of willow, with a silk cover. */
const cradle = () =>
  [
    oval(96, 1052, 104, 16, "#0b0410", `opacity=".5" ${blur(5)}`),
    shape("M4 1030Q96 1078 188 1030L180 1044Q96 1090 12 1044z", lit(wood[0], wood[1], wood[2]), edge(2.4)),
    shape("M10 930H182L164 1036Q96 1056 28 1036z", lit("#f4c98a", "#c98a4a", "#7d4a24"), edge(2.6)),
    line("M18 954H176M22 978H170M26 1002H166", wood[2], 2.4, 'opacity=".6"'),
    shape(
      "M2 932Q96 888 190 932Q180 966 150 950Q124 978 96 952Q68 978 42 950Q12 966 2 932z",
      lit(rose[0], rose[1], rose[2]),
      edge(2.4),
    ),
    put("translate(76 904) scale(.38)", motifs.plum(gold)),
  ].join("");

/** The room in which a newborn child is shown. */
export const nursery = () =>
  roundRoom({
    wall: ["#b04a4a", "#8f3440", "#4a1424"],
    thread: "#ffd0a0",
    carpet: cinnabar,
    view: morning(),
    things: cradle() + table(664, 1030, 150) + put("translate(612 842) scale(.84)", motifs.lantern(cinnabar)),
  });
