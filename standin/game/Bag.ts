import { rowsOf } from "../../src/data/rows";
import type { Pair } from "../../src/data/table";
import { CItem } from "../../src/data/tables";
import { BagConsts } from "../../src/ui/items/BagConsts";
import { type Attributes, attributes } from "./attributes";
import type { Role } from "./Role";

export type { Pair };

/** Items as messages write them. */
export const asItems = (pairs: readonly Pair[]) => pairs.map(([baseId, count]) => ({ baseId, count }));

interface Stack {
  baseId: number;
  objId: number;
  count: number;
}

const STARTING_COUNT = 20;
/** What a beginner owns: a plan for the first mill, and an hour's income. */
const beginners: readonly Pair[] = [
  [BagConsts.building_paper, 1],
  [BagConsts.addGoldItems[0], 1],
];
const currencies = new Map(
  Object.entries(attributes)
    .filter(([, key]) => key > 1000)
    .map(([name, key]) => [key as number, name as keyof Attributes]),
);

/** What a player owns, currencies included. The player hears of every change. */
export class Bag {
  private readonly stacks = new Map<number, Stack>();
  private lastObjId = 0;

  constructor(private readonly role: Role) {
    const shown = rowsOf(CItem).filter(({ bagShow }) => bagShow);
    const given = role.isBeginner ? beginners : shown.map(({ id }): Pair => [id, STARTING_COUNT]);
    for (const [id, count] of given) this.add(id, count);
  }

  get all(): readonly Stack[] {
    return [...this.stacks.values()];
  }

  count(itemId: number): number {
    const currency = currencies.get(itemId);
    return currency ? this.role[currency] : (this.stacks.get(itemId)?.count ?? 0);
  }

  give(pairs: readonly Pair[]): void {
    const gains: Partial<Attributes> = {};
    const addList: Stack[] = [];
    const updateList: Stack[] = [];
    const delList: Stack[] = [];
    for (const [itemId, count] of pairs) {
      const currency = currencies.get(itemId);
      if (currency) {
        gains[currency] = (gains[currency] ?? 0) + count;
        continue;
      }
      const isNew = !this.stacks.has(itemId);
      const stack = this.add(itemId, count);
      (isNew ? addList : stack.count > 0 ? updateList : delList).push(stack);
      if (stack.count <= 0) this.stacks.delete(itemId);
    }
    if (Object.keys(gains).length) this.role.change(gains);
    if (addList.length) this.role.send("SCAddItem", { addList });
    if (updateList.length) this.role.send("SCUpdateItem", { updateList });
    if (delList.length) this.role.send("SCDelItem", { delList });
  }

  /** Takes all or, when something is missing, nothing. */
  pay(pairs: readonly Pair[]): boolean {
    if (pairs.some(([itemId, count]) => this.count(itemId) < count)) return false;
    this.give(pairs.map(([itemId, count]) => [itemId, -count]));
    return true;
  }

  /** Gives items and shows them: with `winType` 1 as ribbons, with 2 as a small popup, else as the award popup. */
  reward(pairs: readonly Pair[], winType = 0): void {
    if (!pairs.length) return;
    this.give(pairs);
    this.role.send("SCReward", {
      type: 1,
      winType,
      reward: asItems(pairs),
    });
  }

  private add(itemId: number, count: number): Stack {
    const stack = this.stacks.get(itemId) ?? { baseId: itemId, objId: ++this.lastObjId, count: 0 };
    stack.count += count;
    this.stacks.set(itemId, stack);
    return stack;
  }
}
