// Runs before tests that look into the build, so that each of them, even alone, meets what is in the sources.
import { statSync } from "node:fs";
import { join } from "node:path";
import type { TestProject } from "vitest/node";
import { build, site } from "./build";
import { filesIn } from "./filesIn";

/** The sources that matter to a project of tests: journeys play the client, others look at its screens. */
const sources: Readonly<Record<string, readonly string[]>> = {
  client: ["content", "tools", "src/net/messages"],
  journeys: ["content", "tools", "src"],
};

const newest = (folder: string) =>
  filesIn(folder)
    .filter((file) => !file.includes(".test."))
    .reduce((last, file) => Math.max(last, statSync(join(folder, file)).mtimeMs), 0);

export async function setup({ name }: TestProject): Promise<void> {
  const [project = ""] = name.split(" ");
  const built = statSync(`${site}/manifest.json`, { throwIfNoEntry: false })?.mtimeMs ?? 0;
  if (sources[project]?.some((folder) => newest(folder) > built)) await build();
}
