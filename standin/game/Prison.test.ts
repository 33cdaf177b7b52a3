import { afterEach, beforeEach, expect, it } from "vitest";
import { rowsOf } from "../../src/data/rows";
import { CPrisonBuild, CPublic } from "../../src/data/tables";
import type { GameServer } from "./GameServer";
import { onePlayer } from "./onePlayer";
import { type Prison, prisonOf } from "./Prison";
import type { Role } from "./Role";
import type { TestClient } from "./TestClient";

const DUST = 10007;
/** In `CPublic`. */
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

it("the largest prison holds as many as the town is told", () => {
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
