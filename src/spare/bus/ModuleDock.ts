import { getOrMake } from "../../platform/util/getOrMake";
import { MConst } from "./MConst";
import type { Message } from "./Message";
import type { Module } from "./Module";
import type { SubProxy } from "./SubProxy";

/** Knows all modules and their proxies, and brings messages to them. */
export class ModuleDock {
  private static readonly modules = new Map<string, Module>();
  /** The proxies by the name of their module, which may come after them. */
  private static readonly proxies = new Map<string, Set<SubProxy>>();

  static get moduleNames(): string[] {
    return [...ModuleDock.modules.keys()];
  }

  /** The first module of a name stays. */
  static addModule(module: Module): void {
    getOrMake(ModuleDock.modules, module.name, () => module);
  }

  static takeModule(name: string): Module | null {
    return ModuleDock.modules.get(name) ?? null;
  }

  /** The module's proxies wait for the next module of that name. */
  static removeModule(name: string): void {
    ModuleDock.modules.delete(name);
  }

  static addModuleSubProxy(proxy: SubProxy): void {
    getOrMake(ModuleDock.proxies, proxy.oid, () => new Set()).add(proxy);
  }

  static removeModuleSubProxy(proxy: SubProxy): void {
    ModuleDock.proxies.get(proxy.oid)?.delete(proxy);
  }

  /** Messages for the service go to the proxies of the network module, which receive nothing else. */
  static send(message: Message): void {
    const { messageType, geters } = message;
    if (messageType === MConst.MODULE_TO_SERVICE) {
      if (ModuleDock.takeModule(MConst.NETWORK_MODULE_NAME)?.lock === false) {
        ModuleDock.tellProxies(MConst.NETWORK_MODULE_NAME, message);
      }
      return;
    }
    for (const name of messageType === MConst.MODULE_TO_TOTAL_MODULES ? ModuleDock.moduleNames : geters) {
      const module = ModuleDock.takeModule(name);
      if (!module || module.lock || name === MConst.NETWORK_MODULE_NAME) continue;
      module.subHandler(message);
      ModuleDock.tellProxies(name, message);
    }
  }

  private static tellProxies(name: string, message: Message): void {
    for (const proxy of ModuleDock.proxies.get(name) ?? []) if (!proxy.lock) proxy.subHandler(message);
  }
}
