import { beforeAll, beforeEach, expect, it, vi } from "vitest";
import { bindComponents } from "../../boot/bindings";
import { closeByOutsideTap } from "../../boot/outsideTap";
import { App } from "../../core/App";
import { addClasses } from "../../core/registry/classes";
import { pass, startTrial } from "../../core/view/trial";
import { CItem } from "../../data/tables";
import { MailUtil } from "../../game/mail/MailUtil";
import type { Button } from "../../platform/kit/Button";
import type { Component } from "../../platform/kit/Component";
import { root } from "../../platform/kit/Root";
import type { ScreenText } from "../../platform/kit/ScreenText";
import { BagData } from "../items/BagData";
import { BagGridItem } from "../items/BagGridItem";
import { BagUtils } from "../items/BagUtils";
import { ResCostComp } from "../widgets/ResCostComp";
import { SliderComp } from "../widgets/SliderComp";
import { useScreens } from "../widgets/trial";
import { AlerShowAgainType } from "./AlertData";
import { AlertMgr } from "./AlertMgr";

const GOLD = 1002;
const tap = { stop() {} } as never;
let alerts: AlertMgr;

beforeAll(async () => {
  await startTrial({ ResCostComp, SliderComp, BagGridItem }, []);
  await useScreens();
  addClasses({ AlertMgr });
  bindComponents();
  App.provide({ AlertMgr });
  vi.spyOn(BagUtils, "getCountById").mockImplementation(() => 100);
  CItem.hash.put(GOLD, { id: GOLD, itemName: "元寶", type: 5, subType: 1 } as never);
  alerts = App.AlertMgr;
});

type Shown = Component<Record<string, Component>>;
const shown = () =>
  App.LayerMgr.viewTopLayer.children.concat(App.LayerMgr.ViewLayer.children).at(-1) as Shown | undefined;
const part = <T = Button>(name: string) => shown()?.parts[name] as T;
const press = (name: string) => part<Button>(name).emit("tap", tap);
const text = () => part<ScreenText>("content").text;
const animationEnds = () => pass(400);

beforeEach(async () => {
  await animationEnds();
  closeByOutsideTap(0, 0);
  await animationEnds();
  expect(shown()).toBeUndefined();
});

it("leaves the dark layer to the next window as it was, and never lets a touch through", async () => {
  const { modalLayer } = root;
  alerts.show("a").setBgVisible(false);
  await animationEnds();
  expect([modalLayer.alpha, root.hitTest(1, 1)]).toEqual([0, modalLayer]);
  expect(part("group_clickTip").visible).toBe(false);
  press("btn_cancel");
  await animationEnds();
  alerts.show("b");
  expect(modalLayer.alpha).toBe(1);
});

it("passes on the answer once, then closes", async () => {
  const answers: string[] = [];
  alerts.show(
    "a\\nb",
    "",
    () => answers.push("yes"),
    () => answers.push("no"),
  );
  expect(text()).toBe("a\nb");
  await animationEnds();
  press("btn_confirm");
  press("btn_confirm");
  press("btn_cancel");
  await animationEnds();
  expect(shown()).toBeUndefined();
  expect(answers).toEqual(["yes"]);
});

it("answers nothing when a touch outside closes it", async () => {
  const answer = vi.fn();
  alerts.show("a", "", answer, answer);
  await animationEnds();
  closeByOutsideTap(1, 1);
  press("btn_confirm");
  await animationEnds();
  expect(answer).not.toHaveBeenCalled();
  expect(shown()).toBeUndefined();
});

it("keeps all of the first request while it is open, its price too", () => {
  alerts.show("first", "", null, null, true, "好", "不", 0, GOLD, 5);
  alerts.show("second", "", null, null, true, "行");
  expect([text(), part("btn_confirm").title, part("cost").title, part("cost").visible]).toEqual([
    "first",
    "好",
    "[color=#43c143]100[/color]/5",
    true,
  ]);
});

it("a question that comes from an answer opens once the first dialog has closed", async () => {
  alerts.show("first", "", () => alerts.show("second"));
  await animationEnds();
  press("btn_confirm");
  expect(text()).toBe("first");
  await animationEnds();
  expect(text()).toBe("second");
  press("btn_confirm");
  await animationEnds();
  expect(shown()).toBeUndefined();
});

it("news that came during a question shows after it", async () => {
  alerts.show("question");
  alerts.show2("news");
  await animationEnds();
  expect(text()).toBe("question");
  press("btn_cancel");
  await animationEnds();
  expect([text(), part("btn_cancel").visible]).toEqual(["news", false]);
});

it("opens again after an answer that closes panels, or a call to close it while it is closed", async () => {
  const { ViewMgr } = App;
  alerts.show("first", "", () => ViewMgr.cleanAndShowScene()).hide();
  await animationEnds();
  alerts.show("first", "", () => {
    ViewMgr.cleanAndShowScene();
    alerts.show("second");
  });
  // A dialog that is still opening closes at once.
  press("btn_confirm");
  expect(text()).toBe("second");
  await animationEnds();
  press("btn_confirm");
  await animationEnds();
  alerts.show("third").hide();
});

it("lays its buttons out for one answer or two, and keeps labels that aren't given", async () => {
  const look = () => ["btn_confirm", "btn_cancel"].map((name) => [part(name).x, part(name).visible]);
  alerts.show2("a", "", null, true, "好");
  const { width } = shown() as Shown;
  const [[alone] = []] = look();
  expect(Number(alone) + part("btn_confirm").width / 2).toBe(width / 2);
  press("btn_confirm");
  await animationEnds();

  alerts.show("a", "", null, null, true, "", "ui://UILibNew/close");
  const { designX } = part("btn_confirm");
  expect(look()).toEqual([
    [designX, true],
    [part("btn_cancel").designX, true],
  ]);
  expect([part("btn_confirm").title, part("btn_cancel").title, part("btn_cancel").icon]).toEqual([
    "好",
    "",
    "ui://UILibNew/close",
  ]);
  expect(part("cost").visible).toBe(false);
});

it("spares the player the next question about read mail from the tap on", () => {
  alerts.show("a", "", null, null, true, "", "", AlerShowAgainType.mail_show);
  for (const asks of [false, true]) {
    press("btn_sel");
    expect(MailUtil.isShowAgain).toBe(asks);
  }
});

it("hands over the chosen count", async () => {
  const answer = vi.fn();
  const item = new BagData(GOLD, 0, CItem.take(GOLD), { baseId: GOLD, objId: 0, count: 5 });
  alerts.showSlider("a", "b", answer, null, [item]);
  const comp = part<SliderComp>("sliderComp");
  expect(comp.parts.title.text).toBe("數量:1/5");
  comp.parts.btn_right.emit("tap", tap);
  press("btn_confirm");
  expect(answer).toHaveBeenCalledWith(2);
});
