import { afterEach, beforeEach, expect, it } from "vitest";
import { HostBy } from "../../src/game/feasts/BanquetConst";
import { DAY_MS, MINUTE_MS } from "../../src/platform/time/units";
import { diaryOf, feastsOf } from "./Feasts";
import type { GameServer } from "./GameServer";
import { onePlayer } from "./onePlayer";
import type { Role } from "./Role";
import { TestClient } from "./TestClient";

const [WINE_FEAST, MOVING_FEAST] = [2, 6];
const [CARDS, COIN] = [3012, 1019];

let now: number;
let server: GameServer;
let player: TestClient;
let role: Role;

beforeEach(async () => {
  now = 20_000 * DAY_MS;
  ({ server, player, role } = await onePlayer(() => now));
  role.change({ level: 12, silver: 100_000 });
});
afterEach(() => server.leave());

const all = async () => (await player.ask("CSAllBanquet", "SCAllBanquet", { type: 1 })).banquet_array;
const host = (type: number, baseId: number) =>
  player.ask("CSCreateBanquetInConsumeItem", "SCCreateBanquetInConsumeItem", { type, baseId });
const join = (banquet_id: string, selectIndex: number) =>
  player.ask("CSJoinBanquet", "SCJoinBanquet", { banquet_id, selectIndex });

it("neighbours host feasts of all kinds, and others follow when they are over", async () => {
  const feasts = await all();
  expect([1, 2, 3].every((type) => feasts.some((feast) => feast.type === type))).toBe(true);
  expect(new Set(feasts.map(({ baseId }) => baseId)).size).toBe(7);
  now += 9 * 60 * MINUTE_MS;
  const later = new Set((await all()).map(({ banquet_id }) => banquet_id));
  expect(feasts.some(({ banquet_id }) => later.has(banquet_id))).toBe(false);
});

it("a seat is taken once, for a gift, and thanked for", async () => {
  const { banquet_id = "", num = 0 } = (await all()).find(({ baseId }) => baseId === WINE_FEAST) ?? {};
  const { silver } = role;
  expect((await join(banquet_id, 4)).resultCode).toBe(2);
  const { resultCode, popularity, banquet_message, reward_array } = await join(banquet_id, 1);
  expect([resultCode, banquet_message?.role_array.length, silver - role.silver]).toEqual([
    1,
    num + 1,
    10_000,
  ]);
  expect([popularity >= 10, role.bag.count(COIN)]).toEqual([true, reward_array[0]?.count]);
  expect([(await join(banquet_id, 1)).resultCode, role.silver]).toEqual([2, silver - 10_000]);
});

it("a feast costs cards, goes on for its time and is settled", async () => {
  const cards = role.bag.count(CARDS);
  expect((await host(HostBy.cost, WINE_FEAST)).resultCode).toBe(1);
  expect([cards - role.bag.count(CARDS), (await host(HostBy.cost, WINE_FEAST)).resultCode]).toEqual([3, 2]);
  server.command(role, "guests 30");
  expect(feastsOf(role).of(role)?.guests).toHaveLength(20);
  server.command(role, "feastend");
  const ask = () => player.ask("CSBanquetModuleData", "SCBanquetModuleData", {});
  const { calc_end_my_banquet: ended, myCreateBanquet } = await ask();
  expect([myCreateBanquet, ended?.end_banquet_Guest_array[0]?.number]).toEqual([undefined, 1]);
  expect(role.bag.count(COIN)).toBe(ended?.reward_array[0]?.count);
  player.send("CSClearUpCalcBanquetRecord", {});
  expect((await ask()).calc_end_my_banquet).toBeUndefined();
  const { recoil_banquet } = await player.ask("CSBanquetRecoil", "SCBanquetRecoil", {});
  expect(recoil_banquet[0]?.banquet_id).toBe(ended?.banquet_id);
});

it("an invitation can be used once, by its place in the list that the player was sent", async () => {
  server.command(role, "occasion 2001");
  const listed = await player.ask("CSBanquetObjList", "SCBanquetObjList", {});
  expect(listed.banquet_obj_list.map(({ baseId }) => baseId)).toEqual([MOVING_FEAST, 7]);
  const { banquet_message } = await host(HostBy.invitation, 1);
  expect([banquet_message?.baseId, diaryOf(role).invitations.length]).toEqual([7, 1]);
  server.command(role, "feastend");
  expect([
    (await host(HostBy.invitation, 1)).resultCode,
    (await host(HostBy.invitation, 0)).resultCode,
  ]).toEqual([2, 1]);
});

it("the host hears which player comes to the table; a guest who comes too late is told so", async () => {
  await host(HostBy.cost, WINE_FEAST);
  const banquet_id = feastsOf(role).of(role)?.id ?? "";
  const guest = await TestClient.enter(server, "bob");
  const { id } = server.roles.get("bob") as Role;
  const arrival = player.next("SCJoinInBanquetWho");
  guest.send("CSJoinBanquet", { banquet_id, selectIndex: 2 });
  expect([(await arrival).sim_role?.roleId, (await arrival).selectIndex]).toEqual([id, 2]);
  expect(diaryOf(role).visits.get(id)?.join_in).toBe(1);
  server.command(role, "feastend");
  const tip = await guest.ask("CSJoinBanquet", "SCTip", { banquet_id, selectIndex: 2 });
  expect(tip.resultCode).toBe(420007);
});
