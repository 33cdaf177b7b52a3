import { beforeAll, expect, it, vi } from "vitest";
import { CtrlConst } from "../src/core/module/CtrlConst";
import type { Build } from "../src/estate/Build";
import type { MainScene } from "../src/estate/MainScene";
import type { BuildData } from "../src/game/buildings/BuildData";
import { type MsgName, NetMsg } from "../src/net/NetMsg";
import type { Point } from "../src/platform/display/geometry";
import { MainDownIconEnum } from "../src/ui/jump/MainDownIconEnum";
import { EsystemType } from "../src/ui/open/EsystemType";
import { setBadge } from "../standin/game/badges";
import type { Building, Estate } from "../standin/game/Estate";
import { estateOf } from "../standin/game/Estate";
import type { Role } from "../standin/game/Role";
import { Client } from "./Client";
import { goToBuilding, inMapBar } from "./town";

const MILL = 1;
const SAWMILL = 2;
const BANK = 100;
const CASTLE = 101;
const CITY_GATE = 201;
/** What most buildings cost. */
const PLANS = 30001;
/** The text that tells why a building was refused. */
const NO_ROOM = 407034;

let client: Client;
let estate: Estate;

beforeAll(async () => {
  client = await Client.start();
  estate = estateOf(await client.role());
  // Troublemakers would stand in the way of buildings.
  Object.assign(estate, { quietUntil: Number.POSITIVE_INFINITY, troublemakers: [] });
  await client.enter();
  await client.page.waitForFunction(() => App.LayerMgr.mainScene?.chengbao?.isSeen);
});

const goTo = (kind: number) => goToBuilding(client, kind);

/** What the player reads over the mills. */
const millNames = () =>
  client.page.evaluate(() => {
    const labels = App.LayerMgr.mainScene?.uiTxtLayer.children ?? [];
    const texts = labels.flatMap(
      ({ children }) => children as readonly { visible: boolean; text?: string }[],
    );
    return texts.flatMap(({ visible, text }) => (visible && text?.startsWith("磨坊") ? text : []));
  });

const place = () =>
  client.page.evaluate(() => {
    const { x, y, scaleX } = App.LayerMgr.mainScene as MainScene;
    return [Math.round(x), Math.round(y), scaleX];
  });

it("pans and zooms with the fingers", async () => {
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
  // The bank opens with a main task.
  const { game } = client.standins;
  const [role] = game.roles.values() as IterableIterator<Role>;
  if (!role) throw new Error("nobody plays");
  const asked = client.times("CSgetCastleInfo");
  await page.mouse.click(bank.x, bank.y);
  await client.frames(5);
  expect(estate.bank?.level).toBe(0);
  // With the first tap on a building, the town asks for the news of the castle.
  await expect.poll(() => client.times("CSgetCastleInfo")).toBe(asked + 1);
  game.command(role, "taskto 1012");
  await page.waitForFunction(() => App.TaskUtil.checkMainTask(1011));
  await page.mouse.click(bank.x, bank.y);
  await page.waitForFunction(() => App.LayerMgr.mainScene?.bankBuild?.data?.getBuildLv() === 1);

  const before = await silver();
  for (let i = 0; i < 3; i++) await page.mouse.click(bank.x, bank.y);
  await expect.poll(silver).toBeGreaterThanOrEqual(before + 30);

  role.change({ silver: 5000 });
  await page.mouse.click(...(await inMapBar(client, "btn_upLvl")));
  await client.tap("BuildBankView", "btn_build");
  await client.shows("BuildCreateUpView");
  expect(estate.bank?.level).toBe(2);
  await client.close("BuildCreateUpView");

  // A tap on the castle's roof counts, too.
  const castle = await goTo(CASTLE);
  await page.mouse.click(castle.x, castle.y - 250);
  const bar = () => page.evaluate(() => !!App.LayerMgr.mainScene?.operationView2?.isSeen);
  await expect.poll(bar).toBe(true);
  await client.tap("MainView", "mainTop/btn_mail");
  await client.shows("MailMain");
  expect(await page.evaluate(() => App.LayerMgr.mainScene?.operationView2?.visible)).toBe(false);
  await client.close("MailMain");
  await client.gone("MailMain");
});

