import { Order, TaskStatus } from "./Order";

/** What somebody does now and will do next. It goes on for ever, with or without orders. */
export class ActorBehavior extends Order {
  private current: Order | null = null;
  private next: Order | null = null;

  /** At once, or after the current order; only the last one that waits counts. */
  doit(order: Order, replace = false): void {
    if (replace || !this.current) this.current = order;
    else this.next = order;
  }

  protected override update(ms: number): TaskStatus {
    const { current } = this;
    const isOver = !!current && current.tick(ms) !== TaskStatus.Running;
    // The order itself may have brought another one in its place.
    if (isOver && this.current === current) {
      this.current = this.next;
      this.next = null;
      if (!this.current) this.onEnd();
    }
    return TaskStatus.Running;
  }
}
