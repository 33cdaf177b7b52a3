// The pavilion of the heroes: from its dark inside one looks through a round gate over the lake.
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
import { atHour, lamplight, nightfall } from "../hour";
import { ramps } from "../look";
import { motifs } from "../motifs";
import { facade, hills } from "../scenes/layers";
import { boat, pine } from "../town/props";
import { dust, H, plumBranch, W } from "./common";

const { gold, cinnabar, wood, jade, rose, sky } = ramps;

const cx = 375;
const cy = 582;
const r = 238;
const floorY = 880;

const mood = { sky: [], sun: "#fff6d6", far: "#9fc4bf", near: "#5b8f7c", haze: "#fdf1d4" };

/** What lies outside, light and soft. */
function view(): string {
  const water = 742;
  const roll = dice("view");
  const ripples = Array.from({ length: 60 }, () => {
    const t = roll() ** 1.3;
    const x = 110 + roll() * 540;
    return `M${x} ${water + 8 + t * 120}h${10 + t * 46}`;
  }).join("");
  const gleams = Array.from({ length: 26 }, () => {
    const t = roll();
    return `M${262 - 34 - t * 30 + roll() * (50 + t * 60)} ${water + 5 + t * 110}h${8 + t * 34}`;
  }).join("");
  return [
    box(
      90,
      300,
      570,
      600,
      0,
      down("#3d8fb0", "#4fa3bd@12", "#a9d8d2@40", "#ffebb8@62", "#ffcf8e@76", "#f7d9a6"),
    ),
    disc(258, 452, 210, glow("#fff6d0e0", "#ffe9ac70@40", "#ffe9ac00")),
    disc(258, 452, 38, "#fffdf0"),
    Array.from({ length: 9 }, (_, i) =>
      put(`rotate(${-62 + i * 15} 258 452)`, shape("M258 452L240 1000H276z", "#fff6cc", 'opacity=".13"')),
    ).join(""),
    // clouds: long and thin
    [
      [150, 520, 150],
      [430, 440, 190],
      [505, 505, 130],
    ]
      .map(([x = 0, y = 0, w = 0]) =>
        shape(
          `M${x} ${y}q${w * 0.16} -13 ${w * 0.36} -6q${w * 0.14} -12 ${w * 0.3} 0q${w * 0.2} -4 ${w * 0.34} 6z`,
          "#ffffff",
          'opacity=".62"',
        ),
      )
      .join(""),
    hills(700, 230, "#93c2c4", "far1"),
    hills(728, 150, "#64a0a2", "far2"),
    box(90, 640, 570, 110, 0, down("#fff2d000", "#fff2d0c8@70", "#fff2d000")),
    // the other shore
    put("translate(505 744) scale(.78)", facade(0, 0, 120, 3, ramps.jade, mood, 0.42)),
    put("translate(596 746) scale(.7)", facade(0, 0, 150, 1, ramps.clay, mood, 0.4)),
    put("translate(168 746) scale(.66)", facade(0, 0, 170, 2, ramps.night, mood, 0.45)),
    shape("M90 748Q150 730 215 742Q250 735 300 745H660V752H90z", "#7fae9d"),
    [
      [128, 744, 0.8],
      [232, 746, 0.62],
      [548, 746, 0.75],
      [450, 747, 0.5],
      [640, 744, 0.9],
    ]
      .map(([x, y, s]) => put(`translate(${x} ${y}) scale(${s})`, `<g opacity=".72">${pine()}</g>`))
      .join(""),
    box(90, water, 570, 140, 0, down("#fbe3ae", "#8fc6c4@30", "#3f8c9a")),
    line(ripples, "#ffffff", 2, 'opacity=".42"'),
    line(gleams, "#fffbe0", 3, 'opacity=".9"'),
    put("translate(520 800) scale(1.0)", boat()),
    oval(cx, 600, 190, 300, glow("#fffdf090", "#fff6d048@55", "#fff6d000")),
    // cranes
    [
      [452, 398, 1],
      [492, 420, 0.75],
      [420, 424, 0.6],
    ]
      .map(([x, y, s]) =>
        put(
          `translate(${x} ${y}) scale(${s})`,
          shape("M-26 -8Q-12 -12 0 0Q14 -14 30 -10Q14 -6 4 6L-2 5Q-10 -4 -26 -8z", "#ffffff") +
            line("M0 4L-12 10", "#33424a", 1.6),
        ),
      )
      .join(""),
    // balustrade of white stone, the last thing before the gate
    box(90, 836, 570, 9, 3, lit("#ffffff", "#e7dfcf"), 'stroke="#8d8f88" stroke-width="1.6"'),
    box(90, 845, 570, 40, 0, down("#d8d6c8", "#b9c0b8"), 'stroke="#8d8f88" stroke-width="1.6"'),
    Array.from({ length: 7 }, (_, i) => {
      const x = 108 + i * 89;
      return (
        box(x + 14, 852, 61, 26, 6, down("#9fb0ac", "#c3cbc3"), 'stroke="#8d8f88" stroke-width="1.2"') +
        box(
          x - 8,
          820,
          16,
          66,
          3,
          lit("#ffffff", "#e9e3d5", "#a9aea6"),
          'stroke="#7f827c" stroke-width="1.6"',
        ) +
        oval(x, 818, 9, 11, round("#ffffff", "#e9e3d5", "#a3a8a0"), 'stroke="#7f827c" stroke-width="1.6"')
      );
    }).join(""),
    plumBranch(600, 352, 1.05),
  ].join("");
}

