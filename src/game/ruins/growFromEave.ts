import type { Component } from "../../platform/kit/Component";

/** Height of the eave. Scenery and opponent begin below it, and grow from its middle with the height of the screen. */
export const EAVE = 95;
const [TAKEN, DRAWN] = [484, 850];
const MOST = 1.25;

type Frame = Component<{ comp_scene: Component; comp_stage: Component }>;

/** Lets opponent and scenery grow with the screen, the scenery never below its size. Returns the factor. */
export function growFromEave(
  { parts: { comp_scene, comp_stage } }: Frame,
  height: number,
  least: number,
): number {
  const grown = Math.max(least, Math.min((height - TAKEN) / DRAWN, MOST));
  comp_stage.scaleX = comp_stage.scaleY = grown;
  comp_scene.scaleX = comp_scene.scaleY = Math.max(1, grown);
  return grown;
}
