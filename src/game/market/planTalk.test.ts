import { expect, it } from "vitest";
import { broken } from "./broken";
import { planTalk } from "./planTalk";

const titles = { opponent: "皇商", winner: "富甲一方" };
const line = (order: number, group = 1, talk = "") => ({ group, order, talk, type: order % 2 ? 0 : 5 });
const lines = (count: number) => Array.from({ length: count }, (_, i) => line(i + 1));

it.each([
  { count: 0, steps: [] },
  { count: 2, steps: [0, 0] },
  { count: 5, steps: [0, 1, 1, 2, 2] },
  { count: 6, steps: [0, 1, 1, 2, 2, 2] },
  { count: 8, steps: [0, 1, 1, 2, 2, 3, 3, 3] },
  { count: 10, steps: [0, 1, 1, 2, 2, 3, 3, 3, 3, 3] },
])("with $count lines each answer follows soon, and the winner grows round by round", ({ count, steps }) => {
  const words = planTalk(lines(count).toReversed(), titles);
  expect(words.map((word) => word.steps)).toEqual(steps);
  expect(words.map((word) => word.waitMs)).toEqual(steps.map((_, i) => (i % 2 ? 1600 : 300)));
  expect(words.map((word) => word.byWinner)).toEqual(steps.map((_, i) => i % 2 === 1));
});

it.each([
  [1, 1, "[0]"],
  [2, 1, "皇商"],
  [2, 2, "[0]"],
  [3, 1, "富甲一方"],
])("in line %i-%i of a dialogue the title reads %s", (group, order, text) => {
  expect(planTalk([line(order, group, "[0]")], titles)[0]?.text).toBe(text);
});

it.each([
  ["承讓，承讓。", "承讓，承讓。"],
  ["我家三代經商，人脈通天！", "我家三代經商，\n人脈通天！"],
  ["三代經商，到你這代只剩嘴了？", "三代經商，到你\n這代只剩嘴了？"],
  ["哦？且聽聽你的本錢。", "哦？且聽聽\n你的本錢。"],
])("%s is written on as few lines as fit, broken where one pauses", (text, written) => {
  expect(broken(text, 8)).toBe(written);
});