function wall(): string {
  const lattice = Array.from({ length: 8 * 9 }, (_, i) => {
    const [x, y] = [(i % 8) * 100 + (Math.floor(i / 8) % 2) * 50 - 10, 262 + Math.floor(i / 8) * 58];
    return `M${x - 50} ${y}q25 -29 50 -29t50 29q-25 29 -50 29t-50 -29`;
  }).join("");
  const hole = `M0 250H${W}V${floorY}H0zM${cx - r} ${cy}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0z`;
  return (
    `<path d="${hole}" fill-rule="evenodd" fill="${down("#1b4450", "#21525c@40", "#183c47")}"/>` +
    `<clipPath id="wall"><path d="${hole}" clip-rule="evenodd"/></clipPath><g clip-path="url(#wall)">` +
    line(lattice, "#5f9c9c", 1.6, 'opacity=".2"') +
    // lamps from inside, day from outside
    disc(60, 330, 250, glow("#ffb45a66", "#ffb45a00")) +
    disc(690, 330, 250, glow("#ffb45a55", "#ffb45a00")) +
    disc(cx, cy, 400, glow("#fff2c800", "#fff2c800@62", "#ffeab04c@66", "#ffeab000")) +
    "</g>" +
    // wainscot
    box(0, 806, W, 74, 0, down(wood[1], wood[2], wood[3])) +
    box(0, 803, W, 5, 0, gold[2]) +
    [0, 1, 2, 3, 4, 5, 6]
      .map((i) =>
        box(
          i * 110 - 6,
          818,
          98,
          50,
          4,
          down("#3a1a12", "#5a2d1b"),
          `stroke="${gold[3]}" stroke-width="1.6"`,
        ),
      )
      .join("")
  );
}

const ring = (radius: number, colour: string, width: number, more = "") =>
  disc(cx, cy, radius, "none", `stroke="${colour}" stroke-width="${width}" ${more}`);

function gate(): string {
  // The depth of the wall, seen where the light of the upper left falls on it.
  const reveal = `M${cx - r} ${cy}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0zM${cx - r + 2} ${cy - 5}a${r - 7} ${r - 7} 0 1 1 ${2 * r - 14} 0a${r - 7} ${r - 7} 0 1 1 ${-2 * r + 14} 0z`;
  const studs = Array.from({ length: 36 }, (_, i) => {
    const a = (i * 10 * Math.PI) / 180;
    return disc(
      cx + Math.cos(a) * (r + 15),
      cy + Math.sin(a) * (r + 15),
      i % 3 ? 2.6 : 5,
      i % 3 ? gold[1] : lit(gold[0], gold[2]),
      i % 3 ? "" : `stroke="${gold[3]}" stroke-width="1.2"`,
    );
  }).join("");
  return (
    ring(r + 20, "#06171c", 46, `opacity=".5" ${blur(7)}`) +
    `<path d="${reveal}" fill-rule="evenodd" fill="${lit("#3a2014", "#8a5a34@50", "#ffdc98")}"/>` +
    ring(r + 15, wood[3], 34) +
    ring(r + 15, lit(wood[0], `${wood[1]}@35`, wood[2]), 28) +
    ring(r + 15, wood[3], 13) +
    studs +
    ring(r + 28, gold[1], 2.6) +
    ring(r + 2, gold[1], 3) +
    ring(r + 25, gold[3], 1.2) +
    ring(r + 5, gold[3], 1.2)
  );
}

