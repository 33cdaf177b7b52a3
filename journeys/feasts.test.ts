import { beforeAll, expect, it } from "vitest";
import { feastsOf } from "../standin/game/Feasts";
import type { Role } from "../standin/game/Role";
import { Client } from "./Client";
import { goToHouse } from "./suburb";

const FEASTS = 2;
const [CARDS, COIN] = [3012, 1019];

let client: Client;
let role: Role;

beforeAll(async () => {
  client = await Client.start();
  role = await client.role();
  role.change({ level: 13, gold: 1000 });
  role.server.command(role, "occasion 2001");
  await client.enter();
});

/** What the scene tells of its guests, such as "3/20". */
const guests = () => client.page.evaluate(() => App.ViewMgr.getView("BanquetSceneView")?.parts.txt_num.text);
const isBarSeen = () => client.page.evaluate(() => !!App.mainDownView?.visible);
const ownFeast = () => feastsOf(role).of(role);

it("a hasty finger hosts one feast, and the guests come to it", async () => {
  const cards = role.bag.count(CARDS);
  await goToHouse(client, FEASTS);
  await client.tap("BanquetMainView", "btn_myself");
  await client.tap("BanquetCreateView", "btn_tab1");
  await client.doubleTap("BanquetCreateView", "list/1/btn_chakan");
  await client.shows("BanquetSussView");
  await client.close("BanquetSussView");
  await expect.poll(guests).toMatch(/^\d+\/20$/);
  role.server.command(role, "guests 4");
  const present = () => `${ownFeast()?.guests.length}/20`;
  await expect.poll(async () => (await guests()) === present()).toBe(true);
  expect([cards - role.bag.count(CARDS), client.times("CSCreateBanquetInConsumeItem")]).toEqual([3, 1]);
  expect(await isBarSeen()).toBe(false);
});

it("the host sees what the feast has brought, even if the connection breaks when it ends", async () => {
  const coins = role.bag.count(COIN);
  client.cutsAt = "SCCalcBanquet";
  role.server.command(role, "feastend");
  await client.gone("BanquetSceneView");
  await client.dismiss("BanquetEndView", "txt_renqi");
  await client.shows("BanquetMainView");
  await expect.poll(isBarSeen).toBe(true);
  expect(role.bag.count(COIN)).toBeGreaterThan(coins);
  await client.tap("BanquetMainView", "btn_record");
  await client.tap("BanquetRecordView", "list/0/btn_chakan");
  await client.shows("BanquetGuestView");
  await client.close("BanquetGuestView");
  await client.close("BanquetRecordView");
});

it("a seat is taken with one gift, even if the answer gets lost", async () => {
  await client.tap("BanquetMainView", "btn_fuyan");
  await client.tap("BanquetJoinView", "list/0/btn_fuyan");
  await expect.poll(guests).toMatch(/^\d+\/\d+$/);
  const { gold } = role;
  await client.tap("BanquetSceneView", "btn_join");
  client.cutsAt = "SCJoinBanquet";
  await client.tap("BanquetSelectGiftView", "list/1/btn_chakan");
  await expect.poll(() => gold - role.gold).toBe(20);
  await client.gone("NetReConnectTip");
  const mayJoin = () => client.page.evaluate(() => viewOf("BanquetSceneView").parts.btn_join.enabled);
  await expect.poll(mayJoin).toBe(false);
});

it("quick join brings the chosen gift at once", async () => {
  const before = await guests();
  await client.tap("BanquetSceneView", "btn_right");
  await expect.poll(guests).not.toBe(before);
  await client.tap("BanquetSceneView", "btn_quickJoin");
  await client.tap("BanquetSelectGiftView", "list/1/btn_chakan");
  await client.gone("BanquetSelectGiftView");
  await client.doubleTap("BanquetSceneView", "btn_join");
  await client.shows("BanquetSussView");
  expect(client.times("CSJoinBanquet")).toBe(2);
});

it("the player hosts a feast for a hero who has joined", async () => {
  await client.close("BanquetSussView");
  await client.open("BanquetCreateView", [1]);
  await client.tap("BanquetCreateView", "list/1/btn_chakan");
  await client.doubleTap("BanquetOpenSelView", "list/0/btn_chakan");
  await expect.poll(ownFeast).toBeTruthy();
});
