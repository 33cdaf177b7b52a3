// Tiled roofs with a hollow slope and upswept corners.
import { disc, down, line, lit, mix, shape } from "../draw";
import { colours, type Ramp, ramps } from "../look";
import { type Point, path, project, type Rect } from "./iso";

interface Roof {
  eaves: Rect;
  /** Where the slopes end: a line for a ridge, a point for a spire, a field for a storey on top. */
  top: Rect;
  /** Height of the eaves and how far the top stands above them. */
  z: number;
  rise: number;
  tiles: Ramp;
  ridge: Ramp;
  /** How far the corners sweep up. */
  lift?: number;
}

/** Glaze comes out of the kiln greyer than the pure colour. */
const fired = "#6d6058";

type Corner = readonly [x: number, y: number];

const steps = (count: number) => Array.from({ length: count + 1 }, (_, i) => i / count);
const thin = `stroke="${colours.outline}" stroke-width="1.3"`;

/** Height over the eaves, as a share of the rise. */
const hollow = (up: number) => 0.55 * up + 0.45 * up * up;

/** One slope, from the eave between two corners to the top edge between two others. */
function slope(
  { z, rise, tiles, lift = 9 }: Roof,
  eave: [Corner, Corner],
  top: [Corner, Corner],
  bright: boolean,
): string {
  const between = (axis: 0 | 1, along: number, up: number) => {
    const low = eave[0][axis] + (eave[1][axis] - eave[0][axis]) * along;
    const high = top[0][axis] + (top[1][axis] - top[0][axis]) * along;
    return low + (high - low) * up;
  };
  const at = (along: number, up: number): Point => {
    const sweep = lift * Math.abs(2 * along - 1) ** 5 * (1 - up) ** 2;
    return project(between(0, along, up), between(1, along, up), z + rise * hollow(up) + sweep);
  };
  const rim = steps(16).map((s) => at(s, 0));
  const edge = [...rim, ...steps(6).map((t) => at(1, t)), ...steps(6).map((t) => at(0, 1 - t))];
  const length = Math.hypot(eave[1][0] - eave[0][0], eave[1][1] - eave[0][1]) * 50;
  const columns = steps(Math.max(4, Math.round(length / 9))).slice(1, -1);
  const rows = columns
    .map((s) =>
      path(
        steps(5).map((t) => at(s, t)),
        false,
      ),
    )
    .join("");
  const lip = path([...rim, ...rim.map(([x, y]): Point => [x, y + 5]).reverse()]);
  const [light, main, deep, dark] = tiles.map((colour) => mix(colour, fired, 0.2)) as unknown as Ramp;
  return (
    shape(lip, dark, `stroke="${dark}" stroke-width="1.5"`) +
    shape(
      path(edge),
      bright ? lit(light, `${main}@25`, deep) : down(main, `${deep}@45`, dark),
      `stroke="${dark}" stroke-width="1.5" stroke-linejoin="round"`,
    ) +
    line(rows, dark, 2.4, 'opacity=".5"') +
    line(rows, bright ? light : main, 1.1, `transform="translate(-1.6 0)" opacity="${bright ? 0.75 : 0.6}"`) +
    columns
      .map((s) => at(s, 0))
      .map(([x, y]) => disc(x, y + 2.5, 2, bright ? light : main))
      .join("")
  );
}

function spine(points: Point[], ramp: Ramp, width: number): string {
  const d = path(points, false);
  return (
    line(d, colours.outline, width + 2.4) +
    line(d, ramp[2], width) +
    line(d, ramp[0], width * 0.4, 'transform="translate(-.6 -1.2)"')
  );
}

const cornersOf = ({ x0, y0, x1, y1 }: Rect) => ({
  back: [x0, y0] as Corner,
  left: [x1, y0] as Corner,
  front: [x1, y1] as Corner,
  right: [x0, y1] as Corner,
});

export function roof(plan: Roof): string {
  const { z, rise, ridge, lift = 9, top } = plan;
  const low = cornersOf(plan.eaves);
  const high = cornersOf(top);
  const hip = (name: keyof typeof low) =>
    steps(8).map((t) => {
      const [from, to] = [low[name], high[name]];
      const height = rise * hollow(t) + lift * (1 - t) ** 2;
      return project(from[0] + (to[0] - from[0]) * t, from[1] + (to[1] - from[1]) * t, z + height);
    });
  const horns = (["left", "right", "front"] as const).map((name) => {
    const [x, y] = project(...low[name], z + lift);
    return disc(x, y - 1, 2.8, ridge[1], thin);
  });
  const [width, depth] = [top.x1 - top.x0, top.y1 - top.y0];
  const ends = [project(top.x0, top.y0, z + rise), project(top.x1, top.y1, z + rise)];
  const ridgeLine =
    (width === 0) !== (depth === 0)
      ? spine(ends, ridge, 5) +
        ends
          .map(([x, y]) =>
            shape(
              `M${x - 5} ${y + 4}Q${x - 7} ${y - 9} ${x + 2} ${y - 11}Q${x} ${y - 6} ${x + 5} ${y + 4}z`,
              lit(...ridge),
              thin,
            ),
          )
          .join("")
      : "";
  return (
    slope(plan, [low.back, low.left], [high.back, high.left], false) +
    slope(plan, [low.back, low.right], [high.back, high.right], false) +
    slope(plan, [low.right, low.front], [high.right, high.front], false) +
    slope(plan, [low.left, low.front], [high.left, high.front], true) +
    spine(hip("left"), ridge, 3) +
    spine(hip("right"), ridge, 3) +
    spine(hip("front"), ridge, 3) +
    horns.join("") +
    ridgeLine
  );
}

/** The knob on a pointed roof. */
export function finial(x: number, y: number, z: number, ramp: Ramp = ramps.gold): string {
  const [px, py] = project(x, y, z);
  return (
    shape(
      `M${px - 7} ${py + 3}Q${px} ${py - 4} ${px + 7} ${py + 3}Q${px} ${py + 8} ${px - 7} ${py + 3}z`,
      ramp[2],
      thin,
    ) +
    disc(px, py - 5, 5.5, lit(...ramp), thin) +
    shape(`M${px - 2.5} ${py - 9}L${px} ${py - 19}L${px + 2.5} ${py - 9}z`, ramp[1], thin)
  );
}
