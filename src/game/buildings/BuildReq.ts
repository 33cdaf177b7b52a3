import { Log } from "../../core/Log";
import type { proto } from "../../net/proto";
import { send, sendOnce } from "../../net/send";

/**
 * The requests about estates. `baseId` is a kind of building, `id` mostly one building; the answers arrive at
 * `BuildCtrl` and `OtherBuildCtrl`. Each returns whether it was sent.
 */
export const BuildReq = {
  CSGetBuildingList(roleId: string): boolean {
    Log.log("请求领地信息");
    return send("CSGetBuildingList", { roleId });
  },
  CSGetOthersBuildingList: (roleId: string) => send("CSGetOthersBuildingList", { roleId }),
  reqCSLeaveManor: (roleId: string) => send("CSLeaveManor", { roleId }),

  // --- buildings ---

  reqCSBuildBuilding: (baseId: number, gx: number, gy: number, flip = 0) =>
    sendOnce("CSBuildBuilding", { baseId, gx, gy, flip }),
  reqCSMoveBuilding: (id: number, tgx: number, tgy: number) => send("CSMoveBuilding", { id, tgx, tgy }),
  reqCSFlipBuilding: (id: number, flip: number) => send("CSFlipBuilding", { id, flip }),
  reqCSMergeBuilding: (startId: number, targetId: number) => send("CSMergeBuilding", { startId, targetId }),
  reqCSOneKeyMerge: (id: number) => sendOnce("CSOneKeyMerge", { id }),
  reqCSBuildSpeedUp: (id: number) => send("CSBuildSpeedUp", { id }),
  CSUpgrade: (id: number) => sendOnce("CSUpgrade", { id }),
  /** `quickBuild` is 1 for on, 2 for off. */
  reqCSQuickBuild: (quickBuild: number) => send("CSQuickBuild", { quickBuild }),
  /** Asks for the kinds that the player can build. */
  reqCSCheckBuildingOpen: () => send("CSCheckBuildingOpen", {}),

  // --- work and profits ---

  CSRecruit: (baseId: number, count: number) => sendOnce("CSRecruit", { baseId, count }),
  reqCSAppointGuest: (baseId: number, guestIdList: number[]) =>
    send("CSAppointGuest", { baseId, guestIdList }),
  reqCSProfitList: () => send("CSProfitList", {}),
  reqCSProfitTrade: () => sendOnce("CSProfitTrade", {}),
  reqCSGetBuildingProfit: (baseId: number) => sendOnce("CSGetBuildingProfit", { baseId }),
  CSClickBank: (clickCount: number) => send("CSClickBank", { clickCount }),
  reqCSActiveBuilding: (id: number) => sendOnce("CSActiveBuilding", { id }),

  // --- goods, crops and the warehouse ---

  /** Lets a shop make goods, which will lie on the tile. */
  reqCSProduce: (id: number, gx: number, gy: number) => sendOnce("CSProduce", { id, gx, gy }),
  /** Collects all that a building has finished. */
  reqCSOneKeyGetProItem: (id: number) => sendOnce("CSOneKeyGetProItem", { id }),
  reqCSRemoveMapProItem: (rmList: proto.RemoveMapProItem[]) => sendOnce("CSRemoveMapProItem", { rmList }),
  /** Sows a field. */
  reqCSPlant: (id: number, plantBaseId: number) => sendOnce("CSPlant", { id, plantBaseId }),
  /** Reaps a crop. */
  reqCSGetProItem: (id: number, producerId: number) => sendOnce("CSGetProItem", { id, producerId }),
  reqCSGetStoreItemList: () => send("CSGetStoreItemList", {}),
  reqCSRemoveStoreItem: (id: number, count: number) => sendOnce("CSRemoveStoreItem", { id, count }),

  // --- roads ---

  reqCSGetMapPath: () => send("CSGetMapPath", {}),
  reqCSSaveMapPath: (pathPointList: proto.Point[]) => send("CSSaveMapPath", { pathPointList }),
  reqCSUpdateMapPath: (pathPointList: proto.Point[]) => send("CSUpdateMapPath", { pathPointList }),
  reqCSRemoveMapPath: (pathPointList: proto.Point[]) => send("CSRemoveMapPath", { pathPointList }),
};
