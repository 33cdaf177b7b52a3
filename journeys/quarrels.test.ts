import { afterAll, afterEach, beforeAll, expect, it } from "vitest";
import type { MarketFamousRank } from "../src/game/market/MarketFamousRank";
import type { MarketUtil } from "../src/game/market/MarketUtil";
import { NetMsg } from "../src/net/NetMsg";
import { marketOf, type Project, traderOf } from "../standin/game/Market";
import type { Role } from "../standin/game/Role";
import { Client } from "./Client";

let client: Client;
let role: Role;

beforeAll(async () => {
  client = await Client.start();
  role = await client.role();
  role.change({ level: 20 });
  role.server.command(role, "experience 5 90000");
  await client.enter();
});
afterAll(() => client.stop());
afterEach(() => expect(client.errors).toEqual([]));

const STAGE = "comp_talkers/comp_left";

/** Two taps want the seat after the founder's, in a project of neighbours. */
async function quarrel(): Promise<Project> {
  const project = marketOf(role).all.find(
    ({ nextSeat, founder }) => nextSeat > 2 && founder !== role,
  ) as Project;
  await client.page.evaluate((id) => {
    const { Ctrl } = findClass("MarketUtil") as unknown as typeof MarketUtil;
    Ctrl.CS_Challenge(id, 2);
    Ctrl.CS_Challenge(id, 2);
  }, project.id);
  await client.shows("MarketBattleView");
  await client.page.waitForFunction(
    () => (findClass("MarketUtil") as unknown as typeof MarketUtil).Model.talkComArr.length > 0,
  );
  return project;
}

it("whoever is talked down hears it once, and the duel is over", async () => {
  role.server.random = () => 0.99;
  const project = await quarrel();
  await client.doubleTap("MarketBattleView", STAGE);
  await client.tap("MarketBattleView", STAGE);
  await client.shows("MarketBattleFailView");
  await client.close("MarketBattleFailView");
  await client.gone("MarketBattleView");
  expect([client.times("CSChallenge"), project.seatOf(role)]).toEqual([1, 0]);
});

it("whoever has the last word has the seat, and sees it", async () => {
  traderOf(role).restsUntil = 0;
  role.server.random = () => 0;
  const project = await quarrel();
  await client.tap("MarketBattleView", STAGE);
  await client.tap("MarketBattleView", STAGE);
  await client.gone("MarketBattleView");
  expect(project.seatOf(role)).toBe(2);
});

it("each trade has its board and last week's best merchant, who is thanked once", async () => {
  const shown = () =>
    client.page.evaluate(() => {
      const { parts } = App.ViewMgr.getView("MarketFamousRank") as MarketFamousRank;
      return [parts.txt_board.text, parts.txt_rank.text];
    });
  await client.open("MarketFamousRank");
  await client.tap("MarketFamousRank", "btn_left");
  await expect.poll(shown).toEqual(["軍事榜", "我的排名：1"]);
  await client.doubleTap("MarketFamousRank", "frame/comp_stand/btn_like");
  await client.tap("MarketFamousRank", "btn_right");
  await expect.poll(shown).toEqual(["仕途榜", "未上榜"]);
  expect(client.times("CSlikeLastWeek")).toBe(1);
  await client.close("MarketFamousRank");
});

it("whoever wanted a seat is reported, and others are found by their number", async () => {
  const market = marketOf(role);
  const project = market.of(role)[0] as Project;
  role.server.random = () => 0.99;
  market.challenge(project, market.guestFor(project), project.seatOf(role));
  await client.open("MarketReportView");
  await client.page.evaluate((id) => App.NetManager.sendMsg(id, {}), NetMsg.CSReportList);
  await client.tap("MarketReportView", "list0/0/btn_head");
  await client.tap("MarketReportView", "tab1");
  await client.type("MarketReportView", "txt_search", project.founder.id);
  await client.tap("MarketReportView", "btn_search");
  await client.tap("MarketReportView", "list1/0/btn_head");
});
