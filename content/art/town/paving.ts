// What lies flat between the houses: slabs, water that the rain left, petals, and the shadows of the houses.
import { blur, dice, down, line, lit, oval, pick, put, shape } from "../draw";
import { ramps } from "../look";
import { lotusLeaf } from "./ground";
import { floor, path, project, type Rect } from "./iso";

const { rose } = ramps;
const thin = 'stroke="#3a1c12" stroke-width="1.2" stroke-linejoin="round"';

export interface Slabs {
  tones: readonly string[];
  joint: string;
  /** Edge of a slab in tiles. */
  size: number;
}

/** Slabs of uneven tone, laid in rows that don't meet. */
export function paving({ x0, y0, x1, y1 }: Rect, { tones, joint, size }: Slabs, seed: string): string {
  const roll = dice(seed);
  const slabs: string[] = [];
  for (let row = 0, x = x0; x < x1 - 0.01; x += size, row++) {
    const end = Math.min(x + size, x1);
    for (let y = y0, width = 0; y < y1 - 0.01; y += width) {
      const share = (row % 2 && y === y0 ? 0.5 : 1) * (1 + Math.floor(roll() * 1.6) * 0.5);
      width = Math.min(size * share, y1 - y);
      slabs.push(floor(x, y, end, y + width, 0, pick(tones, roll()), `stroke="${joint}" stroke-width=".9"`));
    }
  }
  return slabs.join("");
}

/** What a house throws on the ground, to the lower right: its footprint in tiles, its height in pixels. */
export function castShadow({ x0, y0, x1, y1 }: Rect, height: number): string {
  const far = height * 0.0085;
  const corners = [
    project(x0, y0),
    project(x0 + far * 0.1, y1 + far),
    project(x1 + far * 0.25, y1 + far),
    project(x1, y1),
    project(x1, y0),
  ];
  return shape(path(corners), "#2f2a58", `opacity=".36" ${blur(3)}`);
}

/** Rain stands in the hollows of the stone and keeps a piece of sky. */
export function puddle(x: number, y: number, width: number, seed: string): string {
  const roll = dice(seed);
  const w = width;
  const rim = `M${-w} 0Q${-w * 0.9} ${-w * (0.3 + roll() * 0.14)} ${-w * 0.2} ${-w * 0.34}Q${w * 0.5} ${-w * 0.5} ${w * 0.86} ${-w * 0.16}Q${w * 1.2} ${w * 0.2} ${w * 0.4} ${w * 0.3}Q${-w * 0.1} ${w * 0.5} ${-w * 0.5} ${w * 0.26}Q${-w * 1.02} ${w * 0.24} ${-w} 0z`;
  return put(
    `translate(${project(x, y).join(" ")})`,
    shape(rim, "#7f93a8", 'opacity=".55" transform="translate(0 1.5)"'),
    shape(rim, lit("#ffffff", "#d6f0fa@45", "#9cc8ec")),
    line(`M${-w / 2} ${-w * 0.08}h${w / 2}M${-w * 0.1} ${w * 0.12}h${w * 0.6}`, "#ffffff", 2, 'opacity=".9"'),
  );
}

/** Petals around a tree; `reach` in pixels. */
export function petals(x: number, y: number, reach: number, count: number): string {
  const roll = dice(`petals${x}|${y}`);
  const [px, py] = project(x, y);
  return Array.from({ length: count }, () => {
    const [angle, away] = [roll() * 2 * Math.PI, Math.sqrt(roll()) * reach];
    const [cx, cy] = [px + Math.cos(angle) * away, py + Math.sin(angle) * away * 0.75];
    const colour = pick(["#ffd3da", "#f7a3b4", "#fff0f2"], roll());
    return oval(
      Math.round(cx),
      Math.round(cy),
      3.6,
      2,
      colour,
      `transform="rotate(${Math.round(roll() * 60 - 30)} ${Math.round(cx)} ${Math.round(cy)})"`,
    );
  }).join("");
}

const fish = (x: number, y: number, turn: number, colour: string) =>
  put(
    `translate(${project(x, y).join(" ")}) rotate(${turn})`,
    shape("M-12 0Q-4 -6 8 -2L16 -6L14 0L16 6L8 2Q-4 6 -12 0z", colour, 'stroke="#fff" stroke-width="1"'),
  );

/** A pond behind a rim of stone, with lotus and two fish. */
export function fishPond({ x0, y0, x1, y1 }: Rect): string {
  const roll = dice(`pond${x0}|${y0}`);
  const inside = (share: number, from: number, to: number) => from + 0.4 + share * (to - from - 0.8);
  const leaves = Array.from({ length: 9 }, (_, i) => {
    const [x, y] = project(inside(roll(), x0, x1), inside(roll(), y0, y1));
    return put(`translate(${x} ${y}) scale(1.4)`, lotusLeaf(0, 0, i % 3 ? undefined : rose));
  });
  return [
    floor(x0 - 0.2, y0 - 0.2, x1 + 0.2, y1 + 0.2, 0, "#eef0ee", thin),
    floor(x0, y0, x1, y1, 0, down("#4f9fb0", "#7cc8cc"), 'stroke="#4a5a68" stroke-width="2.5"'),
    ...leaves,
    fish(x0 + 0.5, y0 + 0.7, 20, "#f2703c"),
    fish(x1 - 0.5, y1 - 0.6, -50, "#ffffff"),
  ].join("");
}
