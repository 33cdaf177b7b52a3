import {
  type Fields,
  type Message,
  type MsgName,
  msgNames,
  resultField,
  SUCCESS,
  UNANSWERED,
} from "../../net/NetMsg";
import { App } from "../App";
import type { NotificationName } from "../notice/AppConst";
import { type BodyOf, NotificationMgr } from "../notice/NotificationMgr";
import type { PanelName } from "../registry/PanelResCfg";

type SilentNotice = {
  [Name in NotificationName]: undefined extends BodyOf<Name> ? Name : never;
}[NotificationName];

/** The request that a message answers: `CSRece` for `SCRece`. It has no fields if nobody has asked. */
type RequestOf<Name> = Name extends `SC${infer What}`
  ? `CS${What}` extends MsgName
    ? Fields<Message<`CS${What}`>>
    : object
  : object;

/** What happens on a message of the server: all of it only on success, except for `refused` and `always`. */
export interface Answer<M, Request = object> {
  done?(message: M, request: Request): void;
  /** A rising tip. */
  says?: string;
  tells?: SilentNotice | readonly SilentNotice[];
  closes?: PanelName | readonly PanelName[];
  /** Opens even if the player has gone on to something else meanwhile. */
  opens?: PanelName;
  /** Done instead if the server has refused the request: a rising tip, or a function. */
  refused?: string | ((message: M, request: Request) => void);
  /** Called first, and in any case: for messages whose result isn't about success. */
  always?(message: M): void;
}

/**
 * What a controller does with each message of the server. A function runs unless the message carries a refusal.
 *
 *     override readonly messages: Messages = {
 *       SCGetMailList: ({ mail_list }) => this.model.fill(mail_list),
 *       SCRece: { done: ({ id }) => this.model.take(id), says: "領取成功", tells: "Mail_Update_Info" },
 *       SCAllRece: (_, { mail_type }) => this.model.takeAll(mail_type),
 *     };
 *
 * What an answer doesn't repeat is in its request, the second parameter.
 */
export type Messages = {
  readonly [Name in MsgName]?:
    | ((message: Message<Name>, request: RequestOf<Name>) => void)
    | Answer<Message<Name>, RequestOf<Name>>;
};

/** Any result but `SUCCESS` is a refusal. A message without a result counts as a success. */
function resultOf(message: object): unknown {
  const field = resultField(message);
  return field === undefined ? SUCCESS : (message as Record<string, unknown>)[field];
}

const listed = <T>(names: T | readonly T[] = []): readonly T[] =>
  Array.isArray(names) ? names : [names as T];

export function answer(messages: Messages, id: number, message: object, request: object): void {
  const name = msgNames.get(id);
  const entry = name && (messages[name] as Answer<object>["done"] | Answer<object>);
  if (!entry) return;
  const row = typeof entry === "function" ? { done: entry } : entry;
  row.always?.(message);
  const result = resultOf(message);
  if (result !== SUCCESS) {
    if (typeof row.refused !== "string") row.refused?.(message, request);
    else if (result !== UNANSWERED) App.TipsMgr.ErrorInfo(row.refused);
    return;
  }
  row.done?.(message, request);
  if (row.says) App.TipsMgr.ErrorInfo(row.says);
  for (const notice of listed(row.tells)) NotificationMgr.sendNotification(notice);
  for (const panel of listed(row.closes)) App.ViewMgr.closePanel(panel);
  if (row.opens) App.ViewMgr.bringPanel(row.opens);
}
