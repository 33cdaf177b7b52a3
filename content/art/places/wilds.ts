// The way of the hunters, seen from above the clouds: over the sand, through the forest, up to the ice. Whoever built
// here long ago has left something in each country.
import { sandstone, slate, stoneEdge } from "../boulders";
import { blur, box, dice, disc, down, glow, line, lit, oval, pick, put, shape } from "../draw";
import { type Ramp, ramps } from "../look";
import { type Point, points, sample, smooth, tube } from "../people/curves";
import { form } from "../people/light";
import { ginkgo, pine, rock, tree } from "../town/props";
import { poplar } from "./canyon";
import { dust, H, W } from "./common";
import { fir } from "./glacier";
import { peak } from "./peaks";

const { leaf, clay, gold } = ramps;
const maple: Ramp = ["#ffc08a", "#e8663a", "#b03a2a", "#6a1f22"];
const deepLeaf: Ramp = ["#b8e080", "#5fa84c", "#2f7442", "#1a4632"];

const mountains = () =>
  [
    peak(455, 250, 520, 190, 0.1),
    peak(40, 210, 540, 210, 0.25),
    peak(730, 190, 540, 230, 0.3),
    peak(330, 330, 560, 150, 0.45),
    peak(590, 300, 570, 170, 0.55),
    peak(130, 380, 600, 150, 0.8),
  ].join("");

const water = points("540,566 512,604 420,660 300,690 190,760 250,850 430,905 600,960 690,1030 640,1110");
const way = points("470,1700 400,1420 230,1240 250,1090 420,920 560,830 600,720 500,640 330,592 226,548");

/** From the ice through the woods to a lake in the sand. */
const stream = () => {
  const bed = (more: number) =>
    tube(
      water,
      [1, 10, 16, 19, 23, 27, 34].map((half) => half + more),
      8,
    );
  const lake = "M470 1130C490 1076 600 1064 680 1074C760 1080 800 1120 770 1164C730 1210 520 1206 470 1130z";
  const gleams =
    "M520 1122h54M600 1146h80M560 1168h40M650 1104h44M300 694l-40 18M214 770l-8 30M300 872l44 14M500 926l52 14";
  const blue = down("#e6fbff", "#8fd4e8@30", "#3f94bc");
  const rim = 'stroke="#2a6a86" stroke-width="4"';
  return [
    shape(bed(8), "#f2e2a4"),
    shape(lake, "#f8e8b0", 'stroke="#f8e8b0" stroke-width="20"'),
    shape(bed(0), blue, rim),
    shape(lake, "#3f94bc", rim),
    shape(bed(0), blue),
    shape(lake, down("#5fb4cf00", "#4aa6c4@40", "#2a7298")),
    line(gleams, "#f2feff", 3, 'opacity=".75"'),
  ].join("");
};

const banks = sample(water, 9);
const ruts = sample(way, 9);
/** Whether nothing grows at a place. */
const isBare = (x: number, y: number) =>
  banks.some((at) => Math.hypot(at[0] - x, (at[1] - y + 16) * 1.3) < 40) ||
  ruts.some((at) => Math.hypot(at[0] - x, (at[1] - y + 12) * 1.3) < 34);

/** Groves of one kind beside each other, firs where it is cold. */
function woods(): string {
  const groves = [
    [tree(leaf, "oak"), tree(deepLeaf, "elm"), tree(deepLeaf, "lime")],
    [pine(), pine(), tree(deepLeaf, "beech")],
    [ginkgo(), ginkgo(), tree(leaf, "ash")],
    [tree(deepLeaf, "camphor"), tree(leaf, "lime")],
    [tree(maple, "maple"), tree(maple, "maple 2"), tree(leaf, "elm")],
  ];
  const roll = dice("old woods");
  const stems: (readonly [number, string])[] = [];
  for (let y = 590; y < 1010; y += 13 + (y - 590) * 0.03)
    for (let x = -30 + roll() * 30; x < W + 30; x += 34 + (y - 590) * 0.04 + roll() * 26) {
      const foot = y + (roll() - 0.5) * 30;
      if (isBare(x, foot) || foot > 996 + 16 * Math.sin(x / 70) - roll() * 20) continue;
      const cold = foot < 640 + roll() * 60;
      const grove =
        groves[Math.floor(2.5 + 2.4 * Math.sin(x / 120 + foot / 46) * Math.cos(foot / 70 - x / 190))];
      const size = 0.66 + (foot - 590) / 640 + roll() * 0.2;
      const drawn = cold ? put("scale(.5)", fir()) : pick(grove ?? [], roll());
      stems.push([
        foot,
        put(`translate(${x.toFixed(0)} ${foot.toFixed(0)}) scale(${size.toFixed(2)})`, drawn),
      ]);
    }
  stems.push([868, pagoda(96, 868, 0.86, -3, slate, 4)]);
  return stems
    .toSorted((a, b) => a[0] - b[0])
    .map(([, drawn]) => drawn)
    .join("");
}

