import { App } from "../../core/App";
import { BaseController } from "../../core/module/BaseController";
import type { Messages } from "../../core/module/messages";
import { CTextId } from "../../core/text/CTextId";
import { sendOnce } from "../../net/send";
import { timers } from "../../platform/time/Timers";
import { MailModel } from "./MailModel";
import { isFinished, MailTypeEnum } from "./mails";

const SWEEP_MS = 60_000;
const FOR_EVER = -1;
const YES = 1;

export class MailCtrl extends BaseController {
  override readonly model = new MailModel();

  override readonly messages: Messages = {
    SCGetMailList: {
      done: ({ op, mail_list }) => {
        this.model.fill(op, mail_list);
        this.openTimer();
      },
      tells: "Mail_Update_Info",
    },
    SCNewMail: ({ mail }) => {
      // A list that hasn't been asked for yet will hold the new letter anyway.
      if (!mail || !this.model.reqDict.has(mail.mail_type)) return;
      this.model.add(mail);
      this.openTimer();
      this.sendNotification("Mail_Update_Info");
    },
    SCMailRedDot: {
      done: ({ MailBoxRedDot, SysMailBoxRedDot }) => {
        this.model.setRedPoint(MailTypeEnum.daily, MailBoxRedDot === YES);
        this.model.setRedPoint(MailTypeEnum.sys, SysMailBoxRedDot === YES);
      },
      tells: "Mail_Update_Info",
    },
    SCOpenMail: {
      done: ({ id, mail_type }) => this.model.change(mail_type, { readed: YES }, id),
      tells: "Mail_Update_Info",
    },
    SCRece: {
      done: ({ id, mail_type }) => this.model.change(mail_type, { received: YES }, id),
      tells: "Mail_Update_Info",
    },
    SCAllRece: {
      done: (_, { mail_type: kind }) => kind && this.model.change(kind, { received: YES, readed: YES }),
      tells: "Mail_Update_Info",
    },
    SCDelMail: {
      done: ({ id, mail_type }) => this.model.keep(mail_type, (mail) => mail.id !== id),
      tells: "Mail_Update_Info",
    },
    SCAllDelMail: {
      done: ({ mail_type }) => this.model.keep(mail_type, (mail) => !isFinished(mail)),
      tells: "Mail_Update_Info",
    },
  };

  /** Mail that came while there was no connection has to be asked for. */
  protected override onLogin(): void {
    this.model.reqDict.clear();
  }

  /** Asks for a list unless it is here already; returns whether it is. */
  CS_GetMailList(kind: MailTypeEnum): boolean {
    const isHere = this.model.reqDict.has(kind);
    if (!isHere) sendOnce("CSGetMailList", { op: kind });
    return isHere;
  }

  CS_OpenMail(id: string, kind: MailTypeEnum): void {
    if (this.isThere(id, kind)) sendOnce("CSOpenMail", { id, mail_type: kind });
  }

  CS_Rece(id: string, kind: MailTypeEnum): void {
    if (this.isThere(id, kind)) sendOnce("CSRece", { id, mail_type: kind });
  }

  CS_DelMail(id: string, kind: MailTypeEnum): void {
    if (this.isThere(id, kind)) sendOnce("CSDelMail", { id, mail_type: kind });
  }

  CS_AllRece(kind: MailTypeEnum): void {
    sendOnce("CSAllRece", { mail_type: kind });
  }

  CS_AllDelMail(kind: MailTypeEnum): void {
    sendOnce("CSAllDelMail", { mail_type: kind });
  }

  /** Whether a letter is still there. If it has expired meanwhile, the player is told. */
  isThere(id: string, kind: MailTypeEnum): boolean {
    if (this.model.getOneMail(id, kind)) return true;
    App.TipsMgr.ErrorInfo(App.LangMgr.format(CTextId.cId_410008));
    this.model.getMaiAry(kind, true);
    return false;
  }

  private openTimer(): void {
    if (!timers.isRunning(this.sweep, this)) timers.start(SWEEP_MS, FOR_EVER, this.sweep, this);
  }

  private sweep(): void {
    const lists = [MailTypeEnum.daily, MailTypeEnum.sys].map((kind) => this.model.getMaiAry(kind, true));
    if (lists.every((list) => !list.length)) timers.stop(this.sweep, this);
  }
}
