import { expect, it } from "vitest";
import { App } from "../App";
import { addClasses } from "../registry/classes";
import { modules } from "../registry/modules";
import { BaseController } from "./BaseController";
import { BaseModel } from "./BaseModel";
import { ControllerMgr } from "./ControllerMgr";
import { CtrlConst } from "./CtrlConst";
import { Mgr } from "./Mgr";

const heard: string[] = [];

class RankModel extends BaseModel<RankCtrl> {}

class RankCtrl extends BaseController<RankModel> {
  constructor() {
    super();
    new RankModel(this);
  }
  protected regNotification(): void {
    heard.push(`RankCtrl made, model ${this.model}`);
  }
  handleMsg(id: number): void {
    heard.push(`RankCtrl ${id}`);
  }
}

class MarryCtrl extends BaseController {
  protected regNotification(): void {}
  handleMsg(id: number): void {
    heard.push(`MarryCtrl ${id}`);
  }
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
  const names = [...new Set(modules.flatMap((row) => row.msgs))];
  const msgIds = Object.fromEntries(names.map((name, index) => [name, index + 1]));
  Mgr.start(msgIds);
  Mgr.start(msgIds);

  expect(Link.handlers).toHaveLength(374);
  Link.receive(msgIds.SCGetRankMessage ?? 0);
  expect(heard).toEqual([
    "RankCtrl made, model undefined",
    `MarryCtrl ${msgIds.SCGetRankMessage}`,
    `RankCtrl ${msgIds.SCGetRankMessage}`,
  ]);
  const found = Object.values(CtrlConst).filter(
    (id) => typeof id === "number" && App.ControllerMgr.getCtr(id),
  );
  expect(found).toHaveLength(50);
  expect(App.ControllerMgr.getCtr(CtrlConst.EquipCtrl)).toBeNull();
  expect(App.ControllerMgr.getCtr(CtrlConst.RankCtrl)).toHaveProperty("model", expect.any(RankModel));
});