const edge = (y: number, seed: string, rough = 60) => {
  const roll = dice(seed);
  return Array.from({ length: 9 }, (_, i): Point => [-40 + i * 104, y + (roll() - 0.5) * rough]);
};
const below = (y: number, seed: string, fill: string, rough?: number) =>
  shape(smooth([...edge(y, seed, rough), [W + 60, H + 40], [-60, H + 40]]), fill);

/** A dune with a sharp crest: light to windward, shade to leeward. */
const dune = (x: number, y: number, w: number, h: number) =>
  shape(
    `M${x - w} ${y + h}Q${x - w * 0.4} ${y + h * 0.5} ${x} ${y}Q${x + w * 0.5} ${y + h * 0.3} ${x + w} ${y + h}z`,
    down("#fff2bc", "#f6cc7c@60", "#f0bd6a00"),
  ) +
  shape(
    `M${x} ${y}Q${x + w * 0.5} ${y + h * 0.3} ${x + w} ${y + h}H${x + w * 0.1}Q${x + w * 0.3} ${y + h * 0.5} ${x} ${y}z`,
    down("#c47a3e", "#d8924c@50", "#e0a05a00"),
    'opacity=".75"',
  );

const sand = () => {
  const roll = dice("ripples");
  const ripples = Array.from({ length: 46 }, () => {
    const [x, y] = [roll() * W, 1060 + roll() * 420];
    return `M${x} ${y}q12 -7 24 0t24 0`;
  }).join("");
  return [
    below(985, "sand", down("#ffefb4", "#f6cd80@22", "#dc9a54@60", "#8a5030"), 40),
    dune(120, 1080, 230, 110),
    dune(430, 1190, 260, 120),
    dune(700, 1230, 240, 130),
    dune(150, 1300, 280, 150),
    dune(610, 1390, 330, 170),
    line(ripples, "#b8743e", 2.4, 'opacity=".35"'),
  ].join("");
};

/** The bones of something that was larger than a house. */
const bones = (x: number, y: number, scale: number) => {
  const rib = (i: number) => {
    const [foot, high] = [i * 34, 96 - Math.abs(i - 2) * 16];
    const way = points(
      `${foot},6 ${foot - 22},${-high * 0.5} ${foot - 4},${-high} ${foot + 26},${-high - 12}`,
    );
    return shape(tube(way, [9, 8, 6, 2], 6), lit("#fffdf0", "#f0e0bc@50", "#c49a6c"), stoneEdge(2.4));
  };
  return put(
    `translate(${x} ${y}) scale(${scale})`,
    oval(80, 10, 150, 18, "#8a4a26", 'opacity=".35"'),
    ...[0, 1, 2, 3, 4].map(rib),
    shape(
      "M196 8Q190 -40 226 -54Q270 -62 292 -30L326 -14Q334 2 312 8z",
      lit("#fffdf0", "#f0e0bc@50", "#c49a6c"),
      stoneEdge(2.6),
    ),
    shape("M232 -34q16 -10 24 4q-8 16 -22 10z", "#5a3428"),
    line("M276 -2l6 10M290 -2l6 10M304 0l5 8", "#a07a5a", 3),
    shape("M-30 12Q60 -8 160 8T340 12Q160 30 -30 12z", "#f4c678"),
  );
};

/** The tracks of something with claws. */
const tracks = (way: string, size: number) =>
  points(way)
    .map(([x, y], i) =>
      put(
        `translate(${x + (i % 2 ? 9 : -9) * size} ${y}) scale(${size})`,
        oval(0, 0, 8, 6, "#a8642e"),
        [-7, 0, 7].map((dx) => oval(dx, -9 + Math.abs(dx) * 0.3, 2.6, 3.6, "#a8642e")).join(""),
      ),
    )
    .join("");

