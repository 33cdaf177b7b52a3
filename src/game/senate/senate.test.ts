import { beforeEach, expect, it, vi } from "vitest";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { messagesTo, surround } from "../../core/trial";
import { CPolicy, CSenateAchievement, CShop, CSkin } from "../../data/tables";
import { proto } from "../../net/proto";
import { Component } from "../../platform/kit/Component";
import { stage } from "../../platform/stage/Stage";
import { BattleTypeEnum } from "../battle/BattleTypeEnum";
import { Crossing } from "./Crossing";
import { SenateCtrl } from "./SenateCtrl";
import { inSeatOrder } from "./SenateHouseView";
import { SenateUtils } from "./SenateUtils";
import { skinOfGoods } from "./senateSkins";

vi.mock("../../ui/guide/atLeisure", () => ({ atLeisure: (tell: () => void) => tell() }));

const OWN = "7";
const SEAT = 401;
const [GOLD, WAR, TRAINING, UNKNOWN] = [1, 3, 4, 99];

let ctrl: SenateCtrl;
let seen: string[];

beforeEach(() => {
  ctrl = new SenateCtrl();
  seen = surround({
    LayerMgr: {},
    roleData: { id: OWN },
    ControllerMgr: { getCtr: () => ctrl },
  });
  for (const [id, policy_name] of [
    [GOLD, "gold"],
    [WAR, "war"],
    [TRAINING, "training"],
  ] as const)
    CPolicy.hash.put(id, { id, policy_name, effect: "[[1002,50]]" } as never);
});

const bring = messagesTo(() => ctrl);
const senator = (roleId: string, fields: Partial<proto.SenateRankRoleInfoStruct> = {}) =>
  Object.assign(new proto.SenateRankRoleInfoStruct(), { simpleRoleDate: { roleId }, ...fields });
const policy = (buffId: number) => Object.assign(new proto.SenateBuffStruct(), { buffId, buffCounts: 2 });

it.each([
  ["made", { resultCode: 1, operateValue: 1, senateId: SEAT }, [5, 4, "open SenateVishView"]],
  ["made, but nobody answers", { resultCode: 1, operateValue: 1, senateId: 0 }, [5, 4]],
  ["only counted", { resultCode: 1, operateValue: 2, senateId: 0 }, [5, undefined]],
  ["refused", { resultCode: 2, operateValue: 1, senateId: SEAT }, [0, undefined]],
])("a petition that is %s", (_, fields, expected) => {
  bring("SCpetitionResult", { petitionCounts: 5, buffInfo: policy(TRAINING), ...fields });
  expect([ctrl.model.lastWishCount, ctrl.model.buffInfo?.buffId, ...seen]).toEqual(expected);
});

it("a policy tells when it has helped; in a war only when the battle is over", () => {
  const help = (id: number) => {
    seen.length = 0;
    bring("SCsenateBuff", { buffInfo: policy(id) });
    return [...seen];
  };
  expect([help(GOLD), help(TRAINING), help(UNKNOWN), help(WAR), help(WAR)]).toEqual([
    ["1002 x50", "gold"],
    ["training"],
    [],
    [],
    [],
  ]);
  const end = (type: BattleTypeEnum) => NotificationMgr.sendNotification("BATTLE_END", [type, true]);
  end(BattleTypeEnum.qiao_qian);
  expect(seen).toEqual([]);
  end(BattleTypeEnum.shang_zhan);
  end(BattleTypeEnum.shang_zhan);
  expect(seen).toEqual(["war"]);
});

it("a policy stays in force unless the server says that there is none", () => {
  const left = [1, 0, -1].map((doesItExist) => {
    bring("SCcurrentBuffInfo", { doesItExist, buffInfo: doesItExist ? policy(GOLD) : undefined });
    return ctrl.model.buffInfo?.buffId;
  });
  expect(left).toEqual([GOLD, GOLD, undefined]);
});

