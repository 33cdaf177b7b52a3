import { beforeAll, expect, it } from "vitest";
import { heroesOf } from "../standin/game/Heroes";
import { quickTeamsOf } from "../standin/game/QuickTeams";
import type { Role } from "../standin/game/Role";
import { Client } from "./Client";

let client: Client;
let role: Role;

beforeAll(async () => {
  client = await Client.start();
  role = await client.role();
  role.change({ level: 12, silver: 10_000_000 });
  await client.enter();
});

it("teams are saved, inspired and sent out at once, also over a broken connection", async () => {
  const [first = 0, second = 0] = heroesOf(role).list.map(({ dgId }) => dgId);
  await client.page.evaluate(() => App.BusinessWarData.reqEnter());
  await client.tap("BusinessWarMainView", "btn_speedUp");
  await client.tap("BusinessWarMainView", "btn_fight");
  const build = async (team: number, card: number) => {
    await client.tap("BusinessWarQuickBattle", `list/${team}/list2/0`);
    await client.tap("BusinessWarQuickBattleAppoint", `list/${card}`);
    await client.doubleTap("BusinessWarQuickBattleAppoint", "btn_save");
    await client.gone("BusinessWarQuickBattleAppoint");
  };
  client.cutsAt = "SCGetGuestTeamList";
  await build(0, 0);
  // The second row comes with the teams that the server has kept.
  await build(1, 1);
  expect(quickTeamsOf(role).list).toEqual([[first], [second]]);

  await client.tap("BusinessWarQuickBattle", "list/1/btn_inspire");
  await expect.poll(() => [...quickTeamsOf(role).inspired]).toEqual([1]);
  await client.doubleTap("BusinessWarQuickBattle", "btn_fight");
  await client.shows("BusinessWarQuickBattleResult");
  expect(client.times("CSQuickFight")).toBe(1);
  await client.dismiss("BusinessWarQuickBattleResult", "list/1");
});
