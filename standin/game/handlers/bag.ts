import { rowsOf } from "../../../src/data/rows";
import { CAnimal, CItem, CItemMix } from "../../../src/data/tables";
import { BagConsts } from "../../../src/ui/items/BagConsts";
import { arrive } from "../arrivals";
import type { Pair } from "../Bag";
import { confidantsOf, refreshSpirit } from "../Confidants";
import type { Feature } from "../Feature";
import { heroesOf } from "../Heroes";
import { catchPet } from "../Pets";
import { prisonOf } from "../Prison";
import { give } from "../presents";
import type { Role } from "../Role";
import { restTraveller } from "../Travels";

const WAREHOUSE = 3;
const { Sliver_Coin, Gold_Coin, Know_Coin, blue_tears, TILIDAN } = BagConsts;
const KIND_WORDS = 2117;

const income = (hours: number) => (role: Role) => [[Sliver_Coin, hours * 3600 * role.moneySpeed]] as const;

/** What comes out of the items that are opened. */
const contents: Record<number, (role: Role) => readonly Pair[]> = {
  2001: () => [[Know_Coin, 1000]],
  10001: income(1),
  10002: income(6),
  10101: (role) => [...income(2)(role), [Gold_Coin, 100]],
  10102: () => [
    [2101, 3],
    [2202, 5],
    [2203, 1],
    [3004, 10],
    [30002, 2],
  ],
};

export const answers: Feature["answers"] = {
  CSGetItemList(role) {
    role.send("SCGetItemList", {
      itemList: role.bag.all.filter(({ baseId }) => CItem.take(baseId)?.bagId !== WAREHOUSE),
    });
  },

  CSUseItem(role, { objId, count, targetId }) {
    const stack = role.bag.all.find((one) => one.objId === objId);
    if (stack && confidantsOf(role).find(targetId)) {
      role.reply("SCUseItem", give(role, targetId, stack.baseId, count));
      return;
    }
    const reader = heroesOf(role).find(targetId);
    if (stack && reader) {
      const isRead = heroesOf(role).study(reader, stack.baseId, count);
      role.reply("SCUseItem", isRead);
      if (isRead) role.send("SCDgUpdate", { doorGuest: reader });
      return;
    }
    const used = !!stack && role.bag.pay([[stack.baseId, count]]);
    role.reply("SCUseItem", !!used);
    const inside = used ? (contents[stack.baseId]?.(role) ?? []) : [];
    role.bag.reward(inside.map(([itemId, each]) => [itemId, each * count]));
    const pet = used && rowsOf(CAnimal).find(({ creatItem }) => creatItem === stack.baseId);
    if (pet) for (let i = 0; i < count; i++) catchPet(role, pet.id);
    if (used) arrive(role, stack.baseId, count);
    if (used && stack.baseId === blue_tears) refreshSpirit(role, count);
    if (used && stack.baseId === TILIDAN) restTraveller(role, count);
    if (used && stack.baseId === KIND_WORDS) prisonOf(role).encourage(count);
  },

  CSItemMix(role, { itemId, count }) {
    const recipe = rowsOf(CItemMix).find(({ target }) => target === itemId);
    const made = !!recipe && role.bag.pay([[recipe.chip, recipe.amount * count]]);
    if (made) role.bag.give([[itemId, count]]);
    role.reply("SCItemMix", !!made, { itemId, count });
  },
};
