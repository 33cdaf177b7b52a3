import { beforeAll, expect, it } from "vitest";
import { DAY_MS } from "../src/platform/time/units";
import { powerOf } from "../standin/game/fights";
import { heroesOf } from "../standin/game/Heroes";
import type { Role } from "../standin/game/Role";
import { TAX_DEED, taxOfficeOf } from "../standin/game/TaxOffice";
import { warOf } from "../standin/game/War";
import { Client } from "./Client";
import { goToHouse } from "./suburb";

const WAR_HOUSE = 6;
const GOLD_DUST = 10007;

let client: Client;
let role: Role;

beforeAll(async () => {
  client = await Client.start();
  role = await client.role();
  role.change({ level: 12, silver: 10_000_000 });
  for (const id of ["2005", "2008"]) role.server.command(role, `addhero ${id}`);
  await client.enter();
});

const appointment = () =>
  client.page.evaluate(() => {
    const { txt_power, btn_times } = viewOf("BusinessWarAppoint").parts;
    return [txt_power.text, btn_times.title];
  });
const inspiration = () =>
  client.page.evaluate(() => {
    const { comp_desk } = viewOf("BusinessWarPreWar").parts;
    return comp_desk.parts.txt_count.text;
  });

/** Opens the choice of heroes and taps the cards at these places; the strongest heroes come first. */
async function choose(...cards: number[]): Promise<void> {
  await client.tap("BusinessWarMainView", "btn_fight");
  for (const card of cards) await client.tap("BusinessWarAppoint", `list/${card}`);
}

it("the house outside the town leads to war, where heroes are chosen", async () => {
  await goToHouse(client, WAR_HOUSE);
  await choose(0, 1);
  await client.tap("BusinessWarAppoint", "btn_times");
  const powers = heroesOf(role).list.map(({ makeMoney }) => makeMoney);
  const [best = 0, second = 0] = powers.sort((a, b) => b - a);
  await expect.poll(appointment).toEqual([`陣容總戰力：${best + second}`, "使用次數×3"]);
});

it("finds rivals and a fight again whose answers got lost", async () => {
  client.cutsAt = "SCComMatch";
  await client.tap("BusinessWarAppoint", "btn_fight");
  await expect.poll(() => warOf(role).match?.uses).toBe(3);
  const found = warOf(role).match;
  await client.gone("BusinessWarAppoint");
  await choose(0, 1);
  await client.tap("BusinessWarAppoint", "btn_times");
  await client.tap("BusinessWarAppoint", "btn_fight");
  await client.shows("BusinessWarPreWar");
  expect(warOf(role).match).toBe(found);

  await client.doubleTap("BusinessWarPreWar", "comp_desk/btn_inspire");
  await expect.poll(inspiration).toBe("x1");
  expect(client.times("CSBattleInspire")).toBe(1);
  // However often the player changes his mind, the price is that of what he has chosen last.
  const price = () =>
    client.page.evaluate(() => {
      const { btn_inspire } = viewOf("BusinessWarPreWar").parts.comp_desk.parts;
      return btn_inspire.parts.cost.needCount;
    });
  await client.standins.game.holdWhile(async () => {
    for (let taps = 0; taps < 3; taps++) await client.tap("BusinessWarPreWar", "comp_desk/btn_jl10");
  });
  await client.frames(5);
  await expect.poll(price).toBe(warOf(role).priceOf(10));

  const powers = found?.rivals.map(({ lineUp }) => powerOf(lineUp)) ?? [];
  const weakest = powers.indexOf(Math.min(...powers));
  await client.tap("BusinessWarPreWar", `comp_desk/list_player/${weakest}`);
  client.cutsAt = "SCComFight";
  // The fight can't begin before the search is over.
  while (!client.times("CSComFight")) {
    await client.tap("BusinessWarPreWar", "comp_desk/btn_fight");
    await client.frames(5);
  }
  await client.shows("BusinessBattlePanel");
  await client.tap("BusinessBattlePanel", "btn_jump");
  await client.dismiss("BusinessWarResultView", "txt_conWin");
  await client.shows("BusinessWarMainView");
  expect([warOf(role).streak, warOf(role).heroes.map(({ leftTimes }) => leftTimes)]).toEqual([1, [0, 0]]);
});

it("the tax office pays what has gathered, and grows once for a hasty finger", async () => {
  role.bag.give([[TAX_DEED, 60 - role.bag.count(TAX_DEED)]]);
  taxOfficeOf(role).lastDrawTime -= DAY_MS;
  const before = role.bag.count(GOLD_DUST);
  await client.tap("BusinessWarMainView", "btn_taxOffice");
  await client.tap("BusinessWarTaxView", "btn_step");
  await expect.poll(() => role.bag.count(GOLD_DUST)).toBeGreaterThan(before);
  await client.doubleTap("BusinessWarTaxView", "btn_upgrade");
  const level = () => client.page.evaluate(() => viewOf("BusinessWarTaxView").parts.txt_lv.text);
  await expect.poll(level).toBe("2級");
  await client.dismiss("BusinessWarTaxWinResult", "txt_lv");
  expect(role.bag.count(TAX_DEED)).toBe(40);
  await client.tap("BusinessWarTaxView", "btn_upgrade");
  await client.dismiss("BusinessWarTaxWinResult", "txt_lv");
  expect([await level(), role.bag.count(TAX_DEED)]).toEqual(["3級", 0]);
  await client.close("BusinessWarTaxView");
  await client.gone("BusinessWarTaxView");
});

it("a hero who has fought three times rests", async () => {
  await choose();
  const rest = () =>
    client.page.evaluate(() => {
      const { list } = viewOf("BusinessWarAppoint").parts;
      return list.children.at(-1)?.parts.txt_note.text;
    });
  await expect.poll(rest).toMatch(/^00:[23]\d:\d\d$/);
});
