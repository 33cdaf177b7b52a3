import { Util } from "../../core/util/Util";
import type { BagData } from "./BagData";

/** Where an item comes from, as its table row tells. */
export function sourcesOf(record: BagData): unknown[] {
  const { goTo = "" } = record._staticVo ?? {};
  const list = goTo ? Util.parseJson(goTo) : [];
  return Array.isArray(list) ? list : [];
}
