import { BusMember } from "./BusMember";
import { ModuleDock } from "./ModuleDock";

/** Receives each message after its module does, and sends in the module's name. */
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
