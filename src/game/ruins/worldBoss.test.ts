import { beforeEach, expect, it, vi } from "vitest";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { setApp } from "../../core/trial";
import { CActivity, CHunting, CPublic } from "../../data/tables";
import { type MsgName, NetMsg } from "../../net/NetMsg";
import { proto } from "../../net/proto";
import { WorldBossCtrl } from "./WorldBossCtrl";
import { WorldBossUtil } from "./WorldBossUtil";

const OWN = "7";
const FRIEND = "88";
const [BOSS, HUNT] = [301, 302];
const [ANN, BEA, CAT, DAN] = [1, 2, 3, 4];
const powers: Record<number, number> = { [ANN]: 100, [BEA]: 300, [CAT]: 200, [DAN]: 300 };

let ctrl: WorldBossCtrl;
const sent: [id: number, message: object][] = [];
const told = vi.fn();
const clock = { serverUnixtime: 1_000_000 };

const hero = (dgId: number, more: Partial<proto.DgStruct> = {}) =>
  Object.assign(new proto.DgStruct(), { dgId, limit: 3, ...more });

function hear<
  Name extends
    | "SCHuntingData"
    | "SCActtackBoss"
    | "SCUpdateWorldHitPoint"
    | "SCHuntingBoxRecoil"
    | "SCDgNewStateInWorldBoss",
>(name: Name, fields: Partial<InstanceType<(typeof proto)[Name]>>): void {
  ctrl.handleMsg(NetMsg[name as MsgName], Object.assign(new proto[name](), fields));
}

const meet = (activityId: number, fields: Partial<proto.SCHuntingData> = {}) =>
  hear("SCHuntingData", {
    activity: { activityId, openTime: 0, closeTime: 0 },
    monster: 3,
    monster_hit_point: 1000,
    monster_hit_point_total: 1000,
    ...fields,
  });

beforeEach(() => {
  sent.length = 0;
  told.mockClear();
  for (const [id, value] of [
    [136, "3"],
    [142, "3"],
  ] as const)
    CPublic.hash.put(id, { id, value } as never, true);
  CActivity.hash.put(BOSS, { id: BOSS, type: 3 } as never, true);
  CActivity.hash.put(HUNT, { id: HUNT, type: 4 } as never, true);
  for (const [id, sceneType] of [1, 1, 2, 2, 2, 3].entries())
    CHunting.hash.put(id + 1, { id: id + 1, sceneType } as never, true);
  const send = (id: number, message: object) => sent.push([id, message]) > 0;
  const heroes = [ANN, BEA, CAT, DAN].map((dgId) => ({ dgId, makeMoney: powers[dgId] }));
  const servants = { model: { activityList: () => heroes, getGuestInfo: (id: number) => heroes[id - 1] } };
  setApp({
    roleData: { id: OWN },
    NetManager: { sendMsg: send, sendOnce: send, isAwaited: () => false },
    TimerMgr: clock,
    ControllerMgr: { getCtr: (id: number) => (id === 34 ? ctrl : servants) },
  });
  ctrl = new WorldBossCtrl();
});

const order = () => ctrl.model.guestBattleAry.map(({ ID }) => ID);

it("heroes attack in turn: the picked one first, else the weakest who can finish the enemy", () => {
  const { model } = ctrl;
  expect([model.getAllHero(), order()]).toEqual([[], []]);
  const tired = () => [hero(BEA, { count: 1 }), hero(DAN, { count: 3 })];
  meet(BOSS, { dgList: tired() });
  expect([order(), model.getDeadAry().map(({ ID }) => ID)]).toEqual([[CAT, ANN, BEA], [DAN]]);
  model.sortMyOrder = 1;
  expect(order()).toEqual([ANN, CAT, BEA]);
  meet(BOSS, { dgList: tired(), monster_hit_point: 200 });
  expect(order()).toEqual([BEA, ANN, CAT]);
  model.selBattleId = `${CAT}_${OWN}`;
  expect(order()).toEqual([CAT, ANN, BEA]);
  model.selBattleId = `${DAN}_${OWN}`;
  expect(order()[0]).toBe(BEA);
  meet(HUNT, { helperList: [hero(9, { roleId: FRIEND, fight: 5, count: 1, limit: 1 })] });
  model.selBattleId = `9_${FRIEND}`;
  expect([order()[0], order().length, model.helpRemainTime()]).toEqual([9, 5, 2]);
});

