// The canal of the estate with all that belongs to it, where the plan has it.
import { rectangles } from "../../map/shapes";
import { dice, once, put } from "../draw";
import { ramps } from "../look";
import { bridge, canal, quay } from "./canal";
import { lotusLeaf } from "./ground";
import { block, floor, project, type Rect } from "./iso";

const { rose } = ramps;
const thin = 'stroke="#3a1c12" stroke-width="1.2" stroke-linejoin="round"';

/** Lotus, which grows in patches along the walls. */
function lotus({ x0, x1, y0, y1 }: Rect): string {
  const roll = dice(`lotus${x0}`);
  const patches = Array.from({ length: Math.floor((x1 - x0) / 5) }, (_, i) => {
    const [cx, cy] = [x0 + 2 + i * 5 + roll() * 3, roll() < 0.5 ? y0 + 0.75 : y1 - 0.35];
    return Array.from({ length: 3 + Math.floor(roll() * 5) }, () => {
      const [x, y] = project(cx + (roll() - 0.5) * 1.5, cy + (roll() - 0.5) * 0.4, 13);
      return put(
        `translate(${x} ${y}) scale(${(1.1 + roll() * 0.6).toFixed(2)})`,
        lotusLeaf(0, 0, roll() < 0.4 ? rose : undefined),
      );
    }).join("");
  });
  return patches.join("");
}

export const waterway = once(() => {
  const water = rectangles("-+");
  const crossings = rectangles("+");
  return [
    ...water.map((area) => quay(area.x0 - 0.3, area.x1, area.y0 - 0.34)),
    ...water.map((area) => canal(area, "estate")),
    ...water.map(({ x0, x1, y1 }) => floor(x0, y1, x1, y1 + 0.3, 0, "#eee4cc", thin)),
    ...water.map(({ x0, y0, y1 }) =>
      block({ x0: x0 - 0.34, x1: x0, y0, y1, z: 0, height: 7 }, "#eee4cc", "#cbbd9c", "#9c8c70", thin),
    ),
    ...water.map(lotus),
    ...crossings.map((area) => bridge(area, 14)),
  ].join("");
});
