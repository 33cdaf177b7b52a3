import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { MailTypeEnum } from "../../src/game/mail/mails";
import { DAY_MS, MINUTE_MS } from "../../src/platform/time/units";
import type { GameServer } from "./GameServer";
import { heroesOf } from "./Heroes";
import { huntOf } from "./Hunting";
import { onePlayer } from "./onePlayer";
import type { Role } from "./Role";
import { TestClient } from "./TestClient";
import { bossOf } from "./WorldBoss";

const [BOSS, HUNT] = [301, 302];
const HUNTERS = 15;
const [FIRST, SECOND] = [2001, 2004];

let now: number;
let server: GameServer;
let player: TestClient;
let role: Role;

beforeEach(async () => {
  now = 20_000 * DAY_MS + 5 * MINUTE_MS;
  ({ server, player, role } = await onePlayer(() => now));
  role.change({ level: 12 });
});
afterEach(() => server.leave());

const state = () => player.ask("CSHuntingData", "SCHuntingData");
const attack = (dgId: number, attackMagnification = 10_000, roleId = "") =>
  player.ask("CSActtackBoss", "SCActtackBoss", { dgId, attackMagnification, roleId });

it("the boss and the hunt take turns, and the console begins either at once", async () => {
  const openAt = async (minutes: number) => {
    now = 20_000 * DAY_MS + minutes * MINUTE_MS;
    const { activity } = await state();
    return [activity?.activityId, (activity?.openTime ?? 0) <= now];
  };
  expect([await openAt(5), await openAt(110), await openAt(125), await openAt(23 * 60 + 50)]).toEqual([
    [BOSS, true],
    [HUNT, false],
    [HUNT, true],
    [BOSS, false],
  ]);
  server.command(role, "hunt 30");
  expect((await state()).activity).toEqual({
    activityId: HUNT,
    openTime: now,
    closeTime: now + 30 * MINUTE_MS,
  });
});

it("the town brings the boss down before its time is over", async () => {
  const lives: number[] = [];
  for (const minutes of [5, 30, 55, 98]) {
    now = 20_000 * DAY_MS + minutes * MINUTE_MS;
    const { monster_hit_point, monster_hit_point_total } = await state();
    lives.push(monster_hit_point / monster_hit_point_total);
  }
  expect(lives[0]).toBeGreaterThan(0.9);
  expect(lives[2]).toBeGreaterThan(0);
  expect(lives[3]).toBe(0);
  const { repsulor, simRole } = await state();
  expect([!!repsulor?.name, (simRole?.data ?? 0) > 0]).toEqual([true, true]);
});

it("heroes tire and rest, and only the gauge's factors count", async () => {
  const power = heroesOf(role).find(FIRST)?.makeMoney ?? 0;
  expect(await attack(FIRST, 20_000)).toMatchObject({ resultCode: 1, dgObj: { count: 1, limit: 3 } });
  expect(bossOf(server).damageOf(role)).toBe(2 * power);
  await attack(FIRST);
  await attack(FIRST);
  expect([(await attack(FIRST)).resultCode, (await attack(SECOND, 990_000)).resultCode]).toEqual([2, 2]);
  now += 30_000;
  const { dgList } = await player.ask("CSDgNewStateInWorldBoss", "SCDgNewStateInWorldBoss");
  expect([dgList[0]?.count, (await attack(FIRST)).resultCode]).toEqual([0, 1]);
});

it("a blow tells its own damage, whatever the neighbours have done since the player looked", async () => {
  const { monster_hit_point } = await state();
  now += MINUTE_MS;
  const after = (await attack(FIRST)).monster_hit_point;
  expect(monster_hit_point - after).toBe(heroesOf(role).find(FIRST)?.makeMoney);
});

it("a player who is away when the boss falls finds in the letter what was in his box", async () => {
  await attack(FIRST);
  player.socket.close();
  await expect.poll(() => role.session).toBeUndefined();
  server.command(role, "bosslife 0");
  const ben = await TestClient.enter(server, "ben");
  await ben.ask("CSActtackBoss", "SCActtackBoss", { dgId: FIRST, attackMagnification: 10_000 });
  const again = await TestClient.enter(server, "ann");
  const { mail_list } = await again.ask("CSGetMailList", "SCGetMailList", { op: MailTypeEnum.sys });
  expect(mail_list.at(-1)?.item_list).toHaveLength(5);
});

it("whoever strikes the last blow is told to all; each gets a box, a letter and the right to summon", async () => {
  await state();
  server.command(role, "bosslife 1");
  const [box, letter, call] = [
    player.next("SCWorldBossRewardBox"),
    player.next("SCNewMail"),
    player.next("SCUpdateCanCallState"),
  ];
  expect(await attack(FIRST)).toMatchObject({ resultCode: 1, monster_id: 0, monster_hit_point: 0 });
  expect((await box).repsulor?.roleId).toBe(role.id);
  expect([(await box).rewardList.length, (await letter).mail?.item_list.length, (await call).can]).toEqual([
    2, 3, 1,
  ]);
  expect((await attack(FIRST)).resultCode).toBe(2);
});

it("whoever has fought a boss that gets away is paid for his place", async () => {
  vi.useFakeTimers({ toFake: ["setTimeout"] });
  server.command(role, "boss 3");
  await attack(FIRST);
  const letter = player.next("SCNewMail");
  now += 3 * MINUTE_MS;
  vi.runOnlyPendingTimers();
  vi.useRealTimers();
  expect((await letter).mail).toMatchObject({ sender: "守陵人石三", item_list: [{}, {}, {}] });
});

it("a hunt goes from beast to beast with own and lent heroes, and boxes are opened once", async () => {
  server.command(role, "hunt");
  const hero = heroesOf(role).find(FIRST);
  if (hero) heroesOf(role).harden(hero, 20_000);
  expect(await attack(FIRST)).toMatchObject({ resultCode: 1, monster_id: 2, monster_hit_point: 26_000 });
  server.command(role, "beast 3");
  huntOf(role).hitPoints = 1;
  const { box, reward_array } = await attack(FIRST);
  expect([(box?.reward_array.length ?? 0) > 0, reward_array.length]).toEqual([true, 2]);
  const { winner_array } = await player.ask("CSHuntingBoxRecoil", "SCHuntingBoxRecoil");
  const mask = (id = 0) => winner_array.find(({ box_id }) => box_id === id)?.receivedMask;
  expect([mask(box?.box_id), mask(1)]).toEqual([1, 0]);
  const open = () => player.ask("CSHuntingBoxReward", "SCHuntingBoxReward", { box_id: 1 });
  expect([(await open()).resultCode, (await open()).resultCode]).toEqual([1, 2]);
  const score = async () =>
    (await player.ask("CSgetRankMessage", "SCGetRankMessage", { type: HUNTERS })).myRankDate;
  expect(await score()).toBe(20);
  now += DAY_MS;
  expect(await score()).toBe(0);
});

it("whoever has lent a hero gets a letter and a share once he has attacked", async () => {
  server.command(role, "hunt");
  await state();
  const friend = await TestClient.enter(server, "bob");
  const { id, name } = server.roles.get("bob") as Role;
  huntOf(role).lent.push({ roleId: id, roleName: name, dgId: FIRST, fight: 9000, count: 0, limit: 1 });
  const letter = friend.next("SCNewMail");
  expect(await attack(FIRST, 1, id)).toMatchObject({ monster_hit_point: 1000, dgObj: { count: 1 } });
  expect((await letter).mail).toMatchObject({ sender: role.name, item_list: [{ count: 5 }] });
  expect((await attack(FIRST, 1, id)).resultCode).toBe(2);
});
