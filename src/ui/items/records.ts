import { App } from "../../core/App";
import { CItem } from "../../data/tables";
import { BagData } from "./BagData";
import { BagDataMgr, WAREHOUSE } from "./BagDataMgr";
import { EBagType } from "./EBagType";

/** `subType` of the currencies among the items of type `FUN_ITEM`. */
const CURRENCY = 1;

const store = () => BagDataMgr.getInstance();

/** Whether an item is a currency, which the role record counts, not the bag. */
export const isCurrency = ({ type, subType }: Readonly<CItem>) =>
  type === EBagType.FUN_ITEM && subType === CURRENCY;

/** How much the player has of anything: items, currencies and goods in the warehouse. */
export function getCountById(itemId: number): number {
  const row = CItem.take(itemId);
  if (!row) return 0;
  if (isCurrency(row) && row.bagId !== WAREHOUSE) return App.roleData.getCoinCount(itemId);
  const { stroeList, bagList } = store();
  return (row.bagId === WAREHOUSE ? stroeList : bagList).reduce(
    (sum, record) => (record.id === itemId ? sum + record.getCount() : sum),
    0,
  );
}

export function getBagDataById(objId: number): BagData | null {
  return store().bagList.find((record) => record.objId === objId) ?? null;
}

/** The first stack of an item; an empty one when the player has none. */
export function getBagDataByBaseId(itemId: number): BagData {
  return store().bagList.find((record) => record.id === itemId) ?? createDto(itemId, 0, 0);
}

/** What the bag shows. */
export function getBagList(): BagData[] {
  return store().bagList.filter((record) => record._staticVo?.bagShow === 1);
}

/** An item to show, whether or not the player owns it. */
export function createDto(itemId: number, objId = 0, count = 1): BagData {
  return new BagData(itemId, objId, CItem.take(itemId), { baseId: itemId, objId, count });
}
