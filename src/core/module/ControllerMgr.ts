import type { Controllers } from "../../../build/types/classes";
import { SingtonCls } from "../SingtonCls";
import type { BaseController } from "./BaseController";
import { CtrlConst } from "./CtrlConst";

/** Finds controllers by their id. */
export class ControllerMgr extends SingtonCls {
  private readonly controllers = new Map<CtrlConst, BaseController>();

  /** The first controller of an id stays. */
  register(controller: BaseController): void {
    const id = CtrlConst[controller.constructor.name as keyof typeof CtrlConst];
    if (id !== undefined && !this.controllers.has(id)) this.controllers.set(id, controller);
  }

  getCtr<Id extends keyof Controllers>(id: Id): Controllers[Id];
  getCtr(id: CtrlConst): BaseController | null;
  getCtr(id: CtrlConst): BaseController | null {
    return this.controllers.get(id) ?? null;
  }
}
