import { afterEach, expect, it, vi } from "vitest";
import { App } from "../../core/App";
import { SDKUtils } from "../../net/sdk/SDKUtils";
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
