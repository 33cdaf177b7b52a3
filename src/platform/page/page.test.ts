import { afterEach, describe, expect, it, vi } from "vitest";
import { keys } from "./Keys";
import { callPage, copyText } from "./page";
import { Shell } from "./Shell";
import { storage } from "./storage";

afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

describe("storage", () => {
  it("keeps texts by key", () => {
    storage.set("greeting", "你好");
    expect(storage.get("greeting")).toBe("你好");
    storage.remove("greeting");
    expect(storage.get("greeting")).toBeNull();
  });

  it("reads null and goes on where the browser blocks it", () => {
    vi.spyOn(console, "warn").mockImplementation(() => {});
    vi.spyOn(window, "localStorage", "get").mockImplementation(() => {
      throw new DOMException("blocked", "SecurityError");
    });
    storage.set("a", "1");
    expect(storage.get("a")).toBeNull();
  });
});

describe("page", () => {
  it("looks its functions up at each call", () => {
    callPage("showInfo", "nobody hears it");
    const showInfo = vi.fn();
    vi.stubGlobal("showInfo", showInfo);
    callPage("showInfo", 1, "b");
    expect(showInfo).toHaveBeenCalledExactlyOnceWith(1, "b");
  });

  it.each([true, false])("reports whether a text was copied: %s", (copied) => {
    const copy = vi.spyOn(document, "execCommand").mockImplementation(() => {
      expect(document.activeElement).toHaveProperty("value", "id 7");
      return copied;
    });
    expect(copyText("id 7")).toBe(copied);
    expect(copy).toHaveBeenCalledWith("copy");
    expect(document.querySelector("textarea")).toBeNull();
  });
});

describe("shell", () => {
  it("does nothing on a plain page", () => {
    const shell = new Shell();
    shell.call("reqLogin", "VISITOR");
    expect(shell.isNative).toBe(false);
  });

  it("calls both ways; the last callback of a name answers, again and again", () => {
    const call = vi.fn();
    vi.stubGlobal("nativeShell", { call });
    const shell = new Shell();
    shell.call("reqLogin", "VISITOR");
    expect(shell.isNative).toBe(true);
    expect(call).toHaveBeenCalledExactlyOnceWith("reqLogin", "VISITOR");

    const heard: string[] = [];
    shell.onCall("setCurrencyCode", (text) => heard.push(`old ${text}`));
    shell.onCall("setCurrencyCode", (text) => heard.push(text));
    for (const code of ["TWD", "JPY"]) globalThis.onNativeShell?.("setCurrencyCode", code);
    globalThis.onNativeShell?.("unknown", "");
    expect(heard).toEqual(["TWD", "JPY"]);
  });

  it("goes on when the shell fails at a name that it doesn't know", () => {
    const reported = vi.spyOn(globalThis, "reportError").mockImplementation(() => {});
    const call = vi.fn().mockThrow(new Error("no onShowLogin"));
    vi.stubGlobal("nativeShell", { call });
    new Shell().call("onShowLogin");
    expect(reported).toHaveBeenCalledOnce();
  });
});

it("hears keys with their repeats and can keep them from the rest of the page", () => {
  const later = vi.fn();
  window.addEventListener("keydown", later, true);
  const codes: number[] = [];
  keys.on("keyDown", (event) => {
    codes.push(event.code);
    if (event.code === 13) event.stop();
  });
  for (const keyCode of [65, 65, 13]) window.dispatchEvent(new KeyboardEvent("keydown", { keyCode }));
  window.removeEventListener("keydown", later, true);
  expect(codes).toEqual([65, 65, 13]);
  expect(later).toHaveBeenCalledTimes(2);
});
