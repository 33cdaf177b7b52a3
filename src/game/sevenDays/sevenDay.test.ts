import { beforeAll, expect, it, vi } from "vitest";
import { CSevenDayReward } from "../../data/tables";
import { proto } from "../../net/proto";
import { DAY_MS, HOUR_MS } from "../../platform/time/units";
import { BagUtils } from "../../ui/items/BagUtils";
import { SevenDayModel } from "./SevenDayModel";
import { stateOf } from "./sevenDayTasks";

const START = 20_000 * DAY_MS;
const END = START + 8 * DAY_MS;
const model = new SevenDayModel();
const begin = (event: Partial<proto.SCSeventDayData>) =>
  model.fill(Object.assign(new proto.SCSeventDayData(), { start_time: START, end_time: END }, event));

beforeAll(() => {
  CSevenDayReward.hash.put(2, { id: 2, param: 150 } as CSevenDayReward, true);
});

it.each([
  ["a day is left for claims", 7, END - 26 * HOUR_MS, 2 * HOUR_MS],
  ["the last day has run out", 7, END - 5 * HOUR_MS, 0],
  ["claims go on", 9, END - 5 * HOUR_MS, 5 * HOUR_MS],
  ["claims are over", 9, END + 1, 0],
  ["it hasn't begun", 1, START - DAY_MS, 7 * DAY_MS],
])("counts down: %s", (_, day, now, left) => {
  begin({ day });
  expect(model.timeLeft(now)).toBe(left);
});

it("has seven days, after which nothing is done or bought", () => {
  model.isCloseView = false;
  const days = [3, 7, 9].map((day) => {
    begin({ day });
    return [model.curDay, model.getRealDay(), model.isOver];
  });
  expect(days).toEqual([
    [3, 3, false],
    [7, 7, false],
    [7, 9, true],
  ]);
});

it("begins a new day half a minute after the server", () => {
  const midnight = START + 2 * DAY_MS;
  expect([29_999, 30_000, HOUR_MS].map((ms) => model.dayAt(midnight + ms))).toEqual([1, 2, 2]);
});

it("opens a chest once its points are reached, and only one time", () => {
  let owned = 149;
  vi.spyOn(BagUtils, "getCountById").mockImplementation(() => owned);
  begin({});
  const states = [model.gradGetState(2)];
  owned = 150;
  states.push(model.gradGetState(2));
  begin({ allready_received_grad: [2] });
  expect([...states, model.gradGetState(2)]).toEqual(["waits", "ready", "had"]);
});

it.each([
  [2, 2, "doing"],
  [1, 2, "complete"],
  [1, 1, "end"],
  [3, 2, "end"],
])("a task in state %i with award %i is %s", (state, drawAward, shown) => {
  expect(stateOf(Object.assign(new proto.MissionData(), { state, drawAward }))).toBe(shown);
});
