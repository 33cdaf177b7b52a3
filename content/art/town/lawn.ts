// What grows low on the meadow, tile by tile: hedges, flowers, kitchen gardens. New buildings cover it.
import { characterOf } from "../../map/shapes";
import { dice, disc, line, lit, oval, pick } from "../draw";
import { ramps } from "../look";
import { floor, type Point, project } from "./iso";
import { isPaved } from "./streets";

const { cinnabar, gold, leaf, plum, rose } = ramps;
const flowers = [rose, gold, cinnabar, plum];

/** Every hedge runs for some tiles, and then there is a gap. */
const STRETCH = 4;

/** A row of bushes in flower between two points. */
function hedge([x0, y0]: Point, [x1, y1]: Point, seed: string, flower: (typeof flowers)[number]): string {
  const roll = dice(seed);
  const count = 5;
  return Array.from({ length: count }, (_, i) => {
    const t = (i + 0.5) / count;
    const [x, y] = [Math.round(x0 + (x1 - x0) * t), Math.round(y0 + (y1 - y0) * t)];
    const size = 8 + roll() * 2.5;
    return (
      oval(x + 4, y + 1, size, 5, "#2f2a58", 'opacity=".22"') +
      disc(x, y - 6, size, lit(leaf[1], `${leaf[2]}@60`, leaf[3]), `stroke="${leaf[3]}" stroke-width="1"`) +
      (roll() < 0.6 ? disc(x - 2, y - 10, 2.8, flower[1]) + disc(x + 4, y - 6, 2.2, flower[0]) : "")
    );
  }).join("");
}

/** The hedges of one tile, on its sides to the streets. */
function hedges(x: number, y: number): string {
  const inset = 0.24;
  const sides: [dx: number, dy: number, along: number, from: Point, to: Point][] = [
    [-1, 0, y, project(x + inset, y), project(x + inset, y + 1)],
    [0, -1, x, project(x, y + inset), project(x + 1, y + inset)],
    [0, 1, x, project(x, y + 1 - inset), project(x + 1, y + 1 - inset)],
    [1, 0, y, project(x + 1 - inset, y), project(x + 1 - inset, y + 1)],
  ];
  return sides
    .filter(([dx, dy]) => isPaved(x + dx, y + dy))
    .map(([dx, dy, along, from, to]) => {
      const street = `hedge${dx}|${dy}|${dx ? x : y}|${Math.floor(along / STRETCH)}`;
      const roll = dice(street);
      return roll() < 0.45 ? hedge(from, to, `${street}|${along}`, pick(flowers, roll())) : "";
    })
    .join("");
}

/** Rows of cabbages and leeks behind somebody's house: three tiles by two. */
function garden(x: number, y: number): string {
  const [column, row] = [Math.floor(x / 7), Math.floor(y / 7)];
  const roll = dice(`garden${column}|${row}`);
  if (roll() > 0.3 || x - column * 7 < 2 || x - column * 7 > 4 || y - row * 7 < 2 || y - row * 7 > 3)
    return "";
  const colour = pick(["#8fbf4a", "#a9d36a", "#6ea34a"], roll());
  const earth = floor(x, y, x + 1, y + 1, 0, "#8d6238", 'stroke="#8d6238" stroke-width="3"');
  return (
    earth +
    [0.25, 0.75]
      .map((at) => {
        const [from, to] = [project(x + at, y), project(x + at, y + 1)];
        const plants = [0.17, 0.5, 0.83]
          .map((t) => project(x + at, y + t))
          .map(([px, py]) =>
            disc(px, py - 5, 8, lit("#d9efa0", colour, leaf[2]), `stroke="${leaf[3]}" stroke-width=".8"`),
          );
        return line(`M${from.join(" ")}L${to.join(" ")}`, "#a97d4b", 13) + plants.join("");
      })
      .join("")
  );
}

export function lawn(tiles: readonly Point[]): string {
  const meadow = tiles.filter(([x, y]) => characterOf(x, y) === ".");
  return meadow.map(([x, y]) => garden(x, y)).join("") + meadow.map(([x, y]) => hedges(x, y)).join("");
}
