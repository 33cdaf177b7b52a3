import { readdir } from "node:fs/promises";
import { SourceMap } from "node:module";
import { basename, relative, resolve } from "node:path";
import { runInThisContext } from "node:vm";
import { build, type Plugin } from "esbuild";
import type { Part } from "../../content/art/parts";
import type { ScreenElement } from "../../content/screens/kit/ScreenElement";

export const screensDir = "content/screens";
/** Its pictures are loaded before any other package, so the others don't pack them again. */
export const sharedPackage = "UILibNew";

/** A picture item: the name of a part, or a drawing of the package's own. */
type PictureSource = string | Part;

/** A package as its authors wrote it. */
export interface PackageSource {
  name: string;
  components: Map<string, ScreenElement & { tag: "component" }>;
  pictures: Map<string, PictureSource>;
}

const runtime: Plugin = {
  name: "screen runtime",
  setup({ onResolve }) {
    onResolve({ filter: /^#screen\// }, () => ({ path: resolve(screensDir, "kit/jsx-runtime.ts") }));
  },
};

type Modules = Record<string, Record<string, unknown>>;

/** Runs the bundled files of a package. An error tells the line of the package that it came from. */
function evaluate(code: string, map: SourceMap, folder: string): Modules {
  const module = { exports: {} as Modules };
  try {
    runInThisContext(`(module, exports) => {${code}}`, { filename: "screens" })(module, module.exports);
  } catch (error) {
    const { message, stack = "" } = error as Error;
    for (const [, line, column] of stack.matchAll(/screens:(\d+):(\d+)/g)) {
      const place = map.findEntry(Number(line) - 1, Number(column) - 1);
      const file = "originalSource" in place ? relative(folder, place.originalSource) : "..";
      if (!("originalLine" in place) || file.startsWith("..")) continue;
      const where = `${relative(".", `${folder}/${file}`)}:${place.originalLine + 1}: `;
      throw new Error(message.startsWith(where) ? message : where + message);
    }
    throw error;
  }
  return module.exports;
}

export async function packageNames(): Promise<string[]> {
  const entries = await readdir(screensDir, { withFileTypes: true });
  return entries.filter((entry) => entry.isDirectory() && entry.name !== "kit").map((entry) => entry.name);
}

/**
 * Reads "content/screens/<Package>": each TSX file gives the item of its name by its default export and further
 * items by named ones; "pictures.ts" gives picture items by name.
 */
export async function loadPackage(name: string, within = screensDir): Promise<PackageSource> {
  const folder = `${within}/${name}`;
  const files = (await readdir(folder))
    .filter((file) => /^(?!\.|.*\.test\.).*\.tsx$|^pictures\.ts$/.test(file))
    .sort();
  const { outputFiles } = await build({
    stdin: {
      contents: files.map((file, i) => `export * as m${i} from "./${file}";`).join("\n"),
      resolveDir: resolve(folder),
    },
    bundle: true,
    write: false,
    outdir: ".",
    sourcemap: "external",
    format: "cjs",
    platform: "node",
    logLevel: "silent",
    plugins: [runtime],
    tsconfigRaw: { compilerOptions: { jsx: "react-jsxdev", jsxImportSource: "#screen" } },
  });
  const [map = "", code = ""] = outputFiles.map(({ text }) => text);
  const modules = evaluate(code, new SourceMap(JSON.parse(map)), folder);

  const source: PackageSource = { name, components: new Map(), pictures: new Map() };
  files.forEach((file, i) => {
    const items = modules[`m${i}`] ?? {};
    if (file === "pictures.ts") {
      source.pictures = new Map(Object.entries(items.default as Record<string, PictureSource>));
      return;
    }
    for (const [key, element] of Object.entries(items)) {
      const item = key === "default" ? basename(file, ".tsx") : key;
      const where = relative(".", `${folder}/${file}`);
      if ((element as ScreenElement | undefined)?.tag !== "component")
        throw new Error(
          `${where}: "${item}" should be a component, it is ${JSON.stringify(element)?.slice(0, 80)}`,
        );
      if (source.components.has(item)) throw new Error(`${where}: "${item}" is there twice`);
      source.components.set(item, element as ScreenElement & { tag: "component" });
    }
  });
  return source;
}
