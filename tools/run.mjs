// Runs a TypeScript tool: node tools/run.mjs tools/build.ts [arguments]
import { mkdirSync, rmSync } from "node:fs";
import { basename, resolve } from "node:path";
import { pathToFileURL } from "node:url";
import { build } from "esbuild";

const [, , entry, ...rest] = process.argv;
const out = resolve("build/tools", `${basename(entry, ".ts")}-${process.pid}.mjs`);
mkdirSync("build/tools", { recursive: true });
await build({
  entryPoints: [entry],
  outfile: out,
  bundle: true,
  platform: "node",
  format: "esm",
  packages: "external",
  sourcemap: "inline",
  keepNames: true,
  logLevel: "warning",
}).catch(() => process.exit(1)); // esbuild has told what is wrong, and where
process.on("exit", () => rmSync(out, { force: true }));
process.argv = [process.argv[0], resolve(entry), ...rest];
process.setSourceMapsEnabled(true);
await import(pathToFileURL(out).href);
