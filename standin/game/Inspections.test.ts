import { afterEach, beforeEach, expect, it } from "vitest";
import { priceOf, TEN } from "../../src/game/inspection/rules";
import { DAY_MS } from "../../src/platform/time/units";
import { EsystemType } from "../../src/ui/open/EsystemType";
import { badgesOf } from "./badges";
import { confidantsOf } from "./Confidants";
import { estateOf } from "./Estate";
import type { GameServer } from "./GameServer";
import { onePlayer } from "./onePlayer";
import type { Role } from "./Role";
import type { TestClient } from "./TestClient";

const [ONCE, TEN_TIMES] = [1, 2];
const SILVER = 1e12;

let now = 20_000 * DAY_MS;
let server: GameServer;
let player: TestClient;
let role: Role;

beforeEach(async () => {
  ({ server, player, role } = await onePlayer(() => now));
  role.change({ level: 12, silver: SILVER - role.silver });
});
afterEach(() => server.leave());

const inspect = (operateValue: number) => player.ask("CSDonationOperate", "SCDonationInfo", { operateValue });
const badge = async () => {
  await player.ask("CSgetAllModuleInfo", "SCAllModuleInfo");
  return badgesOf(role).get(EsystemType.Inspection);
};

it("an inspection needs company and silver, and the player reads what is missing", async () => {
  const why = player.next("SCTip");
  expect([(await inspect(ONCE)).resultCode, (await why).resultCode]).toEqual([2, 423001]);
  server.command(role, "meet 3001");
  role.change({ silver: priceOf(0, 1) - 1 - role.silver });
  const tooPoor = player.next("SCTip");
  expect([(await inspect(ONCE)).resultCode, (await tooPoor).resultCode]).toEqual([2, 423002]);
});

it("visits cost more each time, please who comes along, and are cheap again the next day", async () => {
  for (const id of [3001, 3002, 3003]) server.command(role, `meet ${id}`);
  expect(await badge()).toEqual([1]);
  const points = confidantsOf(role).list.reduce((sum, { fatePoint }) => sum + fatePoint, 0);
  const result = await inspect(TEN_TIMES);
  expect([role.silver, result.numberOfDonationTheDay, result.moduleIdList.length]).toEqual([
    SILVER - priceOf(0, TEN),
    10,
    10,
  ]);
  const gains = result.attributeReward.reduce((sum, { count }) => sum + count, 0);
  const after = confidantsOf(role).list.reduce((sum, { fatePoint }) => sum + fatePoint, 0);
  expect(gains).toBe(after - points);
  expect(result.reward.length).toBeGreaterThan(0);
  expect((await badge()) ?? []).not.toContain(1);

  now += DAY_MS;
  expect((await inspect(ONCE)).numberOfDonationTheDay).toBe(1);
});

it("a place that was visited often enough rises, and all businesses earn more", async () => {
  const rise = () => player.ask("CSmoduleUpgrade", "SCmoduleUpgradeResult", { moduleId: 2 });
  expect((await rise()).resultCode).toBe(2);
  server.command(role, "inspect 3");
  const before = estateOf(role).data(1).otherAddition ?? 0;
  expect((await rise()).donationModuleInfo).toMatchObject({ currentLevel: 2, currentSkillId: 8202 });
  expect(estateOf(role).data(1).otherAddition).toBe(before + 50);
  expect((await rise()).resultCode).toBe(2);
});
