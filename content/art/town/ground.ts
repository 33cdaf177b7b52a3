// Grounds and surfaces a building can stand on.
import { dice, disc, down, line, oval } from "../draw";
import { colours, type Ramp, ramps } from "../look";
import { block, floor, path, project, type Rect } from "./iso";

const { stone, leaf, sky } = ramps;
const thin = `stroke="${colours.outline}" stroke-width="1.2" stroke-linejoin="round"`;

export const lawn = (w: number, h: number) =>
  floor(
    0.04,
    0.04,
    w - 0.04,
    h - 0.04,
    0,
    down("#b9d277", "#8fb653"),
    `stroke="#7fa54a" stroke-width="1.5" stroke-opacity=".45" stroke-linejoin="round"`,
  );

/** A terrace of dressed stone with its joints. */
export function terrace(field: Rect, height: number, ramp: Ramp = stone): string {
  const joints = [];
  for (let x = Math.ceil(field.x0 * 2) / 2; x < field.x1; x += 0.5)
    joints.push(path([project(x, field.y0, height), project(x, field.y1, height)], false));
  for (let y = Math.ceil(field.y0 * 2) / 2; y < field.y1; y += 0.5)
    joints.push(path([project(field.x0, y, height), project(field.x1, y, height)], false));
  return (
    block({ ...field, z: 0, height }, down(ramp[0], "#e0d8c6"), ramp[1], ramp[2], thin) +
    line(joints.join(""), ramp[2], 0.8, 'opacity=".5"')
  );
}

/** Steps down from a terrace at `x`, around `y`. */
export const stairs = (x: number, y: number, height: number, width = 0.7) =>
  [0, 1]
    .map((i) =>
      block(
        {
          x0: x,
          y0: y - width / 2,
          x1: x + 0.3 - i * 0.15,
          y1: y + width / 2,
          z: (i * height) / 2,
          height: height / 2,
        },
        stone[0],
        stone[1],
        stone[2],
        thin,
      ),
    )
    .join("");

export function field(area: Rect, ramp: Ramp, sprout: (x: number, y: number) => string): string {
  const rows = [];
  for (let x = area.x0 + 0.2; x < area.x1; x += 0.3) {
    const [a, b] = [project(x, area.y0 + 0.08, 3), project(x, area.y1 - 0.08, 3)];
    rows.push(
      line(path([a, b], false), ramp[3], 6) +
        line(path([a, b], false), ramp[1], 3, 'transform="translate(0 -1.5)"'),
    );
    for (let y = area.y0 + 0.22; y < area.y1; y += 0.3) rows.push(sprout(...project(x, y, 5)));
  }
  return block({ ...area, z: 0, height: 3 }, down(ramp[1], ramp[2]), ramp[2], ramp[3], thin) + rows.join("");
}

export function water(area: Rect, seed = "water"): string {
  const roll = dice(seed);
  const ripples = Array.from({ length: Math.round((area.x1 - area.x0) * (area.y1 - area.y0) * 3) }, () => {
    const [x, y] = project(
      area.x0 + 0.15 + roll() * (area.x1 - area.x0 - 0.3),
      area.y0 + 0.15 + roll() * (area.y1 - area.y0 - 0.3),
    );
    return `M${x - 6} ${y}q3 -3 6 0t6 0`;
  });
  return (
    floor(
      area.x0,
      area.y0,
      area.x1,
      area.y1,
      0,
      down("#8fd0d6", sky[1], "#3f8db5"),
      `stroke="${stone[1]}" stroke-width="4" stroke-linejoin="round"`,
    ) +
    floor(
      area.x0,
      area.y0,
      area.x1,
      area.y1,
      0,
      "none",
      `stroke="${stone[3]}" stroke-width="1.2" stroke-linejoin="round"`,
    ) +
    line(ripples.join(""), "#e8fbff", 1.6, 'opacity=".75"')
  );
}

export const lotusLeaf = (x: number, y: number, flower?: Ramp) =>
  oval(x, y, 7, 4, leaf[1], `stroke="${leaf[3]}" stroke-width="1"`) +
  (flower ? disc(x + 1, y - 3, 3, flower[1], `stroke="${flower[3]}" stroke-width=".8"`) : "");