it("only the player's own proclamation closes the panel where one is written; each is queued once", () => {
  ctrl.model.remainingTimes = 1;
  const proclaim = (id: number, who: string, resultCode = 1) => {
    seen.length = 0;
    bring("SCdistribute", { resultCode, id, roleIdInfo: senator(who) });
    return [ctrl.model.remainingTimes, ...seen];
  };
  expect([proclaim(1, "1"), proclaim(2, OWN), proclaim(3, "1", 2)]).toEqual([
    [1, "open SenateZCView"],
    [0, "close GuoceAlertView", "open SenateZCView"],
    [0],
  ]);
  proclaim(1, "1");
  const shown = ctrl.model.takeShow();
  proclaim(1, "1");
  expect([shown?.id, ctrl.model.takeShow()?.id, ctrl.model.takeShow()]).toEqual([1, 2, undefined]);
});

it("senators who can be worshipped come first, then the last elected; a bow counts for one election", () => {
  const senateInfoList = [
    senator("1", { time: 10, canWorship: 1, newComer: 1 }),
    senator("1", { time: 30, canWorship: 1, newComer: 1 }),
    senator("2", { time: 40, canWorship: -1, newComer: 1 }),
    senator("3", { time: 50, canWorship: -1 }),
  ];
  bring("SCallSenateInfo", { moduleId: SEAT, senateInfoList });
  const order = () => inSeatOrder(SenateUtils.getSenateList(SEAT)).map(({ time }) => time);
  expect(order()).toEqual([30, 10, 40]);
  bring("SCworshipResult", {
    resultCode: 1,
    moduleId: SEAT,
    simpleRoleDate: { roleId: "1" } as never,
    time: 30,
  });
  expect([order(), seen]).toEqual([
    [10, 40, 30],
    ["open SenateWorshipView", "CSredDotForSenate"],
  ]);
  bring("SCallSenateInfo", { moduleId: SEAT + 1, senateInfoList: [] });
  expect(SenateUtils.getSenateList(SEAT, true)).toEqual([]);
});

it("an achievement can be claimed once, when enough is reached", () => {
  for (const [id, type, condition] of [
    [101, 1, 1],
    [102, 1, 3],
    [301, 3, 1],
  ] as const)
    CSenateAchievement.hash.put(id, { id, type, condition } as never);
  NotificationMgr.sendNotification("ROLE_INIT_FINISH");
  const reach = (AchievementType: number, senateAchievementNum: number, ...alreadyReceivedIds: number[]) => {
    const tier = { AchievementType, senateAchievementNum, alreadyReceivedIds };
    bring("SCsenateAchievementResult", {
      resultCode: 1,
      allSenateAchievementInfo: [Object.assign(new proto.senateAchievementStruct(), tier)],
    });
    return SenateUtils.getCanGetAwardTabs();
  };
  expect([reach(3, 1), reach(1, 2), reach(1, 2, 101), reach(1, 3, 101), reach(5, 9)]).toEqual([
    [3],
    [1, 3],
    [3],
    [1, 3],
    [1, 3],
  ]);
});

it("what has crossed the screen is used again", () => {
  const layer = stage.root.addChild(new Component());
  const crossing = new Crossing(layer, () => new Component(), 100);
  const send = () => {
    const part = crossing.take();
    part.setXY(0, 0);
    crossing.send(part, "y", 50);
    return part;
  };
  const [first, second] = [send(), send()];
  for (let i = 0; i < 6; i++) stage.showFrame(100);
  expect([first === second, send(), crossing.onTheWay.size]).toEqual([false, first, 1]);
  crossing.clear();
  expect(layer.children.length).toBe(0);
});

it("only goods that the tables know have a skin, although some skins are free", () => {
  CSkin.hash.put(1, { id: 1, lv: 1, cost: "[]" } as never);
  CSkin.hash.put(2, { id: 2, lv: 1, cost: "[8101,1]" } as never);
  CShop.hash.put(7, { id: 7, goods: "[[8101,1]]" } as never);
  expect([7, 99].map((goodsId) => skinOfGoods(goodsId)?.id)).toEqual([2, undefined]);
});
