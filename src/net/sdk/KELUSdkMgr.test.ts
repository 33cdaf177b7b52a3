import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { App } from "../../core/App";
import { TimerMgr } from "../../core/time/TimerMgr";
import { setApp } from "../../core/trial";
import { CRechargeGoods } from "../../data/tables";
import { fromBase64 } from "../../platform/bytes/base64";
import { KELUSdkMgr } from "./KELUSdkMgr";

const area = { name: "煙雨樓", tag: "1", state: 0, bak: "" };
const confirmed = {
  ...area,
  tagName: "煙雨樓",
  accountId: 71,
  user: "7",
  ip: "10.0.0.1",
  port: "7001",
  token: 5150,
};

/** What the service answers by path: data, a refusal, a text that isn't JSON, or nothing at all. */
let answers: Record<string, unknown>;
const asked: { path: string; form: URLSearchParams }[] = [];
const lines: string[] = [];
const shellCalls: string[][] = [];
const tips: string[] = [];
const accountView = { isShowing: true, setBtnTouchable: vi.fn() };
const NetManager = { isLetIn: false, leave: vi.fn() };
const ViewMgr = { bringPanel: vi.fn(), closePanel: vi.fn() };

const provide = (name: string, manager: object) => App.provide({ [name]: { getInstance: () => manager } });
const fromShell = (name: string, text = "") => globalThis.onNativeShell?.(name, text);
const paths = () => asked.map(({ path }) => path);

