import type { Display } from "../../platform/display/Display";
import type { Component } from "../../platform/kit/Component";
import { Window } from "../../platform/kit/Window";
import { App } from "../App";

interface FloatingBadge {
  readonly badge: Display;
  /** The badge's place in its host. */
  readonly x: number;
  readonly y: number;
}

/** The floating badges by their hosts. */
const floating = new Map<Component, FloatingBadge>();

/**
 * Shows or hides the badge of a component, its child "redPoint". A floating one lies above everything in the window
 * of its host; it has to be hidden as a floating one, too.
 */
export function showRedPoint(host: Component | null | undefined, visible: boolean, floats = false): void {
  if (!host) return;
  const lifted = floating.get(host);
  const badge = lifted?.badge ?? host.getChildByName("redPoint");
  if (!badge) return;
  if (floats && visible && !lifted) {
    floating.set(host, { badge, x: badge.x, y: badge.y });
    // The badge now lies above its host, and would keep taps from it.
    badge.touchSelf = false;
    App.stage.on("frame", placeBadges);
  } else if (floats && !visible && lifted) {
    floating.delete(host);
    host.addChild(badge);
    badge.setXY(lifted.x, lifted.y);
  }
  badge.visible = visible;
}

/** Badges follow their hosts, hide with them and end with them. */
function placeBadges(): void {
  for (const [host, { badge, x, y }] of floating) {
    if (host.disposed) {
      badge.dispose();
      floating.delete(host);
      continue;
    }
    const window = host.isSeen ? windowOf(host) : null;
    if (window) {
      if (badge.parent !== window) window.addChild(badge);
      const place = host.toSpaceOf(window, x, y);
      if (badge.x !== place.x || badge.y !== place.y) badge.setXY(place.x, place.y);
    }
    if (badge.visible !== !!window) badge.visible = !!window;
  }
  if (!floating.size) App.stage.off("frame", placeBadges);
}

function windowOf(host: Display): Window | null {
  for (let at: Display | null = host; at; at = at.parent) if (at instanceof Window) return at;
  return null;
}
