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

/** The fields to give when sending a record; those left out keep their defaults. */
export type Fields<T> = T extends readonly (infer Item)[]
  ? readonly Fields<Item>[]
  : T extends object
    ? { [Key in keyof T]?: Fields<T[Key]> }
    : T;

/** The names of the messages by id. */
export const msgNames: ReadonlyMap<number, MsgName> = new Map(
  Object.entries(NetMsg).map(([name, id]) => [id, name as MsgName]),
);

/** Answers hold the result of their request in a field with one of these names. */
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
/** The result of an answer that never came: the server has refused the request by a tip, which also told why. */
export const UNANSWERED = -1;

/** The name of the field that holds a message's result; messages without one refuse nothing. */
export const resultField = (message: object): string | undefined =>
  resultFields.find((name) => name in message);
