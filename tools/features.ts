import { existsSync, readFileSync } from "node:fs";
import { join, relative } from "node:path";
import { type Plugin, build as transpile } from "esbuild";
import { filesIn } from "./filesIn";

/**
 * Every module in these folders is a part of the client, even if nobody imports it: first what the login needs, then
 * the game.
 */
const folders = {
  start: ["src/core", "src/data", "src/net", "src/ui", "src/engine", "src/game/createRole"],
  game: ["src/estate", "src/game"],
};

/**
 * Builds for players lack the developers' gallery. `NODE_ENV` can't tell: some environments always say "production".
 */
export const isRelease = !!process.env.CLIENT_RELEASE;
const gallery = "src/game/test/";

/** Whether a file belongs to the client: tests don't, nor does what only tests use. */
const isModule = (file: string) =>
  /\.ts$/.test(file) && !/\.(test|d)\.ts$|(^|\/)(trial|test[A-Z]\w*)\.ts$/.test(file);

function modulesIn(folder: string): string[] {
  if (!existsSync(folder)) return [];
  return filesIn(folder)
    .filter(isModule)
    .map((file) => join(folder, file))
    .filter((file) => !(isRelease && file.startsWith(gallery)))
    .sort();
}

/** What the first script hands to the second, beside its own features. */
const below = () => [...modulesIn("src/platform"), "build/messages/proto.ts"];
const ofStart = () => folders.start.flatMap(modulesIn);
const ofGame = () => {
  const known = ofStart();
  return folders.game.flatMap(modulesIn).filter((file) => !known.includes(file));
};

const imports = (files: readonly string[]) =>
  files.map((file, i) => `import * as m${i} from ${JSON.stringify(`./${file}`)};`).join("\n");

/** `import features from "virtual:features/start"` gives all modules that the login needs, or those of the game. */
export const featuresPlugin: Plugin = {
  name: "features",
  setup(build) {
    build.onResolve({ filter: /^virtual:features/ }, ({ path }) => ({ path, namespace: "features" }));
    build.onLoad({ filter: /.*/, namespace: "features" }, ({ path }) => {
      const own = path.endsWith("game") ? ofGame() : ofStart();
      const files = path.endsWith("game") ? own : [...own, ...below()];
      const contents = `${imports(files)}
export default [${own.map((_, i) => `m${i}`).join(", ")}];
export const parts = {${files.map((file, i) => `${JSON.stringify(file)}: m${i}`).join(", ")}};`;
      return { contents, resolveDir: process.cwd() };
    });
  },
};

/** What modules export, by their files. */
async function exportsOf(entryPoints: string[]): Promise<Map<string, readonly string[]>> {
  const { metafile } = await transpile({
    entryPoints,
    format: "esm",
    metafile: true,
    write: false,
    outdir: ".",
  });
  return new Map(
    Object.values(metafile.outputs).map(({ entryPoint = "", exports }) => [join(entryPoint), exports]),
  );
}

/** For the game's script: takes whatever the first script contains from there. */
export const sharedPlugin: Plugin = {
  name: "shared",
  async setup(build) {
    const shared = await exportsOf([...ofStart(), ...below()]);
    build.onResolve({ filter: /^\.\.?\// }, ({ path, resolveDir, namespace }) => {
      if (namespace !== "file") return undefined;
      const file = `${relative(process.cwd(), join(resolveDir, path)).replace(/\.ts$/, "")}.ts`;
      return shared.has(file) ? { path: file, namespace: "shared" } : undefined;
    });
    build.onResolve({ filter: /^pixi\.js/ }, () => ({
      errors: [{ text: "only the platform layer knows the renderer" }],
    }));
    build.onLoad({ filter: /.*/, namespace: "shared" }, ({ path }) => {
      const part = `clientParts[${JSON.stringify(path)}]`;
      // A variable that changes later is read anew each time.
      const isLive = /^export let /m.test(readFileSync(path, "utf8"));
      const contents = isLive
        ? `module.exports = ${part};`
        : `export const { ${shared.get(path)?.join(", ")} } = ${part};`;
      return { contents };
    });
  },
};
