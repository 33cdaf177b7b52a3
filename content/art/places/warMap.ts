// The painted map on which the rivals' strongholds stand: a long scroll in azure, malachite and gold.
import { blur, box, clipped, dice, down, edge, glow, line, lit, mix, oval, put, shape } from "../draw";
import { type Ramp, ramps } from "../look";
import type { Picture } from "../pictures/Picture";
import { cut } from "../pictures/sheet";
import { house } from "../town/house";
import { block, onLeft } from "../town/iso";
import { boat, pine } from "../town/props";
import { dust, H, W } from "./common";

const { gold, cinnabar, wood, stone, paper, night, jade, plum, sky } = ramps;
/** The part of the map that a usual screen shows, between eave and desk. */
export const view = { top: 95, height: 577 };
const thin = 'stroke="#3a1c12" stroke-width="1.4" stroke-linejoin="round"';

/** A hill in the manner of old blue and green landscapes: blue above, green, ochre at the foot, gold along the folds. */
function peak(x: number, y: number, w: number, h: number, seed: string, blue: number): string {
  const roll = dice(seed);
  const jitter = (span: number) => (roll() - 0.5) * span;
  const top = x + jitter(w * 0.2);
  const d = `M${x - w / 2} ${y}C${x - w * 0.4} ${y - h * 0.28} ${x - w * 0.3 + jitter(8)} ${y - h * 0.5} ${x - w * 0.2} ${y - h * 0.6}C${top - w * 0.12} ${y - h * 0.76} ${top - w * 0.08} ${y - h} ${top} ${y - h}C${top + w * 0.09} ${y - h} ${top + w * 0.12} ${y - h * 0.7} ${x + w * 0.2} ${y - h * 0.52}C${x + w * 0.32} ${y - h * 0.4} ${x + w * 0.42} ${y - h * 0.24} ${x + w / 2} ${y}Q${x} ${y + h * 0.1} ${x - w / 2} ${y}z`;
  const fold = (side: number) =>
    `M${top + side * w * 0.02} ${y - h * 0.9}Q${top + side * w * 0.16} ${y - h * 0.6} ${top + side * w * 0.12} ${y - h * 0.36}T${top + side * w * 0.26} ${y - h * 0.04}`;
  return (
    shape(
      d,
      down(
        mix("#2a6fae", "#35a08c", 1 - blue),
        `${mix("#3d93b8", "#55b48c", 1 - blue)}@34`,
        "#7fbf8a@62",
        "#d9bd78",
      ),
      'stroke="#1d4a52" stroke-width="1.6"',
    ) +
    clipped(
      `peak${seed}`,
      shape(d, "#000"),
      shape(
        `M${top + 4} ${y - h}L${x + w * 0.6} ${y - h}V${y + 20}H${x + w * 0.08}Q${top + w * 0.1} ${y - h * 0.5} ${top + 4} ${y - h}z`,
        "#123a5a",
        `opacity=".34" ${blur(5)}`,
      ),
      line(fold(-1) + fold(0.5) + fold(1.3), "#f8d88a", 1.8, 'opacity=".85"'),
    )
  );
}

/** A walled stronghold with a tower in its owner's colour. */
function fort(tiles: Ramp, storeys: number): string {
  const wall = { x0: 0.1, y0: 0.1, x1: 2.3, y1: 2.3 };
  const merlon = (x0: number, y0: number) =>
    block({ x0, y0, x1: x0 + 0.2, y1: y0 + 0.2, z: 36, height: 10 }, paper[0], stone[0], stone[2], thin);
  const along = (count: number, first: number, place: (offset: number) => string) =>
    Array.from({ length: count }, (_, i) => place(0.1 + (i + first) * 0.5)).join("");
  return [
    block({ ...wall, z: 0, height: 36 }, "#efe6d2", stone[0], stone[2], thin),
    onLeft(
      2.3,
      0.1,
      0,
      line("M0 -12H110M0 -24H110M20 -36V-24M60 -36V-24M96 -36V-24M36 -24V-12M80 -24V-12", stone[2], 1.2),
      shape("M38 0V-17a17 17 0 0 1 34 0V0z", "#4a1612", thin),
      shape("M42 0V-16a13 13 0 0 1 26 0V0z", lit("#e0553c", cinnabar[2]), thin),
      line("M55 -29V0", "#3a1c12", 1.2),
    ),
    along(5, 0, (offset) => merlon(0.1, offset)),
    along(3, 1, (offset) => merlon(offset, 0.1)),
    house({
      ground: { x0: 0.55, y0: 0.55, x1: 1.85, y1: 1.85 },
      z: 36,
      wall: paper,
      frame: cinnabar,
      tiles,
      ridge: gold,
      top: "spire",
      eaves: 0.3,
      storeys: Array.from({ length: storeys }, (_, i) => ({
        left: ["window", "window"],
        right: ["window", "window"],
        height: i ? 30 : 40,
      })),
    }),
    along(5, 0, (offset) => merlon(2.1, offset)),
    along(4, 0, (offset) => merlon(offset, 2.1)),
  ].join("");
}

