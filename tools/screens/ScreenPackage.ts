import { type Part, part } from "../../content/art/parts";
import type { ScreenElement } from "../../content/screens/kit/ScreenElement";
import type { ComponentData } from "../../src/platform/kit/format";
import { ComponentCompiler } from "./ComponentCompiler";
import type { Size } from "./flex";
import { type PackageSource, sharedPackage } from "./loadPackage";
import type { Found, Surroundings } from "./Surroundings";

const missing: Part = {
  width: 80,
  height: 80,
  slice: [12, 12, 12, 12],
  svg: `<svg xmlns="http://www.w3.org/2000/svg" width="80" height="80"><rect x="2" y="2" width="76" height="76" rx="10" fill="#d8b98a" stroke="#7d4526" stroke-width="3"/></svg>`,
};

/** Compiles a package from elements to data. Others ask it for the sizes of its items. */
export class ScreenPackage implements Surroundings {
  readonly components: Record<string, ComponentData> = {};
  /** Drawings for the atlas, by item name. */
  readonly parts = new Map<string, Part>();
  readonly warnings = new Set<string>();
  /** The packages that this one uses. */
  readonly uses = new Set<string>([sharedPackage]);
  private readonly sizes = new Map<string, Size | "asked">();

  constructor(
    readonly source: PackageSource,
    private readonly packages: ReadonlyMap<string, ScreenPackage>,
  ) {}

  compile(): Error[] {
    const errors: Error[] = [];
    for (const name of this.source.pictures.keys()) this.picture(name);
    for (const [name, element] of this.source.components) {
      try {
        this.components[name] = new ComponentCompiler(element, name, this).compile();
      } catch (error) {
        errors.push(error as Error);
      }
    }
    for (const name of this.parts.keys())
      if (this.components[name])
        errors.push(
          new Error(`${this.source.name}: "${name}" is a picture and a component; rename the component`),
        );
    return errors;
  }

  item(name: string): Found {
    const [owner, item] = this.locate(name);
    const size = owner?.sizeOf(item);
    if (!owner || !size) throw new Error(`there is no item "${name}"`);
    return { url: `ui://${owner.source.name}/${item}`, size, element: owner.source.components.get(item) };
  }

  art(name: string): Found {
    if (name.startsWith("resource/")) return { url: name, size: { width: 0, height: 0 } };
    const [owner, item] = this.locate(name);
    return (
      owner?.picture(item) ??
      this.packages.get(sharedPackage)?.picture(item) ??
      this.pack(item, this.draw(item))
    );
  }

  inner(name: string, data: ComponentData): string {
    this.components[name] = data;
    return `ui://${this.source.name}/${name}`;
  }

  warn(message: string): void {
    this.warnings.add(message);
  }

  private locate(name: string): [ScreenPackage | undefined, string] {
    const at = name.indexOf("/");
    if (at < 0) return [this, name];
    const owner = name.slice(0, at);
    this.uses.add(owner);
    return [this.packages.get(owner), name.slice(at + 1)];
  }

  private sizeOf(item: string): Size | undefined {
    const known = this.sizes.get(item);
    if (known === "asked") throw new Error(`"${item}" stands inside itself; state its width and height`);
    const element = this.source.components.get(item);
    if (known || !element) return known;
    this.sizes.set(item, "asked");
    try {
      const size = new ComponentCompiler(element as ScreenElement & { tag: "component" }, item, this).size();
      this.sizes.set(item, size);
      return size;
    } catch (error) {
      this.sizes.delete(item);
      throw error;
    }
  }

  /** A picture item that "pictures.ts" lists. */
  private picture(item: string): Found | undefined {
    const drawn = this.source.pictures.get(item);
    if (drawn === undefined) return undefined;
    return this.pack(item, typeof drawn === "string" ? this.draw(drawn) : drawn);
  }

  private draw(name: string): Part {
    const drawn = part(name);
    if (!drawn) this.warn(`${this.source.name}: no picture "${name}" yet, a plain plate stands in`);
    return drawn ?? missing;
  }

  private pack(item: string, drawn: Part): Found {
    const known = this.parts.get(item) ?? drawn;
    this.parts.set(item, known);
    return { url: `ui://${this.source.name}/${item}`, size: { width: known.width, height: known.height } };
  }
}
