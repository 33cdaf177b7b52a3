import { App } from "../../core/App";
import { CtrlConst } from "../../core/module/CtrlConst";
import { tellNews } from "../../ui/badge/news";
import { EsystemType } from "../../ui/open/EsystemType";
import type { MailCtrl } from "./MailCtrl";
import type { MailModel } from "./MailModel";
import { MailTypeEnum } from "./mails";

declare module "../../core/App" {
  interface SharedObjects {
    MailUtil: typeof MailUtil;
  }
}

export class MailUtil {
  /** Whether deleting read mail needs a confirmation; the player can switch it off for this run. */
  static isShowAgain = true;

  static get Ctrl(): MailCtrl {
    return App.ControllerMgr.getCtr(CtrlConst.MailCtrl);
  }

  static get Model(): MailModel {
    return MailUtil.Ctrl.model;
  }
}

App.MailUtil = MailUtil;

tellNews(EsystemType.Mail, {
  test: () => MailUtil.Model.getRedPoint(MailTypeEnum.all),
  changedBy: ["Mail_Update_Info"],
});
