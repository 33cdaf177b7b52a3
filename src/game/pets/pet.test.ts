import { beforeEach, expect, it, vi } from "vitest";
import { App } from "../../core/App";
import { CtrlConst } from "../../core/module/CtrlConst";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { setApp } from "../../core/trial";
import { CAnimal, CAnimalSurmount, CAnimalUpgrade, CGuest, CGuestLv } from "../../data/tables";
import { type Message, type MsgName, NetMsg } from "../../net/NetMsg";
import { proto } from "../../net/proto";
import { frames } from "../../platform/time/Frames";
import { BagUtils } from "../../ui/items/BagUtils";
import { ServantCtrl } from "../heroes/ServantCtrl";
import { PetCtrl } from "./PetCtrl";
import { PetReq } from "./PetReq";
import { PetUtils } from "./PetUtils";

const [DONKEY, CAT, TIGER, FOX, ROC] = [1, 2, 3, 4, 5];
const [FOOD, SOUL, BONE] = [2014, 2204, 2203];
const [ANN, BOB] = [2001, 2002];
const [SCHOLAR, FARMER] = [1, 2];

let ctrl: PetCtrl;
let log: string[];
let owned: Record<number, number>;

beforeEach(() => {
  const species = [
    { id: DONKEY, quality: 1, intelligence: 10, skills: 1 },
    { id: CAT, quality: 3, intelligence: 12, skills: 1, surmount: 1 },
    { id: TIGER, quality: 5, intelligence: 40, skills: 1, surmount: 2 },
    { id: FOX, quality: 6, intelligence: 70, skills: 1 },
    { id: ROC, quality: 6, intelligence: 75, skills: 1 },
  ];
  for (const row of species) CAnimal.hash.put(row.id, { lvLimit: 20, surmount: 0, ...row } as never, true);
  const grows = { upgradeCost: `[${FOOD},20]`, intelligence: 3 };
  CAnimalUpgrade.hash.put(CAT, { id: CAT, ...grows, dismiss: `[[${FOOD},10]]` } as never, true);
  CAnimalUpgrade.hash.put(TIGER, { id: TIGER, ...grows, dismiss: `[[${BONE},1]]` } as never, true);
  const step = { id: 1, surmountCost: `[${SOUL},10]`, boneCost: `[${BONE},2]` };
  CAnimalSurmount.hash.put(1, step as never, true);
  CGuest.hash.put(ANN, { id: ANN, job: SCHOLAR, show: 1 } as never, true);
  CGuest.hash.put(BOB, { id: BOB, job: FARMER, show: 1 } as never, true);
  CGuestLv.hash.put(1, { id: 1, lv: 1, earn: 2 } as never, true);
  log = [];
  owned = {};
  const heroes = new ServantCtrl();
  for (const dgId of [ANN, BOB])
    heroes.model._serList.push(...heroes.model.packageDgListData({ dgList: [hero(dgId)] }));
  vi.spyOn(BagUtils, "getCountById").mockImplementation((id) => owned[id] ?? 0);
  setApp({
    roleData: { id: "me", createDay: 1 },
    ViewMgr: { bringPanel: (name, params) => log.push(`${name} ${params}`) },
    ControllerMgr: { getCtr: (id: CtrlConst) => (id === CtrlConst.PetCtrl ? ctrl : heroes) },
  });
  vi.spyOn(NotificationMgr, "sendNotification").mockImplementation((name, body) => {
    log.push(
      name === "PET_DATA_UPDATE"
        ? `${name} ${(body as proto.RareAnimal | undefined)?.rareAnimalIndex}`
        : name,
    );
  });
  ctrl = new PetCtrl();
});

const hero = (dgId: number) => Object.assign(new proto.DoorGuest(), { dgId, dgLv: 1, intell: 100 });
const skill = (skillIndex: number, skillType: number, plusPercentage: number): proto.Skill => ({
  skillIndex,
  skillType,
  plusPercentage,
  skillUpCount: 0,
});

let lastIndex = 0;
const pet = (rareAnimalBaseId: number, fields: Partial<proto.RareAnimal> = {}) =>
  Object.assign(new proto.RareAnimal(), {
    rareAnimalIndex: ++lastIndex,
    rareAnimalBaseId,
    rareAnimalLv: 1,
    freeCount: 1,
    rareAnimalKills: [skill(1, SCHOLAR, 10)],
    ...fields,
  });

function bring<Name extends MsgName>(name: Name, fields: Partial<Message<Name>>): string[] {
  log = [];
  ctrl.handleMsg(NetMsg[name], Object.assign(new proto[name](), { resultCode: 1 }, fields));
  return log;
}
const have = (...rareAnimals: proto.RareAnimal[]) => bring("SCRareAnimals", { rareAnimals });
const badges = ["Servant_RedPoint_Update", "Pet_RedPoint_Update"];
const own = (record: proto.RareAnimal) => PetUtils.getPetVoByIndex(record.rareAnimalIndex);

