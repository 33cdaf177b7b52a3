import { beforeAll, expect, it } from "vitest";
import { marketOf } from "../standin/game/Market";
import type { Role } from "../standin/game/Role";
import { Client } from "./Client";
import { goToHouse } from "./suburb";

const MARKET = 3;
const CONTRACT = 3011;

let client: Client;
let role: Role;

beforeAll(async () => {
  client = await Client.start();
  role = await client.role();
  role.change({ level: 13 });
  await client.enter();
});

/** What the strip below the seats tells. */
const lastNews = () =>
  client.page.evaluate(() => viewOf("MarketDetailView").parts.comp_news.parts.title.text);
const own = () => marketOf(role).of(role)[0];

it("a hasty finger founds one project, and the way leads to its seats", async () => {
  const contracts = role.bag.count(CONTRACT);
  await goToHouse(client, MARKET);
  await client.tap("MarketMainView", "btn_contract");
  await client.tap("MarketContractView", "list/1");
  await client.tap("MarketContractView", "btn_contract");
  await client.tap("MarketSignView", "sliderComp/btn_left");
  await client.doubleTap("MarketSignView", "btn_use");
  await client.tap("MarketContractSucceed", "btn_go");
  await client.shows("MarketDetailView");
  expect([contracts - role.bag.count(CONTRACT), client.times("CSContractProject")]).toEqual([7, 1]);
  expect(own()?.row.id).toBe(2);
});

it("what a project has brought is told, even if the connection breaks when it ends", async () => {
  client.cutsAt = "SCProjectFinish";
  role.server.command(role, "projectend");
  await client.shows("MarketProjectWin");
  await client.close("MarketProjectWin");
  await client.close("MarketDetailView");
  await client.close("MarketContractView");
});

it("a free seat is taken, even if the answer gets lost", async () => {
  await client.tap("MarketMainView", "btn_join");
  const free = marketOf(role).all.findIndex(({ isFull }) => !isFull);
  const seat = marketOf(role).all[free]?.nextSeat ?? 0;
  await client.tap("MarketProjectView", `list/${free}`);
  client.cutsAt = "SCChallenge";
  await client.tap("MarketDetailView", `list/${seat - 2}`);
  await expect.poll(() => own()?.seatOf(role)).toBe(seat);
  await client.gone("NetReConnectTip");
  await expect.poll(lastNews).toContain(role.name);
});

it("a player who loses a seat can go and challenge for it again", async () => {
  while (own()) role.server.command(role, "rival 1");
  await client.tap("MarketProjectFail", "btn_go");
  await client.gone("MarketProjectFail");
  await client.shows("MarketDetailView");
});

it("what happened elsewhere waits for the player in the hall, one thing at a time", async () => {
  for (const panel of ["MarketDetailView", "MarketProjectView"] as const) await client.close(panel);
  const leave = () => client.dismiss("MarketMainView", "btn_back");
  await leave();
  const sitDown = () => {
    const project = marketOf(role).all.find(({ isFull }) => !isFull);
    project?.sit(role, project.nextSeat, role.server.now());
  };
  sitDown();
  while (own()) role.server.command(role, "rival 1");
  sitDown();
  role.server.command(role, "projectend");
  for (const notice of ["MarketProjectFail", "MarketProjectWin"] as const) {
    await goToHouse(client, MARKET);
    await client.shows(notice);
    expect((await client.showing()).filter((panel) => panel.startsWith("MarketProject"))).toEqual([notice]);
    await client.close(notice);
    await leave();
  }
});
