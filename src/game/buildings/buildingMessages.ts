import { App } from "../../core/App";
import { Log } from "../../core/Log";
import type { Messages } from "../../core/module/messages";
import { CN } from "../../core/text/CN";
import { numbersIn } from "../../data/lists";
import { CBuildingBasic } from "../../data/tables";
import { isAwaited } from "../../net/send";
import { RedPointUtil } from "../../ui/badge/RedPointUtil";
import { EsystemType } from "../../ui/open/EsystemType";
import { SystemUtils } from "../../ui/open/SystemUtils";
import { BuildConts } from "./BuildConts";
import type { BuildCtrl } from "./BuildCtrl";
import { showBankUpgrade } from "./bankUpgrade";
import { isBuiltBusiness } from "./catalogue";
import { fog } from "./mapControllers";
import { getBuildingDataPB } from "./ownBuildings";

/** New businesses are counted up to this number: the count only serves to place the first ones. */
const COUNTED_BUILDINGS = 5;
const REFUSED_MERGE = [-100];
/** Stands in `MERGE_BUILD` in place of a building that others have taken in. */
const GONE = 0;

declare module "../../core/notice/AppConst" {
  interface NoticeBodies {
    UPRECRUIT: [workers: number];
  }
}

/** What the server tells of the player's buildings. */
export const buildingMessages = (ctrl: BuildCtrl): Messages => ({
  SCGetBuildingList: {
    done(message) {
      const { model } = ctrl;
      model.updateBuildList(message);
      model.playBuildProductCd();
      model.updateMyBuildCount(message.buildingEntityList);
      model.updateProductList(message.proItemList);
      model.updateBuildEventList(message);
      model.quickStatus = model.grantedQuickStatus = message.quickBuild;
      const mist = fog();
      if (mist) mist.unLockFogs = message.unLockDenseFog;
      mist?.unlockFog();
      tellOfList(ctrl);
    },
    refused: () => tellOfList(ctrl),
  },

  // --- building and arranging ---

  SCBuildBuilding: {
    done({ buildingData, buildingEntityData }) {
      if (!buildingData || !buildingEntityData) return;
      const { model } = ctrl;
      model.addBuildData(buildingData, buildingEntityData);
      model.playBuildProductCd();
      if (model.myBuildCount < COUNTED_BUILDINGS) model.myBuildCount++;
      ctrl.sendNotification("ADD_BUILD", buildingEntityData.id);
      RedPointUtil.removeReqPoint(EsystemType.BuildScene, buildingData.baseId);
    },
    refused: () => App.LayerMgr.mainScene?.buildCancel(),
  },

  SCMoveBuilding: {
    done(message) {
      const { id, tgx, tgy } = message;
      ctrl.model.updateBuildData(message);
      ctrl.sendNotification("MOVE_BUILD", id);
      // If this move still waits, its answer was taken for that of an earlier move, which was refused by a tip alone.
      if (isAwaited("CSMoveBuilding", { id, tgx, tgy })) ctrl.sendNotification("UPDATE_BUILD", true);
    },
    refused() {
      App.SoundMgr.playEffect("buildfail");
      ctrl.sendNotification("UPDATE_BUILD", true);
    },
  },

  SCFlipBuilding({ id, flip }) {
    ctrl.model.updateBuildFlip(id, flip);
    ctrl.sendNotification("UPDATE_BUILD_FLIP", id);
  },

  SCMergeBuilding: {
    done({ id, removeId, level, buildingData }) {
      const wasDropped = endDrop();
      if (!buildingData) return;
      ctrl.model.mergeBuildData(id, removeId, level, buildingData);
      // The building that stays comes first when the player dropped one on the other, else second.
      ctrl.sendNotification("MERGE_BUILD", wasDropped ? [id, removeId, 0] : [removeId, id, 1]);
    },
    refused() {
      endDrop();
      ctrl.sendNotification("MERGE_BUILD", REFUSED_MERGE);
    },
  },

  SCOneKeyMerge({ buidingList, buildingEntityList }) {
    const { model } = ctrl;
    const levels = new Map(model.ownList.map((one) => [one.objId, one.getBuildLv()]));
    model.updatebuildBaseList(buidingList, buildingEntityList, App.roleData.id);
    ctrl.sendNotification("UPDATE_BUILD", true);
    for (const one of model.ownList) {
      const hasRisen = one.getBuildLv() > (levels.get(one.objId) ?? one.getBuildLv());
      if (hasRisen) ctrl.sendNotification("MERGE_BUILD", [GONE, one.objId, 1]);
    }
  },

  SCBuildSpeedUp({ id, endBuildTime }) {
    const saved = ctrl.model.updateBuildEndTime(id, endBuildTime);
    ctrl.sendNotification("BUILD_CD_REDUCE", id);
    if (saved > 0) App.TipsMgr.ScaleTips(`建造时间减少了${saved}秒`);
  },

  // --- levels ---

  SCUpgrade(message) {
    const { buildingData, buildingEntityData } = message;
    if (!buildingEntityData) return;
    ctrl.model.updateBuild(message);
    if (buildingData?.baseId === BuildConts.BANK_ID) showBankUpgrade(buildingEntityData.id);
    ctrl.sendNotification("UPDATE_BUILD");
    ctrl.sendNotification("UPDATE_BUILD_SKIN", buildingEntityData.id);
    ctrl.sendNotification("Build_RedPoint_Update");
  },

  SCActiveBuilding({ id }) {
    ctrl.model.activate(id);
    ctrl.sendNotification("UPDATE_BUILD_SKIN", id);
  },

  // --- kinds ---

  SCOpenBuildingId({ opendIdList }) {
    const { model, knowsOpenKinds } = ctrl;
    const known = new Set(model.opendIdList);
    const opened = opendIdList.filter((id) => !known.has(id));
    const isChanged = opened.length > 0 || opendIdList.length !== known.size;
    model.opendIdList = opendIdList;
    ctrl.knowsOpenKinds = true;
    // The build tool lists its cards anew.
    if (isChanged) ctrl.sendNotification("SET_FASTBUILD");
    if (knowsOpenKinds) announce(opened);
  },

  SCQuickBuild: {
    done({ quickBuild }) {
      ctrl.model.quickStatus = ctrl.model.grantedQuickStatus = quickBuild;
    },
    refused() {
      ctrl.model.quickStatus = ctrl.model.grantedQuickStatus;
      ctrl.sendNotification("SET_FASTBUILD");
    },
  },

  // --- work ---

  SCRecruit({ buildingData }) {
    if (!buildingData) return;
    const { baseId, guyNum } = buildingData;
    const before = getBuildingDataPB(baseId)?.guyNum ?? 0;
    App.SoundMgr.playEffect("employee2");
    ctrl.model.updateBaseData([buildingData]);
    ctrl.sendNotification("UPDATE_BUILD");
    ctrl.sendNotification("UPRECRUIT", [guyNum - before]);
  },

  SCAppointGuest: {
    done({ baseId, guestList, buildingData }) {
      ctrl.model.updateGuestData(baseId, guestList);
      ctrl.model.updateBaseData(buildingData);
    },
    refused: () => ctrl.sendNotification("UPDATE_APPOINT_GUEST"),
    tells: ["UPDATE_APPOINT_GUEST", "UPDATE_BUILD"],
  },

  SCUpdateBuildingData: {
    done: ({ buidingList }) => ctrl.model.updateBaseData(buidingList),
    tells: "UPDATE_BUILD",
  },

  // --- profits ---

  SCProfitList: {
    done({ profitList, lastDrawTime }) {
      ctrl.model.setProfitList(profitList);
      ctrl.model.lastDrawTime = lastDrawTime;
    },
    tells: "PROFIT_LIST",
  },

  SCProfitTrade: {
    done({ lastDrawTime, getSilverCount }) {
      ctrl.model.lastDrawTime = lastDrawTime;
      App.TipsMgr.ScaleTips(`获得了${getSilverCount}`);
    },
    tells: "PROFIT_SELL",
  },

  SCGetBuildingProfit({ buildingProfit }) {
    if (!buildingProfit) return;
    const { model, profitTips } = ctrl;
    model.updateProfitData(buildingProfit);
    model.playBuildProductCd();
    model.reqTypes.set(buildingProfit.baseId, false);
    profitTips.add(buildingProfit.profitCount, model.reqTypes.size > 1);
  },
});

function tellOfList(ctrl: BuildCtrl): void {
  ctrl.sendNotification("UPDATE_BUILD", true);
  ctrl.sendNotification("Build_RedPoint_Update");
  Log.log("20701 服务端领地信息协议返回");
}

/** Ends a merge, and returns whether it came from dropping one building on another. */
function endDrop(): boolean {
  const estate = App.LayerMgr.mainScene;
  const wasDropped = !!estate?.isHitTestBuild;
  if (estate) estate.isHitTestBuild = false;
  return wasDropped;
}

/** Tells the player of the greatest new business. */
function announce(opened: readonly number[]): void {
  const kinds = opened.map((id) => CBuildingBasic.take(id)).filter(isBuiltBusiness);
  const kind = kinds.sort((a, b) => b.id - a.id)[0];
  if (!kind || !numbersIn(kind.param).length) return;
  const record = SystemUtils.createSysVo(SystemUtils.BUILD_TYPE, kind.id, CN.BUILD_GOTO, CN.BUILD_OK_STR);
  App.ViewMgr.bringPanel("SystemOpenView", [record]);
}
