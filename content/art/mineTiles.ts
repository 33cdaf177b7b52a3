// What the shaft of the mine is made of, tile by tile.
import { boulder, shine, stoneEdge, stoneLine } from "./boulders";
import {
  across,
  blur,
  box,
  clipped,
  cloud,
  dice,
  disc,
  down,
  line,
  lit,
  mix,
  oval,
  put,
  shape,
} from "./draw";
import type { Ramp } from "./look";
import type { Point } from "./people/curves";
import { sparkle } from "./volume";

export const tileSize = 110;
const size = tileSize;
/** Radius of a corner where the tile's material ends on both sides. */
const ROUND = 24;

const earth: Ramp = ["#f7c983", "#d8924c", "#b06a34", "#74401f"];
const ore: Ramp = ["#dfeaf2", "#93a9bd", "#63788f", "#36465c"];
const iron: Ramp = ["#a7a3b4", "#6c6880", "#474459", "#25233a"];
const scorched: Ramp = ["#8f4a3a", "#6a2a24", "#4a1a1c", "#2a0d12"];

/** The sides of a tile on which another material begins: above 1, below 2, left 4, right 8. */
export type Sides = number;
const sidesOf = (sides: Sides) => [1, 2, 4, 8].map((side) => !!(sides & side));

/** The outline of a tile: square where its material goes on, round where it ends. */
function outline(sides: Sides): string {
  const [up, below, left, right] = sidesOf(sides);
  // Where the material goes on, half of the line lies outside of the tile.
  const [x, y, r, b] = [left ? 2 : 0, up ? 2 : 0, size - (right ? 2 : 0), size - (below ? 2 : 0)];
  const corner = (one?: boolean, other?: boolean) => (one && other ? ROUND : 0);
  const [ul, ur, br, bl] = [corner(up, left), corner(up, right), corner(below, right), corner(below, left)];
  return `M${x + ul} ${y}H${r - ur}Q${r} ${y} ${r} ${y + ur}V${b - br}Q${r} ${b} ${r - br} ${b}H${x + bl}Q${x} ${b} ${x} ${b - bl}V${y + ul}Q${x} ${y} ${x + ul} ${y}z`;
}

/** A block of one material: light along its upper and left edges, dark along the others. */
function block(sides: Sides, ramp: Ramp, ...inner: string[]): string {
  const [light, main, deep, dark] = ramp;
  const d = outline(sides);
  const [up, below, left, right] = sidesOf(sides);
  const rim = [
    up ? line(`M16 6H${size - 16}`, light, 6, 'opacity=".95"') : "",
    left ? line(`M6 18V${size - 18}`, light, 5, 'opacity=".7"') : "",
    below ? line(`M12 ${size - 6}H${size - 12}`, dark, 9, 'opacity=".5"') : "",
    right ? line(`M${size - 6} 14V${size - 14}`, dark, 8, 'opacity=".42"') : "",
  ];
  return (
    clipped(
      "block",
      `<path d="${d}"/>`,
      box(0, 0, size, size, 0, lit(mix(light, main, 0.6), `${main}@45`, mix(main, deep, 0.7))),
      ...inner,
      ...rim,
    ) + line(d, stoneLine, 4)
  );
}

const pebbles = (seed: string, [light, main, deep, dark]: Ramp) => {
  const roll = dice(seed);
  return Array.from({ length: 6 }, () => {
    const [x, y, s] = [16 + roll() * 78, 16 + roll() * 78, 4 + roll() * 7];
    return oval(
      x,
      y,
      s,
      s * 0.72,
      lit(mix(light, main, 0.4), deep),
      `stroke="${dark}" stroke-width="1.6" opacity=".8"`,
    );
  }).join("");
};

export const soil = (sides: Sides): string =>
  block(
    sides,
    earth,
    shape(`M0 0H88L40 44L0 66z`, earth[0], 'opacity=".3"'),
    shape(`M${size} 50L70 74L56 ${size}H${size}z`, earth[3], 'opacity=".16"'),
    pebbles(`soil${sides}`, earth),
    line(
      `M20 ${34 + (sides % 4) * 9}q16 -9 30 0M62 ${26 + (sides % 5) * 11}q12 -8 24 0`,
      earth[3],
      2.6,
      'opacity=".4"',
    ),
  );

/** Crystals that stand out of grey rock. */
function crystals(x: number, y: number, seed: string): string {
  const roll = dice(seed);
  const all = [-52, -24, 4, 30, 56].map((turn, i) => {
    const [h, w] = [34 + roll() * 18, 9 + roll() * 4];
    return put(
      `translate(${x + (i - 2) * 7} ${y + 24}) rotate(${turn})`,
      shape(
        `M${-w} 0L${-w} ${-h + 10}L0 ${-h - 4}L${w} ${-h + 10}V0z`,
        lit("#ffffff", "#cfeaff@40", "#7fa9d8"),
        stoneEdge(),
      ),
      shape(`M${-w} ${-h + 10}L0 ${-h - 4}L0 0H${-w}z`, "#ffffff", 'opacity=".55"'),
    );
  });
  return (
    shine(x, y, 58, "#dff4ff", "a0") +
    [0, 4, 1, 3, 2].map((i) => all[i]).join("") +
    sparkle(x - 18, y - 20, 10)
  );
}

