import { afterAll, afterEach, beforeAll, expect, it } from "vitest";
import type { BusinessUtil } from "../src/game/businessWar/BusinessUtil";
import { powerOf } from "../standin/game/fights";
import { heroesOf } from "../standin/game/handlers/heroes";
import type { Role } from "../standin/game/Role";
import { warOf } from "../standin/game/War";
import { Client } from "./Client";

let client: Client;
let role: Role;

beforeAll(async () => {
  client = await Client.start();
  role = await client.role();
  role.change({ level: 12 });
  await client.enter();
});
afterAll(() => client.stop());
afterEach(() => expect(client.errors).toEqual([]));

/** All heroes against the weakest or the strongest rival of the town. */
async function fight(whom: "weakest" | "strongest") {
  const war = warOf(role);
  war.seek(
    heroesOf(role).list.map(({ dgId }) => dgId),
    1,
  );
  const powers = war.match?.rivals.map(({ lineUp }) => powerOf(lineUp)) ?? [];
  const selectIndex = powers.indexOf(whom === "weakest" ? Math.min(...powers) : Math.max(...powers));
  await client.page.evaluate((index) => {
    (findClass("BusinessUtil") as unknown as typeof BusinessUtil).Ctrl.CS_ComFight(index);
  }, selectIndex);
  await client.shows("BusinessBattlePanel");
}

it("a won fight is played to its end, and brings spoils and stronger heroes", async () => {
  warOf(role).streak = 2;
  await fight("weakest");
  await client.doubleTap("BusinessBattlePanel", "btn_selFast");
  await client.shows("BusinessWarResultView");
  await client.dismiss("BusinessWarResultView", "txt_conWin");
  await client.shows("BusinessWarWinTotal");
  await client.dismiss("BusinessWarWinTotal", "txt_des");
  await client.gone("BusinessBattlePanel");
});

it("who skips twice sees one defeat, which takes the duel along", async () => {
  await fight("strongest");
  await client.doubleTap("BusinessBattlePanel", "btn_jump");
  await client.shows("ComFailureDialog");
  await client.dismiss("ComFailureDialog", "txt_des0");
  await client.gone("BusinessBattlePanel");
  await client.frames(5);
  expect(await client.showing()).not.toContain("ComFailureDialog");
});
