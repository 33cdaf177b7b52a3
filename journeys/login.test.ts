import { afterEach, expect, it } from "vitest";
import type { List } from "../src/platform/kit/list/List";
import { nativeShell } from "../standin/account/nativeShell";
import { Client } from "./Client";

let client: Client;
afterEach(() => client.stop());

interface View {
  parts: Record<string, { text: string }>;
}

/** The text of a child of a panel. */
const textOf = (panel: string, child: string) =>
  client.page.evaluate(([name, part]) => (App.ViewMgr.getView(name) as unknown as View).parts[part]?.text, [
    panel,
    child,
  ] as const);

async function tapServer(index: number): Promise<void> {
  const row = await client.page.waitForFunction((at) => {
    const { list } = (App.ViewMgr.getView("LoginServerView") as unknown as { parts: { list: List } }).parts;
    return list.count > at && list.rowAt(at)?.rectToStage();
  }, index);
  const { x, y } = (await row.jsonValue()) as { x: number; y: number };
  await client.page.mouse.click(x + 9, y + 9);
}

async function enterAs(account: string): Promise<void> {
  await client.shows("LoginMainView");
  await client.type("LoginMainView", "txt_account", account);
  await client.tap("LoginMainView", "btn_enter");
}

it("leads a new player from the title to the main view, and knows the account the next time", async () => {
  client = await Client.start();
  await client.shows("LoginMainView");
  await client.tap("LoginMainView", "btn_server");
  await client.shows("LoginServerView");
  await tapServer(0);
  await enterAs(" mei ");
  await client.shows("CreateRoleMainView");
  await expect.poll(() => textOf("CreateRoleMainView", "iTxt_name")).toBeTruthy();
  const name = await textOf("CreateRoleMainView", "iTxt_name");
  await client.tap("CreateRoleMainView", "btn_login");
  await client.shows("MainView");
  expect(client.standins.game.roles.get("mei")?.name).toBe(name);

  await client.page.reload();
  await client.shows("LoginMainView");
  expect(await textOf("LoginMainView", "txt_account")).toBe("mei");
  await client.tap("LoginMainView", "btn_enter");
  await client.shows("MainView");
});

it("lets an operator's player in, however late the shell tells the operator", async () => {
  client = await Client.start();
  await client.page.addInitScript(nativeShell, { userId: "77", delayMs: 4000 });
  await client.page.reload();
  await client.shows("LoginMainView");
  await client.page.waitForFunction(() => App.currServerData?.isConfirmed);
  await client.tap("LoginMainView", "btn_enter");
  await client.shows("CreateRoleMainView");
  await expect.poll(() => textOf("CreateRoleMainView", "iTxt_name")).toBeTruthy();
  await client.tap("CreateRoleMainView", "btn_login");
  await client.shows("MainView");
  expect([...client.standins.game.roles.keys()]).toEqual(["77@1"]);
  const reported = () => client.standins.log.steps.map(({ step }) => step);
  await expect.poll(reported).toEqual(expect.arrayContaining([4, 5, 6, 7, 8]));
});

it("tells a banned player until when, and closes the line", async () => {
  client = await Client.start();
  client.standins.game.bans.set("mei", new Date(2099, 2, 5, 8, 5, 9).getTime());
  await enterAs("mei");
  await client.shows("NetOfflineView");
  expect(await textOf("NetOfflineView", "n1")).toBe("該帳號已被封,解封時間為：2099年3月5日8時5分9秒");
  await expect.poll(() => client.standins.game.sessions.size).toBe(0);
});
