import type { Classes } from "../../../build/types/classes";
import { App } from "../App";
import { findClass } from "../registry/classes";
import type { ModuleRow } from "../registry/modules";
import { BaseController } from "./BaseController";
import type { CtrlName } from "./CtrlConst";

/** One feature at work: makes its controllers and hands them the messages of the server. */
export class BaseModule {
  private readonly controllers: BaseController[] = [];

  constructor(row: ModuleRow, msgIds: Readonly<Record<string, number>>) {
    for (const name of row.ctrls) {
      const controller = new (controllerClass(name))();
      this.controllers.push(controller);
      App.ControllerMgr.register(controller);
      const unheard = Object.keys(controller.messages).find((answered) => !row.msgs.includes(answered));
      if (unheard) throw new Error(`${name} answers ${unheard}, which ${row.name} doesn't receive`);
    }
    for (const name of row.msgs) {
      const id = msgIds[name];
      if (id === undefined) throw new Error(`${row.name} asks for ${name}, which isn't a message`);
      App.NetManager.regMsg(id, this.msgCallBack, this);
    }
  }

  /** A failing controller ends the delivery; the server link reports it. */
  msgCallBack(id: number, body: object): void {
    for (const controller of this.controllers) controller.handleMsg(id, body);
  }
}

const controllerClass = (name: CtrlName): (new () => BaseController) =>
  findClass(name as CtrlName & keyof Classes) ?? emptyController(name);

/** Stands for the controller of a feature that isn't written. */
function emptyController(name: string): new () => BaseController {
  return { [name]: class extends BaseController {} }[name] as new () => BaseController;
}
