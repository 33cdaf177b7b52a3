import type { Page } from "playwright";
import { afterEach, beforeAll, describe, expect, it } from "vitest";
import { Client } from "./Client";

let client: Client;
beforeAll(async () => {
  client = await Client.start();
});
// Nearly all tests here cause errors on purpose.
afterEach(() => {
  client.errors.length = 0;
});

it("goes from the page to the login screen and takes the loading layer away", async () => {
  await client.shows("LoginMainView");
  expect(await client.page.locator("#loading_page").count()).toBe(0);
  expect(client.errors).toEqual([]);
});

it("keeps the loading layer until the login screen can stand behind it", async () => {
  const { page } = client;
  const layer = page.locator("#loading_page");
  let layers = 0;
  await page.route("**/Login_0.webp*", async (route) => {
    layers = await layer.count();
    await route.continue();
  });
  await page.reload();
  await client.shows("LoginMainView");
  expect([layers, await layer.count()]).toEqual([1, 0]);
  await page.unroute("**/Login_0.webp*");
});

it("moves the bar from script to script, and with the preload", async () => {
  const { page } = client;
  const widths: string[] = [];
  const scripts = Array.from({ length: 16 }, (_, i) => `js/part_${i}.js`);
  await page.route("**/manifest.json*", (route) => route.fulfill({ json: { initial: scripts, game: [] } }));
  await page.route("**/js/part_*.js", async (route) => {
    widths.push(await page.locator(".barInfo").innerText());
    await route.fulfill({ contentType: "text/javascript", body: "window.startClient = () => {}" });
  });
  await page.reload();
  await page.waitForFunction(() => document.querySelector(".barInfo")?.textContent === "正在加载...50%");
  expect([widths[0], widths[7], widths[15]]).toEqual(["正在加载...20%", "正在加载...21%", "正在加载...46%"]);
  const shown = await page.evaluate(() => {
    const { setProloadProgress } = window as unknown as {
      setProloadProgress(now: number, all: number): void;
    };
    setProloadProgress(50, 200);
    return document.querySelector(".barInfo")?.textContent;
  });
  expect(shown).toBe("正在加载...62%");
  await page.unroute("**/manifest.json*");
});

describe("tells the player and offers to try again", () => {
  it.each(["manifest.json", "default.res.json"])("when %s can't be had", async (file) => {
    const { page } = client;
    await page.route(`**/${file}*`, (route) => route.fulfill({ status: 404 }));
    await page.reload();
    await page.getByText("重新載入").waitFor();
    expect(await page.locator(".info").innerText()).toBe("載入失敗，請檢查網路後重試");
    await page.unroute(`**/${file}*`);
    await page.getByText("重新載入").click();
    await client.shows("LoginMainView");
  });
});

it("keeps clear of the parts of the screen that a phone covers", async () => {
  const page = (await client.page.context().browser()?.newPage()) as Page;
  await page.setViewportSize({ width: 393, height: 852 });
  const devTools = await page.context().newCDPSession(page);
  await devTools.send("Emulation.setSafeAreaInsetsOverride", { insets: { top: 59, bottom: 34 } });
  await page.goto(client.page.url());
  const picture = await page.locator("#player").evaluate((one) => one.getBoundingClientRect().toJSON());
  await page.close();
  expect(picture).toMatchObject({ top: 59, width: 393, bottom: 852 - 34 });
});

it("doesn't blame the connection when the browser can't draw", async () => {
  const page = (await client.page.context().browser()?.newPage()) as Page;
  await page.addInitScript(() => {
    HTMLCanvasElement.prototype.getContext = () => null;
  });
  await page.goto(client.page.url());
  await page.getByText("此瀏覽器無法顯示畫面，請更新瀏覽器或開啟硬體加速").waitFor();
  expect(await page.getByText("重新載入").count()).toBe(0);
  await page.close();
});

it("offers to load again when its picture is lost, and goes on when it comes back", async () => {
  const { page } = client;
  await client.shows("LoginMainView");
  const graphics = await page.evaluateHandle(() => {
    const context = document.querySelector("canvas")?.getContext("webgl2");
    HTMLCanvasElement.prototype.getContext = () => null;
    return context?.getExtension("WEBGL_lose_context");
  });
  await graphics.evaluate((one) => one?.loseContext());
  await page.evaluate(() => dispatchEvent(new Event("picturelost")));
  await page.getByRole("button", { name: "重新載入" }).waitFor();
  await graphics.evaluate((one) => one?.restoreContext());
  await page.waitForFunction(() => !document.querySelector("#loading_page"));
});

it("draws changing texts even in a browser that only has WebGL 1", async () => {
  const page = (await client.page.context().browser()?.newPage()) as Page;
  const errors: string[] = [];
  page.on("console", (line) => line.type() === "error" && errors.push(line.text()));
  await page.addInitScript(() => {
    const { getContext } = HTMLCanvasElement.prototype;
    HTMLCanvasElement.prototype.getContext = function (this: HTMLCanvasElement, ...how: [string]) {
      return how[0] === "webgl2" ? null : Reflect.apply(getContext, this, how);
    } as typeof getContext;
  });
  await page.goto(client.page.url());
  await page.waitForFunction(() => globalThis.App?.ViewMgr?.isShowAndVisible("LoginMainView"));
  await page.evaluate(async () => {
    App.TipsMgr.ScaleTips("維護中");
    for (let frame = 0; frame < 3; frame++) await new Promise(requestAnimationFrame);
  });
  expect(errors).toEqual([]);
  await page.close();
});

it("names a mistake in the settings, and starts without a settings file", async () => {
  const { page } = client;
  const answers = [{ json: { servers: [{ port: "7001" }] } }, { status: 404 }];
  await page.route("**/settings.json*", (route) => route.fulfill(answers.shift()));
  await page.reload();
  await page.getByText("settings.json：「servers[0].port」須為").waitFor();
  await page.getByText("重新載入").click();
  await client.shows("LoginMainView");
  await page.unroute("**/settings.json*");
});

it.each(["newTable.zip", "js/client_"])("goes on by itself once %s can be had", async (file) => {
  const { page } = client;
  await page.route(`**/${file}*`, (route) => route.fulfill({ status: 404 }));
  await page.reload();
  await page.getByText("重新載入").waitFor();
  await page.unroute(`**/${file}*`);
  await client.shows("LoginMainView");
  expect(await page.locator("#loading_page").count()).toBe(0);
});

it("opens the main view without a server, and rests while the app is in the background", async () => {
  const { page } = client;
  await page.waitForFunction(() => App.isGameLoaded);
  await client.tap("LoginMainView", "btn_preres");
  await client.tap("LoginMainView", "btn_enter");
  await client.shows("MainView");
  const switchTo = (hidden: boolean) =>
    page.evaluate((value) => {
      Object.defineProperty(document, "hidden", { value, configurable: true });
      document.dispatchEvent(new Event("visibilitychange"));
      return App.TimerMgr.logicFramCnt;
    }, hidden);
  const before = await switchTo(true);
  await page.waitForTimeout(200);
  expect(await switchTo(false)).toBe(before);
  await page.waitForFunction((frame) => App.TimerMgr.logicFramCnt >= frame + 12, before);
});
