import { beforeEach, expect, it, vi } from "vitest";
import { check } from "./identityForm";
import { getAge, price } from "./shared";

const sent: unknown[][] = [];

beforeEach(() => {
  sent.length = 0;
  vi.resetModules();
  const record =
    (name: string) =>
    (...values: unknown[]) =>
      sent.push([name, ...values]);
  Object.assign(globalThis, {
    reportClick: record("click"),
    reportPage: record("page"),
    scriptBridge: { call: record("call") },
    JsToAndroidUtil: {
      jsSuccessCallBack: record("solved"),
      jsLoadingSuccessCallBack: record("ready"),
      jsFailureCallBack: record("failed"),
    },
  });
});

it("reports a tapped button and the time on the page, then asks the shell", async () => {
  document.body.innerHTML = '<button id="refresh"></button><button id="close"></button>';
  await import("./errorPage");
  for (const [id, event, method] of [
    ["refresh", "EV-CK-OTCE-01", "refreshWebView"],
    ["close", "EV-CK-OTCE-02", "closeWebView"],
  ] as const) {
    document.getElementById(id)?.click();
    const request = `{"method":"${method}","platform":"3","content":null}`;
    expect(sent.splice(0)).toEqual([
      ["click", event],
      ["page", "UI-OTCE", expect.any(Number), expect.any(Number)],
      ["call", "webCallNativeSyn", request, expect.any(Function)],
    ]);
  }
});

it.each([
  [0, "0.00"],
  [100, "1.00"],
  [123456, "1,234.56"],
])("writes %i cents as %s", (cents, text) => {
  expect(price(cents)).toBe(text);
});

it.each([
  ["2000-5-20", 25],
  ["2000-5-21", 24],
  ["2025-12-1", 0],
  ["2026-1-1", -1],
])("takes %s as an age of %i", (birthday, age) => {
  expect(getAge(birthday, new Date(2025, 4, 20))).toBe(age);
});

it("tells only the first mistake in the identity form", () => {
  document.body.innerHTML = '<p id="popup" hidden></p>';
  const box = document.getElementById("popup") as HTMLElement;
  const good = { name: "王小明", idCard: "11010119900307123x" };
  expect([check(good, "avoid"), box.hidden]).toEqual([true, true]);
  for (const [data, text] of [
    [{ name: "", idCard: "" }, "请输入姓名"],
    [{ ...good, name: "王" }, "请输入正确姓名"],
    [{ ...good, idCard: "1234567890123456" }, "请输入正确身份证号码"],
  ] as const) {
    expect([check(data, "avoid"), box.textContent, box.hidden]).toEqual([false, text, false]);
  }
});

it("hands the captcha's outcome to the shell", async () => {
  const page = globalThis as unknown as Record<string, (result: unknown) => void>;
  await import("./captcha");
  dispatchEvent(new Event("load"));
  const sized = { sdkView: { width: "265", height: 265 } };
  page.SDKVCaptchaReadyCallback?.({ sdkView: { width: 0, height: 0 } });
  page.SDKVCaptchaReadyCallback?.(sized);
  page.SDKVCaptchaVerifyCallback?.(null);
  page.SDKVCaptchaVerifyCallback?.({ appid: "7" });
  expect(sent).toEqual([
    ["failed", expect.any(String)],
    ["ready", JSON.stringify(sized)],
    ["solved", '{"appid":"7"}'],
  ]);
});
