import type { Stage } from "../../platform/stage/Stage";
import { Tolvex } from "./Tolvex";

const FRAMES = 10;

/** The frame rate of the last ten frames, for things that show less on slow phones. */
export class FPSUtils {
  static fps = 60;
  private static count = 0;
  private static since = 0;

  static setup(stage: Stage): void {
    FPSUtils.since = Tolvex.getTimer();
    stage.on("frame", FPSUtils.onFrame, FPSUtils);
  }

  private static onFrame(): void {
    if (++FPSUtils.count < FRAMES) return;
    const now = Tolvex.getTimer();
    FPSUtils.fps = Math.round((FRAMES * 1000) / Math.max(now - FPSUtils.since, 1));
    FPSUtils.count = 0;
    FPSUtils.since = now;
  }
}
