// Where guests arrive: a door stands open on a winter night, and footprints lead to it through the snow.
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
import { atHour, nightfall } from "../hour";
import { ramps } from "../look";
import { motifs } from "../motifs";
import { facade, hills, moods } from "../scenes/layers";
import { lampPost } from "../town/props";
import { dust, H, lanternBig, plumBranch, W } from "./common";

const { gold, cinnabar, wood, clay } = ramps;

const cx = 375;
/** Where the floor begins, and the door ends. */
const floorY = 1025;
const door = `M138 ${floorY + 4}V566L218 486H532L612 566V${floorY + 4}z`;

/** A fir under its load. */
const fir = (x: number, y: number, scale: number) =>
  put(
    `translate(${x} ${y}) scale(${scale})`,
    box(-4, -16, 8, 18, 1, "#2a2440"),
    [0, 1, 2, 3]
      .map((i) => {
        const [w, top] = [46 - i * 9, -14 - i * 30];
        return (
          shape(
            `M0 ${top - 46}L${w} ${top}Q0 ${top + 12} ${-w} ${top}z`,
            lit("#4d6f9c", "#29436f", "#1b2c52"),
          ) +
          shape(
            `M0 ${top - 46}L${w * 0.72} ${top - 14}Q${w * 0.4} ${top - 4} ${w * 0.2} ${top - 16}Q0 ${top - 2} ${-w * 0.3} ${top - 16}Q${-w * 0.6} ${top - 4} ${-w * 0.8} ${top - 10}z`,
            lit("#ffffff", "#cfe0fb"),
          )
        );
      })
      .join(""),
  );

/** Steps that grow towards the door, left and right in turn. */
const footprints = () =>
  Array.from({ length: 11 }, (_, i) => {
    const t = (i / 10) ** 1.7;
    const [x, y, size] = [
      452 - 78 * t + Math.sin(i * 0.8) * 26 * (1 - t) + (i % 2 ? 9 : -9) * (0.3 + t),
      846 + t * 166,
      0.3 + t * 0.9,
    ];
    return (
      oval(x, y, 11 * size, 6.5 * size, "#6f8fc6", 'opacity=".75"') +
      oval(x + 1.5 * size, y + 2.5 * size, 9 * size, 4 * size, "#e6f0ff", 'opacity=".7"')
    );
  }).join("");

function outside(): string {
  const ground = 838;
  const warm = (x: number, y: number, r: number) =>
    disc(x, y, r, glow("#ffd58ab0", "#ffb45a48@45", "#ffb45a00"));
  return [
    box(100, 460, 560, 600, 0, down("#15235a", "#2d4a94@35", "#7d9bd6@60", "#c9d6f4@66")),
    disc(262, 606, 150, glow("#eaf1ffb8", "#c6d8ff40@45", "#c6d8ff00")),
    disc(262, 606, 33, round("#ffffff", "#f3f1e4", "#cdd6ea")),
    hills(790, 170, "#5f7fc0", "snow-far"),
    hills(822, 110, "#8ea9dc", "snow-near"),
    put(
      `translate(508 ${ground}) scale(.9)`,
      atHour(facade(0, 0, 170, 2, ramps.night, moods.night), nightfall),
    ),
    warm(500, 790, 130),
    fir(176, ground + 10, 1.05),
    fir(232, ground + 2, 0.72),
    fir(596, ground + 14, 1.15),
    fir(398, ground, 0.5),
    shape(
      `M100 ${ground + 4}Q220 ${ground - 12} 330 ${ground + 2}T660 ${ground - 4}V${floorY + 10}H100z`,
      down("#e9f1ff", "#b9cdf2@45", "#8fabdf"),
    ),
    shape(`M100 900Q260 868 420 902T660 884V930Q520 900 380 932T100 930z`, "#ffffff", 'opacity=".5"'),
    footprints(),
    put(`translate(208 968) scale(2.3)`, lampPost()),
    warm(236, 882, 120),
    plumBranch(628, 528, 0.95),
  ].join("");
}

/** Near flakes are large and soft. */
function snowfall(): string {
  const roll = dice("snowfall");
  return Array.from({ length: 150 }, () => {
    const size = 1.2 + roll() ** 4 * 5;
    const [x, y] = [130 + roll() * 490, 490 + roll() * 530];
    return disc(x, y, size, "#ffffff", size > 4 ? `opacity=".55" ${blur(2)}` : 'opacity=".85"');
  }).join("");
}

function wall(): string {
  const hole = `M0 380H${W}V${floorY}H0z${door}`;
  const panel = (x: number) => {
    const bars =
      [1, 2, 3].map((i) => `M${x + i * 27} 560V960`).join("") +
      [620, 690, 760, 830, 900].map((y) => `M${x} ${y}h108`).join("");
    return (
      box(x - 6, 552, 120, 416, 4, lit(wood[0], wood[1], wood[2]), edge(2.4)) +
      box(x, 560, 108, 400, 2, down("#ffe9ab", "#f3b558@70", "#d98a3c")) +
      line(bars, wood[2], 5) +
      line(bars, wood[0], 1.4, 'opacity=".8" transform="translate(-1.4 -1)"')
    );
  };
  return [
    `<path d="${hole}" fill-rule="evenodd" fill="${down("#5a2f22", "#6e3a28@40", "#4a241a")}"/>`,
    disc(50, 620, 300, glow("#ffb45a70", "#ffb45a00")),
    disc(700, 620, 300, glow("#ffb45a70", "#ffb45a00")),
    panel(-18),
    panel(660),
    `<path d="${door}" fill="none" stroke="#1a0a08" stroke-width="46" opacity=".5" ${blur(7)}/>`,
    `<path d="${door}" fill="none" stroke="${wood[3]}" stroke-width="38"/>`,
    `<path d="${door}" fill="none" stroke="#a35f38" stroke-width="32"/>`,
    `<path d="${door}" fill="none" stroke="${wood[1]}" stroke-width="22"/>`,
    `<path d="${door}" fill="none" stroke="${gold[2]}" stroke-width="7"/>`,
    `<path d="${door}" fill="none" stroke="${gold[0]}" stroke-width="2.4"/>`,
  ].join("");
}

