import { pairsIn } from "../../../src/data/lists";
import { CActivityGift } from "../../../src/data/tables";
import { EsystemType } from "../../../src/ui/open/EsystemType";
import { comeAtOnce } from "../arrivals";
import type { Pair } from "../Bag";
import { setBadge } from "../badges";
import { type Feature, perRole } from "../Feature";
import { bagsForMoney, giftsOf } from "../RechargeGifts";
import type { Role } from "../Role";

/** Whether the player's client knows that there are gifts for the first purchases. */
const toldOpen = perRole(() => ({ isOpen: false }));

const tellAll = (role: Role) => role.send("SCLimRechargeResult", { resultList: giftsOf(role).records });

function tellOpen(role: Role): void {
  const isOpen = giftsOf(role).areFirstOpen;
  toldOpen(role).isOpen = isOpen;
  role.send("SCfirstChargeStatus", { closeStatus: isOpen ? 1 : 0 });
}

function give(role: Role, gains: readonly Pair[]): void {
  role.bag.reward(gains);
  comeAtOnce(role, gains);
}

/** What was paid for is handed over even when the day's limit was reached meanwhile. */
function sellBag(role: Role, bag: Readonly<CActivityGift>): void {
  giftsOf(role).countBag(bag);
  give(role, pairsIn(bag.reward));
  role.reply("SCRecharge", { shopId: bag.rechargeGood });
}

export const welcome: Feature["welcome"] = tellOpen;

export const newDay: Feature["newDay"] = (role) => giftsOf(role).beginDay();

/** Tells after any purchase what it counts for, since the player may be looking at that. */
export function paid(role: Role, goodsId: number): void {
  giftsOf(role).pay(goodsId);
  tellAll(role);
}

export function afterwards(role: Role): void {
  if (giftsOf(role).areFirstOpen !== toldOpen(role).isOpen) tellOpen(role);
  setBadge(role, EsystemType.Limit_Recharge, giftsOf(role).hasNews);
}

export const goods: Feature["goods"] = () =>
  Object.fromEntries(bagsForMoney().map((bag) => [bag.rechargeGood, (role) => sellBag(role, bag)]));

export const answers: Feature["answers"] = {
  CSgetAllLimRechargeInfo: tellAll,

  CSgetLimRechargeOneTarget(role, { singleTargetId, activityGroupId }) {
    const gains = giftsOf(role).claim(singleTargetId);
    role.reply("SClimRechargeOneTargetResult", !!gains, {
      resultListOfOne: giftsOf(role).record(activityGroupId),
    });
    if (gains) give(role, gains);
    else tellAll(role);
  },

  CSrecharge2Module(role, { moduleId, key }) {
    const bag = moduleId === EsystemType.Limit_Recharge ? CActivityGift.take(key) : null;
    if (!bag) return;
    if (giftsOf(role).mayBuy(bag)) role.server.deliver(role, bag.rechargeGood);
    else tellAll(role);
  },
};

export const commands: Feature["commands"] = {
  /** `paid 3`: as after a purchase of those goods. */
  paid: (role, [goodsId]) => void role.server.deliver(role, Number(goodsId)),
  /** The gifts for the next day can be taken. */
  nextgift: (role) => giftsOf(role).passDay(),
};
