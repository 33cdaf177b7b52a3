import type { Step } from "./GuideEngine";
import { findOnMap } from "./mapTargets";
import { findOnScreen } from "./screenTargets";
import type { Target } from "./Target";

/** The target of a step; null while it doesn't show. The first time, screens may scroll to it. */
export function findTarget(step: Step, isFirst: boolean): Target | null {
  if (step.viewName === "MainScene") return findOnMap(step);
  const com = findOnScreen(step, isFirst);
  return com ? { com } : null;
}
