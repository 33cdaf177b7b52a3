// Shows items as the client draws them:
//   node tools/run.mjs tools/screens/preview.ts out.png Package/Item Package/Item@750x1624 Package/Item#controller=page …
import { existsSync, readdirSync, readFileSync } from "node:fs";
import { createRequire } from "node:module";
import { build } from "esbuild";
import { chromium, type Page } from "playwright";
import { picture } from "../../content/art/pictures";
import { rasterise } from "../../content/art/raster";
import { CHINESE_FONT_FILE } from "../../src/platform/text/fonts";
import { findBrowser } from "../browser";
import { compileScreens } from "./compileScreens";

export interface Request {
  item: string;
  size?: [width: number, height: number];
  /** Page by controller. */
  pages: Record<string, string>;
}

const folder = "build/www/resource/ui";
const margin = 24;

function readRequest(text: string): Request {
  const [, item = text, width, height, pages = ""] = /^([^@#]+)(?:@(\d+)x(\d+))?(?:#(.*))?$/.exec(text) ?? [];
  return {
    item,
    size: width ? [Number(width), Number(height)] : undefined,
    pages: Object.fromEntries(pages.split(",").flatMap((pair) => (pair ? [pair.split("=")] : []))),
  };
}

function answer(path: string): Buffer | undefined {
  if (path === "/font.ttf") return readFileSync(createRequire(import.meta.url).resolve(CHINESE_FONT_FILE));
  if (path.startsWith("/ui/"))
    return existsSync(folder + path.slice(3)) ? readFileSync(folder + path.slice(3)) : undefined;
  const drawn = picture(path.slice(1));
  return drawn && rasterise(drawn.svg);
}

async function openPage(page: Page, packages: string[]): Promise<void> {
  const { outputFiles } = await build({
    entryPoints: ["tools/screens/previewPage.ts"],
    bundle: true,
    write: false,
    format: "iife",
    globalName: "preview",
    keepNames: true,
  });
  const html = `<body style="margin:0;height:100vh;background:#5a7a6a"></body><script>${outputFiles[0]?.text.replaceAll("</script", "<\\/script")}</script>`;
  await page.route("**", (route) => {
    const path = new URL(route.request().url()).pathname;
    if (path === "/") return route.fulfill({ body: html, contentType: "text/html" });
    const body = answer(decodeURIComponent(path));
    return route.fulfill(body ? { body } : { status: 404 });
  });
  await page.goto("http://preview.invalid/");
  await page.evaluate((names) => preview.start(names), packages);
}

const [out = "preview.png", ...items] = process.argv.slice(2);
await compileScreens(folder).then(
  (warnings) => console.warn(warnings.join("\n")),
  (error: Error) => console.error(error.message),
);
const packages = readdirSync(folder).flatMap((file) => (file.endsWith(".json") ? [file.slice(0, -5)] : []));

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
    continue;
  }
  await page.waitForTimeout(400);
  const clip = { x: 0, y: 0, width: Math.min(750, size[0] + margin), height: size[1] + margin };
  shots.push((await page.screenshot({ clip })).toString("base64"));
}
const sheet = await browser.newPage({ viewport: { width: items.length > 2 ? 2300 : 1530, height: 100 } });
const images = shots.map((shot) => `<img src="data:image/png;base64,${shot}">`).join("");
await sheet.setContent(
  `<body style="margin:8px;display:flex;flex-wrap:wrap;gap:8px;align-items:start">${images}`,
);
await sheet.screenshot({ path: out, fullPage: true });
await browser.close();
