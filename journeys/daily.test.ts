import { beforeAll, expect, it } from "vitest";
import { DAY_MS, HOUR_MS } from "../src/platform/time/units";
import { countDeed, deeds } from "../standin/game/deeds";
import type { Traffic } from "../standin/game/GameServer";
import type { Role } from "../standin/game/Role";
import { Client } from "./Client";

/** The points that daily tasks bring. */
const ACTIVITY = 1029;
const SEVEN_DAYS_ACTIVITY = 1030;

let client: Client;
let role: Role;
/** The player began this morning. */
let now = 20_000 * DAY_MS + 9 * HOUR_MS;

let asked = "";
/** Like some servers, this one tells about chests and the calendar only when asked. */
function keepQuiet({ session, from, name }: Traffic): void {
  if (from === "client") asked = name;
  const isNews = name === "SCDailyData" || name === "SCSignInData";
  session.server.weather.isSilent = isNews && asked !== name.replace("SC", "CS");
}

beforeAll(async () => {
  client = await Client.start({
    clock: () => now,
    watch: keepQuiet,
  });
  role = await client.role();
  role.change({ level: 3 });
  countDeed(role, deeds.clickBank, 30);
  countDeed(role, deeds.takeProfit);
  countDeed(role, deeds.shop);
  await client.enter();
  // The connection breaks often here, so the client connects again without pauses.
  await client.page.evaluate(() => Object.assign(App.NetManager.times, { pauses: [0, 0, 0] }));
});

/** Lets a day pass while the player is online, so that no income waits for a return. */
function passDay(): void {
  now += DAY_MS;
  role.paidUntil = now;
}

/** The states of the first tasks, of the chests, and the activity. */
const day = () =>
  client.page.evaluate(() => {
    const { list_task, btn_box1, btn_box2, txt_active } = viewOf("DailyTaskView").parts;
    return [
      ...[0, 1, 2, 3].map((index) => list_task.rowAt(index)?.pages.state.selectedPage),
      ...[btn_box1, btn_box2].map(({ pages }) => pages.state.selectedPage),
      txt_active.text,
    ].join(" ");
  });

it("pays for a day's tasks once, however hasty the player is", async () => {
  await client.tap("MainDownIconView", "btn_funei");
  await client.tapIcon("每日任務");
  await client.shows("DailyTaskView");
  await expect.poll(day).toBe("complete complete complete doing waits waits 0");
  for (const left of [2, 1, 0]) {
    await client.doubleTap("DailyTaskView", "list_task/0/btn_get");
    await expect.poll(() => role.bag.count(ACTIVITY)).toBe(10 * (3 - left));
  }
  await expect.poll(day).toBe("doing doing doing doing ready waits 30");
  expect(client.times("CSGetAward")).toBe(3);
});

it("knows after a lost connection that a chest was opened", async () => {
  const before = role.knowledge;
  client.cutsAt = "SCDailyReward";
  await client.tap("DailyTaskView", "btn_box1");
  await expect.poll(day).toBe("doing doing doing doing had waits 30");
  await client.gone("NetReConnectTip");
  await client.tap("DailyTaskView", "btn_box1");
  expect([role.knowledge - before, client.times("CSDailyReward")]).toEqual([200, 1]);
  role.bag.give([[ACTIVITY, 40]]);
  await client.tap("DailyTaskView", "btn_box2");
  await expect.poll(day).toBe("doing doing doing doing had had 70");
  await client.seeGains();
});

it("begins anew with the server's day", async () => {
  passDay();
  await client.tap("DailyTaskView", "btn_back");
  await client.gone("DailyTaskView");
  await client.tapIcon("每日任務");
  await expect.poll(day).toBe("doing doing doing doing waits waits 0");
});

