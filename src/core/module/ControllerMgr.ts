import { SingtonCls } from "../SingtonCls";
import type { BaseController } from "./BaseController";
import { CtrlConst } from "./CtrlConst";

/**
 * The class behind a controller's id. Each controller declares itself, so that `getCtr` knows its type:
 *
 *     declare module "../../core/module/ControllerMgr" {
 *       interface Controllers { [CtrlConst.RankCtrl]: RankCtrl }
 *     }
 */
// biome-ignore lint/suspicious/noEmptyInterface: features fill it
export interface Controllers {}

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
