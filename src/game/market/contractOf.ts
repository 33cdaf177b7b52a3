import { pairIn } from "../../data/lists";
import type { CMerchants } from "../../data/tables";

/** The item that founds a project, and how many of it the player has to own. */
export const contractOf = ({ cost }: Readonly<CMerchants>) => pairIn(cost);
