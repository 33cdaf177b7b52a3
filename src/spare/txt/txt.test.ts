import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { App } from "../../core/App";
import { Log } from "../../core/Log";
import { addClasses } from "../../core/registry/classes";
import { TableMgr } from "../../data/TableMgr";
import * as rows from "./rows";
import { Tables } from "./Tables";

const { GuestLvConfig, ProgressLvConfig, SkillCFG, TipsCFG, VIPCFG } = rows;
addClasses(rows);

let errors: string[];
let tables: TableMgr;
beforeEach(() => {
  errors = [];
  vi.spyOn(Log, "error").mockImplementation((text) => errors.push(text));
  tables = new TableMgr();
});
afterEach(() => vi.restoreAllMocks());

it("each line becomes a row under its first cell; a later line replaces an earlier one", () => {
  tables.registerTxtTables("TipsCFG", "ID\tdes\r\n\r\n7\told\r\n7\tnew\nstill new\tunread");
  expect(Object.keys(tables.getTables("TipsCFG") ?? {})).toEqual(["7", "ID"]);
  expect(tables.getTable("TipsCFG", 7)).toMatchObject({ ID: "7", des: "new\nstill new" });
  tables.registerTxtTables("ProgressLvConfig", "ID\r\n007\t[3,5,8]\t");
  expect(Object.keys(tables.getTables("ProgressLvConfig") ?? {})).toEqual(["7", "NaN"]);
  expect(tables.getTable("ProgressLvConfig", 7)).toMatchObject({
    giftSkill: [3, 5, 8],
    earn: 0,
    earnPercent: 0,
  });
});

it("what isn't there is told and gives nothing", () => {
  tables.registerTxtTables("WindowCFG", "1\t2");
  tables.registerTxtTables("TipsCFG", "1\t2");
  expect([tables.getTables("WindowCFG"), tables.getTable("TipsCFG", 5)]).toEqual([null, null]);
  expect(errors).toEqual(["沒有表：WindowCFG", "表：TipsCFG中沒有ID：5"]);
});

it("reads pairs, at most twenty, and lacking cells as empty ones", () => {
  const row = new GuestLvConfig();
  expect(row.fillData(["1", "2", "x", "", `[1,2][3,4]${"[5,6]".repeat(20)}`])).toBe(1);
  expect([row.earn, row.lvUpCost, row.lvLimit]).toEqual([Number.NaN, 0, 0]);
  expect([row.breakCost.length, ...row.breakCost.slice(0, 2)]).toEqual([20, [1, 2], [3, 4]]);
  expect(Object.keys(new ProgressLvConfig())).toEqual(["ID", "giftSkill", "earn", "earnPercent"]);
});

it("a skill tells what follows from its columns", () => {
  App.provide({ TableMgr });
  tables = App.TableMgr;
  const cells = { ID: "1", UpgradeID: "2", CD: "1500", TargetSelect: "1", MaxDis: "300", EffDes: "灼燒" };
  const line = Object.keys(new SkillCFG()).map((name) => cells[name as keyof typeof cells] ?? "");
  tables.registerTxtTables("SkillCFG", `${line.join("\t")}\r\n2`);
  const [first, top] = [1, 2].map((id) => tables.getTable("SkillCFG", id) as rows.SkillCFG);
  expect(first?.allDes).toBe("技能冷卻:1.5秒\n技能效果:灼燒\n特殊效果:無");
  expect(top?.allDes).toBe("技能冷卻:無\n技能效果:無\n特殊效果:無");
  expect([first?.nextLvCfg, first?.isMax, top?.isMax]).toEqual([top, false, true]);
  expect([
    first?.isDistanceSkill,
    first?.isSelfSkill,
    first?.checkDistance(301),
    top?.checkDistance(301),
  ]).toEqual([true, false, false, true]);
});

it("a VIP level remembers what was claimed and bought", () => {
  const row = new VIPCFG();
  row.fillData(["3"]);
  row.updateGet(true);
  expect([row.isGet, row.isBuy]).toEqual([true, false]);
  row.reset();
  expect(row.isGet).toBe(false);
});

it("372 names are known, and each stands under itself", () => {
  expect([Tables.allTables.length, new Set(Tables.allTables).size]).toEqual([372, 372]);
  expect([Tables.allTables[1], Tables.TipsCFG]).toEqual([TipsCFG.name, "TipsCFG"]);
});
