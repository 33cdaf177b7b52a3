import { beforeEach, expect, it, vi } from "vitest";
import { App } from "../../core/App";
import { CtrlConst } from "../../core/module/CtrlConst";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { surround } from "../../core/trial";
import {
  CBeauty,
  CBeautyEarnSkill,
  type CBeautyGet,
  CGuest,
  CGuestLv,
  CQuality,
  CRank,
  CSkillBeauty,
  CSkillGift,
  CTaskCondition,
} from "../../data/tables";
import { type Message, type MsgName, NetMsg } from "../../net/NetMsg";
import { proto } from "../../net/proto";
import { timers } from "../../platform/time/Timers";
import { SkillTypeEnum } from "../../ui/skills/SkillTypeEnum";
import { ServantCtrl } from "../heroes/ServantCtrl";
import { BosomCtrl } from "./BosomCtrl";
import { BosomUtils } from "./BosomUtils";
import { bosomRows } from "./bosomRows";
import { conditionText } from "./conditions";
import { earnPrice, earnSkillsOf } from "./earnSkills";
import { effectsAt } from "./rankTitles";

const [LIN, SU, SHEN, UNSEEN] = [3001, 3002, 3003, 3099];
const [ANN, BOB, EVE] = [2001, 2002, 2003];
const [TALENT, POWER, RATE] = [101, 104, 105];
const [FATE, ESCORT, STRAY] = [11, 31, 41];

const send = NotificationMgr.sendNotification;
/** All tests share one controller, since its badges never stop listening. */
const ctrl = new BosomCtrl();
let log: string[];
let now: number;

function skill(first: number, type: SkillTypeEnum, quality: string): void {
  for (const id of [first, first + 1, first + 2]) {
    const row = { id, skillGroup: first, type, quality, lvUPCost: id === first + 2 ? "[]" : "[[1005,10]]" };
    CSkillGift.hash.put(id, row as never, true);
  }
}

beforeEach(() => {
  for (const id of [SHEN, LIN, UNSEEN, SU]) {
    const row = { id, show: id === UNSEEN ? 0 : 1, job: id % 10, rank: 1, friendship: 20, charm: 5 };
    const skills = { guestSkill: "[21,11,51]", guestId: `[${ANN},${BOB}]`, sex: id === SU ? 1 : 0 };
    CBeauty.hash.put(id, { ...row, ...skills, painting: `noble_${id}` } as never, true);
  }
  for (const id of [ANN, BOB, EVE]) CGuest.hash.put(id, { id, intelligence: 10, show: 1 } as CGuest, true);
  CGuestLv.hash.put(1, { id: 1, lv: 1, earn: 100 } as CGuestLv, true);
  for (const [id, type] of [
    [TALENT, 1],
    [POWER, 1],
    [RATE, 2],
  ] as const)
    CQuality.hash.put(id, { id, type } as CQuality, true);
  skill(FATE, SkillTypeEnum.Love, `[${TALENT},3]`);
  skill(21, SkillTypeEnum.Love, `[${RATE},1000]`);
  skill(51, SkillTypeEnum.Love, `[${POWER},40]`);
  skill(ESCORT, SkillTypeEnum.ScortSkill, `[${POWER},7]`);
  skill(STRAY, SkillTypeEnum.Love, `[${POWER},9999]`);
  for (const [id, forStore, progFriendship] of [
    [1, 1, 0],
    [2, 2, 30],
    [6, 1, 50],
  ] as const)
    CBeautyEarnSkill.hash.put(id, { id, forStore, progFriendship } as CBeautyEarnSkill, true);
  for (const id of [1, 2, 3]) {
    const demand = { friendship: 50 * (id - 1), charm: 20 * (id - 1), amount: id - 1 };
    CRank.hash.put(id, { id, femaleName: `lady ${id}`, beautyName: `lord ${id}`, ...demand } as CRank, true);
  }

  now = 1_000_000;
  const heroes = new ServantCtrl();
  log = surround({
    roleData: { id: "me", createDay: 9, identityGradeVO: { talk_limit: 4 } },
    TimerMgr: {
      get serverUnixtime() {
        return now;
      },
    },
    SoundMgr: { playEffect: () => {} },
    ControllerMgr: { getCtr: (id: CtrlConst) => (id === CtrlConst.BosomCtrl ? ctrl : heroes) },
  });
  heroes.model._serList = heroes.model.packageDgListData({
    dgList: [Object.assign(new proto.DoorGuest(), { dgId: ANN, dgLv: 1, intell: 10 })],
  });
  ctrl.model.newActBosomDict.clear();
  ctrl.model.newActSkillDict.clear();
  list();
  vi.spyOn(NotificationMgr, "sendNotification").mockImplementation((name, ...body) => {
    log.push(name);
    send(name, ...body);
  });
});

