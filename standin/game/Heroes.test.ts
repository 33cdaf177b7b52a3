import { afterEach, beforeEach, expect, it } from "vitest";
import { CSkillGift } from "../../src/data/tables";
import type { proto } from "../../src/net/proto";
import { loadTables } from "../../tools/tables/pack";
import { attributes } from "./attributes";
import type { GameServer } from "./GameServer";
import { Heroes, heroesOf } from "./Heroes";
import { onePlayer } from "./onePlayer";
import type { Role } from "./Role";
import { TestClient } from "./TestClient";

const SCHOLAR = 2001;
const CARPENTER = 2003;
const NEW_DRESS = 70101;
const [FAMOUS, TOKEN] = [5101, 2201];

let server: GameServer;
let player: TestClient;
let role: Role;

beforeEach(async () => {
  ({ server, player, role } = await onePlayer());
});
afterEach(() => server.leave());

const up = (ten: boolean) =>
  player.ask("CSUpgradeDgLv", "SCUpgradeDgLv", { dgId: SCHOLAR, isContineTenLv: ten ? 1 : 2 });

it("begins with the first heroes of the table, whatever their ids", () => {
  const CGuest = [
    { id: 7, achieve: 1 },
    { id: 8, achieve: 38 },
  ];
  loadTables({ CGuest });
  expect(new Heroes(role).list).toMatchObject([{ dgId: 7 }]);
});

it("raises heroes for knowledge, up to the next breakthrough", async () => {
  const first = await up(false);
  expect(first).toMatchObject({ resultCode: 1, dgLv: 2, needBrush: 0 });
  role.bag.give([[attributes.knowledge, 100_000]]);
  for (let i = 0; i < 2; i++) await up(true);
  expect(await up(true)).toMatchObject({ dgLv: 25, needBrush: 1 });
  expect((await up(true)).resultCode).toBe(2);
  const through = await player.ask("CSBreakthroughDg", "SCBreakthroughDg", { dgId: SCHOLAR });
  expect(through.dgMakeMoney).toBeGreaterThan(first.dgMakeMoney);
  expect((await up(false)).dgLv).toBe(26);
});

it("a fight doesn't bring a hero more because he has fought often", () => {
  const heroes = heroesOf(role);
  const hero = heroes.find(SCHOLAR) as proto.DoorGuest;
  const gains = Array.from({ length: 50 }, () => heroes.hone(hero, 0.1));
  expect(new Set(gains).size).toBe(1);
  expect(hero.addMmInWob).toBe(50 * (gains[0] ?? 0));
});

it("teaches and refines for a price, or refuses", async () => {
  const learn = (abId: number) =>
    player.ask("CSUpgradeDgAbLv", "SCUpgradeDgAbLv", { dgId: SCHOLAR, abId, type: 1 });
  expect(await learn(1101)).toMatchObject({ resultCode: 1, abId: 1102 });
  expect([await learn(1101), await learn(FAMOUS)]).toMatchObject([{ resultCode: 2 }, { resultCode: 2 }]);
  const refined = await player.ask("CSDgRefined", "SCDgRefined", { dgId: SCHOLAR });
  expect(refined).toMatchObject({ resultCode: 1, star: 1 });
  // With the first star, the hero's own tokens can raise this skill to its highest level.
  role.bag.give([[TOKEN, 50]]);
  for (let id = FAMOUS; id < FAMOUS + 4; id++) expect((await learn(id)).abId).toBe(id + 1);
  // The screen hides skills that need more stars than the hero has.
  expect(CSkillGift.take(FAMOUS + 4)?.progressLv).toBeLessThanOrEqual(refined.star);
});

it("guests of a kind make each other stronger", () => {
  const [MERCHANT, FIGHTER] = [2009, 2010];
  const powerOf = () => heroesOf(role).find(MERCHANT)?.makeMoney ?? 0;
  heroesOf(role).grant(MERCHANT);
  const alone = powerOf();
  heroesOf(role).grant(FIGHTER);
  expect(powerOf()).toBe(Math.floor(alone * 1.05));
});

it("heroes who grew by other rules go by today's when their player comes back", async () => {
  const [hero] = heroesOf(role).list as [proto.DoorGuest];
  const { makeMoney } = hero;
  hero.makeMoney = 1;
  await TestClient.enter(server, "ann");
  expect(hero.makeMoney).toBe(makeMoney);
});

it("dresses a hero who has joined", async () => {
  const joined = player.next("SCActiveDg");
  await player.ask("CSGMCmd", "SCGMCmd", { text: `addhero ${CARPENTER}` });
  expect((await joined).activeDg?.dgId).toBe(CARPENTER);
  const wear = () =>
    player.ask("CSDgChangeFashion", "SCDgChangeFashion", { gdId: CARPENTER, fId: NEW_DRESS });
  expect((await wear()).resultCode).toBe(2);
  role.bag.give([[8001, 5]]);
  const pushed = player.next("SCDgUpdate");
  await player.ask("CSDgUpLvFashion", "SCDgUpLvFashion", { gdId: CARPENTER, fId: NEW_DRESS, type: 1 });
  expect((await pushed).doorGuest?.guestFashion).toEqual([{ baseId: NEW_DRESS }]);
  expect((await wear()).fId).toBe(NEW_DRESS);
});
