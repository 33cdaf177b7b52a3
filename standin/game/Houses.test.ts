import { afterEach, beforeEach, expect, it } from "vitest";
import { CMove } from "../../src/data/tables";
import { DAY_MS } from "../../src/platform/time/units";
import type { GameServer } from "./GameServer";
import { heroesOf } from "./Heroes";
import { holderOf } from "./Houses";
import { onePlayer } from "./onePlayer";
import type { Role } from "./Role";
import type { TestClient } from "./TestClient";

const [WON, LOST] = [1, 2];
const COIN = 1016;

let now = 20_000 * DAY_MS;
let server: GameServer;
let player: TestClient;
let role: Role;

beforeEach(async () => {
  ({ server, player, role } = await onePlayer(() => now));
  role.change({ level: 12 });
  server.command(role, "addheroes");
});
afterEach(() => server.leave());

const offers = async () => (await player.ask("CSGetBuyMansionList", "SCGetBuyMansionList", {})).mansionData;
const buy = (baseId: number) => player.ask("CSBuyMansion", "SCBuyMansion", { baseId });
const reports = async () =>
  (await player.ask("CSHousemovingReportRoundup", "SCHousemovingReportRoundup", {})).roundupData;
const strengthen = (makeMoney: number) => {
  for (const hero of heroesOf(role).list) hero.makeMoney = makeMoney;
};

it("whoever wins a fight moves in, and whoever lived there takes the floor that is free", async () => {
  const goal = (await offers()).find(({ simpleRole }) => simpleRole)?.baseId ?? 0;
  const holder = holderOf(role, goal);
  strengthen(1);
  expect([(await buy(goal)).success, role.mansionId, (await buy(50)).success]).toEqual([LOST, 1, LOST]);
  strengthen(1e7);
  const coins = role.bag.count(COIN);
  const { success, overstepNum, oldBaseId, reward, roundData } = await buy(goal);
  expect([success, overstepNum, oldBaseId, role.mansionId, holder?.mansionId]).toEqual([
    ...[WON, goal - 1, 1, goal, 1],
  ]);
  expect(role.bag.count(COIN) - coins).toBe(reward.find(({ baseId }) => baseId === COIN)?.count);
  expect([roundData?.myGuest.length, (await offers()).every(({ baseId }) => baseId > goal)]).toEqual([
    6,
    true,
  ]);
});

it("a player who is driven out gets a report, and can watch the fight for three days", async () => {
  server.command(role, "mansionId 20");
  server.command(role, "raid");
  const [report] = await reports();
  expect([report?.mansionId, report?.deltaFloor]).toEqual([20, 20 - role.mansionId]);
  const battleReportId = report?.reportId ?? "";
  const { roundData } = await player.ask("CSMansionFightReport", "SCMansionFightReport", { battleReportId });
  expect([roundData?.myGuest.length, roundData?.otherGuest.length]).toEqual([6, 6]);
  now += 3 * DAY_MS + 1;
  expect(await reports()).toEqual([]);
});

it("who holds a house is worshipped once a day", async () => {
  role.change({ level: 6 });
  const list = () => player.ask("CSMansionList", "SCMansionList", { houseId: 101 });
  const { mansionList, worship } = await list();
  expect([worship, mansionList.every(({ baseId }) => CMove.take(baseId)?.house_id === 101)]).toEqual([
    0,
    true,
  ]);
  const coins = role.bag.count(COIN);
  await player.ask("CSWorshipSb", "SCWorshipSb", { houseId: 101 });
  player.send("CSWorshipSb", { houseId: 101 });
  expect([(await list()).worship, role.bag.count(COIN) - coins]).toEqual([1, 10]);
  const last = await player.ask("CSMansionList", "SCMansionList", { houseId: 103 });
  expect(last.mansionList).toEqual([]);
});
