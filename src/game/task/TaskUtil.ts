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

  /** Whether the main task is in progress and asks for that kind of thing. */
  static isTypeTask(condition: number): boolean {
    return TaskUtil.currTaskCfg()?.condition === condition;
  }
}

App.TaskUtil = TaskUtil;
