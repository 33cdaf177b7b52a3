import { building, type MapPicture } from "./building";
import { crop, goods } from "./produce";
import { wayside } from "./wayside";

/**
 * What stands on the estate under a model name: "B_101003" building 101 in look 3, "C_5101_2" the second stage of a
 * crop, "I_5001" finished goods, "P_well" what stands along the streets. Size and place of the footprint come with the
 * picture.
 */
export function standing(model: string): MapPicture {
  const [kind, item = "", stage] = model.split("_");
  if (kind === "C") return crop(item, Number(stage));
  if (kind === "I") return goods(item);
  if (kind === "P") return wayside(item);
  return building(model);
}
