import { beforeAll, expect, it } from "vitest";
import { heroesOf } from "../standin/game/Heroes";
import { reportsOf } from "../standin/game/Houses";
import type { Role } from "../standin/game/Role";
import { Client } from "./Client";

const OFFERS = 5;
const COIN = 1016;

let client: Client;
let role: Role;

beforeAll(async () => {
  client = await Client.start();
  role = await client.role();
  role.change({ level: 13 });
  role.server.command(role, "addheroes");
  await client.enter();
});

const arm = (makeMoney: number) => {
  for (const hero of heroesOf(role).list) hero.makeMoney = makeMoney;
};
/** The floors in view, from top to bottom, once the list rests. */
const floors = () =>
  client.page.evaluate(() => {
    const { list } = viewOf("MoveHouseList").parts.comp_list.parts;
    const rows = list.rowsInView;
    return list.y ? [] : rows.map(({ parts }) => parts.comp_floor.parts.txt_mansionName.text);
  });
const skipFight = async () => {
  await client.shows("BattleMainView");
  await client.tap("BattleMainView", "btn_jump");
};

it("a floor is fought for once by a hasty finger, and the list follows the player upwards", async () => {
  arm(1e7);
  await client.open("MoveHouseMain");
  await client.tap("MoveHouseMain", "btn_buy");
  await expect.poll(async () => (await floors()).at(-1)).toBe("水榭小築1號");
  const coins = role.bag.count(COIN);
  await client.doubleTap("MoveHouseList", `comp_list/list/${OFFERS - 2}/btn_buy`);
  await client.shows("BattleMainView");
  // Whatever closes the fight, its result is shown.
  await client.page.evaluate(() => App.ViewMgr.closePanel("BattleMainView"));
  await client.tap("MoveHouseSussView", "btn_get");
  await client.gone("BattleMainView");
  await expect.poll(async () => (await floors()).at(-1)).toBe("水榭小築3號");
  expect([client.times("CSBuyMansion"), role.mansionId]).toEqual([1, 3]);
  expect(role.bag.count(COIN)).toBeGreaterThan(coins);
});

it("a purchase whose answer gets lost has taken place all the same", async () => {
  client.cutsAt = "SCBuyMansion";
  await client.tap("MoveHouseList", `comp_list/list/${OFFERS - 1}/btn_buy`);
  await expect.poll(() => role.mansionId).toBe(4);
  await client.gone("NetReConnectTip");
  await expect.poll(async () => (await floors()).at(-1)).toBe("水榭小築4號");
});

it("a player who loses stays where he is, and is shown how to grow", async () => {
  arm(1);
  await client.drag("MoveHouseList", "comp_list", 0, 500);
  await client.tap("MoveHouseList", "comp_list/list/0/btn_buy");
  // The fight is so short that it would be over before a slow finger skips it.
  await client.dismiss("ComFailureDialog", "txt_des0");
  await client.gone("BattleMainView");
  expect([role.mansionId, (await floors())[0]]).toEqual([4, "水榭小築9號"]);
  await client.tap("MoveHouseList", "btn_back");
});

it("a player who was driven out reads of it and sees the fight again", async () => {
  role.server.command(role, "mansionId 20");
  role.server.command(role, "raid");
  expect(reportsOf(role)).toHaveLength(1);
  await client.tap("MoveHouseMain", "btn_report");
  await client.tap("MoveHouseReport", "list/0/btn_replay");
  await client.shows("BattleMainView");
  // On a slow connection, the player may have asked for another replay. Its answer comes during this one.
  role.send("SCMansionFightReport", { roundData: reportsOf(role)[0]?.roundData });
  await skipFight();
  await client.gone("BattleMainView");
  await client.shows("MoveHouseReport");
  await client.close("MoveHouseReport");
});

it("the holders of a great house are worshipped once", async () => {
  const coins = role.bag.count(COIN);
  await client.page.evaluate(() => {
    const { sceneMoveHouse } = viewOf("MoveHouseMain").parts.frame.parts;
    sceneMoveHouse.scrollPane.scrollToView(sceneMoveHouse.parts.build_3);
  });
  await client.tap("MoveHouseMain", "frame/sceneMoveHouse/build_3");
  await client.doubleTap("MoveHouseList", "btn_worship");
  await expect.poll(() => role.bag.count(COIN) - coins).toBe(10);
  const isWorshipped = () => client.page.evaluate(() => viewOf("MoveHouseList").parts.img_worshipped.visible);
  await expect.poll(isWorshipped).toBe(true);
  expect(client.times("CSWorshipSb")).toBe(1);
});

it("a player who lives as high as his grade allows reads what opens the next house", async () => {
  role.server.command(role, "mansionId 44");
  await client.tap("MoveHouseList", "btn_back");
  await client.tap("MoveHouseMain", "btn_buy");
  await expect.poll(() => client.textOf("MoveHouseList", "txt_next")).toBe("攬月樓：身份達到15級");
  // A late answer about the great house doesn't change this list.
  role.send("SCWorshipSb");
  await client.frames(10);
  expect(await client.page.evaluate(() => viewOf("MoveHouseList").parts.group_worship.visible)).toBe(false);
});
