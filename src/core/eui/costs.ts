import { CItem } from "../../data/tables";
import { App } from "../App";

type Cost = readonly [itemId: number, count: number];

const GOLD_COIN = 1002;

/** Shows where more of an item comes from. Gold is bought. */
export function leadToMore(itemId: number, need = 1): void {
  if (itemId === GOLD_COIN) App.ViewMgr.openPanel("RechargeMainView");
  else App.ViewMgr.openPanel("BagGetAccess", [App.BagUtils.createDto(itemId), need]);
}

/** Whether the bag holds all that is asked; if not, the player can be told what is missing. */
export function costJudgeTips(costs: readonly Cost[] | null | undefined, showTip = false): boolean {
  const lack = firstLack(costs);
  const item = showTip && lack && CItem.take(lack[0]);
  if (item) App.TipsMgr.ScaleTips(`${item.itemName}不足`);
  return !!costs && !lack;
}

/** As `costJudgeTips`, but leads the player to where the missing item comes from. */
export function costJudgeJump(costs: readonly Cost[] | null | undefined, jump = false): boolean {
  const lack = firstLack(costs);
  if (jump && lack) leadToMore(...lack);
  return !!costs && !lack;
}

const firstLack = (costs: readonly Cost[] | null | undefined) =>
  costs?.find(([itemId, count]) => App.BagUtils.getCountById(itemId) < count);