const confidant = (cId: number, fields: Partial<proto.Confidant> = {}) =>
  Object.assign(new proto.Confidant(), { cId, fovar: 20, ...fields });
const fate = (...ids: number[]) =>
  ids.map((fateSkillId) => Object.assign(new proto.cSkill(), { fateSkillId }));
const earn = (index: number, puls: number, upCount = 0) =>
  Object.assign(new proto.earnSkill(), { index, puls, upCount });

function bring<Name extends MsgName>(name: Name, fields: Partial<Message<Name>>): string[] {
  log.length = 0;
  ctrl.handleMsg(NetMsg[name], Object.assign(new proto[name](), { resultCode: 1 }, fields));
  return [...log];
}
const list = (...blist: proto.Confidant[]) => bring("SCBeautyList", { roleId: "me", blist });
const find = (id: number) => BosomUtils.getBosomInfo(id) ?? expect.fail(`nobody is ${id}`);
const ids = (people: { ID: number }[]) => people.map(({ ID }) => ID);

it("always tells the confidants whom the player has met from those still to be met", () => {
  expect(ids(BosomUtils.getNoActAry())).toEqual([LIN, SU, SHEN]);
  expect([find(LIN).isAct, find(LIN).EffectValue, BosomUtils.getBosomInfo(UNSEEN)]).toEqual([
    false,
    20,
    null,
  ]);
  list(confidant(SU, { fovar: 77 }));
  const su = find(SU);
  expect([su.isAct, su.EffectValue, ids(BosomUtils.getNoActAry())]).toEqual([true, 77, [LIN, SHEN]]);
  bring("SCBeautyList", { roleId: "you", blist: [confidant(LIN)] });
  expect(ids(BosomUtils.getActBosomAry())).toEqual([SU]);
  list(confidant(SHEN), confidant(SU, { charm: 3 }));
  expect(find(SU)).toBe(su);
  expect([su.charm, su.fovar, ids(BosomUtils.getNoActAry())]).toEqual([3, 20, [LIN]]);
});

it("announces a confidant who was met, and takes whole records only of known ones", () => {
  list(confidant(SU));
  expect(bring("SCknowBeauty", { confidant: confidant(LIN) })).toEqual(
    expect.arrayContaining([`open BosomGetPanel ${LIN}`, "Bosom_List_Update"]),
  );
  expect([ids(BosomUtils.getActBosomAry()), ids(BosomUtils.getNoActAry())]).toEqual([[SU, LIN], [SHEN]]);
  expect(BosomUtils.RedPointMgr.getActRedPoint(LIN)).toBe(true);
  bring("SCUpdateConfidantDate", { updateObj: confidant(LIN, { fatePoint: 9 }) });
  expect([find(LIN).fatePoint, find(LIN).isAct]).toEqual([9, true]);
  expect(bring("SCUpdateConfidantDate", { updateObj: confidant(UNSEEN) })).toEqual([]);
});

it("heroes gain the sum of the skills that the table lists for a confidant", () => {
  list(confidant(LIN, { fateSkills: fate(STRAY, ESCORT + 1, FATE + 1, 21, ESCORT) }));
  const lin = find(LIN);
  expect([lin.loveSkillAry, lin.scortSkillAry]).toEqual([
    [21, FATE + 1],
    [ESCORT, ESCORT + 1],
  ]);
  // The hero earns 100 for each of 10 points of talent.
  const gifts = (heroId: number) => [
    lin.loveSkillAddIntell(heroId),
    lin.loveSkillMoneyBasePer(heroId),
    lin.loveSkillMoneyValue(heroId),
    lin.escortSkillMoneyValue(heroId),
  ];
  expect([ANN, BOB, EVE].map(gifts)).toEqual([
    [6, 1000, 106, 21],
    [6, 1000, 0, 0],
    [0, 0, 0, 0],
  ]);
});

