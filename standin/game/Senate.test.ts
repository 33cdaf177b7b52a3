import { afterEach, beforeEach, expect, it } from "vitest";
import { DAY_MS } from "../../src/platform/time/units";
import type { GameServer } from "./GameServer";
import { onePlayer } from "./onePlayer";
import type { Role } from "./Role";
import type { TestClient } from "./TestClient";

const SCHOLARS = 401;
const [SEAL, COIN] = [102001, 1025];
/** Achievements for being elected. */
const [ONCE, THRICE] = [101, 102];
const [PETITION, COUNT] = [1, 2];

let now = 20_000 * DAY_MS;
let server: GameServer;
let player: TestClient;
let role: Role;

beforeEach(async () => {
  ({ server, player, role } = await onePlayer(() => now));
  role.change({ level: 12 });
});
afterEach(() => server.leave());

const seat = async () =>
  (await player.ask("CSgetAllSenateInfo", "SCallSenateInfo", { moduleId: SCHOLARS })).senateInfoList;
const petition = (operateValue: number) =>
  player.ask("CSsenatePetition", "SCpetitionResult", { operateValue });

it("whoever has the most experience is elected for a week, with the seal that proclaims policies", async () => {
  const names = (await seat()).map(({ simpleRoleDate }) => simpleRoleDate?.name);
  expect([names.length, names.includes("ann")]).toEqual([15, false]);
  server.command(role, "experience 1 500000");
  const elected = player.next("SCwhenRoleGetSenateTitleId");
  now += 7 * DAY_MS;
  const newcomers = (await seat()).filter(({ newComer }) => newComer === 1);
  expect(newcomers.map(({ simpleRoleDate, canWorship }) => [simpleRoleDate?.name, canWorship])[0]).toEqual([
    "ann",
    -1,
  ]);
  expect((await elected).roleInfo?.simpleRoleDate?.effectTitle).toBe(SCHOLARS);
  expect(role.bag.count(SEAL)).toBe(1);

  const claim = (senateAchievementId: number) =>
    player.ask("CSsenateAchievementOp", "SCsenateAchievementResult", {
      operateValue: 2,
      senateAchievementId,
    });
  const claims = [await claim(ONCE), await claim(ONCE), await claim(THRICE)];
  expect(claims.map(({ resultCode }) => resultCode)).toEqual([1, 2, 2]);

  const declare = () => player.ask("CSdistribute", "SCdistribute", { declaration: "hear, hear" });
  const show = await declare();
  expect([show.declaration, (await declare()).resultCode]).toEqual(["hear, hear", 2]);
  const coins = role.bag.count(COIN);
  const cheer = () =>
    player.ask("CSdistributeReward", "SCdistributeRewardReturn", { option: 1, id: show.id, textId: 1 });
  expect([(await cheer()).resultCode, (await cheer()).resultCode]).toEqual([1, 2]);
  expect(role.bag.count(COIN) - coins).toBe(5);
});

it("petitions are few a day, and the policy that comes of them helps as often as it says", async () => {
  const codes = [await petition(PETITION), await petition(PETITION), await petition(PETITION)];
  expect(codes.map(({ resultCode }) => resultCode)).toEqual([1, 1, 2]);
  server.command(role, "policy 1");
  const { gold } = role;
  for (let i = 0; i < 4; i++) await petition(COUNT);
  expect(role.gold - gold).toBe(150);
  now += DAY_MS;
  expect((await petition(COUNT)).petitionCounts).toBe(2);
});
