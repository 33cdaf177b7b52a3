import { beforeAll, beforeEach, describe, expect, it, vi } from "vitest";
import { bindComponents } from "../../boot/bindings";
import type { NotificationName } from "../../core/notice/AppConst";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { addClasses } from "../../core/registry/classes";
import { setApp } from "../../core/trial";
import { CItem } from "../../data/tables";
import { Component } from "../../platform/kit/Component";
import { createObject } from "../../platform/kit/Packages";
import { stage } from "../../platform/stage/Stage";
import { BagUtils } from "../items/BagUtils";
import { heightOfLines } from "./ComLabelAlign";
import { HoldRepeat } from "./HoldRepeat";
import { ResCostComp } from "./ResCostComp";
import { ResCostCompNew } from "./ResCostCompNew";
import { SliderComp } from "./SliderComp";
import { StepThrough } from "./StepThrough";
import { useScreens } from "./trial";

const SILVER = 1001;
const LOVE = 1005;
const PILL = 2002;
const owned: Record<number, number> = {};
const openAddGoldView = vi.fn();
const tap = { stop() {} } as never;
const tips = { ScaleTips: vi.fn() };
const views = { openPanel: vi.fn() };

function make<Widget>(item: string): Widget {
  return stage.root.addChild(createObject(`UILibNew/${item}`) as never) as Widget;
}

beforeAll(async () => {
  await useScreens();
  addClasses({ ResCostComp, ResCostCompNew, SliderComp });
  bindComponents();
  setApp({ TipsMgr: tips, ViewMgr: views });
  vi.spyOn(BagUtils, "getCountById").mockImplementation((id) => owned[id] ?? 0);
  vi.spyOn(BagUtils, "openAddGoldView").mockImplementation(openAddGoldView);
  const currency = { type: 5, subType: 1 };
  for (const row of [
    { id: SILVER, itemName: "銀兩", ...currency },
    { id: LOVE, itemName: "友好", ...currency },
    { id: PILL, itemName: "活力丹", type: 1 },
  ]) {
    CItem.hash.put(row.id, row as never);
  }
});

beforeEach(() => {
  vi.clearAllMocks();
  for (const child of [...stage.root.children]) child.removeFromParent();
});

const GREEN = "[color=#43c143]";
const RED = "[color=#cb4545]";

describe("the cost button", () => {
  it.each<[text: string, have: number, need: number | undefined, red?: boolean]>([
    [`${GREEN}1200[/color]/500`, 1200, 500],
    [`${RED}300[/color]/500`, 300, 500],
    [`${RED}25K[/color]/30K`, 25_000, 30_000],
    ["300/500", 300, 500, false],
    ["300", 300, undefined],
  ])("writes %s", (text, have, need, red = true) => {
    const cost = make<ResCostComp>("btnResCost");
    cost.isChangedRed(red);
    cost.setBagResInfo(SILVER, need, have);
    expect(cost.title).toBe(text);
    expect(cost.isEnough).toBe(need !== undefined && have >= need);
  });

  it("colours a need that stands alone", () => {
    const cost = make<ResCostComp>("btnResCost");
    const colorWith = (have: number) => {
      cost.setBagResInfo(SILVER, 500, have, false);
      expect(cost.title).toBe("500");
      return cost.color;
    };
    expect([colorWith(300), colorWith(800)]).toEqual([0xce3b3b, cost.defaultColor]);
    cost.isChangedRed(false);
    cost.isChangedGreen(true);
    expect([colorWith(300), colorWith(800)]).toEqual([cost.defaultColor, 0x43c143]);
  });

  it("notices when enough silver has come in by the second", () => {
    owned[SILVER] = 499;
    const cost = make<ResCostComp>("btnResCost");
    cost.setBagResInfo(SILVER, 500);
    owned[SILVER] = 500;
    stage.showFrame(1000);
    expect([cost.title, cost.isEnough]).toEqual([`${GREEN}500[/color]/500`, true]);
  });

  it("counts as many love points as it is told", () => {
    owned[LOVE] = 1;
    const cost = make<ResCostComp>("btnResCost");
    cost.setOtherValue(80);
    cost.setBagResInfo(LOVE, 50);
    expect([cost.title, cost.isEnough]).toEqual([`${GREEN}80[/color]/50`, true]);
  });

  it.each<[NotificationName, number]>([
    ["UPDATE_ROLE_SILVER", SILVER],
    ["UPDATE_ROLE_All", LOVE],
    ["UPDATE_ITEM", PILL],
  ])("follows %s while it is on the stage", (notice, item) => {
    const cost = make<ResCostComp>("btnResCost");
    const titleWith = (count: number) => {
      owned[item] = count;
      cost.setOtherValue(count);
      NotificationMgr.sendNotification(notice);
      return cost.title;
    };
    cost.setBagResInfo(item);
    expect(titleWith(5)).toBe("5");
    cost.setAutoUpdateFlag(false);
    expect(titleWith(6)).toBe("5");
    cost.setAutoUpdateFlag(true);
    cost.removeFromParent();
    expect(titleWith(7)).toBe("5");
    stage.root.addChild(cost);
    expect(cost.title).toBe("7");
    expect(titleWith(8)).toBe("8");
  });

  it("never gets narrower than designed, but ResCostCompNew does", () => {
    const widths = ["btnResCost", "btnResCostNew"].map((item) => {
      const cost = make<ResCostComp>(item);
      const designed = cost.width;
      cost.setCountTxt("1");
      return cost.width - designed;
    });
    expect(widths[0]).toBe(0);
    expect(widths[1]).toBeLessThan(0);
  });

  it("tells what is missing and leads to more of it", () => {
    const cost = make<ResCostComp>("btnResCost");
    cost.setBagResInfo(SILVER, 500, 300);
    cost.showTips();
    expect(tips.ScaleTips).toHaveBeenCalledWith("銀兩不足");
    expect(openAddGoldView).toHaveBeenCalledOnce();
    owned[PILL] = 0;
    cost.setBagResInfo(PILL, 2);
    cost.showTips("", false, true);
    expect(views.openPanel).toHaveBeenCalledWith("BagGetAccess", [expect.objectContaining({ id: PILL }), 2]);
    expect(tips.ScaleTips).toHaveBeenCalledOnce();
  });
});