it("puts the next deed of a chain in the place of the claimed one", async () => {
  role.change({ moneySpeed: 5000 });
  await client.tap("DailyTaskView", "btn_back");
  await client.tapIcon("成就");
  await client.shows("AchievementMainView");
  const first = () =>
    client.page.evaluate(() => {
      const { list } = viewOf("AchievementMainView").parts;
      const deed = list.rowAt(0);
      return `${deed?.parts.txt_title.text} ${deed?.pages.state.selectedPage}`;
    });
  await expect.poll(first).toBe("小有積蓄 complete");
  const before = role.gold;
  await client.doubleTap("AchievementMainView", "list/0/btn_get");
  await expect.poll(first).toBe("殷實之家 doing");
  expect([role.gold - before, client.times("CSReceAchievement")]).toEqual([20, 1]);
});

it("signs a day once, and tells after a lost connection that it was signed", async () => {
  await client.tap("AchievementMainView", "btn_back");
  await client.tapIcon("簽到");
  await client.shows("SignMainView");
  const calendar = () =>
    client.page.evaluate(() => {
      const { list } = viewOf("SignMainView").parts;
      return [0, 1, 2].map((day) => list.rowAt(day)?.pages.state.selectedPage);
    });
  await expect.poll(calendar).toEqual(["today", "plain", "plain"]);
  client.cutsAt = "SCSignIn";
  await client.doubleTap("SignMainView", "btn_sign");
  await expect.poll(calendar).toEqual(["signed", "plain", "plain"]);
  await client.gone("NetReConnectTip");
  passDay();
  await client.tap("SignMainView", "btn_back");
  await client.gone("SignMainView");
  await client.tapIcon("簽到");
  await expect.poll(calendar).toEqual(["signed", "today", "plain"]);
  await client.tap("SignMainView", "btn_sign");
  await expect.poll(calendar).toEqual(["signed", "signed", "plain"]);
});

/** The chosen storeys from the seventh day down, the first chests, and the points. */
const tower = () =>
  client.page.evaluate(() => {
    const { comp_tower, btn_box1, btn_box2, txt_active } = viewOf("SevenDayMainView").parts;
    return [
      comp_tower.parts.list_day.children.map(({ pages }) => pages.state.selectedPage[0]).join(""),
      ...[btn_box1, btn_box2].map(({ pages }) => pages.state.selectedPage),
      txt_active.text,
    ].join(" ");
  });

it("fills the bar of the seven days, and knows after a lost connection which chest was opened", async () => {
  role.bag.give([[SEVEN_DAYS_ACTIVITY, 70]]);
  await client.tap("SignMainView", "btn_back");
  await client.gone("SignMainView");
  await client.tapIcon("七日登入");
  await client.shows("SevenDayMainView");
  await expect.poll(tower).toBe("llllcoo waits waits 70");
  await client.doubleTap("SevenDayMainView", "comp_tray/list_task/0/btn_get");
  await expect.poll(tower).toBe("llllcoo ready waits 80");
  client.cutsAt = "SCReceivedGrad";
  await client.tap("SevenDayMainView", "btn_box1");
  await expect.poll(tower).toBe("llllcoo had waits 80");
  await client.gone("NetReConnectTip");
});

it("sells the packs of past days as often as they may be bought", async () => {
  const pack = () =>
    client.page.evaluate(() => {
      const { comp_tray } = viewOf("SevenDayMainView").parts;
      const first = comp_tray.parts.list_pack.rowAt(0);
      return `${first?.parts.txt_name.text} ${first?.pages.state.selectedPage}`;
    });
  role.change({ gold: 100 - role.gold });
  await client.tap("SevenDayMainView", "comp_tower/list_day/0");
  await client.tap("SevenDayMainView", "comp_tower/list_day/6");
  await expect.poll(tower).toBe("llllooc had waits 80");
  await client.tap("SevenDayMainView", "comp_tray/btn_gift");
  for (const left of [70, 40]) {
    await expect.poll(pack).toBe("新手起航禮包 onSale");
    await client.doubleTap("SevenDayMainView", "comp_tray/list_pack/0/btn_buy");
    await client.shows("AwardView");
    expect(role.gold).toBe(left);
    await client.close("AwardView");
  }
  await expect.poll(pack).toBe("新手起航禮包 soldOut");
});
