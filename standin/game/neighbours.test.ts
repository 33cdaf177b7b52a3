import { afterEach, beforeEach, expect, it } from "vitest";
import { board, DESCENDANTS, HEROES, TRADE_WARS, WEALTH } from "./boards";
import { dawnOf } from "./days";
import type { GameServer } from "./GameServer";
import { onePlayer } from "./onePlayer";
import type { Role } from "./Role";
import type { TestClient } from "./TestClient";
import { bossOf } from "./WorldBoss";

/** What somebody who plays an hour each evening has by some days. */
const life = [
  { day: 1, [WEALTH]: 2e5, [HEROES]: 3e3, [TRADE_WARS]: 500 },
  { day: 20, [WEALTH]: 1.2e8, [HEROES]: 2.5e6, [TRADE_WARS]: 3700, [DESCENDANTS]: 5900 },
  { day: 60, [WEALTH]: 1.3e9, [HEROES]: 2.2e7, [TRADE_WARS]: 12_000, [DESCENDANTS]: 55_000 },
  { day: 120, [WEALTH]: 4e9, [HEROES]: 7e7, [TRADE_WARS]: 25_000, [DESCENDANTS]: 500_000 },
  { day: 160, [WEALTH]: 6.9e9, [HEROES]: 1.2e8, [TRADE_WARS]: 38_000, [DESCENDANTS]: 940_000 },
  { day: 270, [WEALTH]: 1.4e10, [HEROES]: 3.4e8, [TRADE_WARS]: 75_000, [DESCENDANTS]: 1.8e6 },
];

let now: number;
let server: GameServer;
let player: TestClient;
let role: Role;

beforeEach(async () => {
  now = dawnOf(20_000);
  ({ server, player, role } = await onePlayer(() => now));
});
afterEach(() => server.leave());

async function passTo(day: number): Promise<void> {
  now = dawnOf(20_000 + day);
  await player.ask("CSHeartBeat", "SCHeartBeat");
}

it("there is always somebody before a player and somebody behind", async () => {
  for (const { day, ...own } of life) {
    await passTo(day);
    for (const [type, value] of Object.entries(own)) {
      const others = board(role, Number(type)).filter(
        ({ simpleRoleDate }) => simpleRoleDate?.roleId !== role.id,
      );
      const before = others.filter(({ rankData = 0 }) => rankData > value).length;
      expect([day, type, before > 0, before < others.length]).toEqual([day, type, true, true]);
    }
  }
});

it("a neighbour who has risen has the same figures everywhere", async () => {
  await passTo(200);
  const [best] = board(role, WEALTH);
  const { roleId: theRoleId = "", moneySpeed, roleLevel, gangId = "" } = best?.simpleRoleDate ?? {};
  expect(moneySpeed).toBe(best?.rankData);
  const { simpleRoleData } = await player.ask("CSVisiting", "SCVisiting", { theRoleId });
  const { theRoleData } = await player.ask("CSShowOtherData", "SCShowOtherData", { theRoleId });
  const { gmStructList } = await player.ask("CSGangMemberList", "SCGangMemberList", { gangId });
  const member = gmStructList.find((one) => one.simpleRoleData?.roleId === theRoleId)?.simpleRoleData;
  for (const card of [simpleRoleData, theRoleData, member])
    expect(card).toMatchObject({ moneySpeed, roleLevel });
});

it("old fights are told with the grades of today", async () => {
  const tell = () => player.ask("CSGetChallengeList", "SCGetChallengeList");
  await tell();
  await passTo(200);
  const { simpleRoleDataList } = await tell();
  const people = simpleRoleDataList.map(({ simpleRole }) => simpleRole);
  const gradesOf = (ones: typeof people) => ones.map((one) => one?.roleLevel);
  const today = people.map((one) => server.role(one?.roleId ?? "")?.simple as typeof one);
  expect(gradesOf(people)).toEqual(gradesOf(today));
});

it("even a town that has grown needs its time for the boss", async () => {
  for (const day of [30, 100, 365]) {
    await passTo(day);
    const { life } = bossOf(server);
    now += 30 * 60_000;
    expect(bossOf(server).hitPoints / life).toBeGreaterThan(0.3);
    now += 65 * 60_000;
    expect(bossOf(server).hitPoints).toBe(0);
  }
});