it("counts earn skills once the influence has reached them, and keeps the larger bonus", () => {
  list(confidant(LIN, { fovar: 40, skillList: [earn(1, 100), earn(2, 200), earn(6, 400)] }));
  const totals = () => [1, 2, 3].map((kind) => find(LIN).skillEarnByType(kind));
  expect(totals()).toEqual([100, 200, 0]);
  bring("SCUpBeautyEarnSkill", { cId: LIN, upSkill: earn(1, 90, 4) });
  expect([totals()[0], find(LIN).skillList[0]?.upCount]).toEqual([100, 4]);
  bring("SCGiveGift", { cId: LIN, fover: 50, charm: 0 });
  expect(totals()).toEqual([500, 200, 0]);
  bring("SCSendSkill", { cId: LIN, earn: [earn(6, 400), earn(7, 0)] });
  expect(find(LIN).skillList.map(({ index }) => index)).toEqual([1, 2, 6, 7]);
  expect(BosomUtils.RedPointMgr.getUnLockSkillRedPoint(LIN, 7)).toBe(true);
});

it("shows what a talk has brought before other screens hear of it, and closes the scene if the talk was refused", () => {
  list(confidant(LIN), confidant(SU));
  const talks = [LIN, SU, LIN].map((cId, i) => Object.assign(new proto.upBeauty(), { cId, up_date: 5 + i }));
  const one = { ten: -1, list: talks.slice(0, 1), talkHeartSpirit: 3, timeStamp: now };
  const [first, ...later] = bring("SCTalkHeart", one);
  expect(first).toBe(`open BosomTalkOneResultPanel ${LIN},5`);
  expect(later).toEqual(expect.arrayContaining(["Bosom_TalkHeart_Update", "close BosomTalkHeartPanel"]));
  expect(bring("SCTalkHeart", { ...one, ten: 1, list: talks })[0]).toContain("BosomTalkTenResultPanel");
  expect([find(LIN).fatePoint, find(LIN).addLovePoint, ctrl.model.powerCount]).toEqual([17, 7, 3]);
  expect(bring("SCTalkHeart", { ...one, resultCode: 2 })).toEqual(["close BosomTalkHeartPanel"]);
});

it("tells what a present has gained, but never a loss", () => {
  list(confidant(LIN, { fovar: 50, charm: 10 }));
  const heard: unknown[] = [];
  NotificationMgr.addNotification("Bosom_Give_Item", (gains) => heard.push(gains), heard);
  expect(bring("SCGiveGift", { cId: LIN, fover: 49, charm: 12 })).toContain("贈送成功");
  expect(heard).toEqual([[0, 2, LIN]]);
});

it.each([
  ["nothing was done", {}, []],
  ["the next title is earned", { fovar: 50, charm: 20 }, ["getBeautyLvRedPoint"]],
  ["honour lacks", { fovar: 50, charm: 19 }, []],
  ["the highest title is there", { fovar: 999, charm: 999, beauty: 3 }, []],
  ["fate points suffice", { fatePoint: 10, fateSkills: fate(FATE) }, ["fateSkillRedPoint"]],
  ["the skill is at its end", { fatePoint: 10, fateSkills: fate(FATE + 2) }, []],
])("has the right badges when %s", (_, fields, lit) => {
  list(confidant(LIN, fields));
  const badges = BosomUtils.RedPointMgr;
  const names = ["getBeautyLvRedPoint", "fateSkillRedPoint", "getActRedPoint"] as const;
  expect(names.filter((name) => badges[name](LIN, -1))).toEqual(lit);
  expect([badges.getOneBosomRP(LIN), badges.totalRedPoint()]).toEqual([!!lit.length, !!lit.length]);
});

it("points beginners to talks while there is spirit", () => {
  const lit = (createDay: number, talkHeartSpirit: number) => {
    Object.assign(App.roleData, { createDay });
    bring("SCBeautyList", { roleId: "me", blist: [confidant(LIN)], talkHeartSpirit });
    return BosomUtils.RedPointMgr.getDateRedPoint();
  };
  expect([lit(3, 1), lit(4, 1), lit(3, 0)]).toEqual([true, false, false]);
});

it("asks for spirit each second from when it is due until it has come", () => {
  const tick = vi.spyOn(timers, "start");
  bring("SCBeautyList", { roleId: "me", talkHeartSpirit: 3, timeStamp: now + 1 });
  const [, , run, owner] = tick.mock.lastCall as unknown as [number, number, () => void, object];
  const asks = () => {
    log.length = 0;
    run.call(owner);
    return [...log];
  };
  expect(asks()).toEqual([]);
  now++;
  expect([...asks(), ...asks()]).toEqual(Array(2).fill("CSRecoverySpiritProcess"));
  bring("SCRecoverySpiritProcess", { spirit: 4, timeStamp: now });
  expect(asks()).toEqual([]);
});

