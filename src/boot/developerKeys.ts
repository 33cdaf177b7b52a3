import { App } from "../core/App";
import { keyboardMgr } from "../core/events/keyboardMgr";
import { NotificationMgr } from "../core/notice/NotificationMgr";
import { SystemUtils } from "../ui/open/SystemUtils";

/** For keys that do nothing: the page doesn't get their press either. */
const taken = () => {};

export function regDeveloperKeys(): void {
  keyboardMgr.regKey(keyboardMgr.Key_Q, taken);
  keyboardMgr.regKey(keyboardMgr.Key_W, previewResults);
  keyboardMgr.regKey(keyboardMgr.Key_E, taken);
  keyboardMgr.regKey(keyboardMgr.Key_R, taken);
  keyboardMgr.regKey(keyboardMgr.Key_F2, () => App.ViewMgr.openPanel("GMMainPanel"));
  keyboardMgr.regKey(keyboardMgr.KEY_ENTER, () => NotificationMgr.sendNotification("ENTER_SENDMSG"));
}

/** The feature whose announcement is previewed. */
const PREVIEWED_SYSTEM = 24;

function previewResults(): void {
  const record = SystemUtils.createSysVo(SystemUtils.SYS_TYPE, PREVIEWED_SYSTEM);
  App.ViewMgr.bringPanel("SystemOpenView", [record]);
  App.ViewMgr.bringPanel("PassVictoryPanel", [[]]);
  App.ViewMgr.bringPanel("PetGetView", [1001]);
  App.ViewMgr.bringPanel("ServantGetPanel", [2001]);
}
