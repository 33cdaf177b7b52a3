import { App } from "../../core/App";
import { Log } from "../../core/Log";
import type { Messages } from "../../core/module/messages";
import { BuildConts } from "./BuildConts";
import type { BuildCtrl } from "./BuildCtrl";
import { fog, troublemakers } from "./mapControllers";

/** What the server tells of the rest of the own estate: goods, crops, the warehouse, roads and troublemakers. */
export const productMessages = (ctrl: BuildCtrl): Messages => ({
  // --- goods and crops ---

  SCProduce: {
    done({ mapProItem }) {
      if (!mapProItem) return;
      ctrl.model.updateProduct(mapProItem);
      ctrl.sendNotification("ADD_PRODUCT", mapProItem.id);
    },
    refused: () => Log.log("生产产物失败！"),
  },

  SCPlant: {
    done({ plant }) {
      if (!plant) return;
      ctrl.model.updateProduct(plant);
      ctrl.sendNotification("PLANT_CROP", plant.id);
    },
    refused: () => Log.log("返回种植结果失败！"),
  },

  SCRemoveMapProItem({ rmList }) {
    for (const { id } of rmList) ctrl.model.delProduct(id);
    ctrl.sendNotification("REMOVE_PRODUCT", rmList);
  },

  SCGetProItem({ id, type }) {
    const { model } = ctrl;
    const crop = type === BuildConts.PRODUCTTYPE2 ? model.farmData.get(id)?.serviceData : undefined;
    model.delProduct(id, type);
    ctrl.sendNotification("REAP_PRODUCT_RETURN", [id, type, crop?.producerId ?? 0, crop?.baseItemId ?? 0]);
  },

  SCOneKeyGetProItem({ id: ids, type }) {
    for (const id of ids) ctrl.model.delProduct(id, type);
    ctrl.sendNotification("REAP_PRODUCTLIST_RETURN", [ids, type, 0]);
  },

  // --- the warehouse ---

  SCGetStoreItemList: {
    done: ({ proItemList }) => ctrl.model.updateStoreList(proItemList),
    tells: "UPDATE_STORE_LIST",
  },

  SCRemoveStoreItem: {
    done: ({ id, count }) => ctrl.model.delStore(id, count),
    tells: "UPDATE_STORE_LIST",
  },

  // --- the map ---

  SCGetMapPath: ({ pathPointList }) => ctrl.sendNotification("UPDATE_ROAD_LIST", pathPointList),

  SCUnlockFogMission({ unFog }) {
    const mist = fog();
    for (const id of unFog) {
      if (!mist?.unLockFogs.includes(id)) mist?.unLockFogs.push(id);
      mist?.unlockFog(id);
    }
  },

  SCUpdateMole({ roleId, eventObjPB }) {
    if (roleId !== App.roleData.id || !eventObjPB) return;
    ctrl.model.addEvent(roleId, eventObjPB);
    troublemakers()?.createJoy(String(eventObjPB.id), App.LayerMgr.mainScene);
  },

  SCRemoveMole({ roleId, id }) {
    if (roleId !== App.roleData.id) return;
    if (ctrl.model.removeEvent(roleId, id)) troublemakers()?.removeJoy(String(id));
  },
});
