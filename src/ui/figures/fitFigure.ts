import type { Component } from "../../platform/kit/Component";

/** The room for a figure begins here, below the eave. */
const TOP = 95;
const [LEAST, MOST] = [0.56, 1.25];

/**
 * Lets the person at the desk's edge grow with the height above it. Where that is `room`, the figure has the size that
 * it was drawn for. The scene grows along, but never gets smaller than it was drawn.
 */
export function fitFigure(
  { parts: { comp_scene, comp_stand } }: { parts: Record<"comp_scene" | "comp_stand", Component> },
  room: number,
  most = MOST,
  least = LEAST,
): void {
  const grown = Math.max(least, Math.min((comp_stand.y - TOP) / room, most));
  comp_stand.scaleX = comp_stand.scaleY = grown;
  comp_scene.scaleX = comp_scene.scaleY = Math.max(1, grown);
}
