import { afterEach, beforeAll, expect, it, vi } from "vitest";
import { App } from "../../core/App";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { surround } from "../../core/trial";
import { startTrial } from "../../core/view/trial";
import { CTaskGuideStep } from "../../data/tables";
import type { Build } from "../../estate/Build";
import { DirLineDisplay } from "../../estate/DirLineDisplay";
import { Component } from "../../platform/kit/Component";
import { ScrollView } from "../../platform/kit/list/ScrollView";
import { stage } from "../../platform/stage/Stage";
import { frames } from "../../platform/time/Frames";
import { stopTweens, tween } from "../../platform/time/Tween";
import { useScreens } from "../../ui/widgets/trial";
import { BuildUtils } from "../buildings/BuildUtils";
import type { Step } from "./GuideEngine";
import { GuideView } from "./GuideView";

const step = (id: number, comName: string) =>
  ({ id, viewName: "ShopMain", viewName2: "0", isList: "0", comName, desc: "0" }) as Step;
const [OPEN, PAY] = [step(1, "btn_open"), step(2, "btn_pay")];
const engine = { currStepCfg: OPEN, doNextStep: vi.fn(), cleanGuide: vi.fn() };
const shop = new ScrollView();

beforeAll(async () => {
  await startTrial({}, []);
  await useScreens("Guide");
  for (const { comName } of [OPEN, PAY]) shop.addChild(Object.assign(new Component(), { name: comName }));
  surround({
    roleData: { lvl: 1 },
    GuideMgr: engine,
    GuideCommonMgr: { cleanClcikCompleteTick() {} },
  });
  vi.spyOn(App.ViewMgr, "getView").mockReturnValue(shop as never);
});

afterEach(() => App.guideView?.hide());

const touch = ({ comName }: Step) => shop.getChild<Component>(comName)?.emit("touchBegin", {} as never);

it("a tap that comes late doesn't count for the next step", () => {
  const view = GuideView.make();
  view.extraParams = [OPEN];
  view.initData();
  // The step was done without a tap, and the next one waits until its button rests.
  engine.currStepCfg = PAY;
  touch(OPEN);
  expect(engine.doNextStep).not.toHaveBeenCalled();
  view.updateGuideData(PAY);
  frames.advance(100);
  touch(PAY);
  touch(PAY);
  expect(engine.doNextStep).toHaveBeenCalledTimes(1);
});

it("a touch that only stops a scrolling list doesn't count for a step", () => {
  stage.root.addChild(shop);
  shop.setSize(100, 100);
  shop.apply({ scroll: "horizontal" });
  shop.getChild<Component>(PAY.comName)?.setSize(900, 100);
  shop.settle();
  const view = GuideView.make();
  view.updateGuideData(PAY);
  engine.doNextStep.mockClear();
  shop.scrollPane.scrollTo(800, 0, true);
  frames.advance(50);
  touch(PAY);
  expect(engine.doNextStep).not.toHaveBeenCalled();
  frames.advance(3000);
  touch(PAY);
  expect(engine.doNextStep).toHaveBeenCalledTimes(1);
});

function showTown() {
  const mill = Object.assign(new Component(), { opaque: true });
  // The mill's pictures haven't loaded yet.
  mill.setXY(-50, -80);
  const tilesGroup = { getBounds: () => ({ x: -20, y: -20, width: 40, height: 40 }) };
  const building = { x: 0, y: 0, selfCom: mill, tilesGroup } as unknown as Build;
  const mainScene = Object.assign(new Component(), {
    carrier: { carried: null as Build | null },
    touch: {},
    findBuildById: () => building,
    moveToBuild: vi.fn(),
    glideBy: vi.fn((dx: number) => {
      stopTweens(mainScene);
      tween<Component>(mainScene).to({ x: mainScene.x + dx }, 200);
    }),
  });
  mainScene.addChild(mill);
  mainScene.setXY(300, 300);
  stage.root.addChild(mainScene);
  Object.assign(App.LayerMgr, { mainScene });
  return { mill, mainScene, building };
}

it("brings back the building that it points at when the map has moved away under its mask", () => {
  const { mill, mainScene } = showTown();
  const view = GuideView.make();
  engine.currStepCfg = { ...step(3, "0"), viewName: "MainScene", buildId: 1, induction: 1 };
  view.extraParams = [engine.currStepCfg];
  view.show();
  frames.advance(1000);
  expect(mainScene.glideBy).not.toHaveBeenCalled();
  mainScene.x = -100;
  stage.emit("frame", 16);
  frames.advance(500);
  expect(mainScene.glideBy.mock.calls[0]?.[0]).toBe(stage.width / 2 + 100);
  // On a phone with less than ten frames a second.
  for (let i = 0; i < 5; i++) {
    stage.emit("frame", 120);
    frames.advance(120);
  }
  expect(mainScene.x).toBe(stage.width / 2);
  // A building that is out of sight doesn't count as gone before the map has arrived.
  mill.visible = false;
  mainScene.glideBy(50);
  frames.advance(150);
  expect(engine.cleanGuide).not.toHaveBeenCalled();
  for (let i = 0; i < 3; i++) frames.advance(150);
  expect(engine.cleanGuide).toHaveBeenCalled();
});

