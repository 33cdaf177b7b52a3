import { App } from "../../core/App";
import { Log } from "../../core/Log";
import { AppConst } from "../../core/notice/AppConst";
import type { Handlers } from "../../net/handlers";
import { BuildConts } from "./BuildConts";
import type { BuildCtrl } from "./BuildCtrl";
import { estateView, fog, troublemakers } from "./estateView";

const SUCCESS = 1;

/** What the server tells of the rest of the own estate: goods, crops, the warehouse, roads and troublemakers. */
export const productMessages: Handlers<BuildCtrl> = {
  // --- goods and crops ---

  SCProduce(ctrl, { resultCode, mapProItem }) {
    if (resultCode !== SUCCESS || !mapProItem) {
      Log.log("生产产物失败！");
      return;
    }
    ctrl.buildModel.updateProduct(mapProItem);
    ctrl.sendNotification(AppConst.ADD_PRODUCT, mapProItem.id);
  },

  SCPlant(ctrl, { resultCode, plant }) {
    if (resultCode !== SUCCESS || !plant) {
      Log.log("返回种植结果失败！");
      return;
    }
    ctrl.buildModel.updateProduct(plant);
    ctrl.sendNotification(AppConst.PLANT_CROP, plant.id);
  },

  SCRemoveMapProItem(ctrl, { resultCode, rmList }) {
    if (resultCode !== SUCCESS) return;
    for (const { id } of rmList) ctrl.buildModel.delProduct(id);
    ctrl.sendNotification(AppConst.REMOVE_PRODUCT, rmList);
  },

  SCGetProItem(ctrl, { resultCode, id, type }) {
    if (resultCode !== SUCCESS) return;
    const { buildModel } = ctrl;
    const crop = type === BuildConts.PRODUCTTYPE2 ? buildModel.farmData.get(id)?.serviceData : undefined;
    buildModel.delProduct(id, type);
    ctrl.sendNotification(AppConst.REAP_PRODUCT_RETURN, [
      id,
      type,
      crop?.producerId ?? 0,
      crop?.baseItemId ?? 0,
    ]);
  },

  SCOneKeyGetProItem(ctrl, { resultCode, id: ids, type }) {
    if (resultCode !== SUCCESS) return;
    for (const id of ids) ctrl.buildModel.delProduct(id, type);
    ctrl.sendNotification(AppConst.REAP_PRODUCTLIST_RETURN, [ids, type, 0]);
  },

  // --- the warehouse ---

  SCGetStoreItemList(ctrl, { proItemList }) {
    ctrl.buildModel.updateStoreList(proItemList);
    ctrl.sendNotification(AppConst.UPDATE_STORE_LIST);
  },

  SCRemoveStoreItem(ctrl, { resultCode, id, count }) {
    if (resultCode !== SUCCESS) return;
    ctrl.buildModel.delStore(id, count);
    ctrl.sendNotification(AppConst.UPDATE_STORE_LIST);
  },

  // --- the map ---

  SCGetMapPath(ctrl, { pathPointList }) {
    ctrl.sendNotification(AppConst.UPDATE_ROAD_LIST, pathPointList);
  },

  SCUnlockFogMission(_ctrl, { unFog }) {
    const mist = fog();
    for (const id of unFog) {
      if (!mist?.unLockFogs.includes(id)) mist?.unLockFogs.push(id);
      mist?.unlockFog(id);
    }
  },

  SCUpdateMole({ buildModel }, { roleId, eventObjPB }) {
    if (roleId !== App.roleData.id || !eventObjPB) return;
    buildModel.addEvent(roleId, eventObjPB);
    estateView()?.createJoy?.(String(eventObjPB.id));
  },

  SCRemoveMole({ buildModel }, { roleId, id }) {
    if (roleId !== App.roleData.id) return;
    if (buildModel.removeEvent(roleId, id)) troublemakers()?.removeJoy(String(id));
  },
};
