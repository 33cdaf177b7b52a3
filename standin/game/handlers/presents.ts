import { numbersIn, pairsIn } from "../../../src/data/lists";
import { CBeauty, CSkin } from "../../../src/data/tables";
import type { proto } from "../../../src/net/proto";
import { confidantsOf } from "../Confidants";
import type { Feature } from "../Feature";
import { give, grow } from "../presents";

const groupOf = (skinId: number) => CSkin.take(skinId)?.skinGroup;

/** The skin's first level, or the next one of an owned skin; nothing if the confidant can't have it. */
function levelToBuy({ cId, fashionArray }: proto.Confidant, skinId: number): Readonly<CSkin> | null {
  if (fashionArray.includes(skinId)) {
    return groupOf(skinId + 1) === groupOf(skinId) ? CSkin.take(skinId + 1) : null;
  }
  const isOffered = numbersIn(CBeauty.take(cId)?.skinGroup).includes(skinId);
  const hasIt = fashionArray.some((owned) => groupOf(owned) === groupOf(skinId));
  return isOffered && !hasIt ? CSkin.take(skinId) : null;
}

export const answers: Feature["answers"] = {
  CSGiveGift: (role, { cId, itemId, count }) => void give(role, cId, itemId, count),

  CSGetOrUpConfidantFashion(role, { cId, fId }) {
    const confidant = confidantsOf(role).find(cId);
    const level = confidant && levelToBuy(confidant, fId);
    if (!level || !role.bag.pay(pairsIn(level.cost))) return role.refuse("SCGetOrUpConfidantFashion");
    confidant.fashionArray = [...confidant.fashionArray.filter((owned) => owned !== fId), level.id];
    if (confidant.fId === fId) confidant.fId = level.id;
    grow(role, confidant, level.friendship, level.charm);
    role.send("SCUpdateConfidantDate", { updateObj: confidant });
    role.reply("SCGetOrUpConfidantFashion", true);
  },

  CSChangeConfidantFashion(role, { cId, fId }) {
    const confidant = confidantsOf(role).find(cId);
    if (!confidant || (fId && !confidant.fashionArray.includes(fId)))
      return role.refuse("SCChangeConfidantFashion");
    confidant.fId = fId;
    role.reply("SCChangeConfidantFashion", { cId, fId });
  },
};
