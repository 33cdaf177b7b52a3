import { NetMsg } from "../../build/messages/NetMsg";
import type { proto } from "./proto";

export { NetMsg };

export type MsgName = keyof typeof NetMsg;
export type MsgId = (typeof NetMsg)[MsgName];

/** The message of a name: `Message<"SCLogin">` is `proto.SCLogin`. */
export type Message<Name extends MsgName> = InstanceType<(typeof proto)[Name]>;

type Messages = { [Name in MsgName as (typeof NetMsg)[Name]]: Message<Name> };

/** The message that an id stands for: `MsgOf<typeof NetMsg.SCLogin>` is `proto.SCLogin`. */
export type MsgOf<Id extends MsgId> = Messages[Id];

/** What must be said of a record to send it: the fields that aren't at their default. */
export type Fields<T> = T extends readonly (infer Item)[]
  ? readonly Fields<Item>[]
  : T extends object
    ? { [Key in keyof T]?: Fields<T[Key]> }
    : T;

/** The names of the messages by id. */
export const msgNames: ReadonlyMap<number, MsgName> = new Map(
  Object.entries(NetMsg).map(([name, id]) => [id, name as MsgName]),
);

/** How a request went stands in a field of one of these names. */
const resultFields = [
  "resultCode",
  "resutlCode",
  "resultcoude",
  "result",
  "res",
  "resultFlag",
  "messageResult",
] as const;

export const SUCCESS = 1;
/** Of an answer that never came: the server's tip has refused the request, and told why. */
export const UNANSWERED = -1;

/** Where a message tells it; those without such a field refuse nothing. */
export const resultField = (message: object): string | undefined =>
  resultFields.find((name) => name in message);
