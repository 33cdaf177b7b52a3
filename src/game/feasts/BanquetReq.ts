import { App } from "../../core/App";
import { NetMsg } from "../../net/NetMsg";

/** Everything that is asked of the server about feasts. */
export class BanquetReq {
  static reqCSBanquetModuleData(): void {
    App.NetManager.sendMsg(NetMsg.CSBanquetModuleData, {});
  }
  static reqCSAllBanquet(type = 1): void {
    App.NetManager.sendMsg(NetMsg.CSAllBanquet, { type });
  }
  /** Gifts count from 1 on; 0 for a kind that takes none. */
  static reqCSJoinBanquet(banquet_id: string, selectIndex = 0): void {
    if (!App.NetManager.isAwaited(NetMsg.CSJoinBanquet))
      App.NetManager.sendOnce(NetMsg.CSJoinBanquet, { banquet_id, selectIndex });
  }
  /** `baseId` is a kind, or the place of an invitation in the whole list. */
  static reqCSCreateBanquetInConsumeItem(type: number, baseId: number): void {
    if (!App.NetManager.isAwaited(NetMsg.CSCreateBanquetInConsumeItem))
      App.NetManager.sendOnce(NetMsg.CSCreateBanquetInConsumeItem, { type, baseId });
  }
  static reqCSBanquetRecoil(): void {
    App.NetManager.sendMsg(NetMsg.CSBanquetRecoil, {});
  }
  static reqCSSaveQuickJoinInBanquet(selectIndex: number, selectQuick = 0): void {
    App.NetManager.sendMsg(NetMsg.CSSaveQuickJoinInBanquet, { selectIndex, selectQuick });
  }
  static reqCSBanquetMessage(banquet_id: string): void {
    App.NetManager.sendMsg(NetMsg.CSBanquetMessage, { banquet_id });
  }
  static reqCSBanquetPopularity(baseId: number): void {
    App.NetManager.sendMsg(NetMsg.CSBanquetPopularity, { baseId });
  }
  static reqCSClearUpCalcBanquetRecord(): void {
    App.NetManager.sendMsg(NetMsg.CSClearUpCalcBanquetRecord, {});
  }
  static reqCSBanquetRoleJoinInData(): void {
    App.NetManager.sendMsg(NetMsg.CSBanquetRoleJoinInData, {});
  }
  static reqCSBanquetObjList(): void {
    App.NetManager.sendMsg(NetMsg.CSBanquetObjList, {});
  }
}
