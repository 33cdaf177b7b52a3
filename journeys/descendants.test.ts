import { beforeAll, expect, it } from "vitest";
import { descendantsOf } from "../standin/game/Descendants";
import type { Role } from "../standin/game/Role";
import { Client } from "./Client";

let client: Client;
let role: Role;

beforeAll(async () => {
  client = await Client.start();
  role = await client.role();
  role.change({ level: 10, silver: 100_000_000 });
  role.server.command(role, "meet 3001");
  role.server.command(role, "gpupil 1");
  await client.enter();
});

const seat = () => descendantsOf(role).list[0];
/** Progress as the player sees it, and what the button offers. */
const shown = () =>
  client.page.evaluate(() => {
    const { comp_growth, btn_go, btn_peiyang } = viewOf("PupilMainView").parts;
    return `${comp_growth.parts.pro_train.value} ${btn_go.visible ? btn_go.title : btn_peiyang.title}`;
  });

it("twins go to school together, each with a name", async () => {
  await client.open("PupilMainView");
  await expect.poll(shown).toBe("0 起名");
  await client.tap("PupilMainView", "btn_go");
  await client.tap("PupilGiveName", "btnItem2");
  await client.doubleTap("PupilGiveName", "btn_select");
  await client.gone("PupilGiveName");
  await expect.poll(shown).toBe("0 授業");
  expect([
    client.times("CSNameGiving"),
    seat()?.eduLv,
    seat()?.pupils?.every(({ noName }) => noName),
  ]).toEqual([1, 2, true]);
});

it("a lesson whose answer got lost shows all the same", async () => {
  client.cutsAt = "CSEducation";
  await client.tap("PupilMainView", "btn_peiyang");
  await expect.poll(shown).toBe("100 授業");
  await client.gone("NetReConnectTip");
  await client.tap("PupilMainView", "btn_peiyang");
  await expect.poll(shown).toBe("200 授業");
});

it("lessons follow each other until the player looks away, even if the connection breaks", async () => {
  await client.tap("PupilMainView", "oneKey");
  client.cutsAt = "SCEducation";
  await client.tap("PupilMainView", "btn_peiyang");
  await expect.poll(() => seat()?.progruess).toBeGreaterThan(500);
  await client.tap("PupilMainView", "list/1");
  await client.frames(20);
  const { progruess } = seat() ?? {};
  await client.frames(20);
  expect(seat()?.progruess).toBe(progruess);
});

it("twins come of age one after the other", async () => {
  role.server.command(role, "addPupilEducationMultiple 100");
  await client.tap("PupilMainView", "list/0");
  await expect.poll(shown).toBe("10000 出師");
  const names = (seat()?.pupils ?? []).map(({ pupilName }) => pupilName);
  await client.tap("PupilMainView", "btn_go");
  for (const pupilName of names) {
    await client.shows("PupilAdultView");
    const name = () =>
      client.page.evaluate(() => {
        const view = viewOf("PupilAdultView");
        return view?.parts.comp_scroll.parts.txt_name.text;
      });
    await expect.poll(name).toBe(pupilName);
    // The first tap completes the story, the next one turns the page.
    await client.doubleTap("PupilAdultView", "avator");
    await client.page.waitForFunction(() => viewOf("PupilAdultView").isCanClose);
    await client.tap("PupilAdultView", "btn_ok");
  }
  await client.gone("PupilAdultView");
  expect([descendantsOf(role).grown.length, await shown()]).toEqual([2, "0 前往出遊"]);
});
