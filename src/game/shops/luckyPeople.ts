import type { PanelName } from "../../core/registry/PanelResCfg";
import { pairsIn } from "../../data/lists";
import { CShop } from "../../data/tables";
import type { proto } from "../../net/proto";
import { BosomUtils } from "../confidants/BosomUtils";
import { ServantUtil } from "../heroes/ServantUtil";
import { ShopTypeEnum } from "./ShopConsts";

export interface LuckyPerson {
  readonly id: number;
  readonly name: string;
  readonly isAct: boolean;
  readonly look: { readonly quality: number; readonly job: number; readonly half: string };
  /** Influence and charm, which only confidants have. */
  readonly worth?: readonly [influence: number, charm: number];
  /** The panel that introduces the person, and the tip for a player who has them already. */
  readonly intro: PanelName;
  readonly owned: string;
}

function heroOf(itemId: number): LuckyPerson | undefined {
  const id = ServantUtil.itemIdGetGuestId(itemId);
  const { Config: look, isAct } = id ? ServantUtil.getSetvantInfo(id) : {};
  if (!id || !look) return undefined;
  return {
    id,
    name: look.guestName,
    isAct: !!isAct,
    look,
    intro: "ServantIntroPanel",
    owned: "該英雄已擁有",
  };
}

function confidantOf(itemId: number): LuckyPerson | undefined {
  const id = BosomUtils.itemIdGetBosomId(itemId);
  const { Config: look, isAct } = (id && BosomUtils.getBosomInfo(id)) || {};
  if (!id || !look) return undefined;
  return {
    id,
    name: look.beautyName,
    isAct: !!isAct,
    look,
    worth: [look.friendship, look.charm],
    intro: "BosomIntroducePanel",
    owned: "該贵族已擁有",
  };
}

/** The hero or the confidant whom the goods bring. */
export function personOfGoods(goodsId: number): LuckyPerson | undefined {
  const row = CShop.take(goodsId);
  const [[itemId] = [0]] = pairsIn(row?.goods);
  return row?.type === ShopTypeEnum.SHOP_Luck_Servant ? heroOf(itemId) : confidantOf(itemId);
}

/** People whom the player doesn't have yet come first; among equals, the best. */
export function inLuckyOrder(goods: readonly proto.ShopGoodsStruct[]): proto.ShopGoodsStruct[] {
  const people = new Map(goods.map((one) => [one, personOfGoods(one.goodsId)]));
  const [isHere, quality] = [
    (one: proto.ShopGoodsStruct) => Number(people.get(one)?.isAct ?? false),
    (one: proto.ShopGoodsStruct) => people.get(one)?.look.quality ?? 0,
  ];
  return goods.toSorted((a, b) => isHere(a) - isHere(b) || quality(b) - quality(a));
}
