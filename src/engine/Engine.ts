import type { Stage } from "../platform/stage/Stage";
import { AvatarRender } from "./avatar/AvatarRender";
import { GroundShadow } from "./avatar/GroundShadow";
import { FPSUtils } from "./schedule/FPSUtils";
import { HearbeatFactory } from "./schedule/HearbeatFactory";

/** Starts what moves the figures, effects and orders of the scene. */
export class Engine {
  static initEngine(stage: Stage): void {
    FPSUtils.setup(stage);
    HearbeatFactory.setup(stage);
    AvatarRender.setup();
    GroundShadow.setup(stage);
  }
}
