import { readFileSync } from "node:fs";
import type { Browser } from "playwright";
import { Client } from "../journeys/Client";
import type { PanelName } from "../src/core/registry/PanelResCfg";
import type { BaseView } from "../src/core/view/BaseView";
import type { MainScene } from "../src/estate/MainScene";

/** How long a hurried player looks at something. */
const LOOK_MS = 800;
/** Time for passers-by to load and for old pictures to leave the graphics memory, even on a busy machine. */
const SETTLED_MS = 8000;
const WATCH_MS = 1000;
/** Every pixel is drawn; tests draw fewer. */
const SHARPNESS = 1;
/** In MB. A phone ends a page that takes 1000 to 1500. */
const TOWN_AIM = 450;
const MOST_AIM = 800;
const GROWTH_AIM = 1.1;

/** Main memory of the whole browser, in MB. */
interface Memory {
  all: number;
  /** By kind of process; "GPU" has all that lies in the graphics memory of a phone. */
  parts: Record<string, number>;
}

async function memoryOf(browser: Browser): Promise<Memory> {
  const devTools = await browser.newBrowserCDPSession();
  const { processInfo } = await devTools.send("SystemInfo.getProcessInfo");
  await devTools.detach();
  const memory: Memory = { all: 0, parts: {} };
  for (const { id, type } of processInfo) {
    const kilobytes = /^Pss:\s+(\d+)/m.exec(readFileSync(`/proc/${id}/smaps_rollup`, "utf8"))?.[1];
    const megabytes = Number(kilobytes) / 1000;
    memory.all += megabytes;
    memory.parts[type] = (memory.parts[type] ?? 0) + megabytes;
  }
  return memory;
}

function tell(what: string, figure: number, aim: number, { parts }: Memory): void {
  const digits = aim < 10 ? 2 : 0;
  const where = Object.entries(parts).map(([type, part]) => `${type} ${part.toFixed()}`);
  console.log(`${what.padEnd(60)} ${figure.toFixed(digits)}  aim ${aim}${figure > aim ? "  MISSED" : ""}`);
  console.log(`  ${where.join(", ")}`);
}

/** Every tab, every panel, and a walk over the whole map. */
async function playRound(client: Client, panels: PanelName[]): Promise<void> {
  await client.page.evaluate(
    async ([names, lookMs]) => {
      const look = () => new Promise((resolve) => setTimeout(resolve, lookMs));
      const tab = (index: number) => App.mainView.sendNotification("OPEN_MAIN_DOWN_ICON", index);
      for (const index of [0, 2, 3, 5, 1]) {
        tab(index);
        await look();
      }
      for (const name of names) {
        const View: typeof BaseView | null = findClass(name);
        App.ViewMgr.bringPanel(name, View?.sample?.() ?? null);
        await look();
        App.ViewMgr.closePanel(name);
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

/** Plays the same round again and again: after the first one, memory should hardly grow. */
export async function measureMemory(): Promise<void> {
  const client = await Client.start({ sharpness: SHARPNESS, pace: 1, keepsLittle: true });
  await client.openAll();
  await client.enter();
  const { page } = client;
  const browser = page.context().browser() as Browser;
  const devTools = await page.context().newCDPSession(page);
  const panels = (await client.panels()).filter(
    (name) => !/^(Login|CreateRole|MainView|MainDown|MainScene)/.test(name),
  );
  const atRest = async () => {
    await page.waitForTimeout(SETTLED_MS);
    await devTools.send("HeapProfiler.collectGarbage");
    await page.waitForTimeout(1000);
    return memoryOf(browser);
  };
  const town = await atRest();
  tell("memory of the town, in MB", town.all, TOWN_AIM, town);
  let most = town;
  let watching = Promise.resolve();
  const watch = setInterval(() => {
    watching = memoryOf(browser).then((now) => {
      if (now.all > most.all) most = now;
    });
  }, WATCH_MS);
  await playRound(client, panels);
  const once = await atRest();
  await playRound(client, panels);
  const twice = await atRest();
  clearInterval(watch);
  await watching;
  await client.stop();
  tell("most memory while everything is played, in MB", most.all, MOST_AIM, most);
  tell("memory after a second round of everything, against one", twice.all / once.all, GROWTH_AIM, twice);
}
