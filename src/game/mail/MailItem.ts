import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { dateText } from "../../core/text/dates";
import { BaseItemView } from "../../core/view/BaseItemView";
import { hasGifts, isFinished, lifeText, type Mail } from "./mails";

/** A letter in the mailbox. */
export class MailItem extends BaseItemView.of("Mail/MailItem") {
  set itemData(mail: Mail) {
    const { txt_title, txt_time, txt_day } = this.parts;
    const isOpen = isFinished(mail);
    this.pages.c1.selectedPage = hasGifts(mail) ? (isOpen ? "taken" : "gift") : isOpen ? "read" : "sealed";
    txt_title.text = EuiUtils.cutTxtWidth(mail.title, txt_title.width, txt_title.fontSize);
    txt_time.text = dateText(mail.time, "/");
    txt_day.text = lifeText(mail.time, App.TimerMgr.serverUnixtime);
  }
}
