// Compiled packages, kept as long as nothing changes that they were made from.
import { createHash } from "node:crypto";
import { readFileSync } from "node:fs";
import { mkdir, readFile, writeFile } from "node:fs/promises";
import type { Part } from "../../content/art/parts";
import type { ComponentData } from "../../src/platform/kit/format";
import { hashOf } from "../hashOf";
import { readAll } from "../readAll";
import { screensDir } from "./loadPackage";

export interface CompiledPackage {
  name: string;
  components: Record<string, ComponentData>;
  /** Drawings for the atlas, by item name. */
  parts: [item: string, part: Part][];
  warnings: string[];
}

/** The package and all that it uses, however far away, by name; each with the hash of its sources. */
type Ingredients = Record<string, string>;

/** Every package is made with these. */
const tools = ["content/art", "content/screens/kit", "tools/screens", "node_modules/yoga-layout/dist"];

/** A hash of a package's folder, and of the tables that its screens read. */
function hashOfSources(folder: string): string {
  const hash = createHash("sha256").update(hashOf([folder]));
  const sources = readAll(folder, /\.tsx?$/).join();
  for (const [table] of sources.matchAll(/tables\/\w+\.json/g)) hash.update(readFileSync(`content/${table}`));
  return hash.digest("hex");
}

export class KeptPackages {
  private readonly toolHash = hashOf(tools);
  private readonly hashes: Map<string, string>;

  constructor(
    names: readonly string[],
    sources = screensDir,
    private readonly folder = "build/cache/screens",
  ) {
    this.hashes = new Map(names.map((name) => [name, hashOfSources(`${sources}/${name}`)]));
  }

  async find(name: string): Promise<CompiledPackage | undefined> {
    try {
      const kept = JSON.parse(await readFile(`${this.folder}/${name}.json`, "utf8"));
      const ingredients = Object.entries(kept.ingredients as Ingredients);
      const isSame = ingredients.every(([used, hash]) => this.hashes.get(used) === hash);
      return kept.toolHash === this.toolHash && isSame ? kept.compiled : undefined;
    } catch {
      return undefined; // never kept, or not to the end
    }
  }

  async keep(compiled: CompiledPackage, uses: Iterable<string>): Promise<void> {
    const ingredients = Object.fromEntries(
      [compiled.name, ...uses].map((name) => [name, this.hashes.get(name)]),
    );
    const { folder, toolHash } = this;
    await mkdir(folder, { recursive: true });
    await writeFile(`${folder}/${compiled.name}.json`, JSON.stringify({ toolHash, ingredients, compiled }));
  }
}