it("keeps the records of its pets through every list, and another player's apart", () => {
  const [cat, tiger] = [pet(CAT), pet(TIGER)];
  expect(have(cat)).toEqual(["PET_LIST_UPDATE", ...badges]);
  const kept = own(cat);
  expect(bring("SCRareAnimals", { roleId: "you", rareAnimals: [tiger] })).toEqual(["PET_LIST_VISIT_UPDATE"]);
  have(tiger, { ...cat, rareAnimalLv: 10 });
  expect([own(cat) === kept, kept?.intelligence, own(tiger)?.intelligence]).toEqual([true, 12 + 27, 40]);
});

it("announces a new pet, whose mark goes when the pet does", () => {
  const fox = pet(FOX);
  expect(bring("SCGetRareAnimal", { rareAnimal: fox })).toEqual([
    "PET_LIST_UPDATE",
    "PET_Get_UPDATE",
    ...badges,
  ]);
  frames.advance(600);
  expect(log.at(-1)).toBe(`PetGetView ${FOX}`);
  expect(PetUtils.getPetTotalRed()).toBe(true);
  have();
  expect(PetUtils.getPetTotalRed()).toBe(false);
});

it("trains a skill until the player takes the result over", () => {
  const cat = pet(CAT);
  have(cat);
  const trained = { rareIndex: cat.rareAnimalIndex, tmpIndex: 1 };
  bring("SCTrainRareAnimal", { ...trained, tmpSkill: skill(0, FARMER, 8), skillUpCount: 1 });
  bring("SCTrainRareAnimal", { ...trained, tmpSkill: skill(0, SCHOLAR, 22), skillUpCount: 2 });
  expect(own(cat)).toMatchObject({ tmpSkill: [skill(1, SCHOLAR, 22)], skillList: [{ skillUpCount: 2 }] });
  const taken = { rareIndex: cat.rareAnimalIndex, skillIndex: 1, skill: skill(1, SCHOLAR, 22) };
  expect(bring("SCReplaceSkill", taken)).toEqual([`PET_DATA_UPDATE ${cat.rareAnimalIndex}`]);
  expect(own(cat)).toMatchObject({ tmpSkill: [], skillList: [{ plusPercentage: 22 }] });
  expect(bring("SCReplaceSkill", { ...taken, rareIndex: -5 })).toEqual(["PET_DATA_UPDATE undefined"]);
  expect(bring("SCReplaceSkill", { ...taken, resultCode: 2 })).toEqual([]);
});

it("asks for the new list right after a release", () => {
  const asked: number[] = [];
  const send = (id: number) => asked.push(id) > 0;
  setApp({ NetManager: { sendMsg: send, sendOnce: send } });
  PetReq.CSReleaseRareAnimal([1, 2]);
  expect(asked).toEqual([NetMsg.CSReleaseRareAnimal, NetMsg.CSRareAnimals]);
});

it("moves a pet from hero to hero", () => {
  const [cat, tiger] = [pet(CAT, { equiperId: ANN }), pet(TIGER, { equiperId: BOB })];
  have(cat, tiger);
  const [rareAnimalIndex1, rareAnimalIndex2] = [tiger.rareAnimalIndex, cat.rareAnimalIndex];
  const told = bring("SCEquitRareAnimal", { rareAnimalIndex1, rareAnimalIndex2, gdId: ANN, freeCount: -1 });
  expect(told).toEqual(["PET_EQUIP_UPDATE", ...badges]);
  expect([PetUtils.getPetIdByHeroId(ANN), PetUtils.getPetIdByHeroId(BOB)]).toEqual([own(tiger), undefined]);
  bring("SCRemoveRareAnimal", { rareAnimalIndex: rareAnimalIndex1, freeCount: -2 });
  expect([PetUtils.getNoUserPets().length, own(tiger)?.freeCount]).toEqual([2, -2]);
});

it("awakens step by step, paid in one of two ways", () => {
  const [cat, tiger] = [pet(CAT), pet(TIGER)];
  have(cat, tiger);
  const can = () => [cat, tiger].map((record) => PetUtils.checkCanAwake(own(record)));
  expect(can()).toEqual([false, false]);
  owned[BONE] = 2;
  expect(can()).toEqual([false, true]);
  owned[SOUL] = 10;
  const { rareAnimalIndex } = cat;
  expect(bring("SCSurmountRareAnimal", { rareAnimalIndex, skill: skill(2, FARMER, 5) })).toEqual([
    `PET_DATA_UPDATE ${rareAnimalIndex}`,
    "PET_AWAKE_UPDATE",
    "Pet_RedPoint_Update",
  ]);
  expect([own(cat)?.getAwakeCount(), own(cat)?.sumontLv, ...can()]).toEqual([1, 1, false, true]);
});

