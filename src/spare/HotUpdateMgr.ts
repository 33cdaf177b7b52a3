import { App } from "../core/App";
import { HttpMgr } from "../core/http/HttpMgr";
import { Log } from "../core/Log";
import { shell } from "../platform/page/Shell";

declare module "../core/App" {
  interface SharedObjects {
    /** The newest version of the client, split at the dots. */
    newVer?: string[];
    updateUrl?: string;
  }
}

interface Release {
  ver: string;
  update_url: string;
}

/** Lets the native shell fetch a newer client. */
export class HotUpdateMgr {
  /** The address of the update service, which differs between installations. */
  static serviceUrl = "";

  static checkHotUpdate(): void {
    HttpMgr.httpReq<unknown, Release>(
      `${HotUpdateMgr.serviceUrl}/hotUpdate.json`,
      { v: Date.now() },
      {
        method: "GET",
        complete({ ver, update_url }) {
          App.newVer = ver.split(".");
          App.updateUrl = update_url;
          if (!HotUpdateMgr.isNeedHotUpdate()) return;
          Log.log("hotUpdate...");
          shell.call("hotUpdate", update_url);
        },
        error: () => Log.log("热更配置加载出错"),
      },
    );
  }

  static isNeedHotUpdate(): boolean {
    const { newVer = [], currVer } = App;
    if (!newVer.length || !currVer.length) return false;
    const part = [0, 1, 2].find((i) => Number(newVer[i]) !== Number(currVer[i]));
    return part !== undefined && Number(newVer[part]) > Number(currVer[part]);
  }
}
