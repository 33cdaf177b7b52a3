import { appendFileSync, mkdtempSync, readFileSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { afterEach, expect, it } from "vitest";
import { CGuestLv } from "../../src/data/tables";
import { DAY_MS } from "../../src/platform/time/units";
import { loadTables } from "../../tools/tables/pack";
import type { Bag } from "./Bag";
import { chaptersOf } from "./Chapters";
import { familiesOf } from "./families";
import { GameServer, type GameServerOptions } from "./GameServer";
import { heroesOf } from "./Heroes";
import { ordersOf } from "./harbour";
import { marketOf } from "./Market";
import { prisonOf } from "./Prison";
import type { Role } from "./Role";
import { TestClient } from "./TestClient";
import { warOf } from "./War";

let server: GameServer;

async function start(options?: GameServerOptions): Promise<GameServer> {
  server = await GameServer.start(options);
  return server;
}

afterEach(() => server.leave());

const newJournal = () => join(mkdtempSync(join(tmpdir(), "journal-")), "players.jsonl");

it("takes a new player from the first login to the role data", async () => {
  const player = await TestClient.connect(await start({ clock: () => 5000 }));
  const userName = "ann";
  expect((await player.ask("CSLogin", "SCLogin", { userName })).resultCode).not.toBe(1);
  const { name } = await player.ask("CSNameInCreateRole", "SCNameInCreateRole", { sex: 2 });
  expect(
    await player.ask("CSCreateRole", "SCCreateRole", { userName, roleName: name, sex: 2, job: 1 }),
  ).toEqual({
    resultCode: 1,
  });
  const { simpleRole, gold } = await player.ask("CSLogin", "SCRoleData", { userName });
  expect(simpleRole).toMatchObject({ roleId: "100001", name, sex: 2, roleLevel: 1 });
  expect(gold).toBeGreaterThan(0);
  expect(await player.ask("CSHeartBeat", "SCHeartBeat")).toEqual({ sysTime: 5000 });
});

it("pays by the second and tells of what was earned meanwhile", async () => {
  let now = 0;
  const player = await TestClient.enter(await start({ clock: () => now }), "ann");
  const before = (await player.ask("CSSilver", "SCSilver")).count;
  now = 7900;
  expect((await player.ask("CSSilver", "SCSilver")).count).toBe(before + 70);
  server.role("100001")?.change({ silver: -70, reputation: 3 });
  expect((await player.next("SCUpdateRoleStatu")).pairList).toEqual([
    { key: 1001, value: before },
    { key: 1007, value: 3 },
  ]);
  now = 107_000;
  const newcomer = await TestClient.connect(server);
  const told = newcomer.next("SCOfflineProfit");
  newcomer.send("CSLogin", { userName: "ann" });
  await newcomer.ask("CSSilver", "SCSilver");
  expect(await Promise.race([told, "the opening play comes first"])).toBe("the opening play comes first");
  newcomer.send("CSopeningAnimation");
  await newcomer.ask("CSSilver", "SCSilver");
  now = 3_707_000;
  const back = await TestClient.connect(server);
  expect(await back.ask("CSLogin", "SCOfflineProfit", { userName: "ann" })).toEqual({
    offlineTime: 3600,
    offlineMoney: 36_000,
  });
});

it("accepts silver that has come in since the client last asked, but a replay refuses what an older server refused", async () => {
  const journal = newJournal();
  let now = 0;
  const options = { journal, clock: () => now };
  const player = await TestClient.enter(await start(options), "ann");
  const trades = () => chaptersOf(server.role("100001") as Role).record.nodeId;
  const before = trades();
  await player.ask("CSGMCmd", "SCGMCmd", { text: "gitem 1001 -1000" });
  now = 10_000;
  await player.ask("CSExplore", "SCExplore");
  expect(trades()).toBe(before + 1);
  await server.leave();
  writeFileSync(journal, readFileSync(journal, "utf8").replaceAll(',"earned":true', ""));
  await start(options);
  expect(trades()).toBe(before);
});

it("gives the reward of a grade once a day", async () => {
  let now = DAY_MS;
  const player = await TestClient.enter(await start({ clock: () => now }), "ann");
  const claim = async () => (await player.ask("CSGetDailyReward", "SCGetDailyReward")).resultCode;
  expect([await claim(), await claim()]).toEqual([1, 2]);
  now += DAY_MS;
  const { drawIdentityReward } = await player.ask("CSLogin", "SCRoleData", { userName: "ann" });
  expect([drawIdentityReward, await claim()]).toEqual([0, 1]);
});

it("tells the earlier client when an account logs in twice, and a banned one until when", async () => {
  const first = await TestClient.enter(await start({ clock: () => 1000 }), "ann");
  const kicked = first.next("SCKickRoleOffline");
  const second = await TestClient.enter(server, "ann");
  expect((await kicked).reason).toBe(1);
  server.bans.set("ann", 9000);
  expect(await second.ask("CSLogin", "SCLogin", { userName: "ann" })).toMatchObject({ forbiddenTime: 9000 });
});

it("is still understood when its messages arrive late and byte by byte", async () => {
  const player = await TestClient.enter(await start(), "ann");
  Object.assign(server.weather, { delayMs: 5, pieceSize: 1 });
  expect(
    (await player.ask("CSShowOtherData", "SCShowOtherData", { theRoleId: "100001" })).theRoleData?.name,
  ).toBe("ann");
});

it("goes away and comes back at the same address, with its players' roles", async () => {
  const player = await TestClient.enter(await start(), "ann");
  const lost = player.event("socketClose");
  await server.leave();
  await lost;
  player.socket.connect(server.address.host, server.address.port);
  await player.event("socketError");
  await server.comeBack();
  const again = await TestClient.connect(server);
  expect((await again.ask("CSLogin", "SCRoleData", { userName: "ann" })).simpleRole?.name).toBe("ann");
});

it("is steered over HTTP", async () => {
  const player = await TestClient.enter(await start(), "ann");
  const steer = (path: string) => fetch(`http://127.0.0.1:${server.address.port}/control/${path}`);
  const tip = player.next("SCTip");
  const message = encodeURIComponent('{"resultCode":10018,"text":["5"]}');
  expect((await steer(`push?name=SCTip&message=${message}`)).ok).toBe(true);
  expect(await tip).toEqual({ resultCode: 10018, text: ["5"] });
  expect((await steer("push?name=SCNothing")).status).toBe(500);
  const lost = player.event("socketClose");
  await steer("drop");
  await lost;
});

it("takes what a recipe costs and gives what it makes, or refuses", async () => {
  const player = await TestClient.enter(await start(), "ann");
  const bag = server.role("100001")?.bag as Bag;
  const recipe = { id: 1, target: 9001, chip: 9002, amount: 10 };
  loadTables({ CItemMix: [recipe] });
  bag.give([[recipe.chip, 25]]);
  const taken = player.next("SCUpdateItem");
  const craft = (count: number) => player.ask("CSItemMix", "SCItemMix", { itemId: recipe.target, count });
  expect(await craft(2)).toMatchObject({ resultCode: 1 });
  expect((await taken).updateList).toMatchObject([{ baseId: recipe.chip, count: 5 }]);
  expect((await craft(1)).resultCode).not.toBe(1);
  expect([bag.count(recipe.target), bag.count(recipe.chip)]).toEqual([2, 5]);
});

it("has the same players after a restart", async () => {
  const journal = newJournal();
  let now = 5000;
  const options = { journal, clock: () => now };
  const { opened } = await start(options);
  now = 10_000;
  const player = await TestClient.enter(server, "ann");
  const { silver, id } = server.role("100001") as Role;
  await player.ask("CSGMCmd", "SCGMCmd", { text: "gitem 1002 33" });
  server.confirm({ orderId: "1", roleId: id, goodsId: 1, extra: "" });
  const caught = () => prisonOf(server.role(id) as Role).cells[0]?.name;
  // The dice are rolled for something that the journal doesn't hold.
  server.random();
  await player.ask("CSGMCmd", "SCGMCmd", { text: "pow 1" });
  const captive = caught();
  now = 20_000;
  expect((await player.ask("CSSilver", "SCSilver")).count).toBe(silver + 100);
  await server.leave();
  now = 60_000;
  const again = (await start(options)).role(id);
  expect(again).toMatchObject({ name: "ann", gold: 133 + 2 * 60, silver: silver + 100 });
  expect([server.now(), server.opened, caught()]).toEqual([now, opened, captive]);
});

it("a login that was refused doesn't succeed when the journal is replayed", async () => {
  const options = { journal: newJournal(), clock: () => 0 };
  const player = await TestClient.enter(await start(options), "ann");
  const stranger = await TestClient.connect(server);
  server.tokens.set("ann", "hers");
  await stranger.ask("CSLogin", "SCKickRoleOffline", { userName: "ann", token: "a guess" });
  const gold = () => server.role("100001")?.gold;
  const before = gold() ?? 0;
  await player.ask("CSGMCmd", "SCGMCmd", { text: "gitem 1002 33" });
  await server.leave();
  await start(options);
  expect(gold()).toBe(before + 33);
});

it("a changed price doesn't take away what was paid for before the restart", async () => {
  const options = { journal: newJournal(), clock: () => 0 };
  const player = await TestClient.enter(await start(options), "ann");
  const ann = () => server.role("100001") as Role;
  const hero = () => heroesOf(ann()).list[0];
  const has = () => [ann().knowledge, hero()?.dgLv, ann().gold];
  // Older tables: a level costs all the knowledge that she has, and `CText` has a column that no longer exists.
  const tables = {
    CGuestLv: [{ id: 2, lv: 2, lvUpCost: ann().knowledge }],
    CRecharge: [{ id: 1, rechargeGood: 1, reward: [[1002, 7]] }],
    CText: [{ id: 1, forgotten: 1 }],
  };
  appendFileSync(options.journal, `${JSON.stringify({ at: 0, tables })}\n`);
  loadTables({ CGuestLv: tables.CGuestLv, CRecharge: tables.CRecharge });
  await player.ask("CSUpgradeDgLv", "SCUpgradeDgLv", { dgId: hero()?.dgId, isContineTenLv: 2 });
  server.confirm({ orderId: "1", roleId: "100001", goodsId: 1, extra: "" });
  expect(has()).toEqual([0, 2, 107]);
  await server.leave();
  await start(options);
  expect(has()).toEqual([0, 2, 107]);
  expect(CGuestLv.take(2)?.lvUpCost).toBeLessThan(100);
});

it("a new family in an old journal stands where the last version that replayed it has put it", async () => {
  const options = { journal: newJournal(), clock: () => 0 };
  const player = await TestClient.enter(await start(options), "ann");
  const families = () => familiesOf(server.role("100001") as Role);
  await player.ask("CSGMCmd", "SCGMCmd", { text: "addFriend" });
  const [kin] = families();
  await server.leave();
  const [begun, note = "", ...heard] = readFileSync(options.journal, "utf8").trim().split("\n");
  const mark = ',"isExact":true';
  for (const [isExact, place] of [
    ["", 0],
    [mark, -1],
  ] as const) {
    writeFileSync(options.journal, [begun, ...heard, note.replace(mark, isExact), ""].join("\n"));
    await start(options);
    expect(families().at(place)?.head.id).toBe(kin?.head.id);
    await server.leave();
  }
});

it("a restart brings no attacks for the time in which a player was away", async () => {
  const journal = newJournal();
  let now = 0;
  const options = { journal, clock: () => now };
  const player = await TestClient.enter(await start(options), "ann");
  await player.ask("CSGMCmd", "SCGMCmd", { text: "setlevel 18" });
  player.socket.close();
  await expect.poll(() => server.role("100001")?.session).toBeUndefined();
  now = DAY_MS / 2;
  await TestClient.enter(server, "ann");
  await server.leave();
  const again = (await start(options)).role("100001") as Role;
  expect([again.level, warOf(again).attacks]).toEqual([18, []]);
});

it("after a restart, what the town's clock had skipped is skipped again, with the same dice", async () => {
  const journal = newJournal();
  const options = { journal, clock: () => 0 };
  const player = await TestClient.enter(await start(options), "ann");
  const ann = () => server.role("100001") as Role;
  const attacks = () => warOf(ann()).attacks.length;
  await player.ask("CSGMCmd", "SCGMCmd", { text: "setlevel 18" });
  await player.ask("CSShipOrderList", "SCShipOrderList");
  await player.ask("CSGMCmd", "SCGMCmd", { text: "addServerTime 0 9 0" });
  await expect.poll(attacks).toBe(1);
  await player.ask("CSSilver", "SCSilver");
  const orders = ordersOf(ann());
  await server.leave();
  await start(options);
  expect([attacks(), ordersOf(ann())]).toEqual([1, orders]);
});

it("what fell due while no server ran happens late, and after the next restart at the same moment", async () => {
  const journal = newJournal();
  let now = 0;
  const options = { journal, clock: () => now };
  const player = await TestClient.enter(await start(options), "ann");
  await player.ask("CSGMCmd", "SCGMCmd", { text: "setlevel 18" });
  await player.ask("CSShipOrderList", "SCShipOrderList");
  const ordersAfter = async (ms: number) => {
    await server.leave();
    now += ms;
    await TestClient.enter(await start(options), "ann");
    return ordersOf(server.role("100001") as Role);
  };
  const orders = await ordersAfter(DAY_MS / 2);
  expect(orders[0]?.endTime).toBeGreaterThan((DAY_MS * 0.8) / 1000);
  expect(await ordersAfter(60_000)).toEqual(orders);
});

it("what the town does by itself goes the same way after a restart, however late its timers are", async () => {
  const journal = newJournal();
  let now = 0;
  const options = { journal, clock: () => now };
  const player = await TestClient.enter(await start(options), "ann");
  const market = () => {
    const ann = server.role("100001") as Role;
    return marketOf(ann).all.map((project) => project.detail(ann));
  };
  player.send("CSintoMerchantsUI");
  await player.ask("CSSilver", "SCSilver");
  now = 50_000;
  await player.ask("CSSilver", "SCSilver");
  const seats = market();
  await server.leave();
  await start(options);
  expect(market()).toEqual(seats);
});

it("starts again after its clock was set back, and after it was ended in the middle of a line", async () => {
  const journal = newJournal();
  let now = 9 * DAY_MS;
  const options = { journal, clock: () => now };
  await TestClient.enter(await start(options), "ann");
  now -= 2 * DAY_MS;
  server.confirm({ orderId: "1", roleId: "100001", goodsId: 1, extra: "" });
  const gold = server.role("100001")?.gold;
  await server.leave();
  appendFileSync(journal, '{"at":');
  // What the next server writes behind the broken line counts, too.
  await TestClient.enter(await start(options), "bob");
  await server.leave();
  await start(options);
  expect(["100001", "100002"].map((id) => server.role(id)?.name)).toEqual(["ann", "bob"]);
  expect(server.role("100001")?.gold).toBe(gold);
});

it("is full of neighbours who are told apart", async () => {
  const { neighbours } = await start();
  expect(new Set(neighbours.map(({ name }) => name)).size).toBe(neighbours.length);
  const looks = new Set(neighbours.map(({ skinId, worn }) => [skinId, ...worn].join()));
  expect(looks.size).toBeGreaterThan(neighbours.length / 3);
  const player = await TestClient.enter(server, "ann");
  const theRoleId = neighbours[0]?.id;
  expect((await player.ask("CSShowOtherData", "SCShowOtherData", { theRoleId })).theRoleData?.roleId).toBe(
    theRoleId,
  );
});
