import { beforeAll, expect, it } from "vitest";
import { RankTypeEnum } from "../src/game/ranks/RankTypeEnum";
import { MINUTE_MS } from "../src/platform/time/units";
import { heroesOf } from "../standin/game/Heroes";
import type { Role } from "../standin/game/Role";
import { bossOf } from "../standin/game/WorldBoss";
import { Client } from "./Client";
import { goToHouse } from "./suburb";

const RUINS = 12;
const COIN = 1020;

let client: Client;
let role: Role;

beforeAll(async () => {
  client = await Client.start();
  role = await client.role();
  role.change({ level: 12 });
  role.server.command(role, "boss");
  await client.enter();
});

const damage = () => bossOf(role.server).damageOf(role);

it("sends the hero whom the player has picked, once however often the drum is struck", async () => {
  await goToHouse(client, RUINS);
  await client.tap("WorldBossMainView", "btn_state");
  await client.tap("WorldBossBattlePanel", "btn_clickServant");
  await client.tap("WorldBossAppoint", "list/1");
  await client.tap("WorldBossAppoint", "btn_battle");
  await client.gone("WorldBossAppoint");
  await client.doubleTap("WorldBossBattlePanel", "btn_battle");
  await expect.poll(damage).toBeGreaterThan(0);
  const [first, second] = heroesOf(role).list;
  const picked = [first, second].sort((a, b) => (b?.makeMoney ?? 0) - (a?.makeMoney ?? 0))[1];
  expect(
    bossOf(role.server)
      .partOf(role)
      .sorties.list.map(({ dgId }) => dgId),
  ).toEqual([picked?.dgId]);
  expect(client.times("CSActtackBoss")).toBe(1);
});

it("asks for the board of damage once, and again when the player comes back from elsewhere", async () => {
  await client.open("WorldBossRankHuntPanel", [RankTypeEnum.rank_worldBoss_hurt]);
  for (const tab of ["btn_reward", "btn_rankType"]) await client.tap("WorldBossRankHuntPanel", tab);
  await client.frames(5);
  expect(client.times("CSgetRankMessage")).toBe(1);
  client.standins.game.setAhead(MINUTE_MS);
  await expect.poll(() => client.times("CSgetRankMessage")).toBe(2);
  await client.close("WorldBossRankHuntPanel");
});

it("goes on after a lost answer, and the giant leaves a box for everybody who took part", async () => {
  const before = damage();
  client.cutsAt = "SCActtackBoss";
  await client.tap("WorldBossBattlePanel", "btn_battle");
  await expect.poll(damage).toBeGreaterThan(before);
  await client.tap("WorldBossBattlePanel", "btn_battle");
  await expect.poll(() => client.times("CSActtackBoss")).toBe(3);
  const coins = role.bag.count(COIN);
  role.server.command(role, "bosslife 1");
  await client.shows("WorldBossResultPanel");
  await client.shows("WorldBossBoxPanel");
  await client.dismiss("WorldBossBoxPanel", "closed");
  await client.dismiss("AwardView", "list");
  expect(role.bag.count(COIN)).toBeGreaterThan(coins);
});
