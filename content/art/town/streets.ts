// Streets and squares of the estate: slabs with a kerb, into which the grass of the meadow creeps.
import { paved } from "../../map/ground";
import { characterOf, masonry } from "../../map/shapes";
import { dice, line, once, pick, shape } from "../draw";
import { floor, type Point, project } from "./iso";

const sandstone = ["#ecdcb8", "#e6d6ae", "#f0e3c3", "#dfcfa6"];
const joint = "#bda57a";

export const isPaved = (x: number, y: number) => paved.includes(characterOf(x, y));

const kerb = once(() => {
  const edge = masonry(paved);
  return line(edge, "#6f5434", 11) + line(edge, "#b59a6c", 8) + shape(edge, "#e6d6ae", 'fill-rule="evenodd"');
});

/** Slabs run on from tile to tile, each second row half a slab further. */
function slabs(x: number, y: number): string {
  const roll = dice(`slab${x}|${y}`);
  const shift = x % 2 ? 0.5 : 0;
  const slab = (y0: number, y1: number) => {
    const tone = pick(sandstone, roll());
    const more = `stroke="${joint}" stroke-width=".9"`;
    // Some broke when they were laid.
    if (y1 - y0 < 1 || roll() < 0.72) return floor(x, y0, x + 1, y1, 0, tone, more);
    const at = 0.4 + roll() * 0.2;
    return (
      floor(x, y0, x + at, y1, 0, tone, more) + floor(x + at, y0, x + 1, y1, 0, pick(sandstone, roll()), more)
    );
  };
  const start = isPaved(x, y - 1) ? y - shift : y;
  const isLast = shift > 0 && !isPaved(x, y + 1);
  return slab(start, y + 1 - shift) + (isLast ? slab(y + 0.5, y + 1) : "");
}

/** Grass that grows over the sides where the meadow begins. */
function grass(x: number, y: number): string {
  const roll = dice(`tuft${x}|${y}`);
  const sides: [dx: number, dy: number, from: Point, to: Point][] = [
    [-1, 0, project(x, y), project(x, y + 1)],
    [1, 0, project(x + 1, y), project(x + 1, y + 1)],
    [0, -1, project(x, y), project(x + 1, y)],
    [0, 1, project(x, y + 1), project(x + 1, y + 1)],
  ];
  const blades = sides
    .filter(([dx, dy]) => characterOf(x + dx, y + dy) === "." && roll() < 0.7)
    .map(([, , [x0, y0], [x1, y1]]) => {
      const t = roll();
      const [px, py] = [Math.round(x0 + (x1 - x0) * t), Math.round(y0 + (y1 - y0) * t)];
      return `M${px - 5} ${py - 7}L${px} ${py}L${px + 1} ${py - 10}M${px} ${py}L${px + 6} ${py - 6}`;
    });
  return blades.length ? line(blades.join(""), "#5f8f3c", 1.8, 'opacity=".8"') : "";
}

/** The streets of the given tiles. */
export function streets(tiles: readonly Point[]): string {
  const own = tiles.filter(([x, y]) => isPaved(x, y));
  if (!own.length) return "";
  return [kerb(), ...own.map(([x, y]) => slabs(x, y)), ...own.map(([x, y]) => grass(x, y))].join("");
}
