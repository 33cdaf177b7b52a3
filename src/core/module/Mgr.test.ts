import { expect, it, vi } from "vitest";
import { type Message, type MsgName, NetMsg, UNANSWERED } from "../../net/NetMsg";
import { proto } from "../../net/proto";
import { App } from "../App";
import { NotificationMgr } from "../notice/NotificationMgr";
import { addClasses } from "../registry/classes";
import { BaseController } from "./BaseController";
import { BaseModel } from "./BaseModel";
import { ControllerMgr } from "./ControllerMgr";
import { CtrlConst } from "./CtrlConst";
import { Mgr } from "./Mgr";
import type { Messages } from "./messages";

const heard: string[] = [];

class RankModel extends BaseModel {}

class RankCtrl extends BaseController {
  override readonly model = new RankModel();

  override readonly messages: Messages = { SCGetRankMessage: () => heard.push("RankCtrl") };

  protected override regNotification(): void {
    heard.push(`RankCtrl made, model ${this.model}`);
  }
}

class MarryCtrl extends BaseController {
  override readonly messages: Messages = { SCGetRankMessage: () => heard.push("MarryCtrl") };
}

class Link {
  static readonly handlers: [id: number, callback: (id: number, body: object) => void, target: object][] = [];
  static getInstance() {
    return Link;
  }
  static sendMsg(): void {}
  static regMsg(...handler: (typeof Link.handlers)[number]): void {
    Link.handlers.push(handler);
  }
  static receive(msg: number): void {
    for (const [id, callback, target] of Link.handlers) if (id === msg) callback.call(target, id, {});
  }
}

it("starts all features, written or not, and hands them their messages in order", () => {
  App.provide({ ControllerMgr, NetManager: Link as never });
  addClasses({ RankCtrl, MarryCtrl });
  Mgr.start();
  Mgr.start();

  Link.receive(NetMsg.SCGetRankMessage);
  expect(heard).toEqual(["RankCtrl made, model undefined", "MarryCtrl", "RankCtrl"]);
  const ids = Object.values(CtrlConst).filter((id) => typeof id === "number");
  expect(ids.filter((id) => !App.ControllerMgr.getCtr(id))).toEqual([CtrlConst.EquipCtrl]);
  expect(App.ControllerMgr.getCtr(CtrlConst.RankCtrl)).toHaveProperty("model", expect.any(RankModel));
});

it("does all that a row of `messages` says about an answer, but nothing of it after a refusal", () => {
  const log: unknown[] = [];
  const note = (what: string) => (of: unknown) => log.push([what, of]);
  Object.assign(App, {
    TipsMgr: { ErrorInfo: note("tip") },
    ViewMgr: { bringPanel: note("open"), closePanel: note("close") },
  });
  vi.spyOn(NotificationMgr, "sendNotification").mockImplementation(note("tell"));
  class MailCtrl extends BaseController {
    override readonly messages: Messages = {
      SCRece: {
        done: ({ id }) => log.push(id),
        says: "taken",
        tells: ["Mail_Update_Info", "UPDATE_ITEM"],
        closes: "MailDetailsPanel",
        opens: "MailMain",
        refused: "too late",
      },
      SCDelMail: ({ id }) => log.push(id),
      SCTip: { always: ({ resultCode }) => log.push(resultCode) },
      SCReadLetter: { refused: ({ result }) => log.push(result) },
    };
  }
  const mails = new MailCtrl();
  const bring = <Name extends MsgName>(name: Name, fields: Partial<Message<Name>>) => {
    log.length = 0;
    mails.handleMsg(NetMsg[name], Object.assign(new proto[name](), fields));
    return [...log];
  };
  expect(bring("SCRece", { resultCode: 1, id: "7" })).toEqual([
    "7",
    ["tip", "taken"],
    ["tell", "Mail_Update_Info"],
    ["tell", "UPDATE_ITEM"],
    ["close", "MailDetailsPanel"],
    ["open", "MailMain"],
  ]);
  expect(bring("SCRece", { resultCode: 2, id: "7" })).toEqual([["tip", "too late"]]);
  expect(bring("SCRece", { resultCode: UNANSWERED })).toEqual([]);
  expect(bring("SCDelMail", { resultCode: 1, id: "8" })).toEqual(["8"]);
  expect(bring("SCDelMail", { resultCode: 0, id: "8" })).toEqual([]);
  expect(bring("SCTip", { resultCode: 20 })).toEqual([20]);
  expect(bring("SCReadLetter", { result: 3 })).toEqual([3]);
  expect(bring("SCNewMail", {})).toEqual([]);
});
