import { App } from "../core/App";
import { allClasses } from "../core/registry/classes";
import { SingtonCls } from "../core/SingtonCls";

/** Managers that `App` hands out under another name than that of their class. */
const otherNames: Readonly<Record<string, string>> = { SystemOpenMgr: "SysOpenMgr" };

export function provideManagers(): void {
  for (const Class of allClasses()) {
    if (Class.prototype instanceof SingtonCls) App.provide({ [otherNames[Class.name] ?? Class.name]: Class });
  }
}