it("asks how many, at least one", () => {
  const comp = make<SliderComp>("com_Slider");
  const { slider, title, btn_left, btn_right } = comp.parts;
  const changes = vi.fn();
  NotificationMgr.addNotification("Slider_Change", changes, comp);
  comp.setData(10);
  const look = () => [title.text, btn_left.enabled, btn_right.enabled, slider.getChild("gaoguang")?.visible];
  expect(look()).toEqual(["數量:1/10", false, true, false]);

  slider.value = 0;
  slider.emit("change");
  expect(comp.getVal()).toBe(0);
  stage.showFrame(16);
  expect(comp.getVal()).toBe(1);

  for (let i = 0; i < 5; i++) btn_right.emit("tap", tap);
  expect(look()).toEqual(["數量:6/10", true, true, true]);
  expect(changes).toHaveBeenCalledTimes(7);
  comp.setData(0);
  expect(slider.touchable).toBe(false);
});

it.each([
  [16, 1, 24],
  [16, 3, 24 + 2 * (3 + 19)],
  [20, 1, 29],
  [213, 1, 270],
  [13, 1, undefined],
])("gives letters of size %i on %i lines their height", (size, lines, height) => {
  expect(heightOfLines(size, lines, 3)).toBe(height);
});

const plate = (x: number) => {
  const part = stage.root.addChild(new Component());
  part.opaque = true;
  part.setXY(x, 0);
  part.setSize(100, 100);
  return part;
};

it("steps through a row by arrows and swipes, round and round", () => {
  const [left, area, right] = [plate(0), plate(100), plate(200)];
  const figure = area.addChild(new Component());
  const seen: number[] = [];
  const steps = new StepThrough({ left, right, area, figure }, (index) => seen.push(index));
  const swipe = (from: number, to: number) => {
    stage.touches.begin(1, from, 50);
    stage.touches.move(1, to, 50);
    stage.touches.end(1, to, 50);
  };
  steps.begin(1);
  expect(left.visible).toBe(false);
  swipe(150, 190);
  steps.begin(3);
  swipe(50, 50);
  swipe(250, 250);
  swipe(150, 170);
  swipe(150, 171);
  swipe(150, 129);
  // On an arrow: first the finger slips, then it swipes.
  swipe(210, 290);
  swipe(250, 150);
  stage.touches.begin(1, 150, 50);
  stage.touches.move(1, 50, 50);
  stage.touches.cancelAll();
  expect(seen).toEqual([2, 0, 2, 0, 1, 2]);
  for (let i = 0; i < 3; i++) stage.showFrame(100);
  expect(figure.x).toBe(0);

  const line = new StepThrough({ left, right, area, isLine: true }, (index) => seen.push(index));
  line.begin(2);
  line.back();
  expect([left.visible, right.visible]).toEqual([false, true]);
  line.next();
  line.next();
  expect([left.visible, right.visible]).toEqual([true, false]);
  expect(seen).toEqual([2, 0, 2, 0, 1, 2, 1]);
});

it("repeats what a held button does, ever quicker, until something ends it", () => {
  const button = plate(0);
  let acts = 0;
  new HoldRepeat(button, () => ++acts < 12);
  const hold = (ms: number) => {
    acts = 0;
    stage.touches.begin(1, 50, 50);
    for (let time = 0; time < ms; time += 50) stage.showFrame(50);
    return acts;
  };
  expect([hold(450), hold(0)]).toEqual([1, 0]);
  stage.touches.end(1, 500, 50);
  expect(hold(1450)).toBe(6);
  stage.touches.cancelAll();
  stage.showFrame(500);
  expect([acts, hold(5000)]).toEqual([6, 12]);
  stage.touches.cancelAll();
  hold(600);
  button.removeFromParent();
  stage.showFrame(500);
  expect(acts).toBe(2);
  stage.touches.cancelAll();
});
