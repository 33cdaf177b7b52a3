import { BaseModel } from "../../core/module/BaseModel";
import { confidantOfItem, heroOfItem } from "../../data/creationItems";
import { pairsIn } from "../../data/lists";
import { rowsOf } from "../../data/rows";
import { CEmploy } from "../../data/tables";
import { BagUtils } from "../../ui/items/BagUtils";
import { BosomUtils } from "../confidants/BosomUtils";
import { ServantUtil } from "../heroes/ServantUtil";
import type { Entry } from "./entries";

/** Whether an item brings a hero or confidant whom the player doesn't have yet. */
function bringsSomebody(itemId: number): boolean {
  const heroId = heroOfItem(itemId);
  if (heroId) return !ServantUtil.servantIsAct(heroId);
  return BosomUtils.getBosomInfo(confidantOfItem(itemId) ?? 0)?.isAct === false;
}

const isPaid = ({ show }: Entry) =>
  pairsIn(show).every(([itemId, count]) => BagUtils.getCountById(itemId) >= count);

/** Which entries of the gallery the player can activate now. */
export class EmployModel extends BaseModel {
  redPoint_dict: Record<number, true> = {};

  checkRedPoint(): boolean {
    const ready = rowsOf(CEmploy).filter((entry) => isPaid(entry) && this.isOpen(entry));
    this.redPoint_dict = Object.fromEntries(ready.map(({ id }) => [id, true]));
    return ready.length > 0;
  }

  /** Whether the entry still brings somebody new. */
  isOpen({ activate }: Entry): boolean {
    return pairsIn(activate).some(([itemId]) => bringsSomebody(itemId));
  }

  getTotalRedPoint(): boolean {
    return Object.keys(this.redPoint_dict).length > 0;
  }
  getOneRedPoint(entryId: number): true | undefined {
    return this.redPoint_dict[entryId];
  }
  getTypePoint(type: number): boolean {
    return Object.keys(this.redPoint_dict).some((id) => CEmploy.take(Number(id))?.type === type);
  }
}