it("lists worn pets first, and for a hero the free ones by what they bring", () => {
  const [cat, tiger, donkey] = [pet(CAT), pet(TIGER, { equiperId: ANN }), pet(DONKEY)];
  const fox = pet(FOX, { equiperId: BOB });
  have(cat, tiger, donkey, fox);
  const species = (pets: proto.RareAnimal[]) => pets.map(({ rareAnimalBaseId }) => rareAnimalBaseId);
  expect(species(PetUtils.getMyPets())).toEqual([FOX, TIGER, DONKEY, CAT]);
  expect(species(PetUtils.getMyPets(3, 1))).toEqual([DONKEY, CAT]);
  expect(species(PetUtils.getMyPets(5))).toEqual([TIGER]);
  expect(species(PetUtils.getEquipPetList(tiger.rareAnimalIndex, 0, 0, ANN))).toEqual([CAT, DONKEY, FOX]);
  // 2 for each point of the cat's talent, and a tenth of what all talent earns: the hero's 100, less the tiger's 40,
  // with the cat's 12.
  expect(PetUtils.getMoneySpeed(own(cat) as never, ANN)).toBe(Math.floor(2 * 12 + (2 * 72) / 10));
  expect(PetUtils.getMoneySpeed(own(cat) as never, BOB)).toBe(24);
});

it.each([
  ["4 of the plainest", [4, 0], false],
  ["5 of the plainest", [5, 0], true],
  ["9 plain ones", [0, 9], false],
  ["10 plain ones", [3, 7], true],
])("tells whether %s are enough to suggest a release", (_, [donkeys, cats], isCrowd) => {
  const many = (count = 0, species: number) => Array.from({ length: count }, () => pet(species));
  have(pet(FOX, { equiperId: ANN }), ...many(donkeys, DONKEY), ...many(cats, CAT));
  expect(PetUtils.checkCanResolve()).toBe(isCrowd);
});

it("pays levels back only in an item that the release brings anyway", () => {
  have(pet(TIGER, { rareAnimalLv: 5 }), pet(CAT, { rareAnimalLv: 5 }), pet(DONKEY));
  expect(PetUtils.getTotalCost(ctrl.model.myPetList)).toMatchObject([
    { id: FOOD, _serviceVo: { count: 10 + 4 * 20 } },
    { id: BONE, _serviceVo: { count: 1 } },
  ]);
  expect(ctrl.model.myPetList[1]?.getRecoveCost()).toMatchObject([{ id: FOOD, _serviceVo: { count: 10 } }]);
});

it("lights the badge for levels in the first days only", () => {
  const cat = pet(CAT);
  have(cat, pet(DONKEY));
  owned[FOOD] = 20;
  const lights = () => [PetUtils.checkHasCanUpLvl(), PetUtils.checkCanUpLvl(own(cat) as never, false)];
  expect(lights()).toEqual([true, true]);
  Object.assign(App.roleData, { createDay: 4 });
  expect(lights()).toEqual([false, true]);
  bring("SCUpLvRareAnimal", { rareIndex: cat.rareAnimalIndex, rareAnimalLv: 20 });
  expect(lights()).toEqual([false, false]);
});

it.each([
  ["serves the wearer at last", skill(1, FARMER, 20), skill(1, SCHOLAR, 2), true],
  ["serves the wearer better", skill(1, SCHOLAR, 20), skill(1, SCHOLAR, 21), true],
  ["serves the wearer as well", skill(1, SCHOLAR, 20), skill(1, SCHOLAR, 20), false],
  ["serves somebody else", skill(1, FARMER, 1), skill(1, FARMER, 25), false],
  ["isn't there", skill(1, FARMER, 1), undefined, false],
])("a candidate that %s", (_, now, next, isBetter) => {
  const worn = ctrl.model.createPetVo(pet(CAT, { equiperId: ANN }));
  expect(PetUtils.isGoodSkill(worn, now, next)).toBe(isBetter);
});

it("ranks beast kings before species without one, and finds the player's place", () => {
  const king = (roleId: string, rareAnimalObj: proto.RareAnimal) =>
    Object.assign(new proto.BeastKing(), {
      rareAnimalObj,
      simpleRoleData: Object.assign(new proto.SimpleRoleData(), { roleId }),
    });
  have(pet(FOX, { sumontLv: 3 }), pet(FOX, { sumontLv: 1 }));
  bring("SCBeastkingGet", { beastKingArray: [king("9", pet(FOX)), new proto.BeastKing()] });
  const listed = (all: boolean) => PetUtils.getBossList(all).map(({ rareAnimalBaseId }) => rareAnimalBaseId);
  expect([listed(true), listed(false)]).toEqual([[FOX, ROC], [FOX]]);
  bring("SCBeastkingRank", { beastKingArray: [king("9", pet(FOX))] });
  expect([PetUtils.getMyRank(FOX), PetUtils.getMyRank(ROC)]).toEqual([
    [-1, 1],
    [-1, -1],
  ]);
  bring("SCBeastkingRank", { beastKingArray: [king("9", pet(FOX)), king("me", pet(FOX, { sumontLv: 2 }))] });
  expect(PetUtils.getMyRank(FOX)).toEqual([2, 2]);
});
