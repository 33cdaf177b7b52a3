import { beforeAll, expect, it } from "vitest";
import { fight, lineUpOf } from "../standin/game/fights";
import type { Role } from "../standin/game/Role";
import { Client } from "./Client";

let client: Client;
let role: Role;

beforeAll(async () => {
  client = await Client.start();
  role = await client.role();
  role.change({ level: 12 });
  await client.enter();
});

/** A fighter that this client's tables don't know yet. */
const strangers = ([first]: ReturnType<typeof lineUpOf>) =>
  first ? [{ ...first, guestId: 9999, monSpeed: 1 }] : [];

/** Plays a fight against the first neighbour, and notes what the screen tells when it ends. */
async function play() {
  const { game } = client.standins;
  const theirs = lineUpOf(game.neighbours[0] as Role);
  const { roundData } = fight(lineUpOf(role), [...strangers(theirs), ...theirs], () => game.random());
  await client.page.evaluate((round) => {
    const war = 1;
    findClass("BattleMgr").playBattle(round, war, true);
  }, roundData);
  await client.shows("BattleMainView");
  await client.page.evaluate(() => {
    const view = App.ViewMgr.getView("BattleMainView") as unknown as Record<string, unknown>;
    view.ends = [];
    view.sendNotification = (name: string, body: unknown) => (view.ends as unknown[]).push([name, body]);
  });
}
const ends = () =>
  client.page.evaluate(() => (App.ViewMgr.getView("BattleMainView") as unknown as { ends: unknown[] }).ends);
const END = ["BATTLE_END", [1, true]];

it("a fight ends by itself, and closes with its result", async () => {
  await play();
  await client.tap("BattleMainView", "btn_speedUp");
  await expect.poll(ends).toEqual([END]);
  await client.open("BattleEndView");
  await client.dismiss("BattleEndView", "txt_name");
  await client.gone("BattleMainView");
});

it("a fight that is skipped twice ends once", async () => {
  await play();
  await client.doubleTap("BattleMainView", "btn_jump");
  await expect.poll(ends).toEqual([END]);
  await client.frames(5);
  expect(await ends()).toEqual([END]);
  await client.close("BattleMainView");
});
