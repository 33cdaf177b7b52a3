import { afterEach, beforeEach, expect, it } from "vitest";
import type { GameServer } from "./GameServer";
import { heroesOf } from "./Heroes";
import { onePlayer } from "./onePlayer";
import type { Role } from "./Role";
import type { TestClient } from "./TestClient";

const [ANN, BO] = [2001, 2004];

let server: GameServer;
let player: TestClient;
let role: Role;

beforeEach(async () => {
  ({ server, player, role } = await onePlayer());
  role.level = 12;
  for (const hero of heroesOf(role).list) heroesOf(role).harden(hero, 100_000);
});
afterEach(() => server.leave());

const save = async (teamId: number, ...heroIds: number[]) => {
  const battleGuestList = heroIds.map((guestId) => ({ guestId }));
  const { teamList } = await player.ask("CSCreateGuestTeam", "SCGetGuestTeamList", {
    battleGuestTeam: { teamId, battleGuestList },
  });
  return teamList.map((team) => team.battleGuestList.map(({ guestId }) => guestId));
};

it("keeps teams by their places, without gaps, and nobody in two of them", async () => {
  expect(await save(1, ANN)).toEqual([]);
  expect(await save(0, ANN)).toEqual([[ANN]]);
  expect(await save(1, BO, ANN)).toEqual([[ANN]]);
  expect(await save(1, BO)).toEqual([[ANN], [BO]]);
  expect(await save(0)).toEqual([[], [BO]]);
  expect(await save(1)).toEqual([]);
});

it("sends out whoever can go, inspired for silver", async () => {
  await save(0, ANN);
  await save(1, BO);
  const inspire = (teamId: number) => player.ask("CSInspireTeam", "SCInspireTeam", { teamId });
  expect(await inspire(7)).toMatchObject({ resultCode: 0, totalCost: 0 });
  await inspire(0);
  const { totalCost, select } = await inspire(1);
  expect([totalCost > 0, select]).toEqual([true, 1]);
  expect(await inspire(0)).toMatchObject({ select: 0, totalCost: totalCost / 2 });

  const fight = () => player.ask("CSQuickFight", "SCQuickFight");
  const score = role.reputation;
  const { resultList } = await fight();
  expect(resultList.map(({ teamId, times }) => [teamId, times])).toEqual([
    [0, 1],
    [1, 1],
  ]);
  expect(role.reputation - score).toBe(resultList.reduce((sum, { myScore }) => sum + myScore, 0));
  await fight();
  await fight();
  expect(await player.ask("CSQuickFight", "SCTip")).toMatchObject({ resultCode: 416032 });
});
