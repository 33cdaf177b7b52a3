// npm run bench: compares our code with a plain way of doing the same, and measures how long the client takes to start
// and how much memory it holds after a long play. With `-- start`, `-- memory` or words of a name it runs only that.
import { readdirSync } from "node:fs";
import { build } from "esbuild";
import { chromium } from "playwright";
import { findBrowser } from "../tools/browser";
import { measureMemory } from "./memory";
import { measureStart } from "./start";

const wanted = process.argv[2] ?? "";
const files = readdirSync("bench").filter(
  (file) => !["run.ts", "measure.ts", "start.ts", "memory.ts"].includes(file),
);

/** These measure drawing, so every pixel is drawn; in others, pixels would only hide the cost of the code. */
const drawnInFull = ["road.ts"];

const options = await findBrowser();
const memoryArgs = ["--js-flags=--expose-gc", "--enable-precise-memory-info"];

/** Runs a file in a browser of its own: drawing that one file has left over would hold up the next. */
async function run(file: string): Promise<void> {
  const { outputFiles } = await build({
    stdin: {
      contents: `import { measure } from "./measure"; import { benches } from "./${file.slice(0, -3)}";
        measure(benches, ${JSON.stringify(wanted)});`,
      resolveDir: "bench",
      loader: "ts",
    },
    bundle: true,
    write: false,
    keepNames: true,
    target: "es2022",
    logLevel: "warning",
  });
  const browser = await chromium.launch({ ...options, args: [...(options.args ?? []), ...memoryArgs] });
  const deviceScaleFactor = drawnInFull.includes(file) ? 1 : 0.25;
  const page = await browser.newPage({ viewport: { width: 750, height: 1334 }, deviceScaleFactor });
  await page.setContent("<body style='margin:0'><div id=player style='width:750px;height:1334px'></div>");
  const done = new Promise<void>((resolve, reject) => {
    page.on("pageerror", reject);
    page.on("console", (message) => {
      if (message.text() === "done") resolve();
      else if (message.type() === "log") console.log(message.text());
    });
  });
  await page.evaluate(outputFiles[0]?.text ?? "");
  await done;
  await browser.close();
}

for (const file of files) await run(file);
if ("start".includes(wanted)) await measureStart();
if ("memory".includes(wanted)) await measureMemory();
process.exit();
