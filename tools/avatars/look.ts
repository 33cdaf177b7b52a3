// The people and effects of the scene, as the client plays them:
//   node tools/run.mjs tools/avatars/look.ts                       serves a street to watch and prints its address
//   node tools/run.mjs tools/avatars/look.ts out.png lady,porter   writes a picture of these bodies instead
//   node tools/run.mjs tools/avatars/look.ts out.png - ui002,KJ005 … of these effects
import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import { build } from "esbuild";
import { chromium } from "playwright";
import { streetPeople } from "../../content/art/figures/cast";
import { findBrowser } from "../browser";
import { madeFile } from "../madeFile";
import type { StreetOptions } from "./street";

const [, , out, bodies = "", effects = "", act, wait = "2500"] = process.argv;
const names = (list: string) => list.split(",").filter((name) => name && name !== "-");
const options: StreetOptions = {
  bodies: bodies ? names(bodies) : streetPeople,
  effects: names(effects),
  act,
};

const { outputFiles } = await build({
  entryPoints: ["tools/avatars/street.ts"],
  bundle: true,
  write: false,
  keepNames: true,
  target: "es2022",
});
const page = `<!doctype html><body style="margin:0;height:100vh;position:relative"><script>${outputFiles[0]?.text}
open(${JSON.stringify(options)});</script>`;

const server = createServer((request, response) => {
  const path = new URL(request.url ?? "/", "http://local").pathname.slice(1);
  const body = path ? madeFile(path) : page;
  response.writeHead(body ? 200 : 404, path ? {} : { "Content-Type": "text/html; charset=utf-8" }).end(body);
});
await new Promise<void>((resolve) => server.listen(0, "127.0.0.1", resolve));
const url = `http://127.0.0.1:${(server.address() as AddressInfo).port}/`;

if (out) {
  const browser = await chromium.launch(await findBrowser());
  const tab = await browser.newPage({ viewport: { width: 750, height: 1334 } });
  tab.on("console", (message) => console.log(message.text()));
  tab.on("pageerror", (error) => console.error(error));
  await tab.goto(url);
  await tab.waitForTimeout(Number(wait));
  await tab.screenshot({ path: out });
  await browser.close();
  server.close();
} else {
  console.log(url);
}
