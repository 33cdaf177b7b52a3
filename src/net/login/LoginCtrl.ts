import { App } from "../../core/App";
import { BaseController } from "../../core/module/BaseController";
import type { Messages } from "../../core/module/messages";
import { harmlessMarkup } from "../../platform/text/markup";
import { LoginModel } from "./LoginModel";

export class LoginCtrl extends BaseController {
  override readonly model = new LoginModel();

  override readonly messages: Messages = {
    /** The server may have something to say at any time, not only during the login. Its result is the text. */
    SCTip: {
      always: ({ resultCode, text }) =>
        App.TipsMgr.ScaleTips(App.LangMgr.format(resultCode, text.map(harmlessMarkup))),
    },
  };
}
