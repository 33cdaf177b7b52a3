import { beforeAll, expect, it } from "vitest";
import type { ViewName } from "../src/core/view/ViewMgr";
import type { PassMainView } from "../src/game/chapters/PassMainView";
import type { Component } from "../src/platform/kit/Component";
import { EsystemType } from "../src/ui/open/EsystemType";
import { setBadge } from "../standin/game/badges";
import { type Chapters, chaptersOf } from "../standin/game/Chapters";
import { heroesOf } from "../standin/game/Heroes";
import type { Role } from "../standin/game/Role";
import { Client } from "./Client";

const [ENEMY, QUESTION, BOX] = [0, 0.6, 0.9];
/** Events on the road. */
const [TEA, BOOKS] = [1, 7];
const DRUM = 3013;

let client: Client;
let role: Role;
let chapters: Chapters;

/** Decides what the next trades meet. */
function meet(roll: number): void {
  client.standins.game.random = () => roll;
}

/** Whether a button takes taps: the carriage may still be on its way, or the fight about to begin. */
const isReady = (panel: ViewName, button: string) =>
  client.page.evaluate(
    ([name, child]) => {
      const view = App.ViewMgr.getView(name) as { parts: Record<string, { enabled: boolean }> } | null;
      return !!view?.parts[child]?.enabled;
    },
    [panel, button] as const,
  );

beforeAll(async () => {
  client = await Client.start();
  role = await client.role();
  role.level = 8;
  role.silver = 1e6;
  chapters = chaptersOf(role);
  await client.enter();
  await client.tap("MainDownIconView", "btn_guanka");
  await client.shows("PassMainView");
  // Turns automatic trading off.
  await client.tap("PassMainView", "btn_auto");
});

it("trades once for a double tap, and beats the enemy in the way", async () => {
  meet(ENEMY);
  await client.doubleTap("PassMainView", "btn_trade");
  await expect.poll(() => chapters.record.enemy_animation_end).toBe(1);
  expect([client.times("CSExplore"), chapters.record.nodeId]).toEqual([1, 2]);
  while (chapters.record.enemy_hit_point > 0) {
    const blows = client.times("CSAttackEnemy");
    await client.tap("PassMainView", "btn_bossSpine/btn_touch");
    await expect.poll(() => client.times("CSAttackEnemy")).toBe(blows + 1);
  }
  meet(BOX);
  await client.tap("PassMainView", "btn_trade");
  await expect.poll(() => chapters.record.nodeId).toBe(3);
});

it("counts on a hero who joins between two trades", async () => {
  await expect.poll(() => isReady("PassMainView", "btn_trade")).toBe(true);
  const power = () => client.textOf("PassMainView", "txt_money");
  const before = await power();
  client.standins.game.command(role, "addhero 2005");
  await client.shows("ServantGetPanel");
  await client.close("ServantGetPanel");
  await expect.poll(power).not.toBe(before);
});

it("answers somebody who asks a question on the road, and sees the outcome", async () => {
  client.standins.game.command(role, "stageto 1 2");
  meet(QUESTION);
  await expect.poll(() => isReady("PassMainView", "btn_trade")).toBe(true);
  await client.tap("PassMainView", "btn_trade");
  await client.doubleTap("PassEvnetOptionPanel", "btn_handle_0");
  await client.shows("PassEvnetNormalPanel");
  expect([client.times("CSProcessPendingEvent"), chapters.events.length]).toEqual([1, 0]);
  await client.tap("PassEvnetNormalPanel", "txt_des");
  await client.gone("PassEvnetNormalPanel");
});

it("sends the best people to an event that asks for them, and settles all others at once", async () => {
  for (const id of [BOOKS, TEA, TEA]) chapters.events.push({ id, timeStamp: 0 });
  await client.tap("PassMainView", "btn_event");
  await client.tap("PassEventPanel", "list_show/0/btn_handle");
  await client.tap("PassEvnetAppointPanel", "list_appoint/0");
  await client.tap("PassAppointPanel", "btn_oneKey");
  await client.tap("PassAppointPanel", "btn_appoint");
  await client.tap("PassEvnetAppointPanel", "btn_sure");
  await expect.poll(() => chapters.events.length).toBe(2);
  await client.dismiss("PassEvnetNormalPanel", "txt_des");
  await client.doubleTap("PassEventPanel", "btn_oneKey");
  await client.seeGains();
  expect([client.times("CSProcessAllEvent"), chapters.events.length]).toEqual([1, 0]);
  await client.close("PassEventPanel");
});

