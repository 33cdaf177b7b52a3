// Builds what a phone downloads, except for drawn files, and the types of the content into build/types.
import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { basename, dirname } from "node:path";
import { type BuildOptions, build as bundle, type Plugin } from "esbuild";
import { undrawnItems } from "../content/art/pictures/items";
import { MapConst } from "../src/engine/map/MapConst";
import { type PackageData, pageKey } from "../src/platform/kit/format";
import { pagesWithin } from "../src/platform/kit/itemsWithin";
import type { ResourceManifest } from "../src/platform/resources/Resources";
import { errorText } from "./errorText";
import { featuresPlugin, isRelease, sharedPlugin } from "./features";
import { cutFonts } from "./fonts";
import { licensesOf } from "./licenses";
import { packMap } from "./map/pack";
import { packTown, TOWN, townFiles } from "./map/packTown";
import { compileMessages } from "./messages/compile";
import { pixiPlugin } from "./pixi";
import { compileScreens } from "./screens/compileScreens";
import { sharedPackage } from "./screens/loadPackage";
import { buildShellPages } from "./shellPages";
import { writeClassTypes } from "./sourceClasses";
import { packTables } from "./tables/pack";

/** A release is built beside the site that developers play and test. */
export const site = isRelease ? "build/next" : "build/site";

/** The folder with the map's data. A new map replaces what is in it. */
export const MAP_DATA = dirname(MapConst.sceneDataUrl);

/** Screen packages that are loaded before the login screen opens, and before the game does. */
const first = ["UILib", "UILibFrame", "UILibNew"];
const preloaded = ["Main", "Guide"];

const script: BuildOptions = {
  bundle: true,
  // The oldest browsers; `src/boot/builtIns.ts` adds what they lack.
  target: ["safari15", "chrome94"],
  // Players don't get the source maps of a release.
  sourcemap: isRelease ? "external" : true,
  minify: true,
  logLevel: "warning",
  legalComments: "none",
};

/** esbuild itself tells what is wrong in the code, and where. */
const refuse = (): never => {
  throw new Error("The client's scripts couldn't be built: see above.");
};

/** Builds a script whose name changes with its content, and returns it with the sources that are in it. */
async function bundleTagged(
  name: string,
  plugins: Plugin[],
  globalName?: string,
): Promise<[file: string, sources: string[]]> {
  const { metafile } = await bundle({
    ...script,
    entryPoints: [`src/boot/${name}.ts`],
    outdir: `${site}/js`,
    entryNames: "[name]_[hash]",
    metafile: true,
    plugins,
    globalName,
  }).catch(refuse);
  const [path = "", output] = Object.entries(metafile.outputs).find(([file]) => file.endsWith(".js")) ?? [];
  return [path.slice(site.length + 1), Object.keys(output?.inputs ?? {})];
}

/** The steps of a whole build, in their order. A change repeats only those that it touches. */
export const steps = {
  async messages() {
    await compileMessages();
  },

  /** The types of panels and controllers by name. */
  async classes() {
    writeClassTypes();
  },

  async screens() {
    try {
      for (const warning of await compileScreens(`${site}/resource/ui`)) console.warn(warning);
    } finally {
      if (isRelease)
        for (const file of readdirSync(`${site}/resource/ui`))
          if (/^Test[._]/.test(file)) rmSync(`${site}/resource/ui/${file}`);
      writeManifest();
    }
  },

  async tables() {
    mkdirSync(`${site}/resource/config`, { recursive: true });
    for (const [name, archive] of Object.entries(packTables()))
      writeFileSync(`${site}/resource/config/${name}.zip`, archive);
    for (const name of undrawnItems()) console.warn(`CItem: nothing draws the Icon of "${name}" yet`);
  },

  async map() {
    mkdirSync(`${site}/${MAP_DATA}`, { recursive: true });
    for (const [name, content] of Object.entries(packMap()))
      writeFileSync(`${site}/${MAP_DATA}/${name}`, content);
    writeFileSync(`${site}/${TOWN}`, await packTown());
  },

  async script() {
    // In a release this script becomes a part of the page, where a source map wouldn't fit.
    const sourcemap = !isRelease;
    const entryPoints = ["src/boot/boot.ts"];
    await bundle({ ...script, sourcemap, entryPoints, outfile: `${site}/js/boot.js` }).catch(refuse);
    const [client, ofClient] = await bundleTagged("client", [featuresPlugin, pixiPlugin]);
    const [later, ofLater] = await bundleTagged("game", [featuresPlugin, sharedPlugin], "gameFeatures");
    writeFileSync(`${site}/licenses.txt`, licensesOf([...ofClient, ...ofLater]));
    const manifest = `${site}/manifest.json`;
    const last = existsSync(manifest) ? readFileSync(manifest, "utf8") : "";
    writeFileSync(manifest, JSON.stringify({ initial: [], game: [client], later }));
    const page = readFileSync("src/boot/index.html", "utf8").replace("CLIENT_SCRIPT", client);
    writeFileSync(`${site}/index.html`, page);
    // The last client stays: it is played when a build fails, and by a page that was loaded during this one.
    const needed = ["js/boot.js", client, later, last].join();
    for (const file of readdirSync(`${site}/js`))
      if (!needed.includes(file.replace(/\.map$/, ""))) rmSync(`${site}/js/${file}`);
  },

  async config() {
    const { version } = JSON.parse(readFileSync("package.json", "utf8"));
    const files = { ver: version, serverList: { 0: ["0", "本機", "", "7001"] } };
    mkdirSync(`${site}/resource/config`, { recursive: true });
    for (const [name, content] of Object.entries(files)) {
      writeFileSync(`${site}/resource/config/${name}.json`, JSON.stringify(content));
    }
  },

  async shellPages() {
    await buildShellPages(site);
  },

  async fonts() {
    await cutFonts(`${site}/resource/font`);
  },
};

