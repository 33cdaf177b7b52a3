// The browser for tests and pictures: the one that CLIENT_BROWSER names, else the one shipped as an npm package, or an
// installed Chrome where that one doesn't fit.
import { execFileSync } from "node:child_process";
import { existsSync, mkdirSync, mkdtempSync, readFileSync, renameSync, rmSync } from "node:fs";
import { dirname, join, resolve } from "node:path";
import chromium, { inflate, setupLambdaEnvironment } from "@sparticuz/chromium";
import type { LaunchOptions } from "playwright";

const args = [
  "--use-angle=swiftshader",
  "--enable-unsafe-swiftshader",
  "--ignore-gpu-blocklist",
  "--autoplay-policy=no-user-gesture-required",
  // The page itself needs no graphics card, and the processor does a card's work at a multiple of the price.
  "--disable-gpu-compositing",
];

/** The package has a browser for Linux on these processors. */
const isShipped = process.platform === "linux" && process.arch === "x64";

export async function findBrowser(): Promise<LaunchOptions> {
  const own = process.env.CLIENT_BROWSER;
  const browser =
    own || isShipped ? { executablePath: own ?? (await shippedBrowser()) } : { channel: "chrome" };
  // Texts are equally wide on every machine, whatever fonts it has.
  const env = { ...process.env, FONTCONFIG_FILE: resolve("tools/fonts.conf") };
  return { ...browser, args, env: env as Record<string, string> };
}

/** A bare machine lacks a few of the browser's libraries; the package brings them along. */
async function shippedBrowser(): Promise<string> {
  const shipped = "node_modules/@sparticuz/chromium";
  const { version } = JSON.parse(readFileSync(join(shipped, "package.json"), "utf8"));
  // Not beside the package, where the user may not be allowed to write.
  const folder = resolve("build/browser", version);
  if (!existsSync(folder)) await unpack(shipped, folder);
  const path = join(folder, "chromium");
  if (execFileSync("ldd", [path], { encoding: "utf8" }).includes("not found"))
    setupLambdaEnvironment(join(folder, "al2023/lib"));
  return path;
}

/**
 * The package unpacks into the temporary folder, and takes what it finds there: half a browser after a broken try, or
 * another user's. So it gets a folder of its own, which is renamed once it is complete.
 */
async function unpack(shipped: string, folder: string): Promise<void> {
  mkdirSync(dirname(folder), { recursive: true });
  const draft = mkdtempSync(`${folder}-`);
  const { TMPDIR } = process.env;
  process.env.TMPDIR = draft;
  // Both read TMPDIR right away, so it can be set back.
  const parts = [chromium.executablePath(), inflate(join(shipped, "bin/al2023.tar.br"))];
  if (TMPDIR === undefined) delete process.env.TMPDIR;
  else process.env.TMPDIR = TMPDIR;
  try {
    await Promise.all(parts);
    renameSync(draft, folder);
  } catch (error) {
    // Another process may have unpacked it first.
    if (!existsSync(folder)) throw error;
  } finally {
    rmSync(draft, { recursive: true, force: true });
  }
}
