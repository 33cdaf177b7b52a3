import { beforeAll, expect, it } from "vitest";
import type { GameServer } from "../standin/game/GameServer";
import { heroesOf } from "../standin/game/Heroes";
import type { Role } from "../standin/game/Role";
import { Client } from "./Client";

const HERO = 5021;
const SKIN = 70701;
const [KNOWLEDGE, STAR_ITEM, BREAK_ITEM, SKIN_ITEM] = [1003, 2201, 2202, 8007];

let client: Client;
let game: GameServer;
let role: Role;
const hero = () => heroesOf(role).find(HERO) ?? expect.fail("the hero is gone");

beforeAll(async () => {
  client = await Client.start();
  await client.enter();
  game = client.standins.game;
  role = await client.role();
  heroesOf(role).grant(HERO);
  await client.shows("ServantGetPanel");
  await client.close("ServantGetPanel");
  role.bag.give([
    [KNOWLEDGE, 4000],
    [STAR_ITEM, 200],
    [BREAK_ITEM, 20],
    [SKIN_ITEM, 60],
  ]);
  await client.open("ServantFosterPanel", [HERO]);
});

const textOf = (name: "txt_level" | "txt_power" | "txt_talent") =>
  client.page.evaluate((field) => viewOf("ServantFosterPanel").parts[field].text, name);

it("levels for as long as the button is held, however late the answers are", async () => {
  game.weather.delayMs = 300;
  await client.hold("ServantFosterPanel", "comp_up", 1900);
  game.weather.delayMs = 0;
  const held = client.times("CSUpgradeDgLv");
  expect(held).toBeGreaterThan(4);
  await expect.poll(() => textOf("txt_level")).toBe(`${1 + held}`);
  await expect.poll(() => textOf("txt_power")).toBe(hero().makeMoney.toLocaleString("en"));
  expect(client.times("CSUpgradeDgLv")).toBe(held);
  // The finger doesn't raise the next hero, to whom the other hand goes on.
  await client.hold("ServantFosterPanel", "comp_up", async () => {
    await client.page.evaluate(() => {
      const { x, y } = viewOf("ServantFosterPanel").parts.btn_next.toStage(10, 10);
      App.stage.touches.begin(9, x, y);
      App.stage.touches.end(9, x, y);
    });
    await client.page.waitForTimeout(800);
  });
  expect(heroesOf(role).list.filter(({ dgLv }) => dgLv > 1)).toEqual([hero()]);
  await client.tap("ServantFosterPanel", "btn_previous");
});

it("breaks through once, however often the player taps, and levels on", async () => {
  heroesOf(role).levelUp(hero(), 25);
  role.send("SCDgUpdate", { doorGuest: hero() });
  await expect.poll(() => textOf("txt_level")).toBe("25");
  await client.tap("ServantFosterPanel", "comp_up");
  await client.doubleTap("ServantBreakPanel", "btn_break");
  await client.gone("ServantBreakPanel");
  expect(client.times("CSBreakthroughDg")).toBe(1);
  await expect.poll(() => hero().needBrush).toBe(2);
  await client.tap("ServantFosterPanel", "comp_up");
  await expect.poll(() => textOf("txt_level")).toBe("26");
});

it("learns a skill once for a double tap, and shows what the server has after a lost connection", async () => {
  await client.doubleTap("ServantFosterPanel", "comp_skills/btn_up");
  await expect.poll(() => textOf("txt_talent")).toBe(`${hero().intell}`);
  expect(client.times("CSUpgradeDgAbLv")).toBe(1);
  for (const session of game.sessions) session.drop();
  heroesOf(role).levelUp(hero(), 1);
  await expect.poll(() => textOf("txt_level")).toBe("27");
});

it("gives a star, and leads from the skill that it opens to where it is learnt", async () => {
  await client.tap("ServantFosterPanel", "btn_talent");
  await client.tap("ServantTalentPanel", "btn_refine");
  await client.shows("ServantEliminationDialog");
  expect(hero().star).toBe(1);
  await client.tap("ServantEliminationDialog", "comp_stars");
  await client.gone("ServantEliminationDialog");
  await client.tap("ServantTalentPanel", "btn_skills");
  await client.tap("ServantTalentPanel", "list_talent/0/btn_up");
  await client.gone("ServantTalentPanel");
  const chosen = await client.page.evaluate(() => {
    const { comp_skills } = viewOf("ServantFosterPanel").parts;
    return comp_skills.parts.list_skill.selectedIndex;
  });
  expect(chosen).toBe(2);
});

it("unlocks a skin and puts it on", async () => {
  await client.tap("ServantFosterPanel", "btn_skin");
  await client.tap("ServantSkinPanel", "list_skin/1");
  await client.doubleTap("ServantSkinPanel", "btn_buy");
  await expect.poll(() => hero().guestFashion.map(({ baseId }) => baseId)).toEqual([SKIN]);
  await client.tap("ServantSkinPanel", "btn_clothing");
  await expect.poll(() => hero().fId).toBe(SKIN);
  await client.tap("ServantSkinPanel", "btn_back");
  await client.gone("ServantSkinPanel");
});

it("tells all that a talent is made of", async () => {
  await client.tap("ServantFosterPanel", "btn_details");
  await client.shows("ServantPropertyDialog");
  const [talent, ...shares] = await client.page.evaluate(() => {
    const { parts } = viewOf("ServantPropertyDialog");
    const titles = parts.list_talent.children.map((row) => row.title);
    return [parts.txt_talent.text, ...titles].map((text) => Number(text.split("+").at(-1)));
  });
  expect(talent).toBe(hero().intell);
  expect(shares.reduce((sum, share) => sum + share, 0)).toBe(talent);
});
