import { App } from "../../core/App";

declare module "../../core/App" {
  interface SharedObjects {
    MailUtil: typeof MailUtil;
  }
}

export class MailUtil {
  /** Whether deleting read mail needs a confirmation; the player can switch it off for this run. */
  static isShowAgain = true;
}

App.MailUtil = MailUtil;
