import { afterEach, beforeEach, expect, it } from "vitest";
import { rowsOf } from "../../src/data/rows";
import { CPrisonBuild, CPublic } from "../../src/data/tables";
import type { GameServer } from "./GameServer";
import { heroesOf } from "./Heroes";
import { onePlayer } from "./onePlayer";
import { type Prison, prisonOf } from "./Prison";
import type { Role } from "./Role";
import { rivalFrom } from "./rivals";
import { TestClient } from "./TestClient";
import { warOf } from "./War";

const DUST = 10007;
/** Row of `CPublic`. */
const MOST_CAPTIVES = 133;
const [DONE, REFUSED] = [1, 2];

let server: GameServer;
let player: TestClient;
let role: Role;
let prison: Prison;

beforeEach(async () => {
  ({ server, player, role } = await onePlayer(() => 1e12));
  prison = prisonOf(role);
});
afterEach(() => server.leave());

it("a prison grows once all pieces of its level stand, each built once and paid for", async () => {
  const build = async (decorationId: number) =>
    (await player.ask("CSbuildingDecoration", "SCreturnBuildingDecoration", { decorationId })).resultCode;
  const grow = () => player.ask("CSprisonUpgrade", "SCreturnPrisonUpgrade", {});
  role.bag.give([[DUST, 700 - role.bag.count(DUST)]]);
  expect([await build(11), await build(11), await build(21), await build(99)]).toEqual([
    DONE,
    REFUSED,
    REFUSED,
    REFUSED,
  ]);
  expect((await grow()).resultCode).toBe(REFUSED);
  for (const id of [12, 13, 14, 15, 16]) expect(await build(id)).toBe(DONE);
  expect(prison.openFactories).toEqual([1]);
  const told = player.next("SCreturnPrisonInfo");
  expect([(await grow()).prisonLevel, await build(21), role.bag.count(DUST)]).toEqual([2, REFUSED, 0]);
  expect((await told).typeList).toEqual([1, 2]);
});

it("the largest prison holds as many captives as players are told", () => {
  prison.decorations.push(...rowsOf(CPrisonBuild).map(({ id }) => id));
  while (prison.grow());
  expect(`${prison.cells.length}`).toBe(CPublic.take(MOST_CAPTIVES)?.value);
});

it("an event is settled once, by an answer that it has", async () => {
  const answer = async (eventIndex: number, option: number) => {
    const { resultCode, reward } = await player.ask("CSoperateEvent", "SCreturnOperateEvent", {
      eventIndex,
      option,
    });
    return [resultCode, reward.length];
  };
  const [leak, feast] = prison.events.map(({ index }) => index) as [number, number];
  const before = role.bag.count(DUST);
  expect([await answer(leak, 2), await answer(leak, 1), await answer(leak, 1)]).toEqual([
    [REFUSED, 0],
    [DONE, 0],
    [REFUSED, 0],
  ]);
  expect([await answer(feast, 3), await answer(feast, 2), role.bag.count(DUST) - before]).toEqual([
    [REFUSED, 0],
    [DONE, 2],
    40,
  ]);
});

it("a player reads who has beaten him; once he has a prison, too, he pays the winner for his people, but only once", async () => {
  const other = await TestClient.enter(server, "bo");
  const loser = server.roles.get("bo") as Role;
  const [hero] = heroesOf(role).list;
  if (hero) heroesOf(role).harden(hero, 1e6);
  role.level = 18;
  loser.bag.give([[DUST, 1000]]);
  const caught: number[] = [];
  for (const level of [9, 10]) {
    loser.level = level;
    warOf(role).meet(1, [hero?.dgId ?? 0], [rivalFrom(loser)]);
    caught.push((await player.ask("CSComFight", "SCComFight", { selectIndex: 0 })).powList.length);
  }
  expect(caught).toEqual([0, 1]);
  const { roundupData } = await other.ask("CSComFightReportRoundup", "SCComFightReportRoundup");
  expect(roundupData.map(({ simpleRole }) => simpleRole?.name)).toEqual(["ann", "ann"]);

  const ids = prison.cells.flatMap((one) => one?.prisonerOfWarId ?? []);
  await player.ask("CSsendHostageRequest", "SCreturnSendHostageRequest", { prisonerOfWarIds: ids });
  const { reHostage } = await other.ask("CSgetAllHostage", "SCreturnAllHostage");
  const price = reHostage[0]?.allHostage[0]?.ransomPrice ?? 0;
  const dust = () => [role, loser].map((one) => one.bag.count(DUST));
  const [won = 0, lost = 0] = dust();
  const redeem = () =>
    other.ask("CSoperateHostage", "SCreturnOperateHostage", {
      ...{ operate: 1, recordId: reHostage.map(({ recordId }) => recordId) },
    });
  const take = () => player.ask("CSreceiveRansom", "SCreturnReceiveRansom", { powId: ids });
  const codes = [await take(), await redeem(), await redeem(), await take(), await take()];
  expect(codes.map(({ resultCode }) => resultCode)).toEqual([REFUSED, DONE, REFUSED, DONE, REFUSED]);
  expect([price > 0, dust()]).toEqual([true, [won + price, lost - price]]);
});
