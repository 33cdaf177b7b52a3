import { canTake, isFinished, type Mail, type MailTypeEnum } from "../../../src/game/mail/mails";
import { comeAtOnce } from "../arrivals";
import type { Feature } from "../Feature";
import { boxOf, letters, mailsOf, post, tellNewMail } from "../letters";
import type { Role } from "../Role";

const YES = 1;

const find = (role: Role, id: string, kind: MailTypeEnum) =>
  mailsOf(role, kind).find((mail) => mail.id === id);

function take(role: Role, mails: readonly Mail[]): void {
  const gains = new Map<number, number>();
  for (const mail of mails) {
    mail.received = mail.readed = YES;
    for (const { base_id, count } of mail.item_list) gains.set(base_id, (gains.get(base_id) ?? 0) + count);
  }
  role.bag.reward([...gains]);
  comeAtOnce(role, [...gains]);
}

function remove(role: Role, gone: readonly Mail[]): void {
  const box = boxOf(role);
  box.mails = box.mails.filter((mail) => !gone.includes(mail));
}

export function newDay(role: Role): void {
  post(role, letters.everyDay[role.server.today % letters.everyDay.length] ?? 0);
}

export const welcome = tellNewMail;

export const answers: Feature["answers"] = {
  CSGetMailList(role, { op }) {
    role.send("SCGetMailList", { op, mail_list: mailsOf(role, op) });
  },

  CSOpenMail(role, { id, mail_type }) {
    const mail = find(role, id, mail_type);
    if (mail) mail.readed = YES;
    role.reply("SCOpenMail", !!mail, { id, mail_type });
  },

  CSRece(role, { id, mail_type }) {
    const mail = find(role, id, mail_type);
    const isTaken = !!mail && canTake(mail);
    role.reply("SCRece", isTaken, { id, mail_type });
    if (isTaken) take(role, [mail]);
  },

  CSAllRece(role, { mail_type }) {
    const waiting = mailsOf(role, mail_type).filter((mail) => !isFinished(mail));
    role.reply("SCAllRece", !!waiting.length);
    take(role, waiting);
  },

  CSDelMail(role, { id, mail_type }) {
    const mail = find(role, id, mail_type);
    const isGone = !!mail && !canTake(mail);
    if (isGone) remove(role, [mail]);
    role.reply("SCDelMail", isGone, { id, mail_type });
  },

  CSAllDelMail(role, { mail_type }) {
    remove(role, mailsOf(role, mail_type).filter(isFinished));
    role.reply("SCAllDelMail", { mail_type });
  },
};

export const commands: Feature["commands"] = {
  /** `send mail 106`: a letter comes. */
  send(role, [, letter = "106", ...words]) {
    post(role, Number(letter), words);
  },
};
