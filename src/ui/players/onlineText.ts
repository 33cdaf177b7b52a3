import { App } from "../../core/App";
import { CN } from "../../core/text/CN";
import { agoText } from "../../core/text/durations";

/** Since when somebody is away, in milliseconds of the server; 0 while they are here. */
export function onlineText(since: number, nowSeconds = App.TimerMgr.serverUnixTimeSec): string {
  if (!since) return CN.MARRY_ONLINE;
  return agoText(Math.floor(nowSeconds - since / 1000));
}
