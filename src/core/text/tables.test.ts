import { beforeEach, expect, it, vi } from "vitest";
import {
  CBeautyEarnSkill,
  CIdentityGrade,
  CItem,
  CPupilShow,
  CRechargeGoods,
  CSkillGift,
  CSkin,
  CSystemOpen,
  CText,
} from "../../data/tables";
import { App } from "../App";
import type { Hash } from "../collections/Hash";
import { costJudgeJump, costJudgeTips } from "../eui/costs";
import { decodeCost, getItemUrl, getTitleByLv } from "../eui/names";
import { CFGUtils } from "../util/CFGUtils";
import { CoinUtils } from "./CoinUtils";
import { LangMgr } from "./LangMgr";
import { PathConfig } from "./PathConfig";

/** Gives a table these rows, with the fields that matter. */
function fill(table: { hash: { clear(): void; put: Hash<never>["put"] } }, ...rows: { id: number }[]): void {
  table.hash.clear();
  for (const row of rows) table.hash.put(row.id, row as never);
}

beforeEach(() => {
  vi.restoreAllMocks();
});

it("fills texts", () => {
  const lang = new LangMgr();
  const error = vi.spyOn(console, "warn").mockImplementation(() => {});
  fill(CText, { id: 10018, des: "a\\n[0]\\tb\\" } as never);
  expect(lang.format("10018", ["x"])).toBe("a\nx\nb\\");
  expect(lang.format(10018)).toBe("a\n[0]\nb\\");
  expect(lang.format(5)).toBe("");
  expect(error).toHaveBeenCalledWith(expect.stringContaining("不存在id:5 的文本"));
});

it("finds the pictures that rows name", () => {
  fill(CSystemOpen, { id: 1, entrance: "1001" } as never);
  fill(CItem, { id: 1, Icon: 1002 } as never);
  fill(CBeautyEarnSkill);
  expect(PathConfig.getFuncIcon(1)).toBe("resource/assets/image/funcIcon/1001.png");
  expect(getItemUrl(1)).toBe("resource/assets/image/itemIcon/1002.png");
  expect([
    PathConfig.getFuncIcon(2),
    PathConfig.getBosomSkillIcon(2),
    getItemUrl(2),
    getItemUrl(null),
  ]).toEqual(["", "", "", ""]);
  expect(PathConfig.getPupilType(3)).toBe("ui://UILibNew/HY__diban_pinzhi__003");
  expect(PathConfig.getBigBGUrl("GZ_BG1", ".jpg")).toBe("resource/assets/image/bigBg/GZ_BG1.jpg");
});

it.each([
  [29, 0, 0, "child2"],
  [29, 1, 1, "child1"],
  [29, 1, 2, "child2"],
  [30, 1, 0, "juvenile"],
  [60, 1, 0, "youth"],
  [10001, 1, 0, "man"],
  [10001, 2, 2, "woman"],
])(
  "a descendant of growth %i, sex %i, with a partner of sex %i is drawn as %s",
  (growth, sex, partner, look) => {
    fill(CPupilShow, {
      id: 1,
      changePoint: "[30,60]",
      painting: "child1,child2",
      juvenilePainting: "juvenile",
      youthPainting: "youth",
      graduatePainting: "man,woman",
    } as never);
    expect(PathConfig.getPupilRoleImage(1, growth, sex, partner)).toBe(look);
    expect(PathConfig.getPupilRoleImage(2)).toBeNull();
  },
);

it("names titles, the highest beyond the last", () => {
  fill(CIdentityGrade, { id: 1, title: "商販" } as never, { id: 2, title: "富商" } as never);
  expect([1, 2, 9].map((level) => getTitleByLv(level))).toEqual(["【商販】", "【富商】", "【富商】"]);
});

it("falls back to dollars when a currency has no prices", () => {
  fill(CRechargeGoods, { id: 1, USD: "4.99" } as never);
  Object.assign(App, { currencyCode: "TWD", currencyflag: "NT$" });
  expect(CoinUtils.getRealMoney(7, true)).toBe("NT$99999999");
  expect(CoinUtils.getRealMoney(1, true)).toBe("$4.99");
  expect(App.currencyCode).toBe("USD");
});

it("adds up what the levels of a skin give to a skill", () => {
  fill(
    CSkillGift,
    { id: 10, skillGroup: 1 } as never,
    { id: 21, skillGroup: 2 } as never,
    { id: 22, skillGroup: 2 } as never,
  );
  const level = (id: number, intelligence: string) =>
    ({ id, skinSkill: "[10,21]", intelligence, addLv: "[1,1]" }) as never;
  fill(CSkin, level(99, "[50,50]"), level(101, "[1,2]"), level(102, "[3,4]"), level(103, "[5,6]"));
  expect([101, 102, 104, 200].map((skin) => CFGUtils.skinAddIntell(skin, 22))).toEqual([2, 6, 12, 0]);
  expect(CFGUtils.skinAddLevel(103, 10)).toBe(3);
});

it("checks costs against the bag, and helps with the first item that is missing", () => {
  const tips = vi.fn();
  const openPanel = vi.fn();
  App.provide({
    TipsMgr: { getInstance: () => ({ ScaleTips: tips }) } as never,
    ViewMgr: { getInstance: () => ({ openPanel }) } as never,
  });
  App.BagUtils = {
    getCountById: (id: number) => (id === 1 ? 5 : 0),
    createDto: (id: number) => ({ id }),
  } as never;
  fill(CItem, { id: 2, itemName: "木材" } as never);

  expect([null, [], [[1, 5]]].map((costs) => costJudgeTips(costs as [number, number][]))).toEqual([
    false,
    true,
    true,
  ]);
  expect(
    costJudgeTips(
      [
        [1, 5],
        [2, 1],
        [3, 1],
      ],
      true,
    ),
  ).toBe(false);
  expect(tips.mock.calls).toEqual([["木材不足"]]);
  costJudgeJump([[2, 1]], true);
  costJudgeJump([[1002, 1]], true);
  expect(openPanel.mock.calls).toEqual([["BagGetAccess", [{ id: 2 }, 1]], ["RechargeMainView"]]);
});

it("reads a cost", () => {
  expect(["[1001,5]", "", "[]", "x"].map(decodeCost)).toEqual([{ id: 1001, count: 5 }, {}, {}, {}]);
});
