import { afterEach, beforeAll, beforeEach, expect, it, vi } from "vitest";
import { App } from "../../core/App";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { pass, startTrial } from "../../core/view/trial";
import { root } from "../../platform/kit/Root";
import { component, givePackage, node } from "../../platform/kit/testPackage";
import { reloadPage } from "../../platform/page/page";
import { codec } from "../codec";
import { type Message, type MsgName, msgNames, NetMsg, UNANSWERED } from "../NetMsg";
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
  /** All connections that were ever asked for; the last one is the current one. */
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
  await startTrial({ NetReConnectTip }, ["start", "Login"]);
});

beforeEach(() => {
  TestLine.all.length = 0;
  link = new NetManager();
  link.times.spread = 0;
  link.init("host", 7001);
});

afterEach(() => {
  link.leave();
  App.ViewMgr.closePanel("NetReConnectTip");
  App.ViewMgr.cleanAndShowScene();
  vi.mocked(reloadPage).mockClear();
});

/** Lets the player into the game and answers the first heartbeat. */
function play(): void {
  TestLine.last.open();
  link.finishLogin(true);
  TestLine.last.bring(frame("SCHeartBeat"));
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

it("sends a purchase once, until its answer, a new connection or a heartbeat some seconds later frees it", async () => {
  play();
  const buy = (goodsId: number) => link.sendOnce(NetMsg.CSBuyGoods, { goodsId, count: 1 });
  const clock = vi.spyOn(performance, "now").mockReturnValue(0);
  expect([buy(1), buy(1), buy(2), buy(2)]).toEqual([true, false, true, false]);
  TestLine.last.bring(frame("SCBuyGoods"));
  expect([buy(2), buy(1), buy(1)]).toEqual([false, true, false]);
  const want = () => link.sendOnce(NetMsg.CSWant, { wantedRoleId: "7" });
  expect([want(), want()]).toEqual([true, false]);
  TestLine.last.bring(frame("SCComMatch"));
  expect(want()).toBe(true);
  link.reConnect();
  expect(buy(3)).toBe(true);
  clock.mockReturnValue(5000);
  await pass(5000);
  const triesAfterHeartbeats = [1, 2, 3].map(() => {
    TestLine.last.bring(frame("SCHeartBeat"));
    const isFree = buy(3);
    link.reConnect();
    return isFree;
  });
  // The first heartbeat was sent before the purchase, and the last one right after the second purchase, when the server
  // may still be busy with it.
  expect(triesAfterHeartbeats).toEqual([false, true, false]);
  clock.mockRestore();
  TestLine.last.end();
  expect(buy(1)).toBe(false);
  await pass(20);
  play();
  // Without a pause, the second half of a double tap would buy another one.
  expect(root.isDeaf(root)).toBe(true);
  await pass(300);
  expect([root.isDeaf(root), buy(1)]).toEqual([false, true]);
});

it("hands over an answer with its request, also after one that was never answered", async () => {
  play();
  const clock = vi.spyOn(performance, "now").mockReturnValue(0);
  const take = (mail_type: number) => link.sendMsg(NetMsg.CSAllRece, { mail_type });
  const heard: object[] = [];
  link.regMsg(NetMsg.SCAllRece, (_, __, request) => heard.push(request), heard);
  take(1);
  take(2);
  expect(link.awaited(NetMsg.CSAllRece)).toEqual([{ mail_type: 1 }, { mail_type: 2 }]);
  TestLine.last.bring(frame("SCAllRece"), frame("SCAllRece"), frame("SCAllRece"));
  expect(heard.splice(0)).toEqual([{ mail_type: 1 }, { mail_type: 2 }, {}]);
  take(1);
  clock.mockReturnValue(5000);
  await pass(8000);
  TestLine.last.bring(frame("SCHeartBeat"));
  take(2);
  TestLine.last.bring(frame("SCAllRece"));
  expect(heard.splice(0)).toEqual([{ mail_type: 2 }]);
  take(1);
  TestLine.last.bring(frame("SCTip"));
  TestLine.last.bring(frame("SCHeartBeat"));
  take(2);
  TestLine.last.bring(frame("SCAllRece"));
  expect(heard).toEqual([{ mail_type: 2 }]);
  clock.mockRestore();
});

it("takes a tip without an answer for a refusal, once the server has had its time", async () => {
  play();
  const clock = vi.spyOn(performance, "now").mockReturnValue(0);
  const buy = () => link.sendOnce(NetMsg.CSBuyGoods, { goodsId: 1, count: 1 });
  const answers: object[] = [];
  link.regMsg(NetMsg.SCBuyGoods, (_, message, request) => answers.push({ ...message, request }), answers);
  buy();
  TestLine.last.bring(frame("SCTip"));
  clock.mockReturnValue(5000);
  TestLine.last.bring(frame("SCHeartBeat"));
  // The heartbeat was sent right after the purchase, so its late answer only shows a slow connection; the tip may be
  // about something else.
  expect([buy(), answers.length]).toEqual([false, 0]);
  await pass(5000);
  TestLine.last.bring(frame("SCHeartBeat"));
  expect(answers).toMatchObject([{ resultCode: UNANSWERED, request: { goodsId: 1 } }]);
  expect(buy()).toBe(true);
  // When a tip comes late, the server has had its time: the next heartbeat settles it.
  clock.mockReturnValue(10_000);
  TestLine.last.bring(frame("SCTip"));
  TestLine.last.bring(frame("SCHeartBeat"));
  expect(buy()).toBe(true);
  clock.mockRestore();
});

it("lets a newcomer ask again for what was never answered", async () => {
  TestLine.last.open();
  link.finishLogin(false);
  const clock = vi.spyOn(performance, "now").mockReturnValue(0);
  const create = () => link.sendOnce(NetMsg.CSCreateRole, { roleName: "梅" });
  create();
  await pass(1000);
  TestLine.last.bring(frame("SCHeartBeat"));
  clock.mockReturnValue(6000);
  expect(create()).toBe(false);
  TestLine.last.bring(frame("SCHeartBeat"));
  expect(create()).toBe(true);
  clock.mockRestore();
});

it("lets the heart beat every eight seconds", async () => {
  play();
  expect([...(TestLine.last.sent[0] ?? [])]).toEqual([1, 0x27, 0x11, 0, 0, 0, 0]);
  await pass(8000);
  TestLine.last.bring(frame("SCHeartBeat"));
  await pass(7900);
  expect(TestLine.last.names).toEqual(["CSHeartBeat", "CSHeartBeat"]);
});

it("asks with heartbeats after a silence, and keeps a connection that answers one of them", async () => {
  play();
  for (const hears of [true, true, false]) {
    link.sendMsg(NetMsg.CSClickBank, { clickCount: 1 });
    await pass(1000);
    for (let late = 0; late < 3; late++) await pass(1400);
    if (hears) TestLine.last.bring(frame("SCHeartBeat"));
    expect([lines(), link.state, notice()]).toEqual([1, "playing", false]);
  }
  await pass(1400);
  await pass(1400);
  expect([link.state, notice(), link.sendMsg(NetMsg.CSSilver, {})]).toEqual(["waiting", true, false]);
  await pass(20);
  expect([lines(), link.state]).toEqual([2, "connecting"]);
});

it("notices a server that it doesn't understand any more, whatever goes on arriving", async () => {
  play();
  const overlong = frame("SCTip");
  overlong[4] = 9;
  TestLine.last.bring(overlong);
  await pass(8000);
  for (let i = 0; i < 5; i++) {
    TestLine.last.bring(frame("SCHeartBeat"));
    await pass(1400);
  }
  expect(link.state).toBe("waiting");
});

/** Ways in which an attempt to restore the connection can fail, and how long each takes. */
const failures: Record<string, () => Promise<void>> = {
  "can't be had": async () => TestLine.last.fail(),
  "never opens": () => pass(8000),
  "breaks during the login": async () => {
    TestLine.last.open();
    TestLine.last.end();
  },
  "brings no answer to the login": async () => {
    TestLine.last.open();
    await pass(10_000);
  },
  "breaks right after the login": async () => {
    play();
    TestLine.last.end();
  },
};

it.each(Object.entries(failures))("leaves longer and longer pauses when a connection %s", async (_, fail) => {
  play();
  await pass(8000);
  TestLine.last.end();
  for (const [failed, pause] of [20, 8000, 16_000].entries()) {
    await pass(pause - 20);
    expect([lines(), notice(), offline()]).toEqual([1 + failed, true, null]);
    await pass(20);
    expect(lines()).toBe(2 + failed);
    await fail();
  }
  expect([link.state, notice(), offline()?.parts?.n1.text]).toEqual([
    "ended",
    false,
    "已掉線，請重新刷新遊戲",
  ]);
  await pass(60_000);
  expect(lines()).toBe(4);
  App.ViewMgr.cleanAndShowScene();
  expect(reloadPage).toHaveBeenCalledOnce();
});

const holds: Record<string, () => Promise<void>> = {
  "is quiet": () => pass(8000),
  "answers so late that a heartbeat asks first": async () => {
    for (let i = 0; i < 4; i++) {
      link.sendMsg(NetMsg.CSClickBank, { clickCount: 1 });
      await pass(1000);
      await pass(1000);
      TestLine.last.bring(frame("SCHeartBeat"));
    }
  },
};

it.each(Object.entries(holds))("keeps restoring a connection that %s before it breaks", async (_, hold) => {
  const restored = vi.fn();
  NotificationMgr.addNotification("LINE_RESTORED", restored, link);
  TestLine.last.open();
  link.finishLogin(false);
  for (const count of [2, 3, 4, 5, 6]) {
    await hold();
    TestLine.last.end();
    await pass(20);
    expect([lines(), offline()]).toEqual([count, null]);
    TestLine.last.open();
    link.finishLogin(count > 3);
    TestLine.last.bring(frame("SCHeartBeat"));
    // The game's screens first ask anew for what they show.
    link.sendMsg(NetMsg.CSGetItemList, {});
    link.finishReturn();
    await pass(100);
    await pass(100);
    expect([notice(), restored.mock.calls.length]).toEqual([count > 4, count - 2]);
    TestLine.last.bring(frame("SCGetItemList"));
    await pass(100);
    await pass(100);
    expect([notice(), restored.mock.calls.length]).toEqual([false, count - 1]);
  }
});

it("connects anew when the stream is out of step, and understands the new connection", async () => {
  const hear = vi.fn();
  link.regMsg(NetMsg.SCTip, hear, link);
  play();
  TestLine.last.bring(new Uint8Array([1, 0x4e, 0x23, 0xff, 0, 0, 0]), frame("SCTip"));
  await pass(20);
  expect([lines(), hear.mock.calls.length]).toEqual([2, 0]);
  play();
  TestLine.last.bring(frame("SCTip").slice(0, 6));
  TestLine.last.end();
  await pass(8000);
  TestLine.last.open();
  TestLine.last.bring(frame("SCTip"));
  expect(hear).toHaveBeenCalledOnce();
});

it("never lets a player back in who was put out", async () => {
  play();
  link.showNetOfflineView("帳號在別處登錄!");
  link.reConnect();
  await pass(30_000);
  expect([lines(), TestLine.last.readyState]).toEqual([1, 3]);
  expect(offline()?.parts?.n1.text).toBe("帳號在別處登錄!");
});

it("tests the connection when the player returns, and then doesn't wait any longer for a new one", async () => {
  play();
  // The player leaves again before the heartbeat is answered, so its answer would tell an old time.
  for (let i = 0; i < 2; i++) link.reConnect();
  expect(TestLine.last.names).toEqual(["CSHeartBeat", "CSHeartBeat", "CSHeartBeat"]);
  TestLine.last.readyState = 3;
  await pass(1400);
  expect(link.state).toBe("waiting");
  for (let returns = 1; returns < 6; returns++) {
    for (let i = 0; i < 2; i++) link.reConnect();
    expect([lines(), link.state]).toEqual([1 + 2 * returns, "connecting"]);
    TestLine.last.fail();
  }
});

it("gives up a silent connection, however often the player looks in", async () => {
  play();
  for (let i = 0; i < 12; i++) {
    link.reConnect();
    await pass(1000);
  }
  expect(lines()).toBeGreaterThan(1);
});

it("lets the title screen offer to enter again, and repeats only a login that was cut off", async () => {
  const heard = vi.spyOn(NotificationMgr, "sendNotification");
  const offered = () =>
    heard.mock.calls.filter(([name]) => name === "SOCKET_IO_ERROR").map(([, body]) => body);
  TestLine.last.fail();
  link.init("host", 7001);
  TestLine.last.open();
  await pass(10_000);
  expect([offered(), lines(), link.state, notice()]).toEqual([[false, true], 2, "idle", false]);

  link.init("host", 7001);
  TestLine.last.open();
  TestLine.last.end();
  expect(notice()).toBe(true);
  await pass(20);
  TestLine.last.fail();
  expect([offered().length, lines(), link.state, notice()]).toEqual([3, 4, "idle", false]);
  heard.mockRestore();
});

it("reloads the client when a player who was in the game leaves the account", () => {
  link.leave();
  expect(reloadPage).not.toHaveBeenCalled();
  link.init("host", 7001);
  play();
  link.leave();
  expect(TestLine.last.readyState).toBe(3);
  expect(reloadPage).toHaveBeenCalledOnce();
});
