import { expect, it } from "vitest";
import { InputField } from "../../platform/text/InputField";
import { App } from "../App";
import { NotificationMgr } from "../notice/NotificationMgr";
import { keyboardMgr } from "./keyboardMgr";

it("calls the first function of a key, unless the player types", async () => {
  const calls: unknown[] = [];
  const listener = { hear: (code: number) => calls.push(code) };
  NotificationMgr.addNotification("USER_QUICK_KEY", listener.hear, listener);
  keyboardMgr.init();
  keyboardMgr.regKey(keyboardMgr.Key_W, () => calls.push("first"));
  keyboardMgr.regKey(keyboardMgr.Key_W, () => calls.push("second"));
  const press = () => {
    for (const type of ["keydown", "keyup"]) window.dispatchEvent(new KeyboardEvent(type, { keyCode: 87 }));
  };
  press();
  expect(calls).toEqual(["first", 87]);

  await App.stage.open(document.body);
  const field = App.stage.root.addChild(new InputField({ text: "W" }));
  field.focus();
  press();
  expect(calls).toEqual(["first", 87, 87]);
});
