import { beforeEach, expect, it, vi } from "vitest";
import { App } from "../../core/App";
import { CtrlConst } from "../../core/module/CtrlConst";
import { setApp } from "../../core/trial";
import { CChapterBasic, CChapterCarriage, CChapterEvent, CChapterMap, CPublic } from "../../data/tables";
import { type Message, type MsgName, NetMsg } from "../../net/NetMsg";
import { proto } from "../../net/proto";
import { Component } from "../../platform/kit/Component";
import { tradeCost, vehicleFor } from "./chapterRules";
import { nextStep, type Situation } from "./nextStep";
import { PassCtrl } from "./PassCtrl";
import { TaskStripGuest } from "./TaskStripGuest";

let ctrl: PassCtrl;
let sent: [id: number, message: object][];

beforeEach(() => {
  CPublic.hash.put(111, { id: 111, value: "10000,20000,30000,40000,50000" } as never, true);
  CPublic.hash.put(136, { id: 136, value: "2" } as never, true);
  const chapter = { id: 1, city_id: 1, node: 2, cost: 1000, earn: 100, consume_ratio: "10000,12500" };
  CChapterBasic.hash.put(1, chapter as never, true);
  CChapterBasic.hash.put(2, { ...chapter, id: 2, city_id: 2 } as never, true);
  for (const id of [1, 2]) CChapterMap.hash.put(id, { id, type: id } as never, true);
  const [coach, saver, boat] = [
    { id: 1, order: 1, type: 1, attribute: "[]" },
    { id: 2, order: 2, type: 1, attribute: "[[2,100],[1,2000]]" },
    { id: 3, order: 3, type: 2, attribute: "[]" },
  ];
  for (const row of [coach, saver, boat]) CChapterCarriage.hash.put(row.id, row as never, true);
  CChapterEvent.hash.put(1, { id: 1, type: 1 } as never, true);

  sent = [];
  const sendMsg = (id: number, message: object) => sent.push([id, message]);
  const getCtr = (id: number) => (id === CtrlConst.PassCtrl ? ctrl : null);
  const SysOpenMgr = { checkIsOpen: () => ({ val: true }) };
  const ViewMgr = { isShow: () => true, bringPanel() {}, closePanel() {} };
  setApp({
    ControllerMgr: { getCtr },
    NetManager: { sendMsg, sendOnce: sendMsg, isAwaited: () => false },
    SysOpenMgr,
    ViewMgr,
  });
  ctrl = new PassCtrl();
  tell("SCStageMsg", { chapterId: 1, sectionId: 1, nodeId: 1, dgId: [], dgCount: [] });
});

function tell<Name extends MsgName>(name: Name, message: Partial<Message<Name>>): void {
  ctrl.handleMsg(NetMsg[name], { ...new proto[name as "SCStageMsg"](), ...message });
}

it("a trade loses less silver the stronger the heroes are, and the carriage saves some", () => {
  const at = (power: number, carriage = 0, nodeId = 1) =>
    tradeCost({ chapterId: 1, sectionId: 1, nodeId }, power, carriage);
  expect([at(0), at(125), at(9999), at(9999, 0, 2), at(1, 2)]).toEqual([1000, 800, 500, 625, 800]);
  expect(
    [vehicleFor(1, 0), vehicleFor(1, 2), vehicleFor(1, 3), vehicleFor(2, 2)].map((row) => row?.id),
  ).toEqual([1, 2, 1, 3]);
});

const road: Situation = {
  section: 2,
  enemyPoints: 0,
  events: 0,
  mostEvents: 2,
  silver: 10,
  cost: 10,
  heroes: [
    { id: 7, left: 0 },
    { id: 8, left: 1 },
  ],
  inspire: { isOpen: true, used: 0, most: 3, items: 5, price: 2, budget: 1 },
};
const boss = { ...road, section: 6, enemyPoints: 9 };
const spent = { ...boss, heroes: [] };
const inspire = (change: Partial<Situation["inspire"]>) => ({
  ...spent,
  inspire: { ...spent.inspire, ...change },
});

