import { beforeAll, expect, it } from "vitest";
import type { EmpireOrderpanel } from "../src/game/seasonPass/EmpireOrderpanel";
import type { Role } from "../standin/game/Role";
import { Client, MOMENT } from "./Client";

const [POINTS, COIN] = [1031, 1032];
/** The index of its tab. */
const PASS = 1;
const HUB = "LimitRewardMainView";
const PAGE = "comp_content/EmpireOrderpanel";
/** The list hides the lower half of a person. */
const LEGS = -145;

let client: Client;
let role: Role;
let isLast = false;

beforeAll(async () => {
  client = await Client.start({
    height: 1624,
    watch({ name, message }) {
      if (isLast && name === "SCSecretVolumeData") Object.assign(message, { end_time: MOMENT });
    },
  });
  role = await client.role();
  role.level = 12;
  role.bag.give([[POINTS, 120]]);
  await client.enter();
  await client.open(HUB, [PASS]);
});

/** The level, and the states of the first row's gains; empty until rows fill the list. */
const shown = () =>
  client.page.evaluate(() => {
    const { comp_content } = viewOf("LimitRewardMainView").parts;
    const { parts } = comp_content.children[0] as unknown as EmpireOrderpanel;
    if (parts.list.rowsInView.length < 7) return [];
    const row = parts.list.rowAt(0);
    const slots = row ? [row.parts.item_0, row.parts.item_1, row.parts.item_2] : [];
    return [
      parts.comp_level.parts.txt_level.text,
      ...slots.map((slot) => slot.getController("state")?.selectedPage),
    ];
  });

it("gives what a level holds once", async () => {
  await expect.poll(shown).toEqual(["2", "ready", "waits", "waits"]);
  await client.doubleTap(HUB, `${PAGE}/list/0/item_0`);
  await client.seeGains();
  expect([client.times("CSGetSvReward"), role.bag.count(COIN)]).toEqual([1, 10]);
  expect(await shown()).toEqual(["2", "had", "waits", "waits"]);
});

it("brings levels at once when it is bought, and gives the other gifts even if the answer gets lost", async () => {
  await client.tap(HUB, `${PAGE}/btn_open`);
  await client.tap("EmpireOpenOrderPanel", "btn_buy");
  await client.seeGains();
  await client.tap("EmpireOpenOrderPanel", "btn_back");
  await client.gone("EmpireOpenOrderPanel");
  await expect.poll(shown).toEqual(["8", "had", "ready", "ready"]);
  client.cutsAt = "SCGetSvReward";
  await client.tap(HUB, `${PAGE}/list/0/item_1`);
  await expect.poll(shown).toEqual(["8", "had", "had", "ready"]);
  expect(role.bag.count(COIN)).toBe(40);
});

it("tells more about the hero who waits at the next level", async () => {
  await client.tap(HUB, `${PAGE}/comp_figure`, LEGS);
  await client.shows("ServantIntroPanel");
  await client.close("ServantIntroPanel");
});

it("leads to where a task is done", async () => {
  await client.tap(HUB, `${PAGE}/btn_exp`);
  await client.tap("EmpireExpGetPanel", "list/2/btn_go");
  await client.gone("EmpireExpGetPanel");
  await client.gone(HUB);
  await client.page.waitForFunction(() => App.LayerMgr.mainScene?.visible);
});

it("asks once for what follows the last season", async () => {
  isLast = true;
  client.asked.length = 0;
  await client.open(HUB, [PASS]);
  const asked = () => client.times("CSSecretVolumeData");
  await expect.poll(asked).toBe(2);
  await client.page.waitForTimeout(2000);
  expect(asked()).toBe(2);
});
