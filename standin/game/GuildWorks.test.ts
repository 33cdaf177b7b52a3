import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { DAY_MS, MINUTE_MS } from "../../src/platform/time/units";
import { deedsOf } from "./deeds";
import type { GameServer } from "./GameServer";
import { shareOf } from "./GuildShare";
import { guildsOf } from "./Guilds";
import { onePlayer } from "./onePlayer";
import type { Role } from "./Role";
import { TestClient } from "./TestClient";

const [LOW, HIGH, ITEM] = [1, 3, 4];
const PLAN = 30001;
const GUILD = 1;
const BUILT = 1032;
/** Noon. */
const START = 11_574 * DAY_MS + DAY_MS / 2;

let now = START;
let server: GameServer;
let ann: TestClient;
let role: Role;

beforeEach(async () => {
  now = START;
  ({ server, player: ann, role } = await onePlayer(() => now));
  role.change({ gold: 5000, silver: 100_000 });
  server.command(role, "guild");
});
afterEach(() => {
  vi.useRealTimers();
  return server.leave();
});

const construction = () => ann.ask("CSGangConstructDate", "SCGangConstructDate");
const build = (type: number) => ann.ask("CSConstructGang", "SCGangConstructDate", { type });
const claim = async (id: number) =>
  (await ann.ask("CSReceivedGangConstructReward", "SCReceivedGangConstructReward", { id })).resultCode;

it("what members build adds up and opens chests, and a new day begins with nothing", async () => {
  const { progress: before } = await construction();
  expect(before).toBeGreaterThan(0);
  expect(await claim(750)).toBe(2);
  const { silver } = role;
  const { primaryConstruction, coolingTime, progress } = await build(LOW);
  expect([primaryConstruction, coolingTime, progress - before, silver - role.silver]).toEqual([
    1,
    5 * MINUTE_MS,
    5,
    5000,
  ]);
  // While the mortar is wet nothing is taken or answered, so the next answer is the one to the question.
  ann.send("CSConstructGang", { type: LOW });
  expect((await construction()).primaryConstruction).toBe(1);
  now += 5 * MINUTE_MS;
  expect((await build(LOW)).primaryConstruction).toBe(2);
  await build(HIGH);
  const plans = role.bag.count(PLAN);
  expect((await build(ITEM)).propConstruction).toBe(1);
  expect([plans - role.bag.count(PLAN), deedsOf(role).get(BUILT)]).toEqual([10, 4]);

  expect([await claim(150), await claim(150)]).toEqual([1, 2]);
  expect((await construction()).receivedArray).toEqual([150]);
  now += DAY_MS;
  const tomorrow = await construction();
  expect([tomorrow.primaryConstruction, tomorrow.receivedArray]).toEqual([0, []]);
});

it("work pays as long as there is energy, which comes back", async () => {
  const work = () => ann.ask("CSManagement", "SCManagement");
  shareOf(role).energy = 2;
  const { sideHustlePay } = await ann.ask("CSSideHustleData", "SCSideHustleData");
  const { silver } = role;
  const left = [(await work()).curSpirit, (await work()).curSpirit, (await work()).curSpirit];
  expect([left, role.silver - silver]).toEqual([[1, 0, 0], 2 * sideHustlePay]);
  now += 5 * MINUTE_MS;
  expect((await work()).recoveryTime).toBe(5 * MINUTE_MS);
  const { roleDateList } = await ann.ask("CSSideHustleRoleDateStruct", "SCSideHustleRoleDateStruct");
  const own = roleDateList.find(({ simpleRoledata }) => simpleRoledata?.roleId === role.id);
  expect([own?.todayCount, new Set(roleDateList.map(({ todayCount }) => todayCount)).size > 2]).toEqual([
    3,
    true,
  ]);

  const share = shareOf(role);
  share.energy = 60;
  const first = share.job;
  while (share.job === first) await work();
  expect(share.progress).toBe(0);
});

it("a hero in the hall adds to the income of all, and gives way to the next one", async () => {
  const seat = (dgId: number) => ann.ask("CSReplaceDg", "SCReplaceDg", { dgId });
  const before = await ann.ask("CSGetAssmeblyHallDate", "SCGetAssmeblyHallDate");
  expect(new Set(before.dgObj.map(({ dgId }) => dgId)).size).toBeGreaterThan(3);
  const first = await seat(2001);
  expect([first.dgId1?.dgId, first.dgId2, first.moneySpeedPlus >= before.moneySpeedPlus]).toEqual([
    2001,
    undefined,
    true,
  ]);
  const second = await seat(2004);
  expect([second.dgId1?.dgId, second.dgId2?.dgId]).toEqual([2004, 2001]);
  expect([(await seat(2004)).resultCode, (await seat(2099)).resultCode, (await seat(0)).resultCode]).toEqual([
    2, 2, 2,
  ]);
});

it("the others build and talk while a player is there, and answer, whatever is said in other guilds", async () => {
  vi.useFakeTimers({ toFake: ["setTimeout"] });
  const town = await onePlayer(() => now);
  const { server, player, role } = town;
  server.command(role, "guild");
  const members = [...(role.guild?.members.keys() ?? [])].map(({ id }) => id);
  const nextWord = async (ms: number) => {
    const said = player.next("SCChat");
    vi.advanceTimersByTime(ms);
    const { channl, chatStruct } = await said;
    return [channl, members.includes(chatStruct?.simpleRoleData?.roleId ?? "")];
  };
  const built = player.next("SCGangConstructDate");
  expect(await nextWord(35_000)).toEqual([GUILD, true]);
  expect((await built).progress).toBeGreaterThan(0);
  const stranger = await TestClient.enter(server, "bob");
  guildsOf(server)
    .at(-1)
    ?.add(server.roles.get("bob") as Role);
  await stranger.ask("CSChat", "SCChat", { msg: "別家的事", channl: GUILD });
  await player.ask("CSChat", "SCChat", { msg: "大家好", channl: GUILD });
  expect(await nextWord(5000)).toEqual([GUILD, true]);
  await server.leave();
});
