import { beforeEach, expect, it, vi } from "vitest";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { addClasses } from "../../core/registry/classes";
import { setApp } from "../../core/trial";
import { NetMsg } from "../../net/NetMsg";
import { Component } from "../../platform/kit/Component";
import { frames } from "../../platform/time/Frames";
import { timers } from "../../platform/time/Timers";
import { EsystemType } from "../open/EsystemType";
import { hangBadge, tellNews } from "./news";
import { RedPointCtrl } from "./RedPointCtrl";
import { RedPointUtil } from "./RedPointUtil";

const { Guild, Castle, TRAVEL, PUPIL, Hunting, ACHIEVEMENT, PRISON } = EsystemType;

const ctrl = new RedPointCtrl();
const closed = new Set<number>();
let sent: [id: number, message: object][];
let told: unknown[];

beforeEach(() => {
  sent = [];
  told = [];
  ctrl.model.red_point_dict.clear();
  setApp({
    ControllerMgr: { getCtr: () => ctrl },
    NetManager: { sendMsg: (...message: (typeof sent)[number]) => sent.push(message) },
    SysOpenMgr: { checkIsOpen: (id: number) => ({ val: !closed.has(id) }) },
  });
  vi.spyOn(ctrl, "sendNotification").mockImplementation((_name, body) => told.push(body));
});

it("asks for each open feature once, and again when the main screen does; for some again and again", () => {
  const all = RedPointUtil.reqIdAry();
  const asked = () =>
    sent.splice(0).flatMap(([, message]) => (message as { module_array: number[] }).module_array);
  const wait = () => frames.advance(10_000);
  const fixed = [PRISON, ACHIEVEMENT, Hunting, PUPIL, TRAVEL, Guild];

  closed.add(Guild);
  ctrl.askAll();
  const first = asked();
  expect(first).toEqual(all.slice(-20).reverse());
  wait();
  expect(asked()).toEqual([PRISON, ACHIEVEMENT, ...all.slice(1, -20).reverse()]);
  closed.delete(Guild);
  wait();
  expect(asked()).toEqual(fixed);

  ctrl.askAll();
  expect(asked()).toEqual(first);
  for (const id of all) closed.add(id);
  wait();
  expect(sent).toEqual([]);
  timers.stop(Reflect.get(ctrl, "poll"), ctrl);
});

it("adds badges from a poll; only the check of a feature takes one off", () => {
  const { Model } = RedPointUtil;
  const list = (...redDotList: object[]) => ctrl.handleMsg(NetMsg.SCRedDotList, { redDotList });
  const check = (module: number, open: number, subModule: number[] = []) =>
    ctrl.handleMsg(NetMsg.SCCheckModuleRedDot, { module, open, subModule });
  const castle = { module: Castle, subModule: [] };

  list({ module: Hunting, subModule: [3, 4] }, castle, castle);
  expect(sent.map(([id]) => id)).toEqual([NetMsg.CSgetCastleInfo]);
  list();
  expect([Model.getRedPointFlag(Castle), Model.getRPModuleFlag(Castle, 0)]).toEqual([true, false]);
  expect(Model.getRPModuleFlag(Hunting, 4)).toBe(true);

  check(Guild, 0);
  check(Guild, 1, [2]);
  check(Castle, 0);
  check(Hunting, 7);
  expect([...Model.red_point_dict.keys()]).toEqual([Hunting, Guild]);
  expect(told).toEqual([[Hunting, Castle, Castle], [], [Guild], [Castle], [Hunting]]);
});

it("when all are asked for again, some badges are checked with each poll, but none that a poll has named", () => {
  const checksAfter = (ms: number) => {
    frames.advance(ms);
    return sent
      .splice(0)
      .flatMap(([id, message]) => (id === NetMsg.CSCheckModuleRedDot ? Object.values(message) : []));
  };
  const lit = [Hunting, Guild, Castle, PRISON, TRAVEL].map((module) => ({ module, subModule: [] }));
  ctrl.model.updateRedPoint(lit);
  ctrl.askAll();
  expect(checksAfter(0)).toEqual([]);
  ctrl.handleMsg(NetMsg.SCRedDotList, { redDotList: [{ module: Guild, subModule: [] }] });
  expect([checksAfter(10_000), checksAfter(10_000)]).toEqual([[Hunting, Castle, PRISON], [TRAVEL]]);
  timers.stop(Reflect.get(ctrl, "poll"), ctrl);
});

it("asks whether a feature's badge stays on once the player leaves its screen", () => {
  const open = new Set(["GuildMainView"]);
  setApp({ ViewMgr: { isShow: (name: string) => open.has(name) } });
  addClasses({
    GuildMainView: class GuildMainView {
      static readonly FuncId = Guild;
    },
    GuildLogView: class GuildLogView {},
  });
  const change = (name: string) => {
    NotificationMgr.sendNotification("CHECK_GUIDE_STATUS", name);
    return sent.splice(0);
  };
  ctrl.model.updateRedPoint([{ module: Guild, subModule: [] }]);
  expect([change("GuildMainView"), change("GuildLogView")]).toEqual([[], []]);
  open.clear();
  expect(change("GuildMainView")).toEqual([[NetMsg.CSCheckModuleRedDot, { module: Guild }]]);
  ctrl.model.removeRedPoint(Guild);
  expect(change("GuildMainView")).toEqual([]);
});

it("takes the badge off a place that the player has seen", () => {
  ctrl.model.updateRedPoint([{ module: Hunting, subModule: [3, 4] }]);
  expect([3, 3].map((sub) => RedPointUtil.handRemovePoint(Hunting, sub))).toEqual([true, false]);
  expect(RedPointUtil.handRemovePoint(Guild, 3)).toBe(false);
  expect(ctrl.model.getRedInfoBySysId(Hunting)?.subModule).toEqual([4]);
  expect(told).toEqual([[Hunting]]);
});

it("shows a feature's badge on every host, and tests each feature once a frame", () => {
  const host = (): { component: Component; isOn: () => boolean | undefined } => {
    const component = new Component();
    const badge = component.addChild(new Component());
    badge.name = "redPoint";
    return { component, isOn: () => badge.visible };
  };
  const [tab, entry, place] = [host(), host(), host()];
  let unread = 0;
  const test = vi.fn(() => unread > 0);
  tellNews(EsystemType.Mail, { test, changedBy: ["Mail_Update_Info"] });
  hangBadge(tab.component, [Guild, EsystemType.Mail]);
  hangBadge(entry.component, EsystemType.Mail);
  hangBadge(place.component, () => unread > 1);
  const shown = () => [tab, entry, place].map(({ isOn }) => isOn());

  frames.advance(16);
  expect([shown(), test.mock.calls.length]).toEqual([[false, false, false], 1]);
  unread = 1;
  for (let i = 0; i < 5; i++) NotificationMgr.sendNotification("Mail_Update_Info");
  frames.advance(16);
  expect([shown(), test.mock.calls.length]).toEqual([[true, true, false], 2]);

  hangBadge(entry.component, Guild);
  place.component.dispose();
  frames.advance(16);
  expect(shown().slice(0, 2)).toEqual([true, false]);
});
