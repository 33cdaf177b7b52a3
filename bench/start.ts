import type { CDPSession } from "playwright";
import { Client } from "../journeys/Client";

const ROUNDS = 3;
/** A middling phone on a mobile network: 10 Mbit/s and 60 ms. */
const line = { offline: false, latency: 60, downloadThroughput: 1_250_000, uploadThroughput: -1 };
const SLOWDOWN = 4;

interface Figure {
  name: string;
  unit: "kB" | "s";
  aim: number;
}

const figures = {
  loginSize: { name: "downloaded before the login screen", unit: "kB", aim: 700 },
  loginTime: { name: "from the page to the login screen", unit: "s", aim: 2 },
  townTime: { name: "from the login to a town with everything in view", unit: "s", aim: 2.5 },
  townSize: { name: "downloaded for that", unit: "kB", aim: 1600 },
} satisfies Record<string, Figure>;

type Start = Record<keyof typeof figures, number>;

/** Notes when the title goes. The page measures it itself, for it is too busy to be asked from outside. */
function whenTitleLifts() {
  const page = window as unknown as { removeLoadingPage(): void };
  const { removeLoadingPage } = page;
  const begun = performance.now();
  const lifted = { ms: 0 };
  page.removeLoadingPage = () => {
    removeLoadingPage();
    lifted.ms = performance.now() - begun;
  };
  return lifted;
}

/** Measures one start, by a player who enters as soon as the login screen shows. */
async function start(client: Client, devTools: CDPSession): Promise<Start> {
  const { page } = client;
  let bytes = 0;
  const count = ({ encodedDataLength }: { encodedDataLength: number }) => {
    bytes += encodedDataLength;
  };
  const url = page.url();
  await page.goto("about:blank");
  await devTools.send("Network.clearBrowserCache");
  devTools.on("Network.loadingFinished", count);
  // The login needs nothing of what comes from then on.
  const loginBytes = page.waitForRequest("**/js/game_*").then(() => bytes);
  const asked = performance.now();
  await page.goto(url, { waitUntil: "commit" });
  await client.shows("LoginMainView");
  const shown = performance.now();
  const lifted = await page.evaluateHandle(whenTitleLifts);
  await client.enter();
  const townTime = await lifted.evaluate(({ ms }) => ms);
  devTools.off("Network.loadingFinished", count);
  return {
    loginSize: (await loginBytes) / 1000,
    loginTime: (shown - asked) / 1000,
    townTime: townTime / 1000,
    townSize: (bytes - (await loginBytes)) / 1000,
  };
}

/** From the address to the town, as on a phone. */
export async function measureStart(): Promise<void> {
  const client = await Client.start({ pace: 1 });
  // After this first login, the files that are made on request are there.
  await client.enter();
  const devTools = await client.page.context().newCDPSession(client.page);
  await devTools.send("Network.enable");
  await devTools.send("Network.emulateNetworkConditions", line);
  await devTools.send("Emulation.setCPUThrottlingRate", { rate: SLOWDOWN });
  const starts: Start[] = [];
  for (let i = 0; i < ROUNDS; i++) starts.push(await start(client, devTools));
  await client.stop();

  for (const [key, { name, unit, aim }] of Object.entries(figures)) {
    const values = starts.map((one) => one[key as keyof Start]).sort((a, b) => a - b);
    const value = values[ROUNDS >> 1] as number;
    const shown = `${unit === "s" ? value.toFixed(2) : Math.round(value)} ${unit}`;
    console.log(`${name.padEnd(60)} ${shown}  aim ${aim}${value > aim * 1.05 ? "  MISSED" : ""}`);
  }
}
