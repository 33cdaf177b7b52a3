import { beforeEach, expect, it, vi } from "vitest";
import { App } from "../../core/App";
import { CtrlConst } from "../../core/module/CtrlConst";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { setApp, surround } from "../../core/trial";
import { CGuest, CGuestLv, CQuality, CSkillGift } from "../../data/tables";
import { type Message, type MsgName, NetMsg } from "../../net/NetMsg";
import { proto } from "../../net/proto";
import { BagUtils } from "../../ui/items/BagUtils";
import { SkillTypeEnum } from "../../ui/skills/SkillTypeEnum";
import { SkillUtil } from "../../ui/skills/SkillUtil";
import { BosomCtrl } from "../confidants/BosomCtrl";
import { PetCtrl } from "../pets/PetCtrl";
import { heroRows } from "./heroRows";
import { ServantCtrl } from "./ServantCtrl";
import { ServantData } from "./ServantData";
import { earningShares } from "./ServantPropertyDialog";
import { starsOf } from "./ServantSkillItem";

const [ANN, BOB, EVE, UNSEEN] = [2001, 2002, 2003, 2099];
const KNOWLEDGE = 1003;
const INK = 4001;

let ctrl: ServantCtrl;
let pets: PetCtrl;
let confidants: BosomCtrl;
let log: string[];
let owned: Record<number, number>;

function skill(id: number, skillGroup: number, type: SkillTypeEnum, more: object = {}) {
  const row = { id, skillGroup, type, quality: "[101,5]", lvUPCost: `[[${INK},2]]`, progressLv: 0, ...more };
  CSkillGift.hash.put(id, row as never, true);
}

beforeEach(() => {
  for (const id of [ANN, BOB, EVE, UNSEEN]) {
    const row = { id, show: id === UNSEEN ? 0 : 1, job: id % 10, intelligence: 20, gift: "[401]" };
    const skills = {
      skill: "[101,201,301]",
      sideline: "[]",
      giftSkill: "[501]",
      confidant: "[77]",
      skinGroup: "",
    };
    CGuest.hash.put(id, { ...row, ...skills } as never, true);
  }
  for (const [i, group] of [11, 21, 31].entries()) {
    skill(101 + 100 * i, group, SkillTypeEnum.Skill);
    skill(102 + 100 * i, group, SkillTypeEnum.Skill);
  }
  for (const star of [0, 1, 2]) skill(401 + star, 41, SkillTypeEnum.Talent, { progressLv: star });
  skill(501, 51, SkillTypeEnum.TalentSkill, { progressLv: 1 });
  for (const lv of [1, 2, 3]) {
    const row = { id: lv, lv, earn: lv, lvUpCost: 10 * lv, breakCost: "[]", intelligence: lv === 2 ? 7 : 0 };
    CGuestLv.hash.put(lv, row as never, true);
  }
  log = [];
  owned = {};
  vi.spyOn(BagUtils, "getCountById").mockImplementation((id) => owned[id] ?? 0);
  setApp({
    roleData: { id: "me", createDay: 1 },
    BusinessUtil: { Model: { isStartBattle: false } },
    ViewMgr: {
      isShow: () => false,
      bringPanel: (name: string, [first]: [unknown]) => log.push(`${name} ${first}`),
    },
    ControllerMgr: {
      getCtr: (id: CtrlConst) =>
        ({ [CtrlConst.PetCtrl]: pets, [CtrlConst.BosomCtrl]: confidants })[id as number] ?? ctrl,
    },
  });
  vi.spyOn(NotificationMgr, "sendNotification").mockImplementation((name) => {
    log.push(name);
  });
  ctrl = new ServantCtrl();
  pets = new PetCtrl();
  confidants = new BosomCtrl();
});

const guest = (dgId: number, fields: Partial<proto.DoorGuest> = {}) =>
  Object.assign(new proto.DoorGuest(), { dgId, dgLv: 1, makeMoney: 100, intell: 20, ...fields });
const ability = (aId: number) => Object.assign(new proto.DgAbility(), { aId });

