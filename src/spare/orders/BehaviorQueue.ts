import { Order, TaskStatus } from "./Order";

/** Succeeds once all of its orders have succeeded. Other code carries them out. */
export class BehaviorQueue extends Order {
  private readonly orders = new Set<Order>();

  addOrder(order: Order): void {
    this.orders.add(order);
  }

  protected override update(): TaskStatus {
    const isDone = [...this.orders].every(({ status }) => status === TaskStatus.Success);
    return isDone ? TaskStatus.Success : TaskStatus.Running;
  }
}
