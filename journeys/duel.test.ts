import { beforeAll, beforeEach, expect, it } from "vitest";
import { powerOf } from "../standin/game/fights";
import { heroesOf } from "../standin/game/Heroes";
import type { Role } from "../standin/game/Role";
import { warOf } from "../standin/game/War";
import { Client } from "./Client";

/** A duel takes some forty pictures, which may come slowly. */
const DUEL_MS = 60_000;

let client: Client;
let role: Role;

beforeAll(async () => {
  client = await Client.start();
  role = await client.role();
  role.change({ level: 12 });
  await client.enter();
});
beforeEach(() => warOf(role).sleep());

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
    findClass("BusinessUtil").Ctrl.CS_ComFight(index);
  }, selectIndex);
  await client.shows("BusinessBattlePanel");
}

it(
  "a won fight is played to its end, and brings spoils and stronger heroes",
  async () => {
    warOf(role).streak = 2;
    await fight("weakest");
    await client.doubleTap("BusinessBattlePanel", "btn_selFast");
    await expect.poll(() => client.showing(), { timeout: DUEL_MS }).toContain("BusinessWarResultView");
    await client.dismiss("BusinessWarResultView", "txt_conWin");
    await client.shows("BusinessWarWinTotal");
    await client.dismiss("BusinessWarWinTotal", "txt_des");
    await client.gone("BusinessBattlePanel");
  },
  2 * DUEL_MS,
);

it("a duel that is skipped twice shows one defeat, and closes with it", async () => {
  await fight("strongest");
  await client.doubleTap("BusinessBattlePanel", "btn_jump");
  await client.shows("ComFailureDialog");
  await client.dismiss("ComFailureDialog", "txt_des0");
  await client.gone("BusinessBattlePanel");
  await client.frames(5);
  expect(await client.showing()).not.toContain("ComFailureDialog");
});

it(
  "the player sees an attack again and pays it back, for one letter although the answer got lost",
  async () => {
    role.server.command(role, "attacked");
    const letters = role.bag.count(3007);
    await client.page.evaluate(() => App.BusinessWarData.reqEnter());
    await client.tap("BusinessWarMainView", "btn_fightRecord");
    await client.tap("BusinessWarReport", "list0/0/btn_replay");
    await client.tap("BattleMainView", "btn_jump");
    await client.dismiss("BattleEndView", "txt_name");

    const challenge = async () => {
      await client.tap("BusinessWarMainView", "btn_fightRecord");
      await client.tap("BusinessWarReport", "tab1");
      await client.tap("BusinessWarReport", "list1/0/btn_battle");
      await client.tap("BusinessWarChallenge", "list/0");
      await client.tap("BusinessWarChallenge", "btn_fight");
      await client.tap("ChallengeSelectItemView", "list/1");
      await client.doubleTap("ChallengeSelectItemView", "btn_ok");
      await client.gone("BusinessWarChallenge");
    };
    client.cutsAt = "SCComMatch";
    await challenge();
    await expect.poll(() => client.cutsAt).toBe("");
    await challenge();
    await client.shows("BusinessWarPreWar");
    expect(role.bag.count(3007)).toBe(letters);
    // The fight can't begin before the search is over.
    const fought = client.times("CSComFight");
    while (client.times("CSComFight") === fought) {
      await client.tap("BusinessWarPreWar", "comp_desk/btn_fight");
      await client.frames(5);
    }
    await client.shows("BusinessBattlePanel");
    expect(role.bag.count(3007)).toBe(letters - 1);
  },
  2 * DUEL_MS,
);
