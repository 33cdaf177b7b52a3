import { afterAll, afterEach, beforeAll, expect, it } from "vitest";
import type { Build } from "../src/estate/Build";
import type { MainScene } from "../src/estate/MainScene";
import { type MsgName, NetMsg } from "../src/net/NetMsg";
import { MainDownIconEnum } from "../src/ui/jump/MainDownIconEnum";
import type { Building, Estate } from "../standin/game/Estate";
import { estateOf } from "../standin/game/handlers/build";
import type { Role } from "../standin/game/Role";
import { Client } from "./Client";

const MILL = 1;
const BANK = 100;
const CASTLE = 101;
const CITY_GATE = 201;

let client: Client;
let estate: Estate;

beforeAll(async () => {
  client = await Client.start();
  await client.enter();
  estate = estateOf([...client.standins.game.roles.values()][0] as Role);
  await client.page.waitForFunction(() => (App.LayerMgr.mainScene as MainScene | null)?.chengbao?.isSeen);
});
afterAll(() => client.stop());
afterEach(() => expect(client.errors).toEqual([]));

/** Brings a building into the middle and tells where its front tile is. */
const goTo = (kind: number) =>
  client.page.evaluate((id) => {
    const scene = App.LayerMgr.mainScene as MainScene;
    const building = scene.findBuildById(id);
    if (!building) throw new Error(`there is no building ${id}`);
    scene.sceneMoveTo(building.x, building.y);
    return building.toStage(0, 20);
  }, kind);

const place = () =>
  client.page.evaluate(() => {
    const { x, y, scaleX } = App.LayerMgr.mainScene as MainScene;
    return [Math.round(x), Math.round(y), scaleX];
  });

it("follows the fingers", async () => {
  const { page } = client;
  await goTo(CASTLE);
  const [x = 0, y = 0] = await place();
  await page.mouse.move(60, 700);
  await page.mouse.down();
  await page.mouse.move(160, 650, { steps: 5 });
  await page.mouse.up();
  expect(await place()).toEqual([x + 100, y - 50, 1]);

  const touch = await page.context().newCDPSession(page);
  const fingers = (type: "touchStart" | "touchMove" | "touchEnd", apart?: number) =>
    touch.send("Input.dispatchTouchEvent", {
      type,
      touchPoints: apart ? [-1, 1].map((side, id) => ({ x: 375 + side * apart, y: 650, id })) : [],
    });
  await fingers("touchStart", 200);
  for (let apart = 190; apart >= 100; apart -= 10) await fingers("touchMove", apart);
  await fingers("touchEnd");
  const [, , scale = 1] = await place();
  expect(scale).toBeLessThan(0.8);
  await page.evaluate(() => {
    const scene = App.LayerMgr.mainScene as MainScene;
    scene.scaleX = scene.scaleY = 1;
  });
});

it("opens what is tapped", async () => {
  const { page } = client;
  const bank = await goTo(BANK);
  const silver = () => page.evaluate(() => App.roleData.silver);
  const before = await silver();
  for (let i = 0; i < 3; i++) await page.mouse.click(bank.x, bank.y);
  await expect.poll(silver, { timeout: 8000 }).toBeGreaterThanOrEqual(before + 30);

  // On its roof.
  const castle = await goTo(CASTLE);
  await page.mouse.click(castle.x, castle.y - 250);
  const bar = () =>
    page.evaluate(() => (App.LayerMgr.mainScene as MainScene).uiLayer.children.some(({ isSeen }) => isSeen));
  expect(await bar()).toBe(true);
  await page.mouse.click(60, 900);
  expect(await bar()).toBe(false);
});

it("has people about wherever the player jumps", async () => {
  await goTo(CITY_GATE);
  await client.page.waitForFunction(() => {
    const { width, height } = App.stage;
    const { children } = (App.LayerMgr.mainScene as MainScene).shoawdLayer;
    const places = children.filter(({ isSeen }) => isSeen).map((shadow) => shadow.toStage());
    return places.filter(({ x, y }) => x > 0 && x < width && y > 0 && y < height).length > 1;
  });
});

