import { App } from "../../core/App";
import type { ViewName } from "../../core/view/ViewMgr";
import type { BottomPanel } from "../buildings/BottomPanel";

const AT_ONCE_MS = 80;
const KNOWN_MS = 100;
/** How long a panel takes to come up. */
const OPENING_MS = 300;
const NEW_ESTATE_MS = 600;

/** Whether a panel over the lower part of the estate has come up. */
export const isTweenEnd = (panel: ViewName): boolean =>
  !!(App.ViewMgr.viewClzObj(panel) as BottomPanel | null)?.isTweenEnd;

/** How long the view of a step needs until its children stand where they belong. */
export function getShowCd(viewName: ViewName): number {
  const isKnown = App.ViewMgr.isInitializedView(viewName);
  if (viewName === "MainScene") return isKnown ? OPENING_MS : NEW_ESTATE_MS;
  if (viewName === "BuildToolView" || viewName === "BuildInfoView")
    return isTweenEnd(viewName) ? AT_ONCE_MS : OPENING_MS;
  const isAnimated = App.ViewMgr.viewClzObj(viewName)?.default_show_hide_animation;
  return isKnown && !isAnimated ? KNOWN_MS : OPENING_MS;
}
