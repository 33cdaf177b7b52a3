import { createHash } from "node:crypto";
import { existsSync } from "node:fs";
import { mkdir, readdir, readFile, rm, writeFile } from "node:fs/promises";
import type { PackageData, PictureData } from "../../src/platform/kit/format";
import { packAtlas } from "./atlas";
import { boundClasses } from "./boundClasses";
import { packageNames, screensDir } from "./loadPackage";
import { loadWithNeighbours } from "./loadWithNeighbours";
import { encodePng } from "./png";
import type { ScreenPackage } from "./ScreenPackage";
import { packageTypesDir, writePackageTypes, writeScreensType } from "./screenTypes";

const cacheDir = "build/cache/screens";

export interface ScreensReport {
  packages: string[];
  warnings: string[];
}

/** Packs the pictures anew only when one of them changed. */
async function atlasOf(done: ScreenPackage, image: string): Promise<Record<string, PictureData>> {
  const parts = [...done.parts].sort(([a], [b]) => (a < b ? -1 : 1));
  const key = createHash("sha1").update(JSON.stringify(parts)).digest("hex");
  const cache = `${cacheDir}/${done.source.name}.json`;
  if (existsSync(cache) && existsSync(image)) {
    const kept = JSON.parse(await readFile(cache, "utf8"));
    if (kept.key === key) return kept.pictures;
  }
  const { pixels, pictures } = await packAtlas(new Map(parts));
  await writeFile(image, encodePng(pixels));
  await writeFile(cache, JSON.stringify({ key, pictures }));
  return pictures;
}

async function removeOthers(dir: string, packages: readonly string[]): Promise<void> {
  const others = (await readdir(dir)).filter((file) => !packages.includes(file.slice(0, file.indexOf("."))));
  await Promise.all(others.map((file) => rm(`${dir}/${file}`)));
}

/**
 * Compiles the packages of "content/screens" (or those named in `only`) into `outDir`, and their children's types
 * into "build/types". A mistake in one package doesn't keep the others from being written; all are told by one
 * error at the end.
 */
export async function compileScreens(
  outDir: string,
  { only }: { only?: string[] } = {},
): Promise<ScreensReport> {
  await Promise.all([outDir, cacheDir, packageTypesDir].map((dir) => mkdir(dir, { recursive: true })));
  const wanted = only ?? (await packageNames());
  if (!only) await Promise.all([outDir, packageTypesDir].map((dir) => removeOthers(dir, wanted)));
  const { packages, mistakes } = await loadWithNeighbours(wanted);
  const bound = boundClasses();
  const report: ScreensReport = { packages: [], warnings: [] };
  for (const name of wanted) {
    const done = packages.get(name);
    if (!done) {
      if (!existsSync(`${screensDir}/${name}`)) mistakes.push(new Error(`there is no package "${name}"`));
      continue;
    }
    const own = done.compile();
    mistakes.push(...own);
    if (own.length > 0) continue;
    const pictures = await atlasOf(done, `${outDir}/${name}.png`);
    const data: PackageData = { name, items: { ...pictures, ...done.components } };
    await writeFile(`${outDir}/${name}.json`, JSON.stringify(data));
    await writePackageTypes(done, packages, bound);
    report.packages.push(name);
    report.warnings.push(...done.warnings);
  }
  await writeScreensType();
  if (mistakes.length > 0) throw new Error(mistakes.map(({ message }) => message).join("\n"));
  return report;
}