/** From the building in the middle to a place where it could stand, or couldn't. */
const wayTo = (kind: number, isFree: boolean) =>
  client.page.evaluate(
    ([id, wanted]) => {
      const scene = App.LayerMgr.mainScene as MainScene;
      const building = scene.findBuildById(id);
      if (!building) throw new Error(`there is no building ${id}`);
      const { x, y } = building.tileXY;
      for (let dx = -9; dx <= 9; dx++) {
        for (let dy = -9; dy <= 9; dy++) {
          const way = { x: (dy - dx) * 40, y: (dx + dy) * 30 };
          const isOnScreen = Math.abs(way.x) < 250 && Math.abs(way.y) < 250;
          const isFree = scene.estate.isEnabledPushDown(x + dx, y + dy, building);
          if (isOnScreen && Math.hypot(way.x, way.y) > 120 && isFree === wanted) return way;
        }
      }
      throw new Error("there is no such place");
    },
    [kind, isFree] as const,
  );

const isAtHome = ([kind, x, y]: (number | undefined)[]) => {
  const scene = App.LayerMgr.mainScene as MainScene;
  const building = scene.findBuildById(kind ?? 0);
  return !scene.carrier.carried && building?.tileX === x && building?.tileY === y;
};

it("moves a building that is held, if it has room", async () => {
  const { page } = client;
  const [mill] = estate.ofKind(MILL);
  const before = [mill?.gx, mill?.gy];
  for (const isFree of [false, true]) {
    const { x, y } = await goTo(MILL);
    const way = await wayTo(MILL, isFree);
    await page.mouse.move(x, y);
    await page.mouse.down();
    await page.waitForFunction(() => (App.LayerMgr.mainScene as MainScene).carrier.carried);
    await page.mouse.move(x + way.x, y + way.y, { steps: 6 });
    await page.mouse.up();
    if (isFree) await expect.poll(() => [mill?.gx, mill?.gy]).not.toEqual(before);
    else await page.waitForFunction(isAtHome, [MILL, ...before]);
    expect([mill?.gx, mill?.gy].join() !== before.join()).toBe(isFree);
  }
});

it("comes back with its tab, and has what the server has", async () => {
  const { page } = client;
  const send = (name: MsgName, fields: object) =>
    page.evaluate(([id, message]) => App.NetManager.sendMsg(id, message), [NetMsg[name], fields] as const);
  const open = (tab: number) =>
    page.evaluate((index) => App.mainView.sendNotification("OPEN_MAIN_DOWN_ICON", index), tab);
  const shown = () =>
    page.evaluate(() => {
      const { isSeen, estate } = App.LayerMgr.mainScene as MainScene;
      const own = estate.itemDisplayQueue.filter((display) => (display as Build).isOwn);
      return isSeen ? own.map(({ itemId, tileX, tileY }) => [itemId, tileX, tileY].join()).sort() : null;
    });
  const isUpToDate = () =>
    expect.poll(shown).toEqual(estate.buildings.map(({ id, gx, gy }) => [id, gx, gy].join()).sort());

  const count = estate.buildings.length;
  await send("CSBuildBuilding", { baseId: MILL, gx: 2, gy: 101 });
  await expect.poll(() => estate.buildings.length).toBe(count + 1);
  await isUpToDate();
  const [, second, third] = estate.ofKind(MILL);
  await send("CSMergeBuilding", { startId: third?.id, targetId: second?.id });
  await expect.poll(() => estate.buildings.length).toBe(count);
  await isUpToDate();

  await open(MainDownIconEnum.BAG);
  await client.shows("BagMainPanel");
  expect(await shown()).toBe(null);
  estate.buildings.splice(estate.buildings.indexOf(second as Building), 1);
  await open(MainDownIconEnum.STORE);
  await isUpToDate();
});
