import { beforeAll, expect, it } from "vitest";
import type { Role } from "../standin/game/Role";
import { Client } from "./Client";

let client: Client;
let role: Role;

beforeAll(async () => {
  client = await Client.start();
  role = await client.role();
  role.change({ level: 11 });
  await client.enter();
});

/** Ends one race and begins another; the client hears of it with the next answer of the server. */
function passHour(): void {
  const { game } = client.standins;
  game.command(role, "racehour");
  if (role.session) game.answer(role.session, "CSHeartBeat", {});
}

/** How many races run, and how many pay. */
const listed = () =>
  client.page.evaluate(() => {
    const { list_show } = viewOf("LimitRankMainView").parts;
    return list_show.children.map(
      ({ parts, pages }) => `${parts.txt_state.text}${parts.list_sub.count} ${pages.c1.selectedPage}`,
    );
  });
/** The race's state, the own place and gain, and what the button says. */
const race = () =>
  client.page.evaluate(() => {
    const { parts, pages } = viewOf("LimitRankSelfPanel");
    const state = parts.comp_finish.parts.txt_state.text.slice(0, 3);
    return [state, parts.txt_myRank.text, parts.txt_myValue.text, pages.c2.selectedPage].join(" ");
  });
/** The page that is being read: its headline, or its words. */
const printed = (part: "txt_title" | "txt_des" = "txt_title") =>
  client.page.evaluate((name) => {
    const view = viewOf("KingBulletinMainView");
    const pages = view.parts.comp_sheet.parts.comp_empty.children as unknown as {
      parts: Record<typeof name, { text: string }>;
      touchable: boolean;
    }[];
    return pages.length === 1 && pages[0]?.touchable ? pages[0].parts[name].text : "";
  }, part);

it("the player who gains most leads a race", async () => {
  await client.open("LimitRankMainView");
  await expect.poll(listed).toEqual(["進行中···2 open", "領獎中···1 open"]);
  await client.tap("LimitRankMainView", "list_show/0/btn_fold");
  await expect.poll(listed).toEqual(["進行中···2 folded", "領獎中···1 open"]);
  await client.tap("LimitRankMainView", "list_show/0/btn_fold");
  await client.tap("LimitRankMainView", "list_show/0/list_sub/0");
  await expect.poll(race).toBe("進行中 未上榜 GDP漲幅:0 closed");
  role.change({ moneySpeed: 1e9 });
  await client.tap("LimitRankSelfPanel", "btn_back");
  await client.gone("LimitRankSelfPanel");
  await client.tap("LimitRankMainView", "list_show/0/list_sub/0");
  await expect.poll(race).toBe("進行中 我的排名:1 GDP漲幅:1000M closed");
});

it("after its end the newspaper tells who has won, and thanks its readers once", async () => {
  passHour();
  // The newspaper waits until no other panel is open.
  for (const panel of ["LimitRankSelfPanel", "LimitRankMainView"] as const) {
    await client.tap(panel, "btn_back");
    await client.gone(panel);
  }
  await client.shows("KingBulletinMainView");
  const { game } = client.standins;
  game.command(role, "race 506 2000000000");
  passHour();
  // Not every server announces the next race at once.
  game.push("SCCloseActivity", { activityId: 506 });
  const page = "comp_sheet/comp_empty/page";
  const words: string[] = [];
  for (const title of ["臨江邸報", "風雲人物", "衝榜預告", "餘音繞樑", "市井見聞"]) {
    await expect.poll(() => printed()).toBe(title);
    await client.tap("KingBulletinMainView", `${page}/txt_des`);
    words.push(await printed("txt_des"));
    await client.doubleTap("KingBulletinMainView", `${page}/btn_next`);
  }
  await expect.poll(() => printed()).toBe("讀報有禮");
  expect(words.join()).toContain(role.name);
  const { gold } = role;
  client.cutsAt = "CSNewspaperReadReward";
  await client.doubleTap("KingBulletinMainView", `${page}/loader_box`);
  await expect.poll(() => role.gold - gold).toBe(20);
  await client.tap("KingBulletinMainView", `${page}/txt_des`);
  await client.tap("KingBulletinMainView", `${page}/btn_next`);
  await client.gone("KingBulletinMainView");
});

it("the newspaper gives way to the town of somebody whom it tells of", async () => {
  const page = "comp_sheet/comp_empty/page";
  await client.open("KingBulletinMainView");
  await expect.poll(() => printed()).toBe("臨江邸報");
  await client.tap("KingBulletinMainView", `${page}/txt_des`);
  await client.tap("KingBulletinMainView", `${page}/btn_next`);
  await expect.poll(() => printed()).toBe("風雲人物");
  await client.tap("KingBulletinMainView", `${page}/btn_second/btn_check`);
  await client.tap("RoleHeadInfo", "btn_visit");
  await client.shows("MainVisitView");
  await client.gone("KingBulletinMainView");
  await client.tap("MainVisitView", "btn_back");
  await client.gone("MainVisitView");
});

it("the winner is paid once, also when the connection breaks meanwhile", async () => {
  await client.open("LimitRankMainView");
  await client.tap("LimitRankMainView", "list_show/1/list_sub/0");
  await expect.poll(race).toBe("領獎中 我的排名:1 GDP漲幅:2000M claimable");
  const { gold } = role;
  client.cutsAt = "SCReceivedReward";
  await client.doubleTap("LimitRankSelfPanel", "btn_get");
  await expect.poll(race).toBe("領獎中 我的排名:1 GDP漲幅:2000M claimed");
  expect(role.gold - gold).toBe(1000);
});
