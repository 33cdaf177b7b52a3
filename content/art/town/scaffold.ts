import { box, down, drawing, line } from "../draw";
import { ramps } from "../look";
import type { Picture } from "../pictures/Picture";
import { onLeft, onRight, wallUnit } from "./iso";

const { clay, gold, wood } = ramps;

/** Size of the footprint around which the scaffold stands, in tiles; the map fits it to each building. */
const TILES = 3;
const HEIGHT = 104;
const [LOWER, UPPER] = [34, 70];
const [POLE, RAIL, BRACE] = [6.5, 5, 4.5];

/** One side: poles, rails and braces of bamboo, floors of planks, and a reed mat against the dust. */
function side(isLit: boolean): string {
  const width = TILES * wallUnit;
  const [light, dark] = isLit ? [gold[1], clay[2]] : [clay[1], clay[3]];
  const pole = (d: string, size: number) => line(d, wood[3], size + 3.5) + line(d, light, size);
  const columns = [4, 50, 100, width - 4];
  return [
    box(6, -HEIGHT + 10, 44, 62, 2, down("#f2dfa8", "#cfa860"), 'opacity=".88"'),
    box(102, -LOWER - 4, 44, 34, 2, down("#e8cf94", "#b98f4c"), 'opacity=".88"'),
    pole(`M52 -2L98 ${-LOWER}`, BRACE),
    ...[LOWER, UPPER].map((y) =>
      box(-4, -y, width + 8, 9, 1.5, down(light, dark), `stroke="${wood[3]}" stroke-width="1.5"`),
    ),
    pole(`M-4 ${-HEIGHT + 8}H${width + 4}`, RAIL),
    ...columns.map((x) => pole(`M${x} 0V${-HEIGHT}`, POLE)),
  ].join("");
}

/** The scaffold before a house that is being built. Its ground begins 8 pixels from the left and 24 from above. */
export function scaffold(): Picture {
  const [width, height] = [256, 212];
  const body = onLeft(TILES, 0, 0, side(true)) + onRight(TILES, TILES, 0, side(false));
  return { width, height, svg: drawing(width, height, body, `-128 -24 ${width} ${height}`) };
}
