import { afterEach, beforeAll, beforeEach, expect, it, vi } from "vitest";
import { App } from "../../core/App";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { BaseView } from "../../core/view/BaseView";
import { pass, startTrial } from "../../core/view/trial";
import { component, givePackage, node } from "../../platform/kit/testPackage";
import { reloadPage } from "../../platform/page/page";
import { codec } from "../codec";
import { type Message, type MsgName, msgNames, NetMsg } from "../NetMsg";
import { FrameReader } from "../wire/FrameReader";
import { FrameWriter } from "../wire/FrameWriter";
import { NetManager } from "./NetManager";
import { NetReConnectTip } from "./NetReConnectTip";

vi.mock(import("../../platform/page/page"), async (original) => ({
  ...(await original()),
  reloadPage: vi.fn(),
}));

const writer = new FrameWriter(codec);

const frame = <Name extends MsgName>(name: Name, message: Partial<Message<Name>> = {}) =>
  writer.write(NetMsg[name], name, message).slice();

/** Stands in for the browser's socket and does what the test says. */
class TestLine {
  static readonly OPEN = 1;
  /** All that were ever asked for; the last one is the current one. */
  static readonly all: TestLine[] = [];
  static get last(): TestLine {
    const line = TestLine.all.at(-1);
    if (!line) throw new Error("nobody has connected");
    return line;
  }

  readyState = 0;
  readonly sent: Uint8Array[] = [];
  onopen: () => void;
  onclose: () => void;
  onerror: () => void;
  onmessage: (event: { data: ArrayBuffer }) => void;

  constructor(readonly address: string) {
    TestLine.all.push(this);
  }

  /** The names of the messages that went out. */
  get names(): (MsgName | undefined)[] {
    const reader = new FrameReader();
    return this.sent.map((bytes) => {
      reader.push(bytes.slice());
      reader.next();
      return msgNames.get(reader.id);
    });
  }

  send(bytes: Uint8Array): void {
    this.sent.push(bytes.slice());
  }
  close(): void {
    this.readyState = 3;
  }

  open(): void {
    this.readyState = TestLine.OPEN;
    this.onopen();
  }
  end(): void {
    this.readyState = 3;
    this.onclose();
  }
  fail(): void {
    this.readyState = 3;
    this.onerror();
    this.onclose();
  }
  bring(...pieces: Uint8Array[]): void {
    this.onmessage({ data: new Uint8Array(pieces.flatMap((piece) => [...piece])).buffer });
  }
}

class LoginMainView extends BaseView {}

let link: NetManager;

const notice = () => App.ViewMgr.isShow("NetReConnectTip");
const offline = () => App.ViewMgr.getView("NetOfflineView") as { parts?: { n1: { text: string } } } | null;
const lines = () => TestLine.all.length;

beforeAll(async () => {
  vi.spyOn(console, "warn").mockImplementation(() => {});
  vi.stubGlobal("WebSocket", TestLine);
  await givePackage("UILibNew", {
    Button: component([], { as: "button" }),
    ReConnectTip: component([]),
    OfflinePanel: component([
      node("text", "n1"),
      node("component", "btn_reload", { source: "ui://UILibNew/Button" }),
    ]),
  });
  await startTrial({ NetReConnectTip, LoginMainView }, ["preload", "Login"]);
});

beforeEach(() => {
  TestLine.all.length = 0;
  link = new NetManager();
  link.init("host", 7001);
});

afterEach(() => {
  link.kickRole("");
  link.closeOffView();
  vi.mocked(reloadPage).mockClear();
});

/** The player is in the game. */
function play(): void {
  TestLine.last.open();
  link.doPing();
  link.finishLogin();
}

it("hands each message to its handlers and goes on after a failure", () => {
  const warn = vi.spyOn(App, "pushDebugLog");
  const error = vi.spyOn(console, "error").mockImplementation(() => {});
  const heard: unknown[] = [];
  const fail = () => {
    throw new Error("broken");
  };
  const hear = (_: number, message: object) => heard.push(message);
  const owner = {};
  link.regMsg(NetMsg.SCTip, hear, owner);
  link.regMsg(NetMsg.SCTip, hear, owner);
  link.regMsg(NetMsg.SCTip, hear, {});
  link.regMsg(NetMsg.SCSilver, fail, owner);
  link.regMsg(NetMsg.SCSilver, hear, owner);
  TestLine.last.open();
  warn.mockClear();

  const unknown = frame("SCTip");
  unknown[1] = 1;
  TestLine.last.bring(frame("SCSilver"), unknown, frame("SCHeartBeat"), frame("SCLogin"), frame("SCTip"));
  expect(heard).toEqual([
    { resultCode: 0, text: [] },
    { resultCode: 0, text: [] },
  ]);
  expect(heard[0]).toBe(heard[1]);
  expect(warn.mock.calls.flat()).toEqual([
    expect.stringMatching(/^消息解包錯誤：20105 stack:Error: broken/),
    expect.stringMatching(/^proto中不存在消息ID：\d+\n$/),
    "尚未註冊消息：20101\n",
  ]);
  warn.mockRestore();
  error.mockRestore();
});

