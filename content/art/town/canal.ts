// A canal through the town, along the x axis: deep in the middle, with quays, and bridges from side to side.
import { blur, box, dice, disc, line, lit, shape } from "../draw";
import { block, floor, path, project, type Rect } from "./iso";

const thin = 'stroke="#3a1c12" stroke-width="1.2" stroke-linejoin="round"';
const DEEP = 16;

/** A piece of the canal. Of its quay walls, only the far one is seen. */
export function canal({ x0, y0, x1, y1 }: Rect, seed: string): string {
  const roll = dice(seed);
  const ripples = Array.from({ length: Math.round((x1 - x0) * 2.4) }, () => {
    const [x, y] = project(x0 + roll() * (x1 - x0), y0 + 0.5 + roll() * (y1 - y0 - 0.7), 2 - DEEP);
    const size = 6 + roll() * 8;
    return `M${x - size} ${y}q${size / 2} -${size * 0.4} ${size} 0t${size} 0`;
  });
  const joints = Array.from({ length: Math.floor((x1 - x0) / 0.7) }, (_, i) =>
    path([project(x0 + i * 0.7, y0), project(x0 + i * 0.7, y0, -DEEP)], false),
  );
  const band = (from: number, to: number, fill: string, more: string) =>
    floor(x0, y0 + (y1 - y0) * from, x1, y0 + (y1 - y0) * to, -10, fill, more);
  return [
    shape(
      path([project(x0, y0), project(x1, y0), project(x1, y0, -DEEP), project(x0, y0, -DEEP)]),
      lit("#cfc4ac", "#9c917c"),
      thin,
    ),
    line(joints.join(""), "#7d7260", 1.2),
    shape(
      path([project(x0, y0, -DEEP), project(x0, y1), project(x1, y1), project(x1, y0, -DEEP)]),
      "#4fa3b4",
    ),
    band(0.12, 0.4, "#2f7f98", `opacity=".6" ${blur(5)}`),
    band(0.55, 0.98, "#8fd6d2", `opacity=".6" ${blur(6)}`),
    line(ripples.join(""), "#e9fbf6", 1.8, 'opacity=".85"'),
  ].join("");
}

export function quay(x0: number, x1: number, y: number): string {
  const joints = Array.from({ length: Math.floor((x1 - x0) / 0.8) }, (_, i) =>
    path([project(x0 + i * 0.8, y, 7), project(x0 + i * 0.8, y + 0.34, 7)], false),
  );
  return (
    block({ x0, x1, y0: y, y1: y + 0.34, z: 0, height: 7 }, "#eee4cc", "#cbbd9c", "#9c8c70", thin) +
    line(joints.join(""), "#a8977a", 1)
  );
}

/** A bridge that rises like a sine; people cross it between its railings. */
export function bridge({ x0, x1, y0, y1 }: Rect, height = 34): string {
  const steps = 10;
  const rise = (t: number) => Math.sin(Math.PI * t) * height;
  const at = (x: number, t: number, up = 0) => project(x, y0 + (y1 - y0) * t, rise(t) + up);
  const edgeOf = (x: number, up = 0) => Array.from({ length: steps + 1 }, (_, i) => at(x, i / steps, up));
  const slabs = Array.from({ length: steps }, (_, i) => {
    const [from, to] = [i / steps, (i + 1) / steps];
    return shape(
      path([at(x0, from), at(x0, to), at(x1, to), at(x1, from)]),
      i % 2 ? "#f0e6ce" : "#e2d5b6",
      'stroke="#a8977a" stroke-width="1"',
    );
  });
  const arch = Array.from({ length: steps + 1 }, (_, i) => {
    const t = 1 - i / steps;
    return project(x1, y0 + (y1 - y0) * t, t < 0.14 || t > 0.86 ? -14 : rise(t) * 0.72 - 12);
  });
  const rail = (x: number) => {
    const top = path(edgeOf(x, 15), false);
    const posts = Array.from({ length: 6 }, (_, i) => {
      const [px, py] = at(x, i / 5);
      return (
        box(px - 3, py - 20, 6, 21, 1.5, lit("#f6eeda", "#b8a98a"), thin) +
        disc(px, py - 22, 4, lit("#fffaf0", "#c4b594"), thin)
      );
    });
    return line(top, "#3a1c12", 6.5) + line(top, "#e8dcc0", 4) + posts.join("");
  };
  return (
    rail(x0) +
    slabs.join("") +
    shape(path([...edgeOf(x1), ...arch]), lit("#cdbf9f", "#8f8168"), thin) +
    rail(x1)
  );
}
