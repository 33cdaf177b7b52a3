import { readFileSync } from "node:fs";
import { build } from "esbuild";
import { expect, test } from "vitest";
import { filesIn } from "./filesIn";

test("all comparisons of `npm run bench` can run in a browser", async () => {
  const files = filesIn("bench").map((file) => `bench/${file}`);
  const entryPoints = files.filter((file) => readFileSync(file, "utf8").includes("export const benches"));
  const { outputFiles } = await build({
    entryPoints,
    bundle: true,
    write: false,
    outdir: "build",
    logLevel: "silent",
  });
  expect(outputFiles.length).toBe(entryPoints.length);
});