it("puts the panel of a shop away by a tap on the ground, however slow, but not by a pan", async () => {
  const { mouse } = client.page;
  const mill = await goTo(MILL);
  await mouse.click(mill.x, mill.y);
  await client.page.waitForFunction(() => App.ViewMgr.getView("BuildInfoView")?.isTweenEnd);
  const ground = await client.atRest(() =>
    client.page.evaluate(() => {
      const scene = App.LayerMgr.mainScene as MainScene;
      const houses = scene.buildLayer.children.filter((child) => "shows" in child) as Build[];
      const isFree = (x: number, y: number) =>
        !scene.getUnderItem(x, y) && !houses.some((house) => house.shows(x, y));
      for (let x = 200; x < 550; x += 10) {
        for (let y = 300; y < 700; y += 10) if (isFree(x, y)) return { x, y };
      }
      throw new Error("houses everywhere");
    }),
  );
  await mouse.move(ground.x, ground.y);
  await mouse.down();
  await mouse.move(ground.x + 90, ground.y, { steps: 4 });
  await mouse.move(ground.x, ground.y, { steps: 4 });
  await client.frames(10);
  await mouse.up();
  await client.frames(5);
  expect(await client.page.evaluate(() => App.ViewMgr.getView("BuildInfoView")?.isUp)).toBe(true);
  await mouse.click(ground.x, ground.y, { delay: 500 });
  await client.gone("BuildInfoView");
});

it("shows people in the street wherever the player jumps to", async () => {
  await goTo(CITY_GATE);
  await client.page.waitForFunction(() => {
    const { width, height } = App.stage;
    const { children } = (App.LayerMgr.mainScene as MainScene).shoawdLayer;
    const places = children.filter(({ isSeen }) => isSeen).map((shadow) => shadow.toStage());
    return places.filter(({ x, y }) => x > 0 && x < width && y > 0 && y < height).length > 1;
  });
});

