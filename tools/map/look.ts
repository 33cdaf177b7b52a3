// The scene engine on a page of its own:
//   node tools/run.mjs tools/map/look.ts town      the map by its tiles, with ways and footprints to try
//   node tools/run.mjs tools/map/look.ts street    people who walk to and fro, and effects
// It prints the address of the page, or writes a picture where a file is named. Options are JSON:
//   … town out.png '{"zoom":1,"at":{"x":0,"y":98}}'
//   … street out.png '{"bodies":["lady"],"effects":["ui002"],"act":"attack"}'
import { createServer } from "node:http";
import { basename } from "node:path";
import { build } from "esbuild";
import { chromium } from "playwright";
import { streetPeople } from "../../content/art/figures/cast";
import { listen } from "../../standin/formServer";
import { findBrowser } from "../browser";
import { madeFile } from "../madeFile";
import { packMap } from "./pack";
import type { StreetOptions } from "./street";
import type { TownOptions } from "./town";

const town: TownOptions = { at: { x: 0, y: 113 }, zoom: 0.084 };
const street: StreetOptions = { bodies: streetPeople, effects: [] };
const pages = {
  town: { options: town, viewport: { width: 1500, height: 1200 } },
  street: { options: street, viewport: { width: 750, height: 1334 } },
};

const [, , name = "town", out, wanted = "{}"] = process.argv;
const page = pages[name as keyof typeof pages];
if (!page) throw new Error(`${Object.keys(pages).join(" or ")} expected, got ${name}`);

const { outputFiles } = await build({
  entryPoints: [`tools/map/${name}.ts`],
  bundle: true,
  write: false,
  keepNames: true,
  target: "es2022",
});
const options = JSON.stringify({ ...page.options, ...JSON.parse(wanted) });
const html = `<!doctype html><body style="margin:0;height:100vh;position:relative"><script>${outputFiles[0]?.text}
open(${options}).then(() => { document.title = "ready"; });</script>`;

const files = packMap();
const server = createServer(async (request, response) => {
  const path = new URL(request.url ?? "/", "http://local").pathname.slice(1);
  const body = path ? (files[basename(path)] ?? (await madeFile(path))) : html;
  response.writeHead(body ? 200 : 404, path ? {} : { "Content-Type": "text/html; charset=utf-8" }).end(body);
});
const { url, stop } = await listen(server);

if (out) {
  const browser = await chromium.launch(await findBrowser());
  const tab = await browser.newPage({ viewport: page.viewport });
  tab.on("console", (message) => console.log(message.text()));
  tab.on("pageerror", (error) => console.error(error));
  await tab.goto(url, { waitUntil: "networkidle" });
  await tab.waitForFunction(() => document.title === "ready");
  await tab.waitForTimeout(500);
  await tab.screenshot({ path: out });
  await browser.close();
  await stop();
} else {
  console.log(url);
}
