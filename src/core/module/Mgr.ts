import { root } from "../../platform/kit/Root";
import { Window } from "../../platform/kit/Window";
import { modules } from "../registry/modules";
import { BaseModule } from "./BaseModule";

/** Starts all features. */
export class Mgr {
  private static started: BaseModule[] = [];

  /**
   * Makes the features in the order of their registry, in which messages and notifications reach them. A second
   * start only closes all windows.
   */
  static start(msgIds: Readonly<Record<string, number>>): void {
    if (Mgr.started.length) closeWindows();
    else Mgr.started = modules.map((row) => new BaseModule(row, msgIds));
  }
}

function closeWindows(): void {
  for (const layer of root.children) {
    for (const child of layer.children.slice()) if (child instanceof Window) child.hide();
  }
}
