import { Outing, outingCost } from "../../../src/game/confidants/outings";
import { confidantsOf } from "../Confidants";
import { bear } from "../Descendants";
import { countDeed, deeds } from "../deeds";
import type { Feature } from "../Feature";

/** Fate points that an outing brings at least, and how much more at most. */
const [JOY, LUCK] = [20, 15];

export const answers: Feature["answers"] = {
  CSPlay(role, { cId, type }) {
    const { server } = role;
    const friend = confidantsOf(role).find(cId);
    const outing = type === Outing.lake ? Outing.lake : Outing.hill;
    if (!friend || !role.bag.pay([outingCost(outing, friend.playOnGoldCount)])) return role.refuse("SCPlay");
    const up_date = JOY + Math.floor(server.random() * LUCK);
    friend.fatePoint += up_date;
    if (outing === Outing.hill) friend.playOnGoldCount++;
    role.reply("SCPlay", { cId, up_date });
    friend.pupilNum += bear(role, cId, outing === Outing.lake);
    role.send("SCUpdateConfidantDate", { updateObj: friend });
    countDeed(role, deeds.goOut);
  },
};
