import { afterEach, beforeAll, expect, it } from "vitest";
import { type PanelName, PanelResCfg } from "../src/core/registry/PanelResCfg";
import type { BaseView } from "../src/core/view/BaseView";
import type { ViewName } from "../src/core/view/ViewMgr";
import type { Build } from "../src/estate/Build";
import type { MainScene } from "../src/estate/MainScene";
import type { MsgName } from "../src/net/NetMsg";
import type { Display } from "../src/platform/display/Display";
import { confidantsOf } from "../standin/game/Confidants";
import { estateOf } from "../standin/game/Estate";
import type { Traffic } from "../standin/game/GameServer";
import type { Role } from "../standin/game/Role";
import type { Session } from "../standin/game/Session";
import { TestClient } from "../standin/game/TestClient";
import { Client } from "./Client";

const CONFIDANT = 3001;

/** Short times for the connection, so that tests needn't wait for minutes. */
const quick = {
  connect: 2000,
  login: 1500,
  heartbeat: 1000,
  answer: 300,
  silence: 200,
  pauses: [0, 1500, 1000],
  spread: 0,
};

/** These panels belong to the login, or show only while there is no connection. */
const notForPlay = [
  // Without a guide this view leaves at the next change.
  "GuideView",
  "LoginMainView",
  "LoginServerView",
  "LoginNoticeView",
  "AccountView",
  "CreateRoleMainView",
  "NetReConnectTip",
  "LoadingPanel",
];

/** These panels close when the connection is lost or by themselves, or have nobody to show. */
const passing = [
  "BosomTalkHeartPanel",
  "BosomPlayStartPanel",
  "GuideView",
  "GuildNoGuildView",
  "BanquetEndView",
  "ServantPowerChangedTips",
];

const packageOf = (panel: string) => PanelResCfg.get(panel)?.pkg;

/** The buttons of these panels that lie off the screen, at the height of the notch or under something else. */
const outOfReach = (panels: PanelName[]) =>
  panels.flatMap((panel) => {
    const view = App.ViewMgr.viewClzObj(panel) as BaseView;
    const parts: Display[] = [...view.children];
    const lost: string[] = [];
    for (const part of parts) {
      // Rows may have been scrolled away.
      if (!part.visible || !part.onStage || !part.touchChildren || "scrollPane" in part) continue;
      parts.push(...part.children);
      const { x, y, width, height } = part.rectToStage();
      if (!width || !part.tapsAsOne || !part.name.startsWith("btn_")) continue;
      const middle = view.fromStage(x + width / 2, y + height / 2);
      const hit = view.contentPane?.hitTest(middle.x, middle.y) ?? null;
      // Some reach a little over the edge.
      const over = Math.max(-x, x + width - App.stage.width, y + height - App.stage.height);
      if (over > 20 || y < App.getBarHeight() || !part.contains(hit)) lost.push(`${panel}: ${part.name}`);
    }
    return lost;
  });

/** A break is in vain if something else is just being announced. */
const MOST_VAIN_BREAKS = 3;

let client: Client;
let watch: ((traffic: Traffic) => void) | undefined;

beforeAll(async () => {
  // A long screen, with a notch.
  client = await Client.start({ height: 1624, pace: 1, watch: (traffic) => watch?.(traffic) });
  await enter();
  const { bank } = estateOf(role());
  if (bank) bank.level = 1;
});
afterEach(() => {
  client.errors.length = 0;
  watch = undefined;
  client.standins.game.weather.isSilent = false;
});

const setTimes = (times: Partial<typeof quick> = {}) =>
  client.page.evaluate((all) => Object.assign(App.NetManager.times, all), { ...quick, ...times });

async function enter(): Promise<void> {
  await client.shows("LoginMainView");
  await setTimes();
  await client.enter();
}

async function restart(): Promise<void> {
  await client.page.reload();
  await enter();
}

const role = () => client.standins.game.roles.get("沈墨白") as Role;
/** Also true for a panel that is covered by others, or announced after them. */
const isOpenOrWaits = (panel: PanelName) =>
  client.page.evaluate((name) => App.ViewMgr.isShow(name) || !!App.ViewMgr.announcements.newest(name), panel);
const isShown = (panel: ViewName) =>
  client.page.evaluate((name) => App.ViewMgr.isShowAndVisible(name), panel);

/** Waits until the connection works and the game runs. */
async function plays(): Promise<void> {
  await client.page.waitForFunction(() => App.NetManager.roleInited && App.NetManager.state === "playing");
  await client.gone("NetReConnectTip");
}

/** Breaks the connection once, and waits until it is restored. */
async function breakLine(): Promise<void> {
  const { game } = client.standins;
  const old = [...game.sessions];
  game.dropAll();
  await expect.poll(() => [...game.sessions].some((line) => line.role && !old.includes(line))).toBe(true);
  await plays();
}

/** Waits until the player sees the buildings that the server has, each in its place. */
async function townStands(when: string): Promise<void> {
  const shown = () =>
    client.page.evaluate(() => {
      const { isSeen, estate } = (App.LayerMgr.mainScene ?? {}) as Partial<MainScene>;
      if (!isSeen || !estate) return "no estate";
      const own = estate.itemDisplayQueue.filter((display) => (display as Build).isOwn);
      return own
        .map(({ itemId, tileX, tileY }) => [itemId, tileX, tileY].join())
        .sort()
        .join(" ");
    });
  const { buildings } = estateOf(role());
  const built = buildings.map(({ id, gx, gy }) => [id, gx, gy].join()).sort();
  await expect.poll(shown, { message: `the town ${when}` }).toBe(built.join(" "));
}

