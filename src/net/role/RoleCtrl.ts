import { App } from "../../core/App";
import { Log } from "../../core/Log";
import { BaseController } from "../../core/module/BaseController";
import { CtrlConst } from "../../core/module/CtrlConst";
import { AppConst } from "../../core/notice/AppConst";
import type { GameNotification } from "../../core/notice/GameNotification";
import { type Handlers, handleBy } from "../handlers";
import { NetMsg } from "../NetMsg";
import type { proto } from "../proto";
import { EAttrType } from "./EAttrType";
import { RoleModel } from "./RoleModel";

declare module "../../core/module/ControllerMgr" {
  interface Controllers {
    [CtrlConst.RoleCtrl]: RoleCtrl;
  }
}

const SUCCESS = 1;
const CLAIMED = 1;
const LOGGED_IN_ELSEWHERE = 1;

/** What a push of attributes does with each of them. */
const attributes: Record<number, (role: RoleModel, value: number) => void> = {
  [EAttrType.LVL](role, value) {
    role.lvl = value;
  },
  [EAttrType.MONEYSPEED](role, value) {
    const old = role.moneySpeed;
    if (value > old) App.MainUtils.showGdpAdd(value - old, old);
    role.moneySpeed = value;
  },
  [EAttrType.MANSIONID](role, value) {
    role.mansionId = value;
  },
  [EAttrType.SILVER](role, value) {
    role.silver = value;
    role.sendNotification(AppConst.UPDATE_ROLE_SILVER);
  },
  [EAttrType.GOLD](role, value) {
    role.gold = value;
  },
  [EAttrType.KNOWLEDGE](role, value) {
    role.knowledge = value;
  },
  [EAttrType.REPUTATION](role, value) {
    role.reputation = value;
  },
};

const handlers: Handlers<RoleCtrl> = {
  SCRoleData(ctrl, data) {
    ctrl.fill(data);
    ctrl.enterGame();
  },

  SCUpdateRoleStatu({ roleData }, { pairList }) {
    if (!pairList.length) return;
    for (const { key, value } of pairList) attributes[key]?.(roleData, value);
    roleData.sendNotification(AppConst.UPDATE_ROLE_All);
  },

  SCHeartBeat(_, { sysTime }) {
    App.NetManager.closeOffView();
    App.TimerMgr.setServerUnixtime(sysTime);
  },

  SCSilver({ roleData }, { count }) {
    roleData.silver = count;
    roleData.sendNotification(AppConst.UPDATE_ROLE_SILVER);
  },

  SCGetDailyReward({ roleData }, { resultCode }) {
    if (resultCode !== SUCCESS) App.TipsMgr.ErrorInfo("領取失敗");
    roleData.isCanAward = false;
    roleData.sendNotification(AppConst.UPDATE_ROLE_AWARD);
  },

  SCUpgradeLevel({ roleData }, { resultCode, newLevel, reputation, drawIdentityReward }) {
    if (resultCode !== SUCCESS) {
      App.TipsMgr.ErrorInfo("升級失敗");
      return;
    }
    roleData.lvl = newLevel;
    roleData.reputation = reputation;
    roleData.isCanAward = drawIdentityReward !== CLAIMED;
    roleData.sendNotification(AppConst.UPDATE_ROLE_AWARD);
    App.ViewMgr.closePanel("RoleUpLvlView");
    App.ViewMgr.openPanel("RoleUpLvlSucceedView2", null, true);
  },

  SCChangeSkin({ roleData }, { resultCode, skinId, skinType }) {
    if (resultCode !== SUCCESS) return;
    roleData.curSkinId = skinId;
    roleData.sendNotification(AppConst.UPDATE_CURR_SKIN_ID, skinType);
  },

  SCActiveSkin({ roleData }, { resultCode, skinList }) {
    if (resultCode === SUCCESS) roleData.fashionSkinList = skinList;
    else App.TipsMgr.ErrorInfo("升級皮膚失敗");
  },

  SCUpdateIdentitySkin({ roleData }, { skinList }) {
    roleData.identitySkinList = skinList;
  },

  SCOfflineProfit({ roleData }, profit) {
    roleData.SC_OfflineProfit(profit);
    App.MainUtils.openOfflinePanel();
  },

  SCUpdateLocation({ roleData }, { resultCode }) {
    if (resultCode !== SUCCESS) return;
    App.TipsMgr.ErrorInfo("修改地址成功");
    roleData.canModifyLocation = 0;
    roleData.selectAdorning = [...roleData.selectAdorning];
    roleData.sendNotification(AppConst.UPDATE_CITY_POS);
  },

  SCUpdateAdorning({ roleData }, { resultCode, selectAdorning }) {
    if (resultCode !== SUCCESS) return;
    roleData.selectAdorning = selectAdorning;
    roleData.sendNotification(AppConst.SYNC_ROLE_ADORN_USE);
  },

  SCRandomName(ctrl, { rName }) {
    ctrl.sendNotification(AppConst.SYNC_RANDOM_NAME, rName);
  },

  SCUpdateRoleName({ roleData }, { resultCode, rName }) {
    if (resultCode !== SUCCESS) return;
    App.TipsMgr.ErrorInfo("改名成功");
    roleData.name = rName;
    roleData.sendNotification(AppConst.SYNC_RENAME_SUCCEED);
  },

  SCActivityAdorning({ roleData }, { obj }) {
    if (!obj) return;
    roleData.addAdorning(obj);
    roleData.sendNotification(AppConst.SYNC_ROLE_ADORNING_ACTIVATE);
  },

  SCShowOtherData(_, { theRoleData }) {
    App.ViewMgr.openPanel("OtherPlayerInfoView", [theRoleData]);
  },

  SCKickRoleOffline(ctrl, { reason }) {
    Log.log("账号在别处登录");
    App.NetManager.kickRole(reason === LOGGED_IN_ELSEWHERE ? "帳號在別處登錄!" : "");
    ctrl.sendNotification(AppConst.KICK_ROLE, reason);
  },

  SCCastleInfo(ctrl, { CastleMissionList }) {
    const isNews = ctrl.roleData.setCastleMissions(CastleMissionList);
    if (isNews && !ctrl.isFistRecord) App.ViewMgr.openPanel("RoleTaskCompleteView", null, true);
    ctrl.isFistRecord = false;
  },

  SCreturnVipLevel({ roleData }, { viplevel }) {
    roleData.vip = viplevel;
  },
};

