import type { proto } from "../../net/proto";
import { BuildConts } from "./BuildConts";
import type { Grade, Kind } from "./catalogue";
import { EBuildType } from "./EBuildType";

/** What a building shows to come in by itself: a second of a bank, some seconds of a business. */
export function autoMoney(kind: Kind | null, grade: Grade | null, base: proto.BuildingDataPB | null): number {
  if (kind?.type === EBuildType.BANK) return grade ? grade.smart_click * grade.click_get : 0;
  return base ? base.moneySpeed * BuildConts.SHOW_AUTOTIME : 0;
}
