import { readFileSync } from "node:fs";
import type { Browser } from "playwright";
import { Client } from "../journeys/Client";
import type { PanelName } from "../src/core/registry/PanelResCfg";
import type { BaseView } from "../src/core/view/BaseView";
import type { MainScene } from "../src/estate/MainScene";

const ROUNDS = 4;
const AIM = 1.1;
const LOOK_MS = 120;

/** Main memory of the processes that draw the page, in MB: pictures don't count to its heap. */
async function memoryOf(browser: Browser): Promise<number> {
  const devTools = await browser.newBrowserCDPSession();
  const { processInfo } = await devTools.send("SystemInfo.getProcessInfo");
  await devTools.detach();
  const kilobytes = processInfo
    .filter(({ type }) => type === "renderer" || type === "GPU")
    .map(({ id }) => /^VmRSS:\s+(\d+)/m.exec(readFileSync(`/proc/${id}/status`, "utf8"))?.[1] ?? 0);
  return kilobytes.reduce((sum: number, one) => sum + Number(one), 0) / 1000;
}

/** Every tab, every panel, and a walk over the whole map. */
async function playRound(client: Client, panels: string[]): Promise<void> {
  await client.page.evaluate(
    async ([names, lookMs]) => {
      const look = () => new Promise((resolve) => setTimeout(resolve, lookMs));
      const tab = (index: number) => App.mainView.sendNotification("OPEN_MAIN_DOWN_ICON", index);
      for (const index of [0, 2, 3, 5, 1]) {
        tab(index);
        await look();
      }
      for (const name of names) {
        const View = findClass<typeof BaseView>(name);
        App.ViewMgr.bringPanel(name as PanelName, View?.sample?.() ?? null);
        await look();
        App.ViewMgr.closePanel(name as PanelName);
      }
      tab(1);
      await look();
      const scene = App.LayerMgr.mainScene as MainScene;
      for (let y = 500; y < 6800; y += 900) {
        for (let x = 400; x < 9000; x += 700) {
          scene.sceneMoveTo(x, y);
          await look();
        }
      }
    },
    [panels, LOOK_MS] as const,
  );
}

/** Plays the same round again and again: what it holds after the first must be enough for all. */
export async function measureMemory(): Promise<void> {
  const client = await Client.start();
  await client.enter();
  const { page } = client;
  const browser = page.context().browser() as Browser;
  const devTools = await page.context().newCDPSession(page);
  const panels = (await client.panels()).filter(
    (name) => !/^(Login|CreateRole|MainView|MainDown|MainScene)/.test(name),
  );
  // The compiler names functions by a helper that the page lacks.
  await page.evaluate("globalThis.__name = (named) => named");
  const held: number[] = [];
  for (let i = 0; i <= ROUNDS; i++) {
    await playRound(client, panels);
    // Walkers need a while until they have gone every way.
    if (i === 0) await playRound(client, panels);
    await devTools.send("HeapProfiler.collectGarbage");
    await page.waitForTimeout(1000);
    held.push(await memoryOf(browser));
  }
  await client.stop();
  const growth = (held.at(-1) as number) / (held[0] as number);
  const verdict = `${growth.toFixed(2)}  aim ${AIM}${growth > AIM ? "  MISSED" : ""}`;
  console.log(
    `${`memory after ${ROUNDS} rounds of everything, against one (${Math.round(held[0] as number)} MB)`.padEnd(60)} ${verdict}`,
  );
}
