import type { proto } from "../../net/proto";
import { BuildConts } from "./BuildConts";
import type { Grade, Kind } from "./catalogue";
import { EBuildType } from "./EBuildType";

/**
 * The silver that a building shows as its income: of one second for a bank, of `SHOW_AUTOTIME` seconds for a business.
 */
export function autoMoney(kind: Kind | null, grade: Grade | null, base: proto.BuildingDataPB | null): number {
  if (kind?.type === EBuildType.BANK) return grade ? grade.smart_click * grade.click_get : 0;
  return base ? base.moneySpeed * BuildConts.SHOW_AUTOTIME : 0;
}
