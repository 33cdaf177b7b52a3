import { afterEach, expect, it } from "vitest";
import { DAY_MS } from "../../src/platform/time/units";
import type { GameServer } from "./GameServer";
import { onePlayer } from "./onePlayer";

const FIRST = 201;

let server: GameServer;
afterEach(() => server.leave());

it("gives each reward once a round, for what was done in that round", async () => {
  let now = Date.UTC(2024, 9, 1);
  const one = await onePlayer(() => now);
  ({ server } = one);
  const claim = async () =>
    (await one.player.ask("CSgetRewardOneTarget", "SConeTargetResult", { singleTargetId: FIRST })).result;
  const done = async () =>
    (await one.player.ask("CSgetAllRewardInfo", "SCrewardModuleResult", {})).resultList[1]?.keyFlagValue;
  const results = [await claim()];
  server.command(one.role, "efforts 5");
  results.push(await claim(), await claim());
  expect([...results, await done()]).toEqual([2, 1, 2, 5]);
  now += 7 * DAY_MS;
  expect([await claim(), await done()]).toEqual([2, 0]);
  server.command(one.role, "efforts 5");
  expect(await claim()).toBe(1);
});
