// The browser for tests and pictures: the one that CLIENT_BROWSER names, else the one shipped as an npm package, or an
// installed Chrome where that one doesn't fit.
import { execFileSync } from "node:child_process";
import { createRequire } from "node:module";
import { tmpdir } from "node:os";
import { dirname, join } from "node:path";
import chromium, { inflate, setupLambdaEnvironment } from "@sparticuz/chromium";
import type { LaunchOptions } from "playwright";

const args = [
  "--use-angle=swiftshader",
  "--enable-unsafe-swiftshader",
  "--ignore-gpu-blocklist",
  "--autoplay-policy=no-user-gesture-required",
];

/** The package has a browser for Linux on these processors. */
const isShipped = process.platform === "linux" && process.arch === "x64";

export async function findBrowser(): Promise<LaunchOptions> {
  const own = process.env.CLIENT_BROWSER;
  const browser =
    own || isShipped ? { executablePath: own ?? (await shippedBrowser()) } : { channel: "chrome" };
  return { ...browser, args, env: process.env as Record<string, string> };
}

/** A bare machine lacks a few of the browser's libraries; the package brings them along. */
async function shippedBrowser(): Promise<string> {
  const path = await chromium.executablePath();
  if (execFileSync("ldd", [path], { encoding: "utf8" }).includes("not found")) {
    const shipped = dirname(createRequire(import.meta.url).resolve("@sparticuz/chromium"));
    await inflate(join(shipped, "../../bin/al2023.tar.br"));
    setupLambdaEnvironment(join(tmpdir(), "al2023", "lib"));
  }
  return path;
}
