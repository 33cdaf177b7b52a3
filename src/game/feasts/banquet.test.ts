import { beforeEach, expect, it, vi } from "vitest";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { messagesTo, surround } from "../../core/trial";
import { CBanquet, CBeauty, CItem, CMansion, CMove } from "../../data/tables";
import { proto } from "../../net/proto";
import { frames } from "../../platform/time/Frames";
import { BanquetConst, EBanquestType } from "./BanquetConst";
import { BanquetCtrl } from "./BanquetCtrl";
import { BanquetUtils } from "./BanquetUtils";
import { popularityOf } from "./popularity";

const { WINE, CELEBRATE, MYSERVICE, CROSSSERVIE } = EBanquestType;
const [FAMILY, WEDDING, TOWN, SEA, BOND, MOVE, GRADUATION] = [1, 2, 3, 4, 5, 6, 7];

/** All tests share one controller, since it never stops listening to notifications. */
const ctrl = new BanquetCtrl();
let seen: string[];
let shown: string[];

NotificationMgr.listen(
  {
    UPDATE_BANQUET_DATA: () => seen.push("data"),
    UPDATE_BANQUET_LIST: () => seen.push("list"),
    UPDATE_BANQUET_QUERY: () => seen.push("record"),
  },
  {},
);

const layer = { children: [] };

beforeEach(() => {
  const kinds: [id: number, page: number, name: string, cost: string][] = [
    [FAMILY, WINE, "家宴", ""],
    [WEDDING, WINE, "酒宴", "[[1001,10],[1002,20]]"],
    [TOWN, MYSERVICE, "滿城同慶", "broken"],
    [SEA, CROSSSERVIE, "四海盛會", ""],
    [BOND, CELEBRATE, "結緣宴", ""],
    [MOVE, CELEBRATE, "喬遷宴", ""],
    [GRADUATION, CELEBRATE, "慶功宴", ""],
  ];
  for (const [id, bagPage, keyId, cost] of kinds)
    CBanquet.hash.put(id, { id, bagPage, keyId, cost, item: "[[3012,2]]", last: 60, limit: 10 } as never);
  for (const [id, itemName] of [[1001, "銀兩"] as const, [1002, "元寶"] as const])
    CItem.hash.put(id, { id, itemName } as never);
  CBeauty.hash.put(3001, { id: 3001, beautyName: "林婉清" } as never);
  CMansion.hash.put(1, { id: 1, house_name: "水榭小築" } as never);
  CMove.hash.put(9, { id: 9, house_id: 1, floor_number: 9 } as never);
  shown = [];
  seen = surround({
    ControllerMgr: { getCtr: () => ctrl },
    ViewMgr: {
      isShow: (name: string) => shown.includes(name),
    },
    LayerMgr: { topLayer: layer, viewTopLayer: layer, ViewLayer: layer },
  });
  bring("SCBanquetModuleData");
  ctrl.model.readKinds();
  seen.length = 0;
});

const bring = messagesTo(() => ctrl);
const feast = (banquet_id: string, baseId: number, guests = 0) =>
  Object.assign(new proto.BanquetMessage(), {
    ...{ banquet_id, baseId },
    role_array: Array.from({ length: guests }, () => new proto.SimpleRoleData()),
  });
const listed = (banquet_id: string, type: number, baseId = WEDDING) =>
  Object.assign(new proto.Banquet(), { banquet_id, type, baseId });
const occasion = (baseId: number, fields: Partial<proto.BanquetObj> = {}) =>
  Object.assign(new proto.BanquetObj(), { baseId, ...fields });

it("the lord's feasts share one place while they run, and one for their result", () => {
  bring("SCCreateBanquetInConsumeItem", { resultCode: 1, banquet_message: feast("a", BOND) });
  expect(seen).toEqual([
    ...["close BanquetSceneView", "open BanquetSceneView a"],
    ...["close BanquetCreateView", "close BanquetOpenSelView", "open BanquetSussView 1", "data"],
  ]);
  expect([WINE, CELEBRATE, MYSERVICE].map((page) => BanquetUtils.getMyOpenBanquet(page)?.banquet_id)).toEqual(
    [...["a", "a", undefined]],
  );
  bring("SCBanquetMessage", { banquet_message: feast("a", BOND, 3) });
  expect(BanquetUtils.getMyOpenBanquet()?.role_array).toHaveLength(3);
  bring("SCCalcBanquet", { calc_end_banquet: feast("a", BOND) });
  expect(
    [WINE, CELEBRATE, CROSSSERVIE].map((page) => BanquetUtils.getEndBanquetInfo(page)?.banquet_id),
  ).toEqual([...["a", "a", undefined]]);
  expect(BanquetUtils.getMyOpenBanquet()).toBeUndefined();
});