/** A tower of stone that nobody has climbed for a thousand years. */
const pagoda = (x: number, y: number, scale: number, turn: number, ramp: Ramp, storeys: number) => {
  const storey = (i: number) => {
    const [foot, half] = [-i * 62, 44 - i * 7];
    return [
      shape(
        `M${-half} ${foot}L${4 - half} ${foot - 46}H${half - 4}L${half} ${foot}z`,
        lit(ramp[0], `${ramp[1]}@40`, ramp[2]),
        stoneEdge(2.6),
      ),
      shape(`M-9 ${foot}v-22a9 11 0 0 1 18 0v22z`, "#3a2a2c"),
      shape(
        `M${-half - 22} ${foot - 44}Q${-half} ${foot - 48} ${-half * 0.7} ${foot - 66}H${half * 0.7}Q${half} ${foot - 48} ${half + 22} ${foot - 44}Q0 ${foot - 32} ${-half - 22} ${foot - 44}z`,
        lit(ramp[1], `${ramp[2]}@50`, ramp[3]),
        stoneEdge(2.6),
      ),
    ].join("");
  };
  const top = -storeys * 62;
  return put(
    `translate(${x} ${y}) rotate(${turn}) scale(${scale})`,
    form(
      7,
      Array.from({ length: storeys }, (_, i) => storey(i)).join("") +
        shape(
          `M-9 ${top}Q-12 ${top - 20} 0 ${top - 44}Q12 ${top - 20} 9 ${top}z`,
          lit(...gold),
          stoneEdge(2.4),
        ),
    ),
  );
};

/** From camp to camp, and narrower the further away it is. */
const road = () => {
  const broad = (width: number) =>
    tube(
      way,
      [54, 42, 34, 27, 21, 17, 13, 8].map((half) => (half * width) / 100),
      8,
    );
  return (
    shape(broad(100), "#5a3018", 'opacity=".3"') +
    shape(broad(86), "#fff0c4") +
    shape(broad(68), down("#fdf2d2", "#f0d096@40", "#d29a58")) +
    line(smooth(way, false), "#a8743c", 3.4, 'stroke-dasharray="3 22" opacity=".8"')
  );
};

/** Where the road crosses the water. */
const bridge = () =>
  put(
    "translate(434 909) rotate(-39)",
    shape("M-52 -23Q0 -30 52 -23V23Q0 16 -52 23z", lit(clay[0], clay[1], clay[2]), stoneEdge(2.4)),
    line("M-39 -23V21M-26 -24V20M-13 -25V19M0 -26V18M13 -25V19M26 -24V20M39 -23V21", clay[3], 2),
    ...[-25, 23].map(
      (y) =>
        line(`M-56 ${y}Q0 ${y - 8} 56 ${y}`, clay[3], 8) +
        line(`M-56 ${y - 1}Q0 ${y - 9} 56 ${y - 1}`, clay[0], 4),
    ),
  );

const cloud = (x: number, y: number, scale: number, opacity: number) =>
  put(
    `translate(${x} ${y}) scale(${scale})`,
    shape(
      "M-170 20C-190 -8 -140 -36 -104 -22C-84 -66 -6 -72 20 -36C56 -66 118 -40 116 -8C160 -12 182 16 160 26C100 44 -110 46 -170 20z",
      down("#ffffff", "#ffffff@40", "#d4e6f800"),
      `opacity="${opacity}" ${blur(3)}`,
    ),
  );

export const wilds = (): string =>
  [
    box(0, 0, W, H, 0, down("#2a5a9e", "#6fb0dc@12", "#cfeefa@24", "#fff6d8@34", "#fff6d8")),
    disc(236, 300, 300, glow("#fffdf0", "#fff3c0a0@40", "#fff3c000")),
    mountains(),
    below(560, "snow", down("#ffffff", "#e4f1fb@4", "#bcd8ee"), 30),
    below(606, "woods", down("#8cc06a", "#4f9048@14", "#2f6a42@30", "#2f6a42"), 30),
    sand(),
    stream(),
    road(),
    woods(),
    bridge(),
    put("translate(542 576) scale(1.1)", rock("spring")),
    put("translate(96 838)", tree(deepLeaf, "elm")),
    poplar(470, 1110, 0.5),
    poplar(724, 1216, 0.62),
    poplar(520, 1226, 0.44),
    pagoda(620, 1330, 0.9, 8, sandstone, 2),
    shape(
      "M480 1330Q560 1292 620 1306T790 1290V1360Q620 1400 480 1330z",
      down("#ffe2a0", "#ecb76c@50", "#e2a45c00"),
    ),
    bones(20, 1310, 0.62),
    tracks("420,1330 436,1300 452,1274 462,1246 470,1218", 0.9),
    cloud(40, 590, 0.9, 0.9),
    cloud(700, 574, 0.8, 0.85),
    `<g style="mix-blend-mode:soft-light">${box(0, 0, W, H, 0, lit("#fffbd0b0", "#ffffff10@45", "#2a1a5ab0"))}</g>`,
    box(0, 0, W, 200, 0, down("#0c1a44a0", "#0c1a4400")),
    dust("wilds", 0, 200, W, 1100, 34),
  ].join("");