function bring<Name extends MsgName>(name: Name, fields: Partial<Message<Name>>): string[] {
  log = [];
  ctrl.handleMsg(NetMsg[name], Object.assign(new proto[name](), { resultCode: 1 }, fields));
  return log;
}

it("keeps a hero's record through every list, and another player's heroes apart", () => {
  expect(ctrl.model.noActList()).toHaveLength(3);
  expect(bring("SCDgList", { roleId: "me", dgList: [guest(ANN)] })).toEqual(["Servant_List"]);
  const ann = ctrl.model.getGuestInfo(ANN);
  expect(bring("SCDgList", { roleId: "you", dgList: [guest(BOB)] })).toEqual(["Servant_Visit_List"]);
  bring("SCDgList", { roleId: "me", dgList: [guest(BOB), guest(ANN, { star: 2 })] });
  expect(ctrl.model.getGuestInfo(ANN)).toBe(ann);
  expect(ann.star).toBe(2);
  expect(ctrl.model.noActList().map(({ ID }) => ID)).toEqual([EVE]);
  expect(ctrl.model.getGuestInfo(UNSEEN)).toMatchObject({ ID: 0, isAct: false, Config: null });
});

it("treats heroes that come before the player's id is known as his own", () => {
  App.roleData.id = "";
  expect(bring("SCDgList", { roleId: "me", dgList: [guest(ANN)] })).toEqual(["Servant_List"]);
});

it("asks for its heroes after a star or a skin, and sells no skin before they are here", () => {
  let isAwaited = false;
  const asked = surround({ NetManager: { isAwaited: () => isAwaited } });
  bring("SCDgRefined", { dgId: ANN });
  const buy = (isOwned: boolean) => ctrl.CS_DgUpLvFashion(ANN, 701, isOwned);
  buy(false);
  bring("SCDgUpLvFashion", { gdId: ANN, resultCode: 2 });
  bring("SCDgUpLvFashion", { gdId: ANN });
  isAwaited = true;
  buy(false);
  isAwaited = false;
  buy(true);
  expect(asked.filter((one) => /^CS/.test(one))).toEqual([
    "CSDgList",
    `CSDgUpLvFashion ${ANN},701,1`,
    "CSDgList",
    `CSDgUpLvFashion ${ANN},701,2`,
  ]);
});

it("announces a new hero, with a badge until the player has looked", () => {
  expect(bring("SCActiveDg", { activeDg: guest(EVE) })).toEqual([
    "Servant_List",
    `ServantGetPanel ${EVE}`,
    "Servant_Activity_Update",
    "Servant_RedPoint_Update",
  ]);
  const eve = ctrl.model.getGuestInfo(EVE);
  expect([eve.totalRedPoint, ctrl.model.redPoint_total]).toEqual([true, true]);
  ctrl.model.actRedPointDict.delete(EVE);
  expect(eve.totalRedPoint).toBe(false);
  expect(bring("SCActiveDg", { resultCode: 2, activeDg: guest(BOB) })).toEqual([]);
});

it("applies what growing brings, and tells the power first", () => {
  bring("SCDgList", { roleId: "me", dgList: [guest(ANN, { dgAbility: [101, 201].map(ability), star: 1 })] });
  const ann = ctrl.model.getGuestInfo(ANN);
  expect(bring("SCUpgradeDgLv", { dgId: ANN, dgLv: 2, dgMakeMoney: 150, intell: 27 })).toEqual([
    "Servant_Money_Update",
    "ServantPowerChangedTips 100",
    "Servant_Info_Update",
    "Servant_UpLevel_Succeed",
  ]);
  bring("SCUpgradeDgAbLv", { dgId: ANN, abId: 202, dgIntell: 32, dgMakeMoney: 170 });
  expect([ann.PTSkillAry, ann.dgLv, ann.intell, ann.makeMoney]).toEqual([[101, 202], 2, 32, 170]);
  bring("SCDgUpdate", { doorGuest: guest(ANN) });
  expect([ann.PTSkillAry, ann.star, ann.makeMoney]).toEqual([[], 0, 100]);
});

