import { BusMember } from "./BusMember";
import { ModuleDock } from "./ModuleDock";

/** Hears what its module hears, after it, and speaks in its name. */
export class SubProxy extends BusMember {
  override get name(): string {
    return this.oid;
  }

  /** Leaves the module that it served before. */
  register(moduleName: string): void {
    this.unregister();
    this.oid = moduleName;
    ModuleDock.addModuleSubProxy(this);
  }

  unregister(): void {
    ModuleDock.removeModuleSubProxy(this);
  }
}
