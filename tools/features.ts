import { readdirSync } from "node:fs";
import { join } from "node:path";
import type { Plugin } from "esbuild";

/** Every module in these folders is part of the client by standing there. */
const folders = ["src/core", "src/data", "src/net", "src/ui", "src/engine", "src/estate", "src/game"];

/** These join it only when somebody imports them: the estate does without. */
const onDemand = ["src/engine/world/", "src/engine/quad/", "src/ui/emoji/"];

/** Neither tests nor what only tests use. */
const isModule = (file: string) =>
  file.endsWith(".ts") && !file.endsWith(".test.ts") && !file.endsWith(".d.ts") && !file.endsWith("trial.ts");

function modulesIn(folder: string): string[] {
  try {
    return readdirSync(folder, { recursive: true, encoding: "utf8" })
      .filter(isModule)
      .map((file) => join(folder, file))
      .filter((file) => !onDemand.some((start) => file.startsWith(start)))
      .sort();
  } catch {
    return [];
  }
}

/** `import features from "virtual:features"` gives all their modules. */
export const featuresPlugin: Plugin = {
  name: "features",
  setup(build) {
    build.onResolve({ filter: /^virtual:features$/ }, ({ path }) => ({ path, namespace: "features" }));
    build.onLoad({ filter: /.*/, namespace: "features" }, () => {
      const files = folders.flatMap(modulesIn);
      const imports = files.map((file, i) => `import * as m${i} from ${JSON.stringify(`./${file}`)};`);
      const list = files.map((_, i) => `m${i}`).join(", ");
      return { contents: `${imports.join("\n")}\nexport default [${list}];`, resolveDir: process.cwd() };
    });
  },
};
