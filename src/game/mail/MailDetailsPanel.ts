import { EuiUtils } from "../../core/eui/EuiUtils";
import { dateText } from "../../core/text/dates";
import { Util } from "../../core/util/Util";
import { BaseView } from "../../core/view/BaseView";
import { LINE_HEIGHT } from "../../platform/text/metrics";
import { BagUtils } from "../../ui/items/BagUtils";
import { MailUtil } from "./MailUtil";
import { canTake, hasGifts, isFinished, type Mail, type MailTypeEnum } from "./mails";

/** How many gifts fit side by side. */
const MANY = 5;

/** One letter. Closing one without gifts marks it as read. */
export class MailDetailsPanel extends BaseView.of("Mail/MailDetails") {
  static override sample(): unknown[] {
    const [mail] = MailUtil.Model.getMaiAry(1);
    return [mail?.id, 1];
  }

  override extraParams: [id: string, kind: MailTypeEnum];

  override initSkin(): void {
    this.outTouchAndClose = false;
    // Scrolling ends where the text stands on the lines of the paper.
    const { scrollPane, parts } = this.parts.comp_des;
    const line = parts.title.fontSize * LINE_HEIGHT + parts.title.lineSpacing;
    scrollPane.down.snapTo = (position) => Math.round(position / line) * line;
  }

  override addEvent(): void {
    this.onTaps({
      btn_get: () => MailUtil.Ctrl.CS_Rece(...this.extraParams),
      btn_delete: this.onDelete,
      btn_read: this.hide,
      btn_closeView: this.hide,
    });
    this.drawnOn("Mail_Update_Info");
  }

  override initData(): void {
    this.parts.comp_des.scrollPane.scrollToTop();
  }

  override onDispose(): void {
    const { mail } = this;
    if (mail && !hasGifts(mail) && !isFinished(mail)) MailUtil.Ctrl.CS_OpenMail(...this.extraParams);
  }

  private get mail(): Mail | undefined {
    return MailUtil.Model.getOneMail(...this.extraParams);
  }

  draw(): void {
    const { mail, parts, pages } = this;
    if (!mail) return;
    const isDone = isFinished(mail);
    const { length } = mail.item_list;
    const { txt_title } = parts;
    parts.txt_sender.text = mail.sender;
    parts.comp_des.parts.title.text = Util.format2(mail.msg);
    txt_title.text = EuiUtils.cutTxtWidth(mail.title, txt_title.width, txt_title.fontSize, false, false, "");
    parts.txt_time.text = dateText(mail.time);
    pages.c1.selectedPage = isDone ? (length ? "taken" : "read") : "open";
    pages.c2.selectedPage = length > MANY ? "many" : length ? "few" : "none";
    parts.btn_read.visible = !isDone && !length;
    parts.btn_get.visible = canTake(mail);
    parts.btn_delete.visible = !canTake(mail);
    parts.list.show(mail.item_list, (cell, { base_id, count }) => {
      cell.setData(BagUtils.createDto(base_id, 0, count));
      if (isDone) cell.isShowEff = false;
      cell.grayed = isDone;
    });
  }

  private onDelete(): void {
    MailUtil.Ctrl.CS_DelMail(...this.extraParams);
    this.hide();
  }
}
