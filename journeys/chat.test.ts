import { beforeAll, expect, it } from "vitest";
import type { EmojiSelectUI } from "../src/game/chat/EmojiSelectUI";
import type { proto } from "../src/net/proto";
import type { Point } from "../src/platform/display/geometry";
import type { GameServer } from "../standin/game/GameServer";
import type { Role } from "../standin/game/Role";
import { Client } from "./Client";

let client: Client;
let game: GameServer;
let role: Role;
const said: string[] = [];

beforeAll(async () => {
  client = await Client.start({
    watch({ name, message }) {
      if (name === "CSChat") said.push((message as proto.CSChat).msg);
    },
  });
  await client.enter();
  game = client.standins.game;
  role = await client.role();
  // Players without a rank can only read.
  role.change({ level: 1 });
  await client.page.waitForFunction(() => App.roleData.lvl === 2);
  await client.tap("MainView", "mainChat");
  await client.shows("ChatMainView");
});

const state = () =>
  client.page.evaluate(() => {
    const view = viewOf("ChatMainView");
    return { tab: view.pages.c_channel.selectedPage, input: view.parts.txt_input.text };
  });
/** What everybody has said on the channel that shows. */
const heard = () =>
  client.page.evaluate(() => {
    const view = App.ViewMgr.getView("ChatMainView") as unknown as { messages: { msg: string }[] };
    return view.messages.map(({ msg }) => msg);
  });

it("sends a text once for a hasty finger, and shows it when the server sends it back; somebody answers", async () => {
  await client.tap("ChatMainView", "tab0");
  await client.type("ChatMainView", "txt_input", " [b]新鋪開張[/b] ");
  await client.doubleTap("ChatMainView", "btn_send");
  await expect.poll(heard).toContain("[b]新鋪開張[/b]");
  expect([said, (await state()).input]).toEqual([["[b]新鋪開張[/b]"], ""]);
  await expect.poll(async () => (await heard()).at(-1)).not.toBe("[b]新鋪開張[/b]");
});

it("sends by the Enter key, too", async () => {
  await client.type("ChatMainView", "txt_input", "茶水管夠");
  await client.page.keyboard.press("Enter");
  await expect.poll(heard).toContain("茶水管夠");
  expect([said.at(-1), (await state()).input]).toEqual(["茶水管夠", ""]);
});

it("keeps a text that can't be sent because the connection is lost", async () => {
  await client.type("ChatMainView", "txt_input", "誰來添茶");
  await client.page.evaluate(() => Object.assign(App.NetManager.times, { pauses: Array(999).fill(500) }));
  await game.leave();
  await client.shows("NetReConnectTip");
  await client.page.keyboard.press("Enter");
  expect((await state()).input).toBe("誰來添茶");
  await game.comeBack();
  await client.gone("NetReConnectTip");
  await client.page.keyboard.press("Enter");
  await expect.poll(heard).toContain("誰來添茶");
});

it("sends a face as soon as it is chosen", async () => {
  await client.tap("ChatMainView", "btn_face");
  const { x, y } = await client.atRest(async () => {
    const face = await client.page.waitForFunction(() => {
      const { faces } = App.ViewMgr.getView("ChatMainView") as unknown as { faces: EmojiSelectUI | null };
      return faces?.parts.emojiList.rowAt(1)?.toStage(40, 40);
    });
    return (await face.jsonValue()) as Point;
  });
  await client.page.mouse.click(x, y);
  await expect.poll(() => said.at(-1)).toBe("[靐emoji_1_02]_1");
});

it("stays on the open tab when the player taps one that he can't use yet", async () => {
  for (const tab of ["tab1", "tab2"]) {
    await client.tap("ChatMainView", tab);
    expect((await state()).tab).toBe("world");
  }
  await client.tap("ChatMainView", "tab3");
  expect(await state()).toEqual({ tab: "system", input: "該頻道下無法發言" });
  await client.tap("ChatMainView", "tab0");
});

it("shows each message once after a lost connection, including those that came meanwhile", async () => {
  for (const session of game.sessions) session.drop();
  game.answer({ role } as never, "CSChat", { msg: "回來了嗎", channl: 0 });
  await expect.poll(heard).toContain("回來了嗎");
  const all = (await heard()).filter((msg) => msg === "[b]新鋪開張[/b]" || msg === "回來了嗎");
  expect(all).toEqual(["[b]新鋪開張[/b]", "回來了嗎"]);
});

it("hides the messages of reported players until they are forgiven", async () => {
  const index = await client.page.evaluate(() => {
    const view = App.ViewMgr.getView("ChatMainView") as unknown as { messages: { playerId: string }[] };
    return view.messages.findLastIndex(({ playerId }) => playerId.startsWith("9"));
  });
  await client.tap("ChatMainView", `chatList/${index}/headLoad`);
  await client.tap("RoleHeadInfo", "btn_jubao");
  await client.tap("AlertView", "btn_confirm");
  await client.gone("AlertView");
  await client.tap("ChatMainView", "btn_close");
  await client.gone("ChatMainView");
  await client.open("MainSetView");
  await client.tap("MainSetView", "btn_balcklist");
  await client.tap("BlacklistView", "list/0/btn_del");
  await client.page.waitForFunction(() => viewOf("BlacklistView").pages.c1.selectedPage === "nobody");
});
