import { CItemMix } from "../../data/tables";
import type { BagData } from "./BagData";
import { createDto, getCountById } from "./records";

type Recipe = CItemMix;

const recipes = (): Recipe[] => Object.values(CItemMix.hash.proto);

let compList: BagData[] = [];

/** What can be crafted in the bag, whether or not there is material for it. */
export function getCompList(): BagData[] {
  if (!compList.length) {
    compList = recipes()
      .filter(({ mixBag }) => mixBag === 1)
      .map(({ target }) => createDto(target));
  }
  return compList;
}

/** The recipe of an item. */
export function getCompId(itemId: number): Recipe | null {
  return recipes().find(({ target }) => target === itemId) ?? null;
}

/** Whether there is material for one. */
export function getCanComp(record: BagData): boolean {
  const recipe = getCompId(record.id);
  return !!recipe && getCountById(recipe.chip) >= recipe.amount;
}

export function checkCanComp(): boolean {
  return getCompList().some(getCanComp);
}
