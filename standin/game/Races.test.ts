import { afterEach, beforeEach, expect, it } from "vitest";
import { DAY_MS, HOUR_MS } from "../../src/platform/time/units";
import type { GameServer } from "./GameServer";
import { guildsOf } from "./Guilds";
import { onePlayer } from "./onePlayer";
import { racesFor } from "./Races";
import type { Role } from "./Role";
import { TestClient } from "./TestClient";

const [GDP, GDP_BOARD, GUILD_BOARD] = [506, 21, 22];
const [GUILD_RACE, GUILD_COIN] = [507, 1018];

let now: number;
let server: GameServer;
let player: TestClient;
let role: Role;

beforeEach(async () => {
  now = 20_000 * DAY_MS;
  ({ server, player, role } = await onePlayer(() => now));
});
afterEach(() => server.leave());

const board = (type: number) => player.ask("CSgetRankMessage", "SCGetRankMessage", { type });
const states = async () => {
  const aId = [501, 502, 503, 504, 505, 506, 507];
  const { data_array } = await player.ask("CSActivityStateInCalc", "SCActivityStateInCalc", { aId });
  return data_array.filter(({ isInCalcState }) => isInCalcState).map((one) => one.aId);
};
const claim = () => player.ask("CSReceivedReward", "SCReceivedReward", { aId: GDP });
const names = async () =>
  (await board(GDP_BOARD)).rankList.slice(0, 20).map(({ simpleRoleDate }) => simpleRoleDate?.name);

it("places change while a race runs, and its winners are paid once when it is over", async () => {
  const early = await names();
  role.change({ moneySpeed: 1e6 });
  expect((await claim()).resultCode).toBe(2);
  now += HOUR_MS;
  expect((await board(GDP_BOARD)).myRankDate).toBe(1e6);
  const late = await names();
  expect(late[0]).toBe("ann");
  expect(late.slice(1)).not.toEqual(early.slice(0, 19));
  const changed = player.next("SCGetRankMessage");
  player.send("CSHeartBeat");
  expect((await changed).type).toBe(GDP_BOARD);

  now += HOUR_MS;
  // The ruins close at the same time.
  const closed = Promise.all([player.next("SCCloseActivity"), player.next("SCCloseActivity")]);
  // What a player earns after the end doesn't change his result.
  role.change({ moneySpeed: 1e8 });
  expect(await states()).toEqual([GDP]);
  expect((await closed).map(({ activityId }) => activityId)).toContain(GDP);
  expect((await board(GDP_BOARD)).myRankDate).toBe(1e6);
  const { gold } = role;
  expect([(await claim()).resultCode, (await claim()).resultCode]).toEqual([1, 2]);
  expect(role.gold - gold).toBe(1000);
});

it("a player who only waits hears of a race's end, too", async () => {
  await board(GDP_BOARD);
  const ended = player.next("SCCloseActivity");
  server.passTo(now + 2 * HOUR_MS);
  await ended;
  expect(await states()).toEqual([GDP]);
});

it("guilds race by what their members do", async () => {
  const [first] = (await board(GUILD_BOARD)).rankList;
  const id = first?.gangStruct?.gId ?? "";
  const members = await player.ask("CSDonateInRank", "SCDonateInRank", { rankType: GUILD_BOARD, id });
  expect(members.tradeExp).toBe(first?.rankData);
  expect(members.rankStructList.length).toBeGreaterThan(5);

  guildsOf(server)
    .find((guild) => guild.id === id)
    ?.add(role);
  // What a member gains in the market counts for the whole guild.
  await board(GUILD_BOARD);
  server.command(role, "experience 1 5000");
  expect((await board(GUILD_BOARD)).myRankDate).toBe(Number(first?.rankData) + 5000);
  now += HOUR_MS;
  const { gold } = role;
  const claimed = () => player.ask("CSReceivedReward", "SCReceivedReward", { aId: GUILD_RACE });
  expect([(await claimed()).resultCode, (await claimed()).resultCode]).toEqual([1, 2]);
  expect([role.gold - gold, role.bag.count(GUILD_COIN)]).toEqual([1000, 500]);

  // A member who wasn't there during the race has a share, too.
  const late = await TestClient.enter(server, "bob");
  guildsOf(server)
    .find((guild) => guild.id === id)
    ?.add(server.roles.get("bob") as Role);
  expect(await late.ask("CSReceivedReward", "SCReceivedReward", { aId: GUILD_RACE })).toMatchObject({
    resultCode: 1,
  });
});

it("an edition follows each race; it is called out to who is there, and thanks its readers once", async () => {
  const read = () => player.ask("CSNewspaperReadReward", "SCNewspaperReadReward");
  role.change({ level: 11 });
  expect([(await read()).resultCode, (await read()).resultCode]).toEqual([1, 2]);
  server.command(role, "racehour");
  const called = player.next("SCNewspaper");
  player.send("CSHeartBeat");
  expect(await called).toMatchObject({ mark: 0, reward: 0, newspaper: [{ limitRankType: GUILD_BOARD }, {}] });
  now += HOUR_MS;
  const later = player.next("SCNewspaper");
  player.send("CSHeartBeat");
  expect(await later).toMatchObject({ mark: 1, newspaper: [{ limitRankType: GDP_BOARD }, {}] });
});

it("whoever has come to the end of the road isn't called to race on it", () => {
  const road = () => racesFor(role).some(({ id }) => id === 501);
  expect(road()).toBe(true);
  server.command(role, "stageto end");
  expect(road()).toBe(false);
});
