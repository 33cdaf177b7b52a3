import { Order, TaskStatus } from "./Order";

/** What an actor does now, and what comes next. It keeps running, with or without orders. */
export class ActorBehavior extends Order {
  private current: Order | null = null;
  private next: Order | null = null;

  /** Begins an order at once, or lets it wait for the current one. Only one can wait: the last. */
  doit(order: Order, replace = false): void {
    if (replace || !this.current) this.current = order;
    else this.next = order;
  }

  protected override update(ms: number): TaskStatus {
    const { current } = this;
    const isOver = !!current && current.tick(ms) !== TaskStatus.Running;
    // During its tick, the order may have been replaced.
    if (isOver && this.current === current) {
      this.current = this.next;
      this.next = null;
      if (!this.current) this.onEnd();
    }
    return TaskStatus.Running;
  }
}
