import { App } from "../../core/App";
import { Log } from "../../core/Log";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { shell } from "../../platform/page/Shell";
import { type AreaRecord, LoginAreaServerVO } from "../login/LoginAreaServerVO";
import { LoginAreaTypeVO } from "../login/LoginAreaTypeVO";
import { forgetAccount } from "../login/servers";
import { askService } from "./askService";
import { OperatorType } from "./OperatorType";
import { orderGoods } from "./orderGoods";
import { SDKMgr } from "./SDKMgr";

declare module "../../core/App" {
  interface SharedObjects {
    recommendServerData?: LoginAreaServerVO;
  }
}

interface ConfirmedArea {
  tag: string;
  tagName: string;
  ip: string;
  port: string;
  accountId: string;
  user: string;
  token: string;
}

const currencyflagdict: Readonly<Record<string, string>> = {
  CNY: "￥",
  USD: "$",
  HKD: "HK$",
  TWD: "nt$",
  JPY: "J￥",
};

const PAGE = { index: 1, count: 10 };

/** The login's message and the shell take only text; services also write numbers, or null. */
const textOf = (value: unknown) => String(value ?? "");

const serversOf = (areas: readonly AreaRecord[]) => areas.map((area) => new LoginAreaServerVO(area));

const closeAccountView = () => App.ViewMgr.closePanel("AccountView");

/** Ends the game, so that it doesn't go on with the next account. */
function leaveAccount(): void {
  forgetAccount();
  App.NetManager.leave();
}

/**
 * The operator "kelu". Its shell logs the player in; its account service then tells the last server played on, the
 * lists of servers, and the address of the chosen one.
 */
export class KELUSdkMgr extends SDKMgr {
  private static made: KELUSdkMgr | undefined;
  static get instance(): KELUSdkMgr {
    KELUSdkMgr.made ??= new KELUSdkMgr();
    return KELUSdkMgr.made;
  }

  regFunc(): void {
    shell.onCall("setCurrencyCode", this.setCurrencyCode, this);
    shell.onCall("reqLoginSuccessCall", this.reqLoginCall, this);
    shell.onCall("reqLoginFailureCall", this.onLoginFailed, this);
    shell.onCall("reqLogoutSuccessCall", this.onLogout, this);
    shell.onCall("reqLogoutFailureCall", () => Log.log("登出失败"));
    shell.onCall("reqPayCall", (text) => Log.log(`请求支付回调 ${text}`));
    shell.onCall("showAccountView", this.showAccountView, this);
  }

  showUseCenter(): void {
    shell.call("showGameUserCenter");
  }

  onChangeAccount(): void {
    shell.call("reqLogout");
  }

  customizeReport(event: string, values: Readonly<Record<string, unknown>>): void {
    const named = Object.entries(values).map(([name, value]) => `,${name}:${value}`);
    shell.call("customizeReport", event + named.join(""));
  }

  private setCurrencyCode(code: string): void {
    App.currencyCode = Object.hasOwn(currencyflagdict, code) ? code : "USD";
    App.currencyflag = currencyflagdict[App.currencyCode] as string;
  }

  // --- the shell's login ---

  private reqLoginCall(payload: string): void {
    const [userId = "", timestamp = "", sign = "", loginType = "", packName = "", deviceId = ""] =
      payload.split(",");
    Log.log(`账号登录成功：${[userId, timestamp, loginType, packName, deviceId]}`);
    const isPlaying = App.NetManager.isLetIn && userId === App.platformAccountId;
    if (!isPlaying) leaveAccount();
    Object.assign(App, { platformAccountId: userId, timestamp, sign, loginType, packName, deviceId });
    askService<string>("/mg/Login", {
      success: isPlaying ? this.goOn : this.loginConfirmSuccess,
      failure: this.offerLogin,
    });
  }

  private onLoginFailed(reason: string): void {
    Log.log(`账号登录失败：${reason}`);
    App.TipsMgr.ScaleTips("帳號登錄失敗");
    if (App.accountView?.isShowing) this.offerLogin();
    else this.openAccountView();
  }

  private onLogout(): void {
    Log.log("登出成功");
    leaveAccount();
    this.openAccountView();
  }

  private showAccountView(): void {
    Log.log("显示账号登录界面");
    this.openAccountView();
  }

