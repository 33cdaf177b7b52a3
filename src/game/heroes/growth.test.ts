import { beforeAll, beforeEach, expect, it, vi } from "vitest";
import { CGuest, CGuestLv, CQuality, CSkillGift, CSkin } from "../../data/tables";
import { proto } from "../../net/proto";
import { BagUtils } from "../../ui/items/BagUtils";
import { SkillTypeEnum } from "../../ui/skills/SkillTypeEnum";
import { offerOf } from "../../ui/wardrobe/outfits";
import { levelPrice, skillFacts, stepOf } from "./growth";
import { mayRefine } from "./limits";
import { talentState, talentText } from "./refining";
import { ServantData } from "./ServantData";
import { outfitsOfHero, skinGain, skinSkillsOf } from "./skins";

const ANN = 2001;
const [TALENT, SHOPS] = [101, 102];
const INK = 4001;

const put = <Row extends { id: number }>(
  table: { hash: { put(id: number, row: never, known: boolean): void } },
  row: Row,
) => table.hash.put(row.id, row as never, true);

const skill = (id: number, more: object) =>
  put(CSkillGift, { id, skillGroup: Math.floor(id / 10), lv: id % 10, lvUPCost: "", progressLv: 0, ...more });

beforeAll(() => {
  put(CGuest, { id: ANN, skinGroup: "[701,801]" });
  for (let id = 96; id <= 103; id++) {
    put(CGuestLv, { id, lv: id, lvUpCost: id, breakCost: id === 100 ? `[[${INK},2]]` : "[]" });
  }
  put(CQuality, { id: TALENT, type: 1, dec: "talent +[0]" });
  put(CQuality, { id: SHOPS, type: 2, dec: "income +[0]" });
  for (const id of [111, 112]) {
    skill(id, { type: SkillTypeEnum.Skill, quality: `[${TALENT},5]`, lvUPCost: `[[${INK},2],[2101,1]]` });
  }
  for (const id of [121, 122]) skill(id, { type: SkillTypeEnum.Talent, quality: `[${SHOPS},150]` });
  for (const id of [131, 132]) {
    skill(id, { type: SkillTypeEnum.TalentSkill, quality: `[${TALENT},1]`, progressLv: 2 });
  }
  for (const id of [701, 702, 703, 801]) {
    const row = { id, skinGroup: Math.floor(id / 100), lv: id % 100, cost: `[${INK},${id}]`, quality: 1 };
    put(CSkin, { ...row, skinSkill: "[111]", addLv: "[1]", intelligence: "[4]" });
  }
});

let ann: ServantData;
beforeEach(() => {
  vi.spyOn(BagUtils, "getCountById").mockImplementation(() => 0);
  ann = new ServantData({ dgId: ANN, dgLv: 96 });
});

const ability = (aId: number, fId = 0) => Object.assign(new proto.DgAbility(), { aId, fId });
const fashion = (baseId: number) => Object.assign(new proto.Fashion(), { baseId });

it.each([
  ["one level", 96, false, 97],
  ["ten, up to the breakthrough", 96, true, 97 + 98 + 99 + 100],
  ["ten, up to the end of the table", 101, true, 102 + 103],
  ["none beyond it", 103, true, 0],
])("asks knowledge for %s", (_, level, isTen, price) => {
  expect(levelPrice(level, isTen)).toBe(price);
});

it("tells whether a hero levels, breaks through or has come to the end", () => {
  const steps = [
    { dgLv: 96 },
    { dgLv: 100, needBrush: 1 },
    { dgLv: 100, needBrush: 2 },
    { dgLv: 103 },
    { dgLv: 750, needBrush: 1, nishangCount: 1 },
  ].map((fields) => stepOf(new ServantData({ dgId: ANN, ...fields })));
  expect(steps).toEqual(["level", "break", "level", "top", "break"]);
});

it("adds what the skin gives to a skill's talent and level", () => {
  ann.init({ dgAbility: [ability(111)] });
  expect(skillFacts(ann, 111)).toMatchObject({
    level: 1,
    now: "5",
    next: "10",
    prices: [
      [INK, 2],
      [2101, 1],
    ],
  });
  ann.init({ dgAbility: [ability(112, 702)] });
  expect(skillFacts(ann, 112)).toMatchObject({ level: 4, now: "18", next: "" });
});

it("gives a hero with three stars another one only at level 550, and if fifteen heroes have three", () => {
  const house = (count: number) => Array.from({ length: count }, () => ({ star: 3, dgLv: 1 }));
  expect([
    mayRefine({ star: 2, dgLv: 1 }, []),
    mayRefine({ star: 3, dgLv: 550 }, house(15)),
    mayRefine({ star: 3, dgLv: 549 }, house(15)),
    mayRefine({ star: 3, dgLv: 550 }, house(14)),
  ]).toEqual([true, true, false, false]);
});

it.each([
  [121, 0, "talent", "income +1.5%"],
  [121, 1, "talent", "income +1.5%[color=#40d863](下級+3%)[/color]"],
  [122, 1, "top", "income +3%"],
  [131, 1, "locked", "talent +1[color=#40d863](下級+2)[/color]"],
  [131, 2, "upgrade", "talent +1"],
])("tells of talent %i at star %i that it is %s", (id, star, state, text) => {
  expect([talentState(id, star), talentText(id, star)]).toEqual([state, text]);
});

it("shows an owned skin at its level, and sells the next one", () => {
  ann.init({ guestFashion: [fashion(702), fashion(701)], fId: 702, dgAbility: [ability(112, 702)] });
  const outfits = outfitsOfHero(ann);
  expect(outfits).toEqual([
    { id: 0, isAct: true },
    { id: 702, isAct: true },
    { id: 801, isAct: false },
  ]);
  expect(outfits.map((outfit) => offerOf(outfit, ann.fId)).map(({ state, row }) => [state, row?.id])).toEqual(
    [
      ["base", undefined],
      ["worn", 703],
      ["locked", 801],
    ],
  );
  expect(offerOf({ id: 703, isAct: true }, ann.fId)).toMatchObject({ state: "top", row: { id: 703 } });
  expect(skinSkillsOf(ann, 702)).toEqual([112]);
  expect(skinGain(112, { id: 702, isAct: true })).toEqual({ level: 3, talent: 12 });
  expect(skinGain(112, { id: 703, isAct: true })).toEqual({ level: 3, talent: 12 });
});
