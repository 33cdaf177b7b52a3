import { beforeAll, expect, it } from "vitest";
import type { MainScene } from "../src/estate/MainScene";
import { Client } from "./Client";

let client: Client;

beforeAll(async () => {
  client = await Client.start();
  await client.enter(true);
});

const scene = () =>
  client.page.evaluate(() => {
    const { plays, x, scaleX } = App.LayerMgr.mainScene as MainScene;
    return { isPlaying: plays.isPlotPlaying, x, scaleX };
  });
const line = () =>
  client.page.evaluate(() => {
    const view = App.ViewMgr.getView("StoryMainView");
    return view && `${view.parts.txt_name.text}：${view.parts.txt_desc.text}`;
  });

/** Taps through a dialogue, the first and the last words of which are known. */
async function hear(first: string, last: string): Promise<void> {
  await client.shows("StoryMainView");
  const heard: string[] = [];
  for (let now = await line(); now; now = await line()) {
    if (now !== heard.at(-1)) heard.push(now);
    await client.page.mouse.click(200, 500);
    await client.frames(3);
  }
  // A busy machine may only see the beginning of a line before the next one comes.
  expect(heard.some((one) => one.startsWith(first) || first.startsWith(one))).toBe(true);
  expect(heard.at(-1)).toContain(last);
}

it("a new player comes home, hears of the debt, and sees the house rise again; then the game begins", async () => {
  await client.shows("StoryMainView");
  const before = await scene();
  expect(before.isPlaying).toBe(true);
  // During the play the map doesn't follow a finger.
  await client.page.mouse.move(600, 300);
  await client.page.mouse.down();
  await client.page.mouse.move(200, 300, { steps: 4 });
  await client.page.mouse.up();
  expect((await scene()).x).toBe(before.x);

  // The play goes on while the connection is restored.
  client.standins.game.dropAll();
  await hear("福伯：沈墨白", "帶我回家");
  await hear("沈墨白：這屋頂", "重新開張");
  await expect.poll(scene, { timeout: 150_000 }).toMatchObject({ isPlaying: false });
  await expect.poll(() => client.times("CSopeningAnimation")).toBe(1);
  await expect.poll(() => client.standins.game.roles.get("沈墨白")?.openingSeen).toBe(true);
}, 300_000);
