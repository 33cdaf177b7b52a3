import { Log } from "../../core/Log";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { SingtonCls } from "../../core/SingtonCls";
import { CItem } from "../../data/tables";
import type { proto } from "../../net/proto";
import { BagData } from "./BagData";

type Entries = readonly proto.ItemDataPB[];

/** `CItem.bagId` of the goods that lie in the warehouse. */
export const WAREHOUSE = 3;

/** Everything the player owns but currencies, which belong to the role. The server's messages keep it up to date. */
export class BagDataMgr extends SingtonCls {
  /** In the order of the server. */
  bagList: BagData[] = [];
  /** The goods in the warehouse of the estate. */
  stroeList: BagData[] = [];
  /** Something can be crafted in the bag now. */
  compRedPoint = false;

  /** Takes a new list of the bag. The warehouse stays: it has a list message of its own. */
  initBagData(entries: Entries): void {
    this.bagList = [];
    this.addBagData(entries);
  }

  addBagData(entries: Entries): void {
    for (const entry of entries) this.add(entry);
    tellChange();
  }

  delBagData(entries: Entries): void {
    for (const { objId } of entries) {
      const list = this.find(this.bagList, objId) ? this.bagList : this.stroeList;
      const index = list.findIndex((record) => record.objId === objId);
      if (index >= 0) list.splice(index, 1);
    }
    tellChange();
  }

  updateBagData(entries: Entries): void {
    for (const entry of entries) {
      const isStore = CItem.take(entry.baseId)?.bagId === WAREHOUSE;
      const record = this.find(isStore ? this.stroeList : this.bagList, entry.objId);
      if (record) record._serviceVo = entry;
    }
    tellChange();
  }

  private add(entry: proto.ItemDataPB): void {
    const { baseId, objId } = entry;
    const row = CItem.take(baseId);
    if (!row) {
      Log.log(`找不到對應靜態數據${baseId}`);
      return;
    }
    const isStore = row.bagId === WAREHOUSE;
    const list = isStore ? this.stroeList : this.bagList;
    // After a reconnect the server may tell again what is known.
    const known = this.find(list, objId);
    if (known) known._serviceVo = entry;
    else list.push(new BagData(baseId, objId, row, entry, isStore));
  }

  private find(list: readonly BagData[], objId: number): BagData | undefined {
    return list.find((record) => record.objId === objId);
  }
}

const tellChange = () => NotificationMgr.sendNotification("UPDATE_ITEM");
