import { Outing, outingCost } from "../../../src/game/confidants/outings";
import { confidantsOf } from "../Confidants";
import { bear, descendantsOf } from "../Descendants";
import { countDeed, deeds } from "../deeds";
import type { Feature } from "../Feature";
import { Luck, travelsOf } from "../Travels";

/** An outing brings `JOY` fate points, and fewer than `MORE_JOY` more. */
const [JOY, MORE_JOY] = [20, 15];
/** The chance of twins on an outing by day, for players who have met with luck on a journey. */
const LUCKY_TWINS = 0.5;

export const answers: Feature["answers"] = {
  CSPlay(role, { cId, type }) {
    const { server } = role;
    const friend = confidantsOf(role).find(cId);
    const outing = type === Outing.lake ? Outing.lake : Outing.hill;
    if (!friend || !role.bag.pay([outingCost(outing, friend.playOnGoldCount)])) return role.refuse("SCPlay");
    const up_date = JOY + Math.floor(server.random() * MORE_JOY);
    friend.fatePoint += up_date;
    if (outing === Outing.hill) friend.playOnGoldCount++;
    role.reply("SCPlay", { cId, up_date });
    const isLucky =
      outing === Outing.hill && descendantsOf(role).hasRoom && travelsOf(role).enjoy(Luck.twins) > 0;
    const hasTwins = outing === Outing.lake || (isLucky && server.random() < LUCKY_TWINS);
    friend.pupilNum += bear(role, cId, hasTwins);
    role.send("SCUpdateConfidantDate", { updateObj: friend });
    countDeed(role, deeds.goOut);
  },
};
