import { beforeAll, beforeEach, describe, expect, it } from "vitest";
import type { Display } from "../display/Display";
import { stage } from "../stage/Stage";
import type { Button } from "./Button";
import type { Component } from "./Component";
import type { Controller } from "./Controller";
import type { PageRule, PageValue } from "./format";
import type { KitPart } from "./KitObject";
import { createObject } from "./Packages";
import type { Picture } from "./Picture";
import { component, givePackage, node } from "./testPackage";

type ValueRule = Exclude<PageRule, { what: "visible" }>;

const shownOn = (...pages: number[]): PageRule => ({ controller: "tab", what: "visible", pages });
const tab = (what: ValueRule["what"], mail: PageValue, otherwise: PageValue): PageRule => ({
  controller: "tab",
  what,
  values: { 1: mail },
  otherwise,
});

beforeAll(() =>
  givePackage("Tabs", {
    Bag: { kind: "picture", frame: [0, 0, 8, 8] },
    Mail: { kind: "picture", frame: [8, 0, 8, 8] },
    Tab: component([node("text", "title")], { as: "button", options: { mode: "radio" } }),
    Box: component([node("text", "title")], { as: "button", options: { mode: "check" } }),
    View: component(
      [
        node("group", "list", { pages: [shownOn(0)] }),
        node("text", "row", { group: "list" }),
        node("text", "mail", { pages: [shownOn(1), { controller: "has", what: "visible", pages: [0] }] }),
        node("text", "head", {
          follow: [0, 1, 0, 0],
          pages: [tab("place", [50, 60], [5, 6]), tab("text", "信", "包")],
        }),
        ...[0, 1].map((index) =>
          node("component", `tab${index}`, {
            source: "ui://Tabs/Tab",
            options: { page: { controller: "tab", index } },
          }),
        ),
        node("picture", "sign", {
          source: "ui://Tabs/Bag",
          pages: [
            tab("icon", "ui://Tabs/Mail", "ui://Tabs/Bag"),
            tab("color", "#ff0000", "#ffffff"),
            tab("grayed", true, false),
            { ...tab("alpha", 0, 1), tween: 100 } as PageRule,
          ],
        }),
        node("text", "strip", {
          follow: [0, 1, 0, 0],
          pages: [{ ...tab("place", [0, 60], [0, 6]), tween: 100 } as PageRule],
        }),
        node("component", "check", {
          source: "ui://Tabs/Box",
          options: { page: { controller: "has", index: 1 } },
        }),
      ],
      {
        controllers: [
          { name: "tab", pages: ["bag", "mail"] },
          { name: "has", pages: ["yes", "no"] },
        ],
      },
    ),
  }),
);

let view: Component;
let controller: Controller;
let has: Controller;
const part = <T extends Display = KitPart>(name: string) => view.getChild<T>(name) as T;
const onStage = () => ["row", "mail"].filter((name) => part(name).onStage);

beforeEach(() => {
  view = createObject("ui://Tabs/View") as Component;
  controller = view.getController("tab") as Controller;
  has = view.getController("has") as Controller;
  stage.root.removeChildren();
  stage.root.addChild(view);
});

function tap(display: Display): void {
  const { x, y } = display.toStage(1, 1);
  stage.touches.begin(1, x, y);
  stage.touches.end(1, x, y);
}

describe("turning a page", () => {
  it("changes everything tied to it, then raises the event, all inside the setter", () => {
    const seen: unknown[] = [];
    const head = part<KitPart & { text: string }>("head");
    controller.on("change", () => seen.push(onStage(), head.text, head.x, part<Button>("tab1").selected));
    controller.selectedIndex = 0;
    expect([seen, onStage(), head.text]).toEqual([[], ["row"], "包"]);
    controller.selectedIndex = 1;
    expect(seen.splice(0)).toEqual([["mail"], "信", 50, true]);
    controller.selectSilently(0);
    expect([seen, onStage()]).toEqual([[], ["row"]]);
  });

  it("changes looks, at once or over time", () => {
    const sign = part<Picture>("sign");
    controller.selectedIndex = 1;
    expect([sign.url, sign.texture?.frame.x, sign.tint, sign.grayed]).toEqual([
      "ui://Tabs/Mail",
      8,
      0xff0000,
      true,
    ]);
    stage.showFrame(50);
    expect(sign.alpha).toBeCloseTo(0.25);
    controller.selectedIndex = 0;
    stage.showFrame(200);
    expect(sign.alpha).toBe(1);
  });

  it("takes children off the stage and back to their place, whatever `visible` says", () => {
    const mail = part("mail");
    const log: string[] = [];
    mail.on("added", () => log.push("+"));
    mail.on("removed", () => log.push("-"));
    mail.visible = false;
    controller.selectedIndex = 1;
    expect([mail.onStage, mail.visible, view.getChildAt(2)]).toEqual([true, false, mail]);
    mail.visible = true;
    controller.selectedIndex = 0;
    expect([log, mail.onStage, mail.visible, view.getChild("mail")]).toEqual([["+", "-"], false, true, mail]);
  });

  it("needs all controllers to agree that a child shows", () => {
    controller.selectedIndex = 1;
    has.selectedIndex = 1;
    expect(onStage()).toEqual([]);
  });

  it("puts children where they belong in a component that has grown, also while they moved there", () => {
    view.setSize(100, 340);
    controller.selectedIndex = 1;
    expect(part("head").y).toBe(300);
    stage.showFrame(50);
    view.setSize(100, 100);
    stage.showFrame(100);
    expect(part("strip").y).toBe(60);
    controller.selectedIndex = 0;
    expect(part("head").y).toBe(6);
  });

  it("ends with the page that a handler on the way has turned to", () => {
    let changes = 0;
    controller.on("change", () => changes++);
    part("mail").on("added", () => {
      controller.selectedIndex = 0;
    });
    controller.selectedIndex = 1;
    expect([controller.selectedIndex, onStage(), changes]).toEqual([0, ["row"], 1]);
  });
});

describe("a button tied to a page", () => {
  it("has turned it before the tap is heard, and the handler may turn it back", () => {
    const seen: unknown[] = [];
    const [first, second] = [part<Button>("tab0"), part<Button>("tab1")];
    second.x = 30;
    second.on("tap", () => {
      seen.push(second.selected, controller.selectedIndex);
      controller.selectSilently(0);
    });
    tap(second);
    expect([seen, first.selected, second.selected]).toEqual([[true, 1], true, false]);
  });

  it("follows it both ways without events of its own", () => {
    const check = part<Button>("check");
    const log: string[] = [];
    check.on("change", () => log.push("change"));
    check.x = 60;
    check.selected = true;
    expect(has.selectedIndex).toBe(1);
    check.selected = false;
    expect([has.selectedIndex, log]).toEqual([0, []]);
    tap(check);
    expect([has.selectedIndex, log]).toEqual([1, ["change"]]);
  });
});
