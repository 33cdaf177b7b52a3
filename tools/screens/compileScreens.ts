import { createHash } from "node:crypto";
import { existsSync } from "node:fs";
import { mkdir, readdir, readFile, rm, writeFile } from "node:fs/promises";
import type { PackageData, PictureData } from "../../src/platform/kit/format";
import { packAtlas } from "./atlas";
import { boundClasses } from "./boundClasses";
import { loadPackage, packageNames } from "./loadPackage";
import { encodePng } from "./png";
import { ScreenPackage } from "./ScreenPackage";
import { packageTypesDir, writePackageTypes, writeScreensType } from "./screenTypes";

const cacheDir = "build/cache/screens";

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
 * Compiles the packages of "content/screens" into `outDir`, and their children's types into "build/types"; answers
 * warnings. A mistake in one package doesn't keep the others from being written; all are told by one error at the end.
 */
export async function compileScreens(outDir: string): Promise<string[]> {
  await Promise.all([outDir, cacheDir, packageTypesDir].map((dir) => mkdir(dir, { recursive: true })));
  const wanted = await packageNames();
  await Promise.all([outDir, packageTypesDir].map((dir) => removeOthers(dir, wanted)));
  const packages = new Map<string, ScreenPackage>();
  const mistakes: Error[] = [];
  const load = async (name: string) =>
    packages.set(name, new ScreenPackage(await loadPackage(name), packages));
  await Promise.all(wanted.map((name) => load(name).catch((error: Error) => mistakes.push(error))));
  const bound = boundClasses();
  const warnings: string[] = [];
  for (const [name, done] of packages) {
    const own = done.compile();
    mistakes.push(...own);
    if (own.length > 0) continue;
    const pictures = await atlasOf(done, `${outDir}/${name}.png`);
    const data: PackageData = { name, items: { ...pictures, ...done.components } };
    await writeFile(`${outDir}/${name}.json`, JSON.stringify(data));
    await writePackageTypes(done, packages, bound);
    warnings.push(...done.warnings);
  }
  await writeScreensType();
  if (mistakes.length > 0) throw new Error(mistakes.map(({ message }) => message).join("\n"));
  return warnings;
}
