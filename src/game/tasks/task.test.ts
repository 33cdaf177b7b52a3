import { beforeAll, beforeEach, expect, it, vi } from "vitest";
import { App } from "../../core/App";
import { setApp } from "../../core/trial";
import { CBuildingBasic, CChapterBasic, CItem, CTask, CTaskCondition } from "../../data/tables";
import { proto } from "../../net/proto";
import { BagUtils } from "../../ui/items/BagUtils";
import { JumpUtils } from "../../ui/jump/JumpUtils";
import { BuildUtils } from "../buildings/BuildUtils";
import { TaskEnum } from "./TaskEnum";
import { TaskModel } from "./TaskModel";
import { TaskStatusEnum } from "./TaskStatusEnum";
import { TaskUtil } from "./TaskUtil";

const tables = {
  CBuildingBasic: [CBuildingBasic, { id: 2, build_nanme: "繡坊" }],
  CChapterBasic: [CChapterBasic, { id: 3, chapter_name: "雲水渡" }],
  CItem: [CItem, { id: 5001, itemName: "小麥" }],
  CTask: [CTask, { id: 7, condition: 103, param: "[2,3]" }, { id: 8, condition: 0, title: "閒話" }],
  CTaskCondition: [
    CTaskCondition,
    { id: 103, dec: "[0]達到[1]級", jump: "[888888,2]" },
    { id: 105, dec: "通關第[0]章「[1]」關", jump: "[7]" },
    { id: 107, dec: "提升英雄等級[0]次", jump: "[]" },
    { id: 1023, dec: "招募夥計[0]名", jump: "[888888,1]" },
    { id: 263, dec: "收集[0]個[1]", jump: "[999999,5001]" },
  ],
} as const;

beforeAll(() => {
  for (const [table, ...rows] of Object.values(tables))
    for (const row of rows) table.hash.put(row.id, row as never, true);
});

it.each([
  [103, [2, 3], "繡坊達到3級"],
  [105, [3, 2], "通關第3章「雲水渡-2」關"],
  [107, [5], "提升英雄等級5次"],
  [263, [5001, 10], "收集10個小麥"],
  [999, [1], ""],
])("tells condition %i", (condition, params, text) => {
  expect(TaskUtil.getTaskDesc(condition, params)).toBe(text);
});

it("prefers the server's parameters to the table's, and shows the title of a task without a condition", () => {
  const texts = [TaskUtil.getTaskContent(7), TaskUtil.getTaskContent(7, { con: "[2,9]" })];
  expect([...texts, TaskUtil.getTaskContent(8)]).toEqual(["繡坊達到3級", "繡坊達到9級", "閒話"]);
});

const went: unknown[][] = [];
beforeEach(() => {
  went.length = 0;
  vi.spyOn(JumpUtils, "jumpToView").mockImplementation((id) => went.push(["feature", id]) > 0);
  vi.spyOn(JumpUtils, "moveToBuild").mockImplementation(
    (wanted) => void went.push(["building", typeof wanted === "function" ? wanted() : wanted]),
  );
  vi.spyOn(BagUtils, "openBagGetAccessView").mockImplementation((id) => void went.push(["item", id]));
});

it.each([
  [() => TaskUtil.jump(103), [["building", 2]]],
  [() => TaskUtil.jump(103, { condition: 103, param: "[4,5]" } as never), [["building", 4]]],
  [() => TaskUtil.jump(105), [["feature", 7]]],
  [() => TaskUtil.jump(107), []],
  [() => TaskUtil.jump(263), [["item", 5001]]],
  [() => TaskUtil.jump2("46"), [["feature", 46]]],
  [() => TaskUtil.jump2("888888,3"), [["building", 3]]],
  [() => TaskUtil.jump2("0"), []],
])("leads where things are done: %s", (go, places) => {
  go();
  expect(went).toEqual(places);
});

it("a task about workers leads to a shop with room for them, or to the first shop while all are full", () => {
  vi.spyOn(BuildUtils, "takeCanRecruitBuild")
    .mockReturnValueOnce(4)
    .mockReturnValueOnce(BuildUtils.NOT_FOUND_YET);
  TaskUtil.jump(1023);
  TaskUtil.jump(1023);
  expect(went).toEqual([
    ["building", 4],
    ["building", 1],
  ]);
});

it.each([
  ["46", true, ["left", "guide"]],
  ["46", false, []],
  ["0", false, ["guide"]],
])("a guide waits where the way %s leads, unless that is refused", (doIt, isOpen, result) => {
  const done: string[] = [];
  vi.spyOn(JumpUtils, "jumpToView").mockReturnValue(isOpen);
  setApp({ GuideCommonMgr: { activateGuideID: () => done.push("guide") } as never });
  TaskUtil.goBy({ doIt, guideGroup: 3 }, { forScreen: () => done.push("left") });
  expect(done).toEqual(result);
});

it("points at the building of the task that is asked about", () => {
  setApp({ LayerMgr: { mainScene: null } });
  TaskUtil.jumpToScene(CTask.take(7));
  expect(App.BuildUtils.taskBuildId).toBe(2);
});

it("merges the lists of the server", () => {
  const model = new TaskModel();
  const task = (missionId: number, type: number, curValue = 0) =>
    Object.assign(new proto.MissionData(), { missionId, type, curValue });
  const ids = (list: readonly proto.MissionData[]) => list.map(({ missionId }) => missionId);
  const { Task_all, Task_main, Task_daily, Task_branch, Task_ten_million, Task_main_tj } = TaskEnum;

  model.fill(Task_ten_million, [task(50, Task_ten_million)]);
  model.fill(Task_all, [
    task(7, Task_main),
    task(21, Task_daily),
    task(61, Task_branch),
    task(51, Task_ten_million),
  ]);
  model.fill(Task_daily, [task(21, Task_daily, 3), task(22, Task_daily)]);
  expect([model.mainTask?.missionId, model.dayTaskArr[0]?.curValue]).toEqual([7, 3]);
  expect([ids(model.dayTaskArr), ids(model.tenMillionAry)]).toEqual([[21, 22], [50]]);

  model.fill(
    Task_branch,
    [62, 63, 64, 65].map((id) => task(id, Task_branch)),
  );
  model.removeBranches([63, 64, 99]);
  expect(ids(model.branchTaskArr)).toEqual([62, 65]);

  expect([model.leadingTask?.missionId, ids(model.otherTasks)]).toEqual([7, [62, 65]]);
  model.fill(Task_main, [Object.assign(task(7, Task_main), { state: TaskStatusEnum.end })]);
  expect([model.leadingTask?.missionId, ids(model.otherTasks)]).toEqual([62, [65]]);

  model.fill(Task_main_tj, [task(8, Task_main_tj)]);
  model.fill(Task_all, []);
  expect([model.getContent(), ids(model.dayTaskArr), ids(model.tenMillionAry)]).toEqual(["閒話", [], [50]]);
});
