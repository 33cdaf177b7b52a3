import { beforeEach, expect, it, vi } from "vitest";
import { App } from "../../core/App";
import { Hash } from "../../core/collections/Hash";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { addClasses } from "../../core/registry/classes";
import { TimerMgr } from "../../core/time/TimerMgr";
import { keepLog, setApp } from "../../core/trial";
import { CBuildingBasic, CBuildingGrade, CCrops, CGuest, CItem, CPublic } from "../../data/tables";
import { AvatarUnitDisplay } from "../../engine/avatar/AvatarUnitDisplay";
import { ItemDisplay } from "../../engine/map/ItemDisplay";
import { ItemModeData } from "../../engine/map/ItemModeData";
import { MainSceneData } from "../../engine/map/MainSceneData";
import { type Message, type MsgName, NetMsg } from "../../net/NetMsg";
import { proto } from "../../net/proto";
import { stage } from "../../platform/stage/Stage";
import { RedPointUtil } from "../../ui/badge/RedPointUtil";
import { BagUtils } from "../../ui/items/BagUtils";
import { BuildCtrl } from "./BuildCtrl";
import { BuildUtils } from "./BuildUtils";
import { OtherBuildCtrl } from "./OtherBuildCtrl";

const OWN = "1";
const NEIGHBOUR = "2";
const PLAN = 30001;
const SECRET_PLAN = 30002;
const WHEAT = 7;
const MILL = 1;
const TEA = 2;
const BANK = 100;
const FIELD = 2001;

const { note, took } = keepLog();

const clock = {
  now: 0,
  frame: () => {},
  on: (_: string, fn: () => void, owner: object) => {
    clock.frame = fn.bind(owner);
  },
};
const time = new TimerMgr();
const now = () => time.serverUnixtime / 1000;
function pass(seconds: number): void {
  clock.now += seconds * 1000;
  clock.frame();
}

let owned: Record<number, number>;
let ctrl: BuildCtrl;
let others: OtherBuildCtrl;
const estate = { isHitTestBuild: false, buildCancel: note("cancel"), setBankName: () => {} };

function putRows(): void {
  const kind = (id: number, type: number, fields = {}) =>
    CBuildingBasic.hash.put(id, {
      id,
      type,
      built: 1,
      param: "[1]",
      consume: `[${PLAN},7]`,
      consume2: `[${SECRET_PLAN},1]`,
      display: 1,
      ...fields,
    } as never);
  kind(MILL, 1);
  kind(TEA, 2, { consume2: "" });
  kind(9, 3, { param: "[]" });
  kind(10, 3);
  kind(BANK, 6, { built: 0 });
  kind(FIELD, 11, { built: 0 });
  const grade = (id: number, build_id: number, level: number, fields = {}) =>
    CBuildingGrade.hash.put(id, {
      id,
      build_id,
      level,
      recruit_limit: 10 * level,
      build_model: `B_${build_id}_${level}`,
      limit: 3,
      goods_model: "I_1",
      ...fields,
    } as never);
  for (const level of [1, 2, 3]) grade(10 + level, MILL, level, { FastBuild: level === 3 ? 12 : 0 });
  for (const level of [1, 2]) grade(20 + level, TEA, level);
  for (const level of [0, 1, 2]) grade(100 + level, BANK, level);
  grade(200, FIELD, 1);
  for (const step of [1, 2]) {
    CCrops.hash.put(step, {
      id: step,
      item_id: WHEAT,
      stage: step,
      time: 50 * step,
      model: `C_${step}`,
    } as never);
  }
  CItem.hash.put(WHEAT, { id: WHEAT, bagId: 3 } as never);
  for (const id of [1, 2, 3, 4]) CGuest.hash.put(id, { id } as never);
  CPublic.hash.put(138, { id: 138, value: "600,28800" } as never);
  CPublic.hash.put(159, { id: 159, value: "15" } as never);
  const models = new Hash<ItemModeData>();
  for (const { build_model } of Object.values(CBuildingGrade.hash.proto)) {
    models.put(build_model, Object.assign(new ItemModeData(), { modeId: build_model }));
  }
  for (const modeId of ["I_1", "C_1", "C_2"]) {
    models.put(modeId, Object.assign(new ItemModeData(), { modeId }));
  }
  MainSceneData.instance.setModeData(models);
}
putRows();
addClasses({
  JoyCtrl: class JoyCtrl {
    static ins = { createJoy: (id: string) => note("joy")(id), removeJoy: note("remove joy") };
  },
});

