// npm run bench [-- NAME]: how long our code takes against a plain way of doing the same, both measured in one run;
// and how long the client takes to start (NAME "start").
import { readdirSync } from "node:fs";
import { build } from "esbuild";
import { chromium } from "playwright";
import { findBrowser } from "../tools/browser";
import { measureStart } from "./start";

const wanted = process.argv[2] ?? "";
const files = readdirSync("bench").filter((file) => !["run.ts", "measure.ts", "start.ts"].includes(file));

const { outputFiles } = await build({
  stdin: {
    contents: `import { measure } from "./measure";
${files.map((file, i) => `import { benches as b${i} } from "./${file.slice(0, -3)}";`).join("\n")}
measure([${files.map((_, i) => `...b${i}`).join(", ")}], ${JSON.stringify(wanted)});`,
    resolveDir: "bench",
    loader: "ts",
  },
  bundle: true,
  write: false,
  keepNames: true,
  target: "es2022",
  logLevel: "warning",
});

const options = await findBrowser();
const memoryArgs = ["--js-flags=--expose-gc", "--enable-precise-memory-info"];
const browser = await chromium.launch({ ...options, args: [...(options.args ?? []), ...memoryArgs] });
const page = await browser.newPage({ viewport: { width: 750, height: 1334 } });
page.on("console", (message) => console.log(message.text()));
page.on("pageerror", (error) => {
  console.error(error);
  process.exit(1);
});
await page.setContent("<body style='margin:0'><div id=player style='width:750px;height:1334px'></div>");
const done = page.waitForFunction("globalThis.benchDone", undefined, { timeout: 600_000 });
await page.evaluate(outputFiles[0]?.text ?? "");
await done;
await browser.close();

if ("start".includes(wanted)) await measureStart();