it("stays with a building by which the player pans the map, until that is covered or off the screen", () => {
  const { mainScene, building } = showTown();
  engine.cleanGuide.mockClear();
  const view = GuideView.make();
  const bank = { ...step(4, "0"), viewName: "MainScene", buildId: 1, induction: 0 } as Step;
  engine.currStepCfg = bank;
  view.extraParams = [bank];
  view.show();
  // A panel that slides up meanwhile doesn't keep the camera from going there.
  NotificationMgr.sendNotification("UPDATE_GUIDE_POS");
  frames.advance(1000);
  const pan = (x: number) => {
    mainScene.emit("BUILD_TOUCH", building);
    mainScene.x = x;
    // The same step shows again, as in an endless guide.
    view.updateGuideData(bank);
    frames.advance(200);
    frames.advance(350);
    return engine.cleanGuide.mock.calls.length;
  };
  expect(pan(200)).toBe(0);
  stage.touches.begin(1, 0, 0);
  mainScene.emit("BUILD_TOUCH", building);
  frames.advance(3500);
  expect(view.isShowing).toBe(true);
  stage.touches.cancelAll();
  expect(pan(-10)).toBe(1);
  expect(pan(200)).toBe(1);
  const panel = coverAll();
  frames.advance(100);
  expect(engine.cleanGuide).toHaveBeenCalledTimes(2);
  expect(mainScene.moveToBuild).toHaveBeenCalledTimes(1);
  panel.removeFromParent();
});

/** Covers the whole stage, as the cards of the build tool do. */
function coverAll() {
  const panel = stage.root.addChild(Object.assign(new Component(), { opaque: true }));
  panel.setSize(stage.width, stage.height);
  return panel;
}

it("shows which of two buildings is to be dragged, however far away the other is, until the player has panned it out of reach", () => {
  const { mainScene, building } = showTown();
  engine.cleanGuide.mockClear();
  const twin = { ...building, x: 5000 } as Build;
  vi.spyOn(BuildUtils, "getSameLvBuildExcludeCurrBuild").mockReturnValue(twin);
  vi.spyOn(DirLineDisplay, "lineToTarget").mockReturnValue();
  vi.spyOn(App.ViewMgr, "bringPanel").mockReturnValue();
  const view = GuideView.make();
  const merge = { ...step(5, "0"), viewName: "MainScene", viewName2: "upLvl", buildId: 1 } as Step;
  engine.currStepCfg = merge;
  view.extraParams = [merge];
  view.show();
  frames.advance(1000);
  expect(view.way).toEqual([
    { x: 300, y: 300 },
    { x: 5300, y: 300 },
  ]);
  const cards = coverAll();
  mainScene.carrier.carried = building;
  frames.advance(1000);
  expect(mainScene.glideBy).not.toHaveBeenCalled();
  mainScene.carrier.carried = null;
  frames.advance(100);
  expect(mainScene.glideBy).toHaveBeenCalledTimes(1);
  frames.advance(1000);
  expect(engine.cleanGuide).not.toHaveBeenCalled();
  mainScene.emit("MOVE_END");
  frames.advance(500);
  expect(engine.cleanGuide).toHaveBeenCalled();
  cards.removeFromParent();
});

it("leads back to the cards when the player calls a new building off", () => {
  const { mainScene } = showTown();
  const operationView = mainScene.addChild(new Component());
  operationView.addChild(Object.assign(new Component(), { name: "btn_ok" }));
  Object.assign(mainScene, { operationView });
  const confirm = { ...step(6, "btn_ok"), viewName: "MainScene", viewName2: "operationView" } as Step;
  CTaskGuideStep.hash.put(13, { ...OPEN, id: 13 } as never, true);
  const view = GuideView.make();
  engine.currStepCfg = confirm;
  view.extraParams = [confirm];
  // Some players call it off before the hand has come.
  operationView.visible = false;
  view.show();
  vi.spyOn(App.ViewMgr, "viewClzObj").mockReturnValueOnce({ isTweenEnd: true } as never);
  frames.advance(100);
  expect(view.stepCfg.id).toBe(13);
});

it("the mask reaches down to the new edge of a screen that has grown", () => {
  const view = GuideView.make();
  engine.currStepCfg = { ...OPEN, induction: 1 };
  view.extraParams = [engine.currStepCfg];
  view.show();
  const { height } = stage;
  stage.height = height + 290;
  view.onResize();
  const { y, height: below } = view.parts.rectFoot;
  expect(y + below).toBe(stage.height);
  stage.height = height;
});
