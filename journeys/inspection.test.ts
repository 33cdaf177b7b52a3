import { beforeAll, expect, it } from "vitest";
import { priceOf } from "../src/game/inspection/rules";
import { proto } from "../src/net/proto";
import { confidantsOf } from "../standin/game/Confidants";
import { inspectionsOf } from "../standin/game/Inspections";
import type { Role } from "../standin/game/Role";
import { Client } from "./Client";
import { goToHouse } from "./suburb";

const HOUSE = 9;
const WORKSHOP = 3;

let client: Client;
let role: Role;

beforeAll(async () => {
  client = await Client.start();
  role = await client.role();
  role.change({ level: 12, silver: 10_000_000_000_000 });
  for (const id of [3001, 3002]) role.server.command(role, `meet ${id}`);
  await client.enter();
});

/** How often the player has gone round today, and what the next time costs. */
const state = () =>
  client.page.evaluate(() => {
    const { txt_inspect, btn_inspect } = viewOf("InspectionMainView").parts;
    return [txt_inspect.text, btn_inspect.parts.cost.getNeedCount()];
  });

async function listen(): Promise<string> {
  await client.shows("StoryMainView");
  const name = await client.page.evaluate(() => viewOf("StoryMainView").parts.txt_name.text);
  await client.dismiss("StoryMainView", "txt_desc");
  return name;
}

it("goes round once for two taps; the companion speaks, then the gains show", async () => {
  await goToHouse(client, HOUSE);
  await expect.poll(state).toEqual(["0次", priceOf(0, 1)]);
  await client.doubleTap("InspectionMainView", "btn_inspect");
  await client.dismiss("InspectOneResultPanel", "graph_mask");
  expect(["林婉清", "蘇雲袖"]).toContain(await listen());
  await client.shows("AwardView");
  const kinds = await client.page.evaluate(() => viewOf("AwardView").extraParams[0].map(({ type }) => type));
  expect(kinds).toEqual([2, 2, 1]);
  await client.dismiss("AwardView", "list");
  expect([await state(), client.times("CSDonationOperate")]).toEqual([["1次", priceOf(1, 1)], 1]);
  const known = await client.page.evaluate(() =>
    App.BosomUtils.getActBosomAry().map(({ fatePoint }) => fatePoint),
  );
  expect(known.sort()).toEqual(
    confidantsOf(role)
      .list.map(({ fatePoint }) => fatePoint)
      .sort(),
  );
});

it("knows what was paid for although the answer got lost, and goes round ten times", async () => {
  client.cutsAt = "CSDonationOperate";
  await client.tap("InspectionMainView", "btn_inspect");
  await expect.poll(state).toEqual(["2次", priceOf(2, 1)]);
  await client.tap("InspectionMainView", "btn_sel");
  await client.tap("InspectionMainView", "btn_inspect");
  await client.dismiss("InspectAllResultPanel", "graph_mask");
  await listen();
  await client.dismiss("AwardView", "list");
  expect(inspectionsOf(role).today).toBe(12);
});

it("shows the gains to a player who has left before the answer", async () => {
  await client.tap("InspectionMainView", "btn_sel");
  await client.standins.game.holdWhile(async () => {
    await client.tap("InspectionMainView", "btn_inspect");
    await expect.poll(() => client.times("CSDonationOperate")).toBe(4);
    await client.tap("InspectionMainView", "btn_back");
  });
  await client.seeGains();
  await client.open("InspectionMainView");
});

it("raises a place that was visited often enough, which then looks better", async () => {
  role.server.command(role, "inspect 7");
  await client.tap("InspectionMainView", `frame/scene_town/btn_type_${WORKSHOP}`);
  const level = () => client.page.evaluate(() => viewOf("InspectionDetailPanel").parts.txt_skillName.text);
  await expect.poll(level).toBe("匠作精良1");
  await client.doubleTap("InspectionDetailPanel", "btn_up");
  await expect.poll(level).toBe("匠作精良2");
  await client.tap("InspectionDetailPanel", "btn_up");
  await expect.poll(level).toBe("匠作精良3");
  const house = () =>
    client.page.evaluate(() => {
      const { frame } = viewOf("InspectionMainView").parts;
      return frame.parts.scene_town.parts.loader_house_3.url;
    });
  await expect.poll(house).toContain("townHouse_32");
});

it("shows its price even if the server has one more place", async () => {
  const { modules } = inspectionsOf(role);
  modules.push(Object.assign(new proto.donationModuleInfoStruct(), modules[0], { moduleId: 6 }));
  const today = ++inspectionsOf(role).today;
  await client.close("InspectionDetailPanel");
  await client.close("InspectionMainView");
  await client.open("InspectionMainView");
  await expect.poll(state).toEqual([`${today}次`, priceOf(today, 1)]);
});
