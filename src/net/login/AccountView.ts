import { App } from "../../core/App";
import { BaseView } from "../../core/view/BaseView";
import { shell } from "../../platform/page/Shell";
import { LoginType } from "./LoginType";

declare module "../../core/App" {
  interface SharedObjects {
    accountView?: AccountView;
  }
}

/** Here an operator's player chooses the kind of account to log in with. The native shell does the rest. */
export class AccountView extends BaseView.of("Login/AccountView") {
  override initSkin(): void {
    App.accountView = this;
    this.outTouchAndClose = this.default_show_hide_animation = false;
  }

  override addEvent(): void {
    this.onTaps({
      btn_google: this.loginGoogle,
      btn_tourist: this.loginTourist,
      btn_facebook: this.loginFacebook,
    });
  }

  override initData(): void {
    this.setBtnTouchable(true);
  }

  /** While a login is under way, the Facebook button stays active, so that another account can still be tried. */
  setBtnTouchable(touchable: boolean): void {
    this.parts.btn_tourist.touchable = touchable;
    this.parts.btn_google.touchable = touchable;
  }

  private loginGoogle(): void {
    this.login(LoginType.GOOGLE);
  }

  private loginTourist(): void {
    this.login(LoginType.TOURIST);
  }

  private loginFacebook(): void {
    this.login(LoginType.FACEBOOK);
  }

  private login(type: LoginType): void {
    this.setBtnTouchable(false);
    shell.call("reqLogin", type);
  }
}
