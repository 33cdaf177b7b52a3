import { BosomConst, GiftKind } from "../../src/game/confidants/BosomConst";
import type { proto } from "../../src/net/proto";
import { confidantsOf } from "./Confidants";
import { countDeed, deeds } from "./deeds";
import type { Role } from "./Role";

/** Raises a confidant's influence and honour. More influence may bring another earn skill. */
export function grow(role: Role, confidant: proto.Confidant, influence: number, honour: number): void {
  confidant.fovar += influence;
  confidant.charm += honour;
  const earn = confidantsOf(role).learnToEarn(confidant);
  if (earn.length) role.send("SCSendSkill", { cId: confidant.cId, earn });
}

/** Gives a confidant presents, at most as many as the player has. */
export function give(role: Role, cId: number, itemId: number, count: number): boolean {
  const confidant = confidantsOf(role).find(cId);
  const gift = BosomConst.ItemIdAry.find(([id]) => id === itemId);
  const given = Math.min(count, role.bag.count(itemId));
  if (!confidant || !gift || given <= 0 || !role.bag.pay([[itemId, given]])) {
    role.refuse("SCGiveGift");
    return false;
  }
  const [, kind, each] = gift;
  const points = given * each;
  grow(role, confidant, ...((kind === GiftKind.influence ? [points, 0] : [0, points]) as [number, number]));
  role.reply("SCGiveGift", { cId, fover: confidant.fovar, charm: confidant.charm });
  countDeed(role, deeds.givePresent, given);
  return true;
}
