import { App } from "../../core/App";
import { BaseController } from "../../core/module/BaseController";
import { CtrlConst } from "../../core/module/CtrlConst";
import { type Handlers, handleBy } from "../handlers";
import { LoginModel } from "./LoginModel";

declare module "../../core/module/ControllerMgr" {
  interface Controllers {
    [CtrlConst.LoginCtrl]: LoginCtrl;
  }
}

const handlers: Handlers<LoginCtrl> = {
  /** The server may have something to say at any time, not only during the login. */
  SCTip(_, { resultCode, text }) {
    App.TipsMgr.ScaleTips(App.LangMgr.format(resultCode, text));
  },
};

export class LoginCtrl extends BaseController<LoginModel> {
  constructor() {
    super();
    new LoginModel(this);
  }

  protected regNotification(): void {}

  handleMsg(id: number, body: object): void {
    handleBy(handlers, this, id, body);
  }
}
