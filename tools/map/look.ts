// The town as the map model knows it:
//   node tools/run.mjs tools/map/look.ts            serves a page to try it by hand and prints its address
//   node tools/run.mjs tools/map/look.ts out.png    writes a picture instead; '{"zoom":1,"at":{"x":0,"y":98}}' moves it
import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import { basename } from "node:path";
import { build } from "esbuild";
import { chromium } from "playwright";
import { findBrowser } from "../browser";
import { madeFile } from "../madeFile";
import { packMap } from "./pack";
import type { TrialOptions } from "./trial";

const [, , out, wanted = "{}"] = process.argv;
const options: TrialOptions = { at: { x: 0, y: 113 }, zoom: 0.084, ...JSON.parse(wanted) };

const { outputFiles } = await build({
  entryPoints: ["tools/map/trial.ts"],
  bundle: true,
  write: false,
  keepNames: true,
  target: "es2022",
});
const page = `<!doctype html><body style="margin:0;height:100vh;position:relative"><script>${outputFiles[0]?.text}
open(${JSON.stringify(options)}).then(() => { document.title = "ready"; });</script>`;

const files = packMap();
const server = createServer((request, response) => {
  const path = new URL(request.url ?? "/", "http://local").pathname.slice(1);
  const body = path ? (files[basename(path)] ?? madeFile(path)) : page;
  response.writeHead(body ? 200 : 404, path ? {} : { "Content-Type": "text/html; charset=utf-8" }).end(body);
});
await new Promise<void>((resolve) => server.listen(0, "127.0.0.1", resolve));
const url = `http://127.0.0.1:${(server.address() as AddressInfo).port}/`;

if (out) {
  const browser = await chromium.launch(await findBrowser());
  const tab = await browser.newPage({ viewport: { width: 1500, height: 1200 } });
  tab.on("console", (message) => console.log(message.text()));
  tab.on("pageerror", (error) => console.error(error));
  await tab.goto(url);
  await tab.waitForFunction(() => document.title === "ready");
  await tab.waitForTimeout(500);
  await tab.screenshot({ path: out });
  await browser.close();
  server.close();
} else {
  console.log(url);
}
