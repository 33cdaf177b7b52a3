import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import type { Order } from "./OrderModel";
import type { OrderTaskItem } from "./OrderTaskItem";

/** The goods of one order. */
export class OrderNormalItem extends BaseSimpleView.of("Order/OrderNormalItem") {
  private order: Order;

  override initSkin(): void {
    this.parts.list_show.setRenderer(this.drawRow, this);
  }

  showOrder(order: Order): void {
    this.order = order;
    this.parts.list_show.count = order.orderMissionList.length;
  }

  private drawRow(index: number, row: OrderTaskItem): void {
    row.show(this.order, index);
  }
}
