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

/** Counts the accounts and logins so far: replies to an earlier one reach nobody. */
export let loginTurn = 0;

App.serverTypeList = [];
App.allServerList = new Map();
forgetAccount();

/** Nobody may enter with the account that somebody else has left. */
export function forgetAccount(): void {
  loginTurn++;
  App.accountId = "";
  App.sign = "";
  App.token = "";
  App.currServerData = null;
  App.myServerList = [];
  NotificationMgr.sendNotification("UPDATE_LOGIN_DATA_STATUS", false);
}
