import { App } from "../../core/App";
import { CVRLogType } from "../../core/CVRLogType";
import { Log } from "../../core/Log";
import { BaseController } from "../../core/module/BaseController";
import { AppConst } from "../../core/notice/AppConst";
import { type Handlers, handleBy } from "../../net/handlers";
import { NetMsg } from "../../net/NetMsg";
import { callPage } from "../../platform/page/page";

const SUCCESS = 1;

const handlers: Handlers<CreateRoleCtrl> = {
  SCLogin(_, { resultCode, serverOpenTime, forbiddenTime }) {
    Log.log("服務器返回登錄結果");
    if (resultCode === SUCCESS) {
      App.TimerMgr.serverOpenTime = serverOpenTime;
      Log.CVRLog(CVRLogType.TYPE_5);
    } else if (forbiddenTime > 0) {
      App.NetManager.kickRole(`該帳號已被封,解封時間為：${inWords(forbiddenTime)}`);
    } else if (App.NetManager.roleInited) {
      // There is a role, and its game still shows: only a new start can help.
      App.NetManager.showNetOfflineView();
    } else {
      App.NetManager.endReconnect();
      App.ViewMgr.openPanel("CreateRoleMainView");
      App.ViewMgr.closePanel("LoginMainView");
    }
    callPage("removeLoadingPage");
  },

  SCCreateRole(ctrl, { resultCode }) {
    if (resultCode === SUCCESS) {
      Log.CVRLog(CVRLogType.TYPE_8);
      ctrl.reqLogin();
    } else {
      App.TipsMgr.ScaleTips("創角失敗");
      Log.log("服務器返回創建角色失敗");
    }
  },

  SCNameInCreateRole(ctrl, { name }) {
    ctrl.sendNotification(AppConst.SYNC_RANDOM_PLAYER_NAME, name);
  },
};

/** Logs in whenever the line to the game server opens, and leads an account without a role to make one. */
export class CreateRoleCtrl extends BaseController {
  protected regNotification(): void {
    this.addNotification(AppConst.REQ_ROLE_LOGIN, this.reqLogin);
  }

  handleMsg(id: number, body: object): void {
    handleBy(handlers, this, id, body);
  }

  reqLogin(): void {
    if (!App.accountId) return;
    this.sendNetMsg(NetMsg.CSLogin, {
      userName: App.accountId,
      platform: 1,
      clientVersion: "1.0.0",
      serverId: 1,
      deviceId: App.deviceId,
      deviceType: App.loginType,
      clientPackage: App.packName,
      currencyType: App.currencyCode,
    });
    Log.CVRLog(CVRLogType.TYPE_4);
  }
}

function inWords(timeMs: number): string {
  const date = App.TimerMgr.serverUnixtimeToDatetime(timeMs);
  const day = `${date.getFullYear()}年${date.getMonth() + 1}月${date.getDate()}日`;
  return `${day}${date.getHours()}時${date.getMinutes()}分${date.getSeconds()}秒`;
}
