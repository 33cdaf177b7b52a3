import { pairsIn } from "../../../src/data/lists";
import { rowsOf } from "../../../src/data/rows";
import { CFund } from "../../../src/data/tables";
import { BagConsts } from "../../../src/ui/items/BagConsts";
import { EsystemType } from "../../../src/ui/open/EsystemType";
import type { Pair } from "../Bag";
import { setBadge } from "../badges";
import { type Feature, perRole } from "../Feature";
import { reached } from "../goals";
import { experienceFor } from "../RechargeGifts";
import type { Role } from "../Role";

/** The fund's goods of `CRechargeGoods`. */
const GOODS = 35;
const [BOUGHT, NOT_BOUGHT] = [1, -1];
const { Gold_Coin } = BagConsts;

type Target = Readonly<CFund>;

const fundOf = perRole(() => ({ isBought: false, free: new Set<number>(), paid: new Set<number>() }));
const targets = () => rowsOf(CFund).filter(({ fund_id }) => fund_id === EsystemType.Fund_Wish);

/** How far the player is; all targets count the same thing. */
function progress(role: Role): number {
  const [{ condition } = { condition: 0 }] = targets();
  return reached(role, condition, [0])[0];
}

/** What the player can claim at a target: the free part, and the other one if he has bought the fund. */
function waiting(role: Role, { id, param, reward, high_reward }: Target) {
  const fund = fundOf(role);
  if (progress(role) < param) return [];
  return [
    { claimed: fund.free, reward, isOpen: true },
    { claimed: fund.paid, reward: high_reward, isOpen: fund.isBought },
  ].filter(({ claimed, isOpen }) => isOpen && !claimed.has(id));
}

const record = (role: Role) => {
  const { isBought, free, paid } = fundOf(role);
  return {
    subModuleId: EsystemType.Fund_Wish,
    keyValue: progress(role),
    unlock: isBought ? BOUGHT : NOT_BOUGHT,
    alreadyReceivedFreeList: [...free],
    alreadyReceivedAdvancedList: [...paid],
  };
};

const tell = (role: Role) => role.send("SCallFundInfoResult", { fundModuleInfo: [record(role)] });

export const afterwards = (role: Role) =>
  setBadge(
    role,
    EsystemType.Fund_Wish,
    targets().some((target) => waiting(role, target).length),
  );

export const goods: Feature["goods"] = () => ({
  [GOODS](role) {
    const fund = fundOf(role);
    const experience = experienceFor(GOODS);
    // If a payment takes long, the player may have paid twice. The second one buys gold.
    const instead: Pair[] = fund.isBought ? [[Gold_Coin, experience[1]]] : [];
    fund.isBought = true;
    tell(role);
    role.bag.reward([...instead, experience]);
  },
});

export const answers: Feature["answers"] = {
  CSgetAllFundInfo: tell,

  CSgetFundOneTarget(role, { rewardId }) {
    const target = CFund.take(rewardId);
    const parts = target ? waiting(role, target) : [];
    for (const { claimed } of parts) claimed.add(rewardId);
    role.reply("SCfundOneTargetResult", !!parts.length, { oneFundModuleInfo: record(role) });
    role.bag.reward(parts.flatMap(({ reward }) => pairsIn(reward)));
  },

  CSrecharge2Module(role, { moduleId }) {
    if (moduleId === EsystemType.Fund_Wish) role.server.deliver(role, GOODS);
  },
};
