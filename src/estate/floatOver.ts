import { App } from "../core/App";
import type { BaseSimpleView } from "../core/view/BaseSimpleView";
import type { Component } from "../platform/kit/Component";
import { root } from "../platform/kit/Root";
import type { Build } from "./Build";

/** What the main view covers above. */
const TOP_BAR = 150;

/** Puts a widget of the map over a building's roof. It keeps its size at any zoom. */
function standOver(widget: Component, { owner, model, x, y }: Build, gap = 0): void {
  if (!owner) return;
  const scale = 1 / owner.scaleX;
  widget.scaleX = widget.scaleY = scale;
  widget.setXY(x - (widget.width / 2) * scale, y + model.offY - (gap + widget.height) * scale);
}

/** The same for what hangs there all the time, so far down over the roof. The tutorial's hand reaches through it. */
export function hangOver(widget: Component, building: Build, overlap: number): void {
  widget.visible = building.onStage;
  widget.touchable = building !== App.guideView?.build;
  if (building.onStage) standOver(widget, building, -overlap);
}

/** The same for what the player is to read or tap now: it keeps on the screen and clear of the top bar. */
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

/** It has had its answer. The second tap of a hasty finger isn't meant for what stands below it. */
export function takeAway(widget: BaseSimpleView): void {
  const { mainScene } = App.LayerMgr;
  if (mainScene && widget.onStage) root.deafen(mainScene);
  widget.hide();
}
