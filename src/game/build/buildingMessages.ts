import { App } from "../../core/App";
import { Log } from "../../core/Log";
import { AppConst } from "../../core/notice/AppConst";
import { CN } from "../../core/text/CN";
import { Util } from "../../core/util/Util";
import { CBuildingBasic } from "../../data/tables";
import { ActConst } from "../../engine/avatar/ActConst";
import type { Handlers } from "../../net/handlers";
import { RedPointUtil } from "../../ui/badge/RedPointUtil";
import { EsystemType } from "../../ui/open/EsystemType";
import { SystemUtils } from "../../ui/open/SystemUtils";
import { BuildConts } from "./BuildConts";
import type { BuildCtrl } from "./BuildCtrl";
import { showBankUpgrade } from "./bankUpgrade";
import { isBuiltBusiness } from "./catalogue";
import { estateView, fog } from "./estateView";

const SUCCESS = 1;
/** The places for the first businesses are counted to here. */
const COUNTED_BUILDINGS = 5;
const REFUSED_MERGE = [-100];

/** What the server tells of the player's buildings. */
export const buildingMessages: Handlers<BuildCtrl> = {
  SCGetBuildingList(ctrl, message) {
    if (message.resultCode === SUCCESS) {
      const { buildModel } = ctrl;
      buildModel.updateBuildList(message);
      buildModel.playBuildProductCd();
      buildModel.updateMyBuildCount(message.buildingEntityList);
      buildModel.updateProductList(message.proItemList);
      buildModel.updateBuildEventList(message);
      buildModel.quickStatus = buildModel.grantedQuickStatus = message.quickBuild;
      const mist = fog();
      if (mist) mist.unLockFogs = message.unLockDenseFog;
      mist?.unlockFog();
    }
    ctrl.sendNotification(AppConst.UPDATE_BUILD, true);
    ctrl.sendNotification(AppConst.Build_RedPoint_Update);
    Log.log("20701 服务端领地信息协议返回");
  },

  // --- building and arranging ---

  SCBuildBuilding(ctrl, { resultCode, buildingData, buildingEntityData }) {
    if (resultCode !== SUCCESS || !buildingData || !buildingEntityData) {
      estateView()?.buildCancel?.();
      return;
    }
    const { buildModel } = ctrl;
    buildModel.addBuildData(buildingData, buildingEntityData);
    buildModel.playBuildProductCd();
    if (buildModel.myBuildCount < COUNTED_BUILDINGS) buildModel.myBuildCount++;
    ctrl.sendNotification(AppConst.ADD_BUILD, buildingEntityData.id);
    RedPointUtil.removeReqPoint(EsystemType.BuildScene, buildingData.baseId);
  },

  SCMoveBuilding(ctrl, message) {
    if (message.resultCode !== SUCCESS) return;
    ctrl.buildModel.updateBuildData(message);
    ctrl.sendNotification(AppConst.MOVE_BUILD, message.id);
  },

  SCFlipBuilding(ctrl, { id, flip }) {
    ctrl.buildModel.updateBuildFlip(id, flip);
    ctrl.sendNotification(AppConst.UPDATE_BUILD_FLIP, id);
  },

  SCMergeBuilding(ctrl, { resultCode, id, removeId, level, buildingData }) {
    const estate = estateView();
    const wasDropped = !!estate?.isHitTestBuild;
    if (estate) estate.isHitTestBuild = false;
    if (resultCode !== SUCCESS || !buildingData) {
      ctrl.sendNotification(AppConst.MERGE_BUILD, REFUSED_MERGE);
      return;
    }
    ctrl.buildModel.mergeBuildData(id, removeId, level, buildingData);
    // The building that stays comes first when the player dropped one on the other, else second.
    ctrl.sendNotification(AppConst.MERGE_BUILD, wasDropped ? [id, removeId, 0] : [removeId, id, 1]);
  },

  SCOneKeyMerge(ctrl, { buidingList, buildingEntityList }) {
    ctrl.buildModel.updatebuildBaseList(buidingList, buildingEntityList, App.roleData.id);
    ctrl.sendNotification(AppConst.UPDATE_BUILD, true);
  },

  SCBuildSpeedUp(ctrl, { id, endBuildTime }) {
    const saved = ctrl.buildModel.updateBuildEndTime(id, endBuildTime);
    ctrl.sendNotification(AppConst.BUILD_CD_REDUCE, id);
    if (saved > 0) App.TipsMgr.ScaleTips(`建造时间减少了${saved}秒`);
  },

  // --- levels; only the bank rises by request ---

  SCUpgrade(ctrl, message) {
    const { resultCode, buildingData, buildingEntityData } = message;
    if (resultCode !== SUCCESS || !buildingEntityData) return;
    ctrl.buildModel.updateBuild(message);
    if (buildingData?.baseId === BuildConts.BANK_ID) showBankUpgrade(buildingEntityData.id);
    ctrl.sendNotification(AppConst.UPDATE_BUILD);
    ctrl.sendNotification(AppConst.UPDATE_BUILD_SKIN, buildingEntityData.id);
    ctrl.sendNotification(AppConst.Build_RedPoint_Update);
  },

  SCActiveBuilding(_ctrl, { resultCode, id }) {
    const bank = estateView()?.bankBuild;
    if (resultCode === SUCCESS && bank?.data?.objId === id) bank.play(ActConst.Stand);
  },

  // --- kinds ---

  SCOpenBuildingId(ctrl, { opendIdList }) {
    const { buildModel, knowsOpenKinds } = ctrl;
    const known = new Set(buildModel.opendIdList);
    const opened = opendIdList.filter((id) => !known.has(id));
    const isChanged = opened.length > 0 || opendIdList.length !== known.size;
    buildModel.opendIdList = opendIdList;
    ctrl.knowsOpenKinds = true;
    // The build tool lists its cards anew.
    if (isChanged) ctrl.sendNotification(AppConst.SET_FASTBUILD);
    if (knowsOpenKinds) announce(opened);
  },

  SCQuickBuild(ctrl, { resultCode, quickBuild }) {
    const { buildModel } = ctrl;
    if (resultCode === SUCCESS) {
      buildModel.quickStatus = buildModel.grantedQuickStatus = quickBuild;
      return;
    }
    buildModel.quickStatus = buildModel.grantedQuickStatus;
    ctrl.sendNotification(AppConst.SET_FASTBUILD);
  },

  // --- work ---

  SCRecruit(ctrl, { resultCode, buildingData }) {
    if (resultCode !== SUCCESS || !buildingData) return;
    App.SoundMgr.playEffect("employee2");
    ctrl.buildModel.updateBaseData([buildingData]);
    ctrl.sendNotification(AppConst.UPDATE_BUILD);
    ctrl.sendNotification(AppConst.UPRECRUIT);
    estateView()?.playRecruitPlotChar?.();
  },

  SCAppointGuest(ctrl, { resultCode, baseId, guestList, buildingData }) {
    if (resultCode !== SUCCESS) return;
    ctrl.buildModel.updateGuestData(baseId, guestList);
    ctrl.buildModel.updateBaseData(buildingData);
    ctrl.sendNotification(AppConst.UPDATE_APPOINT_GUEST);
    ctrl.sendNotification(AppConst.UPDATE_BUILD);
  },

  SCUpdateBuildingData(ctrl, { buidingList }) {
    ctrl.buildModel.updateBaseData(buidingList);
    ctrl.sendNotification(AppConst.UPDATE_BUILD);
  },

  // --- profits ---

  SCProfitList(ctrl, { profitList, lastDrawTime }) {
    ctrl.buildModel.setProfitList(profitList);
    ctrl.buildModel.lastDrawTime = lastDrawTime;
    ctrl.sendNotification(AppConst.PROFIT_LIST);
  },

  SCProfitTrade(ctrl, { lastDrawTime, getSilverCount }) {
    ctrl.buildModel.lastDrawTime = lastDrawTime;
    App.TipsMgr.ScaleTips(`获得了${getSilverCount}`);
    ctrl.sendNotification(AppConst.PROFIT_SELL);
  },

  SCGetBuildingProfit({ buildModel, profitTips }, { buildingProfit }) {
    if (!buildingProfit) return;
    buildModel.updateProfitData(buildingProfit);
    buildModel.playBuildProductCd();
    buildModel.reqTypes.set(buildingProfit.baseId, false);
    profitTips.add(buildingProfit.profitCount, buildModel.reqTypes.size > 1);
  },
};

/** Tells the player of the greatest new business. */
function announce(opened: readonly number[]): void {
  const kinds = opened.map((id) => CBuildingBasic.take(id)).filter(isBuiltBusiness);
  const kind = kinds.sort((a, b) => b.id - a.id)[0];
  const params = kind && Util.parseJson(kind.param);
  if (!kind || (Array.isArray(params) && !params.length)) return;
  const record = SystemUtils.createSysVo(SystemUtils.BUILD_TYPE, kind.id, CN.BUILD_GOTO, CN.BUILD_OK_STR);
  App.ViewMgr.openPanel("SystemOpenView", [record], true);
}
