import { isAwaited, send, sendOnce } from "../../net/send";

/** Everything that is asked of the server about feasts. */
export const BanquetReq = {
  reqCSBanquetModuleData: () => send("CSBanquetModuleData", {}),
  reqCSAllBanquet: (type = 1) => send("CSAllBanquet", { type }),
  /** Gifts count from 1 on; 0 for a kind that takes none. */
  reqCSJoinBanquet(banquet_id: string, selectIndex = 0): void {
    if (!isAwaited("CSJoinBanquet")) sendOnce("CSJoinBanquet", { banquet_id, selectIndex });
  },
  /** `baseId` is a kind, or the place of an invitation in the whole list. */
  reqCSCreateBanquetInConsumeItem(type: number, baseId: number): void {
    if (!isAwaited("CSCreateBanquetInConsumeItem"))
      sendOnce("CSCreateBanquetInConsumeItem", { type, baseId });
  },
  reqCSBanquetRecoil: () => send("CSBanquetRecoil", {}),
  reqCSSaveQuickJoinInBanquet: (selectIndex: number, selectQuick = 0) =>
    send("CSSaveQuickJoinInBanquet", { selectIndex, selectQuick }),
  reqCSBanquetMessage: (banquet_id: string) => send("CSBanquetMessage", { banquet_id }),
  reqCSBanquetPopularity: (baseId: number) => send("CSBanquetPopularity", { baseId }),
  reqCSClearUpCalcBanquetRecord: () => send("CSClearUpCalcBanquetRecord", {}),
  reqCSBanquetRoleJoinInData: () => send("CSBanquetRoleJoinInData", {}),
  reqCSBanquetObjList: () => send("CSBanquetObjList", {}),
};
