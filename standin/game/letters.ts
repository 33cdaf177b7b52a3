import { pairsIn, sumUp } from "../../src/data/lists";
import type { ListCell } from "../../src/data/table";
import { CMail } from "../../src/data/tables";
import { isFinished, isPastDue, type Mail, MailTypeEnum } from "../../src/game/mail/mails";
import { MINUTE_MS } from "../../src/platform/time/units";
import type { Pair } from "./Bag";
import { perRole } from "./Feature";
import type { Role } from "./Role";

/** Rows of `CMail` by what they are written for. */
export const letters = {
  firstDay: [1, 2, 3, 4, 5, 6],
  shipHome: [11, 12, 13],
  thanks: 21,
  scolding: 22,
  risen: 31,
  /** From those who come from the same place. */
  countrymen: 32,
  bossFallen: 41,
  heroBorrowed: 42,
  bossGone: 43,
  passOver: 61,
  forgotten: 62,
  /** Of those who work in the places of an inspection. */
  town: [51, 52, 53, 54, 55],
  /** Of neighbours, one a day, whatever the season. */
  everyDay: Array.from({ length: 14 }, (_, i) => 101 + i),
};

export const boxOf = perRole((role) => {
  const { server } = role;
  const mails = letters.firstDay.map((letter, i) => write(letter, [], i + 1, server.now() - i * MINUTE_MS));
  return { mails, written: mails.length };
});

/** Writes a letter. Ids begin with 1, since 0 means none in messages. */
function write(
  letter: number,
  words: readonly string[],
  id: number,
  time: number,
  goods: readonly Pair[] = pairsIn(CMail.take(letter)?.goods),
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

/** Sends by letter what a player has reached but not claimed in time. */
export function sendOn(role: Role, gains: readonly Pair[], letter = letters.forgotten): void {
  if (gains.length) post(role, letter, [], sumUp(gains));
}

export const sendRewards = (role: Role, rows: readonly { readonly reward: ListCell<Pair> }[]): void =>
  sendOn(
    role,
    rows.flatMap(({ reward }) => pairsIn(reward)),
  );

export function mailsOf(role: Role, kind: MailTypeEnum): Mail[] {
  const box = boxOf(role);
  box.mails = box.mails.filter(({ time }) => !isPastDue(time, role.server.now()));
  return box.mails.filter(({ mail_type }) => mail_type === kind);
}

export function tellNewMail(role: Role): void {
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
  tellNewMail(role);
}
