import type { Controllers } from "../../../build/types/classes";
import { App } from "../App";

/** The base of a feature's face for others: `class MailUtil extends featureFace(CtrlConst.MailCtrl) {}`. */
export function featureFace<Id extends keyof Controllers>(id: Id) {
  return class {
    static get Ctrl(): Controllers[Id] {
      return App.ControllerMgr.getCtr(id);
    }
    static get Model(): Controllers[Id]["model"] {
      return this.Ctrl.model;
    }
  };
}
