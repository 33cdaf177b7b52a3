import { beforeAll, expect, it } from "vitest";
import type { Build } from "../src/estate/Build";
import type { MainScene } from "../src/estate/MainScene";
import { NetMsg } from "../src/net/NetMsg";
import type { Estate } from "../standin/game/Estate";
import { estateOf } from "../standin/game/Estate";
import type { Traffic } from "../standin/game/GameServer";
import type { Role } from "../standin/game/Role";
import { Client } from "./Client";
import { goToBuilding, inMapBar } from "./town";

const MILL = 1;
const WAREHOUSE = 102;
const FIELD = 2001;
const FLOUR = 5001;
const COTTON = 5102;

let client: Client;
let watch: ((traffic: Traffic) => void) | undefined;
let role: Role;
let estate: Estate;

beforeAll(async () => {
  client = await Client.start({ watch: (traffic) => watch?.(traffic) });
  role = await client.role();
  estate = estateOf(role);
  // Troublemakers would catch taps that are meant for buildings.
  Object.assign(estate, { quietUntil: Number.POSITIVE_INFINITY, troublemakers: [] });
  await client.enter();
  role.change({ level: 2, silver: 50_000 });
  await client.page.waitForFunction(() => App.LayerMgr.mainScene?.chengbao?.isSeen);
});

const products = () => [...estate.products.values()];
const countOf = (itemId: number) => role.bag.all.find(({ baseId }) => baseId === itemId)?.count ?? 0;

/** Completes all that is being made, and lets the client know. */
async function finishAll(): Promise<void> {
  for (const product of products()) product.endProduceTime = estate.seconds - 1;
  const id = NetMsg.CSGetBuildingList;
  await client.page.evaluate((msg) => App.NetManager.sendMsg(msg, { roleId: App.roleData.id }), id);
  await client.frames(10);
}

/** The goods on the map: where the first ones are, and how many. */
const goodsOnMap = () =>
  client.page.evaluate(() => {
    const { estate: town } = App.LayerMgr.mainScene as MainScene;
    const goods = town.itemDisplayQueue.filter((display) => (display as Build).isGoods);
    return { count: goods.length, at: goods[0]?.toStage(0, 25) ?? { x: 0, y: 0 } };
  });

it("makes goods beside a shop, also when the connection breaks before the answer", async () => {
  const mill = await goToBuilding(client, MILL);
  await client.page.mouse.click(mill.x, mill.y);
  await client.tap("BuildInfoView", "btn_product");
  await expect.poll(async () => (await goodsOnMap()).count).toBe(1);

  watch = ({ session, name }) => {
    if (name !== "SCProduce") return;
    watch = undefined;
    session.drop();
  };
  await client.tap("BuildInfoView", "btn_product");
  await expect.poll(async () => (await goodsOnMap()).count).toBe(2);
  await client.tap("BuildInfoView", "btn_product");
  await expect.poll(async () => (await goodsOnMap()).count).toBe(3);
  expect(products().length).toBe(3);
  await client.close("BuildInfoView");
});

it("throws away what is held, once the player says so", async () => {
  const { page } = client;
  await goToBuilding(client, MILL);
  const { at } = await goodsOnMap();
  const hold = async () => {
    await page.mouse.move(at.x, at.y);
    await page.mouse.down();
    await client.shows("AlertView");
    await page.mouse.up();
  };
  await hold();
  await client.frames(10);
  await page.mouse.click(375, 1200);
  await client.gone("AlertView");
  expect(products().length).toBe(3);
  await hold();
  await client.tap("AlertView", "btn_confirm");
  await expect.poll(async () => [products().length, (await goodsOnMap()).count]).toEqual([2, 2]);
  await client.gone("AlertView");

  await page.mouse.click(...(await inMapBar(client, "mask_bg")));
  await client.tap("BuildProductListView", "btn_edit");
  await client.tap("BuildProductListView", "list/1/btn_sel");
  await client.tap("BuildProductListView", "btn_del");
  await expect.poll(async () => [products().length, (await goodsOnMap()).count]).toEqual([1, 1]);
  await client.close("BuildProductListView");
});

it("sends what is ready to the warehouse", async () => {
  const { page } = client;
  const before = countOf(FLOUR);
  await goToBuilding(client, MILL);
  const { at } = await goodsOnMap();
  await page.mouse.click(at.x, at.y);
  await client.frames(5);
  expect(products().length).toBe(1);

  await finishAll();
  await page.mouse.click(at.x, at.y);
  await page.mouse.click(at.x, at.y);
  await expect.poll(async () => (await goodsOnMap()).count).toBe(0);
  expect(countOf(FLOUR)).toBe(before + 1);

  const warehouse = await goToBuilding(client, WAREHOUSE);
  await page.mouse.click(warehouse.x, warehouse.y);
  await client.tap("BuildStoreView", "list/0");
  await client.close("BuildStoreView");
});

it("sows a field and reaps it", async () => {
  const { page } = client;
  const before = countOf(COTTON);
  const field = await goToBuilding(client, FIELD);
  const look = () => page.evaluate((kind) => App.LayerMgr.mainScene?.findBuildById(kind)?.mid, FIELD);
  await expect.poll(look).toBe("sc10001");
  await page.mouse.click(field.x, field.y);
  const [x, y] = await inMapBar(client, "listseed");
  // The second of four seeds.
  await page.mouse.click(x - 65, y - 20);
  await page.mouse.click(...(await inMapBar(client, "btn_sow")));
  await expect.poll(look).toBe(`scC_${COTTON}_1`);
  await finishAll();
  await expect.poll(look).toBe(`scC_${COTTON}_3`);
  await page.mouse.click(field.x, field.y);
  await expect.poll(look).toBe("sc10001");
  expect(countOf(COTTON)).toBe(before + 1);
});