const quiet = new Set<string>(["UPDATE_BUILD_PROFIT", "UPDATE_GUIDE_POS"]);

beforeEach(() => {
  took();
  owned = {};
  estate.isHitTestBuild = false;
  time.init(60, clock);
  vi.spyOn(BagUtils, "getCountById").mockImplementation((id) => owned[id] ?? 0);
  setApp({
    ControllerMgr: { getCtr: () => ctrl },
    roleData: { id: OWN, lvl: 3 },
    TimerMgr: time,
    NetManager: { isAwaited: () => false, awaited: () => [] },
    LayerMgr: { mainScene: estate },
    SysOpenMgr: { checkIsOpen: (id: number) => ({ val: id !== 13 }) },
    TipsMgr: {
      ScaleTips: note("tip"),
      ResGetTips: (_host, _item, count) => void note("gain")(count),
    },
    SoundMgr: { playEffect: note("sound") },
    ViewMgr: {
      bringPanel: (name: string, [shown]: [number | { sysId: number }]) =>
        note(name)(typeof shown === "number" ? shown : shown.sysId),
    },
    MainUtils: { btn_tip: {} },
    ServantUtil: {
      ActServantList: () => [1, 2, 3, 4].map((ID) => ({ ID })),
      addPerToShop: (id: number) => (id === 4 ? 90 : 10),
    },
  });
  vi.spyOn(RedPointUtil, "removeReqPoint").mockImplementation(() => {});
  ctrl = new BuildCtrl();
  others = new OtherBuildCtrl();
  vi.spyOn(NotificationMgr, "sendNotification").mockImplementation((name, body) => {
    if (!quiet.has(name)) note(name)(...(body == null ? [] : [body]));
  });
});

function bring<Name extends MsgName>(name: Name, fields: Partial<Message<Name>>): void {
  const message = Object.assign(new proto[name](), { resultCode: 1 }, fields);
  ctrl.handleMsg(NetMsg[name], message);
  others.handleMsg(NetMsg[name], message);
}

const entity = (id: number, baseId: number, level = 1, fields = {}) =>
  Object.assign(new proto.BuildingEntityDataPB(), { id, baseId, level, interType: 1, ...fields });
const kind = (baseId: number, fields = {}) =>
  Object.assign(new proto.BuildingDataPB(), { baseId, ...fields });
const product = (id: number, type: number, producerId: number, seconds: number) =>
  Object.assign(new proto.MapProItemDataPB(), {
    id,
    type,
    producerId,
    baseItemId: WHEAT,
    totalProduceTime: 100,
    endProduceTime: now() + seconds,
  });
const hero = (baseId: number) => ({ baseId, moneyAddition: 100 });

const MILL_1 = 11;
const MILL_2 = 12;
const TEA_1 = 21;
const BANK_1 = 99;

function settle(fields: Partial<proto.SCGetBuildingList> = {}): void {
  bring("SCGetBuildingList", {
    roleData: { roleId: "", moneySpeed: 5, gold: 6, silver: 7 },
    buidingList: [kind(MILL, { guestList: [hero(1), hero(2)] }), kind(TEA), kind(BANK)],
    buildingEntityList: [
      entity(MILL_1, MILL, 2, { flip: 1, interType: 3 }),
      entity(MILL_2, MILL, 2),
      entity(TEA_1, TEA, 1, { endBuildTime: now() + 30 }),
      entity(BANK_1, BANK, 0),
      entity(50, FIELD),
      entity(77, MILL, 8),
    ],
    quickBuild: 2,
    ...fields,
  });
  took();
}

const find = (objId: number) => BuildUtils.getBuildVoByBuildId(objId);
const looks = (objId: number) => {
  const { build_model, itemMode } = find(objId) ?? {};
  return [build_model, itemMode?.modeId, itemMode?.isFlip, itemMode?.interType];
};

