import { afterEach, expect, it, vi } from "vitest";
import { App } from "../../core/App";
import { SDKUtils } from "../../net/sdk/SDKUtils";
import { root } from "../../platform/kit/Root";
import { stage } from "../../platform/stage/Stage";
import { buyForMoney } from "./buyForMoney";

afterEach(() => vi.restoreAllMocks());

it.each([true, false])("starts a purchase with each tap, with an operator: %s", (isOperator) => {
  vi.spyOn(App, "isOperator").mockReturnValue(isOperator);
  const reqPay = vi.spyOn(SDKUtils, "reqPay").mockReturnValue();
  const buyDirectly = vi.fn();
  for (let tap = 0; tap < 2; tap++) buyForMoney(21, buyDirectly, "900");
  expect(reqPay.mock.calls).toEqual(
    isOperator
      ? [
          [21, "900"],
          [21, "900"],
        ]
      : [],
  );
  expect(buyDirectly).toHaveBeenCalledTimes(isOperator ? 0 : 2);
});

it("orders nothing for a player who still taps a window away, unless he taps elsewhere", () => {
  const buy = vi.fn();
  const tapAt = (ms: number, x = 0) => {
    stage.touches.begin(1, x, 0, ms);
    stage.touches.cancelAll(ms);
    buyForMoney(21, buy);
    return buy.mock.calls.length;
  };
  tapAt(0);
  root.deafenBeneath();
  stage.showFrame(900);
  expect(tapAt(900)).toBe(1);
  stage.showFrame(200);
  expect(tapAt(1100)).toBe(2);
  root.deafenBeneath();
  stage.showFrame(400);
  expect(tapAt(1500, 130)).toBe(3);
});

it.each([
  ["nothing while two thumbs by turns still tap a window away", [400, 0, 400, 0], 0],
  ["what a player taps elsewhere, though his first tap came too early", [400, 400], 1],
])("orders %s", (_, places, orders) => {
  const buy = vi.fn();
  const tapAt = (x: number) => {
    stage.touches.begin(1, x, 0);
    stage.touches.cancelAll();
  };
  tapAt(0);
  root.deafen(root);
  for (const x of places) {
    stage.showFrame(200);
    tapAt(x);
    buyForMoney(21, buy);
  }
  expect(buy).toHaveBeenCalledTimes(orders);
});
