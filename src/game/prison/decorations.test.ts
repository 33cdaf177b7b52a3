import { beforeAll, beforeEach, expect, it, vi } from "vitest";
import { LangMgr } from "../../core/text/LangMgr";
import { setApp } from "../../core/trial";
import { CPersuade, CPrisonBuild, CText } from "../../data/tables";
import { BagUtils } from "../../ui/items/BagUtils";
import { canBuild, stateOf } from "./PirsonDecoratetem";
import { PrisonModel } from "./PrisonModel";
import { PrisonUtils } from "./PrisonUtils";

const DUST = 10007;
let model: PrisonModel;
let dust: number;

const row = (id: number) => CPrisonBuild.take(id) as Readonly<CPrisonBuild>;

beforeAll(() => {
  for (const [id, type, build_LV, lv, effect] of [
    [11, 1, 1, 1, "[2,5,300]"],
    [21, 1, 2, 2, "[2,5,450]"],
    [31, 1, 3, 3, "[2,5,1]"],
    [16, 6, 1, 1, "[1,2]"],
    [26, 6, 2, 2, "[1,4]"],
    [17, 4, 1, 1, "[3,7]"],
    [18, 3, 1, 1, ""],
  ] as const)
    CPrisonBuild.hash.put(id, { id, type, build_LV, lv, effect, cost: `[${DUST},100]` } as never);
  CPersuade.hash.put(5, { id: 5, persuade_name: "talk" } as never);
  for (const [id, des] of [
    [447001, "[0] +[1]%"],
    [447002, "spirit -[0]"],
    [447003, "times +[0]"],
  ])
    CText.hash.put(id as number, { id, des } as never);
});

beforeEach(() => {
  model = new PrisonModel();
  model.prisonLevel = 2;
  dust = 100;
  vi.spyOn(BagUtils, "getCountById").mockImplementation((item) => (item === DUST ? dust : 0));
  setApp({
    ControllerMgr: { getCtr: () => ({ model }) },
    LangMgr: new LangMgr(),
  });
});

it.each([
  // built before, decoration: its state, whether it can be built with 100 and with 99 of gold dust
  [[], 11, ["open", true, false]],
  [[11], 11, ["built", false, false]],
  [[11], 21, ["upgrade", true, false]],
  [[], 21, ["open", true, false]],
  [[11, 21], 31, ["locked", false, false]],
  [[16], 26, ["open", true, false]],
] as const)("with %j built, decoration %i has the right state", (built, id, expected) => {
  model.decorationIds = [...built];
  const withEnough = canBuild(row(id));
  dust = 99;
  expect([stateOf(row(id)), withEnough, canBuild(row(id))]).toEqual(expected);
});

it.each([
  // built, decoration: the sum up to there, the same as a text, and what it does alone
  [[], 11, [0, "talk +0%", "talk +3%"]],
  [[11, 21, 31], 21, [750, "talk +7.5%", "talk +4.5%"]],
  [[31, 11, 16], 31, [301, "talk +3.01%", "talk +0.01%"]],
  [[16, 26, 11], 26, [6, "spirit -6", "spirit -4"]],
  [[17], 17, [0, "times +7", "times +7"]],
  [[18], 18, [0, "", ""]],
] as const)("with %j built, decoration %i adds to the earlier ones of its kind", (built, id, expected) => {
  model.decorationIds = [...built];
  const one = row(id);
  expect([PrisonUtils.getTotalVal(one), PrisonUtils.getTotalEff(one), PrisonUtils.getBuildEff(one)]).toEqual(
    expected,
  );
});
