// npm run build: everything that players download, whole, in build/www. Any web server can hand it out.
import { createHash } from "node:crypto";
import {
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  writeFileSync,
} from "node:fs";
import { join, relative } from "node:path";
import { FIRST_FILES } from "../src/boot/firstFiles";
import { addressIn, VERSIONS, type Versions, versionPlace } from "../src/boot/versions";
import { getOrMake } from "../src/platform/util/getOrMake";
import { askedFiles } from "./askedFiles";
import { build, MAP_DATA, site, steps } from "./build";
import { drawFiles } from "./drawFiles";
import { errorText } from "./errorText";
import { townFiles } from "./map/packTown";

/** The folder holds the last release until the next one is complete. */
export const released = "build/www";
/** Source maps of this release and of earlier ones, whose scripts somebody may still play. */
const maps = "build/maps";

/** Long enough that a changed file hardly ever keeps its address. */
const VERSION_LENGTH = 5;

const filesIn = (folder: string): string[] =>
  readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile())
    .map((entry) => relative(folder, join(entry.parentPath, entry.name)).replaceAll("\\", "/"))
    .sort();

const versionOf = (...contents: readonly Uint8Array[]): string => {
  const hash = createHash("sha256");
  for (const content of contents) hash.update(content);
  return hash.digest("base64url").slice(0, VERSION_LENGTH);
};

/** Writes what the client asks for by path. */
export async function addPictures(
  folder: string,
  paths: readonly string[],
  progress: (done: number) => void = () => {},
): Promise<void> {
  const undrawn = await drawFiles(folder, paths, progress);
  if (undrawn.length)
    throw new Error(`named by a table or by code, but nothing draws:\n${undrawn.join("\n")}`);
}

function note(versions: Versions, file: string, version: string): void {
  const [folder, name] = versionPlace(file);
  versions[folder] = { ...versions[folder], [name]: version };
}

/** Gives every file a name that changes with it, but for the map, which an installation may replace by itself. */
export function addVersions(folder: string): void {
  const read = (file: string) => readFileSync(join(folder, file));
  const together = new Map<string, string[]>();
  for (const file of filesIn(join(folder, "resource")).map((name) => `resource/${name}`))
    if (!file.startsWith(MAP_DATA)) getOrMake(together, `${versionPlace(file)}`, () => []).push(file);
  const versions: Versions = {};
  for (const files of together.values()) note(versions, files[0] as string, versionOf(...files.map(read)));
  const list = JSON.stringify(versions);
  writeFileSync(join(folder, VERSIONS), list);
  note(versions, VERSIONS, versionOf(Buffer.from(list)));
  for (const file of [VERSIONS, ...[...together.values()].flat()])
    renameSync(join(folder, file), join(folder, addressIn(versions, file)));

  const manifest = JSON.parse(`${read("manifest.json")}`);
  manifest.versions = {};
  for (const file of [VERSIONS, ...FIRST_FILES]) {
    const [place, name] = versionPlace(file);
    note(manifest.versions, file, versions[place]?.[name] as string);
  }
  writeFileSync(join(folder, "manifest.json"), JSON.stringify(manifest));

  // The page contains this script, so that an old page from some cache still starts.
  const script = "js/boot.js";
  const page = `${read("index.html")}`.replace(` src="${script}">`, () => `>${read(script)}`);
  writeFileSync(join(folder, "index.html"), page);
  rmSync(join(folder, script));
}

function takeMapsOut(): void {
  mkdirSync(maps, { recursive: true });
  for (const file of filesIn(`${site}/js`).filter((name) => name.endsWith(".map")))
    renameSync(`${site}/js/${file}`, `${maps}/${file}`);
}

async function release(): Promise<void> {
  rmSync(site, { recursive: true, force: true });
  const { map, ...others } = steps;
  await build(Object.keys(others));
  takeMapsOut();
  const inTown = new Set(townFiles);
  const asked = [...askedFiles()].filter((path) => !inTown.has(path));
  let told = -1;
  // Without a terminal each step takes a new line, so a few will do.
  const step = process.stdout.isTTY ? 1 : 10;
  const tell = (done: number) => {
    const percent = step * Math.floor((100 * done) / asked.length / step);
    if (percent > told)
      process.stdout.write(`${process.stdout.isTTY ? "\r" : "\n"}pictures and sounds: ${percent}%`);
    told = percent;
  };
  await addPictures(site, asked, tell);
  await map();
  addVersions(site);
  const last = new Set(existsSync(released) ? filesIn(released) : []);
  rmSync(released, { recursive: true, force: true });
  renameSync(site, released);
  const files = filesIn(released);
  const sizeOf = (some: readonly string[]) => {
    const bytes = some.reduce((sum, file) => sum + statSync(join(released, file)).size, 0);
    return `${some.length} files, ${(bytes / 2 ** 20).toFixed(1)} MB`;
  };
  console.log(`\n${released}: ${sizeOf(files)}`);
  if (last.size)
    console.log(`new since the last release: ${sizeOf(files.filter((file) => !last.has(file)))}`);
}

if (/tools[\\/]release\.ts$/.test(process.argv[1] ?? "")) {
  const start = performance.now();
  try {
    await release();
    console.log(`done in ${Math.round((performance.now() - start) / 1000)} s`);
  } catch (error) {
    console.error(errorText(error as Error));
    process.exitCode = 1;
  }
}
