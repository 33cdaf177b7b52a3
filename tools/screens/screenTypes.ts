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

interface ChildType extends SourceClass {
  /** The item whose children a class of the kit gets. */
  parts?: string;
}

const kitClass = (file: string): SourceClass => ({ name: basename(file), file: `platform/${file}` });

function childType(node: NodeData, behaviour: (url: string) => Behaviour, bound: BoundClasses): ChildType {
  if (node.type !== "component") return kitClass(nodeClasses[node.type]);
  const url = node.source ?? "";
  const item = url.replace("ui://", "");
  return bound.get(item) ?? { ...kitClass(componentClasses[behaviour(url)]), parts: item };
}

const union = (names: readonly string[]) => names.map((name) => JSON.stringify(name)).join(" | ") || "never";

/** The children of every component of a package, by name. */
function packageTypes(
  done: CompiledPackage,
  behaviour: (url: string) => Behaviour,
  bound: BoundClasses,
): string {
  const imports = new Map<string, string>();
  const items = Object.entries(done.components).map(([item, { children, controllers = [] }]) => {
    const lines = children.flatMap((node) => {
      if (!node.name) return [];
      const { name, file, parts } = childType(node, behaviour, bound);
      imports.set(name, file);
      return `    ${JSON.stringify(node.name)}: ${parts ? `${name}<Screens[${JSON.stringify(parts)}]>` : name};`;
    });
    if (controllers.length > 0) {
      const pages = controllers.map(({ name, pages }) => `${JSON.stringify(name)}: ${union(pages)}`);
      lines.push(`    readonly [pagesOf]: { ${pages.join("; ")} };`);
    }
    return `  ${JSON.stringify(`${done.name}/${item}`)}: {\n${lines.join("\n")}\n  };`;
  });
  const head = [...imports]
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
