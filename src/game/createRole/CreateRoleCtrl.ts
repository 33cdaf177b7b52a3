import { App } from "../../core/App";
import { CVRLogType } from "../../core/CVRLogType";
import { Log } from "../../core/Log";
import { BaseController } from "../../core/module/BaseController";
import type { Messages } from "../../core/module/messages";
import { refreshViews } from "../../core/view/refreshViews";
import { UNANSWERED } from "../../net/NetMsg";
import { send } from "../../net/send";
import { callPage } from "../../platform/page/page";

declare module "../../core/notice/AppConst" {
  interface NoticeBodies {
    SYNC_RANDOM_PLAYER_NAME: string;
  }
}

/** Logs in whenever the connection to the game server opens, and leads an account without a role to make one. */
export class CreateRoleCtrl extends BaseController {
  override readonly messages: Messages = {
    SCLogin: {
      always: () => Log.log("服務器返回登錄結果"),
      done({ serverOpenTime }) {
        App.TimerMgr.serverOpenTime = serverOpenTime;
        Log.CVRLog(CVRLogType.TYPE_5);
        callPage("removeLoadingPage");
      },
      refused({ forbiddenTime }) {
        callPage("removeLoadingPage");
        refuseLogin(forbiddenTime);
      },
    },

    SCCreateRole: {
      done() {
        Log.CVRLog(CVRLogType.TYPE_8);
        App.NetManager.login();
      },
      refused({ resultCode }) {
        if (resultCode !== UNANSWERED) App.TipsMgr.ScaleTips("創角失敗");
        Log.log("服務器返回創建角色失敗");
      },
    },

    SCNameInCreateRole: ({ name }) => this.sendNotification("SYNC_RANDOM_PLAYER_NAME", name),
  };

  protected override regNotification(): void {
    this.onNotices({ REQ_ROLE_LOGIN: this.reqLogin });
  }

  private reqLogin(): void {
    if (!App.accountId) return;
    send("CSLogin", {
      userName: App.accountId,
      platform: 1,
      clientVersion: "1.0.0",
      serverId: 1,
      deviceId: App.deviceId,
      deviceType: App.loginType,
      clientPackage: App.packName,
      currencyType: App.currencyCode,
      token: App.currServerData?.token ?? "",
    });
    Log.CVRLog(CVRLogType.TYPE_4);
  }
}

/** Handles a refused login: the account is barred, or has no role yet. */
function refuseLogin(forbiddenTime: number): void {
  const { NetManager, ViewMgr } = App;
  if (forbiddenTime > 0) {
    NetManager.showNetOfflineView(`該帳號已被封,解封時間為：${inWords(forbiddenTime)}`);
  } else if (NetManager.roleInited) {
    // The game of a role is already running, so only a new start can help.
    NetManager.showNetOfflineView();
  } else {
    const isBack = NetManager.isLetIn;
    NetManager.finishLogin(false);
    if (isBack) refreshViews();
    ViewMgr.bringPanel("CreateRoleMainView");
  }
}

function inWords(timeMs: number): string {
  const date = App.TimerMgr.serverUnixtimeToDatetime(timeMs);
  const day = `${date.getFullYear()}年${date.getMonth() + 1}月${date.getDate()}日`;
  return `${day}${date.getHours()}時${date.getMinutes()}分${date.getSeconds()}秒`;
}