it("shows the enemy in the way though the answer was lost", async () => {
  meet(ENEMY);
  await expect.poll(() => isReady("PassMainView", "btn_trade")).toBe(true);
  client.cutsAt = "SCExplore";
  await client.tap("PassMainView", "btn_trade");
  await expect.poll(() => chapters.record.enemy_animation_end).toBe(1);
  while (chapters.record.enemy_hit_point > 0) {
    const blows = client.times("CSAttackEnemy");
    await client.tap("PassMainView", "btn_bossSpine/btn_touch");
    await expect.poll(() => client.times("CSAttackEnemy")).toBe(blows + 1);
  }
  // The next enemy looks like the last one, who is just flying off.
  client.standins.game.command(role, `enemy ${chapters.record.enemy_id}`);
  await client.tap("PassMainView", "btn_bossSpine/btn_touch");
}, 30_000);

it("goes on by itself past all enemies, up to the boss", async () => {
  client.standins.game.command(role, "stageto 1 5");
  meet(ENEMY);
  await client.tap("PassMainView", "btn_trade");
  await expect.poll(() => chapters.record.enemy_animation_end).toBe(1);
  await client.tap("PassMainView", "btn_auto");
  await expect.poll(() => chapters.record.sectionId).toBe(6);
  await expect.poll(() => chapters.record.enemy_animation_end).toBe(1);
}, 60_000);

it("beats the boss with one hero after the other, and goes on to the next chapter", async () => {
  const spent = heroesOf(role).list.map(({ dgId }) => dgId);
  Object.assign(chapters.record, { dgId: spent, dgCount: spent.map(() => 9) });
  role.send("SCStageMsg", chapters.record);
  await client.tap("PassMainView", "btn_bargain");
  await client.doubleTap("PassBargainPanel", "btn_reset");
  await expect.poll(() => chapters.record.dgId).toEqual([]);
  await expect.poll(() => isReady("PassBargainPanel", "btn_battle")).toBe(true);
  role.bag.give([[DRUM, 1]]);
  await client.tap("PassBargainPanel", "btn_inspire1");
  await expect.poll(() => chapters.record.itemNumberOfCuts).toBe(1);
  await client.tap("PassBargainPanel", "list_hero/1");
  const picked = await client.page.evaluate(() => App.PassUtil.Model.selBattleId);
  await expect.poll(() => isReady("PassBargainPanel", "btn_battle")).toBe(true);
  await client.tap("PassBargainPanel", "btn_battle");
  await expect.poll(() => chapters.record.dgId[0]).toBe(picked);
  while (chapters.record.chapterId === 1) {
    const blows = client.times("CSAttackEnemy");
    await expect.poll(() => isReady("PassBargainPanel", "btn_battle")).toBe(true);
    await client.doubleTap("PassBargainPanel", "btn_battle");
    await expect.poll(() => client.times("CSAttackEnemy")).toBe(blows + 1);
  }
  await client.shows("PassVictoryPanel");
  await client.close("PassVictoryPanel");
  await client.gone("PassBargainPanel");
}, 60_000);

it("a run goes on while the player looks elsewhere, and is summed up afterwards", async () => {
  meet(BOX);
  await client.tap("PassMainView", "btn_oneKey");
  await client.tap("PassOneKeyTracePanel", "btn_start");
  await client.gone("PassOneKeyTracePanel");
  await client.tap("MainDownIconView", "btn_build");
  await client.gone("PassMainView");
  const { nodeId } = chapters.record;
  await expect.poll(() => chapters.record.nodeId).toBeGreaterThan(nodeId + 1);
  role.silver = 0;
  role.change({ silver: 0 });
  const runs = () => client.page.evaluate(() => App.PassUtil.Model.oenkeyTrace);
  await expect.poll(runs).toBe(false);
  await client.tap("MainDownIconView", "btn_guanka");
  await client.shows("PassOneKeyResultPanel");
}, 60_000);

it("a badge tells which carriage is new until the player has looked at it", async () => {
  await client.close("PassOneKeyResultPanel");
  setBadge(role, EsystemType.Pass_Open, true, [2]);
  chapters.record.unlockImageArrage.push(2);
  role.send("SCSendNewUnlock", { imageId: 2 });
  await client.tap("PassMainView", "btn_traffic");
  await client.shows("PassTrafficPanel");
  const badges = () =>
    client.page.evaluate(() =>
      viewOf("PassTrafficPanel").parts.list_show.children.map(
        (row) => !!(row as Component).getChild("redPoint")?.visible,
      ),
    );
  await expect.poll(badges).toContain(true);
  await client.tap("PassTrafficPanel", `list_show/${(await badges()).indexOf(true)}`);
  await expect.poll(badges).not.toContain(true);
  await client.tap("PassTrafficPanel", "btn_use");
  await expect.poll(() => chapters.record.imageId).toBe(2);
  await client.close("PassTrafficPanel");
});

it("at the end of the road, a text stands in place of the buttons", async () => {
  client.standins.game.command(role, "stageto 10 6");
  client.standins.game.command(role, "stageto end");
  const page = () =>
    client.page.evaluate(() => {
      const road = App.ViewMgr.viewClzObj("PassMainView") as PassMainView;
      return road.pages.c1.selectedPage;
    });
  await expect.poll(page).toBe("end");
});