it("shows what the server pushes", async () => {
  role().change({ level: 1, gold: 900 });
  await client.page.waitForFunction(() => App.roleData.gold === 1000 && App.roleData.lvl === 2);
  // After a rise the player starts in the inner estate, but the next tests look at the town.
  role().change({ level: -1 });
});

it.each<MsgName>(["SCRoleData", "CSGetMapPath", "SCGetBuildingList"])(
  "gets into the game and to a whole town when %s is lost with the connection",
  async (lost) => {
    watch = ({ session, name }) => {
      if (name !== lost) return;
      watch = undefined;
      session.drop();
    };
    await restart();
    await townStands(`after ${lost}`);
    expect(watch).toBeUndefined();
    await plays();
  },
);

it("has all again however often the connection breaks, each time one message later", async () => {
  await setTimes({ pauses: Array(999).fill(0) });
  await townStands("at first");
  const seen = new Map<Session, number>();
  const last: MsgName[] = [];
  const isTownTold = () => last.at(-1) === "SCGetBuildingList";
  watch = ({ session, name }) => {
    const count = (seen.get(session) ?? 0) + 1;
    seen.set(session, count);
    if (count !== seen.size || isTownTold()) return;
    last.push(name);
    const [mill] = estateOf(role()).ofKind(1);
    if (mill) mill.gx = seen.size % 2 ? 2 : 3;
    session.drop();
  };
  // The connection that comes after the last break stays.
  await expect.poll(() => isTownTold() && seen.size > last.length).toBe(true);
  expect(last).toEqual(expect.arrayContaining(["SCLogin", "SCRoleData", "CSGetItemList"]));
  await plays();
  await townStands("at last");
});

it("restores a broken or a silent connection behind a notice, and at last offers to start anew", async () => {
  const { game } = client.standins;
  await setTimes({ pauses: [0, 99_000] });
  // Once the connection has held for a while, earlier breaks no longer count.
  await client.page.waitForTimeout(2 * quick.heartbeat);
  await game.leave();
  await client.shows("NetReConnectTip");
  await game.comeBack();
  await client.page.evaluate(() => dispatchEvent(new Event("online")));
  await plays();
  await setTimes();

  game.weather.isSilent = true;
  await client.shows("NetReConnectTip");
  game.weather.isSilent = false;
  await plays();

  await game.leave();
  await client.shows("NetOfflineView");
  await client.page.context().setOffline(true);
  const told = client.tip();
  await client.tap("NetOfflineView", "btn_reload");
  expect(await told).toBe("載入失敗，請檢查網路後重試");
  await client.page.context().setOffline(false);
  await game.comeBack();
  await client.tap("NetOfflineView", "btn_reload");
  await enter();
});

it("keeps the taps on the bank until there is a connection to tell them on", async () => {
  const { game } = client.standins;
  await townStands("before the taps");
  await game.leave();
  await client.shows("NetReConnectTip");
  await client.page.evaluate(() => {
    const { bankTaps, bankBuild } = App.LayerMgr.mainScene as MainScene;
    for (let i = 0; i < 3; i++) if (bankBuild?.data) bankTaps.tap(bankBuild.data);
    bankTaps.send();
  });
  let told = 0;
  watch = ({ name, message }) => {
    if (name === "CSClickBank") told += (message as { clickCount: number }).clickCount;
  };
  await game.comeBack();
  await expect.poll(() => told).toBe(3);
});

// This test comes late: it takes so long that neighbours begin to act, and may cover what other tests would tap.
it("goes on with whatever panel shows when the connection breaks, its buttons in reach", async () => {
  await setTimes({ pauses: Array(999).fill(0) });
  await client.openAll();
  // Some panels need a confidant whom the player knows.
  confidantsOf(role()).meet(CONFIDANT);
  await breakLine();
  client.errors.length = 0;
  const panels = (await client.panels()).filter((panel) => ![...notForPlay, ...passing].includes(panel));
  for (const pkg of new Set(panels.map(packageOf))) {
    let left = panels.filter((panel) => packageOf(panel) === pkg);
    let vainBreaks = 0;
    while (left.length) {
      for (const panel of left) {
        await client.call(panel);
        // The panel's files may wait for the large pictures of a scene that was opened before.
        await expect
          .poll(() => isOpenOrWaits(panel), { message: `${panel} opens`, timeout: 60_000 })
          .toBe(true);
      }
      await breakLine();
      const shown = await client.showing();
      await expect.poll(() => client.page.evaluate(outOfReach, shown)).toEqual([]);
      const others = left.filter((panel) => !shown.includes(panel));
      expect([...client.errors]).toEqual([]);
      // Panels that waited for others, or were closed by them or by their own time, are opened again.
      vainBreaks = others.length < left.length ? 0 : vainBreaks + 1;
      expect(vainBreaks, `${others} never outlive the break`).toBeLessThan(MOST_VAIN_BREAKS);
      left = others;
      await client.page.waitForFunction(() => {
        App.ViewMgr.cleanAndShowScene();
        return !App.ViewMgr.announcements.areGoing;
      });
    }
  }
}, 400_000);

it("puts the player out when the account logs in elsewhere", async () => {
  const other = await TestClient.connect(client.standins.game);
  other.send("CSLogin", { userName: "沈墨白" });
  await client.shows("NetOfflineView");
  await client.page.waitForTimeout(3 * quick.heartbeat);
  expect([await isShown("NetOfflineView"), client.standins.game.sessions.size]).toEqual([true, 1]);
  other.socket.close();
});