it("takes over an estate: buildings whose level has no row are left out, and all of a kind share one record", () => {
  settle();
  expect(BuildUtils.getBuildList(OWN)?.map(({ objId }) => objId)).toEqual([
    MILL_1,
    MILL_2,
    TEA_1,
    BANK_1,
    50,
  ]);
  expect(App.roleData).toMatchObject({ moneySpeed: 5, gold: 6, silver: 7 });
  expect(ctrl.model.myBuildCount).toBe(4);
  expect(looks(MILL_1)).toEqual(["B_1_2", "B_1_2", true, 3]);
  expect(find(BANK_1)?.getCurrentLvInfo()?.level).toBe(1);
  bring("SCRecruit", { buildingData: kind(MILL, { guyNum: 4 }) });
  expect([MILL_1, MILL_2, TEA_1].map((id) => find(id)?.buildBaseData?.guyNum)).toEqual([4, 4, 0]);
  ctrl.model.updateGuyNum(MILL, 3);
  expect(find(MILL_2)?.buildBaseData?.guyNum).toBe(7);
  bring("SCUpdateBuildingData", { buidingList: [kind(TEA, { guyNum: 9 })] });
  expect([MILL_1, TEA_1].map((id) => find(id)?.buildBaseData?.guyNum)).toEqual([7, 9]);
});

it("finds the kind of building that has room for workers", () => {
  settle();
  const places = (mill: number, tea: number) =>
    bring("SCUpdateBuildingData", {
      buidingList: [kind(MILL, { guyNum: 5, maxGuyNum: mill }), kind(TEA, { guyNum: 5, maxGuyNum: tea })],
    });
  places(5, 6);
  expect(BuildUtils.takeCanRecruitBuild()).toBe(TEA);
  places(5, 5);
  expect(BuildUtils.takeCanRecruitBuild()).toBe(BuildUtils.NOT_FOUND_YET);
});

it("puts a building back if only a tip has refused its move, and a later move is answered", () => {
  settle();
  setApp({ NetManager: { isAwaited: () => true } });
  bring("SCMoveBuilding", { id: MILL_1, tgx: 4, tgy: 5 });
  expect(took()).toEqual([`MOVE_BUILD ${MILL_1}`, "UPDATE_BUILD true"]);
});

it("redraws what it holds when the server refuses the list", () => {
  settle();
  bring("SCGetBuildingList", { resultCode: 2 });
  expect(took()).toEqual(["UPDATE_BUILD true", "Build_RedPoint_Update"]);
  expect(BuildUtils.getBuildList(OWN)).toHaveLength(5);
});

it("builds, moves, flips and finishes", () => {
  settle();
  ctrl.model.myBuildCount = 4;
  for (const id of [31, 32])
    bring("SCBuildBuilding", { buildingData: kind(MILL), buildingEntityData: entity(id, MILL) });
  bring("SCBuildBuilding", { resultCode: 2 });
  bring("SCMoveBuilding", { id: 31, tgx: 4, tgy: 5 });
  bring("SCMoveBuilding", { resultCode: 2, id: 31, tgx: 8, tgy: 9 });
  bring("SCFlipBuilding", { id: 31, flip: 1 });
  bring("SCBuildSpeedUp", { id: TEA_1, endBuildTime: now() });
  bring("SCBuildSpeedUp", { id: TEA_1, endBuildTime: now() });
  expect(took()).toEqual([
    "ADD_BUILD 31",
    "ADD_BUILD 32",
    "cancel",
    "MOVE_BUILD 31",
    'sound "buildfail"',
    "UPDATE_BUILD true",
    "UPDATE_BUILD_FLIP 31",
    `BUILD_CD_REDUCE ${TEA_1}`,
    'tip "建造时间减少了30秒"',
    `BUILD_CD_REDUCE ${TEA_1}`,
  ]);
  expect(ctrl.model.myBuildCount).toBe(5);
  expect(find(31)?.entityInfo).toMatchObject({ gx: 4, gy: 5 });
  expect(looks(31)).toEqual(["B_1_1", "B_1_1", true, 1]);
});

