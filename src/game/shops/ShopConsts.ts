import { BagConsts } from "../../ui/items/BagConsts";
import { EsystemType } from "../../ui/open/EsystemType";

/** `CShop.type` */
export enum ShopTypeEnum {
  shop_prop = 1,
  shop_giftBag,
  SHOP_MOVEHOUSE,
  SHOP_GUILDWAR,
  SHOP_GUILD,
  SHOP_HOTEL,
  SHOP_HUNTING,
  SHOP_Luck_Servant = 9,
  SHOP_Luck_Bosom,
  SHOP_SENATE,
  SHOP_Empire_Order,
  SHOP_DigMine,
  SHOP_Order,
}

const { SHOP_MOVEHOUSE, SHOP_GUILDWAR, SHOP_GUILD, SHOP_HOTEL } = ShopTypeEnum;
const { SHOP_HUNTING, SHOP_Luck_Servant, SHOP_Luck_Bosom, SHOP_Empire_Order, SHOP_DigMine, SHOP_Order } =
  ShopTypeEnum;

export const ShopCoinType = {
  qiao_qian: 1016,
  shang_zhan: 1017,
  shang_hui: 1018,
  yan_hui: 1019,
  shou_lie: 1020,
} as const;

/** What is paid with, where all goods of a shop have one currency. */
export const coinIds: { readonly [Kind in ShopTypeEnum]?: number } = {
  [SHOP_MOVEHOUSE]: ShopCoinType.qiao_qian,
  [SHOP_GUILDWAR]: ShopCoinType.shang_zhan,
  [SHOP_GUILD]: ShopCoinType.shang_hui,
  [SHOP_HOTEL]: ShopCoinType.yan_hui,
  [SHOP_HUNTING]: ShopCoinType.shou_lie,
  [SHOP_Luck_Servant]: BagConsts.servantCoint,
  [SHOP_Luck_Bosom]: BagConsts.servantCoint,
  [SHOP_Empire_Order]: BagConsts.empire_order,
  [SHOP_DigMine]: BagConsts.blcak_stone,
};

/** The products that ships bring home, which pay for goods in a shop of their own. */
export const productCoins: readonly number[] = [
  BagConsts.Mithril_steel,
  BagConsts.malt_sugar,
  BagConsts.bird_wood_bamboo_pole,
  BagConsts.seven_light_heraldry,
  BagConsts.herding_flute,
  BagConsts.magic_crystal_chalk,
];

/** The exchange shops in the order of their tabs: who stands behind the counter, and which feature opens the shop. */
export const shopTypeNames = [
  { type: SHOP_MOVEHOUSE, name: "港口商店", keeper: "npc_4", system: EsystemType.MoveHouse },
  { type: SHOP_GUILDWAR, name: "征戰商店", keeper: "npc_6", system: EsystemType.BusinessWar },
  { type: SHOP_GUILD, name: "公會商店", keeper: "npc_15", system: EsystemType.Guild },
  { type: SHOP_HOTEL, name: "盛宴商店", keeper: "npc_8", system: EsystemType.Feast },
  { type: SHOP_HUNTING, name: "古跡商店", keeper: "npc_5", system: EsystemType.Hunting },
  { type: SHOP_Empire_Order, name: "帝國商店", keeper: "npc_11", system: EsystemType.Secret_Volume },
  { type: SHOP_DigMine, name: "礦井商店", keeper: "npc_14", system: 0 },
  { type: SHOP_Order, name: "產物商店", keeper: "npc_3", system: 0 },
] as const;
