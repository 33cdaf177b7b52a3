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
      always: ({ resultCode, text }) => {
        const tell = () => App.TipsMgr.ScaleTips(App.LangMgr.format(resultCode, text.map(harmlessMarkup)));
        // What greets a player on his return is read in the game, a refusal at once.
        if (App.NetManager.roleInited) App.MainUtils.onceLifted(tell);
        else tell();
      },
    },
  };
}
