/**
 * Managers and objects that aren't written yet, as far as the framework calls them. Whoever writes one declares
 * it in its own file, as `App` tells, and takes it out here.
 */
declare module "./App" {
  interface Managers {
    SysOpenMgr: {
      checkIsOpen(id: number, showTip?: boolean, suppressTip?: boolean): { val: boolean; msg?: string };
    };
  }
}

export {};
