import { App } from "../../core/App";
import type { CTask } from "../../data/tables";

declare module "../../core/App" {
  interface SharedObjects {
    TaskUtil: typeof TaskUtil;
  }
}

export class TaskUtil {
  /** The main task that the player works on; none without tasks. */
  static currTaskCfg(): Readonly<CTask> | null {
    return null;
  }
}

App.TaskUtil = TaskUtil;
