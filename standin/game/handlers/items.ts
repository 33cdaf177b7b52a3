import { CItem, CItemMix } from "../../../src/data/tables";
import type { Feature } from "../Feature";

const WAREHOUSE = 3;

export const answers: Feature["answers"] = {
  CSGetItemList(role) {
    role.send("SCGetItemList", {
      itemList: role.bag.all.filter(({ baseId }) => CItem.take(baseId)?.bagId !== WAREHOUSE),
    });
  },

  CSUseItem(role, { objId, count }) {
    const stack = role.bag.all.find((one) => one.objId === objId);
    const used = !!stack && role.bag.pay([[stack.baseId, count]]);
    role.send("SCUseItem", { resultCode: used ? 1 : 2 });
  },

  CSItemMix(role, { itemId, count }) {
    const recipe = Object.values(CItemMix.hash.proto).find(({ target }) => target === itemId);
    const made = !!recipe && role.bag.pay([[recipe.chip, recipe.amount * count]]);
    if (made) role.bag.give([[itemId, count]]);
    role.send("SCItemMix", { resultCode: made ? 1 : 2, itemId, count });
  },
};
