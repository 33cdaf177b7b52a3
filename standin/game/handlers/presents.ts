import { numbersIn, pairsIn } from "../../../src/data/lists";
import { CBeauty, CSkin } from "../../../src/data/tables";
import { BosomConst, GiftKind } from "../../../src/game/confidants/BosomConst";
import type { proto } from "../../../src/net/proto";
import { confidantsOf } from "../Confidants";
import { countDeed, deeds } from "../deeds";
import type { Feature } from "../Feature";
import { tellBusinesses } from "../meeting";
import type { Role } from "../Role";

const groupOf = (skinId: number) => CSkin.take(skinId)?.skinGroup;

/** More influence may teach a confidant to earn. */
function gain(role: Role, confidant: proto.Confidant, influence: number, honour: number): void {
  confidant.fovar += influence;
  confidant.charm += honour;
  const earn = confidantsOf(role).learnToEarn(confidant);
  if (!earn.length) return;
  role.send("SCSendSkill", { cId: confidant.cId, earn });
  tellBusinesses(role);
}

/** The skin's first level, or the next one of an owned skin; none if they can't have it. */
function levelToBuy({ cId, fashionArray }: proto.Confidant, skinId: number): Readonly<CSkin> | null {
  if (fashionArray.includes(skinId)) {
    return groupOf(skinId + 1) === groupOf(skinId) ? CSkin.take(skinId + 1) : null;
  }
  const isOffered = numbersIn(CBeauty.take(cId)?.skinGroup).includes(skinId);
  const hasIt = fashionArray.some((owned) => groupOf(owned) === groupOf(skinId));
  return isOffered && !hasIt ? CSkin.take(skinId) : null;
}

export const answers: Feature["answers"] = {
  /** Whoever wants to give more than there is gives what there is. */
  CSGiveGift(role, { cId, itemId, count }) {
    const confidant = confidantsOf(role).find(cId);
    const gift = BosomConst.ItemIdAry.find(([id]) => id === itemId);
    const given = Math.min(count, role.bag.count(itemId));
    if (!confidant || !gift || given <= 0 || !role.bag.pay([[itemId, given]]))
      return role.refuse("SCGiveGift");
    const [, kind, each] = gift;
    const points = given * each;
    gain(role, confidant, ...((kind === GiftKind.influence ? [points, 0] : [0, points]) as [number, number]));
    const { fovar: fover, charm } = confidant;
    role.reply("SCGiveGift", { cId, fover, charm });
    countDeed(role, deeds.givePresent, given);
  },

  CSGetOrUpConfidantFashion(role, { cId, fId }) {
    const confidant = confidantsOf(role).find(cId);
    const level = confidant && levelToBuy(confidant, fId);
    if (!level || !role.bag.pay(pairsIn(level.cost))) return role.refuse("SCGetOrUpConfidantFashion");
    confidant.fashionArray = [...confidant.fashionArray.filter((owned) => owned !== fId), level.id];
    if (confidant.fId === fId) confidant.fId = level.id;
    gain(role, confidant, level.friendship, level.charm);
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
