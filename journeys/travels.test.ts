import { beforeAll, expect, it } from "vitest";
import { familiesOf, Gift } from "../standin/game/families";
import type { Role } from "../standin/game/Role";
import { travelsOf } from "../standin/game/Travels";
import { Client } from "./Client";

const [DRINK, BANQUET, CHESTS, TWINS, GIFT] = [4001, 4003, 4004, 5002, 6001];

let client: Client;
let role: Role;

beforeAll(async () => {
  // The map keeps its speed, for a tap has to come while it glides.
  client = await Client.start({ pace: 1 });
  role = await client.role();
  role.change({ level: 5, gold: 1000 });
  await client.enter();
  // Every roll is an ordinary day on the road.
  client.standins.game.random = () => 0.9;
  // A player of another server had the same id, and made ten journeys at a time.
  await client.page.evaluate(() => localStorage.setItem(`${App.roleData.id}travelTen`, "1"));
  await client.open("TravelMainPanel");
});

const canTravel = () => client.page.evaluate(() => viewOf("TravelMainPanel").parts.btn_travel.touchable);
const question = () =>
  client.page.evaluate(() => App.ViewMgr.getView("StoryMainView")?.pages.asks.selectedPage);

/** Reads on until something is asked, or the awards show. */
async function readOn(): Promise<void> {
  const isReading = async () =>
    (await client.showing()).includes("StoryMainView") && (await question()) === "nothing";
  while (await isReading()) {
    await client.page.mouse.click(375, 1180);
    await client.frames(4);
  }
}

/** Reads on, and returns the panels that show, since some events open one of their own. */
async function readPast(): Promise<string[]> {
  await client.page.mouse.click(375, 1180);
  return client.showing();
}

/** Reads all, closes what it brought, and stands before the map again. */
async function toTheEnd(): Promise<void> {
  const goOn = async () => {
    await readOn();
    if ((await client.showing()).includes("AwardView")) await client.dismiss("AwardView", "titleLoad");
    return canTravel();
  };
  await expect.poll(goOn).toBe(true);
}

it("a journey is told at its place, and the next one waits until all was seen", async () => {
  await client.doubleTap("TravelMainPanel", "btn_travel");
  await client.shows("StoryMainView");
  expect([client.times("CSTravel"), await canTravel()]).toEqual([1, false]);
  // The stored choice is reset, because ten journeys at a time aren't open to this player yet.
  expect(await client.page.evaluate(() => localStorage.getItem(`${App.roleData.id}travelTen`))).toBe("0");
  await toTheEnd();
});

it("a player who has left before the answer sees what the journey brought", async () => {
  await client.standins.game.holdWhile(async () => {
    await client.tap("TravelMainPanel", "btn_travel");
    await expect.poll(() => client.times("CSTravel")).toBe(2);
    await client.tap("TravelMainPanel", "btn_back");
  });
  await client.seeGains();
  await client.open("TravelMainPanel");
});

it("adventures that wait are played one after the other, each with its decision", async () => {
  for (const id of [DRINK, CHESTS, GIFT]) travelsOf(role).await(id);
  await client.tap("TravelMainPanel", "btn_back");
  await client.gone("TravelMainPanel");
  await client.open("TravelMainPanel");
  await client.shows("StoryMainView");
  // A connection that is lost while the player reads takes no question away.
  client.standins.game.dropAll();
  await client.shows("NetReConnectTip");
  await client.gone("NetReConnectTip");
  await readOn();
  await client.doubleTap("StoryMainView", "btn_A");
  await expect.poll(() => travelsOf(role).pending.length).toBe(2);
  await readOn();
  await expect.poll(question).toBe("bet");
  await client.tap("StoryMainView", "guessItem1");
  const readToQuestion = async () => {
    await readOn();
    return question();
  };
  await expect.poll(readToQuestion).toBe("guess");
  await client.page.mouse.click(200, 900);
  await expect.poll(readPast).toContain("TravelGiftSelectView");
  await client.tap("TravelGiftSelectView", "btn_gift1");
  await client.doubleTap("TravelGiftSelectView", "btn_select");
  await expect.poll(() => travelsOf(role).pending.length).toBe(0);
  await toTheEnd();
  expect(client.times("CSProcessSpecialEvent")).toBe(4);
});

it("one tap takes the presents of all families, and counts each of them", async () => {
  const waiting = familiesOf(role).filter(({ received }) => received === Gift.waits);
  expect(waiting.length).toBeGreaterThan(1);
  await client.tap("TravelMainPanel", "btn_shijiao");
  await client.doubleTap("TravelShijiaoView", "btn_get");
  const told = () => client.textOf("TravelShijiaoView", "txt_desc");
  await expect.poll(told).toContain(`(${waiting.length}/`);
  await client.close("TravelShijiaoView");
});

it("hasty taps end no tale whose outcome is still on its way", async () => {
  const { weather } = client.standins.game;
  travelsOf(role).await(TWINS);
  // A player who leaves while the map glides still gets what the journey brings, and can tap the map's places again.
  await client.tap("TravelMainPanel", "btn_travel");
  await client.page.waitForFunction(
    () => !(App.ViewMgr.getView("TravelMainPanel") as unknown as { canClickStatus: boolean }).canClickStatus,
  );
  await client.tap("TravelMainPanel", "btn_back");
  await client.seeGains();
  await client.open("TravelMainPanel");
  await client.shows("StoryMainView");
  weather.delayMs = 1500;
  await expect.poll(readPast).toContain("TravelBuffView");
  weather.delayMs = 0;
  await client.dismiss("TravelBuffView", "txt_desc");
  await toTheEnd();
  await client.tap("TravelMainPanel", "frame/scene_travel/comp_map/build_7");
  await client.shows("TravelGirlsView");
  await client.close("TravelGirlsView");
});

it("a decision that got lost with the connection doesn't keep the player", async () => {
  travelsOf(role).await(BANQUET);
  await client.tap("TravelMainPanel", "btn_back");
  await client.gone("TravelMainPanel");
  await client.open("TravelMainPanel");
  await client.shows("StoryMainView");
  await expect.poll(readPast).toContain("TravelGuizuSelectView");
  client.cutsAt = "CSProcessSpecialEvent";
  await client.tap("TravelGuizuSelectView", "item1");
  await expect.poll(() => client.cutsAt).toBe("");
  await client.gone("NetReConnectTip");
  await client.dismiss("TravelGuizuSelectView", "guizuSel0");
  await toTheEnd();
  expect(travelsOf(role).pending).toEqual([]);
});

it("a refusal without any other news doesn't keep the player either", async () => {
  travelsOf(role).await(DRINK);
  await client.tap("TravelMainPanel", "btn_back");
  await client.gone("TravelMainPanel");
  await client.open("TravelMainPanel");
  await client.shows("StoryMainView");
  await readOn();
  travelsOf(role).pending.pop();
  await client.tap("StoryMainView", "btn_A");
  await toTheEnd();
});