it("tells which building stays after a merge; a mirrored one stays mirrored", () => {
  const merge = { id: MILL_1, removeId: MILL_2, level: 3, buildingData: kind(MILL) };
  settle();
  bring("SCMergeBuilding", merge);
  expect(looks(MILL_1)).toEqual(["B_1_3", "B_1_3", true, 3]);
  expect(find(MILL_2)).toBeNull();
  settle();
  estate.isHitTestBuild = true;
  bring("SCMergeBuilding", merge);
  estate.isHitTestBuild = true;
  bring("SCMergeBuilding", { resultCode: 2 });
  bring("SCMergeBuilding", merge);
  expect(took()).toEqual([
    `MERGE_BUILD [${MILL_1},${MILL_2},0]`,
    "MERGE_BUILD [-100]",
    `MERGE_BUILD [${MILL_2},${MILL_1},1]`,
  ]);
});

it("tells which buildings have risen when a whole kind merges at once", () => {
  settle();
  bring("SCOneKeyMerge", {
    buidingList: [kind(MILL)],
    buildingEntityList: [entity(MILL_1, MILL, 3), entity(BANK_1, BANK, 0)],
  });
  expect(took()).toEqual(["UPDATE_BUILD true", `MERGE_BUILD [0,${MILL_1},1]`]);
});

it("shows what a new level of the bank brings", () => {
  settle();
  const effect = vi.spyOn(AvatarUnitDisplay.prototype, "loadEffect").mockReturnValue({} as never);
  bring("SCActiveBuilding", { id: BANK_1 });
  expect([find(BANK_1)?.getBuildLv(), ...took()]).toEqual([1, `UPDATE_BUILD_SKIN ${BANK_1}`]);
  const upgrade = (objId: number, baseId: number, level: number) =>
    bring("SCUpgrade", { buildingData: kind(baseId), buildingEntityData: entity(objId, baseId, level) });
  upgrade(BANK_1, BANK, 1);
  upgrade(MILL_1, MILL, 3);
  const steps = (id: number) => ["UPDATE_BUILD", `UPDATE_BUILD_SKIN ${id}`, "Build_RedPoint_Update"];
  expect(took()).toEqual([...steps(BANK_1), ...steps(MILL_1)]);
  expect(effect).toHaveBeenCalledOnce();
  stage.showFrame(1001);
  expect(took()).toEqual([`BuildCreateUpView ${BANK_1}`]);
  expect([find(BANK_1)?.build_model, ctrl.model.myBankLvl]).toEqual(["B_100_1", 0]);
});

it("takes heroes out of where they worked before", () => {
  settle();
  const model = ctrl.model;
  bring("SCAppointGuest", { baseId: TEA, guestList: [hero(1), hero(2)], buildingData: [] });
  expect([MILL, TEA].map((id) => model.guestListData.get(id)?.length)).toEqual([0, 2]);
  expect(find(MILL_1)?.buildBaseData?.guestList).toEqual([]);
  expect(BuildUtils.getWeirenItem(TEA).map(({ isOpen, guestId }) => (isOpen ? guestId : "closed"))).toEqual([
    ...[1, 2, -1, -1, "closed"],
  ]);
  expect(BuildUtils.getGuestList(0, [2, 3]).map(({ id, note }) => (note ? [id, note] : id))).toEqual([
    ...[3, 4, [2, "在任"], [1, "在任"]],
  ]);
  // Heroes change their places before the server has answered.
  const choices: object[] = [];
  setApp({ NetManager: { sendMsg: (_, choice) => choices.push(choice), awaited: () => choices } });
  BuildUtils.appoint(MILL, [1]);
  expect([MILL, TEA].map((id) => BuildUtils.getWeirenItem(id)[0]?.guestId)).toEqual([1, 2]);
});

it("announces only new businesses, each of them once, and of several the greatest", () => {
  const open = (...opendIdList: number[]) => {
    took();
    bring("SCOpenBuildingId", { opendIdList });
    return took();
  };
  const rebuild = "SET_FASTBUILD";
  expect(open(MILL)).toEqual([rebuild]);
  expect(open(MILL)).toEqual([]);
  expect(open(MILL, TEA, 10, BANK)).toEqual([rebuild, "SystemOpenView 10"]);
  expect(open(MILL, TEA, 10, BANK)).toEqual([]);
  expect(open(MILL, TEA)).toEqual([rebuild]);
  expect(open(MILL, TEA, 9)).toEqual([rebuild]);
});

