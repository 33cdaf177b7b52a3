import { CTaskGuideStep } from "../../data/tables";
import type { Step } from "./GuideEngine";
import { isTweenEnd } from "./showDelay";

/** For steps that wait until a building is confirmed: the step that leads back if the player has called it off. */
const detours: Readonly<Record<number, number>> = { 5: 12, 6: 13, 7: 14 };

/** What to show in place of a step, once its building was called off and the player is back at the cards. */
export function detourTo({ id, viewName2, comName }: Step): Step | null {
  const isConfirming = viewName2 === "operationView" && comName === "btn_ok";
  return isConfirming && isTweenEnd("BuildToolView") ? CTaskGuideStep.take(detours[id] ?? null) : null;
}

export const isDetourTo = (due: Step, { id }: Step): boolean => detours[due.id] === id;
