import type { Calling, Sketch } from "../describe";
import { artisans } from "./artisans";
import { farmers } from "./farmers";
import { fighters } from "./fighters";
import { merchants } from "./merchants";
import { scholars } from "./scholars";

/** All heroes who can be hired, by calling and name. No two of a calling share headdress or main colour. */
export const heroes: Record<Calling, Record<string, Sketch>> = {
  scholar: scholars,
  farmer: farmers,
  artisan: artisans,
  merchant: merchants,
  fighter: fighters,
};
