import { App } from "../../core/App";
import { BaseController } from "../../core/module/BaseController";
import type { Messages } from "../../core/module/messages";
import { harmlessMarkup } from "../../platform/text/markup";
import { LoginModel } from "./LoginModel";

export class LoginCtrl extends BaseController {
  override readonly model = new LoginModel();

  override readonly messages: Messages = {
    /** A message for the player, which may come at any time, not only at the login. `resultCode` is its text's id. */
    SCTip: {
      always: ({ resultCode, text }) => {
        const tell = () => App.TipsMgr.ScaleTips(App.LangMgr.format(resultCode, text.map(harmlessMarkup)));
        // A refused login is told at once; a greeting waits until the player sees the game.
        if (App.NetManager.roleInited) App.MainUtils.onceLifted(tell);
        else tell();
      },
    },
  };
}