it("the result of a feast shows only over the hall or a feast, which then closes", () => {
  bring("SCCalcBanquet", { calc_end_banquet: feast("a", TOWN) });
  shown = ["BanquetMainView"];
  bring("SCCalcBanquet", { calc_end_banquet: feast("b", SEA) });
  bring("SCCalcBanquet", { calc_end_banquet: feast("c", 99) });
  expect(seen).toEqual([
    ...["close BanquetSceneView", "data"],
    ...["open BanquetEndView 4", "close BanquetSceneView", "data"],
  ]);
});

it("a refused request changes nothing", () => {
  vi.spyOn(console, "log").mockImplementation(() => {});
  bring("SCJoinBanquet", { resultCode: 2, banquet_message: feast("a", WEDDING) });
  bring("SCCreateBanquetInConsumeItem", { resultCode: 2, banquet_message: feast("a", WEDDING) });
  expect([seen, BanquetUtils.getMyOpenBanquet()]).toEqual([[], undefined]);
});

it("joining marks a feast in the list, but adds none to it", () => {
  const { CROSS_TYPE, MY_TYPE } = BanquetConst;
  bring("SCAllBanquet", {
    banquet_array: [listed("a", MY_TYPE), listed("b", CROSS_TYPE, SEA), listed("c", MY_TYPE, FAMILY)],
  });
  bring("SCJoinBanquet", { resultCode: 1, banquet_message: feast("a", WEDDING, 4) });
  bring("SCJoinBanquet", { resultCode: 1, banquet_message: feast("z", WEDDING, 4) });
  const ids = (list: readonly proto.Banquet[]) => list.map(({ banquet_id }) => banquet_id);
  expect([
    ids(BanquetUtils.getSimpleBanquetList(MY_TYPE)),
    ids(BanquetUtils.getSimpleBanquetList(MY_TYPE, true)),
  ]).toEqual([...[["a", "c"], ["a"]]]);
  expect(BanquetUtils.getSimpleBanquetList(MY_TYPE)[0]).toMatchObject({ num: 4, joinIn: 1 });
  ctrl.model.myBanquetInfo = feast("c", FAMILY);
  expect(ids(BanquetUtils.getAllBanquetList())).toEqual(["a", "b"]);
  bring("SCAllBanquet", { banquet_array: [] });
  expect(BanquetUtils.getAllBanquetList()).toEqual([]);
});

it.each([
  [WEDDING, 2, ["甲携带元寶前来赴宴", "CSBanquetMessage a", "data"]],
  [WEDDING, 3, []],
  [WEDDING, 0, []],
  [FAMILY, 1, []],
  [TOWN, 1, []],
])("a guest at a feast of kind %i with gift %i", (baseId, selectIndex, told) => {
  const sim_role = Object.assign(new proto.SimpleRoleData(), { name: "甲" });
  bring("SCJoinInBanquetWho", { banquet_id: "a", baseId, selectIndex, sim_role });
  frames.advance(1000);
  expect(seen).toEqual(told);
});

it("an invitation that comes while the hall shows can be used at once", () => {
  bring("SCCreateBanquetObj");
  shown = ["BanquetMainView"];
  bring("SCCreateBanquetObj");
  expect(seen).toEqual(["CSBanquetModuleData"]);
});

it("an invitation is known by its place among all", () => {
  bring("SCBanquetObjList", {
    banquet_obj_list: [BOND, MOVE, BOND, GRADUATION].map((kind) => occasion(kind)),
  });
  const positions = (kind: number) => BanquetUtils.getBanquetObjList(kind).map(([, position]) => position);
  expect([positions(BOND), positions(GRADUATION), positions(WEDDING)]).toEqual([[0, 2], [3], []]);
});

it.each([
  [occasion(BOND, { id: 3001 }), "与林婉清結緣宴"],
  [occasion(BOND, { id: 1 }), ""],
  [occasion(MOVE, { id: 9 }), "水榭小築9號喬遷宴"],
  [occasion(GRADUATION, { name: "小六子" }), "为小六子慶功宴"],
  [occasion(WEDDING, { name: "小六子" }), ""],
  [undefined, ""],
])("what was celebrated: %#", (what, text) => expect(BanquetUtils.getDesc(what)).toBe(text));

it.each([
  [1, [1500, 0, 0], 12],
  [1, [300, 300, 400], 11],
  [2, [0, 0, 0], 20],
  [3, [1234, 5678, 50], 51],
  [4, [0, 0, 0], undefined],
])("gift %i with bonuses %j", (option, [hero_plus = 0, noble_plus = 0, identity_plus = 0], value) => {
  const worth = { level_one: 10, level_two: 20, level_three: 30, hero_plus, noble_plus, identity_plus };
  expect(popularityOf(worth, option)).toBe(value);
});