/** The way from a building to a place where it could stand, or to one where it couldn't. */
const wayTo = (kind: number, isFree: boolean) =>
  client.page.evaluate(
    ([id, wanted]) => {
      const scene = App.LayerMgr.mainScene as MainScene;
      const building = scene.findBuildById(id);
      if (!building) throw new Error(`there is no building ${id}`);
      const { x, y } = building.tileXY;
      const { y: top } = building.toStage();
      for (let dx = -9; dx <= 9; dx++) {
        for (let dy = -9; dy <= 9; dy++) {
          const way = { x: (dy - dx) * 40, y: (dx + dy) * 30 };
          const isOnScreen = Math.abs(way.x) < 250 && top + way.y > 300 && top + way.y < 900;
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

it("moves a building that is held, if it has room and the server agrees", async () => {
  const { page } = client;
  const { buildings } = estate;
  const [mill] = estate.ofKind(MILL);
  const index = buildings.indexOf(mill as Building);
  const before = [mill?.gx, mill?.gy];
  for (const [hasRoom, isKnown] of [
    [false, true],
    [true, false],
    [true, true],
  ]) {
    const isFree = hasRoom && isKnown;
    if (!isKnown) buildings.splice(index, 1);
    const { x, y } = await goTo(MILL);
    const way = await wayTo(MILL, !!hasRoom);
    await page.mouse.move(x, y);
    await page.mouse.down();
    await page.waitForFunction(() => (App.LayerMgr.mainScene as MainScene).carrier.carried);
    await page.mouse.move(x + way.x, y + way.y, { steps: 6 });
    await page.mouse.up();
    if (isFree) await expect.poll(() => [mill?.gx, mill?.gy]).not.toEqual(before);
    else await page.waitForFunction(isAtHome, [MILL, ...before]);
    expect([mill?.gx, mill?.gy].join() !== before.join()).toBe(isFree);
    if (!isKnown) buildings.splice(index, 0, mill as Building);
  }
});

it("lifts a building at once where the guide wants it dragged, but not with two fingers on the map", async () => {
  const { x, y } = await goTo(MILL);
  const lifted = await client.page.evaluate(
    ([left, top]) => {
      const scene = App.LayerMgr.mainScene as MainScene;
      const { touches } = App.stage;
      const before = scene.x;
      scene.touch.guideMode = true;
      touches.begin(1, left, top);
      touches.move(1, left + 60, top);
      const isLifted = !!scene.carrier.carried && scene.x === before;
      touches.cancelAll();
      touches.begin(1, left, top);
      touches.begin(2, left, top - 200);
      const isLiftedByTwo = !!scene.carrier.carried;
      touches.cancelAll();
      // The other hand rests on the player's portrait.
      touches.begin(1, 40, 40);
      touches.begin(2, left, top);
      const isLiftedByOther = !!scene.carrier.carried;
      touches.cancelAll();
      scene.touch.guideMode = false;
      return [isLifted, isLiftedByTwo, isLiftedByOther];
    },
    [x, y] as const,
  );
  expect(lifted).toEqual([true, false, true]);
  await client.close("BuildToolView");
  await client.gone("BuildToolView");
});

it("scrolls on while a building is held at the edge, and keeps it under the finger", async () => {
  const { page } = client;
  const mill = await goTo(MILL);
  const [start = 0] = await place();
  await page.mouse.move(mill.x, mill.y);
  await page.mouse.down();
  await page.waitForFunction(() => (App.LayerMgr.mainScene as MainScene).carrier.carried);
  await page.mouse.move(740, 500, { steps: 4 });
  const moved = async () => {
    const [x = 0] = await place();
    return start - x;
  };
  await expect.poll(moved).toBeGreaterThan(60);
  const held = await page.evaluate(() => App.LayerMgr.mainScene?.carrier.carried?.toStage());
  expect(Math.hypot((held?.x ?? 0) - 740, (held?.y ?? 0) - 500)).toBeLessThan(80);
  await page.mouse.move(mill.x, mill.y);
  await page.mouse.up();
  const [home] = estate.ofKind(MILL);
  await page.waitForFunction(isAtHome, [MILL, home?.gx, home?.gy]);
});

it("forgets a touch that the system takes away", async () => {
  const { page } = client;
  const [mill] = estate.ofKind(MILL);
  const before = [mill?.gx, mill?.gy];
  const { x, y } = await goTo(MILL);
  const way = await wayTo(MILL, true);
  const touch = await page.context().newCDPSession(page);
  const finger = (type: "touchStart" | "touchMove" | "touchCancel", at?: { x: number; y: number }) =>
    touch.send("Input.dispatchTouchEvent", { type, touchPoints: at ? [at] : [] });
  await finger("touchStart", { x, y });
  await page.waitForFunction(() => (App.LayerMgr.mainScene as MainScene).carrier.carried);
  await finger("touchMove", { x: x + way.x, y: y + way.y });
  await finger("touchCancel");
  await page.waitForFunction(isAtHome, [MILL, ...before]);
  expect([mill?.gx, mill?.gy]).toEqual(before);
});

/** Taps a button of the bar over the building that is to be placed. */
const answer = async (button: "btn_ok" | "btn_cancel" | "btn_flip") => {
  const { page } = client;
  await page.waitForFunction(() => App.LayerMgr.mainScene?.newBuilding.building);
  await client.frames(20);
  await page.mouse.click(...(await client.atRest(() => inMapBar(client, button))));
};

it("builds the chosen building where the player confirms it, and merges one that is dropped on its twin", async () => {
  const { page } = client;
  const mills = () => estate.ofKind(MILL).map(({ level }) => level);
  expect(mills()).toEqual([2, 1]);
  // Lifting a building has opened the building tools.
  await client.shows("BuildToolView");
  const isCarried = () => !!App.LayerMgr.mainScene?.carrier.carried;
  const hold = async () => {
    const { x, y } = await goTo(MILL);
    await page.evaluate(([left, top]) => App.stage.touches.begin(9, left, top), [x, y] as const);
    await page.waitForFunction(isCarried);
  };
  await hold();
  await client.tap("BuildToolView", "list/0");
  // Else the new mill might be offered the place of the one that another finger has lifted.
  expect(await page.evaluate(isCarried)).toBe(false);
  await page.evaluate(() => App.stage.touches.cancelAll());
  await answer("btn_cancel");
  // A tap on the price chooses the card, too.
  await client.tap("BuildToolView", "list/0/cost");
  await answer("btn_flip");
  await answer("btn_ok");
  await expect.poll(mills).toEqual([2, 1, 1]);
  // The new mill was offered flipped, unlike its neighbour, and the player has flipped it back.
  expect(estate.ofKind(MILL)[2]?.flip).toBe(0);

  await client.frames(30);
  const twins = await page.waitForFunction((kind) => {
    const displays = App.LayerMgr.mainScene?.estate.itemDisplayQueue as readonly Build[];
    const found = displays.filter(({ data }) => data?.buildId === kind && data.getBuildLv() === 1);
    return found.length === 2 && found.map((one) => one.toStage(0, 20));
  }, MILL);
  const [from, to] = (await twins.jsonValue()) as [Point, Point];
  await page.mouse.move(from.x, from.y);
  await page.mouse.down();
  await page.waitForFunction(() => App.LayerMgr.mainScene?.carrier.carried);
  // While a building is carried, names show where its twins stand.
  expect(await millNames()).toEqual(["磨坊(Lv1)", "磨坊(Lv1)"]);
  await page.mouse.move(to.x, to.y, { steps: 6 });
  await page.mouse.up();
  await expect.poll(mills).toEqual([2, 2]);
  // A finger that stays on a building doesn't keep the player in the building mode.
  await hold();
  await client.tap("MainView", "MainBuildIcon/btn_jianzhu");
  await client.gone("BuildToolView");
  await page.evaluate(() => App.stage.touches.cancelAll());
});

it("lays and removes roads, stroke after stroke, until the player confirms them", async () => {
  const { mouse } = client.page;
  const stroke = async () => {
    await goTo(MILL);
    await mouse.move(300, 800);
    await mouse.down();
    await mouse.move(420, 860, { steps: 6 });
    await client.frames(3);
    await mouse.up();
  };
  const roads = () => estate.roads.length;
  await client.tap("MainView", "MainBuildIcon/btn_jianzhu");
  await client.tap("BuildToolView", "tab1");
  await client.tap("BuildToolView", "list/0");
  await stroke();
  await expect.poll(roads).toBeGreaterThan(2);
  await stroke();
  await expect.poll(roads).toBe(0);
  await stroke();
  await mouse.click(...(await inMapBar(client, "btn_cancel")));
  await expect.poll(roads).toBe(0);
  await stroke();
  await expect.poll(roads).toBeGreaterThan(2);
  await mouse.click(...(await inMapBar(client, "btn_ok")));
  const laid = roads();
  await stroke();
  await client.frames(10);
  // No road begins under a house, and the map doesn't pan from there either. A tap on the house ends building.
  await client.tap("BuildToolView", "list/0");
  const mill = await goTo(MILL);
  const before = await place();
  await mouse.move(mill.x, mill.y);
  await mouse.down();
  await mouse.move(mill.x + 100, mill.y + 60, { steps: 6 });
  await mouse.up();
  expect(await place()).toEqual(before);
  await mouse.click(mill.x, mill.y);
  await client.gone("BuildToolView");
  expect(roads()).toBe(laid);
});

it("builds once if the player calls a building off too late and chooses it again", async () => {
  const { page, standins } = client;
  const count = estate.ofKind(SAWMILL).length;
  await client.tap("MainView", "MainBuildIcon/btn_jianzhu");
  await client.tap("BuildToolView", "list/1");
  await client.frames(20);
  const [ok, cancel] = [await inMapBar(client, "btn_ok"), await inMapBar(client, "btn_cancel")];
  const waits = () => page.evaluate(() => !!App.LayerMgr.mainScene?.newBuilding.building);
  await standins.game.holdWhile(async () => {
    await page.mouse.click(...ok);
    await page.mouse.click(...cancel);
    await expect.poll(waits).toBe(false);
    await client.tap("BuildToolView", "list/1");
    await client.frames(3);
    expect(await waits()).toBe(false);
  });
  expect(estate.ofKind(SAWMILL).length).toBe(count + 1);
  await client.close("BuildToolView");
});

it("lets the player choose anew at once if the server refuses a building by a tip alone", async () => {
  const role = await client.role();
  await client.tap("MainView", "MainBuildIcon/btn_jianzhu");
  await client.tap("BuildToolView", "list/1");
  const reply = vi.spyOn(role, "reply").mockImplementation(() => role.explain(NO_ROOM));
  const told = client.tip();
  await answer("btn_ok");
  expect(await told).toBe("此產業已達建造上限，合併同級產業可騰出空位");
  reply.mockRestore();
  await client.frames(5);
  const asked = client.times("CSBuildBuilding");
  // The player sees where the building stands now before a second tap confirms it.
  await client.doubleTap("BuildToolView", "list/1");
  const waits = () => client.page.evaluate(() => App.LayerMgr.mainScene?.newBuilding.building?.data?.buildId);
  expect(await waits()).toBe(SAWMILL);
  expect(client.times("CSBuildBuilding")).toBe(asked);
  await client.close("BuildToolView");
});

it("lets go of a building that was placed while the connection broke, and opens the old ones to a player who can't pay", async () => {
  const { page } = client;
  const { game } = client.standins;
  const [role] = game.roles.values() as IterableIterator<Role>;
  const count = estate.ofKind(SAWMILL).length;
  await client.tap("MainView", "MainBuildIcon/btn_jianzhu");
  await client.tap("BuildToolView", "list/1");
  game.weather.isSilent = true;
  await answer("btn_ok");
  await expect.poll(() => estate.ofKind(SAWMILL).length).toBe(count + 1);
  game.weather.isSilent = false;
  game.dropAll();
  await page.waitForFunction(() => !App.LayerMgr.mainScene?.newBuilding.building);
  const chosen = () => page.evaluate(() => viewOf("BuildToolView").parts.list.selectedIndex);
  expect(await chosen()).toBe(-1);

  // A late refusal doesn't cancel the building that the player has chosen since.
  await client.tap("BuildToolView", "list/0");
  role?.refuse("SCBuildBuilding");
  role?.change({ gold: 1 });
  await page.waitForFunction((gold) => App.roleData.gold === gold, role?.gold);
  expect(await chosen()).toBe(0);
  await answer("btn_cancel");

  role?.bag.pay([[PLANS, role.bag.count(PLANS)]]);
  const mill = await goTo(MILL);
  const isLit = () =>
    page.evaluate(([ctrl, feature]) => App.ControllerMgr.getCtr(ctrl).model.getRedPointFlag(feature), [
      CtrlConst.RedPointCtrl,
      EsystemType.BuildScene,
    ] as const);
  setBadge(role as Role, EsystemType.BuildScene, true, [MILL]);
  await expect.poll(isLit).toBe(true);
  // The badge goes with the last new card, even if the server doesn't confirm it.
  game.weather.isSilent = true;
  await client.tap("BuildToolView", "list/0");
  await expect.poll(isLit).toBe(false);
  game.weather.isSilent = false;
  await page.mouse.click(mill.x, mill.y);
  await client.shows("BuildInfoView");
  await client.close("BuildInfoView");
  role?.bag.give([[PLANS, 20]]);
});

it("leaves the task strip in its place when the player goes on before a building's panel has come", async () => {
  const { page } = client;
  await client.gone("BuildInfoView");
  const mill = await goTo(MILL);
  await page.evaluate(() => {
    const { ViewMgr } = App;
    Object.assign(ViewMgr, { openPanel: () => Reflect.deleteProperty(ViewMgr, "openPanel") });
  });
  await page.mouse.click(mill.x, mill.y);
  await page.waitForFunction(() => !Object.hasOwn(App.ViewMgr, "openPanel"));
  expect(await page.evaluate(() => App.mainView.pages.c1.selectedPage)).toBe("normal");
});

it("staffs a shop for as long as the button is held, and merges all that are alike", async () => {
  const { page } = client;
  const mill = await goTo(MILL);
  await page.mouse.click(mill.x, mill.y);
  await client.shows("BuildInfoView");
  // A held button doesn't hire again before the first answer is there.
  const { game } = client.standins;
  await game.holdWhile(() => client.hold("BuildInfoView", "btn_zhaomu", 1500));
  expect(client.times("CSRecruit")).toBe(1);
  // Late answers don't end the hiring.
  const { weather } = game;
  weather.delayMs = 300;
  const isStaffed = () => expect.poll(() => estate.work(MILL).workers).toBeGreaterThan(2);
  await client.hold("BuildInfoView", "btn_zhaomu", isStaffed);
  weather.delayMs = 0;
  // The longer the button is held, the more workers come at once.
  const role = await client.role();
  role.change({ silver: 100_000 });
  const [workers, asked] = [estate.work(MILL).workers, client.times("CSRecruit")];
  // More come at once even if each answer takes its time.
  weather.delayMs = 1500;
  const isAskedAgain = () => expect.poll(() => client.times("CSRecruit")).toBe(asked + 2);
  await client.hold("BuildInfoView", "btn_zhaomu", isAskedAgain);
  expect(estate.work(MILL).workers).toBe(workers + 3);
  weather.delayMs = 0;
  const isCrowded = () =>
    expect.poll(() => estate.work(MILL).workers).toBeGreaterThan(client.times("CSRecruit") + 5);
  await client.hold("BuildInfoView", "btn_zhaomu", async () => {
    // A task that leads to the same shop meanwhile doesn't end the hiring.
    await page.evaluate((kind) => findClass("JumpUtils")?.moveToBuild(kind), MILL);
    await isCrowded();
  });
  // While the notice of a lost connection shows, a held button hires nobody.
  await client.hold("BuildInfoView", "btn_zhaomu", async () => {
    game.dropAll();
    await client.shows("NetReConnectTip");
    const hired = client.times("CSRecruit");
    await client.gone("NetReConnectTip");
    await client.frames(10);
    expect(client.times("CSRecruit")).toBe(hired);
  });
  // A finger that hires for the mill goes on hiring for no other shop that the other hand opens.
  const other = estate.work(SAWMILL).workers;
  await client.hold("BuildInfoView", "btn_zhaomu", async () => {
    const sawmill = await goTo(SAWMILL);
    await page.evaluate(({ x, y }) => {
      App.stage.touches.begin(9, x, y);
      App.stage.touches.end(9, x, y);
    }, sawmill);
    await page.waitForTimeout(500);
  });
  expect(await client.textOf("BuildInfoView", "title")).toContain("伐木場");
  expect(estate.work(SAWMILL).workers).toBe(other);
  // A player whom a task leads to the mills sees the names of those that can merge, until they have merged.
  await page.evaluate((kind) => findClass("JumpUtils")?.moveToBuild(kind), MILL);
  await expect.poll(millNames).toEqual(["磨坊(Lv2)", "磨坊(Lv2)"]);
  client.cutsAt = "SCMergeBuilding";
  await client.tap("BuildInfoView", "btn_up");
  await expect.poll(() => estate.ofKind(MILL).map(({ level }) => level)).toEqual([3]);
  await expect.poll(() => !!role.session).toBe(true);
  await expect.poll(millNames).toEqual([]);
  // A building that comes with the whole town, as after the connection was lost, can be merged at once.
  const { buildings } = estate;
  const readiness = () => page.evaluate(() => viewOf("BuildInfoView").parts.btn_up.pages.c1.selectedPage);
  const tellTown = () => client.standins.game.answer(role.session as never, "CSGetBuildingList", {});
  await expect.poll(readiness).toBe("later");
  buildings.push({ ...(estate.ofKind(MILL)[0] as Building), id: 999, gx: 2, gy: 101 });
  tellTown();
  await expect.poll(readiness).toBe("possible");
  // A new list of buildings also ends the wait for a merge whose answer was lost.
  await page.evaluate((kind) => {
    Object.assign(App.LayerMgr.mainScene as MainScene, { isHitTestBuild: true });
    viewOf("BuildInfoView").showBuilding(App.BuildUtils.findBuildDataById(kind) as BuildData);
  }, MILL);
  await expect.poll(readiness).toBe("later");
  tellTown();
  await expect.poll(readiness).toBe("possible");
  buildings.pop();
  tellTown();
  await expect.poll(readiness).toBe("later");

  // The player chooses the second hero before the server has answered about the first one.
  await client.standins.game.holdWhile(async () => {
    for (const seat of [0, 1]) {
      await client.tap("BuildInfoView", `weirenList/${seat}`);
      await client.tap("BuildAppointView", "list/0");
      await client.tap("BuildAppointView", "btn_allDown");
      await client.gone("BuildAppointView");
    }
  });
  await expect.poll(() => estate.work(MILL).heroes.length).toBe(2);
  await client.close("BuildInfoView");
});

it("comes back with its tab, in the state that the server has", async () => {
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
  await send("CSBuildBuilding", { baseId: SAWMILL, gx: 2, gy: 101 });
  await expect.poll(() => estate.buildings.length).toBe(count + 1);
  await isUpToDate();
  const [first, second] = estate.ofKind(SAWMILL);
  await send("CSMergeBuilding", { startId: second?.id, targetId: first?.id });
  await expect.poll(() => estate.buildings.length).toBe(count);
  await isUpToDate();

  await open(MainDownIconEnum.BAG);
  await client.shows("BagMainPanel");
  expect(await shown()).toBe(null);
  estate.buildings.splice(estate.buildings.indexOf(first as Building), 1);
  await page.evaluate((kind) => Object.assign(App.BuildUtils, { taskBuildId: kind }), MILL);
  await open(MainDownIconEnum.STORE);
  await isUpToDate();
  // The view goes to the building of a task only once.
  expect(await page.evaluate(() => App.BuildUtils.taskBuildId)).toBe(-1);
});
