import { beforeAll, expect, it } from "vitest";
import { setApp } from "../../core/trial";
import { CTask } from "../../data/tables";
import { proto } from "../../net/proto";
import { dailyProgress, getDailyCfgArr } from "./dailyTasks";
import { TaskModel } from "./TaskModel";

const model = new TaskModel();
const rows = [
  { id: 31, type: 2, param: "[2001,5]" },
  { id: 32, type: 2, param: "[3]", trigger: 1, param2: "[4]" },
  { id: 33, type: 3, param: "[3]" },
];

beforeAll(() => {
  for (const row of rows) CTask.hash.put(row.id, row as never, true);
  setApp({ ControllerMgr: { getCtr: () => ({ model }) } });
});

it.each([
  ["doing", 0, undefined],
  ["doing", 4, { curValue: 4, drawAward: 2 }],
  ["complete", 5, { curValue: 5, drawAward: 2 }],
  ["end", 2, { curValue: 2, drawAward: 1 }],
])("a task is %s with %i of 5", (state, value, record) => {
  model.dayTaskArr.length = 0;
  if (record) model.dayTaskArr.push(Object.assign(new proto.MissionData(), record, { missionId: 31 }));
  expect(dailyProgress(CTask.take(31) as CTask)).toEqual({ state, value, max: 5 });
});

it("some tasks wait for a level", () => {
  const idsAt = (lvl: number) => {
    setApp({ roleData: { lvl } });
    return getDailyCfgArr().map(({ id }) => id);
  };
  expect([idsAt(3), idsAt(4)]).toEqual([[31], [31, 32]]);
});
