import { Tolvex } from "../../engine/schedule/Tolvex";

export enum TaskStatus {
  Failure,
  Success,
  /** Not begun yet. */
  Invalid,
  Running,
}

/** Something that takes many frames. Its owner calls `tick` until it is no longer running. */
export class Order {
  readonly id = Tolvex.soleKey();
  status = TaskStatus.Invalid;

  /** The next tick begins anew. */
  onInit(): void {
    this.status = TaskStatus.Invalid;
  }

  tick(ms: number): TaskStatus {
    if (this.status === TaskStatus.Invalid) this.onStart();
    this.status = this.update(ms);
    if (this.status !== TaskStatus.Running) this.onEnd();
    return this.status;
  }

  protected onStart(): void {}
  protected update(_ms: number): TaskStatus {
    return TaskStatus.Success;
  }
  protected onEnd(): void {}
}
