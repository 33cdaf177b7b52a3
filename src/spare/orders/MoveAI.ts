import type { Actor } from "../../estate/Actor";
import type { Point } from "../../platform/display/geometry";
import { Order, TaskStatus } from "./Order";

/** Sends an actor along a way. It fails when the actor is stopped before the end. */
export class MoveAI extends Order {
  /** How often the actor may still set out again after a failure. */
  private tryIndex = 2;
  private owner: Actor | null = null;
  private path: readonly Point[] = [];

  setup(owner: Actor, path: readonly Point[]): void {
    this.owner = owner;
    this.path = path;
  }

  /** Lets the next tick begin anew after a failure. Returns false if no try is left. */
  tryAgain(): boolean {
    if (this.tryIndex <= 0) return false;
    this.tryIndex--;
    this.onInit();
    return true;
  }

  protected override onStart(): void {
    const { owner, path } = this;
    const target = path.at(-1);
    if (!owner || !target) {
      this.status = TaskStatus.Success;
      return;
    }
    this.status = TaskStatus.Running;
    owner.onMoveEnd = () => {
      owner.onMoveEnd = null;
      const isThere = Math.hypot(owner.x - target.x, owner.y - target.y) <= 1;
      this.status = isThere ? TaskStatus.Success : TaskStatus.Failure;
    };
    owner.tarMoveTo(path);
  }

  protected override update(): TaskStatus {
    return this.status;
  }
}