function ceiling(): string {
  const rafters = Array.from({ length: 13 }, (_, i) =>
    box(i * 62 - 10, 0, 24, 330, 0, lit("#4a2416", "#2b120c"), 'stroke="#160a07" stroke-width="2"'),
  ).join("");
  const fret = Array.from({ length: 13 }, (_, i) => `M${i * 60} 352h42v-18h-26v9h13`).join("");
  return [
    box(0, 0, W, 330, 0, down("#1a0b07", "#2e150d")),
    rafters,
    box(0, 0, W, 330, 0, down("#0d0504", "#0d050480@60", "#0d050400")),
    box(0, 318, W, 62, 0, down(cinnabar[2], "#6e1416", "#3c0b0d"), 'stroke="#1d0a07" stroke-width="3"'),
    line(fret, gold[1], 3, 'opacity=".85"'),
    box(0, 318, W, 5, 0, gold[1]),
    box(0, 374, W, 7, 0, lit(gold[1], gold[2])),
    box(0, 381, W, 40, 0, down("#14060490", "#14060400")),
  ].join("");
}

/** Boards, the night's light on them, and a carpet towards whoever comes in. */
function ground(): string {
  const depth = H - floorY;
  const seams = Array.from(
    { length: 17 },
    (_, i) => `M${cx + (i - 8) * 68} ${floorY}L${cx + (i - 8) * 250} ${H}`,
  ).join("");
  const carpet = (half: number, fill: string) =>
    shape(`M${cx - half} ${floorY + 12}H${cx + half}L${cx + half * 1.9} ${H}H${cx - half * 1.9}z`, fill);
  return [
    box(0, floorY, W, depth, 0, down("#8f5633", "#5e3422@20", "#2c130c")),
    line(seams, "#1f0f0a", 2.2, 'opacity=".5"'),
    shape(`M150 ${floorY}H600L760 ${H}H-10z`, down("#bcd2ff90", "#bcd2ff30@30", "#bcd2ff00")),
    carpet(176, lit(gold[0], gold[1], gold[2])),
    carpet(166, down("#e2573f", cinnabar[2], cinnabar[3])),
    carpet(142, "none"),
    line(
      `M${cx - 142} ${floorY + 12}L${cx - 270} ${H}M${cx + 142} ${floorY + 12}L${cx + 270} ${H}`,
      gold[1],
      3,
    ),
    // snow that has blown in, and the threshold
    box(120, floorY - 6, 510, 20, 3, lit("#c98a52", wood[1], wood[2]), edge(2.4)),
    shape(
      `M150 ${floorY - 5}Q200 ${floorY - 24} 262 ${floorY - 6}zM520 ${floorY - 5}Q570 ${floorY - 20} 606 ${floorY - 5}z`,
      lit("#ffffff", "#c9d9f6"),
    ),
    oval(cx, floorY + 58, 200, 40, glow("#fff3d0a0", "#ffdc9000")),
  ].join("");
}

/** Coals at the left, tea at the right: one has waited. */
function things(): string {
  const brazier = put(
    "translate(74 1120)",
    oval(16, 6, 78, 16, "#0b0504", `opacity=".55" ${blur(5)}`),
    disc(0, -78, 130, glow("#ff9a3a90", "#ff7a2a00")),
    [-40, 0, 40].map((x) => box(x - 5, -34, 10, 38, 3, lit(clay[1], clay[3]), edge(2.2))).join(""),
    shape("M-62 -84H62Q56 -28 0 -26Q-56 -28 -62 -84z", lit(clay[0], `${clay[1]}@30`, clay[3]), edge(2.6)),
    oval(0, -84, 62, 15, lit("#5a2a18", "#2b120c"), edge(2.6)),
    [-34, -12, 10, 32, -22, 20]
      .map((x, i) => oval(x, -87 + (i > 3 ? 5 : 0), 13, 7, round("#fff0b0", "#ff9a3a", "#a82a14")))
      .join(""),
    line("M-46 -62Q0 -48 46 -62", gold[1], 3),
  );
  const table = put(
    "translate(680 1120)",
    oval(14, 6, 84, 16, "#0b0504", `opacity=".5" ${blur(5)}`),
    [-50, 44].map((x) => box(x, -70, 10, 74, 3, lit(wood[0], wood[2]), edge(2.4))).join(""),
    box(-68, -84, 136, 17, 4, lit("#c98a52", wood[1], wood[2]), edge(2.6)),
    put("translate(-52 -182) scale(1.02)", motifs.teapot(ramps.jade)),
  );
  return brazier + table;
}

export const snowGate = () =>
  [
    box(0, 0, W, H, 0, "#1d0c08"),
    clipped("door", `<path d="${door}"/>`, outside(), snowfall()),
    wall(),
    ceiling(),
    lanternBig(76, 372, 1.25, 40),
    lanternBig(674, 372, 1.25, 40),
    ground(),
    things(),
    dust("snow-gate", 60, 480, 630, 620, 26),
    box(0, 0, 110, H, 0, across("#0a050480", "#0a050400")),
    box(W - 110, 0, 110, H, 0, across("#0a050400", "#0a050480")),
    box(0, 1200, W, H - 1200, 0, down("#0a050400", "#0a0504d0@60", "#0a0504")),
  ].join("");