it("asks how much spirit there is after everything that may have brought some", () => {
  const donationEvent = [new proto.donationEvent()];
  const asked = [
    bring("SCUseItem", {}),
    bring("SCUpgradeLevel", {}),
    bring("SCDonationInfo", { donationEvent }),
    bring("SCDonationInfo", {}),
  ];
  expect(asked).toEqual([...Array(3).fill(["CSRecoverySpiritProcess"]), []]);
});

it("counts a skin that was paid for as owned, at its new level, until the server's record comes", () => {
  const owns = (fId: number, ...fashionArray: number[]) => confidant(LIN, { fId, fashionArray });
  const record = (updateObj: proto.Confidant) => bring("SCUpdateConfidantDate", { updateObj });
  const buy = (skinId: number, resultCode = 1, meanwhile = () => {}) => {
    ctrl.CS_GetOrUpConfidantFashion(LIN, skinId);
    meanwhile();
    bring("SCGetOrUpConfidantFashion", { resultCode });
    return [find(LIN).fId, ...find(LIN).fashionArray];
  };
  list(owns(701, 701));
  expect([buy(801), buy(701), buy(801, 2)]).toEqual([
    [701, 701, 801],
    [702, 801, 702],
    [702, 801, 702],
  ]);
  expect(buy(702, 1, () => record(owns(0, 703, 801)))).toEqual([0, 703, 801]);
  record(owns(0, 801));
  expect(find(LIN).fashionArray).toEqual([801]);
});

it("calls people by their title", () => {
  list(confidant(SU, { beauty: 2 }));
  expect([LIN, SU, UNSEEN].map(BosomUtils.beautyTypeDes)).toEqual(["lady 1", "lord 2", "暂无"]);
});

it("asks more silver for each step of an earn skill", () => {
  expect([0, 1, 2, 3, 9].map(earnPrice)).toEqual([8, 10, 18, 36, 1017]);
});

it("lists the earn skills in their order, and the next one if there is any", () => {
  const listed = (...skillList: proto.earnSkill[]) => earnSkillsOf({ skillList }).map(({ index }) => index);
  expect([listed(), listed(earn(1, 5)), listed(earn(2, 5), earn(1, 5)), listed(earn(6, 0))]).toEqual([
    [],
    [1, 2],
    [1, 2],
    [6],
  ]);
});

it("sorts confidants by descending ids for beginners, and later puts the weavers last", () => {
  list(confidant(LIN, { inBlackHouse: 1 }), confidant(SHEN), confidant(SU));
  const rows = (level: number) =>
    bosomRows(BosomUtils.getActBosomAry(), BosomUtils.getNoActAry(), level).map(ids);
  expect([rows(7), rows(8)]).toEqual([[[SHEN, SU, LIN]], [[SU, SHEN, LIN]]]);
  list(confidant(SU));
  expect(rows(8)).toEqual([[SU], [], [LIN, SHEN]]);
});

it("tells the effect of a title, of the next one and of all to come", () => {
  for (const [id, rank] of [
    [101, 1],
    [102, 3],
    [103, 4],
  ] as const)
    CSkillBeauty.hash.put(id, { id, rank } as CSkillBeauty, true);
  const row = { rankEffect: "[101]" } as unknown as CBeauty;
  const at = (title: number) => {
    const { now, next, later } = effectsAt(row, title);
    return [now?.rank, next?.rank, later.length];
  };
  expect([0, 1, 2, 4].map(at)).toEqual([
    [undefined, undefined, 3],
    [1, undefined, 2],
    [1, 3, 2],
    [4, undefined, 0],
  ]);
});

it.each([
  ["by name", 121, "3", "林 meets you 3 times[color=#40ad66](1/3)[/color]"],
  ["without progress", 128, "2", "rank 2"],
  ["in the table's own words", 0, "", "bring 林 a present"],
])("tells how somebody can be met: %s", (_, condition, param, text) => {
  CBeauty.hash.put(LIN, { id: LIN, beautyName: "林" } as CBeauty, true);
  CTaskCondition.hash.put(121, { id: 121, dec: "[0] meets you [1] times" } as CTaskCondition, true);
  CTaskCondition.hash.put(128, { id: 128, dec: "rank [0]" } as CTaskCondition, true);
  const way = { id: LIN, condition, param, dec: "bring [0] a present" } as unknown as CBeautyGet;
  expect(conditionText(way, Object.assign(new proto.MissionData(), { curValue: 1, maxValue: 3 }))).toBe(text);
});
