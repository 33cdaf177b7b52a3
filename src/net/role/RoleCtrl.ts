import { App } from "../../core/App";
import { Log } from "../../core/Log";
import { BaseController } from "../../core/module/BaseController";
import type { Messages } from "../../core/module/messages";
import { refreshViews } from "../../core/view/refreshViews";
import { MINUTE_MS } from "../../platform/time/units";
import { UNANSWERED } from "../NetMsg";
import type { proto } from "../proto";
import { send } from "../send";
import { EAttrType } from "./EAttrType";
import { RoleModel } from "./RoleModel";

declare module "../../core/notice/AppConst" {
  interface NoticeBodies {
    UPDATE_CURR_SKIN_ID: number;
    SYNC_RANDOM_NAME: string;
    /** Why the server has put the player out. */
    KICK_ROLE: number;
    SEE_OTHER_PLAYER_INFO: string;
    UPDATE_ROLE_knowledge: [gain: number];
  }
}

const CLAIMED = 1;
const LOGGED_IN_ELSEWHERE = 1;

/** Takes over each attribute that `SCUpdateRoleStatu` brings. */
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
    role.sendNotification("UPDATE_ROLE_SILVER");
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

/** Keeps the record of the player's own role, `App.roleData`. Its arrival ends the login. */
export class RoleCtrl extends BaseController {
  /** True until the first missions arrive: those that are done by then were done before the client started. */
  private isFistRecord = true;
  /** The time that the server told last; 0 from each login until the next heartbeat. */
  private toldTime = 0;
  override readonly model = new RoleModel();

  override readonly messages: Messages = {
    SCRoleData: (data) => {
      this.fill(data);
      this.enterGame();
    },
    SCKickRoleOffline: ({ reason }) => {
      Log.log("账号在别处登录");
      App.NetManager.showNetOfflineView(reason === LOGGED_IN_ELSEWHERE ? "帳號在別處登錄!" : "");
      this.sendNotification("KICK_ROLE", reason);
    },
    SCHeartBeat: ({ sysTime }) => this.onTime(sysTime),

    // --- what the player has ---

    SCUpdateRoleStatu: ({ pairList }) => {
      if (!pairList.length) return;
      for (const { key, value } of pairList) attributes[key]?.(this.model, value);
      this.sendNotification("UPDATE_ROLE_All");
    },
    SCSilver: {
      done: ({ count }) => {
        this.model.silver = count;
      },
      tells: "UPDATE_ROLE_SILVER",
    },
    SCreturnVipLevel: ({ viplevel }) => {
      this.model.vip = viplevel;
    },
    SCOfflineProfit: (profit) => {
      this.model.SC_OfflineProfit(profit);
      App.MainUtils.openOfflinePanel();
    },

    // --- rank ---

    SCGetDailyReward: {
      always: ({ resultCode }) => {
        if (resultCode === UNANSWERED) return;
        this.model.isCanAward = false;
        this.sendNotification("UPDATE_ROLE_AWARD");
      },
      refused: "領取失敗",
    },
    SCUpgradeLevel: {
      done: ({ newLevel, reputation, drawIdentityReward }) => {
        this.model.lvl = newLevel;
        this.model.reputation = reputation;
        this.model.isCanAward = drawIdentityReward !== CLAIMED;
      },
      tells: "UPDATE_ROLE_AWARD",
      closes: "RoleUpLvlView",
      opens: "RoleUpLvlSucceedView2",
      refused: "升級失敗",
    },
    SCCastleInfo: ({ CastleMissionList }) => {
      const isNews = this.model.setCastleMissions(CastleMissionList);
      if (isNews && !this.isFistRecord) App.ViewMgr.bringPanel("RoleTaskCompleteView");
      this.isFistRecord = false;
    },

    // --- looks, name and address ---

    SCChangeSkin: ({ skinId, skinType }) => {
      this.model.curSkinId = skinId;
      this.sendNotification("UPDATE_CURR_SKIN_ID", skinType);
    },
    SCActiveSkin: {
      done: ({ skinList }) => {
        this.model.fashionSkinList = skinList;
      },
      refused: "升級皮膚失敗",
    },
    SCUpdateIdentitySkin: ({ skinList }) => {
      this.model.identitySkinList = skinList;
    },
    SCUpdateAdorning: {
      done: ({ selectAdorning }) => {
        this.model.selectAdorning = selectAdorning;
      },
      tells: "SYNC_ROLE_ADORN_USE",
    },
    SCActivityAdorning: ({ obj }) => {
      if (!obj) return;
      this.model.addAdorning(obj);
      this.sendNotification("SYNC_ROLE_ADORNING_ACTIVATE");
    },
    SCRandomName: ({ rName }) => this.sendNotification("SYNC_RANDOM_NAME", rName),
    SCUpdateRoleName: {
      done: ({ rName }) => {
        this.model.name = rName;
      },
      says: "改名成功",
      tells: "SYNC_RENAME_SUCCEED",
    },
    SCUpdateLocation: {
      done: () => {
        this.model.canModifyLocation = 0;
        this.model.selectAdorning = [...this.model.selectAdorning];
      },
      says: "修改地址成功",
      tells: "UPDATE_CITY_POS",
    },

    SCShowOtherData: ({ theRoleData }) =>
      theRoleData && App.ViewMgr.bringPanel("OtherPlayerInfoView", [theRoleData]),
  };

  constructor() {
    super();
    App.roleData = this.model;
  }

  protected override regNotification(): void {
    this.onNotices({ SEE_OTHER_PLAYER_INFO: this.askForOther });
  }

  /** Some fields notify as they are set, when those after them still have their old values. */
  private fill(data: proto.SCRoleData): void {
    const { model: roleData } = this;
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

  private onTime(serverTimeMs: number): void {
    App.TimerMgr.setServerUnixtime(serverTimeMs);
    const before = this.toldTime;
    this.toldTime = serverTimeMs;
    if (!before) return;
    const isNewDay = new Date(before).getDate() !== new Date(serverTimeMs).getDate();
    if (isNewDay) {
      this.model.isCanAward = true;
      this.sendNotification("UPDATE_ROLE_AWARD");
    }
    // Heartbeats come every few seconds, unless the phone was away.
    if (isNewDay || serverTimeMs - before >= MINUTE_MS) refreshViews();
  }

  private enterGame(): void {
    const isFirst = !App.NetManager.roleInited;
    this.toldTime = 0;
    App.NetManager.finishLogin(true);
    if (isFirst) App.ViewMgr.bringPanel("MainView");
    this.sendNotification("ROLE_INIT_FINISH");
    this.sendNotification("RE_CONNECT_SUCCEED");
    if (isFirst) return;
    refreshViews();
    App.NetManager.finishReturn();
  }

  private askForOther(theRoleId: string): void {
    send("CSShowOtherData", { theRoleId });
  }
}
