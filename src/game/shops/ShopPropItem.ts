import { NicheItem } from "./NicheItem";

/** Goods of the item shop. */
export class ShopPropItem extends NicheItem.of("Shop/ShopPropItem") {}
