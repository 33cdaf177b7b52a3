import { readFileSync } from "node:fs";
import { expect, it } from "vitest";
import { DAY_MS } from "./days";
import { onePlayer } from "./onePlayer";

/** Buttons that grant items or tell a story by themselves. */
const unsent = ["niubi", "testStory", "Hero_Activate", "Bosom_Activate"];

it("knows the order of each button of the developer console", async () => {
  const { server, role } = await onePlayer();
  const buttons = readFileSync("src/game/developer/commands.ts", "utf8");
  const orders = [...buttons.matchAll(/order: "(.+?)"/g)].map(([, order = ""]) => order);
  const sent = orders.filter((order) => !unsent.includes(order));
  expect(sent.length).toBeGreaterThan(20);
  expect(sent.filter((order) => !server.command(role, `${order} 1 1`))).toEqual([]);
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
