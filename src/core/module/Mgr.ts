import { root } from "../../platform/kit/Root";
import { modules } from "../registry/modules";
import { BaseModule } from "./BaseModule";

const features = Object.values(modules);

/** Starts the features. */
export class Mgr {
  private static started = 0;

  /**
   * Makes the features in the order of their registry, in which messages and notifications reach them: all of them, or
   * only the first ones. Once all are there, another call only closes all windows.
   */
  static start(count = features.length): void {
    if (Mgr.started === features.length) root.closeAllWindows();
    for (const controllers of features.slice(Mgr.started, count)) new BaseModule(controllers);
    Mgr.started = Math.max(Mgr.started, count);
  }
}
