/**
 * Managers and objects that aren't written yet, as far as the framework calls them. Whoever writes one declares
 * it in its own file, as `App` tells, and takes it out here.
 */
declare module "./App" {
  interface Managers {
    NetManager: {
      sendMsg(id: number, message: object): void;
      regMsg(id: number, callback: (id: number, body: object) => void, target: object): void;
    };
    TipsMgr: { ScaleTips(text: string, color?: number): void };
    SysOpenMgr: {
      checkIsOpen(id: number, showTip?: boolean, suppressTip?: boolean): { val: boolean; msg?: string };
    };
  }
  interface SharedObjects {
    BagUtils: { getCountById(itemId: number): number; createDto(itemId: number): object };
  }
}

export {};
