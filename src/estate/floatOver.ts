import { App } from "../core/App";
import type { BaseSimpleView } from "../core/view/BaseSimpleView";
import type { Component } from "../platform/kit/Component";
import { root } from "../platform/kit/Root";
import type { Build } from "./Build";

/** How much the main view covers at the top. */
const TOP_BAR = 150;

/** Puts a widget of the map over a building's roof. It keeps its size at any zoom. */
function standOver(widget: Component, { owner, model, x, y }: Build, gap = 0): void {
  if (!owner) return;
  const scale = 1 / owner.scaleX;
  widget.scaleX = widget.scaleY = scale;
  widget.setXY(x - (widget.width / 2) * scale, y + model.offY - (gap + widget.height) * scale);
}

/**
 * Like `standOver`, for widgets that hang there all the time, `overlap` pixels down over the roof. Touches go through
 * them where the guide points at the building.
 */
export function hangOver(widget: Component, building: Build, overlap: number): void {
  widget.visible = building.onStage;
  widget.touchable = building !== App.guideView?.build;
  if (building.onStage) standOver(widget, building, -overlap);
}

/** Like `standOver`, for widgets that the player reads or taps now: they stay on the screen, clear of the top bar. */
export function floatOver(widget: Component, building: Build, gap = 0): void {
  const { owner } = building;
  if (!owner) return;
  standOver(widget, building, gap);
  const { width, scaleX: scale } = widget;
  const left = -owner.x * scale;
  const right = left + (App.stage.width - width) * scale;
  widget.x = Math.max(left, Math.min(widget.x, right));
  widget.y = Math.max(widget.y, (TOP_BAR - owner.y) * scale);
}

/** Hides a widget that the player has answered. The second tap of a double tap isn't meant for what stands below it. */
export function takeAway(widget: BaseSimpleView): void {
  const { mainScene } = App.LayerMgr;
  if (mainScene && widget.onStage) root.deafen(mainScene);
  widget.hide();
}
