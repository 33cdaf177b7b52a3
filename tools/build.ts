// Builds what a phone downloads into build/www, and the types of the content into build/types.
import { createHash } from "node:crypto";
import { cpSync, mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { basename } from "node:path";
import { type BuildOptions, build as bundle } from "esbuild";
import type { ResourceManifest } from "../src/platform/resources/Resources";
import { CHINESE_FONT_FILE } from "../src/platform/text/fonts";
import { featuresPlugin } from "./features";
import { packMap } from "./map/pack";
import { compileMessages } from "./messages/compile";
import { compileScreens } from "./screens/compileScreens";
import { buildShellPages } from "./shellPages";
import { packTables } from "./tables/pack";

export const site = "build/www";

/** What stands in memory before the login screen opens. */
const preloaded = ["UILib", "UILibFrame", "UILibNew", "Main", "Guide"];

const script: BuildOptions = {
  bundle: true,
  target: "es2022",
  sourcemap: true,
  minify: true,
  keepNames: true,
  logLevel: "warning",
  legalComments: "none",
};

/** In the order of a whole build; each also by itself, so that a change repeats only what it touches. */
export const steps = {
  async messages() {
    await compileMessages();
  },

  async screens() {
    try {
      for (const warning of await compileScreens(`${site}/resource/ui`)) console.warn(warning);
    } finally {
      writeManifest();
    }
  },

  async tables() {
    mkdirSync(`${site}/resource/config`, { recursive: true });
    writeFileSync(`${site}/resource/config/newTable.zip`, packTables());
  },

  async map() {
    const folder = `${site}/resource/assets/map/data`;
    mkdirSync(folder, { recursive: true });
    for (const [name, bytes] of Object.entries(packMap())) writeFileSync(`${folder}/${name}`, bytes);
  },

  async script() {
    await bundle({ ...script, entryPoints: ["src/boot/boot.ts"], outfile: `${site}/js/boot.js` });
    const { outputFiles } = await bundle({
      ...script,
      entryPoints: ["src/boot/client.ts"],
      outfile: `${site}/js/client.js`,
      plugins: [featuresPlugin],
      write: false,
    });
    const code = outputFiles.find((file) => file.path.endsWith(".js"))?.contents ?? new Uint8Array();
    const tag = createHash("sha256").update(code).digest("hex").slice(0, 8);
    for (const old of readdirSync(`${site}/js`)) if (old.startsWith("client")) rmSync(`${site}/js/${old}`);
    for (const file of outputFiles) {
      writeFileSync(`${site}/js/${basename(file.path).replace("client", `client_${tag}`)}`, file.contents);
    }
    writeFileSync(`${site}/manifest.json`, JSON.stringify({ initial: [], game: [`js/client_${tag}.js`] }));
  },

  async config() {
    const { version } = JSON.parse(readFileSync("package.json", "utf8"));
    const files = { ver: version, serverList: { 0: ["0", "本機", "127.0.0.1", "7001"] } };
    mkdirSync(`${site}/resource/config`, { recursive: true });
    for (const [name, content] of Object.entries(files)) {
      writeFileSync(`${site}/resource/config/${name}.json`, JSON.stringify(content));
    }
  },

  async shellPages() {
    await buildShellPages(site);
  },

  async page() {
    mkdirSync(site, { recursive: true });
    cpSync("src/boot/index.html", `${site}/index.html`);
    cpSync(`node_modules/${CHINESE_FONT_FILE}`, `${site}/resource/font/chinese.ttf`);
  },
};

export type Step = keyof typeof steps;

/** A mistake in one step doesn't keep the others from being built; all are told by one error at the end. */
export async function build(wanted: readonly string[] = Object.keys(steps)): Promise<void> {
  const mistakes = new Set<string>();
  for (const [name, step] of Object.entries(steps)) {
    if (!wanted.includes(name)) continue;
    await step().catch((error: Error) => mistakes.add(error.message));
  }
  if (mistakes.size > 0) throw new Error([...mistakes].join("\n"));
}

/** A group a package, and the one of the start. */
function writeManifest(): void {
  const packages = readdirSync(`${site}/resource/ui`)
    .filter((file) => file.endsWith(".json"))
    .map((file) => basename(file, ".json"));
  const manifest: ResourceManifest = {
    resources: {
      newTable: { url: "config/newTable.zip", kind: "bytes" },
      ver: { url: "config/ver.json" },
      serverList: { url: "config/serverList.json" },
      emoji_json: { url: "assets/image/emoji.json" },
    },
    groups: {},
  };
  for (const name of packages) {
    manifest.resources[name] = { url: `ui/${name}.json` };
    manifest.resources[`${name}_atlas`] = { url: `ui/${name}.png` };
    manifest.groups[name] = [name, `${name}_atlas`];
  }
  manifest.groups.preload = [
    "newTable",
    "ver",
    "serverList",
    ...preloaded.flatMap((name) => manifest.groups[name] ?? []),
  ];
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
