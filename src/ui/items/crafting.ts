import { rowsBy, rowsOf } from "../../data/rows";
import { CItemMix } from "../../data/tables";
import type { BagData } from "./BagData";
import { createDto, getCountById } from "./records";

const recipesFor = rowsBy(CItemMix, ({ target }) => target);

let compList: BagData[] = [];

/** What can be crafted in the bag, whether or not there is material for it. */
export function getCompList(): BagData[] {
  if (!compList.length) {
    compList = rowsOf(CItemMix)
      .filter(({ mixBag }) => mixBag === 1)
      .map(({ target }) => createDto(target));
  }
  return compList;
}

/** The recipe of an item. */
export function getCompId(itemId: number): Readonly<CItemMix> | null {
  return recipesFor(itemId)[0] ?? null;
}

/** Whether the player has the material for one. */
export function getCanComp(record: BagData): boolean {
  const recipe = getCompId(record.id);
  return !!recipe && getCountById(recipe.chip) >= recipe.amount;
}

export function checkCanComp(): boolean {
  return getCompList().some(getCanComp);
}
