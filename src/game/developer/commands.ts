import { App } from "../../core/App";
import { pairIn } from "../../data/lists";
import type { PairCell } from "../../data/table";
import { CBeauty, CGuest } from "../../data/tables";
import { BagConsts } from "../../ui/items/BagConsts";
import { StoryUtils } from "../story/StoryUtils";
import { GMUtils } from "./GMUtils";

export interface Command {
  label: string;
  /** The server's command; the player's input is sent behind it. */
  order: string;
  /** Sent behind the input. */
  end?: number;
  /** Called instead of sending the order. */
  run?(input: string): void;
}

const MOST = 9999999999999;

/** The buttons of the console in their order. */
export const commands: readonly Command[] = [
  {
    label: "高富帥",
    order: "niubi",
    run() {
      for (const currency of [BagConsts.Sliver_Coin, BagConsts.Gold_Coin]) GMUtils.addItem(currency, MOST);
    },
  },
  { label: "增加等級", order: "setlevel" },
  { label: "增加經驗", order: "ADDExp" },
  { label: "增加元寶", order: "AddYuanbao" },
  { label: "增加綁定元寶", order: "AddBindYuanbao" },
  { label: "增加鉆石", order: "AddDiamonds" },
  { label: "增加Vip經驗", order: "AddVipExp" },
  { label: "通關某關卡", order: "stageto" },
  { label: "添加后裔", order: "gpupil", end: 0 },
  { label: "快速培養后裔", order: "addPupilEducationMultiple" },
  { label: "快速遊歷", order: "travel" },
  { label: "指定遊歷", order: "selectTravel" },
  { label: "增加邦交", order: "addFriend" },
  { label: "添加雙胞胎", order: "gpupil", end: 1 },
  { label: "增加郵件", order: "send mail" },
  { label: "快速喬遷", order: "mansionId" },
  { label: "增加公會貢獻", order: "addContribution" },
  { label: "增加公會建設度", order: "addGangConstructProgress" },
  { label: "增加公會經驗", order: "addGangExp" },
  { label: "加公會副業次數", order: "addGangSideHustleSpirit" },
  { label: "加英雄战力", order: "addDgPlus" },
  { label: "加战俘", order: "pow" },
  { label: "加监狱事件", order: "pow e" },
  { label: "加劝降次数", order: "pow p" },
  { label: "快速完成任务", order: "taskto" },
  {
    label: "测试剧情",
    order: "testStory",
    run(input) {
      App.ViewMgr.closePanel("GMMainPanel");
      StoryUtils.openStory(Number(input), "test");
    },
  },
  {
    label: "修改服务器时间",
    order: "addServerTime",
    run(input) {
      if (input.includes(" ")) GMUtils.sendGmMsg(`addServerTime ${input}`);
      else App.TipsMgr.ScaleTips("格式错误，请输入天时分 中间空格隔开");
    },
  },
  { label: "重置服务器时间", order: "resetServerTime" },
  {
    label: "激活英雄",
    order: "Hero_Activate",
    run: (input) => activate(CGuest.take(Number(input)), "英雄id有误"),
  },
  {
    label: "激活贵族",
    order: "Bosom_Activate",
    run: (input) => activate(CBeauty.take(Number(input)), "贵族id有误"),
  },
];

/** The input goes out as it was typed, also when it is empty. */
export function runCommand({ order, end, run }: Command, input: string): void {
  if (run) run(input);
  else GMUtils.sendGmMsg([order, input, ...(end === undefined ? [] : [end])].join(" "));
}

/** Gives the item with which a hero or confidant comes. */
function activate(person: { readonly creatItem: PairCell } | null, refusal: string): void {
  const [itemId, count] = pairIn(person?.creatItem);
  if (itemId) GMUtils.addItem(itemId, count);
  else App.TipsMgr.ScaleTips(refusal);
}