it.each<[string, Situation, string]>([
  ["trades", road, "trade"],
  ["clears the way first", { ...road, enemyPoints: 1, silver: 0 }, "attack 0"],
  ["needs room for events", { ...road, events: 2 }, "stop events"],
  ["needs silver", { ...road, silver: 9 }, "stop silver"],
  ["sends a hero who can still fight", boss, "attack 8"],
  ["inspires when all have fought", spent, "inspire"],
  ["ends with the boss", { ...boss, enemyPoints: 0 }, "stop beaten"],
  ["ends without inspiration", inspire({ isOpen: false }), "stop heroes"],
  ["ends when no more inspires are allowed", inspire({ used: 3 }), "stop inspires"],
  ["gathers the heroes anew once its own inspires are spent", inspire({ budget: 0, used: 3 }), "stop budget"],
  ["ends when the items are used up", inspire({ items: 1 }), "stop items"],
])("a run %s", (_, situation, expected) => {
  const step = nextStep(situation);
  const more = step.act === "attack" ? ` ${step.heroId}` : step.act === "stop" ? ` ${step.why}` : "";
  expect(step.act + more).toBe(expected);
});

it("counts the attacks of each hero, and begins at zero again after a reset", () => {
  ctrl.model.SC_AttackEnemy({ dgId: 7, enemy_hit_point: 5 } as never);
  ctrl.model.SC_AttackEnemy({ dgId: 7, enemy_hit_point: 5 } as never);
  expect(ctrl.model.getBattleCount(7)).toBe(2);
  tell("SCResetAlreadySelectDg", { resultCode: 1, hit_point: 9, total_hit_point: 9 });
  expect([ctrl.model.getBattleCount(7), ctrl.model.enemyPoints]).toEqual([0, 9]);
});

it("shows a victory even if the answer to the last blow was lost, and each one only once", () => {
  const bringPanel = vi.spyOn(App.ViewMgr, "bringPanel");
  const atBoss = { sectionId: 6, enemy_id: 9, enemy_hit_point: 5 };
  tell("SCStageMsg", { chapterId: 1, ...atBoss });
  tell("SCStageMsg", { chapterId: 2, sectionId: 1 });
  expect(bringPanel.mock.calls).toEqual([["PassVictoryPanel", [[]]]]);
  tell("SCStageMsg", { chapterId: 2, ...atBoss });
  tell("SCAttackEnemy", { resultcoude: 1, dgId: 7, enemy_hit_point: 0 });
  tell("SCStageMsg", { chapterId: 3, sectionId: 1 });
  expect(bringPanel).toHaveBeenCalledTimes(2);
});

it("a run counts each inspire once, whether its answer is lost or comes after the record", () => {
  ctrl.model.startRun(3);
  tell("SCStageMsg", { chapterId: 1, sectionId: 6, itemNumberOfCuts: 1 });
  tell("SCStageMsg", { chapterId: 1, sectionId: 6, itemNumberOfCuts: 1 });
  expect(ctrl.model.getSpireData()).toEqual([2]);
  App.NetManager.isAwaited = (id) => id === NetMsg.CSCutBossHitPoint;
  tell("SCStageMsg", { chapterId: 1, sectionId: 6, itemNumberOfCuts: 2 });
  tell("SCCutBossHitPoint", { resultcoude: 1, bossHitPoint: 5 });
  expect(ctrl.model.getSpireData()).toEqual([1]);
});

it("settles events one after the other, each by its place in the list by then; people who were chosen stay with their event", () => {
  const pendingEvents = [1, 2, 3].map((timeStamp) => ({ id: 1, timeStamp }));
  tell("SCPendingEventList", { pendingEvents } as never);
  const [first, , third] = ctrl.model.eventAry;
  if (!first || !third) throw new Error("the events are missing");
  ctrl.model.setTempAppointAry(third, [{ id: 2001, type: 1 }]);
  for (const event of [first, third, third]) ctrl.CS_ProcessPendingEvent(event, 0);
  const positions = () =>
    sent.map(([, message]) => (message as { pendingEventIndex: number }).pendingEventIndex);
  expect(positions()).toEqual([0]);
  tell("SCProcessPendingEvent", { resultcoude: 1, pendingEventIndex: 0 });
  expect(positions()).toEqual([0, 1]);
  // After the connection was lost, the server sends the list again.
  tell("SCPendingEventList", {
    pendingEvents: pendingEvents.slice(1).map((event) => ({ ...event })),
  } as never);
  expect(ctrl.model.eventAry.map((event) => ctrl.model.getTempAppointAry(event).length)).toEqual([0, 1]);
});

it("puts the task strip back above the lower edge of a screen that has changed its height", () => {
  const [screen, road, mainTask] = [new Component(), new Component(), new Component()];
  App.mainTask = mainTask as never;
  screen.addChild(mainTask);
  screen.setSize(750, 1624);
  mainTask.setXY(13, 1400);
  const guest = new TaskStripGuest(road);
  guest.take();
  screen.setSize(750, 1000);
  guest.giveBack();
  expect([mainTask.parent, mainTask.x, mainTask.y]).toEqual([screen, 13, 776]);
});
