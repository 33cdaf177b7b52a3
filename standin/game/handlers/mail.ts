import { CMail } from "../../../src/data/tables";
import { canTake, isFinished, isPastDue, type Mail, MailTypeEnum } from "../../../src/game/mail/mails";
import { type Pair, pairsOf } from "../Bag";
import { type Feature, perRole } from "../Feature";
import type { Role } from "../Role";

const [OK, REFUSED] = [1, 2];
const YES = 1;
const HOUR_MS = 3_600_000;

/** Rows of `CMail` by what they are written for. */
export const letters = {
  firstDay: [1, 2, 3, 4, 5, 6],
  shipHome: [11, 12, 13],
  thanks: 21,
  scolding: 22,
  risen: 31,
  bossFallen: 41,
  passOver: 61,
  heroBorrowed: 42,
  /** Of those who work in the places of an inspection. */
  town: [51, 52, 53, 54, 55],
  /** The feasts of the year, one a day. */
  feasts: Array.from({ length: 14 }, (_, i) => 101 + i),
};

const boxOf = perRole((role) => {
  const { server } = role;
  const mails = letters.firstDay.map((letter, i) => write(letter, [], i + 1, server.now() - i * 5 * HOUR_MS));
  return { mails, written: mails.length };
});

/** Ids begin with 1: on the wire 0 is none. */
function write(
  letter: number,
  words: readonly string[],
  id: number,
  time: number,
  goods: readonly Pair[] = pairsOf(CMail.take(letter)?.goods),
): Mail {
  const row = CMail.take(letter);
  const fill = (text = "") => words.reduce((filled, word, i) => filled.replaceAll(`[${i}]`, word), text);
  return {
    id: `${id}`,
    mail_type: row?.type ?? MailTypeEnum.sys,
    sender: fill(row?.sender),
    title: fill(row?.title),
    msg: fill(row?.text),
    time,
    item_list: goods.map(([base_id, count]) => ({ base_id, count })),
    readed: 0,
    received: 0,
  };
}

function mailsOf(role: Role, kind: MailTypeEnum): Mail[] {
  const box = boxOf(role);
  box.mails = box.mails.filter(({ time }) => !isPastDue(time, role.server.now()));
  return box.mails.filter(({ mail_type }) => mail_type === kind);
}

const find = (role: Role, id: string, kind: MailTypeEnum) =>
  mailsOf(role, kind).find((mail) => mail.id === id);

function tellBadges(role: Role): void {
  const isWaiting = (kind: MailTypeEnum) => Number(!mailsOf(role, kind).every(isFinished));
  role.send("SCMailRedDot", {
    MailBoxRedDot: isWaiting(MailTypeEnum.daily),
    SysMailBoxRedDot: isWaiting(MailTypeEnum.sys),
  });
}

/** Sends a player a letter, a row of `CMail` with its gaps filled; the goods may be others than its own. */
export function post(
  role: Role,
  letter: number,
  words: readonly string[] = [],
  goods?: readonly Pair[],
): void {
  const box = boxOf(role);
  const mail = write(letter, words, ++box.written, role.server.now(), goods);
  box.mails.push(mail);
  role.send("SCNewMail", { mail });
  tellBadges(role);
}

function take(role: Role, mails: readonly Mail[]): void {
  const gains = new Map<number, number>();
  for (const mail of mails) {
    mail.received = mail.readed = YES;
    for (const { base_id, count } of mail.item_list) gains.set(base_id, (gains.get(base_id) ?? 0) + count);
  }
  role.bag.reward([...gains] satisfies Pair[]);
}

function remove(role: Role, gone: readonly Mail[]): void {
  const box = boxOf(role);
  box.mails = box.mails.filter((mail) => !gone.includes(mail));
}

export function newDay(role: Role): void {
  post(role, letters.feasts[role.server.today % letters.feasts.length] ?? 0);
}

export const welcome = tellBadges;

export const answers: Feature["answers"] = {
  CSGetMailList(role, { op }) {
    role.send("SCGetMailList", { op, mail_list: mailsOf(role, op) });
  },

  CSOpenMail(role, { id, mail_type }) {
    const mail = find(role, id, mail_type);
    if (mail) mail.readed = YES;
    role.send("SCOpenMail", { resultCode: mail ? OK : REFUSED, id, mail_type });
  },

  CSRece(role, { id, mail_type }) {
    const mail = find(role, id, mail_type);
    const isTaken = !!mail && canTake(mail);
    role.send("SCRece", { resultCode: isTaken ? OK : REFUSED, id, mail_type });
    if (isTaken) take(role, [mail]);
  },

  CSAllRece(role, { mail_type }) {
    const waiting = mailsOf(role, mail_type).filter((mail) => !isFinished(mail));
    role.send("SCAllRece", { resultCode: waiting.length ? OK : REFUSED });
    take(role, waiting);
  },

  CSDelMail(role, { id, mail_type }) {
    const mail = find(role, id, mail_type);
    const isGone = !!mail && !canTake(mail);
    if (isGone) remove(role, [mail]);
    role.send("SCDelMail", { resultCode: isGone ? OK : REFUSED, id, mail_type });
  },

  CSAllDelMail(role, { mail_type }) {
    remove(role, mailsOf(role, mail_type).filter(isFinished));
    role.send("SCAllDelMail", { resultCode: OK, mail_type });
  },
};

export const commands: Feature["commands"] = {
  /** `mail 106`: a letter comes. */
  mail(role, [letter, ...words]) {
    post(role, Number(letter), words);
  },
};
