import { afterAll, beforeAll, expect, it } from "vitest";
import type { Traffic } from "../standin/game/GameServer";
import { TestClient } from "../standin/game/TestClient";
import { Client } from "./Client";

let client: Client;
let watch: ((traffic: Traffic) => void) | undefined;

beforeAll(async () => {
  client = await Client.start({ watch: (traffic) => watch?.(traffic) });
});
afterAll(() => client.stop());

/** The game runs, over a line that works. */
async function plays(): Promise<void> {
  await client.shows("MainView");
  await client.page.waitForFunction(() => App.NetManager.roleInited && !App.NetManager.isReConnect);
  expect(await isShown("NetReConnectTip")).toBe(false);
}

const isShown = (panel: string) => client.page.evaluate((name) => App.ViewMgr.isShowAndVisible(name), panel);

/** Moves the page's clock on; what falls due then may take real time. */
async function later(ms: number): Promise<void> {
  await client.page.evaluate((skipped) => {
    const now = performance.now.bind(performance);
    performance.now = () => now() + skipped;
  }, ms);
  await client.page.waitForTimeout(300);
}

async function restart(): Promise<void> {
  await client.page.reload();
  await client.enter();
}

it("shows what the server pushes", async () => {
  await client.enter();
  const role = client.standins.game.role("100001");
  role?.change({ level: 1, gold: 900 });
  await client.page.waitForFunction(() => App.roleData.gold === 1000 && App.roleData.lvl === 2);
});

it("gets into the game wherever the line is cut during the login", async () => {
  const steps: string[] = [];
  watch = ({ name }) => steps.push(name);
  await restart();
  await client.page.waitForFunction(() => App.NetManager.roleInited);
  const login = steps.slice(0, steps.indexOf("SCHeartBeat") + 1);
  expect(login).toEqual(expect.arrayContaining(["CSLogin", "SCLogin", "SCRoleData", "CSHeartBeat"]));

  for (const cut of login.keys()) {
    let seen = 0;
    watch = ({ session }) => {
      if (seen++ === cut) session.drop();
    };
    await restart();
    const goesOn = { message: `cut at ${login[cut]}`, timeout: 20_000 };
    await expect.poll(() => seen, goesOn).toBeGreaterThan(cut + login.length);
    await plays();
  }
  watch = undefined;
}, 180_000);

it("reconnects behind a notice, and after three attempts offers to start anew", async () => {
  const { game } = client.standins;
  await restart();
  await game.leave();
  await client.shows("NetReConnectTip");
  await later(8000);
  await game.comeBack();
  await later(8000);
  await plays();

  await game.leave();
  await client.shows("NetReConnectTip");
  await later(8000);
  await later(8000);
  expect(await isShown("NetOfflineView")).toBe(false);
  await later(8000);
  await client.shows("NetOfflineView");
  await later(6000);
  await game.comeBack();
  await client.tap("NetOfflineView", "btn_reload");
  await client.shows("LoginMainView");
  await client.enter();
});

it("puts the player out when the account logs in elsewhere", async () => {
  const other = await TestClient.connect(client.standins.game);
  other.send("CSLogin", { userName: "沈墨白" });
  await client.shows("NetOfflineView");
  await later(30_000);
  expect([await isShown("NetOfflineView"), client.standins.game.sessions.size]).toEqual([true, 1]);
  other.socket.close();
});
