import type { Classes } from "../../../build/types/classes";
import { Log } from "../Log";

// biome-ignore lint/suspicious/noExplicitAny: whoever asks for a class knows how to make it
type AnyClass = abstract new (...args: any[]) => object;

const classes = new Map<string, AnyClass>();
const named = new WeakSet<AnyClass>();

/** Registers the classes that modules export, under their full names: the packed script has shortened them. */
export function addClasses(...modules: object[]): void {
  for (const exported of modules) {
    for (const [name, value] of Object.entries(exported)) {
      if (!isClass(value)) continue;
      if (!named.has(value)) Object.defineProperty(value, "name", { value: name });
      named.add(value);
      if (value.name !== name) continue;
      const known = classes.get(name);
      if (known && known !== value) Log.error(`two classes are called ${name}`);
      else classes.set(name, value);
    }
  }
}

/** A class by its name, or null as long as the game's script hasn't come. */
export function findClass<Name extends keyof Classes>(name: Name): Classes[Name] | null {
  return (classes.get(name) as Classes[Name] | undefined) ?? null;
}

export const allClasses = (): IterableIterator<AnyClass> => classes.values();

/** Only classes have a prototype that can't be replaced. */
function isClass(value: unknown): value is AnyClass {
  return (
    typeof value === "function" && Object.getOwnPropertyDescriptor(value, "prototype")?.writable === false
  );
}
