import { App } from "../../core/App";
import { type BaseView, isBaseView } from "../../core/view/BaseView";
import { ViewExclusionEnum } from "../../core/view/ViewExclusion";
import type { Component } from "../../platform/kit/Component";

/** They lie over the screen that the player works on, and don't take its place. */
const companions = new Set([
  "WaitLoadPanel",
  "LoadProgress",
  "MainDownIconView",
  "BuildToolView",
  "BuildInfoView",
  "MainAddGdpView",
  "TaskCompleteView",
  "RoleTaskCompleteView",
  "ServantPowerChangedTips",
  "PrisonCellView",
]);

/** The window that the player works on; none over the main screen. Some companions may count as such. */
export function getTopWindow(counted: readonly string[] = []): BaseView | undefined {
  const { topLayer, viewTopLayer, ViewLayer } = App.LayerMgr;
  const isWindow = ({ clsName }: BaseView) => !companions.has(clsName) || counted.includes(clsName);
  const topmost = (layer: Component<object>, counts = isWindow) =>
    layer.children.findLast((child): child is BaseView => isBaseView(child) && counts(child));
  return (
    topmost(topLayer, (view) => view.visible && isWindow(view)) ?? topmost(viewTopLayer) ?? topmost(ViewLayer)
  );
}

/** How far up ribbons move from the heading of a popup that announces something. */
const HEADING = 166;

/** Where a ribbon lies across the screen. */
export function ribbonTop(usual: number): number {
  const announces = (getTopWindow()?.exclusion ?? ViewExclusionEnum.none) > ViewExclusionEnum.none;
  return usual + App.getBarHeight() - (announces ? HEADING : 0);
}