function ceiling(): string {
  const rafters = Array.from({ length: 16 }, (_, i) =>
    box(i * 50 - 12, 0, 22, 176, 0, lit("#3b1d14", "#24110c"), 'stroke="#160a07" stroke-width="2"'),
  ).join("");
  const bay = (x: number) =>
    shape(
      `M${x + 10} 213l34 -25h62l34 25l-34 25h-62z`,
      lit(jade[1], jade[2], jade[3]),
      `stroke="${gold[1]}" stroke-width="2.4"`,
    ) + put(`translate(${x + 52} 190) scale(.46)`, motifs.peony(gold));
  return (
    box(0, 0, W, 180, 0, down("#1d0d09", "#2b150e")) +
    rafters +
    box(0, 0, W, 180, 0, down("#0f0705", "#0f070590@60", "#0f070500")) +
    box(0, 172, W, 82, 0, down(cinnabar[2], cinnabar[3], "#3c0b0d"), 'stroke="#1d0a07" stroke-width="3"') +
    [-75, 75, 225, 375, 525, 675].map(bay).join("") +
    box(0, 172, W, 5, 0, gold[1]) +
    box(0, 247, W, 7, 0, lit(gold[1], gold[2])) +
    box(0, 254, W, 34, 0, down("#04101490", "#04101400"))
  );
}

function ground(): string {
  const depth = H - floorY;
  const seams = Array.from(
    { length: 19 },
    (_, i) => `M${cx + (i - 9) * 62} ${floorY}L${cx + (i - 9) * 250} ${H}`,
  ).join("");
  const courses = [0.035, 0.09, 0.17, 0.28, 0.43, 0.62, 0.85]
    .map((t) => `M0 ${floorY + depth * t}H${W}`)
    .join("");
  return (
    box(0, floorY, W, depth, 0, down("#8a5230", "#5b3220@16", "#341b14@40", "#1a0d0a")) +
    // the gate mirrored in the polish
    clipped(
      "floor",
      box(0, floorY, W, depth, 0, "#000"),
      oval(cx + 30, floorY + 26, 330, 120, glow("#ffe9b4c8", "#ffcf8660@50", "#ffcf8600")),
      shape(
        `M${cx - 150} ${floorY}H${cx + 160}L${cx + 330} ${floorY + 250}H${cx - 110}z`,
        down("#ffeec070", "#ffeec000"),
      ),
    ) +
    line(seams, "#1f0f0a", 2.2, 'opacity=".55"') +
    line(courses, "#1f0f0a", 1.8, 'opacity=".4"') +
    box(0, floorY, W, 9, 0, down("#1d0d08c0", "#1d0d0800"))
  );
}

/** The round carpet on which the hero stands. */
function dais(): string {
  const y = 952;
  return (
    oval(cx + 14, y + 30, 268, 50, "#0b0504", `opacity=".55" ${blur(9)}`) +
    shape(
      `M${cx - 250} ${y}V${y + 20}A250 52 0 0 0 ${cx + 250} ${y + 20}V${y}z`,
      across("#f4e6c6", "#cdb78d@50", "#7d674a"),
      edge(2),
    ) +
    Array.from({ length: 23 }, (_, i) => {
      const a = Math.PI * ((i + 0.5) / 23);
      const [x, dy] = [cx - Math.cos(a) * 250, Math.sin(a) * 52];
      return line(`M${x} ${y + dy + 2}v16`, "#6d5738", 1.5, 'opacity=".5"');
    }).join("") +
    oval(cx, y, 250, 52, lit("#fffaf0", "#ead9b6", "#b79c70"), edge(2)) +
    oval(cx, y, 224, 44, lit(gold[0], gold[1], gold[2]), `stroke="${gold[3]}" stroke-width="1.6"`) +
    oval(cx, y, 216, 42, lit("#e8604a", cinnabar[2], cinnabar[3])) +
    oval(cx, y, 190, 35, "none", `stroke="${gold[1]}" stroke-width="2"`) +
    oval(cx, y, 182, 33, "none", `stroke="${gold[2]}" stroke-width="1" stroke-dasharray="14 7"`) +
    oval(cx, y, 120, 20, "none", `stroke="${gold[1]}" stroke-width="1.6" opacity=".8"`)
  );
}