it("heroes of whom the server has nothing to tell are fresh", () => {
  meet(BOSS, { dgList: [hero(ANN, { count: 3 }), hero(BEA, { count: 1 })] });
  meet(BOSS, { dgList: [hero(BEA, { count: 2 })] });
  expect(ctrl.model.getAllHero().map(({ remainCount }) => remainCount)).toEqual([3, 1, 3, 3]);
});

it("a hero who rests goes on resting when the server tells only of others", () => {
  const until = (ms: number) => ({ count: 3, coolingTime: clock.serverUnixtime + ms });
  meet(BOSS, { dgList: [hero(ANN, until(1)), hero(BEA, until(0)), hero(CAT, until(0))] });
  hear("SCDgNewStateInWorldBoss", { dgList: [hero(BEA)] });
  expect(ctrl.model.getAllHero().map(({ remainCount }) => remainCount)).toEqual([0, 3, 3, 3]);
  expect(ctrl.model.getDeadAry().map(({ ID }) => ID)).toEqual([ANN]);
});

it("the heroes are forgotten only when their own activity ends", () => {
  meet(BOSS);
  NotificationMgr.sendNotification("ACT_End_Update", [HUNT]);
  expect(ctrl.model.getAllHero()).toHaveLength(4);
  NotificationMgr.sendNotification("ACT_End_Update", [BOSS]);
  expect(ctrl.model.getAllHero()).toEqual([]);
});

it("the damage of an attack leaves out that of others, and no attack is sent while another waits for its answer", () => {
  const owner = {};
  NotificationMgr.addNotification("World_Boss_Battle_Result_Succeed", told, owner);
  NotificationMgr.addNotification("World_Boss_Battle_Result_Failure", told, owner);
  meet(BOSS);
  hear("SCUpdateWorldHitPoint", { cur_hit_point: 900 });
  ctrl.CS_ActtackBoss(ANN, OWN, 10_000);
  ctrl.CS_ActtackBoss(BEA, OWN, 20_000);
  expect(sent).toEqual([[NetMsg.CSActtackBoss, { dgId: ANN, roleId: "", attackMagnification: 10_000 }]]);
  const answer = { monster_id: 3, monster_hit_point: 800, attackMagnification: 10_000 };
  hear("SCActtackBoss", { resultCode: 1, ...answer, dgObj: hero(ANN, { count: 3 }) });
  expect(told).toHaveBeenLastCalledWith([100, 10_000]);
  expect(ctrl.model.getDeadAry().map(({ ID }) => ID)).toEqual([ANN]);

  ctrl.CS_ActtackBoss(BEA, FRIEND, 1);
  hear("SCActtackBoss", { resultCode: 2 });
  expect([told.mock.calls.length, ctrl.model.worldBossData?.monster_hit_point]).toEqual([2, 800]);

  ctrl.CS_ActtackBoss(BEA, OWN, 1);
  NotificationMgr.sendNotification("LINE_RESTORED");
  expect(told.mock.calls.length).toBe(3);
});

it("each box counts once, and an attack can open one", () => {
  const box = (box_id: number) => Object.assign(new proto.HuntingBoxWinner(), { box_id });
  meet(HUNT);
  hear("SCHuntingBoxRecoil", { winner_array: [box(1), box(2)] });
  hear("SCHuntingBoxRecoil", { winner_array: [box(2), box(3)] });
  hear("SCActtackBoss", { resultCode: 1, box: { box_id: 3, reward_array: [{ baseId: 5, count: 1 }] } });
  expect(ctrl.model.boxAry.map(({ box_id, receivedMask }) => [box_id, receivedMask])).toEqual([
    [1, 0],
    [2, 0],
    [3, 1],
  ]);
  expect(ctrl.model.boxRewardAry).toHaveLength(1);
});

it.each([
  [{ monster: 4, monster_hit_point: 5 }, [2, 1, 0]],
  [{ monster: 5, monster_hit_point: 0 }, [2, 3, 0]],
  [{ monster: 1, monster_hit_point: 5 }, [0, 0, 0]],
  [{ monster: 6012, monster_hit_point: 5 }, [0, 0, 0]],
])("beasts before %o are defeated: %j", (target, counts) => {
  meet(HUNT, target);
  expect([1, 2, 3].map((scene) => WorldBossUtil.getDefeatCount(scene))).toEqual(counts);
  expect(WorldBossUtil.sceneAllMonsterDie(1)).toBe(counts[0] === 2);
});

it.each([
  [12 * 3600, true],
  [12 * 3600 + 1, false],
  [-5, true],
])("an activity that opens in %d seconds is near: %s", (seconds, isNear) => {
  expect(WorldBossUtil.actIsPrevHeat(clock.serverUnixtime + seconds * 1000)).toBe(isNear);
});
