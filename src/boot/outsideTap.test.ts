import { afterEach, beforeAll, expect, it, vi } from "vitest";
import { BasePopupCDView } from "../core/view/BasePopupCDView";
import { BaseView } from "../core/view/BaseView";
import type { LayerName } from "../core/view/LayerMgr";
import { startTrial } from "../core/view/trial";
import { Component } from "../platform/kit/Component";
import { root } from "../platform/kit/Root";
import { stage } from "../platform/stage/Stage";
import { closeByOutsideTap } from "./outsideTap";

class Popup extends BaseView {
  override initSkin(): void {
    this.modal = true;
    this.outTouchAndClose = true;
  }
}
class Dialog extends BaseView {}
class Screen extends BaseView {
  override initSkin(): void {
    this.isFullScene = true;
  }
}
class MainDownIconView extends BaseView {}
class HiddenDialog extends BaseView {
  override initData(): void {
    this.visible = false;
  }
}
class LockedPopup extends BasePopupCDView {
  override initSkin(): void {
    this.outTouchAndClose = true;
  }
}

type ViewClass = new () => BaseView;

/** Views of one layer, the lowest first, each 100 × 100 at (50, 50). */
function show(layer: LayerName, classes: readonly ViewClass[]): BaseView[] {
  return classes.map((View) => {
    const view = new View();
    view.layer = layer;
    view.isNeedGreyLayer = false;
    view.show();
    view.setSize(100, 100);
    view.setXY(50, 50);
    return view;
  });
}

let views: BaseView[] = [];

beforeAll(() => startTrial({}, []));
afterEach(() => {
  for (const view of views) view.hideImmediately();
});

it("leaves a popup open when the touch is on a part that stands out of it", () => {
  views = show("LAYER_VIEW_TOP", [Popup]);
  const tab = views[0]?.addChild(new Component());
  tab?.setSize(40, 40);
  tab?.setXY(0, -40);
  if (tab) tab.opaque = true;
  stage.showFrame(300);
  closeByOutsideTap(60, 30);
  expect(views[0]?.isShowing).toBe(true);
  closeByOutsideTap(120, 30);
  expect(views[0]?.isShowing).toBe(false);
});

it.each([
  ["shrinks away", true],
  ["is gone at once", false],
])("leaves the tab beside a popup that %s its tap, but not a hasty next one", async (_, moves) => {
  views = show("LAYER_VIEW_TOP", [Popup]);
  Object.assign(views[0] as BaseView, { default_show_hide_animation: moves });
  const tab = root.addChild(new Component());
  tab.opaque = true;
  tab.setSize(40, 40);
  const onTap = vi.fn();
  tab.on("tap", onTap);
  const tap = async () => {
    stage.touches.begin(1, 10, 10);
    closeByOutsideTap(10, 10);
    // The finger rests a little.
    stage.showFrame(400);
    stage.touches.end(1, 10, 10);
    await Promise.resolve();
  };
  stage.showFrame(300);
  await tap();
  stage.showFrame(200);
  await tap();
  tab.removeFromParent();
  expect([views[0]?.isShowing, onTap.mock.calls.length]).toEqual([false, 1]);
});

it("puts away a tip first, then the popup below it", () => {
  views = show("LAYER_VIEW_TOP", [Popup]);
  stage.showFrame(300);
  root.popups.show(new Component());
  const touch = () => {
    stage.touches.begin(1, 10, 100);
    stage.touches.end(1, 10, 100);
    closeByOutsideTap(10, 100);
  };
  touch();
  expect(views[0]?.isShowing).toBe(true);
  touch();
  expect(views[0]?.isShowing).toBe(false);
});

it.each<[closed: string[], view: ViewClass[], top: ViewClass[], x?: number, notices?: ViewClass[]]>([
  [["Popup"], [], [Popup]],
  [["Popup"], [], [Popup], 50],
  [[], [], [Popup], 51],
  [["Popup"], [], [Popup, MainDownIconView]],
  [["Popup"], [], [Popup, HiddenDialog]],
  [[], [Popup], [Popup, Dialog]],
  [["Popup"], [Popup, Dialog], []],
  [["Popup"], [Screen, Popup], []],
  [[], [Popup, Screen], []],
  [["Popup"], [Popup], [LockedPopup]],
  [[], [], [Popup], 10, [Dialog]],
])("closes %o: view layer %o, above it %o, tap at %o", (closed, below, above, x = 10, notices = []) => {
  views = [...show("LAYER_VIEW", below), ...show("LAYER_VIEW_TOP", above), ...show("LAYER_TOP", notices)];
  // The touch that opened the views closes none of them.
  closeByOutsideTap(x, 100);
  expect(views.every(({ isShowing }) => isShowing)).toBe(true);
  stage.showFrame(300);
  closeByOutsideTap(x, 100);
  expect(views.filter(({ isShowing }) => !isShowing).map(({ clsName }) => clsName)).toEqual(closed);
});
