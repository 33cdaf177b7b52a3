import { beforeEach, expect, it } from "vitest";
import { App } from "../../core/App";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { messagesTo, surround } from "../../core/trial";
import { CMansion, CMove } from "../../data/tables";
import { proto } from "../../net/proto";
import { BattleTypeEnum } from "../battle/BattleTypeEnum";
import { MoveHouseCtrl } from "./MoveHouseCtrl";
import { MoveHouseReq } from "./MoveHouseReq";
import { MoveHouseUtils } from "./MoveHouseUtils";

const OWN = 2;
/** The number of floors of the first house, one more than are listed. */
const HIGHEST = 51;
const CONTESTED = 101;

/** Made once for all tests, since a controller never stops listening to notifications. */
const ctrl = new MoveHouseCtrl();
let seen: string[];

NotificationMgr.listen(
  { UPDATE_MOVEPVPLIST: () => seen.push("holders"), UPDATE_MANSION: () => seen.push("moved") },
  {},
);

beforeEach(() => {
  CMansion.hash.put(1, { id: 1, house_name: "水榭小築" } as never);
  for (let id = 1; id <= HIGHEST; id++) {
    CMove.hash.put(id, { id, house_id: 1, floor_number: HIGHEST + 1 - id, name: `${id}` } as never);
  }
  CMove.hash.put(60, { id: 60, house_id: CONTESTED, floor_number: 1 } as never);
  seen = surround({
    ControllerMgr: { getCtr: () => ctrl },
    ServantUtil: { AllServantMoney: 777 },
    LangMgr: { format: String },
    roleData: {
      name: "ann",
      selectAdorning: [],
      set mansionId(id: number) {
        ctrl.model.myMansionId = id;
      },
    },
  });
  NotificationMgr.sendNotification("SOCKET_SUCCEED");
  ctrl.model.myMansionId = OWN;
  seen.length = 0;
});

const bring = messagesTo(() => ctrl);
const fight = (mine: number, theirs: number) => {
  const side = (count: number) => Array.from({ length: count }, () => new proto.BattleGuestData());
  return Object.assign(new proto.BattleRoundData(), { myGuest: side(mine), otherGuest: side(theirs) });
};
const floors = (...ids: number[]) => ids.map((baseId) => Object.assign(new proto.MansionData(), { baseId }));
const endFight = (type = BattleTypeEnum.qiao_qian) =>
  NotificationMgr.sendNotification("BATTLE_END", [type, false]);

it("the floors on offer stand from the highest down to the player's own", () => {
  const ids = () => MoveHouseUtils.getCanBuyList().map(({ mainsionId }) => mainsionId);
  bring("SCGetBuyMansionList", { mansionData: floors(4, 60, 5) });
  expect([ids(), MoveHouseUtils.getCanBuyList().at(-1)?.simpleRole?.guestMonSpeed]).toEqual([
    [60, 5, 4, OWN],
    777,
  ]);
  bring("SCGetBuyMansionList");
  expect(ids()).toEqual([OWN]);
});

it("a house lists its first fifty floors, with the player in his own", () => {
  const list = MoveHouseUtils.getMansionListById(1);
  expect([list.length, list[0]?.cmove?.floor_number, list.at(-1)?.cmove?.floor_number]).toEqual([50, 1, 50]);
  expect(list.filter(({ simpleRole }) => simpleRole).map(({ mainsionId }) => mainsionId)).toEqual([OWN]);
  expect([MoveHouseUtils.getMansionListById(9), MoveHouseUtils.getMansionName(OWN)]).toEqual([
    [],
    "水榭小築50號",
  ]);
});

it("a player who lives nowhere has no house", () => {
  expect(MoveHouseUtils.getMyHouseId()).toBe(1);
  ctrl.model.myMansionId = 999;
  expect(MoveHouseUtils.getMyHouseId()).toBe(0);
});

it("knows whose holders have come, also if there are none, or if an earlier question was never answered", () => {
  bring("SCMansionList", { worship: 1 }, { houseId: 102 });
  expect([seen, ctrl.model.pvpHouseId, ctrl.model.isWorshipped]).toEqual([["holders"], 102, true]);
  bring("SCMansionList", { mansionList: floors(60) }, { houseId: 102 });
  expect(ctrl.model.pvpHouseId).toBe(CONTESTED);
});

const failure = "open ComFailureDialog 417001,417002,1,8";
// Asked for after a defeat, since the holder is stronger than the list said.
const OFFERS = "CSGetBuyMansionList";
const replay = ["close BattleMainView", "open BattleMainView 0,false"];

it.each([
  [1, 3, 3, ["moved", ...replay], ["open MoveHouseSussView"]],
  [2, 3, 3, [OFFERS, ...replay], [failure]],
  // Where nothing can be replayed, the result comes at once.
  [1, 0, 3, ["moved", "open MoveHouseSussView"], []],
  [1, 3, 0, ["moved", "open MoveHouseSussView"], []],
  [2, 0, 0, [OFFERS, failure], []],
])("a purchase with result %i, %i heroes against %i", (success, mine, theirs, atOnce, after) => {
  bring("SCBuyMansion", { success, baseId: 5, roundData: fight(mine, theirs) });
  expect([seen, ctrl.model.myMansionId]).toEqual([atOnce, success === 1 ? 5 : OWN]);
  if (!after.length) return;
  seen.length = 0;
  endFight(BattleTypeEnum.shang_zhan);
  endFight();
  expect(seen).toEqual(after);
});

it("a replayed report shows no result, but the next purchase does", () => {
  bring("SCMansionFightReport", { roundData: fight(2, 2) });
  seen.length = 0;
  endFight();
  expect(seen).toEqual(["close BattleMainView"]);
  for (const before of [fight(0, 2), fight(2, 2)]) {
    bring("SCMansionFightReport", { roundData: before });
    bring("SCBuyMansion", { success: 2, roundData: fight(1, 1) });
    seen.length = 0;
    endFight();
    expect(seen).toEqual([failure]);
  }
});

it("one floor is bought at a time, and the next one only after the last fight has been seen", () => {
  let isAwaited = false;
  let bought: number[] = [];
  Object.assign(App.NetManager, {
    isAwaited: () => isAwaited,
    sendOnce(_id: number, { baseId }: { baseId: number }) {
      isAwaited = true;
      bought.push(baseId);
    },
  });
  MoveHouseReq.CSBuyMansion(4);
  MoveHouseReq.CSBuyMansion(5);
  expect(bought).toEqual([4]);
  isAwaited = false;
  bought = [];
  bring("SCBuyMansion", { success: 1, baseId: 4, roundData: fight(1, 1) });
  MoveHouseReq.CSBuyMansion(5);
  // A replay that the player has asked for comes late, during the next fight.
  bring("SCMansionFightReport", { roundData: fight(1, 1) });
  endFight();
  MoveHouseReq.CSBuyMansion(6);
  expect(bought).toEqual([6]);
});
