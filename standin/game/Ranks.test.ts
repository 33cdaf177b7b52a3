import { afterEach, beforeEach, expect, it } from "vitest";
import { DAY_MS } from "../../src/platform/time/units";
import type { GameServer } from "./GameServer";
import { onePlayer } from "./onePlayer";
import type { Role } from "./Role";
import type { TestClient } from "./TestClient";

const [WEALTH, HEROES, NOBLES, GUILDS, DESCENDANTS] = [1, 2, 3, 4, 5];

let now = 20_000 * DAY_MS;
let server: GameServer;
let player: TestClient;
let role: Role;

beforeEach(async () => {
  ({ server, player, role } = await onePlayer(() => now));
});
afterEach(() => server.leave());

const board = (type: number) => player.ask("CSgetRankMessage", "SCGetRankMessage", { type });
const ownPlace = async () =>
  (await board(WEALTH)).rankList.find(({ simpleRoleDate }) => simpleRoleDate?.roleId === role.id)?.rank;

it("boards list neighbours and players by what they have, and who earns more rises", async () => {
  for (const type of [WEALTH, HEROES, NOBLES, DESCENDANTS]) {
    const values = (await board(type)).rankList.map(({ rankData }) => rankData);
    expect(values.length).toBeGreaterThan(10);
    expect(values).toEqual([...values].sort((a, b) => b - a));
  }
  const guilds = (await board(GUILDS)).rankList;
  expect(guilds.map(({ gangStruct }) => gangStruct?.moneySpeed)).toEqual(
    guilds.map(({ rankData }) => rankData),
  );
  expect([guilds.length, await ownPlace()]).toEqual([8, undefined]);
  const overtake = (place: number) =>
    role.change({ moneySpeed: (server.neighbours[place - 1]?.moneySpeed ?? 0) - role.moneySpeed + 1 });
  overtake(10);
  expect(await ownPlace()).toBe(10);

  now += DAY_MS;
  const lastRank = await ownPlace();
  now += DAY_MS;
  overtake(1);
  server.command(role, "guild");
  const { rankData } = await player.ask("CSLastRankUpdate", "SCLastRankUpdate");
  expect(rankData[0]).toEqual({ type: WEALTH, lastRank, curRank: 1 });
  // On the guilds' board, a player has the place of his guild.
  expect(rankData.find(({ type }) => type === GUILDS)?.curRank).toBeGreaterThan(0);
});

it("respect is paid once a day on each board", async () => {
  const pay = (type: number, allRankWorship = 0) =>
    player.ask("CSWorship", "SCWorship", { type, allRankWorship });
  const { gold } = role;
  expect([await pay(HEROES), await pay(HEROES), await pay(DESCENDANTS)]).toMatchObject([
    { resultCode: 1, type: [HEROES], goldReward: [20] },
    { resultCode: 2 },
    { resultCode: 2 },
  ]);
  expect(await pay(HEROES, 1)).toMatchObject({ resultCode: 1, type: [WEALTH, NOBLES, GUILDS] });
  expect(role.gold - gold).toBe(80);
  now += DAY_MS;
  expect((await pay(HEROES)).resultCode).toBe(1);
});
