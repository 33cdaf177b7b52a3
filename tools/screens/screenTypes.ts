import { readdir, writeFile } from "node:fs/promises";
import { basename } from "node:path";
import type { ComponentData, NodeData, NodeType } from "../../src/platform/kit/format";

import type { SourceClass } from "../sourceClasses";
import type { CompiledPackage } from "./keptPackages";

const typesDir = "build/types";
export const packageTypesDir = `${typesDir}/screens`;

type Behaviour = NonNullable<ComponentData["as"]> | "component";
type BoundClasses = ReadonlyMap<string, SourceClass>;

/** Class and file of what the kit makes of each kind of child. */
const nodeClasses: Record<Exclude<NodeType, "component">, string> = {
  picture: "kit/Picture",
  clip: "kit/Clip",
  text: "kit/ScreenText",
  richtext: "kit/ScreenRichText",
  input: "kit/ScreenInput",
  loader: "kit/Loader",
  list: "kit/list/List",
  shape: "kit/Shape",
  group: "kit/Group",
};
const componentClasses: Record<Behaviour, string> = {
  component: "kit/Component",
  scroll: "kit/list/ScrollView",
  button: "kit/Button",
  label: "kit/Label",
  progress: "kit/ProgressBar",
  slider: "kit/Slider",
  dropdown: "kit/DropDown",
};

const kitClass = (file: string): SourceClass => ({ name: basename(file), file: `platform/${file}` });

/** Writes the types of children, and remembers the classes that they name. */
class TypeWriter {
  readonly imports = new Map<string, string>();

  constructor(
    private readonly behaviour: (url: string) => Behaviour,
    private readonly bound: BoundClasses,
  ) {}

  typeOf({ type, source = "", options = {} }: NodeData): string {
    if (type === "component") return this.itemType(source);
    const name = this.named(kitClass(nodeClasses[type]));
    if (type !== "list" || !options.item) return name;
    const rows = [options.item, ...(options.otherItems ?? [])].map((url) => this.itemType(url));
    return `${name}<${[...new Set(rows)].join(" | ")}>`;
  }

  /** The item's own class, or one of the kit with the item's children. */
  private itemType(url: string): string {
    const item = url.replace("ui://", "");
    const own = this.bound.get(item);
    if (own) return this.named(own);
    return `${this.named(kitClass(componentClasses[this.behaviour(url)]))}<Screens[${JSON.stringify(item)}]>`;
  }

  private named({ name, file }: SourceClass): string {
    this.imports.set(name, file);
    return name;
  }
}

const union = (names: readonly string[]) => names.map((name) => JSON.stringify(name)).join(" | ") || "never";

/** The children of every component of a package, by name. */
function packageTypes(
  done: CompiledPackage,
  behaviour: (url: string) => Behaviour,
  bound: BoundClasses,
): string {
  const types = new TypeWriter(behaviour, bound);
  const items = Object.entries(done.components).map(([item, { children, controllers = [] }]) => {
    const lines = children.flatMap((node) =>
      node.name ? `    ${JSON.stringify(node.name)}: ${types.typeOf(node)};` : [],
    );
    if (controllers.length > 0) {
      const pages = controllers.map(({ name, pages }) => `${JSON.stringify(name)}: ${union(pages)}`);
      lines.push(`    readonly [pagesOf]: { ${pages.join("; ")} };`);
    }
    return `  ${JSON.stringify(`${done.name}/${item}`)}: {\n${lines.join("\n")}\n  };`;
  });
  const head = [...types.imports]
    .sort()
    .map(([name, file]) => `import type { ${name} } from "../../../src/${file}";`);
  head.push('import type { pagesOf } from "../../../src/platform/kit/Component";');
  head.push('import type { Screens } from "../screens";');
  return `${head.join("\n")}\n\nexport interface Items {\n${items.join("\n")}\n}\n`;
}

export async function writePackageTypes(
  done: CompiledPackage,
  packages: ReadonlyMap<string, CompiledPackage>,
  bound: BoundClasses,
): Promise<void> {
  const behaviour = (url: string) => {
    const [owner = "", ...item] = url.replace("ui://", "").split("/");
    return packages.get(owner)?.components[item.join("/")]?.as ?? "component";
  };
  await writeFile(`${packageTypesDir}/${done.name}.d.ts`, packageTypes(done, behaviour, bound));
}

/** Joins the types of all packages into `Screens`. */
export async function writeScreensType(): Promise<void> {
  const names = (await readdir(packageTypesDir)).map((file) => file.replace(".d.ts", "")).sort();
  const imports = names.map((name) => `import type { Items as ${name} } from "./screens/${name}";`);
  const body = `${imports.join("\n")}\n\n/** The children of every item by "Package/Item" and name. */\nexport interface Screens extends ${names.join(", ")} {}\n`;
  await writeFile(`${typesDir}/screens.d.ts`, body);
}
