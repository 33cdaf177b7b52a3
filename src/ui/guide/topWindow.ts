import { App } from "../../core/App";
import { type BaseView, isBaseView } from "../../core/view/BaseView";
import { ViewExclusionEnum } from "../../core/view/ViewExclusion";
import type { Component } from "../../platform/kit/Component";

/** Panels that lie over the screen on which the player works, and don't take its place. */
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

/** The window in which the player works; none on the main screen. Companions only count if `counted` names them. */
export function getTopWindow(counted: readonly string[] = []): BaseView | undefined {
  const { topLayer, viewTopLayer, ViewLayer } = App.LayerMgr;
  const isWindow = ({ clsName }: BaseView) => !companions.has(clsName) || counted.includes(clsName);
  const topmost = (layer: Component<object>, counts = isWindow) =>
    layer.children.findLast((child): child is BaseView => isBaseView(child) && counts(child));
  return (
    topmost(topLayer, (view) => view.visible && isWindow(view)) ?? topmost(viewTopLayer) ?? topmost(ViewLayer)
  );
}

/** How much higher a ribbon lies over a popup that announces something, so that its heading stays free. */
const HEADING = 166;

/** How far below the top of the screen a ribbon lies. */
export function ribbonTop(usual: number): number {
  const announces = (getTopWindow()?.exclusion ?? ViewExclusionEnum.none) > ViewExclusionEnum.none;
  return usual + App.getBarHeight() - (announces ? HEADING : 0);
}
