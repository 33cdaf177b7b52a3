import { mkdirSync, readFileSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { sharedItems } from "../src/boot/sharedItems";
import { CtrlConst } from "../src/core/module/CtrlConst";
import { filesIn } from "./filesIn";

export interface SourceClass {
  name: string;
  /** Below "src", without ending. */
  file: string;
  parent?: string;
  /** The drawing that it was declared with: `extends Parent.of("Package/Item")`. */
  item?: string;
  isAbstract?: boolean;
}

const declaration =
  /^export (abstract )?class (\w+)(?:<[^{]*?>)?(?: extends (\w+)(?:\.of\(\s*"([^"]+)")?)?/gm;

/** The exported classes of the client by name, read from the sources. */
export function sourceClasses(sources = "src"): Map<string, SourceClass> {
  const classes = new Map<string, SourceClass>();
  const isSpare = (path: string) => path.startsWith("spare");
  const files = filesIn(sources);
  // If two classes have one name, the spare one gives way.
  for (const path of [...files.filter(isSpare), ...files.filter((one) => !isSpare(one))]) {
    if (!path.endsWith(".ts") || path.endsWith(".test.ts")) continue;
    for (const [, abstract, name = "", parent, item] of readFileSync(join(sources, path), "utf8").matchAll(
      declaration,
    )) {
      const other = classes.get(name);
      if (other && !isSpare(other.file))
        throw new Error(
          `Two classes are called ${name}: in ${sources}/${other.file}.ts and ${sources}/${path}`,
        );
      classes.set(name, { name, file: path.slice(0, -".ts".length), parent, item, isAbstract: !!abstract });
    }
  }
  return classes;
}

/** Whether a class is a panel, which makes its item itself. Any other class is used wherever its item stands. */
function isPanel({ name, parent = "" }: SourceClass, classes: ReadonlyMap<string, SourceClass>): boolean {
  const above = classes.get(parent);
  return name === "BaseView" || parent === "BaseView" || (!!above && isPanel(above, classes));
}

/** The class that the client makes each item of, as `bindComponents` binds them. */
export function boundClasses(classes = sourceClasses()): Map<string, SourceClass> {
  const bound = new Map<string, SourceClass>();
  const bind = (item: string, found: SourceClass) => {
    const other = bound.get(item);
    if (other && other !== found) {
      throw new Error(
        `${item} can't be both ${other.name} (${other.file}.ts) and ${found.name} (${found.file}.ts)`,
      );
    }
    bound.set(item, found);
  };
  for (const found of classes.values()) if (found.item && !isPanel(found, classes)) bind(found.item, found);
  for (const [item, name] of sharedItems) {
    const shared = classes.get(name);
    if (shared) bind(item, shared);
  }
  return bound;
}

/** Writes the types of the classes that the client finds by name. */
export function writeClassTypes(dir = "build/types"): void {
  const classes = sourceClasses();
  const all = [...classes.values()];
  const imports = all.map(({ name, file }) => `import type { ${name} } from "../../src/${file}";`);
  const list = (title: string, some: readonly SourceClass[], line: (name: string) => string) =>
    `export interface ${title} {\n${some.map(({ name }) => `  ${line(name)};`).join("\n")}\n}\n`;
  const panels = all.filter((one) => !one.isAbstract && isPanel(one, classes));
  const ctrls = all.filter(({ name }) => name in CtrlConst);
  const body = [
    list("Classes", all, (name) => `${name}: typeof ${name}`),
    list("Panels", panels, (name) => `${name}: ${name}`),
    list("Controllers", ctrls, (name) => `[CtrlConst.${name}]: ${name}`),
  ];
  imports.unshift('import type { CtrlConst } from "../../src/core/module/CtrlConst";');
  mkdirSync(dir, { recursive: true });
  writeFileSync(`${dir}/classes.d.ts`, `${imports.join("\n")}\n\n${body.join("\n")}`);
}
