import { afterEach, beforeEach, expect, it } from "vitest";
import type { GameServer } from "./GameServer";
import { giftBagsOf } from "./GiftBags";
import { heroesOf } from "./Heroes";
import { onePlayer } from "./onePlayer";
import type { Role } from "./Role";
import type { TestClient } from "./TestClient";

const [QIAOER, HER_CARD, COIN] = [2003, 202003, 3001];

let server: GameServer;
let player: TestClient;
let role: Role;

beforeEach(async () => {
  ({ server, player, role } = await onePlayer());
});
afterEach(() => server.leave());

it("a hero who was bought comes at once, and is worth coins whenever she is given again", async () => {
  role.bag.pay([[HER_CARD, role.bag.count(HER_CARD)]]);
  const coins = role.bag.count(COIN);
  const made = () => role.bag.count(COIN) - coins;
  server.command(role, "giftbag 1");
  giftBagsOf(role).handOver(giftBagsOf(role).live.at(-1)?.id ?? 0);
  expect([!!heroesOf(role).find(QIAOER), role.bag.count(HER_CARD), made()]).toEqual([true, 0, 0]);

  server.command(role, "AddVipExp 60");
  await player.ask("CSgetVipReward", "SCgetVipRewardResult", { rewardId: 1 });
  expect(made()).toBe(80);

  role.bag.give([[HER_CARD, 2]]);
  const objId = role.bag.all.find(({ baseId }) => baseId === HER_CARD)?.objId;
  await player.ask("CSUseItem", "SCUseItem", { objId, count: 2 });
  expect([role.bag.count(HER_CARD), made()]).toEqual([0, 240]);
});
