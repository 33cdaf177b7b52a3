// The way of the hunters, seen from above the clouds: over the sand, through the forest, up to the ice.
import { boulder, sandstone } from "../boulders";
import { blur, box, dice, disc, down, glow, line, lit, mix, oval, put, shape } from "../draw";
import { type Point, points, smooth, tube } from "../people/curves";
import { dust, H, W } from "./common";

/** Where one country ends and the next begins. */
const [SNOW, WOODS] = [520, 1010];

const mountain = (x: number, foot: number, half: number, high: number) => {
  const top = foot - high;
  return (
    shape(
      `M${x - half} ${foot}L${x - half * 0.34} ${foot - high * 0.66}L${x} ${top}L${x + half * 0.4} ${foot - high * 0.6}L${x + half} ${foot}z`,
      down("#ffffff", "#c4dff2@40", "#7aa8d0"),
      'stroke="#2f5a8a" stroke-width="3" stroke-linejoin="round"',
    ) +
    shape(
      `M${x} ${top}L${x + half * 0.4} ${foot - high * 0.6}L${x + half} ${foot}H${x + half * 0.16}L${x + half * 0.2} ${foot - high * 0.5}z`,
      "#3a6aa0",
      'opacity=".32"',
    )
  );
};

const treetop = (x: number, y: number, r: number, share: number) => {
  const colour = mix("#7fc25a", "#2f7a4a", share);
  return (
    oval(x + 5, y + r * 0.5, r * 1.02, r * 0.72, "#123a2a", 'opacity=".35"') +
    shape(
      `M${x - r} ${y + r * 0.4}Q${x - r * 1.1} ${y - r * 0.7} ${x} ${y - r}Q${x + r * 1.1} ${y - r * 0.7} ${x + r} ${y + r * 0.4}Q${x} ${y + r * 0.9} ${x - r} ${y + r * 0.4}z`,
      lit(mix(colour, "#f0ffa0", 0.45), colour, mix(colour, "#0a3a3a", 0.5)),
      'stroke="#1c4a36" stroke-width="2.6"',
    ) +
    line(`M${x - r * 0.5} ${y - r * 0.3}q${r * 0.3} ${-r * 0.3} ${r * 0.6} 0`, "#e4f8a0", 3, 'opacity=".7"')
  );
};

function woods(): string {
  const roll = dice("woods");
  return Array.from(
    { length: 120 },
    () => [roll() * W, SNOW + 30 + roll() * (WOODS - SNOW - 30), roll()] as const,
  )
    .toSorted((a, b) => a[1] - b[1])
    .map(([x, y, share]) => treetop(x, y, 26 + share * 16, share))
    .join("");
}

const edgeOf = (y: number, seed: string) => {
  const roll = dice(seed);
  return Array.from({ length: 9 }, (_, i): Point => [-40 + i * 104, y + (roll() - 0.5) * 70]);
};
const below = (y: number, seed: string, fill: string) =>
  shape(smooth([...edgeOf(y, seed), [W + 60, H + 40], [-60, H + 40]]), fill);

/** From camp to camp, and narrower the further away it is. */
const road = () => {
  const way = points("400,1700 330,1420 200,1190 330,1030 560,850 590,700 430,580 250,510 210,440");
  const broad = (width: number) =>
    tube(
      way,
      [60, 44, 34, 28, 22, 18, 14, 10].map((half) => (half * width) / 100),
      8,
    );
  return (
    shape(broad(100), "#4a2a18", 'opacity=".35"') +
    shape(broad(84), "#fff0c4") +
    shape(broad(64), down("#f4dca8", "#e8c07a", "#c88a4a")) +
    line(smooth(way, false), "#a8743c", 4, 'stroke-dasharray="3 24" opacity=".8"')
  );
};

const cloud = (x: number, y: number, scale: number, opacity: number) =>
  put(
    `translate(${x} ${y}) scale(${scale})`,
    shape(
      "M-150 30C-190 -10 -130 -50 -90 -30C-70 -84 10 -90 34 -46C70 -80 140 -50 126 -8C176 -8 180 40 140 40z",
      down("#ffffff", "#dcecf8"),
      `opacity="${opacity}" ${blur(2)}`,
    ),
  );

export const wilds = (): string =>
  [
    box(0, 0, W, H, 0, down("#27508e", "#6aa2d0@10", "#dff2fb@24", "#eef8fd")),
    disc(560, 170, 200, glow("#fffbe0", "#fff3c080@50", "#fff3c000")),
    mountain(610, 470, 200, 300),
    mountain(90, 480, 190, 330),
    mountain(340, 480, 150, 210),
    mountain(470, 486, 120, 150),
    mountain(214, 490, 110, 140),
    below(470, "snow", down("#ffffff", "#d4e6f6@8", "#b8d4ec")),
    below(SNOW, "woods", down("#a8d46a", "#5a9a4a@20", "#2f6a42")),
    woods(),
    below(WOODS, "sand", down("#ffe9a8", "#f0bd6a@30", "#b8703c@70", "#5a2f20")),
    road(),
    boulder(points("40,1270 110,1230 180,1262 176,1326 60,1336"), sandstone, { size: 10 }),
    boulder(points("590,1140 650,1100 716,1136 710,1190 600,1196"), sandstone, { size: 10 }),
    boulder(points("560,1440 650,1400 740,1450 720,1520 580,1526"), sandstone, { size: 12 }),
    cloud(90, 610, 1, 0.9),
    cloud(690, 560, 0.9, 0.85),
    cloud(690, 1010, 0.9, 0.8),
    cloud(60, 1060, 0.8, 0.7),
    `<g style="mix-blend-mode:soft-light">${box(0, 0, W, H, 0, lit("#fffbd0a0", "#ffffff10@45", "#1a1a5ab0"))}</g>`,
    box(0, 0, W, 200, 0, down("#0c1a44b0", "#0c1a4400")),
    dust("wilds", 0, 200, W, 1100, 40),
  ].join("");
