// A clearing in the old forest, in the forenoon: two trunks have grown together into a gate of light.
import { moss, stoneEdge } from "../boulders";
import { blur, box, dice, disc, down, glow, line, lit, mix, oval, put, shape } from "../draw";
import { type Ramp, ramps } from "../look";
import { brush, type Point, points, smooth, tube } from "../people/curves";
import { form } from "../people/light";
import { dust, H, W } from "./common";

const { leaf, rose, gold } = ramps;
const bark: Ramp = ["#d3a16c", "#8f5f3f", "#5d3a30", "#33201f"];
const far: Ramp = ["#d8f2a0", "#8fcf7a", "#5fae6a", "#4a9a62"];
const near: Ramp = ["#b5e070", "#5fa848", "#2f7a40", "#1c5236"];
const above: Ramp = ["#c8ec78", "#6fb84a", "#34803f", "#1c5236"];
const floor = 770;

/** Leaves in heaps: dark behind, light in front and above. */
function foliage(x: number, y: number, w: number, h: number, ramp: Ramp, count = 26): string {
  const roll = dice(`foliage ${x} ${y}`);
  const heaps = Array.from({ length: count }, () => {
    const [angle, reach] = [roll() * 2 * Math.PI, Math.sqrt(roll())];
    return [x + Math.cos(angle) * reach * w, y + Math.sin(angle) * reach * h, 26 + roll() * 34] as const;
  }).toSorted((a, b) => b[1] - a[1]);
  return heaps
    .map(([cx, cy, r]) => {
      const bumps = Array.from({ length: 9 }, (_, i): Point => {
        const angle = (i / 9) * 2 * Math.PI;
        return [
          cx + Math.cos(angle) * r * (0.92 + roll() * 0.26),
          cy + Math.sin(angle) * r * (0.72 + roll() * 0.2),
        ];
      });
      const low = Math.min(1, Math.max(0, (cy - (y - h)) / (2 * h)));
      const gleam = (dx: number, dy: number) =>
        `M${cx + r * dx} ${cy + r * dy}q${r * 0.2} ${-r * 0.3} ${r * 0.4} 0`;
      return (
        shape(
          smooth(bumps),
          lit(mix(ramp[0], ramp[1], 0.2 + low * 0.5), `${ramp[1]}@45`, ramp[2]),
          `stroke="${ramp[3]}" stroke-width="2.4"`,
        ) + line(gleam(-0.5, -0.2) + gleam(-0.05, -0.36), ramp[0], 3, 'opacity=".75"')
      );
    })
    .join("");
}

const trunk = (way: string, widths: number[]) => {
  const path = points(way);
  const roll = dice(way);
  const grain = Array.from({ length: 5 }, (_, i) =>
    shape(
      brush(
        path.map(([x, y], j): Point => {
          const aside = (i - 2) / 2.7 + (roll() - 0.5) * 0.2;
          return [x + aside * (widths[Math.min(j, widths.length - 1)] ?? 0) * 0.8, y + roll() * 60];
        }),
        6 + roll() * 5,
        0.1,
      ),
      bark[3],
      'opacity=".24"',
    ),
  );
  return form(
    20,
    shape(tube(path, widths, 8), lit(bark[0], `${bark[1]}@40`, bark[2]), stoneEdge(4.5)) + grain.join(""),
    54,
    34,
  );
};

const root = (way: string) =>
  form(12, shape(tube(points(way), [3, 40, 27, 4], 8), lit(bark[0], `${bark[1]}@40`, bark[2]), stoneEdge(4)));

const flower = (x: number, y: number, scale: number, colour: string) =>
  put(
    `translate(${x} ${y}) scale(${scale})`,
    line("M0 0V16", leaf[3], 2.6),
    ...[0, 72, 144, 216, 288].map((turn) =>
      put(`rotate(${turn})`, oval(0, -6, 4.4, 5.6, colour, 'stroke="#5a2a3a" stroke-width="1"')),
    ),
    disc(0, 0, 3, gold[1]),
  );

const flowers = [
  [60, 850, 1.5, rose[1]],
  [110, 880, 1.2, "#fff6e0"],
  [690, 830, 1.4, "#fff6e0"],
  [650, 868, 1.5, rose[1]],
  [150, 830, 1, "#ffd24a"],
  [600, 830, 1, "#ffd24a"],
  [36, 930, 1.7, "#ffd24a"],
  [716, 930, 1.8, rose[1]],
] as const;

