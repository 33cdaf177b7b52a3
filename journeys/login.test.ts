import { afterEach, expect, it } from "vitest";
import { CtrlConst } from "../src/core/module/CtrlConst";
import { Client } from "./Client";

let client: Client;
afterEach(() => client.stop());

/** The room between the text of the field and its edge. */
const FRAME = 30;

async function enterAs(account: string): Promise<void> {
  await client.shows("LoginMainView");
  await client.touch("LoginMainView", "group_account", FRAME);
  await client.page.locator("input").waitFor();
  await client.page.keyboard.type(account);
  await client.tap("LoginMainView", "btn_enter");
}

it("leads a new player from the title to the main view, and knows the account the next time", async () => {
  let made = 0;
  client = await Client.start({
    watch({ name }) {
      if (name === "CSCreateRole") made++;
    },
  });
  await client.shows("LoginMainView");
  await client.tap("LoginMainView", "btn_server");
  await client.shows("LoginServerView");
  // The client has chosen a server by itself. It forgets that one here, so that the tap has to choose.
  await client.page.evaluate((ctrl) => {
    App.ControllerMgr.getCtr(ctrl).model.currServerData = null;
  }, CtrlConst.LoginCtrl as const);
  await client.tap("LoginServerView", "list/0");
  await client.gone("LoginServerView");
  let isCovered = false;
  await client.page.route("**/G_createRole*", async (route) => {
    const title = () => document.querySelector<HTMLImageElement>("#loading_page img")?.naturalWidth;
    isCovered = await client.page.waitForFunction(title).then(Boolean, () => false);
    await route.continue();
  });
  await enterAs(" mei ");
  await client.shows("CreateRoleMainView");
  await expect.poll(() => client.textOf("CreateRoleMainView", "iTxt_name")).toBeTruthy();
  const name = await client.textOf("CreateRoleMainView", "iTxt_name");
  await client.doubleTap("CreateRoleMainView", "btn_login");
  await client.shows("MainView");
  expect([client.standins.game.roles.get("mei")?.name, made, isCovered]).toEqual([name, 1, true]);

  await client.page.reload();
  await client.shows("LoginMainView");
  expect(await client.textOf("LoginMainView", "txt_account")).toBe("mei");
  await client.tap("LoginMainView", "btn_enter");
  await client.shows("MainView");
});

it("lets an operator's player in, however late the shell tells the operator", async () => {
  client = await Client.start({ shell: { userId: "77", delayMs: 4000 } });
  await client.shows("LoginMainView");
  await client.page.waitForFunction(() => App.currServerData?.isConfirmed);
  await client.tap("LoginMainView", "btn_enter");
  await client.shows("CreateRoleMainView");
  await expect.poll(() => client.textOf("CreateRoleMainView", "iTxt_name")).toBeTruthy();
  await client.tap("CreateRoleMainView", "btn_login");
  await client.shows("MainView");
  expect([...client.standins.game.roles.keys()]).toEqual(["77@1"]);
  const reported = () => client.standins.log.steps.map(({ step }) => step);
  await expect.poll(reported).toEqual(expect.arrayContaining([4, 5, 6, 7, 8]));
});

it("tells a banned player until when, and closes the connection", async () => {
  client = await Client.start();
  client.standins.game.bans.set("mei", new Date(2099, 2, 5, 8, 5, 9).getTime());
  await enterAs("mei");
  await client.shows("NetOfflineView");
  expect(await client.textOf("NetOfflineView", "n1")).toBe("該帳號已被封,解封時間為：2099年3月5日8時5分9秒");
  await expect.poll(() => client.standins.game.sessions.size).toBe(0);
});

