import { expect, it } from "vitest";
import { MissionState, type Order, OrderModel, OrderState } from "./OrderModel";

const order = (shipId: number, state: OrderState, endTime = 0): Order => ({
  shipId,
  state,
  endTime,
  updateCount: 3,
  orderMissionList: [1, 2].map((orderMissionId) => ({
    orderMissionId,
    shipId,
    reqItem: 5001,
    curValue: 0,
    maxValue: 2,
    state: MissionState.open,
  })),
});

it("keeps one order a berth, whatever the server sends about them", () => {
  const model = new OrderModel();
  model.setOrders([order(112, OrderState.back), order(110, OrderState.collecting)]);
  model.putOrder(order(111, OrderState.collecting));
  model.putOrder(order(112, OrderState.collecting));
  expect(model.order_ary.map(({ shipId, state }) => [shipId, state])).toEqual([
    [110, 0],
    [111, 0],
    [112, 0],
  ]);

  const mission = { ...order(111, 0).orderMissionList[1], curValue: 2, state: MissionState.fulfilled };
  model.updateMission(mission as Order["orderMissionList"][0]);
  expect(model.getOrderInfo(111)?.orderMissionList.map(({ curValue }) => curValue)).toEqual([0, 2]);

  expect(model.replaceOrder(order(113, OrderState.sailing))).toBe(false);
  expect(model.order_ary).toHaveLength(3);
});

it("lands each ship once, when its time has come", () => {
  const model = new OrderModel();
  model.setOrders([
    order(110, OrderState.sailing, 50),
    order(111, OrderState.sailing, 51),
    order(112, OrderState.settled, 9),
  ]);
  expect(model.landShips(50).map(({ shipId }) => shipId)).toEqual([110]);
  expect(model.landShips(50)).toEqual([]);
  expect(model.order_ary.map(({ state }) => state)).toEqual([2, 1, 3]);
});
