import type { Display } from "../../platform/display/Display";
import { Component } from "../../platform/kit/Component";
import { App } from "../App";

interface FloatingBadge {
  readonly host: Component;
  readonly badge: Display;
  /** Its place in the host. */
  readonly x: number;
  readonly y: number;
}

/** Holds the badges that lie above the bars of the main screen. */
export const redPointspLayer = new Component();
const floating: FloatingBadge[] = [];

/**
 * Shows or hides the badge of a component, its child "redPoint". A badge that was shown floating has to be hidden
 * as a floating one, too.
 */
export function showRedPoint(host: Component | null | undefined, visible: boolean, floats = false): void {
  if (!host) return;
  const index = floating.findIndex((one) => one.host === host);
  const lifted = floating[index];
  const badge = lifted?.badge ?? host.getChildByName("redPoint");
  if (!badge) return;
  if (floats && visible && !lifted) {
    floating.push({ host, badge, x: badge.x, y: badge.y });
    if (!redPointspLayer.parent) App.LayerMgr.addTo("LAYER_VIEW_TOP", redPointspLayer);
    App.stage.on("frame", placeBadges);
  } else if (floats && !visible && lifted) {
    floating.splice(index, 1);
    host.addChild(badge);
    badge.setXY(lifted.x, lifted.y);
  }
  badge.visible = visible;
}

/** Badges follow their hosts, and hide with them. */
function placeBadges(): void {
  for (const { host, badge, x, y } of floating) {
    const { isSeen } = host;
    if (isSeen) {
      if (badge.parent !== redPointspLayer) redPointspLayer.addChild(badge);
      const place = host.toStage(x, y);
      if (badge.x !== place.x || badge.y !== place.y) badge.setXY(place.x, place.y);
    }
    if (badge.visible !== isSeen) badge.visible = isSeen;
  }
}
