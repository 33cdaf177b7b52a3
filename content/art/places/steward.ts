import { put } from "../draw";
import { describe } from "../people/cast/describe";
import { type Neighbour, neighbours } from "../people/cast/neighbours";
import { bust } from "../people/portrait";
import type { Picture } from "../pictures/Picture";
import { cut } from "../pictures/sheet";

/** The steward looks over the edge of the notes that he writes for the player. */
export function steward(): Picture {
  const { calling, ...sketch } = neighbours.福伯 as Neighbour;
  return cut(160, 164, put("translate(80 86) scale(.56)", bust(describe(sketch, calling, 1))));
}
