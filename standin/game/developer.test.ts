import { readFileSync } from "node:fs";
import { expect, it } from "vitest";
import { pairIn } from "../../src/data/lists";
import { rowsOf } from "../../src/data/rows";
import { CGuest, CIdentityGrade } from "../../src/data/tables";
import { TaskEnum } from "../../src/game/tasks/TaskEnum";
import { DAY_MS } from "../../src/platform/time/units";
import { heroesOf } from "./Heroes";
import { onePlayer } from "./onePlayer";
import { listOf } from "./tasks";

const HERO = 2005;

/** Buttons don't send these orders: they grant items by `gitem`, or open a story. */
const unsent = ["niubi", "testStory", "Hero_Activate", "Bosom_Activate"];

const buttons = readFileSync("src/game/developer/commands.ts", "utf8");
const orders = [...buttons.matchAll(/order: "(.+?)"/g)]
  .map(([, order = ""]) => order)
  .filter((order) => !unsent.includes(order));

it("knows the order of each button of the developer console", async () => {
  const { server, role } = await onePlayer();
  expect(orders.length).toBeGreaterThan(20);
  expect(orders.filter((order) => !server.command(role, `${order} 1 1`))).toEqual([]);
});

it("goes on with a player who has pressed them all without typing anything", async () => {
  const { server, role } = await onePlayer();
  const { level } = role;
  for (const order of orders) server.command(role, `${order} `);
  const counts = [
    ...role.bag.all.map(({ count }) => count),
    ...heroesOf(role).list.map((hero) => hero.makeMoney),
  ];
  expect(counts.filter((count) => !(count > 0))).toEqual([]);
  expect([role.level, listOf(role, TaskEnum.Task_main).length]).toEqual([level, 1]);
});

it("raises nobody above the last grade, and lets a hero come at once whose card is granted", async () => {
  const { server, role } = await onePlayer();
  const [card] = pairIn(CGuest.take(HERO)?.creatItem);
  const cards = role.bag.count(card);
  expect(heroesOf(role).find(HERO)).toBeUndefined();
  server.command(role, `gitem ${card} 1`);
  expect([heroesOf(role).find(HERO)?.dgId, role.bag.count(card)]).toEqual([HERO, cards]);
  server.command(role, "setlevel 30");
  expect(role.level).toBe(rowsOf(CIdentityGrade).length);
});

it("the town's clock can be put forward: what was to happen by then happens", async () => {
  const { server, role } = await onePlayer();
  const begun = server.now();
  const happened = new Promise<void>((done) => {
    server.after(DAY_MS, done);
  });
  server.command(role, "addServerTime 1 0 1");
  await happened;
  expect(server.now()).toBeGreaterThan(begun + DAY_MS);
  server.command(role, "resetServerTime");
  expect(server.now()).toBeLessThan(begun + DAY_MS);
});
