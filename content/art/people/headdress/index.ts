import * as caps from "./caps";
import * as cloths from "./cloths";
import * as crowns from "./crowns";
import type { Headdress } from "./Headdress";
import * as hats from "./hats";
import * as knots from "./knots";
import * as straw from "./straw";

/** Everything that is worn on a head, by name. */
export const headdresses = { ...caps, ...straw, ...hats, ...crowns, ...cloths, ...knots } satisfies Record<
  string,
  Headdress
>;
export type HeaddressName = keyof typeof headdresses;