function backdrop(): string {
  const roll = dice("forest");
  const stems = Array.from({ length: 13 }, (_, i) =>
    box(
      Math.round(i * 62 + roll() * 26 - 10),
      60,
      Math.round(14 + roll() * 22),
      floor - 40,
      6,
      down("#6fbf7a00", "#7cc78290@20", "#a9dca0c0"),
    ),
  );
  return [
    box(0, 0, W, H, 0, down("#1f6a52", "#4fa868@16", "#b5e08a@34", "#f3fbc4@46", "#f3fbc4")),
    disc(390, 430, 360, glow("#ffffff", "#fffde0e8@40", "#e8f7a890@70", "#e8f7a800")),
    ...stems,
    disc(396, 420, 232, glow("#fffef0", "#fffcd8d0@60", "#fffcd800")),
    foliage(120, 300, 130, 210, far, 16),
    foliage(660, 320, 120, 220, far, 16),
  ].join("");
}

function meadow(): string {
  const roll = dice("meadow");
  const blades = Array.from({ length: 90 }, () => {
    const [x, y] = [roll() * W, floor + roll() ** 1.4 * 340];
    const size = 0.7 + (y - floor) / 260;
    const blade = (dx: number, dy: number) =>
      `M${x} ${y}q${dx * 0.3 * size} ${dy * 0.7 * size} ${dx * size} ${dy * size}`;
    return line(blade(-9, -17) + blade(2, -22) + blade(10, -14), "#2f7a3a", 2.6 * size, 'opacity=".6"');
  });
  return [
    shape(
      `M0 ${floor - 20}Q180 ${floor - 52} 375 ${floor - 34}T750 ${floor - 30}V${H}H0z`,
      down("#e3f08a", "#a8d45a@9", "#5f9f45@26", "#2f6a3a@52", "#173f2a"),
    ),
    shape(
      `M300 ${floor - 34}Q420 ${floor + 30} 330 ${floor + 140}Q240 ${floor + 300} 300 ${H}H640Q520 ${floor + 280} 520 ${floor + 130}Q520 ${floor + 20} 430 ${floor - 34}z`,
      down("#fff0c0", "#efd08a@14", "#c99a5a@40", "#7a5a3a"),
      'opacity=".8"',
    ),
    ...blades,
  ].join("");
}

const rays = () =>
  [
    [250, 26],
    [330, 40],
    [430, 30],
    [520, 44],
  ]
    .map(([x = 0, w = 0]) =>
      shape(
        `M${x} 90L${x + w} 90L${x - 130 + w * 3.4} ${floor + 90}L${x - 200} ${floor + 90}z`,
        down("#fffbd0a0", "#fffbd000"),
        blur(7),
      ),
    )
    .join("");

export const forest = (): string =>
  [
    backdrop(),
    meadow(),
    rays(),
    trunk("0,1040 56,780 40,520 70,320 190,190 330,140", [104, 70, 62, 56, 44, 20]),
    trunk("764,1030 706,760 722,500 690,300 580,180 430,132", [96, 66, 60, 54, 42, 20]),
    root("50,740 70,870 150,922 226,940"),
    root("10,790 30,920 110,986 170,1006"),
    root("704,730 678,868 590,914 520,930"),
    root("742,780 720,920 640,976 570,996"),
    foliage(-10, 1000, 120, 46, near, 16),
    foliage(770, 996, 130, 46, near, 16),
    foliage(40, 1060, 130, 36, near, 16),
    foliage(700, 1062, 130, 36, near, 16),
    moss([-6, 700], [96, 640], 34),
    moss([660, 560], [766, 600], 34),
    moss([120, 236], [222, 164], 30),
    moss([560, 150], [660, 236], 30),
    foliage(60, 150, 150, 96, above),
    foliage(690, 150, 150, 96, above),
    foliage(375, 112, 220, 38, near, 20),
    ...flowers.map(([x, y, scale, colour]) => flower(x, y, scale, colour)),
    `<g style="mix-blend-mode:soft-light">${box(0, 0, W, H, 0, lit("#fffbd0b0", "#ffffff10@45", "#0a3a5ab0"))}</g>`,
    box(0, 0, W, 190, 0, down("#0c3a2cb0", "#0c3a2c00")),
    box(0, 960, W, H - 960, 0, down("#0c2a1e00", "#0c2a1ec0@40", "#0c2a1e")),
    dust("forest", 0, 200, W, 800, 40),
  ].join("");
