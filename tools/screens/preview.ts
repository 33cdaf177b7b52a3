// Shows items as the client draws them:
//   node tools/run.mjs tools/screens/preview.ts out.png Package/Item Package/Item@750x1624 Package/Item#controller=page …
// A single one becomes a picture of its own size, several a sheet; with a folder ("out/") each gets its own file.
// "--clear" leaves out the ground behind them.
import { existsSync, mkdirSync, readFileSync, writeFileSync } from "node:fs";
import { build as bundle } from "esbuild";
import { chromium, type Page } from "playwright";
import { findBrowser } from "../browser";
import { build, site } from "../build";
import { madeFile } from "../madeFile";
import { packageNames } from "./loadPackage";

export interface Request {
  item: string;
  size?: [width: number, height: number];
  /** Page by controller. */
  pages: Record<string, string>;
}

const margin = 24;

function readRequest(text: string): Request {
  const [, item = text, width, height, pages = ""] = /^([^@#]+)(?:@(\d+)x(\d+))?(?:#(.*))?$/.exec(text) ?? [];
  return {
    item,
    size: width ? [Number(width), Number(height)] : undefined,
    pages: Object.fromEntries(pages.split(",").flatMap((pair) => (pair ? [pair.split("=")] : []))),
  };
}

/** A file of the build, else of the content. */
async function answer(path: string): Promise<Uint8Array | undefined> {
  if (existsSync(site + path)) return readFileSync(site + path);
  const made = await madeFile(path.slice(1));
  if (!made) console.warn(`there is no file ${path}`);
  return made;
}

/** When the page got its last picture; great scenes take seconds to draw. */
let lastAnswer = 0;

async function allShown(page: Page): Promise<void> {
  do await page.waitForTimeout(700);
  while (Date.now() - lastAnswer < 600);
}

async function openPage(page: Page, packages: string[]): Promise<void> {
  const { outputFiles } = await bundle({
    entryPoints: ["tools/screens/previewPage.ts"],
    bundle: true,
    write: false,
    format: "iife",
    globalName: "preview",
    keepNames: true,
  });
  const html = `<body style="margin:0;height:100vh;background:${clear ? "none" : "#5a7a6a"}"></body><script>${outputFiles[0]?.text.replaceAll("</script", "<\\/script")}</script>`;
  await page.route("**", async (route) => {
    const path = new URL(route.request().url()).pathname;
    if (path === "/") return route.fulfill({ body: html, contentType: "text/html" });
    const body = await answer(decodeURIComponent(path));
    lastAnswer = Date.now();
    return route.fulfill(body ? { body: Buffer.from(body) } : { status: 404 });
  });
  await page.goto("http://preview.invalid/");
  await page.evaluate((names) => preview.start(names), packages);
}

const clear = process.argv.includes("--clear");
const [out = "preview.png", ...items] = process.argv.slice(2).filter((word) => word !== "--clear");
await build(["screens", "fonts"]).catch((error: Error) => console.error(error.message));
const packages = await packageNames();

const browser = await chromium.launch(await findBrowser());
const page = await browser.newPage({ viewport: { width: 750, height: 1334 } });
page.on("console", (message) => console.log(message.text()));
page.on("pageerror", (error) => console.error(error.stack));
await openPage(page, packages);
const shots: string[] = [];
for (const request of items.map(readRequest)) {
  await page.setViewportSize({ width: 750, height: request.size?.[1] ?? 1334 });
  const size = await page.evaluate((one) => preview.show(one), request);
  if (!size) {
    console.error(`there is no item "${request.item}"`);
    process.exitCode = 1;
    shots.push("");
    continue;
  }
  await allShown(page);
  const room = size[0] < 750 ? margin : 0;
  const clip = { x: 0, y: 0, width: size[0] + room, height: size[1] + room };
  shots.push((await page.screenshot({ clip, omitBackground: clear })).toString("base64"));
}
if (out.endsWith("/") || shots.length === 1) {
  if (out.endsWith("/")) mkdirSync(out, { recursive: true });
  for (const [i, shot] of shots.entries()) {
    const file = out.endsWith("/") ? `${out}${items[i]?.replace(/[/@#=,]/g, "-")}.png` : out;
    if (shot) writeFileSync(file, Buffer.from(shot, "base64"));
  }
  await browser.close();
  process.exit();
}
const sheet = await browser.newPage({ viewport: { width: items.length > 2 ? 2300 : 1530, height: 100 } });
const images = shots.map((shot) => `<img src="data:image/png;base64,${shot}">`).join("");
await sheet.setContent(
  `<body style="margin:8px;display:flex;flex-wrap:wrap;gap:8px;align-items:start">${images}`,
);
await sheet.screenshot({ path: out, fullPage: true });
await browser.close();
