import { beforeEach, expect, it, vi } from "vitest";
import { setApp } from "../../core/trial";
import { CGuest, CPublic } from "../../data/tables";
import { proto } from "../../net/proto";
import { ServantData } from "../heroes/ServantData";
import { ServantUtil } from "../heroes/ServantUtil";
import { BusinessWarData } from "./BusinessWarData";
import { teamFitness } from "./teamFitness";
import { fightsLeft, teamHeroes, type WarHero, warHeroes } from "./warHeroes";

const NOW = 10_000;
const REST = 1800;
const [ANN, BO, CAI, DI, EVE] = [1, 2, 3, 4, 5];

const state = (guestId: number, cd: number, leftTimes: number, coolingCount = 0) =>
  Object.assign(new proto.BattleGuestData(), { guestId, cd, leftTimes, coolingCount });
const look = ({ id, times, note, refusal }: WarHero) => `${id} ${times}${note} ${refusal ?? ""}`.trim();

beforeEach(() => {
  CPublic.hash.put(120, { id: 120, value: `0,${REST},0` } as never);
  for (const id of [ANN, BO, CAI, DI, EVE])
    CGuest.hash.put(id, { id, quality: id === EVE ? 5 : 3, guestName: "", half: "", head: "" } as never);
  setApp({
    TimerMgr: { serverUnixtime: NOW * 1000 },
    ControllerMgr: { getCtr: () => ({ model: { quickBattleData: { otherTeamHeroIdArr: [DI] } } }) },
    LangMgr: { format: (id: number) => (id === 416032 ? "rests" : "spent") },
  });
  const heroes = [ANN, BO, CAI, DI, EVE].map((dgId) => new ServantData({ dgId, dgLv: 1, makeMoney: 10 }));
  vi.spyOn(ServantUtil, "ActServantList").mockReturnValue(heroes);
});

it("those who can fight come first, then those who rest, then those who are spent", () => {
  BusinessWarData.setHeroes([state(ANN, 0, 0), state(BO, NOW - 100, 0, 1), state(CAI, 0, 1)]);
  expect(warHeroes(0).map(look)).toEqual(["5 3", "3 1", "4 3", "2 0 rests", "1 0無次數 spent"]);
});

it("a rest that is over gives new fights, if any are left for the day", () => {
  BusinessWarData.setHeroes([state(ANN, NOW - REST, 0, 1), state(BO, NOW - REST, 0), state(CAI, 0, 2)]);
  expect([ANN, BO, CAI, DI].map(fightsLeft)).toEqual([3, 0, 2, 3]);
});

it("for a saved team, heroes keep their order, and those who can't come give no reason", () => {
  BusinessWarData.setHeroes([state(ANN, 0, 0), state(BO, NOW - 100, 0, 1)]);
  const heroes = teamHeroes(0);
  expect(heroes.map(look)).toEqual(["1 0無", "2 0", "3 3", "4 3已編隊", "5 3"]);
  expect(heroes.map(({ refusal }) => refusal)).toEqual(["", "", undefined, "", undefined]);
  expect(heroes.map(({ isAway }) => isAway)).toEqual([false, true, false, true, false]);
});

it.each<[what: string, heroes: proto.BattleGuestData[], restsUntil: number, times: number]>([
  ["nobody", [], 0, 0],
  ["fresh heroes", [state(ANN, 0, 3), state(BO, 0, 3)], 0, 3],
  ["a tired one among them", [state(ANN, 0, 3), state(BO, 0, 1)], 0, 1],
  ["one who rests longest", [state(ANN, NOW - 90, 0, 1), state(BO, NOW - 10, 0, 1)], NOW - 10 + REST, 0],
  ["one who has rested", [state(ANN, NOW - REST, 0, 1), state(BO, 0, 2)], 0, 2],
  ["one who is done for today", [state(ANN, NOW - 10, 0), state(BO, 0, 2)], 0, 0],
])("a team of %s", (_, battleGuestList, restsUntil, times) => {
  expect(teamFitness({ teamId: 0, battleGuestList })).toEqual({ restsUntil: restsUntil * 1000, times });
});