  private openAccountView(): void {
    App.ViewMgr.bringPanel("AccountView");
  }

  private readonly offerLogin = (): void => {
    App.accountView?.setBtnTouchable(true);
  };

  /** For a login that is renewed during the game; the shell may have opened the account view for it. */
  private readonly goOn = (token: string): void => {
    App.token = token;
    closeAccountView();
  };

  private readonly loginConfirmSuccess = (token: string): void => {
    App.token = token;
    this.reqLastArea();
    this.reqNoticeInfo();
    this.reqAreaTypeList();
    this.reqMyAreaList();
  };

  // --- servers ---

  private reqLastArea(): void {
    askService<AreaRecord>("/mg/PlayLastArea", {
      success: (area) => {
        closeAccountView();
        // The player may have chosen a server meanwhile.
        if (App.currServerData) return;
        App.currServerData = new LoginAreaServerVO(area);
        this.reqAreaServiceConfirm();
      },
      // The player can still take a server from the list.
      failure: closeAccountView,
    });
  }

  reqRecommendArea(): void {
    askService<AreaRecord>("/mg/RecommendArea", {
      success(area) {
        App.recommendServerData = new LoginAreaServerVO(area);
      },
    });
  }

  reqNoticeInfo(): void {
    Log.log("查询公告");
    askService("/mg/notice", {
      success() {
        App.notice = "公告";
      },
    });
  }

  reqAreaTypeList(): void {
    const show = (groups: readonly { name: string; type: number }[]) => {
      App.serverTypeList = [
        new LoginAreaTypeVO("我的伺服器"),
        ...groups.map(({ name, type }) => new LoginAreaTypeVO(name, Number(type))),
      ];
      NotificationMgr.sendNotification("SYNC_SERVER_TYPE_LIST");
    };
    askService<{ name: string; type: number }[]>("/mg/AreaTypeList", {
      success: (groups) => {
        show(groups);
        const first = App.serverTypeList[1];
        if (first) this.reqAllAreaList(first.type);
      },
      failure: () => show([]),
    });
  }

  reqMyAreaList(): void {
    askService<AreaRecord[]>("/mg/PlayAreaList", {
      success(areas) {
        App.myServerList = serversOf(areas);
        NotificationMgr.sendNotification("SYNC_MY_SERVER_LIST");
      },
      failure() {
        App.myServerList = [];
      },
    });
  }

  reqAllAreaList(type: number): void {
    askService<AreaRecord[]>("/mg/AreaList", {
      form: { type, ...PAGE },
      success(areas) {
        App.allServerList.set(type, serversOf(areas));
        NotificationMgr.sendNotification("SYNC_ALL_SERVER_LIST");
      },
    });
  }

  /** Asks the service to confirm the chosen server. Until then it can't be entered. */
  reqAreaServiceConfirm(): void {
    App.currServerData?.forgetPlace();
    App.accountId = "";
    askService<ConfirmedArea>("/mg/LoginServer", {
      success({ tag, tagName, user, ip, port, accountId, token }) {
        const server = App.currServerData;
        if (String(tag) !== server?.tag) return;
        App.accountId = textOf(accountId);
        Object.assign(server, {
          name: textOf(tagName ?? server.name),
          platformAccountId: user,
          ip,
          port,
          accountId: App.accountId,
          token: textOf(token),
        });
        NotificationMgr.sendNotification("UPDATE_LOGIN_DATA_STATUS", true);
      },
      failure() {
        NotificationMgr.sendNotification("UPDATE_LOGIN_DATA_STATUS", false);
      },
    });
  }

  // --- payment and reports ---

  reqOrderPay(goodsId: number, extra: string | number): void {
    orderGoods(goodsId, extra);
  }

  sendErrorLog(info: string, type: number): void {
    Log.log("提交错误日志信息");
    const data = {
      user: App.platformAccountId,
      plat: OperatorType.KELU,
      sid: App.currServerData?.tag ?? "1",
      role_id: App.roleData.id || "0",
      role_name: App.roleData.name || "",
      type,
      pack: App.packName,
      devi: App.deviceId,
      devi_type: App.loginType,
      info,
      bak: "",
      time: String(App.TimerMgr.getServerDateTime()),
      loginType: App.loginType,
    };
    askService("/mg/ErrorInfo", { form: { data: JSON.stringify(data) } });
  }
}
