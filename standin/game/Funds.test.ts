import { afterEach, beforeEach, expect, it } from "vitest";
import { EsystemType } from "../../src/ui/open/EsystemType";
import type { GameServer } from "./GameServer";
import { onePlayer } from "./onePlayer";
import type { Role } from "./Role";
import type { TestClient } from "./TestClient";

const [GOLD, TICKET] = [1002, 3004];
const FUND = 35;

let server: GameServer;
let player: TestClient;
let role: Role;

beforeEach(async () => {
  ({ server, player, role } = await onePlayer());
  role.level = 3;
});
afterEach(() => server.leave());

const claim = (rewardId: number) => player.ask("CSgetFundOneTarget", "SCfundOneTargetResult", { rewardId });

it("gives everybody the free part once, and buyers the rest", async () => {
  const [gold, tickets] = [role.bag.count(GOLD), role.bag.count(TICKET)];
  const gains = () => [role.bag.count(GOLD) - gold, role.bag.count(TICKET) - tickets];
  const first = await claim(1);
  const again = await claim(1);
  const ahead = await claim(3);
  expect([first, again, ahead].map(({ resultCode }) => resultCode)).toEqual([1, 2, 2]);
  expect(gains()).toEqual([20, 0]);
  const moduleId = EsystemType.Fund_Wish;
  const { fundModuleInfo } = await player.ask("CSrecharge2Module", "SCallFundInfoResult", { moduleId });
  expect(fundModuleInfo[0]?.unlock).toBe(1);
  await claim(1);
  expect(gains()).toEqual([140, 1]);
  await claim(2);
  expect(gains()).toEqual([300, 2]);
});

it("gives gold for a second payment, once the first has brought the fund", async () => {
  const gold = role.bag.count(GOLD);
  for (const bought of [0, 680]) {
    role.server.deliver(role, FUND);
    expect(role.bag.count(GOLD) - gold).toBe(bought);
  }
});
