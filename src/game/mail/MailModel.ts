import { App } from "../../core/App";
import { BaseModel } from "../../core/module/BaseModel";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { isFinished, isPastDue, type Mail, MailTypeEnum } from "./mails";

const { all, daily, sys } = MailTypeEnum;

/** The player's mail by kind. Expired letters are removed whenever somebody looks. */
export class MailModel extends BaseModel {
  private readonly _mailDict = new Map<MailTypeEnum, Mail[]>();
  /** Which kinds have a badge. The server tells it as long as the kind's list hasn't come since the login. */
  private readonly _redDict = new Map<MailTypeEnum, boolean>();
  /** The kinds whose lists have come since the login. */
  readonly reqDict = new Set<MailTypeEnum>();

  fill(kind: MailTypeEnum, mails: Mail[]): void {
    this._mailDict.set(kind, mails);
    this.reqDict.add(kind);
    this.updateRedPoint(kind);
  }

  /** The letters of a kind, in the order received. */
  getMaiAry(kind: MailTypeEnum, notify = false): readonly Mail[] {
    if (kind === all) return [...this.listOf(daily), ...this.listOf(sys)];
    const now = App.TimerMgr.serverUnixtime;
    this.keep(kind, ({ time }) => !isPastDue(time, now));
    if (notify) NotificationMgr.sendNotification("Mail_Update_Info");
    return this.listOf(kind);
  }

  getOneMail(id: string, kind: MailTypeEnum): Mail | undefined {
    return this.getMaiAry(kind).find((mail) => mail.id === id);
  }

  add(mail: Mail): void {
    this._mailDict.set(mail.mail_type, [...this.listOf(mail.mail_type), mail]);
    this.updateRedPoint(mail.mail_type);
  }

  change(kind: MailTypeEnum, changes: Partial<Mail>, id?: string): void {
    for (const mail of this.getMaiAry(kind)) {
      if (id === undefined || mail.id === id) Object.assign(mail, changes);
    }
    this.updateRedPoint(kind);
  }

  keep(kind: MailTypeEnum, stays: (mail: Mail) => boolean): void {
    this._mailDict.set(kind, this.listOf(kind).filter(stays));
    this.updateRedPoint(kind);
  }

  getRedPoint(kind: MailTypeEnum): boolean {
    if (kind === all) return this.getRedPoint(daily) || this.getRedPoint(sys);
    return this._redDict.get(kind) ?? false;
  }

  setRedPoint(kind: MailTypeEnum, isOn: boolean): void {
    this._redDict.set(kind, isOn);
  }

  updateRedPoint(kind: MailTypeEnum): void {
    if (this.reqDict.has(kind)) this.setRedPoint(kind, !this.listOf(kind).every(isFinished));
  }

  private listOf(kind: MailTypeEnum): readonly Mail[] {
    return this._mailDict.get(kind) ?? [];
  }
}
