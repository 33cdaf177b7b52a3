// Before journeys: a test started by itself plays what stands in the sources.
import { readdirSync, statSync } from "node:fs";
import { join } from "node:path";
import { build, site } from "./build";

const newest = (folder: string) =>
  readdirSync(folder, { recursive: true, encoding: "utf8" })
    .filter((file) => !file.includes(".test."))
    .reduce((last, file) => Math.max(last, statSync(join(folder, file)).mtimeMs), 0);

export async function setup(): Promise<void> {
  const built = statSync(`${site}/manifest.json`, { throwIfNoEntry: false })?.mtimeMs ?? 0;
  if (["src", "content", "tools"].some((folder) => newest(folder) > built)) await build();
}
