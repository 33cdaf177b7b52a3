import { App } from "./App";
import type { CVRLogType } from "./CVRLogType";
import { HttpMgr } from "./http/HttpMgr";

/** Debug lines. Only errors leave a trace, on the page's console. */
export class Log {
  static log(...values: unknown[]): void {
    App.pushDebugLog(`${values.map(String).join(" ")}\n`);
  }

  static warn(message: string): void {
    App.pushDebugLog(`${message}\n`);
  }

  static error(message: string): void {
    const trace = new Error(message).stack ?? message;
    console.warn(trace);
    App.pushDebugLog(`[color=#ff0000]${trace}[/color] \n`);
  }

  /** Reports an error in a callback, whose caller goes on: the console tells what has failed and where. */
  static failure(error: unknown, line: string): void {
    console.error(error);
    Log.warn(line);
  }

  /** Reports a step of a player's first start, from the native app only. */
  static CVRLog(step: CVRLogType): void {
    if (!App.isCVRSend || !App.stepLogUrl || App.isWeb()) return;
    console.log(`提交CVRLog${step}`);
    HttpMgr.httpReq(
      `${App.stepLogUrl}/log/CSLogStep`,
      { deviceId: App.deviceId, step },
      { error: () => Log.log("日志提交失败") },
    );
  }
}
