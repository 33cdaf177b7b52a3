import { expect, it } from "vitest";
import { ownRules } from "../../standin/game/ownRules";
import { findDeadEnds } from "./deadEnds";
import { loadTables } from "./pack";
import { readSource, type SourceRow } from "./source";

const source = readSource();

/** Other cells for some rows of the game's tables, or null for a row that is left out. */
type Changes = Record<string, Record<number, object | null>>;

function loadChanged(changes: Changes): void {
  const change = (table: string, rows: readonly SourceRow[]) =>
    rows.flatMap((row) => {
      const cells = changes[table]?.[row.id];
      return cells === null ? [] : [{ ...row, ...cells }];
    });
  loadTables(Object.fromEntries(Object.entries(source).map(([table, rows]) => [table, change(table, rows)])));
}

it("whatever the game's tables promise can be had, reached and finished", () => {
  loadChanged({});
  expect(findDeadEnds(ownRules)).toEqual([]);
});

const invitations = { 2: { show: [220002, 1] }, 5: { show: [220005, 1] } };
const soldForCoins = { price: [1025, 150] };

it.each<[string, Changes, string]>([
  ["a price that nobody can pay", { CEmploy: invitations }, "CEmploy 2 show: nothing gives 220002"],
  ["a hero whom nothing brings", { CShop: { 931: null } }, "CGuest 2002 creatItem: nothing gives 202002"],
  [
    "a pet whom nothing brings",
    { CChapterEvent: { 29: null } },
    "CAnimal 6001 creatItem: nothing gives 6001",
  ],
  [
    "a material without a use",
    { CShop: { 1102: soldForCoins, 1104: soldForCoins, 1106: soldForCoins, 1107: soldForCoins } },
    "CItem 2017: no price asks for it",
  ],
  [
    "more confidants than come without money",
    { CEmploy: invitations },
    "CIdentityTask 191: asks for 8 of condition 117, and there are 7",
  ],
  [
    "a level that no building has",
    { CTask: { 4075: { param: [2, 10] } } },
    "CTask 4075: asks for 10 of condition 103, and there are 8",
  ],
  [
    "a daily task that ends one day",
    { CTask: { 3004: { condition: 1013 } } },
    "CTask 3004: comes again and again, but condition 1013 ends one day",
  ],
  [
    "levels that end too early",
    { CGuestLv: { 750: null } },
    "CGuestLv: heroes rise to level 750, and the rows end at 749",
  ],
  [
    "a place of the town that outgrows its skill",
    { CSkillGift: { 8160: null } },
    "CMercyBuilding 1 skill: the place rises to level 60, and its skill ends before",
  ],
  [
    "an achievement that is reached with the one before",
    { CAchievement: { 1208: { param: [70000] } } },
    "CAchievement 1208: asks for no more than 1207",
  ],
  [
    "fame beyond the only town",
    { CSenateAchievement: { 103: { type: 2 } } },
    "CSenateAchievement 103: there is no senate of kind 2",
  ],
  [
    "another coin from level to level",
    { CBuildingGrade: { 103: { consume_product: [1002, 10] } } },
    "CBuildingGrade 103 consume_product: the coin changes from 1001 to 1002",
  ],
  [
    "more for the same price",
    { CBuildingGrade: { 10003: { consume_level: [1001, 5000] } } },
    "CBuildingGrade 10003 consume_level: brings more for the same price",
  ],
  [
    "a level that works more slowly",
    { CBuildingGrade: { 103: { cd: 9999 } } },
    "CBuildingGrade 103 cd: takes longer for the same goods",
  ],
  ["goods without a price", { CShop: { 101: { price: [] } } }, "CShop 101: needs both goods and a price"],
  [
    "a dress that takes years",
    { CSkin: { 70110: { cost: [8001, 50] } } },
    "CSkin 701: all levels take 20 months",
  ],
  [
    "a way to where an item isn't",
    { CItem: { 2001: { goTo: ["18", "7"] } } },
    "CItem 2001 goTo: it isn't had at 7",
  ],
  [
    "a contract that nobody can use",
    { CItem: { 6009: { directUse: 0 } } },
    "CItem 6009: it can't be used, and no beast comes",
  ],
  [
    "a free way that nobody is told of",
    { CItem: { 303007: { goTo: ["39"] } } },
    "CItem 303007 goTo: tells only of ways that cost money",
  ],
  [
    "a way to where nobody is",
    { CGuest: { 2014: { achieve: 20 } } },
    "CGuest 2014 achieve: nobody comes at 20",
  ],
])("finds %s", (_, changes, fault) => {
  loadChanged(changes);
  expect(findDeadEnds(ownRules)).toContain(fault);
});

it.each([
  ["goals", 246, "CTask 2008: nobody measures condition 246"],
  ["races", 503, "CTopReward 5031: nobody runs race 503"],
  ["unlocks", 13, "CSystemOpen 6: nothing fulfils a condition of kind 13"],
  ["adornments", 104, "CAdorning 104: nobody can get it"],
] as const)("finds %s that the server doesn't know", (kind, missing, fault) => {
  loadChanged({});
  const known = new Set([...ownRules[kind]].filter((id) => id !== missing));
  expect(findDeadEnds({ ...ownRules, [kind]: known })).toContain(fault);
});
