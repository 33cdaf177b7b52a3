// A seat of the senate: a throne in its lit niche, before which its senator stands.
import {
  across,
  blur,
  box,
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
  round,
  shape,
} from "../draw";
import { ramps } from "../look";
import { dust, H, W } from "./common";
import { column } from "./senateHall";

const { gold, cinnabar, clay } = ramps;
const cx = 375;
const floorY = 1128;
const niche = { half: 214, top: 452, spring: 666 };

const arch = (grow: number) => {
  const half = niche.half + grow;
  return `M${cx - half} ${floorY}V${niche.spring}A${half} ${half} 0 0 1 ${cx + half} ${niche.spring}V${floorY}z`;
};

const bothSides = (body: string) => body + put(`translate(${2 * cx} 0) scale(-1 1)`, body);

/** Stone rings of the wall, which is a part of the round hall. */
function wall(): string {
  const courses = Array.from(
    { length: 9 },
    (_, i) => `M0 ${300 + i * 104}Q${cx} ${270 + i * 104} ${W} ${300 + i * 104}`,
  );
  const joints = Array.from({ length: 45 }, (_, i) => {
    const [row, at] = [Math.floor(i / 5), i % 5];
    const x = 60 + at * 160 + (row % 2) * 80;
    return `M${x} ${290 + row * 104}v104`;
  });
  return (
    box(0, 0, W, floorY, 0, down("#0b2c38", "#13434f@30", "#1d5f69@66", "#26717a")) +
    line(courses.join("") + joints.join(""), "#08242e", 2.4, 'opacity=".5"') +
    box(0, 330, W, 34, 0, lit(gold[1], gold[2], gold[3]), edge(2)) +
    Array.from({ length: 19 }, (_, i) => put(`translate(${8 + i * 40} 337)`, fret(20, clay[3], 2.6))).join("")
  );
}

/** A high back with the sun on it, arms that end in clouds. */
function throne(): string {
  const back = `M${cx - 128} 1110V690Q${cx - 132} 640 ${cx - 92} 628Q${cx - 70} 566 ${cx} 560Q${cx + 70} 566 ${cx + 92} 628Q${cx + 132} 640 ${cx + 128} 690V1110z`;
  const inner = `M${cx - 102} 1090V700Q${cx - 104} 662 ${cx - 72} 654Q${cx - 56} 596 ${cx} 590Q${cx + 56} 596 ${cx + 72} 654Q${cx + 104} 662 ${cx + 102} 700V1090z`;
  const rays = Array.from({ length: 24 }, (_, i) =>
    put(
      `rotate(${i * 15} ${cx} 742)`,
      shape(`M${cx - 4} 666L${cx} ${i % 2 ? 646 : 638}L${cx + 4} 666z`, gold[1]),
    ),
  );
  const arm =
    shape(
      `M${cx - 196} 1116V944Q${cx - 204} 902 ${cx - 168} 900H${cx - 118}V932H${cx - 160}V1116z`,
      lit(gold[0], `${gold[1]}@30`, gold[2], gold[3]),
      edge(2.6),
    ) +
    shape(
      `M${cx - 158} 936H${cx - 118}V1112H${cx - 158}z`,
      lit(cinnabar[1], cinnabar[2], cinnabar[3]),
      edge(2),
    ) +
    disc(cx - 178, 922, 24, round(gold[0], gold[1], gold[3]), edge(2.4)) +
    put(`translate(${cx - 195} 914) scale(.34)`, cloud(clay[3], 7));
  return (
    shape(back, "#2a0a10", `opacity=".45" transform="translate(18 14)" ${blur(9)}`) +
    shape(back, lit(gold[0], `${gold[1]}@26`, `${gold[2]}@70`, gold[3]), edge(3)) +
    shape(inner, lit("#e8604a", "#b02c2a@40", "#6e141c"), edge(2)) +
    shape(inner, "url(#weave-cloud-ffd98a)", 'opacity=".3"') +
    rays.join("") +
    disc(cx, 742, 74, lit(gold[0], `${gold[1]}@40`, gold[2]), edge(2)) +
    disc(cx, 742, 62, glow("#fffbe6", "#fff0b8@60", "#f8d273"), `stroke="${gold[2]}" stroke-width="2"`) +
    put(`translate(${cx - 34} 574) scale(.68)`, cloud(clay[3], 5, gold[0])) +
    bothSides(arm) +
    box(cx - 160, 1020, 320, 96, 10, lit("#d8503e", "#92202a", "#560f18"), edge(2.6)) +
    box(cx - 160, 1020, 320, 16, 6, lit(gold[0], gold[1], gold[3]), edge(2))
  );
}

