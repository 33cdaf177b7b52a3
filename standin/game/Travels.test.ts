import { afterEach, beforeEach, expect, it } from "vitest";
import { Outing } from "../../src/game/confidants/outings";
import { confidantsOf } from "./Confidants";
import { familiesOf, Gift } from "./families";
import type { GameServer } from "./GameServer";
import { heroesOf } from "./Heroes";
import { onePlayer } from "./onePlayer";
import type { Role } from "./Role";
import type { TestClient } from "./TestClient";
import { Travels, travelsOf } from "./Travels";

const MINUTES = 60_000;
const [GOLD, PILL] = [1002, 2012];
const SCHOLAR = 2001;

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

it("a pill brings the same whether or not anybody has looked since the last journeys", async () => {
  const looks = [true, false].map((isSeen) => {
    const travels = new Travels(role);
    travels.go(false);
    travels.go(false);
    now += 20 * MINUTES;
    if (isSeen) expect(travels.isFresh).toBe(true);
    travels.refresh(1);
    return travels.date.cur_spirit;
  });
  expect(looks[0]).toBe(looks[1]);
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

it("families give a pill a day, one by one or all at once", async () => {
  const waiting = () => familiesOf(role).filter(({ received }) => received === Gift.waits);
  const [first] = waiting();
  const [pills, count] = [role.bag.count(PILL), waiting().length];
  const receive = (roleId: string) => player.ask("CSFriendReceivedGift", "SCFriendReceivedGift", { roleId });
  await receive(first?.head.id ?? "");
  expect(waiting()).toHaveLength(count - 1);
  expect([await receive("0"), await receive("0")]).toMatchObject([{ resultCode: 1 }, { resultCode: 2 }]);
  const { received_array } = await player.ask("CSAllGiveAndReveived", "SCAllGiveAndReveived", {});
  expect([received_array, role.bag.count(PILL) - pills]).toEqual([[], count]);
});

it("each reward of a decision has its effect", async () => {
  const travels = travelsOf(role);
  for (const id of [4001, 4002, 5001, 5002, 6001]) travels.await(id);
  const map = player.next("SCTravelDate");
  await decide(4001, 1);
  expect((await map).date?.cur_spirit).toBe(13);

  const power = () => heroesOf(role).find(SCHOLAR)?.makeMoney ?? 0;
  const before = power();
  const { reward } = await decide(4002, SCHOLAR);
  expect([reward[0]?.type, reward[0]?.cId, reward[0]?.count]).toEqual([4, SCHOLAR, power() - before]);

  const { reputation } = role;
  const thanks = (await decide(6001, 1)).reward[0]?.count;
  expect([thanks, role.reputation - reputation]).toEqual([30, 30]);

  const lin = confidantsOf(role).meet(3001) ?? expect.fail("is known already");
  await decide(5001, lin.cId);
  const luck = player.next("SCTravelBuff");
  const { list } = await player.ask("CSTalkHeart", "SCTalkHeart", { ten: 1 });
  expect([list.length, lin.fatePoint]).toEqual([4, list.reduce((sum, { up_date }) => sum + up_date, 0)]);
  expect(await luck).toMatchObject({ nobleBuff: 0, startUpBuff: 1 });

  await decide(5002, 0);
  server.random = () => 0.4;
  const born = player.next("SCCreatePupil");
  await player.ask("CSPlay", "SCPlay", { cId: lin.cId, type: Outing.hill });
  expect([(await born).pupils.length, travels.buffs.twinBuff]).toEqual([2, 0]);
});

it("a stranger who is met again says something else", async () => {
  server.random = () => 0.5;
  const met = [await go(), await go(), await go()].map(({ eventStruct: [event] }) => event?.event_id);
  expect(new Set(met).size).toBe(3);
});