export type Step = keyof typeof steps;

/** A mistake in one step doesn't keep the others from being built; all are told by one error at the end. */
export async function build(wanted: readonly string[] = Object.keys(steps)): Promise<void> {
  // Every build keeps its compiled screens there.
  if (!existsSync("build/cache")) console.log("Building for the first time: it takes a minute or two …");
  const mistakes = new Set<string>();
  for (const [name, step] of Object.entries(steps)) {
    if (!wanted.includes(name)) continue;
    await step().catch((error: Error) => mistakes.add(errorText(error)));
  }
  if (mistakes.size > 0) throw new Error([...mistakes].join("\n"));
}

/** Writes the list of resources. Each package is a group, with the atlas pages that its screens show. */
function writeManifest(): void {
  const folder = `${site}/resource/ui`;
  const packages = new Map<string, PackageData>();
  for (const file of readdirSync(folder).filter((name) => name.endsWith(".json")))
    packages.set(basename(file, ".json"), JSON.parse(readFileSync(`${folder}/${file}`, "utf8")));
  const itemAt = (address: string) => {
    const [owner = "", ...item] = address.split("/");
    return packages.get(owner)?.items[item.join("/")];
  };
  const manifest: ResourceManifest = {
    resources: {
      newTable: { url: "config/newTable.zip", kind: "bytes" },
      gameTable: { url: "config/gameTable.zip", kind: "bytes" },
      ver: { url: "config/ver.json" },
      serverList: { url: "config/serverList.json" },
      emoji_json: { url: "assets/image/emoji.json" },
    },
    groups: {},
    bundles: { [TOWN]: townFiles },
  };
  for (const [name, { pages, items }] of packages) {
    manifest.resources[name] = { url: `ui/${name}.json` };
    for (const page of pages.keys())
      manifest.resources[pageKey(name, page)] = { url: `ui/${name}_${page}.webp` };
    // The shared package shows nothing by itself.
    const own = name === sharedPackage ? [] : Object.keys(items).map((item) => `${name}/${item}`);
    manifest.groups[name] = [name, ...pagesWithin(own, itemAt)];
  }
  const shown = new Set(Object.values(manifest.groups).flat());
  const shared = packages.get(sharedPackage)?.pages ?? [];
  // Pages that no screen shows: code uses what lies on them.
  manifest.groups.byCode = [...shared.keys()]
    .map((page) => pageKey(sharedPackage, page))
    .filter((key) => !shown.has(key));
  const filesOf = (names: string[]) => [...new Set(names.flatMap((name) => manifest.groups[name] ?? []))];
  // The pictures come with the screens that show them.
  manifest.groups.start = ["newTable", "ver", "serverList", ...first];
  manifest.groups.preload = filesOf(preloaded);
  // The package without its pages: nothing of it shows before a building is tapped.
  manifest.groups.estate = ["Build"];
  writeFileSync(`${site}/resource/default.res.json`, JSON.stringify(manifest));
}

if (/tools[\\/]build\.ts$/.test(process.argv[1] ?? "")) {
  const [, , ...wanted] = process.argv;
  const start = performance.now();
  try {
    await build(wanted.length > 0 ? wanted : undefined);
    console.log(`${wanted.join(", ") || "all"} built in ${Math.round(performance.now() - start)} ms`);
  } catch (error) {
    console.error((error as Error).message);
    process.exitCode = 1;
  }
}
