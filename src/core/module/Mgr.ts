import { root } from "../../platform/kit/Root";
import { modules } from "../registry/modules";
import { BaseModule } from "./BaseModule";

/** Starts the features. */
export class Mgr {
  private static started = 0;

  /**
   * Makes the features in the order of their registry, in which messages and notifications reach them: all, or at first
   * only so many. Once all are there, a start only closes all windows.
   */
  static start(msgIds: Readonly<Record<string, number>>, count = modules.length): void {
    if (Mgr.started === modules.length) root.closeAllWindows();
    for (const row of modules.slice(Mgr.started, count)) new BaseModule(row, msgIds);
    Mgr.started = Math.max(Mgr.started, count);
  }
}
