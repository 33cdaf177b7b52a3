import { App } from "../../core/App";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import type { LoginAreaServerVO } from "./LoginAreaServerVO";
import type { LoginAreaTypeVO } from "./LoginAreaTypeVO";

declare module "../../core/App" {
  interface SharedObjects {
    /** The chosen server of the operator. */
    currServerData: LoginAreaServerVO | null;
    /** The servers that the account has played on. */
    myServerList: readonly LoginAreaServerVO[];
    /** The tabs of the server list. */
    serverTypeList: readonly LoginAreaTypeVO[];
    /** The servers of each group that was asked for, by its number. */
    allServerList: Map<number, readonly LoginAreaServerVO[]>;
  }
}

/** Counts accounts and logins, so that replies to an earlier one can be ignored. */
export let loginTurn = 0;

App.serverTypeList = [];
App.allServerList = new Map();
forgetAccount();

/** Forgets the account that was left, so that nobody else can enter with it. */
export function forgetAccount(): void {
  loginTurn++;
  App.accountId = "";
  App.sign = "";
  App.token = "";
  App.currServerData = null;
  App.myServerList = [];
  NotificationMgr.sendNotification("UPDATE_LOGIN_DATA_STATUS", false);
}