it("goes back to the level that the server grants for quick building", () => {
  settle({ quickBuild: 1 });
  bring("SCOpenBuildingId", { opendIdList: [MILL] });
  took();
  const offers = () => BuildUtils.getToolList().map(({ build_id, level }) => [build_id, level]);
  expect(offers()).toEqual([]);
  bring("SCMergeBuilding", { id: MILL_1, removeId: MILL_2, level: 3, buildingData: kind(MILL) });
  expect(offers()).toEqual([[MILL, 2]]);
  took();
  ctrl.model.quickStatus = 2;
  expect(offers()).toEqual([
    [MILL, 1],
    [TEA, 1],
  ]);
  bring("SCQuickBuild", { resultCode: 2, quickBuild: 2 });
  expect([ctrl.model.quickStatus, ...took()]).toEqual([1, "SET_FASTBUILD"]);
});

it.each<[why: string, kind: number, has: Record<number, number>, may: boolean, badge: boolean]>([
  ["level 2 doubles the price", MILL, { [PLAN]: 2 }, true, true],
  ["too little", MILL, { [PLAN]: 1 }, false, false],
  ["the other item will do", MILL, { [SECRET_PLAN]: 2 }, true, true],
  ["none is there yet, and the stored price counts", 10, { [PLAN]: 7 }, false, true],
])("can one more be built: %s", (_why, id, has, may, badge) => {
  settle();
  owned = has;
  ctrl.model.opendIdList = [id];
  expect([BuildUtils.canSceneBuildCreateById(id), BuildUtils.checkCanBuildRed()]).toEqual([may, badge]);
  if (!may) return;
  bring("SCBuildBuilding", { buildingData: kind(id), buildingEntityData: entity(31, id) });
  expect([BuildUtils.canSceneBuildCreateById(id), BuildUtils.checkCanBuildRed()]).toEqual([false, true]);
});

it("counts the places for workers from the second a building is finished", () => {
  settle();
  expect([MILL, TEA].map(BuildUtils.getRecruitlimit)).toEqual([40, 0]);
  pass(30);
  expect(BuildUtils.getRecruitlimit(TEA)).toBe(10);
});

it("counts goods and crops down, lights up what is finished, then rests", () => {
  settle({ proItemList: [product(1, 1, MILL_1, 2), product(2, 2, 50, 60), product(3, 1, 12345, 1)] });
  const { productData, farmData } = ctrl.model;
  const crop = farmData.get(2);
  expect(
    [productData.get(1), crop, productData.get(3)].map((one) => [one?.build_model, one?.totalCd]),
  ).toEqual([
    ["I_1", 100],
    ["C_1", 100],
    ["", 0],
  ]);
  const sprite = new ItemDisplay();
  sprite.itemId = "1";
  sprite.alpha = 0.5;
  MainSceneData.instance.place(sprite);
  stage.root.addChild(sprite);
  pass(1);
  expect([sprite.alpha, BuildUtils.checkIsInProduct(MILL_1), ...took()]).toEqual([
    0.5,
    1,
    "UPDATE_PRODUCT_CD",
  ]);
  pass(1);
  expect([sprite.alpha, BuildUtils.checkIsInProduct(MILL_1)]).toEqual([1, 2]);
  expect(took()).toEqual(['sound "return"', "UPDATE_PRODUCT_CD"]);
  pass(10);
  crop?.grow();
  expect([crop?.step, crop?.build_model]).toEqual([2, "C_2"]);
  pass(60);
  pass(1);
  took();
  pass(1);
  expect(took()).toEqual([]);
  MainSceneData.instance.del(sprite);
  sprite.dispose();
});

it("shows goods that came before the player was known", () => {
  const town = {
    roleData: { roleId: OWN, moneySpeed: 5, gold: 6, silver: 7 },
    proItemList: [product(1, 1, MILL_1, 2)],
  };
  App.roleData.id = "";
  settle(town);
  App.roleData.id = OWN;
  settle(town);
  expect(ctrl.model.productData.get(1)?.build_model).toBe("I_1");
});

