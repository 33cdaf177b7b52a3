import { BusMember } from "./BusMember";
import { ModuleDock } from "./ModuleDock";
import type { SubProxy } from "./SubProxy";

/**
 * Takes part in the bus under the name of its class; the first one of a name counts. While it is locked, its proxies
 * receive nothing either.
 */
export class Module extends BusMember {
  override get name(): string {
    return this.constructor.name;
  }

  register(): void {
    ModuleDock.addModule(this);
  }

  unregister(): void {
    ModuleDock.removeModule(this.name);
  }

  addSubProxy(...classes: (new () => SubProxy)[]): void {
    for (const ProxyClass of classes) new ProxyClass().register(this.name);
  }
}