it("lets the heart beat every eight seconds, and asks for a line that died silently", async () => {
  play();
  expect([...(TestLine.last.sent[0] ?? [])]).toEqual([1, 0x27, 0x11, 0, 0, 0, 0]);
  link.closeOffView();
  await pass(8000);
  expect(TestLine.last.names).toEqual(["CSHeartBeat", "CSHeartBeat"]);
  TestLine.last.readyState = 3;
  await pass(1400);
  expect([lines(), notice()]).toEqual([2, true]);
});

it("replaces a line that leaves three messages in a row unanswered", async () => {
  play();
  const ask = async (answer = false) => {
    link.sendMsg(NetMsg.CSSilver, {});
    if (answer) TestLine.last.bring(frame("SCSilver").slice(0, 3));
    await pass(1000);
  };
  for (const answer of [false, false, true, false, false]) await ask(answer);
  expect([lines(), notice()]).toEqual([1, false]);
  await ask();
  expect([lines(), notice()]).toEqual([2, true]);
  TestLine.last.open();
  expect(notice()).toBe(false);
});

it("tries three times, eight seconds apart, and then ends the game", async () => {
  play();
  TestLine.last.end();
  for (const attempt of [1, 2, 3]) {
    expect([lines(), notice()]).toEqual([1 + attempt, true]);
    TestLine.last.fail();
    await pass(7900);
    expect(lines()).toBe(1 + attempt);
    await pass(100);
  }
  expect([lines(), notice(), offline()?.parts?.n1.text]).toEqual([4, false, "已掉線，請重新刷新遊戲"]);
  await pass(60_000);
  expect(lines()).toBe(4);
  App.ViewMgr.cleanAndShowScene();
  expect(reloadPage).toHaveBeenCalledOnce();
});

it("counts a line that breaks during the login as a failed attempt", async () => {
  play();
  TestLine.last.end();
  for (const attempt of [1, 2, 3]) {
    expect([lines(), notice(), offline()]).toEqual([1 + attempt, true, null]);
    TestLine.last.open();
    TestLine.last.end();
    await pass(8000);
  }
  expect([lines(), notice()]).toEqual([4, false]);
  expect(offline()).not.toBeNull();
});

it("restores the line at once for a player who is making a role, however often it breaks", () => {
  TestLine.last.open();
  for (const count of [2, 3, 4, 5]) {
    TestLine.last.end();
    expect([lines(), offline()]).toEqual([count, null]);
    TestLine.last.open();
    link.endReconnect();
  }
});

it("connects anew when the stream is out of step, and understands the new line", () => {
  const hear = vi.fn();
  link.regMsg(NetMsg.SCTip, hear, link);
  play();
  TestLine.last.bring(new Uint8Array([1, 0x4e, 0x23, 0xff, 0, 0, 0]), frame("SCTip"));
  expect([lines(), hear.mock.calls.length]).toEqual([2, 0]);
  TestLine.last.open();
  TestLine.last.bring(frame("SCTip").slice(0, 6));
  link.finishLogin();
  TestLine.last.end();
  TestLine.last.open();
  TestLine.last.bring(frame("SCTip"));
  expect(hear).toHaveBeenCalledOnce();
});

it("leaves a kicked player out, whatever happens afterwards", async () => {
  play();
  link.kickRole("帳號在別處登錄!");
  link.reConnect();
  await pass(30_000);
  expect([lines(), TestLine.last.readyState]).toEqual([1, 3]);
  expect(offline()?.parts?.n1.text).toBe("帳號在別處登錄!");
});

it.each([
  ["ends during the game", play, () => TestLine.last.end()],
  ["breaks before there is a role", () => TestLine.last.open(), () => TestLine.last.fail()],
])("restores a line after the pause in which it %s", (_, start, lose) => {
  start();
  App.isPause = true;
  lose();
  expect(lines()).toBe(1);
  App.isPause = false;
  if (!link.isIOError) link.reConnect();
  expect(lines()).toBe(2);
});

it("leaves a server that can't be reached to the login screen, and no other screen without a line", async () => {
  const heard = vi.spyOn(NotificationMgr, "sendNotification");
  App.ViewMgr.openPanel("LoginMainView");
  TestLine.last.fail();
  await pass(30_000);
  expect(heard).toHaveBeenCalledWith("SOCKET_IO_ERROR");
  link.init("host", 7001);
  TestLine.last.open();
  TestLine.last.fail();
  expect([lines(), notice()]).toEqual([2, false]);

  link.init("host", 7001);
  TestLine.last.open();
  App.ViewMgr.closePanel("LoginMainView");
  TestLine.last.fail();
  expect([lines(), notice()]).toEqual([4, true]);
  heard.mockRestore();
});