const looks: readonly (readonly [tiles: Ramp, storeys: number])[] = [
  [jade, 1],
  [cinnabar, 2],
  [night, 1],
  [plum, 2],
  [gold, 2],
  [sky, 2],
];

/** Size of a castle's picture; the middle of its isle stands at `centre`. */
export const castleSize = { width: 240, height: 300, centre: [120, 218] } as const;

/** A stronghold on its isle. */
export function castle(index: number): Picture | undefined {
  const [tiles, storeys] = looks[index] ?? [];
  if (!tiles || !storeys) return undefined;
  const { width, height, centre } = castleSize;
  const [x, y] = centre;
  const r = 104;
  return cut(
    width,
    height,
    oval(x + 6, y + 10, r + 8, r * 0.52, "#0a3440", `opacity=".4" ${blur(6)}`) +
      oval(x, y + 3, r + 5, r * 0.5, "#e9d79a") +
      oval(
        x,
        y,
        r,
        r * 0.46,
        lit("#c9e0a0", "#8fc28a@46", "#4f9a86"),
        'stroke="#2f6f62" stroke-width="1.6"',
      ) +
      oval(x, y, r - 7, r * 0.46 - 5, "none", 'stroke="#f8e2a0" stroke-width="1.4" opacity=".7"') +
      oval(x + 12, y - 8, 92, 42, "#0b2730", `opacity=".4" ${blur(6)}`) +
      put(`translate(${x} ${y - 72}) scale(.82)`, fort(tiles, storeys)),
  );
}

export function warMap(): string {
  const waves = Array.from({ length: 300 }, (_, i) => {
    const roll = dice(`w${i}`);
    return `M${roll() * 780 - 20} ${110 + roll() * 1100}q7 -7 14 0t14 0t14 0`;
  }).join("");
  const range = (
    list: readonly (readonly [x: number, y: number, w: number, h: number, blue: number])[],
    seed: string,
  ) => list.map(([x, y, w, h, blue], i) => peak(x, y, w, h, `${seed}${i}`, blue)).join("");
  const trees = (x: number, y: number, scale: number) => put(`translate(${x} ${y}) scale(${scale})`, pine());
  return [
    box(0, 0, W, H, 0, down("#1c5566", "#2f8590@14", "#4fa6a4@30", "#3c9296@56", "#1f6670")),
    oval(330, 380, 420, 300, glow("#d9f2d8a0", "#a8e0cc40@60", "#a8e0cc00")),
    line(waves, "#d6f2e4", 1.8, 'opacity=".34"'),
    range(
      [
        [40, 236, 190, 130, 0.9],
        [210, 214, 170, 110, 0.7],
        [500, 206, 200, 116, 0.95],
        [700, 232, 200, 140, 0.8],
        [360, 190, 150, 84, 0.9],
      ],
      "far",
    ),
    box(0, 170, W, 90, 0, down("#cfeee000", "#cfeee088@56", "#cfeee000")),
    range(
      [
        [238, 372, 130, 78, 0.6],
        [486, 366, 120, 74, 0.8],
        [738, 420, 120, 96, 0.7],
        [10, 420, 120, 90, 0.6],
      ],
      "mid",
    ),
    trees(232, 330, 0.7),
    trees(500, 330, 0.8),
    put("translate(264 448) scale(.8)", boat()),
    put("translate(520 436) scale(.64)", boat()),
    range(
      [
        [20, 660, 150, 90, 0.6],
        [748, 680, 130, 90, 0.8],
        [250, 900, 180, 96, 0.5],
        [640, 960, 160, 88, 0.7],
      ],
      "near",
    ),
    put("translate(430 800) scale(.9)", boat()),
    dust("map", 20, 130, 710, 800, 40),
    box(-4, 0, 20, H, 0, lit("#f0b070", `${wood[1]}@40`, wood[3]), edge(2)),
    box(W - 16, 0, 20, H, 0, lit("#b97b46", `${wood[1]}@40`, wood[3]), edge(2)),
    box(16, 0, 5, H, 0, gold[2]),
    box(W - 21, 0, 5, H, 0, gold[2]),
    box(21, 0, 14, H, 0, "#0a2a34", 'opacity=".35"'),
    box(0, 90, W, 60, 0, down("#06181e90", "#06181e00")),
  ].join("");
}
