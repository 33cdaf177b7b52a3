import { beforeAll, expect, it } from "vitest";
import type { GameServer } from "../standin/game/GameServer";
import { letters, post } from "../standin/game/letters";
import type { Role } from "../standin/game/Role";
import { Client } from "./Client";

const MONEYBAGS = 10001;
const CHEST = 10101;

let client: Client;
let game: GameServer;
let role: Role;

beforeAll(async () => {
  client = await Client.start();
  await client.enter();
  game = client.standins.game;
  role = await client.role();
});

/** The letters that wait and all letters, such as "3/4". */
const count = () =>
  client.page.evaluate(() => {
    const { txt_count } = viewOf("MailMain").parts;
    return /\d+\/\d+/.exec(txt_count.text)?.[0];
  });

it("reads a letter by closing it, and takes the gift of another one once", async () => {
  const before = role.bag.count(MONEYBAGS);
  await client.tap("MainView", "mainTop/btn_mail");
  await expect.poll(count).toBe("4/4");
  await client.tap("MailMain", "list/0");
  await client.tap("MailDetailsPanel", "btn_read");
  await expect.poll(count).toBe("3/4");
  await client.gone("MailDetailsPanel");

  await client.tap("MailMain", "list/0");
  await client.doubleTap("MailDetailsPanel", "btn_get");
  await client.shows("AwardView");
  expect([client.times("CSRece"), role.bag.count(MONEYBAGS) - before]).toEqual([1, 2]);
  await client.tap("AwardView", "titleLoad");
  await client.gone("AwardView");
  await client.tap("MailDetailsPanel", "btn_delete");
  await expect.poll(count).toBe("2/3");
});

it("shows after a lost connection what came meanwhile", async () => {
  for (const session of game.sessions) session.drop();
  post(role, letters.scolding, ["[b]賈不二"]);
  await expect.poll(count).toBe("3/4");
});

it("takes all mail of the tab, and deletes it after asking", async () => {
  const before = role.bag.count(CHEST);
  await client.gone("MailDetailsPanel");
  await client.tap("MailMain", "btn_sys");
  await expect.poll(count).toBe("3/3");
  await client.doubleTap("MailMain", "btn_getAll");
  await client.shows("AwardView");
  expect([client.times("CSAllRece"), role.bag.count(CHEST) - before]).toEqual([1, 1]);
  await client.tap("AwardView", "titleLoad");
  await client.gone("AwardView");
  await client.tap("MailMain", "btn_deleteRead");
  await client.tap("AlertView", "btn_confirm");
  await client.gone("AlertView");
  await expect.poll(count).toBe("0/0");
  await client.tap("MailMain", "btn_closeView");
  await client.gone("MailMain");
});