export const silver = (sides: Sides): string =>
  block(sides, ore, pebbles(`ore${sides}`, ore), crystals(55, 56, `ore${sides}`));

const octagon: Point[] = [
  [8, 30],
  [36, 8],
  [80, 8],
  [102, 34],
  [100, 80],
  [76, 102],
  [30, 102],
  [8, 76],
];

/** A rock clamped in bronze, which nothing breaks. */
export const rock = (): string => {
  const clamp = (x: number, y: number, flipX: number, flipY: number) =>
    put(
      `translate(${x} ${y}) scale(${flipX} ${flipY})`,
      shape("M7 7H46L38 21H21V38L7 46z", lit("#ffe0a0", "#c8863a", "#7a4420"), stoneEdge(2.6)),
      disc(15, 15, 3.6, "#fff0c0"),
    );
  return block(
    15,
    iron,
    boulder(octagon, ["#c9c4d8", "#7e7994", "#4f4b66", "#2a283e"], { size: 11, radius: 14 }),
    clamp(0, 0, 1, 1),
    clamp(size, 0, -1, 1),
    clamp(0, size, 1, -1),
    clamp(size, size, -1, -1),
  );
};

export const lava = (): string => {
  const pool = "M16 40Q14 18 38 20Q56 8 76 20Q98 22 94 48Q102 74 80 84Q58 102 40 90Q12 88 18 62z";
  const bubble = (x: number, y: number, r: number) =>
    disc(x, y, r, lit("#fffbd0", "#ffc23a@50", "#f4801e"), 'stroke="#e0561c" stroke-width="2.4"') +
    disc(x - r * 0.3, y - r * 0.35, r * 0.26, "#ffffff");
  return block(
    15,
    scorched,
    shape(pool, scorched[3], 'transform="translate(-2 -4)"'),
    shape(pool, lit("#fff3a0", "#ffb02e@32", "#f0561c@70", "#b8241c"), 'stroke="#ffd84a" stroke-width="3"'),
    shine(52, 50, 70, "#ff9a2a", "a0"),
    bubble(40, 44, 11),
    bubble(70, 60, 14),
    bubble(50, 76, 7),
    bubble(76, 36, 6),
  );
};

/** Cracked silver. */
export const cracks = (): string =>
  line("M20 6L40 36L30 58L56 80L50 106M40 36L70 30L92 8M56 80L88 72", "#1d2436", 5) +
  line("M22 7L42 36L33 58L58 80L52 104M42 37L71 32", "#ffffff", 1.6, 'opacity=".5"');

const old = `stroke="${earth[3]}" stroke-width="3" stroke-linejoin="round" stroke-linecap="round"`;
const whorl = "M0 0Q-4 -9 5 -9Q16 -7 12 6Q5 18 -10 11Q-24 0 -13 -17Q1 -30 19 -18";
/** Now and then something old lies in the earth: a shell, a bone, a shard. */
export const buried: readonly string[] = [
  line(whorl, earth[3], 12) + line(whorl, "#ffe9c4", 6.5),
  shape(
    "M-24 -5Q-34 -16 -22 -17Q-18 -26 -11 -15L13 -4Q24 -12 27 -2Q36 4 24 8Q20 18 12 8L-13 -3Q-22 6 -24 -5z",
    "#fff0d4",
    old,
  ),
  shape("M-22 -16L18 -20L26 8L-2 20L-18 10z", lit("#a8e0d0", "#4f9a94"), old) +
    line("M-14 -8L18 -11M-11 -1L21 -3", "#e8fff4", 3),
];

/** The bed of something that is set in a tile. */
export const bed = (): string =>
  disc(45, 46, 40, "#1c0a08", `opacity=".24" ${blur(5)}`) +
  line("M14 62Q24 84 48 84Q70 84 80 62", "#fff0cc", 3, `opacity=".3" ${blur(1)}`);

/** The light around a thing that lies free, so that players find it. */
export const halo = (): string =>
  shine(65, 62, 62, "#ffe27a", "e0") +
  oval(66, 102, 32, 7, "#12060c", 'opacity=".55"') +
  shine(98, 28, 22, "#fff6c0", "b0") +
  sparkle(98, 28, 17);

/** The shade that other tiles throw into a hollow: from above 1, from the left 2, from the corner between them 4. */
export function shade(from: number): string {
  const dark = "#0c040c";
  const above = from & 1 ? box(from & 2 ? -20 : -1, -30, size + 40, 46, 16, dark) : "";
  const left = from & 2 ? box(-30, from & 1 ? -20 : 0, 42, size + 40, 16, dark) : "";
  const corner = from === 4 ? box(-40, -40, 51, 55, 20, dark) : "";
  return clipped(
    "hollow",
    box(0, 0, size, size, 0, "#000"),
    `<g opacity=".6" ${blur(5)}>${above}${left}${corner}</g>`,
  );
}