beforeEach(() => {
  vi.clearAllMocks();
  for (const list of [asked, lines, shellCalls, tips]) list.length = 0;
  answers = {
    "/mg/Login": "secret",
    "/mg/PlayLastArea": area,
    "/mg/AreaTypeList": [{ name: "江南", type: 3 }],
    "/mg/PlayAreaList": [area],
    "/mg/AreaList": [area],
    "/mg/LoginServer": confirmed,
    "/recharge/GetOrderId": "order-1",
  };
  vi.spyOn(globalThis, "fetch").mockImplementation(async (url, init) => {
    const path = String(url).replace(App.SDKUrl, "");
    asked.push({ path, form: new URLSearchParams(String(init?.body)) });
    const answer = answers[path] ?? "";
    if (answer instanceof Response) return answer;
    return Response.json({ code: 0, msg: "", data: answer });
  });
  vi.stubGlobal("nativeShell", { call: (...call: string[]) => shellCalls.push(call) });
  vi.spyOn(App, "pushDebugLog").mockImplementation((line) => void lines.push(line));
  App.SDKUrl = "http://service";
  setApp({ accountView, roleData: { id: "9", name: "a,b" } });
  provide("ViewMgr", ViewMgr);
  provide("NetManager", NetManager);
  provide("TimerMgr", new TimerMgr());
  provide("TipsMgr", { ScaleTips: (text: string) => tips.push(text) });
  KELUSdkMgr.instance.regFunc();
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

/** Waits until all replies have come, including those to requests that an earlier reply has caused. */
async function settled(): Promise<void> {
  for (let before = -1; before < asked.length; ) {
    before = asked.length;
    await new Promise((resolve) => setTimeout(resolve, 20));
  }
}

async function login(): Promise<void> {
  fromShell("reqLoginSuccessCall", "7,1700,signature,GOOGLE,com.app,device&1");
  await settled();
}

it("turns the shell's login into a confirmed server", async () => {
  await login();
  expect(String(asked[0]?.form)).toBe(
    "userId=7&timestamp=1700&sign=signature&plat=kelu&pack=com.app&loginType=GOOGLE&deviceid=device%261",
  );
  expect(paths().slice(1, 5)).toEqual([
    "/mg/PlayLastArea",
    "/mg/notice",
    "/mg/AreaTypeList",
    "/mg/PlayAreaList",
  ]);
  expect(App.currServerData).toMatchObject({
    ip: "10.0.0.1",
    port: "7001",
    token: "5150",
    isConfirmed: true,
  });
  expect([App.accountId, App.notice, ViewMgr.closePanel.mock.lastCall]).toEqual([
    "71",
    "公告",
    ["AccountView"],
  ]);
  expect(App.serverTypeList.map(({ name }) => name)).toEqual(["我的伺服器", "江南"]);
  expect(App.allServerList.get(3)).toHaveLength(1);
  expect(lines.join()).toContain("SDK区服登录验证接口回调成功:");
  expect(lines.join()).not.toMatch(/secret|signature|5150/);
});

it("never leaves the player at a dead login, however the service fails", async () => {
  const refused = () => Response.json({ code: 9, msg: "維護中" });
  const lost = "登入服務沒有回應，正在重試";
  for (const [path, answer, tip] of [
    ["/mg/Login", refused, "維護中"],
    ["/mg/Login", () => new Response("", { status: 503 }), lost],
    ["/mg/Login", () => new Response("<html>"), lost],
    ["/mg/PlayLastArea", refused, "維護中"],
    ["/mg/PlayLastArea", () => new Response("<html>"), lost],
    ["/mg/LoginServer", () => new Response("<html>"), lost],
  ] as const) {
    accountView.setBtnTouchable.mockClear();
    const working = answers[path];
    answers[path] = answer();
    await login();
    answers[path] = working;
    if (path === "/mg/Login") expect(accountView.setBtnTouchable).toHaveBeenCalledWith(true);
    else expect(ViewMgr.closePanel).toHaveBeenLastCalledWith("AccountView");
    expect(tips.splice(0)).toEqual([tip]);
    expect(App.currServerData?.isConfirmed).toBeFalsy();
    asked.length = 0;
  }
});

it("repeats a lost request, but only once however often it was wanted", async () => {
  answers["/mg/PlayLastArea"] = answers["/mg/AreaList"] = new Response("", { status: 503 });
  await login();
  expect(App.currServerData).toBeNull();
  for (let taps = 0; taps < 3; taps++) KELUSdkMgr.instance.reqAllAreaList(3);
  await settled();
  asked.length = 0;
  Object.assign(answers, { "/mg/PlayLastArea": area, "/mg/AreaList": [area] });
  await expect.poll(() => App.currServerData?.isConfirmed).toBe(true);
  await expect.poll(paths).toContain("/mg/AreaList");
  await settled();
  expect(paths().filter((path) => path === "/mg/AreaList")).toHaveLength(1);
});

it.each([
  ["another server", { ...confirmed, tag: "2" }],
  ["no place", { ...confirmed, ip: undefined }],
])("leaves a server unconfirmed when the reply tells %s", async (_, reply) => {
  answers["/mg/LoginServer"] = reply;
  await login();
  expect(App.currServerData?.isConfirmed).toBe(false);
});

it("forgets the account at a logout, with every reply that is still to come", async () => {
  fromShell("reqLoginSuccessCall", "7,1700,signature,GOOGLE,com.app,d");
  fromShell("reqLogoutSuccessCall");
  await settled();
  expect([App.token, App.accountId, App.currServerData]).toEqual(["", "", null]);
  expect(NetManager.leave).toHaveBeenCalledTimes(2);
  expect(paths()).toEqual(["/mg/Login"]);
  expect(ViewMgr.bringPanel).toHaveBeenLastCalledWith("AccountView");
});

it("uses the last login when the shell reports the same one twice", async () => {
  const told = "7,1700,signature,GOOGLE,com.app,d";
  fromShell("reqLoginSuccessCall", told);
  fromShell("reqLoginSuccessCall", told);
  await settled();
  expect(paths().filter((path) => path === "/mg/LoginServer")).toHaveLength(1);
  expect(App.currServerData?.isConfirmed).toBe(true);
});

it("keeps the game running when the shell renews the login, and leaves it when another player logs in", async () => {
  await login();
  const server = App.currServerData;
  vi.clearAllMocks();
  NetManager.isLetIn = true;
  answers["/mg/Login"] = "renewed";
  await login();
  expect([App.token, App.currServerData, NetManager.leave.mock.calls]).toEqual(["renewed", server, []]);
  expect(ViewMgr.closePanel).toHaveBeenCalledWith("AccountView");
  fromShell("reqLoginSuccessCall", "8,1700,signature,GOOGLE,com.app,d");
  NetManager.isLetIn = false;
  expect([App.accountId, NetManager.leave.mock.calls.length]).toEqual(["", 1]);
  await settled();
});

it.each([
  ["", "1"],
  [7, "1,7"],
])(
  "hands an order to the shell in nine fields, whatever the names hold (extra %j)",
  async (extra, extension) => {
    const goods = { id: 1, productName: "60元寶", productDesc: "60,多送6", USD: "0.99" };
    CRechargeGoods.hash.put(1, goods as never);
    answers["/mg/LoginServer"] = { ...confirmed, tagName: 8 };
    await login();
    KELUSdkMgr.instance.reqOrderPay(1, extra);
    await settled();
    const form = Object.fromEntries(asked.at(-1)?.form ?? []);
    expect(form).toMatchObject({
      rolename: "a,b",
      productDesc: "60,多送6",
      money: "0.99",
      productID: "1",
      tag: "1",
    });
    expect(new TextDecoder().decode(fromBase64(form.extension ?? ""))).toBe(extension);
    expect(shellCalls).toEqual([["doPay", "9,a，b,1,order-1,60元寶,60，多送6,0.99,8,1"]]);
  },
);

it.each([
  ["TWD", "TWD", "nt$"],
  ["EUR", "USD", "$"],
])("knows the sign of %s", (code, known, sign) => {
  fromShell("setCurrencyCode", code);
  expect([App.currencyCode, App.currencyflag]).toEqual([known, sign]);
});
