import { afterEach, beforeEach, expect, it } from "vitest";
import type { GameServer } from "./GameServer";
import { onePlayer } from "./onePlayer";
import type { Role } from "./Role";
import type { TestClient } from "./TestClient";
import { travelsOf } from "./Travels";

const MINUTES = 60_000;
const [GOLD, PILL] = [1002, 2012];

let now = 1_000_000;
let server: GameServer;
let player: TestClient;
let role: Role;

beforeEach(async () => {
  ({ server, player, role } = await onePlayer(() => now));
  role.level = 5;
});
afterEach(() => server.leave());

const go = (ten = 0) => player.ask("CSTravel", "SCTravel", { ten });
const decide = (event_id: number, param: number, step = 1, level = 0) =>
  player.ask("CSProcessSpecialEvent", "SCProcessSpecialEvent", { event_id, param, step, level });

it("journeys cost spirit, which comes back; strangers become friends on the way", async () => {
  expect((await go(1)).eventStruct).toHaveLength(10);
  expect([(await go(1)).eventStruct.length, await go()]).toMatchObject([2, { resultCode: 2 }]);
  now += 10 * MINUTES;
  expect((await go()).date?.cur_spirit).toBe(0);

  let friends: { get_to_know_time: number }[] = [];
  while (!friends.length) {
    travelsOf(role).refresh(5);
    friends = (await go(1)).date?.confidant_date ?? [];
  }
  expect(friends[0]?.get_to_know_time).toBeGreaterThan(0);
});

it("a decision counts once, and only for who can pay", async () => {
  travelsOf(role).await(4003);
  role.gold = 30;
  expect(await decide(4003, 3001)).toMatchObject({ resultCode: 1, reward: [] });
  expect([await decide(4003, 0, 2, 3), role.gold]).toMatchObject([{ resultCode: 2 }, 30]);
  const { reward } = await decide(4003, 0, 2, 2);
  expect([reward[0]?.count, role.bag.count(GOLD)]).toEqual([3, 10]);
  expect(await decide(4003, 0, 2, 1)).toMatchObject({ resultCode: 2 });
});

it("families give a pill a day", async () => {
  const pills = role.bag.count(PILL);
  const all = () => player.ask("CSAllGiveAndReveived", "SCAllGiveAndReveived", {});
  const { received_array } = await all();
  expect(received_array.length).toBeGreaterThan(1);
  expect([(await all()).received_array.length, role.bag.count(PILL) - pills]).toEqual([
    0,
    received_array.length,
  ]);
});
