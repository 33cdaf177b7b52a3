import { beforeAll, beforeEach, expect, it, vi } from "vitest";
import { App } from "../../core/App";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { setApp } from "../../core/trial";
import { CGuide, CTask, CTaskGuide, CTaskGuideStep } from "../../data/tables";
import { frames } from "../../platform/time/Frames";
import { StoryUtils } from "../story/StoryUtils";
import { TaskUtil } from "../tasks/TaskUtil";
import { checkGuide } from "./checkGuide";
import { GuideCommonMgr } from "./GuideCommonMgr";
import type { Step } from "./GuideEngine";
import { GuideMgr } from "./GuideMgr";
import { tipPlace } from "./GuideTip";

const TASK = 7;
const ESTATE = 1;
const step = (id: number, viewName: string, more: object = {}) => [
  CTaskGuideStep,
  { id, viewName, viewName2: "0", isList: "0", comName: "btn", voice: "0", buildId: 0, storyId: 0, ...more },
];
const guide = (id: number, steps: number[], more: object = {}) => [
  CTaskGuide,
  { id, guideGroup: id, sceneIndex: ESTATE, step: JSON.stringify(steps), condition: `[1,${TASK}]`, ...more },
];
const rows = [
  step(1, "Shop"),
  step(2, "Counter"),
  step(3, "Shop", { buildId: 1 }),
  step(4, "Shop", { storyId: 50 }),
  guide(1, [1, 2]),
  guide(2, [3], { isLoop: 1 }),
  guide(3, [4, 1]),
  guide(4, [1], { isLoop: 1 }),
  guide(5, [1, 2], { isLoop: 1 }),
  [CGuide, { id: 1, guideGroup: 1, sceneIndex: ESTATE, step: "[1,2]" }],
  [CTask, { id: TASK, recordGuide: 1, condition: 102, param: "[3,5]" }],
] as unknown as [typeof CTask, { id: number }][];

/** What the player sees, and what the guide has done. */
const world = { shown: new Set<string>(), tab: ESTATE, isDone: false, isInfoUp: false };
const pointed: (number | undefined)[] = [];
const recorded: unknown[] = [];

beforeAll(() => {
  for (const [table, row] of rows) table.hash.put(row.id, row as never, true);
  const layer = { children: [] };
  setApp({
    roleData: { openingAni: 1, lvl: 1 },
    mainDownView: { isConIndex: (tab: number) => tab === world.tab } as object,
    LayerMgr: { topLayer: layer, viewTopLayer: layer, ViewLayer: layer },
    NetManager: { sendMsg: (_: number, { id }: { id: number }) => recorded.push(id) },
    ViewMgr: {
      isShowAndVisible: (name: string) => world.shown.has(name),
      isInitializedView: () => true,
      viewClzObj: (name: string) =>
        name === "BuildInfoView" ? ({ isTweenEnd: world.isInfoUp } as object) : null,
      bringPanel: (_: string, [{ id }]: [Step]) => {
        pointed.push(id);
        world.shown.add("GuideView");
      },
      closePanel: (name: string) => world.shown.delete(name),
    },
  });
  App.provide({ GuideMgr, GuideCommonMgr });
  vi.spyOn(TaskUtil, "checkMainTask").mockImplementation(() => world.isDone);
  vi.spyOn(TaskUtil, "currTaskCfg").mockReturnValue({ id: TASK } as CTask);
});

beforeEach(() => {
  App.GuideMgr.cleanGuide();
  App.GuideCommonMgr.cleanGuide();
  App.GuideMgr.recordTaskIdArr = [];
  Object.assign(world, { shown: new Set(["Shop"]), tab: ESTATE, isDone: false, isInfoUp: false });
  pointed.length = recorded.length = 0;
});

const see = (...views: string[]) => {
  world.shown = new Set(views);
  NotificationMgr.sendNotification("CHECK_GUIDE_STATUS", views[0] ?? "");
  frames.advance(1000);
};
const touch = () => {
  App.GuideMgr.doNextStep();
  frames.advance(1000);
};

it("shows a step once its view shows on its tab, and records the task at the end", () => {
  App.GuideMgr.activateGuideID(1, TASK);
  frames.advance(1000);
  touch();
  expect(pointed).toEqual([1]);
  world.tab = 0;
  see("Counter");
  expect(pointed).toEqual([1]);
  world.tab = ESTATE;
  see("Counter");
  expect(pointed).toEqual([1, 2]);
  touch();
  expect([App.GuideMgr.currGuideCfg, recorded]).toEqual([null, [TASK]]);
});

it("waits for the finger that is down, but not for a thumb that rests there", () => {
  const { touches } = App.stage;
  touches.begin(1, 0, 0);
  App.GuideMgr.activateGuideID(1, TASK);
  frames.advance(4000);
  expect(pointed).toEqual([]);
  frames.advance(1000);
  touches.begin(2, 0, 0);
  touches.end(2, 0, 0);
  frames.advance(100);
  expect(pointed).toEqual([1]);
  touches.cancelAll();
});

