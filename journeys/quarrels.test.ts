import { beforeAll, expect, it } from "vitest";
import { marketOf, type Project, traderOf } from "../standin/game/Market";
import type { Role } from "../standin/game/Role";
import { Client } from "./Client";
import { goToHouse } from "./suburb";

const MARKET = 3;

let client: Client;
let role: Role;

beforeAll(async () => {
  client = await Client.start();
  role = await client.role();
  role.change({ level: 20 });
  role.server.command(role, "experience 5 90000");
  await client.enter();
  await goToHouse(client, MARKET);
});

const STAGE = "comp_talkers/comp_left";

/** A hasty finger challenges for the seat after the founder's, in a neighbour's project. */
async function quarrel(): Promise<Project> {
  const { all } = marketOf(role);
  const index = all.findIndex(({ nextSeat }) => nextSeat > 2);
  await client.tap("MarketMainView", "btn_join");
  await client.tap("MarketProjectView", `list/${index}`);
  await client.tap("MarketDetailView", "list/0");
  await client.doubleTap("MarketDetailView", "comp_player/btn_challenge");
  await client.shows("MarketBattleView");
  await client.page.waitForFunction(() => findClass("MarketUtil").Model.talkComArr.length > 0);
  return all[index] as Project;
}

const canChallenge = () =>
  client.page.evaluate(() => viewOf("MarketDetailView").parts.comp_player.parts.btn_challenge.visible);

async function backToHall(): Promise<void> {
  await client.close("MarketDetailView");
  await client.close("MarketProjectView");
}

it("a player who loses the duel is told once, and the duel closes", async () => {
  role.server.random = () => 0.99;
  const project = await quarrel();
  await client.doubleTap("MarketBattleView", STAGE);
  await client.tap("MarketBattleView", STAGE);
  await client.shows("MarketBattleFailView");
  await client.close("MarketBattleFailView");
  await client.gone("MarketBattleView");
  expect([client.times("CSChallenge"), project.seatOf(role)]).toEqual([1, 0]);
  await backToHall();
});

it("a player who wins the duel has the seat, and sees it", async () => {
  traderOf(role).restsUntil = 0;
  role.server.random = () => 0;
  const project = await quarrel();
  // On a slow machine the duel may be over before the first tap.
  await client.dismiss("MarketBattleView", STAGE);
  expect(project.seatOf(role)).toBe(2);
  // The seat's holder isn't offered a challenge.
  await client.tap("MarketDetailView", "list/0");
  await expect.poll(canChallenge).toBe(false);
  await backToHall();
});

it("each trade has its board and last week's best merchant, who is thanked once", async () => {
  const shown = () =>
    client.page.evaluate(() => {
      const { parts } = viewOf("MarketFamousRank");
      return [parts.txt_board.text, parts.txt_rank.text];
    });
  await client.tap("MarketMainView", "btn_rank");
  await client.tap("MarketFamousRank", "btn_left");
  await expect.poll(shown).toEqual(["军事榜", "我的排名：1"]);
  await client.doubleTap("MarketFamousRank", "frame/comp_stand/btn_like");
  await client.tap("MarketFamousRank", "btn_right");
  await expect.poll(shown).toEqual(["仕途榜", "未上榜"]);
  expect(client.times("CSlikeLastWeek")).toBe(1);
  await client.close("MarketFamousRank");
});

it("shows who has challenged for a seat, and finds other players by their number", async () => {
  const market = marketOf(role);
  const project = market.of(role)[0] as Project;
  role.server.random = () => 0.99;
  market.challenge(project, market.guestFor(project), project.seatOf(role));
  await client.tap("MarketMainView", "btn_record");
  await client.tap("MarketReportView", "list0/0/btn_head");
  await client.tap("MarketReportView", "tab1");
  await client.type("MarketReportView", "txt_search", project.founder.id);
  await client.tap("MarketReportView", "btn_search");
  await client.tap("MarketReportView", "list1/0/btn_head");
});
