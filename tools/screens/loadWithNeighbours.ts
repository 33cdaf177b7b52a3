import type { ScreenElement } from "../../content/screens/kit/ScreenElement";
import { loadPackage, sharedPackage } from "./loadPackage";
import { ScreenPackage } from "./ScreenPackage";

/** Packages that an element and all inside it refer to. */
function* mentioned({ props, children }: ScreenElement): Generator<string> {
  for (const key of ["item", "art", "icon", "selectedIcon"]) {
    const name = (props as Record<string, unknown>)[key];
    if (typeof name === "string" && name.includes("/")) yield name.slice(0, name.indexOf("/"));
  }
  for (const child of children) yield* mentioned(child);
}

/** The packages asked for and all that they refer to, without those that can't be read. */
export async function loadWithNeighbours(names: readonly string[]) {
  const packages = new Map<string, ScreenPackage>();
  const mistakes: Error[] = [];
  const asked = new Set([sharedPackage, ...names]);
  let open = [...asked];
  while (open.length > 0) {
    const sources = await Promise.all(
      open.map((name) => loadPackage(name).catch((error: Error) => void mistakes.push(error))),
    );
    open = [];
    for (const source of sources) {
      if (!source) continue;
      packages.set(source.name, new ScreenPackage(source, packages));
      for (const element of source.components.values())
        for (const name of mentioned(element)) {
          if (!asked.has(name)) open.push(name);
          asked.add(name);
        }
    }
  }
  return { packages, mistakes };
}
