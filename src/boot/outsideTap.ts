import { App } from "../core/App";
import { BasePopupCDView } from "../core/view/BasePopupCDView";
import { type BaseView, isBaseView } from "../core/view/BaseView";
import type { Component } from "../platform/kit/Component";
import { root } from "../platform/kit/Root";
import { frames } from "../platform/time/Frames";

const closes = (view: BaseView) => !(view instanceof BasePopupCDView) || view.isCanClose;

/** Closes the topmost popup that a touch outside it can close. Tabs that stand out at its edge belong to it. */
export function closeByOutsideTap(x: number, y: number, time = frames.now): void {
  // A touch that closes a tip leaves the popup below it open.
  if (root.popups.hasClosed) return;
  const { topLayer, viewTopLayer, ViewLayer } = App.LayerMgr;
  // While the notice of a lost connection shows, a tap closes no popup beneath it.
  const top =
    topmost(topLayer, () => true) ??
    topmost(viewTopLayer, (view) => view.outTouchAndClose || view.clsName !== "MainDownIconView");
  // The touch may have begun before the player saw the popup.
  if (top && (!top.outTouchAndClose || root.isDeaf(top, time))) return;
  const view =
    top && closes(top) ? top : topmost(ViewLayer, (one) => one.outTouchAndClose || one.isFullScene);
  if (!view?.outTouchAndClose || !closes(view) || root.isDeaf(view, time)) return;
  const { x: left, y: up } = view.toStage();
  const isOnPart = view.contains(root.hitTest(x, y));
  const inside = isOnPart || (x > left && x < left + view.width && y > up && y < up + view.height);
  if (!inside) view.hide();
}

function topmost(layer: Component<object>, wanted: (view: BaseView) => boolean): BaseView | undefined {
  return layer.children.findLast(
    (child): child is BaseView => isBaseView(child) && child.visible && wanted(child),
  );
}
