import type { proto } from "../../net/proto";
import { DAY_MS, HOUR_MS, MINUTE_MS } from "../../platform/time/units";

export type Mail = proto.Mail;

export enum MailTypeEnum {
  /** Both kinds, for the badge; never sent. */
  all,
  daily,
  sys,
}

export const MailConst = { validityDay: 30 };

const YES = 1;

export const hasGifts = ({ item_list }: Mail): boolean => item_list.length > 0;

/** Whether a letter has gifts that are still to be taken. */
export const canTake = (mail: Mail): boolean => hasGifts(mail) && mail.received !== YES;

/** Mail with gifts is done with once they are taken, other mail once it is read. */
export const isFinished = (mail: Mail): boolean =>
  hasGifts(mail) ? mail.received === YES : mail.readed === YES;

const lifeLeft = (time: number, now: number) => MailConst.validityDay * DAY_MS - Math.max(0, now - time);

export const isPastDue = (time: number, now: number): boolean => lifeLeft(time, now) <= 0;

/** How long a letter still stays. Days and hours that have begun count whole. */
export function lifeText(time: number, now: number): string {
  const left = lifeLeft(time, now);
  if (left >= DAY_MS) return `剩余${Math.ceil(left / DAY_MS)}天`;
  if (left >= HOUR_MS) return `剩余${Math.ceil(left / HOUR_MS)}小時`;
  return `剩余${Math.floor(left / MINUTE_MS)}分鐘`;
}

/** Unfinished letters come first, in each part the newest. */
export const inMailOrder = (mails: readonly Mail[]): Mail[] =>
  mails.toSorted((a, b) => Number(isFinished(a)) - Number(isFinished(b)) || b.time - a.time);
