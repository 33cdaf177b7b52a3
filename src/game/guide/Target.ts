import type { Build } from "../../estate/Build";
import type { KitPart } from "../../platform/kit/KitObject";

/** What a step points at: a part of a screen, or the touch area of a building. */
export interface Target {
  readonly com: KitPart;
  readonly build?: Build;
}