it("offers to enter again when the server is away or silent", async () => {
  client = await Client.start();
  const { game } = client.standins;
  await client.shows("LoginMainView");
  await client.page.evaluate(() => Object.assign(App.NetManager.times, { login: 500 }));
  const isOffered = () =>
    client.page.waitForFunction(() => {
      const { btn_enter } = viewOf("LoginMainView").parts;
      return App.NetManager.state === "idle" && btn_enter.enabled;
    });
  await game.leave();
  await enterAs("mei");
  await isOffered();

  await game.comeBack();
  game.weather.isSilent = true;
  await client.tap("LoginMainView", "btn_enter");
  await client.page.waitForFunction(() => App.NetManager.state === "loggingIn");
  await isOffered();

  game.weather.isSilent = false;
  await client.tap("LoginMainView", "btn_enter");
  await client.shows("CreateRoleMainView");

  // When another name comes late, or the connection breaks and is restored, the name stays as it was typed.
  await expect.poll(() => client.textOf("CreateRoleMainView", "iTxt_name")).toBeTruthy();
  await game.holdWhile(async () => {
    await client.tap("CreateRoleMainView", "btn_random");
    await client.type("CreateRoleMainView", "iTxt_name", "梅");
  });
  const name = await client.textOf("CreateRoleMainView", "iTxt_name");
  expect(name).toContain("梅");
  game.dropAll();
  await client.shows("NetReConnectTip");
  await client.gone("NetReConnectTip");
  expect(await client.textOf("CreateRoleMainView", "iTxt_name")).toBe(name);
  await client.tap("CreateRoleMainView", "btn_login");
  await client.shows("MainView");
});

it("lets in a player who was quicker than the game's script, which came cut off at first", async () => {
  client = await Client.start();
  const { page } = client;
  let letGo = () => {};
  const isWanted = new Promise<void>((go) => {
    letGo = go;
  });
  let isCut = true;
  await page.route("**/js/game_*", async (route) => {
    if (isCut) await route.fulfill({ contentType: "text/javascript", body: "var gameFeatures = (() => {" });
    else await isWanted.then(() => route.continue());
    isCut = false;
  });
  await page.reload();
  await enterAs("mei");
  await page.waitForFunction(() => App.NetManager.state === "loading");
  expect(client.standins.game.sessions.size).toBe(0);
  letGo();
  await client.shows("CreateRoleMainView");
});

it("shows the town without a server", async () => {
  client = await Client.start();
  await client.shows("LoginMainView");
  await client.page.waitForFunction(() => App.isGameLoaded);
  await client.tap("LoginMainView", "btn_preres");
  await client.tap("LoginMainView", "btn_enter");
  await client.page.waitForFunction(() => App.LayerMgr.mainScene?.visible);
});

it("never leaves an operator's player in the game of the account before", async () => {
  client = await Client.start({ shell: { userId: "77" } });
  const fromShell = (name: string, text: string) =>
    client.page.evaluate(([call, what]) => onNativeShell?.(call, what), [name, text] as const);
  await client.shows("LoginMainView");
  const login = "77,1,signature,VISITOR,com.client,device77";
  await fromShell("reqLoginSuccessCall", login);
  await fromShell("reqLoginSuccessCall", login);
  await client.page.waitForFunction(() => App.currServerData?.isConfirmed);
  await client.tap("LoginMainView", "btn_enter");
  await client.shows("CreateRoleMainView");

  await fromShell("reqLogoutSuccessCall", "");
  await client.shows("LoginMainView");
  await expect.poll(() => client.standins.game.sessions.size).toBe(0);
});

it("shows the town though its files fail at first, and says so", async () => {
  client = await Client.start();
  const { page } = client;
  let isLost = true;
  await page.route(/(Build\.json|10001\.bin)/, (route) => (isLost ? route.abort() : route.continue()));
  await page.reload();
  await client.shows("LoginMainView");
  const told = client.tip();
  const town = client.enter();
  expect(await told).toBe("網路不穩，正在重新載入");
  isLost = false;
  await town;
  await page.waitForFunction(() => App.LayerMgr.mainScene?.isBuilt);
});
