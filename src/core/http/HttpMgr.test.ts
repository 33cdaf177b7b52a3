import { afterEach, beforeEach, expect, it, type MockInstance, vi } from "vitest";
import { App } from "../App";
import { CVRLogType } from "../CVRLogType";
import { Log } from "../Log";
import { HttpMgr } from "./HttpMgr";

let send: MockInstance<typeof fetch>;
const complete = vi.fn();
const error = vi.fn();
const owner = {};

beforeEach(() => {
  vi.clearAllMocks();
  send = vi.spyOn(globalThis, "fetch").mockImplementation(async () => new Response("{}"));
});
afterEach(() => {
  vi.restoreAllMocks();
});

function request(reply: Response, form: Record<string, string> = {}): void {
  send.mockResolvedValueOnce(reply);
  HttpMgr.httpReq("http://service/a", form, { complete, error, owner, passed: 7 });
}

it("encodes the form and hands over the reply with what was passed", async () => {
  request(new Response('{"code":1}'), { a: "1&2", b: "x y" });
  await expect.poll(() => complete).toHaveBeenCalledWith({ code: 1 }, 7);
  expect(complete.mock.contexts[0]).toBe(owner);
  const [url, init] = send.mock.calls[0] ?? [];
  expect([url, init?.method, String(init?.body)]).toEqual(["http://service/a", "POST", "a=1%262&b=x+y"]);
  expect(error).not.toHaveBeenCalled();
});

it("reports an error status, and calls nobody for a reply that isn't JSON", async () => {
  request(new Response("", { status: 500 }));
  await expect.poll(() => error).toHaveBeenCalledWith(expect.stringContaining("500"), 7);

  const report = vi.spyOn(globalThis, "reportError").mockImplementation(() => {});
  request(new Response("ok"));
  await expect.poll(() => report).toHaveBeenCalledOnce();
  expect(error).toHaveBeenCalledOnce();
  expect(complete).not.toHaveBeenCalled();
});

it("reports steps from the native app while they are asked for", () => {
  vi.spyOn(console, "log").mockImplementation(() => {});
  App.stepLogUrl = "http://steps";
  for (const [native, isCVRSend] of [
    [false, true],
    [true, false],
    [true, true],
  ] as const) {
    vi.stubGlobal("nativeShell", native ? {} : undefined);
    App.isCVRSend = isCVRSend;
    Log.CVRLog(CVRLogType.TYPE_3);
  }
  vi.unstubAllGlobals();
  expect(send).toHaveBeenCalledOnce();
  expect(send.mock.calls[0]?.[0]).toBe("http://steps/log/CSLogStep");
  expect(String(send.mock.calls[0]?.[1]?.body)).toBe("deviceId=123&step=3");
});
