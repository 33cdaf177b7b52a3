// The ruin in the gorge, at moonrise: where the stone giant was asleep.
import { boulder, carving, moss, sandstone, slate } from "../boulders";
import { across, box, clipped, dice, disc, down, glow, line, lit, mix, oval, put, shape } from "../draw";
import { type Point, points } from "../people/curves";
import { dust, H, W } from "./common";

const moon = { x: 375, y: 392, r: 246 };

/** Needles of rock, as round at the top as candles; low in the middle, so that the moon stands free. */
function peaks(foot: number, height: number, near: string, far: string, count: number): string {
  const roll = dice(`peaks${foot}`);
  return Array.from({ length: count }, (_, i) => {
    const w = 130 + roll() * 100;
    const x = ((i + 0.5) / count) * (W + 160) - 80 + (roll() - 0.5) * 50;
    const aside = Math.min(1, Math.abs(x - moon.x) / 330);
    const h = height * (0.45 + 0.75 * aside ** 1.4) * (0.8 + roll() * 0.35);
    const at = (dx: number, dy: number) => `${(x + w * dx).toFixed(1)} ${(foot - h * dy).toFixed(1)}`;
    const needle = `M${at(-0.62, 0)}C${at(-0.54, 0.4)} ${at(-0.5, 0.7)} ${at(-0.34, 0.9)}C${at(-0.2, 1.03)} ${at(0.16, 1.04)} ${at(0.32, 0.88)}C${at(0.48, 0.7)} ${at(0.5, 0.36)} ${at(0.66, 0)}z`;
    const crown = `M${at(-0.42, 0.8)}C${at(-0.36, 0.98)} ${at(-0.16, 1.04)} ${at(0, 1.02)}C${at(0.3, 1.02)} ${at(0.42, 0.86)} ${at(0.42, 0.76)}Q${at(0.26, 0.86)} ${at(0.14, 0.76)}T${at(-0.12, 0.78)}T${at(-0.4, 0.8)}z`;
    return (
      shape(needle, down(mix(near, "#e9f6c8", 0.16), near, far)) + shape(crown, mix(near, "#2f7a5a", 0.45))
    );
  }).join("");
}

interface Pillar {
  x: number;
  foot: number;
  height: number;
  width: number;
  broken?: boolean;
}

/** A pillar that once carried a roof. */
function pillar({ x, foot, height, width: w, broken }: Pillar): string {
  const count = Math.round(height / 74);
  const h = height / count;
  const drums = Array.from({ length: count }, (_, i) => {
    const y = foot - 40 - (i + 1) * h;
    const isStump = broken && i === count - 1;
    const shift = x + (i % 2 ? 5 : -3) + (isStump ? 9 : 0);
    const top: Point[] = isStump
      ? [
          [shift - w / 2, y + 22],
          [shift - w * 0.1, y - 6],
          [shift + w * 0.2, y + 16],
          [shift + w / 2, y + 2],
        ]
      : [
          [shift - w / 2, y],
          [shift + w / 2, y],
        ];
    return boulder([...top, [shift + w / 2, y + h], [shift - w / 2, y + h]], i % 2 ? slate : sandstone, {
      size: 11,
      radius: 9,
    });
  });
  const crown = foot - 40 - height;
  return (
    boulder(
      [
        [x - w * 0.72, foot - 44],
        [x + w * 0.72, foot - 44],
        [x + w * 0.82, foot],
        [x - w * 0.82, foot],
      ],
      slate,
      { size: 10, radius: 8 },
    ) +
    drums.join("") +
    carving(x, foot - 40 - height * 0.5, w / 110) +
    moss([x - w / 2, crown + (broken ? 16 : 0)], [x + w / 2 + 8, crown + (broken ? 6 : 0)], 26)
  );
}

const craters = [
  [-120, -90, 56],
  [90, 40, 84],
  [-60, 110, 60],
  [120, -130, 34],
  [-170, 30, 30],
] as const;

const moonrise = () => {
  const { x, y, r } = moon;
  return [
    disc(x, y, r + 250, glow("#fff6c0", "#f8f0a8a0@42", "#9be0b440@70", "#9be0b400")),
    disc(x, y, r, lit("#fffef0", "#fff3bf@40", "#ffd98a")),
    clipped(
      "moon",
      disc(x, y, r, "#000"),
      ...craters.map(([dx, dy, size]) => disc(x + dx, y + dy, size, "#f3cf8a", 'opacity=".34"')),
      disc(x - 90, y - 90, r, glow("#ffffffc0", "#ffffff00")),
    ),
    disc(x, y, r + 16, "none", 'stroke="#fff6c8" stroke-width="3" opacity=".55"'),
  ].join("");
};

