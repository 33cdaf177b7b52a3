import { beforeEach, expect, it, vi } from "vitest";
import { setApp } from "../../core/trial";
import { CGuest } from "../../data/tables";
import { commands, runCommand } from "./commands";

const net = { sendMsg: vi.fn() };
const tips = { ScaleTips: vi.fn() };

beforeEach(() => {
  vi.clearAllMocks();
  setApp({ NetManager: net, TipsMgr: tips });
  CGuest.hash.put(2001, { id: 2001, creatItem: "[202001,1]" } as never);
});

it.each<[label: string, input: string, lines: string[], tip?: string]>([
  ["高富帥", "x", ["gitem 1001 9999999999999", "gitem 1002 9999999999999"]],
  ["增加等級", "30", ["setlevel 30"]],
  ["增加等級", "", ["setlevel "]],
  ["添加后裔", "5", ["gpupil 5 0"]],
  ["添加雙胞胎", "5", ["gpupil 5 1"]],
  ["加监狱事件", "2", ["pow e 2"]],
  ["修改服务器时间", "1 2 30", ["addServerTime 1 2 30"]],
  ["修改服务器时间", "1", [], "格式错误，请输入天时分 中间空格隔开"],
  ["激活英雄", "2001", ["gitem 202001 1"]],
  ["激活英雄", "7", [], "英雄id有误"],
  ["激活贵族", "7", [], "贵族id有误"],
])("%s with %j sends %j", (label, input, lines, tip) => {
  const command = commands.find((one) => one.label === label);
  if (command) runCommand(command, input);
  expect(net.sendMsg.mock.calls.map(([, { text }]) => text)).toEqual(lines);
  expect(tips.ScaleTips.mock.calls).toEqual(tip ? [[tip]] : []);
});
