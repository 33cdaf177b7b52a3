// Runs a TypeScript tool: node tools/run.mjs tools/build.ts [arguments]
import { mkdirSync } from "node:fs";
import { basename, resolve } from "node:path";
import { pathToFileURL } from "node:url";
import { build } from "esbuild";

const [, , entry, ...rest] = process.argv;
const out = resolve("build/tools", `${basename(entry, ".ts")}-${process.pid}.mjs`);
mkdirSync("build/tools", { recursive: true });
const { metafile } = await build({
  entryPoints: [entry],
  outfile: out,
  bundle: true,
  platform: "node",
  format: "esm",
  packages: "external",
  sourcemap: "inline",
  keepNames: true,
  metafile: true,
  // The file goes as soon as it runs, since Ctrl-C leaves no time to tidy up.
  banner: { js: 'process.getBuiltinModule("fs").rmSync(import.meta.filename);' },
  logLevel: "warning",
}).catch(() => process.exit(1)); // esbuild has told what is wrong, and where
globalThis.toolFiles = Object.keys(metafile.inputs);
process.argv = [process.argv[0], resolve(entry), ...rest];
process.setSourceMapsEnabled(true);
await import(pathToFileURL(out).href);