const bats = () => {
  const roll = dice("bats");
  return Array.from({ length: 7 }, () =>
    put(
      `translate(${160 + roll() * 430} ${190 + roll() * 170}) scale(${0.5 + roll() * 0.6})`,
      shape("M0 4Q-8 -10 -24 -8Q-18 -2 -20 6Q-10 2 0 10Q10 2 20 6Q18 -2 24 -8Q8 -10 0 4z", "#2a6070"),
    ),
  ).join("");
};

/** Halls of the old town, far away in the mist. */
const hall = (x: number, scale: number) =>
  put(
    `translate(${x} 806) scale(${scale})`,
    shape("M-92 0V-58H92V0z", "#2a6f72"),
    ...[-70, -36, 0, 36, 70].map((at) => box(at - 5, -58, 10, 58, 0, "#1f5a62")),
    shape("M-132 -52C-100 -62 -88 -76 -76 -100H60C76 -82 96 -62 134 -52L126 -40H-126z", "#22636a"),
    shape("M-70 -100V-124H50L62 -100z", "#2a6f72"),
    shape("M-104 -118C-74 -128 -60 -140 -52 -160H20L40 -150L52 -132L100 -118z", "#22636a"),
  );

const mist = (y: number, height: number, colour: string) =>
  box(0, y, W, height, 0, down(`${colour}00`, `${colour}c8@55`, `${colour}00`));

function plaza(floor: number): string {
  const roll = dice("plaza");
  const slabs =
    Array.from({ length: 9 }, (_, i) => `M${375 + (i - 4) * 96} ${floor}L${375 + (i - 4) * 310} ${H}`).join(
      "",
    ) + [26, 66, 126, 214, 340].map((deep) => `M0 ${floor + deep}H${W}`).join("");
  const grass = Array.from({ length: 60 }, () => {
    const [x, y] = [roll() * W, floor + 6 + roll() ** 2 * 170].map(Math.round);
    return `M${x} ${y}l-5 -12M${x} ${y}l1 -15M${x} ${y}l7 -10`;
  });
  return [
    box(0, floor, W, H - floor, 0, down("#b9c48c", "#76987a@7", "#2f5f62@22", "#143440@50", "#0c2028")),
    line(slabs, "#1c4a4c", 3, 'opacity=".5"'),
    oval(375, floor + 62, 330, 54, "none", 'stroke="#f3e7a8" stroke-width="5" opacity=".6"'),
    oval(375, floor + 62, 292, 46, "none", 'stroke="#1c4a4c" stroke-width="4" opacity=".5"'),
    oval(375, floor + 40, 300, 60, glow("#fff6b880", "#fff6b800")),
    line(grass.join(""), "#8fcf5a", 2.6, 'opacity=".8"'),
  ].join("");
}

/** `above`: how far the picture goes on above the screen, where it hangs in the middle of taller ones. */
export function ruin(above = 0): string {
  const floor = 812;
  const stone = (at: string, ramp: typeof slate) =>
    boulder(
      points(at).map(([x, y]): Point => [x, y + floor]),
      ramp,
      { size: 9, radius: 12 },
    );
  return [
    box(
      0,
      -above,
      W,
      H + above,
      0,
      down("#0b2746", "#124a68@14", "#1d7f88@27", "#6cc5a4@41", "#dcedb0@50", "#dcedb0"),
    ),
    moonrise(),
    bats(),
    peaks(720, 470, "#5fb3a4", "#a8dcb4", 7),
    mist(560, 200, "#d6f0c0"),
    peaks(800, 420, "#2f8084", "#7cc4a4", 6),
    hall(232, 0.8),
    hall(540, 0.95),
    mist(690, 170, "#e6f4b8"),
    plaza(floor),
    pillar({ x: 34, foot: floor + 60, height: 560, width: 92 }),
    pillar({ x: 724, foot: floor + 52, height: 420, width: 88, broken: true }),
    stone("88,8 150,-16 196,10 188,46 92,48", slate),
    stone("600,26 650,0 700,18 704,60 606,62", sandstone),
    moss([92, floor + 4], [190, floor + 2], 20),
    `<g style="mix-blend-mode:soft-light">${box(0, -above, W, H + above, 0, lit("#fff6c0a0", "#ffe9a020@40", "#0a1a4ab0"))}</g>`,
    box(0, -above, 150, H + above, 0, across("#06202cb8", "#06202c00")),
    box(W - 150, -above, 150, H + above, 0, across("#06202c00", "#06202cb8")),
    box(0, -above, W, 200 + above, 0, down("#061a2ac0", "#061a2a00")),
    dust("fireflies", 0, 200, W, 800, 46),
  ].join("");
}
