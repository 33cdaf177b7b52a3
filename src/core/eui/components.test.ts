import { expect, it } from "vitest";
import { Component } from "../../platform/kit/Component";
import { ScreenText } from "../../platform/kit/ScreenText";
import { Window } from "../../platform/kit/Window";
import { textWidth } from "../../platform/text/metrics";
import { App } from "../App";
import { EuiUtils } from "./EuiUtils";
import { slideIn } from "./slideIn";

it("takes markup out of a text", () => {
  expect(EuiUtils.filterTxt("[color=#ff0000][b]a[/b][/color][0][size=20]b[/size]")).toBe("a[0]b");
});

it("cuts a text so that the ellipsis has room", () => {
  const text = "[color=#ff0000]一二三四五六[/color]";
  const roomFor = (text: string) => textWidth(text, { size: 20 }) + textWidth("...", { size: 20 }) + 1;
  expect(EuiUtils.cutTxtWidth(text, roomFor("一二三四五六"), 20)).toBe("一二三四五六");
  expect(EuiUtils.cutTxtWidth(text, roomFor("一二三四五"), 20)).toBe("一二三四...");
  expect(EuiUtils.cutTxtWidth(text, roomFor("一二"), 20)).toBe("一二...");
  expect(EuiUtils.cutTxtWidth("一二", 1, 20)).toBe("...");
});

it("fits fields to their text", () => {
  const field = new ScreenText({ fit: "box", fontSize: 20 });
  field.width = field.designWidth = 100;
  EuiUtils.setTxtDes(field, "一");
  expect(field.width).toBe(100);
  EuiUtils.setTxtDesAutoW(field, "一");
  expect(field.width).toBe(textWidth("一", { size: 20 }));
  EuiUtils.setTxtDes(field, "一二三四五六七八九十");
  expect(field.width).toBeGreaterThan(100);
});

it("floats a badge over its host, within its window, until it is hidden as a floating one", () => {
  const window = App.stage.root.addChild(new Window());
  const host = window.addChild(new Component());
  const badge = host.addChild(new Component());
  badge.name = "redPoint";
  badge.setXY(10, 20);
  host.setXY(100, 100);
  const above = window.addChild(new Component());
  const seen = () => (badge.visible ? badge.toStage() : null);

  EuiUtils.showRedPoint(host, true, true);
  App.stage.showFrame(16);
  expect(window.children).toEqual([host, above, badge]);
  expect(badge.touchSelf).toBe(false);
  host.setXY(200, 100);
  App.stage.showFrame(16);
  expect(seen()).toEqual({ x: 210, y: 120 });
  host.visible = false;
  App.stage.showFrame(16);
  expect(seen()).toBeNull();

  host.visible = true;
  EuiUtils.showRedPoint(host, false, true);
  App.stage.showFrame(16);
  expect(seen()).toBeNull();
  EuiUtils.showRedPoint(host, true);
  expect(seen()).toEqual({ x: 210, y: 120 });

  EuiUtils.showRedPoint(host, true, true);
  App.stage.showFrame(16);
  host.dispose();
  App.stage.showFrame(16);
  expect(window.children).toEqual([above]);
});

it("slides rows to where their list wants them in the end, however often it changes its mind", () => {
  const row = App.stage.root.addChild(new Component());
  row.setXY(0, 100);
  slideIn([row], 60);
  App.stage.showFrame(50);
  expect([row.x > 0 && row.x < 60, row.y]).toEqual([true, 100]);
  slideIn([row], 60);
  App.stage.showFrame(50);
  row.setXY(0, 200);
  for (let i = 0; i < 10; i++) App.stage.showFrame(50);
  expect([row.x, row.y, row.alpha]).toEqual([0, 200, 1]);
});
