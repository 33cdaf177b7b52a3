import { type KeyEvent, keys } from "../../platform/page/Keys";
import { focusedInput } from "../../platform/text/InputField";
import { NotificationMgr } from "../notice/NotificationMgr";

/** 1 to 5, Q, W, E, R and T. */
const quickKeys = [49, 50, 51, 52, 53, 81, 87, 69, 82, 84];

/** Functions bound to keys of the page. */
export class keyboardMgr {
  static readonly Key_E = 69;
  static readonly Key_Q = 81;
  static readonly Key_R = 82;
  static readonly Key_W = 87;
  static readonly Key_F2 = 113;
  static readonly KEY_ENTER = 13;

  private static readonly bound = new Map<number, () => void>();

  static init(): void {
    keyboardMgr.bound.clear();
    keys.on("keyDown", keyboardMgr.onKeyDown);
    keys.on("keyUp", keyboardMgr.onKeyUp);
  }

  /** The first function of a key stays. */
  static regKey(keyCode: number, fn: () => void): void {
    if (!keyboardMgr.bound.has(keyCode)) keyboardMgr.bound.set(keyCode, fn);
  }

  private static onKeyDown(event: KeyEvent): void {
    const fn = focusedInput() ? undefined : keyboardMgr.bound.get(event.code);
    if (!fn) return;
    event.stop();
    fn();
  }

  private static onKeyUp({ code }: KeyEvent): void {
    if (quickKeys.includes(code)) NotificationMgr.sendNotification("USER_QUICK_KEY", code);
  }
}
