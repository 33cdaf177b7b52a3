import { textsIn } from "../../data/lists";
import type { BagData } from "./BagData";

/** Where an item comes from, as its table row tells. */
export const sourcesOf = (record: BagData): readonly string[] => textsIn(record._staticVo?.goTo);