/** Three round steps with a carpet; what stands here stands in the light. */
function dais(): string {
  const step = (y: number, rx: number, fill: string) =>
    oval(cx, y + 15, rx, rx * 0.17, across("#d9c7a0", "#a08457@60", "#5d472e"), edge(2.2)) +
    oval(cx, y, rx, rx * 0.17, fill, edge(2.2));
  const stone = lit("#fffaf0", "#ecd9ac", "#b99a62");
  return (
    oval(cx + 16, 1250, 372, 62, "#031118", `opacity=".6" ${blur(8)}`) +
    step(1222, 352, stone) +
    step(1196, 300, stone) +
    step(1170, 250, stone) +
    oval(
      cx,
      1170,
      226,
      36,
      lit("#f0705a", cinnabar[1], cinnabar[3]),
      `stroke="${gold[1]}" stroke-width="5"`,
    ) +
    oval(cx, 1170, 204, 31, "none", `stroke="${gold[1]}" stroke-width="1.8" opacity=".8"`)
  );
}

/** A bronze stand with an open flame. */
const flame = (x: number, foot: number) =>
  disc(x, foot - 236, 130, glow("#ffd27aa0", "#ffb04a38@45", "#ff9a3a00")) +
  oval(x + 12, foot + 4, 52, 11, "#031118", `opacity=".6" ${blur(5)}`) +
  shape(
    `M${x - 42} ${foot}Q${x} ${foot + 14} ${x + 42} ${foot}L${x + 12} ${foot - 26}H${x - 12}z`,
    lit(gold[1], gold[2], gold[3]),
    edge(2.4),
  ) +
  box(x - 8, foot - 176, 16, 156, 4, across(gold[0], `${gold[2]}@50`, gold[3]), edge(2.2)) +
  oval(x, foot - 104, 15, 10, lit(gold[0], gold[1], gold[3]), edge(2)) +
  shape(
    `M${x} ${foot - 296}C${x + 34} ${foot - 252} ${x + 30} ${foot - 212} ${x} ${foot - 204}C${x - 30} ${foot - 210} ${x - 34} ${foot - 248} ${x} ${foot - 296}z`,
    round("#fffff0", "#ffe07a", "#ff8a3a"),
  ) +
  shape(
    `M${x - 50} ${foot - 212}H${x + 50}Q${x + 40} ${foot - 168} ${x} ${foot - 166}Q${x - 40} ${foot - 168} ${x - 50} ${foot - 212}z`,
    lit(gold[0], `${gold[1]}@30`, gold[3]),
    edge(2.4),
  );

export const senateSeat = () =>
  [
    wall(),
    shape(arch(34), lit("#fffaf0", "#d9c69c@50", "#8d7448"), edge(3)),
    shape(arch(18), lit(gold[0], `${gold[1]}@40`, gold[3]), edge(2)),
    shape(arch(0), down("#8a3a24", "#c9703a@30", "#f2b45e@70", "#ffdf9a"), edge(2.4)),
    disc(cx, 742, 260, glow("#fff6d0", "#ffe0908c@46", "#ffd07a00")),
    throne(),
    box(0, floorY, W, H - floorY, 0, down("#3a8085", "#28646d@14", "#16424d@46", "#0c2833")),
    line(
      `${Array.from(
        { length: 15 },
        (_, i) => `M${cx + (i - 7) * 60} ${floorY}L${cx + (i - 7) * 190} ${H}`,
      ).join("")}M0 1178H${W}M0 1262H${W}M0 1392H${W}`,
      "#0a2a34",
      2.4,
      'opacity=".5"',
    ),
    box(0, floorY - 5, W, 9, 0, lit("#fff3d0", "#cdb78a")),
    dais(),
    column(70, 364, 1176, 62),
    column(W - 70, 364, 1176, 62),
    flame(160, 1232),
    flame(W - 160, 1232),
    `<g style="mix-blend-mode:screen">${shape(`M-60 -60H240L640 1190H190z`, lit("#fff0c048", "#fff0c000"), blur(16))}</g>`,
    dust("seat", 150, 430, 450, 700, 46),
    box(0, 0, 100, H, 0, across("#020c1290", "#020c1200")),
    box(W - 100, 0, 100, H, 0, across("#020c1200", "#020c1290")),
    box(0, 0, W, 330, 0, down("#04141c", "#04141c90@50", "#04141c00")),
  ].join("");
