import { beforeEach, expect, it, vi } from "vitest";
import { App } from "../../core/App";
import { CGuest, CPublic } from "../../data/tables";
import { proto } from "../../net/proto";
import { ServantData } from "../servant/ServantData";
import { ServantUtil } from "../servant/ServantUtil";
import { BusinessWarData } from "./BusinessWarData";
import { fightsLeft, warHeroes } from "./warHeroes";

const NOW = 10_000;
const REST = 1800;
const [ANN, BO, CAI, DI, EVE] = [1, 2, 3, 4, 5];

const state = (guestId: number, cd: number, leftTimes: number, coolingCount = 0) =>
  Object.assign(new proto.BattleGuestData(), { guestId, cd, leftTimes, coolingCount });
const looks = () =>
  warHeroes(0).map(({ id, times, note, refusal }) => `${id} ${times}${note} ${refusal ?? ""}`.trim());

beforeEach(() => {
  CPublic.hash.put(120, { id: 120, value: `0,${REST},0` } as never);
  for (const id of [ANN, BO, CAI, DI, EVE])
    CGuest.hash.put(id, { id, quality: id === EVE ? 5 : 3, guestName: "", half: "", head: "" } as never);
  Object.assign(App, {
    TimerMgr: { serverUnixtime: NOW * 1000 },
    LangMgr: { format: (id: number) => (id === 416032 ? "rests" : "spent") },
  });
  const heroes = [ANN, BO, CAI, DI, EVE].map((dgId) => new ServantData({ dgId, dgLv: 1, makeMoney: 10 }));
  vi.spyOn(ServantUtil, "ActServantList").mockReturnValue(heroes);
});

it("those who can fight come first, then those who rest, then those who are spent", () => {
  BusinessWarData.setHeroes([state(ANN, 0, 0), state(BO, NOW - 100, 0, 1), state(CAI, 0, 1)]);
  expect(looks()).toEqual(["5 3", "3 1", "4 3", "2 0 rests", "1 0無次數 spent"]);
});

it("a rest that is over gives new fights, if any are left for the day", () => {
  BusinessWarData.setHeroes([state(ANN, NOW - REST, 0, 1), state(BO, NOW - REST, 0), state(CAI, 0, 2)]);
  expect([ANN, BO, CAI, DI].map(fightsLeft)).toEqual([3, 0, 2, 3]);
});
