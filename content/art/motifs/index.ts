import { food } from "./food";
import { papers } from "./papers";
import { signs } from "./signs";
import { tools } from "./tools";
import { valuables } from "./valuables";
import { wares } from "./wares";

export type { Motif } from "./Motif";

export const motifs = { ...valuables, ...papers, ...food, ...wares, ...tools, ...signs };
export type MotifName = keyof typeof motifs;
