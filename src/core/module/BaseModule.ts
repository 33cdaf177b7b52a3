import type { Classes } from "../../../build/types/classes";
import { type MsgName, NetMsg } from "../../net/NetMsg";
import { App } from "../App";
import { findClass } from "../registry/classes";
import { BaseController } from "./BaseController";
import type { CtrlName } from "./CtrlConst";

/** Makes the controllers of one feature, and registers them for the messages that they answer. */
export class BaseModule {
  constructor(names: readonly CtrlName[]) {
    for (const name of names) {
      const controller = new (controllerClass(name))();
      App.ControllerMgr.register(controller);
      for (const message of Object.keys(controller.messages))
        App.NetManager.regMsg(NetMsg[message as MsgName], controller.handleMsg, controller);
    }
  }
}

const controllerClass = (name: CtrlName): (new () => BaseController) =>
  findClass(name as CtrlName & keyof Classes) ?? emptyController(name);

/** Stands for the controller of a feature that isn't written. */
function emptyController(name: string): new () => BaseController {
  return { [name]: class extends BaseController {} }[name] as new () => BaseController;
}
