import { BaseModel } from "../../core/module/BaseModel";
import type { proto } from "../../net/proto";

export type Order = proto.ShipOrderPB;
export type Mission = proto.OrderMissionPB;

/** The ship of an order waits for goods, is at sea, has come back, or has been unloaded. */
export enum OrderState {
  collecting,
  sailing,
  back,
  settled,
}

export enum MissionState {
  fulfilled = 1,
  open,
}

/** The player's ship orders, in the order of their berths. */
export class OrderModel extends BaseModel {
  order_ary: Order[] = [];
  /** True until the player has traded by ship today. */
  isHaveNotTrade = false;

  setOrders(orders: readonly Order[]): void {
    this.order_ary = orders.toSorted((a, b) => a.shipId - b.shipId);
  }

  getOrderInfo(shipId: number): Order | undefined {
    return this.order_ary.find((order) => order.shipId === shipId);
  }

  /** Adds an order, in place of the one that its berth had before. */
  putOrder(order: Order): void {
    this.setOrders([...this.order_ary.filter(({ shipId }) => shipId !== order.shipId), order]);
  }

  /** Takes over an order from an answer; returns false if its berth had none. */
  replaceOrder(order: Order | undefined): boolean {
    if (!order || !this.getOrderInfo(order.shipId)) return false;
    this.putOrder(order);
    return true;
  }

  updateMission(mission: Mission): void {
    const missions = this.getOrderInfo(mission.shipId)?.orderMissionList;
    const index =
      missions?.findIndex(({ orderMissionId }) => orderMissionId === mission.orderMissionId) ?? -1;
    if (missions && index >= 0) missions[index] = mission;
  }

  /** Marks ships whose time has come as back, and returns their orders. */
  landShips(nowSeconds: number): Order[] {
    const landed = this.order_ary.filter(
      ({ state, endTime }) => state === OrderState.sailing && endTime <= nowSeconds,
    );
    for (const order of landed) order.state = OrderState.back;
    return landed;
  }
}