it("orders skills as the tables do, but the first three in reverse", () => {
  const hero = new ServantData(guest(ANN, { dgAbility: [301, 102, 201].map(ability) }));
  expect([hero.PTSkillAry, hero.TalentAry, hero.TalentSkillAry, hero.TalentSkillActAry]).toEqual([
    [301, 201, 102],
    [401],
    [501],
    [],
  ]);
  hero.init({ star: 2 });
  expect([hero.TalentAry, hero.TalentSkillActAry]).toEqual([[403], [501]]);
});

it.each([
  ["below the cap", { dgLv: 749, needBrush: 1 }, true, 750],
  ["at the cap", { dgLv: 750, needBrush: 1 }, false, 750],
  ["with added levels", { dgLv: 750, needBrush: 1, nishangCount: 1 }, true, 751],
  ["after the breakthrough", { dgLv: 25, needBrush: 2 }, false, 750],
])("asks for a breakthrough %s", (_, fields, isDue, limit) => {
  const hero = new ServantData(guest(ANN, fields));
  expect([hero.isNeedBreak, hero.lvLimit]).toEqual([isDue, limit]);
});

it("shows a badge for whatever the player can pay", () => {
  const hero = new ServantData(guest(ANN, { dgAbility: [ability(102)] }));
  const lights = () => [hero.upLevelRedPoint, hero.ptSkillRedPoint, hero.petRedPoint];
  owned = { [KNOWLEDGE]: 19, [INK]: 9 };
  expect(lights()).toEqual([false, false, false]);
  hero.init({ dgAbility: [ability(101)] });
  owned[KNOWLEDGE] = 20;
  pets.model.addPet(Object.assign(new proto.RareAnimal(), { freeCount: 1, rareAnimalLv: 3 }));
  expect(lights()).toEqual([true, true, true]);
  Object.assign(App.roleData, { createDay: 4 });
  expect(hero.upLevelRedPoint).toBe(false);
});

it("lists the heroes of the story first for beginners, later the best, and the missing from the easiest on", () => {
  const hero = (dgId: number, quality: number, makeMoney = 0) => {
    CGuest.hash.put(dgId, { id: dgId, quality } as CGuest, true);
    return new ServantData({ dgId, makeMoney });
  };
  const owned = [hero(2001, 2, 9), hero(2002, 2, 9), hero(2003, 3, 5), hero(2011, 2, 10), hero(2010, 5)];
  const missing = [hero(2021, 4), hero(2020, 1)];
  const idsOf = (level: number, others: ServantData[] = []) =>
    heroRows(owned, others, level).map((row) => row.map(({ dgId }) => dgId));
  expect(idsOf(7)).toEqual([
    [2003, 2002, 2001],
    [2011, 2010],
  ]);
  expect(idsOf(8, missing)).toEqual([[2010, 2003, 2011], [2001, 2002], [], [2020, 2021]]);
});

it("tells what a skill adds by itself, and how much talent its next level brings", () => {
  const AHEAD = 102;
  CQuality.hash.put(101, { id: 101, type: 1, dec: "talent +[0]" } as CQuality);
  CQuality.hash.put(AHEAD, { id: AHEAD, type: 2, dec: "shops +[0]" } as CQuality);
  skill(601, 61, SkillTypeEnum.Skill, { quality: "[101,3]" });
  skill(602, 61, SkillTypeEnum.Skill, { quality: "[101,4]" });
  skill(604, 62, SkillTypeEnum.Skill, { quality: `[${AHEAD},150]` });
  expect([601, 602, 604].map((id) => [SkillUtil.levelDes(id), starsOf(id)])).toEqual([
    ["talent +3", 4],
    ["talent +4", 4],
    ["shops +1.5%", 1],
  ]);
});

it("lists the parts of a hero's earnings, with one place left empty", () => {
  const hero = new ServantData(guest(ANN, { dgLv: 2, star: 9, addMmInItem: 12_000 }));
  expect(earningShares(hero)).toEqual([
    "基礎+40",
    "猛獸+0",
    "贵族+0%",
    "光環+0%",
    "进阶+0%",
    "",
    "贵族+0",
    "道具+12000",
    "戰力+0",
    "进阶+0",
  ]);
});
