import { App } from "../../core/App";
import { CtrlConst } from "../../core/module/CtrlConst";
import { featureFace } from "../../core/module/featureFace";
import { tellNews } from "../../ui/badge/news";
import { EsystemType } from "../../ui/open/EsystemType";
import { MailTypeEnum } from "./mails";

declare module "../../core/App" {
  interface SharedObjects {
    MailUtil: typeof MailUtil;
  }
}

export class MailUtil extends featureFace(CtrlConst.MailCtrl) {
  /** Whether deleting read mail needs a confirmation; the player can switch it off until the client is closed. */
  static isShowAgain = true;
}

App.MailUtil = MailUtil;

tellNews(EsystemType.Mail, {
  test: () => MailUtil.Model.getRedPoint(MailTypeEnum.all),
  changedBy: ["Mail_Update_Info"],
});