it("keeps silent only as long as the opening play is still to be seen", () => {
  const shown = [-1, 0, 1].map((openingAni) => {
    Object.assign(App.roleData, { openingAni });
    App.GuideMgr.activateGuideID(1, TASK);
    see("Shop");
    return pointed.splice(0);
  });
  expect(shown).toEqual([[], [1], [1]]);
});

it("catches up with a player who is ahead", () => {
  App.GuideMgr.activateGuideID(1, TASK);
  const engine = App.GuideMgr as unknown as { getTopWindow(): object };
  vi.spyOn(engine, "getTopWindow").mockReturnValueOnce({ clsName: "Counter" });
  see("Counter");
  expect(pointed).toEqual([2]);
});

it("goes on with an endless guide until the task is done, and rests while there is nothing to show", () => {
  App.GuideMgr.activateGuideID(4, TASK);
  frames.advance(1000);
  world.shown.delete("GuideView");
  touch();
  expect(pointed).toEqual([1, 1]);
  world.isInfoUp = true;
  App.GuideMgr.cleanGuide();
  App.GuideMgr.activateGuideID(2, TASK);
  frames.advance(1000);
  expect([pointed, App.GuideMgr.currStepCfg?.id]).toEqual([[1, 1], 3]);
  world.isDone = true;
  NotificationMgr.sendNotification("UPDATE_TASK");
  expect([App.GuideMgr.currGuideCfg, recorded]).toEqual([null, [TASK]]);
});

it("ends in a shop whose workers don't count for the task", () => {
  App.GuideMgr.activateGuideID(4, TASK);
  App.GuideMgr.onShop(3);
  expect(App.GuideMgr.currStepCfg?.id).toBe(1);
  App.GuideMgr.onShop(1);
  expect(App.GuideMgr.currStepCfg).toBeNull();
});

it("an endless guide points at whichever of its steps the player has before him", () => {
  App.GuideMgr.activateGuideID(5, TASK);
  for (const view of ["Shop", "Counter", "Street", "Shop"]) see(view);
  expect(pointed).toEqual([1, 2, 1]);
  world.isDone = true;
  see("Counter");
  expect([pointed.length, App.GuideMgr.currGuideCfg]).toEqual([3, null]);
});

it.each([
  ["talks", 11, { powerCount: 1 }, { powerCount: 0 }],
  ["journeys", 12, { cur_spirit: 1 }, { cur_spirit: 0 }],
])("doesn't lead a player without spirit to %s", (_, kind, fresh, tired) => {
  const isOver = [fresh, tired].map((model) => {
    setApp({ ControllerMgr: { getCtr: () => ({ model }) } });
    return checkGuide({ condition: `[${kind},${TASK}]` } as never);
  });
  expect(isOver).toEqual([false, true]);
});

it("tells each dialogue once", () => {
  const told = vi.spyOn(StoryUtils, "openStory").mockImplementation(() => {});
  App.GuideMgr.activateGuideID(3, TASK);
  NotificationMgr.sendNotification("STORY_PLAYOVER", [50, "task_story"] as never);
  frames.advance(1000);
  expect([told.mock.calls, pointed]).toEqual([[[50, "guide"]], []]);
  NotificationMgr.sendNotification("STORY_PLAYOVER", [50, "guide"] as never);
  frames.advance(1000);
  expect(pointed).toEqual([1]);
  App.GuideMgr.cleanGuide();
  App.GuideMgr.activateGuideID(3, TASK);
  frames.advance(1000);
  expect([told.mock.calls.length, pointed]).toEqual([1, [1, 1]]);
});

it("ends the guide of a feature when the player touches something else, but not that of a task", () => {
  const touchElsewhere = () => {
    App.GuideCommonMgr.completeGuide();
    frames.advance(1000);
  };
  setApp({ guideView: { isPointing: true } });
  App.GuideMgr.activateGuideID(1, TASK);
  frames.advance(1000);
  touchElsewhere();
  expect(App.GuideMgr.currStepCfg?.id).toBe(1);
  App.GuideCommonMgr.activateGuideID(1);
  frames.advance(1000);
  App.GuideCommonMgr.completeGuide();
  App.GuideCommonMgr.cleanClcikCompleteTick();
  frames.advance(1000);
  expect(App.GuideCommonMgr.currStepCfg?.id).toBe(1);
  touchElsewhere();
  expect(App.GuideCommonMgr.currStepCfg).toBeNull();
});

const screen = { width: 750, height: 1334 };
const tip = { width: 400, height: 180 };
it.each([
  [1, { x: 500, y: 600 }, { x: 100, y: 420 }],
  [1, { x: 0, y: 0 }, { x: 0, y: 0 }],
  [2, { x: 500, y: 1200 }, { x: 100, y: 1154 }],
  [3, { x: 100, y: 600 }, { x: 200, y: 420 }],
  [4, { x: 700, y: 1300 }, { x: 350, y: 1154 }],
])("puts the note at side %i of its target, on the screen", (side, corner, place) => {
  expect(tipPlace(side, { ...corner, width: 100, height: 100 }, tip, screen)).toEqual(place);
});
