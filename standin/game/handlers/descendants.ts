import { rowsOf } from "../../../src/data/rows";
import { CBeauty } from "../../../src/data/tables";
import { BagConsts } from "../../../src/ui/items/BagConsts";
import { confidantsOf } from "../Confidants";
import { bear, descendantsOf, sendChildren } from "../Descendants";
import { countDeed, deeds } from "../deeds";
import { forChild } from "../Feasts";
import type { Feature } from "../Feature";
import { giftBagsOf, Moment } from "../GiftBags";
import { invite } from "../invitations";
import { meet } from "../meeting";

export const answers: Feature["answers"] = {
  CSPupilSoltList: sendChildren,

  CSNameGiving(role, { index, eduLv, pupilName }) {
    const solt = descendantsOf(role).enrol(index, eduLv, pupilName);
    role.reply("SCNameGiving", solt && { solt });
  },

  CSEducation(role, { index }) {
    const solt = descendantsOf(role).teach(index);
    if (solt) countDeed(role, deeds.teach);
    role.reply("SCEducation", solt && { solt });
    if (!solt?.curSpirit) giftBagsOf(role).offer(Moment.taught);
  },

  CSUseItemRecovery(role, { index, useCount }) {
    const solt = descendantsOf(role).refresh(index, BagConsts.huolidan, useCount);
    role.reply("SCUseItemRecovery", solt && { solt });
  },

  CSAdult(role, { index }) {
    const released = descendantsOf(role).release(index);
    if (!released) return role.refuse("SCAdult");
    const [solt, p1] = released;
    role.reply("SCAdult", { solt, p1 });
    for (const child of p1) invite(role, forChild(child));
  },

  // A new grade may bring another seat.
  CSUpgradeLevel: (role) => role.server.after(0, () => sendChildren(role)),
};

export const commands: Feature["commands"] = {
  /** `gpupil` brings a child, or twins if its last word is 1. */
  gpupil(role, words) {
    const { list } = confidantsOf(role);
    if (!list.length) meet(role, rowsOf(CBeauty)[0]?.id ?? 0);
    bear(role, role.server.pick(list).cId, words.at(-1) === "1");
  },

  /** `addPupilEducationMultiple 50` gives every child that many lessons. */
  addPupilEducationMultiple(role, [lessons]) {
    descendantsOf(role).hasten(Number(lessons) || 1);
    sendChildren(role);
  },
};
