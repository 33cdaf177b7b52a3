import { mkdir, readdir, rm, writeFile } from "node:fs/promises";
import type { PackageData } from "../../src/platform/kit/format";
import { itemsWithin } from "../../src/platform/kit/itemsWithin";
import { getOrMake } from "../../src/platform/util/getOrMake";
import { errorText } from "../errorText";
import { boundClasses } from "../sourceClasses";
import { type Place, packAtlas, pageFile } from "./atlas";
import { type CompiledPackage, KeptPackages } from "./keptPackages";
import { loadPackage, type PackageSource, packageNames, sharedPackage } from "./loadPackage";
import { mergeRemarks } from "./ScreenError";
import { ScreenPackage } from "./ScreenPackage";
import { packageTypesDir, writePackageTypes, writeScreensType } from "./screenTypes";

/**
 * Packages of the first screens, in the order in which a player meets them. The shared pictures that they show lie on
 * pages of their own, so that nobody waits for the others.
 */
const firstScreens = [
  ["Login", "Tips", "UILib"],
  ["UILibFrame", "Main", "Guide"],
];

/** Emoji come with texts, such as the first line of the chat. */
const isEmoji = (address: string) => address.startsWith(`${sharedPackage}/emoji_`);

/** Which of the pictures lie together: by when a player first sees them, and by the panels that show them. */
function placesIn(packages: ReadonlyMap<string, CompiledPackage>): (addresses: readonly string[]) => Place {
  const itemAt = (address: string) => {
    const [owner = "", ...item] = address.split("/");
    return packages.get(owner)?.components[item.join("/")];
  };
  const itemsOf = (name: string) =>
    Object.keys(packages.get(name)?.components ?? {}).map((item) => `${name}/${item}`);
  const shown = firstScreens.map((names) => itemsWithin(names.flatMap(itemsOf), itemAt));
  const rankOf = (address: string) => {
    if (!address.startsWith(`${sharedPackage}/`)) return 0;
    const rank = shown.findIndex((items) => items.has(address));
    return rank < 0 ? shown.length + Number(!isEmoji(address)) : rank;
  };
  const panels = [...packages.keys()].flatMap(itemsOf).filter((address) => itemAt(address)?.panel);
  const panelsWith = new Map<string, string[]>();
  for (const panel of panels) {
    for (const address of itemsWithin([panel], itemAt)) {
      getOrMake(panelsWith, address, () => []).push(panel);
    }
  }
  return (addresses) => {
    const showing = new Set(addresses.flatMap((address) => panelsWith.get(address) ?? []));
    const [panel = ""] = showing;
    // Pictures that few panels show lie apart from those that nearly all show.
    const company = showing.size === 1 ? panel : String(Math.ceil(Math.log2(showing.size + 1)));
    return { rank: Math.min(...addresses.map(rankOf)), company };
  };
}

/** Compiles some packages, and loads what they use of the others. */
async function compileAnew(
  names: readonly string[],
  all: readonly string[],
  kept: KeptPackages,
): Promise<{ compiled: CompiledPackage[]; mistakes: Error[] }> {
  const sources = new Map<string, PackageSource>();
  const unreadable = new Map<string, Error>();
  const load = async (name: string) =>
    loadPackage(name).then(
      (source) => sources.set(name, source),
      (error: Error) => unreadable.set(name, error),
    );
  for (let needed: readonly string[] = names; ; ) {
    await Promise.all(needed.map(load));
    const packages = new Map<string, ScreenPackage>();
    for (const [name, source] of sources) packages.set(name, new ScreenPackage(source, packages));
    const results = names.flatMap((name) => {
      const done = packages.get(name);
      return done ? { name, done, mistakes: done.compile() } : [];
    });
    /** All packages that one uses, however far away: the set grows while the loop walks it. */
    const usedBy = (name: string) => {
      const used = new Set([name]);
      for (const one of used) for (const further of packages.get(one)?.uses ?? []) used.add(further);
      return used;
    };
    const used = new Set(names.flatMap((name) => [...usedBy(name)]));
    needed = all.filter((name) => used.has(name) && !sources.has(name) && !unreadable.has(name));
    if (needed.length > 0) continue;

    const compiled: CompiledPackage[] = [];
    for (const { name, done, mistakes } of results) {
      if (mistakes.length > 0) continue;
      const { components, parts, warnings } = done;
      compiled.push({ name, components, parts: [...parts], warnings: [...warnings] });
    }
    await Promise.all(compiled.map((one) => kept.keep(one, usedBy(one.name))));
    return { compiled, mistakes: [...unreadable.values(), ...results.flatMap(({ mistakes }) => mistakes)] };
  }
}

/** Removes the files of packages, or of their atlas pages, that are no more. */
async function removeOthers(
  dir: string,
  isWanted: (file: string, packageName: string) => boolean,
): Promise<void> {
  const others = (await readdir(dir)).filter((file) => !isWanted(file, file.replace(/(_\d+)?\..*/, "")));
  await Promise.all(others.map((file) => rm(`${dir}/${file}`)));
}

/**
 * Compiles the packages of "content/screens" into `outDir`, and their children's types into "build/types"; answers
 * warnings. A mistake in one package doesn't keep the others from being written; all are told by one error at the end.
 */
export async function compileScreens(outDir: string): Promise<string[]> {
  await Promise.all([outDir, packageTypesDir].map((dir) => mkdir(dir, { recursive: true })));
  const wanted = await packageNames();
  await removeOthers(packageTypesDir, (_, name) => wanted.includes(name));
  const kept = new KeptPackages(wanted);
  const packages = new Map<string, CompiledPackage>();
  for (const one of await Promise.all(wanted.map((name) => kept.find(name))))
    if (one) packages.set(one.name, one);
  const changed = wanted.filter((name) => !packages.has(name));
  const { compiled, mistakes } = await compileAnew(changed, wanted, kept);
  for (const one of compiled) packages.set(one.name, one);
  const bound = boundClasses();
  const placeOf = placesIn(packages);
  const written = new Set<string>();
  const write = async (done: CompiledPackage) => {
    const { name } = done;
    const { pages, pictures } = packAtlas(new Map(done.parts), (items) =>
      placeOf(items.map((item) => `${name}/${item}`)),
    );
    const sizes = pages.map(({ width, height }): [number, number] => [width, height]);
    const data: PackageData = { name, pages: sizes, items: { ...pictures, ...done.components } };
    const files = await Promise.all(pages.map(pageFile));
    for (const [file, content] of [
      [`${name}.json`, JSON.stringify(data)] as const,
      ...files.map((page, i) => [`${name}_${i}.webp`, page] as const),
    ]) {
      written.add(file);
      await writeFile(`${outDir}/${file}`, content);
    }
    await writePackageTypes(done, packages, bound);
  };
  await Promise.all([...packages.values()].map(write));
  await removeOthers(
    outDir,
    (file, name) => written.has(file) || (wanted.includes(name) && !packages.has(name)),
  );
  await writeScreensType();
  if (mistakes.length > 0) throw new Error(mergeRemarks(mistakes.map(errorText)).join("\n"));
  return mergeRemarks([...packages.values()].flatMap(({ warnings }) => warnings));
}
