import { App } from "../../core/App";
import { slideIn } from "../../core/eui/slideIn";
import { CTextId } from "../../core/text/CTextId";
import { BaseView } from "../../core/view/BaseView";
import type { ItemClick } from "../../platform/kit/list/List";
import { after } from "../../platform/time/Timers";
import { AlerShowAgainType } from "../../ui/alert/AlertData";
import { hangBadge } from "../../ui/badge/news";
import { MailUtil } from "./MailUtil";
import { inMailOrder, isFinished, type Mail, MailTypeEnum } from "./mails";

const { daily, sys } = MailTypeEnum;

const SLIDE = 70;

const say = (textId: number) => App.TipsMgr.ErrorInfo(App.LangMgr.format(textId));

/** The mailbox: everyday letters on one tab, those of the system on the other. */
export class MailMain extends BaseView.of("Mail/Main") {
  private mails: readonly Mail[];
  /** True until the letters of this tab have shown. */
  private isFresh: boolean;

  override initSkin(): void {
    this.outTouchAndClose = false;
    const { btn_daily, btn_sys } = this.parts;
    hangBadge(btn_daily, () => MailUtil.Model.getRedPoint(daily));
    hangBadge(btn_sys, () => MailUtil.Model.getRedPoint(sys));
  }

  override addEvent(): void {
    this.onTaps({
      list: this.onRow,
      btn_deleteRead: this.onDelete,
      btn_getAll: this.onTake,
      btn_closeView: this.hide,
    });
    this.asksByTab("ctr_kind");
    this.drawnOn("Mail_Update_Info");
  }

  override initData(): void {
    const isOnlySystem = !MailUtil.Model.getRedPoint(daily) && MailUtil.Model.getRedPoint(sys);
    this.pages.ctr_kind.selectSilently(Number(isOnlySystem));
  }

  override askServer(): void {
    MailUtil.Ctrl.CS_GetMailList(this.selType);
  }

  override onDispose(): void {
    after(0, () => this.sendNotification("Mail_Update_Info"));
  }

  private get selType(): MailTypeEnum {
    return MailTypeEnum[this.pages.ctr_kind.selectedPage];
  }

  override onFresh(): void {
    this.isFresh = true;
    this.parts.list.scrollPane.scrollToTop();
  }

  draw(): void {
    const { selType, parts } = this;
    this.mails = inMailOrder(MailUtil.Model.getMaiAry(selType));
    const { length } = this.mails;
    parts.list.show(this.mails, (row, mail) => {
      row.itemData = mail;
    });
    parts.txt_count.text = `當前郵件:[color=#DD6B3E]${this.waiting}/${length}[/color]`;
    this.pages.ctr_state.selectedPage = length ? "list" : "nothing";
    if (this.isFresh && length) slideIn(parts.list.rowsInView, SLIDE);
    this.isFresh &&= !length;
  }

  /** How many of the listed letters still have to be read or taken. */
  private get waiting(): number {
    return this.mails.filter((mail) => !isFinished(mail)).length;
  }

  private onRow({ index }: ItemClick): void {
    const mail = this.mails[index];
    if (!mail || !MailUtil.Ctrl.isThere(mail.id, mail.mail_type)) return;
    App.ViewMgr.openPanel("MailDetailsPanel", [mail.id, mail.mail_type]);
  }

  private onDelete(): void {
    const remove = () => MailUtil.Ctrl.CS_AllDelMail(this.selType);
    if (this.mails.length <= this.waiting) say(CTextId.cId_410007);
    else if (!MailUtil.isShowAgain) remove();
    else {
      const question = App.LangMgr.format(CTextId.cId_410005);
      App.AlertMgr.show(question, "", remove, null, true, "确定", "取消", AlerShowAgainType.mail_show);
    }
  }

  private onTake(): void {
    if (this.waiting) MailUtil.Ctrl.CS_AllRece(this.selType);
    else say(CTextId.cId_410006);
  }
}
