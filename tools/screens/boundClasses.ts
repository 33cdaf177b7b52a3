import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { sharedItems } from "../../src/boot/sharedItems";

export interface SourceClass {
  name: string;
  /** Below "src", without ending. */
  file: string;
}

const exportedClass = /^export class (\w+)(?: extends (?:BaseItemView|BaseSimpleView)\.of\(\s*"([^"]+)")?/gm;

/**
 * The class that the client makes each item of, as `bindComponents` binds them, read from the sources. Where two
 * claim one item, none is told.
 */
export function boundClasses(sources = "src"): Map<string, SourceClass | undefined> {
  const written = new Map<string, SourceClass>();
  const bound = new Map<string, SourceClass | undefined>();
  for (const path of readdirSync(sources, { recursive: true, encoding: "utf8" })) {
    if (!path.endsWith(".ts") || path.endsWith(".test.ts")) continue;
    for (const [, name = "", item] of readFileSync(join(sources, path), "utf8").matchAll(exportedClass)) {
      const found = { name, file: path.slice(0, -".ts".length) };
      written.set(name, found);
      if (item) bound.set(item, bound.has(item) ? undefined : found);
    }
  }
  for (const [item, name] of sharedItems) {
    const shared = written.get(name);
    if (shared) bound.set(item, shared);
  }
  return bound;
}
