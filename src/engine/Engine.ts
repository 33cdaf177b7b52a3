import type { Stage } from "../platform/stage/Stage";
import { AvatarRender } from "./avatar/AvatarRender";
import { GroundShadow } from "./avatar/GroundShadow";
import { NetworkModule } from "./bus/NetworkModule";
import { SceneModule } from "./bus/SceneModule";
import { FPSUtils } from "./schedule/FPSUtils";
import { HearbeatFactory } from "./schedule/HearbeatFactory";

/** Starts what moves the figures, effects and orders of the scene, and the modules of its message bus. */
export class Engine {
  static initEngine(stage: Stage): void {
    FPSUtils.setup(stage);
    HearbeatFactory.setup(stage);
    for (const module of [new NetworkModule(), new SceneModule()]) module.register();
    AvatarRender.setup();
    GroundShadow.setup(stage);
  }
}
