import { beforeAll, expect, it } from "vitest";
import type { Role } from "../standin/game/Role";
import { boardOf } from "../standin/game/WantedBoard";
import { warOf } from "../standin/game/War";
import { Client } from "./Client";

let client: Client;
let role: Role;

beforeAll(async () => {
  client = await Client.start();
  role = await client.role();
  role.change({ level: 12 });
  // Nobody else is wanted yet.
  boardOf(role).notices.splice(0);
  role.server.command(role, "wanted 2");
  await client.enter();
  await client.page.evaluate(() => App.BusinessWarData.reqEnter());
});

/** The names of the wanted, from the top. */
const wanted = () =>
  client.page.evaluate(() => {
    const { list_wanted } = viewOf("BusinessWarWantedView").parts;
    return list_wanted.children.map(({ parts }) => parts.txt_name.text);
  });

async function readNotices(): Promise<void> {
  await client.tap("BusinessWarMainView", "btn_tongJi");
  await client.tap("BusinessWarWantedView", "tab1");
  await expect.poll(wanted).toContain(role.name);
}

it("somebody becomes wanted for one letter, although the answer got lost", async () => {
  await readNotices();
  const letters = role.bag.count(3009);
  const publish = async () => {
    await client.tap("BusinessWarWantedView", "btn_publish");
    await client.tap("BusinessWarWantedRank", "list/4/btn_publish");
    await client.doubleTap("BusinessWarWantedNewPreWar", "btn_ok");
  };
  client.cutsAt = "SCPublishWanted";
  await publish();
  // The list is asked for again once the connection is restored.
  await expect.poll(wanted).toContain(boardOf(role).notices.at(-1)?.wanted.name);
  expect([boardOf(role).notices.at(-1)?.publisher, role.bag.count(3009)]).toEqual([role, letters - 1]);
  await client.close("BusinessWarWantedRank");
});

it("a chaser is beaten back", async () => {
  const own = (await wanted()).indexOf(role.name);
  await client.tap("BusinessWarWantedView", `list_wanted/${own}/btn_look`);
  await client.tap("BusinessWarWantedDetails", "list/0/btn_beatBack");
  await client.tap("BusinessWarWantedAppoint", "list/0");
  await client.doubleTap("BusinessWarWantedAppoint", "btn_fight");
  await client.shows("BusinessWarPreWar");
  const chaser = boardOf(role).noticeOn(role)?.chasers[0]?.by;
  expect(warOf(role).match?.rivals.map((rival) => rival.role)).toEqual([chaser]);
  expect(client.times("CSWantedSendGuest")).toBe(1);
});