/** Rolled paintings in a jar; (x, y) is its mouth. */
const scrolls = (x: number, y: number) =>
  [
    [-26, 50, cinnabar],
    [23, 54, jade],
    [-8, 62, gold],
    [9, 46, rose],
  ]
    .map(([turn, length, ramp]) => {
      const [l, r] = [length as number, ramp as typeof gold];
      return put(
        `translate(${x} ${y}) rotate(${turn})`,
        box(-7, -l, 14, l + 8, 2, lit("#fffaf0", "#f0dcb4", "#b98f5e"), edge(2)),
        box(-8, -l * 0.62, 16, 10, 1, lit(r[0], r[1], r[2]), edge(1.4)),
        box(-4, -l - 10, 8, 11, 3, lit(wood[0], wood[2]), edge(1.8)),
        line(`M0 ${-l * 0.56}q8 10 4 22`, r[1], 2),
      );
    })
    .join("");

/** A stand with a vase, a stand with incense. */
function things(): string {
  const stand = (x: number, y: number, w: number, h: number) =>
    oval(x + 16, y + 4, w * 0.75, 13, "#0b0504", `opacity=".5" ${blur(4)}`) +
    [-1, 1]
      .map((s) =>
        shape(
          `M${x + s * w * 0.36} ${y - h}q${s * 14} ${h * 0.5} ${s * 4} ${h}h${-s * 9}q${s * 6} ${-h * 0.5} ${-s * 7} ${-h}z`,
          lit(wood[0], wood[1], wood[2]),
          edge(2.4),
        ),
      )
      .join("") +
    box(x - w / 2, y - h - 12, w, 15, 4, lit("#c98a52", wood[1], wood[2]), edge(2.6)) +
    box(x - w * 0.4, y - h * 0.42, w * 0.8, 7, 3, lit(wood[0], wood[2]), edge(2));
  return (
    stand(74, 1002, 100, 96) +
    scrolls(74, 818) +
    put("translate(26 796) scale(.96)", motifs.vase(sky)) +
    stand(682, 1002, 100, 92) +
    put("translate(630 796) scale(1.05)", motifs.incense(jade)) +
    shape(
      "M682 800C660 760 706 740 686 700C672 668 704 650 694 610",
      "none",
      `stroke="#fff6e0" stroke-width="7" stroke-linecap="round" opacity=".22" ${blur(4)}`,
    )
  );
}

/** Sunlight that falls in from the upper left. */
const sunbeam = () =>
  `<g style="mix-blend-mode:screen">${shape(`M${cx - 190} ${cy - 120}L${cx + 40} ${cy - 240}L${cx + 420} ${floorY + 190}H${cx - 60}z`, lit("#fff0c055", "#fff0c000"), blur(14))}</g>`;

const room = (light = "") =>
  [
    wall(),
    gate(),
    ceiling(),
    ground(),
    things(),
    dais(),
    light,
    dust("heroes", 130, 330, 560, 620, 46),
    box(0, 0, 120, H, 0, across("#0a0504a0", "#0a050400")),
    box(W - 120, 0, 120, H, 0, across("#0a050400", "#0a0504a0")),
    box(0, 1080, W, H - 1080, 0, down("#0a050400", "#0a0504e0@60", "#0a0504")),
  ].join("");

const pavilion = (outside: string, inside: string) =>
  put(
    "translate(0 145)",
    box(0, -150, W, 160, 0, "#120705"),
    clipped("gate", disc(cx, cy, r + 2, "#000"), outside),
    inside,
  );

export const moonGate = () => pavilion(view(), room(sunbeam()));

function moonAndStars(): string {
  const roll = dice("stars");
  const stars = Array.from({ length: 70 }, () => {
    const [x, y, size] = [150 + roll() * 450, 345 + roll() ** 1.4 * 170, 0.8 + roll() ** 4 * 2.4];
    return disc(x, y, size * 3, glow("#dfe9ff70", "#dfe9ff00")) + disc(x, y, size, "#fdfbff");
  });
  return disc(258, 452, 130, glow("#fff3c890", "#fff3c800")) + disc(258, 452, 38, "#fff8e0") + stars.join("");
}

/** The sky outside, the lamps inside. */
export const moonGateAtNight = () =>
  pavilion(atHour(view(), nightfall) + moonAndStars(), atHour(room(), lamplight));