/** Keeps the record of the player's own role, `App.roleData`. Its arrival ends the login. */
export class RoleCtrl extends BaseController<RoleModel> {
  /** What is done when the first missions arrive was done in an earlier run. */
  isFistRecord: boolean;

  constructor() {
    super();
    this.isFistRecord = true;
    App.roleData = new RoleModel(this);
  }

  get roleData(): RoleModel {
    return this.model;
  }

  protected regNotification(): void {
    this.addNotification(AppConst.SEE_OTHER_PLAYER_INFO, this.askForOther);
  }

  handleMsg(id: number, body: object): void {
    handleBy(handlers, this, id, body);
  }

  /** Listeners of an early field still find the later ones as they were. */
  fill(data: proto.SCRoleData): void {
    const { roleData } = this;
    const { simpleRole } = data;
    if (!simpleRole) throw new Error("SCRoleData came without simpleRole");
    roleData.id = simpleRole.roleId;
    roleData.simpleRoleData = simpleRole;
    roleData.name = simpleRole.name;
    roleData.lvl = simpleRole.roleLevel;
    roleData.job = simpleRole.job;
    roleData.sex = simpleRole.sex;
    roleData.gold = data.gold;
    roleData.silver = data.silver;
    roleData.vip = simpleRole.vipLevel;
    roleData.knowledge = data.knowledge;
    roleData.moneySpeed = simpleRole.moneySpeed;
    roleData.reputation = simpleRole.reputation;
    roleData.isCanAward = data.drawIdentityReward !== CLAIMED;
    roleData.curSkinId = simpleRole.curIdSkin;
    roleData.identitySkinList = data.identitySkinList;
    roleData.fashionSkinList = data.fashionSkinList;
    roleData.mansionId = data.mansionId;
    roleData.setAdorningArr(simpleRole.adorningArray);
    roleData.selectAdorning = data.selectAdorning;
    roleData.canModifyLocation = data.canModifyLocation;
    roleData.openingAni = data.openingAnimation;
    roleData.storyNode = data.storyNode;
    roleData.createTime = data.createTime;
    App.BuildUtils.getGuildModel().myBankLvl = data.bankLevel;
  }

  enterGame(): void {
    const { NetManager } = App;
    NetManager.doPing();
    // The very first login may have been cut off and repeated.
    if (!NetManager.isReConnect || !NetManager.roleInited) App.ViewMgr.openPanel("MainView", null, true);
    this.sendNotification(AppConst.ROLE_INIT_FINISH);
    this.sendNotification(AppConst.RE_CONNECT_SUCCEED);
    NetManager.finishLogin();
  }

  private askForOther({ body }: GameNotification<string>): void {
    this.sendNetMsg(NetMsg.CSShowOtherData, { theRoleId: body });
  }
}
