import { rowsOf } from "../../../src/data/rows";
import { CGuest, CTimeLimitGift } from "../../../src/data/tables";
import { BuildConts } from "../../../src/game/buildings/BuildConts";
import type { Feature } from "../Feature";
import { giftBagsOf, Moment } from "../GiftBags";
import type { Role } from "../Role";
import { isToBuild } from "../tasks";

/** The client's numbers for what a player has run out of. */
const [GUILD_PLANS, MINE_TOOLS] = [1012, 1013];
const SKILL = 2;
const PLAN = 30001;
const PLANS_OF_A_BUILDING = 10;
/** A player with less silver than the income of this many seconds is poor. */
const POOR_SECONDS = 60;

const tell = (role: Role) => role.send("SCLimitPage", { limitPage: giftBagsOf(role).live, show: 0 });

export const afterwards: Feature["afterwards"] = (role) => {
  const bags = giftBagsOf(role);
  bags.offer(Moment.opened);
  if (role.silver < role.moneySpeed * POOR_SECONDS) bags.offer(Moment.poor);
};

export const goods: Feature["goods"] = () =>
  Object.fromEntries(
    rowsOf(CTimeLimitGift)
      .filter(({ commodityId }) => commodityId)
      .map(({ commodityId }) => [commodityId, (role, id) => giftBagsOf(role).handOver(Number(id))]),
  );

export const answers: Feature["answers"] = {
  CSLimitPage: tell,
  CSBuyLimitPage: (role, { id }) => giftBagsOf(role).buy(id),

  CSCheckLimitPage(role, { limitPageId }) {
    if (limitPageId === MINE_TOOLS) giftBagsOf(role).offer(Moment.mineTools);
    if (limitPageId === GUILD_PLANS && role.bag.count(PLAN) < PLANS_OF_A_BUILDING)
      giftBagsOf(role).offer(Moment.guildPlans);
  },

  /** A player who has used the plan for his task on something else gets another one, lest he be stuck. */
  CSCheckBuildingLimit(role, { buildingId }) {
    if (!isToBuild(role, buildingId))
      giftBagsOf(role).offer(buildingId === BuildConts.BANK_ID ? Moment.poor : Moment.guildPlans);
    else if (!role.bag.count(PLAN)) role.bag.reward([[PLAN, 1]], 1);
  },

  CSCheckTravetLimit: (role) => giftBagsOf(role).offer(Moment.travelled),

  CSCheckCreatHeroLimit(role, { type, dgId }) {
    if (type === SKILL) giftBagsOf(role).offer(Moment.heroSkill, CGuest.take(dgId)?.job);
    else giftBagsOf(role).offer(Moment.heroItems);
  },
};

export const commands: Feature["commands"] = {
  /** `giftbag 6`: the sixth bag is offered, whatever the moment. */
  giftbag(role, [id]) {
    const row = CTimeLimitGift.take(Number(id));
    if (row) giftBagsOf(role).make(row, !!row.type);
  },
};
