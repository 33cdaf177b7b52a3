import { getOrMake } from "../../../src/platform/util/getOrMake";
import { drawing } from "../draw";
import type { Picture } from "../pictures/Picture";
import { rows, text } from "../pictures/rows";
import { bounds } from "../raster";
import { city } from "./city";
import type { Structure } from "./Design";
import { designFor } from "./designs";
import { project } from "./iso";

/** A picture that stands on tiles. `front` is where the lowest corner of its footprint lies in the picture. */
export interface MapPicture extends Picture {
  grid: readonly [w: number, h: number];
  front: readonly [x: number, y: number];
}

/** Cuts a structure out along its own outline. */
export function cutOut({ size, body }: Structure): MapPicture {
  const box = bounds(drawing(1, 1, body));
  const [x, y] = [Math.floor(box.x) - 2, Math.floor(box.y) - 2];
  const [width, height] = [Math.ceil(box.x + box.width) + 2 - x, Math.ceil(box.y + box.height) + 2 - y];
  const [fx, fy] = project(size[0], size[1]);
  return {
    width,
    height,
    svg: drawing(width, height, body, `${x} ${y} ${width} ${height}`),
    grid: size,
    front: [fx - x, fy - y],
  };
}

const designs = new Map<string, Structure>();
const pictures = new Map<string, MapPicture>();

/** The drawing of a model. Its name ends in the look: "B_101003" is building 101 in look 3. */
export const designed = (model: string): Structure =>
  getOrMake(designs, model, () => {
    const [, cityNumber] = /^city_(\d+)$/.exec(model) ?? [];
    const [, id = model, look = "1"] = /^B_(\d+)(\d{3})$/.exec(model) ?? [];
    const name = text(
      rows("CBuildingBasic").find((row) => String(row.id) === id),
      "build_nanme",
    );
    return cityNumber ? city(Number(cityNumber)) : designFor(name, id)(Number(look), model);
  });

export const building = (model: string): MapPicture =>
  getOrMake(pictures, model, () => cutOut(designed(model)));
