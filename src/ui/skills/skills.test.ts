import { beforeAll, expect, it } from "vitest";
import { CQuality, CSkillBeauty, CSkillGift } from "../../data/tables";
import { PropertyUtils } from "./PropertyUtils";
import { SkillUtil } from "./SkillUtil";

const CHARM = 101;
const RATE = 102;

beforeAll(() => {
  CQuality.hash.put(CHARM, { id: CHARM, type: 1, dec: "charm [0]" } as never);
  CQuality.hash.put(RATE, { id: RATE, type: 2, dec: "income +[0]" } as never);
  const level = (id: number, skillGroup: number, attribute: number, value: number) =>
    ({ id, skillGroup, quality: `[${attribute},${value}]` }) as never;
  CSkillGift.hash.put(10, level(10, 1, CHARM, 7));
  for (const [i, value] of [100, 150, 200].entries()) {
    CSkillGift.hash.put(11 + i, level(11 + i, 2, RATE, value));
    CSkillBeauty.hash.put(13 + i, level(13 + i, 3, CHARM, value));
  }
});

it.each([
  [RATE, 1500, "15%"],
  [RATE, 125, "1.25%"],
  [RATE, 7, "0.07%"],
  [CHARM, 1500, "1500"],
  [999, 1500, "1500"],
])("writes attribute %i with value %d as %s", (attribute, value, text) => {
  expect(PropertyUtils.valueFormat(attribute, value)).toBe(text);
});

it("adds up the levels of a skill; an id that two tables have is a hero's skill", () => {
  expect([11, 13, 15].map(SkillUtil.skillAddProptery)).toEqual([
    [RATE, 100],
    [RATE, 450],
    [CHARM, 450],
  ]);
  expect([SkillUtil.skillAddDes(13), SkillUtil.skillAddDes(13, false)]).toEqual(["income +4.5%", "4.5%"]);
});
