import { extname } from "node:path";
import { gzipSync } from "node:zlib";
import { Client } from "../journeys/Client";
import { build } from "../tools/build";

const ROUNDS = 5;

/** What the player waits on: this machine, and a middling phone on a mobile network. */
const devices = [
  { name: "here", slowdown: 1, latency: 0, downloadThroughput: -1 },
  { name: "phone", slowdown: 4, latency: 60, downloadThroughput: 2_000_000 },
];

/** Measures from the request of the page until the login screen shows, and what is downloaded for it. */
export async function measureStart(): Promise<void> {
  await build();
  const client = await Client.start();
  const { page } = client;
  // Phones have a font for Chinese.
  await page.route("**/font/*", (route) => route.abort());
  const devTools = await page.context().newCDPSession(page);
  await devTools.send("Network.enable");
  await devTools.send("Network.setCacheDisabled", { cacheDisabled: true });

  const start = async () => {
    await page.reload();
    const shown = await page.waitForFunction(
      () => globalThis.App?.ViewMgr?.isShowAndVisible("LoginMainView") && performance.now(),
    );
    return (await shown.jsonValue()) as number;
  };

  const files = new Set<string>();
  page.on("response", (response) => files.add(response.url().replace(/\?.*/, "")));
  await start();

  for (const { name, slowdown, ...network } of devices) {
    await devTools.send("Emulation.setCPUThrottlingRate", { rate: slowdown });
    await devTools.send("Network.emulateNetworkConditions", {
      offline: false,
      uploadThroughput: -1,
      ...network,
    });
    const times: number[] = [];
    for (let i = 0; i < ROUNDS; i++) times.push(await start());
    const median = times.sort((a, b) => a - b)[ROUNDS >> 1] as number;
    print(`from the page to the login screen, ${name}`, `${(median / 1000).toFixed(2)} s`);
  }

  const sizes = new Map<string, number>();
  for (const url of files) {
    const kind = extname(new URL(url).pathname) || ".html";
    const bytes = await (await fetch(url)).arrayBuffer();
    sizes.set(kind, (sizes.get(kind) ?? 0) + gzipSync(bytes).length);
  }
  await client.stop();

  const kilobytes = (bytes: number) => `${Math.round(bytes / 1000)} kB`;
  const all = [...sizes].sort(([, a], [, b]) => b - a);
  const total = all.reduce((sum, [, bytes]) => sum + bytes, 0);
  const parts = all.map(([kind, bytes]) => `${kind} ${kilobytes(bytes)}`).join(", ");
  print("downloaded for it, compressed", `${kilobytes(total)}: ${parts}`);
}

const print = (name: string, value: string) => console.log(`${name.padEnd(60)} ${value}`);
