// The browser for tests and pictures: the one that CLIENT_BROWSER names, else the one shipped as an npm package.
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

export async function findBrowser(): Promise<LaunchOptions> {
  const executablePath = process.env.CLIENT_BROWSER ?? (await shippedBrowser());
  return { executablePath, args, env: process.env as Record<string, string> };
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
