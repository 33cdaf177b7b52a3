import { App } from "../../core/App";
import { BagConsts } from "./BagConsts";
import { createDto, getBagDataByBaseId, getCountById } from "./records";

/**
 * Opens the panel that explains an item and lets the player use it. `index` is the pupil that a vitality pill is for.
 * With `mustOwn`, the player must have one.
 */
export function openBagDetail(itemId: number, canUse = true, index = -1, mustOwn = true): void {
  const record = getBagDataByBaseId(itemId);
  if (mustOwn && record.getCount() <= 0) App.TipsMgr.ScaleTips(`${record._staticVo?.itemName ?? ""}不足`);
  else App.ViewMgr.openPanel("BagDetailView", [record, canUse, index]);
}

/** Opens the panel that tells where an item comes from. */
export function openBagGetAccessView(itemId: number, need = 1): void {
  App.ViewMgr.openPanel("BagGetAccess", [getBagDataByBaseId(itemId), need]);
}

/** Leads to more silver: to a purse that the player has, else to where purses come from. */
export function openAddGoldView(): void {
  const owned = BagConsts.addGoldItems.find((itemId) => getCountById(itemId) > 0);
  if (owned) App.ViewMgr.openPanel("BagDetailView", [getBagDataByBaseId(owned)]);
  else App.ViewMgr.openPanel("BagGetAccess", [createDto(BagConsts.addGoldItems[0]), 1]);
}