// --- fog ---

/** How far each tile of fog lies over the next ones, so that no seam shows. */
export const fogLap = 2;

/** One bank of night clouds, whose pattern goes on over two tiles each way. */
export function fog(column: number, row: number): string {
  const whole = 2 * size;
  const curls = [
    [10, 14, 1.1],
    [118, 62, 1],
    [24, 122, 1.05],
    [130, 172, 1.1],
  ].flatMap(([x = 0, y = 0, scale = 1]) =>
    [-whole, 0, whole].flatMap((dx) =>
      [-whole, 0, whole].map((dy) =>
        put(`translate(${x + dx} ${y + dy}) scale(${scale})`, cloud("#6d65bd", 2.6, "#363272")),
      ),
    ),
  );
  const stars = [
    [80, 100],
    [190, 30],
    [20, 196],
  ].map(([x = 0, y = 0]) => sparkle(x, y, 5));
  const wide = size + 2 * fogLap;
  return clipped(
    "fog",
    box(0, 0, wide, wide, 0, "#000"),
    box(0, 0, wide, wide, 0, "#2b2762"),
    put(`translate(${fogLap - column * size} ${fogLap - row * size})`, ...curls, ...stars),
  );
}

const puff = (x: number, y: number, scale: number) =>
  put(
    `translate(${(x - 50 * scale).toFixed(1)} ${(y - 23 * scale).toFixed(1)}) scale(${scale})`,
    cloud("#17133c", 9, "#17133c"),
    cloud("#c4bdf8", 3, down("#8f88dc", "#5650a4")),
  );

/** Lighter clouds, each curled like those on a robe, along the rim of the bank. */
export const fogAcross = (): string => puff(30, 22, 0.58) + puff(80, 20, 0.56);
export const fogUpright = (): string => puff(33, 18, 0.54) + puff(30, 55, 0.5) + puff(34, 92, 0.54);

/** A tile that will be struck. */
export function mark(): string {
  const [x, s, k] = [5, size - 10, 26];
  const far = x + s;
  const corners = `M${x} ${x + k}V${x + 10}Q${x} ${x} ${x + 10} ${x}H${x + k}M${far - k} ${x}H${far - 10}Q${far} ${x} ${far} ${x + 10}V${x + k}M${far} ${far - k}V${far - 10}Q${far} ${far} ${far - 10} ${far}H${far - k}M${x + k} ${far}H${x + 10}Q${x} ${far} ${x} ${far - 10}V${far - k}`;
  return (
    box(x, x, s, s, 14, "#6dff8a", 'opacity=".3"') +
    line(corners, "#0f4a2a", 11) +
    line(corners, "#a8ff9a", 6.5)
  );
}

// --- the wall behind ---

const beam = (x: number, y: number, w: number) => {
  const wood = lit("#d79a5a", "#8a5230", "#54301f");
  return (
    box(x + 10, y + 16, w - 8, 20, 4, "#12060c", `opacity=".45" ${blur(4)}`) +
    box(x + 8, y + 14, 13, size - 14, 2, wood, stoneEdge()) +
    box(x + w - 21, y + 14, 13, size - 14, 2, wood, stoneEdge()) +
    box(x + 1, y + 2, w - 2, 17, 4, lit("#e8b070", "#9a5f36", "#5f3722"), stoneEdge())
  );
};

/** The wall behind the tiles. Its lower end fits its upper one, so that it can go down for ever. */
export function hollowWall(width: number, height: number, lantern: (x: number, y: number) => string): string {
  const roll = dice("hollow");
  const stones = Array.from({ length: 150 }, () => {
    const [x, y, s] = [roll() * width, roll() * height, 8 + roll() * 24];
    const stone = shape(
      `M${x - s} ${y}L${x - s * 0.3} ${y - s * 0.6}L${x + s} ${y - s * 0.2}L${x + s * 0.5} ${y + s * 0.5}z`,
      roll() > 0.5 ? "#7a4a50" : "#28142c",
      'opacity=".4"',
    );
    return stone + put(`translate(0 ${y < height / 2 ? height : -height})`, stone);
  });
  const props = [
    [0, 0, 220],
    [330, 110, 330],
    [110, 220, 330],
    [0, 440, 220],
    [330, 440, 220],
    [220, 660, 330],
  ] as const;
  const lamps = [
    [110, 14],
    [430, 126],
    [210, 236],
    [60, 454],
    [450, 454],
    [330, 674],
  ] as const;
  return [
    box(0, 0, width, height, 0, across("#3f2238", "#5a3444@50", "#3a1e34")),
    ...stones,
    ...props.map(([x, y, w]) => beam(x, y, w)),
    // The lamps' light reaches over the seam.
    ...lamps.flatMap(([x, y]) =>
      [-height, 0, height].map((wrap) => shine(x, y + 44 + wrap, 190, "#ffb04a", "a0")),
    ),
    ...lamps.map(([x, y]) => lantern(x, y)),
  ].join("");
}