it("follows what is made, collected, reaped and thrown away", () => {
  settle();
  bring("SCProduce", { mapProItem: product(1, 1, MILL_1, 5) });
  bring("SCPlant", { plant: product(2, 2, 50, 5) });
  bring("SCProduce", { resultCode: 2 });
  bring("SCGetProItem", { id: 2, type: 2 });
  bring("SCOneKeyGetProItem", { id: [1], type: 1 });
  expect(took()).toEqual([
    "ADD_PRODUCT 1",
    "PLANT_CROP 2",
    `REAP_PRODUCT_RETURN [2,2,50,${WHEAT}]`,
    "REAP_PRODUCTLIST_RETURN [[1],1,0]",
  ]);
  bring("SCProduce", { mapProItem: product(3, 1, MILL_1, 5) });
  bring("SCProduce", { mapProItem: product(4, 1, MILL_1, 5) });
  took();
  // When the answer to a collection was lost, the next list doesn't name the goods any more.
  bring("SCGetBuildingList", { proItemList: [product(4, 1, MILL_1, 5)] });
  expect([took()[0], ...ctrl.model.productData.keys()]).toEqual([
    `REMOVE_PRODUCT [{"id":3,"producerId":${MILL_1}}]`,
    4,
  ]);
});

it("knows what lies in the warehouse", () => {
  bring("SCGetStoreItemList", {
    proItemList: [5, 6].map((id) => ({ id, baseId: id === 5 ? WHEAT : 404, count: 3 })),
  });
  expect([WHEAT, 404].map(BuildUtils.getStoreCount)).toEqual([3, 0]);
  bring("SCRemoveStoreItem", { id: 5, count: 1 });
  expect(BuildUtils.getStoreData(5)?.getCount()).toBe(2);
  bring("SCRemoveStoreItem", { id: 5, count: 5 });
  expect(BuildUtils.getStoreData(5)).toBeNull();
});

it("keeps the estates of others apart, with fresh crops at each visit", () => {
  settle();
  const visit = (seconds: number) =>
    bring("SCGetOthersBuildingList", {
      roleData: { roleId: NEIGHBOUR, moneySpeed: 1, gold: 1, silver: 1 },
      buildingEntityList: [entity(50, FIELD), entity(MILL_1, MILL, 3)],
      proItemList: [product(2, 2, 50, seconds)],
      eventObjList: [{ id: 8 }],
    });
  visit(90);
  visit(20);
  expect(others.getActorBuildData(NEIGHBOUR)?.map((one) => one.getBuildLv())).toEqual([1, 3]);
  expect(others.getActorProductData(2)?.build_model).toBe("C_2");
  expect([ctrl.model.farmData.size, find(MILL_1)?.getBuildLv()]).toEqual([0, 2]);
  took();

  bring("SCUpdateMole", { roleId: OWN, eventObjPB: { id: 5 } });
  bring("SCRemoveMole", { roleId: NEIGHBOUR, id: 5 });
  bring("SCRemoveMole", { roleId: NEIGHBOUR, id: 8 });
  bring("SCRemoveMole", { roleId: OWN, id: 5 });
  expect(took()).toEqual(['joy "5"', 'remove joy "8"', 'remove joy "5"']);
  expect([others.getBuildEventDatas(NEIGHBOUR), ctrl.model.eventData.get(OWN)]).toEqual([[], []]);
});

it("shows collected profits at once, and together where several kinds are collected by themselves", () => {
  const collect = (baseId: number, profitCount: number) => {
    bring("SCGetBuildingProfit", { buildingProfit: { baseId, profitCount, lastProfitTime: now() } });
    return took();
  };
  expect(collect(MILL, 30)).toEqual(["gain 30", "UPDATE_ROLE_SILVER"]);
  expect(BuildUtils.getProductTime(MILL)).toBe(-600_000);
  expect([...collect(TEA, 5), ...collect(MILL, 6)]).toEqual([]);
  stage.showFrame(2001);
  expect(took()).toEqual(["gain 11", "UPDATE_ROLE_SILVER"]);
});
