import { App } from "../../core/App";
import { CN } from "../../core/text/CN";
import { agoText } from "../../core/text/durations";

/** How long ago somebody was online, as text. `since` is in milliseconds of server time, 0 while they are online. */
export function onlineText(since: number, nowSeconds = App.TimerMgr.serverUnixTimeSec): string {
  if (!since) return CN.MARRY_ONLINE;
  return agoText(Math.floor(nowSeconds - since / 1000));
}
