import { App } from "../../core/App";
import { CTextId } from "../../core/text/CTextId";
import type { BuildData } from "./BuildData";
import { checkIsInProduct } from "./ownBuildings";

const MAKING = 1;

/** Why shops can't merge: their goods are still being made, or wait for the player. */
export function tellOfGoods(shops: readonly BuildData[]): void {
  const isMaking = shops.some(({ objId }) => checkIsInProduct(objId) === MAKING);
  App.TipsMgr.ScaleTips(App.LangMgr.format(isMaking ? CTextId.cId_407071 : CTextId.cId_407070));
}
