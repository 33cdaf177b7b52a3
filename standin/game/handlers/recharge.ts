import { pairsIn } from "../../../src/data/lists";
import { rowsOf } from "../../../src/data/rows";
import { CRecharge } from "../../../src/data/tables";
import { BagConsts } from "../../../src/ui/items/BagConsts";
import { type Feature, perRole } from "../Feature";
import type { Role } from "../Role";

const { vip_exp } = BagConsts;

const boughtBy = perRole(() => new Set<number>());

/** Sells a pack of gold: with a bonus the first time, and always with as much VIP experience. */
function sellPack(role: Role, { reward, rechargeGood: shopId }: CRecharge): void {
  const [[coin, count] = [0, 0], [, bonus] = [0, 0]] = pairsIn(reward);
  const isFirst = !boughtBy(role).has(shopId);
  boughtBy(role).add(shopId);
  role.reply("SCRecharge", { shopId });
  role.bag.reward([
    [coin, count + (isFirst ? bonus : 0)],
    [vip_exp, count],
  ]);
}

export const goods: Feature["goods"] = () =>
  Object.fromEntries(rowsOf(CRecharge).map((pack) => [pack.rechargeGood, (role) => sellPack(role, pack)]));

export const answers: Feature["answers"] = {
  CSRecharge(role, { shopId }) {
    const isPack = rowsOf(CRecharge).some(({ rechargeGood }) => rechargeGood === shopId);
    if (!isPack || !role.server.deliver(role, shopId)) role.reply("SCRecharge", false, { shopId });
  },

  CSRechargeGoodsIdList: (role) => role.send("SCRechargeGoodsIdList", { goodsIdList: [...boughtBy(role)] }),
};
